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
/// <param name="Left">Pixels left out at the left side of the view box.</param>
/// <param name="Top">Pixels left out at its top.</param>
internal sealed partial record Raster(int Left, int Top, int Width, int Height, byte[] Pixels)
{
    // Edges lie on multiples of this, so that halves and quarters meet whole pixels.
    private const int Step = 4;

    // Goes up when the same SVG gives other pixels.
    private const int Version = 1;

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
        int width = (Width + 1) / 2, height = (Height + 1) / 2;
        var pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                for (int part = 0; part < 4; part++)
                {
                    int At(int dx, int dy) => 2 * x + dx < Width && 2 * y + dy < Height ? Pixels[((2 * y + dy) * Width + 2 * x + dx) * 4 + part] : 0;
                    pixels[(y * width + x) * 4 + part] = (byte)((At(0, 0) + At(1, 0) + At(0, 1) + At(1, 1) + 2) / 4);
                }
        return new(Left / 2, Top / 2, width, height, pixels);
    }

    /// <summary>The pixels with their outermost ones doubled and an empty ring around them: neighbours on a page never shine in.</summary>
    public byte[] Padded()
    {
        int width = Width + 2 * Patch.Ring;
        var padded = new byte[width * (Height + 2 * Patch.Ring) * 4];
        var from = MemoryMarshal.Cast<byte, uint>((ReadOnlySpan<byte>)Pixels);
        var to = MemoryMarshal.Cast<byte, uint>(padded.AsSpan());
        for (int y = -1; y <= Height; y++)
        {
            var source = from.Slice(Math.Clamp(y, 0, Height - 1) * Width, Width);
            var target = to.Slice((y + Patch.Ring) * width + 1, Width + 2);
            source.CopyTo(target[1..]);
            target[0] = source[0];
            target[^1] = source[^1];
        }
        return padded;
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
        if (right == 0) return new(0, 0, 1, 1, new byte[4]);
        left = left / Step * Step;
        top = top / Step * Step;
        var trimmed = new byte[(right - left) * (bottom - top) * 4];
        var target = MemoryMarshal.Cast<byte, uint>(trimmed.AsSpan());
        for (int y = top; y < bottom; y++) pixels.Slice(y * stride + left, right - left).CopyTo(target[((y - top) * (right - left))..]);
        return new(left, top, right - left, bottom - top, trimmed);
    }

    private static Raster? Read(string path)
    {
        try
        {
            if (!File.Exists(path)) return null;
            using var file = new BinaryReader(File.OpenRead(path));
            int left = file.ReadInt32(), top = file.ReadInt32(), width = file.ReadInt32(), height = file.ReadInt32();
            if (width is < 1 or > Page.Side || height is < 1 or > Page.Side) return null;
            var pixels = new byte[width * height * 4];
            using var inflate = new DeflateStream(file.BaseStream, CompressionMode.Decompress);
            inflate.ReadExactly(pixels);
            return new(left, top, width, height, pixels);
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            // A damaged file is drawn and written anew.
            return null;
        }
    }

    private void Write(string path)
    {
        using var memory = new MemoryStream();
        using (var header = new BinaryWriter(memory, Encoding.UTF8, true))
        {
            header.Write(Left);
            header.Write(Top);
            header.Write(Width);
            header.Write(Height);
        }
        using (var deflate = new DeflateStream(memory, CompressionLevel.Fastest, true)) deflate.Write(Pixels);
        string draft = $"{path}.{Environment.CurrentManagedThreadId}-{Environment.ProcessId}";
        File.WriteAllBytes(draft, memory.GetBuffer().AsSpan(0, (int)memory.Length));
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

/// <summary>Where a picture lies on a page.</summary>
/// <param name="Box">What it covers in units, counted from the picture's lower left corner; shadows reach beyond the picture's size.</param>
/// <param name="Source">Its place on the page, 0 to 1, y down.</param>
/// <param name="Density">Pixels for one unit.</param>
internal readonly record struct Patch(Page Page, Box Box, Box Source, float Density)
{
    /// <summary>Pixels around each picture on a page: one more of its own edge, one empty.</summary>
    public const int Ring = 2;
}
