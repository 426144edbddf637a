using static Client.Slots.ZazoruzuRovovizAvEV.Consts_ZazoruzuRovovizAvEV;

namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>A reel whose wilds turn golden in bought free spins, each with its band.</summary>
public sealed class Reel_ZazoruzuRovovizAvEV : Reel_Base
{
    private readonly ZazoruzuRovovizAvEVSlot machine;

    public Reel_ZazoruzuRovovizAvEV(ReelMachine_Base reels, int index)
        : base(reels, index)
    {
        machine = (ZazoruzuRovovizAvEVSlot)reels.Machine;
        Band = Add(new GoldBand(this));
    }

    public GoldBand Band { get; }

    /// <summary>The wilds that come now are golden.</summary>
    public bool GetIsWildGolden() => IsGoldenReel(reel_index) && Spin.FreeSpinFlag && machine.IsFreeSpinGoldenWild;

    /// <summary>Shows the rows above and below the window.</summary>
    public void SetOnSymbol() => list_symbol[0].Active = list_symbol[^1].Active = true;

    /// <summary>Hides them, so that nothing of them reaches into the window but a scatter.</summary>
    public void SetOffSymbol()
    {
        foreach (var symbol in new[] { list_symbol[0], list_symbol[^1] }) symbol.Active = symbol.symbol_id == SYMBOL_SCATTER;
    }

    /// <summary>Gilds the wilds that it holds, and lays their bands.</summary>
    public void ChangeSymbolToGoldenWild()
    {
        if (!IsGoldenReel(reel_index)) return;
        GildWilds();
        SetGoldWildBG(GoldBand.Resting(GetListSymbolIDs()));
        ComeToRest();
    }

    /// <summary>Shows a column that it held before, or without one the next of its strip.</summary>
    public void CreateCachedSymols(int[]? cachedIDs, bool isMega)
    {
        Refill(cachedIDs);
        ComeToRest();
        if (isMega) ChangeSymbolToGoldenWild();
    }

    public override void CreateResultSymbol()
    {
        base.CreateResultSymbol();
        if (!GetIsWildGolden()) return;
        GildWilds();
        foreach (var (multiple, cell) in machine.Result.GetAllWildInfoByReel(reel_index))
            if (GetSymbolTrim(cell.row) is GoldenWild wild) wild.Multi = multiple;
        var spin = machine.Result.spinInfo;
        SetGoldWildBG(GoldBand.Landing(
            spin.GetWindowUpSymbolIdByReel(reel_index)!, GetListSymbolIDs()[..Rows], spin.GetWindowDownSymbolIdByReel(reel_index)!));
    }

    protected override void InitReel()
    {
        base.InitReel();
        ComeToRest();
        if (Reels.IsFreeSpin && Rules.SlotRuleData.prevResult?.freeSpinPrice > 0) ChangeSymbolToGoldenWild();
    }

    protected override int CheckSymbolId(int symbolId) => symbolId == SYMBOL_WILD && GetIsWildGolden() ? SYMBOL_WILD_GOLDEN : symbolId;

    protected override void CheckSpiningSymbolAction(Symbol symbol)
    {
        if (!isMoveReel || !GetIsWildGolden()) return;
        ((Symbol_ZazoruzuRovovizAvEV)symbol).GoldBG = GoldBand.Entering(IsWild(symbol.symbol_id), Holds(0), Holds(1), Comes(0), Comes(1));

        bool Holds(int place) => IsWild(list_symbol[place].symbol_id);
        bool Comes(int ahead) => IsWild(list_dummy_data[(symbol_index + ahead) % list_dummy_data.Length]);
    }

    private void GildWilds()
    {
        for (var place = 0; place < Rows; place++)
            if (list_symbol[place].symbol_id == SYMBOL_WILD) ChangeSymbolTrim(place - RowsAbove, SYMBOL_WILD_GOLDEN);
        SetDepthResult(false);
    }

    private void SetGoldWildBG(BG_TYPE[] types)
    {
        foreach (var (symbol, type) in list_symbol.Zip(types)) ((Symbol_ZazoruzuRovovizAvEV)symbol).GoldBG = type;
    }

    private void ComeToRest()
    {
        SetDepthResult(true);
        SetOffSymbol();
    }
}
