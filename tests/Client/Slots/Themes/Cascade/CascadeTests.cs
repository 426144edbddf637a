/*
 * Plays the two cascade machines through SlotRun and checks what is particular to them: the
 * round's win box, free spins resumed after leaving, the order in which reels fall, and the wait
 * for a late or lost answer. Most tests start a named example, stop at a telling moment to look at
 * the reels, and then call ToIdle, which also compares credit and window with the server. The last
 * two need no running game and check round data and multiplier looks directly.
 */
using Client.Slots;
using Client.Slots.Cascade;

namespace Tests;

public sealed class CascadeTests
{
    private const string Dragon = "dovu_zade_zuzodev", Forge = "zoviv_ov_idirozid";

    [Theory]
    [InlineData(Dragon)]
    [InlineData(Forge)]
    public void TheBoxComesToWhatTheServerPaidInEveryRound(string id)
    {
        using var run = new SlotRun(id);
        var watcher = new BoxWatcher((CascadeSlot)run.Machine);
        // Added before the first spin, so that the watcher's list and the run's own count start
        // together.
        run.Game.Do(() => run.Machine.Add(watcher));
        foreach (var example in run.Machine.Theme.Examples.Keys.Except(["late-scatter", "more-spins", "bought"]))
        {
            run.Start(example);
            run.ToIdle();
        }
        // The player has to stay: coming back builds a new machine, and the watcher would remain
        // on the old one.
        run.Play(SlotPlayTests.Rounds, stays: true);
        Assert.Equal(run.Rounds, watcher.Rounds.Count);
        Assert.All(watcher.Rounds, round => Assert.Equal(round.Paid, round.Shown));
    }

