using static Shared.Consts_Jade;

namespace Client.Slots.Jade;

/// <summary>Reads the jackpots of a round, and finds the lines that are on their way to one while the reels land.</summary>
public sealed class SlotResultManager_Jade(SlotMachine machine) : SlotResultManager(machine)
{
    /// <summary>With its third reel a line begins to hope, with its fifth only the jackpot symbol is missing.</summary>
    public const int FirstExpectReel = 2, LastExpectReel = JackpotReel - 1;

    /// <summary>The marked wins by their line, in the order of the reply.</summary>
    public OrderedDictionary<int, string> dicParseJackpots { get; } = [];

    /// <summary>Five of a kind lie on a line: the sixth reel decides.</summary>
    public bool IsExpectJackpot { get; private set; }

    public bool IsJackpotByLineIndex(int lineIndex) => dicParseJackpots.ContainsKey(lineIndex);

    /// <summary>The lines that run unbroken from the first reel to this one, each as its cells so far.</summary>
    public List<Cell[]> GetExpectPaylinesByIndex(int reelIndex) => reelIndex is < FirstExpectReel or > LastExpectReel
        ? []
        : [.. (Rules.SlotRuleData.payLines ?? []).Select(line => CellsUpTo(line, reelIndex)).Where(cells => IsUnbroken(cells, reelIndex))];

    /// <summary>Every cell of those lines once.</summary>
    public Cell[] GetTrimDummyExpectJackpotCells(int reelIndex) =>
        [.. GetExpectPaylinesByIndex(reelIndex).SelectMany(line => line).Distinct()];

    /// <summary>Only a small jackpot is in sight: on each row of this reel the first such line runs through a wild.</summary>
    public bool IsHaveAllWild(int reelIndex) => GetExpectPaylinesByIndex(reelIndex).DistinctBy(line => line[^1].row)
        .All(line => line.Any(cell => SymbolAt(cell) == SYMBOL_WILD));

    protected override void SetWinPayLineCell()
    {
        base.SetWinPayLineCell();
        dicParseJackpots.Clear();
        foreach (var win in spinInfo.WinPayLine)
            if (win.Desc is { Length: > 0 } mark) dicParseJackpots[win.LineIndex] = mark;
        IsExpectJackpot = ListWinWindowInfoData.Exists(win => win is { Kind: WinKind.Line, Num: JackpotReel, listCell.Count: JackpotReel });
    }

    private static Cell[] CellsUpTo(int[] line, int reelIndex) => [.. line.Take(reelIndex + 1).Select((row, reel) => new Cell(reel, row))];

    private int? SymbolAt(Cell cell) => spinInfo.GetReelTrim(cell.col) is var column && cell.row < column.Count ? column[cell.row] : null;

    private bool IsUnbroken(Cell[] cells, int reelIndex)
    {
        var shared = SYMBOL_WILD;
        foreach (var cell in cells)
        {
            if (SymbolAt(cell) is not { } id || id == SYMBOL_SCATTER) return false;
            if (shared == SYMBOL_WILD) shared = id;
            else if (id != SYMBOL_WILD && id != shared) return false;
        }
        return cells.Length > reelIndex;
    }
}
