using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>A hand seen from its back, with the wrist at the origin, pointing up.</summary>
public sealed record Hand(Shape Outline, Shape Gaps, Shape Nails)
{
    /// <summary>Where the stem of a held thing passes behind the fingers.</summary>
    public static readonly Point Held = (-24, -62);

    /// <summary>The thumb of <see cref="Gripping"/>, which lies behind what is held.</summary>
    public static readonly Shape Thumb = Taper("-6,-16 -22,-42 -36,-70 -36,-92", 24, 17, 13, 10);

    public static readonly Hand Gripping = Of(
        Smooth("-13,8 -15,-14 -14,-40 -4,-62 13,-66 21,-50 19,-22 13,8"),
        ["11,-58 -4,-84 -32,-93", "7,-51 -13,-72 -41,-77", "3,-42 -16,-59 -41,-61", "-2,-30 -18,-44 -37,-45"],
        "2,-67 -10,-79 -34,-85 | -3,-55 -16,-66 -42,-69 | -7,-44 -18,-52 -40,-53");

    public static readonly Hand Resting = Of(
        Smooth("-13,8 -17,-16 -21,-46 0,-56 20,-48 19,-20 13,8") + Taper("10,-12 26,-34 33,-60", 20, 14, 9.5),
        ["13,-44 15,-74 12,-100", "3,-46 2,-80 -2,-108", "-7,-46 -10,-76 -15,-102", "-15,-40 -22,-64 -28,-85"],
        "8,-56 8.6,-78 5,-100 | -2.6,-57 -4,-78 -8.6,-102 | -13,-53 -16.6,-70 -21,-86");

    /// <summary>Two fingers up, seen from the palm.</summary>
    public static readonly Hand Victory = Of(
        Smooth("-13,8 -18,-16 -22,-44 -2,-56 19,-48 22,-22 13,8") + Taper("-8,-44 -9,-60", 14) + Taper("-17,-40 -19,-53", 12.5),
        ["13,-44 21,-72 28,-98", "2,-46 0,-78 -4,-108"],
        "7,-50 8,-54 9,-60 | -3,-48 -4,-54 -4,-60 | -14,-44 -14,-50 -15,-56");

    /// <summary>The two fingers and the thumb that lie before the palm of <see cref="Victory"/>.</summary>
    public static readonly Shape[] Curled =
        [Taper("-19,-51 -16,-38 -11,-28", 12, 11), Taper("-9,-58 -6,-42 -2,-27", 14, 12), Taper("12,-12 15,-32 -4,-44", 20, 15, 11)];

    private static Hand Of(Shape palm, string[] fingers, string gaps)
    {
        var lines = fingers.Select(Curve).ToArray();
        var nails = lines.Select(line => line.On(0.97)).Select(tip => Ellipse(0, 0, 5.4, 3.1).Turn(tip.Angle).Move(tip.At));
        return new(palm + Union(lines.Select(line => Taper(line, 14.5, 13, 9.5))), Curves(gaps), All(nails));
    }
}
