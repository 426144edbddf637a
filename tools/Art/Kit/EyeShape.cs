using static Work.Art.Kit;

namespace Work.Art;

/// <summary>The form of an eye round its own middle, with the nose on the left and the temple on the right: 36 wide.</summary>
/// <param name="Upper">The upper lid's line, from the nose to the temple.</param>
/// <param name="Lower">The lower lid's line, on from there back to the nose.</param>
/// <param name="Fold">The fold over the upper lid: high on a wide lid, short and close on a single one.</param>
public sealed record EyeShape(string Upper, string Lower, string Fold)
{
    /// <summary>Large and open: a storybook's eye.</summary>
    public static readonly EyeShape Round = new(
        "-17.5,5 -11,-6 1.5,-11 11,-8.4 18,-2", "18,-2 11.4,6.6 0,9.4 -10,8.4 -17.5,5", "-15,-5 -6,-14.6 7,-16.4 19,-10.6");

    /// <summary>The iris's radius.</summary>
    public double Iris { get; init; } = 10.4;

    /// <summary>How far the line of the lashes runs on beyond the outer corner, and how much it rises there.</summary>
    public Point Wing { get; init; } = (7, -6);

    /// <summary>How thick the lashes are.</summary>
    public double Lashes { get; init; } = 3.8;

    /// <summary>How full the lower lid is, 0 to 1: it swells when one laughs, and stays so on some.</summary>
    public double Fullness { get; init; } = 0.45;

    public Shape Opening => Curve(Upper).Then(Curve(Lower));
}
