namespace Work.Art;

/// <summary>Chance that is the same at every run and on every machine, so that a picture drawn again is the same picture.</summary>
public sealed class Dice(int seed)
{
    private ulong state = (ulong)seed * 0x9E3779B97F4A7C15 + 1;

    /// <summary>From 0 up to 1.</summary>
    public double Next()
    {
        state = state * 6364136223846793005 + 1442695040888963407;
        return ((state ^ state >> 29) >> 11) / (double)(1UL << 53);
    }

    public double Between(double low, double high) => low + (high - low) * Next();

    /// <summary>Up to this much either way.</summary>
    public double Within(double most) => Between(-most, most);

    public T Pick<T>(params T[] choices) => choices[(int)(Next() * choices.Length)];

    /// <summary>Places inside a shape, about a gap apart and evenly spread, from the top down.</summary>
    public IEnumerable<Point> Scatter(Shape area, double gap)
    {
        var row = 0;
        for (var y = area.Top; y < area.Bottom + gap; y += gap * 0.87, row++)
        {
            for (var x = area.Left + row % 2 * gap / 2; x < area.Right + gap; x += gap)
            {
                Point place = (x + Within(gap * 0.42), y + Within(gap * 0.42));
                if (area.Contains(place)) yield return place;
            }
        }
    }
}
