using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The queen and the beasts of her court, each round the origin.</content>
public sealed partial class VaredudArt
{
    private static readonly Ramp Fleece = new("#FFFFFF", "#F2F0F4", "#9EA4CC", "#363A6E");
    private static readonly Ramp Slate = new("#DCE6FA", "#8092BE", "#434E80", "#141838");
    private static readonly Ramp Tawny = new("#FFE8C0", "#DE9E58", "#965628", "#38180C");
    private static readonly Ramp Platinum = new("#FFFFFF", "#DCEBFF", "#8AA2DE", "#2C3878");

    private static readonly Face QueenFace = new(Face.Porcelain, Sky, "#D8508E", "#6874B4")
    {
        BrowTilt = 7, EyeTilt = 6, EyeHeight = 1.1, EyeShadow = "#6A7CF0", Jaw = -3, Cheer = 2.6,
    };

    // The white bull, lord of the herd.
    private static void Buffalo(Canvas c)
    {
        c.Fur(new((0, 10), 13, 4, "50,0 56,30  -50,0 -56,30"), () =>
            c.Solid(Mirrored("0,-46 36,-38 58,-8 66,30 60,76! 0,76"), Matte(Fleece.Shifted(-0.24))));
        c.Both(() =>
        {
            c.Alive(Sway(8, 0.6), (36, -6), () =>
                c.Solid(Leaf((34, -8), (66, 2), 17, -3), Matte(Fleece)).Mark(Leaf((42, -4), (61, 1), 7, -2), RoseGold, 1));
            c.Solid(Taper("28,-22 52,-22 68,-40 62,-68", 23, 19, 12, 0), Gloss(Gold)).Engrave(Curves("46,-31 48,-12 | 54,-33 61,-19"), 1.2);
        });
        c.Fur(new((0, 14), 8, 2.8, "0,50 0,70  0,-24 0,-10  30,10 28,34  -30,10 -28,34"), () =>
        {
            c.Solid(Mirrored("0,30 22,36 16,60 0,74!"), Matte(Fleece.Shifted(-0.08)));
            c.Solid(Mirrored("0,-40 28,-34 39,-10 35,14 24,36 0,48"), Matte(Fleece))
                .Shade(Taper("36,-4 22,0 14,20", 12, 14, 4).Both(), 0.55, 3);
            c.Solid(Mirrored("0,-46 26,-42 36,-22 20,-12 0,-4"), Matte(Snow));
        });
        c.Solid(Ellipse(0, 46, 15, 7), Matte(Slate.Shifted(-0.14)));
        c.Solid(Mirrored("0,21 13,22 22,31 19,42 0,45"), Gloss(Slate.Shifted(-0.2)) with { Shine = 0.4 });
        c.Both(() =>
        {
            c.Fill(Taper("16,28 10,31 8,37", 4, 7.5, 3), Coal.Ink);
            c.Eye(23, 0, 6.4, Sky, frown: 0.9, lid: Fleece);
            c.Fill(Taper("12,-1 22,-8 36,-12", 0, 4.4, 0), Slate.Deep);
        });
        c.Solid(Mirrored("0,-72! 7,-52! 16,-64! 18,-48! 29,-58! 23,-32! 0,-29"), Metal(Gold).Flat(3));
        c.Solid(Taper("-23,-34 0,-31 23,-34", 6), Metal(Gold));
        c.Gem(Regular(0, -44, 7.5, 4), Sky);
        c.Layer("breath", (0, 36), hidden: true, draw: () => c.Both(() => c.Soft(Taper("12,35 32,46 58,44", 3, 14, 24), "#FFFFFFE0", 2.4)));
    }

