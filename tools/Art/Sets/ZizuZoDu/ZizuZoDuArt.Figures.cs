using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The four high symbols and the book.</content>
public sealed partial class ZizuZoDuArt
{
    private static readonly Ramp GoldSkin = new("#FFF6C4", "#FBC63E", "#CF7A14", "#5A2600");

    private static void Mask(Canvas c)
    {
        Collar(c, (0, 16), 62);
        var stripes = All(Enumerable.Range(0, 8).Select(index => -83 + index * 14.5).Select(angle =>
            Polygon([(0, -2), Point.Polar(angle, 100) + (0, -2), Point.Polar(angle + 7.4, 100) + (0, -2)])));
        var folds = Curves("30,-50 31,-20 30,16 | -30,-50 -31,-20 -30,16");
        c.Solid(Mirrored("0,-68 22,-65 38,-53 49,-29 61,6 62,18! 40,27! 0,22"), Gloss(Gold), folds)
            .Mark(stripes.With(stripes.Flip()), Lapis)
            .Shade(Ellipse(0, 6, 33, 30), 0.8, 4);
        c.Solid(Box(0, 26, 30, 20, 6), Matte(GoldSkin.Shifted(-0.2)));
        c.Both(() =>
        {
            c.Solid(Smooth("23,12! 43,22! 40,48 37,78! 19,78! 19,44"), Gloss(Gold).Flat(6))
                .Mark(All(Steps(6).Select(share => Box(30, 26 + share * 46, 40, 4.6))), Lapis);
            c.Solid(Smooth("25,-15 31,-19 34,-11 31,1 26,5"), Gloss(GoldSkin)).Shade(Ellipse(30, -9, 1.4, 5), 0.7, 0.8);
        });
        c.Solid(Mirrored("0,27 6,27! 7,44 8,58! 0,61"), Gloss(Lapis))
            .Inside(() => c.Line(All(Steps(6).Select(share => ((Shape)"M-8 0L0 4L8 0").Move(0, 31 + share * 24))), Gold.Mid, 1.2));
        c.Solid(Mirrored("0,-40 25,-36! 27,-14 24,7 13,26 0,32"), Gloss(GoldSkin.Shifted(0.05)) with { Shine = 0.4 })
            .Shade(Ellipse(12, -15, 10, 5).Both(), 0.3, 2)
            .Light(Ellipse(-14, 1, 6, 5), 0.7, 2.4)
            .Shade(Taper("5,-14 5,-4 7,4", 1, 4), 0.5, 1.2);
        c.Solid(Mirrored("0,-18 2.4,-14 3.4,-2 6.6,4 4,7 0,8"), Gloss(GoldSkin).Edged(0) with { Shine = 0.5 });
        c.Both(() =>
        {
            Shape eye = "M5.5-10Q12-18 21-12Q13-6.5 5.5-10Z";
            c.Fill(eye, Ivory.Tint);
            c.Inside(eye, () => c.Fill(Circle(13, -12.4, 3.7), Onyx.Ink));
            c.Line(eye, Lapis.Deep, 1.8);
            c.Fill(Taper("20,-12 27,-12.6", 2.6, 1.6), Lapis.Deep);
            c.Fill(Taper("4.6,-19.6 12,-23 20,-21.6 26.6,-19", 2.4, 3, 1.6), Lapis.At(0.42));
            c.Fill(Sliver((1.8, 6.6), (5.4, 5.2), 1.2), GoldSkin.Ink);
        });
        c.Line(Dots(Points("-14.2,-13.4 11.8,-13.4")), Colour.White, 1.8);
        c.Solid(Mirrored("0,13! 3,12 10,15.4! 5,20 0,21"), Gloss(GoldSkin.Shifted(-0.18)).Edged(0.4));
        c.Fill(Taper("-10.6,15 -4,16 0,16.4 4,16 10.6,15", 0.4, 1.3, 0.4), GoldSkin.Ink);
        c.Solid(Taper("-27,-31 0,-36 27,-31", 7), Metal(Gold));
        c.Alive(Pulse(0.1, 0.6), (0, -36), () => c.At(0, -53, () => Cobra(c), 0.8));
    }

