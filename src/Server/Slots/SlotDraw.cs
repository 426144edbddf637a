namespace Server;

/// <summary>Where the symbols of one round come from: chance, or what a developer forces.</summary>
public sealed class SlotDraw(Random random, ForcedRound? forced = null)
{
    public Random Random => random;

    /// <summary>Whether a window is forced, which then counts as it is.</summary>
    public bool IsForced => forced?.Window is not null;

    /// <summary>The multipliers that are forced, for machines whose wilds carry them.</summary>
    public int[][]? ForcedMultipliers => forced?.Wild;

    /// <summary>Draws a window; <paramref name="rows"/> are the visible rows of each reel.</summary>
    public int[][] Window(SlotReel[] reels, int[] rows, int hidden)
    {
        var window = new int[reels.Length][];
        for (var reel = 0; reel < reels.Length; reel++)
        {
            window[reel] = reels[reel].Draw(random, rows[reel], hidden);
            if (forced?.Window?.ElementAtOrDefault(reel) is not { } column)
                continue;
            if (column.Length == rows[reel])
                column.CopyTo(window[reel], hidden);
            else if (column.Length == window[reel].Length)
                column.CopyTo(window[reel], 0);
        }
        return window;
    }

    /// <summary>Whether a cell of a respin grid lands, and with what chance if nobody forces it.</summary>
    public bool Lands(int reel, int row, int id, double chance) =>
        forced?.Window is { } window ? window.ElementAtOrDefault(reel)?.ElementAtOrDefault(row) == id : random.NextDouble() < chance;

    /// <summary>Draws a label by weight.</summary>
    public string Label(WeightedLabels weights) =>
        forced is not null && forced.Labels.TryDequeue(out var label) ? label : weights.Draw(random);
}
