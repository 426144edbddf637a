/*
 * Holds the ornaments the other pictures are built from: glyph writing, stone inlay, letter
 * enamel, small emblems, wings, a collar and a brazier. Script turns places into one shape of
 * random glyphs, and Writing lays those in ruled columns as a pattern. The emblems are drawn about
 * their own origin, so callers place and scale them with At; SunEye reuses Wedjat this way, and
 * WingedSun combines InlaidWing with Cobra. Within each one, later shapes cover the roots and
 * joins of earlier ones.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>Writing, inlays and the small things that decorate everything else.</content>
public sealed partial class ZizuZoDuArt
{
    /// <summary>Signs of about 14 across, as lines: life, eye, water, bird, reed, sun, snake, bowl, staff.</summary>
    private static readonly string[] Glyphs =
    [
        "M0-1Q-5-8 0-8Q5-8 0-1V8M-5 0H5",
        "M-7-1Q0-7 7-1Q0 3-7-1M0-2V-1M-1 2V7M1 2Q4 8 7 5",
        "M-7-2l2-2 3 2 2-2 3 2 2-2 2 2M-7 4l2-2 3 2 2-2 3 2 2-2 2 2",
        "M-7-5L-4-7Q-1-7-1-3L7 4L-1 3Q-5 1-4-4ZM-1 3V8H-4M2 4V8",
        "M2 8V-8Q-5-4-3 4L2 5",
        "M-5 0Q-5-5 0-5Q5-5 5 0Q5 5 0 5Q-5 5-5 0M0 0V0.4",
        "M-7-6Q-2-8-4-2Q-5 3 0 1Q5-1 7 7",
        "M-7-1H7Q6 6 0 6Q-6 6-7-1M-3-5Q0-9 3-5",
        "M-4-4L1-8L3-6L1-5V6M-1 8L1 6L3 8",
    ];

    /// <summary>
    /// Each place takes one throw of the canvas's dice, so a change in the number or order of
    /// places changes which signs appear. Scaling comes before moving, so it does not shift the
    /// place.
    /// </summary>
    private static Shape Script(Canvas c, IEnumerable<Point> places, double scale = 1) =>
        All(places.Select(at => ((Shape)c.Dice.Pick(Glyphs)).Scale(scale).Move(at)).ToArray());

    // Columns of signs between ruled lines.
    private static void Writing(Canvas c, Shape area, Colour colour)
    {
        const double step = 25;
        // Counts round down and add one, to reach past the edges. An area 150 by 66 gives columns
        // = 4 and rows = 4: nine columns from -100 to 100, and rows at -22, -1, 20 and 41 about
        // its centre. Places outside are dropped below.
        int columns = (int)(area.Width / step / 2) + 1, rows = (int)(area.Height / 21) + 1;
        // The odd count puts one column exactly on the middle of the area.
        double[] xs = [.. Enumerable.Range(-columns, 2 * columns + 1).Select(column => area.Middle.X + column * step)];
        var places = xs.SelectMany(x => Enumerable.Range(0, rows).Select(row => new Point(x, area.Top + 11 + row * 21)));
        // Only a sign's centre is tested, so it may stick out over the edge. Signs are half as
        // strong again as the rules, to stand out from them.
        c.Line(Script(c, places.Where(area.Contains)), colour.Alpha(colour.A * 1.5), 1.5);
        c.Line(All(xs.Select(x => Segment((x + step / 2, area.Top), (x + step / 2, area.Bottom)))), colour, 0.8);
    }

    // Signs cut into stone.
    private static void Carve(Canvas c, Shape signs, Ramp stone, double width = 1.7)
    {
        // The pale copy lies slightly right and below, so that it shows as a lit lip beside the
        // dark cut.
        c.Line(signs.Move(0.5, 0.9), stone.Tint.Alpha(0.7), width);
        c.Line(signs, stone.At(0.1).Alpha(0.85), width);
    }

    // Small stones set into a line, blue and turquoise in turn.
    private static void Inlay(Canvas c, Shape line, double width)
    {
        // A stone is 1.9 widths long in a pitch of about 3.4. With width 6, a frame of 280 by 340
        // has length 1240, and 1240 / 20.4 gives 60 stones of 11.4. A lookup returns an empty
        // group for a missing key, so a line too short for a second stone needs no special case.
        var stones = line.Along((int)(line.Length / (width * 3.4))).Index().ToLookup(stone => stone.Index % 2, stone =>
            Box(0, 0, width * 1.9, width).Turn(stone.Item.Angle).Move(stone.Item.At));
        c.Fill(All(stones[0]), Lapis.Mid);
        c.Fill(All(stones[1]), Teal.At(0.5));
    }

    // A letter wears a girdle of dark enamel between golden wires.
    private static void Cloisonne(Canvas c, Shape letter, Ramp ramp)
    {
        // The girdle sits 36% down from the top: at 36 in a letter 100 high.
        var y = letter.Top + letter.Height * 0.36;
        c.Fill(Box(letter.Middle.X, y, letter.Width, 15), ramp.At(0.16));
        c.Fill(All(Steps(13).Select(share => Polygon("-5,6 0,-5 5,6").Move(share * 132 - 66, y))), ramp.At(0.88));
        // At 8 from the centre and 2.4 wide, the wires cover the edges of the band, which lie at
        // 7.5.
        foreach (var side in new[] { -1, 1 }) c.Fill(Box(letter.Middle.X, y + 8 * side, letter.Width, 2.4), Gold.At(0.72));
    }

    private static void Ankh(Canvas c)
    {
        var loop = Mirrored("0,-26 9,-22 9.6,-12 0,2!");
        // Loop, stem and arms are joined into one shape before shading, so no edges show where
        // they cross.
        c.Solid(loop.Stroke(5.6) + Polygon("-3,0 3,0 6.5,27 -6.5,27") + Polygon("0,-1 17,-4 17,8 0,5").Both(), Metal(Gold).Flat(2.4));
        c.Bead((0, 2), 3.6, Teal);
    }

    private static void Plume(Canvas c)
    {
        c.Feather((-6, 26), (-14, -20), 14, Teal, Lapis, -3);
        c.Feather((-6, 26), (12, -26), 18, Ivory, Carnelian, -4);
        // Covers the point where both quills start.
        c.Bead((-5, 21), 4, Gold);
    }

    private static void Lotus(Canvas c)
    {
        // The middle petal at 42 degrees is drawn last and overlaps both neighbours. Subtracting
        // 90 makes 0 point up, and petals shorten outwards: 32 long at 20 degrees, 27.8 at 62.
        foreach (var (angle, ramp) in new[] { (62, Teal), (20, Snow), (42, Sky) })
            c.Both(() => c.Solid(Leaf((0, 16), new Point(0, 16) + Point.Polar(angle - 90, 34 - angle * 0.1), 12), Gloss(ramp).Edged(0.8)));
        c.Solid(Leaf((0, 16), (0, -22), 14), Gloss(Frost).Edged(0.8));
        c.Solid(Mirrored("0,10 10,8! 7,18 0,22"), Metal(Gold));
    }

    private static void Cobra(Canvas c)
    {
        c.Solid(Taper("0,8 -2,20 10,25 19,19 14,12", 9, 9, 7, 0), Metal(Gold));
        c.Solid(Mirrored("0,-22 11,-18 15,-6 9,8 3,18 0,18"), Metal(Gold).Flat(3))
            .Mark(Ellipse(8, -7, 3.4, 9).Both(), Lapis)
            .Engrave(Curves("-4,-6 4,-6 | -4,-1 4,-1 | -4,4 4,4 | -3,9 3,9"), 1);
        c.Solid(Mirrored("0,-27 6,-25 7,-19 3,-12 0,-11"), Metal(Gold));
        c.Both(() => c.Bead((3.4, -20.5), 1.6, Ruby));
    }

    private static void SunEye(Canvas c)
    {
        c.Solid(Star(0, 0, 26, 18, 12), Metal(Gold).Cut());
        c.Solid(Circle(0, 0, 18), Gloss(Gold).Flat(3));
        // The eye is 60 across, so at 0.52 it takes about 31 of the disc's 36.
        c.At(0, -1, () => Wedjat(c), 0.52);
    }

    // The eye of the sun, 60 across; it blinks.
    private static void Wedjat(Canvas c)
    {
        Shape eye = "M-26 1Q-6-19 20-3Q-2 14-26 1Z";
        c.Fill(eye, Ivory.Tint);
        c.Inside(eye, () => c.Bead((-3, -3), 8.6, Teal));
        c.Fill(Circle(-3, -3, 3.8), Lapis.Ink);
        // Drawn after the white and the iris, to cover their cut edges.
        c.Line(eye, Lapis.Deep, 3.8);
        foreach (var stroke in new[]
        {
            Taper("18,-3 31,-4", 4.6, 3), Taper("-26,-11 -6,-20 14,-16 30,-13", 2, 5, 3), Taper("-10,7 -11,16 -13,26", 5, 6, 0),
            Taper("-5,8 6,20 19,23 25,16 19,13", 3, 4, 3),
        })
            c.Fill(stroke, Lapis.Deep);
        c.Lid(default, eye.Grow(1), Gold);
    }

    // A wing of inlaid feathers, hanging from a bone that runs from the shoulder to the tip.
    private static void InlaidWing(Canvas c, Shape bone, double fromAngle, double toAngle, double length, int count)
    {
        // Longest row first, so that the shorter rows lie over its roots.
        foreach (var (reach, ramp) in new[] { (1, Lapis), (0.68, Teal), (0.38, Carnelian) })
        {
            // Feathers are wider than their spacing and so overlap: 1.4 times it in the longest
            // row, about 1.15 in the shortest.
            var width = bone.Length / count * (1 + 0.4 * reach);
            // Reversed so that the tip is drawn first and each feather nearer the shoulder lies
            // over the next.
            var feathers = Steps(count).Reverse().Select(share => Segment(
                bone.On(share).At, bone.On(share).At + Point.Polar(double.Lerp(fromAngle, toAngle, share), length * reach))).ToArray();
            // One dark backing for the whole row; each feather then adds a gold edge, its colour,
            // and a light streak up and to the left.
            c.Line(All(feathers), Gold.Ink, width + 3);
            foreach (var feather in feathers)
            {
                c.Line(feather, Gold.At(0.68), width + 1.3);
                c.Line(feather, ramp.At(0.44), width - 1.3);
                c.Line(feather.Move(-width * 0.1, -width * 0.12), ramp.At(0.66), width * 0.4);
            }
        }
        // The bone goes on last and hides the feathers' upper ends.
        c.Solid(Taper(bone, length * 0.26, length * 0.2, length * 0.12), Metal(Gold));
    }

    // The winged sun, 380 across. A beat of its wings takes so many seconds.
    private static void WingedSun(Canvas c, double beat = 3)
    {
        // A slower beat swings less: 5 at the default of 3 seconds, 10 at 1 second. Feathers turn
        // from almost straight down at the shoulder to nearly level at the tip.
        c.Both(() => c.Alive(Sway(20 / (1 + beat), beat), (20, -8), () => InlaidWing(c, Curve("22,-12 80,-19 158,-19"), 84, 16, 36, 14)));
        c.Both(() => c.At(33, 5, () => Cobra(c), 0.8));
        c.Solid(Circle(0, 0, 28), Metal(Gold).Flat(4));
        c.Solid(Circle(0, 0, 22), Glass(Carnelian));
    }

    // A broad collar of rings of stones round a point.
    private static void Collar(Canvas c, Point neck, double radius) => c.At(neck, () =>
        c.Solid(Circle(0, 0, radius) & Box(0, radius / 2, 3 * radius, radius), Metal(Gold).Flat(3)).Inside(() =>
        {
            foreach (var (index, ramp) in new[] { Lapis, Carnelian, Teal, Lapis }.Index())
            {
                // For a radius of 62 the rings run at 56, 47.6, 39.2 and 30.8; being 6 wide, they
                // leave 2.4 of gold between them.
                var ring = radius - 6 - index * 8.4;
                c.Line(Arc(0, 0, ring, 0, 180), Across(ramp.At(0.7), ramp.Mid, ramp.At(0.36)), 6);
                // Each bar spans the ring's full width, 3 either way, and so cuts the band into
                // stones.
                c.Line(All(Steps(25).Select(share => Segment(Point.Polar(share * 180, ring - 3), Point.Polar(share * 180, ring + 3)))),
                    Gold.Mid, 0.9);
            }
        }));

    // A bowl of fire on a stand, its foot at y = 60.
    private static void Brazier(Canvas c)
    {
        // Drawn before the bowl, whose rim at -18 then hides the root of the flame.
        c.Alive(Pulse(0.07, 0.6), (0, -14), () => c.Flame(0, -12, 74, Fire));
        c.Solid(Mirrored("0,0 8,0! 6,26 12,48 24,56! 24,61! 0,61"), Metal(Gold)).Mark(Box(0, 26, 30, 8), Lapis);
        c.Solid(Mirrored("0,-18 36,-18! 28,-2 12,7 0,8"), Metal(Gold)).Mark(Box(0, -9, 80, 6), Teal);
    }
}
