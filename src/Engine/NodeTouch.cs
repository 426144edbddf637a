namespace Engine;

public partial class Node
{
    // A little more than panels need to go.
    private const double SlideTime = 0.3;

    private Action? clicked;

    /// <summary>Runs when the node is pressed and released on it; setting it makes the node touchable.</summary>
    public Action? Clicked
    {
        get => clicked;
        set
        {
            clicked = value;
            if (value != null) Touchable = true;
        }
    }

    /// <summary>Makes the touch area larger than the picture on every side.</summary>
    public float TouchMargin { get; set; }

    /// <summary>Nothing at or below the node takes presses; they go to what lies under it.</summary>
    public bool Deaf { get; set; }

    /// <summary>
    /// Whether the second press of a double click counts. Always, also where another node took the first: for what is pressed there by
    /// habit, and harms nobody who did not mean it. Never: for what would undo or repeat what the first has done. Otherwise it counts for
    /// who took the first, as long as it means the same.
    /// </summary>
    public bool? TakesSecondPress { get; init; }

    /// <summary>
    /// It is pressed again and again at a steady pace, though others of this kind take its place meanwhile, as STOP that of SPIN: of a burst
    /// of presses that one of them took it ignores only the second of a double click.
    /// </summary>
    public bool Steady { get; init; }

    /// <summary>
    /// A surface that is easily met in passing, such as reels or a card: the press that closes an open panel beside it does nothing to it.
    /// </summary>
    public bool YieldsToPanels { get; init; }

    /// <summary>A press does something, so the mouse shows a hand. Others only keep it from what lies below.</summary>
    protected internal virtual bool Answers => clicked != null;

    /// <summary>What a press on it means, where a text on it says so: with another one it is another button.</summary>
    protected internal virtual string Meaning => "";

    /// <summary>The pointer presses the node right now.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>Where a press counts, in the node's own coordinates.</summary>
    public virtual Box TouchArea => TouchMargin == 0 ? Bounds : Bounds.Grow(TouchMargin);

    /// <summary>The pointer goes down on the node, or up again wherever it is.</summary>
    protected virtual void OnPress(bool down) { }

    /// <summary>The pointer lies over the node, or has left it.</summary>
    protected virtual void OnHover(bool over) { }

    /// <summary>Pressed and released on the node.</summary>
    protected virtual void OnClick() => Clicked?.Invoke();

    internal bool InLoop { get; set; }

    /// <summary>Does what a press and its release do, whatever lies on the node.</summary>
    public void PressAndRelease() => Press(false, true);

    /// <summary>From now on a press beside the node closes it, while it is shown.</summary>
    /// <param name="close">Closes it.</param>
    /// <param name="belongs">Tells what counts as its own although it hangs outside, such as its button or an unfolded list.</param>
    public void CloseAtPressElsewhere(Action close, Func<Node?, bool>? belongs = null)
    {
        var closed = double.NegativeInfinity;
        Listen(App.Pointer.PressBegan, met =>
        {
            // While it slides away it takes no further press.
            if (App.Clock.PressTime < closed + SlideTime || IsAbove(met) || belongs?.Invoke(met) == true) return;
            closed = App.Clock.PressTime;
            App.Pointer.ClosedPanel = true;
            close();
        });
    }

    internal void Press(bool down, bool click)
    {
        IsPressed = down;
        Guard(down ? static node => node.OnPress(true) : static node => node.OnPress(false), "Press");
        if (click && OnStage) Guard(static node => node.OnClick(), "Click");
    }

    internal void HoverChanged(bool over) => Guard(over ? static node => node.OnHover(true) : static node => node.OnHover(false), "Hover");
}
