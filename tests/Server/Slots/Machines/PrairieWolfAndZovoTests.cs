/*
 * Tests two machines on forced windows: zovo for its line pays, and the wolf for its cash respins
 * and free spins. Forced windows are listed column by column and drawn one per round, so the index
 * of a round is also the index of its window. The wolf's base game has five reels; its free spins
 * have three, with a single large cell on the middle one. A last test lets the wolf play by chance
 * and checks that the visible symbols agree with the features that start.
 */
using Server;

namespace Tests;

public class PrairieWolfAndZovoTests
{
    private static readonly SlotMachine wolf = new SlotMachines().Find("prairie_wolf")!, zovo = new SlotMachines().Find("vevud_odor_izo")!;

    private static List<SlotRound> Play(SlotMachine machine, CheatKeyData layers, SlotProgress? from = null) =>
        ForcedRounds.Play(machine, layers, from);

    // Columns from the left; 0 is blank, 6 to 9 multiply by 2 to 5.
    [Theory]
    [InlineData("0 1 0,0 1 0,0 1 0", 200)]              // the middle line
    [InlineData("0 1 0,0 9 0,0 1 0", 200 * 5 + 4 * 5)] // the wild alone pays on the four other lines through it
    [InlineData("6 0 1,0 9 0,6 0 2", 100 * 20 + 200 * 10 + 65 * 10 + 5 * 4 + 5 + 5)]
    [InlineData("0 6 0,1 0 2,3 0 4", 2 + 2 + 2)]        // one wild on three lines
    [InlineData("0 1 0,0 2 0,0 3 0", 0)]
    public void ZovoPaysWildsThatMultiplyEachOther(string columns, int lineBets)
    {
        int[][] window = [.. columns.Split(',').Select(column => column.Split(' ').Select(int.Parse).ToArray())];
        var round = Assert.Single(Play(zovo, new() { window = [window] }));
        // In the third case the lines through the middle pay by the product of their wilds: 6 9 6
        // gives 2 * 5 * 2 = 20 times 100, 1 9 6 gives 10 times 200, 6 9 2 gives 10 times 65, and
        // two lines pay 5 for the 9 alone. The top row, 6 0 6, adds 5 * 4. Together that is 4,680
        // line bets.
        Assert.Equal(lineBets * 1000L, round.Data.winningCoin);
    }

    /// <summary>
    /// Turns rows into the columns that a forced window needs: "1 2/3 4" becomes [[1, 3], [2, 4]].
    /// A row that is shorter than the others leaves its cell out of the reels it doesn't reach.
    /// </summary>
    private static int[][] Wolf(string rows) => // the rows of the window, from the top
        [.. rows.Split('/').Select(row => row.Split(' ').Select(int.Parse).ToArray()) is var lines
            ? Enumerable.Range(0, lines.Max(line => line.Length))
            .Select(reel => lines.Where(line => reel < line.Length).Select(line => line[reel]).ToArray()) : []];

