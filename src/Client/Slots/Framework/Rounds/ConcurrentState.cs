namespace Client.Slots;

/// <summary>Steps that run together; it ends with the last of them.</summary>
public sealed class ConcurrentState : State
{
    private readonly List<State> subStates = [];

    public ConcurrentState(params IEnumerable<State> members)
    {
        foreach (var member in members) insert(member);
    }

    public void insert(State state)
    {
        subStates.Add(state);
        state.addOnEndCallback(Check);
    }

    public override void onStart(Node stage, bool? skip = null)
    {
        Reopen();
        isSkip = skip ?? isSkip;
        foreach (var member in subStates) member.Reopen();
        // Only a skip is passed on: "not skipped" says nothing to a step.
        foreach (var member in subStates) member.onStart(stage, skip == true ? true : null);
        Check();
    }

    public override void setSkipFlagDuringPlay(bool flag)
    {
        isSkip = flag;
        foreach (var member in subStates)
            if (!member.isDone()) member.setSkipFlagDuringPlay(flag);
    }

    private void Check()
    {
        if (subStates.TrueForAll(member => member.isDone())) setDone();
    }
}
