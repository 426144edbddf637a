/*
 * Draws the things that the court's symbols and scenes are made of, in coordinates whose y grows
 * downward. The six ornaments reach the rank symbols through the Ranks table, and the sleigh also
 * serves the popups. SnowGlobe is the most involved: it sets Palace and Sleigh into itself at a
 * small scale and moves its parts on time tracks that have to agree. FlakeShape and Icicles only
 * return shapes, which the others fill. Later strokes cover earlier ones, so the order of the
 * calls matters.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The things of the winter court, each round the origin.</content>
public sealed partial class VaredudArt
{
    /// <summary>
    /// One arm 20 long, with two chevrons and the hub, is set six times round the origin and then
    /// scaled, so a radius of 8 gives a scale of 0.4. The arm's length and the divisor 20 belong
    /// together.
    /// </summary>
    private static Shape FlakeShape(double radius) => Union([
        Taper("0,0 0,-20", 3.4, 3, 1), Polygon("0,-6 6.4,-11 6.4,-13.6 0,-9.4 -6.4,-13.6 -6.4,-11"),
        Polygon("0,-12.6 4,-16 4,-18 0,-15.4 -4,-18 -4,-16"), Circle(0, 0, 4.4)]).Around(6).Scale(radius / 20);

    /// <summary>
    /// The outline is 0.11 of the radius but stops at 4: a radius of 25 gives 2.75, and from about
    /// 37 on it grows no more. It is drawn first, so that the fill lies over its inner part.
    /// </summary>
    private static void Flake(Canvas c, double radius, Ramp ramp)
    {
        var flake = FlakeShape(radius);
        c.Line(flake, Glacier.Ink, Math.Min(4, radius * 0.11));
        c.Fill(flake, Slant(ramp.Tint, ramp.Mid, Frost.Mid));
        c.Gem(Regular(0, 0, radius * 0.24, 6), Sky);
    }

    private static void Holly(Canvas c)
    {
        var leaf = Mirrored("0,-30! 3,-23 9,-22! 6,-16 11,-12! 6,-8 7,-2! 0,2");
        foreach (var turn in new[] { 20, 105, -70 })
            c.At(0, 0, () => c.Solid(leaf, Gloss(Spruce.Shifted(0.1)), Curve("0,0 0,-28")), 0.9, turn);
        // The berries come after the leaves and hide the place near the origin where the three
        // meet.
        foreach (var at in Points("-5,2 5,4 1,-5")) c.Bead(at, 5.4, Crimson);
    }

    private static void Mitten(Canvas c) => c.At(0, 0, () =>
    {
        c.Solid(Smooth("-12,14! -14,-8 -6,-23 7,-21 11,-4! 19,-9 22,-1 11,14!"), Cloth(Crimson));
        c.Fill(FlakeShape(8).Move(-1.5, -3), Colour.White);
        // The cuff reaches from 11.5 to 22.5 and is drawn last, so it hides the mitten's lower
        // edge at 14.
        c.Solid(Box(0, 17, 28, 11, 5), Matte(Snow));
    }, turn: 16);

    private static void Skate(Canvas c)
    {
        // Blade and posts are joined into one shape, so they are shaded as one piece. They go down
        // before the boot, whose sole at 13 covers the tops of the posts at 11.5.
        c.Solid(Taper("-16,21 10,21 22,19 24,12", 3.6) + Box(-9, 16, 3, 9) + Box(11, 16, 3, 9), Metal(Silver).Edged(0.7));
        c.Solid(Smooth("-14,-21! 2,-21! 4,-4 18,3 19,13! -15,13! -13,-2"), Gloss(Snow))
            .Inside(() => c.Line(Curves("-3,-14 3,-14 | -2,-8 4,-8 | 1,-1 6,-4 | 6,3 10,-1"), Pink.Deep, 1.6));
        c.Solid(Box(-6, -20, 21, 7, 3.4), Matte(Pink));
    }

    private static void Bell(Canvas c)
    {
        c.Solid(Circle(0, 4, 16), Metal(Brass)).Engrave(Curve("-16,1 0,4 16,1"), 1.6)
            .Inside(() => c.Line(Curves("0,11 0,20 | -7,11 -5,18 | 7,11 5,18"), Brass.Ink, 2.4));
        c.Both(() => c.Solid(Smooth("0,-13! 15,-22 17,-10"), Satin(Crimson)));
        c.Bead((0, -13), 4, Crimson);
    }

    private static void Bauble(Canvas c)
    {
        // The cap ends at -11 and the ball begins at -14, so the ball, drawn later, overlaps it by
        // 3 and no gap opens.
        c.Solid(Box(0, -15, 9, 8, 2), Metal(Silver));
        c.Solid(Circle(0, 2, 16), Gloss(Violet)).Inside(() => c.Fill(FlakeShape(10).Move(1, 3), Colour.White));
    }

    // It is shaken till the snow whirls; the palace lights up, and a sleigh flies out and round it.
    private static void SnowGlobe(Canvas c)
    {
        var ball = Circle(0, -16, 57);
        // The tracks hold time:value pairs that have to fit each other: the light comes up from
        // 0.4 to 0.52, just as the shaking below dies away and the sleigh sets out.
        c.Flash("lights", (0, -10), "0:0 0.4:0 0.52:1 0.9:1 1.1:0", "0:0.6 0.4:0.6 0.54:1 1.1:1.04",
            () => c.Rays(0, -10, 94, Gold.Tint, 16));
        // What is drawn in here swings about the base at (0, 46) as one piece. The rays and the
        // sleigh stay outside it and so don't tilt.
        c.Plays((0, 46), [("turn", "0:0 0.08:13 0.17:-17 0.26:16 0.35:-12 0.44:6 0.52:0"), ("y", "0:0 0.08:3 0.26:8 0.44:2 0.52:0")], () =>
        {
            c.Line(ball, Glacier.Ink, 3);
            c.Inside(ball, () =>
            {
                c.Fill(ball, Down(Glacier.Ink, Sky.Deep, Sky.Mid, Sky.Tint));
                c.Halo(0, -10, 46, Sky.Tint.Alpha(0.7));
                // At 0.31 the palace is about 90 high, so from its foot at 22 it reaches -68, just
                // under the top of the ball at -73. The snow drawn next begins at 19 and buries
                // the foot.
                c.At(0, 22, () => Palace(c), 0.31);
                c.Solid(Ellipse(0, 38, 64, 19), Matte(Snow).Edged(0));
                c.Both(() => c.Fir(41, 26, 34, new(Colour.White, Spruce.Mid, Spruce.Deep, Spruce.Ink)));
            });
            c.Flash("glow-inside", (0, 4), "0:0 0.4:0 0.5:0.9 0.9:0.8 1.1:0", "0:0.4 0.4:0.4 0.54:1 1.1:1",
                () => c.Halo(0, 0, 54, Gold.Mid));
            // The flakes are scattered in a circle of 50 round the ball's own centre and turn
            // about that centre, so they stay within the glass of 57.
            c.Plays((0, -16), [("show", "0:0 0.05:1 1.1:0"), ("turn", "0:0 1.1:-420"), ("alpha", "0:1 0.7:1 1.1:0")], () =>
                c.Line(Dots(c.Dice.Scatter(Circle(0, -16, 50), 46)), Colour.White, 5));
            c.Alive(Spin(360, 1.4), (0, -16), () => c.Line(Dots(c.Dice.Scatter(Circle(0, -16, 50), 19)), "#FFFFFFE0", 3));
            c.Bubble(0, -16, 57, Frost);
            c.Solid(Mirrored("0,31 40,26! 54,48! 0,52"), Metal(Gold));
        });
        c.Plays((0, -20),
        [
            ("show", "0:0 0.4:1 1.08:0"), ("x", "0:40 0.4:40 0.5:66 0.62:52 0.78:0 0.94:-54 1.08:-88"),
            ("y", "0:-30 0.4:-30 0.5:-8 0.62:24 0.78:42 0.94:32 1.08:4"), ("turn", "0:-40 0.5:-40 0.78:0 1.08:34"),
            ("scale", "0:0.2 0.4:0.2 0.52:0.7 0.78:1.1 1.08:0.8"),
        ], () => c.Apart(() =>
        {
            // The sleigh looks left and at 0.42 ends near x = 28, so sparks from 40 on trail
            // behind it.
            foreach (var at in Points("40,-8 52,-16 62,-6 74,-14")) c.Spark(at.X, at.Y, 9, Gold.Tint);
            c.At(0, -20, () => Sleigh(c), 0.42);
        }));
    }

    /// <summary>The palace of ice, 220 wide and 290 high; its foot is the origin.</summary>
    private static void Palace(Canvas c)
    {
        // Builds a tower on y = 0 round the middle x. The roof is given in units of the width,
        // with its peak 2.3 widths above the wall: a width of 44 and a height of 190 make about
        // 291 in all.
        void Tower(double x, double width, double height, double tone)
        {
            var wall = Box(x, -height / 2, width, height);
            var roof = Mirrored("0,-2.3! 0.16,-1.3 0.64,0! 0,0.1").Scale(width).Move(x, -height);
            var ice = Frost.Shifted(tone);
            c.Line(wall.With(roof), Glacier.Deep, 2.4);
            c.Fill(wall, Across(ice.At(0.92), ice.At(0.66), ice.At(0.3), ice.At(0.42)));
            c.Fill(roof, Across(Violet.At(0.8), Navy.At(0.62), Navy.Deep));
            c.Fill(Icicles(c, x - width * 0.62, x + width * 0.62, -height, 12, 6), Snow.Tint);
            // Windows start 34 below the eaves and stop short of the foot: a height of 190 gives
            // three, at -156, -110 and -64, and a height of 84 gives one, at -50.
            for (var y = 34 - height; y < -24; y += 46)
                c.Fill(Mirrored("0,-12! 5,-4 5,10! 0,10").Move(x, y), Down(Gold.Tint, Gold.Mid, Gold.Deep));
        }
        Tower(0, 44, 190, 0);
        foreach (var (x, width, height, tone) in new[] { (46.0, 32.0, 136.0, -0.1), (88, 34, 84, -0.04) })
            foreach (var side in new[] { -1, 1 }) Tower(x * side, width, height, tone);
        c.Solid(Polygon("-44,0 -44,-58 0,-88 44,-58 44,0"), Gloss(Frost).Cut(5));
        c.Halo(0, -22, 44, Gold.Mid.Alpha(0.7));
        c.Fill(Mirrored("0,-56! 17,-32 17,0! 0,0"), Down(Gold.Tint, Gold.Mid));
    }

    /// <summary>The queen's sleigh, looking left, 150 long.</summary>
    private static void Sleigh(Canvas c)
    {
        c.Solid(Union([Taper("66,48 0,48 -52,46 -72,28 -64,12 -56,20", 6, 6, 6, 3), Taper("-26,28 -32,47", 5), Taper("34,28 40,47", 5)]),
            Metal(Silver));
        c.Solid(Box(14, -14, 36, 36, 3).Turn(-8), Gloss(Spruce).Flat(3)).Mark(Box(14, -14, 7, 60).Turn(-8), Gold);
        c.Solid(Box(-14, -2, 28, 26, 3), Gloss(Violet).Flat(3)).Mark(Box(-14, 0, 6, 60), Snow);
        var body = Smooth("-58,-18! -42,-14 -28,4 6,6 28,-10 40,-38 64,-44! 58,-10 52,22 34,33 -30,33 -50,16");
        c.Solid(body, Gloss(Crimson).Flat(9)).Inside(() => c.Line(Spiral(38, 10, 12).With(Curve("26,20 0,24 -34,18")), Gold.Mid, 2));
        // The snow follows the first seven points of the body's outline, so a change to that rim
        // has to be made in both.
        c.Solid(Taper("-58,-18 -42,-14 -28,4 6,6 28,-10 40,-38 64,-44", 7), Matte(Snow));
    }

    /// <summary>A row of icicles that hangs from a height.</summary>
    private static Shape Icicles(Canvas c, double from, double to, double y, double length, double width)
    {
        // Only whole icicles count: a row 54.56 long with a width of 6 gets 9, and so 19 points.
        // Even points lie at the root and odd ones are tips, so the row begins and ends at the
        // root. Squaring the throw favours short ones: with a length of 12, a throw of 0.5 hangs
        // 5.25.
        var count = (int)((to - from) / width);
        var teeth = Steps(2 * count + 1).Select((share, index) =>
            new Point(double.Lerp(from, to, share), y + (index % 2 == 0 ? 1 : length * (0.25 + 0.75 * Math.Pow(c.Dice.Next(), 2)))));
        return Polygon([(from, y - 2), .. teeth, (to, y - 2)]);
    }
}
