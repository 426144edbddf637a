using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// A quota for each user of this machine, so that nobody uses up what the
/// others need. Where the system does not tell them apart, all share one.
/// </summary>
internal sealed class UserQuota(TimeProvider time, int most)
{
    private readonly ConcurrentDictionary<string, Quota> users = [];

    /// <inheritdoc cref="Quota.Take"/>
    public bool Take(Caller caller, string what) => users.GetOrAdd(caller.User, _ => new(time, most)).Take(what);
}