    private static void Elk(Canvas c)
    {
        c.Both(() => c.Solid(Union([
            Taper("8,-16 22,-32 48,-42 66,-66", 9, 8, 6.5, 0), Taper("16,-26 11,-42 13,-56", 6, 5, 0),
            Taper("30,-36 28,-52 33,-70", 6, 5, 0), Taper("44,-41 46,-56 50,-72", 6, 4, 0),
            Taper("46,-41 62,-39 76,-48", 6, 4.4, 0)]), Gloss(Ivory.Shifted(-0.06))));
        c.Fur(new((0, 10), 10, 3, "0,40 0,70  24,30 32,60  -24,30 -32,60"), () =>
            c.Solid(Mirrored("0,0 26,6 40,36 56,74! 0,74"), Matte(Walnut.Shifted(0.06))).Mark(Ellipse(0, 62, 17, 26), Ivory, 3));
        c.Both(() => c.Alive(Sway(11, 0.6), (18, -8), () =>
            c.Solid(Leaf((20, -6), (64, -20), 22, 3), Matte(Bronze)).Mark(Leaf((30, -9), (59, -18), 10, 2), Ivory, 1)));
        c.Solid(Mirrored("0,-24 19,-21 29,-4 26,13 17,30 13,44 0,49"), Matte(Bronze.Shifted(0.06)))
            .Mark(Mirrored("0,-20 9,-14 6,10 7,30 0,32"), Walnut, 2.6)
            .Mark(Ellipse(19, 2, 10, 8).Both(), Ivory, 1.6)
            .Mark(Ellipse(0, 44, 16, 11), Ivory, 1.6)
            .Engrave(Curve("-8,44 0,45.5 8,44"), 1.2);
        c.Solid(Mirrored("0,30 8,31 9,36 0,42"), Gloss(Coal));
        c.Both(() => c.Eye(19, 1, 5.8, Walnut, frown: 0.25, lid: Bronze));
        c.Solid(Taper("-43,40 -22,54 0,58 22,54 43,40", 8), Satin(Crimson));
        foreach (var at in Points("-36,48 -19,55 19,55 36,48")) c.Bead(at, 5, Gold);
        c.Fill(FlakeShape(7).Move(0, -10), Colour.White);
    }

    // The grey wolf bares its teeth.
    private static void Wolf(Canvas c)
    {
        Ramp coat = Slate.Shifted(-0.14);
        c.Fur(new((0, 10), 12, 3.4), () =>
            c.Solid(Mirrored("0,-10 44,0 58,40 56,76! 0,76"), Matte(coat.Shifted(-0.16))).Mark(Ellipse(0, 66, 26, 24), Fleece, 4));
        c.Both(() => c.Alive(Sway(7, 0.6), (28, -32), () =>
            c.Solid(Smooth("11,-38! 24,-58 41,-75! 49,-48 44,-18!"), Matte(coat.Shifted(-0.12)))
                .Mark(Polygon("22,-36 39,-63 41,-28"), Fleece, 1.6).Shade(Ellipse(35, -38, 4, 11), 0.9, 2)));
        c.Fur(new((0, 16), 9, 3, "40,6 58,20  -40,6 -58,20"), () =>
            c.Solid(Mirrored("0,-46 26,-42 43,-22 54,8! 40,24 20,40 0,44"), Matte(coat))
                .Mark(Taper("52,8 32,14 14,30", 10, 22, 16).Both(), Fleece, 2)
                .Mark(Ellipse(18, -24, 8, 4.4).Both(), Fleece, 1.6)
                .Mark(Taper("0,-48 0,-8", 22, 6), Coal, 3));
        c.Solid(Mirrored("0,30 14,32 11,52 0,58"), Matte(Fleece).Edged(0.6)).Mark(Ellipse(0, 39, 11, 11), Crimson.Shifted(-0.4));
        c.Both(() => c.Solid(Polygon("5,36 13,34 9,50"), Gloss(Snow).Edged(0.5)));
        c.Solid(Mirrored("0,-12 7,-8 13,12 19,28 12,39 0,36!"), Matte(Fleece).Edged(0.4))
            .Mark(Taper("0,-16 0,20", 16, 11), coat, 2).Engrave(Curves("0,28 0,36 | -7,6 0,3 7,6 | -8,12 0,9 8,12"), 1.2);
        c.Solid(Mirrored("0,17 10,18 9,25 0,31!"), Gloss(Coal) with { Shine = 0.4 });
        c.Both(() =>
        {
            c.Fill(Taper("9,-3 20,-12 38,-19", 4, 13, 0), Slate.Ink);
            c.At(21, -11, () => c.Eye(0, 0, 6.2, Gold, frown: 1, lid: coat), turn: -10);
        });
    }

