namespace Client.Slots.DadivarUvivi;

/// <summary>In a free spin the gold wild opens, the bubble rises beside the wins, and only then they are counted.</summary>
public sealed class SubGameStateManager_DadivarUvivi(DadivarUviviSlot machine) : SubGameStateManager_Base(machine)
{
    protected override State GetFreeSpinGameState()
    {
        var (column, data) = (machine.BonusReel, BonusReelData.Of(Result.spinInfo, Tuning.listWildIds));
        return new SequencialState(
            new(0, Machine.Reels.GetSpinState()),
            new(0, () => { column.AppearState(); }),
            new(0, SpinBottomUITextState),
            new(1, State_DelayNext(Tuning.reelStopAfterWaitTime)),
            new(2, () => FreeSpinWildWinState(data.isWinSymbol)),
            new(3, DrawPayLineRepeateState, skip: true),
            new(3, () => column.ResultState(data)),
            new(4, WinFreeBottomUITextState),
            new(5, StopDrawPayLineState),
            new(5, ScatterWinEffectState, skip: true),
            new(5, column.OnScatterWin, when: Result.IsScatterWinCheck),
            new(6, CheckExtraPopState),
            new(7, WinDelayState, skip: true),
            new(8, GetBaseStartState, when: Rules.StartBaseSpinMode),
            new(9, CheckLimitCoinState),
            new(10, SpinEndDelayState()));
    }

    protected override IEnumerator<Wait> FreeSpinModeState()
    {
        yield return Wait.For(base.FreeSpinModeState());
        StartWhale();
    }

    protected override IEnumerator<Wait> ResumeFreeSpins()
    {
        StartWhale();
        return base.ResumeFreeSpins();
    }

    protected override IEnumerator<Wait> FreeSpinTotalPopupState(long total)
    {
        machine.Scenery.Whale.Active = false;
        return base.FreeSpinTotalPopupState(total);
    }

    private void StartWhale() => machine.Scenery.Whale.Active = true;

    // Only the first gold wild of the window opens.
    private IEnumerator<Wait> FreeSpinWildWinState(bool isWinSymbol)
    {
        if (Result.Cells(Consts_DadivarUvivi.SYMBOL_GOLDWILD) is not [var cell, ..]) yield break;
        if (Machine.Reels.GetSymbolTrim(cell) is not Symbol_DadivarUvivi symbol_wild) yield break;
        var config = machine.Config;
        yield return Wait.Seconds(isWinSymbol ? config.freespinGoldWildWinWatingTime : config.freespinGoldWildFailWatingTime);
        symbol_wild.PlayAnimationWin1(Result.spinInfo.wildMultiTrim?[cell.col][cell.row] ?? 1, isWinSymbol);
        yield return Wait.Seconds(config.freespinGoldWildDelayTime);
    }
}
