using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>Lucky gold: New Year's night in a town of red lacquer, where everything means wealth.</summary>
public sealed partial class Prosper88Art() : SlotWorld("Prosper88")
{
    private static readonly Ramp Lacquer = new("#FF8A70", "#D01824", "#82081E", "#30020C");
    private static readonly Material Gilt = Metal(Gold), Enamel = Gloss(Lacquer);

    protected override ReelWindow Window => new(Above: 2);

    protected override WorldStyle Style { get; } = new()
    {
        Plate = Plates.Octagon,
        Pattern = CoinLattice,
        Typeface = Typeface.Slab,
        Band = Band.Tablet,
        RimLight = "#FFD9A0",
        OnRing = (c, _) =>
        {
            foreach (var at in Points("-46,-67 46,-67 72,-41 72,41 46,67 -46,67 -72,41 -72,-41")) c.Bead(at, 4.4, Crimson);
        },
    };

    protected override void Draw()
    {
        Rank("ace", "M-33 42V-16L-10-42H10L33-16V42M-33 12H33M-46 42H-33M33 42H46", Crimson.Shifted(0.05), Cloud);
        Rank("king", "M-44-42H-30V42H-44M-30 0H4L30-24V-42H42M4 0L30 24V42H42", Sky, Fan);
        Rank("queen", "M-20-42H20L36-26V20L20 36H-20L-36 20V-26ZM2 8V14L32 46H46", Pink, Knot, ornamentY: -32);
        Rank("jack", "M-12-42H38M18-42V26L2 42H-22L-38 26V8H-22", Moss, c => c.At(0, 0, () => Cracker(c, true), 1.15, 32));
        Rank("ten", "M-56-30L-42-42H-38V42M8-42H30L44-28V28L30 42H8L-6 28V-28Z", Violet, c => Tangerine(c, (0, 3), 17));
        Rank("nine", "M32 4H-16L-32-10V-28L-18-42H18L32-28V28L18 42H-28", Teal, c => c.At(0, 0, () => Gourd(c), 1, 14));
        High("coin", Moss.Shifted(-0.16), Coins, whole: true);
        High("gold", Navy, c => c.At(0, 4, () => Treasure(c)), whole: true);
        High("turtle", Pink.Shifted(-0.14), Turtle, whole: true);
        High("fish", Teal.Shifted(-0.12), Goldfish, whole: true);
        High("dragon", Crimson, Dragon);
        Special("wild", "WILD", Violet, c => c.At(0, -14, () => NumberCoin(c, "88", Violet), 0.94), Shape.Empty);
        Special("scatter", "SCATTER", Sky, Envelope);
        DrawPlace();
        DrawShows();
        Tile("prosper_88", "대박 88", Sunset, TileTown, TileCat);
    }

    /// <summary>Coins that overlap, as on brocade.</summary>
    private static void CoinLattice(Canvas c, Shape area, Colour colour) =>
        c.Line(Patterns.Repeat(area, 36, 18, Circle(0, 0, 18)), colour, 1.5);

    /// <summary>A rank as a seal cutter would write it: one even stroke of enamel, with a gold wire along its middle.</summary>
    private void Rank(string name, Shape stroke, Ramp ramp, Action<Canvas> ornament, double ornamentY = 30) => Symbol(name, c =>
    {
        c.Finest = 0.35;
        var line = stroke.Move(-4, -3);
        c.Layer("letter", (0, 46), () =>
        {
            c.Shadow(line.Stroke(30), 8);
            c.Lettering(line.Stroke(20), Gloss(ramp).Flat(6), Gilt, 4.2);
            c.Line(line.Move(0.5, 0.9), ramp.Ink.Alpha(0.5), 2.4);
            c.Line(line, Gold.Tint, 1.8);
        });
        Point place = (Math.Min(50, line.Right + 10), ornamentY);
        c.Layer("ornament", place, () => c.Apart(() => c.At(place, () => c.Lifted(() => ornament(c), 3.5))));
    });

