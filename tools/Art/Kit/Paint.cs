using System.Globalization;

namespace Work.Art;

/// <summary>A colour of a gradient. Without a place the colours are spread evenly; as text: "#FFC93A" or "#FFC93A 0.4".</summary>
public readonly record struct Stop(Colour Colour, double? Place = null)
{
    public static implicit operator Stop(Colour colour) => new(colour);

    public static implicit operator Stop(string text) =>
        text.Split(' ') is [var colour, var place] ? new(colour, double.Parse(place, CultureInfo.InvariantCulture)) : new(text);
}

/// <summary>What fills a shape: a colour or a gradient.</summary>
/// <param name="Stops">One for a plain colour.</param>
/// <param name="From">A gradient's start, or a round one's middle.</param>
/// <param name="To">Its end, or a point on a round one's edge.</param>
/// <param name="IsRound">It spreads from a middle.</param>
/// <param name="InBox">The two points are shares of the shape's upright box, not places.</param>
public sealed record Paint(Stop[] Stops, Point From = default, Point To = default, bool IsRound = false, bool InBox = false)
{
    public static implicit operator Paint(Colour colour) => new([colour]);

    public static implicit operator Paint(string colour) => new([colour]);
}

public static partial class Kit
{
    /// <summary>From the shape's top to its foot.</summary>
    public static Paint Down(params Stop[] stops) => new(stops, (0, 0), (0, 1), InBox: true);

    /// <summary>From the shape's left to its right.</summary>
    public static Paint Across(params Stop[] stops) => new(stops, (0, 0), (1, 0), InBox: true);

    /// <summary>With the light: from the shape's upper left to its lower right.</summary>
    public static Paint Slant(params Stop[] stops) => new(stops, (0.2, 0), (0.8, 1), InBox: true);

    /// <summary>From the shape's middle to its edge.</summary>
    public static Paint Outward(params Stop[] stops) => new(stops, (0.5, 0.5), (1, 0.5), IsRound: true, InBox: true);

    public static Paint Linear(Point from, Point to, params Stop[] stops) => new(stops, from, to);

    public static Paint Radial(Point middle, double radius, params Stop[] stops) => new(stops, middle, middle + (radius, 0), IsRound: true);
}
