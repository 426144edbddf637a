/*
 * Pushes a coin to the right through an ActionQueue and a StepQueue, to compare how each waits for
 * a step that takes time. In the first, a step stays at the head until it calls Next itself; the
 * second is given delays and pauses as entries of their own.
 */
using Client.Tables;

namespace Client.DevScenes.Engine;

/// <summary>Moves a picture by steps of both kinds of queue.</summary>
public sealed class TestActionQueue : DevScene
{
    private readonly Sprite spr = new("icon/coin") { Name = "spr", X = -300 };
    private readonly ActionQueue queue = new();
    private readonly StepQueue queue2 = new() { Name = "queue2" };
    private readonly Label state = new() { Y = -120 };

    public TestActionQueue()
    {
        View.Add(spr);
        View.Add(state);
        View.Add(queue2);
        View.Add(new ActionQueueObserver(queue2) { Name = "observer" });
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("grid/btn_test1", "queue: move", () => queue.Add(() => { Move(); queue.Next(); })),
        new("grid/btn_test2", "queue: after 1 s", () => queue.Add(() => After(1, () => { Move(); queue.Next(); }))),
        new("grid/btn_test3", "queue: several", () => queue.Add(() => Run(ProcessTest(queue.Next)))),
        new("grid2/btn_test1", "steps: move", () => queue2.Add(Move)),
        new("grid2/btn_test2", "steps: after 1 s", () => queue2.Add(Move).AddDelay(1)),
        new("grid2/btn_test3", "steps: several", () =>
        {
            // The step needs the pause that is queued after it, so it captures the variable and
            // reads it only in the callback. That comes after at least two waits, when the pause
            // has been assigned.
            Step? pause = null;
            queue2.Add(() => { Run(ProcessTest(() => pause!.Resume())); });
            pause = queue2.AddPause(10);
        }),
    ];

    protected override void OnFrame() => state.Text = $"{queue2.Count} waiting steps";

    private void Move() => spr.X += 10;

    /// <summary>
    /// The upper bound 6 is excluded: two to five moves, thus 20 to 50 to the right in about 0.2 to
    /// 0.5 seconds, and then the callback.
    /// </summary>
    private IEnumerator<Wait> ProcessTest(Action callBack)
    {
        for (var steps = App.Random.Next(2, 6); steps > 0; steps--)
        {
            Move();
            yield return Wait.Seconds(0.1);
        }
        callBack();
    }
}
