namespace Engine;

/// <summary>
/// The finished pictures and sounds on disk. Several games may share them; beyond their one bound, those that were used longest ago go.
/// </summary>
/// <param name="root">The folder in which theirs lie.</param>
/// <param name="bound">Bytes.</param>
public sealed class DiskCache(string root, long bound = DiskCache.UsualBound)
{
    // All sounds and all pictures of the usual window take 350 megabytes; the rest is for larger windows.
    private const long UsualBound = 600L << 20;

    private readonly Lock sweeping = new();

    // What may still be written; unknown until the folders have been looked through.
    private long? room;

    public string Pictures { get; } = Directory.CreateDirectory(Path.Combine(root, "pictures")).FullName;

    public string Sounds { get; } = Directory.CreateDirectory(Path.Combine(root, "sounds")).FullName;

    /// <summary>There is room for what nobody has asked for yet: that must never push out what is in use.</summary>
    internal bool HasSpareRoom
    {
        get
        {
            lock (sweeping) return (room ??= Sweep()) > bound / 8;
        }
    }

    /// <summary>Whether a file is there; it is then the last to go.</summary>
    internal static bool Use(string path)
    {
        if (!File.Exists(path)) return false;
        // On a read-only disk it can still be read.
        Try(() => File.SetLastWriteTimeUtc(path, DateTime.UtcNow));
        return true;
    }

    /// <summary>Counts a file that has just been written.</summary>
    internal void Add(long bytes)
    {
        lock (sweeping) room = room >= bytes ? room - bytes : Sweep();
    }

    /// <summary>Deletes all other files of a folder, but for new ones: another game may be writing them.</summary>
    internal void KeepOnly(string folder, IEnumerable<string> paths)
    {
        lock (sweeping)
        {
            foreach (var path in Directory.GetFiles(folder).Except(paths))
                if (File.GetLastWriteTimeUtc(path) < DateTime.UtcNow.AddMinutes(-1)) Try(() => File.Delete(path));
            room = null;
        }
    }

    // A tenth is left free, so that the next files need no look at the folders.
    private long Sweep()
    {
        var left = bound;
        var full = false;
        var files = new[] { Pictures, Sounds }.SelectMany(folder => new DirectoryInfo(folder).GetFiles()).Where(file => file.Exists);
        foreach (var file in files.OrderByDescending(file => file.LastWriteTimeUtc))
        {
            var length = file.Length;
            full |= left - length < bound / 10;
            // Some systems keep a file while it is read.
            if (!full || !Try(file.Delete)) left -= length;
        }
        return left;
    }

    private static bool Try(Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
