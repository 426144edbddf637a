using Client.Slots;

namespace Tests;

/// <summary>Rounds are tables; this is what a skip does to them.</summary>
public sealed class SequencialStateTests : IDisposable
{
    private readonly App app = new();
    private readonly Node stage;
    private readonly List<string> log = [];

    public SequencialStateTests() => stage = app.Root.Add(new Node("stage"));

    public void Dispose() => app.Dispose();

    [Fact]
    public void Rows_run_in_the_order_of_their_numbers_and_equal_numbers_together()
    {
        var round = new SequencialState(Step(5, "a"), Step(1, "b"), Step(5, "c"), Step(3, "d"),
            new(4, () => log.Add("never"), when: false));
        round.onStart(stage);
        Run(1.5);
        Assert.Equal("b+ b- d+ d- a+ c+ a- c-", Log());
        Assert.True(round.isDone());
        Assert.False(round.isSkip);

        var empty = new SequencialState();
        empty.onStart(stage);
        Assert.True(empty.isDone());
    }

    [Fact]
    public void A_skip_ends_what_may_end_and_leaves_out_what_comes_later()
    {
        var round = new SequencialState(Step(0, "must"), Step(0, "may", skip: true), Step(1, "later", skip: true),
            Step(1, "also"), new(2, new WaitSecondState(100)));
        round.onStart(stage);
        Run(0.1);
        round.setSkipFlagDuringPlay(true);
        Assert.Equal("must+ may+ may-", Log());
        Run(1.2);
        Assert.Equal("must+ may+ may- must- later- also+ also-", Log());
        Assert.True(round.isDone());
        Assert.True(round.isSkip);
    }

    [Fact]
    public void A_skip_that_is_taken_back_lets_the_following_steps_run_in_full()
    {
        var reels = new SequencialState(Step(0, "turn", skip: true), Step(1, "land"));
        var round = new SequencialState(new(0, reels), Step(1, "wins", skip: true));
        round.onStart(stage);
        round.setSkipFlagDuringPlay(true);
        Run(0.1);
        round.setSkipFlagDuringPlay(false);
        Run(1.2);
        Assert.Equal("turn+ turn- land+ land- wins+ wins-", Log());
    }

    [Fact]
    public void Late_work_of_an_ended_step_does_nothing_and_a_failing_step_does_not_hold_the_round()
    {
        var round = new SequencialState(new(0, Late, skip: true), new(1, Fail), Step(2, "next"));
        round.onStart(stage);
        round.setSkipFlagDuringPlay(true);
        Run(2);
        Assert.Equal("next+ next-", Log());
        Assert.Single(app.Log.Errors);

        IEnumerator<Wait> Late()
        {
            yield return Wait.Seconds(1);
            log.Add("late");
        }

        IEnumerator<Wait> Fail()
        {
            yield return Wait.Frame;
            throw new DeliberateFault();
        }
    }

    [Fact]
    public void A_round_does_not_go_on_when_its_machine_is_gone()
    {
        var round = new SequencialState(Step(0, "first"), Step(1, "second"));
        round.onStart(stage);
        stage.Destroy();
        Run(2);
        Assert.Equal("first+", Log());
    }

    private Row Step(int order, string name, bool skip = false)
    {
        return new(order, Work, skip, atEnd: () => log.Add(name + "-"));

        IEnumerator<Wait> Work()
        {
            log.Add(name + "+");
            yield return Wait.Seconds(0.4);
        }
    }

    private string Log() => string.Join(' ', log);

    private void Run(double seconds) => app.StepFor(seconds);
}
