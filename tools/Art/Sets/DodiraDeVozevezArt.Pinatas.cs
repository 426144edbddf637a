using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The four piñatas.</content>
public sealed partial class DodiraDeVozevezArt
{
    /// <summary>A body wrapped in rows of fringed paper; the colours change with every so many rows.</summary>
    private static void Fringed(Canvas c, Shape body, int rowsEach, params Ramp[] colours)
    {
        double size = Math.Min(body.Width, body.Height);
        c.Touch(c.Place(body), 3 * c.Unit, 0.45);
        c.Line(body.Move(0.2, 0.4), colours[0].Ink, 3);
        c.Inside(body, () =>
        {
            c.Fill(body, colours[0].Deep);
            Fringes(c, body, rowsEach, colours);
            var room = Box(body.Middle.X, body.Middle.Y, body.Width + 12, body.Height + 12);
            c.Soft(room - body.Move(-size * 0.09, -size * 0.11), "#2A064878", size * 0.07);
            c.Halo(body.Left + body.Width * 0.32, body.Top + body.Height * 0.24, size * 0.5, "#FFFFFF50");
        });
    }

    private static void Fringes(Canvas c, Shape body, int rowsEach, Ramp[] colours)
    {
        const double Row = 8, Strip = 5;
        int rows = (int)(body.Height / Row) + 1;
        var seen = body.Grow(2);
        for (int row = rows - 1; row >= 0; row--)
        {
            var ramp = colours[row / rowsEach % colours.Length];
            double top = body.Top + row * Row - 5.5;
            var strips = Enumerable.Range(0, (int)(body.Width / Strip) + 2).Select(index =>
            {
                double x = body.Left + (index - row % 2 * 0.5) * Strip, side = (x - body.Middle.X) / body.Width;
                Point root = (x, top + 3 - 16 * side * side), tip = root + (side * 4 + c.Dice.Within(0.7), Row + c.Dice.Between(2, 4));
                return (Root: root, Tip: tip, Light: c.Dice.Next() < 0.4);
            }).Where(strip => seen.Contains(strip.Root) || seen.Contains(strip.Tip)).ToArray();
            if (strips is []) continue;
            Shape Cut(bool light) => All(strips.Where(strip => strip.Light == light).Select(strip => Segment(strip.Root, strip.Tip)));
            c.Line(Curve([strips[0].Tip, strips[strips.Length / 2].Tip, strips[^1].Tip + (0.1, 0)]), ramp.At(0.12).Alpha(0.6), 7.5);
            c.Line(Cut(false), Down(ramp.At(0.42), ramp.At(0.64)), Strip - 0.6);
            c.Line(Cut(true), Down(ramp.At(0.5), ramp.At(0.76)), Strip - 0.6);
        }
    }

    /// <summary>A round eye of glossy card that looks a little to the middle.</summary>
    private static void PaperEye(Canvas c, double x, double y, double radius, Ramp iris)
    {
        c.Solid(Ellipse(x, y, radius, radius * 1.14), Gloss(Snow).Edged(1.5) with { Shine = 0, Depth = 0.6 });
        Point pupil = (x - Math.Sign(x) * radius * 0.16, y + radius * 0.1);
        c.Fill(Circle(pupil, radius * 0.68), Down(iris.Ink, iris.Mid));
        c.Fill(Circle(pupil, radius * 0.42), "#14070C");
        var (at, size) = (c.Place(pupil), radius * c.Unit);
        c.Upright(() => c.Fill(Circle(at - new Point(0.24, 0.3) * size, size * 0.22), Colour.White));
    }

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

