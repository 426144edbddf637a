namespace Server;

/// <summary>Lets only so many different things happen within a minute: guesses of one player, new players of one user.</summary>
internal sealed class Quota(TimeProvider time, int most)
{
    private static readonly TimeSpan span = TimeSpan.FromMinutes(1);

    private readonly Queue<(string What, DateTimeOffset When)> taken = [];

    /// <summary>Whether there were so many already.</summary>
    public bool IsSpent
    {
        get
        {
            lock (taken)
            {
                // A clock that was set back must not stretch the wait.
                while (taken.TryPeek(out var first) && (time.GetUtcNow() - first.When).Duration() >= span)
                    taken.Dequeue();
                return taken.Count >= most;
            }
        }
    }

    /// <summary>Counts one, unless it was counted within this minute; false when it is one too many.</summary>
    public bool Take(string what)
    {
        lock (taken)
        {
            var spent = IsSpent;
            if (taken.Any(one => one.What == what))
                return true;
            if (!spent)
                taken.Enqueue((what, time.GetUtcNow()));
            return !spent;
        }
    }
}
