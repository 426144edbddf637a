using System.Numerics;

namespace Client;

/// <summary>A popup: builds its tree in the constructor, is opened by <see cref="PopupManager"/> and serves the back key while it is open.</summary>
/// <remarks>What it shows hangs below <see cref="Body"/>, which opens and closes with life.</remarks>
public abstract class PopupBase : Node
{
    private const double OpenTime = 0.22, CloseTime = 0.14;

    protected PopupBase(bool darkens = true)
    {
        Group = true;
        if (darkens) DimmedArea = Add(new DimmedArea());
        Add(Body);
    }

    /// <summary>Everything the popup shows, around its middle.</summary>
    protected Node Body { get; } = new("body");

    internal DimmedArea? DimmedArea { get; }

    /// <summary>The back key closes it, see <see cref="OnBack"/>.</summary>
    protected bool useBackButton { get; init; } = true;

    /// <summary>Opens and closes by growing and shrinking; popups with a motion of their own switch it off.</summary>
    protected bool Grows { get; init; } = true;

    /// <summary>Runs at the next opening, once.</summary>
    public Action? OnPopupOpen { get; set; }

    /// <summary>Runs after the next <see cref="Close"/>, once.</summary>
    public Action? OnPopupClose { get; set; }

    /// <summary>Ends when this opening of the popup is over, for routines that wait.</summary>
    public Ending Closed { get; private set; } = new();

    /// <summary>Closes the popup; what was waiting for that runs afterwards.</summary>
    public virtual void Close()
    {
        if (Active && OnStage && Grows) LeaveGhost();
        Active = false;
        var then = OnPopupClose;
        OnPopupClose = null;
        then?.Invoke();
    }

    /// <summary>What the back key does while the popup is the newest open thing.</summary>
    protected virtual void OnBack() => Close();

    protected override void OnShow()
    {
        Closed = new Ending();
        if (useBackButton) BackManager.GetInstance().AddEvent(this, OnBack);
        PopupManager.GetInstance().OnOpen(this);
        var then = OnPopupOpen;
        OnPopupOpen = null;
        then?.Invoke();
        if (!Grows) return;
        Body.CancelTweens();
        if (Body.Parent != this) Add(Body);
        (Body.Alpha, Body.Scale) = (0, new(0.92f));
        Body.FadeTo(1, OpenTime / 2);
        Body.ScaleTo(1, OpenTime).With(Ease.OutBack);
    }

    protected override void OnHide()
    {
        BackManager.GetInstance().RemoveEvent(this);
        PopupManager.GetInstance().OnClose(this);
        Closed.End();
    }

    // For the game the popup is closed at once; for the eye its picture shrinks away, and takes no more presses.
    private void LeaveGhost()
    {
        var ghost = Parent!.Add(new Node("closing") { Group = true, Order = Order, Deaf = true });
        ghost.Add(Body);
        Body.CancelTweens();
        Body.FadeTo(0, CloseTime).With(Ease.InQuad);
        Body.ScaleTo(0.92f, CloseTime).With(Ease.InQuad).Then(() =>
        {
            if (Body.Parent == ghost && !Destroyed) Add(Body);
            ghost.Destroy();
        });
    }
}

/// <summary>Darkens what lies below a popup and keeps presses from it.</summary>
public sealed class DimmedArea : Sprite
{
    private const float Darkness = 0.74f;

    public DimmedArea()
        : base(Pictures.White)
    {
        Name = "dimmedArea";
        Size = new Vector2(Stage.MaxWidth, Stage.Height) + new Vector2(200);
        Tint = Color.Hex("#04041A");
        Alpha = Darkness;
        Touchable = true;
    }

    /// <summary>Fades in.</summary>
    public void TweenColor()
    {
        Alpha = 0;
        CancelTweens();
        FadeTo(Darkness, 0.2);
    }

    protected override void OnHide()
    {
        CancelTweens();
        Alpha = Darkness;
    }
}

/// <summary>Only darkens the screen, while a request runs.</summary>
[Popup("pop_dimmed")]
public sealed class PopDimmed : PopupBase
{
    public PopDimmed() => useBackButton = false;
}
