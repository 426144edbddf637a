/*
 * Runs a round from the turning reels to the delay at its end, and shows the wins in between.
 * GetBaseGameState lists the steps; those that show wins leave at once when the result has none.
 * DrawPayLineState lights all winning cells together, WinEffectOffState puts them out, and
 * DrawPayLineSequenceState may then start a routine that lights one win after the other. Both
 * displays go through Show.
 */
namespace Client.Slots.Zovo;

/// <summary>The rounds of this machine: wins light up their cells, no lines are drawn.</summary>
public sealed class SubGameStateManager_Wild(ZovoSlot machine) : SubGameStateManager_Base(machine)
{
    private const float WinShowTime = 1.8f;

    private readonly float allWinDelayTime = machine.Theme.Setting<ConfigData_VevudOdorIzo>().allWinDelayTime;

    /// <summary>
    /// The list is built from the result as it stands at the call: a big win gives PayRows step 4,
    /// after DrawPayLineState, any other result step 3, the same as that state.
    /// </summary>
    protected override State GetBaseGameState() => new SequencialState(
    [
        new(0, machine.Reels.GetSpinState()),
        new(0, SpinBottomUITextState),
        new(1, () => PlayReelSound(false)),
        new(2, State_DelayNext(Tuning.reelStopAfterWaitTime)),
        new(3, DrawPayLineState, skip: true),
        .. PayRows(Result.IsBigWin ? 4 : 3, Result.IsBigWin),
        new(7, WinEffectOffState),
        new(8, WinDelayState, skip: true),
        new(9, DrawPayLineSequenceState, skip: true),
        new(10, CheckLimitCoinState),
        new(11, SpinEndDelayState()),
    ]);

    protected override void PlayReelSound(bool isPlay)
    {
        // The name is worked out at each call, so the flag must be the same at start and stop for
        // the right loop to end.
        var sound = Spin.BuySpinFlag ? "EffectReelSuperSpin" : "EffectReelSpin";
        if (isPlay) Machine.Sounds.PlaySFX(sound, isLoop: true);
        else Machine.Sounds.StopSFX(sound);
    }

    protected override IEnumerator<Wait> DrawPayLineState()
    {
        if (!Result.WinCheck) yield break;
        Machine.BottomUI.ChangeBottomInfo("", SlotTextData.win);
        WinAllSymbolAni_VevudOdorIzo(true);
        machine.Reels.ReelBgWinActive();
        machine.Reels.ShowWinFrameFx();
        if (Result.IsBigWin) machine.Reels.ShowReelBigWinFx();
        else machine.Reels.ShowReelCommonWinFx();
        // Turbo overrides both times, even for a big win.
        var time = Result.IsBigWin ? allWinDelayTime : WinShowTime;
        yield return Wait.Seconds(Spin.TurboSpinFlag ? Tuning.turboSkipAniDuration : time);
    }

    protected override void DrawPayLineSequenceState()
    {
        if (!Result.WinCheck || !ShowsWinsAfterwards) return;
        if (!Tuning.winSymbolDimmedUse) machine.Reels.AllSymbolLight();
        Repeat(WinSymbolPaylineRepeate_VevudOdorIzo());
    }

    private void WinEffectOffState()
    {
        if (!Result.WinCheck) return;
        WinAllSymbolAni_VevudOdorIzo(false);
        // Switching the effects off goes through the dimming as well, so the light has to come
        // back afterwards.
        machine.Reels.AllSymbolLight();
    }

    private void WinAllSymbolAni_VevudOdorIzo(bool isActive)
    {
        // Dimming comes first; Show then lights the winning cells again.
        machine.Reels.DimForAllWins();
        machine.Reels.SetDepthResult(true);
        foreach (var win in Result.ListWinWindowInfoData) Show(win, isActive);
    }

    private void Show(WinWindowInfoData win, bool isActive)
    {
        foreach (var cell in win.listCell)
        {
            if (machine.Reels.GetSymbolTrim(cell) is not Symbol_Wild symbol) continue;
            symbol.SetDepthType(Symbol.TypeDepth.OVER_LINE);
            symbol.Light();
            symbol.WinEffectActive(isActive);
        }
    }

    private IEnumerator<Wait> WinSymbolPaylineRepeate_VevudOdorIzo()
    {
        // Has no end of its own and must be stopped from outside. A cell still lit then is put out
        // by ReelMachine_Wild.ResetReelMachine.
        while (true)
        {
            foreach (var win in Result.ListWinWindowInfoData)
            {
                if (Tuning.winSymbolDimmedUse) machine.Reels.AllSymbolDimmed();
                ShowLineText(win);
                machine.Reels.SetDepthResult(true);
                Show(win, true);
                yield return Wait.Seconds(WinShowTime);
                Show(win, false);
            }
            yield return Wait.Seconds(Tuning.winIndividualDelayTime);
        }
    }
}
