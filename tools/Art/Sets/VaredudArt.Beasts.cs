/*
 * Draws the queen and the animals as layered vector pictures, back to front, so that a later call
 * covers the roots and edges of an earlier one. The figures have a resting pose and, nested in
 * Acts, Appears, Vanishes and Plays, the movements that bring them to life. An outer act carries
 * what is drawn inside it, so an ear or a crown adds its own movement to the head's. Bust and
 * Expressions ask c.Motions.HasActs and draw differently when there are no acts. Howl, Lights, Paw
 * and Quill draw pieces for the figures, while Runner is a separate bull for the stampede.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The queen and the beasts of her court, each round the origin.</content>
public sealed partial class VaredudArt
{
    /// <summary>
    /// Fleece and Slate also colour the white stag and the stampeding bulls, so a new tone here
    /// shows there as well. The four tones of a ramp run from light to dark.
    /// </summary>
    private static readonly Ramp Fleece = new("#FFFFFF", "#F2F0F4", "#9EA4CC", "#363A6E");
    private static readonly Ramp Slate = new("#DCE6FA", "#8092BE", "#434E80", "#141838");
    private static readonly Ramp Tawny = new("#FFE8C0", "#DE9E58", "#965628", "#38180C");
    private static readonly Ramp Platinum = new("#FFFFFF", "#DCEBFF", "#8AA2DE", "#2C3878");

    /// <summary>
    /// Neck, head, eyes, brows and mouth are drawn by separate calls when she moves, and they fit
    /// together because they are all given this one face.
    /// </summary>
    private static readonly Face QueenFace = new(Face.Porcelain, Sky, "#D8508E", "#6874B4")
    {
        BrowTilt = 7, EyeTilt = 6, EyeHeight = 1.1, EyeShadow = "#6A7CF0", Jaw = -3, Cheer = 2.6,
    };

    // What stays behind the ring while the head leaps out of it.
    private static void Bust(Canvas c, Action draw)
    {
        // With acts, the drawing is clipped to the arch shrunk by 4.6, while a head drawn outside
        // Bust is free to cross the frame.
        if (c.Motions.HasActs) c.Inside(Arch.Grow(-4.6), draw);
        else draw();
    }

    // The white bull, lord of the herd. It lowers its horns and charges, and the snow flies.
    private static void Buffalo(Canvas c)
    {
        // The mirrored outline is written once, but the point pairs in the fur's string are
        // written for both sides: 50,0 56,30 has its twin in -50,0 -56,30. A change to one needs
        // the same change to the other.
        Bust(c, () => c.Fur(new((0, 10), 13, 4, "50,0 56,30  -50,0 -56,30"), () =>
            c.Solid(Mirrored("0,-46 36,-38 58,-8 66,30 60,76! 0,76"), Matte(Fleece.Shifted(-0.24)))));
        // Head, ears, horns and crown sit in this act and move as one; the negative rise takes
        // them down for the charge.
        c.Acts((0, 20), [Grows(0.26).Wound(0.5).Beating(3, 0.2), Rises(-7).Wound(1.6).Beating(3, 0.8)], () =>
        {
            c.Both(() =>
            {
                c.Acts((36, -6), [Turns(-24).Beating(3, 0.6)], () =>
                    c.Solid(Leaf((34, -8), (66, 2), 17, -3), Matte(Fleece)).Mark(Leaf((42, -4), (61, 1), 7, -2), RoseGold, 1));
                // The widths are spread along the path and need not match its points in number.
                // Here four points have four widths, from 23 at the root down to 0 for a sharp
                // tip, while the legs in Runner give three widths to four points.
                c.Solid(Taper("28,-22 52,-22 68,-40 62,-68", 23, 19, 12, 0), Gloss(Gold))
                    .Engrave(Curves("46,-31 48,-12 | 54,-33 61,-19"), 1.2);
            });
            c.Fur(new((0, 14), 8, 2.8, "0,50 0,70  0,-24 0,-10  30,10 28,34  -30,10 -28,34"), () =>
            {
                c.Solid(Mirrored("0,30 22,36 15,44 0,49!"), Matte(Fleece.Shifted(-0.08)));
                c.Solid(Mirrored("0,-40 28,-34 39,-10 35,14 24,36 0,48"), Matte(Fleece))
                    .Shade(Taper("36,-4 22,0 14,20", 12, 14, 4).Both(), 0.55, 3);
                c.Solid(Mirrored("0,-46 26,-42 36,-22 20,-12 0,-4"), Matte(Snow));
            });
            c.Solid(Ellipse(0, 46, 15, 7), Matte(Slate.Shifted(-0.14)));
            c.Solid(Mirrored("0,21 13,22 22,31 19,42 0,45"), Gloss(Slate.Shifted(-0.2)) with { Shine = 0.4 });
            c.Both(() =>
            {
                c.Fill(Taper("16,28 10,31 8,37", 4, 7.5, 3), Coal.Ink);
                // The glow comes before the eye, so the eye stays clear on top of it.
                c.Appears((23, 0), [Unfolds(0.3).Beating(3, 0.2)], () => c.Halo(23, 0, 24, Sky.Tint));
                c.Eye(23, 0, 6.4, Sky, frown: 0.9, lid: Fleece);
                c.Fill(Taper("12,-1 22,-8 36,-12", 0, 4.4, 0), Slate.Deep);
            });
            c.Acts((0, -30), [Rises(5).After(0.04).Beating(3, 0.9)], () =>
            {
                c.Solid(Mirrored("0,-72! 7,-52! 16,-64! 18,-48! 29,-58! 23,-32! 0,-29"), Metal(Gold).Flat(3));
                c.Solid(Taper("-23,-34 0,-31 23,-34", 6), Metal(Gold));
                c.Gem(Regular(0, -44, 7.5, 4), Sky);
            });
            c.Both(() => c.Appears((12, 35), [Unfolds(0.1).Beating(3, 0.3)], () =>
                c.Soft(
                All(Circle(17, 38, 4), Circle(27, 43, 6.4), Circle(40, 45, 8.4), Circle(54, 41, 7), Circle(65, 35, 4)), "#FFFFFFD8", 1.8)));
        });
        // The thrown snow stays outside the head's act, or it would grow and sink along with the
        // head.
        c.Both(() => c.Appears((30, 66), [Unfolds(0.2).Beating(3, 0.16), Slides(8)], () =>
        {
            // The decimals in the first entry make this an array of doubles, and the whole numbers
            // after it are converted. The ball nearest the bull, at x = 34, comes last and lies on
            // top.
            foreach (var (x, y, size) in new[] { (84.0, 44.0, 8.0), (70, 50, 13), (74, 26, 5), (52, 57, 14), (34, 62, 12) })
                c.Solid(Circle(x, y, size), Matte(Snow).Edged(0.5));
        }));
    }

    // It lifts its head and bells, and lights go on along its antlers.
    private static void Elk(Canvas c)
    {
        c.Fur(new((0, 10), 10, 3, "0,40 0,70  24,30 32,60  -24,30 -32,60"), () =>
            c.Solid(Mirrored("0,0 26,6 40,36 56,74! 0,74"), Matte(Walnut.Shifted(0.06))).Mark(Ellipse(0, 62, 17, 26), Ivory, 3));
        c.Acts((0, 44), [Rises(7).Wound(1.2), Grows(0.06)], () =>
        {
            c.Both(() => c.Acts((8, -14), [Grows(0.2), Turns(5).Wound(1)], () =>
            {
                // The union of the beam and its four tines is shaded as a single piece; solids
                // drawn one by one would show an edge at the joints.
                c.Solid(Union([
                    Taper("8,-16 22,-32 48,-42 66,-66", 9, 8, 6.5, 0), Taper("16,-26 11,-42 13,-56", 6, 5, 0),
                    Taper("30,-36 28,-52 33,-70", 6, 5, 0), Taper("44,-41 46,-56 50,-72", 6, 4, 0),
                    Taper("46,-41 62,-39 76,-48", 6, 4.4, 0)]), Gloss(Ivory.Shifted(-0.06)));
                // The two timelines are out of step: the keys of this group reach 0 at 0.44 and
                // 0.78, those of the next at 0.58. So one group is lit while the other is dark,
                // until they end at 1 and 1.02.
                Lights(c, "13,-54 50,-70 38,-38", "0:0 0.2:1 0.44:0 0.54:1 0.78:0 0.88:1 1:0", [Pink, Gold, Sky]);
                Lights(c, "33,-68 66,-64 75,-47", "0:0 0.28:1 0.58:0 0.68:1 1.02:0", [Jade, Pink, Gold]);
            }));
            c.Both(() => c.Acts((18, -8), [Turns(-24).Wound(0.6).Beating(3, 0.3)], () =>
                c.Solid(Leaf((20, -6), (64, -20), 22, 3), Matte(Bronze)).Mark(Leaf((30, -9), (59, -18), 10, 2), Ivory, 1)));
            c.Solid(Mirrored("0,-24 19,-21 29,-4 26,13 17,30 13,42 0,46"), Matte(Bronze.Shifted(0.06)))
                .Mark(Mirrored("0,-20 9,-14 6,10 7,30 0,32"), Walnut, 2.6)
                .Mark(Ellipse(19, 2, 10, 8).Both(), Ivory, 1.6);
            // The first action draws the inside of the mouth, the second the jaw itself. The
            // muzzle that follows reaches down to y = 45 and covers the jaw's upper edge at 40.
            c.Jaw((0, 40), 11, () => c.Solid(Mirrored("0,36 10,38 10,54 0,59"), Matte(Crimson.Shifted(-0.4)).Sunk()),
                () => c.Solid(Mirrored("0,40 11,39 9,48 0,50"), Matte(Ivory.Shifted(-0.06))));
            c.Solid(Mirrored("0,30 12,31 14,39 8,44 0,45"), Matte(Ivory).Edged(0.5));
            c.Solid(Mirrored("0,29 8,30 9,35 0,41"), Gloss(Coal));
            c.Both(() => c.Eye(19, 1, 5.8, Walnut, frown: 0.25, lid: Bronze));
            c.Fill(FlakeShape(7).Move(0, -10), Colour.White);
        });
        // The collar hangs outside the head's act and has a swing of its own. It is drawn after
        // the head so that it passes in front of the neck.
        c.Acts((0, 40), [Turns(5).Wound(1).Beating(4, 1.8)], () =>
        {
            c.Solid(Taper("-43,42 -22,57 0,61 22,57 43,42", 8), Satin(Crimson));
            foreach (var at in Points("-36,50 -19,58 0,61 19,58 36,50")) c.Bead(at, 5.4, Gold);
        });
    }

    /// <summary>
    /// The lamps of one call share one timeline and go on together. Zip stops at the shorter list,
    /// so a place without a colour is left out with no error.
    /// </summary>
    private static void Lights(Canvas c, string places, string show, Ramp[] colours) => c.Plays((40, -50), [("show", show)], () =>
    {
        foreach (var (at, colour) in Points(places).Zip(colours))
        {
            c.Halo(at.X, at.Y, 17, colour.Tint);
            c.Bead(at, 5.2, colour.Shifted(0.12));
        }
    });

    // The grey wolf. It turns, throws up its head and howls.
    private static void Wolf(Canvas c)
    {
        // One coat serves the facing head, the body and Howl, so the two poses look like the same
        // animal.
        var coat = Slate.Shifted(-0.14);
        Bust(c, () => c.Fur(new((0, 10), 12, 3.4), () =>
            c.Solid(Mirrored("0,-10 44,0 58,40 56,76! 0,76"), Matte(coat.Shifted(-0.16))).Mark(Ellipse(0, 66, 26, 24), Fleece, 4)));
        // The facing head goes as the body further down and the profile in Howl come. Bust holds
        // the new body in, but not the howling head, which can rise out of the ring.
        c.Vanishes((0, 40), [Rises(6).Wound(2)], () =>
        {
            c.Both(() => c.Alive(Sway(5, 0.9), (28, -32), () =>
                c.Solid(Smooth("11,-38! 24,-58 41,-75! 49,-48 44,-18!"), Matte(coat.Shifted(-0.12)))
                    .Mark(Polygon("22,-36 39,-63 41,-28"), Fleece, 1.6).Shade(Ellipse(35, -38, 4, 11), 0.9, 2)));
            c.Fur(new((0, 16), 9, 3, "40,6 58,20  -40,6 -58,20"), () =>
                c.Solid(Mirrored("0,-46 26,-42 43,-22 54,8! 40,24 20,40 0,44"), Matte(coat))
                    .Mark(Taper("52,8 32,14 14,30", 10, 22, 16).Both(), Fleece, 2)
                    .Mark(Ellipse(18, -24, 8, 4.4).Both(), Fleece, 1.6)
                    .Mark(Taper("0,-48 0,-8", 22, 6), Coal, 3));
            c.Solid(Mirrored("0,30 14,32 11,50 0,55"), Matte(Fleece).Edged(0.6)).Mark(Ellipse(0, 39, 11, 9), Crimson.Shifted(-0.4));
            // The fangs start at y = 34 and the muzzle, drawn next, ends near 39, so their roots
            // are hidden and the tips stand out down to 48.
            c.Both(() => c.Solid(Polygon("5,36 13,34 9,48"), Gloss(Snow).Edged(0.5)));
            c.Solid(Mirrored("0,-12 7,-8 13,12 19,28 12,39 0,36!"), Matte(Fleece).Edged(0.4))
                .Mark(Taper("0,-16 0,20", 16, 11), coat, 2).Engrave(Curves("0,28 0,36 | -7,6 0,3 7,6 | -8,12 0,9 8,12"), 1.2);
            c.Solid(Mirrored("0,17 10,18 9,25 0,31!"), Gloss(Coal) with { Shine = 0.4 });
            c.Both(() =>
            {
                c.Fill(Taper("9,-3 20,-12 38,-19", 4, 13, 0), Slate.Ink);
                // The eye is drawn at its own origin and then placed, so the turn tilts it round
                // its centre instead of swinging it round the head's.
                c.At(21, -11, () => c.Eye(0, 0, 6.2, Gold, frown: 1, lid: coat), turn: -10);
            });
        });
        c.Appears((20, 58), [Opens(0.8)], () => Bust(c, () =>
            c.Fur(new((-10, -60), 12, 3.6, "-10,10 -30,50  30,-10 46,50"), () =>
                c.Solid(Smooth("-30,72! -26,34 -20,8 -6,-16 18,-28 38,-12 48,22 54,72!"), Matte(coat.Shifted(-0.06)))
                    .Mark(Smooth("-34,76 -30,20 -16,-8 -4,-6 -2,20 10,76"), Fleece, 5))));
        c.Appears((16, -14), [Swings(-48).Beating(3, 0.06)], () => Howl(c, coat));
    }

    // Its head from the side, lifted to the upper left.
    private static void Howl(Canvas c, Ramp coat)
    {
        c.Appears((-40, -66), [Unfolds(0.2).Beating(3, 0.12)], () =>
        {
            c.Soft(All(Circle(-52, -74, 9), Circle(-64, -80, 11), Circle(-76, -72, 8), Circle(-60, -66, 7)), "#FFFFFFD0", 2.4);
            foreach (var at in Points("-58,-84 -80,-84 -76,-62")) c.Fill(FlakeShape(8).Move(at), Colour.White);
        });
        // The act turns round (-4,-16), at the back of the jaw, and carries tongue and tooth with
        // it. The skull is painted later, over the jaw's upper edge.
        c.Acts((-4, -16), [Turns(-12).Beating(3, 0.4)], () =>
        {
            c.Solid(Smooth("0,-24! -20,-38 -40,-54! -47,-48 -40,-34 -24,-12 -6,2!"), Matte(Fleece.Shifted(-0.05)));
            c.Solid(Taper("-4,-18 -20,-34 -38,-49", 13, 10, 3), Gloss(Pink).Edged(0.4));
            c.Solid(Polygon("-40,-50 -33,-46 -40,-60"), Gloss(Snow).Edged(0.5));
        });
        c.Solid(Smooth("26,-34! 50,-50 72,-50! 62,-30 40,-14!"), Matte(coat.Shifted(-0.14)))
            .Mark(Polygon("38,-34 62,-45 48,-24"), Fleece, 1.4);
        c.Fur(new((-30, -80), 7, 3, "20,-10 44,20"), () =>
            c.Solid(Smooth("-2,-12 -12,-28 -22,-48 -34,-70! -30,-80 -20,-80 -8,-66 6,-56 24,-48 38,-30 34,-10 16,-2"), Matte(coat))
                .Mark(Taper("-30,-70 -16,-44 -4,-20 12,-4", 9, 11, 14, 18), Fleece, 2));
        c.Solid(Polygon("-30,-66 -24,-60 -32,-56"), Gloss(Snow).Edged(0.5));
        c.Solid(Smooth("-37,-72! -35,-82 -25,-84 -22,-76 -30,-69"), Gloss(Coal) with { Shine = 0.5 });
        c.Fill(Taper("-2,-42 6,-36 14,-38", 1, 4, 0), Slate.Ink);
    }

    // It snarls, and a paw strikes across the picture and leaves its claws' marks.
    private static void Puma(Canvas c)
    {
        c.Fur(new((0, 10), 9, 3), () =>
            c.Solid(Mirrored("0,10 38,16 54,76! 0,76"), Matte(Tawny.Shifted(-0.14))).Mark(Ellipse(0, 66, 20, 24), Ivory, 4));
        c.Solid(Taper("-45,36 -24,51 0,55 24,51 45,36", 11), Velvet(Crimson));
        c.Beads(Curve("-45,36 -24,51 0,55 24,51 45,36"), 2.4, Silver, 7);
        c.Acts((0, 40), [Turns(-10).Wound(0.8), Grows(0.08).Wound(1), Slides(-4)], () =>
        {
            c.Both(() => c.Acts((32, -34), [Turns(28).Beating(3, 0.1)], () =>
                c.Solid(Smooth("18,-44 32,-62 48,-64 54,-46 44,-22"), Matte(Tawny.Shifted(-0.2)))
                    .Mark(Smooth("29,-42 37,-55 46,-56 47,-44 42,-30"), Ivory, 1.4).Shade(Ellipse(38, -41, 4, 8), 0.8, 2)));
            c.Fur(new((0, 12), 6, 2.6), () => c.Solid(Mirrored("0,-50 28,-45 45,-24 49,4 36,30 16,44 0,46"), Matte(Tawny))
                .Mark(Ellipse(21, -10, 14, 11).Both(), Ivory, 2)
                .Mark(Ellipse(30, 24, 14, 10).Both(), Sand, 3)
                .Shade(Taper("0,-48 0,-20", 9, 2).With(Taper("13,-40 9,-22", 0, 6).Both()), 0.55, 1.6));
            c.Jaw((0, 26), 14, () =>
            {
                c.Solid(Mirrored("0,24 15,25 17,42 10,55 0,58"), Matte(Crimson.Shifted(-0.4)).Sunk());
                c.Solid(Mirrored("0,40 8,42 9,50 0,56"), Gloss(Pink).Edged(0.5));
            }, () => c.Solid(Mirrored("0,32 12,31 14,38 8,46 0,48"), Matte(Snow).Edged(0.5)));
            c.Both(() =>
            {
                c.Soft(Taper("13,2 24,16 24,30", 2, 9, 3), Walnut.Ink.Alpha(0.85), 1.3);
                // The fang's root is at y = 30, and the white pad drawn next reaches far enough
                // down to cover it.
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
        });
        // The marks grow from (60,-60), close to where the gashes start, and the first timeline
        // reaches 1 at 0.28. The paw played below crosses from x = 58 at 0.2 to -58 at 0.36, so
        // the marks come in the middle of its stroke. A change to one timing needs a change to the
        // other.
        c.Flash("claws", (60, -60), "0:0 0.22:0 0.28:1 0.6:1 0.92:0", "0:0.1 0.22:0.1 0.34:1 1.02:1", () =>
        {
            // Three gashes lie side by side. The stroke runs at nearly 45 degrees, so an equal
            // step on both axes moves a gash straight sideways: 26 gives 18.2 on each axis, which
            // is about 26 in all.
            var gashes = All(new[] { -26, 0, 26 }.Select(aside => Sliver(
                new Point(60, -66) + (aside * 0.7, aside * 0.7), new Point(-58, 50) + (aside * 0.7, aside * 0.7), 6.4, -9)));
            // Dark edge, cold glow and white core have to come in this order, as the fill covers
            // the inner half of the line.
            c.Line(gashes, Glacier.Ink, 2.4);
            c.Glow(gashes, Frost.Mid, 3);
            c.Fill(gashes, Colour.White);
        });
        c.Plays((0, 0),
        [
            ("show", "0:0 0.08:1 0.5:0"), ("x", "0:62 0.08:62 0.2:58 0.36:-58 0.5:-66"), ("y", "0:-10 0.08:10 0.2:62 0.36:-42 0.5:-80"),
            ("turn", "0:-30 0.2:-30 0.36:34 0.5:50"), ("scale", "0:0.6 0.08:0.6 0.2:1.1 0.34:1.2 0.5:0.9"),
        ], () => c.Apart(() => Paw(c)));
    }

    private static void Paw(Canvas c)
    {
        c.Fur(new((0, 0), 7, 3), () => c.Solid(Taper("4,46 2,20 0,2", 34, 34, 44), Matte(Tawny)));
        foreach (var (x, y) in Points("-22,-8 22,-8 -8,-17 9,-17"))
        {
            // The claw leans outwards with its toe, because the tip's x is 1.24 times the toe's:
            // 22 goes to 27.3, -8 to -9.9. It is painted before the toe, which covers its root.
            c.Solid(Taper(Segment((x, y - 4), (x * 1.24, y - 24)), 8, 0), Gloss(Ivory));
            c.Solid(Ellipse(x, y, 9, 12), Matte(Tawny.Shifted(0.06)));
            c.Solid(Ellipse(x, y, 4.6, 6), Matte(RoseGold).Edged(0.6));
        }
        c.Solid(Mirrored("0,0 12,3 16,14 8,19 0,17"), Matte(RoseGold).Edged(0.6));
    }

    // As on the court's arms: wings raised, the head in profile. It beats them, screams and rises out of its frame.
    private static void Eagle(Canvas c)
    {
        var plumage = Walnut.Shifted(-0.1);
        c.Acts((0, 30), [Rises(19).Wound(0.5).Beating(3, 0.3), Grows(0.06)], () =>
        {
            c.Acts((0, 26), [Stretches(0.2), Widens(0.4).Beating(3, 0.4)], () =>
            {
                // Outer feathers go first, so the middle one ends on top. They fan out from close
                // roots: x = 20 starts at 6 and ends at y = 62, while x = 0 ends lowest, at 68.
                foreach (var x in new[] { -20, 20, -10, 10, 0 }) Quill(c, (x * 0.3, 26), (x, 68 - Math.Abs(x) * 0.3), 13, Fleece);
            });
            c.Both(() => c.Acts((14, 2), [Turns(34).Wound(0.4).Beating(3, 1.2)], () =>
            {
                var bone = Curve("14,4 30,-10 38,-34");
                // The longest row is painted first, and the two shorter ones, at 0.68 and 0.4 of
                // its reach, overlap it like roof tiles in tones of their own.
                foreach (var (row, tone) in new[] { (1, -0.12), (0.68, 0.04), (0.4, 0.2) })
                    foreach (var share in Steps(10))
                    {
                        // Along the bone the feathers turn from 62 to -52 degrees and lengthen
                        // from 44 to 48. At share 0.5 that is 5 degrees and 46, which in the
                        // second row becomes a reach of 31.3 and a width of 10.4.
                        Point root = bone.On(share).At, reach = Point.Polar(double.Lerp(62, -52, share), 44 + 4 * share);
                        Quill(c, root, root + reach * row, 7 + 5 * row, plumage.Shifted(tone));
                    }
                // The bone comes after the feathers to cover their roots.
                c.Solid(Taper(bone, 15, 12, 5), Matte(plumage.Shifted(0.14)).Edged(0.6));
            }));
            c.Both(() => c.Solid(Union([Taper("12,34 20,48", 7, 6), Taper("20,48 13,55 14,61", 6, 1), Taper("20,48 23,56 22,63", 6, 1),
                Taper("20,48 29,50 33,57", 6, 1)]), Gloss(Gold).Edged(0.7)));
            c.Fur(new((0, -30), 9, 5) { Feathered = true }, () => c.Solid(Mirrored("0,-18 20,-8 22,18 14,40 0,38"), Matte(plumage)));
            // The rim on the next line repeats this outline, so the two strings have to change
            // together.
            c.Solid(Mirrored("0,6 13,7! 12,22 0,34!"), Gloss(Glacier).Flat(3));
            c.Ring(Mirrored("0,6 13,7! 12,22 0,34!"), Metal(Silver), 2.4);
            c.Fill(FlakeShape(8).Move(0, 18), Colour.White);
            c.Alive(Sway(4, 1.2), (0, -8), () => c.Acts((4, -12), [Turns(16).Wound(0.8)], () =>
            {
                c.Acts((-12, -32), [Turns(-38).AtOnce().Beating(3, 0.14)], () =>
                    c.Solid(Smooth("-8,-37! -31,-32! -13,-27"), Gloss(Gold.Shifted(-0.14))));
                c.Fur(new((-14, -44), 8, 3, "0,-20 2,0  14,-40 22,-24"), () =>
                    c.Solid(Smooth("-18,-48 -4,-58 14,-52 20,-30 20,-8 0,-2 -18,-8 -15,-28"), Matte(Snow)));
                c.Solid(Smooth("-17,-49! -31,-46 -38,-36 -35,-26! -30,-34 -7,-34! -14,-40"), Gloss(Gold));
                c.Eye(-6, -44, 4.8, Gold, frown: 1, lid: Snow);
                c.Fill(Taper("-16,-44 -6,-49 4,-52", 0, 3, 0), Slate.Deep);
            }));
        });
    }

    private static void Quill(Canvas c, Point root, Point tip, double width, Ramp ramp)
    {
        // The feather starts a tenth of its length behind the root, so its thin end is hidden by
        // what is painted over the root later. From (6,26) to (20,62) it begins at (4.6,22.4). The
        // colours still run from root to tip.
        var vane = Sliver(root - (tip - root) * 0.1, tip, width);
        c.Line(vane, ramp.Ink, 1.4);
        c.Fill(vane, Linear(root, tip, ramp.At(0.3), ramp.At(0.55), ramp.At(0.76)));
    }

    // Her crown grows, crystals shoot out around her, and she winks.
    private static void Queen(Canvas c)
    {
        c.Both(() => c.Acts((14, 36), [Grows(0.42).Wound(0.9).Beating(2, 0.1)], () =>
        {
            foreach (var tip in Points("58,-26 68,-2 70,22")) c.Solid(Shard((16, 40), tip, 14), Gloss(Frost).Cut());
        }));
        c.Acts((0, 40), [Turns(6).Wound(0.8), Rises(4).Wound(1), Grows(0.06)], () =>
        {
            // The face is drawn in larger units and brought down to 0.47; the crown further down
            // is not. A face point at y lands at 0.47y - 6, so the top of the hair at -108 comes
            // to about -57. A new scale here has to be matched by the crown and its band.
            c.At(0, -6, () =>
            {
                c.Solid(Mirrored("0,-108 60,-90 86,-20 90,60 100,130! 0,130"), Satin(Platinum.Shifted(-0.16)));
                c.Neck(QueenFace);
                c.Both(() => c.Solid(Taper("34,130 80,112 136,130", 40, 48, 36), Matte(Snow)));
                Expressions(c);
                c.Both(() =>
                {
                    c.Lock("0,-100 52,-92 80,-40 80,30 88,100", "0,-66 30,-50 56,-16 62,40 74,112", Platinum, 0.3);
                    c.Fill(Regular(62, 52, 9, 4), Down(Frost.Tint, Sky.Mid));
                });
            }, 0.47);
            c.Acts((0, -40), [Stretches(0.5).Wound(0.8).Beating(2, 0.1), Widens(0.16)], () =>
            {
                // The middle shard has x = 0, where both sides fall on one spot, so it is drawn
                // once; the other three give two each, seven in all. Their bases are drawn in to
                // 0.72 of the tip's x, and the band that follows covers them.
                foreach (var (x, y) in Points("36,-58 25,-66 13,-72 0,-80"))
                    foreach (var side in x == 0 ? [1] : new[] { -1, 1 })
                        c.Solid(Shard((x * 0.72 * side, -46 + x * 0.12), (x * side, y), 10), Gloss(Frost.Shifted(-0.1)).Cut());
            });
            c.Solid(Taper("-32,-37 0,-46 32,-37", 4, 7, 4), Metal(Silver));
            c.Alive(Pulse(0.14, 0.6), (0, -47), () => c.Gem(Regular(0, -47, 8, 4), Violet, Metal(Silver)));
        });
    }

    private static void Expressions(Canvas c)
    {
        // Without acts there are no expressions to switch, so one whole portrait is enough and no
        // layers are made.
        if (!c.Motions.HasActs)
        {
            c.Portrait(QueenFace);
            return;
        }
        c.Head(QueenFace);
        // A row gives the times at which one gaze is shown, and at any moment one of the three is
        // on. In the acting clips the eyes close from 0.02 to 0.16 and wink from 0.5 to 0.78; at
        // rest they blink from 1.3 to 1.42. Moving a time in one row means moving it in the row
        // that takes over.
        foreach (var (gaze, win, idle) in new[]
        {
            (Gaze.Open, "0:1 0.02:0 0.16:1 0.5:0 0.78:1", "0:1 1.3:0 1.42:1"), (Gaze.Closed, "0:0 0.02:1 0.16:0", "0:0 1.3:1 1.42:0"),
            (Gaze.Wink, "0:0 0.5:1 0.78:0", "0:0"),
        })
        {
            // The keys find their layer by name, so this string and the one given to Layer must
            // match. The wink gets an idle key too, which keeps it hidden at rest.
            c.Motions.Key("idle", $"gaze-{gaze}", "show", idle);
            foreach (var clip in c.Motions.Acting) c.Motions.Key(clip, $"gaze-{gaze}", "show", win);
            // Just the open eyes start visible; without the flag the three gazes would lie over
            // each other until a clip sets them.
            c.Layer($"gaze-{gaze}", default, () => c.Eyes(QueenFace, gaze), hidden: gaze != Gaze.Open);
        }
        c.Acts((0, -26), [Rises(6)], () => c.Brows(QueenFace));
        // The closed mouth gives way to the smile at the same spot, and the empty lists add no
        // movement.
        c.Vanishes((0, 53), [], () => c.Mouth(QueenFace, Lips.Closed));
        c.Appears((0, 53), [], () => c.Mouth(QueenFace, Lips.Smile));
    }

    /// <summary>A bull of the herd at a gallop to the right, 230 long; its legs are layers that swing in the clip "play".</summary>
    private static void Runner(Canvas c, Ramp coat)
    {
        // Leg and hoof come from one line: the hoof is moved to the curve's end, so for the first
        // leg it lands at (-54,64). Both lie in one swaying piece that turns round the hip.
        void Leg(Point hip, string line, double swing, double tone) => c.Alive(Sway(swing, 0.36), hip, () =>
        {
            var leg = Curve(line);
            c.Solid(Taper(leg, 46, 26, 17), Matte(coat.Shifted(tone)).Edged(0.5));
            c.Fill(Polygon("-10,-3 9,-3 13,10 -9,10").Move(leg.On(1).At), Slate.Deep);
        });
        // The far pair is painted first, then the tail and the near pair, and the body last, so
        // that it covers the hips. Fore and hind legs have swings of opposite sign, which makes
        // them reach apart and close again.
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