    private static void Falcon(Canvas c)
    {
        Ramp slate = new("#C8A27C", "#7A4E34", "#46281C", "#1C0C0A");
        c.Alive(Pulse(0.07, 0.6), (12, -52), () =>
        {
            c.Solid(Circle(12, -52, 23), Metal(Gold).Flat(3));
            c.Solid(Circle(12, -52, 18.6), Glass(Carnelian));
        });
        c.Fur(new((-30, -16), 8, 3.4, "0,-40 30,-30  20,0 32,30  -24,14 -24,40"), () =>
            c.Solid(Smooth("-38,-26 -22,-42 6,-46 30,-34 38,-6 40,28! -31,28! -30,10 -38,-6"), Matte(slate))
                .Mark(Smooth("-44,-8 -20,-12 6,-10 16,10 10,40 14,74 -50,74"), Ivory, 1.5));
        c.Inside(Smooth("-33,22! 44,22! 66,80! -58,80! -46,46"), () => Collar(c, (0, 12), 66));
        c.Fur(new((-30, -16), 10, 4.6, "-20,14 -18,40  10,10 16,40") { Feathered = true }, () =>
            c.Solid(Smooth("-31,14! 0,14 18,12! 14,28 -6,33 -28,28"), Matte(Ivory)));
        c.Solid(Smooth("12,-38! 32,-34 46,-6 54,30 56,76! 24,76! 22,30 20,-6"), Gloss(Lapis).Flat(9))
            .Mark(All(Steps(9).Select(share => Box(36, -26 + share * 96, 70, 4).Turn(-10, (36, -26 + share * 96)))), Gold);
        c.Fill(Taper("-17,-14 -14,0 -17,19", 13, 11, 0), slate.At(0.1));
        c.Fill(Taper("-10,-12 0,0 11,2 14,-5", 4, 4, 0), slate.At(0.1));
        c.Alive(Sway(6, 0.6), (-28, -4), () => c.Solid(Smooth("-26,-5! -50,-6! -48,2 -36,3"), Gloss(Iron)));
        c.Solid(Smooth("-36,-27! -52,-23 -62,-10 -59,9! -53,-3! -44,-5 -25,-4! -33,-13"), Gloss(Iron.Shifted(0.08)))
            .Mark(Smooth("-34,-32 -47,-26 -43,-12 -42,0 -20,2"), Gold);
        c.Fill(Ellipse(-41, -19, 2.2, 1.6), Gold.Ink);
        c.Fill(Circle(-15, -20, 11.4), Gold.Mid);
        c.At(-15, -20, () => c.Eye(0, 0, 8, Fire, frown: 0.5, lid: slate));
        c.Fill(Taper("-32,-21 -18,-29 0,-31 10,-27", 0, 6, 4, 0), slate.Ink);
    }

    private static void Cat(Canvas c)
    {
        var stone = Gloss(Onyx) with { Shine = 0.4, Rim = 0.7 };
        c.Solid(Mirrored("0,0 22,4 25,30 44,54 52,80! 0,80"), stone);
        c.Inside(Mirrored("0,20 26,20! 27,30 46,54 54,80! 0,80"), () => Collar(c, (0, 12), 54));
        c.Both(() => c.Alive(Sway(4, 0.6), (24, -32), () =>
        {
            c.Solid(Smooth("8,-38! 22,-60 39,-77! 44,-50 38,-20!"), stone);
            c.Solid(Smooth("17,-39! 26,-54 36,-66! 38,-48 35,-30!"), Metal(Gold).Sunk().Edged(0));
        }));
        c.Ring(Circle(44, -21, 8), Metal(Gold), 3.2);
        c.Solid(Mirrored("0,-45 22,-41 37,-24 39,-6 28,13 12,26 0,29"), stone, Curves("-7,-18 -7,-4 -10,8 | 7,-18 7,-4 10,8"))
            .Light(Ellipse(24, 2, 8, 4).Both(), 0.25, 3);
        c.Solid(Ellipse(0, 22, 8, 6), stone.Edged(0) with { Shine = 0 });
        c.Solid(Ellipse(8, 14, 10, 8).Both(), Matte(Onyx.Shifted(0.1)).Edged(0));
        c.Both(() =>
        {
            c.Fill(Taper("7,-6 12,-18 25,-22 37,-22", 1, 3.4, 3, 0), Gold.Mid);
            c.Fill(Taper("7,-6 18,-3 28,-11 33,-21", 1, 2.4, 2, 0), Gold.At(0.5));
            c.Eye(18.5, -12, 7.6, Jade, frown: 0.7, slit: true, lid: Onyx);
            c.Fill(Taper("0,12 1,18 8,21 15,18", 1.6, 1.8, 0), Onyx.Ink);
            foreach (var whisker in new[] { "12,12 28,10 47,14", "12,15 28,17 44,24" }) c.Fill(Taper(whisker, 1.3, 1, 0), Gold.Tint);
        });
        c.Solid(Mirrored("0,5 6,5 6,8 0,13!"), Metal(RoseGold).Edged(0.6));
        c.Gem(Polygon("0,-41 6,-32 0,-22 -6,-32"), Teal, Metal(Gold));
    }

