/*
 * Builds one partner as data plus drawing callbacks: a face, hair colours, two arms, a held violin
 * and seven costumes. A costume's lambda paints from the innermost layer outwards, mostly with the
 * tailoring methods, and several of those return a surface whose shape can then be printed on.
 * Daisies, Palms and Stars are such prints, clipped to the cloth they are given. Headwear is
 * painted in the head's own coordinates, apart from the clothes, which use the figure's. Partner
 * and costumes are properties that build anew on every read, while the ramps are shared.
 */
using static Work.Art.Kit;
using static Work.Art.Sets.Partners.Hairdo;
using static Work.Art.Sets.Partners.Jewels;
using static Work.Art.Sets.Partners.Tailor;

namespace Work.Art.Sets.Partners;

/// <summary>유나 plays the violin and laughs easily: round eyes, chestnut waves, a mole by her lip.</summary>
public static class Yuna
{
    private static readonly Ramp Emerald = new("#8CF0C4", "#14A070", "#086048", "#022A22"),
        Lemon = new("#FFFBD6", "#FFE27A", "#E0A23C", "#6A400E");
    private static readonly Ramp Coral = new("#FFD6C0", "#FF7F66", "#D23E4A", "#5E1020"),
        Starry = new("#7C92FF", "#24309A", "#121860", "#06082C");
    private static readonly Ramp Straw = new("#FFF4CC", "#F0D08C", "#BE9050", "#5A3818"),
        Varnish = new("#FFB060", "#C85A1C", "#7E2A10", "#2E0C06");

    /// <summary>
    /// The second arm is a changed copy made by the with expression, so the shared OnHip pose keeps
    /// its own bend. The violin callback has to accept a ramp to fit this constructor, though it
    /// draws with colours of its own.
    /// </summary>
    public static Partner Partner => new(
        "GCR01",
        2,
        new(Face.Peach, new("#F0B470", "#9A5A26", "#562C14", "#24100A"), "#E2485A", "#5E3426")
        {
            Cheeks = 3, Jaw = 4, Chin = -6, ChinWidth = -3,
            EyeShape = new(
                "-17.6,3.4 -14,-3.4 -7,-9 2,-11 11,-8 18.4,1",
                "18.4,1 12,7.4 2,9.4 -8,8.2 -14.4,5.8 -17.6,3.4",
                "-15,-6.6 -6,-15 6,-16.4 19,-9")
            {
                Wing = (6, -3), Lashes = 4, Fullness = 0.6,
            },
            EyeHeight = 0.95, EyeTilt = -3,
            BrowArch = 5, BrowTilt = -5, BrowWeight = 0.95, BrowRise = 3,
            NoseWidth = 0.92, NoseLength = -2, NoseTip = 0.8, NoseRidge = 0.2,
            LowerLip = 1.15, Cheer = 5.6,
            Marks = c => c.Fill(Circle(29, 44, 1.5), "#6A3428"),
        },
        new("#E8AC78", "#7A4430", "#44211A", "#1C0A0A"),
        new(Carriage.Raised, (116, 626), (148, 492)) { GripsOutward = true, Bend = -12 },
        Arm.OnHip with { Bend = 16 },
        5,
        Violin,
        [Recital, SpringDay, JazzClub, Holiday, CurtainCall, Starlight, WinterFair]);

    private static Costume Recital => new('A', Emerald, (Swept + Waves).Mirrored, c =>
    {
        c.Chain(410, Gold, () => c.Gem(Teardrop, Jade, Metal(Gold)));
        c.Skirt(Satin(Emerald), 622, 70, 170, 7);
        c.Bodice((Fitted & Above(630)) - OffShoulder, Satin(Emerald),
            Curves("-90,520 0,556 80,600 | -80,566 -10,590 60,624 | 96,520 40,536 0,556"));
        var folds = Curves("-138,432 -70,456 0,464 90,448 | -90,476 0,484 70,474 140,452");
        // A band across the shoulders, painted over the bodice. Its top edge is at 442 in the
        // middle and the neckline's cut at 446, so the cut edge is hidden there.
        c.Drape(c.Solid(Mirrored("0,442 70,432 136,410! 146,440 142,468! 70,492 0,500"), Satin(Emerald.Shifted(0.06)), folds), Emerald,
            folds, 7);
        c.Belt(Metal(Gold), 622, 71, 11);
    })
    { Earring = Drop(Jade, Gold), Bracelet = Gold };

