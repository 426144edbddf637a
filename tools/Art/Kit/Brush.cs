using static Work.Art.Kit;

namespace Work.Art;

/// <summary>How a coat grows.</summary>
/// <param name="Face">It grows away from this point, and is finest near it.</param>
/// <param name="Length">Of one tuft: 5 for a horse, 9 for a wolf, 16 for a mane.</param>
/// <param name="Width">Of one tuft at its root.</param>
/// <param name="Flow">Pairs of root and tip that show where it runs otherwise: "0,-30 0,-50  30,10 44,30".</param>
public sealed record Coat(Point Face, double Length = 8, double Width = 2.4, string Flow = "")
{
    /// <summary>How much neighbouring tufts differ in lightness.</summary>
    public double Roughness { get; init; } = 0.09;

    /// <summary>Blunt feathers with a shaft in place of pointed tufts.</summary>
    public bool Feathered { get; init; }
}

/// <summary>What is painted stroke by stroke: fur, feathers, hair.</summary>
public static class Brush
{
    extension(Canvas c)
    {
        /// <summary>
        /// Draws the planes of an animal and covers them with tufts, each in the colour below its root. Eyes and nose come after.
        /// </summary>
        public void Fur(Coat coat, Action planes)
        {
            var colourAt = c.Sampled(() => c.WithoutEdges(planes));
            var flow = Points(coat.Flow).Chunk(2).ToArray();
            var reach = Math.Max(c.View.Width, c.View.Height) / c.Unit;
            var gap = Math.Sqrt(coat.Length * coat.Width) * (coat.Feathered ? 0.74 : 0.86);
            var roots = c.Dice.Scatter(Circle(coat.Face, reach), gap).Where(root => colourAt(root).A > 0.9).ToArray();
            var farthest = roots.Select(root => (root - coat.Face).Length).DefaultIfEmpty().Max();
            foreach (var root in roots.OrderByDescending(root => (root - coat.Face).Length))
            {
                var size = (0.45 + Math.Min(0.75, (root - coat.Face).Length / farthest)) * c.Dice.Between(0.8, 1.2);
                var heading = Point.Polar(Heading(root, coat.Face, flow).Angle + c.Dice.Within(9));
                var colour = colourAt(root).Alpha(1).Times(1 + c.Dice.Within(coat.Roughness));
                if (coat.Feathered) Plume(c, root, heading * coat.Length * size, coat.Width * size, colour);
                else c.Fill(Sliver(root - heading * coat.Length * size * 0.3, root + heading * coat.Length * size, coat.Width * size,
                    c.Dice.Within(coat.Length * 0.09)), colour);
            }
        }

        /// <summary>
        /// A lock of hair, a mane or a beard between two edges, each a list of points from the root to the tip.
        /// Rings of light lie across it at some shares of its length.
        /// </summary>
        public Shape Lock(string oneEdge, string otherEdge, Ramp ramp, params double[] rings) =>
            c.Lock(Curve(oneEdge), Curve(otherEdge), ramp, rings);

        public Shape Lock(Shape oneEdge, Shape otherEdge, Ramp ramp, params double[] rings)
        {
            var count = Math.Clamp((int)(oneEdge.Length / Math.Max(16, 14 * c.Finest / c.Unit)), 6, 20);
            Point[] one = [.. Steps(count).Select(share => oneEdge.On(share).At)],
                other = [.. Steps(count).Select(share => otherEdge.On(share).At)];
            Shape Strand(double across) => Curve(one.Zip(other, (a, b) => a.Toward(b, across)));
            var outline = oneEdge.Then(otherEdge.Backwards());
            var width = one.Zip(other, (a, b) => (a - b).Length).Max();
            c.Solid(outline, Matte(ramp) with { Edge = 0.5, Depth = 0.8, Rim = 0.3, Casts = 0.35 }).Inside(() =>
            {
                var strands = Math.Max(3, (int)(width / Math.Max(3.2, 3 * c.Finest / c.Unit)));
                foreach (var index in Enumerable.Range(0, strands))
                {
                    var strand = Strand((index + c.Dice.Next()) / strands);
                    var dark = index % 2 == 1;
                    c.Line(strand, (dark ? ramp.Ink : ramp.At(0.76))
                        .Alpha(c.Dice.Between(0.14, 0.4)), c.Dice.Between(0.5, dark ? 1.2 : 1.7));
                }
                foreach (var ring in rings)
                {
                    var half = Math.Min(0.16, 17 / oneEdge.Length);
                    Shape Gleams(int many, double length, double thickness) => All(Steps(many).Select(across =>
                    {
                        var strand = Strand(0.08 + 0.84 * across + c.Dice.Within(0.3 / many));
                        double middle = ring + c.Dice.Within(half * 0.4), reach = half * length * c.Dice.Between(0.5, 1.2);
                        Point from = strand.On(middle - reach).At, to = strand.On(middle + reach).At;
                        Point bulge = strand.On(middle).At - from.Toward(to, 0.5), side = (to - from).Unit.Across;
                        return Sliver(from, to, thickness * c.Dice.Between(0.6, 1.3), bulge.X * side.X + bulge.Y * side.Y);
                    }));
                    c.Soft(Gleams(strands, 1.3, 3.4), ramp.At(0.86).Alpha(0.7), 1.6);
                    c.Fill(Gleams(strands, 0.8, 1.1), ramp.At(0.92).Alpha(0.7));
                }
            });
            return outline;
        }

