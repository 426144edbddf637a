namespace Shared;

/// <summary>Where the machine stands after a round.</summary>
public sealed record SlotStateData
{
    public string? nextSubGameKey;
    public long totalBet;
}
