namespace Engine;

/// <summary>
/// Steps spread over frames, written as a C# iterator. It belongs to a node and ends when that node is hidden or destroyed.
/// </summary>
public sealed class Routine : Ending
{
    private readonly Node owner;
    private readonly Stack<IEnumerator<Wait>> steps = new(1);
    private bool running;
    private bool stopped;

    internal Routine(Node owner, IEnumerator<Wait>? steps)
    {
        this.owner = owner;
        if (steps != null) this.steps.Push(steps);
    }

    internal Func<bool>? Test { get; private set; }

    /// <summary>Changes with every wait, so that an outdated entry of a queue is known as such.</summary>
    internal int Ticket { get; private set; }

    private object? waitingFor;

    /// <summary>Ends it now; its finally blocks run. A routine that stops itself goes on to its next wait first.</summary>
    public void Stop()
    {
        if (Ended || stopped) return;
        stopped = true;
        if (!running) Finish();
    }

    internal void Resume(Ending ending)
    {
        if (ReferenceEquals(waitingFor, ending)) Advance();
    }

    /// <summary>Runs to the next wait that is not over yet.</summary>
    internal void Advance()
    {
        if (Ended || running) return;
        Ticket++;
        Test = null;
        waitingFor = null;
        var app = owner.App;
        running = true;
        while (!stopped && steps.Count > 0)
        {
            bool more;
            var step = steps.Peek();
            try
            {
                more = step.MoveNext();
            }
            catch (Exception error)
            {
                app.Log.Error($"A routine of {owner.Path} failed", error);
                stopped = true;
                break;
            }
            if (!more)
            {
                steps.Pop();
                Dispose(step);
                continue;
            }
            if (stopped || Sleeps(step.Current, app)) break;
        }
        running = false;
        if (stopped || steps.Count == 0) Finish();
    }

    private bool Sleeps(Wait wait, App app)
    {
        switch (wait.Kind)
        {
            case Wait.Kinds.Inner:
                steps.Push((IEnumerator<Wait>)wait.What!);
                return false;
            case Wait.Kinds.For:
                var ending = (Ending)wait.What!;
                if (ending.Ended) return false;
                waitingFor = ending;
                ending.AddWaiting(this);
                return true;
            case Wait.Kinds.Until:
                Test = (Func<bool>)wait.What!;
                break;
        }
        return app.Routines.Sleep(this, wait);
    }

    private void Finish()
    {
        Ticket++;
        waitingFor = null;
        while (steps.TryPop(out var step)) Dispose(step);
        owner.Forget(this);
        End();
    }

    private void Dispose(IEnumerator<Wait> step)
    {
        try
        {
            step.Dispose();
        }
        catch (Exception error)
        {
            owner.App.Log.Error($"The end of a routine of {owner.Path} failed", error);
        }
    }
}

/// <summary>The sleeping routines of one game, woken in the order in which they are due.</summary>
internal sealed class Routines(Clock clock)
{
    private readonly PriorityQueue<(Routine, int Ticket), (double Due, long Order)> timed = new();
    private readonly PriorityQueue<(Routine, int Ticket), (double Due, long Order)> realTimed = new();
    private readonly List<(Routine Routine, int Ticket)> atEndOfFrame = [];
    private List<(Routine Routine, int Ticket)> everyFrame = [];
    private List<(Routine Routine, int Ticket)> turn = [];
    private long order;

    /// <summary>How many routines there have been.</summary>
    internal long Begun { get; set; }

    /// <summary>Puts a routine to sleep; false when its time has already come and it goes on at once.</summary>
    internal bool Sleep(Routine routine, Wait wait)
    {
        var entry = (routine, routine.Ticket);
        switch (wait.Kind)
        {
            case Wait.Kinds.Seconds:
                var due = clock.Moment + wait.Time;
                // What was due within this frame takes over the time that is left of it.
                if (due <= clock.Time)
                {
                    clock.Moment = due;
                    return false;
                }
                timed.Enqueue(entry, (due, order++));
                return true;
            case Wait.Kinds.RealSeconds:
                realTimed.Enqueue(entry, (clock.RealTime + wait.Time, order++));
                return true;
            case Wait.Kinds.EndOfFrame:
                atEndOfFrame.Add(entry);
                return true;
            default:
                everyFrame.Add(entry);
                return true;
        }
    }

    internal void Run()
    {
        (turn, everyFrame) = (everyFrame, turn);
        foreach (var entry in turn)
        {
            if (entry.Routine.Ended || entry.Routine.Ticket != entry.Ticket) continue;
            if (entry.Routine.Test is { } test && !Holds(test)) everyFrame.Add(entry);
            else entry.Routine.Advance();
        }
        turn.Clear();
        Wake(realTimed, clock.RealTime, false);
        Wake(timed, clock.Time, true);
        clock.Moment = clock.Time;
    }

    internal void RunEndOfFrame()
    {
        var count = atEndOfFrame.Count;
        for (var i = 0; i < count; i++)
        {
            var (routine, ticket) = atEndOfFrame[i];
            if (!routine.Ended && routine.Ticket == ticket) routine.Advance();
        }
        atEndOfFrame.RemoveRange(0, count);
    }

    private void Wake(PriorityQueue<(Routine, int Ticket), (double Due, long Order)> queue, double now, bool carry)
    {
        while (queue.TryPeek(out var entry, out var when) && when.Due <= now)
        {
            queue.Dequeue();
            var (routine, ticket) = entry;
            if (routine.Ended || routine.Ticket != ticket) continue;
            clock.Moment = carry ? when.Due : clock.Time;
            routine.Advance();
        }
    }

    // A failing test counts as true: the routine then meets the same fault in a place that is logged with its node.
    private static bool Holds(Func<bool> test)
    {
        try
        {
            return test();
        }
        catch (Exception error)
        {
            App.Current.Log.Error("A wait's test failed", error);
            return true;
        }
    }
}
