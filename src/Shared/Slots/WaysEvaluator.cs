namespace Shared;

/// <summary>
/// Pays every way: one matching cell on each reel from the left, whatever the row. Reels may differ in height, up to ten rows.
/// </summary>
public sealed class WaysEvaluator(PayTable pays, IReadOnlyCollection<int> wilds, Multipliers together = Multipliers.Multiply)
{
    private readonly ulong wildSet = wilds.Aggregate(0UL, (set, id) => set | 1UL << id);

    /// <summary>
    /// The sum won in the visible window; each way is added to <paramref name="wins"/> with its cells. A way begins with a symbol:
    /// ways games have no wild on the first reel.
    /// </summary>
    public long Evaluate(int[][] window, long bet, List<WinPayLineData> wins, int[][]? multipliers = null)
    {
        var sum = 0L;
        Span<char> key = stackalloc char[window.Length + 1];
        key[0] = '1';
        for (var row = 0; row < window[0].Length; row++)
        {
            var symbol = window[0][row];
            if ((wildSet >> symbol & 1) != 0)
                continue;
            var reels = 1;
            while (reels < window.Length && Array.Exists(window[reels], id => Matches(id, symbol)))
                reels++;
            var pay = pays[symbol, reels];
            if (pay == 0)
                continue;
            key[1] = (char)('0' + row);
            sum += Follow(1, multipliers?[0][row] ?? 1, key[..(reels + 1)]);

            long Follow(int reel, int multiplier, Span<char> cells)
            {
                if (reel == reels)
                {
                    var earning = bet * pay * Math.Max(1, multiplier);
                    wins.Add(new()
                    {
                        Symbol = symbol, Num = reels, Earning = earning, Multi = Math.Max(1, multiplier),
                        LineKey = new(cells)
                    });
                    return earning;
                }
                var won = 0L;
                for (var next = 0; next < window[reel].Length; next++)
                {
                    if (!Matches(window[reel][next], symbol))
                        continue;
                    cells[reel + 1] = (char)('0' + next);
                    won += Follow(reel + 1, Join(multiplier, multipliers?[reel][next] ?? 1), cells);
                }
                return won;
            }
        }
        return sum;
    }

    private bool Matches(int id, int symbol) => id == symbol || (wildSet >> id & 1) != 0;

    private int Join(int left, int right) =>
        left <= 1 ? right : right <= 1 ? left : together == Multipliers.Multiply ? left * right : left + right;
}