    private static void Scarab(Canvas c)
    {
        var shell = Gloss(Teal) with { Sheen = _ => Slant("#D8FF8A70", "#22CFC800 0.45", "#2450D090") };
        c.Both(() => c.Alive(Sway(5, 0.6), (16, 8), () => InlaidWing(c, Curve("16,8 34,-6 43,-26 41,-48"), 58, -42, 30, 9)));
        c.Solid(Circle(0, -48, 19), Metal(Gold).Flat(3));
        c.Solid(Circle(0, -48, 14.6), Glass(Carnelian));
        c.Both(() =>
        {
            c.Solid(Taper("14,-6 27,-18! 25,-32 17,-40", 6, 5, 3), Metal(Gold));
            c.Solid(Taper("18,34 35,42! 31,55 19,61", 7, 5, 3), Metal(Gold));
        });
        c.Solid(Ellipse(0, -18, 13, 10) + Star(0, -21, 12, 8, 9), Metal(Gold));
        c.Solid(Mirrored("0,6 24,8! 27,26 18,48 0,57").Grow(2.4), Metal(Gold).Flat(2));
        c.Both(() => c.Solid(Smooth("1.2,13! 23,10! 26,26 17,47 1.2,55!"), shell.Edged(0.5))
            .Engrave(Curves("9,17 10,32 7,48 | 17,16 18,30 14,43"), 0.9));
        c.Solid(Mirrored("0,-14 16,-12 24,-2 23,7! 0,11").Grow(2), Metal(Gold).Flat(2));
        c.Solid(Mirrored("0,-14 16,-12 24,-2 23,7! 0,11"), shell.Edged(0.5));
        c.Both(() => c.Bead((9, -21), 2.6, Ruby));
    }

    // The cover of the book, 88 x 104.
    private static void Cover(Canvas c)
    {
        var cover = Box(0, 0, 88, 104, 5);
        c.Solid(cover, Gloss(Carnelian.Shifted(-0.16)).Flat(4) with { Shine = 0.2 });
        c.Solid(Box(-39, 0, 11, 104, 4), Gloss(Lapis)).Mark(All(Steps(4).Select(share => Box(-39, share * 78 - 39, 14, 5))), Gold);
        c.Ring(Box(5, 0, 64, 88, 3), Metal(Gold), 4.4);
        Inlay(c, Box(5, 0, 64, 88, 3), 2.2);
        c.Corners(Box(5, 0, 76, 102), 0, () => c.Solid(Polygon("-2,-2 19,-2 -2,19").Rounded(1.5), Metal(Gold).Flat(2.4)));
        c.At(5, 0, () => SunEye(c), 1.3);
    }

    private static void ClosedBook(Canvas c)
    {
        c.Solid(Box(7, 6, 90, 104, 5), Matte(Carnelian.Shifted(-0.3)).Flat(2));
        c.Solid(Box(5, 3.4, 88, 100, 2), Matte(Papyrus).Flat(2)).Engrave(Curves("46,-44 46,52 | -36,52 46,52"), 0.7);
        Cover(c);
        c.Solid(Box(46, 0, 13, 15, 3), Metal(Gold).Flat(2));
        c.Bead((46, 0), 3.2, Teal);
    }

    // It is wild too, and says so on a tab.
    private void WildBook(Canvas c)
    {
        c.Alive(Sway(3, 0.6), (0, 30), () => c.At(-2, -14, () => ClosedBook(c), 1.04, -7));
        c.Apart(() => c.At(0, -63, () =>
        {
            c.Solid(Box(0, 0, 76, 23, 10), Gloss(Violet.Shifted(-0.2)).Flat(3));
            c.Ring(Box(0, 0, 76, 23, 10), Style.Trim, 2.6);
            c.Word(Style.Typeface.Write("WILD", 14, 0.4), Gold, Violet.Ink);
        }));
    }
}