    [Fact]
    public void ACashRespinKeepsWhatLandsAndPaysOnceAtItsEnd()
    {
        // Six coins, one respin that lands a jackpot, three that land nothing.
        var start = Wolf("10 10 4 5 6/10 10 5 6 7/10 10 6 7 4");
        var landed = Wolf("0 0 0 0 0/0 0 0 0 0/0 0 0 0 10");
        var nothing = Wolf("0 0 0 0 0/0 0 0 0 0/0 0 0 0 0");
        var rounds = Play(wolf, new() { window = [start, landed, nothing, nothing, nothing] });
        Assert.Equal(
        [
            GAME_TYPE_BONUS_CASH_RESPIN, GAME_TYPE_BONUS_CASH_RESPIN, GAME_TYPE_BONUS_CASH_RESPIN, GAME_TYPE_BONUS_CASH_RESPIN,
            GAME_TYPE_BASE,
        ], rounds.Select(round => round.Progress.Next));
        // The coin that lands in the first respin sets the count back to 3; the three empty
        // respins then take it to 0.
        Assert.Equal([3, 2, 1, 0], rounds.Skip(1).Select(round => round.Data.spinResult!.respin!.Left));
        Assert.Equal([0, 0, 0], rounds.Skip(1).Take(3).Select(round => round.Data.winningCoin));
        var end = rounds[^1].Data;
        Assert.Equal(7, end.spinResult!.respin!.CashSymbolNum);
        // The grid pays its whole sum once, in total bets of 25,000, which is 25 times the line
        // bet of 1000.
        Assert.Equal(end.spinResult.respin.BetX!.Sum(column => column.Sum()) * 25_000L, end.winningCoin);
        // The spin's labels have an extra cell at each end, the grid's have none; 1..4 cuts out
        // the three visible rows. A coin must keep its label from the spin to the last respin.
        Assert.All(rounds[0].Data.spinResult!.spin!.windowLabel![0][1..4].Zip(end.spinResult.respin.Label![0]), pair =>
            Assert.Equal(pair.First, pair.Second));
        Assert.Equal(rounds.Sum(round => round.Data.winningCoin), rounds[^1].Progress.Won);
    }

    [Fact]
    public void AFullGridWinsTheLargestJackpotAndEndsAtOnce()
    {
        var rounds = Play(wolf, new()
        {
            window = [Wolf("10 10 4 5 6/10 10 5 6 7/10 10 6 7 4"), Wolf("10 10 10 10 10/10 10 10 10 10/10 10 10 10 10")],
        });
        Assert.Equal(GAME_TYPE_BASE, rounds[1].Progress.Next);
        // The second window fills all 15 cells, so the feature ends although respins would be
        // left.
        Assert.NotEqual(0u, rounds[1].Data.spinResult!.respin!.Mega);
        Assert.True(rounds[1].Data.winningCoin > 1000 * 25_000);
    }

    [Fact]
    public void FreeSpinsCountDownGrowAndGoOnAfterARespin()
    {
        // The three scatters win 8 spins, and a 9 on the large middle reel wins more during them.
        // A 10 on that reel starts a respin.
        int[][] scatters = Wolf("9 4 9 5 9/5 6 7 4 5/6 7 4 5 6"), lost = [[4, 5, 6], [7], [4, 5, 6]],
            more = [[4, 5, 6], [9], [4, 5, 6]], cash = [[4, 5, 6], [10], [4, 10, 6]];
        int[][] nothing = [[0, 0, 0], [0], [0, 0, 0]];
        var rounds = Play(wolf, new() { window = [scatters, lost, more, cash, nothing, nothing, nothing, lost] });
        Assert.Equal((50_000, 8, 8),
            (rounds[0].Data.winningCoin, rounds[0].Data.spinResult!.spin!.addFreeSpinNum, rounds[0].Data.spinResult!.spin!.leftNum));
        // Each spin takes one from the count, and the second adds five: 8 - 1 = 7, 7 - 1 + 5 = 11,
        // 11 - 1 = 10.
        Assert.Equal([7, 11, 10], rounds.Skip(1).Take(3).Select(round => round.Data.spinResult!.spin!.leftNum));
        var grid = rounds[6].Data.spinResult!.respin!;
        Assert.Equal([3, 1, 3], grid.ReelDisplay!.Select(column => column.Length));
        // The large coin in the middle counts as nine cells, the one on the third reel as one.
        Assert.Equal((9 * grid.BetX![1][0] + grid.BetX[2][1]) * 25_000L, rounds[6].Data.winningCoin);
        Assert.Equal(GAME_TYPE_FREE_BASIC, rounds[6].Progress.Next);
        // Respins use up no free spins, so the next spin goes from 10 to 9.
        Assert.Equal(9, rounds[7].Data.spinResult!.spin!.leftNum);

        // A respin won by the last free spin ends in the base game.
        var last = rounds[2].Progress with { SpinsLeft = 1 };
        Assert.Equal(GAME_TYPE_BASE, Play(wolf, new() { window = [cash, nothing, nothing, nothing] }, last)[^1].Progress.Next);
    }