    private static void Puma(Canvas c)
    {
        c.Fur(new((0, 10), 9, 3), () =>
            c.Solid(Mirrored("0,10 38,16 54,76! 0,76"), Matte(Tawny.Shifted(-0.14))).Mark(Ellipse(0, 66, 20, 24), Ivory, 4));
        c.Solid(Taper("-45,36 -24,51 0,55 24,51 45,36", 11), Velvet(Crimson));
        c.Beads(Curve("-45,36 -24,51 0,55 24,51 45,36"), 2.4, Silver, 7);
        c.Both(() => c.Alive(Sway(7, 0.6), (32, -34), () =>
            c.Solid(Smooth("18,-44 32,-62 48,-64 54,-46 44,-22"), Matte(Tawny.Shifted(-0.2)))
                .Mark(Smooth("29,-42 37,-55 46,-56 47,-44 42,-30"), Ivory, 1.4).Shade(Ellipse(38, -41, 4, 8), 0.8, 2)));
        c.Fur(new((0, 12), 6, 2.6), () => c.Solid(Mirrored("0,-50 28,-45 45,-24 49,4 36,30 16,44 0,46"), Matte(Tawny))
            .Mark(Ellipse(21, -10, 14, 11).Both(), Ivory, 2)
            .Mark(Ellipse(30, 24, 14, 10).Both(), Sand, 3)
            .Shade(Taper("0,-48 0,-20", 9, 2).With(Taper("13,-40 9,-22", 0, 6).Both()), 0.55, 1.6));
        c.Solid(Ellipse(0, 39, 14, 10), Matte(Snow).Edged(0.5));
        c.Solid(Ellipse(0, 32, 10, 5), Matte(Coal));
        c.Both(() =>
        {
            c.Soft(Taper("13,2 24,16 24,30", 2, 9, 3), Walnut.Ink.Alpha(0.85), 1.3);
            c.Solid(Polygon("7,30 13,30 10,42"), Gloss(Ivory).Edged(0.5));
            c.Solid(Smooth("0,14! 13,12 22,22 17,32 6,32 0,27!"), Matte(Snow).Edged(0.5));
        });
        c.Solid(Mirrored("0,-16 7,-10 11,10 0,14"), Matte(Tawny.Shifted(0.04)).Edged(0) with { Casts = 0.2 });
        c.Solid(Mirrored("0,9 11,9! 8,15 0,21!"), Gloss("#C8686A") with { Shine = 0.4 });
        c.Both(() =>
        {
            c.Fill(Taper("13,-8 11,-1 12,5", 4, 3, 0), Walnut.Ink);
            c.Eye(21, -11, 7.4, Jade, frown: 0.8, lid: Tawny);
            c.Fill(All(Sliver((14, 21), (56, 16), 1, -3), Sliver((14, 24), (58, 27), 1, -3), Sliver((13, 27), (50, 38), 1, -2)),
                Colour.White);
        });
    }

    // As on the court's arms: wings raised, the head in profile.
    private static void Eagle(Canvas c)
    {
        Ramp plumage = Walnut.Shifted(-0.1);
        foreach (int x in new[] { -20, 20, -10, 10, 0 }) Quill(c, (x * 0.3, 26), (x, 68 - Math.Abs(x) * 0.3), 13, Fleece);
        c.Both(() => c.Alive(Sway(7, 0.6), (14, 0), () =>
        {
            var bone = Curve("14,4 30,-10 38,-34");
            foreach (var (row, tone) in new[] { (1, -0.12), (0.68, 0.04), (0.4, 0.2) })
                foreach (double share in Steps(10))
                {
                    Point root = bone.On(share).At, reach = Point.Polar(double.Lerp(62, -52, share), 44 + 4 * share);
                    Quill(c, root, root + reach * row, 7 + 5 * row, plumage.Shifted(tone));
                }
            c.Solid(Taper(bone, 15, 12, 5), Matte(plumage.Shifted(0.14)).Edged(0.6));
        }));
        c.Both(() => c.Solid(Union([Taper("12,34 20,48", 7, 6), Taper("20,48 13,55 14,61", 6, 1), Taper("20,48 23,56 22,63", 6, 1),
            Taper("20,48 29,50 33,57", 6, 1)]), Gloss(Gold).Edged(0.7)));
        c.Fur(new((0, -30), 9, 5) { Feathered = true }, () => c.Solid(Mirrored("0,-18 20,-8 22,18 14,40 0,38"), Matte(plumage)));
        c.Solid(Mirrored("0,6 13,7! 12,22 0,34!"), Gloss(Glacier).Flat(3));
        c.Ring(Mirrored("0,6 13,7! 12,22 0,34!"), Metal(Silver), 2.4);
        c.Fill(FlakeShape(8).Move(0, 18), Colour.White);
        c.Alive(Sway(4, 1.2), (0, -8), () =>
        {
            c.Fur(new((-14, -44), 8, 3, "0,-20 2,0  14,-40 22,-24"), () =>
                c.Solid(Smooth("-18,-48 -4,-58 14,-52 20,-30 20,-8 0,-2 -18,-8 -15,-28"), Matte(Snow)));
            c.Solid(Smooth("-10,-35! -29,-32! -15,-28"), Gloss(Gold.Shifted(-0.14)));
            c.Solid(Smooth("-17,-49! -31,-46 -38,-36 -35,-26! -30,-34 -7,-34! -14,-40"), Gloss(Gold));
            c.Eye(-6, -44, 4.8, Gold, frown: 1, lid: Snow);
            c.Fill(Taper("-16,-44 -6,-49 4,-52", 0, 3, 0), Slate.Deep);
        });
    }

