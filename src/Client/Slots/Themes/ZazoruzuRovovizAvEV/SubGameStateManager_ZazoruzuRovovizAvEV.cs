/*
 * Lays out a free-spin round as numbered steps and hooks extra work into the base sequence's
 * states. The overrides do their own part first and then hand over to the base class. A win's hit
 * effects start through one shared method, called by DrawPayLineState and listed as a step of its
 * own in the free-spin round.
 */
using static Client.Slots.ZazoruzuRovovizAvEV.Consts_ZazoruzuRovovizAvEV;

namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>The rounds of the emerald city, and its two kinds of free spins.</summary>
public sealed partial class SubGameStateManager_ZazoruzuRovovizAvEV(ZazoruzuRovovizAvEVSlot machine) : SubGameStateManager_Base(machine)
{
    protected override string StartFace => machine.IsFreeSpinGoldenWild ? "golden-start" : base.StartFace;

    /// <summary>Scatters have a show of their own.</summary>
    protected override bool Shows(WinWindowInfoData win) => win.Kind != WinKind.Scatter;

    /// <summary>
    /// Steps 1 and 2 exclude each other, and without a golden wild neither applies. The conditions
    /// are plain booleans, worked out when this method is called and not when their step comes up,
    /// so the round's result must be in place by then.
    /// </summary>
    protected override State GetFreeSpinGameState() => FreeSpinRound(
        new(1, Sequence_AddFreeSpinWild, when: HasWinGoldenWild),
        new(2, State_NoWinWild, when: !HasWinGoldenWild && GoldenWilds.Any()),
        new(3, WinSymbolEffectHitOnce),
        new(3, DrawPayLineRepeateState, skip: true),
        new(4, WinFreeBottomUITextState),
        new(5, StopDrawPayLineState),
        new(5, ScatterWinEffectState, skip: true),
        new(6, CheckExtraPopState),
        new(WayOut, machine.FreeReels.State_CachedResultData, when: Rules.StartBaseSpinMode));

    protected override IEnumerator<Wait> DrawPayLineState()
    {
        WinSymbolEffectHitOnce();
        return base.DrawPayLineState();
    }

    /// <summary>
    /// Not an iterator itself, so the scatters are raised as soon as it is called, before the base
    /// show takes its first step. A cell without a symbol is passed over.
    /// </summary>
    protected override IEnumerator<Wait> ScatterWinEffectState()
    {
        if (Result.IsScatterWinCheck)
            foreach (var cell in Result.Cells(SYMBOL_SCATTER)) Machine.Reels.GetSymbolTrim(cell)?.SetDepthType(Symbol.TypeDepth.OVER_LINE);
        return base.ScatterWinEffectState();
    }

    // Only the last round tells how many are left.
    protected override void SetFreeSpinCount()
    {
        if (Rules.SlotRuleData.prevResult != null) base.SetFreeSpinCount();
    }

    protected override void SwitchToFreeSpins()
    {
        machine.FreeReels.ChangeGeneratedSymbols();
        base.SwitchToFreeSpins();
    }

    /// <summary>
    /// A symbol that lies on several winning lines is reached several times; this does no harm, as
    /// OnOffHitEffect creates its figure only once. The cast throws on a symbol of another class.
    /// </summary>
    private void WinSymbolEffectHitOnce()
    {
        if (!Result.WinCheck) return;
        foreach (var symbol in Result.ListWinWindowInfoData.SelectMany(Symbols).Cast<Symbol_ZazoruzuRovovizAvEV>())
            symbol.OnOffHitEffect(true);
    }
}
