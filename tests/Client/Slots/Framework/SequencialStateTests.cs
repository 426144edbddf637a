/*
 * Builds small rounds of numbered rows, steps the app's clock past them and compares the log the
 * steps leave. A step made by Step writes its name with + when its work begins and with - when it
 * ends, so one joined string shows order, overlap and omission. The rounds run on the shared stage
 * node, and onStart has to come before time is stepped.
 */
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
    public void RowsRunInTheOrderOfTheirNumbersAndEqualNumbersTogether()
    {
        var round = new SequencialState(Step(5, "a"), Step(1, "b"), Step(5, "c"), Step(3, "d"),
            new(4, () => log.Add("never"), when: false));
        round.onStart(stage);
        Run(1.5);
        // b and d take 0.4 seconds each, then a and c share 0.4, so 1.2 of the 1.5 seconds are
        // used. The row whose when is false leaves no trace.
        Assert.Equal("b+ b- d+ d- a+ c+ a- c-", Log());
        Assert.True(round.isDone());
        Assert.False(round.isSkip);

        var empty = new SequencialState();
        empty.onStart(stage);
        Assert.True(empty.isDone());
    }

    [Fact]
    public void ASkipEndsWhatMayEndAndLeavesOutWhatComesLater()
    {
        var round = new SequencialState(Step(0, "must"), Step(0, "may", skip: true), Step(1, "later", skip: true),
            Step(1, "also"), new(2, new WaitSecondState(100)));
        round.onStart(stage);
        Run(0.1);
        round.setSkipFlagDuringPlay(true);
        Assert.Equal("must+ may+ may-", Log());
        Run(1.2);
        // later has no + because its work is left out, yet its atEnd still runs. The wait of 100
        // seconds is cut as well, or the round could not be done after 1.3.
        Assert.Equal("must+ may+ may- must- later- also+ also-", Log());
        Assert.True(round.isDone());
        Assert.True(round.isSkip);
    }

    [Fact]
    public void ASkipThatIsTakenBackLetsTheFollowingStepsRunInFull()
    {
        var reels = new SequencialState(Step(0, "turn", skip: true), Step(1, "land"));
        var round = new SequencialState(new(0, reels), Step(1, "wins", skip: true));
        round.onStart(stage);
        // The flag has to reach turn through the nested round, and once taken back it must not
        // linger for wins.
        round.setSkipFlagDuringPlay(true);
        Run(0.1);
        round.setSkipFlagDuringPlay(false);
        Run(1.2);
        Assert.Equal("turn+ turn- land+ land- wins+ wins-", Log());
    }

    [Fact]
    public void LateWorkOfAnEndedStepDoesNothingAndAFailingStepDoesNotHoldTheRound()
    {
        var round = new SequencialState(new(0, Late, skip: true), new(1, Fail), Step(2, "next"));
        round.onStart(stage);
        round.setSkipFlagDuringPlay(true);
        Run(2);
        // Late is ended within its wait of one second, so the code after the wait must not run.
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
    public void ARoundDoesNotGoOnWhenItsMachineIsGone()
    {
        var round = new SequencialState(Step(0, "first"), Step(1, "second"));
        round.onStart(stage);
        stage.Destroy();
        Run(2);
        // Destroying the stage drops even the atEnd of the step under way, hence no first-.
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
