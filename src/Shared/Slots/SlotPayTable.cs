namespace Shared;

/// <summary>The pay table as the client reads it.</summary>
public sealed record SlotPayTable
{
    /// <summary>For each symbol id what 1, 2, 3... of it pay.</summary>
    public int[][]? Data;
    /// <summary>For each wild id that multiplies, its multiplier.</summary>
    public Dictionary<string, int[]>? WildData;
    public List<string>? WildIdList;
}
