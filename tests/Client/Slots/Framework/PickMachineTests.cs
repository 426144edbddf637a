/*
 * Plays a small slot machine with a pick game, in which a spin leads to chests that the player
 * opens one by one. SlotRun drives it with ChestSlot for the screen and ChestRules for the
 * results. ChestRounds copies the opened chests from each round into the machine, and ChestManager
 * offers the rest for picking. As each round carries the whole list, the same path restores the
 * chests after the player has left and returned.
 */
using Client.Slots;
using SlotMachine = Client.Slots.SlotMachine;

namespace Tests;

/// <summary>A machine whose feature waits for the player: chests are opened until the empty one ends the game.</summary>
public sealed class PickMachineTests : IDisposable
{
    private readonly SlotRun run;

    public PickMachineTests()
    {
        WatchfulAttribute.Allow("text slot_name_chests");
        run = new("chests", () => new ChestSlot(), new ChestRules());
    }

    /// <summary>
    /// The machine is taken from the run at each use, so this does not hold on to one from before a
    /// return.
    /// </summary>
    private List<int> Opened => ((ChestSlot)run.Machine).OpenedChests;

    public void Dispose() => run.Dispose();

    [Fact]
    public void ItWaitsForEachPickTakesNoStakeForItAndGoesOnAfterAReturn()
    {
        long stake = run.Machine.Rules.TotalBet, before = run.Manager.Credit;
        run.Start("chests");
        run.Game.Until(() => run.Manager.CanPick);
        // Twenty seconds without a pick must change nothing: the game goes on waiting for the
        // player.
        run.Game.For(20);
        run.Game.Do(() =>
        {
            Assert.False(run.Manager.PressSpin());
            Assert.True(run.Manager.PressPick(2));
            // The pick before it is still being played, so a second one is refused, even for a
            // chest that is closed.
            Assert.False(run.Manager.PressPick(0));
        });
        run.Game.Until(() => run.Manager.CanPick);
        // The spin and the pick are two rounds, but the stake is taken only once.
        Assert.Equal((2, before - stake), (run.Rounds, run.Manager.Credit));

        run.LeaveAndReturn();
        run.Game.Until(() => run.Manager.CanPick);
        Assert.Equal([2], Opened);
        // The chest opened before the return is still open, and cannot be picked again.
        run.Game.Do(() => Assert.False(run.Manager.PressPick(2)));
        run.ToIdle();
        // Adding the stake back leaves what was won, counted in stakes: with a win of 6 stakes the
        // credit is before - 1 + 6 stakes, and the result is 6.
        Assert.InRange((run.Manager.Credit - before + stake) / stake, 5, 8);

        // With the feature over, the stake can be raised again, and the button for it is active.
        run.Game.Do(() => run.Machine.Rules.CurTotalBetIndex++);
        Assert.True(run.Machine.BottomUI.All<Node>().Single(node => node.Name == "btn_plus").Active);
        run.ToIdle();
    }

    [Fact]
    public void ItPlaysByEveryButton() => run.Play(120);

    private sealed class ChestSlot() : SlotMachine(new("chests", "PrairieWolf"), Picking)
    {
        private static readonly SlotTheme Picking = ChestRules.Record with
        {
            Tuning = new() { [SlotPlay.Base] = new() { ["pickGames"] = new System.Text.Json.Nodes.JsonArray(ChestRules.Bonus) } },
        };

        public List<int> OpenedChests { get; } = [];

        protected override SlotManager_Base CreateManager() => new ChestManager(this);
        protected override SubGameStateManager_Base CreateSequence() => new ChestRounds(this);
    }

    private sealed class ChestManager(ChestSlot machine) : SlotManager_Base(machine)
    {
        /// <summary>
        /// Whatever is not opened can be picked: with chest 2 open, every number from 0 up to the
        /// count of chests except 2.
        /// </summary>
        public override IReadOnlyList<int> OpenPicks => [.. Enumerable.Range(0, ChestRules.Chests).Except(machine.OpenedChests)];
    }

    private sealed class ChestRounds(ChestSlot machine) : SubGameStateManager_Base(machine)
    {
        /// <summary>
        /// A feature that is resumed needs nothing more than one that begins, because the last
        /// round already names the opened chests.
        /// </summary>
        protected override IEnumerator<Wait> OpenPickGame(SlotSpinResultData last, bool resumed) => Show(last);

        protected override IEnumerator<Wait> ShowPickState()
        {
            // The usual showing of a pick comes to its end first, and then the chests of the new
            // round are set.
            yield return Wait.For(base.ShowPickState());
            yield return Wait.For(Show(Result.ResultData.spinResult!));
        }

        private IEnumerator<Wait> Show(SlotSpinResultData round)
        {
            // The list is built anew and not added to, so showing a round twice does no harm.
            // "2,0" gives chests 2 and 0, and a round without the entry gives none.
            machine.OpenedChests.Clear();
            machine.OpenedChests.AddRange(round.hood?["user"]?.ToString().Split(',').Select(int.Parse) ?? []);
            yield return Wait.Seconds(0.3);
        }
    }
}
