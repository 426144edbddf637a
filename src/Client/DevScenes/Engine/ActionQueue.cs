namespace Client.DevScenes.Engine;

/// <summary>Steps in order, each of which says itself when it is done; the running one stays at the head.</summary>
/// <remarks>The game itself takes a <see cref="StepQueue"/>, which ends with its node.</remarks>
public sealed class ActionQueue
{
    private readonly Queue<Action> queue = new();

    public Signal<Action> OnAdd { get; } = new();

    public Signal<Action> OnNext { get; } = new();

    public Signal OnClear { get; } = new();

    /// <summary>Appends a step; in an empty queue it runs at once.</summary>
    public void Add(Action step)
    {
        queue.Enqueue(step);
        OnAdd.Raise(step);
        if (queue.Count == 1) NextRequest();
    }

    /// <summary>The running step is done: the next one runs.</summary>
    public void Next()
    {
        if (!queue.TryDequeue(out var done)) return;
        OnNext.Raise(done);
        NextRequest();
    }

    public void Remove()
    {
        OnClear.Raise();
        queue.Clear();
    }

    private void NextRequest()
    {
        if (!queue.TryPeek(out var step)) return;
        try
        {
            step();
        }
        catch (Exception error)
        {
            App.Current.Log.Error("A step failed and is left out", error);
            Next();
        }
    }
}
