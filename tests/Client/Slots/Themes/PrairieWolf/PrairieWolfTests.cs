/*
 * Checks the prairie_wolf slot: free spins, respins and the passage between them, also when the
 * player leaves or the network fails. A test makes its own SlotRun, then starts an example or
 * forces one of the two windows below, and waits for a round or a popup. ToIdle at the end is a
 * check as well, because a feature that hangs would never get there. The last two tests call
 * static methods without a game.
 */
using Client.Slots;
using Client.Slots.PrairieWolf;

namespace Tests;

public sealed class PrairieWolfTests
{
    /// <summary>
    /// Five reels from the top, with a 9 on the first, middle and last. This window wins free
    /// spins.
    /// </summary>
    private static readonly int[][] Scatters = [[9, 6, 7], [4, 5, 6], [7, 9, 5], [4, 0, 6], [5, 7, 9]];
    /// <summary>
    /// Six cells of 10, at least one on each reel. This window wins a respin.
    /// </summary>
    private static readonly int[][] Coins = [[10, 6, 7], [4, 10, 6], [7, 10, 5], [4, 10, 10], [10, 7, 6]];

    [Theory]
    [InlineData("free", 1)]
    [InlineData("free", 2)]
    [InlineData("extra-spins", 2)]
    [InlineData("respin", 1)]
    [InlineData("respin", 2)]
    [InlineData("respin-in-free", 2)]
    [InlineData("respin-in-free", 3)]
    [InlineData("respin-in-last", 9)]
    [InlineData("respin-in-last", 10)]
    public void WhoLeavesAFeatureGoesOnWithItAndGetsAllItWins(string feature, int afterRounds)
    {
        using var run = new SlotRun("prairie_wolf");
        run.Start(feature);
        run.Game.Until(() => run.Rounds == afterRounds, 300);
        // Even rounds are left almost at once and odd ones after 3 s, so the return is tried both
        // early and late in a round.
        run.Game.For(afterRounds % 2 == 0 ? 0.1 : 3);
        Assert.True(run.Manager.InFeature);
        run.LeaveAndReturn();
        run.ToIdle();
        // One more ordinary spin shows that nothing of the feature is left to block the machine.
        run.Spin();
    }

    [Fact]
    public void WhoLeavesBeforeHisFreeSpinsBeginFindsTheSpinThatWonThem()
    {
        using var run = new SlotRun("prairie_wolf");
        run.Force(Scatters);
        run.Game.Do(() => Assert.True(run.Manager.PressSpin()));
        run.Until(() => run.Machine.Popups.FreeSpin.Active);
        run.LeaveAndReturn();
        var reels = ((PrairieWolfSlot)run.Machine).FreeReels;
        int[][] shown = [.. reels.Select(reel => reel.Reel.Seen.Select(symbol => symbol.symbol_id).ToArray())];
        // The free reels are three, and the middle one holds a single large symbol for reels 1 to
        // 3. It takes the middle cell of reel 2, here 9, raised by BIG_NUMBER.
        Assert.Equal([Scatters[0], [Scatters[2][1] + Consts_PrairieWolf.BIG_NUMBER], Scatters[4]], shown);
        run.ToIdle();
    }

    [Fact]
    public void WhoReturnsIntoTheRespinOfTheLastFreeSpinIsToldOfAllOfThem()
    {
        using var run = new SlotRun("prairie_wolf");
        run.Start("respin-in-last");
        run.Game.Until(() => run.Rounds == 10, 300);
        run.LeaveAndReturn();
        run.Until(() => run.Machine.Popups.FreeSpin.All<Label>().Any(label => label.Name == "textInfo"));
        // Both texts must name all 8 free spins, not just those since the return.
        Assert.Contains(run.Machine.BottomUI.All<Label>(), label => label.Text == "8/8");
        Assert.Contains(run.Machine.Popups.FreeSpin.All<Label>(), label => label.Text.EndsWith(">8</color> Free Spins"));
    }

    [Fact]
    public void ABisonThatWinsThrowsCoinsUntilItIsDimmed()
    {
        using var run = new SlotRun("prairie_wolf");
        var bison = new Symbol_PrairieWolf((PrairieWolfSlot)run.Machine, 0);
        // The symbol is added to the machine and played directly, so no winning spin is needed.
        run.Game.Do(() => run.Machine.Add(bison).Perform("win"));
        run.Game.For(0.5);
        Assert.Contains(bison.All<CoinCloud>(), coins => coins is { OnStage: true, Alive: > 0 });
        run.Game.Do(bison.Dimmed);
        Assert.DoesNotContain(bison.All<CoinCloud>(), coins => coins.OnStage);
    }

