using SkiaSharp;

namespace Work.Films;

/// <summary>Takes a film's pictures and saves them, alone or on contact sheets.</summary>
public sealed class Camera(Film film)
{
    private readonly List<(SKImage Picture, string Caption)> kept = [];
    private string? path = film.Options.Out;
    private double every, next;
    private int saved;

    /// <summary>The part of the window that pictures show, in pixels; none for all of it.</summary>
    public SKRectI? Crop { get; set; }

    /// <summary>What stands under a kept picture that has no caption of its own: the word that is being played.</summary>
    public string Caption { get; set; } = "";

    /// <summary>Saves one picture.</summary>
    public void Shot(string name = "")
    {
        using var picture = Take();
        Save(picture, name);
    }

    /// <summary>Puts a picture on the contact sheet; a full sheet is saved.</summary>
    public void Keep(string caption)
    {
        kept.Add((Take(), film.Options.Untimed ? caption : $"{film.App.Clock.RealTime:0.00} s  {caption}"));
        if (kept.Count == ContactSheet.Most) SaveSheet();
    }

    /// <summary>From now on keeps a picture every so many seconds; 0 ends it.</summary>
    public void Watch(double seconds)
    {
        every = seconds;
        next = 0;
    }

    /// <summary>A frame goes by.</summary>
    public void Pass()
    {
        // A clock that is further back than that belongs to a game that was started again.
        var now = film.App.Clock.RealTime;
        if (every <= 0 || now < next - Film.Frame / 2 && now >= next - every) return;
        next = now + every;
        Keep(Caption);
    }

    /// <summary>Saves the kept pictures, if there are any, and begins a new sheet.</summary>
    public void SaveSheet(string name = "")
    {
        if (kept.Count == 0) return;
        using var sheet = ContactSheet.Draw(kept);
        Save(sheet, name);
        foreach (var (picture, _) in kept) picture.Dispose();
        kept.Clear();
    }

    private SKImage Take()
    {
        using var whole = film.Picture();
        using var part = new SKBitmap();
        return SKImage.FromBitmap(Crop is { } crop && whole.ExtractSubset(part, crop) ? part : whole);
    }

    private void Save(SKImage picture, string name)
    {
        path ??= Path.Combine(Directory.CreateTempSubdirectory("film-").FullName, "film");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var file = $"{path}-{(name.Length > 0 ? name : ++saved)}.png";
        using var pixels = picture.PeekPixels();
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 2))!;
        File.WriteAllBytes(file, data.AsSpan());
        Console.WriteLine(file);
    }
}