    [Fact]
    public void WhoComesBackFindsHisWindowsAndHisTotalMultiplierAsHeLeftThem()
    {
        using var run = new SlotRun(Dragon);
        run.Start("free");
        run.Until(() => run.Rounds == 1);
        // The first answer is the round that wins the free spins, the second the first free spin.
        // Both windows must be kept now, because leaving replaces the machine.
        var won = run.Machine.Result.spinInfo.windowTrim;
        run.Until(() => run.Rounds == 2);
        var left = run.Machine.Result.spinInfo;
        run.LeaveAndReturn();

        // Taken only after the return, as LeaveAndReturn has put a new machine in place.
        var slot = (CascadeSlot)run.Machine;
        Assert.Equal(2 + 15 + 100, slot.FreeReels.TotalMultiplier!.GetTotalMulti);
        Assert.Equal(won.SelectMany(column => column), slot.BaseReels.Seen.Select(symbol => symbol.symbol_id));
        Assert.Equal(left.windowTrim.SelectMany(column => column), slot.FreeReels.Seen.Select(symbol => symbol.symbol_id));
        Assert.Equal(left.wildMultiTrim!.SelectMany(column => column), slot.FreeReels.Seen.Select(symbol => symbol.WildMulti));
        run.ToIdle();
        Assert.Equal(0, slot.FreeReels.TotalMultiplier.GetTotalMulti);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AStopPressLetsTheFirstWindowFallOnAllReelsAtOnce(bool stop)
    {
        using var run = new SlotRun(Dragon);
        var slot = (CascadeSlot)run.Machine;
        run.Start("near-miss");
        run.Game.Until(() => slot.SpinState.CurrentState == SpinState.SKIPABLE);
        if (stop) run.Game.Do(slot.Manager.PressStop);
        run.Game.Until(() => slot.Reels.GetSymbol(new(0, 0)) is { DropFirst: true, NewSymbol: false });
        // Looked at in the moment when reel 0 starts to fall: the last reel falls along with it
        // only after a stop.
        Assert.Equal(stop, slot.Reels.GetSymbol(new(5, 0))!.DropFirst);
        run.ToIdle();
        Assert.Equal(3, slot.Manager.ScatterCount);
    }

    [Theory]
    [InlineData(Dragon, true)]
    [InlineData(Forge, false)]
    public void OnlyOnThePeakDoNewSymbolsWaitAboveAReelWhoseTurnHasNotCome(string id, bool waiting)
    {
        using var run = new SlotRun(id);
        var slot = (CascadeSlot)run.Machine;
        run.Start("near-miss");
        run.Game.Until(() => slot.Reels.GetSymbol(new(0, 0)) is { NewSymbol: true });
        // Reel 0 has its new symbols by now. On Dragon reel 5 already holds symbols waiting for
        // their turn, on Forge the cell is still empty.
        Assert.Equal(waiting, slot.Reels.GetSymbol(new(5, 0)) != null);
        run.ToIdle();
    }

    [Theory]
    [InlineData(Dragon, 15.5, true)]
    [InlineData(Forge, 4, true)]
    [InlineData(Forge, 17, false)]
    public void TheEmptyReelsWaitFifteenSecondsForTheAnswer(string id, double silence, bool played)
    {
        // The delay is part of the builder, because SlotRun calls it again on each return to the
        // machine.
        using var run = new SlotRun(id, () => Slow(SlotThemes.Build(id), silence));
        var machine = run.Machine;
        var popups = run.Machine.Popups;
        run.Start("three-phases");
        run.Game.For(2);
        Assert.True(popups.NetworkLoading.Active);
        // Even the answer that comes after 17 seconds counts as a round here, but then the reels
        // stay empty and the player is asked something instead.
        run.Game.Until(() => run.Rounds == 1);
        run.Game.For(1.5);
        Assert.False(popups.NetworkLoading.Active);
        Assert.Equal((played, !played), (machine.Reels.Seen.Any(), popups.IsAsking));
        if (!played) run.LeaveAndReturn();
        run.ToIdle();
    }

    [Fact]
    public void ALostAnswerIsAskedForAgainAtOneStakeWhateverIsPressedMeanwhile()
    {
        using var run = new SlotRun(Forge);
        run.Game.Line.Lose();
        run.Start("three-phases");
        run.Game.Until(() => run.Machine.Popups.IsAsking);
        // However long the player thinks, no time runs out.
        run.Game.For(20);
        run.Game.Do(() => Assert.False(run.Manager.PressSpin()));
        run.Game.Press("btnOk");
        run.ToIdle();
        // Neither the lost answer nor the refused press has made a second round.
        Assert.Equal(1, run.Rounds);
    }

    [Fact]
    public void ARoundFindsItsCellsFromTheBottomAndItsMarksFromTheMiddle()
    {
        int[] plain = [1, 1, 1, 1, 1];
        int[][] first = [[9, 1, 2, 1, 9], [10, 1, 1, 1, 1], [3, 1, 1, 1, 1], [1, 1, 3, 1, 1], plain, plain];
        int[][] last = [first[0], [10, 1, 1, 1, 1], [10, 1, 1, 10, 1], plain, plain, plain];
        // Gives 5 to each cell that holds a 10 in the last window, and 0 to the rest.
        int[][] values = [.. last.Select(column => column.Select(id => id == 10 ? 5 : 0).ToArray())];
        var round = new C_SlotSpinData_Cascade(new()
        {
            cwindow = [first, last], cWildMulti = [values, values], option = new() { ["CURRENT_BET_X"] = "12" },
        });

        Assert.Equal([new Cell(0, 4), new Cell(0, 0)], round.listScatterCell);
        // Rows count from the bottom while the arrays start at the top: in a column of five, index
        // 0 is row 4 and index 3 is row 1.
        Assert.Equal([new Cell(1, 4), new Cell(2, 1), new Cell(2, 4)], round.listMultiplierCell);
        // Symbol 3 lies in columns 2 and 3 of the first window, the middle two of six, and column
        // 2 is taken. Symbol 7 lies nowhere, so it has no mark.
        Assert.Equal((new Cell(2, 4), null), (round.GetWinMark(new() { Symbol = 3 }), round.GetWinMark(new() { Symbol = 7 })));
        // The pairs are window and reel. Reel 1 has its multiplier from the first window on, so
        // the second brings nothing new there, whereas reel 2 gets its multipliers only in the
        // second.
        Assert.Equal([true, false, true], new[] { (0, 1), (1, 1), (1, 2) }.Select(at => round.CheckMultiReelEffect(at.Item1, at.Item2)));
        Assert.Equal(12, round.total_multi);
    }

    /// <summary>
    /// The pairs 9 and 10, 50 and 51 stand on either side of a step. At 51 only Dragon's look
    /// changes; Forge keeps the one it has at 50.
    /// </summary>
    [Theory]
    [InlineData(9, "04_Green", "01 win")]
    [InlineData(10, "03_Blue", "02 win02")]
    [InlineData(26, "01_Red", "02 win")]
    [InlineData(50, "02_Purple", "02 win03")]
    [InlineData(51, "01_Red", "02 win03")]
    public void AMultiplierLooksAsItsValueSays(int multi, string orb, string comet)
    {
        MultiplierLook Look(string id) => SlotTheme.Load(SlotCatalogue.Find(id)!).Setting<SlotClientData_Cascade>().LookOf(multi);
        Assert.Equal((orb, comet), (Look(Dragon).Skin, $"{Look(Forge).Skin} {Look(Forge).Motion}"));
    }

    private static SlotMachine Slow(SlotMachine machine, double silence)
    {
        machine.Network = new SlowNetwork(machine, silence);
        return machine;
    }

    private sealed class SlowNetwork(SlotMachine machine, double silence) : SlotNetworkManager(machine)
    {
        /// <summary>
        /// Holds back the request itself, so the server doesn't play the round until the silence is
        /// over.
        /// </summary>
        protected override void Send(ToS_SLOTMACHINE_SPIN request) => After(silence, () => base.Send(request));
    }

    /// <summary>Notes for each round the most that its box has shown.</summary>
    private sealed class BoxWatcher(CascadeSlot slot) : Node
    {
        public List<(long Paid, long Shown)> Rounds { get; } = [];

        protected override void OnCreate() => Listen(slot.Result.OnData, () => Rounds.Add((slot.Result.ResultData.winningCoin, 0)));

        protected override void OnLateFrame()
        {
            // Keeps the highest amount, so a box emptied later doesn't spoil the record. An amount
            // still standing when the next answer comes would count for that new round. Before the
            // first answer the list is empty and nothing is noted.
            if (Rounds is [.., var (paid, shown)]) Rounds[^1] = (paid, Math.Max(shown, slot.Reels.round_box.round_total_coin));
        }
    }
}
