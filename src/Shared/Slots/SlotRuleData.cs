using System.Text.Json.Nodes;

namespace Shared;

/// <summary>A machine's rules and the place where the player left it, as the info reply carries them.</summary>
public sealed record SlotRuleData
{
    public int MaxBetLine;
    /// <summary>What a bought feature costs, in total bets.</summary>
    public int buyFreeSpinsPriceRate100;
    /// <summary>What the second offer costs, where there is one.</summary>
    public int buyFreeSpinsPrice2Rate100;
    /// <summary>The first in vouchers, in thousandths of a total bet.</summary>
    public int buyFreeSpinsVoucherPriceRate100;
    public SlotStateData? slotState;
    public int[][]? payLines;
    public SlotPayTable? PayTable;
    public int Revision;
    public SlotSpinResultData? prevWindow, prevResult;
    public FreeSpinsSoFar? freeSpinsSoFar;
    /// <summary>What only one machine tells: its jackpots, the window that its free spins keep.</summary>
    public JsonObject? misc;

    public string GetNextSubGameKey() => slotState?.nextSubGameKey ?? "";

    /// <summary>Takes newer rules; what they leave out stays.</summary>
    public void RefreshData(SlotRuleData newData)
    {
        Revision = newData.Revision;
        (PayTable ??= new()).RefreshPayTable(newData.PayTable);
        if (newData.MaxBetLine > 0)
            MaxBetLine = newData.MaxBetLine;
        if (newData.payLines is { Length: > 0 })
            payLines = newData.payLines;
    }
}
