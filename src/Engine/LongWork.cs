using System.Diagnostics;

namespace Engine;

/// <summary>Long work that gives way to the frames by resting.</summary>
/// <remarks>
/// Not by a lower priority: a collection waits for every thread, and on a busy computer one of low priority would hold up the frame and
/// the sound until it has had a core.
/// </remarks>
internal static class LongWork
{
    // When this thread last rested; 0 on threads that never do.
    [ThreadStatic] private static long rested;

    private static volatile bool framesAreLate;

    /// <summary>Set by the window.</summary>
    public static bool FramesAreLate { set => framesAreLate = value; }

    public static Task Run(Action work) => Task.Factory.StartNew(() =>
    {
        rested = Stopwatch.GetTimestamp();
        work();
    }, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    /// <summary>Rests as long as it has worked, if frames are late. Called every few milliseconds.</summary>
    public static void GiveWay()
    {
        if (rested == 0) return;
        if (framesAreLate) Thread.Sleep(Stopwatch.GetElapsedTime(rested));
        rested = Stopwatch.GetTimestamp();
    }
}
