using System.Buffers;
using System.Globalization;
using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using SkiaSharp;
using Svg.Skia;
using Svg.Skia.TypefaceProviders;

namespace Engine;

/// <summary>The pixels of a picture without its empty edges, premultiplied.</summary>
/// <remarks>Its outermost pixels are doubled and an empty ring lies around them, so that neighbours on a page never shine in.</remarks>
/// <param name="left">Pixels left out at the left side of the view box.</param>
/// <param name="top">Pixels left out at its top.</param>
/// <param name="width">Without the ring.</param>
/// <param name="height">Without the ring.</param>
internal sealed partial class Raster(int left, int top, int width, int height)
{
    // Large pictures come and go with every scene: their memory is used again.
    private readonly byte[] memory = ArrayPool<byte>.Shared.Rent((width + 2 * Patch.Ring) * (height + 2 * Patch.Ring) * 4);

    // Edges lie on multiples of this, so that halves and quarters meet whole pixels.
    private const int Step = 4;

    // Goes up when the same SVG gives other pixels.
    private const int Version = 1;

    public int Left => left;
    public int Top => top;
    public int Width => width;
    public int Height => height;

    /// <summary>All rows with the ring.</summary>
    public ReadOnlySpan<byte> Pixels => memory.AsSpan(0, (width + 2 * Patch.Ring) * (height + 2 * Patch.Ring) * 4);

    /// <summary>One row without the ring.</summary>
    public Span<uint> Row(int y) => MemoryMarshal.Cast<byte, uint>(memory.AsSpan()).Slice((y + Patch.Ring) * (width + 2 * Patch.Ring) + Patch.Ring, width);

    /// <summary>Gives the memory back; nothing may be read afterwards.</summary>
    public void Release() => ArrayPool<byte>.Shared.Return(memory);

    /// <summary>Draws an SVG text at some pixels a unit; a folder keeps the result for the next run.</summary>
    public static Raster Load(string svg, float density, string? cache)
    {
        if (cache == null) return Draw(svg, density);
        var path = PathOf(svg, density, cache);
        if (Read(path) is { } known) return known;
        var raster = Draw(svg, density);
        raster.Write(path);
        return raster;
    }

    /// <summary>Where the finished pixels of a picture are kept.</summary>
    public static string PathOf(string svg, float density, string cache) =>
        Path.Combine(cache, $"{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(svg)).AsSpan(0, 12))}-{density:0.###}-{Version}");

    /// <summary>How many bytes of pixels must be drawn; 0 when they are kept already.</summary>
    public static long MissingBytes(string svg, float density, string cache)
    {
        if (File.Exists(PathOf(svg, density, cache))) return 0;
        var size = Pictures.ViewBox(svg).Size * density;
        return (long)size.X * (long)size.Y * 4;
    }

    /// <summary>The same picture at half the size.</summary>
    public Raster Half()
    {
        var half = new Raster(left / 2, top / 2, (width + 1) / 2, (height + 1) / 2);
        for (int y = 0; y < half.Height; y++)
        {
            var upper = Row(2 * y);
            var lower = 2 * y + 1 < height ? Row(2 * y + 1) : default;
            var target = half.Row(y);
            for (int x = 0; x < target.Length; x++)
            {
                bool two = 2 * x + 1 < width;
                target[x] = Mean(upper[2 * x], two ? upper[2 * x + 1] : 0, lower.IsEmpty ? 0 : lower[2 * x], lower.IsEmpty || !two ? 0 : lower[2 * x + 1]);
            }
        }
        return half.Surround();
    }

