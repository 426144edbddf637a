namespace Client.Slots;

/// <summary>How the cells of a win belong together.</summary>
public enum WinKind { Line, Ways, Anywhere, Scatter }

/// <summary>One win as it is shown: its symbol, the cells that take part, and what it pays by itself.</summary>
/// <param name="Win">What the server said of it; of several ways the first.</param>
/// <param name="listCell">Its cells, from the left.</param>
public sealed record WinWindowInfoData(WinPayLineData Win, List<Cell> listCell)
{
    public WinKind Kind { get; init; }

    /// <summary>The ways that are shown as this one win.</summary>
    public int Ways { get; init; } = 1;

    public long Earning { get; init; } = Win.Earning;

    public int symbolId => Win.Symbol;

    /// <summary>Its pay line; −1 for wins of another kind.</summary>
    public int payLine => Kind == WinKind.Line ? Win.LineIndex : -1;

    public int Num => Win.Num;

    public int Multi => Win.Multi;
}
