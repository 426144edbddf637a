/*
 * Draws the moving layers of the six places, one public method for each, which DatesArt calls
 * after it has opened the "idle" clip. Alive gives a drawing a habit of movement about a point,
 * and nested calls add habits, so that a thing can drift, bob and flap at once. Many positions
 * repeat those of lamps, cups and flowers in the stills, and must be moved along with them. The
 * private methods draw single things or, for water, a group of glints.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>What moves in the places of the dates. It is laid over their stills, so that only small layers become textures.</summary>
public static class DateLife
{
    private static readonly Habit Flutter = new("scaleX", 0.4, 0.5), Flap = new("scaleY", 0.6, 1.2);

    public static void Garden(Canvas c)
    {
        // Zip stops at the shorter list, so a further butterfly needs both a point and a colour.
        foreach (var (at, ramp) in Points("-610,90 -300,10 250,-70 540,-190").Zip([Gold, Sky, Orange, Sky]))
            c.Alive(Drift(46, 12), at, () => c.Alive(Bob(20, 3), at, () => c.Alive(Flutter, at, () =>
                c.At(at, () => Butterfly(c, ramp), turn: c.Dice.Within(25)))));
    }

    public static void Riverside(Canvas c)
    {
        Ripples(c, Box(-370, 150, 240, 110), "#FFE2A8");
        c.Alive(Drift(70), (-420, 150), () => c.Alive(Bob(1.5, 3), (-420, 150), () => c.At(-420, 150, () => Ferry(c))));
        // These are the lights of the street lamps, which stand on 250 and are 400 high, hence
        // -150; the spark below sits on the tip of the tower.
        foreach (double x in new[] { -520, 520 }) c.Alive(Flicker(0.7), (x, -150), () => c.Halo(x, -150, 110, "#FFE8B080"));
        c.Alive(Flicker(1, 2), (360, -226), () => c.Spark(360, -226, 14, Ruby.Mid));
    }

    public static void Cafe(Canvas c)
    {
        // Steam rises from the two cups and from the teapot's spout at -512.
        foreach (var (x, y) in Points("-290,70 400,70 -512,40"))
            c.Alive(Sway(9, 4), (x, y), () => c.Alive(Flicker(0.7, 3), (x, y), () =>
                c.Soft(Taper("0,0 10,-30 -6,-60 8,-94", 4, 14, 0).Move(x, y), "#FFFFFFA0", 3)));
        foreach (double x in new[] { -370, 370 }) c.Alive(Flicker(0.6, 6), (x, -180), () => c.Halo(x, -170, 110, "#FFE8B070"));
        c.Motes(12, Flight.Wander, () => c.Spark(0, 0, 6, Gold.Tint));
    }

    public static void Seaside(Canvas c)
    {
        Ripples(c, Box(-360, 80, 520, 100), "#FFFFFF");
        // The two strokes of a gull run 18 to each side of its point and end at its own height, so
        // the flapping scales it about its body.
        foreach (var at in Points("230,-60 290,-92 190,-210 -440,-250 -380,-80"))
            c.Alive(Drift(60), at, () => c.Alive(Bob(12, 6), at, () => c.Alive(Flap, at, () =>
                c.Line($"M{at.X - 18} {at.Y}q10-12 18 2q8-14 18-2", Colour.White, 2.6))));
        c.Alive(Flicker(1, 3), (450, -184), () => c.Spark(450, -184, 70, Gold.Tint));
    }

    public static void Theatre(Canvas c)
    {
        // The same segment and count as the footlights of the still, so each twinkle falls on its
        // lamp.
        foreach (var (at, _) in Segment((-460, 196), (460, 196)).Along(13))
            c.Alive(Flicker(0.9, 2), at, () => c.Spark(at.X, at.Y, 46, Gold.Tint));
        foreach (var at in Points("-210,-150 -290,-20 -370,70 190,-180 270,-60 360,40"))
            c.Alive(Flicker(1, 2.4), at, () => c.Glint(at.X, at.Y, 14));
        c.Motes(16, Flight.Fall, () => c.Fill(Box(0, 0, 10, 5), c.Dice.Pick(Gold.Mid, Gold.Tint, Pink.Tint)), bottom: 100);
    }

    public static void Palace(Canvas c)
    {
        Ripples(c, Box(-330, 160, 200, 90), "#E4E6FF");
        // The glows lie 6 above the flowers' own points, just where the still has its halos.
        foreach (var at in Points("-240,134 -130,162 130,144 -470,150 40,120"))
            c.Alive(Flicker(0.9), at, () => c.Halo(at.X, at.Y, 46, "#FFD0E0A0"));
        c.Motes(8, Flight.Rise, () => SkyLantern(c), bottom: -60);
        c.Motes(10, Flight.Wander, () => c.Spark(0, 0, 11, Gold.Mid), top: -40);
    }

    private static void Ripples(Canvas c, Shape water, Colour light)
    {
        // Each ripple draws its own second number for Flicker, so that they do not twinkle in
        // step. The place drawn is a ripple's middle, so its ends can reach 22 past the water's
        // box.
        for (var ripple = 0; ripple < 10; ripple++)
        {
            var at = water.Middle + (c.Dice.Within(water.Width / 2), c.Dice.Within(water.Height / 2));
            c.Alive(Flicker(1, c.Dice.Between(1.5, 3)), at, () => c.Fill(Sliver(at - (22, 0), at + (22, 0), 3.4), light));
        }
    }

    private static void Butterfly(Canvas c, Ramp ramp)
    {
        // One pair of wings is drawn and mirrored, and the body then covers the seam.
        c.Both(() => c.Solid(Leaf(default, (13, 11), 10) + Leaf(default, (18, -14), 15), Gloss(ramp).Flat(2)));
        c.Fill(Ellipse(0, 0, 1.6, 8), Coal.Mid);
    }

    private static void Ferry(Canvas c)
    {
        c.Soft(Box(0, 16, 90, 14), Gold.Mid.Alpha(0.4), 4);
        // Hull, deck and cabin are joined into one dark form, on which the seven lit windows then
        // run from -38 to 30.
        c.Fill(Polygon("-62,-6 66,-8 52,8 -54,8") + Box(-4, -14, 88, 18, 3) + Box(-10, -27, 50, 10, 3), "#2A1650");
        c.Fill(All(Steps(7).Select(share => Box(-38 + 68 * share, -14, 7, 7, 1))), Gold.Tint);
    }

    private static void SkyLantern(Canvas c)
    {
        c.Halo(0, 0, 30, "#FFB85A90");
        c.Fill(Mirrored("0,-13 9,-9 6,11! 0,11"), Down(Orange.Mid, Gold.Tint));
    }
}
