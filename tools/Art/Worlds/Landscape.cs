using static Work.Art.Kit;

namespace Work.Art;

/// <summary>The ground of a scene, from far to near. A distance is 1 at the horizon and 0 at the viewer's feet.</summary>
public static class Landscape
{
    extension(Canvas c)
    {
        /// <summary>Any shape as a dark form at a distance, hazier at its foot, with the scene's light on its upper left edges.</summary>
        public void Silhouette(Shape shape, Hour hour, double distance)
        {
            c.Fill(shape, Down(hour.Far(distance), hour.Far(distance + (distance > 0.3 ? 0.12 : -distance * 0.7))));
            c.Fill(shape - shape.Move(1.4, 2), Down(hour.Light.Alpha(0.6 - 0.35 * distance), hour.Light.Alpha(0)));
        }

        /// <summary>Rolling hills or dunes across the scene, round a height.</summary>
        public void Hills(double y, double height, Hour hour, double distance, int humps = 4)
        {
            var crest = Curve(Steps(2 * humps + 1).Select((share, index) => new Point(
                double.Lerp(c.View.Left - 20, c.View.Right + 20, share), y + height * c.Dice.Between(0.2, 0.6) * (index % 2 * 2 - 1))));
            c.Silhouette($"{crest}V{c.View.Bottom + 4}H{c.View.Left - 20}Z", hour, distance);
        }

        /// <summary>A range of peaks that stand on a height, each with a lit and a shaded face, and snow if wanted.</summary>
        public void Mountains(double y, double height, Hour hour, double distance, int peaks = 9, bool snow = false)
        {
            var tops = Steps(peaks).Select(share => new Point(
                double.Lerp(c.View.Left, c.View.Right, share) + c.Dice.Within(40), y - height * c.Dice.Between(0.55, 1))).ToArray();
            foreach (var top in tops.OrderBy(top => top.Y))
            {
                Point[] Slope(double reach) => [.. Steps(8).Select(share => top.Toward((top.X + reach, y + 30), share)
                    + new Point(c.Dice.Within(height * 0.07), c.Dice.Within(height * 0.03)) * Math.Min(1, share * 4))];
                Point[] left = Slope(-(y - top.Y) * 1.15), right = Slope((y - top.Y) * 1.15), spine = Slope(height * 0.12);
                Shape peak = Polygon([.. left.Reverse(), .. right]), lit = Polygon([.. left.Reverse(), .. spine]);
                c.Fill(peak, Down(hour.Far(distance - 0.12), hour.Far(distance + 0.1)));
                c.Fill(lit, Down(hour.Far(distance).Mix(hour.Light, 0.3), hour.Far(distance + 0.1)));
                if (!snow) continue;
                var cap = Polygon(Steps(15)
                    .Select((share, index) => top + Point.Polar(20 + 140 * share, (y - top.Y) * (index % 2 == 0 ? 0.56 : 0.38)))
                    .Append(top - (0, 20)));
                c.Fill(cap & peak, hour.Light.Mix(hour.Middle, 0.5).Alpha(0.7));
                c.Fill(cap & lit, hour.Light.Mix(Colour.White, 0.5).Alpha(0.85));
            }
            c.Fill(Box(c.View.Middle.X, y + 200, c.View.Width, 420),
                Down(hour.Far(distance + 0.1).Alpha(0), hour.Far(distance + 0.1).At(0.05), hour.Far(distance)));
        }

        /// <summary>Water from a height down, with the glittering path of a light that stands at x.</summary>
        public void Water(double y, Hour hour, double lightX)
        {
            var depth = c.View.Bottom - y;
            c.Fill(Box(c.View.Middle.X, y + depth / 2, c.View.Width, depth), Down(hour.Far(0.9), hour.Far(0.5).At(0.25), hour.Far(0.08)));
            Shape Ripples(int count, Func<double, double> across) => All(Enumerable.Range(0, count).Select(_ =>
            {
                double near = Math.Pow(c.Dice.Next(), 1.6), half = c.Dice.Between(8, 26) * (0.5 + near * 1.5);
                Point at = (across(near), y + 2 + near * depth);
                return Sliver(at - (half, 0), at + (half, 0), 1 + near * 3);
            }));
            c.Fill(Ripples(150, _ => c.Dice.Between(c.View.Left, c.View.Right)), hour.Horizon.Alpha(0.22));
            for (var layer = 0; layer < 2; layer++)
            {
                var path = Ripples(40, near => lightX + c.Dice.Within(34 + 70 * near));
                c.Alive(Flicker(0.7, 3 + layer), (lightX, y), () => c.Fill(path, Down(hour.Light, hour.Light.Alpha(0.15))));
            }
        }

