namespace Engine;

/// <summary>The finished pictures on disk.</summary>
internal sealed class PictureCache(DiskCache disk)
{
    // Goes up when the same SVG gives other pixels.
    private const int Version = 2;

    public bool HasSpareRoom => disk.HasSpareRoom;

    public bool Has(Drawing drawing, float density) => File.Exists(PathOf(drawing, density));

    public void Remove(Drawing drawing, float density) => File.Delete(PathOf(drawing, density));

    /// <summary>The kept pixels, or none.</summary>
    public Raster? Find(Drawing drawing, float density)
    {
        var path = PathOf(drawing, density);
        try
        {
            if (!DiskCache.Use(path)) return null;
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
        try
        {
            using (var file = File.Create(draft, 1 << 16))
            {
                raster.Write(file);
                length = file.Position;
            }
            File.Move(draft, path, true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Half a picture would take the last room of a full disk from the accounts.
            File.Delete(draft);
            // Windows replaces no file that another thread has open, and that one is the same picture.
            if (!File.Exists(path)) throw;
            return;
        }
        disk.Add(length);
    }

    private string PathOf(Drawing drawing, float density) =>
        Path.Combine(disk.Pictures, $"{drawing.Artwork.Fingerprint}-{drawing.Part?.Start.Value}-{density:0.###}-{Version}");
}
