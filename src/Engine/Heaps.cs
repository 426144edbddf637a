using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Makes the heaps give back what the game has let go of. Left alone, they stay as large as they have ever been.</summary>
internal static partial class Heaps
{
    private const int TrimThreshold = -1, MapThreshold = -3;

    // Only the GNU C library hoards so, and only it has these calls.
    private static readonly bool Gnu = OperatingSystem.IsLinux()
        && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), nameof(malloc_trim), out _);

    /// <summary>Large blocks go straight back to the system.</summary>
    public static void KeepSmall()
    {
        if (!Gnu) return;
        _ = mallopt(MapThreshold, 1 << 20);
        _ = mallopt(TrimThreshold, 2 << 20);
    }

    /// <summary>Makes what lives now old, or two collections in the middle of the play would have to move all of a new scene.</summary>
    public static void Settle()
    {
        GC.Collect(1);
        GC.Collect(1);
        Trim();
    }

    /// <summary>Takes some hundredths of a second: for the moment between two scenes.</summary>
    public static void Sweep()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        Trim();
    }

    // Gives back what is free outside the collector's heap. Other threads that use that heap wait meanwhile.
    private static void Trim()
    {
        if (Gnu) _ = malloc_trim(0);
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int option, int value);

    [LibraryImport("libc")]
    private static partial int malloc_trim(nuint kept);
}
