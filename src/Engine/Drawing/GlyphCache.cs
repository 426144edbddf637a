using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>One letter in white on a page, made for one size in pixels.</summary>
/// <param name="Box">What it covers in pixels, counted from the left end of its baseline, y up.</param>
internal readonly record struct Glyph(Page Page, Box Box, Box Source)
{
    /// <summary>A letter without a picture, such as a space.</summary>
    public bool Empty => Source.Empty;
}

/// <summary>Letters that have been drawn, in the sizes in which labels show them.</summary>
internal sealed class GlyphCache(Pictures pictures)
{
    // Small letters stand on quarters of a pixel, so that their distances are even.
    private const int Shifts = 4;
    private const float LargestShifted = 48;

    // Beyond this many pixels something makes sizes without end; all begins anew.
    private const long Most = 24_000_000;

    // Outlines are kept in this size and scaled.
    private const float OutlineSize = 256;

    private readonly record struct Key(Font Font, ushort Glyph, short Shift, float Size, float Outline);

    private readonly Dictionary<Key, Glyph> glyphs = new(4096);
    private readonly Dictionary<(Font, ushort), SKPath?> outlines = [];
    private readonly SKPaint paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
    private SKCanvas? canvas;
    private SKBitmap scratch = new(new SKImageInfo(128, 128, SKColorType.Alpha8, SKAlphaType.Premul));
    private byte[] pixels = new byte[128 * 128 * 4];
    private long area;

    /// <summary>Goes up when all letters are made anew.</summary>
    public int Edition { get; private set; }

    public void Clear()
    {
        glyphs.Clear();
        area = 0;
        Edition++;
    }

    /// <summary>Forgets the letters on one page.</summary>
    public void Drop(Page page)
    {
        foreach (var (key, glyph) in glyphs)
            if (glyph.Page == page) glyphs.Remove(key);
        Edition++;
    }

    /// <summary>On which part of a pixel a letter of this size stands.</summary>
    public static float Snap(float x, float size, out int shift)
    {
        if (size > LargestShifted)
        {
            shift = 0;
            return MathF.Round(x);
        }
        var quarters = MathF.Round(x * Shifts);
        var whole = MathF.Floor(quarters / Shifts);
        shift = (int)(quarters - whole * Shifts);
        return whole;
    }

    /// <param name="letter">The letter.</param>
    /// <param name="size">The size in pixels.</param>
    /// <param name="shift">Quarters of a pixel to the right.</param>
    /// <param name="outline">The width of a line around it in pixels, or 0 for the letter itself.</param>
    public Glyph Get(Letter letter, float size, int shift, float outline)
    {
        var key = new Key(letter.Font, letter.Glyph, (short)shift, MathF.Round(size * 8) / 8, MathF.Round(outline * 8) / 8);
        return glyphs.TryGetValue(key, out var known) ? known : glyphs[key] = Draw(key);
    }

    private Glyph Draw(Key key)
    {
        var path = OutlineOf(key.Font, key.Glyph);
        if (path == null || path.IsEmpty) return new(pictures.Blank.Patches[0].Page, default, default);
        var bounds = SKMatrix.CreateScale(key.Size / OutlineSize, key.Size / OutlineSize).MapRect(path.TightBounds);
        // One empty pixel for its soft edge, and one that is never shown: beside it lies whatever the page held before.
        var grow = key.Outline / 2 + 2;
        int left = (int)MathF.Floor(bounds.Left - grow), top = (int)MathF.Floor(bounds.Top - grow);
        int width = (int)MathF.Ceiling(bounds.Right + grow + 1) - left, height = (int)MathF.Ceiling(bounds.Bottom + grow) - top;
        if (area + width * height > Most)
        {
            // The letters that are seen right now are made again in the next frame.
            pictures.Renew();
        }
        area += width * height;
        if (pictures.HasWindow) Paint(path, key, left, top, width, height);
        var page = pictures.Take(width, height, out var x, out var y);
        if (pictures.HasWindow) page.Write(x, y, width, height, pixels.AsSpan(0, width * height * 4));
        var source = new Box(new Vector2(x + 1, y + 1) / page.Size, new Vector2(x + width - 1, y + height - 1) / page.Size);
        return new(page, new Box(new(left, -top - height), new(left + width, -top)).Grow(-1), source);
    }

    private SKPath? OutlineOf(Font font, ushort glyph)
    {
        if (outlines.TryGetValue((font, glyph), out var known)) return known;
        using var sized = new SKFont(font.Typeface, OutlineSize) { Hinting = SKFontHinting.None, Subpixel = true };
        return outlines[(font, glyph)] = sized.GetGlyphPath(glyph);
    }

    private void Paint(SKPath path, Key key, int left, int top, int width, int height)
    {
        if (width > scratch.Width || height > scratch.Height)
        {
            var side = (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(width, height));
            canvas?.Dispose();
            canvas = null;
            scratch.Dispose();
            scratch = new(new SKImageInfo(side, side, SKColorType.Alpha8, SKAlphaType.Premul));
            pixels = new byte[side * side * 4];
        }
        canvas ??= new(scratch);
        var alpha = scratch.GetPixelSpan();
        var stride = scratch.RowBytes;
        alpha[..(height * stride)].Clear();
        var scale = key.Size / OutlineSize;
        canvas.SetMatrix(SKMatrix.CreateScaleTranslation(scale, scale, -left + (float)key.Shift / Shifts, -top));
        paint.Style = key.Outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = key.Outline / scale;
        canvas.DrawPath(path, paint);
        var white = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        for (var row = 0; row < height; row++)
            for (var column = 0; column < width; column++)
                white[row * width + column] = alpha[row * stride + column] * 0x01010101u;
    }
}
