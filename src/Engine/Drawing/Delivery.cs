using System.Numerics;

namespace Engine;

/// <summary>One picture on its way from SVG text to the graphics card.</summary>
internal sealed class Delivery(Picture picture, float density, bool withHalves, int edition, int scene)
{
    private readonly List<(Raster Raster, float Density)> levels = [];
    private readonly List<(Page Page, int X, int Y)> places = new(3);
    private Vector2 origin;
    private int level, row;

    public Picture Picture => picture;
    public float Enlarged { get; } = picture.Enlarged;
    public int Edition => edition;
    public int Scene => scene;
    public Exception? Error { get; private set; }

    /// <summary>Why the drawn picture could not be kept for the next run.</summary>
    public Exception? Unkept { get; private set; }

    /// <summary>What its pixels take, once it is drawn.</summary>
    public long Bytes { get; private set; }

    public Patch[] Patches { get; private set; } = [];

    /// <summary>Draws the picture; runs on another thread.</summary>
    public void Draw(PictureCache? cache)
    {
        try
        {
            var drawing = picture.Drawing!;
            // The picture's box begins at 0, 0 for recipes, whose shadows reach out of it, and at the view box's corner for files.
            var box = drawing.Artwork.View;
            Take(cache?.Find(drawing, density) ?? DrawAnew(drawing, cache), picture.Size == box.Size ? Vector2.Zero : box.Low);
        }
        catch (Exception error)
        {
            Error = error;
        }
    }

    private Raster DrawAnew(Drawing drawing, PictureCache? cache)
    {
        var raster = Raster.Draw(drawing, density);
        try
        {
            cache?.Keep(drawing, density, raster);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A full disk takes away the next run's speed, never a picture.
            Unkept = error;
        }
        return raster;
    }

    /// <summary>Prepares all sizes of the drawn picture.</summary>
    /// <param name="raster">The picture in full size.</param>
    /// <param name="corner">Where the view box's upper left corner lies, counted from the picture's, y down.</param>
    public void Take(Raster raster, Vector2 corner)
    {
        origin = corner;
        var scale = density;
        levels.Add((raster, scale));
        for (var i = 0; i < 2 && withHalves; i++)
        {
            raster = raster.Half();
            levels.Add((raster, scale /= 2));
        }
        Bytes = levels.Sum(size => size.Raster.Pixels.Length);
        Patches = new Patch[levels.Count];
    }

    /// <summary>Finds room for all sizes.</summary>
    public void Place(PageSet pages)
    {
        for (var i = 0; i < Patches.Length; i++)
        {
            var (raster, scale) = levels[i];
            var page = pages.Take(raster.Width + 2 * Patch.Ring, raster.Height + 2 * Patch.Ring, out var x, out var y);
            places.Add((page, x, y));
            var corner = new Vector2(origin.X + raster.Left / scale, picture.Size.Y - origin.Y - raster.Top / scale);
            var size = new Vector2(raster.Width, raster.Height);
            var place = new Vector2(x + Patch.Ring, y + Patch.Ring);
            Patches[i] = new(page, new(corner with { Y = corner.Y - size.Y / scale }, corner with { X = corner.X + size.X / scale }),
                new(place / page.Size, (place + size) / page.Size), scale);
        }
    }

    /// <summary>Tells its pages that it is still on its way.</summary>
    public void Await()
    {
        foreach (var (page, _, _) in places) page.Awaited = true;
    }

    /// <summary>Gives the pixels' memory back.</summary>
    public void Release()
    {
        foreach (var (raster, _) in levels) raster.Dispose();
        levels.Clear();
    }

    /// <summary>Sends rows until the budget of bytes is used up; true when all have arrived.</summary>
    public bool Upload(ref int budget)
    {
        for (; level < levels.Count; level++, row = 0)
        {
            var raster = levels[level].Raster;
            int width = raster.Width + 2 * Patch.Ring, height = raster.Height + 2 * Patch.Ring;
            while (row < height)
            {
                if (budget <= 0) return false;
                var rows = Math.Clamp(budget / (width * 4), 1, height - row);
                var (page, x, y) = places[level];
                page.Write(x, y + row, width, rows, raster.Pixels.Slice(row * width * 4, rows * width * 4));
                row += rows;
                budget -= rows * width * 4;
            }
        }
        return true;
    }
}
