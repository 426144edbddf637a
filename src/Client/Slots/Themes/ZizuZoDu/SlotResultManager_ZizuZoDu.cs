namespace Client.Slots.ZizuZoDu;

/// <summary>Reads this machine's rounds. A free spin pays in two parts: its ordinary wins, then those of the expanding symbol.</summary>
public sealed class SlotResultManager_ZizuZoDu(SlotMachine machine) : SlotResultManager(machine)
{
    /// <summary>The symbol that expands in these free spins, also before the first reply of who comes back; −1 for none.</summary>
    public int specialExpandingSymbol =>
        (int)((ResultData.spinResult ?? Rules.SlotRuleData.prevWindow)?.spin?.Option("expanding_symbol", -1) ?? -1);

    /// <summary>The wins of the expanding symbol; they are none of the ordinary ones.</summary>
    public List<WinWindowInfoData> listExtandWinWindowInfoData { get; } = [];

    public bool IsExtandSymbolWinPayLine => listExtandWinWindowInfoData.Count > 0;

    /// <summary>The two parts of the round's win.</summary>
    public long ExtandResultCoin => listExtandWinWindowInfoData.Sum(win => win.Earning);
    public long NotExtandResultCoin => ResultData.winningCoin - ExtandResultCoin;

    /// <summary>The part that is counted now is the expanding one.</summary>
    public bool isExtanding { get; private set; }

    /// <summary>That part has a show of its own. In free spins a win must be more than a big one for that.</summary>
    public bool IsPartBigWin => GetFreeSpinWinstate(CreditChange) > WinState.BIG_WIN;

    /// <summary>Chooses the part of a free spin's win that the next count adds.</summary>
    public void SetCreditChangeAmount(bool isExtand)
    {
        isExtanding = isExtand;
        if (Spin.FreeSpinFlag) CreditChange = isExtand ? ExtandResultCoin : NotExtandResultCoin;
    }

    /// <summary>The cell takes part in an ordinary win on a line.</summary>
    public bool IsScatterPayLineInclude(Cell symbolCell) =>
        ListWinWindowInfoData.Exists(win => win.Kind == WinKind.Line && win.listCell.Contains(symbolCell));

    protected override void SetWinPayLineCell()
    {
        base.SetWinPayLineCell();
        listExtandWinWindowInfoData.Clear();
        listExtandWinWindowInfoData.AddRange(ListWinWindowInfoData.Where(win => IsExtand(win.Win)));
        ListWinWindowInfoData.RemoveAll(win => IsExtand(win.Win));
    }

    // An expanding win lies on every reel that shows its symbol, neighbours or not.
    protected override List<Cell> LineCells(WinPayLineData win) => IsExtand(win) && Rules.GetPayLineByIndex(win.LineIndex) is { } line
        ? [.. line.Select((row, reel) => new Cell(reel, row)).Where(cell => CheckResultFindSymbolByIndex(cell.col, win.Symbol))]
        : base.LineCells(win);

    // Only now: the round's tier is that of its whole win.
    protected override void ReleaseReels()
    {
        SetCreditChangeAmount(false);
        base.ReleaseReels();
    }

    private static bool IsExtand(WinPayLineData win) => !string.IsNullOrEmpty(win.Desc);
}