    private static void Cloud(Canvas c) => c.Solid(
            Circle(-13, 3, 10) + Circle(0, -5, 13) + Circle(13, 3, 10) + Taper("-12,9 6,11 18,16 26,12", 10, 11, 6, 0), Gilt.Flat(4))
        .Engrave(All(Spiral(0, -4, 8), Spiral(-14, 4, 5.5), Spiral(14, 4, 5.5)));

    private static void Fan(Canvas c) => c.At(0, 16, () =>
    {
        var leaf = Circle(0, 0, 34) & Polygon("0,0 -44,-34 0,-60 44,-34");
        c.Solid(leaf, Enamel.Flat(2)).Mark(Circle(0, 0, 14), Gold).Mark(Circle(0, 0, 40) - Circle(0, 0, 30), Gold)
            .Engrave(All(Steps(7).Select(share => Segment(default, Point.Polar(-130 + 80 * share, 36)))), 1);
        c.Bead(default, 3, Gold);
    }, turn: 18);

    private static void Knot(Canvas c)
    {
        c.Tassel(0, 14, 22, Crimson);
        var loops = All(Circle(0, -15, 5), Circle(-16, 0, 5), Circle(16, 0, 5), Circle(-9, -8, 4), Circle(9, -8, 4), Circle(-9, 8, 4),
            Circle(9, 8, 4));
        c.Line(loops, Gold.Ink, 5.4);
        c.Line(loops, Gold.Mid, 3.2);
        c.Solid(Regular(0, 0, 13, 4), Enamel.Flat(3)).Engrave(Curves("-9,-4 4,9 | -4,-9 9,4 | 9,-4 -4,9 | 4,-9 -9,4"));
    }

    // Painted flat, for it hangs by the dozen.
    private static void Cracker(Canvas c, bool lit = false)
    {
        var tube = Box(0, 0, 15, 36, 3);
        c.Line(tube, Lacquer.Ink, 2);
        c.Fill(tube, Across(Crimson.Deep, Crimson.Tint.At(0.28), Crimson.Mid.At(0.5), Lacquer.At(0.2)));
        c.Fill(All(Box(0, -13, 15, 4), Box(0, 13, 15, 4), Regular(0, 0, 5, 4)), Across(Gold.Deep, Gold.Tint.At(0.3), Gold.Deep));
        if (!lit) return;
        c.Line(Curve("0,-18 2,-24 -2,-29"), Gold.Tint, 1.6);
        c.Glint(-2, -30, 9);
    }

    private static void Tangerine(Canvas c, Point at, double radius)
    {
        c.Solid(Ellipse(at.X, at.Y, radius, radius * 0.88), Gloss(Orange));
        c.Foliage(at - (0, radius * 0.7), at + new Point(1.2, -1.3) * radius, radius * 0.7, Moss, -2);
        c.Foliage(at - (0, radius * 0.7), at + new Point(-0.8, -1.3) * radius, radius * 0.55, Moss, 2);
    }

    private static void Gourd(Canvas c)
    {
        c.Solid(Box(0, -22, 6, 9, 2), Enamel);
        c.Solid(Circle(0, 11, 15) + Circle(0, -10, 10.5), Gilt);
        c.Solid(Box(0, -2, 17, 4.5, 2) + Leaf((4, -2), (20, 8), 6) + Leaf((4, -2), (21, -8), 6), Enamel);
    }

    /// <summary>A coin with a square hole, of radius 30.</summary>
    private static void Cash(Canvas c)
    {
        c.Solid(Circle(0, 0, 30) - Box(0, 0, 13, 13), Gilt.Flat(3.5));
        c.Fill(Circle(0, 0, 25) - Box(0, 0, 20, 20, 1), Slant(Gold.At(0.26), Gold.At(0.5)));
        c.Line(Circle(0, 0, 25).With(Box(0, 0, 20, 20, 1)), Gold.At(0.12), 0.9);
        Shape cloud = "M-3-16C-4-19-8-18-7-15C-6-12-1-13 0-15C1-13 6-12 7-15C8-18 4-19 3-16M-5-19Q-3-22 0-22.5Q3-22 5-19";
        var signs = All(cloud, cloud.Turn(90), cloud.Turn(180), cloud.Turn(270));
        c.Line(signs.Move(0.4, 0.8), Gold.At(0.1), 2.2);
        c.Line(signs, Gold.Tint, 1.7);
    }

