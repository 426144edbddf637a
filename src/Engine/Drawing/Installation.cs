namespace Engine;

/// <summary>Pictures that are drawn into the folder of finished ones, so that scenes and later runs have them at once.</summary>
public sealed class Installation
{
    private readonly List<(Func<string> Svg, float Density)> pictures;
    private readonly string? folder;
    private int done;

    internal Installation(List<(Func<string> Svg, float Density)> pictures, string? folder) => (this.pictures, this.folder) = (pictures, folder);

    /// <summary>How much of it is done, 0 to 1.</summary>
    public float Share => pictures.Count == 0 ? 1 : (float)Volatile.Read(ref done) / pictures.Count;

    /// <summary>The bytes of pixels that are missing.</summary>
    public Task<long> Missing() => Task.Run(() => pictures.AsParallel().Sum(picture => folder == null ? 0 : Raster.MissingBytes(picture.Svg(), picture.Density, folder)));

    /// <summary>Draws what is missing.</summary>
    public Task Install() => Task.Run(() => Parallel.ForEach(pictures, new ParallelOptions { MaxDegreeOfParallelism = Math.Clamp(Environment.ProcessorCount - 1, 1, 6) }, picture =>
    {
        if (folder != null) Raster.Load(picture.Svg(), picture.Density, folder);
        Interlocked.Increment(ref done);
    }));

    /// <summary>Takes the finished pictures away.</summary>
    public Task Remove() => Task.Run(() =>
    {
        if (folder == null) return;
        foreach (var (svg, density) in pictures) File.Delete(Raster.PathOf(svg(), density, folder));
    });
}
