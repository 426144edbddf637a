/*
 * Walks seat 1 through betting, closing and results by two means: Tell sends the table a step, and
 * SetData replaces the seat's record with one that holds a single bet or none. The last rows join
 * both into a full round, so that a bet becomes a previous one.
 */
using Client.Tables.Baccarat;
using Area = Shared.BaccaratBettingType;
using Step = Shared.BaccaratGameStep;

namespace Client.DevScenes.Tables.Baccarat;

/// <summary>The five areas through a round, and the marks of the previous bet. The player sits at seat 1.</summary>
public sealed class TestBaccaratBetArea : BaccaratDevScene
{
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("grid/btn_test1", "Betting", () => TellAndClear(Step.BETTING)),
        new("grid/btn_test2", "Bet on player", () => TestBet(Area.PW)),
        new("grid/btn_test3", "Bet on banker", () => TestBet(Area.BW)),
        new("grid/btn_test4", "Bet on tie", () => TestBet(Area.TIE)),
        new("grid/btn_test5", "No more bets", () => TellAndClear(Step.NO_MORE_BET)),
        new("grid/btn_test6", "Player wins", () => Tell(Step.GAMERESULT, "DK SQ D9", "D4 C1 D7")),
        new("grid/btn_test7", "Banker wins", () => Tell(Step.GAMERESULT, "DK S2 D9", "D4 C1 D7")),
        new("grid/btn_test8", "Tie with pairs", () => Tell(Step.GAMERESULT, "DK SK D9", "DQ CQ S9")),
        .. AreaShape.All.Select(shape => new DevRow($"grid_prev/btn_test{(int)shape.Type + 1}", "Previous: " + shape.Title, () =>
        {
            TestBet(shape.Type);
            // Bets are remembered when the betting closes.
            foreach (var step in new[] { Step.NO_MORE_BET, Step.GAMERESULT, Step.BETTING }) Tell(step);
        })),
    ];

    protected override void OnStart() => Data.mySeatIndex = 1;

    /// <summary>
    /// Replaces the whole record, so bets don't add up: player and then banker leaves just 10 on
    /// the banker.
    /// </summary>
    private static void TestBet(Area type) => Players.SetData(1, new() { SeatIndex = 1, Betting = { [type] = 10 } });

    /// <summary>
    /// The step goes first, so that closing still finds the bets that the blank record then wipes.
    /// </summary>
    private static void TellAndClear(Step step)
    {
        Tell(step);
        Players.SetData(1, new());
    }
}
