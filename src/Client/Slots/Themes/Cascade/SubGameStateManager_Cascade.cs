/*
 * Orders what follows the reels in a round of the base game or of free spins, and carries the
 * machine between the two worlds. The two Get methods list the steps of a round; the other
 * overrides add to the base class's steps the boxes, the dragon and the bar's text. The profile's
 * bar_follows_world decides at which moment the bar shows the total of free spins.
 */
using static Client.Slots.Cascade.Dragon;

namespace Client.Slots.Cascade;

/// <summary>The rounds of a cascade machine. Its reels have shown every win by themselves; what is left is to count them.</summary>
public sealed class SubGameStateManager_Cascade(CascadeSlot slot) : SubGameStateManager_Base(slot)
{
    protected override SpinState FeatureButtonState => SpinState.EXCEPTION_NOSKIPABLE;

    protected override State GetBaseGameState() => BaseRound(
    [
        .. PayRows(1, Result.IsBigWin),
        new(4, ScatterWinEffectState),
        new(5, CheckLimitCoinState),
        new(6, GetFreeSpinStartState, when: Rules.StartFreeSpinMode),
    ]);

    protected override State GetFreeSpinGameState() => new SequencialState(
    [
        new(0, slot.Reels.GetSpinState()),
        new(1, SpinBottomUITextState),
        new(2, State_DelayNext(Tuning.reelStopAfterWaitTime)),
        new(3, WinFreeBottomUITextState),
        new(4, ScatterWinEffectState),
        new(5, CheckExtraPopState),
        .. FreeSpinEndRows(),
    ]);

    /// <summary>
    /// Both kinds of round use this step, and without enough scatters it ends at once. PlayScatters
    /// returns the seconds to wait, so the symbols stay dimmed for just that long.
    /// </summary>
    protected override IEnumerator<Wait> ScatterWinEffectState()
    {
        if (!slot.Result.HasScatterWin) yield break;
        Machine.Sounds.PlaySFX("EffrctSymbolScatterHit");
        slot.Reels.AllSymbolDimmed();
        yield return Wait.Seconds(PlayScatters(slot.Reels, Consts_Common.MOTION_WIN));
        slot.Reels.AllSymbolLight();
    }

    protected override void FreeSpinPopupClosed() => slot.BaseReels.spine_dragon?.SetBgSpineAni(BG_DRAGON_ANI_FLY, false);

    /// <summary>
    /// Not an iterator itself, so the base game's box is emptied as soon as this is called, before
    /// the base class's state takes its first step.
    /// </summary>
    protected override IEnumerator<Wait> FreeSpinModeState()
    {
        slot.BaseReels.round_box.Refresh();
        return base.FreeSpinModeState();
    }

    protected override void SwitchToFreeSpins()
    {
        base.SwitchToFreeSpins();
        // Who comes back to free spins finds the dragon sitting there.
        if (!Rules.StartFreeSpinMode)
        {
            // On a return the total is restored from the last spin, or from an empty one if there
            // is none. The early return then skips the bar's change and the dragon's arrival,
            // which belong to a fresh start.
            var last = new C_SlotSpinData_Cascade(slot.FreeReels.LastSpin ?? new());
            slot.FreeReels.TotalMultiplier?.SetTotalWildMulti(last.total_multi, true);
            return;
        }
        ShowTotalWithWorld(SlotTextData.total_win);
        slot.FreeReels.spine_dragon?.SetBgSpineAni(BG_DRAGON_ANI_ARRIVED, false);
    }

    protected override IEnumerator<Wait> FreeSpinTotalPopupState(long total)
    {
        Machine.Sounds.StopBGM();
        // The counterpart of ShowTotalWithWorld: for any profile just one of the two writes the
        // total to the bar.
        if (!slot.Profile.bar_follows_world) Machine.BottomUI.ChangeBottomInfo(total, SlotTextData.win);
        yield return Wait.For(Machine.Popups.FreeSpin.OpenTotal(total, FreeSpinResult(total)));
    }

    protected override void ReturnToBase()
    {
        // The free spins' box and multipliers are cleared on leaving, so that the next run does
        // not begin with this one's sum.
        slot.FreeReels.round_box.Refresh();
        slot.FreeReels.RefreshMultiplier();
        ShowTotalWithWorld(SlotTextData.win);
        base.ReturnToBase();
        slot.BaseReels.spine_dragon?.SetBgSpineAni(BG_DRAGON_ANI_ARRIVED, false);
    }

    private void ShowTotalWithWorld(string caption)
    {
        if (!slot.Profile.bar_follows_world) return;
        Spin.SetCurrentState(SpinState.NOSKIPABLE);
        Machine.BottomUI.ChangeBottomInfo(Spin.FreeSpinTotalWinMoney, caption);
    }
}