    private static void Quill(Canvas c, Point root, Point tip, double width, Ramp ramp)
    {
        var vane = Sliver(root - (tip - root) * 0.1, tip, width);
        c.Line(vane, ramp.Ink, 1.4);
        c.Fill(vane, Linear(root, tip, ramp.At(0.3), ramp.At(0.55), ramp.At(0.76)));
    }

    private static void Queen(Canvas c)
    {
        c.Both(() =>
        {
            foreach (var tip in Points("58,-26 68,-2 70,22")) c.Solid(Shard((16, 40), tip, 14), Gloss(Frost).Cut());
        });
        c.At(0, -6, () =>
        {
            c.Solid(Mirrored("0,-108 60,-90 86,-20 90,60 100,130! 0,130"), Satin(Platinum.Shifted(-0.16)));
            c.Neck(QueenFace);
            c.Both(() => c.Solid(Taper("34,130 80,112 136,130", 40, 48, 36), Matte(Snow)));
            c.Portrait(QueenFace);
            c.Both(() =>
            {
                c.Lock("0,-100 52,-92 80,-40 80,30 88,100", "0,-66 30,-50 56,-16 62,40 74,112", Platinum, 0.3);
                c.Fill(Regular(62, 52, 9, 4), Down(Frost.Tint, Sky.Mid));
            });
        }, 0.47);
        foreach (var (x, y) in Points("36,-58 25,-66 13,-72 0,-80"))
            foreach (int side in x == 0 ? [1] : new[] { -1, 1 })
                c.Solid(Shard((x * 0.72 * side, -46 + x * 0.12), (x * side, y), 10), Gloss(Frost.Shifted(-0.1)).Cut());
        c.Solid(Taper("-32,-37 0,-46 32,-37", 4, 7, 4), Metal(Silver));
        c.Alive(Pulse(0.14, 0.6), (0, -47), () => c.Gem(Regular(0, -47, 8, 4), Violet, Metal(Silver)));
    }

    /// <summary>A bull of the herd at a gallop to the right, 230 long; its legs are layers that swing in the clip "play".</summary>
    private static void Runner(Canvas c, Ramp coat)
    {
        void Leg(Point hip, string line, double swing, double tone) => c.Alive(Sway(swing, 0.36), hip, () =>
        {
            var leg = Curve(line);
            c.Solid(Taper(leg, 46, 26, 17), Matte(coat.Shifted(tone)).Edged(0.5));
            c.Fill(Polygon("-10,-3 9,-3 13,10 -9,10").Move(leg.On(1).At), Slate.Deep);
        });
        Leg((-54, 0), "-52,-4 -48,26 -58,44 -54,64", 26, -0.3);
        Leg((32, 20), "32,16 40,42 30,64", -28, -0.3);
        c.Fill(Taper("-80,-18 -98,-30 -118,-26", 6, 4, 11, 0), coat.Deep);
        Leg((-66, -4), "-62,-8 -64,22 -78,40 -78,62", 34, -0.14);
        Leg((40, 20), "40,16 54,42 52,64", -36, -0.1);
        c.Fur(new((104, -10), 22, 7, "20,-60 -10,-56  30,20 14,46  90,36 82,58"), () =>
        {
            c.Solid(Smooth("-84,-10 -68,-30 -20,-48 20,-40 20,32 -24,24 -56,12 -76,12"), Matte(coat.Shifted(-0.14)));
            c.Solid(Smooth("-16,-50 16,-74 54,-60 78,-26 66,28 36,40 4,24 -14,-10"), Matte(coat));
            c.Solid(Smooth("60,-24 86,-36 104,-18 108,8 112,24 100,34 92,52! 78,34 62,16"), Matte(coat.Shifted(0.06)));
        });
        c.Fill(Smooth("104,14 115,14 118,27 106,33 100,24"), Down(Slate.Deep, Slate.Ink));
        c.Solid(Taper("76,-10 92,-20 96,-46", 13, 10, 0), Gloss(Gold));
        c.Eye(94, 2, 4.4, Sky, frown: 0);
    }
}
