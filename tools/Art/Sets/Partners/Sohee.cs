/*
 * Builds one partner as data plus drawing callbacks: a face, hair colours, two arms, a held camera
 * and seven costumes. A costume joins a key letter, a main ramp, a hairstyle and a lambda that
 * paints the clothes when it is invoked. Inside such a lambda later calls paint over earlier ones,
 * so the order of calls is the order of layers. Clothes use the figure's coordinates, with the
 * waist near y = 625, while headwear uses the head's own, with the eyes near y = 0. The ramps are
 * shared static fields; the partner and the costumes are properties that build a new object on
 * every read.
 */
using static Work.Art.Kit;
using static Work.Art.Sets.Partners.Hairdo;
using static Work.Art.Sets.Partners.Jewels;
using static Work.Art.Sets.Partners.Tailor;

namespace Work.Art.Sets.Partners;

/// <summary>소희 travels with her camera: sunburnt, freckled, with a copper bob.</summary>
public static class Sohee
{
    private static readonly Ramp Khaki = new("#DCE0A0", "#8E9A54", "#566232", "#222A14"),
        Camel = new("#FBE6C0", "#D8AC72", "#9E7040", "#422810");
    private static readonly Ramp Denim = new("#A8CCF4", "#4A80C4", "#284C8E", "#0E1E44"),
        Mint = new("#F0FFF8", "#B0F0DC", "#5CB8AE", "#1A5058");
    private static readonly Ramp Rust = new("#FFB884", "#D05A26", "#8A2C16", "#3A0E08"),
        Mustard = new("#FFEEA0", "#E8B030", "#A87014", "#482A06");

    /// <summary>
    /// The costumes stand in the order of their letters, A to F and then S. The freckles come from
    /// scattering points over a small ellipse on one cheek and its mirror image, so they stay off
    /// the nose.
    /// </summary>
    public static Partner Partner => new(
        "GCR02",
        1,
        new(Face.Honey, new("#D6E6A0", "#7E8A40", "#46481E", "#1A180C"), "#E86A58", "#7A3C1E")
        {
            Cheeks = 3, Jaw = 6, Chin = -5, ChinWidth = -2,
            EyeShape = new(
                "-18.6,3.6 -14.6,-2.4 -7,-7.6 2,-9.6 12,-7 19,2",
                "19,2 10,4.6 0,5 -10,5 -18.6,3.6",
                "-15,-5 -6,-12.6 6,-13.8 19,-7")
            {
                Iris = 9.8, Wing = (4.4, -1), Lashes = 2.8, Fullness = 0.6,
            },
            EyeGap = 32, EyeShadow = "#C87A48",
            BrowArch = 2, BrowTilt = 1, BrowWeight = 1.55, BrowRise = -1,
            NoseWidth = 1.25, NoseLength = -1, NoseTip = 0.5, NoseRidge = 0.4,
            MouthWidth = 1.2, UpperLip = 0.75, LowerLip = 0.9, Cheer = 7, Dimples = 1,
            Marks = c => c.Line(Dots(c.Dice.Scatter(Ellipse(31, 21, 17, 7).Both(), 7)), "#A85A3880", 1.7),
        },
        new("#FFC888", "#C46A30", "#7E3618", "#381208"),
        new(Carriage.Cheering, (152, 604), (170, 456)) { Bend = -4 },
        new(Carriage.Raised, (150, 616), (186, 494)) { Bend = -8 },
        -6,
        Camera,
        [Traveller, CityMorning, CafeDenim, Island, Exhibition, MilkyWay, MaplePath]);