    private static Costume SpringDay => new('B', Lemon, (Fringed + Waves).Mirrored, c =>
    {
        c.Chain(396, Gold, () => c.Bead((0, -4), 4, Snow));
        // The argument is evaluated first, so the skirt is painted before its flowers. The bodice
        // comes next and covers the skirt's top together with any flowers there.
        Daisies(c, c.Skirt(Cloth(Snow), 616, 70, 150).Shape);
        Daisies(c, c.Bodice((Fitted & Above(624)) - Scoop, Cloth(Snow)).Shape);
        c.Belt(Cloth(Moss.Shifted(0.1)), 616, 71, 10);
        c.Jacket(Loose, Knit(Lemon), 520, 690, gap: 44);
        // A knitted band over the jacket's raw edge. The gap of 44 puts that edge at x = 41, and
        // the band, 15 wide, covers about 38 to 54 at the height of 520.
        c.Both(() => c.Solid(Taper("44,338 55,420 46,520 46,600 50,682", 15), Knit(Lemon.Shifted(0.08), 5)));
        c.Buttons("-53,470 -47,520 -46,570 -47,620", Ivory.Shifted(-0.3));
        c.Bloom((84, 450), 17, Snow);
    }, new Sleeve(Knit(Lemon), 1.94, 10, 14, 22, 14) { Cuff = Knit(Lemon.Shifted(0.08), 5) })
    {
        Headwear = c =>
        {
            c.Solid(Taper("-76,-44 -52,-90 0,-106 52,-90 76,-44", 4, 13, 4), Satin(Lemon));
            c.Bloom((-52, -88), 17, Snow);
        },
    };

    private static Costume JazzClub => new('C', Violet, Swept + LowKnot + Wisps, c =>
    {
        // There is no skirt, since the fitted pattern already runs down to 830. The mirrored boxes
        // remove the cloth beyond x = 82 between 340 and 460, which bares the shoulders.
        var dress = c.Bodice(Fitted - Vee(462, 52) - Box(132, 400, 100, 120, 30).Both(), Sequins(Violet.Shifted(-0.2), 4.4)).Inside(() =>
            c.Line(Curves("-104,480! 0,560! 104,480! | -104,510! 0,590! 104,510! | -60,330! 0,472! 60,330!"), Gold.Mid, 3));
        // The rows run from the bottom up. A fringe falls by 58 and the rows are 54 apart, so an
        // upper fringe must be painted later to hang over the top of the row below.
        foreach (double y in new[] { 770, 716, 662 })
        {
            // Widens the rows with the dress: 80 at 662, about 100 at 716 and 120 at 770. The
            // strand count follows from half of that, cut to a whole number: 40, 49 and 59.
            var half = 80 + (y - 662) * 0.37;
            // A strand leans outwards in proportion to its distance from the middle: at x = 80 its
            // foot is 12.8 further out, give or take the random 2.
            c.Line(All(Round(y, half).Along((int)(half / 2))
                .Select(on => Segment(on.At, on.At + (on.At.X * 0.16 + c.Dice.Within(2), 58)))), Down(Coal.Mid, Violet.Mid), 2.8);
            c.Beads(Round(y, half), 3, Gold, 3);
        }
        c.Beads(Necklace(392), 4, Snow);
        c.Beads(Necklace(570), 4, Snow);
    }, Sleeve.Glove(Satin(Coal), 0.72))
    {
        Headwear = c =>
        {
            c.Feather((56, -62), (96, -156), 32, Violet, Coal, 12);
            c.Feather((56, -62), (118, -116), 24, Coal, Violet, 8);
            c.Solid(Taper("-76,-50 -30,-62 30,-66 75,-56", 13), Sequins(Coal, 3));
            c.Gem(Regular(56, -62, 12, 8), Violet, Metal(Gold));
        },
        Earring = Drop(Violet, Gold),
        Bracelet = Snow,
    };

    private static Costume Holiday => new('D', Coral, Parted + Plait.Mirrored + Plait, c =>
    {
        Palms(c, c.Skirt(Cloth(Coral), 606, 74, 168).Shape);
        Palms(c, c.Bodice((Fitted & Above(614)) - OffShoulder, Cloth(Coral)).Shape);
        c.Both(() => c.Solid(Taper("66,358 62,400 60,444", 8), Cloth(Snow)));
        // Painted after the straps and the bodice, because it hides both the straps' lower ends at
        // 444 and the bodice's cut edge, which is at 446 in the middle.
        c.Frill(Curve("-132,418 -70,434 0,444 70,434 132,418"), 46, Cloth(Snow));
        c.Rope(Round(610, 73), 11, Straw);
        c.Beads(Necklace(388), 3.6, Teal, 1);
    })
    {
        // The back of the brim is a layer of its own, behind the head, and the rest of the hat is
        // headwear. Both are turned by -7; keep the angles equal or the hat comes apart.
        BehindHead = c => c.Solid(Ellipse(0, -56, 156, 62).Turn(-7), Matte(Straw.Shifted(-0.14)).Flat(10))
            .Engrave(All(Steps(4).Select(share => Ellipse(0, -56, 92 + 52 * share, 34 + 22 * share))).Turn(-7), 1),
        Headwear = c => c.At(0, 0, () =>
        {
            c.Solid(Mirrored("0,-150 44,-142 66,-110 70,-84! 0,-84"), Matte(Straw));
            c.Solid(Taper("-68,-104 0,-114 68,-104", 20), Satin(Teal).Flat(5));
            // The front brim goes over the lower edges of crown and ribbon, so it has to follow
            // them.
            c.Solid(Mirrored("0,-106 80,-96 140,-76 156,-54! 110,-60 60,-70 0,-76"), Matte(Straw))
                .Engrave(Curve("-136,-66 -70,-84 0,-92 70,-84 136,-66"), 1);
            c.Bloom((58, -106), 25, Ruby);
        }, turn: -7),
        Earring = Hoop(Gold),
        Bracelet = Teal,
    };

