namespace Shared;

/// <summary>The pay table as the client reads it.</summary>
public sealed record SlotPayTable
{
    /// <summary>For each symbol id what 1, 2, 3... of it pay.</summary>
    public int[][]? Data;
    /// <summary>For each wild id that multiplies, its multiplier.</summary>
    public Dictionary<string, int[]>? WildData;
    public List<string>? WildIdList;

    /// <summary>The multipliers of a wild id, or none.</summary>
    public int[]? GetWildData(string key) => WildData?.GetValueOrDefault(key);

    /// <summary>Takes what a newer table holds; what it leaves out or empty stays.</summary>
    public void RefreshPayTable(SlotPayTable? newData)
    {
        if (newData?.Data is { Length: > 0 })
            Data = newData.Data;
        if (newData?.WildData is { Count: > 0 })
            WildData = newData.WildData;
        if (newData?.WildIdList is { Count: > 0 })
            WildIdList = newData.WildIdList;
    }
}
