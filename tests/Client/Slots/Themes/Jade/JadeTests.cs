/*
 * Checks the jade slot: its jackpot popups and amounts, the lights along winning lines, the wait
 * for the sixth reel and the reading of its rules. The tests work on the one run held in a field,
 * which xUnit creates anew for each test case and disposes of afterwards. Some play an example to
 * its end, while others start a single state of the sequence or a single effect by hand to look at
 * it alone.
 */
using Client.Slots;
using Client.Slots.Jade;

namespace Tests;

public sealed class JadeTests : IDisposable
{
    private readonly SlotRun run = new("jade");

    /// <summary>
    /// Read from the run at each use, so that a test which leaves and returns looks at the machine
    /// the run has then.
    /// </summary>
    private JadeSlot Jade => (JadeSlot)run.Machine;
    private bool WaitsForTheSixthReel => Jade.Reels.All<Figure>().Any(figure => figure.Picture.EndsWith("target") && figure.OnStage);

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData("mini", "mini 20,000")]
    [InlineData("minor", "minor 50,000")]
    [InlineData("grand", "grand 1,000,000")]
    [InlineData("two-jackpots", "major 200,000", "minor 50,000")]
    [InlineData("jackpot-with-free", "mini 20,000")]
    [InlineData("jackpot-in-free", "major 400,000")]
    public void EachJackpotGetsItsWholePopupInTheOrderOfTheReplyWhateverIsPressed(string example, params string[] popups)
    {
        var popup = Jade.Popups.Jackpot;
        run.Start(example);
        foreach (var expected in popups)
        {
            run.Until(() => Pressing(popup.Active));
            var face = popup.All<Figure>().Single(figure => figure.Picture.Contains("/jackpot-")).Picture.Split('-')[^1];
            var amount = popup.All<WinAmount>().Single();
            run.Until(() => Pressing(!popup.Active));
            // The amount is read after the popup has closed, so it is the final one in spite of
            // the presses. Its size tags are stripped for the comparison.
            Assert.Equal(expected, $"{face} {amount.Text.Replace("<size=70>", "").Replace("</size>", "")}");
        }
        run.ToIdle();

        // The condition is evaluated before the call, so the stop button is pressed even on the
        // check that ends the wait. The popup is thus pressed from its first moment on.
        bool Pressing(bool done)
        {
            run.Game.Do(run.Manager.PressStop);
            return done;
        }
    }

    [Theory]
    [InlineData("lines", false)]
    [InlineData("grand", false)]
    [InlineData("jackpot-with-free", true)]
    public void LightsRunAlongJackpotLinesUnlessABigWinHasTheStage(string example, bool lit)
    {
        run.Start(example);
        run.Until(() => run.Rounds == 1 && Jade.Result.WinCheck);
        // The state is started by hand, so its effect can be judged at once without waiting for
        // the sequence to reach it.
        run.Game.Do(() => Jade.Sequence.State_WinAllPayLineEffect().onStart(Jade));
        Assert.Equal(lit, !Jade.Reels.ReelFxJackpotGO.IsIdle);
    }

    [Fact]
    public void TheEndOfRepeatingLightsWaitsForThoseOnTheirWay()
    {
        var lights = Jade.Reels.ReelFxJackpotGO;
        var stop = Jade.Sequence.State_StopWinAllPayLineEffect();
        // The effect has to be stored in ProcessPaylineEffect before the stop state starts. 1.5 s
        // in, lights are still under way, so the state is not done until they have run out.
        run.Game.Do(() => Jade.Sequence.ProcessPaylineEffect = lights.Run(lights.ProcessPlayPlayLineByIndex([0, 1])));
        run.Game.For(1.5);
        run.Game.Do(() => stop.onStart(Jade));
        Assert.False(stop.isDone());
        run.Game.For(1);
        Assert.True(stop.isDone() && lights.IsIdle);
    }

    [Fact]
    public void ACoverTakesTheTouchesUntilTheRulesHaveCome()
    {
        // A machine that was only constructed still has its cover. The run does not know this one,
        // so the test destroys it itself.
        var unopened = new JadeSlot(Jade.Entry);
        Assert.True(unopened.All<BlockingCover>().Single() is { Active: true, Touchable: true });
        unopened.Destroy();
        Assert.DoesNotContain(Jade.All<BlockingCover>(), cover => cover.Active);
    }

    [Fact]
    public void TheSixthReelTurnsOnAloneAndTellsHowManyLinesWait()
    {
        run.Start("near-jackpot");
        run.Game.Until(() => WaitsForTheSixthReel);
        run.Game.For(1.2);
        Assert.Equal([false, false, false, false, false, true], Jade.Reels.Select(reel => reel.Reel.isMoveReel));
        // The middle count tells that two lines wait for the sixth reel, and the other two counts
        // stay empty.
        Assert.Equal(["", "2", ""], Jade.Reels.All<WinAmount>().Select(count => count.Text));
        run.Game.For(0.7);
        Assert.False(WaitsForTheSixthReel);
        run.ToIdle();
    }

    [Theory]
    [InlineData("near-jackpot")]
    [InlineData("near-scatters")]
    public void NoLightStaysOnHoweverTheReelsAreStopped(string example)
    {
        // The pauses put three presses all at once, during the slow reels, and long after them.
        // One run serves for all five, so it has to be idle before the next start.
        foreach (var pause in new[] { 0, 0.02, 0.3, 0.9, 9 })
        {
            run.Start(example);
            run.Game.Until(() => Jade.SpinState.CurrentState == SpinState.SKIPABLE);
            for (var presses = 0; presses < 3; presses++)
            {
                run.Game.For(pause);
                run.Game.Do(run.Manager.PressStop);
            }
            run.ToIdle();
            Assert.DoesNotContain(Jade.Reels.All<Node>(), node => node.OnStage && (node is ReelFocus || node.Name == "expect"));
            Assert.False(WaitsForTheSixthReel);
        }
    }

    // The top row of the first five reels; the other rows break every other line by the third reel.
    [Theory]
    [InlineData("11 11 4 4 0", 3, true)]
    [InlineData("4 4 4 4 4", 4, false)]
    [InlineData("11 3 4 4 4", 1, true)]
    [InlineData("13 11 11 4 4", 1, true)]
    [InlineData("4 4 4 13 4", 2, false)]
    public void ALineIsExpectedAsFarAsItRunsUnbroken(string row, int lastReel, bool throughWild)
    {
        // The middle row counts 5 to 9 and the bottom row alternates between 10 and 1, so neither
        // holds a run of equal symbols. The sixth reel gets 14 throughout.
        run.Force([.. row.Split(' ').Select((id, reel) => new[] { int.Parse(id), 5 + reel, 10 - reel % 2 * 9 }), [14, 14, 14]]);
        run.Spin();
        // A line counts as expected at a reel if it is unbroken up to there. In "11 11 4 4 0" the
        // 11s stand for 4, so the top row holds through reel 3 and breaks at reel 4. In "11 3 4 4
        // 4" the 11 joins the 3, and reel 2 breaks it.
        for (var reel = 2; reel <= 4; reel++)
            Assert.Equal(reel <= lastReel, Jade.Result.GetExpectPaylinesByIndex(reel).Exists(line => line.All(cell => cell.row == 0)));
        Assert.Equal(lastReel == 4, Jade.Result.IsExpectJackpot);
        if (lastReel > 1) Assert.Equal(throughWild, Jade.Result.IsHaveAllWild(lastReel));
    }

    [Fact]
    public void TheJackpotsFollowTheBetAndAreDoubledForWhoReturnsIntoFreeSpins()
    {
        run.Game.Do(() => Jade.Rules.CurTotalBetIndex = 1);
        run.Game.For(0.4);
        // The smallest goes from 20 at the starting bet to 40 at this one, and to 80 in free
        // spins.
        Assert.Equal(["2,000", "400", "100", "40"], Thousands());
        run.Start("free");
        run.Until(() => run.Rounds == 2);
        run.LeaveAndReturn();
        run.Game.For(0.4);
        Assert.Equal(["4,000", "800", "200", "80"], Thousands());
        run.ToIdle();

        IEnumerable<string> Thousands() =>
            Jade.Reels.JackpotJade.All<Label>().Where(label => label.Name == "Num").Select(label => label.Text.Split('\n')[0]);
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{"misc":{"JADE_JACKPOT":{"PAID":[1,2,3,4],"FREE":[1,2,3]}}}""")]
    public void RulesWithoutAllTheirJackpotsChangeNothing(string data)
    {
        var credit = run.Manager.Credit;
        Assert.Throws<FormatException>(() => Jade.Rules.ParseSlotRuleData(new() { data = data, betPerLines = "5", credit = 1 }));
        // The credit in the data is 1, so an unchanged credit and jackpot show that nothing is
        // taken over from rules that are refused.
        Assert.Equal((credit, 20_000), (run.Manager.Credit, Jade.Rules.GetWinMoneyJackpot(ESTATE_JACKPOT.MINI, free: false)));
    }
}
