using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of a drawn quad, as the graphics card reads it.</summary>
/// <remarks>Colours are premultiplied; alpha 0 adds light. A texture place raised by 2 shows the shape in plain colour.</remarks>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public float X, Y, U, V;
    public uint Color;
}

/// <summary>Quads that share a texture page and are drawn in one call.</summary>
public record struct Batch(Page Page, int FirstQuad, int Quads);

/// <summary>Collects the quads of one frame. Nodes draw in their own coordinates; place, colour and clipping are added here.</summary>
public sealed class Painter
{
    private Vertex[] vertices = new Vertex[4 * 4096];
    private readonly List<Batch> batches = [];
    private readonly List<Picture> lacking = [];
    private int count, hidden;
    private Matrix3x2 matrix;
    private Color tint;
    private Box clip;
    private bool upright;
    private float plain;
    private uint packedTint;
    private Vector2 middle;

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, count);

    public IReadOnlyList<Batch> Batches => batches;

    internal ReadOnlySpan<Batch> BatchSpan => CollectionsMarshal.AsSpan(batches);

    public int Quads => count / 4;

    /// <summary>The pictures that should be seen and have not arrived.</summary>
    internal ReadOnlySpan<Picture> Lacking => CollectionsMarshal.AsSpan(lacking)[hidden..];

    /// <summary>Every picture has arrived, also what is covered now.</summary>
    internal bool Whole => lacking.Count == 0;

    /// <summary>Something that also takes the presses hides the whole plane: what lies above it is all that the player sees.</summary>
    internal bool Covered { get; private set; }

    /// <summary>Some quad shows its shape in plain colour.</summary>
    internal bool HasPlain { get; private set; }

    /// <summary>Pixels of the window for one unit of the plane.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>From the drawing node's coordinates to the plane.</summary>
    public Matrix3x2 Matrix => matrix;

    /// <summary>The node's colour with all its parents'.</summary>
    public Color Tint => tint;

    /// <summary>Adds light instead of covering; back to normal with each node.</summary>
    public bool Additive { get; set; }

    /// <summary>Begins a frame.</summary>
    /// <param name="pixelsPerUnit">Pixels of the window for one unit.</param>
    /// <param name="middle">The pixel on which the plane's origin lies.</param>
    internal void Clear(float pixelsPerUnit, Vector2 middle)
    {
        PixelsPerUnit = pixelsPerUnit;
        this.middle = middle;
        lacking.Clear();
        Covered = false;
        Drop();
    }

    /// <summary>The node is about to paint a box without any transparency. If that hides the whole plane, nothing below is sent.</summary>
    internal void Cover(Box box, bool touchable)
    {
        // Half a pixel is forgiven: the plane's width is seldom a whole number.
        var corner = (middle - new Vector2(0.5f)) / PixelsPerUnit;
        if (!upright || Additive || tint.A < 1 || !box.Transform(matrix).Cut(clip).Contains(new Box(-corner, corner))) return;
        Drop();
        Covered |= touchable;
    }

    private void Drop()
    {
        count = 0;
        batches.Clear();
        hidden = lacking.Count;
        HasPlain = false;
    }

    /// <summary>Notes a picture that has not arrived, unless its box is cut off or lies beside the plane.</summary>
    internal void Lack(Picture picture, Box box)
    {
        var corner = middle / PixelsPerUnit;
        if (clip.Cut(new(-corner, corner)) is { Empty: false } room && room.Touches(box.Transform(matrix))) lacking.Add(picture);
    }

    internal void Begin(Node node)
    {
        matrix = node.World;
        tint = node.WorldTint;
        if (node.WorldFill == Fill.Black) tint = new(0, 0, 0, tint.A);
        plain = node.WorldFill == Fill.White ? 2 : 0;
        clip = node.WorldClip;
        upright = matrix.M12 == 0 && matrix.M21 == 0;
        packedTint = tint.Packed();
        Additive = false;
    }

    /// <summary>The node stands upright and where it stood in the last frame. Then pictures and letters may lie on whole pixels.</summary>
    /// <param name="last">The node's own memory of its last place.</param>
    internal bool IsStill(ref Matrix3x2 last)
    {
        var still = upright && (last == matrix || last == default);
        last = matrix;
        return still;
    }

    /// <summary>The node's box is not turned.</summary>
    internal bool Upright => upright;

    /// <summary>How much larger than its own units the node is shown.</summary>
    internal float ScaleY => upright ? Math.Abs(matrix.M22) : MathF.Sqrt(matrix.M21 * matrix.M21 + matrix.M22 * matrix.M22);

    /// <summary>The pixel under a point of the upright node, counted from the lower left of the window.</summary>
    internal Vector2 ToPixel(Vector2 point) =>
        new Vector2(point.X * matrix.M11 + matrix.M31, point.Y * matrix.M22 + matrix.M32) * PixelsPerUnit + middle;

    /// <summary>The point of the upright node over a pixel.</summary>
    internal Vector2 FromPixel(Vector2 pixel)
    {
        var point = (pixel - middle) / PixelsPerUnit;
        return new((point.X - matrix.M31) / matrix.M11, (point.Y - matrix.M32) / matrix.M22);
    }

    /// <summary>A part of a page, in the node's colour.</summary>
    public void Quad(Page page, Box box, Box source)
    {
        var packed = Additive ? packedTint & 0xFFFFFF : packedTint;
        Quad(page, box, source, packed, packed);
    }

    /// <summary>A part of a page in one more colour.</summary>
    public void Quad(Page page, Box box, Box source, Color color)
    {
        var packed = Pack(color);
        Quad(page, box, source, packed, packed);
    }

    /// <summary>A part of a page with a vertical gradient.</summary>
    public void Quad(Page page, Box box, Box source, Color top, Color bottom) => Quad(page, box, source, Pack(top), Pack(bottom));

    /// <summary>A part of a page in a gradient that runs from one height to another; the quad is cut where a colour stands.</summary>
    public void Quad(Page page, Box box, Box source, Gradient gradient, float top, float bottom)
    {
        float height = box.High.Y - box.Low.Y, span = top - bottom;
        float from = (top - box.High.Y) / span, to = (top - box.Low.Y) / span;
        var upper = from;
        for (var i = 0; i <= gradient.Stops.Count; i++)
        {
            var lower = i == gradient.Stops.Count ? to : gradient.Stops[i].At;
            if (lower <= upper) continue;
            lower = Math.Min(lower, to);
            float high = (upper - from) / (to - from), low = (lower - from) / (to - from);
            var slice = new Box(box.Low with { Y = box.High.Y - low * height }, box.High with { Y = box.High.Y - high * height });
            var sourceHeight = source.High.Y - source.Low.Y;
            var part = new Box(source.Low with { Y = source.Low.Y + high * sourceHeight },
                source.High with { Y = source.Low.Y + low * sourceHeight });
            Quad(page, slice, part, Pack(gradient.At(upper)), Pack(gradient.At(lower)));
            upper = lower;
            if (upper >= to) return;
        }
    }

    /// <summary>Any four corners: lower left, lower right, upper right, upper left.</summary>
    public void Corners(Page page, ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> sources, ReadOnlySpan<Color> colors)
    {
        Span<Vertex> quad = stackalloc Vertex[4];
        for (var i = 0; i < 4; i++)
        {
            var point = Vector2.Transform(corners[i], matrix);
            quad[i] = new() { X = point.X, Y = point.Y, U = sources[i].X + plain, V = sources[i].Y, Color = Pack(colors[i]) };
        }
        Cut(page, quad);
    }

    private uint Pack(Color color)
    {
        var packed = (tint * color).Packed();
        return Additive ? packed & 0xFFFFFF : packed;
    }

    private void Quad(Page page, Box box, Box source, uint top, uint bottom)
    {
        if (upright)
        {
            float left = box.Low.X * matrix.M11 + matrix.M31, right = box.High.X * matrix.M11 + matrix.M31;
            float low = box.Low.Y * matrix.M22 + matrix.M32, high = box.High.Y * matrix.M22 + matrix.M32;
            if (Math.Min(left, right) >= clip.Low.X && Math.Max(left, right) <= clip.High.X && Math.Min(low, high) >= clip.Low.Y
                && Math.Max(low, high) <= clip.High.Y)
            {
                var quad = Reserve(page);
                quad[0] = new() { X = left, Y = low, U = source.Low.X + plain, V = source.High.Y, Color = bottom };
                quad[1] = new() { X = right, Y = low, U = source.High.X + plain, V = source.High.Y, Color = bottom };
                quad[2] = new() { X = right, Y = high, U = source.High.X + plain, V = source.Low.Y, Color = top };
                quad[3] = new() { X = left, Y = high, U = source.Low.X + plain, V = source.Low.Y, Color = top };
                return;
            }
        }
        Span<Vertex> corners = stackalloc Vertex[4];
        var a = Vector2.Transform(box.Low, matrix);
        var b = Vector2.Transform(new(box.High.X, box.Low.Y), matrix);
        var c = Vector2.Transform(box.High, matrix);
        var d = Vector2.Transform(new(box.Low.X, box.High.Y), matrix);
        corners[0] = new() { X = a.X, Y = a.Y, U = source.Low.X + plain, V = source.High.Y, Color = bottom };
        corners[1] = new() { X = b.X, Y = b.Y, U = source.High.X + plain, V = source.High.Y, Color = bottom };
        corners[2] = new() { X = c.X, Y = c.Y, U = source.High.X + plain, V = source.Low.Y, Color = top };
        corners[3] = new() { X = d.X, Y = d.Y, U = source.Low.X + plain, V = source.Low.Y, Color = top };
        Cut(page, corners);
    }

    // Cuts a quad at the four sides of the clip box; what remains has up to eight corners and is drawn as a fan.
    private void Cut(Page page, ReadOnlySpan<Vertex> quad)
    {
        var inside = true;
        foreach (var corner in quad) inside &= clip.Contains(new Vector2(corner.X, corner.Y));
        if (inside)
        {
            quad.CopyTo(Reserve(page));
            return;
        }
        Span<Vertex> first = stackalloc Vertex[12];
        Span<Vertex> second = stackalloc Vertex[12];
        quad.CopyTo(first);
        var corners = CutSide(first, 4, second, 1, 0, clip.Low.X);
        corners = CutSide(second, corners, first, -1, 0, -clip.High.X);
        corners = CutSide(first, corners, second, 0, 1, clip.Low.Y);
        corners = CutSide(second, corners, first, 0, -1, -clip.High.Y);
        for (var i = 1; i + 1 < corners; i += 2)
        {
            var target = Reserve(page);
            target[0] = first[0];
            target[1] = first[i];
            target[2] = first[i + 1];
            target[3] = first[Math.Min(i + 2, corners - 1)];
        }
    }

    private static int CutSide(ReadOnlySpan<Vertex> from, int corners, Span<Vertex> to, float x, float y, float limit)
    {
        var kept = 0;
        for (var i = 0; i < corners; i++)
        {
            ref readonly var a = ref from[i];
            ref readonly var b = ref from[i + 1 == corners ? 0 : i + 1];
            float fromA = a.X * x + a.Y * y - limit, fromB = b.X * x + b.Y * y - limit;
            if (fromA >= 0) to[kept++] = a;
            if (fromA >= 0 != fromB >= 0) to[kept++] = Between(a, b, fromA / (fromA - fromB));
        }
        return kept;
    }

    private static Vertex Between(in Vertex a, in Vertex b, float share) => new()
    {
        X = a.X + (b.X - a.X) * share,
        Y = a.Y + (b.Y - a.Y) * share,
        U = a.U + (b.U - a.U) * share,
        V = a.V + (b.V - a.V) * share,
        Color = a.Color == b.Color ? a.Color : Mix(a.Color, b.Color, share),
    };

    private static uint Mix(uint a, uint b, float share)
    {
        uint mixed = 0;
        for (var shift = 0; shift < 32; shift += 8)
        {
            float from = a >> shift & 255, to = b >> shift & 255;
            mixed |= (uint)(from + (to - from) * share + 0.5f) << shift;
        }
        return mixed;
    }

    private Span<Vertex> Reserve(Page page)
    {
        if (count + 4 > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        if (batches.Count > 0 && batches[^1] is var last && last.Page == page) batches[^1] = last with { Quads = last.Quads + 1 };
        else
        {
            batches.Add(new(page, count / 4, 1));
            page.Drawn = true;
        }
        count += 4;
        HasPlain |= plain > 0;
        return vertices.AsSpan(count - 4, 4);
    }
}
