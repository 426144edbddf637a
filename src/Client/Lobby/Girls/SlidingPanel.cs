using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>A button in a lower corner, and the panel that it brings up from below the edge and sends back.</summary>
public sealed class SlidingPanel : Node
{
    /// <summary>The height above the edge at which the panel's content begins.</summary>
    public const float Foot = 80;

    private const double SlideTime = 0.1;
    private const float Inset = 88;

    private readonly float hiddenY;
    private bool shown;

    /// <param name="side">-1 for the left corner, 1 for the right one.</param>
    /// <param name="hiddenY">Where the panel waits.</param>
    public SlidingPanel(string name, int side, float hiddenY, string toggleName, string caption)
    {
        Name = name;
        this.hiddenY = hiddenY;
        var widget = Add(new Anchor(side, -1) { Name = "widget" });
        widget.Add(Move).Position = new(-side * Inset, hiddenY);
        widget.Add(new GameButton("pink", caption, new(126, 54), Toggle)
        {
            Name = toggleName, Position = new(-side * Inset, 42), TakesSecondPress = false,
        });
    }

    /// <summary>What slides; its origin is on the lower edge while it is up.</summary>
    public Node Move { get; } = new("move");

    private void Toggle()
    {
        Move.CancelTweens();
        Move.MoveYTo(shown ? hiddenY : 0, SlideTime).With(Ease.OutQuad);
        shown = !shown;
    }
}