        /// <summary>Grass, reeds or kelp between two places on a height; the tuft sways.</summary>
        public void Blades(double fromX, double toX, double y, double height, Paint paint, double width = 4) =>
            c.Alive(Drift(height * 0.03, 5), ((fromX + toX) / 2, y), () =>
                c.Fill(All(Steps((int)((toX - fromX) / (width * 1.3))).Select(share =>
            {
                Point root = (double.Lerp(fromX, toX, share), y + height * 0.4);
                return Sliver(root, root + (c.Dice.Within(height * 0.4), -height * c.Dice.Between(0.8, 1.4)), width,
                    c.Dice.Within(height * 0.1));
            })), paint));

        /// <summary>A mass of leaves or blossom that fills a shape, lit from the upper left: a tree's crown, a bush, a hedge.</summary>
        public void Thicket(Shape shape, Ramp ramp, double leaf = 14)
        {
            c.Fill(shape, ramp.At(0.1));
            var leaves = c.Dice.Scatter(shape, leaf * 0.46).ToLookup(at =>
            {
                var open = Enumerable.Range(1, 3).Count(step => !shape.Contains(at - new Point(0.6, 0.9) * (leaf * step)));
                return Math.Clamp((int)(open * 0.9 + c.Dice.Between(0, 2.2)), 0, 4);
            });
            for (var light = 0; light < 5; light++)
            {
                var strokes = leaves[light].Select(at =>
                    (At: at, Half: Point.Polar(c.Dice.Between(10, 170), leaf * c.Dice.Between(0.4, 0.6))));
                c.Fill(All(strokes.Select(one => Sliver(one.At - one.Half, one.At + one.Half, leaf * 0.55))), ramp.At(0.18 + 0.15 * light));
            }
        }

        /// <summary>A tree that stands on a point, with a crown of several masses.</summary>
        public void Tree(double x, double y, double height, Ramp leaves, Colour bark) => c.At(x, y, () =>
        {
            Point[] masses = [.. Points("-52,-128 54,-134 -28,-166 26,-172 0,-136")
                .Select(at => at + (c.Dice.Within(8), c.Dice.Within(8)))];
            c.Fill(Taper("0,4 -3,-40 2,-80", 22, 13, 11), bark);
            foreach (var mass in masses) c.Fill(Taper(Curve([(1, -66), (mass.X * 0.55, -102), mass]), 9, 3), bark);
            foreach (var mass in masses) c.Thicket(Ellipse(mass.X, mass.Y, 40, 26), leaves, 11);
        }, height / 200);

        /// <summary>A fir that stands on a point; the ramp's tint lies on its boughs like snow.</summary>
        public void Fir(double x, double y, double height, Ramp ramp) => c.At(x, y, () =>
        {
            c.Fill(Box(0, -6, 7, 16), ramp.Ink);
            for (var tier = 0; tier < 6; tier++)
            {
                var bough = Mirrored("0,-34! 12,-14 32,0! 19,-1! 16,5! 7,1! 0,6!").Scale(1 - tier * 0.135, 1 - tier * 0.07)
                    .Move(0, -12 - tier * 13.4);
                c.Fill(bough, Across(ramp.Mid, ramp.At(0.16)));
                c.Fill(bough - bough.Move(3, 3.4), ramp.Tint.Alpha(0.8));
            }
        }, height / 100);

        /// <summary>A palm's or a fern's leaf along a line.</summary>
        public void Frond(Shape line, double width, Ramp ramp)
        {
            var ribs = line.Along((int)(line.Length / (width * 0.13))).ToArray();
            foreach (var (side, tone) in new[] { (1, 0.34), (-1, 0.56) })
            {
                c.Fill(All(ribs.Select((on, index) => Sliver(
                    on.At,
                    on.At + Point.Polar(on.Angle + 52 * side, width * Blend([0.3, 0.62, 0.56, 0.24], (double)index / ribs.Length))
                        + (0, width * 0.12),
                    width * 0.13))), ramp.At(tone));
            }
            c.Fill(Taper(line, width * 0.07, 0), ramp.At(0.72));
        }
    }
}
