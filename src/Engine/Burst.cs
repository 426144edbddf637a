namespace Engine;

/// <summary>
/// Presses at one place, or of one key, that follow each other quickly. They are meant for what was there at the first, until the player
/// pauses, or has pressed on for so long that he has seen what is there now.
/// </summary>
internal sealed class Burst(Clock clock)
{
    private const double Longest = 1.5;

    // After a press that was ignored. Who presses more slowly than this is heard at every second press.
    private const double Pause = 0.4;

    private double began = double.NegativeInfinity, last;

    /// <summary>The frame of its first press.</summary>
    public long Frame { get; private set; }

    /// <summary>A press at this moment belongs to it.</summary>
    /// <param name="steady">For what is pressed at a steady pace it is no longer than a double click.</param>
    public bool GoesOn(bool steady = false) => clock.PressTime < began + Pointer.SecondPressTime
        || !steady && clock.PressTime < Math.Min(last + Pause, began + Longest);

    /// <summary>A press goes on with it, or begins the next one.</summary>
    public void Press(bool steady = false)
    {
        if (GoesOn(steady)) last = clock.PressTime;
        else Begin();
    }

    public void Begin()
    {
        began = last = clock.PressTime;
        Frame = clock.Frame;
    }

    public void End() => began = double.NegativeInfinity;
}
