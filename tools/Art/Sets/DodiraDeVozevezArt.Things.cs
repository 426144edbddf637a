using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The instruments, the fireworks and the chili.</content>
public sealed partial class DodiraDeVozevezArt
{
    private static void Maracas(Canvas c)
    {
        Streamers(c, (0, 40), 90, 52);
        c.Alive(Sway(7, 0.3), (0, 34), () => c.At(0, 34, () => Maraca(c, Pepper, Lemon), turn: -21));
        c.Alive(Sway(-7, 0.3), (0, 34), () => c.At(0, 34, () => Maraca(c, Lemon, Violet), turn: 21));
        Marigold(c, 0, 34, 15, Pink, Lemon);
    }

    // It stands upright, held at the origin.
    private static void Maraca(Canvas c, Ramp body, Ramp band)
    {
        c.Solid(Taper("0,-50 0,56", 13, 9, 12, 15), Gloss(Sand)).Mark(Box(0, 40, 30, 5).With(Box(0, 49, 30, 3)), body);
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

    private static void Guitar(Canvas c)
    {
        var body = Mirrored("0,-16 24,-12 32,6 26,28 40,52 41,78 24,96 0,100");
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
        c.Line(All(Steps(4).Select(share => Segment((share * 8 - 4, -96), (share * 13 - 6.5, 60)))), Ivory.Tint, 0.8);
    }

    private static void Fireworks(Canvas c)
    {
        c.Alive(Pulse(0.1, 0.6), (0, -42), () =>
        {
            Burst(c, (-26, -66), 40, Pink);
            Burst(c, (28, -74), 34, Teal);
            Burst(c, (0, -40), 64, Gold);
        });
        c.At(-30, 22, () => Rocket(c, Teal, Lemon), 0.62, -14);
        c.At(32, 26, () => Rocket(c, Violet, Lime), 0.58, 16);
        c.Alive(Bob(4, 0.3), (0, -36), () => c.At(0, -34, () => Rocket(c, Pepper, Lemon), 1, 28));
    }

    private static void Rocket(Canvas c, Ramp body, Ramp cap)
    {
        c.Solid(Box(-9, 56, 4.4, 70, 2), Matte(Sand));
        c.At(3, 28, () => c.Flame(0, 0, 44, Fire), turn: 180);
        var stripes = Union(Steps(4).Select(share => Segment((-22, share * 57 - 16), (22, share * 57 - 34)).Stroke(7.5)));
        c.Solid(Box(0, 4, 32, 56, 4), Gloss(body)).Mark(stripes, Snow);
        c.Solid(Mirrored("0,-56! 24,-20! 0,-15"), Gloss(cap));
    }

    private static void Burst(Canvas c, Point at, double radius, Ramp ramp)
    {
        c.Halo(at.X, at.Y, radius, ramp.Mid.Alpha(0.6));
        foreach (var (reach, shift, tone) in new[] { (0.9, 0, 0.62), (0.62, 10, 0.9) })
        {
            var ways = Enumerable.Range(0, 18).Select(ray =>
                Point.Polar(ray * 20 + shift, radius * reach * c.Dice.Between(0.88, 1))).ToArray();
            c.Fill(All(ways.Select(way => Polygon([at + way * 0.3, at + way + way.Across * 0.045, at + way - way.Across * 0.045]))),
                ramp.At(tone));
            c.Line(Dots(ways.Select(way => at + way * 1.08)), ramp.Tint, radius * 0.06);
        }
    }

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
            PaperEye(c, 14, -41, 11, Moss);
            c.Fill(Taper(kind.Burns ? "2,-47 14,-54 28,-58" : "4,-55 15,-58 27,-52", 5, 6, 2), Coal.Ink);
        });
        var laugh = Mirrored("0,-18 17,-18! 11,-4 0,0");
        c.Fill(laugh, Pepper.Ink);
        c.Inside(laugh, () => c.Fill(Box(0, -15, 40, 11), Colour.White));
        c.Alive(Pulse(0.08, 0.4), (0, -24), () => c.Both(() => c.Solid(Taper("3,-24 18,-19 34,-19 45,-32", 10, 15, 9, 0), Gloss(Coal))));
        c.Alive(Sway(5, 0.6), (0, -60), () => c.At(0, -66, () => Sombrero(c, Lemon.Shifted(-0.05), kind.Colour), 0.62, -5));
    }

    /// <summary>Two hundred wide, the middle of its brim at the origin.</summary>
    private static void Sombrero(Canvas c, Ramp felt, Ramp trim)
    {
        c.Solid(Ellipse(0, -14, 96, 20), Matte(felt.Shifted(-0.2)));
        c.Solid(Mirrored("0,-68 16,-62 28,-34 38,-4! 0,2"), Matte(felt)).Mark(Taper("-40,-24 0,-18 40,-24", 14), trim);
        var edge = Curve("-92,-8 -50,4 0,8 50,4 92,-8");
        c.Solid(Mirrored("0,-6 50,-9 98,-21! 92,0 52,16 0,20"), Matte(felt)).Inside(() =>
        {
            var teeth = edge.Along(21).Select((on, index) => $"{on.At.X:0.#},{on.At.Y + (index % 2 * 2 - 1) * 4.5:0.#}!");
            c.Line(Curve(string.Join(' ', teeth)), trim.At(0.45), 4.4);
        });
    }

    private static void Sweet(Canvas c, Ramp ramp)
    {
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
