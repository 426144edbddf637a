using System.Text;
using SkiaSharp;

namespace Work.Art;

/// <summary>An outline or a line that never changes: every operation gives a new one. SVG path data as text is one.</summary>
public sealed class Shape
{
    // Skia flattens strokes for whole pixels; a unit here may become many.
    private const float Fineness = 8;

    private readonly SKRect bounds;

    internal Shape(SKPath path)
    {
        Path = path;
        bounds = path.TightBounds;
    }

    public static Shape Empty { get; } = new(new SKPath());

    public double Left => bounds.Left;
    public double Top => bounds.Top;
    public double Right => bounds.Right;
    public double Bottom => bounds.Bottom;
    public double Width => bounds.Width;
    public double Height => bounds.Height;
    public Point Middle => (bounds.MidX, bounds.MidY);
    public bool IsEmpty => Path.IsEmpty;

    /// <summary>How long its first line is.</summary>
    public double Length
    {
        get
        {
            using var measure = new SKPathMeasure(Path, false, Fineness);
            return measure.Length;
        }
    }

    internal SKPath Path { get; }

    public static implicit operator Shape(string data) =>
        new(SKPath.ParseSvgPathData(data) ?? throw new UsageError($"This is no path data: \"{data}\". Lists of points go into Smooth(…)."));

    /// <summary>Both as one outline.</summary>
    public static Shape operator +(Shape a, Shape b) => a.Combine(b, SKPathOp.Union) ?? a.With(b);

    /// <summary>The first without the second.</summary>
    public static Shape operator -(Shape a, Shape b) => a.Combine(b, SKPathOp.Difference) ?? a;

    /// <summary>What lies in both.</summary>
    public static Shape operator &(Shape a, Shape b) => a.Combine(b, SKPathOp.Intersect) ?? Empty;

    /// <summary>Both side by side, not merged: for lines, and for outlines that don't touch.</summary>
    public Shape With(Shape other) => Kit.All([this, other]);

    /// <summary>The outline along this line, straight on to another, along that and back to the start.</summary>
    public Shape Then(Shape other) => Kit.Build(path =>
    {
        path.AddPath(Path);
        path.AddPath(other.Path, SKPathAddMode.Extend);
        path.Close();
    });

    /// <summary>A line from its end to its start.</summary>
    public Shape Backwards() => Kit.Build(path => path.ReverseAddPath(Path));

    public Shape Move(double x, double y) => Transform(SKMatrix.CreateTranslation((float)x, (float)y));

    public Shape Move(Point step) => Move(step.X, step.Y);

    /// <summary>Turned clockwise about a point, by default the origin.</summary>
    public Shape Turn(double degrees, Point about = default) =>
        Transform(SKMatrix.CreateRotationDegrees((float)degrees, (float)about.X, (float)about.Y));

    public Shape Scale(double factor, Point about = default) => Scale(factor, factor, about);

    public Shape Scale(double x, double y, Point about = default) =>
        Transform(SKMatrix.CreateScale((float)x, (float)y, (float)about.X, (float)about.Y));

    /// <summary>Its mirror image on the other side of x = 0.</summary>
    public Shape Flip() => Scale(-1, 1);

    /// <summary>An outline together with its mirror image.</summary>
    public Shape Both() => this + Flip();

    /// <summary>So many copies of an outline round the origin, as one.</summary>
    public Shape Around(int count) => Kit.Union(Enumerable.Range(0, count).Select(index => Turn(360.0 * index / count)));

    /// <summary>Made smaller, if need be, to fit a box round its own middle.</summary>
    public Shape Fit(double width, double height) => Scale(Math.Min(1, Math.Min(width / Width, height / Height)), Middle);

