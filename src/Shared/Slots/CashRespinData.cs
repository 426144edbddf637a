namespace Shared;

/// <summary>The grid of a cash respin: cash stays where it landed, every other cell spins again.</summary>
public sealed record CashRespinData
{
    public int[][]? ReelDisplay, BetX;
    public string[][]? Label;
    public int CashSymbolNum, AddRespinNum, Left;
    /// <summary>Not 0 when a full grid won the largest jackpot.</summary>
    public ulong Mega;
}