        /// <summary>A lock along one line, with widths from its root to its tip: curls, tails, tassels, the flames of a mane.</summary>
        public Shape Tress(Shape line, double[] widths, Ramp ramp, params double[] rings)
        {
            Shape Side(int side) => Curve(Steps(12).Select(share =>
                line.On(share).At + Point.Polar(line.On(share).Angle + 90 * side, Blend(widths, share) / 2)));
            return c.Lock(Side(-1), Side(1), ramp, rings);
        }

        /// <summary>One long feather from its quill to its tip, with barbs and, if wanted, a tip of another colour.</summary>
        public void Feather(Point quill, Point tip, double width, Ramp ramp, Ramp? end = null, double bend = 0)
        {
            var shaft = Curve([quill, quill.Toward(tip, 0.5) + (tip - quill).Unit.Across * bend, tip]);
            var vane = c.Solid(Taper(shaft, width * 0.2, width * 0.8, width, width * 0.85, 0),
                Matte(ramp) with { Depth = 0.6, Edge = 0.7 });
            if (end != null) vane.Mark(Circle(tip, shaft.Length * 0.32), end, width * 0.14);
            var barbs = shaft.Along(Math.Max(3, (int)(shaft.Length / 5))).SelectMany(on =>
                new[] { -38, 38 }.Select(side => Segment(on.At, on.At + Point.Polar(on.Angle + side, width))));
            vane.Inside(() => c.Line(All(barbs), ramp.At(0.15).Alpha(0.3), 0.5));
            c.Fill(Taper(shaft, width * 0.12, 0), ramp.Tint);
        }

        /// <summary>A wing: rows of feathers that fan out from the bone's line, from one angle at its root to another at its end.</summary>
        public void Wing(Shape bone, double fromAngle, double toAngle, double length, Ramp ramp, Ramp? ends = null)
        {
            var count = Math.Max(5, (int)(bone.Length / (length * 0.14)));
            foreach (var (row, tone) in new[] { (1, -0.08), (0.62, 0), (0.34, 0.08) })
            {
                foreach (var share in Steps(count))
                {
                    var root = bone.On(share).At;
                    var reach = Point.Polar(double.Lerp(fromAngle, toAngle, share), length * row * (0.62 + 0.38 * share));
                    c.Feather(root, root + reach, length * (0.15 + 0.08 * row), ramp.Shifted(tone), row == 1 ? ends : null);
                }
            }
            c.Solid(Taper(bone, length * 0.2, length * 0.16, length * 0.05), Matte(ramp.Shifted(0.08)).Edged(0.7));
        }
    }

    private static Point Heading(Point root, Point face, Point[][] flow)
    {
        var sum = ((root - face).Unit + (0, 0.3)) * (1 / 40_000.0);
        foreach (var pair in flow) sum += (pair[^1] - pair[0]).Unit * (1 / Math.Pow((root - pair[0]).Length + 3, 3));
        return sum;
    }

    private static void Plume(Canvas c, Point root, Point reach, double width, Colour colour)
    {
        Point side = reach.Unit.Across * (width / 2), back = root - reach * 0.3;
        var plume = Smooth([back, root + reach * 0.4 + side, root + reach, root + reach * 0.4 - side]);
        c.Fill(plume.Move(reach.Unit * 0.9), colour.Mix(Ramp.Of(colour).At(0.15), 0.55).Alpha(0.7));
        c.Fill(plume, colour);
        c.Fill(Sliver(root, root + reach * 0.85, width * 0.12), colour.Mix(Colour.White, 0.3));
    }
}
