using System.Diagnostics;

namespace Engine;

/// <summary>Long work that gives way to the frames by resting.</summary>
/// <remarks>
/// Not by a lower priority: a collection waits for every thread, and on a busy computer one of low priority would hold up the frame and
/// the sound until it has had a core.
/// </remarks>
internal static class LongWork
{
    // No sleep is shorter.
    private static readonly TimeSpan ShortestRest = TimeSpan.FromMilliseconds(1);

    // Who took longer has waited for another thread rather than worked, and may hold what somebody else waits for.
    private static readonly TimeSpan LongestRest = TimeSpan.FromMilliseconds(50);

    // When this thread last rested; 0 on threads that never do.
    [ThreadStatic] private static long rested;

    private static volatile bool framesAreLate;

    /// <summary>Set by the window.</summary>
    public static bool FramesAreLate { set => framesAreLate = value; }

    public static Task Run(Action work) => Run<object?>(() =>
    {
        work();
        return null;
    });

    public static Task<T> Run<T>(Func<T> work) => Task.Factory.StartNew(() =>
    {
        rested = Stopwatch.GetTimestamp();
        return work();
    }, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    /// <summary>Rests as long as it has worked, if frames are late. To be called often.</summary>
    public static void GiveWay()
    {
        if (rested == 0) return;
        var worked = Stopwatch.GetElapsedTime(rested);
        if (worked < ShortestRest) return;
        if (framesAreLate) Thread.Sleep(worked < LongestRest ? worked : LongestRest);
        rested = Stopwatch.GetTimestamp();
    }
}
