namespace Client.Slots;

/// <summary>Reads every round and answers what the machine asks about it. The server has decided all of it.</summary>
public class SlotResultManager(SlotMachine machine) : SlotPart(machine)
{
    private int reelEffectStartIndex = -1;

    /// <summary>A round is read, and its window can be looked at.</summary>
    public Signal OnData { get; } = new();

    public SlotResultData ResultData { get; private set; } = new();

    public ToC_SLOTMACHINE_SPIN? WebData { get; private set; }

    /// <summary>The spin, ready to be worked with. A round of a theme's own kind has an empty one.</summary>
    public C_SlotSpinData spinInfo { get; private set; } = new(new(), 0, 0);

    /// <summary>The wins to show, with their cells.</summary>
    public List<WinWindowInfoData> ListWinWindowInfoData { get; } = [];

    /// <summary>The visible cells whose symbol multiplies, reel by reel.</summary>
    public List<WinWildInfo> ListWinWildInfos { get; } = [];

    /// <summary>What the round adds to the credit.</summary>
    public long CreditChange { get; protected internal set; }

    /// <summary>The notice that the player holds too much, until it has been shown.</summary>
    public P_Popup? LimitAlert { get; set; }

    /// <summary>What the stacked placeholder shows in this round.</summary>
    public int SelSymbolIndex { get; set; }

    public virtual WinState CurrentWinState => winState;
    private WinState winState;

    public virtual bool WinCheck => ResultData.winningCoin != 0;

    public bool IsBigWin => winState != WinState.NORMAL;

    /// <summary>The total bet of this round.</summary>
    public long TotalBet => ResultData.slotState?.totalBet ?? 0;

    /// <summary>The round won free spins.</summary>
    public bool IsScatterWinCheck => spinInfo.Data.addFreeSpinNum > 0;

    /// <summary>The first reel that turns on because a feature is one symbol away; −1 for none.</summary>
    public int ReelEffectStartIndex
    {
        get => reelEffectStartIndex;
        set
        {
            var runs = value >= 0 && value < Machine.Reels.Count;
            reelEffectStartIndex = runs ? value : -1;
            Spin.EffectSpinFlag = runs;
            if (!runs) Spin.EffectSpinStopFlag = false;
        }
    }

    /// <summary>Takes a spin reply and lets the reels land. A reply without a round fails at once.</summary>
    public virtual void ParseSlotResultData(ToC_SLOTMACHINE_SPIN reply)
    {
        var data = reply.TakeRound();
        if (data.slotState == null || data.spinResult == null || !HasRound(data.spinResult))
            throw new FormatException("The spin reply holds no round.");
        WebData = reply;
        ResultData = data;
        ServerExceptionHandling();
        spinInfo = View(data.spinResult.spin);
        OnData.Raise();
        LimitAlert = reply.maxLimitAlert ?? LimitAlert;
        Rules.NextSlotSubGameKey = data.slotState.nextSubGameKey ?? "";
        Rules.CurSlotSubGameKey = data.spinResult.subGameKey ?? "";
        SelSymbolIndex = spinInfo.Data.selSym;
        SetWinWildInfos();
        InitData();
        InitReelEffect();
        SetWinPayLineCell();
        SetRefreshRule();
        SetFreeSpinCount();
        SetCreditChangeAmount();
        SetResultWindowByReel();
        SetResultWinState(CreditChange);
        ReleaseReels();
    }

    /// <summary>A spin with its hidden rows cut off.</summary>
    public virtual C_SlotSpinData View(S_SlotSpinData? spin) => new(spin ?? new(), Machine.Theme.HiddenRows, Tuning.scatterId);

    /// <summary>Gives the round the tier of a sum.</summary>
    public WinState SetResultWinState(long winMoney) => winState = Tier(winMoney, Spin.FreeSpinFlag);

    /// <summary>The tier of a sum, as free spins show their total.</summary>
    public WinState GetFreeSpinWinstate(long winMoney) => Tier(winMoney, false);

