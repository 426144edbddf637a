/*
 * Paints the undersea scene from back to front, glow, far temples and hills first, near weeds and
 * bubbles last, so the call order is the depth order. Portico dresses the border of a window
 * passed to it, and Flood draws a tide with an emblem. Pillar, Jellyfish and Branches draw round
 * the origin and leave place and scale to the caller's At, while Kelp and School take scene
 * coordinates. In the drawings y grows downward.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The hall on the sea bed, the portico round the reels, and the flood between the two games.</content>
public sealed partial class PoseidonArt
{
    private static void Hall(Canvas c, Hour hour)
    {
        c.Halo(-470, -70, 330, hour.Light.Alpha(0.85));
        foreach (var side in new[] { -1, 1 }) c.Silhouette(Temple().Scale(0.8).Move(side * 540, 150), hour, 0.42);
        c.Mist(130, 260, hour.Horizon.Alpha(0.45));
        c.Beams((-520, -380), 80, 640, hour.Light, 34);
        c.Beams((440, -400), 84, 520, hour.Light.Alpha(0.5), 26);
        c.Hills(168, 30, hour, 0.45, 5);
        School(c, (500, -200), hour.Far(0.25));
        School(c, (-590, -220), hour.Far(0.4));
        foreach (var (at, size) in Points("500,-80 610,-150 430,-10").Zip([1, 0.7, 0.5]))
            c.Alive(Bob(12, 4 + 4 * size), at, () => c.At(at, () => Jellyfish(c, hour == Calm ? Pink : Teal), size));
        c.Hazed(hour.Middle, 0.45, () => c.Both(() => c.At(650, -20, () => Pillar(c, 560, hour.Land(0.75)), 1.5)));
        c.Hazed(hour.Middle, 0.4, () =>
        {
            // Pillar is centred on its point and 190 * 1.9 = 361 tall here, so its head lies at
            // 226 - 180.5 = 45.5, just under the creature drawn next.
            c.At(-478, 226, () => Pillar(c, 190, Marble), 1.9);
            c.At(-474, -12, () => Hippocamp(c), 1.02, flip: true);
        });
        c.Hills(214, 24, hour, 0.12, 3);
        foreach (var (x, height) in Points("-580,250 400,170 575,270")) Kelp(c, x, height, hour.Land(0.4));
        c.Hazed(hour.Top, 0.3, () =>
        {
            foreach (var (at, ramp) in Points("-545,226 -415,232 640,222").Zip([Coral, Violet, Orange]))
                c.At(at, () => Branches(c, ramp), 1.1);
        });
        c.Motes(24, Flight.Rise, () => c.Bubble(0, 0, 7, Frost));
    }

    /// <summary>
    /// Steps runs evenly from 0 to 1 with both ends, so the columns stand at -125, -75 and so on to
    /// 125. They overlap gable and floor, which lets the union join them.
    /// </summary>
    private static Shape Temple() => Union([
        Polygon("-150,-190 0,-250 150,-190 150,-168 -150,-168"), Box(0, 0, 320, 30),
        .. Steps(6).Select(share => Box(-125 + 250 * share, -90, 22, 170)),
    ]);

    /// <summary>A fluted column of 30 across, with scrolls at its head.</summary>
    private static void Pillar(Canvas c, double height, Ramp ramp)
    {
        var half = height / 2;
        var flutes = All(Steps(4).Select(share => Segment((18 * share - 9, -half), (18 * share - 9, half))));
        c.Solid(Box(0, 0, 28, height), Matte(ramp)).Engrave(flutes, 1.3);
        c.Solid(Box(0, half - 3, 40, 14, 4), Metal(OldBronze));
        c.Solid(Box(0, 4 - half, 40, 15, 3), Metal(OldBronze));
        c.Both(() => c.Solid(Circle(17, 11 - half, 9), Metal(OldBronze).Flat(3)).Engrave(Spiral(17, 11 - half, 7), 1.1));
    }

    /// <summary>A coral that stands on the origin, about 80 high.</summary>
    private static void Branches(Canvas c, Ramp ramp)
    {
        var twigs = new List<Shape>();
        // Adds a twig and then two thinner ones from its end, until age reaches 0. From age 3 that
        // makes 1 + 2 + 4 + 8 = 15 twigs, 9.4 down to 3.4 wide; the first angle of -90 points up.
        void Grow(Point from, double angle, int age)
        {
            var to = from + Point.Polar(angle, c.Dice.Between(5, 7.5) * (age + 1));
            twigs.Add(Segment(from, to).Stroke(3.4 + 2 * age));
            foreach (var side in age == 0 ? [] : new[] { -1, 1 }) Grow(to, angle + side * c.Dice.Between(20, 38), age - 1);
        }
        Grow(default, -90, 3);
        c.Solid(Union(twigs), Matte(ramp));
    }

    private static void Kelp(Canvas c, double x, double height, Ramp ramp) => c.Alive(Sway(3, 6), (x, 240), () =>
        c.Vine(Curve(Steps(6).Select((share, index) => new Point(x + index % 2 * 16 - 8, 240 - share * height))), 30, ramp));

    private static void Jellyfish(Canvas c, Ramp ramp)
    {
        c.Halo(0, 0, 64, ramp.Mid.Alpha(0.5));
        // The random shift is multiplied by down, which is 0 at the root, so the tentacles stay
        // fixed to the bell and stray more toward their ends.
        foreach (var x in Steps(6).Select(share => 40 * share - 20))
            c.Fill(Taper(Curve(Steps(5).Select(down => new Point(x + c.Dice.Within(7) * down, 8 + 76 * down))), 3.4, 0),
                ramp.Tint.Alpha(0.5));
        c.Fill(Mirrored("0,-26 22,-17 31,8! 20,12 10,9! 0,13"), Down(ramp.Tint.Alpha(0.85), ramp.Mid.Alpha(0.55)));
        c.Soft(Ellipse(-8, -14, 11, 5), Colour.White.Alpha(0.7), 2);
    }

    private static void School(Canvas c, Point middle, Colour colour) => c.Alive(Drift(46, 12), middle, () =>
        c.Fill(All(c.Dice.Scatter(Ellipse(middle.X, middle.Y, 86, 30), 24).Select(at =>
            (Sliver((-11, 0), (8, 0), 8) + Polygon("5,0 13,-5 13,5")).Scale(c.Dice.Between(0.7, 1.1)).Move(at))), colour));

    /// <summary>
    /// The bars, rings and heights of the key pattern follow the window, but the pillars at 365 and
    /// the pattern's 684 are fixed, so a window of another width needs new numbers here.
    /// </summary>
    private static void Portico(Canvas c, Shape window)
    {
        c.Bars(window, 14, Gloss(Teal.Shifted(-0.32)).Flat(3));
        foreach (var y in new[] { window.Top - 7.5, window.Bottom + 7.5 })
        {
            Shape key = "M-9 3.5H-5V-3.5H5V1H-1M-5 3.5H9";
            // The keys sit 684 / 38 = 18 apart, exactly the width of one key from -9 to 9, so the
            // lines run on unbroken. Changing the count or the width means changing the other.
            c.Line(All(Steps(39).Select(share => key.Move(684 * share - 342, y))), OldBronze.At(0.8), 1.4);
        }
        c.Ring(window.Grow(0.5), Metal(OldBronze), 3.6);
        c.Ring(window.Grow(15), Metal(OldBronze), 3);
        c.Both(() =>
        {
            c.At(365, 0, () => c.Lifted(() => Pillar(c, 478, Marble), 3));
            c.At(365, -203, () => Scallop(c, 15, Coral));
            c.At(372, 238, () => Branches(c, Coral), 0.85, 6);
            c.At(356, 232, () => Starfish(c), 0.62);
        });
    }

    private static void Flood(Canvas c)
    {
        c.Tide(Sky, pattern: Patterns.Bubbles);
        c.Swarm(18, -90, 0, _ => c.Bubble(0, 0, 26, Frost));
        c.Emblem(Teal, () =>
        {
            c.At(0, -14, () => Trident(c, 70), 1.1);
            // Wave curls to the right, so the flip turns the right-hand one toward the trident,
            // and Both mirrors it for the left.
            c.Both(() => c.At(46, 60, () => Wave(c, Teal), 1.1, flip: true));
        });
    }
}
