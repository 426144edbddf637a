namespace Client.Slots;

/// <summary>
/// One step of a round: a routine that a skip can cut short. Once it has ended nothing of it
/// runs on, and its end action has run exactly once, also when a skip ended it before it began.
/// </summary>
/// <param name="steps">The work; the step is done when it is.</param>
/// <param name="skippable">A skip ends it at once, and a skip before its turn leaves it out.</param>
/// <param name="atEnd">Runs at the end, whichever way that comes.</param>
public class State(Func<IEnumerator<Wait>>? steps = null, bool skippable = false, Action? atEnd = null)
{
    private Routine? running;
    private Action? ended;
    private bool done;

    /// <summary>The skip flag that the step received; a finished group hands its own on to the next one.</summary>
    public bool isSkip { get; protected set; }

    /// <summary>May change while the step runs.</summary>
    public bool flagSkipActive { get; set; } = skippable;

    /// <summary>Begins the step.</summary>
    /// <param name="stage">The node to which its routine belongs.</param>
    /// <param name="skip">Whether the steps before were skipped; null says nothing about it.</param>
    public virtual void onStart(Node stage, bool? skip = null)
    {
        Reopen();
        if (skip == true)
        {
            isSkip = true;
            if (flagSkipActive)
            {
                setDone();
                return;
            }
        }
        if (steps == null)
        {
            setDone();
            return;
        }
        running = stage.Run(Work(stage, steps));
        if (done) running.Stop();
    }

    /// <summary>The player skips (true), or the skip is over for what follows (false); either ends an unfinished skippable step.</summary>
    public virtual void setSkipFlagDuringPlay(bool flag)
    {
        isSkip = flag;
        if (flagSkipActive) setDone();
    }

    public bool isDone() => done;

    /// <summary>Runs when the step has ended.</summary>
    public void addOnEndCallback(Action action) => ended += action;

    internal void Reopen() => done = false;

    /// <summary>Ends the step; a second call does nothing.</summary>
    protected void setDone()
    {
        if (done) return;
        done = true;
        running?.Stop();
        try
        {
            atEnd?.Invoke();
        }
        catch (Exception error)
        {
            App.Current.Log.Error("The end of a slot step failed", error);
        }
        ended?.Invoke();
    }

    // A step that fails is logged by its routine and ends here, so that the round goes on.
    private IEnumerator<Wait> Work(Node stage, Func<IEnumerator<Wait>> work)
    {
        try
        {
            yield return Wait.For(work());
        }
        finally
        {
            if (stage.OnStage) setDone();
        }
    }
}

/// <summary>A pause in a round; only a real skip cuts it short.</summary>
public sealed class WaitSecondState(double waitSecond, bool skippable = true) : State(() => Pause(waitSecond), skippable)
{
    public override void setSkipFlagDuringPlay(bool flag)
    {
        if (flag) base.setSkipFlagDuringPlay(flag);
        else isSkip = flag;
    }

    private static IEnumerator<Wait> Pause(double seconds)
    {
        yield return Wait.Seconds(seconds);
    }
}
