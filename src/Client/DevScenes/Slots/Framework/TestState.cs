/*
 * Builds a new state for each press, starts it on this scene and logs its course with the clock's
 * time. Play takes a factory and not a finished state, so that no state is used twice and the
 * steps are numbered afresh. The steps pass through Watched, which logs their ends one by one,
 * while Play logs the start and end of the whole.
 */
using Client.Slots;

namespace Client.DevScenes.Slots;

/// <summary>Single steps, groups and rounds, to watch them begin and end. A second press starts a second one beside the first.</summary>
public sealed class TestState : DevScene
{
    private readonly LogScript log = new(new(700, 520));
    private int index;

    public TestState() => View.Add(log);

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_test1", "One step", () => Play(createSampleState)),
        new("btn_test2", "A pause", () => Play(createWaitState)),
        new("btn_test3", "Three together", () => Play(() => new ConcurrentState(createWaitState(), createWaitState(), createWaitState()))),
        new("btn_test4", "One, two, one", () => Play(() => new SequencialState(
            new(0, createWaitState()), new(1, createWaitState()), new(1, createWaitState()), new(2, createWaitState())))),
        new("btn_clear", "Clear the log", log.ClearLog),
        new("btn_showHide", "Show or hide the log", log.ShowHideLog),
    ];

    private static IEnumerator<Wait> HalfASecond()
    {
        yield return Wait.Seconds(0.5);
    }

    private void Play(Func<State> create)
    {
        // Must come before create(), which counts the index up as it builds: three together become
        // state_1 to state_3 on every press.
        index = 0;
        var test = create();
        test.addOnEndCallback(() => Tell("done"));
        log.AddEnter();
        Tell("start");
        test.onStart(this);
    }

    private State createSampleState() => Watched(new State(HalfASecond));

    private State createWaitState() => Watched(new WaitSecondState(1));

    private State Watched(State state)
    {
        // Held in a local, because the index has moved on by the time the callback runs.
        var name = $"state_{++index}";
        state.addOnEndCallback(() => Tell($"{name} ends"));
        return state;
    }

    private void Tell(string what) => log.Log($"{App.Clock.Time:0.00}", what);
}