    private static void Coins(Canvas c)
    {
        c.Finest = 0.3;
        c.Alive(Sway(7, 0.6), (0, 20), () => c.Tassel(0, 34, 38, Crimson));
        c.Line(Ellipse(0, -63, 8, 9), Lacquer.Ink, 6);
        c.Line(Ellipse(0, -63, 8, 9), Crimson.Mid, 3.8);
        c.Both(() => c.At(30, 18, () => Cash(c), 1.1, -30));
        c.At(0, -28, () => Cash(c), 1.12);
        foreach (var hole in Points("0,-27 -29,17 29,17")) c.Solid(Taper(Segment((0, 2), hole), 7, 6), Satin(Crimson));
        c.Solid(Regular(0, 2, 11, 4).Rounded(2), Satin(Crimson), Curves("-5,-3 5,7 | 5,-3 -5,7"));
        c.Glint(-20, -50, 11);
    }

    /// <summary>An ingot like a boat, 124 wide.</summary>
    private static void Ingot(Canvas c)
    {
        c.Solid(Mirrored("0,-20 32,-21 62,-28! 40,2 0,14"), Gloss(Gold.Shifted(-0.2)).Sunk());
        c.Solid(Ellipse(0, -13, 28, 29), Gilt);
        c.Solid(Mirrored("0,5 32,-2 62,-28! 57,2 40,32 0,42"), Gilt).Engrave(Curve("-52,-8 -30,8 0,14 30,8 52,-8"), 1.8);
    }

    private static void Treasure(Canvas c)
    {
        c.Finest = 0.3;
        c.Alive(Flicker(0.6, 0.6), (0, -10), () => c.Rays(0, -14, 66, Gold.Tint.Alpha(0.7), 12));
        c.Heap(Ellipse(0, 44, 46, 10), 11, Piece.Coin);
        c.At(0, -10, () =>
        {
            Ingot(c);
            c.Gem(Regular(0, 27, 9, 4), Ruby, Gilt);
            c.Both(() => c.Line(Spiral(22, 23, 6), Gold.At(0.16), 1.4));
        }, 1.08);
        c.Glints("-14,-44 60,-38");
    }

    private static void NumberCoin(Canvas c, string number, Ramp enamel)
    {
        c.Finest = Math.Max(c.Finest, 0.35);
        c.Coin(enamel, Gilt);
        c.Alive(Pulse(0.06, 0.6), default, () =>
            c.Lettering(Typeface.Slab.Write(number, 52).Fit(100, 60).Move(0, -1), Gloss(Gold).Flat(3), Gloss(enamel.Shifted(-0.2)), 3.6));
    }

    private static void Envelope(Canvas c) => c.At(0, -8, () =>
    {
        c.Finest = Math.Max(c.Finest, 0.3);
        c.Solid(Mirrored("0,-68 24,-58 38,-40! 0,-36").Rounded(2), Satin(Lacquer.Shifted(-0.1)).Flat(3));
        c.Alive(Bob(4, 0.6), (0, -40), () =>
        {
            foreach (var at in Points("-20,-44 21,-45 0,-52")) c.At(at, () => Cash(c), 0.56, at.X);
        });
        var packet = Polygon("-39,-42 0,-28 39,-42 39,58 -39,58").Rounded(3);
        c.Solid(packet, Enamel.Flat(5) with { Ramp = Crimson }).Inside(() => c.Patterned(packet, CoinLattice, Gold.Mid.Alpha(0.25), 0.5));
        c.Line(packet.Grow(-4.5), Gold.Mid, 1.8);
        c.Solid(Regular(0, 7, 29, 4).Rounded(2), Gilt.Flat(3));
        c.Fill(Riches.Emblem.Scale(0.2).Move(0, 7), Lacquer.Mid);
    }, 1.06, -8);
}
