/*
 * Lays captioned pictures out in a grid and gives it back as one image. Camera.Keep has a sheet
 * saved as soon as Most pictures are kept, and Camera.SaveSheet calls Draw only with at least one,
 * for Draw throws on an empty list. The pictures stay the caller's to dispose.
 */
using Engine;
using SkiaSharp;

namespace Work.Films;

/// <summary>Several pictures on one, each with its caption.</summary>
internal static class ContactSheet
{
    /// <summary>More would be too small to judge.</summary>
    public const int Most = 24;

    private const int Widest = 2000, Gap = 4, CaptionHeight = 20;

    public static SKImage Draw(IReadOnlyList<(SKImage Picture, string Caption)> cells)
    {
        // Crop may change between two pictures, so sizes can differ; the largest width and height
        // make every cell big enough.
        var largest = new SKSize(cells.Max(cell => cell.Picture.Width), cells.Max(cell => cell.Picture.Height));
        // As many columns as make the sheet a little wider than high.
        var columns = Math.Clamp((int)Math.Round(Math.Sqrt(1.3 * cells.Count * largest.Height / largest.Width)), 1, cells.Count);
        // Pictures are never enlarged. 24 of 1138x640 get 4 columns: 2000 / 4 - 4 = 496 pixels
        // each, a scale of about 0.44.
        var scale = Math.Min(1, (Widest / columns - Gap) / largest.Width);
        var step = new SKSizeI((int)(largest.Width * scale) + Gap, (int)(largest.Height * scale) + CaptionHeight + Gap);
        // Rows are rounded up: 5 pictures in 2 columns need (5 + 1) / 2 = 3.
        using var sheet = SKSurface.Create(new SKImageInfo(step.Width * columns, step.Height * ((cells.Count + columns - 1) / columns)));
        using var face = SKTypeface.FromFile(new Content().Find("fonts/Pretendard-SemiBold.ttf"));
        using var font = new SKFont(face, 14);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        var canvas = sheet.Canvas;
        canvas.Clear(new SKColor(0xFF202020));
        foreach (var (i, (picture, caption)) in cells.Index())
        {
            var box = SKRect.Create(i % columns * step.Width, i / columns * step.Height, picture.Width * scale, picture.Height * scale);
            canvas.DrawImage(picture, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            // A caption too long for its cell is cut, or it would run into the next one.
            var fitting = caption[..font.BreakText(caption, step.Width - 2 * Gap)];
            canvas.DrawText(fitting, box.Left + Gap, box.Bottom + 15, SKTextAlign.Left, font, ink);
        }
        return sheet.Snapshot();
    }
}
