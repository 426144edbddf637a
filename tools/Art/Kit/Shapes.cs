using System.Globalization;
using SkiaSharp;

namespace Work.Art;

/// <summary>The words that drawings are written in: shapes, ramps, paints, materials. Write "using static Work.Art.Kit;".</summary>
public static partial class Kit
{
    /// <summary>A round outline through points: "0,-40 30,-20 36,10! 0,44". A "!" makes a corner.</summary>
    public static Shape Smooth(string points) => Through(Read(points), closed: true);

    /// <summary>A round line through points, written as for <see cref="Smooth(string)"/>.</summary>
    public static Shape Curve(string points) => Through(Read(points), closed: false);

    public static Shape Smooth(IEnumerable<Point> points) => Through([.. points.Select(point => (point, false))], closed: true);

    public static Shape Curve(IEnumerable<Point> points) => Through([.. points.Select(point => (point, false))], closed: false);

    /// <summary>A round outline from its right half, given from the top of the axis to its foot.</summary>
    public static Shape Mirrored(string half)
    {
        var right = Read(half);
        var left = right.Where(knot => knot.At.X != 0).Select(knot => (new Point(-knot.At.X, knot.At.Y), knot.Corner)).Reverse();
        return Through([.. right, .. left], closed: true);
    }

    /// <summary>An outline of straight sides.</summary>
    public static Shape Polygon(string points) => Polygon(Points(points));

    public static Shape Polygon(IEnumerable<Point> points) => Polygons([points], SKPathFillType.Winding);

    public static Shape Segment(Point from, Point to) => Through([(from, true), (to, true)], closed: false);

    public static Shape Circle(double x, double y, double radius) => Ellipse(x, y, radius, radius);

    public static Shape Circle(Point middle, double radius) => Circle(middle.X, middle.Y, radius);

    public static Shape Ellipse(double x, double y, double radiusX, double radiusY) =>
        Build(path => path.AddOval(Rect(x, y, 2 * radiusX, 2 * radiusY)));

    /// <summary>A rectangle round its middle x, y.</summary>
    public static Shape Box(double x, double y, double width, double height, double corner = 0) =>
        Build(path => path.AddRoundRect(Rect(x, y, width, height), (float)corner, (float)corner));

    /// <summary>A piece of a circle's line, clockwise; 0 degrees is right, -90 the top.</summary>
    public static Shape Arc(double x, double y, double radius, double from, double to) =>
        Build(path => path.AddArc(Rect(x, y, 2 * radius, 2 * radius), (float)from, (float)(to - from)));

    /// <summary>A star with a tip at the top.</summary>
    public static Shape Star(double x, double y, double outer, double inner, int tips = 5) =>
        Polygon(Enumerable.Range(0, 2 * tips)
            .Select(index => Point.Polar(-90 + 180.0 * index / tips, index % 2 == 0 ? outer : inner) + (x, y)));

    /// <summary>A regular polygon with a corner at the top.</summary>
    public static Shape Regular(double x, double y, double radius, int corners) =>
        Polygon(Enumerable.Range(0, corners).Select(index => Point.Polar(-90 + 360.0 * index / corners, radius) + (x, y)));

    public static Shape Heart(double x, double y, double radius) =>
        Mirrored("0,-5! 4,-8.6 8.8,-7.4 10,-2 6.4,4 0,9.6!").Scale(radius / 10).Move(x, y);

    /// <summary>A line that winds inwards, clockwise from the right.</summary>
    public static Shape Spiral(double x, double y, double radius, double turns = 1.5) =>
        Curve(Steps((int)(turns * 10) + 2).Select(share => Point.Polar(share * turns * 360, radius * (1 - 0.88 * share)) + (x, y)));

    /// <summary>A pointed leaf, petal or flame from its root to its tip, bent sideways by so many units.</summary>
    public static Shape Leaf(Point root, Point tip, double width, double bend = 0) =>
        Taper(Curve([root, root.Toward(tip, 0.5) + (tip - root).Unit.Across * bend, tip]), 0, width * 0.85, width, width * 0.62, 0);

    /// <summary>A limb, horn, tail or brush stroke: a curve through points, with widths spread from its start to its end.</summary>
    public static Shape Taper(string points, params double[] widths) => Taper(Curve(points), widths);

