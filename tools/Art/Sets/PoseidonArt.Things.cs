using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The creatures and treasures of the hall, each round the origin.</content>
public sealed partial class PoseidonArt
{
    private static readonly Ramp Horn = new("#E8D27A", "#8C7A2A", "#4A4418", "#1A1A08");
    private static readonly Material Fin = Satin(Coral) with { Shine = 0.3 };

    /// <summary>A fan of ribs whose hinge lies below.</summary>
    private static void Scallop(Canvas c, double radius, Ramp ramp) => c.At(0, 0, () =>
    {
        Point hinge = (0, 36);
        Point[] tips = [.. Steps(7).Select(share => new Point(0, 4) + Point.Polar(-176 + 172 * share, 37))];
        c.Solid(Polygon("-22,30 22,30 18,44 -18,44").Rounded(3), Gloss(ramp.Shifted(-0.12)));
        c.Solid(Union([Polygon([hinge + (0, 6), .. tips]), .. tips.Select(tip => Taper(Segment(hinge, tip), 8, 22))]), Pearl(ramp),
                All(tips.Zip(tips.Skip(1), (one, next) => Segment(hinge, hinge.Toward(one.Toward(next, 0.5), 1.12)))))
            .Mark(Circle(hinge, 20), Coral, 9);
    }, radius / 48);

    private static void Anchor(Canvas c) => c.At(0, 0, () =>
    {
        c.Ring(Circle(0, -21, 5.5), Metal(Steel), 4);
        c.Solid(Union([
            Box(0, 4, 7, 40), Box(0, -9, 28, 6, 3), Taper("-20,8 -12,20 0,24 12,20 20,8", 5, 7, 9, 7, 5),
            Polygon("23,-1 26,15 13,10").Both(),
        ]), Metal(Steel));
    }, turn: 14);

    private static void Starfish(Canvas c)
    {
        var arms = Taper("0,0 1,-12 -2,-25", 17, 11, 4);
        c.Solid(Union(Steps(6).Take(5).Select(share => arms.Turn(share * 360 + 12))).Rounded(2), Matte(Gold));
        c.Line(Dots(Points("0,-7 1,-13 0,-19")).Around(5).Turn(12), Ivory.Tint, 2.4);
    }

    /// <summary>A breaker of 80 x 60 that curls to the right.</summary>
    private static void Wave(Canvas c, Ramp ramp)
    {
        c.Solid(Smooth("-42,30! -30,2 -10,-22 16,-28 35,-14 33,4! 22,-7 10,-1 13,18 42,30!"), Gloss(ramp),
            Curves("-26,26 -14,0 6,-14 22,-14 | -10,28 -4,6 6,-6"));
        var crest = Curve("-22,-10 -8,-24 16,-29 35,-15 34,3").Along(10);
        c.Solid(Union(crest.Select((on, index) => Circle(on.At, 2.6 + 0.42 * index + index % 2 * 1.2))), Gloss(Foam).Edged(0.7));
    }

    /// <summary>Its head is 92 wide and reaches from -76 to 24; the shaft runs on below.</summary>
    private static void Trident(Canvas c, double shaft)
    {
        var barb = Polygon("0,-20 12,8 0,2 -12,8");
        c.Solid(Box(0, 20 + shaft / 2, 11, shaft, 4), Metal(Gold));
        c.Both(() => c.Solid(Taper("4,30 18,32 25,22", 7, 6, 2), Metal(Gold)));
        c.Solid(Union([Taper("0,16 24,11 38,-10 36,-42", 17, 15, 11, 7).Both(), Taper("0,14 0,-56", 14, 8)]), Metal(Gold));
        foreach (var tip in Points("-36,-44 36,-44 0,-56")) c.Solid(barb.Move(tip), Metal(Gold).Cut());
        c.Solid(Ellipse(0, 36, 11, 5), Metal(Gold));
        c.Gem(Regular(0, 12, 11.5, 6), Teal, Metal(Gold));
    }

    private static void TridentInSurf(Canvas c)
    {
        c.Alive(Flicker(0.5, 1.2), (0, -14), () => c.Halo(0, -14, 70, Fire.Tint.Alpha(0.8)));
        c.At(0, 4, () => Trident(c, 60), 1.06);
        c.Alive(Bob(2.5, 1.2), (0, 44), () => c.Both(() => c.At(56, 36, () => Wave(c, Sky), 0.98, flip: true)));
        c.Glint(-38, -56, 11);
    }

