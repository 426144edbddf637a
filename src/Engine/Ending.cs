namespace Engine;

/// <summary>Anything that ends: a routine, a tween, a clip, a popup. Routines wait for it and go on in the moment it ends.</summary>
public class Ending
{
    // Mostly one routine waits, and needs no list.
    private Routine? first;
    private List<Routine>? others;

    public bool Ended { get; private set; }

    /// <summary>Ends it; a second call does nothing.</summary>
    public void End()
    {
        if (Ended) return;
        Ended = true;
        OnEnd();
        var one = first;
        var more = others;
        first = null;
        others = null;
        one?.Resume(this);
        if (more == null) return;
        foreach (var routine in more) routine.Resume(this);
    }

    /// <summary>Runs before anyone who waits goes on.</summary>
    protected virtual void OnEnd() { }

    internal void AddWaiting(Routine routine)
    {
        if (first == null) first = routine;
        else (others ??= []).Add(routine);
    }

    /// <summary>Makes an object ready for another use.</summary>
    protected void Reopen()
    {
        Ended = false;
        first = null;
        others = null;
    }
}
