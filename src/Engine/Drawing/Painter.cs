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
    private int count;
    private Matrix3x2 matrix;
    private Color tint;
    private Box clip;
    private bool upright;
    private float plain;

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, count);

    public IReadOnlyList<Batch> Batches => batches;

    public int Quads => count / 4;

    /// <summary>Pixels of the window for one unit of the plane.</summary>
    public float PixelsPerUnit { get; internal set; } = 1;

    /// <summary>From the drawing node's coordinates to the plane.</summary>
    public Matrix3x2 Matrix => matrix;

    /// <summary>The node's colour with all its parents'.</summary>
    public Color Tint => tint;

    /// <summary>Adds light instead of covering; back to normal with each node.</summary>
    public bool Additive { get; set; }

    internal void Clear()
    {
        count = 0;
        batches.Clear();
    }

    internal void Begin(Node node)
    {
        matrix = node.World;
        tint = node.WorldTint;
        if (node.WorldFill == Fill.Black) tint = new(0, 0, 0, tint.A);
        plain = node.WorldFill == Fill.White ? 2 : 0;
        clip = node.WorldClip;
        upright = matrix.M12 == 0 && matrix.M21 == 0;
        Additive = false;
    }

    /// <summary>A part of a page, in the node's colour.</summary>
    public void Quad(Page page, Box box, Box source) => Quad(page, box, source, Color.White);

    /// <summary>A part of a page in one more colour.</summary>
    public void Quad(Page page, Box box, Box source, Color color)
    {
        uint packed = Pack(color);
        Quad(page, box, source, packed, packed);
    }

    /// <summary>A part of a page with a vertical gradient.</summary>
    public void Quad(Page page, Box box, Box source, Color top, Color bottom) => Quad(page, box, source, Pack(top), Pack(bottom));

    /// <summary>Any four corners: lower left, lower right, upper right, upper left.</summary>
    public void Corners(Page page, ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> sources, ReadOnlySpan<Color> colors)
    {
        Span<Vertex> quad = stackalloc Vertex[4];
        for (int i = 0; i < 4; i++)
        {
            var point = Vector2.Transform(corners[i], matrix);
            quad[i] = new() { X = point.X, Y = point.Y, U = sources[i].X + plain, V = sources[i].Y, Color = Pack(colors[i]) };
        }
        Cut(page, quad);
    }

    private uint Pack(Color color)
    {
        uint packed = (tint * color).Packed();
        return Additive ? packed & 0xFFFFFF : packed;
    }

    private void Quad(Page page, Box box, Box source, uint top, uint bottom)
    {
        if (upright)
        {
            float left = box.Low.X * matrix.M11 + matrix.M31, right = box.High.X * matrix.M11 + matrix.M31;
            float low = box.Low.Y * matrix.M22 + matrix.M32, high = box.High.Y * matrix.M22 + matrix.M32;
            if (Math.Min(left, right) >= clip.Low.X && Math.Max(left, right) <= clip.High.X && Math.Min(low, high) >= clip.Low.Y && Math.Max(low, high) <= clip.High.Y)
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
        bool inside = true;
        foreach (var corner in quad) inside &= clip.Contains(new Vector2(corner.X, corner.Y));
        if (inside)
        {
            quad.CopyTo(Reserve(page));
            return;
        }
        Span<Vertex> first = stackalloc Vertex[12];
        Span<Vertex> second = stackalloc Vertex[12];
        quad.CopyTo(first);
        int corners = CutSide(first, 4, second, 1, 0, clip.Low.X);
        corners = CutSide(second, corners, first, -1, 0, -clip.High.X);
        corners = CutSide(first, corners, second, 0, 1, clip.Low.Y);
        corners = CutSide(second, corners, first, 0, -1, -clip.High.Y);
        for (int i = 1; i + 1 < corners; i += 2)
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
        int kept = 0;
        for (int i = 0; i < corners; i++)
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
        for (int shift = 0; shift < 32; shift += 8)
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
        else batches.Add(new(page, count / 4, 1));
        count += 4;
        return vertices.AsSpan(count - 4, 4);
    }
}
