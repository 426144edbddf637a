namespace Engine;

/// <summary>Finds when the next frame begins: by the monitor where it holds frames back, else by the clock.</summary>
internal sealed class FramePace(int refreshRate)
{
    private const double FrameTime = 1 / 60.0;

    // The monitor's beat is met even if the next frame takes this much longer.
    private const double Spare = 0.004;

    private readonly double beat = 1.0 / (refreshRate > 0 ? refreshRate : 60);
    private double average = 1.0 / (refreshRate > 0 ? refreshRate : 60);
    private double work;
    private double last;
    private double owed;
    private bool held = true;

    /// <summary>The monitor's, in hertz; 0 where it is not known.</summary>
    public int RefreshRate => refreshRate;

    private double Step => held ? beat : FrameTime;

    /// <summary>Whether a frame came so long after the one before that it was seen.</summary>
    public bool IsLate(double measured) => measured > 1.15 * Step;

    /// <summary>
    /// The time that a frame stands for. Small differences of its begin are evened out, so that motion is smooth; none of them is lost.
    /// </summary>
    public double Even(double measured)
    {
        double step = Step, beats = Math.Round(measured / step);
        if (beats is < 1 or > 4 || Math.Abs(measured - beats * step) > 0.3 * step)
        {
            var all = measured + owed;
            owed = 0;
            return Math.Max(all, 0);
        }
        owed += measured - beats * step;
        var paid = owed * 0.1;
        owed -= paid;
        return beats * step + paid;
    }

    /// <summary>When the next frame shall begin.</summary>
    /// <param name="begin">When this frame began.</param>
    /// <param name="worked">When it was ready to be shown.</param>
    /// <param name="shown">When it had been shown.</param>
    public double Next(double begin, double worked, double shown)
    {
        work = Math.Max(worked - begin, work * 0.95);
        average += (shown - last - average) * 0.1;
        last = shown;
        // Frames that come faster than the monitor shows them are not held back by it.
        if (average < 0.9 * beat) held = false;
        return held ? shown + beat - work - Spare : begin + FrameTime;
    }
}
