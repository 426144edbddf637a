namespace Client.Slots;

/// <summary>Finds the cells of a win in a visible window: columns from the left, rows from the top.</summary>
public static class WinCells
{
    /// <summary>The first run of matching cells along a line, wherever it starts; the line's first cells when it holds none.</summary>
    public static List<Cell> OfLine(IReadOnlyList<List<int>> window, int[] line, int count, Predicate<int> matches)
    {
        var all = line.Take(window.Count).Select((row, reel) => new Cell(reel, row)).ToList();
        for (int reel = 0, run = 0; reel < all.Count; reel++)
        {
            run = line[reel] < window[reel].Count && matches(window[reel][line[reel]]) ? run + 1 : 0;
            if (run == count) return all.GetRange(reel + 1 - count, count);
        }
        return [.. all.Take(count)];
    }

    /// <summary>Every cell of some ways once. A way's key is one leading character, then a digit for the row on each reel.</summary>
    public static List<Cell> OfWays(IEnumerable<WinPayLineData> ways)
    {
        var cells = new HashSet<Cell>();
        foreach (var way in ways)
            for (int place = 1; place < way.LineKey?.Length; place++)
                if (char.IsAsciiDigit(way.LineKey[place])) cells.Add(new(place - 1, way.LineKey[place] - '0'));
        return [.. cells.OrderBy(cell => cell.col).ThenBy(cell => cell.row)];
    }

    /// <summary>All cells whose value matches, reel by reel.</summary>
    public static List<Cell> Where(IReadOnlyList<List<int>> window, Predicate<int> matches)
    {
        var cells = new List<Cell>();
        for (int reel = 0; reel < window.Count; reel++)
            for (int row = 0; row < window[reel].Count; row++)
                if (matches(window[reel][row])) cells.Add(new(reel, row));
        return cells;
    }
}
