namespace Client.Slots;

/// <summary>One win as it is shown: the symbol, the pay line and the cells that take part.</summary>
public sealed record WinWindowInfoData(int symbolId, int payLine, IReadOnlyList<Cell> listCell);
