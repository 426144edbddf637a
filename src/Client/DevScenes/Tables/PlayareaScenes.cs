/*
 * Feeds the board's seats, bar of bets, lists, records and banners with made-up data, one scene
 * for each subject. Buttons call the seats, managers and popups directly; TestPlayareaMade also
 * builds a GS2C_NOTI_GAME_END for its banners and chips. Several scenes write to the shared
 * GameServerData, such as its game_type, game_step or room_idx, and do not put the old values
 * back. Scenes that need people at the seats fill them in OnStart.
 */
using System.Globalization;
using Client.Lobby.Social;
using Client.Net;
using Client.Tables;
using Client.Tables.Classic;
using Client.Tables.Friends;
using Client.Ui;
using static Client.DevScenes.TableSamples;

namespace Client.DevScenes;

/// <summary>Turns, bets, states and results at the seats. A bet passes the turn on; all else happens where it stands.</summary>
public sealed class TestPlayarea : BoardScene
{
    private readonly GameResult result = new() { Position = new(183, -224) };
    private int count;

    public TestPlayarea() => View.Add(result);

    /// <summary>
    /// The seat in turn. The count of bets only grows and wraps around the seats: with five seats,
    /// count 7 means the seat at index 2.
    /// </summary>
    private Playarea Seat => Board.Seats[count % Board.Seats.Count];

    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        ("Small win", () => Win(PlayareaState.Winner_low, TableA())),
        ("Great win", () => Win(PlayareaState.Winner_high, TableB())),
        ("Break", Break),
        ("All in", () => Seat.InitBettingResult(BettingType.Half, 0, 0, 0, 0, true)),
        ("Side bet", () => Seat.InitBettingResult(BettingType.Call, 0, 0, 1, 0, true)),
        ("Fold", () => Seat.InitBettingResult(BettingType.Die, 0, 0, 0, 0, true)),
        ("Leave", () => Players.UpdatePlayerInfo(Seat.index, null, 0)),
        ("Sit down", () => Players.UpdatePlayerInfo(Seat.index, Player, 0)),
        ("Waits", () => Players.UpdatePlayerState(Seat.index, PlayerState.WaitGame, 0)),
        ("Will leave", () => Players.UpdatePlayerState(Seat.index, PlayerState.WaitExit, 0)),
        ("No state", () => Players.UpdatePlayerState(Seat.index, PlayerState.None, 0)),
        ("Hand's name", () => Seat.DisplayMade(GameType.Poker7, (int)Poker7Hand.RoyalFlush, Types("H4 D8 H10 CA S9 HK DQ"))),
        ("No name", () => Seat.DisplayMade(GameType.Poker7, (int)Poker7Hand.NoPair, [])),
        ("Close bets", Board.AllCloseViewBet),
        ("Reset bets", () => Board.Seats.ToList().ForEach(seat => seat.viewBet.Reset())),
        ("Limit bet", () => Seat.InitBettingResult(BettingType.Call, 10, 0, 0, 1, true)),
        ("Middle win", () => Win(PlayareaState.Winner_middle, TableB())),
    ]);

    protected override void OnStart()
    {
        var bar = AddBets();
        // The bet goes to whichever seat has the turn, not just the player's own, and the bar's
        // time is then reset for the next one.
        bar.OnBetting = type =>
        {
            TestBet(type);
            bar.ResetTimeBetting();
        };
        FillSeats();
        UpdateTurn();
    }

    private void TestBet(BettingType type)
    {
        // Kept in a local because count++ moves Seat on to the next one, while the result below
        // still belongs to the seat that has bet.
        var seat = Seat;
        seat.viewBet.Set(type);
        count++;
        UpdateTurn();
        long money = RandomMoney();
        seat.InitBettingResult(type, money, money, 0, 0, true);
    }

    /// <summary>
    /// Reads Seat after count has changed, so the mark and the eight seconds go to the same new
    /// seat.
    /// </summary>
    private void UpdateTurn()
    {
        Board.SetTurn(Seat.index);
        Seat.SetTimelimit(TimeSpan.FromSeconds(8));
    }

    /// <summary>
    /// The state goes to the seat in turn, while the list shows sample rows that have nothing to do
    /// with the people seated.
    /// </summary>
    private void Win(PlayareaState state, GameResultData[] rows)
    {
        Seat.InitPlayareaState(state);
        result.Init(rows);
    }

    /// <summary>
    /// Takes back both halves of Win: the state at the seat in turn and the list of results.
    /// </summary>
    private void Break()
    {
        Seat.BreakTime();
        result.Remove();
    }
}

