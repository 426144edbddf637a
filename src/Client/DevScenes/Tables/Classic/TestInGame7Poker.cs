/*
 * Runs the real poker table without a server, by building the messages a server would send and
 * dispatching them through GameServerIO. OnShow enters the player as seat 0, adds the table, sends
 * the message of entry and then gives the first turn. The buttons send turns, bets, breaks and
 * endings; only the result board and the first turn reach into the table directly. People builds
 * the five players for entry, break and ending alike, and the cards it shows depend on whether
 * there is a winner.
 */
using Client.Net;
using Client.Tables;
using Client.Tables.Classic;

namespace Client.DevScenes.Tables.Classic;

/// <summary>Five people at a table of seven-card poker: whose turn it is, and every way in which a hand can end.</summary>
public sealed class TestInGame7Poker : TableDevScene
{
    /// <summary>
    /// Ordered from strongest to weakest: royal flush, four nines, full house, two pairs, nothing.
    /// End relies on this order when it hands out weaker hands, and on there being five.
    /// </summary>
    private static readonly CardType[][] Hands =
    [
        [CardType.S10, CardType.SJ, CardType.SQ, CardType.SK, CardType.SA, CardType.H3, CardType.C7],
        [CardType.H9, CardType.S9, CardType.D9, CardType.C9, CardType.H2, CardType.C3, CardType.CK],
        [CardType.H8, CardType.S8, CardType.D8, CardType.C4, CardType.H4, CardType.DJ, CardType.DQ],
        [CardType.H5, CardType.S5, CardType.D6, CardType.C6, CardType.HA, CardType.C2, CardType.HJ],
        [CardType.D2, CardType.S4, CardType.H7, CardType.C8, CardType.D10, CardType.HQ, CardType.HK],
    ];

    /// <summary>
    /// Null until OnShow has run; the members that write table! count on that.
    /// </summary>
    private SceneInGamePoker? table;
    private int count;

    protected override IEnumerable<DevRow> Rows()
    {
        yield return new("TEST/btn_test1", "Result board", ShowResult);
        yield return new("TEST/btn_test2", "First turn", FirstTurn);
        // The count goes up before it is used, so after FirstTurn the first press gives seat 1,
        // and the fifth comes back to seat 0. Times are in milliseconds, which makes the limit ten
        // seconds.
        yield return new("btn_turn", "Next turn", () => Say(new GS2C_READY_BETTING
        {
            Time = Now, GameStep = 5, PlayerId = Id(++count % 5), LimitTime = Now + 10_000, Bettings = Offer,
        }));
        yield return new("btn_bets", "Bets", Bets);
        yield return new("btn_royal", "I win: royal", () => End(0, 0));
        yield return new("btn_four", "Left wins: four", () => End(1, 1));
        yield return new("btn_full", "I win: full house", () => End(0, 2));
        yield return new("btn_retire", "All others fold", () => End(3, 3, folded: true));
        yield return new("btn_jackpot", "Jackpot", () => End(0, 0, 1_234_567_890));
        yield return new("btn_break", "Break", () => Say(new GS2C_NOTI_BREAK_TIME
        {
            Time = Now, GameStep = 13, PlayerInfos = People(-1, 0, false, 0, []),
        }));
    }

    protected override void OnShow()
    {
        // Player and game are chosen before the table is created, so that it finds them already
        // set.
        PlayAs(Id(0));
        TableSamples.Choose(GameType.Poker7, "CPP1M");
        table = View.Add(new SceneInGamePoker());
        After(0.5, () =>
        {
            Say(new GS2C_ENTER_GAME
            {
                GameRoomInfo = new() { ChannelId = "CPP1M", GameType = GameType.Poker7, RoomIdx = 101, MaxPlayerCnt = 5 }, GameStep = 11,
                PotMoney = 248_350_000, BossId = Id(2), PlayerInfos = People(-1, 0, false, 0, []),
            });
            // Put off until after the message of entry, since the turn needs the seats and
            // FirstTurn looks up the result board inside the table.
            table!.Later(FirstTurn);
        });
    }

    /// <summary>
    /// Searched for on each use; Single throws unless the table holds exactly one.
    /// </summary>
    private GameResult result => table!.All<GameResult>().Single();

    private void ShowResult()
    {
        table!.cardGame.Seats[0].InitPlayareaState(PlayareaState.Winner_low);
        result.Init(TableSamples.TableB());
    }