    [Theory]
    [InlineData("near-cash")]
    [InlineData("near-scatters")]
    public void APressEndsOnlyTheSlowReelsThatThePlayerHasSeen(string example)
    {
        using var run = new SlotRun("prairie_wolf");
        // The four spins are played one after another, each to idle, and differ only in their
        // presses. The late press comes after the slow reel has begun, which takes longer in
        // near-scatters.
        double alone = Landing(), early = Landing(0), twice = Landing(0, 0.3), late = Landing(example == "near-cash" ? 1.5 : 1.9);
        // A press right at the start saves some time, but at most 1.4 s, because the slow reel
        // that has not been seen yet is still played.
        Assert.InRange(early, alone - 1.4, alone - 0.2);
        // A second press, or a single one during the slow reel, does end it. The text shows all
        // four times if this fails.
        Assert.True(twice < early - 0.2 && late < alone - 0.2, $"{alone} alone, {early} early, {twice} twice, {late} late");

        // The seconds from the answer until all reels stand, with presses so long after each other.
        double Landing(params double[] presses)
        {
            run.Start(example);
            run.Game.Until(() => run.Machine.SpinState.CurrentState == SpinState.SKIPABLE);
            var start = run.Game.App.Clock.Time;
            foreach (var after in presses)
            {
                // The pause counts from the previous press, not from the start.
                run.Game.For(after);
                run.Game.Do(run.Manager.PressStop);
            }
            run.Game.Until(() => !run.Machine.Reels.Any(reel => reel.Reel.isMoveReel));
            // Taken before the run goes to idle, so the showing of wins does not count.
            var time = run.Game.App.Clock.Time - start;
            run.ToIdle();
            return time;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LightStandsOnTheLastReelAloneAndOnlyWhenItCanBringTheThirdScatter(bool turbo)
    {
        using var run = new SlotRun("prairie_wolf");
        run.Force(run.Machine.Theme.Examples["near-scatters"].Layers());
        run.Game.Do(() => Assert.True(run.Manager.PressAuto(1, turbo)));
        var lights = run.Machine.Reels.All<ReelFocus>().ToList();
        run.Game.Until(() => lights.Exists(light => light.Active));
        // Exactly one light may be on, and it is that of the last reel. By then the four reels
        // before it must stand.
        Assert.Equal(lights[^1], Assert.Single(lights, light => light.Active));
        Assert.Equal([false, false, false, false, true], run.Machine.Reels.Select(reel => reel.Reel.isMoveReel));
        run.ToIdle();
    }

    [Fact]
    public void TheBarCollectsWhatTheServerPaysForAFullGrid()
    {
        using var run = new SlotRun("prairie_wolf");
        run.Start("mega");
        run.Until(() => run.Machine.Popups.Jackpot.Active);
        // The bar is read as soon as the transition appears, before the machine comes to rest.
        run.Until(() => run.Machine.All<SlotTransition>().Any());
        var shown = run.Machine.BottomUI.All<Label>().First(label => label.Name == "text_win_money").Text;
        Assert.Equal(SlotStringUtil.GetLastSize(run.Machine.Result.ResultData.winningCoin, 28), shown);
        run.ToIdle();
    }

    [Fact]
    public void ALineOfTheSpinThatWonARespinIsPaidWithIt()
    {
        using var run = new SlotRun("prairie_wolf");
        // The top row has 4 on the first three reels, and there are six 10s besides, so a line and
        // a respin are won by the same spin.
        run.Force([4, 10, 7], [4, 10, 6], [4, 10, 5], [7, 10, 10], [10, 7, 6]);
        run.Spin();
        // More than one round proves that the respin really followed. Without this, the test could
        // pass on the line alone.
        Assert.True(run.Rounds > 1);
    }

    [Fact]
    public void AHeldTurboEndsWithTheFeatureAndAutoSpinGoesOnAfterIt()
    {
        using var run = new SlotRun("prairie_wolf");
        run.ForceAll(Coins);
        run.Game.Do(() => Assert.True(run.Manager.HoldTurbo()));
        // Reaching idle is the check here: a turbo that outlived the feature would keep on
        // spinning.
        run.ToIdle();
        run.ForceAll(Scatters);
        run.Game.Do(() => Assert.True(run.Manager.PressAuto(3, true)));
        run.Game.Until(() => run.Machine.SpinState.FreeSpinFlag);
        Assert.False(run.Machine.SpinState.AutoSpinFlag);
        // Free spins switch automatic spins off only for their own time, so the flag has to come
        // back without another press.
        run.Game.Until(() => run.Machine.SpinState.AutoSpinFlag, 300);
        run.ToIdle();
    }

    [Fact]
    public void TheBackKeyNeitherStartsAFeatureNorLeavesIt()
    {
        using var run = new SlotRun("prairie_wolf");
        run.Start("free");
        run.Until(() => run.Machine.Popups.FreeSpin.Active);
        run.Game.Back();
        run.Game.For(1);
        // A second after the back key the popup still stands, and no question about leaving has
        // come up.
        Assert.True(run.Machine.Popups.FreeSpin.OnStage);
        Assert.False(run.Machine.Popups.IsAsking);
    }

    [Fact]
    public void ARespinWhoseAnswerIsLostIsAskedForAgain()
    {
        using var run = new SlotRun("prairie_wolf");
        run.ForceAll(Coins);
        run.Game.Do(() => Assert.True(run.Manager.PressSpin()));
        run.Game.Until(() => run.Rounds == 2, 60);
        run.Game.Line.Lose();
        run.Game.Until(() => run.Machine.Popups.GetPopup<PopSlotCommon>("pop_slotCommon")!.Active, 60);
        // The question must wait for the player, however long he takes.
        run.Game.For(20);
        // Other popups have a button of this name too, so the one on stage is taken.
        var again = run.Machine.Popups.All<SlotButton>().First(button => button.Name == "btnOk" && button.OnStage);
        run.Game.Do(() => run.Game.App.Pointer.Tap(again));
        run.ToIdle();
    }

    [Fact]
    public void WithoutANetworkTheQuestionComesBeforeAnyStripTurns()
    {
        using var run = new SlotRun("prairie_wolf");
        var machine = (PrairieWolfSlot)run.Machine;
        run.ForceAll(Coins);
        run.Game.Do(() => Assert.True(run.Manager.PressSpin()));
        run.Game.Until(() => run.Rounds == 2, 60);
        run.Game.Line.Cut = true;
        // Noted before the failing respin. The count must drop by one for it and not again when it
        // is retried.
        var left = machine.BottomUI.SpinButton.CountRespin;
        for (var tries = 0; tries < 2; tries++)
        {
            run.Game.Until(() => machine.Popups.IsAsking, 60);
            run.Game.For(20);
            Assert.True(run.Manager is { EndState: true, SpinUnable: false });
            Assert.Equal(left - 1, machine.BottomUI.SpinButton.CountRespin);
            // The first press finds the network still cut, so the question returns. Before the
            // second press it is restored, and the respin goes through.
            run.Game.Line.Cut = tries == 0;
            run.Game.Press("btnOk");
        }
        run.ToIdle();
    }

    [Fact]
    public void TheLargeCoinHasAFaceForEachJackpot()
    {
        using var run = new SlotRun("prairie_wolf");
        run.Game.Do(() =>
        {
            // SetCashText chooses the face, so the coin is asked for its win animation after each
            // jackpot's name.
            var coin = ((PrairieWolfSlot)run.Machine).LayCoin(run.Machine, "1", large: true);
            Assert.All(run.Machine.Theme.Jackpots.Keys, jackpot =>
            {
                coin.SetCashText(jackpot);
                Assert.True(coin.HasAnimation("win"));
            });
        });
    }

    [Theory]
    // Some rounds carry labels for the visible rows only.
    [InlineData(5, 1, 5, "b")]
    [InlineData(5, 0, 3, "b")]
    [InlineData(3, 1, 5, "a")]
    [InlineData(3, 0, 3, "a")]
    [InlineData(3, 0, 5, "")]
    public void ACoinsLabelIsFoundInTheMiddleOfItsColumn(int labels, int row, int rows, string expected)
    {
        // Labels and rows share their middle, so the index is row + (labels - rows) / 2. With 5
        // labels and 3 rows, row 0 is index 1, "b". With 3 labels and 5 rows, row 1 is index 0,
        // "a", and row 0 falls outside and gives an empty text.
        var spin = new S_SlotSpinData { windowLabel = [[.. "abcde"[..labels].Select(letter => $"{letter}")]] };
        Assert.Equal(expected, Reel_PrairieWolf.LabelOf(spin, 0, row, rows));
    }

    [Fact]
    public void TheLargeSymbolStandsForThreeReels()
    {
        Cell middle = new(1, 0);
        // The input is one row for each of five reels. Reels 1 to 3 all become column 1, row 0,
        // whatever their row was, and reel 4 becomes column 2 with its row 2 kept.
        Assert.Equal([new Cell(0, 0), middle, middle, middle, new Cell(2, 2)], SlotResultManager_PrairieWolf.Places([0, 1, 1, 1, 2], reels: 3));
    }
}