/// <summary>The bar of bets with several sets of allowed bets, in a blind round.</summary>
public sealed class TestPlayareaBottom : BoardScene
{
    private static readonly string[] Filters = ["1,2,3,4,5,6,7,8,9", "1,2,3,4,5,6,7", "3,4,5,6,7,9", "1,2,8"];

    /// <summary>
    /// The place in Filters gives the control its number, counted from 1: "1,2,8" belongs to
    /// btn_testcase4. Each filter is also its button's caption.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
        Filters.Select((filter, index) => new DevRow($"grid/btn_testcase{index + 1}", filter, () => UIBettingList.SetFilter(filter)));

    protected override void OnStart()
    {
        View.Add(new ViewBlindWarning(AddBets()));
        Players.UpdatePlayerInfo(0, new() { PlayerId = OwnId("1") }, 0);
        var table = GameServerData.GetInstance();
        (table.blindBet, table.game_step) = (true, 2);
    }

    /// <summary>
    /// Raised again and again, whether or not the step has changed, so a listener that subscribes
    /// late still hears of it.
    /// </summary>
    protected override void OnFrame() => GameServerData.GetInstance().OnChangeGameStep.Raise();
}

/// <summary>The friends as a table lists them, and an invitation from one.</summary>
public sealed class TestPlayareaFriend : BoardScene
{
    public TestPlayareaFriend() => GameServerData.GetInstance().room_idx = 55555;

    private static FriendCommunicationManager Friends => FriendCommunicationManager.GetInstance();

    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        ("Away", () => AddFriend("OFF")),
        ("In the lobby", () => AddFriend("LB")),
        ("At a table", () => AddFriend("GR")),
        ("None", Friends.RemoveAll),
        ("Invitation", () => PopInviteNotice.Create(GetRandomID(), ChipChannel, RandomNumber(), "AVT00", Nickname)),
    ]);

    /// <summary>
    /// The upper bound is exclusive, so this gives 1 to 10,000. Ids made from it can repeat.
    /// </summary>
    private int RandomNumber() => App.Random.Next(1, 10_001);

    private string GetRandomID() => RandomNumber().ToString(CultureInfo.InvariantCulture);

    // The press on a control has sent the list away; it comes back with the new friend.
    private void AddFriend(string status) => After(0.7, () =>
    {
        // The list is opened first, so the friend is added while it is there.
        PopInGameFriendList.Create();
        Friends.Add(new() { PlayerId = GetRandomID(), Status = status, Nickname = Nickname });
    });
}

/// <summary>A room's record, and the list of hands beside the player's cards.</summary>
public sealed class TestPlayareaInfo : BoardScene
{
    private ViewWebPlayerInfo? hands;

    public TestPlayareaInfo()
    {
        // The record is handed over statically before the UIRoomInfo that shows it is created.
        UIRoomInfo.Init(new()
        {
            TotalPlayGames = 3,
            TotalPlayers = 6,
            RecentGame = [new() { GameIdx = 1, Hand = 4 }, new() { GameIdx = 2, Hand = 2 }, new() { GameIdx = 3, Hand = 3 }],
        });
        View.Add(new Sprite("panel") { Size = new(400, 480), Position = new(-120, 40), Order = 80 }).Add(new UIRoomInfo());
        Show(GameType.Poker7);
    }

    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        ("Poker", () => Show(GameType.Poker7)),
        ("Baduki", () => Show(GameType.Baduki)),
        ("Any hand", SelectAny),
        ("Nothing", () => { }),
    ]);

    private void Show(GameType game)
    {
        // SelectAny reads this later, so it has to name the same game as the list created below.
        GameServerData.GetInstance().game_type = game;
        hands?.Destroy();
        hands = View.Add(new ViewWebPlayerInfo(game) { Position = new(183, -224), Order = 80 });
    }

    /// <summary>
    /// Next excludes its upper bound: poker draws from 0 to 10, Baduki from 5 to 7. The list is
    /// never null here, since the constructor already calls Show.
    /// </summary>
    private void SelectAny() =>
        hands!.SelectMade(GameServerData.GetInstance().game_type == GameType.Poker7 ? App.Random.Next(11) : App.Random.Next(5, 8));
}

