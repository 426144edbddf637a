/*
 * Puts a free spin's steps in order and shows the whale while free spins last. One reading of the
 * result feeds both the gold wild and the bonus column, so the two agree on whether the spin won.
 * The whale appears when the mode is entered or resumed and goes before the total is shown.
 */
namespace Client.Slots.DadivarUvivi;

/// <summary>In a free spin the gold wild opens, the bubble rises beside the wins, and only then they are counted.</summary>
public sealed class SubGameStateManager_DadivarUvivi(DadivarUviviSlot machine) : SubGameStateManager_Base(machine)
{
    protected override State GetFreeSpinGameState()
    {
        var column = machine.BonusReel;
        // Read once for the whole round: the wild's step takes its win flag, the column's step all
        // of it.
        var data = BonusReelData.Of(Result.spinInfo, Tuning.listWildIds);
        return FreeSpinRound(
            new(WhileTurning, () => { column.AppearState(); }),
            new(1, () => FreeSpinWildWinState(data.isWinSymbol)),
            new(2, DrawPayLineRepeateState, skip: true),
            new(2, () => column.ResultState(data)),
            new(3, WinFreeBottomUITextState),
            new(4, StopDrawPayLineState),
            new(4, ScatterWinEffectState, skip: true),
            new(4, column.OnScatterWin, when: Result.IsScatterWinCheck),
            new(5, CheckExtraPopState));
    }

    protected override IEnumerator<Wait> FreeSpinModeState()
    {
        // The base's entry must run to its end first; a resumed game shows the whale at once.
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
        // This is no iterator, so the whale is gone as soon as the method is called, before the
        // base's routine takes a step.
        machine.Scenery.Whale.Active = false;
        return base.FreeSpinTotalPopupState(total);
    }

    private void StartWhale() => machine.Scenery.Whale.Active = true;

    // Only the first gold wild of the window opens.
    private IEnumerator<Wait> FreeSpinWildWinState(bool isWinSymbol)
    {
        // Without a gold wild the step ends here and costs no waiting time.
        if (Result.Cells(Consts_DadivarUvivi.SYMBOL_GOLDWILD) is not [var cell, ..]) yield break;
        if (Machine.Reels.GetSymbolTrim(cell) is not Symbol_DadivarUvivi symbol_wild) yield break;
        var config = machine.Config;
        yield return Wait.Seconds(isWinSymbol ? config.freespinGoldWildWinWatingTime : config.freespinGoldWildFailWatingTime);
        // Without a table of multipliers the wild opens as 1. A cell at column 2, row 1 reads
        // [2][1].
        symbol_wild.PlayAnimationWin1(Result.spinInfo.wildMultiTrim?[cell.col][cell.row] ?? 1, isWinSymbol);
        yield return Wait.Seconds(config.freespinGoldWildDelayTime);
    }
}
