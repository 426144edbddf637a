/*
 * Shows what a seat can display, always at the seat whose turn it is. The turn is held in count,
 * and Seat derives the seat from it anew on each call, so that the buttons act on the current one.
 * A bet from the bar goes through TestBet, which moves the turn and stores it in a service of the
 * app. Wins also fill the result board, and a break removes it.
 */
using Client.Tables;
using Client.Tables.Classic;
using static Client.DevScenes.Tables.TableSamples;

namespace Client.DevScenes.Tables.Classic;

/// <summary>Turns, bets, states and results at the seats. A bet passes the turn on; all else happens where it stands.</summary>
public sealed class TestPlayarea : BoardScene
{
    private readonly GameResult result = new() { Position = new(183, -224) };
    private int count;

    public TestPlayarea() => View.Add(result);

    /// <summary>The seat to which the last bet passed the turn; it outlives the scene.</summary>
    public static int _index => App.Current.Service<LastTurn>().Seat;

    /// <summary>
    /// The count only grows; the remainder brings it round, so with five seats a count of 7 means
    /// seat 2.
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
        ("Leave", () => Players.UpdatePlayerInfo(Seat.Index, null, 0)),
        ("Sit down", () => Players.UpdatePlayerInfo(Seat.Index, Player, 0)),
        ("Waits", () => Players.UpdatePlayerState(Seat.Index, PlayerState.WaitGame, 0)),
        ("Will leave", () => Players.UpdatePlayerState(Seat.Index, PlayerState.WaitExit, 0)),
        ("No state", () => Players.UpdatePlayerState(Seat.Index, PlayerState.None, 0)),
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
        // Kept before count changes, because Seat means the next player afterwards. With five
        // seats and a count of 4, the bet and its money go to seat 4, while the turn and the
        // stored index go to seat 0.
        var seat = Seat;
        seat.viewBet.Set(type);
        count++;
        UpdateTurn();
        var money = RandomMoney();
        seat.InitBettingResult(type, money, money, 0, 0, true);
        App.Service<LastTurn>().Seat = Seat.Index;
    }

    private void UpdateTurn()
    {
        // The seat's time limit starts afresh with each turn, eight seconds at a time.
        Board.SetTurn(Seat.Index);
        Seat.SetTimelimit(TimeSpan.FromSeconds(8));
    }

    private void Win(PlayareaState state, GameResultData[] rows)
    {
        Seat.InitPlayareaState(state);
        result.Init(rows);
    }

    private void Break()
    {
        Seat.BreakTime();
        result.Remove();
    }

    /// <summary>
    /// Held by the app and not by the scene, so another scene can read the last seat through
    /// _index. It is 0 until the first bet, and a new scene starts its own count at 0 without
    /// reading it.
    /// </summary>
    private sealed class LastTurn
    {
        public int Seat { get; set; }
    }
}
