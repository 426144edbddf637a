using static Shared.Consts_Poseidon;

namespace Client.Slots.Poseidon;

/// <summary>Reads what lies on the first reel, which wilds have won and which of them multiply.</summary>
public sealed class SlotResultManager_Poseidon(SlotMachine machine) : SlotResultManager(machine)
{
    /// <summary>The wilds on the two reels of mega wilds that carry a line further; the one that ends a line is none of them.</summary>
    public HashSet<Cell> listWinWildCells { get; } = [];

    public bool IsStartBonus => CheckResultFindSymbolByIndex(0, BONUS);

    public bool IsStartPower => CheckResultFindSymbolByIndex(0, POWER);

    /// <summary>The first reel shows the symbol of the game that is played: the mega wilds are awaited.</summary>
    public bool StartsFeature => Spin.FreeSpinFlag ? IsStartPower : IsStartBonus;

    public bool IsHaveWinWild => listWinWildCells.Count > 0;

    public bool IsHaveMulti => ListWinWildInfos.Exists(wild => wild.cell.col > 0);

    /// <summary>Nothing has won, or only the free spins.</summary>
    public bool IsNotWin => !WinCheck || IsScatterWinCheck && spinInfo.listWinPayLineAll.Count == 1;

    /// <summary>The sound that lasts while the mega wilds are awaited.</summary>
    public string FocusSound => IsStartBonus ? "EffectSymbolBonusFocus" : "EffectSymbolPowerFocus";

    public bool IsAllWildByReelIndexTrim(int reelIndex) => IsAllWild(spinInfo.GetReelTrim(reelIndex));

    public Symbol? GetResultBonusSymbol() => OnFirstReel(Machine.BaseReels, BONUS);

    public Symbol? GetResultPowerSymbol() => OnFirstReel(Machine.FreeReels!, POWER);

    /// <summary>The wilds of the free reels that multiply, reel by reel from the top, each told its multiplier.</summary>
    public List<Symbol_Poseidon_Wild> GetWildMultiSymbols()
    {
        var wilds = new List<Symbol_Poseidon_Wild>();
        foreach (var (multiple, cell) in ListWinWildInfos)
        {
            if (cell.col == 0 || Machine.FreeReels!.GetSymbolTrim(cell) is not Symbol_Poseidon_Wild wild) continue;
            wild.Multi = multiple;
            wilds.Add(wild);
        }
        return wilds;
    }

    protected override void InitReelEffect()
    {
        ReelEffectStartIndex = -1;
        if (StartsFeature) ReelEffectStartIndex = 1;
    }

    protected override void SetWinPayLineCell()
    {
        listWinWildCells.Clear();
        base.SetWinPayLineCell();
        ListWinWindowInfoData.RemoveAll(win => win.Kind == WinKind.Scatter);
    }

    protected override List<Cell> LineCells(WinPayLineData win)
    {
        var cells = new List<Cell>();
        foreach (var (reel, row) in (Rules.GetPayLineByIndex(win.LineIndex) ?? []).Index())
        {
            var id = spinInfo.windowTrim[reel][row];
            if (id == win.Symbol || id == WILD) cells.Add(new(reel, row));
            else cells.Clear();
            if (cells.Count == win.Num) break;
            if (id == WILD && IsMegaWildReel(reel)) listWinWildCells.Add(new(reel, row));
        }
        return cells;
    }

    private Symbol? OnFirstReel(ReelMachine_Base reels, int id) =>
        spinInfo.GetReelTrim(0).IndexOf(id) is >= 0 and var row ? reels.GetSymbolTrim(new(0, row)) : null;
}
