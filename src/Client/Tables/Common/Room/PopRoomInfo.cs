/*
 * Create has the popup manager open the panel and then starts the slide in. The state field admits
 * a slide only from rest: Open from CLOSE, Close from OPEN. The popup itself closes after the
 * slide out, and hiding it raises OnClose, on which BtnRoomInfo wakes again.
 */
using Client.Ui;

namespace Client.Tables;

/// <summary>Slides in over a table: what was played in this room, and the settings. A press elsewhere sends it away.</summary>
[Popup("pop_roomInfo")]
public sealed class PopRoomInfo : PopupBase
{
    public const float x_MOVE = 700, X_INIT = -8;

    private const double SlideTime = 0.25;
    private const float PanelWidth = 388, PanelHeight = 512, TabWidth = 176;

    private readonly Node go = new("go") { X = x_MOVE };
    private readonly PageTabs tabs = new(TabWidth);
    private readonly UIInGameSetting setting = new() { Y = -28 };
    private State state;

    public PopRoomInfo()
        : base(darkens: false)
    {
        Grows = false;
        Body.Add(new Anchor(1, 0) { Name = "RC", Children = { go } });
        var frame = go.Add(new Sprite("panel") { Size = new(PanelWidth, PanelHeight), Touchable = true });
        // The frame hangs by its right edge: with go at -8 it reaches from -396 to -8.
        frame.Position = new(-PanelWidth / 2, 5);
        var info = new UIRoomInfo { Y = -28 };
        frame.Children.Add([tabs, info, setting]);
        tabs.Position = new(-TabWidth - 4, PanelHeight / 2 - 40);
        tabs.Tab(LocalizingManager.GetStr("ingame_roominfo_title"), info);
        tabs.Tab(LocalizingManager.GetStr("ingame_setting_title"), setting);
        tabs.Index = 0;
        // An unfolded list hangs outside the frame, so without this exception choosing from it
        // would close the panel.
        CloseAtPressElsewhere(Close, setting.Unfolds);
    }

    private enum State { CLOSE, OPENING, OPEN }

    /// <summary>Raised when it has slid out.</summary>
    public static Signal OnClose => App.Current.SignalOf<PopRoomInfo>();

    public static void Create() => PopupManager.GetInstance().Open<PopRoomInfo>().Open();

    public void Open()
    {
        if (state != State.CLOSE) return;
        state = State.OPENING;
        Slide(x_MOVE, X_INIT).Then(() => state = State.OPEN);
    }

    public override void Close()
    {
        // A press during the slide in is ignored. CLOSE is set before the slide out, so a second
        // press cannot start it again.
        if (state != State.OPEN) return;
        state = State.CLOSE;
        Slide(X_INIT, x_MOVE).Then(base.Close);
    }

    // Also when the table is left with the panel open.
    protected override void OnHide()
    {
        base.OnHide();
        state = State.CLOSE;
        OnClose.Raise();
    }

    private Tween Slide(float from, float to)
    {
        // An unfinished slide would otherwise go on pulling at X against the new one.
        go.CancelTweens();
        go.X = from;
        return go.MoveXTo(to, SlideTime).With(Ease.InOutExpo);
    }
}
