/*
 * Checks the three ways of paying a slot window: along lines, over all ways, and by number
 * anywhere. Each evaluator takes the window as columns, one array for each reel, returns the total
 * and adds its wins to the list it is given. The line and ways tests share one pay table, which
 * maps a symbol to its pay for each count.
 */
namespace Tests;

public class EvaluatorTests
{
    // Symbols 1 to 3 pay, 8 is wild, 9 pays nothing on lines.
    private static readonly PayTable Pays = new(new Dictionary<int, Dictionary<int, int>>
    {
        [1] = new() { [2] = 2, [3] = 50, [4] = 200, [5] = 1000 },
        [2] = new() { [3] = 10, [4] = 30, [5] = 100 },
        [3] = new() { [3] = 5, [4] = 15, [5] = 60 },
        [8] = new() { [3] = 50, [4] = 200, [5] = 1000 },
    });

    /// <summary>
    /// Turns rows, which are easy to read, into the reels the evaluators want: "1 2 3/4 5 6"
    /// becomes [1,4], [2,5], [3,6]. Shorter rows leave their later columns lower. The pattern only
    /// names the parsed rows; it matches them always.
    /// </summary>
    private static int[][] Columns(string rows) => // "1 2 3/4 5 6" is two rows
        [.. rows.Split('/').Select(row => row.Split(' ').Select(int.Parse).ToArray()) is var lines
            ? Enumerable.Range(0, lines.Max(line => line.Length))
                .Select(column => lines.Where(line => column < line.Length).Select(line => line[column]).ToArray())
            : []];

    /// <summary>
    /// Symbol -1 in a row means that no win is expected. For 8 8 8 3 1, four of symbol 3 would pay
    /// 15, so the three wilds win with 50.
    /// </summary>
    [Theory]
    [InlineData("2 2 2 3 1", 2, 3, 10)]
    [InlineData("2 2 3 2 2", -1, 0, 0)]     // a gap ends the run
    [InlineData("1 1 3 3 3", 1, 2, 2)]      // two are enough for symbol 1
    [InlineData("2 8 2 8 2", 2, 5, 100)]    // wilds stand for the symbol
    [InlineData("8 8 3 3 1", 3, 4, 15)]     // also in front of it
    [InlineData("8 8 8 3 1", 8, 3, 50)]     // three wilds alone beat four of symbol 3
    [InlineData("8 8 8 8 8", 8, 5, 1000)]
    [InlineData("8 8 9 1 1", -1, 0, 0)]     // no wild for a symbol that lines don't pay
    [InlineData("9 9 9 9 9", -1, 0, 0)]
    public void ALinePaysItsBestRunFromTheLeft(string row, int symbol, int count, int pay)
    {
        var wins = new List<WinPayLineData>();
        Assert.Equal(pay * 100, new LineEvaluator(Pays, [[0, 0, 0, 0, 0]], [8]).Evaluate(Columns(row), 100, wins));
        Assert.Equal(pay == 0 ? [] : [(symbol, count, pay * 100L)], wins.Select(win => (win.Symbol, win.Num, win.Earning)));
    }

    /// <summary>
    /// The line takes the cells 2, 8, 8, 1, so the run is three of symbol 2 and pays 10. Its
    /// multipliers are 0, 2 and 3, where 0 means none: 6 multiplied, 5 added. The 9 lies off the
    /// line and the 7 behind the run.
    /// </summary>
    [Theory]
    [InlineData(Multipliers.Multiply, 6)]
    [InlineData(Multipliers.Add, 5)]
    public void MultipliersCountOnlyOnTheWinningCells(Multipliers together, int expected)
    {
        var wins = new List<WinPayLineData>();
        new LineEvaluator(Pays, [[0, 1, 0, 0]], [8], together)
            .Evaluate(Columns("2 3 8 1/2 8 2 2"), 1, wins, Columns("0 9 3 7/0 2 0 0"));
        Assert.Equal((expected, 10L * expected), (Assert.Single(wins).Multi, wins[0].Earning));
    }

    [Fact]
    public void EveryWayIsAWinWithItsCellsOnReelsOfAnyHeight()
    {
        int[][] window = [[1, 2], [3, 8, 2], [2], [1, 2, 2, 3]];
        var wins = new List<WinPayLineData>();
        // Symbol 2 has 1 x 2 x 1 x 2 cells on the four reels, so four ways at 30; symbol 1 runs
        // over two reels and pays 2.
        Assert.Equal(4 * 30 + 2, new WaysEvaluator(Pays, [8]).Evaluate(window, 1, wins));
        // A key is a 1 followed by the row on each reel: 11201 is rows 1, 2, 0, 1.
        Assert.Equal(["101", "11101", "11102", "11201", "11202"], wins.Select(win => win.LineKey));
    }

    [Fact]
    public void WaysJoinTheMultipliersOnTheirOwnCells()
    {
        var wins = new List<WinPayLineData>();
        // One way goes through the wild with 1 x 2 x 3 = 6, the other through the plain 2, whose 0
        // changes nothing, with 3.
        Assert.Equal(10 * 6 + 10 * 3, new WaysEvaluator(Pays, [8]).Evaluate([[2], [8, 2], [8]], 1, wins, [[1], [2, 0], [3]]));
        wins.Clear();
        // Added up, the 1 counts for nothing either: 2 + 3 = 5, not 6.
        Assert.Equal(10 * 5 + 10 * 3,
            new WaysEvaluator(Pays, [8], Multipliers.Add).Evaluate([[2], [8, 2], [8]], 1, wins, [[1], [2, 0], [3]]));
    }

    [Fact]
    public void SymbolsPayAnywhereByTheirNumber()
    {
        var pays = new PayTable(new Dictionary<int, Dictionary<int, int>> { [0] = new() { [8] = 5, [10] = 20, [12] = 100 } });
        // A count between two steps pays the lower one, so 9 pays like 8, and 30 still pays like
        // 12.
        foreach (var (count, pay) in new[] { (7, 0), (8, 5), (9, 5), (10, 20), (12, 100), (30, 100) })
        {
            // Six reels of five cells, filled with symbol 0 first; the rest is symbol 1, which has
            // no pays.
            var cells = Enumerable.Range(0, 30).Select(cell => cell < count ? 0 : 1).Chunk(5).ToArray();
            var wins = new List<WinPayLineData>();
            Assert.Equal(pay * 10, new AnywhereEvaluator(pays).Evaluate(cells, 10, wins, windowIndex: 2));
            Assert.All(wins, win => Assert.Equal((0, count, 2), (win.Symbol, win.Num, win.WindowIndex)));
        }
    }
}
