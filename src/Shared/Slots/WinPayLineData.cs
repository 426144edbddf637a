namespace Shared;

/// <summary>One win of a spin.</summary>
public sealed record WinPayLineData
{
    public int Symbol, Num;
    public long Earning;
    public int Multi = 1;
    public int LineIndex;
    /// <summary>The cells of a way: a leading 1, then a digit for the row on each reel.</summary>
    public string? LineKey;
    /// <summary>The window of a tumbling spin in which this was won.</summary>
    public int WindowIndex;
    /// <summary>Marks a win of a special kind: that of an expanding symbol, a jackpot.</summary>
    public string? Desc;
}
