/*
 * Holds one partner as data for Sitting to draw: features, hair colours, arms, the glass she holds
 * and seven costumes. Each costume is a property that builds a new Costume, and its drawing
 * lambdas run only when Sitting calls them with a canvas. Within a lambda the order of calls is
 * the order of layers, so what comes later covers what came before. The colour ramps and the small
 * drawing helpers are shared between costumes.
 */
using static Work.Art.Kit;
using static Work.Art.Sets.Partners.Hairdo;
using static Work.Art.Sets.Partners.Jewels;
using static Work.Art.Sets.Partners.Tailor;

namespace Work.Art.Sets.Partners;

/// <summary>지안 runs a hotel's lounge: a long face, cat's eyes, ash-blonde hair, a glass of champagne.</summary>
public static class Jian
{
    /// <summary>
    /// Four colours from light to dark. Ink makes the Lounge's suit, but also the YachtClub's skirt
    /// and cap band, so a change to it shows in both.
    /// </summary>
    private static readonly Ramp Ink = new("#7482C4", "#2A3264", "#171B42", "#07081E"),
        Lilac = new("#FBF2FF", "#D8BEF4", "#9C7CCC", "#402A70");
    /// <summary>
    /// Cherry serves more than CherryOuting: TeaTime takes it for the pearl at the throat and a
    /// rose on the hat.
    /// </summary>
    private static readonly Ramp Wine = new("#F0688A", "#9E1440", "#5A0828", "#260210"),
        Cherry = new("#FFF4F6", "#FFC6D6", "#E484A8", "#7A2A50");
    private static readonly Ramp Mist = new("#F2F8FF", "#A8C4E8", "#6684B8", "#26365E");

    /// <summary>
    /// Each read builds a new Partner, wardrobe and all. The 3 goes into picture names: the
    /// emoticons begin with emo_03, and the avatar, which adds 1, is girl-4. The avatar wears
    /// Wardrobe[0], so whatever stands first in the list appears there.
    /// </summary>
    public static Partner Partner => new(
        "GCR03",
        3,
        new(new("#FFF4EA", "#FBE0D0", "#DEA698", "#8A4644"), new("#C6D8F0", "#6A7C9E", "#38425E", "#12141F"), "#C42444", "#6E5648")
        {
            Cheeks = -3, Jaw = -3, Chin = 7, ChinWidth = -1, Hollows = 0.6, Years = 0.3,
            EyeShape = new(
                "-19,4 -15,-0.6 -7,-6 3,-8.6 12,-8 20.4,-3",
                "20.4,-3 12,4.2 2,7 -8,7 -15,5.6 -19,4",
                "-14,-4.4 -4,-11 8,-12.8 23,-8.4")
            {
                Iris = 9.4, Wing = (6, -4.4), Lashes = 3.6, Fullness = 0.2,
            },
            EyeTilt = 3, EyeShadow = "#8E5A72",
            BrowArch = 6.5, BrowTilt = 3, BrowWeight = 0.9, BrowRise = -1,
            NoseWidth = 0.9, NoseLength = 3, NoseTip = -0.8, NoseRidge = 1,
            MouthWidth = 1.08, UpperLip = 0.95, LowerLip = 0.85, Cheer = 5.4,
            Marks = c => c.Fill(Circle(-44, 17, 1.3), "#6A3428"),
        },
        new("#FFF6DE", "#D6BC94", "#967A62", "#44322E"),
        new(Carriage.Raised, (138, 622), (186, 500)) { Bend = -14 },
        Arm.Across with { Bend = 20 },
        2,
        Champagne,
        [Lounge, Weekend, TeaTime, YachtClub, OperaGala, GoldenEvening, CherryOuting]);

