using Client.Lobby.Girls;
using Client.Ui;

namespace Client.DevScenes;

/// <summary>The full view by itself, with the turning of the plane and the name of what lies under the pointer.</summary>
[Feature("Lobby")]
public sealed class TestFillView : DevScene
{
    private readonly SceneDatingFillView popFillView = new();
    private readonly Label tfScale = new() { Name = "tfScale", FontSize = 22, Y = 230 };

    public TestFillView()
    {
        View.X = 0;
        View.Children.Add([popFillView, tfScale]);
        // There is no page to go back to.
        popFillView.btn_close.Active = false;
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_girl1", "Show a girl", OnClickGirl1),
        new("btn_girl2", "Reset pan and zoom", () => popFillView.All<ZoomView>().First().Restart()),
        new("btn_girl4", "Turn the plane", popFillView.ChangeOrientation),
    ];

    protected override void OnStart() => OnClickGirl1();

    protected override void OnFrame()
    {
        if (App.Pointer.Hovered is { } hovered) tfScale.Text = hovered.Name;
    }

    private void OnClickGirl1() => popFillView.SetGirlID("GCR01", "CTEGCR01B");
}
