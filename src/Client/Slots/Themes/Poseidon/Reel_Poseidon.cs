using static Shared.Consts_Poseidon;

namespace Client.Slots.Poseidon;

/// <summary>
/// A reel that leaves room for a mega wild below and above its result. On the first reel BONUS and POWER pass in slow motion.
/// </summary>
public sealed partial class Reel_Poseidon(PoseidonSlot machine, ReelMachine_Poseidon reels, int index) : Reel_Base(reels, index)
{
    /// <summary>So many plain symbols lie between a result and the turning strip, on each side.</summary>
    private const int DummyCount = 5;

    /// <summary>While their middle passes between these heights, BONUS and POWER stand out over everything.</summary>
    private const float INIT_MAX = -50, INIT_MIN = -420;

    private const int SavedIds = 4, TeasingReel = 3;

    private readonly Queue<int> upDummies = [];
    private readonly Queue<int> queueSaveSymbolIds = [];

    /// <summary>A feature is awaited on another reel: whatever enters this one is dimmed.</summary>
    public bool IsExptecdDirection { get; set; }

    private IEnumerable<Symbol_Poseidon> All => list_symbol.Cast<Symbol_Poseidon>();

    public void ClearSaveSymbolIds() => queueSaveSymbolIds.Clear();

    public void SymbolDimmedExtraAll()
    {
        foreach (var symbol in All) symbol.DimmedExtra();
    }

    /// <summary>Dims all but BONUS and POWER.</summary>
    public void DimPlainSymbols()
    {
        foreach (var symbol in All.Where(symbol => !symbol.IsFeature)) symbol.DimmedExtra();
    }

    /// <summary>A high symbol in the top row reaches over the frame, unless a mega wild of the base game stands beside it.</summary>
    public void ForcedOverFrame()
    {
        if (GetSymbolTrim(0) is not { symbol_id: H1 or H2 } high) return;
        if (!reels.IsFreeSpin && reels.Strip(reel_index < 3 ? 1 : 3).CoversTopRow) return;
        high.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
    }

    /// <summary>Shows a whole column at rest, given from the top.</summary>
    public void ChangeSymbolByBase(IReadOnlyList<int> column)
    {
        ReleaseMegaWilds(static _ => true);
        while (list_symbol.Count > 0) Leave();
        foreach (var id in column.Reverse()) Enter(CheckSymbolId(id))?.ResetAnimation();
        ResetReelPosition();
        ShowAtRest();
    }

    public override void CreateResultSymbol()
    {
        ResetReelPosition();
        CreateDownDummySymbol();
        isResult = true;
        isMoveReel = false;
        foreach (var id in ResultData) Enter(id)?.SetSpineActive();
        CreateResultSymbolMegaWild();
        SetDepthResult(false);
    }

    public override void RemoveReelStopSymbol()
    {
        base.RemoveReelStopSymbol();
        ReleaseMegaWilds(wild => !listMegaWildResultSymbols.Contains(wild));
    }

    protected override void InitReel()
    {
        ReleaseMegaWilds(static _ => true);
        base.InitReel();
        if (IsMegaWildReel(reel_index) && !reels.IsFreeSpin) PreReelSettingBaseMega();
        ShowAtRest();
    }

    // Of five wilds on the strip one is left: the mega wild stands on it, and covers the four symbols that follow.
    protected override void SetDummySymbol()
    {
        base.SetDummySymbol();
        if (!IsMegaWildReel(reel_index)) return;
        list_dummy_data = [.. list_dummy_data];
        for (int at = 0, wilds = 0; at < list_dummy_data.Length; at++)
        {
            if (list_dummy_data[at] != WILD || ++wilds % ReelSymbolTrimCount != 0) continue;
            for (var back = 0; back < ReelSymbolTrimCount - 1; back++) list_dummy_data[at - back] = App.Random.Next(1, 7);
        }
    }

    protected override int CheckSymbolId(int symbolId) =>
        symbolId is not (BONUS or POWER) ? symbolId : reels.IsFreeSpin ? POWER : BONUS;

    protected override int GetSpiningSymbolIndex() => upDummies.TryDequeue(out var id) ? id : base.GetSpiningSymbolIndex();

    protected override void CheckSpiningSymbolAction(Symbol symbol)
    {
        (symbol as Symbol_Poseidon_Wild)?.SetDummySymbolId();
        if (!isMoveReel && !isResult) return;
        var entering = (Symbol_Poseidon)symbol;
        if (IsExptecdDirection) entering.DimmedExtra();
        if (entering.IsFeature) ReelExpectFxExtra(entering);
        if (App.Clock.Scale < 1) symbol.Rushing = false;
        if (!isMoveReel) return;
        if (symbol.symbol_id == WILD && IsMegaWildReel(reel_index)) CreateMegaWildDummy(symbol.Y);
        queueSaveSymbolIds.Enqueue(symbol.symbol_id);
        if (queueSaveSymbolIds.Count > SavedIds) queueSaveSymbolIds.Dequeue();
    }

    protected override void ReleaseSymbolReset(Symbol symbol)
    {
        if (symbol is Symbol_Poseidon { IsFeature: true }) machine.SlowMotion.End(SlowMotion.Reason.FeatureSymbol);
    }

    protected override void Recycle()
    {
        base.Recycle();
        RecycleMegaWilds();
        if (reel_index == 0) ProcessChangeDepth();
    }

    private void CreateDownDummySymbol()
    {
        upDummies.Clear();
        int[] ids = [.. Enumerable.Range(0, DummyCount).Select(_ => Plain(base.GetSpiningSymbolIndex()))];
        foreach (var id in ids) upDummies.Enqueue(id);
        // The last reel that could bring the feature lets a mega wild slip past when it brings none.
        if (reel_index == TeasingReel && (machine.Result.IsStartBonus || machine.Result.IsStartPower)
            && !queueSaveSymbolIds.Contains(WILD) && !Result.CheckResultWildSymbolByIndex(reel_index))
            ids[0] = WILD;
        foreach (var id in ids) Enter(id);

        int Plain(int id) => id == WILD && IsMegaWildReel(reel_index) ? App.Random.Next(WILD) : id;
    }

    private void ReelExpectFxExtra(Symbol_Poseidon symbol)
    {
        var config = machine.Config;
        symbol.Rushing = false;
        reels.OnReelExpectFxExtra();
        Machine.Sounds.PlaySFX(symbol.symbol_id == BONUS ? "EffectSymbolBonusPass" : "EffectSymbolPowerPass");
        var (slows, scale) = Spin.FreeSpinFlag
            ? (config.IsPowerSymbolTimeScale, config.PowerSymbolTimeScale)
            : (config.IsBonusSymbolTimeScale, config.BonusSymbolTimeScale);
        if (slows) machine.SlowMotion.Begin(SlowMotion.Reason.FeatureSymbol, scale);
    }

    private void ProcessChangeDepth()
    {
        foreach (var symbol in list_symbol)
        {
            if (symbol is not Symbol_Poseidon { IsFeature: true }) continue;
            var inWindow = Y + symbol.Y - itemHeight / 2 is >= INIT_MIN and <= INIT_MAX;
            symbol.SetDepthType(inWindow ? Symbol.TypeDepth.OVER_LINE : Symbol.TypeDepth.UNDER_FRAME);
        }
    }

    private void ShowAtRest()
    {
        SetDepthResult(false);
        if (!IsMegaWildReel(reel_index)) ForcedOverFrame();
        foreach (var symbol in Seen.Where(symbol => symbol is Symbol_Poseidon { IsFeature: true }))
            symbol.SetDepthType(Symbol.TypeDepth.OVER_LINE);
    }
}
