/*
 * Lays out rendered drawings in rows on one PNG 1600 pixels wide. Each static method builds a
 * sheet: it renders bitmaps at a density that suits its purpose and hands them to Add, which fixes
 * their place at once but stores the painting as a stroke. Save runs the strokes when the total
 * height is known, so the bitmaps they hold must live until then. Add and NewRow share the cursor
 * of x, y and rowHeight, so the order of calls is the order on the sheet.
 */
using SkiaSharp;

namespace Work.Art;

/// <summary>Pictures side by side on the game's dark blue, to be looked at.</summary>
internal sealed class ContactSheet
{
    /// <summary>
    /// Caption is the height kept below a picture for its name: the baseline lies 12 pixels down,
    /// which leaves 4 for descenders.
    /// </summary>
    private const int Width = 1600, Gap = 8, Caption = 16, Small = 55;

    private static readonly SKFont Font = new(SKTypeface.FromFile(Path.Combine(Workshop.Content, "fonts", "Pretendard-Medium.ttf")), 12);

    private readonly List<Action<SKCanvas>> strokes = [];
    private int x = Gap, y = Gap, rowHeight;

    public bool IsEmpty => strokes.Count == 0;

    /// <summary>All pictures, then the small ones again as a player sees them from afar: at 55 pixels, in colour and in grey.</summary>
    public static ContactSheet Of(IEnumerable<Drawing> drawings)
    {
        var sheet = new ContactSheet();
        // Groups by width in steps of 300, so that 190 gives 1 and 450 gives 2. The sort is stable
        // and keeps the given order within a group.
        var sorted = drawings.OrderBy(drawing => Math.Ceiling(drawing.View.Width / 300)).ToArray();
        // Rendering runs in parallel, but AsOrdered keeps each bitmap at the index of its drawing,
        // which the Zip below relies on.
        var bitmaps = sorted.AsParallel().AsOrdered().Select(drawing => Renderer.Draw(drawing.Svg, Density(drawing.View))).ToArray();
        foreach (var (drawing, bitmap) in sorted.Zip(bitmaps)) sheet.Add(bitmap, drawing.Name);
        foreach (var grey in new[] { false, true })
        {
            sheet.NewRow();
            // A symbol fills 150 of its box's 190 units.
            foreach (var drawing in sorted.Where(drawing => drawing.View.Width <= 300))
                sheet.Add(Renderer.Draw(drawing.Svg, Small / Math.Min(150, drawing.View.Height)), "", grey);
        }
        return sheet;
    }

    /// <summary>A few pictures as large as they fit, under a grid with the drawing's own numbers if asked.</summary>
    public static ContactSheet Close(Drawing[] drawings, bool grid)
    {
        var sheet = new ContactSheet();
        var wide = drawings.Any(drawing => drawing.View.Width > 900);
        var columns = Math.Min(drawings.Length, wide ? 2 : drawings.Length switch { > 20 => 7, > 6 => 4, _ => 3 });
        foreach (var drawing in drawings)
        {
            // The width is shared out in whole pixels: three columns give 1592 / 3 = 530, less the
            // gap and a spare pixel 521. The second bound keeps tall pictures within 1000 pixels.
            var density = Math.Min(((Width - Gap) / columns - Gap - 1) / drawing.View.Width, 1000 / drawing.View.Height);
            var bitmap = Renderer.Draw(drawing.Svg, density);
            if (grid) Rule(bitmap, drawing.View, density);
            sheet.Add(bitmap, drawing.Name);
        }
        return sheet;
    }

    /// <summary>Eight moments of a clip for every figure that has it, about as large as on the reels; a few are shown large.</summary>
    public static ContactSheet Film(Drawing[] drawings, string clipName)
    {
        var sheet = new ContactSheet();
        foreach (var drawing in drawings)
        {
            // A figure without the clip is skipped, so the sheet stays empty if none has it.
            if (Engine.Clips.Read(drawing.Motions.ToString(), drawing.File).Find(clipName) is not { } clip) continue;
            // A symbol acts beyond its own picture.
            var view = drawing.View.Width <= 300 ? drawing.View.Scale(1.25, drawing.View.Middle) : drawing.View;
            // Eight frames to a row are 190 pixels wide each, four are 389. The width tested is
            // the one already enlarged for symbols.
            var density = ((Width - Gap) / (view.Width > 600 || drawings.Length < 3 ? 4 : 8) - Gap - 1) / view.Width;
            foreach (var time in Kit.Steps(10).Skip(1).SkipLast(1).Select(share => share * clip.Length))
                sheet.Add(Renderer.Draw(Renderer.Pose(drawing.Svg, clip, time, view), density), $"{drawing.Name} {time:0.00} s");
        }
        return sheet;
    }

