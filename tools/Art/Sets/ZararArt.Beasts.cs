using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>What lives in the jungle, each round the origin.</content>
public sealed partial class ZararArt
{
    private static readonly Ramp Pelt = new("#FFF0B8", "#F4AC38", "#B4601A", "#3C1A08");
    private static readonly Ramp Scarlet = new("#FFB8A0", "#F0342C", "#A8101E", "#40060E");
    private static readonly Ramp Lime = new("#F0FFB0", "#86DC30", "#2C8C2C", "#0A3418");

    // It snarls; its lower jaw is a layer.
    private static void Jaguar(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.5);
        c.Layer("roar", (0, 20), hidden: true, draw: () => c.Rays(0, 10, 76, Citrine.Tint));
        c.Solid(Mirrored("0,0 42,10 60,76! 0,76"), Matte(Pelt.Shifted(-0.14))).Mark(Ellipse(0, 70, 20, 24), Ivory, 4);
        c.Both(() =>
        {
            foreach (var at in Points("42,48 32,62 50,62")) Rosette(c, at, 5);
            c.Alive(Sway(7, 0.6), (34, -38), () =>
                c.Solid(Smooth("22,-50 34,-68 52,-68 58,-50 46,-28"), Matte(Coal.Shifted(0.1)))
                    .Mark(Smooth("31,-46 39,-61 50,-61 51,-48 44,-36"), Ivory, 1.4).Shade(Ellipse(41, -47, 4, 8), 0.8, 2));
        });
        c.Fur(new((0, 6), 5, 2.4), () => c.Solid(Mirrored("0,-56 28,-52 48,-30 55,0 44,28 20,44 0,46"), Matte(Pelt))
            .Mark(Ellipse(22, -16, 15, 10).Both(), Ivory, 2)
            .Mark(Ellipse(34, 24, 16, 11).Both(), Ivory, 3));
        c.Both(() =>
        {
            foreach (var at in Points("42,-12 44,3 33,6 36,-33")) Rosette(c, at, 4.4);
            foreach (var (x, y) in Points("5,-48 14,-45 24,-43 7,-38 17,-35 4,-29 27,-35 38,17 30,18"))
                c.Fill(Ellipse(x, y, 2.2, 2.9), Pelt.Ink);
        });
        c.Solid(Mirrored("0,14 19,18 18,40 0,48"), Matte(Crimson.Shifted(-0.4)).Sunk());
        c.Layer("jaw", (0, 30), () =>
        {
            c.Solid(Ellipse(0, 39, 9, 7), Gloss(Pink).Edged(0.4));
            c.Both(() => c.Solid(Polygon("8,46 15,43 12,33"), Gloss(Snow).Edged(0.5)));
            c.Solid(Mirrored("0,45 12,44 20,38! 17,52 0,58"), Matte(Ivory).Edged(0.7));
        });
        c.Both(() =>
        {
            c.Solid(Taper("15,20 16,30 14,40", 8, 6, 0), Gloss(Snow).Edged(0.5));
            c.Solid(Smooth("0,7! 14,4 25,13 21,24 8,23 0,19!"), Matte(Ivory).Edged(0.5));
            c.Line(Dots([(11, 14), (17, 13), (13, 18), (19, 17)]), Pelt.Ink, 1.8);
        });
        c.Solid(Mirrored("0,-22 7,-16 12,2 0,6"), Matte(Pelt.Shifted(0.05)).Edged(0) with { Casts = 0.2 });
        c.Solid(Mirrored("0,1 12,1! 9,8 0,14!"), Gloss("#B85050") with { Shine = 0.4 });
        c.Both(() =>
        {
            c.Fill(Taper("11,-11 22,-22 38,-24", 4, 6, 0), Pelt.Ink);
            c.Eye(22, -16, 7.4, Lime, frown: 1, lid: Pelt);
            c.Fill(All(Sliver((20, 14), (64, 8), 1, -3), Sliver((20, 17), (66, 20), 1, -3), Sliver((19, 20), (58, 32), 1, -2)),
                Colour.White);
        });
    }

    private static void Rosette(Canvas c, Point at, double radius)
    {
        c.Fill(Circle(at, radius), Pelt.Deep);
        c.Line(All(new[] { 0, 120, 240 }.Select(from => Arc(at.X, at.Y, radius, from + at.Y * 9, from + at.Y * 9 + 72))), Pelt.Ink, 2.6);
    }

    // A macaw in profile, looking left.
    private static void Parrot(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.5);
        c.Alive(Sway(8, 0.6), (10, -46), () =>
        {
            foreach (var tip in Points("44,-52 34,-68 16,-76")) c.Solid(Leaf((2, -44), tip, 14, -4), Matte(Scarlet));
        });
        c.Fur(new((-24, -24), 9, 4, "20,-30 34,0  10,20 14,50") { Feathered = true }, () =>
            c.Solid(Smooth("-30,-42 -8,-58 22,-50 38,-20 48,24 56,76! -24,76! -24,34 -18,6"), Matte(Scarlet)));
        foreach (var (y, ramp) in new[] { (46.0, Navy.Shifted(0.14)), (30, Green), (14, Citrine) })
            foreach (int x in new[] { 54, 42, 30, 18 })
                c.Solid(Leaf((x - 4, y + Math.Abs(x - 38) * 0.3), (x + 8, y + 36), 15), Matte(ramp).Edged(0.6));
        c.Solid(Smooth("-30,-38 -10,-42 6,-30 2,-8 -14,4 -26,-8"), Matte(Snow).Edged(0.4))
            .Inside(() => c.Line(Curves("-20,-16 -8,-14 2,-19 | -18,-9 -8,-7 0,-11"), Scarlet.Mid, 1.3));
        c.Alive(Sway(-7, 0.6), (-20, -10), () => c.Solid(Smooth("-22,-16! -44,-6! -38,8 -24,11 -14,2"), Gloss(Coal)));
        c.Solid(Smooth("-27,-43! -48,-40 -62,-20 -59,2 -49,14! -48,-4 -38,-12 -21,-15! -27,-28"), Gloss(Ivory))
            .Mark(Circle(-50, 14, 13) + Ellipse(-26, -14, 14, 6), Coal, 2);
        c.Eye(-9, -28, 6.2, Citrine, frown: 0.2, lid: Snow);
    }

    // A tree frog with red eyes, on a leaf.
    private static void Frog(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.5);
        c.Solid(Leaf((-64, 50), (66, 46), 28), Gloss(Green.Shifted(-0.16)), Curve("-60,50 60,46"));
        c.Both(() =>
        {
            c.Solid(Taper("22,32 50,4 54,18 44,40", 24, 20, 14, 9), Gloss(Lime.Shifted(-0.12))).Mark(Ellipse(40, 28, 7, 14), Sky, 2);
            Toes(c, (46, 40), 20);
        });
        c.Solid(Ellipse(0, 16, 32, 31), Gloss(Lime)).Mark(Ellipse(0, 20, 19, 27), Ivory, 2.4);
        c.Both(() =>
        {
            c.Solid(Taper("26,4 32,24 20,44", 13, 10, 8), Gloss(Lime));
            Toes(c, (19, 44), 90);
        });
        c.Alive(Pulse(0.14, 0.6), (0, -6), () => c.Solid(Ellipse(0, 0, 22, 14), Gloss(Ivory).Edged(0.4)));
        c.Solid(Mirrored("0,-44 24,-44 44,-26 40,-10 20,-2 0,0"), Gloss(Lime)).Engrave(Curve("-38,-19 -20,-10 0,-8 20,-10 38,-19"), 2);
        c.Both(() =>
        {
            c.Solid(Circle(29, -46, 18), Gloss(Lime));
            c.Solid(Circle(30, -45, 14), Gloss(Scarlet));
            c.Fill(Ellipse(30, -45, 3.8, 10), Coal.Ink);
            c.Fill(Circle(6, -22, 1.6), Lime.Ink);
        });
        foreach (int x in new[] { -35, 25 }) c.Fill(Circle(x, -51, 3), Colour.White);
    }

    private static void Toes(Canvas c, Point root, double direction) => c.Solid(
        Union(new[] { -55, 0, 55 }.Select(turn => root + Point.Polar(direction + turn, 13))
            .Select(tip => Taper(Segment(root, tip), 6, 4) + Circle(tip, 4.2))),
        Gloss(Orange).Edged(0.7));

    // Coiled, with its head raised to the left.
    private static void Serpent(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.5);
        var skin = Scales(Teal.Shifted(-0.06), 7);
        c.Solid(Taper("30,40 54,24 58,4 50,-6", 18, 12, 7, 0), skin);
        c.Solid(Ellipse(0, 44, 54, 16), skin).Mark(Ellipse(0, 60, 50, 9), Citrine, 1);
        c.Solid(Ellipse(-2, 27, 43, 14), skin).Mark(Ellipse(-2, 41, 38, 7), Citrine, 1);
        c.Alive(Sway(4, 1.2), (-4, 22), () =>
        {
            foreach (int turn in new[] { 10, -20, -50, -80 })
                c.Solid(Leaf((6, -40), (6, -40) + Point.Polar(turn, 42), 16), Gloss(turn % 20 == 0 ? Violet : Citrine));
            c.Solid(Taper("-14,24 -2,6 20,-12 20,-36 0,-44", 24, 24, 23, 22), skin)
                .Mark(Taper("-24,20 -10,0 10,-14 10,-30", 11), Citrine, 1);
            c.Fill(Polygon("-44,-42 -8,-38 -38,-18"), Crimson.Deep);
            c.Fill(Union([Taper("-24,-31 -44,-27 -56,-29", 3.4, 2.4), Taper("-55,-29 -65,-35", 2.4, 0), Taper("-55,-29 -65,-25", 2.4, 0)]),
                Pink.Tint);
            c.Solid(Taper("0,-36 -20,-24 -40,-16", 18, 11, 6), Gloss(Citrine));
            c.Solid(Taper("-42,-42 -42,-34 -39,-27", 5, 4, 0), Gloss(Snow).Edged(0.5));
            c.Solid(Smooth("12,-44 2,-60 -20,-62 -44,-54 -52,-44 -40,-39 -14,-36 4,-32"), Gloss(Teal.Shifted(-0.06)));
            c.Eye(-19, -51, 6, Citrine, frown: 1, slit: true, lid: Teal);
        });
    }

    // Of jade, under a fan of golden feathers.
    private static void Mask(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.6);
        c.Alive(Pulse(0.05, 1.2), (0, -14), () =>
        {
            foreach (int turn in new[] { -76, 76, -57, 57, -38, 38, -19, 19, 0 })
                c.Solid(Leaf((0, -10), (0, -10) + Point.Polar(turn - 90, 66), 21), turn % 2 == 0 ? Metal(Gold) : Gloss(Teal));
        });
        c.Both(() =>
        {
            c.Solid(Polygon("38,22 48,22 52,44 43,52 36,44"), Metal(Gold).Flat(3));
            c.Solid(Circle(42, 12, 13), Metal(Gold));
            c.Bead((42, 12), 6, Crimson);
        });
        c.Solid(Mirrored("0,-32 33,-30! 37,6 29,42 14,58 0,60"), Gloss(Jade.Shifted(-0.06)))
            .Engrave(Curves("20,14 34,10 | 20,22 32,22").Both(), 1.4);
        c.Solid(Box(0, -28, 76, 15, 3), Metal(Gold).Flat(4));
        c.Gem(Regular(0, -29, 10, 4), Crimson, Metal(Gold));
        c.Both(() =>
        {
            c.Solid(Leaf((7, 0), (32, -5), 14), Gloss(Ivory));
            c.Bead((19, -2.6), 5, Coal);
            c.Solid(Taper("4,-7 18,-13 34,-13", 7, 7, 3), Gloss(Jade.Shifted(-0.24)));
        });
        c.Solid(Mirrored("0,-12 4,-10 6,12 12,21 0,26"), Gloss(Jade));
        c.Solid(Box(0, 39, 36, 18, 8), Metal(Gold));
        c.Fill(Box(0, 39, 27, 10, 4), Jade.Ink);
        c.Fill(All(new[] { -9, -3, 3, 9 }.Select(x => Box(x, 37, 5, 6, 1))), Ivory.Tint);
    }
}
