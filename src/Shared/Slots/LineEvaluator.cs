namespace Shared;

/// <summary>Pays lines from the left: wilds stand for every symbol that the pay table pays on lines.</summary>
/// <param name="pays">The pays in line bets.</param>
/// <param name="lines">The row of each line on each reel.</param>
/// <param name="wilds">The wild ids.</param>
/// <param name="together">How multipliers go together.</param>
/// <param name="wildsAnywhere">Wilds alone pay wherever they lie on a line, not only from the left.</param>
public sealed class LineEvaluator(
    PayTable pays, int[][] lines, IReadOnlyCollection<int> wilds, Multipliers together = Multipliers.Multiply, bool wildsAnywhere = false)
{
    private readonly ulong wildSet = wilds.Aggregate(0UL, (set, id) => set | 1UL << id);

    /// <summary>
    /// The sum won in the visible window (columns from the left,
    /// rows from the top); each line's best win is added to <paramref name="wins"/>.
    /// <paramref name="multipliers"/> holds a value for each cell, 0 or 1 where nothing multiplies.
    /// </summary>
    public long Evaluate(int[][] window, long lineBet, List<WinPayLineData> wins, int[][]? multipliers = null)
    {
        var sum = 0L;
        for (var index = 0; index < lines.Length; index++)
        {
            var line = lines[index];
            int symbol = -1, count = 0, wild = -1, wildCount = 0;
            for (var (reel, running) = (0, true); reel < line.Length && (running || wildsAnywhere); reel++)
            {
                var id = window[reel][line[reel]];
                if ((wildSet >> id & 1) != 0)
                {
                    if (symbol < 0 || wildsAnywhere)
                        wildCount++;
                    if (wild < 0)
                        wild = id;
                }
                else if (symbol < 0)
                    symbol = id;
                else if (id != symbol)
                    running = false;
                if (running)
                    count++;
            }
            var best = symbol;
            var paid = count;
            var cells = count;
            var pay = symbol < 0 ? 0 : pays[symbol, count];
            // Wilds can be worth more alone than with the symbol beside them.
            if (wildCount > 0 && pays[wild, wildCount] is var alone && alone > pay)
            {
                best = wild;
                paid = wildCount;
                cells = wildsAnywhere ? line.Length : wildCount;
                pay = alone;
            }
            if (pay == 0)
                continue;
            var multiplier = multipliers is null ? 1 : Multiplier(multipliers, line, cells);
            var earning = lineBet * pay * multiplier;
            sum += earning;
            wins.Add(new() { Symbol = best, Num = paid, Earning = earning, Multi = multiplier, LineIndex = index });
        }
        return sum;
    }

    private int Multiplier(int[][] multipliers, int[] line, int cells)
    {
        var result = 0;
        for (var reel = 0; reel < cells; reel++)
            if (multipliers[reel][line[reel]] is > 1 and var value)
                result = result == 0 ? value : together == Multipliers.Multiply ? result * value : result + value;
        return Math.Max(1, result);
    }
}
