using SkiaSharp;

namespace Work.Art;

/// <summary>Numbers on a grid over a part of a picture, and the lines along which they pass a level.</summary>
internal sealed class Field(Point origin, double cell, int width, int height)
{
    /// <summary>The value of a place that the field doesn't reach.</summary>
    public const double Nothing = -1;

    private const double Unseen = 1.8;

    public float[] Values { get; } = new float[width * height];
    public Point Origin => origin;
    public double Cell => cell;
    public int Width => width;
    public int Height => height;

    /// <summary>An empty grid over a shape's box and so many cells more on every side.</summary>
    public static Field Over(Shape shape, double cell, int margin) => new(
        (shape.Left - margin * cell, shape.Top - margin * cell),
        cell,
        (int)(shape.Width / cell) + 2 * margin + 2,
        (int)(shape.Height / cell) + 2 * margin + 2);

    /// <summary>The same grid with other values, by index.</summary>
    public Field Map(Func<int, double> value)
    {
        var mapped = new Field(origin, cell, width, height);
        for (var index = 0; index < Values.Length; index++) mapped.Values[index] = (float)value(index);
        return mapped;
    }

    public Point Place(int index) => origin + new Point(index % width, index / width) * cell;

    /// <summary>How much of each cell a shape covers.</summary>
    public Field Covered(Shape shape)
    {
        using var bitmap = new SKBitmap(width, height, SKColorType.Alpha8, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear();
        canvas.Translate(0.5f, 0.5f);
        canvas.DrawPath(shape.Move(origin * -1).Scale(1 / cell).Path, paint);
        var bytes = bitmap.Bytes;
        var stride = bitmap.RowBytes;
        return Map(index => bytes[index / width * stride + index % width] / 255.0);
    }

    /// <summary>The outlines of all that lies above a level, in cells; only inside a shape's box, if one is given.</summary>
    public List<List<Point>> Trace(double level, double tolerance, Shape? within = null)
    {
        int left = 0, top = 0, right = width - 1, bottom = height - 1;
        if (within != null)
        {
            const int margin = 7;
            (left, right) = (Math.Max(left, Column(within.Left) - margin), Math.Min(right, Column(within.Right) + margin));
            (top, bottom) = (Math.Max(top, Row(within.Top) - margin), Math.Min(bottom, Row(within.Bottom) + margin));
        }
        // The border counts as below every level, so that every line closes.
        double At(int x, int y) => (x <= left || y <= top || x >= right || y >= bottom ? Nothing : Values[y * width + x]) - level;

        // Each crossed side of a cell leads to the next one, with what is above the level always on the same hand.
        var next = new Dictionary<int, (int Side, Point At, double Slack)>();
        Span<double> corner = stackalloc double[4];
        for (var y = top; y < bottom; y++)
        {
            for (var x = left; x < right; x++)
            {
                corner[0] = At(x, y);
                corner[1] = At(x + 1, y);
                corner[2] = At(x + 1, y + 1);
                corner[3] = At(x, y + 1);
                for (var side = 0; side < 4; side++)
                {
                    if (corner[side] > 0 || corner[(side + 1) % 4] <= 0) continue;
                    var exit = (side + 1) % 4;
                    while (corner[(exit + 1) % 4] > 0) exit = (exit + 1) % 4;
                    var share = corner[side] / (corner[side] - corner[(side + 1) % 4]);
                    Point at = side switch
                    {
                        0 => (x + share, y),
                        1 => (x + 1, y + share),
                        2 => (x + 1 - share, y + 1),
                        _ =>
                        (x, y + 1 - share)
                    };
                    // Where the field simply ends, nobody sees the line.
                    next[Side(x, y, side)] = (Side(x, y, exit), at, corner[side] + level < Nothing + 0.01 ? Unseen : tolerance);
                }
            }
        }

        var outlines = new List<List<Point>>();
        foreach (var start in next.Keys.Order().ToList())
        {
            var outline = new List<(Point At, double Slack)>();
            for (var side = start; next.Remove(side, out var step); side = step.Side) outline.Add((step.At, step.Slack));
            if (outline.Count >= 6) outlines.Add(Thin(outline));
        }
        return outlines;
    }

    /// <summary>All that lies above a level, as a shape of the picture.</summary>
    public Shape Above(double level, double tolerance = 0.08) =>
        Kit.Polygons(Trace(level, tolerance).Select(outline => outline.Select(point => origin + point * cell)), SKPathFillType.Winding);

    /// <summary>Only the points without which a line would stray further from one than its slack.</summary>
    public static List<Point> Thin(List<(Point At, double Slack)> line)
    {
        List<Point> kept = [line[0].At];
        Thin(line, 0, line.Count - 1, kept);
        return kept;
    }

    private int Column(double x) => (int)((x - origin.X) / cell);

    private int Row(double y) => (int)((y - origin.Y) / cell);

    private int Side(int x, int y, int side) => 2 * ((y + (side == 2 ? 1 : 0)) * width + x + (side == 1 ? 1 : 0)) + side % 2;

    private static void Thin(List<(Point At, double Slack)> line, int first, int last, List<Point> kept)
    {
        var across = (line[last].At - line[first].At).Unit.Across;
        var farthest = -1;
        var most = 1.0;
        for (var index = first + 1; index < last; index++)
        {
            var step = line[index].At - line[first].At;
            var off = (across == default ? step.Length : Math.Abs(step.X * across.X + step.Y * across.Y)) / line[index].Slack;
            if (off > most)
            {
                farthest = index;
                most = off;
            }
        }
        if (farthest < 0)
        {
            kept.Add(line[last].At);
            return;
        }
        Thin(line, first, farthest, kept);
        Thin(line, farthest, last, kept);
    }
}
