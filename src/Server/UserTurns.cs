using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// A line for work of which only so much can go on at a time: there the users of this machine take turns. Who waits holds no thread, and
/// whoever hangs up leaves the line.
/// </summary>
internal sealed class UserTurns(int places)
{
    private readonly SemaphoreSlim turns = new(places);

    /// <summary>
    /// Each user of this machine has only so many in the line as can have their turn at once; his others wait here. So nobody stands
    /// behind all that somebody else has sent.
    /// </summary>
    private readonly ConcurrentDictionary<string, SemaphoreSlim> users = [];

    /// <summary>Does the work when the caller's turn has come.</summary>
    public async Task<T> Run<T>(Caller caller, Func<T> work)
    {
        var own = users.GetOrAdd(caller.User, static (_, places) => new(places), places);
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
