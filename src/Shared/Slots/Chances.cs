namespace Shared;

/// <summary>Tables of weights.</summary>
public static class Chances
{
    /// <summary>Draws one of the keys, each as often as its weight says.</summary>
    public static T Draw<T>(this Dictionary<T, double> weights, Random random) where T : notnull
    {
        var sum = 0.0;
        foreach (var weight in weights.Values)
            sum += weight;
        var at = random.NextDouble() * sum;
        foreach (var (key, weight) in weights)
            if ((at -= weight) < 0)
                return key;
        return weights.Last(pair => pair.Value > 0).Key;
    }
}