    private static void Donkey(Canvas c)
    {
        c.Alive(Sway(12, 0.6), (46, 34), () => Streamers(c, (46, 34), 50, 30));
        foreach (double x in new[] { 36.0, -32, 12, -8 })
        {
            Fringed(c, Box(x, 74, 20, 40, 6), 2, Violet, Lemon);
            c.Solid(Box(x, 95, 22, 10, 4), Gloss(Navy));
        }
        Fringed(c, Box(3, 40, 92, 54, 22), 2, Teal, Pink, Lemon, Violet);
        c.Both(() => c.Alive(Sway(7, 0.6), (22, -66), () =>
        {
            Fringed(c, Leaf((16, -56), (52, -108), 29, -4), 2, Violet, Pink);
            c.Fill(Leaf((24, -68), (46, -100), 11, -3), Down(Lemon.Tint, Lemon.Mid));
        }));
        Fringed(c, Mirrored("0,-80 26,-75 41,-52 41,-26 30,0 0,8"), 2, Pink, Teal, Teal, Violet, Violet);
        Streamers(c, (0, -72), -90, 26);
        c.Both(() => PaperEye(c, 18, -47, 12.5, Bronze));
        c.Solid(Mirrored("0,-33 22,-30 35,-14 32,6 16,17 0,19"), Matte(Ivory));
        c.Both(() => c.Fill(Ellipse(12, -19, 4, 5.4).Turn(20, (12, -19)), Walnut.Deep));
        var grin = Mirrored("0,-3 14,-5 25,-11! 19,4 0,11");
        c.Line(grin, Walnut.Ink, 2);
        c.Fill(grin, Crimson.Deep);
        c.Inside(grin, () => c.Fill(Box(-5, -2, 9.4, 13, 2).With(Box(5, -2, 9.4, 13, 2)), Colour.White));
        c.Both(() => Marigold(c, 36, -26, 9, Lemon, Ruby));
    }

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
        c.Solid(Polygon("-15,-76 4,-110 17,-77").Rounded(2), Gloss(Lemon)).Mark(Segment((-20, -84), (20, -92)).Stroke(7), Teal);
        c.Bead((4, -108), 4.6, Ruby);
        c.Both(() =>
        {
            c.Halo(39, -26, 15, Ruby.Mid);
            PaperEye(c, 22, -52, 12, Sky);
        });
        c.Solid(Mirrored("0,-14 14,-16 27,-22! 17,-2 0,4"), Matte(Crimson.Shifted(-0.2)));
        c.Solid(Ellipse(0, -26, 23, 16.5), Gloss(Ruby.Shifted(0.12)));
        c.Both(() => c.Fill(Ellipse(8.5, -26, 4.2, 6.6), Ruby.Ink));
        c.Both(() => c.Solid(Smooth("0,14! 22,4 24,22 "), Gloss(Teal)));
        c.Bead((0, 14), 5.4, Teal);
    }

    private static void Bird(Canvas c)
    {
        foreach (var (index, ramp) in new[] { Sky, Violet, Lemon }.Index())
            c.Solid(Leaf((6, 40), (54 - index * 24, 104 - Math.Abs(index - 1) * 6), 21, -6), Matte(ramp));
        c.Both(() => c.Alive(Sway(12, 0.4), (26, 8), () =>
            Fringed(c, Smooth("22,0 48,4 61,30 56,64! 34,46"), 2, Pepper, Lemon, Sky, Navy)));
        Fringed(c, Ellipse(0, 30, 36, 46), 2, Pepper, Pepper, Orange, Lemon, Orange);
        c.Both(() => c.Solid(Union(Points("6,86 14,88 22,85").Select(toe => Segment((13, 74), toe).Stroke(6))), Gloss(Lemon)));
        c.Alive(Sway(8, 0.6), (8, -72), () =>
        {
            foreach (var (tip, ramp) in Points("52,-88 34,-106 8,-110").Zip([Sky, Lemon, Pepper]))
                c.Solid(Leaf((4, -66), tip, 18, -7), Matte(ramp));
        });
        Fringed(c, Ellipse(10, -38, 43, 43), 9, Pepper);
        c.Solid(Smooth("-14,-58 8,-66 27,-52 22,-28 -6,-20"), Matte(Ivory).Edged(0.6));
        c.Solid(Smooth("-6,-28! -12,-8 -30,-6 -40,-20!"), Gloss(Coal));
        c.Solid(Smooth("-14,-64! -40,-63 -58,-42 -52,-8! -42,-25 -26,-28 -6,-25! -7,-46"), Gloss(Lemon));
        c.Fill(Ellipse(-22, -53, 3, 2), Lemon.Ink);
        PaperEye(c, 9, -46, 11.5, Sky);
    }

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
                foreach (int toe in new[] { -55, 0, 55 }) c.Bead(hand + Point.Polar(angle + toe, 9), 4.6, Orange);
            });
        }
        Fringed(c, Ellipse(0, 28, 26, 40), 2, Lime, Lemon, Teal);
        foreach (var (index, angle) in new[] { -130, -50, -110, -70, -90 }.Index())
            c.Solid(Leaf((0, -50), Point.Polar(angle, 44 + index * 3) + (0, -50), 20), Matte(index is 2 or 3 ? Lemon : Orange));
        Fringed(c, Mirrored("0,-70 30,-66 50,-46 56,-28 40,-6 0,4"), 9, Lime);
        c.Both(() =>
        {
            c.Solid(Circle(30, -56, 19), Matte(Teal));
            PaperEye(c, 30, -55, 12.5, Orange);
            c.Fill(Ellipse(7, -38, 2.4, 3), Lime.Ink);
        });
        var mouth = Mirrored("0,-24 24,-26 44,-33! 28,-13 0,-7");
        c.Line(mouth, Lime.Ink, 3);
        c.Fill(mouth, Down(Crimson.Ink, Crimson.Deep));
        c.Alive(Sway(10, 0.4), (4, -18), () => c.Solid(Taper("3,-16 6,-6 13,2", 17, 15, 11), Gloss(Ruby), Curve("3,-18 6,-6 10,-1")));
    }
}
