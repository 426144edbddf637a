using static Shared.Consts_Prosper88;

namespace Client.Slots.Prosper88;

/// <summary>Reads a round's multiplier and its kind, and tells where its wilds and scatters lie.</summary>
public sealed class SlotResultManager_Prosper88(Prosper88Slot machine) : SlotResultManager(machine)
{
    /// <summary>The round wins, and shows a wild.</summary>
    public bool WinsWithWild => WinCheck && CheckResultWildSymbol();

    /// <summary>The visible wilds, reel by reel from the top.</summary>
    public List<Cell> GetAllSymbolWild() => Cells(SYMBOL_WILD);

    /// <summary>The fortune of a cell; 0 where there is none.</summary>
    public int GetResultWildMultiTrim(Cell cell) => spinInfo.wildMultiTrim?.ElementAtOrDefault(cell.col)?.ElementAtOrDefault(cell.row) ?? 0;

    /// <summary>The reel of the scatter with which a count is reached; 0 when there are fewer.</summary>
    public int GetReelIndexLastSymbolScatter(int count) => Cells(SYMBOL_SCATTER).ElementAtOrDefault(count - 1).col;

    /// <summary>The scatters up to and with a reel.</summary>
    public List<Symbol> GetTrimScatterSymbolByReelInex(int reelIndex) =>
        [.. Cells(SYMBOL_SCATTER).Where(cell => cell.col <= reelIndex).Select(machine.Reels.GetSymbolTrim).OfType<Symbol>()];

    protected override void InitData()
    {
        var manager = machine.Manager;
        manager.CurrentBetX = spinInfo.Data.Option(CURRENT_BET_X);
        manager.FortuneX2 = spinInfo.Data.OptionText("FORTUNEX2");
        var free = Rules.CurSlotSubGameKey == GAME_TYPE_FREE_BASIC || Rules.NextSlotSubGameKey == GAME_TYPE_FREE_BASIC;
        manager.SelectFreeSpinType = free ? SlotManager_Prosper88.KindOf(ResultData.spinResult!) : ETYPE_FREESPIN.NONE;
    }
}
