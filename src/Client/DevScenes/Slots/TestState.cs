/*
 * Builds small trees of states on demand and logs the time at which each part begins or ends. Each
 * button passes a factory to Play, which restarts the numbering, builds the tree, adds a final
 * callback and starts it on this scene. Watched names the single steps while the tree is being
 * built.
 */
using Client.Slots;

namespace Client.DevScenes;

/// <summary>Single steps, groups and rounds, to watch them begin and end. A second press starts a second one beside the first.</summary>
[Feature("Slots")]
public sealed class TestState : DevScene
{
    private const int Lines = 24;

    private readonly Label log = new() { Name = "log", FontSize = 16, Size = new(700, 560), Align = Align.Left, AlignY = AlignY.Top };
    private int index;

    public TestState() => View.Add(log);

    /// <summary>
    /// In the last row the two steps numbered 1 form the middle group, between the single steps 0
    /// and 2.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        ("One step", () => Play(createSampleState)),
        ("A pause", () => Play(createWaitState)),
        ("Three together", () => Play(() => new ConcurrentState(createWaitState(), createWaitState(), createWaitState()))),
        ("One, two, one", () => Play(() => new SequencialState(
            new(0, createWaitState()), new(1, createWaitState()), new(1, createWaitState()), new(2, createWaitState())))),
    ]);

    private static IEnumerator<Wait> HalfASecond()
    {
        yield return Wait.Seconds(0.5);
    }

    private void Play(Func<State> create)
    {
        // Must precede create, which numbers the steps as it builds them. Overlapping runs
        // therefore both log names from state_1.
        index = 0;
        var test = create();
        test.addOnEndCallback(() => Tell("done"));
        Tell("start");
        test.onStart(this);
    }

    private State createSampleState() => Watched(new State(HalfASecond));

    private State createWaitState() => Watched(new WaitSecondState(1));

    private State Watched(State state)
    {
        // The name is fixed here in a local; reading index inside the callback would give the
        // number of the last step built.
        string name = $"state_{++index}";
        state.addOnEndCallback(() => Tell($"{name} ends"));
        return state;
    }

    /// <summary>
    /// Appends a line and keeps the newest 24, so the oldest drops off the top.
    /// </summary>
    private void Tell(string what) =>
        log.Text = string.Join('\n', log.Text.Split('\n').Append($"{App.Clock.Time:0.00}  {what}").TakeLast(Lines));
}