    private void FirstTurn()
    {
        table!.cardGame.AllCloseViewBet();
        // Also restarts the count, so that "Next turn" goes on from seat 0.
        table.cardGame.SetTurn(count = 0);
        table.cardGame.Seats[0].SetTimelimit(TimeSpan.FromSeconds(8));
        result.Remove();
    }

    private static long Now => App.Current.Clock.UnixMilliseconds;

    private static SelectableBettingInfo[] Offer =>
    [
        new() { Betting = BettingType.Die }, new() { Betting = BettingType.Double, BetMoney = 24_000_000 },
        new() { Betting = BettingType.Call, BetMoney = 12_000_000 },
        new() { Betting = BettingType.Quarter, BetMoney = 74_080_000 }, new() { Betting = BettingType.Half, BetMoney = 136_170_000 },
    ];

    private static string Id(int seat) => $"{21 + seat}";

    private static void Say(SocketMessage message) => GameServerIO.GetInstance().DispatchEvent(message);

    /// <summary>
    /// The other four seats bet in order, and only then is the player at seat 0 offered his own
    /// choice.
    /// </summary>
    private static void Bets()
    {
        (int Seat, BettingType Bet, long Money)[] bets =
        [
            (1, BettingType.Die, 0), (2, BettingType.Half, 68_000_000), (3, BettingType.Call, 68_000_000),
            (4, BettingType.Quarter, 12_000_000),
        ];
        foreach (var (seat, bet, money) in bets)
        {
            Say(new GS2C_BETTING_RESULT
            {
                Time = Now, GameStep = 5, PlayerId = Id(seat), Select = bet, BetMoney = money, TotalBetMoney = money,
                PotMoney = 248_350_000, Money = 123_450_000 * seat,
            });
        }
        Say(new GS2C_READY_BETTING { Time = Now, GameStep = 5, PlayerId = Id(0), LimitTime = Now + 10_000, Bettings = Offer });
    }

    // The winner gets the wanted hand, the others the weaker ones.
    private static void End(int winner, int hand, long jackpot = 0, bool folded = false)
    {
        // End(1, 1) gives seat 1 hand 1, and seats 0, 2, 3 and 4 get hands 2, 3, 4 and 4: the
        // winner does not move next on, and the last hand repeats once the list runs out. The
        // array is filled at once because the lambda changes next and must run just once for each
        // seat.
        var next = hand + 1;
        CardType[][] dealt = [.. Enumerable.Range(0, 5).Select(seat => Hands[seat == winner ? hand : Math.Min(next++, 4)])];
        Say(new GS2C_NOTI_GAME_END
        {
            GameStep = 12, PotMoney = 248_350_000, Winners = [Id(winner)], Seconds = [Id((winner + 1) % 5)],
            PlayerInfos = People(winner, 150_000_000, folded, jackpot, dealt),
        });
    }

    /// <summary>
    /// A winner of -1 matches no seat and means that the hand is still going on; an empty dealt
    /// falls back to each seat's own row of Hands.
    /// </summary>
    private static PlayerInfo[] People(int winner, long won, bool folded, long jackpot, CardType[][] dealt) =>
    [
        .. Enumerable.Range(0, 5).Select(seat =>
        {
            var cards = dealt.Length == 0 ? Hands[seat] : dealt[seat];
            // While the hand goes on, the others show only their third to sixth cards and the rest
            // are sent as backs. Seat 0 gets its real cards, though the same three are marked as
            // not open. Rank and HandCards are worked out from the full seven either way.
            var open = winner >= 0;
            return new PlayerInfo
            {
                TableIdx = seat, PlayerId = Id(seat), Nickname = new[] { "달빛에이스", "부산고래", "복숭아라떼", "한강불빛", "은하수" }[seat],
                Avatar = $"AVT0{seat}", Costume = $"CTEGCR0{seat % 4}A", State = PlayerState.Play,
                Money = 123_450_000 * (seat + 1) + (seat == winner ? 248_350_000 : 0), ResultMoney = seat == winner ? won : -30_000_000,
                JackpotMoney = seat == winner ? jackpot : 0,
                Betting = folded && seat != winner ? BettingType.Die : BettingType.None,
                Hand = (int)Poker7Rank.Grade(Poker7Rank.Value(CardSet.Of(cards))), HandCards = Poker7Rank.HandCards(cards),
                Cards =
                [
                    .. cards.Select((card, i) => new CardInfo
                    {
                        Card = open || seat == 0 || i is >= 2 and < 6 ? card : CardType.Back, Open = open || i is >= 2 and < 6,
                    }),
                ],
            };
        }),
    ];
}
