using static Client.Slots.ZazoruzuRovovizAvEV.Consts_ZazoruzuRovovizAvEV;

namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>The rounds of the emerald city, and its two kinds of free spins.</summary>
public sealed partial class SubGameStateManager_ZazoruzuRovovizAvEV(ZazoruzuRovovizAvEVSlot machine) : SubGameStateManager_Base(machine)
{
    protected override string StartFace => machine.IsFreeSpinGoldenWild ? "golden-start" : base.StartFace;

    /// <summary>Scatters have a show of their own.</summary>
    protected override IReadOnlyList<WinWindowInfoData> Wins => Result.ListWinWindowInfoData.FindAll(win => win.Kind != WinKind.Scatter);

    protected override State GetFreeSpinGameState() => new SequencialState(
        new(0, Machine.Reels.GetSpinState()),
        new(0, SpinBottomUITextState),
        new(1, State_DelayNext(Tuning.reelStopAfterWaitTime)),
        new(2, Sequence_AddFreeSpinWild, when: HasWinGoldenWild),
        new(3, State_NoWinWild, when: !HasWinGoldenWild && GoldenWilds.Any()),
        new(4, WinSymbolEffectHitOnce),
        new(4, DrawPayLineRepeateState, skip: true),
        new(5, WinFreeBottomUITextState),
        new(6, StopDrawPayLineState),
        new(6, ScatterWinEffectState, skip: true),
        new(7, CheckExtraPopState),
        new(8, WinDelayState, skip: true),
        new(9, machine.FreeReels.State_CachedResultData, when: Rules.StartBaseSpinMode),
        new(9, GetBaseStartState, when: Rules.StartBaseSpinMode),
        new(10, CheckLimitCoinState),
        new(11, SpinEndDelayState()));

    protected override IEnumerator<Wait> DrawPayLineState()
    {
        WinSymbolEffectHitOnce();
        return base.DrawPayLineState();
    }

    protected override IEnumerator<Wait> ScatterWinEffectState()
    {
        if (Result.IsScatterWinCheck)
            foreach (var cell in Result.Cells(SYMBOL_SCATTER)) Machine.Reels.GetSymbolTrim(cell)?.SetDepthType(Symbol.TypeDepth.OVER_LINE);
        return base.ScatterWinEffectState();
    }

    protected override void SwitchToFreeSpins()
    {
        machine.FreeReels.ChangeGeneratedSymbols();
        base.SwitchToFreeSpins();
    }

    protected override string FreeSpinResult(long total) => ColoredFreeSpinResult(total);

    private void WinSymbolEffectHitOnce()
    {
        if (!Result.WinCheck) return;
        foreach (var symbol in Result.ListWinWindowInfoData.SelectMany(Symbols).Cast<Symbol_ZazoruzuRovovizAvEV>())
            symbol.OnOffHitEffect(true);
    }
}