/// <summary>The name of every hand at the own seat, the banners and offers of the rare ones, and the chips of a result.</summary>
public sealed class TestPlayareaMade : BoardScene
{
    /// <summary>
    /// The same ids name the views in the constructor and go out through OnOffer in Show, so both
    /// places have to agree.
    /// </summary>
    private const string Offer = Consts.POPUP_SAVED_ID_PRDMADE, GirlOffer = Consts.POPUP_SAVED_ID_PRDMADE_GIRLCHAR;

    /// <summary>
    /// The first number only names the button, so 18 gives grid_poker/btn_test18 wherever its row
    /// stands. Each hand is stated and not worked out from its cards: rows 14 to 17 share the same
    /// four.
    /// </summary>
    private static readonly Made[] Hands =
    [
        new(0, Poker7Hand.NoPair, ""),
        new(20, Poker7Hand.NoPair, "H4 D8 H10 CA S9 HK DQ"),
        new(1, Poker7Hand.OnePair, "CK SK"),
        new(2, Poker7Hand.TwoPair, "CK SK CA SA"),
        new(3, Poker7Hand.ThreeOfAKind, "CK SK DK"),
        new(4, Poker7Hand.Straight, "C9 C10 CJ CQ CK"),
        new(18, Poker7Hand.BackStraight, "C10 CJ CQ CK CA"),
        new(19, Poker7Hand.Mountain, "C10 CJ CQ CK CA"),
        new(5, Poker7Hand.Flush, "C9 C10 CK CQ CA"),
        new(6, Poker7Hand.FullHouse, "CA HA DK CK DK", Banner: true),
        new(7, Poker7Hand.FourOfAKind, "CA HA DA SA", Banner: true, Resets: true),
        new(8, Poker7Hand.StraightFlush, "C10 CJ CQ CK CA", Banner: true, Offer: Offer),
        new(9, Poker7Hand.RoyalFlush, "C10 CJ CQ CK CA", Banner: true, Offer: GirlOffer),
        new(10, BadukiHand.Top, ""),
        new(11, BadukiHand.Top, "CA"),
        new(12, BadukiHand.TwoBase, "CA D3"),
        new(13, BadukiHand.Base, "CA D5 SK"),
        new(14, BadukiHand.Made13, "CA DK SQ HJ"),
        new(15, BadukiHand.Third, "CA DK SQ HJ", Banner: true, Resets: true),
        new(16, BadukiHand.Second, "CA DK SQ HJ", Banner: true, Resets: true, Offer: Offer),
        new(17, BadukiHand.Golf, "CA DK SQ HJ", Banner: true, Resets: true, Offer: GirlOffer),
    ];

    private readonly string me = OwnId("1");

    public TestPlayareaMade()
    {
        View.Add(new ViewOfferMade(Offer, "offer_made") { Position = new(380, -60), Order = 70 });
        View.Add(new ViewOfferMade(GirlOffer, "offer_made_girl") { Position = new(380, -160), Order = 70 });
    }