    private static Costume Lounge => new('A', Navy, Lifted + LowKnot, c =>
    {
        // Skirt, blouse, jacket, in that order: the jacket is Fitted grown by 4, a little wider
        // than the blouse, and so covers its sides.
        c.Skirt(Cloth(Ink), 660, 80, 126, 0);
        c.Bodice((Fitted & Above(660)) - Vee(410, 32), Satin(Snow));
        c.Jacket(Fitted.Grow(4), Cloth(Ink), 570, 770, finish: half => half.Engrave(Curve("44,706 70,702 92,694"), 3));
        c.Lapels(Satin(Ink.Shifted(0.08)), 574);
        c.Buttons("4,594", Gold, 7);
        c.Solid(Box(68, 492, 40, 13, 3).Turn(-3, (68, 492)), Metal(Gold).Flat(2).Edged(0.5)).Engrave(Segment((54, 493), (82, 491)), 2);
        c.Solid(Taper("-26,336 0,348 27,336", 13, 16, 13), Satin(Teal));
        c.Solid(Leaf((24, 346), (70, 334), 22, -6).With(Leaf((24, 346), (52, 390), 22, 6)), Satin(Teal));
        c.Bead((24, 346), 6.5, Gold);
    }, new Sleeve(Cloth(Ink), 1.94, 8, 8, 12) { Bands = [(1.74, 1.78, Gold), (1.86, 1.94, Snow)] })
    { Earring = PearlDrop(Snow, Gold) };

    private static Costume Weekend => new('B', Mist, Parted + Straight, c =>
    {
        c.Skirt(Cloth(Snow.Shifted(-0.04)), 700, 100, 140, 9);
        c.Bodice(Loose.Grow(3) & Above(716), Knit(Mist, 12)).Inside(() =>
        {
            // Each cable bows outwards on its way down: 56 becomes 60.48 at y 500, while the
            // middle one stays straight because 0 times 1.08 is 0. Inside clips them to the
            // bodice.
            foreach (double x in new[] { -56, 0, 56 })
                c.Rope(Curve([(x, 390), (x * 1.08, 500), (x, 700)]), 19, Mist.Shifted(0.1) with { Ink = Mist.Deep });
        });
        c.Belt(Knit(Mist, 5), 706, 108, 26);
        c.Solid(Mirrored("0,326 33,314! 44,336 44,364! 0,384"), Knit(Mist, 6));
    }, new Sleeve(Knit(Mist, 10), 1.98, 12, 20, 30, 18) { Cuff = Knit(Mist, 5) });

    private static Costume TeaTime => new('C', Lilac, Swept + HighKnot + Wisps, c =>
    {
        c.Bodice(Fitted.Grow(3) & Above(610), Satin(Lilac),
            Curves("-44,380 -52,480 -40,600 | 44,380 52,480 40,600 | -66,390 -78,490 -56,600 | 66,390 78,490 56,600"));
        // The skirt comes after the bodice and is set at 596, above the bodice's cut at 610, so it
        // laps over the hem. The Lounge works the other way round, skirt first.
        c.Skirt(Cloth(Violet.Shifted(-0.28)), 596, 76, 140, 4);
        c.Belt(Cloth(Violet.Shifted(-0.28)), 602, 76, 30);
        c.Buttons("0,500 0,534 0,568 -26,608 26,608", Snow, 4.6);
        c.HighCollar(Satin(Lilac), 326);
        // The lowest tier comes first so that each overlaps the one below. Tier 2 lies at y 418
        // and is 1.28 times as wide, tier 0 at 364 in its plain width. The lace is 52 deep and the
        // step 27, so about half of each lower tier shows.
        foreach (var tier in new[] { 2, 1, 0 })
        {
            var lace = Mirrored("0,0 9,0! 25,30 27,46 18,40 13,51 5,42 0,52").Scale(1 + tier * 0.14, 1).Move(0, 364 + tier * 27);
            c.Solid(lace, Cloth(Snow), Curves("0,0 0,50 | 5,2 11,48 | -5,2 -11,48").Move(0, 364 + tier * 27));
        }
        c.Solid(Ellipse(0, 366, 14, 17), Metal(Gold));
        c.Solid(Ellipse(0, 366, 10, 13), Pearl(Cherry));
    }, new Sleeve(Satin(Lilac), 1.96, 4, 8, 30, 10) { Cuff = Cloth(Snow) }, new Sleeve(Satin(Lilac), 0.5, 10, 44, 14))
    {
        // The hat is drawn round its own origin, then moved and turned as a whole. The feather
        // comes first so that brim and crown hide its foot.
        Headwear = c => c.At(44, -100, () =>
        {
            c.Feather((0, -6), (46, -52), 20, Snow, Lilac, 8);
            c.Solid(Ellipse(0, 0, 52, 17), Satin(Lilac));
            c.Solid(Ellipse(0, -10, 28, 16), Satin(Lilac));
            c.Rose(-16, -6, 14, Cherry);
            c.Rose(8, -4, 11, Snow);
        }, turn: 30),
        Earring = Stud(Snow),
    };