    /// <summary>Scenes one below the other, each as large as its first picture.</summary>
    public static ContactSheet Staged(IEnumerable<Placed[]> scenes)
    {
        var sheet = new ContactSheet();
        foreach (var scene in scenes)
        {
            // The first picture sets the size at one pixel per unit, so a scene needs at least
            // one.
            var view = scene[0].Drawing.View;
            var bitmap = new SKBitmap((int)view.Width, (int)view.Height);
            using var canvas = new SKCanvas(bitmap);
            canvas.Clear();
            foreach (var (drawing, middle, scale) in scene)
            {
                using var part = Renderer.Draw(drawing.Svg, scale);
                // Half the difference in size centres the part, then its middle shifts it: 200
                // pixels in a view of 1000, shifted by 100, start at 500.
                Put(canvas, part, (int)(middle.X + (view.Width - part.Width) / 2), (int)(middle.Y + (view.Height - part.Height) / 2), null);
            }
            sheet.Add(bitmap, scene[0].Drawing.Name);
        }
        return sheet;
    }

    public void Save(string path)
    {
        // Closes the last row, so that y becomes the full height of the sheet.
        NewRow();
        using var bitmap = new SKBitmap(Width, y);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColor.Parse("#161C55"));
        foreach (var stroke in strokes) stroke(canvas);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>
    /// Small pictures get at most 2 pixels per unit and 256 across, so 190 units give about 1.35.
    /// Larger ones fit into 389 by 400, four to a row.
    /// </summary>
    private static double Density(Shape view) =>
        view.Width <= 300 ? Math.Min(2, 256 / view.Width) : Math.Min(389 / view.Width, 400 / view.Height);

    private static void Put(SKCanvas canvas, SKBitmap bitmap, int left, int top, SKPaint? paint)
    {
        using var image = SKImage.FromBitmap(bitmap);
        canvas.DrawImage(image, left, top, SKSamplingOptions.Default, paint);
    }

    private static void Rule(SKBitmap bitmap, Shape view, double density)
    {
        using var canvas = new SKCanvas(bitmap);
        using var line = new SKPaint { Color = SKColors.Cyan.WithAlpha(70) };
        using var text = new SKPaint { Color = SKColors.Cyan };
        var step = view.Width <= 300 ? 20 : view.Width <= 700 ? 50 : 100;
        for (var value = -40 * step; value <= 40 * step; value += step)
        {
            // From the drawing's units to pixels: with Left at -95 and a density of 2, the value 0
            // lies at 190. Lines beyond the bitmap are clipped.
            float across = (float)((value - view.Left) * density), down = (float)((value - view.Top) * density);
            canvas.DrawLine(across, 0, across, bitmap.Height, line);
            canvas.DrawLine(0, down, bitmap.Width, down, line);
            canvas.DrawText($"{value}", across + 2, 11, SKTextAlign.Left, Font, text);
            canvas.DrawText($"{value}", 1, down - 2, SKTextAlign.Left, Font, text);
        }
    }

    private void Add(SKBitmap bitmap, string caption, bool grey = false)
    {
        if (x + bitmap.Width > Width) NewRow();
        // Copies for the stroke, since x and y will have moved on when it runs.
        var left = x;
        var top = y;
        strokes.Add(canvas =>
        {
            // All three colour channels get the same weighted sum. The weights add up to 1, so
            // white stays white, and the last matrix row keeps alpha.
            float[] weights = [0.3f, 0.59f, 0.11f, 0, 0];
            using var toGrey = new SKPaint
            {
                ColorFilter = SKColorFilter.CreateColorMatrix(
                [.. weights, .. weights, .. weights, 0, 0, 0, 1, 0])
            };
            using var ink = new SKPaint { Color = SKColor.Parse("#B9C6FF") };
            Put(canvas, bitmap, left, top, grey ? toGrey : null);
            canvas.DrawText(caption, left + bitmap.Width / 2f, top + bitmap.Height + 12, SKTextAlign.Center, Font, ink);
        });
        x += bitmap.Width + Gap;
        rowHeight = Math.Max(rowHeight, bitmap.Height + (caption == "" ? 0 : Caption));
    }

    private void NewRow()
    {
        x = Gap;
        y += rowHeight + Gap;
        rowHeight = 0;
    }
}
