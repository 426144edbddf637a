using System.Numerics;

namespace Work.Art;

/// <summary>
/// A flat shape given a body: which way its surface faces at every place. It is blown up like a cushion, or lies flat
/// with a round or a cut edge. Light on that surface is what makes a plain outline look like a thing.
/// </summary>
internal sealed class Relief
{
    // The surface is continued so many cells beyond the outline, so that softening doesn't fade its edge.
    private const int Margin = 6;
    private const double MostCells = 500_000;

    private readonly Field cover;
    private readonly Vector3[] facing;

    /// <param name="shape">In the picture's own units.</param>
    /// <param name="bevel">How far the edge slopes; 0 for a cushion.</param>
    /// <param name="cut">The slope is straight and meets in ridges.</param>
    /// <param name="depth">1 is as round as a ball.</param>
    /// <param name="folds">Lines along which a cushion is pulled in.</param>
    /// <param name="finest">The smallest cell of its grid.</param>
    public Relief(Shape shape, double bevel, bool cut, double depth, Shape? folds, double finest)
    {
        var lines = shape.Lines(Math.Max(shape.Width, shape.Height) / 300, closed: true);
        Thickness = MeasureThickness(shape, lines);
        var cell = Math.Min(Thickness / (folds == null ? 15 : 24), bevel > 0 ? bevel / 4 : double.MaxValue);
        cell = Math.Max(Math.Max(cell, finest), Math.Sqrt(shape.Width * shape.Height / MostCells));
        Softness = cell * (cut ? 0.55 : bevel > 0 ? 0.8 : 1.15);
        cover = Field.Over(shape, cell, Margin + 1).Covered(shape);
        int[] inside = [.. Enumerable.Range(0, cover.Values.Length).Where(index => cover.Values[index] > 0.5)];
        facing = new Vector3[cover.Values.Length];
        if (cut) Cut(inside, shape.Lines(cell, closed: true), bevel > 0 ? bevel : double.MaxValue, depth);
        else Inflate(inside, bevel / cell, depth, folds);
        for (var ring = 0; ring < Margin; ring++) Spread(all: ring < (cut ? 1 : 2));
    }

    /// <summary>A disc's radius, a strip's width.</summary>
    public double Thickness { get; }

    /// <summary>The blur that melts the steps between tones.</summary>
    public double Softness { get; }

    /// <summary>A value for every place, from the way the surface faces there.</summary>
    public Field Lit(Func<Vector3, double> light) => cover.Map(index => facing[index] == default ? Field.Nothing : light(facing[index]));

    private static double MeasureThickness(Shape shape, List<Point[]> lines)
    {
        var coarse = Field.Over(shape, Math.Max(shape.Width, shape.Height) / 120, 1).Covered(shape);
        var around = lines.Sum(line => line.Zip(line.Skip(1), (from, to) => (to - from).Length).Sum());
        return 2 * coarse.Values.Sum() * coarse.Cell * coarse.Cell / around;
    }

    // A membrane under even pressure; the root of its height is a ball over a disc and a tube over a strip.
    private void Inflate(int[] inside, double bevel, double depth, Shape? folds)
    {
        var width = cover.Width;
        var height = new float[facing.Length];
        var held = bevel > 0 ? (float)(4.8 / (bevel * bevel)) : 0;
        var pulled = folds == null ? null : cover.Covered(Kit.All(folds.Lines(cover.Cell * 4).Select(line =>
            Kit.Taper(Kit.Curve(line), 0, cover.Cell * 1.6, 0))));
        float[] stiffness = [.. inside.Select(index =>
            4 + held + 2 * (1 - cover.Values[index]) / (cover.Values[index] - 0.4f) + 0.7f * MathF.Pow(pulled?.Values[index] ?? 0, 2))];
        for (var round = 0; round < 160; round++)
        {
            for (var at = 0; at < inside.Length; at++)
            {
                var index = inside[at];
                var calm = (height[index - 1] + height[index + 1] + height[index - width] + height[index + width] + 1) / stiffness[at];
                height[index] += 1.86f * (calm - height[index]);
            }
        }
        foreach (var index in inside)
        {
            var slope = new Vector2(height[index - 1] - height[index + 1], height[index - width] - height[index + width]);
            facing[index] = Vector3.Normalize(new(slope * (float)(0.45 * depth), MathF.Sqrt(Math.Max(height[index], 0.01f))));
        }
    }

    private void Cut(int[] inside, List<Point[]> lines, double bevel, double depth)
    {
        var sides = lines.SelectMany(line => line.Zip(line.Skip(1), (from, to) => (At: from.Toward(to, 0.5), Out: (to - from).Unit.Across)))
            .ToArray();
        foreach (var index in inside)
        {
            var place = cover.Place(index);
            var nearest = 0;
            var least = double.MaxValue;
            for (var side = 0; side < sides.Length; side++)
            {
                double x = sides[side].At.X - place.X, y = sides[side].At.Y - place.Y;
                if (x * x + y * y < least)
                {
                    nearest = side;
                    least = x * x + y * y;
                }
            }
            Point step = sides[nearest].At - place, outward = sides[nearest].Out;
            var slope = depth * 0.85 * Math.Clamp((bevel - Math.Sqrt(least)) / cover.Cell + 0.5, 0, 1);
            outward *= slope * Math.Sign(step.X * outward.X + step.Y * outward.Y);
            facing[index] = Vector3.Normalize(new((float)outward.X, (float)outward.Y, 1));
        }
    }

    // Empty cells take the mean of their neighbours; when all do, the grid's steps are smoothed as well.
    private void Spread(bool all)
    {
        var before = (Vector3[])facing.Clone();
        var width = cover.Width;
        for (var index = width; index < facing.Length - width; index++)
        {
            if (!all && before[index] != default) continue;
            var sum = before[index] * 2 + before[index - 1] + before[index + 1] + before[index - width] + before[index + width];
            if (sum != default) facing[index] = Vector3.Normalize(sum);
        }
    }
}
