/*
 * Finds a colour by walking the stops in the order given, so they must rise and there must be at
 * least one.
 */
namespace Engine;

/// <summary>Colours from top (0) to bottom (1).</summary>
public sealed class Gradient(params (float At, Color Color)[] stops)
{
    public Gradient(Color top, Color bottom)
        : this((0, top), (1, bottom)) { }

    public IReadOnlyList<(float At, Color Color)> Stops => stops;

    /// <summary>Nothing shines through it anywhere.</summary>
    public bool Opaque => Array.TrueForAll(stops, stop => stop.Color.A >= 1);

    public Color At(float share)
    {
        if (share <= stops[0].At) return stops[0].Color;
        for (var i = 1; i < stops.Length; i++)
        {
            if (share > stops[i].At) continue;
            var (from, to) = (stops[i - 1], stops[i]);
            // The share is above from.At and at most to.At, so the divisor is positive; 0.75
            // between stops at 0.5 and 1 gives 0.5.
            return Color.Mix(from.Color, to.Color, (share - from.At) / (to.At - from.At));
        }
        return stops[^1].Color;
    }
}