    /// <summary>Which of the four sounds of small wins fits: 1 to 4, or 0 for a big win, which has its own.</summary>
    public int GetSoundWinMoneyRatioByTotalBet() => Bets() switch
    {
        < 1 => 1,
        < 1.6 => 2,
        < 2.3 => 3,
        var bets when bets < LeastBigWin => 4,
        _ => 0,
    };

    /// <summary>Which effect the bottom bar shows for the win: 0 to 4, or −1 for none.</summary>
    public int GetFxWinMoneyRatioByTotalBet() => Bets() switch
    {
        < 0.1 => -1,
        < 1.6 => 0,
        var bets when bets < LeastBigWin => 1,
        < 10 => 2,
        < 50 => 3,
        _ => 4,
    };

    /// <summary>How long a big win of free spins counts up.</summary>
    public float GetFreeSpinBigWinEffectTime() => CurrentWinState < WinState.MASSIVE_WIN ? 0 : 2 * ((int)CurrentWinState - 1);

    /// <summary>A wild lies on the reel.</summary>
    public bool CheckResultWildSymbolByIndex(int index) => spinInfo.GetReelTrim(index).Exists(id => Tuning.listWildIds.Contains(id));

    /// <summary>A wild lies anywhere.</summary>
    public bool CheckResultWildSymbol() => spinInfo.windowTrim.Exists(column => column.Exists(id => Tuning.listWildIds.Contains(id)));

    public bool CheckResultFindSymbolByIndex(int index, int symbolId) => spinInfo.GetReelTrim(index).Contains(symbolId);

    public bool CheckResultScatterByIndex(int index) => CheckResultFindSymbolByIndex(index, Tuning.scatterId);

    /// <summary>The number of reels with a scatter, up to and with this one.</summary>
    public int GetSccatterCountUntilIndex(int index) => Enumerable.Range(0, index + 1).Count(CheckResultScatterByIndex);

    /// <summary>The first win of a pay line, or none.</summary>
    public WinPayLineData? GetPayLineDataByPayLine(int payLine) => spinInfo.WinPayLine.Find(win => win.LineIndex == payLine);

    /// <summary>The round holds what this machine reads; themes with games of another kind know theirs.</summary>
    protected virtual bool HasRound(SlotSpinResultData result) =>
        result.spin?.window != null || result.spin?.cwindow != null || Machine.Manager.IsPickGame(result.subGameKey);

    /// <summary>Where a theme corrects or completes the round, before anything has looked at it.</summary>
    protected virtual void ServerExceptionHandling() { }

    /// <summary>Lists the scatters of a spin as a win from so many on: the server names none for those that pay nothing.</summary>
    protected void AddScatterWin(S_SlotSpinData? spin, int least)
    {
        if (spin != null && View(spin).total_scatter_count is var count && count >= least)
            (spin.scatterBonus ??= []).Add(new() { Symbol = Tuning.scatterId, Num = count, Multi = 0 });
    }

    /// <summary>The round is read: what turned meanwhile may land.</summary>
    protected virtual void ReleaseReels() => Machine.Manager.StateSkip(true);

    /// <summary>What the round adds to the credit, with anything that earlier rounds kept back.</summary>
    protected virtual long Won(SlotResultData data) => data.winningCoin;

    /// <summary>Where a theme reads keys of its own.</summary>
    protected virtual void InitData() { }

    /// <summary>Lists the wins to show: each line, or all ways of one symbol together, and the scatters.</summary>
    protected virtual void SetWinPayLineCell()
    {
        ListWinWindowInfoData.Clear();
        var wins = spinInfo.listWinPayLineAll;
        if (Machine.Theme.Kind == SlotKind.Ways)
            ListWinWindowInfoData.AddRange(wins.GroupBy(win => win.Symbol).OrderByDescending(ways => ways.Key)
                .Select(ways => Shown([.. ways])));
        else ListWinWindowInfoData.AddRange(wins.Select(win => Shown([win])));
    }

