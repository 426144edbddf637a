namespace Server;

/// <summary>Counts what may happen only so often within a while.</summary>
internal sealed class Quota(TimeProvider time, int most, TimeSpan span)
{
    private readonly Queue<DateTimeOffset> taken = [];

    /// <summary>Whether it has happened so often already.</summary>
    public bool IsSpent
    {
        get
        {
            lock (taken)
            {
                // A clock that was set back must not stretch the wait.
                while (taken.TryPeek(out var first) && (time.GetUtcNow() - first).Duration() >= span)
                    taken.Dequeue();
                return taken.Count >= most;
            }
        }
    }

    /// <summary>Counts once more; false when it is one too many.</summary>
    public bool Take()
    {
        lock (taken)
        {
            if (IsSpent)
                return false;
            taken.Enqueue(time.GetUtcNow());
            return true;
        }
    }
}
