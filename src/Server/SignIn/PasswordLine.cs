using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// The line in which passwords are hashed. Each takes a processor for a tenth of a second, so that only a few may have one at a time; the
/// others wait without holding a thread, and whoever hangs up leaves the line. Look at all else before.
/// </summary>
internal sealed class PasswordLine
{
    private static readonly int places = Math.Max(1, Environment.ProcessorCount / 4);

    private readonly SemaphoreSlim turns = new(places);

    /// <summary>
    /// Each user of this machine has only so many in the line as can have their turn at once; his others wait here. So nobody stands
    /// behind all that somebody else has sent.
    /// </summary>
    private readonly ConcurrentDictionary<string, SemaphoreSlim> users = [];

    /// <summary>Does the slow work when the caller's turn has come.</summary>
    public async Task<T> Hash<T>(Caller caller, Func<T> work)
    {
        var own = users.GetOrAdd(caller.User, static _ => new(places));
        await own.WaitAsync(caller.Gone);
        try
        {
            await turns.WaitAsync(caller.Gone);
            try
            {
                return work();
            }
            finally
            {
                turns.Release();
            }
        }
        finally
        {
            own.Release();
        }
    }
}
