using static Work.Art.Kit;

namespace Work.Art;

/// <summary>The form of a band that carries a word.</summary>
public enum Band { Swallowtail, Ribbon, Tablet, Scroll }

/// <summary>What all symbols of one world have in common, and what tells them from another world's.</summary>
public sealed record WorldStyle
{
    /// <summary>Rings of plates and discs, edges of bands and popups.</summary>
    public Material Trim { get; init; } = Metal(Gold);

    /// <summary>The outline of a high symbol's plate: one of <see cref="Plates"/>, or any shape of about 146 x 136.</summary>
    public Shape Plate { get; init; } = Plates.Rounded;

    /// <summary>White lines or areas behind the figures: one of <see cref="Patterns"/>.</summary>
    public Pattern Pattern { get; init; } = Patterns.Rays;

    /// <summary>Drawn on a plate's ring, given the ring's line: studs, jewels, leaves.</summary>
    public Action<Canvas, Shape>? OnRing { get; init; }

    public Typeface Typeface { get; init; } = Typeface.Slab;

    /// <summary>What the letters of low symbols are made of.</summary>
    public Func<Ramp, Material> Letter { get; init; } = ramp => Gloss(ramp).Flat(5);

    /// <summary>The border round those letters, or none.</summary>
    public Material? LetterBorder { get; init; } = Metal(Steel);

    /// <summary>How those letters win: one of <see cref="Manners"/>.</summary>
    public Manner Manner { get; init; } = Manners.Hop;

    public Band Band { get; init; } = Band.Swallowtail;

    /// <summary>The light on the right edge of everything.</summary>
    public Colour RimLight { get; init; } = "#A9C4FF";
}

/// <summary>Outlines for the plates of high symbols.</summary>
public static class Plates
{
    public static Shape Rounded => Box(0, 0, 144, 134, 19);

    public static Shape Round => Ellipse(0, 0, 72, 69);

    public static Shape Octagon => Polygon("-46,-67 46,-67 72,-41 72,41 46,67 -46,67 -72,41 -72,-41");

    public static Shape Hexagon => Polygon("-42,-67 42,-67 77,0 42,67 -42,67 -77,0");

    public static Shape Arch => Mirrored("0,-70 44,-58 70,-14 70,67! 0,67");

    public static Shape Shield => Mirrored("0,-70! 36,-62 70,-64! 70,6 48,50 0,73!");

    /// <summary>Wider at its foot, like a temple's gate.</summary>
    public static Shape Pylon => Polygon("-60,-67 60,-67 75,67 -75,67").Rounded(5);

    /// <summary>With its corners bitten out, like a lacquer tray.</summary>
    public static Shape Notched => Box(0, 0, 144, 134, 3) - Circle(72, -67, 19).With(Circle(72, 67, 19)).Both();

    /// <summary>Four lobes, like a garden window.</summary>
    public static Shape Lobed => Box(0, 0, 108, 138, 40) + Box(0, 0, 148, 100, 40);

    public static Shape Scalloped => Circle(0, 0, 60) + Circle(0, -55, 16).Around(14);

    /// <summary>Stepped at its corners, like a pyramid's plan.</summary>
    public static Shape Stepped => Box(0, 0, 146, 88) + Box(0, 0, 122, 112) + Box(0, 0, 98, 136);

    /// <summary>A mirror's frame of swelling curves.</summary>
    public static Shape Baroque => Mirrored("0,-72! 22,-63 48,-66 60,-52! 72,-36 68,0 72,36 60,52! 48,66 22,63 0,72!");
}

/// <summary>Fills an area with a pattern of one colour.</summary>
public delegate void Pattern(Canvas c, Shape area, Colour colour);

/// <summary>Quiet patterns for fields, reels and panels.</summary>
public static class Patterns
{
    public static void Rays(Canvas c, Shape area, Colour colour) => c.Rays(area.Middle.X, area.Middle.Y - 10, area.Width * 1.1, colour);

    public static void Rings(Canvas c, Shape area, Colour colour) =>
        c.Line(All(Enumerable.Range(1, (int)(area.Width / 20)).Select(ring => Circle(area.Middle, ring * 15))), colour, 5);

    public static void Lattice(Canvas c, Shape area, Colour colour) => c.Line(Repeat(area, 24, 12, "M-12 0L0-12L12 0"), colour, 1.8);

    public static void Waves(Canvas c, Shape area, Colour colour) =>
        c.Line(Repeat(area, 32, 13, Arc(0, 10, 17, -160, -20).With(Arc(0, 10, 11, -150, -30))), colour, 1.8);

    public static void Zigzag(Canvas c, Shape area, Colour colour) => c.Line(Repeat(area, 20, 22, "M-10 4L0-4L10 4"), colour, 4);

    public static void Harlequin(Canvas c, Shape area, Colour colour) => c.Fill(Repeat(area, 26, 38, "M0-19L13 0L0 19L-13 0Z"), colour);

    public static void Bricks(Canvas c, Shape area, Colour colour) => c.Line(Repeat(area, 40, 20, "M-20 10H20M0-10V10"), colour, 2);

    public static void Curls(Canvas c, Shape area, Colour colour) => c.Line(Repeat(area, 36, 28, Spiral(0, 0, 12)), colour, 2.2);

    public static void Stars(Canvas c, Shape area, Colour colour) =>
        c.Fill(All(c.Dice.Scatter(area, 22).Select(at => Star(0, 0, 6, 1.8, 4).Scale(c.Dice.Between(0.4, 1.3)).Move(at))),
            colour.Alpha(2 * colour.A));

    public static void Bubbles(Canvas c, Shape area, Colour colour) =>
        c.Line(All(c.Dice.Scatter(area, 22).Select(at => Circle(at, c.Dice.Between(2, 8)))), colour.Alpha(1.6 * colour.A), 1.4);

    /// <summary>One small shape in staggered rows over an area.</summary>
    public static Shape Repeat(Shape area, double across, double down, Shape motif) => All(Rows(area, across, down).Select(motif.Move));
}
