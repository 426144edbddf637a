using System.Runtime.CompilerServices;

namespace Client.Slots;

/// <summary>Finds the cells of a win in a visible window: columns from the left, rows from the top.</summary>
public static class WinCells
{
    private const int MostReels = 10;

    /// <summary>The first run of matching cells along a line, wherever it starts; the line's first cells when it holds none.</summary>
    public static List<Cell> OfLine(IReadOnlyList<List<int>> window, int[] line, int count, Predicate<int> matches) =>
        OfPlaces(window, [.. line.Take(window.Count).Select((row, reel) => new Cell(reel, row))], count, matches);

    /// <summary>The same for a line whose places lie anywhere.</summary>
    public static List<Cell> OfPlaces(IReadOnlyList<List<int>> window, List<Cell> line, int count, Predicate<int> matches)
    {
        for (int place = 0, run = 0; place < line.Count; place++)
        {
            var reel = line[place].col;
            var row = line[place].row;
            run = row < window[reel].Count && matches(window[reel][row]) ? run + 1 : 0;
            if (run == count) return line.GetRange(place + 1 - count, count);
        }
        return [.. line.Take(count)];
    }

    /// <summary>Every cell of some ways once. A way's key is one leading character, then a digit for the row on each reel.</summary>
    /// <remarks>It runs too seldom for the runtime to optimise it by itself, and then within one frame.</remarks>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static List<Cell> OfWays(IEnumerable<WinPayLineData> ways)
    {
        // There can be thousands of ways: each reel has a bit for each of its rows.
        var rows = new int[MostReels];
        foreach (var way in ways)
        {
            var key = way.LineKey ?? "";
            for (var place = Math.Min(key.Length - 1, MostReels); place > 0; place--)
                if (key[place] is >= '0' and <= '9' and var digit) rows[place - 1] |= 1 << (digit - '0');
        }
        var cells = new List<Cell>();
        for (var reel = 0; reel < MostReels; reel++)
            for (var row = 0; rows[reel] >> row != 0; row++)
                if (((rows[reel] >> row) & 1) != 0) cells.Add(new(reel, row));
        return cells;
    }

    /// <summary>All cells whose value matches, reel by reel.</summary>
    public static List<Cell> Where(IReadOnlyList<List<int>> window, Predicate<int> matches)
    {
        var cells = new List<Cell>();
        for (var reel = 0; reel < window.Count; reel++)
            for (var row = 0; row < window[reel].Count; row++)
                if (matches(window[reel][row])) cells.Add(new(reel, row));
        return cells;
    }
}
