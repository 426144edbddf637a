namespace Client.Slots;

/// <summary>
/// A round, or a part of one, as a table: its rows run in the order of their numbers, equal numbers together.
/// Skips travel down to what runs.
/// </summary>
public sealed class SequencialState : State
{
    private readonly SortedList<int, ConcurrentState> subStates = [];
    private Node? stage;
    private int curIdx = -1;

    public SequencialState(params ReadOnlySpan<Row> rows)
    {
        foreach (var row in rows)
            if (row.When) insert(row.Order, row.State);
    }

    private ConcurrentState? Running => curIdx >= 0 && curIdx < subStates.Count ? subStates.GetValueAtIndex(curIdx) : null;

    /// <summary>Adds a step at its place in the order.</summary>
    public void insert(int order, State state)
    {
        if (!subStates.TryGetValue(order, out var group))
        {
            subStates[order] = group = new();
            group.addOnEndCallback(() => Next(group.isSkip));
        }
        group.insert(state);
    }

    public override void onStart(Node stage, bool? skip = null)
    {
        this.stage = stage;
        curIdx = -1;
        Reopen();
        Next(skip);
    }

    /// <summary>Tells the running steps; once the last ones are over a skip changes nothing.</summary>
    public override void setSkipFlagDuringPlay(bool flag) => Running?.setSkipFlagDuringPlay(flag);

    private void Next(bool? skip)
    {
        curIdx++;
        if (Running is { } group)
        {
            group.onStart(stage!, skip);
            return;
        }
        if (subStates.Count > 0) isSkip = skip == true;
        setDone();
    }
}