    private static void Hippocamp(Canvas c)
    {
        var hide = Gloss(Foam) with { Shine = 0.35 };
        c.Alive(Sway(8, 0.6), (58, -2), () => c.Solid(Smooth("58,2! 38,-18 32,-48! 50,-38 60,-26! 70,-40 88,-44! 82,-16"), Fin,
            Curves("57,-4 44,-24 38,-40 | 59,-4 60,-22 | 61,-4 74,-22 82,-38")));
        c.Solid(Smooth("-42,-56! -26,-76! -18,-62! 2,-70! 2,-53! 22,-52! 14,-36! 31,-28! 18,-17! 31,-2! 12,6! -14,-28"), Fin,
            Curves("-28,-50 -25,-70 | -16,-46 0,-66 | -6,-36 18,-50 | 0,-24 26,-28 | 4,-10 26,-3"));
        c.Solid(Taper("-24,16 -46,4 -62,8 -70,22", 15, 10, 7, 9), hide with { Ramp = Foam.Shifted(-0.16) });
        c.Solid(Taper("-14,24 14,42 46,40 61,18 58,-4", 44, 38, 27, 17, 9), Scales(Teal, 9, 0));
        c.Solid(Taper("-32,-40 -14,-24 -10,2 -16,24", 28, 35, 42, 42), hide).Mark(Ellipse(10, 44, 24, 22), Teal, 6);
        c.Solid(Taper("-20,26 -44,26 -56,36 -54,50", 20, 12, 8, 9), hide);
        c.Solid(Polygon("-59,47 -49,47 -46,57 -61,57").Rounded(2), Metal(Gold));
        c.Solid(Polygon("-73,18 -65,23 -68,32 -80,25").Rounded(2), Metal(Gold));
        c.Solid(Smooth("-2,18! 18,8 34,14! 24,22 26,32! 10,30"), Fin, Curves("2,19 28,14 | 2,21 22,29"));
        c.Solid(Leaf((-30, -50), (-29, -73), 11, 2), hide);
        c.Solid(Smooth("-30,-57 -46,-55 -60,-39 -77,-23 -78,-11 -68,-6 -55,-15 -40,-17 -26,-25 -21,-43"), hide, Curve("-50,-22 -46,-32"))
            .Mark(Circle(-76, -13, 12), Steel.Shifted(-0.1), 3)
            .Engrave(Curve("-76,-10 -68,-13 -62,-17"));
        c.Solid(Taper("-66,-32 -61,-22 -57,-13", 4) + Taper("-61,-22 -42,-28 -26,-46", 3.6), Metal(Gold).Edged(0.6));
        c.Fill(Ellipse(-73, -21, 2, 3), Foam.Ink);
        c.Solid(Smooth("-34,-58! -48,-64 -60,-52! -48,-53"), Fin);
        c.Eye(-46, -42, 5, Sky, frown: 0.6, lid: Foam);
    }

    private static void Turtle(Canvas c)
    {
        var skin = Scales(Moss, 7, 0) with { Shine = 0.4 };
        c.Solid(Smooth("-30,-2! -52,22 -66,48! -42,38 -18,16!"), skin with { Ramp = Moss.Shifted(-0.2) });
        c.Solid(Smooth("46,10! 70,16 86,38! 62,38 42,24!"), skin);
        c.Solid(Smooth("-34,4 10,0 62,6 44,28 0,32"), Matte(Ivory), Curves("10,14 8,32 | 30,14 30,30"));
        c.Solid(Taper("-24,2 -44,-8 -58,-22", 30, 24, 24), skin);
        c.Solid(Smooth("-36,2! -24,-36 12,-56 52,-42 74,2! 22,14"), Gloss(Jade.Shifted(-0.22)))
            .Inside(() =>
            {
                foreach (string scute in new[]
                {
                    "0,-34 18,-42 36,-32 35,-12 17,-5 0,-14", "-26,-26 -16,-38 -5,-33 -5,-14 -18,-4 -30,-6",
                    "41,-32 52,-36 64,-16 64,-6 52,-3 40,-12", "-12,-42 2,-54 14,-54 15,-46 -2,-38", "21,-46 21,-54 38,-49 48,-40 38,-36",
                })
                    c.Solid(Polygon(scute).Rounded(3), Gloss(Jade.Shifted(-0.08)).Flat(5).Edged(0.8) with { Casts = 0, Shine = 0.4 });
            });
        c.Solid(Taper("-36,1 -8,8 22,11 52,8 75,1", 8, 12, 13, 12, 7), Gloss(Horn.Shifted(0.2)),
            All(Steps(7).Select(share => Segment((-22 + 86 * share, -2), (-23 + 88 * share, 18)))));
        c.Solid(Smooth("-46,-32 -62,-42 -79,-36 -88,-21! -80,-12 -62,-8 -47,-14"), Gloss(Moss) with { Shine = 0.4 })
            .Mark(Ellipse(-70, -8, 22, 8), Ivory, 2)
            .Engrave(Curve("-87,-20 -74,-16 -61,-20"), 2.2);
        c.Eye(-68, -29, 5.2, Gold, frown: 0.1, lid: Moss);
        c.Alive(Sway(9, 1.2), (-18, 16), () => c.Solid(Smooth("-24,12 -8,14 2,34 26,58! -6,54 -26,34"), skin));
    }

