using System.Globalization;
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>A row of emoticons that slides in from an edge; a press says one and it is gone.</summary>
public abstract class EmotiPopup : PopupBase
{
    private const double SlideTime = 0.25;

    private readonly Vector2 move;

    /// <param name="side">The edge at which it stands.</param>
    /// <param name="move">From where it slides in.</param>
    protected EmotiPopup(Anchor side, Vector2 move)
        : base(darkens: false)
    {
        this.move = move;
        Grows = false;
        Body.Add(side).Add(go);
    }

    protected enum State { CLOSE, OPENING, OPEN }

    protected State state { get; set; }

    /// <summary>The part that slides.</summary>
    protected Node go { get; } = new("go");

    /// <summary>The player speaks in lines, not by faces.</summary>
    protected static bool isText => PlayerSettingData.GetInstance().EmotiType != 0;

    /// <summary>The emoticons that a list offers.</summary>
    protected static IEnumerable<int> Indexes(string key) =>
        LocalizingManager.GetStr(key).Split(',')
            .Select(piece => int.TryParse(piece, CultureInfo.InvariantCulture, out var index) ? index : 0);

    public override void Close()
    {
        if (state != State.OPEN) return;
        state = State.CLOSE;
        go.CancelTweens();
        go.MoveTo(move, SlideTime).With(Ease.InOutExpo).Then(base.Close);
    }

    protected override void OnShow()
    {
        base.OnShow();
        state = State.OPENING;
        go.Position = move;
        go.MoveTo(Vector2.Zero, SlideTime).With(Ease.InOutExpo).Then(() => state = State.OPEN);
    }

    protected override void OnHide()
    {
        base.OnHide();
        go.CancelTweens();
        state = State.CLOSE;
    }

    /// <summary>Says an emoticon; it is shown when the server tells it.</summary>
    protected void Send(int index)
    {
        var type = ViewEmoti.IndexToType(index, isText);
        if (WebServerManager.GetInstance().IsConnected()) OwnSeat.Current.Say(type);
        Active = false;
        BtnEmoti.StartDelay();
    }
}