    /// <summary>One win, or the ways of one symbol, as it is shown.</summary>
    protected WinWindowInfoData Shown(IReadOnlyList<WinPayLineData> wins)
    {
        var first = wins[0];
        var kind = first.Symbol == Tuning.scatterId ? WinKind.Scatter : Machine.Theme.Kind switch
        {
            SlotKind.Ways => WinKind.Ways,
            SlotKind.Anywhere => WinKind.Anywhere,
            _ => WinKind.Line,
        };
        var cells = kind switch
        {
            WinKind.Line => LineCells(first),
            WinKind.Ways => WinCells.OfWays(wins),
            _ => Cells(first.Symbol),
        };
        return new(first, cells) { Kind = kind, Ways = wins.Count, Earning = wins.Sum(win => win.Earning) };
    }

    /// <summary>The cells of a pay line that take part in its win.</summary>
    protected virtual List<Cell> LineCells(WinPayLineData win) => Rules.GetPayLineByIndex(win.LineIndex) is { } line
        ? WinCells.OfLine(spinInfo.windowTrim, line, win.Num, id => id == win.Symbol || Tuning.listWildIds.Contains(id))
        : [];

    /// <summary>All visible cells that show a symbol, reel by reel.</summary>
    public List<Cell> Cells(int symbolId) => WinCells.Where(spinInfo.windowTrim, id => id == symbolId);

    /// <summary>Finds the reel from which on the reels turn longer: the one after the last but one scatter of a feature.</summary>
    protected virtual void InitReelEffect()
    {
        ReelEffectStartIndex = -1;
        var need = Tuning.needReelEffectCount;
        if (need < 1 || Tuning.buttonStopScatterEffect) return;
        ReelEffectStartIndex = FirstReelAfter(need - 1, column => column.Count(id => id == Tuning.scatterId));
    }

    /// <summary>The reel after the one with which a count is reached; past the last reel when it never is.</summary>
    protected int FirstReelAfter(int count, Func<List<int>, int> ofColumn)
    {
        var reel = 0;
        foreach (var column in spinInfo.windowTrim)
        {
            count -= ofColumn(column);
            reel++;
            if (count <= 0) return reel;
        }
        return -1;
    }

    /// <summary>Gives each reel the column on which it lands.</summary>
    protected virtual void SetResultWindowByReel()
    {
        for (var reel = 0; reel < Math.Min(spinInfo.windowModify.Count, Machine.Reels.Count); reel++)
            Machine.Reels[reel].Reel.SetResultSymbol([.. Enumerable.Reverse(spinInfo.windowModify[reel])]);
    }

    /// <summary>Counts the free spins: all of a new run, else one less.</summary>
    protected virtual void SetFreeSpinCount()
    {
        if (Rules.StartFreeSpinMode) Spin.TotalFreeSpinCount = Spin.FreeSpinLeftCount = spinInfo.Data.addFreeSpinNum;
        else if (Spin.FreeSpinFlag && !Machine.Manager.IsPickGame(Rules.CurSlotSubGameKey)) Spin.FreeSpinLeftCount--;
    }

    private void SetCreditChangeAmount() => CreditChange = Won(ResultData);

    private void SetRefreshRule()
    {
        if (ResultData.NewInfo is { } rules) Rules.RefreshRuleData(rules);
    }

    private void SetWinWildInfos()
    {
        ListWinWildInfos.Clear();
        if (spinInfo.wildMultiTrim is not { } multipliers) return;
        foreach (var cell in WinCells.Where(multipliers, multiple => multiple > 1))
            ListWinWildInfos.Add(new(multipliers[cell.col][cell.row], cell));
    }

    // From how many bets on a win is a big one.
    private int LeastBigWin => Spin.FreeSpinFlag ? 5 : 3;

    private WinState Tier(long winMoney, bool inFreeSpins) => (TotalBet == 0 ? 0 : winMoney / TotalBet) switch
    {
        < 3 => WinState.NORMAL,
        < 5 => inFreeSpins ? WinState.NORMAL : WinState.BIG_WIN,
        < 10 => WinState.MASSIVE_WIN,
        < 30 => WinState.HUGE_WIN,
        < 50 => WinState.MEGA_WIN,
        _ => WinState.SUPER_MEGA_WIN,
    };

    // How many bets the round has won.
    private double Bets() => Rules.TotalBet == 0 ? 0 : CreditChange / (double)Rules.TotalBet;
}
