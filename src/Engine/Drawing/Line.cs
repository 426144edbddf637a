using System.Numerics;

namespace Engine;

/// <summary>A line through points, in the node's colour.</summary>
public class Line : Node
{
    private const float LongestMiter = 3;

    public Line() { }

    public Line(params Vector2[] points) => Points.AddRange(points);

    /// <summary>Counted from the node's point.</summary>
    public List<Vector2> Points { get; } = [];

    public float Thickness { get; set; } = 2;

    /// <summary>Joins the last point to the first.</summary>
    public bool Closed { get; set; }

    /// <summary>Adds its light to what lies below.</summary>
    public bool Additive { get; set; }

    protected override void OnDraw(Painter painter)
    {
        var count = Points.Count;
        if (count < 2) return;
        painter.Additive = Additive;
        var patch = App.Pictures.Blank.Patches[0];
        // On the white block: solid in its middle, and one pixel that fades into the empty ring around it.
        var texel = 1f / patch.Page.Size;
        float solid = patch.Source.Middle.X, edge = patch.Source.Low.X - 0.5f * texel, empty = edge - texel;
        var pixel = 1 / (painter.PixelsPerUnit * painter.ScaleY);
        float inner = Math.Max(Thickness - pixel, 0) / 2, outer = inner + pixel;
        ReadOnlySpan<(float From, float To, float SourceFrom, float SourceTo)> strips =
        [
            (-inner, inner, solid, solid), (inner, outer, edge, empty), (-outer, -inner, empty, edge),
        ];
        ReadOnlySpan<Color> colors = [Color.White, Color.White, Color.White, Color.White];
        Span<Vector2> corners = stackalloc Vector2[4];
        Span<Vector2> sources = stackalloc Vector2[4];
        var startSide = Side(0);
        for (var i = 0; i < (Closed ? count : count - 1); i++)
        {
            Vector2 start = Points[i], end = Points[(i + 1) % count], endSide = Side((i + 1) % count);
            foreach (var (from, to, sourceFrom, sourceTo) in strips)
            {
                corners[0] = start + startSide * from;
                corners[1] = end + endSide * from;
                corners[2] = end + endSide * to;
                corners[3] = start + startSide * to;
                sources[0] = sources[1] = new(sourceFrom, patch.Source.Middle.Y);
                sources[2] = sources[3] = new(sourceTo, patch.Source.Middle.Y);
                painter.Corners(patch.Page, corners, sources, colors);
            }
            startSide = endSide;
        }
    }

    // The way from a point to the line's edge for a half thickness of 1; longer at corners, so that both parts meet.
    private Vector2 Side(int index)
    {
        var count = Points.Count;
        var point = Points[index];
        var before = index > 0 ? Points[index - 1] : Closed ? Points[^1] : point;
        var after = index + 1 < count ? Points[index + 1] : Closed ? Points[0] : point;
        var first = Across(before, point);
        var second = Across(point, after);
        if (first == default) return second;
        if (second == default) return first;
        var side = (first + second) / Math.Max(1 + Vector2.Dot(first, second), 0.01f);
        return side.Length() > LongestMiter ? Vector2.Normalize(side) * LongestMiter : side;
    }

    private static Vector2 Across(Vector2 from, Vector2 to)
    {
        var way = to - from;
        return way == default ? default : new Vector2(-way.Y, way.X) / way.Length();
    }
}
