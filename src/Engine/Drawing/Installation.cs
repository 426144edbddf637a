namespace Engine;

/// <summary>Pictures that are drawn into the folder of finished ones, so that scenes and later runs have them at once.</summary>
public sealed class Installation
{
    private static readonly ParallelOptions Threads = new() { MaxDegreeOfParallelism = PictureLoader.Threads };

    private readonly Pictures owner;
    private readonly Lazy<List<(Drawing Drawing, float Density)>> found;
    private readonly PictureCache? cache;
    private int done;

    /// <param name="owner">Whose pictures they are.</param>
    /// <param name="find">Gives the pictures; runs on another thread.</param>
    /// <param name="cache">Where finished ones are kept.</param>
    internal Installation(Pictures owner, Func<List<(Drawing Drawing, float Density)>> find, PictureCache? cache)
    {
        this.owner = owner;
        found = new(find);
        this.cache = cache;
    }

    /// <summary>How much of it is done, 0 to 1.</summary>
    public float Share => !found.IsValueCreated ? 0 : found.Value.Count == 0 ? 1 : (float)Volatile.Read(ref done) / found.Value.Count;

    /// <summary>The bytes of pixels that are missing.</summary>
    public Task<long> Missing() => owner.Attend(Task.Run(() => found.Value.Where(IsMissing)
        .Select(picture => picture.Drawing.Artwork.View.Size * picture.Density).Sum(size => (long)size.X * (long)size.Y * 4)));

    /// <summary>Draws what is missing.</summary>
    public Task Install() => owner.Attend(Task.Run(() => Parallel.ForEach(found.Value, Threads, picture =>
    {
        if (IsMissing(picture)) Draw(picture);
        Interlocked.Increment(ref done);
    })));

    /// <summary>Draws what is missing on this thread, one after the other, while it may and the disk has room to spare.</summary>
    internal void InstallWhile(Func<bool> mayGoOn)
    {
        foreach (var picture in found.Value.TakeWhile(_ => mayGoOn() && cache?.HasSpareRoom == true).Where(IsMissing))
        {
            Draw(picture);
            LongWork.GiveWay();
        }
    }

    /// <summary>Takes the finished pictures away.</summary>
    public Task Remove() => Task.Run(() =>
    {
        foreach (var (drawing, density) in found.Value) cache?.Remove(drawing, density);
    });

    private void Draw((Drawing Drawing, float Density) picture)
    {
        using var raster = Raster.Draw(picture.Drawing, picture.Density);
        cache!.Keep(picture.Drawing, picture.Density, raster);
    }

    private bool IsMissing((Drawing Drawing, float Density) picture) => cache?.Has(picture.Drawing, picture.Density) == false;
}
