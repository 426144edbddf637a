namespace Server;

/// <summary>How many frames a player may still send. Much of what he sends is told to others, who must be able to keep up.</summary>
internal sealed class FrameAllowance(TimeProvider time)
{
    /// <summary>No finger presses faster for long; what waited on a slow line may come all at once.</summary>
    public const int EachSecond = 20, AtOnce = 200;

    private readonly Lock gate = new();
    private DateTimeOffset counted = time.GetUtcNow();
    private double left = AtOnce;

    /// <summary>Counts one frame; false when it is one too many.</summary>
    public bool Take()
    {
        lock (gate)
        {
            var now = time.GetUtcNow();
            left = Math.Min(AtOnce, left + Math.Max(0, (now - counted).TotalSeconds) * EachSecond);
            counted = now;
            if (left < 1)
                return false;
            left--;
            return true;
        }
    }
}
