using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Long work that gives way to the frames.</summary>
internal static partial class LowPriority
{
    // Not the lowest: a collection stops the frame until this thread, too, has had a core to stop on.
    private const int Niceness = 10;

    /// <summary>On a thread of its own, since a priority cannot be raised again everywhere.</summary>
    public static Task Run(Action work) => Task.Factory.StartNew(() =>
    {
        // On Linux a thread's priority means nothing, but each has a niceness of its own.
        if (OperatingSystem.IsLinux()) _ = nice(Niceness);
        else Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
        work();
    }, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    [LibraryImport("libc")]
    private static partial int nice(int more);
}
