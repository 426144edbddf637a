using System.Globalization;

namespace Client.Slots.PrairieWolf;

/// <content>Free spins: their way in, a spin, their way out.</content>
public sealed partial class SubGameStateManager_PrairieWolf
{
    private const string TEXT_FREESPIN_RESULT = "Line Bet x <#36FF00>{0}</color>\nin <#FFF600>{1}</color> Free Spins";
    private const float ExpandDelay = 0.5f;

    private IEnumerator<Wait> EnterFreeSpins()
    {
        yield return Wait.Seconds(Tuning.freeSpinOpenPopupDelayTime);
        machine.Scenery.Howl();
        yield return Wait.For(machine.Feature.OpenStart(Result.spinInfo.Data.addFreeSpinNum));
        Sounds.StopBGM();
        Sounds.PlaySFX("EffectPopupFreespinsIntro");
        yield return Wait.For(machine.Transition.Play(true, () =>
        {
            BeginFeature();
            Spin.FreeSpinFlag = true;
            // What the spin won that led here is paid with all the others.
            Spin.FreeSpinTotalWinMoney = Result.CreditChange;
            ShowFreeMachine();
        }));
        yield return Wait.Seconds(Config.DelayFreeSpinExpand);
        yield return Wait.For(ExpandCenter());
    }

    private IEnumerator<Wait> GoOnWithFreeSpins(Action next)
    {
        Spin.FreeSpinFlag = true;
        Spin.SetCurrentState(SpinState.NOSKIPABLE);
        SetFreeSpinCount();
        ShowFreeMachine();
        yield return Wait.Seconds(Config.DelayFreeSpinExpand);
        yield return Wait.For(ExpandCenter());
        yield return Wait.Seconds(Tuning.freeSpinFirstPlayDelayTime);
        next();
    }

    /// <summary>The free spins that an interrupted feature has left.</summary>
    private void SetFreeSpinCount()
    {
        if (machine.FreeReels.LastSpin is not { } spin && (spin = Rules.SlotRuleData.prevResult?.spin) == null) return;
        Spin.TotalFreeSpinCount = Spin.FreeSpinLeftCount = spin.leftNum > 0 ? spin.leftNum : spin.addFreeSpinNum;
    }

    private void ShowFreeMachine()
    {
        machine.Manager.SetActiveReelMachine(GAME_TYPE_FREE_BASIC);
        machine.Manager.PlayBgm();
        var center = machine.FreeReels.Center;
        if (center.GetSymbolTrim(0) is { } large) machine.Expand.SetCenterSymbol(large);
        center.Active = false;
    }

    // Nine symbols become the large one.
    private IEnumerator<Wait> ExpandCenter()
    {
        yield return Wait.For(machine.Expand.PlayExpand(() => machine.FreeReels.Center.Active = true));
        yield return Wait.Seconds(ExpandDelay);
    }

    private SequencialState Sequence_FreeSpin()
    {
        PrepareFeature();
        return new(
            new(0, machine.FreeReels.GetSpinState()),
            new(0, SpinBottomUITextState),
            new(1, new WaitSecondState(Tuning.reelStopAfterWaitTime, skippable: false)),
            new(2, State_DrawPayLineFreeSpin, skip: true),
            new(3, WinFreeBottomUITextState),
            new(4, StopDrawPayLineStateFreeSpin),
            new(4, ScatterWinEffectStateFree, when: Result.IsScatterWinCheck),
            new(5, State_CenterCashSymbol, when: Result.IsWinCash),
            new(6, CheckExtraPopState),
            new(7, WinDelayState, skip: true),
            new(8, GetBaseStartState, when: Rules.StartBaseSpinMode),
            new(8, EnterRespin, when: Result.IsWinCash),
            new(9, CheckLimitCoinState),
            new(10, SpinEndDelayState()),
            new(11, LeaveFreeSpins));
    }

    // All winners at once and no lines: the large symbol says it all.
    private void State_DrawPayLineFreeSpin()
    {
        if (!Result.WinCheck) return;
        if (Tuning.allWinSymbolDimmedUse) machine.FreeReels.AllSymbolDimmed();
        machine.FreeReels.SetDepthResult(true);
        foreach (var symbol in Result.ListWinWindowInfoData.SelectMany(Symbols).Distinct())
        {
            symbol.SetDepthType(Tuning.isWinAllSymbolOverLine ? Symbol.TypeDepth.OVER_LINE : Symbol.TypeDepth.OVER_FRAME);
            symbol.SetAnimation(Consts_Common.MOTION_WIN, true);
            symbol.Light();
            if (symbol.symbol_id >= ConfigData_PrairieWolf.BIG_NUMBER) machine.FreeReels.SFX_WInCenter!.Active = true;
        }
    }

    private void StopDrawPayLineStateFreeSpin()
    {
        if (!Result.WinCheck) return;
        machine.FreeReels.SFX_WInCenter!.Active = false;
        machine.FreeReels.AllSymbolLight();
        foreach (var symbol in Result.ListWinWindowInfoData.SelectMany(Symbols)) symbol.RefreshSpine();
    }

    private IEnumerator<Wait> ScatterWinEffectStateFree()
    {
        if (Tuning.allWinSymbolDimmedUse) machine.FreeReels.AllSymbolDimmed();
        var large = machine.FreeReels.Center.GetSymbolTrim(0)!;
        large.Light();
        large.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
        large.SetAnimation(Consts_Common.MOTION_WIN1, false);
        Sounds.PlaySFX("EffrctSymbolScatterHit");
        yield return Wait.Seconds(large.GetAnimationDuration(Consts_Common.MOTION_WIN1));
        machine.FreeReels.AllSymbolLight();
    }

    protected override string FreeSpinResult(long total) => string.Format(
        CultureInfo.InvariantCulture, TEXT_FREESPIN_RESULT, SlotStringUtil.GetComma(total / Math.Max(1, Rules.LineBetMoney)), Spin.TotalFreeSpinCount);
}