    private static Costume Traveller => new('A', Khaki, Swept + Bobbed, c =>
    {
        c.Skirt(Cloth(Denim), 650, 76, 126, 0);
        c.Bodice((Fitted & Above(660)) - Crew, Cloth(Snow));
        // Painted after skirt and bodice because it hides their join. The skirt starts at 650 and
        // the bodice's hem dips to 666 in the middle; a belt 17 wide at 660 covers about 657 to
        // 675 there. Move the three heights together.
        c.Belt(Gloss(Walnut), 660, 78, 17, Metal(Brass));
        // A gap of 34 puts the front edge at x = 31, so the jacket stands open by 62 and shows the
        // top beneath. The callback runs once for either front, which is why a single set of
        // pockets serves both sides.
        c.Jacket(Loose, Cloth(Khaki), 520, 760, gap: 34, _ =>
        {
            c.Pocket(72, 470, 44, Cloth(Khaki), Brass);
            c.Pocket(76, 670, 52, Cloth(Khaki), Brass);
            c.Solid(Taper("66,362 108,380", 13), Cloth(Khaki).Flat(3));
        });
        c.Collar(Cloth(Khaki.Shifted(0.08)), 22);
        c.Solid(Taper("-26,346 0,362 26,346", 14, 19, 14), Cloth(Crimson));
        c.Solid(Leaf((6, 366), (-8, 420), 22, 5).With(Leaf((8, 366), (34, 408), 18, -4)), Cloth(Crimson));
        c.Solid(Circle(7, 368, 9), Cloth(Crimson));
    }, new Sleeve(Cloth(Khaki), 1.46, 10, 14, 14) { Cuff = Cloth(Khaki.Shifted(0.16)) })
    { Bracelet = Walnut };

    private static Costume CityMorning => new('B', Camel, Lifted + Flicks, c =>
    {
        c.Bodice(Fitted & Above(560), Knit(Coal, 6));
        c.HighCollar(Knit(Coal, 6), 318);
        // With no gap the edge lies at x = -3, so the two fronts overlap by 6. They close at 500,
        // above the knit's cut end at about 566, which therefore stays hidden.
        c.Jacket(Fitted.Grow(6), Cloth(Camel), 500, 850);
        c.Lapels(Cloth(Camel.Shifted(0.08)), 520, 1.34);
        c.Buttons("-36,536 36,536 -32,584 32,584 -38,690 38,690 -42,750 42,750", Walnut, 6.5);
        // The loose end of the belt. It starts at 634 and is painted first, so the belt, which
        // covers about 618 to 642 in the middle, hides its top.
        c.Solid(Taper("14,634 34,690 30,750", 20), Cloth(Camel.Shifted(-0.06)).Flat(4));
        c.Belt(Cloth(Camel.Shifted(-0.06)), 624, 76, 24, Gloss(Walnut));
    }, new Sleeve(Cloth(Camel), 1.94, 10, 12, 16) { Bands = [(1.72, 1.8, Camel.Shifted(-0.2))] })
    {
        Headwear = c =>
        {
            c.Line(Curve("-74,-70 -40,-98 0,-98 40,-98 74,-70"), Gold.Mid, 3);
            c.Both(() => c.Solid(Smooth("6,-100 30,-108 56,-98 52,-78 28,-74 10,-82"), Gloss(Coal).Edged(1.6)));
        },
        Earring = Hoop(Gold),
    };

