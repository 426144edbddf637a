namespace Shared;

/// <summary>Where the symbols of one reel come from: a strip that is cut at a random place, or cells drawn one by one.</summary>
public sealed record SlotReel
{
    /// <summary>About so many symbols turn past on a reel without a strip.</summary>
    private const int DummyLength = 32;

    /// <summary>The ids in their order, from the top.</summary>
    public int[]? Strip { get; init; }

    /// <summary>The weight of each id when every cell is drawn by itself.</summary>
    public Dictionary<int, double>? Weights { get; init; }

    /// <summary>Ids that land on one visible cell at most, each with its chance. They don't come in the refills of a tumble.</summary>
    public Dictionary<int, double>? Single { get; init; }

    /// <summary>Its visible rows, where they aren't the machine's.</summary>
    public int? Rows { get; init; }

    /// <summary>The weight of each number of rows, on a reel whose height changes with every spin.</summary>
    public Dictionary<int, double>? Heights { get; init; }

    private (int Id, double UpTo)[]? steps;

    /// <summary>Whether a symbol can land here.</summary>
    public bool Has(int id) => Strip?.Contains(id) == true || Weights?.GetValueOrDefault(id) > 0 || Single?.GetValueOrDefault(id) > 0;

    /// <summary>Draws a column.</summary>
    /// <param name="random">The source of chance.</param>
    /// <param name="rows">Its visible cells.</param>
    /// <param name="hidden">So many more lie above the window, and as many below.</param>
    /// <param name="stop">The place of its topmost cell on the strip.</param>
    public int[] Draw(Random random, int rows, int hidden, out int stop)
    {
        var column = new int[rows + 2 * hidden];
        stop = Strip is null ? 0 : random.Next(Strip.Length);
        for (var row = 0; row < column.Length; row++)
            column[row] = Strip is null ? DrawCell(random) : Strip[(stop + row) % Strip.Length];
        if (Single is not null)
            foreach (var (id, chance) in Single)
                if (random.NextDouble() < chance)
                    column[hidden + random.Next(rows)] = id;
        return column;
    }

    /// <summary>The symbol that falls in next from above; the place on the strip moves up with it.</summary>
    public int Above(Random random, ref int stop) =>
        Strip is null ? DrawCell(random) : Strip[stop = (stop + Strip.Length - 1) % Strip.Length];

    /// <summary>What turns past while the result is awaited: the strip, or every symbol about as often as it lands.</summary>
    /// <param name="index">The reel's place, so that no two look alike.</param>
    public int[] Dummies(int index)
    {
        var total = Weights?.Values.Sum();
        var drawn = Strip ?? Weights!.SelectMany(id => Enumerable.Repeat(id.Key, (int)Math.Ceiling(id.Value / total!.Value * DummyLength)));
        int[] ids = [.. drawn, .. Single?.Keys.ToArray() ?? []];
        if (Strip is null)
            new Random(index).Shuffle(ids);
        return ids;
    }

    private int DrawCell(Random random)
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
        var weights = Weights ?? throw new InvalidOperationException("A reel has a strip or weights.");
        var sum = 0.0;
        return [.. weights.Select(pair => (pair.Key, sum += pair.Value))];
    }
}
