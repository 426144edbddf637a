namespace Shared;

/// <summary>What each symbol pays by how many of it take part.</summary>
public sealed class PayTable
{
    private readonly int[][] pays;

    /// <summary>Steps by symbol id and least count: {7: {3: 8, 4: 25}} pays 8 for three of symbol 7 and 25 from four on.</summary>
    public PayTable(IReadOnlyDictionary<int, Dictionary<int, int>> steps)
    {
        var most = steps.Values.SelectMany(step => step.Keys).DefaultIfEmpty().Max();
        pays = new int[steps.Keys.DefaultIfEmpty(-1).Max() + 1][];
        for (var symbol = 0; symbol < pays.Length; symbol++)
        {
            pays[symbol] = new int[most + 1];
            if (!steps.TryGetValue(symbol, out var step))
                continue;
            for (var count = 1; count <= most; count++)
                pays[symbol][count] = step.GetValueOrDefault(count, pays[symbol][count - 1]);
        }
    }

    /// <summary>The pay in bets of the game's kind: line bets, or total bets.</summary>
    public int this[int symbol, int count] =>
        (uint)symbol < (uint)pays.Length ? pays[symbol][Math.Min(count, pays[symbol].Length - 1)] : 0;

    /// <summary>For each symbol id what 1, 2, 3... of it pay.</summary>
    public int[][] Rows => [.. pays.Select(row => row[1..])];
}
