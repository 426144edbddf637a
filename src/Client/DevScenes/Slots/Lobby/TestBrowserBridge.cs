using Client.Net;
using Client.Slots.Lobby;

namespace Client.DevScenes.Slots.Lobby;

/// <summary>The line of the web slot machines: a page in the system's browser asks, and gets a number by chance.</summary>
public sealed class TestBrowserBridge : ServiceScene
{
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_open", "Open the page", () =>
            SlotmachineBridge.GetInstance().StartWeb(ServerAddress.Resolve("http://localhost/pages/test-bridge"), Answer)),
    ];

    protected override void OnHide() => SlotmachineBridge.GetInstance().Close();

    private void Answer(string command, string data, Action<string> answer)
    {
        SoundManager.GetInstance().PlaySFX("Sys_Mouse_Click");
        answer(Output.Text = $$"""{"value":{{App.Random.Next(101)}}}""");
    }
}
