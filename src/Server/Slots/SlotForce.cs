namespace Server;

/// <summary>What a developer wants the next draws to give. Each draw takes its own away; the round is evaluated like any other.</summary>
public sealed class SlotForce
{
    /// <summary>The draw that takes the values without a name.</summary>
    public const string Label = "label";

    private readonly Queue<(int[]?[]? Window, int[]?[]? Wild)> windows;
    private readonly Dictionary<string, Queue<string>> values;
    private readonly Action<string> complain;

    /// <param name="layers">What the request carries.</param>
    /// <param name="complain">Hears of whatever doesn't fit the machine; that is then left to chance.</param>
    public SlotForce(CheatKeyData layers, Action<string> complain)
    {
        this.complain = complain;
        windows = new(Enumerable.Range(0, Math.Max(layers.window?.Length ?? 0, layers.wild?.Length ?? 0))
            .Select(draw => ((int[]?[]?)layers.window?.ElementAtOrDefault(draw), (int[]?[]?)layers.wild?.ElementAtOrDefault(draw))));
        values = (layers.jackpot ?? []).OfType<string>().Select(text => text.Split('=', 2))
            .GroupBy(pair => pair.Length == 2 ? pair[0] : Label, pair => pair[^1])
            .ToDictionary(draw => draw.Key, draw => new Queue<string>(draw));
    }

    /// <summary>Everything has been drawn.</summary>
    public bool IsSpent => windows.Count == 0 && values.Values.All(queue => queue.Count == 0);

    /// <summary>Whether a request forces anything: the client sends empty layers with every spin.</summary>
    public static bool Forces(CheatKeyData? layers) => (layers?.window ?? layers?.wild ?? (object?)layers?.jackpot) is not null;

    internal (int[]?[]? Window, int[]?[]? Wild) NextWindow() => windows.TryDequeue(out var next) ? next : default;

    internal string? NextValue(string draw) => values.TryGetValue(draw, out var queue) && queue.TryDequeue(out var next) ? next : null;

    internal void Complain(string what) => complain($"Not forced: {what}.");
}
