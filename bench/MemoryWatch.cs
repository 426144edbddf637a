namespace Bench;

/// <summary>Looks at the memory of the whole process again and again. Drawn in software, the textures are a part of it.</summary>
internal sealed class MemoryWatch : IDisposable
{
    private readonly Timer timer;
    private long most;

    public MemoryWatch() => timer = new Timer(_ => most = Most, null, 0, 10);

    /// <summary>Megabytes.</summary>
    public static long Now => Environment.WorkingSet >> 20;

    /// <summary>The most megabytes since it was made.</summary>
    public long Most => Math.Max(most, Now);

    public void Dispose() => timer.Dispose();
}
