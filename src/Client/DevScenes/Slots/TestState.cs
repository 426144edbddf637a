using Client.Slots;

namespace Client.DevScenes;

/// <summary>Rounds as tables, to watch their steps begin and end.</summary>
[Feature("Slots")]
public sealed class TestState : DevScene
{
    private readonly LogScript log = new(new(700, 520));
    private int index;

    public TestState() => View.Add(log);

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_test1", "One step", () => Play(Step(0, 0.5))),
        new("btn_test2", "A pause", () => Play(Step(0, 1))),
        new("btn_test3", "Three together", () => Play(Step(0, 1), Step(0, 1), Step(0, 1))),
        new("btn_test4", "One, two, one", () => Play(Step(0, 1), Step(1, 1), Step(1, 1), Step(2, 1))),
        new("btn_clear", "Clear the log", log.ClearLog),
        new("btn_showHide", "Show or hide the log", log.ShowHideLog),
    ];

    private void Play(params Row[] rows)
    {
        index = 0;
        log.AddEnter();
        new SequencialState([.. rows, new(9, () => Tell("done"))]).onStart(this);
    }

    private Row Step(int order, double seconds)
    {
        return new(order, Work);

        IEnumerator<Wait> Work()
        {
            var name = $"state_{++index}";
            Tell($"{name} begins");
            yield return Wait.Seconds(seconds);
            Tell($"{name} ends");
        }
    }

    private void Tell(string what) => log.Log($"{App.Clock.Time:0.00}", what);
}