    /// <summary>The area that a pen of this width covers along it.</summary>
    public Shape Stroke(double width)
    {
        using var pen = new SKPaint
        {
            IsStroke = true,
            StrokeWidth = (float)width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        var covered = pen.GetFillPath(Path, Fineness) ?? new SKPath();
        return new(covered.Simplify() ?? covered);
    }

    /// <summary>Larger by so much on every side; smaller below 0.</summary>
    public Shape Grow(double by) => by >= 0 ? this + Stroke(2 * by) : this - Stroke(-2 * by);

    /// <summary>With its outer corners rounded.</summary>
    public Shape Rounded(double radius) => Grow(-radius).Grow(radius);

    /// <summary>Bent to an arch round a point this far below the origin; below 0, to a bowl.</summary>
    public Shape Arched(double radius) =>
        Warp(point => Point.Polar(-90 + double.RadiansToDegrees(point.X / radius), radius - point.Y) + (0, radius));

    /// <summary>With every point of its outlines moved by a rule.</summary>
    public Shape Warp(Func<Point, Point> rule) =>
        Kit.Polygons(Lines(0.3).Select(line => Field.Thin([.. line.Select(point => (rule(point), 0.06))])), Path.FillType);

    public bool Contains(Point point) => Path.Contains((float)point.X, (float)point.Y);

    /// <summary>The place at a share of its first line, and the direction there in degrees.</summary>
    public (Point At, double Angle) On(double share)
    {
        using var measure = new SKPathMeasure(Path, false, Fineness);
        measure.GetPositionAndTangent((float)(share * measure.Length), out var at, out var direction);
        return (at, ((Point)direction).Angle);
    }

    /// <summary>So many places at even steps along its first line, half a step from the ends.</summary>
    public IEnumerable<(Point At, double Angle)> Along(int count) => Enumerable.Range(0, count).Select(index => On((index + 0.5) / count));

    /// <summary>Its lines as points at most a step apart, from end to end.</summary>
    internal List<Point[]> Lines(double step, bool closed = false)
    {
        var lines = new List<Point[]>();
        using var measure = new SKPathMeasure(Path, closed, Fineness);
        do
        {
            var count = (int)Math.Max(4, Math.Ceiling(measure.Length / step));
            if (measure.Length == 0) continue;
            lines.Add([.. Enumerable.Range(0, count + 1).Select(index => (Point)measure.GetPosition(measure.Length * index / count))]);
        }
        while (measure.NextContour());
        return lines;
    }

    /// <summary>As straight steps that stray from it by no more than some units.</summary>
    internal Shape Straightened(double slack) => Kit.Build(path =>
    {
        foreach (var line in Lines(slack * 5))
            path.AddPoly(Field.Thin([.. line.Select(point => (point, slack))]).Select(point => point.Skia).ToArray(), close: false);
    });

    internal Shape Transform(SKMatrix matrix)
    {
        if (matrix.IsIdentity) return this;
        var copy = new SKPath(Path);
        copy.Transform(matrix);
        return new(copy);
    }

    /// <summary>As SVG path data.</summary>
    public override string ToString()
    {
        var data = new StringBuilder();
        var digits = Math.Max(Width, Height) < 12 ? 2 : 1;
        var points = new SKPoint[4];
        var before = ' ';
        Point pen = default, first = default;
        Point Round(Point point) => (Math.Round(point.X, digits), Math.Round(point.Y, digits));
        using var walk = Path.CreateRawIterator();
        for (var verb = walk.Next(points); verb != SKPathVerb.Done; verb = walk.Next(points))
        {
            if (verb == SKPathVerb.Conic)
            {
                var pull = 4 * walk.ConicWeight() / (3 + 3 * walk.ConicWeight());
                Point start = points[0], control = points[1], end = points[2];
                points[1] = start.Toward(control, pull).Skia;
                points[2] = end.Toward(control, pull).Skia;
                points[3] = end.Skia;
            }
            var (letter, used) = verb switch
            {
                SKPathVerb.Move => ('m', points[..1]),
                SKPathVerb.Line => ('l', points[1..2]),
                SKPathVerb.Quad => ('q', points[1..3]),
                SKPathVerb.Close => ('z', []),
                _ => ('c', points[1..4]),
            };
            // Steps from the pen are about half as long in a file as places.
            var steps = used.Select(point => Round(point) - pen);
            if (letter != before || letter is 'm' or 'z') data.Append(before = letter);
            else data.Append(' ');
            data.AppendJoin(' ', steps.Select(step => $"{Kit.Number(step.X, digits)} {Kit.Number(step.Y, digits)}"));
            pen = used is [.., var last] ? Round(last) : first;
            if (verb == SKPathVerb.Move) first = pen;
        }
        return data.Replace(" -", "-").ToString();
    }

    // Skia gives up on some outlines that nearly coincide; a hair's step apart it doesn't.
    private Shape? Combine(Shape other, SKPathOp how) =>
        (Path.Op(other.Path, how) ?? Path.Op(other.Move(0.013, 0.017).Path, how)) is { } path ? new(path) : null;
}
