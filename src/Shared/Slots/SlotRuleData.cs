namespace Shared;

/// <summary>A machine's rules and the place where the player left it, as the info reply carries them.</summary>
public sealed record SlotRuleData
{
    public int MaxBetLine;
    /// <summary>What a bought feature costs, in total bets.</summary>
    public int buyFreeSpinsPriceRate100;
    /// <summary>The same in vouchers, in thousandths of a total bet.</summary>
    public int buyFreeSpinsVoucherPriceRate100;
    public SlotStateData? slotState;
    public int[][]? payLines;
    public SlotPayTable? PayTable;
    public int Revision;
    public SlotSpinResultData? prevWindow, prevResult;
}
