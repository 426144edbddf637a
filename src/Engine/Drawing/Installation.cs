namespace Engine;

/// <summary>Pictures that are drawn into the folder of finished ones, so that scenes and later runs have them at once.</summary>
public sealed class Installation
{
    private static readonly ParallelOptions Threads = new() { MaxDegreeOfParallelism = Math.Clamp(Environment.ProcessorCount - 1, 1, 6) };

    private readonly Pictures owner;
    private readonly Lazy<List<(Func<string> Svg, float Density)>> found;
    private readonly string? folder;
    private int done;

    /// <param name="owner">Whose pictures they are.</param>
    /// <param name="find">Gives the pictures; runs on another thread.</param>
    /// <param name="folder">Where finished ones are kept.</param>
    internal Installation(Pictures owner, Func<List<(Func<string> Svg, float Density)>> find, string? folder) =>
        (this.owner, found, this.folder) = (owner, new(find), folder);

    /// <summary>How much of it is done, 0 to 1.</summary>
    public float Share => !found.IsValueCreated ? 0 : found.Value.Count == 0 ? 1 : (float)Volatile.Read(ref done) / found.Value.Count;

    /// <summary>The bytes of pixels that are missing.</summary>
    public Task<long> Missing() => owner.Attend(Task.Run(() =>
        found.Value.AsParallel().Sum(picture => folder == null ? 0 : Raster.MissingBytes(picture.Svg(), picture.Density, folder))));

    /// <summary>Draws what is missing.</summary>
    public Task Install() => owner.Attend(Task.Run(() => Parallel.ForEach(found.Value, Threads, picture =>
    {
        if (folder != null) Raster.Load(picture.Svg(), picture.Density, folder).Release();
        Interlocked.Increment(ref done);
    })));

    /// <summary>Takes the finished pictures away.</summary>
    public Task Remove() => Task.Run(() =>
    {
        if (folder == null) return;
        foreach (var (svg, density) in found.Value) File.Delete(Raster.PathOf(svg(), density, folder));
    });
}