    private static Costume CafeDenim => new('C', Denim, Swept.Mirrored + Ponytail.Mirrored + Wisps, c =>
    {
        // Lays a denim piece and runs a seam 5 inside its edge, clipped to the piece. Straps,
        // front and pocket share it so that their seams match.
        void Stitched(Shape piece) =>
            c.Solid(piece, Cloth(Denim) with { Depth = 0.6 }).Inside(() => c.Line(piece.Grow(-5), Mustard.Mid, 1.1));
        // The stripes take the shape that the bodice returns, so they stop at the cut neckline as
        // well as at the sides.
        c.Stripes(c.Bodice(Fitted.Grow(3) - Ellipse(0, 338, 54, 46), Cloth(Snow)).Shape, Crimson.Mid.Alpha(0.85), 22, 8);
        c.Both(() => Stitched(Taper("70,360 58,410 48,476", 21)));
        // Covers the lower ends of the straps, which reach 476 while this piece starts near 470.
        // The brass buttons at 482 then sit over that join.
        Stitched(Mirrored("0,470 62,468! 66,580 86,640! 100,700 120,770 128,840! 0,840"));
        Stitched(Mirrored("0,510 34,510! 34,556! 0,572!"));
        // The waist seam dips by 6 in the middle, from 640 to 646, and that is where the centre
        // seam begins.
        c.Line(Round(640, 84).With(Curves("0,646 0,800 | -92,690 -60,684 -52,646 | 92,690 60,684 52,646")), Mustard.Mid, 1.2);
        c.Buttons("-48,482 48,482 -76,650 76,650", Brass, 7);
        c.Buttons("-16,530", Mustard, 8);
    }, new Sleeve(Cloth(Snow), 1.6, 6, 8,
        8)
    { Bands = [.. Enumerable.Range(0, 12).Select(band => (0.1 + band * 0.125, 0.15 + band * 0.125, Crimson))] })
    { Earring = Stud(Mustard), Bracelet = Denim };

    private static Costume Island => new('D', Orange, Fringed + Flicks, c =>
    {
        c.Skirt(Cloth(Snow), 640, 74, 150);
        c.Bodice((Fitted & Above(650)) - Scoop, Cloth(Snow));
        // The print goes on while a front is being finished, before the lapels and buttons, so
        // those stay plain. Above(668) gives the short jacket its curved hem.
        c.Jacket(Loose & Above(668), Cloth(Mint), 450, 680, finish: half => Tangerines(c, half.Shape));
        c.Lapels(Cloth(Mint.Shifted(0.1)), 456, 0.9);
        c.Buttons("2,490 2,540 2,590", Ivory, 4.4);
        c.Solid(Leaf((0, 652), (-44, 716), 30, 8).With(Leaf((0, 652), (40, 708), 28, -8)), Cloth(Mint));
        c.Solid(Circle(0, 654, 14), Cloth(Mint));
        // The chain puts its pendant's origin 8 below its lowest point, so this bead hangs at y =
        // 400.
        c.Chain(392, Sand, () => c.Bead(default, 6, Orange));
    }, new Sleeve(Cloth(Mint), 0.62, 10, 20, 30) { Print = Tangerines })
    {
        Headwear = c =>
        {
            c.Solid(Mirrored("0,-134 52,-128! 72,-82! 0,-80"), Cloth(Orange));
            c.Solid(Mirrored("0,-94 72,-86! 104,-42! 56,-58 0,-64"), Cloth(Orange))
                .Engrave(Curves("-90,-56 0,-74 90,-56 | -82,-68 0,-84 82,-68"), 1);
            c.Line(Segment((0, -132), (3, -146)), Moss.Deep, 4);
            c.Foliage((2, -140), (40, -152), 17, Moss, -4);
        },
        Bracelet = Orange,
    };

    private static Costume Exhibition => new('E', Crimson, Fringed + Bobbed, c =>
    {
        // The black block runs out to x = -300, well past the hem's half width of 172, so a wider
        // skirt would still be covered on that side.
        c.Skirt(Cloth(Snow), 612, 78, 172, 7)
            .Mark(Polygon("-300,600 -30,600 -64,900 -300,900"), Coal).Mark(Circle(-12, 726, 50), Crimson)
            .Mark(Polygon("34,640 110,760 26,778"), Mustard);
        c.Bodice(Fitted & Above(620), Knit(Coal, 6));
        c.Belt(Gloss(Crimson), 614, 79, 20, Metal(Gold));
        c.HighCollar(Knit(Coal, 6), 326);
    }, new Sleeve(Knit(Coal, 6), 1.72, 4, 6, 16, 44) { Bands = [(1.6, 1.72, Snow)] })
    {
        Headwear = c =>
        {
            // The rims are centred at 31 with radius 24, so they span x = 7 to 55. The bridge and
            // the side pieces start at exactly those values and must move with them.
            c.Line(Circle(31, 1, 24).With(Circle(-31, 1, 24))
                .With(Curves("-7,-3 0,-6 7,-3 | 55,-4 64,-7 | -55,-4 -64,-7")), Brass.Deep, 2.2);
            c.Both(() => c.Line(Arc(31, 1, 24, -160, -80), Brass.Tint, 1));
        },
        Earring = Hanging(Gold, c => c.Solid(Regular(0, 6, 13, 3), Gloss(Crimson).Flat(2))),
    };

