namespace Server;

/// <summary>What a developer wants the next round to show. It is evaluated like any other.</summary>
/// <param name="Window">The symbols, with or without the hidden rows.</param>
/// <param name="Wild">The multipliers of wilds, in the same shape.</param>
/// <param name="Labels">What the symbols that carry a label get, first come, first served.</param>
public sealed record ForcedRound(int[][]? Window, int[][]? Wild, Queue<string> Labels)
{
    /// <summary>The rounds that a developer's layers force, one for each window; none when they hold nothing that the machine knows.</summary>
    public static Queue<ForcedRound> Read(CheatKeyData? layers, SlotTheme theme)
    {
        var labels = new Queue<string>(layers?.jackpot ?? []);
        var count = Math.Max(layers?.window?.Length ?? 0, layers?.wild?.Length ?? 0);
        var known = (layers?.window ?? []).All(window => window?.All(column => column?.All(theme.Symbols.ContainsKey) == true) == true);
        return new(known
            ? Enumerable.Range(0, Math.Max(count, labels.Count > 0 ? 1 : 0))
                .Select(spin => new ForcedRound(layers!.window?.ElementAtOrDefault(spin), layers.wild?.ElementAtOrDefault(spin), labels))
            : []);
    }
}
