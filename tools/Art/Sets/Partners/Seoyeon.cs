/*
 * Holds another partner as data for Sitting to draw: calm features, dark hair, a fan and seven
 * costumes, some of them hanbok and some modern dress. The costume properties only build values;
 * their lambdas draw later, layer upon layer, when Sitting calls them. The print helpers take a
 * canvas and a shape, so that one method can serve a bodice and, as Print, the sleeves that go
 * with it. Fan differs from the rest in that it is coloured by the accent it is handed.
 */
using static Work.Art.Kit;
using static Work.Art.Sets.Partners.Hairdo;
using static Work.Art.Sets.Partners.Jewels;
using static Work.Art.Sets.Partners.Tailor;

namespace Work.Art.Sets.Partners;

/// <summary>서연 keeps a tea house: calm eyes, black hair, a folding fan.</summary>
public static class Seoyeon
{
    private static readonly Ramp Moonlit = new("#FFFFFF", "#FBF1F6", "#CDB4D6", "#5E4276"),
        Plum = new("#FFB0C4", "#E8437A", "#A01656", "#46062A");
    private static readonly Ramp River = new("#EAF8FF", "#9CD2FA", "#5A92DC", "#1E3878"),
        Sage = new("#EEF6D6", "#B4CC96", "#708F62", "#28402C");
    /// <summary>
    /// Shared: it trims the collar and sleeves of SeaColour and makes the whole coat of FullMoon.
    /// </summary>
    private static readonly Ramp Midnight = new("#7F8CF0", "#2F3AA6", "#181C68", "#080A30");

    /// <summary>
    /// Number 0 gives emoticons that begin with emo_00 and the avatar girl-1, which wears
    /// MoonFlower because it stands first in the wardrobe.
    /// </summary>
    public static Partner Partner => new(
        "GCR00",
        0,
        new(Face.Porcelain, new("#C08A6A", "#6E4030", "#3A1E1C", "#1A0A0C"), "#E4566E", "#3A2630")
        {
            Cheeks = -2, Jaw = -1, Chin = 0, ChinWidth = -1,
            EyeShape = new(
                "-19,3 -15.6,-1.4 -8,-5.8 2,-7.8 12,-6 20,0",
                "20,0 11,5.4 1,7 -9,6.2 -15.6,4.6 -19,3",
                "2,-11 13,-9.4 23,-3")
            {
                Iris = 9.6, Wing = (5, -2.6), Lashes = 3.2, Fullness = 0.3,
            },
            EyeTilt = 2, EyeGap = 32, EyeShadow = "#E08486",
            BrowArch = 1, BrowTilt = -3, BrowWeight = 1.1, BrowRise = -1,
            NoseWidth = 0.86, NoseRidge = 0.4,
            MouthWidth = 0.84, LowerLip = 1.05, Cheer = 5,
        },
        new("#9484B0", "#33283F", "#1C1526", "#0A0610"),
        Arm.Hanging,
        new(Carriage.Raised, (166, 614), (90, 510)) { GripsOutward = true, Bend = 36 },
        -3,
        Fan,
        [MoonFlower, RiverWind, TeaHouse, SeaColour, Performance, FullMoon, NewYear]);

    private static Costume MoonFlower => new('A', Plum, Parted + LowKnot + Wisps, c =>
    {
        c.Chima(Satin(Plum));
        // Drawn after the skirt and before the jacket, so that it hangs over the one and from
        // under the other. NewYear draws it last instead, on top of the vest.
        c.Norigae(-62, 530, Jade, Gold);
        c.Bodice(Hanbok.Jeogori, Satin(Moonlit), Curves("-90,470 -70,500 -60,540 | 90,470 70,500 60,540"));
        PlumPrint(c, Hanbok.Jeogori);
        c.CrossedCollar(Plum.Shifted(0.1));
        c.Goreum(Plum.Shifted(-0.1));
    }, Hanbok.Sleeve(Satin(Moonlit), Plum) with { Print = PlumPrint })
    {
        BehindHead = c => c.Binyeo(Gold, Plum),
        Headwear = c =>
        {
            c.Beads(Curves("-74,-44 -78,-20 -78,0"), 2.6, Snow, 2);
            c.Bloom((-52, -84), 13, Plum.Shifted(0.15));
            c.Bloom((-67, -58), 20, Moonlit);
        },
        Earring = PearlDrop(Jade, Gold),
    };