    private static Costume YachtClub => new('D', Sky, Swept + Ponytail, c =>
    {
        c.Skirt(Cloth(Ink), 660, 80, 126, 0);
        // The stripes take the shape that Bodice hands back, so they follow the cut neckline and
        // hem without the outline being written twice.
        c.Stripes(c.Bodice((Fitted & Above(660)) - Ellipse(0, 338, 50, 54), Cloth(Snow)).Shape, Navy.Deep, 17, 7);
        c.Jacket(Fitted.Grow(4), Cloth(Snow), 530, 750);
        c.Lapels(Cloth(Navy.Shifted(-0.2)), 534, 1.15);
        c.Buttons("-28,552 28,552 -26,600 26,600 -30,706 30,706", Gold, 6.5);
        c.Both(() => c.Solid(Taper("70,362 114,381", 15), Metal(Gold).Flat(3)));
        c.At(76, 506, () => Anchor(c, Gold.Deep), 1.2);
    }, new Sleeve(Cloth(Snow), 1.94, 8, 8, 12) { Bands = [(1.62, 1.67, Gold), (1.71, 1.76, Gold), (1.8, 1.94, Navy.Shifted(-0.2))] })
    {
        Headwear = c => c.At(0, -4, () =>
        {
            // Crown, band and peak each cover the lower edge of the one before: in the middle the
            // crown ends at -92 and the band begins at -102. The cord then hides the seam at -80.
            c.Solid(Mirrored("0,-144 54,-134 88,-112 70,-88! 0,-92"), Cloth(Snow));
            c.Solid(Mirrored("0,-102 68,-94! 70,-70! 0,-76"), Cloth(Ink).Flat(4));
            c.Solid(Mirrored("0,-80 70,-72! 48,-56 0,-50"), Gloss(Coal));
            c.Rope(Curve("-64,-77 0,-80 64,-77"), 5, Gold);
            c.Solid(Circle(0, -108, 15), Gloss(Ink));
            c.At(0, -108, () => Anchor(c, Gold.Mid), 0.9);
        }, turn: -5),
        Earring = Hoop(Gold),
    };

    private static Costume OperaGala => new('E', Wine, Lifted.Mirrored + HighKnot, c =>
    {
        c.Bodice(Fitted - Sweetheart, Velvet(Wine), Curves("-56,470 -40,620 -60,860 | 56,470 40,620 60,860 | 0,640 0,860"));
        // Of eleven stones index 5 is the middle one: the ruby, 1.1 in size and hung 10 lower.
        // Both values fall off towards the ends, to 0.5 and 5 at index 0 and 10. With another
        // count the 5 has to change too.
        foreach (var (index, (at, _)) in Necklace(392, 36).Along(11).Index())
            c.Gem(Teardrop.Scale(1.1 - Math.Abs(index - 5) * 0.12).Move(at + (0, 10 - Math.Abs(index - 5))), index == 5 ? Ruby : Frost);
        c.Beads(Necklace(388, 34), 2.8, Steel);
        c.FurRoll(Curve("-126,416 -104,466 -40,500 10,506 70,490 112,458 126,416"), 54, Snow);
        c.Gem(Ellipse(4, 506, 13, 16), Ruby, Metal(Steel));
    }, Sleeve.Glove(Satin(Snow), 0.6))
    {
        Headwear = c => c.Tiara(Steel, Ruby, 26),
        Earring = Drop(Ruby, Steel),
        Bracelet = Ruby,
    };

    private static Costume GoldenEvening => new('F', Gold, Swept + OverShoulder.Mirrored, c =>
    {
        c.Bodice(Fitted - Vee(456, 50), Sequins(Gold.Shifted(-0.06), 4.4),
            Curves("-70,400 -40,520 30,610 | 70,400 40,500 0,560 | 40,640 -20,720 -60,860 | 50,640 40,740 50,860"));
        c.Solid(Taper("-50,346 -34,400 0,462", 9).With(Taper("50,346 34,400 0,462", 9)), Metal(Gold).Edged(0.6));
        c.Belt(Satin(Coal), 616, 72, 20);
        c.Solid(Star(0, 622, 24, 15, 14), Metal(Gold).Cut());
        c.Gem(Circle(0, 622, 10), Orange);
        c.Solid(Taper("-28,342 0,360 28,342", 6, 12, 6), Metal(Gold));
        foreach (var at in Points("-60,470 70,540 -50,740")) c.Glint(at.X, at.Y, 13);
    }, new Sleeve(Sequins(Gold.Shifted(-0.06), 4.4), 1.94, 5, 3, 5) { Cuff = Satin(Coal) })
    {
        Headwear = c => c.Vine(Curve("-72,-30 -66,-70 -36,-100 4,-110"), 21, Gold),
        Earring = Hanging(Gold, c => c.Solid(Leaf((0, -12), (0, 22), 12), Metal(Gold).Cut().Edged(0.5))),
    };

