using static Client.Slots.Cascade.CascadeSlot;

namespace Client.Slots.Cascade;

/// <summary>A spin with all its phases. Its columns run from the top; the rows of its cells count from the bottom.</summary>
public sealed class C_SlotSpinData_Cascade : C_SlotSpinData
{
    private static readonly int[] ReelsFromMiddle = [2, 3, 1, 4, 0, 5], RowsFromMiddle = [2, 3, 1, 4, 0];

    public C_SlotSpinData_Cascade(S_SlotSpinData data)
        : base(data, 0, SYMBOL_SCATTER)
    {
        listScatterCell = [.. WinCells.Where(windowTrim, id => id == SYMBOL_SCATTER).Select(FromBottom)];
        listMultiplierCell =
        [
            .. WinCells.Where(wildMultiTrim ?? [], multi => multi != 0).Select(FromBottom).OrderBy(cell => (cell.col, cell.row)),
        ];
    }

    /// <summary>The number of its windows: one more than those that win.</summary>
    public int drop_phase => Data.cwindow?.Length ?? 0;

    public IReadOnlyList<WinPayLineData> listScatterBonus => Data.scatterBonus ?? [];

    /// <summary>The scatters of the last window, reel by reel from the top.</summary>
    public List<Cell> listScatterCell { get; }

    /// <summary>Its multipliers, in the order in which they are collected: reel by reel from the bottom.</summary>
    public List<Cell> listMultiplierCell { get; }

    /// <summary>The total multiplier of the free spins with this one; 0 without any.</summary>
    public int total_multi => (int)Data.Option(S_SlotSpinData.CURRENT_BET_X);

    // Multipliers never leave, so the last window has them all.
    public bool is_exist_multi => listMultiplierCell.Count > 0;

    public int[] GetWindowByReel(int phase, int reelIndex) => Data.cwindow![phase][reelIndex];

    public int[]? GetWilddMultiByReel(int phase, int reelIndex) => Data.cWildMulti?.ElementAtOrDefault(phase)?[reelIndex];

    /// <summary>The wins of a phase; those of scatters belong to none.</summary>
    public List<WinPayLineData> GetWinPayLineByWindowIndex(int index) => WinPayLine.FindAll(win => win.WindowIndex == index);

    /// <summary>Where the amount of a win is shown: the cell of its symbol that is found first from the middle outwards.</summary>
    public Cell? GetWinMark(WinPayLineData win)
    {
        foreach (var reel in ReelsFromMiddle)
            foreach (var row in RowsFromMiddle)
                if (GetWindowByReel(win.WindowIndex, reel)[^(row + 1)] == win.Symbol) return new(reel, row);
        return null;
    }

    /// <summary>A reel holds more multipliers in this phase than before it.</summary>
    public bool CheckMultiReelEffect(int phase, int reelIndex) => MultiCount(phase, reelIndex) > MultiCount(phase - 1, reelIndex);

    public bool CheckMultiReelEffectByPhase(int phase) =>
        Enumerable.Range(0, windowTrim.Count).Any(reel => CheckMultiReelEffect(phase, reel));

    private int MultiCount(int phase, int reelIndex) =>
        Data.cwindow?.ElementAtOrDefault(phase)?.ElementAtOrDefault(reelIndex)?.Count(id => id == SYMBOL_MULTIPLIER) ?? 0;

    private Cell FromBottom(Cell cell) => cell with { row = windowTrim[cell.col].Count - 1 - cell.row };
}
