/*
 * Opens the typed address in the slot web view; an empty field does nothing.
 */
using Client.Slots.Lobby;

namespace Client.DevScenes.Slots.Lobby;

/// <summary>Opens a slot machine that is a web page.</summary>
public sealed class TestWebViewSlotmachine : DevScene
{
    private readonly TextInput tf_input = new("input", new(560, 44), "http://") { Name = "tf_input" };

    public TestWebViewSlotmachine() => View.Add(tf_input);

    protected override IEnumerable<DevRow> Rows() => [new("btn_test", "Open", OnClickTest)];

    private void OnClickTest()
    {
        if (tf_input.Text.Length == 0) return;
        // Set on the shared bridge before the view is created, so that it already holds while the
        // view is being made. It is not set back here.
        SlotmachineBridge.GetInstance().option_show_after_splash = true;
        PopWebViewSlotmachine.Create(tf_input.Text);
    }
}