    private static Costume CherryOuting => new('S', Cherry, Fringed + Waves, c =>
    {
        // Each layer gets its petals before the next is drawn, so the upper skirt also covers the
        // print of the lower.
        Petals(c, c.Skirt(Cloth(Cherry), 690, 104, 196, 8).Shape);
        Petals(c, c.Skirt(Cloth(Cherry), 604, 72, 170, 7).Shape);
        c.Frill(Curve("-132,716 0,738 132,716"), 34, Cloth(Snow));
        Petals(c, c.Bodice((Fitted & Above(612)) - Square, Cloth(Cherry)).Shape);
        c.Frill(Curve("-66,420 0,432 66,420"), 20, Cloth(Snow));
        c.Belt(Satin(Pink.Shifted(-0.1)), 602, 74, 22);
        c.Chain(392, RoseGold, () => c.Bloom(default, 10, Cherry));
    }, new Sleeve(Cloth(Cherry), 0.72, 8, 26, 52) { Print = Petals, Bands = [(0.64, 0.72, Snow)] })
    {
        Headwear = c =>
        {
            var wreath = Curve("-78,-46 -52,-88 0,-104 52,-88 78,-46");
            c.Vine(wreath, 17, Moss.Shifted(0.1));
            // Even flowers are large and in Cherry, odd ones small and in Snow. With an odd count
            // both ends get a large one, which keeps the wreath symmetrical.
            foreach (var (index, (at, _)) in wreath.Along(7).Index()) c.Bloom(at, index % 2 == 0 ? 15 : 12, index % 2 == 0 ? Cherry : Snow);
        },
        Bracelet = Cherry,
    };

    /// <summary>
    /// Size and colour are picked separately, so either size may come in either colour. The
    /// signature also fits a sleeve's Print, which is how CherryOuting gets the same pattern on its
    /// sleeves.
    /// </summary>
    private static void Petals(Canvas c, Shape cloth) =>
        c.Print(cloth, 46, () => c.Blossom(c.Dice.Pick(6, 11), c.Dice.Pick(Snow.Tint, Pink.At(0.68)), Ruby.Mid));

    /// <summary>
    /// Drawn round the origin, from -11.4 to 11, so that the caller sets place and size with At. At
    /// 0.9 it reaches about 10.3 from the middle and stays within the cap badge of radius 15.
    /// </summary>
    private static void Anchor(Canvas c, Colour colour) =>
        c.Line(Circle(0, -9, 2.4).With(Curves("0,-6 0,11 | -5,-3 5,-3 | -9,3 -6,9 0,11 6,9 9,3")), colour, 2);

    /// <summary>
    /// The costume's colour is ignored, so the glass keeps the same colours whatever she wears.
    /// </summary>
    private static void Champagne(Canvas c, Ramp _) => c.At(0, -4, () =>
    {
        var bowl = Mirrored("0,-134 17,-134! 21,-84 14,-46 0,-32");
        c.Solid(Taper("0,-36 0,44", 6, 4, 6) + Ellipse(0, 46, 22, 5), Glass(Frost).Edged(0.5));
        c.Fill(bowl, Across("#FFFFFF70", "#FFFFFF20", "#FFFFFF50"));
        // The wine is the bowl shrunk by 2 and cut by a box from y -110 to -30. The bubbles are
        // scattered over the whole bowl, but Inside hides those above the wine.
        c.Solid(bowl.Grow(-2) & Box(0, -70, 60, 80), Glass(Gold.Shifted(0.2)).Edged(0))
            .Inside(() => c.Line(Dots(c.Dice.Scatter(bowl, 11)), "#FFFFFFC0", 2));
        // The surface of the wine: its -110 has to match the top of the box that cuts the wine.
        c.Fill(Ellipse(0, -110, 17.6, 3.4), Ivory.Tint);
        c.Line(bowl.With(Ellipse(0, -134, 17, 3)), "#E6F4FFD0", 1.3);
        c.Glint(-13, -128, 10);
    });
}
