/*
 * Draws the maracas, the guitar with its notes, the fireworks, the chili, and the smaller pieces
 * they share. The animated methods place a still drawing, such as Maraca, Guitar, Rocket or
 * Sombrero, at a pivot and move it there, so the still ones are drawn around their own origin. In
 * the keys given to Plays, y counts upwards, while drawing coordinates grow downwards. Chili and
 * Basket branch on kind.Burns: flames if it is set, sweets or flowers if not. Burst, Sweet and
 * Streamers also serve other scenes and figures of the class.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The instruments, the fireworks and the chili.</content>
public sealed partial class DodiraDeVozevezArt
{
    private static void Maracas(Canvas c)
    {
        Streamers(c, (0, 40), 90, 52);
        // They cross and fly apart, four times.
        Shaken(-1, Pepper, Lemon, "0:0 0.12:-14 0.24:22 0.36:-16 0.48:22 0.6:-16 0.72:22 0.84:-12 1:0");
        Shaken(1, Lemon, Violet, "0:0 0.12:14 0.24:-22 0.36:16 0.48:-22 0.6:16 0.72:-22 0.84:12 1:0");
        Marigold(c, 0, 34, 15, Pink, Lemon);

        // Both turns share the pivot (0, 34), so the beat adds to the resting tilt of 21 * side.
        // On the left one -14 gives -35, swung outwards, and 22 gives 1, just past upright. The
        // other beat has the opposite signs, which makes the pair meet and part.
        void Shaken(int side, Ramp body, Ramp band, string beat) => c.Alive(Sway(-7 * side, 0.3), (0, 34), () =>
            c.Plays((0, 34), [("turn", beat), ("scale", "0:1 0.24:1.1 0.8:1.1 1:1")], () =>
                c.At(0, 34, () => Maraca(c, body, band), turn: 21 * side)));
    }

    // It stands upright, held at the origin.
    private static void Maraca(Canvas c, Ramp body, Ramp band)
    {
        c.Solid(Taper("0,-50 0,56", 13, 9, 12, 15), Gloss(Sand)).Mark(Box(0, 40, 30, 5).With(Box(0, 49, 30, 3)), body);
        // The zigzag reaches x -32 to 32 while the head is at most about 29 to each side; drawing
        // it inside the head trims the ends.
        var teeth = Curve("-32,-84! -24,-74! -16,-82! -8,-72! 0,-81! 8,-72! 16,-82! 24,-74! 32,-84!");
        c.Solid(Mirrored("0,-116 21,-107 29,-82 20,-55 7,-43! 0,-42"), Gloss(body))
            .Mark(Taper("-34,-81 0,-76 34,-81", 22), band)
            .Inside(() =>
            {
                c.Line(teeth, body.Mid, 3.4);
                c.Line(Curves("-32,-92 0,-87 32,-92 | -32,-70 0,-65 32,-70"), Colour.White, 2.4);
                c.Line(Dots(Points("-16,-99 -6,-96 6,-96 16,-99 -10,-58 0,-56 10,-58")), Teal.Mid, 4.6);
            });
    }

    // It swings to its own tune, and notes fly off its strings.
    private static void Strummed(Canvas c)
    {
        c.Plays((0, 30),
            [("turn", "0:0 0.14:-8 0.26:12 0.4:-7 0.54:12 0.68:-7 0.82:9 1.04:0"), ("scale", "0:1 0.14:0.95 0.3:1.08 0.82:1.08 1.04:1")],
            () => c.At(0, 0, () => Guitar(c), turn: 20));
        // The notes leave one after another, at 0.22, 0.32, 0.42 and 0.52, and turn against their
        // sideways flight: the one going to x -58 turns by 23.2.
        foreach (var (index, (to, ramp)) in Points("-58,-56 56,-34 -52,4 -4,-92").Zip([Lemon, Teal, Pink, Lime]).Index())
            c.Flies((0, 14), to, 0.22 + 0.1 * index, 0.5, () => Note(c, ramp), turn: -to.X * 0.4);
    }

    private static void Note(Canvas c, Ramp ramp)
    {
        var heads = Ellipse(-8, 13, 10, 8).Turn(-18, (-8, 13)) + Ellipse(11, 9, 10, 8).Turn(-18, (11, 9));
        var stems = Segment((-4, 11), (-4, -14)).Stroke(4.4) + Segment((15, 7), (15, -18)).Stroke(4.4);
        c.Solid(heads + stems + Polygon("-6,-16 17,-21 17,-12 -6,-7"), Gloss(ramp));
    }

    private static void Guitar(Canvas c)
    {
        var body = Mirrored("0,-16 24,-12 32,6 26,28 40,52 41,78 24,96 0,100");
        // A darker copy, moved right and down, shows past the edge as the side of the guitar.
        c.Solid(body.Move(4, 3), Matte(Walnut).Flat(3));
        c.Solid(body, Gloss(Orange).Flat(6)).Inside(() =>
        {
            c.Halo(0, 50, 56, Lemon.Mid);
            c.Line(body.Grow(-3.4), Ivory.Mid, 2);
        });
        c.Fill(Star(0, 24, 20, 15, 14), Teal.Deep);
        c.Fill(Circle(0, 24, 13), Down("#14070C", Walnut.Deep));
        c.Both(() =>
        {
            c.Fill(Leaf((22, 78), (33, 54), 8).With(Leaf((22, 80), (4, 90), 8)), Moss.Deep);
            Marigold(c, 22, 78, 11, Ruby, Lemon);
            foreach (double y in new[] { -98, -89, -80 }) c.Bead((14, y), 3.4, Ivory);
        });
        c.Solid(Box(0, -32, 15, 90, 2), Matte(Walnut).Flat(2))
            .Inside(() => c.Line(All(Steps(9).Select(share => Segment((-8, share * 76 - 70), (8, share * 76 - 70)))), Gold.Mid, 1.2));
        c.Solid(Mirrored("0,-108! 11,-103! 10,-74! 0,-73"), Gloss(Pepper).Flat(3));
        c.Solid(Box(0, 60, 34, 8, 3), Gloss(Walnut));
        // The strings go on last, over hole, neck and bridge. They spread from 8 wide at the head
        // to 13 at the bridge, where y is 60.
        c.Line(All(Steps(4).Select(share => Segment((share * 8 - 4, -96), (share * 13 - 6.5, 60)))), Ivory.Tint, 0.8);
    }

    private static void Fireworks(Canvas c)
    {
        // The resting bursts shrink and fade when the action starts, which clears the sky for the
        // blooms that follow.
        c.Alive(Pulse(0.1, 0.6), (0, -42), () => c.Acts((0, -42), [Grows(-0.4).AtOnce(), Fades(0.7)], () =>
        {
            Burst(c, (-26, -66), 40, Pink);
            Burst(c, (28, -74), 34, Teal);
            Burst(c, (0, -40), 64, Gold);
        }));
        Bloom((0, -42), 66, Lemon, 0.22);
        Bloom((-34, -16), 34, Pink, 0.4);
        Bloom((34, -56), 34, Lime, 0.52);
        c.Acts((-30, 22), [Rises(12).After(0.1).Beating(4, 0.3)], () => c.At(-30, 22, () => Rocket(c, Teal, Lemon), 0.62, -14));
        c.Acts((32, 26), [Rises(12).After(0.14).Beating(4, 0.3)], () => c.At(32, 26, () => Rocket(c, Violet, Lime), 0.58, 16));
        // The large one takes off, and a new one comes up from below.
        c.Alive(Bob(4, 0.3), (0, -36), () => c.Plays((0, -34),
        [
            ("y", "0:0 0.06:-8 0.12:-9 0.28:190 0.31:-190 0.8:-190 1.02:6 1.12:0"),
            ("x", "0:0 0.12:-3 0.3:95 0.31:-95 0.8:-95 1.02:3 1.12:0"),
            ("turn", "0:0 0.04:4 0.08:-4 0.12:3 0.16:0"), ("show", "0:1 0.28:0 0.82:1"),
        ], () => c.At(0, -34, () => Rocket(c, Pepper, Lemon), 1, 28)));

        void Bloom(Point at, double radius, Ramp ramp, double moment)
        {
            // Key times are counted from moment. For 0.22 the bloom is hidden until 0.21, full
            // from 0.25 to 0.52 and gone at 0.72, while it grows from 0.15 to 1.4. A moment must
            // be above 0.01, or its first key would not come after the one at 0.
            string Time(double after) => Number(moment + after, 2);
            c.Flash(c.FreeName("bloom"), at, $"0:0 {Time(-0.01)}:0 {Time(0.03)}:1 {Time(0.3)}:1 {Time(0.5)}:0",
                $"0:0.15 {Time(0)}:0.15 {Time(0.18)}:1.15 {Time(0.5)}:1.4", () => Burst(c, at, radius, ramp));
        }
    }

    private static void Rocket(Canvas c, Ramp body, Ramp cap)
    {
        c.Solid(Box(-9, 56, 4.4, 70, 2), Matte(Sand));
        // The flame is drawn pointing up at its own origin and turned by 180, so it shoots down
        // from the tail. The body comes after it and hides its root.
        c.At(3, 28, () => c.Flame(0, 0, 44, Fire), turn: 180);
        var stripes = Union(Steps(4).Select(share => Segment((-22, share * 57 - 16), (22, share * 57 - 34)).Stroke(7.5)));
        c.Solid(Box(0, 4, 32, 56, 4), Gloss(body)).Mark(stripes, Snow);
        c.Solid(Mirrored("0,-56! 24,-20! 0,-15"), Gloss(cap));
    }

    private static void Burst(Canvas c, Point at, double radius, Ramp ramp)
    {
        c.Halo(at.X, at.Y, radius, ramp.Mid.Alpha(0.6));
        // Two rings of 18 rays, 20 degrees apart. The inner one is turned by 10, so its rays fall
        // between the outer ones.
        foreach (var (reach, shift, tone) in new[] { (0.9, 0, 0.62), (0.62, 10, 0.9) })
        {
            // ToArray keeps one random length for each ray. Without it the dots would draw new
            // lengths and no longer sit just past the tips. At radius 64 the farthest dot is
            // centred about 62 out.
            var ways = Enumerable.Range(0, 18).Select(ray =>
                Point.Polar(ray * 20 + shift, radius * reach * c.Dice.Between(0.88, 1))).ToArray();
            c.Fill(All(ways.Select(way => Polygon([at + way * 0.3, at + way + way.Across * 0.045, at + way - way.Across * 0.045]))),
                ramp.At(tone));
            c.Line(Dots(ways.Select(way => at + way * 1.08)), ramp.Tint, radius * 0.06);
        }
    }

    // One blows its top, and blue fire lifts its hat; the other laughs until sweets fall out of it.
    private static void Chili(Canvas c, Kind kind)
    {
        if (kind.Burns)
            c.Alive(Pulse(0.07, 0.3), (0, 40), () => c.Both(() =>
            {
                c.At(26, 44, () => c.Flame(0, 0, 84, GasFlame), turn: 10);
                c.At(32, -10, () => c.Flame(0, 0, 72, GasFlame), turn: 14);
            }));
        c.Solid(Taper("0,-42 3,-4 0,36 -16,66 -46,72", 66, 70, 50, 26, 0), Gloss(Pepper));
        if (!kind.Burns) c.Both(() => c.Solid(Smooth("0,12! 22,1 22,23"), Gloss(Lemon)));
        c.Both(() =>
        {
            c.Acts((14, -41), [Grows(0.22).Wound(0.8)], () => PaperEye(c, 14, -41, 11, Moss));
            c.Acts((14, -54), [Rises(6).Beating(3, 0.5)], () =>
                c.Fill(Taper(kind.Burns ? "2,-47 14,-54 28,-58" : "4,-55 15,-58 27,-52", 5, 6, 2), Coal.Ink));
        });
        c.Acts((0, -18), [Stretches(0.9).Wound(0.3).Beating(4, 0.3), Widens(0.3)], () =>
        {
            // The teeth are a plain white box, cut to the shape of the laugh by the clip.
            var laugh = Mirrored("0,-18 17,-18! 11,-4 0,0");
            c.Fill(laugh, Pepper.Ink);
            c.Inside(laugh, () => c.Fill(Box(0, -15, 40, 11), Colour.White));
        });
        c.Alive(Pulse(0.08, 0.4), (0, -24), () => c.Both(() => c.Acts((4, -24), [Turns(-20).Wound(0.6).Beating(4, 0.6)], () =>
            c.Solid(Taper("3,-24 18,-19 34,-19 45,-32", 10, 15, 9, 0), Gloss(Coal)))));
        // This fire must come before the hat, which then covers its foot. The upright flame is
        // last and tallest, in front of the two that lean.
        if (kind.Burns)
            c.Appears((0, -66), [Unfolds(0.1).Beating(4, 0.14)], () =>
            {
                c.Halo(0, -80, 34, GasFlame.Mid);
                foreach (var turn in new[] { -26, 26, 0 })
                    c.At(turn * 0.4, -62, () => c.Flame(0, 0, turn == 0 ? 52 : 44, GasFlame), turn: turn);
            });
        // The hat jumps by up to 30. Squeezing scaleX from 1 to 0.25 and back, twice, makes it
        // seem to spin about its upright axis. At 0.62 the hat is about 124 wide.
        c.Alive(Sway(5, 0.6), (0, -60), () => c.Plays((0, -70),
        [
            ("y", "0:0 0.14:-5 0.36:30 0.5:22 0.68:30 0.84:24 1.02:-4 1.12:0"), ("turn", "0:0 0.3:12 0.5:-12 0.7:12 0.9:-6 1.05:0"),
            ("scaleX", "0:1 0.2:1 0.32:0.25 0.44:1 0.56:0.25 0.68:1"),
        ], () => c.At(0, -66, () => Sombrero(c, Lemon.Shifted(-0.05), kind.Colour), 0.62, -5)));
        if (kind.Burns) return;
        // Index 0 to 3 reads Papers[1] to Papers[4], so Papers must hold at least five ramps. The
        // starts run from 0.24 to 0.48 in steps of 0.08.
        foreach (var (index, to) in Points("-52,26 52,18 -40,56 44,52").Index())
            c.Flies((0, -10), to, 0.24 + 0.08 * index, 0.56, () => c.At(0, 0, () => Sweet(c, Papers[index + 1]), 0.66), 24, 240);
    }

    /// <summary>Two hundred wide, the middle of its brim at the origin.</summary>
    private static void Sombrero(Canvas c, Ramp felt, Ramp trim)
    {
        // The far side of the brim goes first, then the crown, then the near side, so the crown
        // appears to stand in the hat's middle.
        c.Solid(Ellipse(0, -14, 96, 20), Matte(felt.Shifted(-0.2)));
        c.Solid(Mirrored("0,-68 16,-62 28,-34 38,-4! 0,2"), Matte(felt)).Mark(Taper("-40,-24 0,-18 40,-24", 14), trim);
        var edge = Curve("-92,-8 -50,4 0,8 50,4 92,-8");
        c.Solid(Mirrored("0,-6 50,-9 98,-21! 92,0 52,16 0,20"), Matte(felt)).Inside(() =>
        {
            // The offset alternates between -4.5 and 4.5 along the 21 points, which gives a zigzag
            // that follows the curve of the brim.
            var teeth = edge.Along(21).Select((on, index) => $"{on.At.X:0.#},{on.At.Y + (index % 2 * 2 - 1) * 4.5:0.#}!");
            c.Line(Curve(string.Join(' ', teeth)), trim.At(0.45), 4.4);
        });
    }

    private static void Sweet(Canvas c, Ramp ramp)
    {
        // One polygon makes both twisted ends: the edge from (27, 11) to (-27, -11) passes through
        // the origin, so the outline crosses itself there. The bead of radius 13 then covers the
        // crossing.
        var ends = Polygon("0,0 27,-11 24,0 27,11 -27,-11 -24,0 -27,11");
        c.Line(ends, ramp.Ink, 2);
        c.Fill(ends, Down(ramp.Tint, ramp.At(0.4)));
        c.Bead(default, 13, ramp);
        c.Line(Spiral(0, 0, 9, 1.2), "#FFFFFFB0", 2.4);
    }

    private static void Crest(Canvas c, Kind kind)
    {
        c.Finest = Rough;
        c.At(0, 30, () => Chili(c, kind), 1.1);
    }

    // What lies on the corners of a popup.
    private static void Basket(Canvas c, Kind kind)
    {
        // The burning kind draws its flame first, behind the pods, and returns before the flowers.
        if (kind.Burns)
        {
            c.Flame(18, 44, 104, GasFlame);
            c.At(30, 22, () => Pod(c, Lime), 1.3, -14);
            c.At(-6, 32, () => Pod(c, Pepper), 1.5, 50);
            return;
        }
        c.At(20, -16, () => Pod(c, Lime), 1.6, 12);
        Marigold(c, 34, 30, 22, kind.Paint, Lemon);
        Marigold(c, -4, 34, 28, Orange, Lemon);
    }
}