    private static Costume RiverWind => new('B', River, Fringed + Straight, c =>
    {
        var top = (Fitted & Above(630)) - Crew;
        // The spots go on straight after each garment, on the shape it hands back, so that the
        // bodice hides those of the skirt and the buttons, collar and belt stay free of them.
        Spots(c, c.Skirt(Cloth(River), 620, 70, 176).Shape);
        Spots(c, c.Bodice(top, Cloth(River)).Shape);
        c.Buttons("0,420 0,466 0,512 0,558", Snow, 4.6);
        c.Both(() => c.Solid(Smooth("32,338! 58,352 68,384 44,408 12,402 0,380! 22,364"), Cloth(Snow).Flat(6)));
        c.Belt(Satin(Snow), 620, 71, 22);
        c.Bow(-34, 624, 0.9, Satin(Snow), 110, 8);
    }, new Sleeve(Cloth(River), 0.5, 8, 24, 16) { Cuff = Cloth(Snow), Print = Spots })
    {
        Headwear = c => c.Bow(54, -86, 0.62, Satin(Snow), 0, 36),
        Bracelet = Snow,
    };

    private static Costume TeaHouse => new('C', Sage, Swept + Plait + Wisps, c =>
    {
        // One material for straps, skirt and bib. Flat and the with expression only vary it where
        // it is used, so a change of colour here reaches all three.
        var linen = Cloth(new("#D8B08A", "#96643E", "#5E3822", "#28140A"));
        c.Bodice(Fitted.Grow(3) - Vee(410, 34), Cloth(Sage)).Engrave(Curve("30,350 0,412 -50,470"), 2.4);
        c.Both(() => c.Solid(Taper("62,358 54,410 48,466", 15), linen.Flat(4)));
        c.Skirt(linen, 622, 74, 132, 4);
        // The bib comes after straps and skirt to cover their ends, and the belt at 622 then hides
        // its lower edge. The twig is drawn Inside, so no leaf runs over the edge of the bib.
        c.Solid(Mirrored("0,458 58,456! 64,540 72,626! 0,632"), linen with { Depth = 0.5 }).Inside(() =>
        {
            c.Line(Curve("0,560 -4,526 6,494"), Ivory.Mid, 2);
            c.Fill(All(Leaf((-2, 540), (-28, 516), 14), Leaf((-3, 528), (26, 510), 14), Leaf((5, 498), (-6, 476), 11)), Sage.Tint);
        });
        c.Buttons("-48,468 48,468", Brass);
        c.Belt(Cloth(Ivory), 622, 75, 13);
        c.Bow(0, 628, 0.7, Cloth(Ivory), 90);
    }, new Sleeve(Cloth(Sage), 1.4, 8, 14, 16) { Cuff = Cloth(Ivory) })
    {
        Headwear = c =>
        {
            c.Solid(Smooth("-74,-50! -48,-88 0,-100 48,-88 74,-50! 70,-82 40,-112 0,-120 -40,-112 -70,-82"), Cloth(Ivory));
            // The costumes with Plait, this one, SeaColour and NewYear, all put a bow at (-72,
            // 196) in the head's units. If the plait takes another course, the three have to move
            // together.
            c.Bow(-72, 196, 0.4, Cloth(Ivory), 0);
        },
        Earring = Stud(Jade),
    };

