namespace Engine;

/// <summary>Anything that ends: a routine, a tween, a clip, a popup. Routines wait for it and go on in the moment it ends.</summary>
public class Ending
{
    private List<Routine>? waiting;

    public bool Ended { get; private set; }

    /// <summary>Ends it; a second call does nothing.</summary>
    public void End()
    {
        if (Ended) return;
        Ended = true;
        OnEnd();
        if (waiting is not { } routines) return;
        waiting = null;
        foreach (var routine in routines) routine.Resume(this);
    }

    /// <summary>Runs before anyone who waits goes on.</summary>
    protected virtual void OnEnd() { }

    internal void AddWaiting(Routine routine) => (waiting ??= []).Add(routine);

    /// <summary>Makes an object ready for another use.</summary>
    protected void Reopen()
    {
        Ended = false;
        waiting = null;
    }
}