    // Two of the four parts at a time, with room between them for the sums.
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint parts = 0x00FF00FF, round = 0x00020002;
        uint even = (a & parts) + (b & parts) + (c & parts) + (d & parts) + round;
        uint odd = (a >> 8 & parts) + (b >> 8 & parts) + (c >> 8 & parts) + (d >> 8 & parts) + round;
        return even >> 2 & parts | (odd >> 2 & parts) << 8;
    }

    // Makes the ring from the finished rows.
    private Raster Surround()
    {
        int stride = width + 2 * Patch.Ring;
        var all = MemoryMarshal.Cast<byte, uint>(memory.AsSpan(0, stride * (height + 2 * Patch.Ring) * 4));
        for (int y = 0; y < height; y++)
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
        for (int y = 0; y < side; y++) raster.Row(y).Fill(uint.MaxValue);
        return raster.Surround();
    }

    private static Raster Draw(string svg, float density)
    {
        using var document = new SKSvg();
        document.Settings.TypefaceProviders?.Insert(0, new GameFonts());
        var picture = document.FromSvg(svg);
        var box = Pictures.ViewBox(svg);
        int width = (int)MathF.Ceiling(box.Size.X * density), height = (int)MathF.Ceiling(box.Size.Y * density);
        using var bitmap = new SKBitmap(new SKImageInfo(Math.Max(width, 1), Math.Max(height, 1), SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        if (picture != null)
        {
            using var canvas = new SKCanvas(bitmap);
            // A document without a width of its own may come in another size than its view box.
            var frame = picture.CullRect;
            canvas.Scale(box.Size.X * density / frame.Width, box.Size.Y * density / frame.Height);
            canvas.Translate(-frame.Left, -frame.Top);
            if (Blur().Match(svg) is not { Success: true } blur)
            {
                canvas.DrawPicture(picture);
            }
            else
            {
                // The renderer forgets the opacity of what lies inside a blurred group, so the whole picture is blurred here.
                using var paint = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(Number(blur, 1), Number(blur, 2)) };
                canvas.SaveLayer(paint);
                canvas.DrawPicture(picture);
                canvas.Restore();
            }
        }
        return Trim(bitmap);
    }

    private static float Number(Match match, int group) => float.Parse(match.Groups[group].ValueSpan, CultureInfo.InvariantCulture);

    [GeneratedRegex("""^<svg[^>]* data-blur="([\d.]+) ([\d.]+)["]""")]
    private static partial Regex Blur();

    private static Raster Trim(SKBitmap bitmap)
    {
        int width = bitmap.Width, height = bitmap.Height, stride = bitmap.RowBytes / 4;
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        int left = width, right = 0, top = height, bottom = 0;
        for (int y = 0; y < height; y++)
        {
            var row = pixels.Slice(y * stride, width);
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }
        if (right == 0) (left, top, right, bottom) = (0, 0, 1, 1);
        left = left / Step * Step;
        top = top / Step * Step;
        var trimmed = new Raster(left, top, right - left, bottom - top);
        for (int y = top; y < bottom; y++) pixels.Slice(y * stride + left, right - left).CopyTo(trimmed.Row(y - top));
        return trimmed.Surround();
    }

    private static Raster? Read(string path)
    {
        try
        {
            if (!File.Exists(path)) return null;
            using var file = new BinaryReader(File.OpenRead(path));
            int left = file.ReadInt32(), top = file.ReadInt32(), width = file.ReadInt32(), height = file.ReadInt32();
            if (width is < 1 or > Page.Side || height is < 1 or > Page.Side) return null;
            var raster = new Raster(left, top, width, height);
            using var inflate = new DeflateStream(file.BaseStream, CompressionMode.Decompress);
            for (int y = 0; y < height; y++) inflate.ReadExactly(MemoryMarshal.AsBytes(raster.Row(y)));
            return raster.Surround();
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            // A damaged file is drawn and written anew.
            return null;
        }
    }

    private void Write(string path)
    {
        using var content = new MemoryStream();
        using (var header = new BinaryWriter(content, Encoding.UTF8, true))
        {
            header.Write(left);
            header.Write(top);
            header.Write(width);
            header.Write(height);
        }
        using (var deflate = new DeflateStream(content, CompressionLevel.Fastest, true))
            for (int y = 0; y < height; y++) deflate.Write(MemoryMarshal.AsBytes(Row(y)));
        string draft = $"{path}.{Environment.CurrentManagedThreadId}-{Environment.ProcessId}";
        File.WriteAllBytes(draft, content.GetBuffer().AsSpan(0, (int)content.Length));
        File.Move(draft, path, true);
    }

    // Texts inside pictures use the game's own fonts, never what the machine happens to have.
    private sealed class GameFonts : ITypefaceProvider
    {
        public SKTypeface? FromFamilyName(string fontFamily, SKFontStyleWeight fontWeight, SKFontStyleWidth fontWidth, SKFontStyleSlant fontStyle) => Font.Of(fontFamily.Contains("Han Sans") ? Weight.Display : (int)fontWeight switch
        {
            <= 500 => Weight.Medium,
            <= 600 => Weight.SemiBold,
            <= 700 => Weight.Bold,
            <= 800 => Weight.ExtraBold,
            _ => Weight.Black,
        }).Typeface;
    }
}
