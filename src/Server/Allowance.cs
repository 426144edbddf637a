namespace Server;

/// <summary>How often somebody may still do something: so many times a second, and more at once after a rest.</summary>
internal sealed class Allowance(TimeProvider time, int eachSecond, int atOnce)
{
    private readonly Lock gate = new();
    private DateTimeOffset counted = time.GetUtcNow();
    private double left = atOnce;

    /// <summary>Counts once more; false when it is one too many.</summary>
    public bool Take()
    {
        lock (gate)
        {
            var now = time.GetUtcNow();
            left = Math.Min(atOnce, left + Math.Max(0, (now - counted).TotalSeconds) * eachSecond);
            counted = now;
            if (left < 1)
                return false;
            left--;
            return true;
        }
    }
}
