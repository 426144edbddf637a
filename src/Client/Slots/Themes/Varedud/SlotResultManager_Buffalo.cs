using static Client.Slots.Varedud.Consts_Buffalo;

namespace Client.Slots.Varedud;

/// <summary>Reads a round of the winter court: one win for all ways of a symbol, and the wilds that a free spin reveals.</summary>
public sealed class SlotResultManager_Buffalo(SlotMachine machine) : SlotResultManager(machine)
{
    /// <summary>A way of this free spin pays with a multiplier. Then every visible wild is listed, also those that carry none.</summary>
    public bool IsFreeSpinWildWin { get; private set; }

    public List<WinWildInfo> GetWinWildInfoByReel(int reelIndex) => ListWinWildInfos.FindAll(wild => wild.cell.col == reelIndex);

    /// <summary>The cells of all ways of a symbol, wilds included.</summary>
    public IReadOnlyList<Cell> GetAllWinCell(int symbolId) => ListWinWindowInfoData.Find(win => win.symbolId == symbolId)?.listCell ?? [];

    public bool IsCheckBuffalo() => spinInfo.listWinPayLineAll.Exists(win => win.Symbol == SYMBOL_BUFFALO);

    public bool GetIsWinCell(Cell cell) => ListWinWindowInfoData.Exists(win => win.listCell.Contains(cell));

    public int GetCounttScatter() => spinInfo.total_scatter_count;

    // Two scatters add free spins and pay nothing, so the server names no win for them.
    protected override void ServerExceptionHandling()
    {
        if (!Spin.FreeSpinFlag || ResultData.spinResult?.spin is not { } spin) return;
        if (View(spin).total_scatter_count != FREESPIN_BONUS_SCATTER_COUNT) return;
        (spin.winPayLine ??= []).Add(new() { Symbol = Tuning.scatterId, Num = FREESPIN_BONUS_SCATTER_COUNT, Multi = 0 });
    }

    protected override void SetWinPayLineCell()
    {
        IsFreeSpinWildWin = Spin.FreeSpinFlag && spinInfo.WinPayLine.Exists(win => win.Multi > 0);
        ListWinWildInfos.Clear();
        if (IsFreeSpinWildWin && spinInfo.wildMultiTrim is { } multipliers)
            ListWinWildInfos.AddRange(Cells(SYMBOL_WILD).Select(cell => new WinWildInfo(multipliers[cell.col][cell.row], cell)));
        base.SetWinPayLineCell();
        ListWinWindowInfoData.RemoveAll(win =>
            win.listCell.Count == 0 || win.Kind == WinKind.Scatter && win.Num < BASE_BONUS_SCATTER_COUNT);
    }
}