    private static Costume CurtainCall => new('E', Crimson, (Swept + OverShoulder).Mirrored, c =>
    {
        var sweep = Curves(
            "80,380 10,470 -96,520 | 96,420 20,530 -80,580 | 96,500 20,590 -70,630 | -70,650 20,690 110,760 | -76,660 -30,740 0,860");
        // Passing folds replaces the default darts, for the lines as well as the shading.
        c.Bodice(Fitted - OneShoulder, Satin(Crimson), sweep);
        // Follows the slanting edge that OneShoulder cuts, so a change to that neckline needs the
        // same change here.
        c.Frill(Curve("-102,452 -50,442 10,414 56,358"), 30, Satin(Crimson.Shifted(0.08)));
        c.Foliage((-60, 640), (-112, 690), 24, Moss.Shifted(-0.2));
        c.Foliage((-40, 640), (12, 676), 22, Moss.Shifted(-0.2));
        c.Rose(-36, 652, 20, Crimson.Shifted(0.08));
        c.Rose(-64, 630, 28, Crimson);
    }, Sleeve.Glove(Satin(Crimson), 1.24))
    {
        Headwear = c =>
        {
            c.Foliage((-64, -50), (-98, -14), 18, Moss.Shifted(-0.2));
            c.Rose(-58, -80, 17, Crimson.Shifted(0.08));
            c.Rose(-70, -50, 24, Crimson);
        },
        Earring = Drop(Ruby, Gold),
    };

    private static Costume Starlight => new('F', Navy, Parted + HighKnot + Wisps, c =>
    {
        var tulle = Fitted.Grow(1) - Ellipse(0, 336, 56, 50);
        // Sheer cloth above the bodice. It reaches down to 486 in the middle while the bodice
        // starts at 458 there, and the overlap prevents a gap between them.
        c.Fill(tulle & Above(480), Starry.Mid.Alpha(0.42));
        Stars(c, tulle & Above(460));
        // The glow fades in from clear at 630 to its strongest at 830. It is painted before the
        // stars, so it doesn't tint them.
        Stars(c, c.Skirt(Satin(Starry), 620, 70, 230, 9)
            .Inside(() => c.Fill(Box(0, 730, 480, 200), Down(Sky.Mid.Alpha(0), Sky.Mid.Alpha(0.6)))).Shape);
        Stars(c, c.Bodice((Fitted & Above(630)) - Sweetheart, Satin(Starry)).Shape);
        c.Beads(Arc(0, 330, 57, 20, 160), 2.6, Steel);
        c.Beads(Round(624, 70), 4, Steel);
        // Sits at 630 because the row of beads at 624 dips by 6 in the middle.
        c.Solid(Star(0, 630, 19, 8), Metal(Steel).Cut());
    }, new Sleeve(Satin(Starry.Shifted(0.1)), 0.56, 10, 42, 12) { Print = Stars, Cuff = Metal(Steel) })
    {
        Headwear = c => c.Tiara(Steel, Sky, 36),
        Earring = Hanging(Steel, c => c.Solid(Star(0, 0, 10, 4.4), Metal(Steel).Cut().Edged(0.5))),
        Bracelet = Steel,
    };