    private static Costume SeaColour => new('D', Teal, Parted + Plait, c =>
    {
        c.Chima(Satin(Snow)).Inside(() =>
        {
            // The blue fades in from nothing at y 610 to three quarters at 830. The box reaches
            // past the picture's foot at 800, so the full strength is never quite seen; Inside
            // trims it to the skirt.
            c.Fill(Box(0, 720, 420, 220), Down(Sky.Deep.Alpha(0), Sky.Deep.Alpha(0.75)));
            c.Patterned(Box(0, 750, 400, 110), Patterns.Waves, "#FFFFFFB0", 1.5);
        });
        c.Norigae(-62, 530, Orange, Teal);
        Ripples(c, c.Bodice(Hanbok.Jeogori, Satin(Teal)).Shape);
        c.CrossedCollar(Midnight);
        c.Goreum(Orange.Shifted(0.06));
    }, Hanbok.Sleeve(Satin(Teal), Midnight) with { Print = Ripples })
    {
        Headwear = c =>
        {
            c.Bow(-72, 196, 0.46, Satin(Orange), 90);
            c.Beads(Curve("-70,-50 -44,-86 0,-98 44,-86 70,-50"), 3.4, Snow);
            c.Solid(Mirrored("0,-116 13,-112 18,-100 6,-86! 0,-85"), Pearl(Teal.Shifted(0.2)),
                Curves("0,-88 0,-114 | 3,-88 11,-110 | -3,-88 -11,-110"));
        },
        Earring = PearlDrop(Snow, Steel),
    };

    private static Costume Performance => new('E', Violet, Lifted + HighKnot + Wisps, c =>
    {
        c.Bodice(Fitted - Halter, Velvet(Coal)).Inside(() =>
        {
            var stem = Curve("60,800 20,700 36,600 -20,520 -8,420");
            c.Line(stem, Steel.Mid, 2);
            // The stem climbs from (60, 800), and its 16 leaves lean to alternate sides: index % 2
            // * 2 - 1 is -1 for even and 1 for odd, giving -44 or 44 degrees off the stem. Every
            // third leaf, from index 0, is violet.
            foreach (var (index, (at, angle)) in stem.Along(16).Index())
                c.Fill(Leaf(at, at + Point.Polar(angle + (index % 2 * 2 - 1) * 44, 32), 10, 3), index % 3 == 0 ? Violet.Tint : Steel.Mid);
        });
        c.HighCollar(Velvet(Coal)).Inside(() => c.Line(Round(328, 34), Steel.Mid, 3));
        c.Gem(Ellipse(0, 366, 9, 12), Violet, Metal(Steel));
        // Folds and outline are kept because both are used again: the folds by Solid and Drape, so
        // that the two agree, and the outline by the print, which comes last and lies over the
        // folds.
        var folds = Curves("-108,384 -106,560 -92,900 | -124,400 -138,600 -136,900 | -140,470 -166,640 -176,900");
        var shawl = Smooth("-130,388 -92,370! -84,470 -90,620 -66,830! -206,830! -184,620 -156,470");
        c.Drape(c.Solid(shawl, Satin(Violet), folds), Violet, folds, 12);
        c.Print(shawl, 56, () => c.Blossom(6, "#FFFFFFA0", Violet.Deep));
    })
    {
        // The hairpin is split over two passes. The rod is drawn here, so the hair covers its
        // middle; the gem at its left end comes with the headwear and stays in front.
        BehindHead = c => c.Solid(Taper("-62,-150 0,-124 66,-104", 7, 5, 2), Metal(Steel)),
        Headwear = c => c.Gem(Regular(-60, -149, 10, 6), Violet, Metal(Steel)),
        Earring = Drop(Violet, Steel),
        Bracelet = Steel,
    };

