namespace Engine;

/// <summary>
/// Steps that run one after another. Each frame all steps that need not wait run in a row; a failing step is logged and dropped.
/// </summary>
/// <remarks>It rests while its node is hidden.</remarks>
public class StepQueue : Node
{
    private readonly LinkedList<Step> steps = [];
    private Routine? running;
    private double idle;

    /// <summary>Steps that have not begun.</summary>
    public int Count => steps.Count;

    /// <summary>Those of them that take their time.</summary>
    public int Lasting => steps.Count(step => step.Routine != null);

    /// <summary>No new step begins while it is set.</summary>
    public bool Paused { get; set; }

    /// <summary>
    /// Seconds of game time that waiting steps may stand still before <see cref="Stuck"/> is raised once; 0 for no limit.
    /// </summary>
    public double Watchdog { get; set; }

    public Signal Stuck { get; } = new();

    public Signal<Step> Added { get; } = new();

    /// <summary>Raised when a step leaves the queue to run.</summary>
    public Signal<Step> Taken { get; } = new();

    /// <summary>Raised before the queue is emptied by hand.</summary>
    public Signal Clearing { get; } = new();

    public Step Add(Action action) => Append(new Step(action, null));

    /// <summary>A step that takes its time: the next one waits until it has ended.</summary>
    /// <param name="routine">The step.</param>
    /// <param name="name">What it does, for logs, where the routine only wraps that.</param>
    public Step Add(Func<IEnumerator<Wait>> routine, string? name = null) => Append(new Step(null, routine) { Name = name });

    /// <summary>Holds everything behind it for some seconds, or until <see cref="Step.Resume"/>.</summary>
    public Step AddPause(double seconds) => Append(new Step(null, null) { Delay = seconds });

    /// <summary>Drops all steps that wait; the running one goes on.</summary>
    public void Clear(bool stopRunning = false)
    {
        Clearing.Raise();
        steps.Clear();
        if (stopRunning) running?.Stop();
    }

    /// <summary>A long step tells the watchdog that it is getting on.</summary>
    public void Progress() => idle = 0;

    protected override void OnFrame()
    {
        var moved = false;
        while (!Paused && running is not { Ended: false } && steps.First?.Value is { } step)
        {
            if (step.Delay > 0)
            {
                step.Delay -= App.Clock.Delta;
                break;
            }
            steps.RemoveFirst();
            moved = true;
            Taken.Raise(step);
            Play(step);
            if (!OnStage) return;
        }
        if (moved || steps.Count == 0)
        {
            idle = 0;
            return;
        }
        var before = idle;
        idle += App.Clock.Delta;
        if (Watchdog > 0 && before < Watchdog && idle >= Watchdog) Stuck.Raise();
    }

    protected override void OnHide() => running = null;

    private Step Append(Step step)
    {
        steps.AddLast(step);
        Added.Raise(step);
        return step;
    }

    private void Play(Step step)
    {
        try
        {
            step.Action?.Invoke();
            if (step.Routine != null) running = Run(step.Routine());
        }
        catch (Exception error)
        {
            App.Log.Error($"A step of {Path} failed", error);
        }
    }
}

/// <summary>One entry of a <see cref="StepQueue"/>.</summary>
public sealed class Step(Action? action, Func<IEnumerator<Wait>>? routine)
{
    internal Action? Action { get; } = action;

    internal Func<IEnumerator<Wait>>? Routine { get; } = routine;

    internal string? Name { get; init; }

    /// <summary>Seconds of game time still to wait at the head of the queue.</summary>
    public double Delay { get; internal set; }

    /// <summary>What the step does, for logs: the owner's class, "-" and the method.</summary>
    public string Label => ((Delegate?)Action ?? Routine)?.Method is { DeclaringType: { } type } method
        // The compiler puts what is written in place into a class of its own.
        ? $"{(type.DeclaringType ?? type).Name}-{Name ?? method.Name}"
        : "pause";

    /// <summary>Lets the step wait at the head of the queue, counted from when it gets there.</summary>
    public Step AddDelay(double seconds)
    {
        Delay += seconds;
        return this;
    }

    /// <summary>Ends the waiting.</summary>
    public void Resume() => Delay = 0;
}