    private static Costume WinterFair => new('S', Frost, (Fringed + Waves).Mirrored, c =>
    {
        // Closing at 360 shuts the coat almost to the neck, so nothing is painted under it.
        c.Jacket(Loose.Grow(3), Cloth(Snow), 360, 850, finish: _ => c.Pocket(72, 700, 52, Cloth(Snow), Walnut));
        foreach (double y in new[] { 510, 580, 650 })
        {
            c.Rope(Segment((-38, y), (38, y)), 5, Walnut);
            c.Solid(Taper(Segment((3, y - 15), (-3, y + 15)), 10, 9, 4), Gloss(Sand));
        }
        void Tartan(Surface wool) => wool.Inside(() => c.Line(Patterns.Repeat(wool.Shape, 22, 44, "M0 0L11 11L22 0"), Snow.Mid, 3));
        // Fringe for the scarf's end. The strands start at 580 and the tail, painted next, ends
        // near 590, so it hides their tops and leaves about 22 showing.
        c.Line(All(Steps(8).Select(share => Segment((-84 + 48 * share, 580), (-86 + 50 * share, 612)))), Crimson.Mid, 4);
        Tartan(c.Solid(Smooth("-70,380! -80,480 -88,588! -32,590! -26,480 -20,390!"), Knit(Crimson, 6).Flat(12)));
        // Comes last so that the roll round the neck lies over the top of the tail.
        Tartan(c.Solid(Taper("-48,356 0,384 50,354", 46, 56, 46), Knit(Crimson, 6), Curves("-56,356 0,388 56,360")));
    }, new Sleeve(Cloth(Snow), 1.9, 14, 18, 22) { Cuff = Knit(Crimson, 5) }, Sleeve.Glove(Cloth(Crimson), 1.9))
    {
        Headwear = c =>
        {
            // The patterned box is only 2 high against a row step of 40, which keeps the zigzag to
            // a single row.
            c.Solid(Mirrored("0,-138 46,-126 74,-94 80,-66! 0,-80"), Knit(Crimson, 8))
                .Inside(() => c.Line(Patterns.Repeat(Box(0, -112, 150, 2), 18, 40, "M0 0L9 8L18 0"), Snow.Mid, 3));
            c.Solid(Taper("-72,-62 -40,-78 0,-84 40,-78 72,-62", 27), Knit(Snow, 7));
            c.Fur(new((0, -142), 7, 2.6), () => c.Solid(Circle(0, -143, 16), Matte(Snow)));
        },
    };

    private static void Daisies(Canvas c, Shape cloth) =>
        c.Print(cloth, 30, () => c.Blossom(6, c.Dice.Pick(Pink.Tint, Sky.At(0.76)), Gold.Mid));

    /// <summary>
    /// Five slivers fan out over 110 degrees, 27.5 apart, from the point where the blossom then
    /// covers their joined ends.
    /// </summary>
    private static void Palms(Canvas c, Shape cloth) => c.Print(cloth, 56, () =>
    {
        c.Fill(All(Steps(5).Select(share => Sliver(default, Point.Polar(share * 110, 34), 8))), Teal.Deep);
        c.Blossom(15, Snow.Tint, Gold.Mid);
    });

    /// <summary>
    /// Mixes dense small dots with sparser stars of random size. It is also used as a sleeve's
    /// Print, so its parameters must keep fitting that delegate.
    /// </summary>
    private static void Stars(Canvas c, Shape cloth) => c.Inside(cloth, () =>
    {
        c.Line(Dots(c.Dice.Scatter(cloth, 17)), "#FFFFFFA0", 1.8);
        c.Fill(All(c.Dice.Scatter(cloth, 46).Select(at => Star(at.X, at.Y, c.Dice.Between(5, 11), 2, 4))), Gold.Tint);
    });

    // She holds it by its neck.
    private static void Violin(Canvas c, Ramp _) => c.At(0, 0, () =>
    {
        var body = Mirrored("0,44 28,48 43,72 38,98! 26,112 28,134 43,146! 53,180 36,212 0,220");
        c.Solid(body, Gloss(Varnish).Flat(13)).Inside(() =>
        {
            c.Line(body.Grow(-4), Varnish.Ink.Alpha(0.6), 1);
            c.Both(() => c.Fill(Taper("14,116 19,126 19,150 26,160", 5, 2, 3.6, 5.4), Varnish.Ink));
        });
        // The pegs start at the centre line and are painted before the neck, which covers their
        // inner ends.
        c.Both(() => c.Line(Curves("0,-56 17,-58 | 0,-42 17,-43"), Coal.Mid, 6));
        c.Solid(Taper("0,-72 0,-30", 15, 12), Gloss(Varnish));
        c.Solid(Ellipse(0, -76, 12, 12), Gloss(Varnish)).Engrave(Spiral(0, -76, 8));
        c.Solid(Polygon("-6,-32 6,-32 10,112 -10,112"), Gloss(Coal).Flat(3));
        c.Solid(Mirrored("0,158 11,160! 4,210! 0,212"), Gloss(Coal));
        c.Solid(Box(0, 140, 27, 5, 2), Matte(Sand).Edged(0.5));
        // Four strings, painted last so that they cross the fingerboard and the bridge. They fan
        // out from 7 wide at the top to 17 at y = 162, just inside the tailpiece, which starts at
        // 158.
        c.Line(All(Steps(4).Select(share => Segment((share * 7 - 3.5, -34), (share * 17 - 8.5, 162)))), Ivory.Mid, 0.7);
    }, 0.96, -3);
}