    private static Costume MilkyWay => new('F', Violet, Lifted.Mirrored + LowKnot + Wisps, c =>
    {
        var night = Satin(Violet.Shifted(-0.26));
        // The river is fixed in figure coordinates, not fitted to the cloth. Skirt and bodice each
        // show their own part of the same curve, so it runs on across the waist.
        void Galaxy(Surface cloth) => cloth.Inside(() =>
        {
            var river = Curve("70,420 10,520 -30,640 20,740 130,830");
            c.Soft(Taper(river, 40, 80, 130), Down(Pink.Mid.Alpha(0.7), Teal.Mid.Alpha(0.8)), 16);
            c.Soft(Taper(river, 6, 22, 40), "#FFFFFFA0", 8);
            c.Line(Dots(c.Dice.Scatter(Taper(river, 50, 80, 130), 9).Concat(c.Dice.Scatter(cloth.Shape, 24))), "#FFFFFFD0", 1.8);
        });
        Galaxy(c.Skirt(night, 560, 88, 160, 7));
        Galaxy(c.Bodice((Fitted & Above(570)) - Halter - Vee(446, 24), night,
            Curves("34,370 48,470 20,566 | -34,370 -48,470 -20,566 | 56,420 78,490 50,566 | -56,420 -78,490 -50,566")));
        c.HighCollar(Metal(Steel), 340, 29);
        c.Belt(Metal(Steel), 564, 87, 8);
        // A crescent: the circle cut away is offset by about 10.8, and 10.8 + 17 exceeds the
        // radius of 20, so the bite breaks through the rim. The thickest part is about 13.8.
        c.Solid(Circle(0, 570, 20) - Circle(9, 564, 17), Metal(Steel));
        foreach (var at in Points("40,480 -40,660 50,760")) c.Glint(at.X, at.Y, 13);
    })
    {
        Headwear = c =>
        {
            foreach (var (at, _) in Curve("-70,-50 -46,-88 0,-108").Along(4))
                c.Solid(Star(at.X, at.Y, 9, 4), Metal(Steel).Cut().Edged(0.5));
            c.Solid(Circle(58, -74, 20) - Circle(49, -81, 17), Metal(Steel));
        },
        Earring = Drop(Teal, Steel),
        Bracelet = Steel,
    };

    private static Costume MaplePath => new('S', Rust, Swept.Mirrored + Bobbed, c =>
    {
        c.Skirt(Cloth(Walnut), 630, 72, 150, 8);
        c.Bodice(Fitted & Above(640), Knit(Ivory, 7));
        c.Belt(Gloss(Coal), 636, 73, 15, Metal(Brass));
        var cape = Mirrored("0,340 40,336! 118,374 150,440 176,540! 90,580 0,616!");
        var folds = Curves("-60,400 -84,500 -96,600 | 60,400 84,500 96,600");
        // The fringe is painted before the cape and starts slightly above its hem, at 614 against
        // 616 in the middle, so the cape hides the upper ends. A change to the hem needs the same
        // change here.
        c.Line(All(Curves("-174,540! 0,614! 174,540!").Along(44).Select(on => Segment(on.At, on.At + (0, 24)))), Mustard.Mid, 3);
        // The same folds go to the solid and to the drape, so the lines and the painted shading
        // agree.
        c.Drape(c.Solid(cape, Cloth(Rust), folds), Rust, folds, 12).Inside(() =>
        {
            // The motif is 76 wide, from -38 to 38, the same as the step across, so neighbouring
            // peaks join into an unbroken zigzag.
            var checks = Patterns.Repeat(cape, 76, 38, "M-38 0L0-38L38 0");
            c.Line(checks, Rust.Ink.Alpha(0.36), 15);
            c.Line(checks.Move(0, 38), Mustard.Mid.Alpha(0.8), 2.4);
        });
        c.Solid(Taper("-34,346 0,362 34,346", 34, 42, 34), Knit(Ivory, 6));
        Maple(c, (-56, 420), 26, Mustard);
    }, new Sleeve(Knit(Ivory, 7), 1.94, 8, 10, 12) { Cuff = Knit(Ivory, 4) })
    {
        Headwear = c =>
        {
            c.Solid(Taper("-10,-128 -14,-146", 7), Cloth(Mustard));
            c.Solid(Smooth("-80,-56 -102,-78 -70,-120 -4,-134 60,-122 80,-94 62,-84 -10,-86"), Cloth(Mustard),
                Curves("-84,-66 -20,-94 66,-92"));
            Maple(c, (52, -98), 24, Crimson);
        },
    };