    private static Costume FullMoon => new('F', Gold, Parted + LowKnot, c =>
    {
        c.Chima(Satin(Crimson)).Inside(() => GoldLeaf(c, Box(0, 780, 400, 44)));
        var dangui = Mirrored("0,334 36,334! 76,358 118,375! 108,440 100,520 84,610 92,690 118,742! 60,752 0,756") - Vee(392, 30);
        c.Bodice(dangui, Satin(Midnight)).Inside(() =>
        {
            GoldLeaf(c, Box(0, 722, 260, 40).With(Box(88, 388, 60, 40).Both()));
            c.Line(Curve("-120,742 0,752 120,742"), Gold.Mid, 6);
        });
        // Fourteen small circles, 40 from the centre and 11 in radius, join a disc of 42 into a
        // scalloped rim that reaches 51. The pearl of 36 laid on it leaves at least 6 of gold
        // showing.
        c.Solid(Circle(0, -40, 11).Around(14).Move(0, 540) + Circle(0, 540, 42), Metal(Gold).Flat(4));
        c.Solid(Circle(0, 540, 36), Pearl(Ivory).Flat(9))
            .Inside(() => c.Line(Spiral(-12, 556, 12).With(Spiral(14, 560, 9)), Gold.Deep, 2.4));
        c.CrossedCollar(Crimson);
    }, new Sleeve(Satin(Midnight), 1.96, 8, 20, 38, 54, 50) { Bands = [(1.42, 1.52, Gold), (1.52, 1.64, Crimson), (1.64, 1.96, Snow)] })
    {
        BehindHead = c => c.At(0, 0, () => c.Binyeo(Gold, Gold), 1.14),
        Headwear = c =>
        {
            c.Solid(Mirrored("0,-152 26,-148 38,-126 30,-96! 0,-92"), Velvet(Coal))
                .Engrave(Curves("-14,-148 -16,-120 -12,-96 | 14,-148 16,-120 12,-96"));
            c.Solid(Taper("-31,-98 0,-94 31,-98", 9), Metal(Gold));
            c.Buttons("-24,-126 24,-126", Jade, 5);
            c.Gem(Regular(0, -124, 10, 8), Ruby, Metal(Gold));
            c.Buttons("0,-153", Crimson, 7);
            // The strings end at -62 - |x|, so the middle one is 28 long and those at -10 and 10
            // only 18. The middle one is the red one.
            foreach (var x in new[] { -10, 0, 10 }) c.Beads(Segment((x, -90), (x, -62 - Math.Abs(x))), 2.3, x == 0 ? Ruby : Snow, 1);
            c.Both(() => c.Bloom((56, -76), 15, Gold));
        },
        Earring = Drop(Ruby, Gold),
    };

    private static Costume NewYear
    {
        get
        {
            Ramp[] colours = [Gold, Jade, Pink, Snow, Sky, Crimson];
            // Twelve sleeve bands at steps of 0.155, each 0.156 wide: band 0 runs from 0.1 to
            // 0.256 and band 1 starts at 0.255. The tiny overlap keeps the sleeve from showing
            // between them. The six colours repeat, so band 6 is Gold again, next to the Crimson
            // of band 5.
            var stripes = Enumerable.Range(0, 12)
                .Select(band => (0.1 + band * 0.155, 0.256 + band * 0.155, colours[band % colours.Length]));
            return new('S', Crimson, Parted + Plait, c =>
            {
                c.Chima(Satin(Navy)).Inside(() => GoldLeaf(c, Box(0, 770, 400, 44)));
                c.Bodice(Hanbok.Jeogori, Satin(Gold));
                var vest = c.Bodice((Loose & Above(600)) - Vee(420, 38), Satin(Crimson));
                c.Print(vest.Shape, 44, () => c.Blossom(8, Gold.Mid, Crimson.Deep));
                c.CrossedCollar(Gold);
                c.Both(() => c.FurRoll(Curve("108,380 100,440 106,490"), 16, Snow));
                // The fur covers the cut edges of the vest: the hem near 600, the neckline and the
                // front opening. Only the first curve goes on from (0, 440) to 596, so the opening
                // gets a single strip.
                c.FurRoll(Round(598, 96).With(Curves("-46,344 -30,400 0,440 0,596 | 46,344 30,400 0,440")), 18, Snow);
                c.Norigae(-50, 600, Jade, Pink);
            }, Hanbok.Sleeve(Satin(Crimson), Crimson) with { Bands = [.. stripes] })
            {
                Headwear = c =>
                {
                    c.Bow(-72, 196, 0.46, Satin(Crimson), 90);
                    c.Solid(Mirrored("0,-124 44,-118! 68,-92 76,-60! 0,-76"), Satin(Crimson));
                    c.FurRoll(Curve("-72,-52 -44,-72 0,-80 44,-72 72,-52"), 20, Snow);
                    c.Beads(Curve("-40,-116 0,-100 40,-116"), 3, Gold);
                    c.Lock("-3,-104 -6,-86 -8,-62", "3,-104 6,-86 8,-62", Crimson);
                    // Last, to cover the point near (0, -104) where both ribbons begin.
                    c.Gem(Regular(0, -104, 8, 6), Jade, Metal(Gold));
                },
                Earring = PearlDrop(Crimson, Gold),
            };
        }
    }

