namespace Shared;

/// <summary>Pays symbols by how many of them the window shows, wherever they lie.</summary>
public sealed class AnywhereEvaluator(PayTable pays)
{
    /// <summary>
    /// The sum won in the visible window; each symbol's win is added to <paramref name="wins"/> under the number of its window.
    /// </summary>
    public long Evaluate(int[][] window, long bet, List<WinPayLineData> wins, int windowIndex = 0)
    {
        Span<int> counts = stackalloc int[64];
        foreach (var column in window)
            foreach (var id in column)
                counts[id]++;
        var sum = 0L;
        for (var symbol = 0; symbol < counts.Length; symbol++)
        {
            if (counts[symbol] == 0 || pays[symbol, counts[symbol]] is not (> 0 and var pay))
                continue;
            sum += pay * bet;
            wins.Add(new() { Symbol = symbol, Num = counts[symbol], Earning = pay * bet, WindowIndex = windowIndex });
        }
        return sum;
    }
}