    [Fact]
    public void WhoeverLeavesFindsEveryFeatureWhereItStood()
    {
        int[][] cash = [[4, 5, 6], [10], [4, 10, 6]], nothing = [[0, 0, 0], [0], [0, 0, 0]];
        var rounds = Play(wolf, new() { window = [Wolf("9 4 9 5 9/5 6 7 4 5/6 7 4 5 6"), cash, nothing, nothing, nothing] });
        // Gives what a player gets on coming back after that round, sent through JSON as it would
        // be on its way to the client.
        SlotRuleData Rules(int round) => SlotJson.Read<SlotRuleData>(SlotJson.Write(wolf.Rules(rounds[round].Progress)));

        Assert.Equal((GAME_TYPE_FREE_BASIC, 8, 25_000L),
            (Rules(0).slotState!.nextSubGameKey, Rules(0).prevResult!.spin!.leftNum, Rules(0).prevResult!.bet));
        // Before the first respin the spin that won it, after it the grid; the free spins left are in the last window.
        Assert.Equal([5, 3, 5], Rules(1).prevResult!.spin!.window!.Select(column => column.Length));
        Assert.Equal(3, Rules(1).prevResult!.spin!.Option("RESPIN_STARTCOUNT"));
        // The cash spin was the first of the 8 free spins, so 7 are left while the first empty
        // respin has taken the grid's count from 3 to 2.
        Assert.Equal((2, 7), (Rules(2).prevResult!.respin!.Left, Rules(2).prevWindow!.spin!.leftNum));
        Assert.Equal((GAME_TYPE_FREE_BASIC, 7), (Rules(4).slotState!.nextSubGameKey, Rules(4).prevResult!.spin!.leftNum));
        Assert.Equal(5, Rules(4).prevWindow!.spin!.window!.Length);
        // The bet stays that of the round that won the feature.
        Assert.Equal(25_000, wolf.Play(rounds[4].Progress, new(5000, wolf.Theme.Offers[0]), new(new Random(1))).Data.spinResult!.bet);
    }

    [Fact]
    public void TheClientFindsEachFeatureInTheWindowThatBringsIt()
    {
        var progress = new SlotProgress();
        var draw = new SlotDraw(new Random(9));
        for (var count = 0; count < 50_000; count++)
        {
            var game = progress.Next;
            var round = wolf.Play(progress, new(1000), draw);
            progress = round.Progress;
            // A respin has a grid and no spin. Its progress is already taken over above, so the
            // run goes on through the feature.
            if (round.Data.spinResult!.spin is not { } spin)
                continue;
            var cells = spin.window!.SelectMany((column, reel) => column[1..^1].Select((id, row) => (reel, id)));
            // The base game needs six coins anywhere in view; a free spin needs one on the large
            // middle reel, and coins on the outer reels alone start nothing.
            var cash = game == GAME_TYPE_BASE ? cells.Count(cell => cell.id == 10) >= 6 : cells.Contains((1, 10));
            Assert.Equal(cash, progress.Next == GAME_TYPE_BONUS_CASH_RESPIN);
            Assert.Equal(spin.addFreeSpinNum > 0, game == GAME_TYPE_BASE ? cells.Count(cell => cell.id == 9) >= 3 : cells.Contains((1, 9)));
            // Labels come either for the whole column or for its visible rows, so the lengths
            // decide which cells they are paired with. A cell has a label exactly when it is a 10.
            Assert.All(spin.windowLabel!.SelectMany((column, reel) =>
                column.Zip(column.Length == spin.window![reel].Length ? spin.window[reel] : spin.window[reel][1..^1])),
                cell => Assert.Equal(cell.Second == 10, cell.First != ""));
        }
    }
}
