namespace Server;

/// <summary>The reels of one spin, stopped: what they show, and where each stands on its strip.</summary>
public sealed class SlotWindow
{
    /// <summary>A reel is drawn at most so often for a symbol that must land on it.</summary>
    private const int MostDraws = 10_000;

    private readonly SlotTheme theme;
    private readonly SlotDraw draw;
    private readonly SlotReel[] reels;
    private readonly Dictionary<int, Dictionary<int, double>>? odds;
    private readonly int[] stops;

    /// <summary>Turns the reels of a name.</summary>
    internal SlotWindow(SlotTheme theme, string name, SlotDraw draw, (int Symbol, int Reels) sure = default)
    {
        this.theme = theme;
        this.draw = draw;
        reels = theme.ReelsOf(name);
        odds = theme.Multipliers.GetValueOrDefault(name);
        Cells = new int[reels.Length][];
        stops = new int[reels.Length];
        var (forced, wild) = draw.NextWindow();
        if (forced is not null && forced.Length != reels.Length)
            draw.Complain($"a window of {forced.Length} reels, where \"{name}\" has {reels.Length}");
        for (var reel = 0; reel < reels.Length; reel++)
            Turn(reel, Known(forced?.ElementAtOrDefault(reel)));
        IsForced = forced is not null;
        if (sure.Reels > 0 && !IsForced)
            Land(sure.Symbol, sure.Reels);
        if (odds is null && wild is null)
            return;
        Multipliers = Array.ConvertAll(Cells, column => Array.ConvertAll(column, Multiplier));
        for (var reel = 0; reel < reels.Length; reel++)
            Lay(wild?.ElementAtOrDefault(reel), Multipliers[reel], reel);
    }

    /// <summary>
    /// The ids: columns from the left, rows from the top, hidden ones included. A machine may change them before it pays.
    /// </summary>
    public int[][] Cells { get; private set; }

    /// <summary>In the same shape the drawn multipliers, 0 where there is none; null on reels without any.</summary>
    public int[][]? Multipliers { get; set; }

    /// <summary>A developer asked for this window.</summary>
    public bool IsForced { get; }

    /// <summary>A copy of the cells that can be seen.</summary>
    public int[][] Visible() => Trim(Cells);

    /// <summary>A copy of a layer of the same shape, without its hidden rows.</summary>
    public T[][] Trim<T>(T[][] layer) => Array.ConvertAll(layer, column => column[theme.HiddenRows..^theme.HiddenRows]);

    /// <summary>How often a symbol can be seen.</summary>
    public int Count(int id)
    {
        var count = 0;
        for (var reel = 0; reel < Cells.Length; reel++)
            count += Seen(reel).Count(id);
        return count;
    }

    /// <summary>Whether a symbol can be seen on a reel.</summary>
    public bool Shows(int reel, int id) => Seen(reel).Contains(id);

    /// <summary>
    /// The cells of some symbols go, the others fall, and each reel goes on from above. The next forced window gives the new symbols of
    /// each column, top first, or the whole new column. The old cells and multipliers are left as they were.
    /// </summary>
    public void Tumble(Predicate<int> goes)
    {
        var (forced, wild) = draw.NextWindow();
        var before = Cells;
        var multipliers = Multipliers;
        Cells = Array.ConvertAll(before, column => new int[column.Length]);
        Multipliers = multipliers is null ? null : Array.ConvertAll(before, column => new int[column.Length]);
        for (var reel = 0; reel < reels.Length; reel++)
        {
            var open = before[reel].Length;
            for (var row = open - 1; row >= 0; row--)
                if (!goes(before[reel][row]))
                    Put(reel, --open, before[reel][row], multipliers?[reel][row] ?? 0);
            var ids = Refill(Known(forced?.ElementAtOrDefault(reel)), open, reel);
            var values = Refill(wild?.ElementAtOrDefault(reel), open, reel);
            while (--open >= 0)
            {
                var id = ids?[open] ?? reels[reel].Above(draw.Random, ref stops[reel]);
                Put(reel, open, id, values?[open] ?? Multiplier(id));
            }
        }
    }

    private void Put(int reel, int row, int id, int multiplier)
    {
        Cells[reel][row] = id;
        if (Multipliers is not null)
            Multipliers[reel][row] = multiplier;
    }

    private Span<int> Seen(int reel) => Cells[reel].AsSpan(theme.HiddenRows..^theme.HiddenRows);

    private int Multiplier(int id) => odds?.GetValueOrDefault(id)?.Draw(draw.Random) ?? 0;

    private void Turn(int index, int[]? forced)
    {
        var reel = reels[index];
        var rows = reel.Heights is null ? reel.Rows ?? theme.Rows
            : forced is not null && reel.Heights.ContainsKey(forced.Length) ? forced.Length
            : reel.Heights.Draw(draw.Random);
        Cells[index] = reel.Draw(draw.Random, rows, theme.HiddenRows, out stops[index]);
        Lay(forced, Cells[index], index);
    }

    // Some of the reels that can show the symbol are turned until they do: every column is still one of its reel.
    private void Land(int symbol, int count)
    {
        int[] able = [.. Enumerable.Range(0, reels.Length).Where(reel => reels[reel].Has(symbol))];
        draw.Random.Shuffle(able);
        foreach (var reel in able.Take(count))
            for (var tries = 0; tries < MostDraws && !Shows(reel, symbol); tries++)
                Turn(reel, null);
    }

    private void Lay(int[]? forced, int[] column, int reel)
    {
        if (forced is null)
            return;
        if (forced.Length == column.Length)
            forced.CopyTo(column, 0);
        else if (forced.Length == column.Length - 2 * theme.HiddenRows)
            forced.CopyTo(column, theme.HiddenRows);
        else
            draw.Complain($"{forced.Length} rows on reel {reel}, which shows {column.Length - 2 * theme.HiddenRows}");
    }

    private int[]? Refill(int[]? forced, int open, int reel)
    {
        if (forced is null || forced.Length == open || forced.Length == Cells[reel].Length)
            return forced;
        draw.Complain($"{forced.Length} new symbols on reel {reel}, where {open} went");
        return null;
    }

    private int[]? Known(int[]? forced)
    {
        if (forced is null || forced.All(theme.Symbols.ContainsKey))
            return forced;
        draw.Complain($"the column [{string.Join(", ", forced)}] holds an id that the machine doesn't have");
        return null;
    }
}
