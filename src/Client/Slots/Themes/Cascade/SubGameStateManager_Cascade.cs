using static Client.Slots.Cascade.Dragon;

namespace Client.Slots.Cascade;

/// <summary>The rounds of a cascade machine. Its reels have shown every win by themselves; what is left is to count them.</summary>
public sealed class SubGameStateManager_Cascade(CascadeSlot slot) : SubGameStateManager_Base(slot)
{
    protected override SpinState FeatureButtonState => SpinState.EXCEPTION_NOSKIPABLE;

    protected override State GetBaseGameState()
    {
        bool big = Result.IsBigWin;
        return new SequencialState(
            new(0, PrepareFreeSpins, when: Rules.StartFreeSpinMode),
            new(0, slot.Reels.GetSpinState()),
            new(0, SpinBottomUITextState),
            new(1, DelayTimeState(Tuning.reelStopAfterWaitTime)),
            new(2, BaseBigWinCheckState),
            new(big ? 3 : 2, WinBaseBottomUITextState, skip: true),
            new(big ? 4 : 2, SpinButtonEnableState),
            new(5, ScatterWinEffectState),
            new(6, CheckLimitCoinState),
            new(7, GetFreeSpinStartState, when: Rules.StartFreeSpinMode),
            new(8, SpinEndDelayState()));
    }

    protected override State GetFreeSpinGameState() => new SequencialState(
        new(0, slot.Reels.GetSpinState()),
        new(1, SpinBottomUITextState),
        new(2, State_DelayNext(Tuning.reelStopAfterWaitTime)),
        new(3, WinFreeBottomUITextState),
        new(4, ScatterWinEffectState),
        new(5, CheckExtraPopState),
        new(6, WinDelayState, skip: true),
        new(7, GetBaseStartState, when: Rules.StartBaseSpinMode),
        new(8, CheckLimitCoinState),
        new(9, SpinEndDelayState()));

    protected override IEnumerator<Wait> ScatterWinEffectState()
    {
        if (!slot.Result.HasScatterWin) yield break;
        Machine.Sounds.PlaySFX("EffrctSymbolScatterHit");
        yield return Wait.Seconds(PlayScatters(slot.Reels, Consts_Common.MOTION_WIN));
    }

    protected override void FreeSpinPopupClosed() => slot.BaseReels.spine_dragon?.SetBgSpineAni(BG_DRAGON_ANI_FLY, false);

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
        if (!slot.Profile.bar_follows_world) Machine.BottomUI.ChangeBottomInfo(Main(total), SlotTextData.win);
        yield return Wait.For(Machine.Popups.FreeSpin.OpenTotal(total, FreeSpinResult(total)));
    }

    protected override void ReturnToBase()
    {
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
        Machine.BottomUI.ChangeBottomInfo(Main(Spin.FreeSpinTotalWinMoney), caption);
    }
}
