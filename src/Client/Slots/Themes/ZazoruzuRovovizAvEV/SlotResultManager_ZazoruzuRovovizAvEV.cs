using static Client.Slots.ZazoruzuRovovizAvEV.Consts_ZazoruzuRovovizAvEV;

namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>Reads which kind of free spins a round belongs to, and what its wilds hide.</summary>
public sealed class SlotResultManager_ZazoruzuRovovizAvEV(ZazoruzuRovovizAvEVSlot machine) : SlotResultManager(machine)
{
    public new C_SlotSpinData_OZ spinInfo => (C_SlotSpinData_OZ)base.spinInfo;

    /// <summary>The visible wilds with a multiplier, also one of 1, reel by reel from the top.</summary>
    public List<WinWildInfo> ListAllWildInfos { get; } = [];

    public override C_SlotSpinData View(S_SlotSpinData? spin) => new C_SlotSpinData_OZ(spin ?? new(), Machine.Theme.HiddenRows);

    /// <summary>The cell takes part in a win.</summary>
    public bool GetIsWinWild(Cell cell) => ListWinWindowInfoData.Exists(win => win.listCell.Contains(cell));

    public IEnumerable<WinWildInfo> GetAllWildInfoByReel(int reelIndex) => ListAllWildInfos.Where(wild => wild.cell.col == reelIndex);

    protected override void ServerExceptionHandling() => AddScatterWin(ResultData.spinResult!.spin, FREESPIN_BONUS_SCATTER_COUNT);

    protected override void InitData() => machine.IsFreeSpinGoldenWild = ResultData.spinResult!.freeSpinPrice > 0;

    protected override void SetWinPayLineCell()
    {
        base.SetWinPayLineCell();
        SetWildCellAndMultiple();
    }

    private void SetWildCellAndMultiple()
    {
        ListAllWildInfos.Clear();
        if (spinInfo.wildMultiTrim is not { } multipliers) return;
        ListAllWildInfos.AddRange(Cells(SYMBOL_WILD).Select(cell => new WinWildInfo(multipliers[cell.col][cell.row], cell))
            .Where(wild => wild.multiple > 0));
    }
}
