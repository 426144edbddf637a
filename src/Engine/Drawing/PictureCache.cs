namespace Engine;

/// <summary>The folder of finished pictures. Several games may share it; beyond its bound, those that were used longest ago go.</summary>
internal sealed class PictureCache(string folder, long bound = PictureCache.UsualBound)
{
    private const long UsualBound = 1L << 30;

    // Goes up when the same SVG gives other pixels.
    private const int Version = 2;

    private readonly Lock sweeping = new();

    // What may still be written before the folder is looked through; nothing at first, as nobody knows how full it is.
    private long room;

    public bool Has(Drawing drawing, float density) => File.Exists(PathOf(drawing, density));

    public void Remove(Drawing drawing, float density) => File.Delete(PathOf(drawing, density));

    /// <summary>The kept pixels, or none.</summary>
    public Raster? Find(Drawing drawing, float density)
    {
        string path = PathOf(drawing, density);
        try
        {
            if (!File.Exists(path)) return null;
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
            using var file = File.OpenRead(path);
            return Raster.Read(file);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // A damaged file is drawn and written anew.
            return null;
        }
    }

    public void Keep(Drawing drawing, float density, Raster raster)
    {
        string path = PathOf(drawing, density), draft = $"{path}.{Environment.CurrentManagedThreadId}-{Environment.ProcessId}";
        long length;
        using (var file = File.Create(draft, 1 << 16))
        {
            raster.Write(file);
            length = file.Position;
        }
        File.Move(draft, path, true);
        lock (sweeping)
        {
            if ((room -= length) < 0) Sweep();
        }
    }

    // A tenth is left free, so that the next pictures need no look at the folder.
    private void Sweep()
    {
        room = bound;
        bool full = false;
        var files = new DirectoryInfo(folder).GetFiles().Where(file => file.Exists);
        foreach (var file in files.OrderByDescending(file => file.LastWriteTimeUtc))
        {
            full |= room - file.Length < bound / 10;
            if (full) file.Delete();
            else room -= file.Length;
        }
    }

    private string PathOf(Drawing drawing, float density) =>
        Path.Combine(folder, $"{drawing.Artwork.Fingerprint}-{drawing.Part?.Start.Value}-{density:0.###}-{Version}");
}
