/*
 * Adds to Canvas the large pieces of scenery that PagePlaces and RouletteArt build their pictures
 * from: night sky, moon, clouds, lanterns, beams, pillars, windows and floors. The methods keep no
 * state of their own and paint at once, so the order of calls decides what covers what. NightSky
 * and Dusk fill the whole view, the first as a ground and the second as a veil over what is
 * already there. Several pieces also need the flower and the tassel from Riches.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>What the palace is built of, for the scenery of its pages.</summary>
public static class Palace
{
    /// <summary>
    /// Shared with the bridge of the pond and with the roulette's stage and board, so a new shade
    /// shows there as well.
    /// </summary>
    public static readonly Ramp Lacquer = new("#FF8A8A", "#C2203E", "#760C32", "#2C0318");

    extension(Canvas c)
    {
        /// <summary>The night with its stars, over the whole picture.</summary>
        public void NightSky(params Stop[] colours)
        {
            c.Fill(c.View, Down(colours));
            // Two scatters give many small stars and few large ones. They come from the canvas's
            // dice.
            foreach (var (size, gap) in new[] { (1.3, 46), (2.4, 130) }) c.Line(Dots(c.Dice.Scatter(c.View, gap)), "#DCE3FF70", size);
        }

        public void FullMoon(double x, double y, double radius)
        {
            c.Halo(x, y, radius * 2.3, "#A9B4FF90");
            c.Fill(Circle(x, y, radius), Slant("#FFFFFF", "#E6E9FF", "#AEB6F2"));
            // Spots are written for a moon of radius 1 and scaled: at radius 50 the first lies at
            // (-21, -15) and is 10 in radius. Zip stops at the shorter list, so a new spot needs a
            // size as well.
            foreach (var (at, size) in Points("-0.42,-0.3 0.36,0.22 -0.1,0.56 0.3,-0.52").Zip([0.2, 0.26, 0.12, 0.1]))
                c.Soft(Circle(at * radius + (x, y), size * radius), "#8C96E040", radius * 0.03);
        }

        /// <summary>A cloud with curls, as on painted screens, 200 wide.</summary>
        public void CurledCloud(double x, double y, double scale, Ramp ramp, bool flip = false) => c.At(x, y, () =>
        {
            // The parts are joined into one shape before painting, so the shading runs over the
            // whole cloud and no outlines show where they overlap.
            var cloud = Circle(-44, 0, 24) + Circle(-8, -14, 31) + Circle(32, -2, 23) + Box(0, 14, 170, 22, 11)
                + Taper("40,18 86,18 124,8", 14, 12, 0);
            c.Fill(cloud, Down(ramp.At(0.72), ramp.At(0.42)));
            c.Line(cloud.With(Spiral(-8, -10, 19, 1.4)).With(Spiral(-46, 3, 13, 1.2)).With(Spiral(34, 3, 12, 1.2)),
                ramp.Tint.Alpha(0.6), 1.5);
        }, scale, flip: flip);

        /// <summary>A lit paper lantern, 70 wide at scale 1, on a string of some length below a point.</summary>
        public void PaperLantern(double x, double y, double cord, Ramp paper, double scale = 1)
        {
            c.Line(Segment((x, y), (x, y + cord)), "#2A1208", 2);
            // The scale applies to the lantern but not to its string. The body's middle lies 38 *
            // scale below the string's end, because its upper cap reaches about that far up. With
            // a string of 40 and a scale of 0.6 it hangs 62.8 below the point.
            c.At(x, y + cord + 38 * scale, () =>
            {
                c.Halo(0, 0, 96, paper.Mid.Mix(Gold.Mid, 0.4).Alpha(0.5));
                c.Line(Segment((0, 30), (0, 52)), Gold.Deep, 2);
                c.Tassel(0, 50, 40, Ruby);
                // Outlined before it is filled, so the paper covers the inner half of the line.
                c.Line(Ellipse(0, 0, 35, 34), paper.Ink, 2.4);
                c.Fill(Ellipse(0, 0, 35, 34), Radial((-3, 2), 40, Gold.Tint, paper.At(0.7).At(0.45), paper.At(0.34)));
                c.Line(Ellipse(0, 0, 25, 34).With(Ellipse(0, 0, 10, 34)), paper.Deep.Alpha(0.5), 1.1);
                c.Fill(Riches.Emblem.Scale(0.16), Gold.At(0.98));
                foreach (var side in new[] { -1, 1 }) c.Solid(Box(0, 34 * side, 36, 9, 3), Metal(Gold).Flat(2.5));
            }, scale);
        }

        /// <summary>A painted beam across the picture.</summary>
        public void PaintedBeam(double y, double height)
        {
            // The pattern is drawn for a beam 40 high, and everything in it, its spacing too,
            // follows the height, which must be above zero.
            var unit = height / 40;
            c.Fill(Box(0, y, c.View.Width, height), Down("#063832", "#0C6A58", "#063E38"));
            // Starts a whole number of steps left of the middle, so one flower always falls on x =
            // 0 and both ends look alike. For a width of 1386 and a height of 34 a step is 54.4,
            // and 13 of them start the row at -707.2, just outside the picture.
            for (var x = -64 * unit * Math.Ceiling(c.View.Width / 128 / unit); x < c.View.Right + 40; x += 64 * unit)
            {
                c.At(x, y, () =>
                {
                    c.Fill(Circle(0, 0, 14), Lacquer.At(0.36));
                    c.Fill(Riches.Emblem.Scale(0.11), Brass.Mid);
                    c.Fill(Polygon("32,-11 38,0 32,11 26,0"), Sky.Deep);
                    c.Line(Circle(0, 0, 14).With(Polygon("32,-11 38,0 32,11 26,0")).With(Polygon("-17,-16 17,-16 23,0 17,16 -17,16 -23,0")),
                        Brass.At(0.45), 1.1);
                }, unit);
            }
            foreach (var side in new[] { -1, 1 }) c.Fill(Box(0, y + side * height / 2, c.View.Width, 3), Brass.At(0.45));
        }

        /// <summary>A red pillar with painted bands at its head.</summary>
        public void RedPillar(double x, double top, double foot, double width)
        {
            // A Box is placed by its middle, so the pillar's y is halfway between head and foot.
            c.Fill(Box(x, (top + foot) / 2, width, foot - top), Lacquer.Mid);
            (double Down, double Height, Ramp Ramp)[] bands = [(10, 20, Jade), (23, 5, Gold), (34, 16, Sky), (45, 5, Gold)];
            foreach (var (down, height, ramp) in bands) c.Fill(Box(x, top + down, width, height), ramp.At(0.34));
            // Four ellipses, side by side, span the width exactly: at 38 wide their middles are
            // 9.5 apart and their radii 4.75. The box starts at their middles and keeps only the
            // lower halves, a scalloped hem under the last band.
            var hem = Union(Steps(4).Select(share => Ellipse(x + (share - 0.5) * width * 0.75, top + 47, width / 8, 15)))
                & Box(x, top + 67, width, 40);
            c.Fill(hem, Jade.At(0.34));
            c.Line(hem, Brass.Mid, 1.2);
            // The shading is one see-through layer over shaft, bands and hem, which rounds them
            // together, so it must follow them all.
            c.Fill(Box(x, (top + foot) / 2, width, foot - top), Across("#14021080", "#FFD0B038 0.28", "#14021020 0.55", "#140210D0"));
            c.Solid(Box(x, foot, width + 16, 20, 6), Matte(Iron).Flat(5));
        }

        /// <summary>A lattice with lamplight behind its paper.</summary>
        public void LitLattice(Shape window, Colour light, double gap = 26)
        {
            c.Fill(window, Outward(light, light.Mix("#2A0C2A", 0.72)));
            c.Inside(window, () =>
            {
                // Circles as wide as the step between them touch their neighbours in a row, which
                // makes the lattice.
                var rings = All(Rows(window, gap * 2, gap).Select(at => Circle(at, gap)));
                c.Line(rings, "#24091CD0", gap * 0.11);
            });
            // The frame is drawn after the clipped lattice and covers its cut ends.
            c.Line(window, "#1C0716", 13);
            c.Line(window.Grow(-6), Brass.At(0.3), 1.6);
        }

        /// <summary>A polished floor from a line down to the picture's foot.</summary>
        public void PolishedFloor(double y, Colour far, Colour near)
        {
            var depth = c.View.Bottom - y;
            c.Fill(Box(0, y + depth / 2, c.View.Width, depth), Down(far, near));
            // Lines spread from 62.5 apart at the far edge to about 104 apart 170 lower. The
            // middle one is upright and the others lean outward, so the floor seems to run away
            // from the viewer.
            c.Line(All(Steps(25).Select(share => Segment((1500 * (share - 0.5), y), (2500 * (share - 0.5), y + 170)))), "#05031A50", 1.4);
            c.Line(Segment((c.View.Left, y), (c.View.Right, y)), far.Times(1.7), 2);
        }

        /// <summary>Darkens the edges, and the head where the page's title stands.</summary>
        public void Dusk(double strength = 0.6) =>
            c.Fill(c.View, Radial((0, 20), 820, Colour.Night.Alpha(0), Colour.Night.Alpha(0).At(0.45), Colour.Night.Alpha(strength)));
    }
}
