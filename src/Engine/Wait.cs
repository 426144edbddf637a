namespace Engine;

/// <summary>What a routine yields: how long it sleeps.</summary>
public readonly struct Wait
{
    internal enum Kinds { Frame, Seconds, RealSeconds, EndOfFrame, Until, For, Inner }

    private Wait(Kinds kind, double seconds = 0, object? what = null)
    {
        Kind = kind;
        Time = seconds;
        What = what;
    }

    internal Kinds Kind { get; }
    internal double Time { get; }
    internal object? What { get; }

    /// <summary>Until the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Until this frame has been drawn.</summary>
    public static Wait EndOfFrame => new(Kinds.EndOfFrame);

    /// <summary>Game time; 0 is the next frame.</summary>
    public static Wait Seconds(double seconds) => seconds <= 0 ? Frame : new(Kinds.Seconds, seconds);

    /// <summary>Real time, whatever the clock's scale; 0 is the next frame.</summary>
    public static Wait RealSeconds(double seconds) => seconds <= 0 ? Frame : new(Kinds.RealSeconds, seconds);

    /// <summary>Until the test holds; asked once a frame.</summary>
    public static Wait Until(Func<bool> test) => new(Kinds.Until, what: test);

    /// <summary>Until it has ended; at once when it already has.</summary>
    public static Wait For(Ending ending) => new(Kinds.For, what: ending);

    /// <summary>Until the task is over, also when it failed: look at the task afterwards.</summary>
    public static Wait For(Task task) => new(Kinds.Until, what: (Func<bool>)(() => task.IsCompleted));

    /// <summary>Runs these steps as a part of the waiting routine.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(Kinds.Inner, what: steps);
}