    private static void PlumPrint(Canvas c, Shape cloth) => c.Print(cloth, 50, () => c.Blossom(8, Plum.At(0.82), Plum.Mid));

    private static void Spots(Canvas c, Shape cloth) => c.Inside(cloth, () => c.Line(Dots(Rows(cloth, 30, 24)), "#FFFFFFC0", 6));

    private static void Ripples(Canvas c, Shape cloth) => c.Inside(cloth, () => c.Patterned(cloth, Patterns.Curls, "#FFFFFF50", 1.2));

    private static void GoldLeaf(Canvas c, Shape band)
    {
        // The blossoms are moved 20 down from their row, nearly half of a band 44 high. Nothing is
        // clipped here, unlike in Spots, so the callers draw this inside a garment.
        foreach (var at in Rows(band, 34, 60).Select(at => at + (0, 20))) c.At(at, () => c.Blossom(12, Gold.Mid, Gold.Deep));
    }

    private static void Fan(Canvas c, Ramp accent) => c.At(-2, 22, () =>
    {
        const int ribs = 12;
        // Angles run from -146 at rib 0 to -34 at rib 12, evenly to both sides of -90, which is
        // straight up. The index is a double so that half ribs can be asked for, and a negative
        // length lands beyond the pivot.
        Point Rib(double index, double length) => Point.Polar(-146 + 112 * index / ribs, length);
        // The outer edge goes in half ribs, 138 long on a rib and 134 between two, which makes the
        // zigzag of the pleats. The way back has only three points at 62; taking away the circle
        // of 64 turns that rough inner edge into an arc.
        var leaf = Polygon([.. Enumerable.Range(0, 2 * ribs + 1)
            .Select(half => Rib(half / 2.0, 138 - half % 2 * 4)), Rib(ribs, 62), Rib(ribs / 2, 62), Rib(0, 62)]);
        // The sticks come before the paper and reach to 80, so their ends vanish under the paper
        // that begins at 64.
        c.Line(All(Enumerable.Range(0, ribs + 1).Select(rib => Segment(Rib(rib, -14), Rib(rib, 80)))), Walnut.Mid, 3.6);
        c.Solid(leaf - Circle(0, 0, 64), Matte(Ivory).Flat(2)).Inside(() =>
        {
            // The accent is clear up to radius 70, half strength at 126 and full from about 129
            // outwards, so each costume colours mainly the rim.
            c.Fill(Circle(0, 0, 140),
                Radial(default, 140, accent.Tint.Alpha(0).At(0.5), accent.Mid.Alpha(0.5).At(0.9), accent.Mid.At(0.92)));
            c.Fill(Taper("-84,-60 -40,-92 6,-90 60,-104", 5, 3, 0).With(Taper("-30,-93 -16,-108 4,-116", 2.4, 0)), Walnut.Deep);
            foreach (var at in Points("-62,-80 -34,-100 2,-114 14,-88 46,-104")) c.At(at, () => c.Blossom(8, accent.Deep, Gold.Tint));
            // One dark wedge per pleat, from a rib to half way to the next, gives the folds a
            // shaded side. The wedges reach 150, past the paper's 138, and Inside trims them.
            c.Fill(All(Enumerable.Range(0, ribs).Select(rib => Polygon([default, Rib(rib, 150), Rib(rib + 0.5, 150)]))), "#3A0A2222");
        });
        // The two outer ribs come last and run the full length, over the paper's side edges.
        foreach (var rib in new[] { 0, ribs }) c.Solid(Taper(Segment(Rib(rib, -16), Rib(rib, 138)), 6, 7), Gloss(Walnut).Edged(0.6));
    }, 0.9, 12);
}