    /// <summary>
    /// The type of the enum value picks the grid. "Chips to one" draws its seat anew at each press.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        .. Hands.Select(made => new DevRow(
            $"{(made.Hand is Poker7Hand ? "grid_poker" : "grid_baduki")}/btn_test{made.Button}", $"{made.Hand}", () => Show(made))),
        .. DevRow.Numbered(
            [("Chips to one", () => Pay([App.Random.Next(CardGame.MAX_USER)])), ("Chips to all", () => Pay([0, 1, 2, 3, 4]))]),
    ];

    protected override void OnStart()
    {
        foreach (var seat in Board.Seats) Players.UpdatePlayerInfo(seat.index, Player with { PlayerId = IdAt(seat.index) }, 0);
    }

    /// <summary>
    /// Used both to seat the people and to name the winners, so a winner's id matches the one at
    /// his seat. Seat 0 is the player himself; seat 3 has his id with "-3" after it.
    /// </summary>
    private string IdAt(int seat) => seat == 0 ? me : $"{me}-{seat}";

    /// <summary>
    /// Each winner gets a random sum from 1,000 up, and the pot is their total: sums of 2,000 and
    /// 5,000 make a pot of 7,000. Winners and PlayerInfos follow the order of the given seats.
    /// </summary>
    private GS2C_NOTI_GAME_END End(int[] seats, int hand = 0)
    {
        PlayerInfo[] winners =
            [.. seats.Select(seat => new PlayerInfo { PlayerId = IdAt(seat), Hand = hand, ResultMoney = RandomMoney(3) })];
        return new() { Winners = [.. seats.Select(IdAt)], PlayerInfos = winners, PotMoney = winners.Sum(winner => winner.ResultMoney) };
    }

    private void Show(Made made)
    {
        var game = GameServerData.GetInstance().game_type = made.Hand is Poker7Hand ? GameType.Poker7 : GameType.Baduki;
        // A value typed as plain Enum cannot be cast straight to int, so it is converted.
        int grade = Convert.ToInt32(made.Hand, CultureInfo.InvariantCulture);
        Board.Seats[0].DisplayMade(game, grade, Types(made.Cards));
        // A hand without a banner also clears the one that an earlier press left.
        if (made.Banner) PopResultMade.Init(End([0], grade), isRetire: false);
        else PopResultMade.Reset();
        // The reset has to come before the offer, or rows 16 and 17 would reset what they have
        // just offered. Rows 8 and 9 offer without a reset, and row 15 only resets.
        if (made.Resets) ViewOfferMade.OnReset.Raise();
        if (made.Offer != null) ViewOfferMade.OnOffer.Raise(made.Offer);
    }

    /// <summary>
    /// The popup is given a function that finds the chips' place at a seat from its number.
    /// </summary>
    private void Pay(int[] seats) => PopResultChips.Create(End(seats), Board.viewChips, seat => Board.Seats[seat].GetPositionChip());

    /// <summary>
    /// Hand is a plain Enum so that Poker7Hand and BadukiHand fit in one table; its actual type
    /// decides the game. Unless a row says otherwise, it has no banner, no reset and no offer.
    /// </summary>
    private sealed record Made(int Button, Enum Hand, string Cards, bool Banner = false, bool Resets = false, string? Offer = null);
}

/// <summary>A table's way out, which leads straight to the lobby here.</summary>
public sealed class TestInGameETC : BoardScene
{
    public TestInGameETC() => View.Add(new Anchor(1, 1)).Add(new BtnExit
    {
        Position = new(-160, -28), Clicked = () => App.Scenes.Load(SceneList.Find(Consts.SCENE_LOBBY)),
    });

    /// <summary>
    /// The exit button from the constructor is what is tried here, so no rows are needed.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() => [];
}

/// <summary>The record of the player at a seat, with and without a ticket to send him away.</summary>
public sealed class TestInGameKick : BoardScene
{
    private static KickManager Kicks => KickManager.GetInstance();

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_test0", "Ticket", Toggle),
        new("btn_test1", "Toast", () => PopToast.Create("[000417]3번 게임플레이를 하여 [D72253]강퇴 투표권[-]이 생성되었습니다.[-]")),
    ];

    protected override void OnStart()
    {
        FillSeats();
        // Each handler keeps the seat of its own turn of the loop, and asks for the position only
        // when pressed.
        foreach (var seat in Board.Seats) seat.Clicked = () => PopPlayerInfo.Create(seat.index, seat.GetPositionChip());
        Kicks.Init();
        // Set after Init, so that nothing Init does can undo it.
        Kicks.kickable = true;
    }

    /// <summary>
    /// The caption tells the new value. The scene starts with a ticket, so the first press turns
    /// "Ticket" into "Off" and the second into "On".
    /// </summary>
    private void Toggle()
    {
        Kicks.kickable = !Kicks.kickable;
        SetCaption("btn_test0", Kicks.kickable ? "On" : "Off");
    }
}
