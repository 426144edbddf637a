using Client;
using SkiaSharp;

namespace Tests;

/// <summary>Saves what a game shows in a real window: single pictures, and sheets with one picture every so many frames.</summary>
/// <param name="app">The game.</param>
/// <param name="path">Where pictures go; a number and the ending follow.</param>
/// <param name="step">Runs one frame.</param>
/// <param name="width">The window's width.</param>
/// <param name="height">The window's height.</param>
public sealed class Film(App app, string path, Action step, int width = 1138, int height = 640) : IDisposable
{
    private const int Columns = 8;
    private const float SheetWidth = 341;

    private readonly Window window = new(app, width, height, "film");
    private int saved;

    public void Dispose() => window.Dispose();

    /// <summary>Pictures that are still on their way are waited for, so that the film shows what a warm machine shows.</summary>
    public SKBitmap Picture()
    {
        do
        {
            app.Pictures.Step(app.Clock.RealTime);
            window.Picture().Dispose();
        }
        while (app.Pictures.Waiting > 0);
        return window.Picture();
    }

    /// <summary>Runs and saves a series.</summary>
    /// <param name="count">Pictures.</param>
    /// <param name="every">Frames from one to the next.</param>
    public void Sheet(int count, int every)
    {
        var cell = new SKSize(SheetWidth, SheetWidth * height / width);
        var sheet = new SKBitmap((int)(cell.Width * Math.Min(count, Columns)), (int)(cell.Height * ((count + Columns - 1) / Columns)));
        using (var canvas = new SKCanvas(sheet))
        {
            for (int i = 0; i < count; i++)
            {
                using var picture = Picture();
                using var image = SKImage.FromBitmap(picture);
                canvas.DrawImage(image, SKRect.Create(i % Columns * cell.Width, i / Columns * cell.Height, cell.Width - 2, cell.Height - 2), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                for (int frame = 0; frame < every; frame++) step();
            }
        }
        Save(sheet);
    }

    /// <summary>Saves one picture.</summary>
    public void Shot() => Save(Picture());

    private void Save(SKBitmap picture)
    {
        var file = $"{path}-{saved++}.png";
        using (picture)
        using (var data = picture.Encode(SKEncodedImageFormat.Png, 90)) File.WriteAllBytes(file, data.ToArray());
        Console.WriteLine(file);
    }
}
