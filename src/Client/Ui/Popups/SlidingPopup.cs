using System.Numerics;

namespace Client.Ui;

/// <summary>A panel that slides in from an edge and leaves the screen behind it in use. While it moves it cannot be sent back.</summary>
public abstract class SlidingPopup : PopupBase
{
    private const double SlideTime = 0.25;

    private readonly Vector2 away, home;

    /// <param name="edge">Where it stands.</param>
    /// <param name="away">Its place while it is closed, counted from the edge.</param>
    /// <param name="home">Its place while it is open.</param>
    protected SlidingPopup(Anchor edge, Vector2 away, Vector2 home)
        : base(darkens: false)
    {
        this.away = away;
        this.home = home;
        Grows = false;
        Body.Add(edge).Add(go);
    }

    public enum State { CLOSE, TWEENING, OPEN }

    public State state { get; private set; }

    /// <summary>The part that slides.</summary>
    protected Node go { get; } = new("go");

    public override void Close()
    {
        if (state == State.OPEN) Slide(home, away).Then(base.Close);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Slide(away, home).Then(() =>
        {
            state = State.OPEN;
            go.Position = home;
        });
    }

    protected override void OnHide()
    {
        base.OnHide();
        go.CancelTweens();
        state = State.CLOSE;
    }

    private Tween Slide(Vector2 from, Vector2 to)
    {
        state = State.TWEENING;
        go.Position = from;
        return go.MoveTo(to, SlideTime).With(Ease.InOutExpo);
    }
}
