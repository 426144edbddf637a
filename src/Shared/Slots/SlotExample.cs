using System.Text.Json.Nodes;

namespace Shared;

/// <summary>A special round on demand, with all that follows from it. The cheat panel offers it, tests play it, films show it.</summary>
public sealed record SlotExample
{
    /// <summary>
    /// One for each draw of the reels, in their order: spins, respins, the refills of a tumble. Columns from the left, rows from the top,
    /// with or without the hidden ones; null leaves a window or a column to chance.
    /// </summary>
    public int[]?[]?[] Windows { get; init; } = [];

    /// <summary>The multipliers of those windows, in the same shape.</summary>
    public int[]?[]?[] Wilds { get; init; } = [];

    /// <summary>What the machine's other draws give, by the name of the draw, in their order: labels, a wheel's prize, a deck.</summary>
    public Dictionary<string, JsonArray> Values { get; init; } = [];

    /// <summary>The offer that is bought, counted from 1; 0 for a plain spin.</summary>
    public int Buy { get; init; }

    /// <summary>What the player picks, in its order; after these the first that is open.</summary>
    public int[] Picks { get; init; } = [];

    /// <summary>The button of the development harness that plays it: "HighSymbol", "FreeSpinStart" or "FreeUniqueSlot".</summary>
    public string? Button { get; init; }

    /// <summary>The example as a request carries it.</summary>
    public CheatKeyData Layers() => new()
    {
        window = Windows is [] ? null : (int[][][])Windows!,
        wild = Wilds is [] ? null : (int[][][])Wilds!,
        jackpot = Values.Count == 0 ? null : [.. Values.SelectMany(draw => draw.Value.Select(value => $"{draw.Key}={value}"))],
    };
}