    /// <summary>
    /// Serves both as a direct call on the jacket and as the sleeve's Print, so its parameters must
    /// keep fitting that delegate.
    /// </summary>
    private static void Tangerines(Canvas c, Shape cloth) => c.Print(cloth, 42, () =>
    {
        c.Fill(Circle(0, 0, 10), Orange.Mid);
        c.Fill(Sliver((0, -8), (15, -16), 8), Moss.Deep);
    });

    /// <summary>
    /// Drawn round the origin at a nominal size of 20, then scaled by radius / 20. The longest lobe
    /// is 22, so a radius of 26 gives a scale of 1.3 and a tip 28.6 from the centre.
    /// </summary>
    private static void Maple(Canvas c, Point at, double radius, Ramp ramp) => c.At(at, () =>
    {
        // The lobes fan out round -90, which points up, and shorten with distance from it: 22 at
        // the top, 19 at 50 degrees to either side, 16 at 100.
        var lobes = new[] { -190, -140, -90, -40, 10 }.Select(angle => Point.Polar(angle, 22 - Math.Abs(angle + 90) * 0.06)).ToArray();
        c.Line(Segment(default, (2, 14)), ramp.Deep, 1.6);
        // Every leaf starts a tenth of its length behind the centre, so the lobes overlap there
        // and the union has no hole.
        c.Solid(Union(lobes.Select(tip => Leaf(tip * -0.1, tip, 9))), Matte(ramp).Flat(2).Edged(0.6))
            .Inside(() => c.Line(All(lobes.Select(tip => Segment(default, tip))), ramp.Tint.Alpha(0.6), 0.7));
    }, radius / 20, 20);

    private static void Camera(Canvas c, Ramp accent) => c.At(-42, -4, () =>
    {
        c.Solid(Taper("-58,-14 -74,50 -50,116 4,110 34,40", 8), Cloth(accent).Flat(2));
        // The dials reach down to -36 and the body's top is at -39, so the body, painted next,
        // hides their feet.
        c.Solid(Box(40, -42, 18, 12, 3).With(Box(-44, -41, 20, 10, 3)), Metal(Steel).Flat(2));
        c.Solid(Box(0, 0, 126, 78, 11) + Polygon("-30,-36 -20,-54 8,-54 18,-36"), Metal(Steel).Flat(5))
            .Inside(() => c.Solid(Box(0, 8, 130, 46), Matte(Coal).Flat(3)));
        c.Solid(Box(-46, -26, 16, 10, 2), Glass(Frost).Edged(0.6));
        c.Solid(Circle(-10, 6, 34), Metal(Steel).Flat(4));
        c.Solid(Circle(-10, 6, 28), Gloss(Coal).Flat(4));
        c.Solid(Circle(-10, 6, 19), Glass(Navy));
    }, turn: -6);
}
