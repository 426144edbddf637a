using System.Text.Json.Nodes;

namespace Shared;

/// <summary>What one round showed: a spin of the reels, or what its bonus game puts in place of it.</summary>
public sealed record SlotSpinResultData
{
    public string? subGameKey;
    /// <summary>The total bet.</summary>
    public long bet;
    /// <summary>What the player paid for the free spins this round belongs to.</summary>
    public long freeSpinPrice;
    /// <summary>The method of the offer that he bought.</summary>
    public int freeSpinMethod;
    public S_SlotSpinData? spin;
    public CashRespinData? respin;
    public JsonObject? hood, fortune;
}
