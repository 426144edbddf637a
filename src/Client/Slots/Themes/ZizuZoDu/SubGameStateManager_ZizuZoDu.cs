/*
 * Leads a base spin from its wins to the start of free spins. If the round starts that mode, a
 * nested sequence turns the book's pages, opens the popup, covers both with sand and hands over to
 * the free reels. The steps share the machine's Result, and the intro's IsComplete tells the
 * sequence when to go on.
 */
namespace Client.Slots.ZizuZoDu;

/// <summary>The rounds of this machine. This file has the base game and the way into free spins, the others those and the wins.</summary>
public sealed partial class SubGameStateManager_ZizuZoDu(ZizuZoDuSlot machine) : SubGameStateManager_Base(machine)
{
    private new SlotResultManager_ZizuZoDu Result => machine.Result;
    private ReelMachine_ZizuZoDu_Free FreeReels => machine.FreeReels;
    private ConfigData_ZizuZoDu Config => machine.Config;
    private SlotSoundManager Sounds => machine.Sounds;

    protected override State GetBaseGameState() => Sequence_BaseSpin();

    protected override void PrepareFreeSpins()
    {
        base.PrepareFreeSpins();
        machine.Intro.Prepare();
    }

    protected override void SwitchToFreeSpins()
    {
        base.SwitchToFreeSpins();
        // The symbol comes from the last reply, or from the previous window if there is none yet;
        // it is −1 if that names none.
        FreeReels.InitActiveExtandSymbol(Result.specialExpandingSymbol);
    }

    /// <summary>
    /// The conditions are read while the list is built, so the result must be complete by then.
    /// Step 8 has to precede step 9, which brings the free reels into view.
    /// </summary>
    private SequencialState Sequence_BaseSpin() => BaseRound(
    [
        new(1, State_DrawPayLine, skip: true, when: Result.WinCheck),
        .. PayRows(1, Result.IsBigWin && !Rules.StartFreeSpinMode),
        new(4, SymbolAniCheckState, skip: true),
        new(5, WinDelayState, skip: true),
        new(6, DrawPayLineSequenceState, skip: true),
        new(7, ScatterWinEffectState, skip: true),
        new(8, State_ChangeToSameSymbolBase, when: Result.IsScatterWinCheck),
        new(9, Sequence_NextBaseSpinStart(), When: Rules.StartFreeSpinMode),
        new(10, CheckLimitCoinState),
    ]);

    // The reels of free spins come in showing what won them.
    private void State_ChangeToSameSymbolBase()
    {
        foreach (var (reel, column) in FreeReels.Strips.Zip(Result.spinInfo.windowModify)) reel.ChangeSymbolByBase(column);
    }

    private SequencialState Sequence_NextBaseSpinStart() => new(
        new(0, State_DelayNext(Tuning.freeSpinOpenPopupDelayTime)),
        new(1, State_FreeSpinTransition),
        new(2, State_PopFreeSpin),
        new(3, State_FreeSpinReady));

    private IEnumerator<Wait> State_FreeSpinTransition()
    {
        machine.Popups.BuyFeature.Active = false;
        Sounds.PlaySFX("EffectPopupFreespinsBookFlipping");
        machine.Intro.Active = true;
        // Showing the intro has started its book. IsComplete turns true after the last page, while
        // the end effect of the chosen symbol is still to come; the first pause of
        // State_PopFreeSpin runs alongside that.
        yield return Wait.Until(() => machine.Intro.IsComplete);
    }

    private IEnumerator<Wait> State_PopFreeSpin()
    {
        var popup = machine.Popups.FreeSpin;
        yield return Wait.Seconds(Config.DurationSymbolPopFreeSpinDelay);
        yield return Wait.For(popup.OpenStart(Result.spinInfo.Data.addFreeSpinNum));
        // Sand falls over book and popup, and hides the change of reels too.
        var sand = machine.Add(new SlotTransition(machine, Way.Transition) { Order = SlotMachine.PopupOrder + 100 });
        After(sand.Length, sand.Destroy);
        Sounds.PlaySFX(Way.TransitionSound);
        yield return Wait.Seconds(Config.PopFreeSpinStartDelay);
        machine.Manager.PlayBgm();
        // Hiding the intro also resets IsComplete; otherwise the next transition would not wait
        // for its book.
        machine.Intro.Active = popup.Active = false;
    }

    private IEnumerator<Wait> State_FreeSpinReady()
    {
        BeginFeature();
        Spin.FreeSpinFlag = true;
        // The total begins with what the triggering spin paid: after a win of 200 it starts at
        // 200.
        Spin.FreeSpinTotalWinMoney = Result.CreditChange;
        // The switch runs on its own timer while this step waits, so its delay must be the shorter
        // one for the reels to be there when the step ends.
        After(Config.PopFreeSpinActiveDelay, SwitchToFreeSpins);
        yield return Wait.Seconds(Tuning.freeSpinFirstPlayDelayTime);
    }
}
