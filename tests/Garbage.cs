namespace Tests;

/// <summary>Measures what some frames allocate.</summary>
public static class Garbage
{
    /// <summary>
    /// The bytes of the cleanest of three passes. A frame's garbage comes in
    /// every pass; what the runtime allocates now and then for itself does not.
    /// </summary>
    public static long Of(Action pass) => Enumerable.Range(0, 3).Min(_ =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        pass();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
