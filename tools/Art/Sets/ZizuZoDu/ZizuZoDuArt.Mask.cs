/*
 * Paints the mask symbol in one of three states over the same collar, eyelids and cobra. Mask asks
 * the canvas which it needs: with acts, Coffin lays the golden face as two doors over the mummy;
 * in the act, the mummy shows alone; otherwise only the golden face is drawn. Most shapes are
 * given for the right side and mirrored about x = 0, so the face must stay centred there. Drawing
 * order is depth throughout.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The sun's mask, and who sleeps in it.</content>
public sealed partial class ZizuZoDuArt
{
    private static readonly Ramp GoldSkin = new("#FFF6C4", "#FBC63E", "#CF7A14", "#5A2600");
    private static readonly Ramp Linen = new("#FFF9E2", "#E6D2A6", "#A88858", "#3E2814");

    // It opens like a coffin, and the mummy in it wakes.
    private static void Mask(Canvas c)
    {
        // Comes first, so that whichever face follows covers the inner rings.
        Collar(c, (0, 16), 62);
        // Acts are asked for first, because Coffin already contains both the mummy and the face.
        if (c.Motions.HasActs) Coffin(c);
        else if (c.IsInTheAct) Mummy(c);
        else GoldenFace(c);
        // The lids follow the branch and so lie over either face; they are grown by 1.4 to cover
        // the 1.8 wide outline of the eye as well.
        c.Both(() => c.Lid((13, -12), MaskEye.Grow(1.4), GoldSkin));
        c.Alive(Pulse(0.1, 1.2), (0, -36), () => c.Acts((0, -36), [Rises(12)], () => c.At(0, -53, () => Cobra(c), 0.8)));
    }

    // The face is cut into two doors, which overlap a little. Hands push them open.
    private static void Coffin(Canvas c)
    {
        // The mummy goes down before the doors, so that it is seen only where they give way.
        c.Appears(default, [], () => Mummy(c));
        // The clip runs from x = -0.5 to 99.5, so the mirrored doors share a strip 1 wide and no
        // seam shows while shut. The pivot at 62 is the outer edge of the headdress, towards which
        // each door narrows.
        c.Both(() => c.Acts((62, 0), [Widens(-0.72).AtOnce(), Slides(6).AtOnce()], () =>
            c.Inside(Box(49.5, 0, 100, 200), () => GoldenFace(c))));
        // The fingers show from 0.2 to 0.84: they reach in from 12 to -3, rest at 0 while they
        // push, and draw back to 10.
        c.Both(() => c.Plays((56, 30), [("show", "0:0 0.2:1 0.84:0"), ("x", "0.2:12 0.3:-3 0.36:0 0.8:0 0.84:10")], () =>
        {
            // Lowest finger first, so each one above overlaps it: they are 8 apart but up to 9
            // wide.
            foreach (var finger in new[] { 3, 2, 1, 0 })
                c.Solid(Taper(Segment((54, 16 + finger * 8), (38 + finger, 18 + finger * 8)), 9, 8), Matte(Linen));
        }));
    }

    private static void Mummy(Canvas c)
    {
        c.Solid(Mirrored("0,-66 34,-58 50,-20 50,40 40,66! 0,66"), Matte(Lapis.Shifted(-0.34)).Sunk());
        c.Halo(0, -8, 60, Teal.Mid.Alpha(0.7));
        c.Acts((0, 50), [Grows(0.12), Rises(3), Turns(5).Beating(2, 2)], () =>
        {
            Wrapped(c, "-26,60 0,64 26,58", 22);
            // The first drawing is the dark mouth with linen at its sides, the second the chin
            // with the lower teeth. The upper teeth come later, outside the jaw, and stay with the
            // head.
            c.Jaw((0, 10), 17, () =>
            {
                c.Solid(Mirrored("0,6 25,4 23,30 15,44 0,46"), Matte(Carnelian.Shifted(-0.46)).Sunk());
                c.Both(() => c.Solid(Taper("26,2 25,20 20,36", 7, 5, 5), Matte(Linen)));
            }, () =>
            {
                Wrapped(c, "-15,36 0,39 15,36", 13);
                Wrapped(c, "-23,24 0,30 23,26", 13);
                foreach (var x in new[] { -9, 6 }) c.Solid(Box(x, 18, 6, 8, 1.5), Gloss(Ivory).Edged(0.6));
            });
            foreach (var (line, width) in new[]
            {
                ("-14,-49 0,-52 14,-48", 12), ("-25,-42 0,-43 26,-38", 13), ("-31,-32 0,-28 32,-33", 13), ("-34,-21 0,-23 34,-20", 12),
                ("-29,11 0,12 28,8", 13), ("-33,1 0,3 33,3", 13),
            })
                Wrapped(c, line, width);
            // Fills the slit the bands leave for the eyes: the one near y = -21 ends about -15,
            // and the one near y = 2 begins about -4.
            c.Fill(Taper("-34,-10 -12,-8 12,-8 34,-10", 8, 16, 16, 8), Linen.Ink);
            Wrapped(c, "-22,-48 8,-34 33,-18", 8);
            foreach (var x in new[] { -7, 5 }) c.Solid(Box(x, 20, 6, 7, 1.5), Gloss(Ivory).Edged(0.6));
            c.Both(() => c.Acts((14, -9), [Grows(0.3).Beating(3, 0.5)], () =>
            {
                c.Halo(14, -9, 14, Teal.Mid);
                c.Fill(Circle(14, -9, 6), Outward(Colour.White, Teal.Tint, Teal.Mid));
            }));
        });
    }

    private static void Wrapped(Canvas c, string line, double width) =>
        c.Solid(Taper(line, width, width, width), Matte(Linen) with { Depth = 0.7, Edge = 0.8 });

    /// <summary>
    /// The right eye only; callers mirror it. The lid and the painted eye share this outline, so
    /// they stay matched.
    /// </summary>
    private static Shape MaskEye { get; } = "M5.5-10Q12-18 21-12Q13-6.5 5.5-10Z";

    private static void GoldenFace(Canvas c)
    {
        // Eight wedges of 7.4 degrees, one each 14.5, fan from -83 to 25.9. Their radius of 100
        // overshoots the cloth, because Mark keeps them to the solid it follows.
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
            c.Fill(MaskEye, Ivory.Tint);
            // The pupil's top at -16.1 is above the eye's edge, so the clip tucks it under the
            // upper lid.
            c.Inside(MaskEye, () => c.Fill(Circle(13, -12.4, 3.7), Onyx.Ink));
            c.Line(MaskEye, Lapis.Deep, 1.8);
            c.Fill(Taper("20,-12 27,-12.6", 2.6, 1.6), Lapis.Deep);
            c.Fill(Taper("4.6,-19.6 12,-23 20,-21.6 26.6,-19", 2.4, 3, 1.6), Lapis.At(0.42));
            c.Fill(Sliver((1.8, 6.6), (5.4, 5.2), 1.2), GoldSkin.Ink);
        });
        // Not mirrored: both glints sit 1.2 left of their pupils at -13 and 13, as if lit from one
        // side.
        c.Line(Dots(Points("-14.2,-13.4 11.8,-13.4")), Colour.White, 1.8);
        c.Solid(Mirrored("0,13! 3,12 10,15.4! 5,20 0,21"), Gloss(GoldSkin.Shifted(-0.18)).Edged(0.4));
        c.Fill(Taper("-10.6,15 -4,16 0,16.4 4,16 10.6,15", 0.4, 1.3, 0.4), GoldSkin.Ink);
        // Last, so that the band hides the join between brow and headdress.
        c.Solid(Taper("-27,-31 0,-36 27,-31", 7), Metal(Gold));
    }
}