    public static Shape Taper(Shape line, params double[] widths)
    {
        var spine = Steps(Math.Clamp((int)(line.Length / 6), 8, 28)).Select(share => (On: line.On(share), Half: Blend(widths, share) / 2))
            .ToArray();
        IEnumerable<(Point, bool)> Side(int side) =>
            spine[1..^1].Select(rib => (rib.On.At + Point.Polar(rib.On.Angle + 90 * side, rib.Half), false));
        (Point, bool)[] End(int index, double from) => spine[index].Half < 0.2
            ? [(spine[index].On.At, true)]
            : [.. Steps(5).Select(share =>
                (spine[index].On.At + Point.Polar(spine[index].On.Angle + from + 180 * share, spine[index].Half), false))];
        return Through([.. End(0, 90), .. Side(-1), .. End(spine.Length - 1, -90), .. Side(1).Reverse()], closed: true);
    }

    /// <summary>Many outlines merged into one.</summary>
    public static Shape Union(IEnumerable<Shape> shapes) => shapes.Aggregate(Shape.Empty, (all, shape) => all + shape);

    /// <summary>Many lines, or outlines that don't touch, side by side.</summary>
    public static Shape All(params IEnumerable<Shape> shapes) => Build(path =>
    {
        foreach (var shape in shapes) path.AddPath(shape.Path);
    });

    /// <summary>Several round lines, parted by "|": "0,0 9,4 20,0 | 0,9 9,13 20,9".</summary>
    public static Shape Curves(string lines) => All(lines.Split('|').Select(Curve));

    /// <summary>So many shares from 0 to 1, both ends included.</summary>
    public static IEnumerable<double> Steps(int count) => Enumerable.Range(0, count).Select(index => index / Math.Max(1.0, count - 1));

    public static Point[] Points(string points) => [.. Read(points).Select(knot => knot.At)];

    /// <summary>The value at a share of a smooth curve through evenly spread values.</summary>
    internal static double Blend(double[] values, double share)
    {
        if (values.Length == 1) return values[0];
        var place = Math.Clamp(share, 0, 1) * (values.Length - 1);
        var index = Math.Min((int)place, values.Length - 2);
        double b = values[index], c = values[index + 1], t = place - index;
        double a = index > 0 ? values[index - 1] : 2 * b - c, d = index + 2 < values.Length ? values[index + 2] : 2 * c - b;
        return Math.Max(0, b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a))));
    }

    internal static string Number(double value, int digits = 2) => (Math.Round(value, digits) + 0.0).ToString(CultureInfo.InvariantCulture);

    internal static Shape Polygons(IEnumerable<IEnumerable<Point>> outlines, SKPathFillType rule) => Build(path =>
    {
        path.FillType = rule;
        foreach (var outline in outlines) path.AddPoly(outline.Select(point => point.Skia).ToArray());
    });

    private static SKRect Rect(double x, double y, double width, double height) =>
        SKRect.Create((float)(x - width / 2), (float)(y - height / 2), (float)width, (float)height);

    internal static Shape Build(Action<SKPathBuilder> add)
    {
        using var builder = new SKPathBuilder();
        add(builder);
        return new(builder.Detach());
    }

    private static (Point At, bool Corner)[] Read(string points) =>
    [
        .. points.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(word =>
            word.TrimEnd('!').Split(',') is [var x, var y] && double.TryParse(x, out var across) && double.TryParse(y, out var down)
                ? (new Point(across, down), word.EndsWith('!'))
                : throw new UsageError($"Expected a point like 12,-4 or 12,-4! but found \"{word}\" in \"{points}\".")),
    ];

    // Handles are a third of their own side long, so that near and far points can be mixed without loops.
    private static Shape Through((Point At, bool Corner)[] knots, bool closed) => Build(path =>
    {
        var count = knots.Length;
        Point Heading(int index)
        {
            if (knots[index].Corner || !closed && (index == 0 || index == count - 1)) return default;
            var here = knots[index].At;
            return ((here - knots[(index + count - 1) % count].At).Unit + (knots[(index + 1) % count].At - here).Unit).Unit;
        }
        path.MoveTo(knots[0].At.Skia);
        for (var index = 0; index < (closed ? count : count - 1); index++)
        {
            var next = (index + 1) % count;
            Point from = knots[index].At, to = knots[next].At, leaving = Heading(index), arriving = Heading(next);
            var reach = (to - from).Length * 0.35;
            Point first = from + leaving * reach, second = to - arriving * reach;
            if (leaving == default && arriving == default) path.LineTo(to.Skia);
            else if (leaving == default) path.CubicTo(from.Toward(second, 0.45).Skia, second.Skia, to.Skia);
            else path.CubicTo(first.Skia, (arriving == default ? to.Toward(first, 0.45) : second).Skia, to.Skia);
        }
        if (closed) path.Close();
    });
}