    private static void Helmet(Canvas c)
    {
        c.Alive(Sway(2.5, 0.6), (0, 0), () =>
        {
            var crest = Smooth("-36,-30! -62,-52! -28,-72 18,-72 58,-48 76,-6 76,26 88,54! 58,42 44,6 26,-28");
            c.Fur(new((-4, 0), 11, 2.4, "-40,-40 -52,-58 0,-46 0,-68 36,-30 54,-46 56,10 70,26"), () => c.Solid(crest, Satin(Crimson)));
        });
        c.Solid(Taper("-40,-30 -10,-44 24,-34 44,-4", 9, 11, 11, 7), Metal(Gold));
        c.Solid(Smooth("-40,-6 10,-10 20,44 -34,44"), Matte(Coal));
        c.Solid(Smooth("-52,22! -47,-12 -24,-37 8,-39 34,-18 38,16 50,46! 26,44 12,26! 2,30 -10,52 -48,62! -42,30 -38,14! -20,12 -10,2! " +
                "-26,-3 -40,1! -43,20!"), Metal(Steel), Curve("-46,-12 -20,-14 8,-4 36,6"))
            .Mark(Taper("-52,-13 -20,-17 8,-8 40,2", 8), Gold)
            .Mark(Taper("-50,61 -10,51 2,30 12,25 26,43 52,46", 7), Gold)
            .Engrave(Spiral(-20, 34, 10));
        c.Gem(Regular(14, 6, 8, 8), Ruby, Metal(Gold));
        c.Glint(-26, -28, 10);
    }

    private static void PearlShell(Canvas c)
    {
        c.Alive(Pulse(0.03, 1.2), (0, 24), () => c.At(0, -14, () => Scallop(c, 72, Frost)));
        c.Solid(Smooth("-70,10! 0,2 70,10! 48,36 0,46 -48,36"), Pearl(Frost.Shifted(-0.1)),
            Curves("-40,20 -30,40 | 0,22 0,44 | 40,20 30,40"));
        c.Solid(Ellipse(0, 11, 60, 11), Satin(Pink));
        c.Alive(Flicker(0.5, 1.2), (0, -10), () => c.Halo(0, -10, 52, Colour.White));
        c.Solid(Circle(0, -9, 26), Pearl(new("#FFFFFF", "#FFF0F6", "#D8A2C8", "#5A2A62")));
        c.Glint(-11, -21, 15);
    }

    private static void Treasure(Canvas c)
    {
        c.At(16, 44, () => Branches(c, Coral), 1.25, 8);
        c.At(-8, 20, () => Scallop(c, 40, Ivory), turn: -14);
        c.Beads(Curve("-62,52 -30,44 4,56 44,46"), 7, Foam);
        c.At(40, 36, () => Starfish(c));
    }

    private static void Thunderstone(Canvas c)
    {
        c.Solid(Circle(0, -12, 54), Glass(Navy.Shifted(-0.15)));
        c.Alive(Flicker(0.7, 0.3), (0, -12), () => c.Neon(
            All(Steps(7).Take(6).Select(share => Jagged(c, (0, -12), Point.Polar(share * 360 + 15, 50) - (0, 12), 5, 6))), Sky, 1.6));
        c.Ring(Circle(0, -12, 55), Metal(Gold), 7);
        c.Both(() => c.At(58, 18, () => Wave(c, Gold), 0.62, flip: true));
        c.Alive(Pulse(0.05, 0.6), (0, -14), () =>
        {
            var flash = Polygon("2,-78 30,-78 10,-34 34,-34 -18,40 -4,-12 -30,-12");
            c.Glow(flash, Fire.Mid, 8);
            c.Solid(flash, Gloss(Gold.Shifted(0.12)).Cut());
        });
    }

    /// <summary>The crooked way of a spark between two points.</summary>
    private static Shape Jagged(Canvas c, Point from, Point to, int kinks, double reach) => "M" + string.Join('L', Steps(kinks + 2)
        .Select(share => from.Toward(to, share) + (to - from).Unit.Across * (share is 0 or 1 ? 0 : c.Dice.Within(reach)))
        .Select(at => FormattableString.Invariant($"{at.X:0.#} {at.Y:0.#}")));
}
