using static Client.Slots.Zovo.Consts_VevudOdorIzo;

namespace Client.Slots.Zovo;

/// <summary>Reads the rounds of a machine whose strips alternate between symbols and blanks.</summary>
public sealed class SlotResultManager_Wild(SlotMachine machine) : SlotResultManager(machine)
{
    /// <summary>All three reels show a wild.</summary>
    public bool CheckAllReelWildWin() => spinInfo.windowTrim.TrueForAll(column => column.Exists(IsWild));

    /// <summary>A line of three wilds won.</summary>
    public bool CheckWildPayLineWin() => spinInfo.WinPayLine.Exists(win =>
        Rules.GetPayLineByIndex(win.LineIndex) is { } line && line.Select((row, reel) => spinInfo.windowTrim[reel][row]).All(IsWild));

    /// <summary>
    /// The wild lies where it makes the reels glow pink: the smallest at the top of an outer reel, the largest in the middle.
    /// </summary>
    public bool CheckReelBgWildRed(int index) => index switch
    {
        0 or 2 => spinInfo.windowTrim[index][0] == SYMBOL_WILD_2X,
        1 => spinInfo.windowTrim[index][1] == SYMBOL_WILD_5X,
        _ => false,
    };

    public bool IsWild(int id) => Tuning.listWildIds.Contains(id);

    protected override void InitData() => ResultAddBuffer();

    protected override List<Cell> LineCells(WinPayLineData win) =>
        Rules.GetPayLineByIndex(win.LineIndex) is { } line ? WinCells(spinInfo.windowTrim, line, win.Num, IsWild) : [];

    /// <summary>The reels turn on once all but the last show a wild.</summary>
    protected override void InitReelEffect()
    {
        ReelEffectStartIndex = -1;
        ReelEffectStartIndex = FirstReelAfter(Tuning.needReelEffectCount - 1, column => column.Exists(IsWild) ? 1 : 0);
    }

    /// <summary>The cells of a line that take part in its win. Where fewer have won than it shows, it was the wilds alone.</summary>
    public static List<Cell> WinCells(IReadOnlyList<List<int>> window, int[] line, int count, Predicate<int> isWild)
    {
        var cells = line.Select((row, reel) => new Cell(reel, row)).Where(cell => window[cell.col][cell.row] != SYMBOL_BLANK).ToList();
        if (count < cells.Count) cells.RemoveAll(cell => !isWild(window[cell.col][cell.row]));
        return cells;
    }

    /// <summary>What lies beyond the end of a column: strips alternate.</summary>
    public static int Beyond(int edge) => edge == SYMBOL_BLANK ? SYMBOL_LEMON : SYMBOL_BLANK;

    // The reels land on two hidden rows at each end; the server sends one.
    private void ResultAddBuffer()
    {
        foreach (var column in spinInfo.windowModify)
        {
            column.Insert(0, Beyond(column[0]));
            column.Add(Beyond(column[^1]));
        }
    }
}
