/*
 * Draws the piñatas Donkey, Piggy, Bird and Lizard as animated figures on a Canvas. Each is built
 * back to front, so moving a call changes what covers what. Bodies go through Fringed, which clips
 * to the shape and leaves the paper rows to Fringes; eyes go through PaperEye. Motion wraps the
 * drawing callbacks and is given a pivot, so a part and its details move together. DonkeyHead and
 * BirdHead run inside an outer action for the same reason: the whole head moves as one.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The four piñatas.</content>
public sealed partial class DodiraDeVozevezArt
{
    /// <summary>A body wrapped in rows of fringed paper; the colours change with every so many rows.</summary>
    private static void Fringed(Canvas c, Shape body, int rowsEach, params Ramp[] colours)
    {
        // The smaller side scales the shading below, so a long thin part gets a narrow shadow. At
        // least one colour is needed, since the first supplies the outline and the ground behind
        // the fringes, and rowsEach must not be zero because Fringes divides by it.
        var size = Math.Min(body.Width, body.Height);
        c.Touch(c.Place(body), 3 * c.Unit, 0.45);
        c.Line(body.Move(0.2, 0.4), colours[0].Ink, 3);
        c.Inside(body, () =>
        {
            c.Fill(body, colours[0].Deep);
            Fringes(c, body, rowsEach, colours);
            // A larger box minus the body moved up and left leaves a crescent of shade along the
            // lower right edge; the clip cuts off what falls outside.
            var room = Box(body.Middle.X, body.Middle.Y, body.Width + 12, body.Height + 12);
            c.Soft(room - body.Move(-size * 0.09, -size * 0.11), "#2A064878", size * 0.07);
            c.Halo(body.Left + body.Width * 0.32, body.Top + body.Height * 0.24, size * 0.5, "#FFFFFF50");
        });
    }

    /// <summary>
    /// Lays the rows from the bottom up, so the tips of each row hang over the roots of the one
    /// below. It relies on the clip set by Fringed, since strips may start or end slightly outside
    /// the body.
    /// </summary>
    private static void Fringes(Canvas c, Shape body, int rowsEach, Ramp[] colours)
    {
        const double Row = 8, Strip = 5;
        var rows = (int)(body.Height / Row) + 1;
        var seen = body.Grow(2);
        for (var row = rows - 1; row >= 0; row--)
        {
            // Integer division picks the band and the remainder wraps round the colours. With
            // rowsEach 2 and two colours, rows 0 and 1 take the first, 2 and 3 the second, 4 and 5
            // the first again.
            var ramp = colours[row / rowsEach % colours.Length];
            var top = body.Top + row * Row - 5.5;
            var strips = Enumerable.Range(0, (int)(body.Width / Strip) + 2).Select(index =>
            {
                double x = body.Left + (index - row % 2 * 0.5) * Strip, side = (x - body.Middle.X) / body.Width;
                // Here side runs from about -0.5 to 0.5. Its square lifts the outer roots by up to
                // about 4, which bows the row as on a round body. The tip falls 10 to 12 below the
                // root against a row height of 8, so rows overlap by 2 to 4.
                Point root = (x, top + 3 - 16 * side * side), tip = root + (side * 4 + c.Dice.Within(0.7), Row + c.Dice.Between(2, 4));
                return (Root: root, Tip: tip, Light: c.Dice.Next() < 0.4);
            }).Where(strip => seen.Contains(strip.Root) || seen.Contains(strip.Tip)).ToArray();
            // A row that misses the body has no strips, and the indexing below would fail on it.
            // ToArray has already fixed the random draws, so both calls of Cut see the same
            // strips.
            if (strips is []) continue;
            Shape Cut(bool light) => All(strips.Where(strip => strip.Light == light).Select(strip => Segment(strip.Root, strip.Tip)));
            // The shadow on the row below goes down before the strips. With a single strip all
            // three points coincide, and the added 0.1 keeps the curve from having no length.
            c.Line(Curve([strips[0].Tip, strips[strips.Length / 2].Tip, strips[^1].Tip + (0.1, 0)]), ramp.At(0.12).Alpha(0.6), 7.5);
            c.Line(Cut(false), Down(ramp.At(0.42), ramp.At(0.64)), Strip - 0.6);
            c.Line(Cut(true), Down(ramp.At(0.5), ramp.At(0.76)), Strip - 0.6);
        }
    }

    /// <summary>A round eye of glossy card that looks a little to the middle.</summary>
    private static void PaperEye(Canvas c, double x, double y, double radius, Ramp iris)
    {
        c.Solid(Ellipse(x, y, radius, radius * 1.14), Gloss(Snow).Edged(1.5) with { Shine = 0, Depth = 0.6 });
        // The pupil shifts towards x = 0: at x 18 with radius 12.5 it sits at 16. At x 0 Sign
        // gives 0 and it stays in the middle.
        Point pupil = (x - Math.Sign(x) * radius * 0.16, y + radius * 0.1);
        c.Fill(Circle(pupil, radius * 0.68), Down(iris.Ink, iris.Mid));
        c.Fill(Circle(pupil, radius * 0.42), "#14070C");
        // Position and size are taken before Upright, which draws free of the current turn and
        // mirroring, so the glint stays up and to the left on a mirrored eye too.
        var at = c.Place(pupil);
        var size = radius * c.Unit;
        c.Upright(() => c.Fill(Circle(at - new Point(0.24, 0.3) * size, size * 0.22), Colour.White));
    }

    /// <summary>
    /// Fans three ribbons from one point: one along direction and one 30 degrees to each side. As y
    /// grows downwards, 90 hangs down and -90 stands up.
    /// </summary>
    private static void Streamers(Canvas c, Point from, double direction, double length)
    {
        foreach (var (index, ramp) in new[] { Pink, Lemon, Teal }.Index())
        {
            var tip = from + Point.Polar(direction + (index - 1) * 30, length);
            var ribbon = Leaf(from, tip, length * 0.26, (index - 1) * 2);
            c.Line(ribbon, ramp.Ink, 1.4);
            c.Fill(ribbon, Down(ramp.At(0.76), ramp.At(0.5)));
        }
    }

    // It throws up its head and brays.
    private static void Donkey(Canvas c)
    {
        c.Alive(Sway(12, 0.6), (46, 34), () => Streamers(c, (46, 34), 50, 30));
        foreach (var x in new[] { 36.0, -32, 12, -8 })
        {
            Fringed(c, Box(x, 74, 20, 40, 6), 2, Violet, Lemon);
            c.Solid(Box(x, 95, 22, 10, 4), Gloss(Navy));
        }
        Fringed(c, Box(3, 40, 92, 54, 22), 2, Teal, Pink, Lemon, Violet);
        c.Acts((0, 4), [Rises(15).Wound(0.9).Beating(3, 0.5), Turns(7).Wound(1).Beating(3, 2)], () => DonkeyHead(c));
    }

    private static void DonkeyHead(Canvas c)
    {
        c.Both(() => c.Alive(Sway(7, 0.6), (22, -66), () => c.Acts((22, -60), [Turns(24).Wound(1).Beating(3, 0.5)], () =>
        {
            Fringed(c, Leaf((16, -56), (52, -108), 29, -4), 2, Violet, Pink);
            c.Fill(Leaf((24, -68), (46, -100), 11, -3), Down(Lemon.Tint, Lemon.Mid));
        })));
        // Naming a ramp twice doubles its band: rows 0 and 1 are pink, 2 to 5 teal, 6 to 9 violet,
        // and pink returns at row 10.
        Fringed(c, Mirrored("0,-80 26,-75 41,-52 41,-26 30,0 0,8"), 2, Pink, Teal, Teal, Violet, Violet);
        Streamers(c, (0, -72), -90, 26);
        c.Both(() => PaperEye(c, 18, -47, 12.5, Bronze));
        c.Jaw((0, 0), 27, () =>
        {
            c.Solid(Mirrored("0,-4 25,-8 25,22 14,36 0,38"), Matte(Crimson.Shifted(-0.3)).Sunk());
            c.Solid(Ellipse(0, 27, 24, 20), Gloss(Ruby)).Engrave(Curve("0,20 0,34"));
        }, () =>
        {
            c.Solid(Mirrored("0,1 27,-8 27,6 15,19 0,21"), Matte(Ivory));
            c.Fill(Box(-5, 0, 9.4, 9, 2).With(Box(5, 0, 9.4, 9, 2)), Colour.White);
        });
        c.Solid(Mirrored("0,-33 22,-30 35,-14 30,2 14,4 0,4"), Matte(Ivory));
        c.Both(() => c.Acts((12, -19), [Grows(0.4)], () => c.Fill(Ellipse(12, -19, 4, 5.4).Turn(20, (12, -19)), Walnut.Deep)));
        foreach (var x in new[] { -5, 5 }) c.Solid(Box(x, 5, 10, 11, 2.5), Gloss(Snow).Edged(0.8));
        c.Both(() => Marigold(c, 36, -26, 9, Lemon, Ruby));
    }

    // It blows a paper whistle that rolls out, and its hat jumps.
    private static void Piggy(Canvas c)
    {
        c.Line(Spiral(54, 40, 9, 1.4), Pink.Ink, 6);
        c.Line(Spiral(54, 40, 9, 1.4), Pink.At(0.75), 3.6);
        c.Both(() =>
        {
            Fringed(c, Box(22, 78, 24, 34, 7), 9, Pink);
            c.Solid(Box(22, 95, 26, 10, 4), Gloss(Violet)).Engrave(Segment((22, 90), (22, 101)));
        });
        Fringed(c, Ellipse(0, 40, 50, 42), 2, Pink, Lemon, Orange, Snow);
        c.Both(() => c.Alive(Sway(8, 0.6), (32, -66), () =>
            c.Solid(Smooth("14,-72! 34,-94 58,-94! 57,-72 46,-50!"), Matte(Pink)).Mark(Smooth("28,-70! 38,-85 51,-87! 46,-62!"), Ruby)));
        Fringed(c, Ellipse(0, -36, 55, 47), 9, Pink.Shifted(0.1));
        c.Acts((0, -78), [Rises(16).Wound(0.3).Beating(3, 0.6), Turns(14).Beating(3, 1.4)], () =>
        {
            c.Solid(Polygon("-15,-76 4,-110 17,-77").Rounded(2), Gloss(Lemon)).Mark(Segment((-20, -84), (20, -92)).Stroke(7), Teal);
            c.Bead((4, -108), 4.6, Ruby);
        });
        c.Both(() =>
        {
            c.Acts((39, -24), [Grows(0.5).Wound(0.4).Beating(3, 0.2)], () =>
                c.Solid(Circle(38, -24, 12), Matte(Ruby.Shifted(0.2)).Edged(0)));
            PaperEye(c, 22, -52, 12, Sky);
            c.Appears((22, -52), [], () => c.Fill(Taper("9,-48 22,-62 35,-48", 4, 6, 4), Ruby.Ink));
        });
        c.Solid(Mirrored("0,-14 14,-16 27,-22! 17,-2 0,4"), Matte(Crimson.Shifted(-0.2)));
        c.Solid(Ellipse(0, -26, 23, 16.5), Gloss(Ruby.Shifted(0.12)));
        c.Both(() => c.Fill(Ellipse(8.5, -26, 4.2, 6.6), Ruby.Ink));
        // The whistle scales in x about the mouth, so it rolls out from there. Keys are time:value
        // pairs: it shows from 0.14, stretches to 1.1 at 0.3, draws back to 0.3 by 0.48, shoots
        // out again at 0.64, and is hidden at 1.04 when it has shrunk to 0.16.
        c.Plays((0, -8),
        [
            ("show", "0:0 0.14:1 1.04:0"), ("turn", "0:0 0.3:-6 0.48:4 0.64:-8 0.86:-4"),
            ("scaleX", "0:0.16 0.16:0.16 0.3:1.1 0.4:1 0.48:0.3 0.54:0.3 0.64:1.1 0.86:1 1.04:0.16"),
        ], () =>
        {
            var paper = Taper("0,-8 -30,-10 -58,-20", 9, 14, 13);
            var stripes = Union(Steps(5).Select(share => Segment((-8 - share * 46, -24), (-14 - share * 46, 4)).Stroke(5)));
            c.Solid(paper, Satin(Lemon).Flat(4)).Mark(stripes, Teal);
            c.Ring(Circle(-60, -28, 7), Satin(Lemon), 6);
            c.Solid(Taper("6,-6 -6,-9", 8, 12), Gloss(Violet));
        });
        c.Both(() => c.Solid(Smooth("0,14! 22,4 24,22 "), Gloss(Teal)));
        c.Bead((0, 14), 5.4, Teal);
    }

    // It screeches, beats its wings and ruffles its crest.
    private static void Bird(Canvas c)
    {
        foreach (var (index, ramp) in new[] { Sky, Violet, Lemon }.Index())
            c.Solid(Leaf((6, 40), (54 - index * 24, 104 - Math.Abs(index - 1) * 6), 21, -6), Matte(ramp));
        c.Both(() => c.Alive(Sway(12, 0.4), (26, 8), () => c.Acts((26, 8), [Turns(-95).Wound(0.1).Beating(3, 0.3)], () =>
            Fringed(c, Smooth("22,0 48,4 61,30 56,64! 34,46"), 2, Pepper, Lemon, Sky, Navy))));
        Fringed(c, Ellipse(0, 30, 36, 46), 2, Pepper, Pepper, Orange, Lemon, Orange);
        c.Both(() => c.Solid(Union(Points("6,86 14,88 22,85").Select(toe => Segment((13, 74), toe).Stroke(6))), Gloss(Lemon)));
        c.Acts((10, -10), [Turns(17).Wound(0.9).Beating(3, 0.4), Rises(5), Slides(6)], () => BirdHead(c));
    }

    private static void BirdHead(Canvas c)
    {
        c.Alive(Sway(8, 0.6), (8, -72), () =>
        {
            foreach (var (index, (tip, ramp)) in Points("52,-88 34,-106 8,-110").Zip([Sky, Lemon, Pepper]).Index())
                c.Acts((4, -62), [Turns(24 - 30 * index).Wound(0.5).Beating(3, 0.4), Grows(0.16)], () =>
                    c.Solid(Leaf((4, -66), tip, 18, -7), Matte(ramp)));
        });
        Fringed(c, Ellipse(10, -38, 43, 43), 9, Pepper);
        c.Solid(Smooth("-14,-58 8,-66 27,-52 22,-28 -6,-20"), Matte(Ivory).Edged(0.6));
        c.Appears((-6, -28), [Opens(0.2)], () =>
        {
            c.Solid(Smooth("-4,-32! -40,-30 -42,-10 -28,10 -4,0!"), Matte(Crimson.Shifted(-0.25)).Sunk());
            c.Solid(Taper("-6,-10 -20,-10 -32,-16", 10, 9, 4), Gloss(Pink));
        });
        c.Acts((-4, -22), [Turns(-42).AtOnce().Beating(3, 0.14)], () => c.Solid(Smooth("-2,-30! -8,-10 -30,-6 -42,-20!"), Gloss(Coal)));
        c.Solid(Smooth("-14,-64! -40,-63 -58,-42 -52,-8! -42,-25 -26,-28 -6,-25! -7,-46"), Gloss(Lemon));
        c.Fill(Ellipse(-22, -53, 3, 2), Lemon.Ink);
        c.Acts((9, -46), [Grows(0.25).Wound(0.5)], () => PaperEye(c, 9, -46, 11.5, Sky));
    }

    // It changes its colours, and its eyes start out of its head.
    private static void Lizard(Canvas c)
    {
        c.Alive(Sway(6, 0.6), (0, 56), () =>
            Fringed(c, Taper("0,46 -6,76 14,95 42,90 48,70 34,66", 32, 24, 17, 12, 8, 4), 1, Lime, Teal));
        foreach (var limb in new[] { "14,14 42,22 48,4", "14,46 40,44 44,56" })
        {
            c.Both(() =>
            {
                var (hand, angle) = Curve(limb).On(1);
                c.Solid(Taper(limb, 15, 12, 9), Matte(Lime));
                foreach (var toe in new[] { -55, 0, 55 }) c.Bead(hand + Point.Polar(angle + toe, 9), 4.6, Orange);
            });
        }
        Fringed(c, Ellipse(0, 28, 26, 40), 2, Lime, Lemon, Teal);
        // The spines run from the outer pair inwards, so the upright one is drawn last, on top.
        // Length grows with the index from 44 to 56, which puts the last tip at (0, -106).
        foreach (var (index, angle) in new[] { -130, -50, -110, -70, -90 }.Index())
            c.Solid(Leaf((0, -50), Point.Polar(angle, 44 + index * 3) + (0, -50), 20), Matte(index is 2 or 3 ? Lemon : Orange));
        var head = Mirrored("0,-70 30,-66 50,-46 56,-28 40,-6 0,4");
        Fringed(c, head, 9, Lime);
        // Each coat is the head shape again on its own layer. Violet is at full strength from
        // 0.62, just as pink starts to fade, so the lime below does not show between them. Eyes
        // and mouth must follow, or the coats would cover them.
        foreach (var (ramp, keys) in new[] { (Pink, "0:0 0.16:0 0.3:1 0.62:1 0.76:0"), (Violet, "0:0 0.48:0 0.62:1 0.86:1 1.08:0") })
            c.Flash(c.FreeName("coat"), (0, -30), keys, "0:1", () => Fringed(c, head, 1, ramp, ramp.Shifted(0.16)));
        c.Both(() =>
        {
            c.Acts((24, -48), [Grows(0.4).Wound(0.4).Beating(3, 0.16), Rises(4)], () =>
            {
                c.Solid(Circle(30, -56, 19), Matte(Teal));
                PaperEye(c, 30, -55, 12.5, Orange);
            });
            c.Fill(Ellipse(7, -38, 2.4, 3), Lime.Ink);
        });
        var mouth = Mirrored("0,-24 24,-26 44,-33! 28,-13 0,-7");
        c.Line(mouth, Lime.Ink, 3);
        c.Fill(mouth, Down(Crimson.Ink, Crimson.Deep));
        c.Alive(Sway(10, 0.4), (4, -18), () => c.Acts((4, -18), [Stretches(0.9).Wound(0.3).Beating(4, 0.2)], () =>
            c.Solid(Taper("3,-16 6,-6 13,2", 17, 15, 11), Gloss(Ruby), Curve("3,-18 6,-6 10,-1"))));
    }
}
