/*
 * Draws the scenery: two backgrounds, the grounds of reels and cells, and the frame. DrawPlace
 * registers each picture under a name with the method that paints it, and gives most of them a
 * second version ending in "-free" with other colours. Town paints both backgrounds and chooses
 * its sky by the Hour it is handed, then calls House, Garland, TangerineTree and Firework, working
 * from the sky forward. Cabinet borrows the dragon from the creatures. Scattered places, sizes and
 * timings come from the canvas's own dice.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The town, and the cabinet that stands in it.</content>
public sealed partial class Prosper88Art
{
    private static readonly Hour Sunset = new("#3A0410", "#B3122A", "#FFC24A", "#FFE6A0");
    /// <summary>
    /// Town compares its hour with this one to choose stars and fireworks over clouds, so an hour
    /// with other values gets the evening sky.
    /// </summary>
    private static readonly Hour Midnight = new("#10042A", "#4A1078", "#F0508A", "#FFD0A0");

    private void DrawPlace()
    {
        Background("background", Sunset, Town);
        Background("background-free", Midnight, Town);
        Reels("reels", Lacquer);
        Reels("reels-free", Violet);
        Still("cell", 136, 128, c => CellGround(c, "#5E0A1A", "#2C030E"));
        Still("cell-free", 136, 128, c => CellGround(c, "#3E1268", "#1A0636"));
        Shade("#1C020A");
        Frame(Cabinet);
    }

    private static void CellGround(Canvas c, Colour middle, Colour edge)
    {
        // One unit smaller on each side than the 136 by 128 still it is drawn in, which leaves a
        // thin gap between neighbouring cells.
        var cell = Box(0, 0, 134, 126, 6);
        // The corners lie about 92 from the middle, so a radius of 96 lets the colour change right
        // up to them.
        c.Fill(cell, Radial(default, 96, middle, edge));
        c.Inside(cell, () => c.Patterned(cell, CoinLattice, Gold.Mid.Alpha(0.05)));
        Shape fret = "M-62-42V-58H-46V-48H-53V-52";
        // One corner piece serves all four: flipped, turned by half, and both.
        c.Line(All(fret, fret.Flip(), fret.Turn(180), fret.Flip().Turn(180)), Gold.Mid.Alpha(0.2), 1.4);
    }

    private static void Cabinet(Canvas c, Shape window)
    {
        c.Finest = 0.6;
        c.Bars(window, 20, Enamel);
        c.Sides(window, 11, length =>
        {
            // Keys stand 20 apart, with at least 50 left free at each end: a side of 720 gets 31
            // keys, from -300 to 300. The side must be longer than 80, since Enumerable.Range
            // throws on a negative count.
            var count = (int)((length - 100) / 20);
            Shape key = "M-10 4H6V-4H-4V0H1";
            var keys = Enumerable.Range(0, count).Select(index => key.Move((index - (count - 1) / 2.0) * 20, 0));
            c.Line(All(keys), Gold.Mid.Alpha(0.85), 1.5);
        });
        c.Ring(window.Grow(1), Gilt, 4.5);
        // This ring and the one before it trim the edges of the bars, so 20 must stay equal to the
        // width given to Bars.
        c.Ring(window.Grow(20), Gilt, 3);
        c.Both(() =>
        {
            // Two dragons guard the multiplier between them.
            c.Apart(() =>
            {
                // The legs are drawn before the body, which covers the hips. Each claw is a leaf
                // from the ankle to a point measured from the hip.
                foreach (var hip in Points("204,-220 300,-224"))
                    c.Solid(Taper(Curve([hip, hip + (6, 14), hip + (-6, 24)]), 13, 8, 7)
                        + Union(Points("-20,22 -17,31 -6,35").Select(claw => Leaf(hip + (-4, 23), hip + claw, 5))), Gloss(Gold));
                // Runs from the neck outward, its widths falling from 24 to 3 at the tail. The
                // head looks left, towards the middle, and Both mirrors the whole dragon for the
                // other side.
                Serpent(c, Curve("166,-236 194,-218 226,-226 256,-244 288,-232 312,-216 346,-226 372,-250"), [24, 25, 22, 16, 3], 9);
                c.At(158, -232, () => DragonHead(c), 0.58);
            });
            c.At(356, 198, () => c.Lifted(() => Cash(c), 3), 0.8, 45);
            c.At(354, -198, () => c.Lifted(() => Cloud(c), 3), 1.15);
        });
    }

    private static void Town(Canvas c, Hour hour)
    {
        c.Finest = 0.7;
        var night = hour == Midnight;
        c.Stars(count: night ? 120 : 30);
        if (night)
            foreach (var (at, ramp) in Points("-620,-210 -400,-250 470,-215 640,-130").Zip([Sky, Pink, Gold, Jade])) Firework(c, at, ramp);
        else
            foreach (var at in Points("-640,-170 560,-230 660,-110"))
                c.CurledCloud(at.X, at.Y, 0.7, Ramp.Of(hour.Middle.Mix(hour.Horizon, 0.3)));
        c.Alive(Spin(20, 8), (-466, -56), () => c.Rays(-466, -56, 250, hour.Light.Alpha(0.45)));
        c.Orb(-466, -56, 98, hour.Light);
        // Clear in the middle and gold at the rim, this turns the plain orb into a coin, which the
        // two circles then edge.
        c.Fill(Circle(-466, -56, 98), Outward(hour.Light.Alpha(0), Gold.Mid.Alpha(0.7).At(0.6), Gold.Deep));
        c.Line(Circle(-466, -56, 97).With(Circle(-466, -56, 88)), Gold.Tint, 2);
        // The far row comes first, smaller and 105 apart, so the near row, 150 apart, overlaps it.
        // Places within 300 of the middle are skipped: the near row keeps -700, -550, -400, 350,
        // 500 and 650.
        foreach (var (distance, y, size) in new[] { (0.62, 40, 0.7), (0.36, 110, 1.0) })
            for (double x = -700; x < 720; x += 150 * size)
                if (Math.Abs(x) > 300) House(c, (x + c.Dice.Within(14), y + c.Dice.Within(26)), size, hour, distance);
        // Its top edge is at y = 190 and hides the feet of the houses. The far walls end at 40 +
        // 260 * 0.7 = 222, so they still reach below that edge when the dice lift them.
        c.Fill(Box(0, 260, 1386, 140), Down(hour.Far(0.4), hour.Far(0)));
        c.Both(() => Garland(c));
        c.Hazed(hour.Middle, 0.06, () =>
        {
            c.At(-22, 0, () => TangerineTree(c));
            c.Heap(Ellipse(-480, 204, 120, 34), 15, Piece.Coin);
            c.Solid(Box(-460, 174, 150, 30, 14), Satin(Crimson));
            foreach (var x in new[] { -534, -388 }) c.Tassel(x, 176, 32, Gold);
            // The cat's base, y = 110 in its own drawing, lands at 68 + 110 * 0.95 = 172.5, within
            // the cushion that spans 159 to 189. The cushion must therefore be drawn first.
            c.At(-460, 68, () => Cat(c), 0.95);
            foreach (var at in Points("-600,186 -650,198")) c.At(at, () => Ingot(c), 0.42, c.Dice.Within(12));
        });
        c.Motes(16, Flight.Fall, () => c.Fill(Box(0, 0, 7, 4), c.Dice.Pick(Gold.Mid, Gold.Tint, Crimson.Tint)));
        c.Motes(8, Flight.Rise, () => c.Spark(0, 0, 10, Gold.Mid), top: 0);
    }

    private static void House(Canvas c, Point eaves, double size, Hour hour, double distance) => c.At(eaves, () =>
    {
        c.Silhouette((Shape)"M-84-16Q-56-4-42-38H42Q56-4 84-16Q76 4 56 4V260H-56V4Q-76 4-84-16ZM-50-48L-40-38H40L50-48L44-34H-44Z",
            hour, distance);
        c.Fill(All(Points("-32,30 0,30 32,30 -32,78 32,78").Select(at => Box(at.X, at.Y, 18, 24, 2))),
            hour.Horizon.Mix(Gold.Mid, 0.5).Alpha(0.55));
        c.Line((Shape)"M-32 18V90M0 18V42M32 18V90M-44 30H44M-44 78H44", hour.Far(distance), 2);
    }, size);

    private static void Garland(Canvas c)
    {
        var cord = Curve("360,-236 470,-214 580,-222 700,-262");
        c.Line(cord, Lacquer.Ink, 2);
        // Each lantern sways about its point on the cord but is drawn 22 lower; its string reaches
        // back up by the same 22. The dice give each its own pace.
        foreach (var (at, _) in cord.Along(4))
            c.Alive(Sway(5, c.Dice.Between(3, 5)), at, () => c.At(at + (0, 22), () =>
            {
                c.Halo(0, 0, 40, Fire.Mid.Alpha(0.5));
                c.Line(Segment((0, -22), (0, 32)), Gold.Deep, 2);
                c.Fill(Ellipse(0, 0, 20, 15), Radial((-2, 0), 22, Gold.Tint, Fire.Deep.At(0.55), Crimson.Deep));
                c.Line(Ellipse(0, 0, 13, 15).With(Ellipse(0, 0, 5, 15)), Crimson.Deep.Alpha(0.5), 0.9);
                c.Fill(All(Box(0, -15, 15, 4, 1), Box(0, 15, 15, 4, 1), Box(0, 30, 5, 14, 2)), Gold.Mid);
            }));
    }

    private static void TangerineTree(Canvas c)
    {
        c.Solid(Taper("500,170 490,60 504,-30", 22, 15, 12), Wood(Walnut, 90));
        // Drawn after the trunk, so the pot hides its foot.
        c.Solid(Mirrored("0,0 52,0! 44,12 56,36 40,76! 0,76").Move(498, 140), Gloss(Navy)).Mark(Box(498, 146, 120, 8), Gold);
        var crown = Ellipse(496, -60, 92, 62) + Ellipse(500, -108, 58, 40);
        c.Thicket(crown, Moss.Shifted(-0.2), 19);
        // Shrinking the crown by 6 keeps the fruit off its very edge. ToArray settles all the
        // places before the first bead is drawn.
        foreach (var at in c.Dice.Scatter(crown.Grow(-6), 33).ToArray()) c.Bead(at, 10, Orange);
        foreach (var at in Points("424,-26 566,-30"))
            c.Alive(Sway(9, 3), at, () =>
            {
                c.Line(Segment(at, at + (0, 14)), Gold.Mid, 1.4);
                c.Fill(Box(at.X, at.Y + 26, 17, 26, 2), Down(Crimson.At(0.7), Crimson.At(0.45)));
                c.Fill(Regular(at.X, at.Y + 26, 6, 4), Gold.Mid);
            });
    }

    private static void Firework(Canvas c, Point at, Ramp ramp)
    {
        // Town draws several fireworks on one canvas, and the keys below find their layer by this
        // name, so each needs one of its own.
        var name = c.FreeName("firework");
        c.Layer(name, at, () =>
        {
            c.Halo(at.X, at.Y, 80, ramp.Mid.Alpha(0.4));
            foreach (var (reach, count) in new[] { (78, 22), (48, 14) })
            {
                // The array fixes the dice rolls. The rays are read twice, and a lazy query would
                // roll again, so the white dots would miss the tips.
                Point[] ways =
                    [.. Enumerable.Range(0, count).Select(ray => Point.Polar(360.0 * ray / count, reach * c.Dice.Between(0.85, 1)))];
                c.Fill(All(ways.Select(way => Sliver(at + way * 0.4, at + way, 2.6))), ramp.At(0.72));
                c.Line(Dots(ways.Select(way => at + way)), Colour.White, 3);
            }
        });
        // Each bursts every four seconds, at its own moment.
        var early = c.Dice.Between(0, 4);
        // Taking off the early part puts the first burst at or before 0, so the sky does not start
        // empty. With early at 1.5 the starts are -1.5, 2.5 and so on to 22.5; seven rounds cover
        // at least 24 seconds.
        double[] starts = [.. Enumerable.Range(0, 7).Select(round => round * 4 - early)];
        c.Motions.Key("idle", name, "ease", "outQuad");
        c.Motions.Key("idle", name, "scale", starts.SelectMany(start => new[] { (start, 0.1), (start + 1.2, 1), (start + 3.9, 1.15) }));
        // The burst has faded out 3 seconds after its start, so the scale's drop from 1.15 back to
        // 0.1, between 3.9 and 4, goes unseen.
        c.Motions.Key("idle", name, "alpha",
            starts.SelectMany(start => new[] { (start, 0.0), (start + 0.1, 1), (start + 1.4, 1), (start + 3, 0) }));
    }
}
