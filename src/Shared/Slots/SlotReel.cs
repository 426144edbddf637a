namespace Shared;

/// <summary>Where the symbols of one reel come from: a strip that is cut at a random place, or cells drawn one by one.</summary>
public sealed record SlotReel
{
    /// <summary>The ids in their order, from the top.</summary>
    public int[]? Strip { get; init; }

    /// <summary>The weight of each id when every cell is drawn by itself.</summary>
    public Dictionary<int, double>? Weights { get; init; }

    /// <summary>Ids that land on one visible cell at most, each with its chance.</summary>
    public Dictionary<int, double>? Single { get; init; }

    private (int Id, double UpTo)[]? steps;

    /// <summary>Draws a column; <paramref name="hidden"/> of its cells lie above the window and as many below.</summary>
    public int[] Draw(Random random, int rows, int hidden)
    {
        var column = new int[rows + 2 * hidden];
        if (Strip is not null)
        {
            var start = random.Next(Strip.Length);
            for (var row = 0; row < column.Length; row++)
                column[row] = Strip[(start + row) % Strip.Length];
        }
        else
            for (var row = 0; row < column.Length; row++)
                column[row] = DrawCell(random);
        if (Single is not null)
            foreach (var (id, chance) in Single)
                if (random.NextDouble() < chance)
                    column[hidden + random.Next(rows)] = id;
        return column;
    }

    /// <summary>Draws one cell by the weights.</summary>
    public int DrawCell(Random random)
    {
        var drawn = steps ??= Steps();
        var at = random.NextDouble() * drawn[^1].UpTo;
        var step = 0;
        while (drawn[step].UpTo <= at)
            step++;
        return drawn[step].Id;
    }

    private (int, double)[] Steps()
    {
        var sum = 0.0;
        return [.. (Weights ?? throw new InvalidOperationException("A reel has a strip or weights.")).Select(pair => (pair.Key, sum += pair.Value))];
    }
}
