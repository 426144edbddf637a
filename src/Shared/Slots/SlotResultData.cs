namespace Shared;

/// <summary>One round, as a spin reply carries it.</summary>
public sealed record SlotResultData
{
    public long betCoin, winningCoin;
    public SlotStateData? slotState;
    public SlotSpinResultData? spinResult;
    /// <summary>The new rules, when they changed since the client read them.</summary>
    public SlotRuleData? NewInfo;
}
