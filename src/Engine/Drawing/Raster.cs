using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>The pixels of a picture without its empty edges, premultiplied.</summary>
/// <remarks>Its outermost pixels are doubled and an empty ring lies around them, so that neighbours on a page never shine in.</remarks>
/// <param name="left">Pixels left out at the left side of the view box.</param>
/// <param name="top">Pixels left out at its top.</param>
/// <param name="width">Without the ring.</param>
/// <param name="height">Without the ring.</param>
internal sealed unsafe class Raster(int left, int top, int width, int height) : IDisposable
{
    // Edges lie on multiples of this, so that halves and quarters meet whole pixels.
    private const int Step = 4;

    private readonly NativeArray<uint> memory = new((width + 2 * Patch.Ring) * (height + 2 * Patch.Ring));

    public int Left => left;
    public int Top => top;
    public int Width => width;
    public int Height => height;

    /// <summary>All rows with the ring.</summary>
    public ReadOnlySpan<byte> Pixels => MemoryMarshal.AsBytes(All);

    private int Stride => width + 2 * Patch.Ring;

    private Span<uint> All => memory.Span;

    /// <summary>One row without the ring.</summary>
    public Span<uint> Row(int y) => All.Slice((y + Patch.Ring) * Stride + Patch.Ring, width);

    public void Dispose() => memory.Dispose();

    /// <summary>The same picture at half the size.</summary>
    public Raster Half()
    {
        var half = new Raster(left / 2, top / 2, (width + 1) / 2, (height + 1) / 2);
        for (var y = 0; y < half.Height; y++)
        {
            var upper = Row(2 * y);
            var lower = 2 * y + 1 < height ? Row(2 * y + 1) : default;
            var target = half.Row(y);
            for (var x = 0; x < target.Length; x++)
            {
                var two = 2 * x + 1 < width;
                target[x] = Mean(upper[2 * x], two ? upper[2 * x + 1] : 0, lower.IsEmpty ? 0 : lower[2 * x], lower.IsEmpty
                    || !two ? 0 : lower[2 * x + 1]);
            }
        }
        return half.Surround();
    }

    // Two of the four parts at a time, with room between them for the sums.
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint parts = 0x00FF00FF, round = 0x00020002;
        var even = (a & parts) + (b & parts) + (c & parts) + (d & parts) + round;
        var odd = (a >> 8 & parts) + (b >> 8 & parts) + (c >> 8 & parts) + (d >> 8 & parts) + round;
        return even >> 2 & parts | (odd >> 2 & parts) << 8;
    }

    // Makes the ring from the finished rows.
    private Raster Surround()
    {
        var stride = Stride;
        var all = All;
        for (var y = 0; y < height; y++)
        {
            var row = all.Slice((y + Patch.Ring) * stride, stride);
            row[0] = row[^1] = 0;
            row[1] = row[2];
            row[^2] = row[^3];
        }
        all.Slice(Patch.Ring * stride, stride).CopyTo(all[stride..]);
        all.Slice((height + 1) * stride, stride).CopyTo(all[((height + 2) * stride)..]);
        all[..stride].Clear();
        all[^stride..].Clear();
        return this;
    }

    /// <summary>A white block.</summary>
    public static Raster White(int side)
    {
        var raster = new Raster(0, 0, side, side);
        for (var y = 0; y < side; y++) raster.Row(y).Fill(uint.MaxValue);
        return raster.Surround();
    }

    /// <summary>Draws a picture at some pixels a unit.</summary>
    public static Raster Draw(Drawing drawing, float density)
    {
        var document = drawing.Artwork.Open();
        using var picture = new SvgPicture(document, drawing.Part);
        // A layer often covers a hundredth of its figure: only that is drawn.
        var view = document.Root.ViewBox;
        var seen = picture.Reach.Grow(1 / density).Cut(view);
        if (seen.Empty) seen = new(view.Low, view.Low + Vector2.One);
        var (low, high) = ((seen.Low - view.Low) * density, (seen.High - view.Low) * density);
        int left = (int)low.X / Step * Step, top = (int)low.Y / Step * Step;
        int width = (int)MathF.Ceiling(high.X) - left, height = (int)MathF.Ceiling(high.Y) - top;
        // The library is fastest in the machine's own order of colours.
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Translate(-left, -top);
            canvas.Scale(density);
            canvas.Translate(-view.Low.X, -view.Low.Y);
            picture.Draw(canvas);
        }
        return Trim(bitmap, left, top);
    }

    /// <summary>Reads what <see cref="Write"/> has written.</summary>
    public static Raster Read(Stream stream)
    {
        Span<int> head = stackalloc int[4];
        stream.ReadExactly(MemoryMarshal.AsBytes(head));
        if (head is not [var left, var top, > 0 and <= Page.Side and var width, > 0 and <= Page.Side and var height])
            throw new InvalidDataException("These are no pixels of a picture.");
        var raster = new Raster(left, top, width, height);
        try
        {
            using var inflate = new DeflateStream(stream, CompressionMode.Decompress);
            inflate.ReadExactly(MemoryMarshal.AsBytes(raster.All));
            return raster;
        }
        catch
        {
            raster.Dispose();
            throw;
        }
    }

    public void Write(Stream stream)
    {
        stream.Write(MemoryMarshal.AsBytes([left, top, width, height]));
        using var deflate = new DeflateStream(stream, CompressionLevel.Fastest, leaveOpen: true);
        deflate.Write(Pixels);
    }

    private static Raster Trim(SKBitmap bitmap, int bitmapLeft, int bitmapTop)
    {
        int width = bitmap.Width, height = bitmap.Height, stride = bitmap.RowBytes / 4;
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        int left = width, right = 0, top = height, bottom = 0;
        for (var y = 0; y < height; y++)
        {
            var row = pixels.Slice(y * stride, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }
        if (right == 0)
        {
            left = 0;
            top = 0;
            right = 1;
            bottom = 1;
        }
        left = left / Step * Step;
        top = top / Step * Step;
        var trimmed = new Raster(bitmapLeft + left, bitmapTop + top, right - left, bottom - top);
        var format = new SKImageInfo(trimmed.Width, trimmed.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var drawn = bitmap.PeekPixels();
        fixed (uint* first = trimmed.Row(0)) drawn.ReadPixels(format, (nint)first, trimmed.Stride * sizeof(uint), left, top);
        return trimmed.Surround();
    }
}
