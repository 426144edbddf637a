using System.Numerics;

namespace Work.Art;

/// <summary>What a thing is made of: its colours, how it takes the light, its form, its grain.</summary>
/// <param name="Ramp">Its colours.</param>
/// <param name="Tone">The tone of the ramp for a surface that faces some way; z points at the eye.</param>
public sealed record Material(Ramp Ramp, Func<Vector3, double> Tone)
{
    // A flat face has one tone all over, so the falling light must do more there.
    private static readonly Func<Ramp, Paint> OnRound = ramp => Falling(ramp, 0.22, 0.3), OnFlat = ramp => Falling(ramp, 0.6, 0.72);

    /// <summary>How far in the edge slopes; 0 for a thing that is round all over.</summary>
    public double Bevel { get; init; }

    /// <summary>The slope is straight and meets in ridges.</summary>
    public bool IsCut { get; init; }

    /// <summary>How round it is: 1 is a ball, 0.4 a leaf.</summary>
    public double Depth { get; init; } = 1;

    /// <summary>The width of its outline, in the ramp's ink.</summary>
    public double Edge { get; init; } = 1.1;

    /// <summary>How white its highlights are, 0 to 1.</summary>
    public double Shine { get; init; }

    /// <summary>How much of the scene's light lies on its right edge, 0 to 1.</summary>
    public double Rim { get; init; } = 0.45;

    /// <summary>How dark a shadow it throws on what was drawn before it, 0 to 1.</summary>
    public double Casts { get; init; } = 0.42;

    /// <summary>Laid over the whole: how the light falls off across it.</summary>
    public Func<Ramp, Paint>? Sheen { get; init; } = OnRound;

    /// <summary>Draws its grain inside a shape.</summary>
    public Action<Canvas, Shape, Ramp>? Grain { get; init; }

    /// <summary>Flat, with a round edge of this width.</summary>
    public Material Flat(double bevel = 3) => this with { Bevel = bevel, IsCut = false, Sheen = Sheen == OnRound ? OnFlat : Sheen };

    /// <summary>With straight slopes of this width; by default they meet in ridges, as on a blade or a star.</summary>
    public Material Cut(double bevel = 0) => (bevel > 0 ? Flat(bevel) : this) with { Bevel = bevel, IsCut = true };

    /// <summary>Without an outline, or with one of another width.</summary>
    public Material Edged(double width) => this with { Edge = width };

    /// <summary>Hollow in place of raised: a bowl, a socket, an engraving.</summary>
    public Material Sunk() => this with { Depth = -Depth, Casts = 0, Rim = 0 };

    private static Paint Falling(Ramp ramp, double light, double dark) =>
        Kit.Slant(ramp.Tint.Alpha(light), ramp.Mid.Alpha(0).At(0.45), ramp.At(0.24).Alpha(dark));
}

public static partial class Kit
{
    /// <summary>Where the light comes from: the upper left, in front.</summary>
    internal static readonly Vector3 KeyLight = Vector3.Normalize(new(-0.45f, -0.62f, 0.64f));

    /// <summary>Dull: hide, clay, paper, leaves, and the planes under a coat.</summary>
    public static Material Matte(Ramp ramp) => new(ramp, facing => Diffuse(facing, 0.42));

    /// <summary>Lacquer, fruit, enamel, porcelain, a wet nose.</summary>
    public static Material Gloss(Ramp ramp) => new(ramp, facing => Diffuse(facing, 0.5) + 0.2 * Bounce(facing)) { Shine = 0.85 };

    /// <summary>Polished: it mirrors a bright sky above a dark ground.</summary>
    public static Material Metal(Ramp ramp) =>
        new(ramp, facing => Blend([0.66, 0.3, 0.17, 0.32, 0.6, 0.84, 0.97, 0.74, 0.56], Upness(facing)))
        {
            Shine = 0.7,
            Rim = 0.2,
            Sheen = metal => Slant(
                metal.Tint.Alpha(0.4), metal.Tint.Alpha(0).At(0.3), metal.Deep.Alpha(0.42).At(0.56), metal.Tint.Alpha(0.16)
                    .At(0.72), metal.At(0.18).Alpha(0.4)),
        };

    /// <summary>Clear: dark where the light enters, glowing where it leaves. Round jewels, bottles, jelly, jade.</summary>
    public static Material Glass(Ramp ramp) =>
        new(ramp, facing =>
            Blend([0.5, 0.9, 0.8, 0.62, 0.46, 0.34, 0.26, 0.22, 0.4], Upness(facing)))
        { Shine = 0.95, Rim = 0.2, Sheen = null };

    /// <summary>Shining from within: flame, lamp, lava, magic.</summary>
    public static Material Glowing(Ramp ramp) =>
        new(ramp, facing => 0.24 + 0.72 * Math.Pow(facing.Z, 2.4)) { Edge = 0, Rim = 0, Casts = 0, Sheen = null };

    /// <summary>Soft cloth; give it folds.</summary>
    public static Material Cloth(Ramp ramp) => new(ramp, facing => Diffuse(facing, 0.38)) { Depth = 0.85, Edge = 0.8 };

    /// <summary>Cloth with a bright sheen on every fold.</summary>
    public static Material Satin(Ramp ramp) =>
        new(ramp, facing => Diffuse(facing, 0.42) - 0.06 + 0.24 * Math.Pow(Highlight(facing), 22)) { Depth = 0.9, Edge = 0.8 };

    /// <summary>Deep in the middle, light at the edges.</summary>
    public static Material Velvet(Ramp ramp) =>
        new(ramp, facing => Diffuse(facing, 0.2) - 0.2 + 0.5 * Math.Pow(1 - facing.Z, 0.9)) { Edge = 0.8, Rim = 0.25 };

    public static Material Pearl(Ramp ramp) => Gloss(ramp) with
    {
        Edge = 0.6,
        Sheen = _ => Slant("#FFFFFF50", "#FFC9F140 0.5", "#9AF0FF50 0.78", "#FFFFFF40"),
    };

    internal static double Highlight(Vector3 facing) =>
        Math.Max(0, Vector3.Dot(facing, Vector3.Normalize(KeyLight + Vector3.UnitZ * 0.45f)));

    private static double Diffuse(Vector3 facing, double contrast) =>
        Ramp.MidTone + contrast * (Vector3.Dot(facing, KeyLight) - KeyLight.Z) + 0.14 * Bounce(facing);

    // Light that comes back from the ground keeps the far edge from going dead.
    private static double Bounce(Vector3 facing) => Math.Pow(Math.Max(0, facing.X * 0.5 + facing.Y * 0.86), 5);

    // 0 for a surface that faces away from the light, 0.5 at the eye, 1 towards the light.
    private static double Upness(Vector3 facing) => 0.5 - 0.5 * (facing.X * 0.5 + facing.Y * 0.86);
}
