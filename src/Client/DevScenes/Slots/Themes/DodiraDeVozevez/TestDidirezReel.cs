using Client.Slots;
using Client.Slots.DodiraDeVozevez;
using static Shared.Consts_DodiraDeVozevez;

namespace Client.DevScenes.Slots;

/// <summary>The motion of the fiesta's reels alone, without a server or a round.</summary>
public sealed class TestDidirezReel : DevScene
{
    private readonly DodiraDeVozevezSlot machine = new(SlotCatalogue.Find(GOOEY_GAMEID)!);
    private State? cur_state;

    public TestDidirezReel()
    {
        // Replaced before the machine joins the View, so it enters the scene with its local source
        // of rules in place.
        machine.Network = new RulesOnly(machine);
        machine.TopUI.Active = machine.BottomUI.Active = false;
        machine.Manager.is_replay = true;
        View.Scale = new(0.83f);
        View.Add(machine);
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_spin", "Spin", SpinStart),
        new("btn_stop", "Stop", SpinStop),
        new("btn_free", "To free spins", ((SubGameStateManager_DodiraDeVozevez)machine.Sequence).SelectFreeSpinTransition),
    ];

    private void SpinStart()
    {
        // Does nothing until the rules are parsed, or while a turn is still running.
        if (!machine.Rules.Ready || cur_state != null) return;
        cur_state = new ConcurrentState(machine.Reels.Select(controller => Turn(controller.Reel)));
        // Added before onStart, so that even a turn that ends at once releases the lock.
        cur_state.addOnEndCallback(() => cur_state = null);
        cur_state.onStart(this);
    }

    private void SpinStop() => cur_state?.setSkipFlagDuringPlay(true);

    private SequencialState Turn(Reel_Base reel)
    {
        var motions = new ReelSpinBehaviors_DodiraDeVozevez(machine);
        // Draws two to seven symbols from the reel's dummy data, with repeats possible. The result
        // is set before the motions are built.
        reel.SetResultSymbol(App.Random.GetItems(reel.list_dummy_data, App.Random.Next(2, 8)));
        return new(
            new(1, motions.GetPreUpDownReelState(reel)),
            new(2, motions.GetDummySpinReelState(reel)),
            new(3, motions.GetResultSpinReelState(reel)),
            new(4, motions.GetLastDownUpReelState(reel)));
    }

    private sealed class RulesOnly(SlotMachine machine) : SlotNetworkManager(machine)
    {
        /// <summary>
        /// The prefix keeps this scene's saved data under another name than the machine's usual
        /// one.
        /// </summary>
        public override string SavedAs => "test_" + base.SavedAs;

        /// <summary>
        /// Answers on the spot with the least a turn needs: one bet, one line and the base game as
        /// the next state.
        /// </summary>
        public override void RequestSlotMachineInfo() => Rules.ParseSlotRuleData(new()
        {
            betPerLines = "1000",
            data = SlotJson.Write(new SlotRuleData { MaxBetLine = 1, slotState = new() { nextSubGameKey = GAME_TYPE_BASE } }),
        });
    }
}
