namespace Client.Slots;

/// <summary>A round, or a part of one, as a table: its rows run in the order of their numbers, equal numbers together. Skips travel down to what runs.</summary>
public sealed class SequencialState : State
{
    private sealed class Group(int order)
    {
        public int Order => order;
        public List<State> Members { get; } = [];
        public bool IsSkip { get; set; }
    }

    private readonly List<Group> groups = [];
    private Node? stage;
    private int curIdx;

    public SequencialState(params ReadOnlySpan<Row> rows)
    {
        foreach (var row in rows)
            if (row.When) Insert(row.Order, row.State);
    }

    /// <summary>Adds a step at its place in the order.</summary>
    public void Insert(int order, State state)
    {
        int at = groups.FindIndex(group => group.Order >= order);
        if (at < 0) at = groups.Count;
        if (at == groups.Count || groups[at].Order != order) groups.Insert(at, new Group(order));
        var group = groups[at];
        group.Members.Add(state);
        state.WhenDone(() => Check(group));
    }

    public override void Start(Node stage, bool? skip = null)
    {
        this.stage = stage;
        curIdx = -1;
        Reopen();
        Next(skip);
    }

    /// <summary>Tells the running steps; once the last ones are over a skip changes nothing.</summary>
    public override void Skip(bool flag)
    {
        if (curIdx < 0 || curIdx >= groups.Count) return;
        var group = groups[curIdx];
        group.IsSkip = flag;
        foreach (var member in group.Members)
            if (!member.Done) member.Skip(flag);
    }

    private void Next(bool? skip)
    {
        if (++curIdx == groups.Count)
        {
            if (groups.Count > 0) IsSkip = skip == true;
            SetDone();
            return;
        }
        var group = groups[curIdx];
        if (skip is { } flag) group.IsSkip = flag;
        foreach (var member in group.Members) member.Reopen();
        // Only a skip is passed on: "not skipped" says nothing to a step.
        foreach (var member in group.Members) member.Start(stage!, skip == true ? true : null);
    }

    private void Check(Group group)
    {
        if (curIdx >= 0 && curIdx < groups.Count && groups[curIdx] == group && group.Members.TrueForAll(member => member.Done)) Next(group.IsSkip);
    }
}
