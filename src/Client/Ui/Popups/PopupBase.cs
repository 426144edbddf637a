using Client.Net;

namespace Client.Ui;

/// <summary>
/// A popup: builds its tree in the constructor, is opened by <see cref="PopupManager"/> and serves the back key while it is open.
/// </summary>
/// <remarks>
/// What it shows hangs below <see cref="Body"/>, which opens and closes with life. It is built once a scene: <see cref="OnShow"/> sets it
/// back at every opening, and calls the base.
/// </remarks>
public abstract class PopupBase : Node
{
    private const double OpenTime = 0.22, CloseTime = 0.14;

    private Node? ghost;
    private long shownIn;

    protected PopupBase(bool darkens = true)
    {
        Group = true;
        if (darkens) DimmedArea = Add(new DimmedArea());
        Add(Body);
        Listen(App.Stage.Resized, FitPlane);
    }

    /// <summary>Everything the popup shows, around its middle.</summary>
    protected Node Body { get; } = new("body");

    internal DimmedArea? DimmedArea { get; }

    /// <summary>The back key closes it, see <see cref="OnBack"/>.</summary>
    protected bool useBackButton { get; init; } = true;

    /// <summary>What opens later comes below it, and the back key stays its own.</summary>
    protected internal bool StaysInFront { get; init; }

    /// <summary>Opens and closes by growing and shrinking; popups with a motion of their own switch it off.</summary>
    protected bool Grows { get; init; } = true;

    /// <summary>It looks the same on the upright plane. What hangs at an edge finds its own size.</summary>
    protected virtual bool FitsPlane => Grows;

    /// <summary>Runs at the next opening, once.</summary>
    public Action? OnPopupOpen { get; set; }

    /// <summary>Runs after the next <see cref="Close"/>, once.</summary>
    public Action? OnPopupClose { get; set; }

    /// <summary>Ends when this opening of the popup is over, for routines that wait.</summary>
    public Ending Closed { get; private set; } = new();

    /// <summary>Nothing below it can be pressed. Toasts and reminders cover nothing.</summary>
    protected internal virtual bool Covers => DimmedArea != null;

    /// <summary>No other popup covers it, so the keys are meant for it.</summary>
    internal bool InFront => Manager.Opened.LastOrDefault(static popup => popup.Covers) is not { } top || top == this;

    private PopupManager Manager => Parent as PopupManager
        ?? throw new InvalidOperationException(
            $"{Path} is a popup: it is opened with PopupManager.GetInstance().Open<{GetType().Name}>(), not put into the tree by hand.");

    /// <summary>Closes the popup; what was waiting for that runs afterwards.</summary>
    public virtual void Close()
    {
        if (OnStage && Grows)
        {
            LeaveGhost();
            SoundManager.GetInstance().PlaySFX("Ui_PopupClose");
        }
        Active = false;
        var then = OnPopupClose;
        OnPopupClose = null;
        then?.Invoke();
    }

    /// <summary>What the back key does while the popup is the newest open thing.</summary>
    protected virtual void OnBack()
    {
        // He may have chosen a table in it, to which an answer still leads.
        WebServerManager.GetInstance().TurnBack();
        Close();
    }

    /// <summary>What Enter does while the popup is in full view.</summary>
    protected virtual void OnAcknowledge() { }

    /// <summary>It shows something else from now on: quick presses that the last thing took are not meant for it.</summary>
    protected void CountAsNew()
    {
        shownIn = App.Clock.Frame;
        App.Pointer.Forget(this);
        BackManager.GetInstance().CountAsNew(this);
    }

    // After the fields, so that none below a closed popup takes the same key.
    protected override void OnLateFrame()
    {
        if (App.Keyboard.WentDown(Key.Enter, shownIn) && Body.Alpha >= 1 && InFront) OnAcknowledge();
    }

    protected override void OnShow()
    {
        Closed = new Ending();
        CountAsNew();
        ComeToFront();
        var then = OnPopupOpen;
        OnPopupOpen = null;
        then?.Invoke();
        if (Grows) Run(Appear());
        else App.Stage.Hold();
    }

    protected override void OnHide()
    {
        BackManager.GetInstance().RemoveEvent(this);
        Manager.OnClose(this);
        Closed.End();
    }

    internal void ComeToFront()
    {
        BackManager.GetInstance().RemoveEvent(this);
        if (useBackButton) BackManager.GetInstance().AddEvent(this, OnBack);
        Manager.OnOpen(this);
    }

    private IEnumerator<Wait> Appear()
    {
        EndGhost();
        Body.CancelTweens();
        Body.Alpha = 0;
        Body.Scale = new(0.92f);
        // Whoever opened it fills it now.
        yield return Wait.Frame;
        FitPlane();
        // What it will uncover later comes meanwhile.
        Body.Prepare();
        if (!Ready) yield return Wait.For(WaitForPictures());
        Body.FadeTo(1, OpenTime / 2);
        Body.ScaleTo(1, OpenTime).With(Ease.OutBack);
        SoundManager.GetInstance().PlaySFX("Ui_PopupOpen");
    }

    // Popups are laid out for the lying plane. Beside the upright one there is room for them, so they look the same.
    protected void FitPlane()
    {
        if (FitsPlane) Scale = new(App.Stage.UsualScale);
    }

    // What is not seen yet cannot be pressed by mistake.
    private IEnumerator<Wait> WaitForPictures()
    {
        var flower = Add(new WaitingFlower { Alpha = 0 });
        flower.FadeTo(1, 0.2).Delay(0.4);
        Body.Deaf = true;
        try
        {
            yield return Wait.For(App.Arrival(() => Ready));
        }
        finally
        {
            Body.Deaf = false;
            flower.Destroy();
        }
    }

    /// <summary>The player has begun something in it that would be lost if he went elsewhere now.</summary>
    public virtual bool Unfinished => Body.All<TextInput>().Any(input => input.OnStage);

    /// <summary>All that it shows can be drawn. Who waits for it brings it too.</summary>
    internal bool Ready
    {
        get
        {
            var ready = true;
            foreach (var sprite in Body.All<Sprite>())
                if (sprite.Active) ready &= sprite.Ready;
            return ready;
        }
    }

    // For the game the popup is closed at once; for the eye its picture shrinks away, and takes no more presses.
    private void LeaveGhost()
    {
        ghost = Manager.Add(new Node("closing") { Group = true, Order = Order, Scale = Scale, Deaf = true });
        ghost.Add(Body);
        Body.CancelTweens();
        Body.FadeTo(0, CloseTime).With(Ease.InQuad);
        Body.ScaleTo(0.92f, CloseTime).With(Ease.InQuad).Then(EndGhost);
    }

    private void EndGhost()
    {
        if (ghost is not { Destroyed: false }) return;
        ghost.Remove(Body);
        Add(Body);
        ghost.Destroy();
    }
}
