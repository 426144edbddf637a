namespace Engine;

/// <summary>The times of a running game: game time, real time since the start, and the wall clock.</summary>
public sealed class Clock
{
    /// <summary>In a frame that takes more seconds the machine has slept.</summary>
    internal const double LongestFrame = 3;

    private readonly Func<DateTime>? wall;
    private readonly DateTime start;
    private float scale = 1;

    /// <param name="wall">The wall clock; without one it runs from <paramref name="start"/> with the steps, as tests want it.</param>
    public Clock(Func<DateTime>? wall = null, DateTime start = default)
    {
        this.wall = wall;
        this.start = start == default ? new DateTime(2026, 1, 1, 12, 0, 0, DateTimeKind.Local) : start;
    }

    /// <summary>Game time in seconds. It follows <see cref="Scale"/> and never jumps more than 0.1 s a frame.</summary>
    public double Time { get; private set; }

    /// <summary>Game time of this frame in seconds.</summary>
    public float Delta { get; private set; }

    /// <summary>Seconds since the start, whatever the scale.</summary>
    public double RealTime { get; private set; }

    /// <summary>The same without the seconds that the machine slept, for what stands still with it.</summary>
    public double AwakeTime { get; private set; }

    /// <summary>Real seconds of this frame, uncut.</summary>
    public float RealDelta { get; private set; }

    /// <summary>
    /// Real seconds between presses. What was pressed while a frame took long comes after it all at once, so it never jumps more than 0.1 s.
    /// </summary>
    public double PressTime { get; private set; }

    /// <summary>Frames since the start.</summary>
    public long Frame { get; private set; }

    /// <summary>The time at which what runs right now was due. Waits and tweens begin here, so that a chain of them never drifts.</summary>
    public double Moment { get; internal set; }

    /// <summary>How fast game time runs, 0.1 to 10. It ends with the scene.</summary>
    public float Scale
    {
        get => scale;
        set => scale = Math.Clamp(value, 0.1f, 10f);
    }

    /// <summary>The local time of day.</summary>
    public DateTime Now => wall?.Invoke() ?? start.AddSeconds(RealTime);

    /// <summary>The same moment as Unix milliseconds.</summary>
    public long UnixMilliseconds => new DateTimeOffset(Now).ToUnixTimeMilliseconds();

    internal void Step(double seconds)
    {
        Frame++;
        RealDelta = (float)seconds;
        RealTime += seconds;
        if (seconds <= LongestFrame) AwakeTime += seconds;
        PressTime += Math.Min(RealDelta, 0.1);
        Delta = (float)(Math.Min(seconds, 0.1) * scale);
        Time += Math.Min(seconds, 0.1) * scale;
        Moment = Time;
    }
}
