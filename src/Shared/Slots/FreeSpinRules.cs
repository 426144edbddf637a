namespace Shared;

/// <summary>
/// What scatters bring. Each table goes by the least number of them: {3: 8, 5: 20} gives 8 for three or four, 20 from five on.
/// </summary>
public sealed record FreeSpinRules
{
    public required int Scatter { get; init; }

    /// <summary>The free spins that a base round wins.</summary>
    public Dictionary<int, int> Award { get; init; } = [];

    /// <summary>Those that a free spin adds.</summary>
    public Dictionary<int, int> Extra { get; init; } = [];

    /// <summary>In total bets. A round names a scatter win only where this table has a step for it, also one of 0.</summary>
    public Dictionary<int, int> Pays { get; init; } = [];

    /// <summary>
    /// The round that wins free spins already counts them as left. Without this it says 0, which marks a run as not yet begun.
    /// </summary>
    public bool LeftAtAward { get; init; } = true;

    /// <summary>What a table gives for a count; null below its first step.</summary>
    public static int? Step(Dictionary<int, int> table, int count)
    {
        for (; count > 0; count--)
            if (table.TryGetValue(count, out var value))
                return value;
        return null;
    }
}
