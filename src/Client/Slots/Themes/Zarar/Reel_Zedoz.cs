using static Client.Slots.Zarar.Consts_Zedoz;

namespace Client.Slots.Zarar;

/// <summary>A reel of the jungle: every wild that enters it in a free spin begins to turn its jewels.</summary>
public sealed class Reel_Zedoz(ReelMachine_Base reels, int index) : Reel_Base(reels, index)
{
    /// <summary>The jewel of a multiplier; a wild without one keeps the plain stone.</summary>
    public static int ReelWildToSymbolId(int reelWild) => reelWild switch
    {
        2 => SYMBOL_WILD_2,
        3 => SYMBOL_WILD_3,
        4 => SYMBOL_WILD_4,
        5 => SYMBOL_WILD_5,
        _ => SYMBOL_WILD,
    };

    protected override void InitReel()
    {
        isMoveReel = false;
        isResult = false;
        base.InitReel();
        var left = LastColumn == null ? null : Reels.LastSpin;
        foreach (var (row, symbol) in Symbols.Cast<Symbol_Zedoz>().Index().Where(entry => entry.Item.symbol_id == SYMBOL_WILD))
            symbol.SetWildSkin(left != null ? Jewel(left, row) : Reels.IsFreeSpin ? GetWildIdByReelIndex() : SYMBOL_WILD);
        SetDepthResult(true);
        CheckSymbolState();
    }

    protected override void CheckSpiningSymbolAction(Symbol symbol)
    {
        if (symbol is not Symbol_Zedoz { symbol_id: SYMBOL_WILD } wild || !Spin.FreeSpinFlag || !(isMoveReel || isResult)) return;
        int[] strip = isResult
            ? [GetWildIdByReelIndex(), GetWildId(symbol_index), SYMBOL_WILD_2]
            : [SYMBOL_WILD_2, GetWildIdByReelIndex(), SYMBOL_WILD_2];
        wild.StartSpin(strip, strip);
    }

    protected override void ReleaseSymbolReset(Symbol symbol) => ((Symbol_Zedoz)symbol).ResetSymbol();

    /// <summary>The reel's own jewel.</summary>
    private int GetWildIdByReelIndex() => reel_index is >= 1 and <= 3 ? SYMBOL_WILD_3 + reel_index - 1 : SYMBOL_WILD_2;

    /// <summary>The jewel of a row of the result, counted from the bottom.</summary>
    private int GetWildId(int row) => Jewel(Result.spinInfo.Data, Rows - 1 - row);

    private int Jewel(S_SlotSpinData spin, int rowFromTop) =>
        ReelWildToSymbolId(spin.wildMulti?.ElementAtOrDefault(reel_index)?.ElementAtOrDefault(rowFromTop) ?? 0);

    private void CheckSymbolState()
    {
        foreach (var symbol in Seen.Cast<Symbol_Zedoz>())
        {
            if (symbol.symbol_id == SYMBOL_TIGER) symbol.SetAnimation(Consts_Common.MOTION_IDLE, true);
            symbol.ScatterWaitingFx(true);
        }
    }
}
