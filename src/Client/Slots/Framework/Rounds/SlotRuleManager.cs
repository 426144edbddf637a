using System.Globalization;

namespace Client.Slots;

/// <summary>The machine's rules as the server sent them, and the bet chosen within them.</summary>
public class SlotRuleManager(SlotMachine machine) : SlotPart(machine)
{
    private int curTotalbetIndex;

    /// <summary>The rules are read: what waits for them can set itself up.</summary>
    public Signal OnParseData { get; } = new();

    /// <summary>Raised with every choice of a bet, also one that was refused.</summary>
    public Signal OnChangeTotalBet { get; } = new();

    /// <summary>The line bets to choose from, ascending.</summary>
    public List<long> listBettingLines { get; } = [];

    public SlotRuleData SlotRuleData { get; private set; } = new();

    public ToC_SLOTMACHINE_INFO? WebData { get; private set; }

    /// <summary>The rules are there. Before that the machine takes no press.</summary>
    public bool Ready => WebData != null;

    /// <summary>The game within the machine that the next spin plays.</summary>
    public string NextSlotSubGameKey { get; set; } = "";

    /// <summary>The game that the last spin played; empty before the first one.</summary>
    public string CurSlotSubGameKey { get; set; } = "";

    public int MaxBetLine => SlotRuleData.MaxBetLine;
    public int BetLineCount => listBettingLines.Count;
    public string Revision => SlotRuleData.Revision.ToString(CultureInfo.InvariantCulture);
    public long LineBetMoney => listBettingLines.Count == 0 ? 0 : listBettingLines[curTotalbetIndex];
    public long TotalBet => MaxBetLine * LineBetMoney;

    /// <summary>What the machine's feature costs at the present bet.</summary>
    public long BuyPrice => TotalBet * SlotRuleData.buyFreeSpinsPriceRate100;

    /// <summary>The same in vouchers.</summary>
    public long VoucherPrice => (long)(SlotRuleData.buyFreeSpinsVoucherPriceRate100 / 1000f * TotalBet);

    /// <summary>The jackpots of the base game and of free spins, the largest first.</summary>
    public List<SlotGlobalJackpotData> list_base_jackpot { get; } = [];
    public List<SlotGlobalJackpotData> list_free_jackpot { get; } = [];

    /// <summary>The chosen step; one outside the steps changes nothing.</summary>
    public int CurTotalBetIndex
    {
        get => curTotalbetIndex;
        set
        {
            if (value >= 0 && value < BetLineCount) curTotalbetIndex = value;
            OnChangeTotalBet.Raise();
        }
    }

    /// <summary>The last spin won free spins.</summary>
    public bool StartFreeSpinMode =>
        CurSlotSubGameKey == GAME_TYPE_BASE && NextSlotSubGameKey is GAME_TYPE_FREE_BASIC or GAME_TYPE_FREE_SPIN_SELECT;

    /// <summary>The last spin was the last free one.</summary>
    public bool StartBaseSpinMode => CurSlotSubGameKey == GAME_TYPE_FREE_BASIC && NextSlotSubGameKey == GAME_TYPE_BASE;

    /// <summary>What the first (0) or the second offer costs, in total bets.</summary>
    public int RateOf(int offer) => offer == 0 ? SlotRuleData.buyFreeSpinsPriceRate100 : SlotRuleData.buyFreeSpinsPrice2Rate100;

    /// <summary>What a jackpot pays at the present bet.</summary>
    public virtual long ProjectClassificationJackpotValue(int ratio) => TotalBet * ratio;

    /// <summary>The row of a pay line on each reel, or none.</summary>
    public int[]? GetPayLineByIndex(int index) =>
        SlotRuleData.payLines is { } lines && index >= 0 && index < lines.Length ? lines[index] : null;

    /// <summary>Takes the reply to the info request.</summary>
    public virtual void ParseSlotRuleData(ToC_SLOTMACHINE_INFO data)
    {
        var rules = SlotJson.Read<SlotRuleData>(data.data ?? "");
        ProjectClassificationBetLine(data);
        SlotRuleData = rules;
        WebData = data;
        Machine.Manager.Credit = Machine.Manager.PreCredit = data.credit;
        NextSlotSubGameKey = rules.GetNextSubGameKey();
        ServerExceptionHandling();
        ProjectClassificationJackpotData();
        OnParseData.Raise();
        CheckBuyFeature();
        SetTotalBet();
    }

    /// <summary>Takes new rules that came with a round.</summary>
    public virtual void RefreshRuleData(SlotRuleData newData) => SlotRuleData.RefreshData(newData);

    /// <summary>Offers the machine's feature for sale, where one is sold and the game is at rest.</summary>
    public virtual void CheckBuyFeature()
    {
        if (!Machine.Manager.InFeature) Machine.Popups.OpenBuyFeature();
    }

    /// <summary>
    /// Chooses the bet with which the machine opens: that of an interrupted
    /// feature, else the remembered one, else what the credit allows eighty times.
    /// </summary>
    public virtual void SetTotalBet()
    {
        var saved = SlotRuleData.prevResult?.bet ?? Machine.Manager.SavedTotalBet;
        var step = saved > 0 ? listBettingLines.FindIndex(bet => bet * MaxBetLine == saved) : -1;
        if (step < 0) step = Math.Max(0, listBettingLines.FindLastIndex(bet => bet * MaxBetLine <= Machine.Manager.Credit / 80));
        CurTotalBetIndex = step;
    }

    /// <summary>Where a theme corrects the rules, right after they are read.</summary>
    protected virtual void ServerExceptionHandling() { }

    /// <summary>Fills the lists of jackpots; by default both from the record.</summary>
    protected virtual void ProjectClassificationJackpotData()
    {
        foreach (var list in new[] { list_base_jackpot, list_free_jackpot })
        {
            list.Clear();
            list.AddRange(Machine.Theme.Jackpots.Select(jackpot => new SlotGlobalJackpotData(jackpot.Key, jackpot.Value)));
        }
    }

    private void ProjectClassificationBetLine(ToC_SLOTMACHINE_INFO data)
    {
        var steps = (data.betPerLines ?? "").Split('|').Select(step => long.Parse(step, CultureInfo.InvariantCulture)).ToList();
        listBettingLines.Clear();
        listBettingLines.AddRange(steps);
    }
}
