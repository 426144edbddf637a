namespace Shared;

/// <summary>Pays lines from the left: wilds stand for every symbol that the pay table pays on lines.</summary>
public sealed class LineEvaluator(PayTable pays, int[][] lines, IReadOnlyCollection<int> wilds, Multipliers together = Multipliers.Multiply)
{
    readonly ulong wildSet = wilds.Aggregate(0UL, (set, id) => set | 1UL << id);

    /// <summary>
    /// The sum won in the visible window (columns from the left, rows from the top); each line's best win is added to <paramref name="wins"/>.
    /// <paramref name="multipliers"/> holds a value for each cell, 0 or 1 where nothing multiplies.
    /// </summary>
    public long Evaluate(int[][] window, long lineBet, List<WinPayLineData> wins, int[][]? multipliers = null)
    {
        var sum = 0L;
        for (var index = 0; index < lines.Length; index++)
        {
            var line = lines[index];
            int symbol = -1, count = 0, wildCount = 0;
            for (; count < line.Length; count++)
            {
                var id = window[count][line[count]];
                if ((wildSet >> id & 1) != 0)
                {
                    if (symbol < 0)
                        wildCount++;
                }
                else if (symbol < 0)
                    symbol = id;
                else if (id != symbol)
                    break;
            }
            // A first run of wilds can be worth more alone than with the symbol that ends it.
            var (best, paid, pay) = (symbol, count, symbol < 0 ? 0 : pays[symbol, count]);
            if (wildCount > 0 && pays[window[0][line[0]], wildCount] is var alone && alone > pay)
                (best, paid, pay) = (window[0][line[0]], wildCount, alone);
            if (pay == 0)
                continue;
            var multiplier = multipliers is null ? 1 : Multiplier(multipliers, line, paid);
            var earning = lineBet * pay * multiplier;
            sum += earning;
            wins.Add(new() { Symbol = best, Num = paid, Earning = earning, Multi = multiplier, LineIndex = index });
        }
        return sum;
    }

    int Multiplier(int[][] multipliers, int[] line, int count)
    {
        var result = 0;
        for (var reel = 0; reel < count; reel++)
            if (multipliers[reel][line[reel]] is > 1 and var value)
                result = result == 0 ? value : together == Multipliers.Multiply ? result * value : result + value;
        return Math.Max(1, result);
    }
}
