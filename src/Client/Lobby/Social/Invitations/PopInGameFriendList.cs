/*
 * Lists the player's friends in a panel that slides in from the left over a table. Create opens
 * it, Open asks FriendCommunicationManager for the friends, and each change of that list comes
 * back through OnChange to Display, which sorts a copy for the rows. Refusals and arrivals at the
 * table come as server messages and change what the rows show. The state field keeps the two
 * slides from crossing.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>Slides in over a friends' table: where the player's friends are, and who can be invited.</summary>
[Popup("pop_inGameFriendList")]
public sealed class PopInGameFriendList : PopupBase
{
    /// <summary>
    /// Start of the slide. The panel's right edge lies at 212 + 200 = 412 inside go, so at -500 it
    /// ends at -88, left of the anchor.
    /// </summary>
    public const float MOVE = -500;

    private const double SlideTime = 0.5, AnswerTime = 1;
    private const float RowStep = 70;

    private enum State { CLOSE, OPENING, OPEN }

    private static readonly Vector2 Panel = new(400, 560);
    // Who can be invited comes first.
    private static readonly Dictionary<string, int> Places = new() { ["LB"] = 0, ["OFF"] = 2 };

    private readonly Node go = new("go") { X = MOVE };
    private readonly RowList<SlotInGameFriendList> scrollView;
    private readonly Label empty = new(LocalizingManager.GetStr("ingame_friend_empty"))
    {
        Name = "empty", FontSize = 16, Color = Ink.Second,
    };
    /// <summary>
    /// Friends who entered the table since the last Display, by player id; passed to the rows when
    /// they are bound.
    /// </summary>
    private readonly HashSet<string> accepted = [];
    /// <summary>
    /// The rows read this by place, so scrollView.Count must be set whenever it is replaced.
    /// </summary>
    private List<PlayerStatusInfo> shown = [];
    /// <summary>
    /// Open works from CLOSE and Close from OPEN, so a press during the slide in does not close the
    /// panel.
    /// </summary>
    private State state;

    public PopInGameFriendList()
        : base(darkens: false)
    {
        Grows = false;
        Body.Add(new Anchor(-1, 0) { Name = "LT", Children = { go } });
        var frame = go.Add(new Sprite("panel") { Size = Panel, Position = new(Panel.X / 2 + 12, -18), Touchable = true });
        frame.Add(new Label(LocalizingManager.GetStr("ingame_friend_title"))
        {
            Name = "tf_title", FontSize = 21, Weight = Weight.ExtraBold, Y = Panel.Y / 2 - 34,
        });
        frame.Add(new SoundButton("icon/refresh")
        {
            Name = "btn_refresh", Size = new(38, 38), Position = new(34 - Panel.X / 2, Panel.Y / 2 - 34), TouchMargin = 6, Clicked = Load,
        });
        frame.Add(new SoundButton("close") { Name = "btn_close", Position = new(Panel.X / 2 - 36, Panel.Y / 2 - 34), Clicked = Close });
        scrollView = frame.Add(new RowList<SlotInGameFriendList>(RowStep, () => new SlotInGameFriendList(),
            (row, place) => row.Init(shown[place], accepted.Contains(shown[place].PlayerId ?? "")))
        {
            Name = "scrollView", Size = new(Panel.X - 24, Panel.Y - 82), Y = -30,
        });
        frame.Add(new ScrollThumb(scrollView, -6));
        frame.Add(empty);
        Listen(Friends.OnChange, Display);
        Listen(CommunicationServerIO.GetInstance().On<CS2C_ACTION_INVITE>(), OnAnswer);
        Listen(GameServerIO.GetInstance().On<GS2C_NOTI_PLAYER_ENTER>(), OnEnter);
        CloseAtPressElsewhere(Close);
    }

    /// <summary>Raised when the list begins to slide in, with true, or out.</summary>
    public static Signal<bool> OnSlide => App.Current.SignalOf<PopInGameFriendList, bool>();

    private static FriendCommunicationManager Friends => FriendCommunicationManager.GetInstance();

    public static void Create()
    {
        var manager = PopupManager.GetInstance();
        // While it slides, a second press must not begin it anew.
        if (manager.Get<PopInGameFriendList>().Active) return;
        manager.Open<PopInGameFriendList>().Open();
    }

    public void Open()
    {
        if (state != State.CLOSE) return;
        state = State.OPENING;
        Load();
        go.X = MOVE;
        go.CancelTweens();
        go.MoveXTo(0, SlideTime).With(Ease.InOutExpo).Then(() => state = State.OPEN);
        OnSlide.Raise(true);
    }

    public override void Close()
    {
        if (state != State.OPEN) return;
        state = State.CLOSE;
        go.CancelTweens();
        go.MoveXTo(MOVE, SlideTime).With(Ease.InOutExpo).Then(base.Close);
        OnSlide.Raise(false);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Run(Countdown());
    }

    protected override void OnHide()
    {
        base.OnHide();
        // If the popup is hidden without Close, the state would otherwise remain, and the next
        // Open would return at once.
        state = State.CLOSE;
    }

    /// <summary>
    /// Refreshes the rows every second, since the time left until a friend can be invited again
    /// runs down without any signal.
    /// </summary>
    private IEnumerator<Wait> Countdown()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            scrollView.Refresh();
        }
    }

    private void Load()
    {
        // Forgets the refusals when the player opens or refreshes the list. This happens even
        // without a connection, when LoadFriendList leaves the old list standing.
        Friends.ClearReject();
        Friends.LoadFriendList();
    }

    /// <summary>
    /// Runs once when the list is emptied and again for each friend that arrives, and clears the
    /// arrivals noted so far.
    /// </summary>
    private void Display()
    {
        accepted.Clear();
        // Statuses missing from Places, and null, count as 1: "OFF", "GR", "LB" become "LB", "GR",
        // "OFF". Friends with equal places keep the server's order.
        shown = [.. Friends.list.OrderBy(friend => Places.GetValueOrDefault(friend.Status ?? "", 1))];
        scrollView.Count = shown.Count;
        scrollView.Reset();
        empty.Active = shown.Count == 0;
    }

    // A moment later, so that the refusal does not come faster than a person would give it.
    private void OnAnswer(CS2C_ACTION_INVITE answer)
    {
        // Goes on only for a refusal by a friend who is in the list now.
        if (answer.Accept || answer.PlayerId is not { } friend || !shown.Exists(info => info.PlayerId == friend)) return;
        After(AnswerTime, () =>
        {
            // The refusal is noted before reloading, because Add removes it again if the friend is
            // no longer in "LB". Load would not do here: it clears the refusals first.
            Friends.SetReject(friend);
            Friends.ResetTime(friend);
            Friends.LoadFriendList();
        });
    }

    private void OnEnter(GS2C_NOTI_PLAYER_ENTER message)
    {
        if (message.PlayerInfo?.PlayerId is not { } friend) return;
        accepted.Add(friend);
        Friends.ResetTime(friend);
        // Refresh and not Display, which would clear the arrival just noted.
        scrollView.Refresh();
    }
}
