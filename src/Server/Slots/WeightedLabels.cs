/*
 * Draws a label by where a random point falls among the running totals of the weights.
 */
namespace Server;

/// <summary>Labels that are drawn by their weights.</summary>
public sealed class WeightedLabels(IReadOnlyDictionary<string, double> weights)
{
    private readonly string[] labels = [.. weights.Keys];
    private readonly double[] upTo = [.. weights.Values.Select((_, index) => weights.Values.Take(index + 1).Sum())];

    public string Draw(Random random)
    {
        var at = random.NextDouble() * upTo[^1];
        // With limits 1, 4, 10 a point of 4 gives the third label.
        return labels[Array.FindIndex(upTo, limit => at < limit)];
    }
}
