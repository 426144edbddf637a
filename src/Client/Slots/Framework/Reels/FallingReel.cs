namespace Client.Slots;

/// <summary>
/// A reel that does not turn: its symbols lie on each other, the lowest first in its list. Winners are taken out, new ones wait above
/// the window, and <see cref="FallingReelMotions"/> lets all fall into their rows. Its machine's symbols are <see cref="FallingSymbol"/>s.
/// </summary>
/// <param name="reels">The set to which it belongs.</param>
/// <param name="index">Its place there.</param>
/// <param name="resultDepthFactor">What its own depth and a large symbol's offset weigh against the row, in a result.</param>
public sealed class FallingReel(ReelMachine_Base reels, int index, int resultDepthFactor) : Reel_Base(reels, index)
{
    private const int DepthOfOffset = 10;

    /// <summary>The symbols from the bottom row up, then those that wait above the window.</summary>
    public IEnumerable<FallingSymbol> Stack => list_symbol.Cast<FallingSymbol>();

    /// <summary>The symbol in a row counted from the bottom, or none.</summary>
    public FallingSymbol? GetSymbol(int row) => row >= 0 && row < list_symbol.Count ? (FallingSymbol)list_symbol[row] : null;

    public override Symbol? GetSymbolTrim(int row) => GetSymbol(VisibleRows - 1 - row);

    /// <summary>Where a symbol stands in a row counted from the bottom.</summary>
    public float RowY(int row) => (row + 1 - VisibleRows) * itemHeight;

    /// <summary>Stacks above the window what a column has more than the reel; the symbols that are there keep its lowest rows.</summary>
    /// <param name="column">The ids from the top.</param>
    /// <param name="multipliers">Their values, on machines that have some.</param>
    /// <param name="gap">The room between the window and the lowest of them.</param>
    public void CreateDropSymbol(int[] column, int[]? multipliers, float gap)
    {
        var kept = list_symbol.Count;
        Pile(column, multipliers, RowY(VisibleRows) + gap);
        foreach (var symbol in Stack.Skip(kept)) symbol.NewSymbol = symbol.Drop = true;
        SetDepthSorting(isOverflow: false, isCreate: true);
    }

    /// <summary>Takes all symbols of an id away; those that lay on them will bounce.</summary>
    public void RemoveWinSymbol(int symbolId)
    {
        var lowest = list_symbol.FindIndex(symbol => symbol.symbol_id == symbolId);
        if (lowest < 0) return;
        for (var row = list_symbol.Count - 1; row >= lowest; row--)
        {
            if (list_symbol[row].symbol_id != symbolId) continue;
            Release(list_symbol[row]);
            list_symbol.RemoveAt(row);
        }
        foreach (var symbol in Stack.Skip(lowest)) symbol.Drop = true;
    }

    /// <summary>Empties the reel.</summary>
    public void ResultSymbolRemove()
    {
        while (list_symbol.Count > 0) Leave();
    }

    /// <summary>Whatever still falls is in its row at once.</summary>
    public void FinishFalls()
    {
        foreach (var symbol in list_symbol) symbol.CancelTweens(finish: true);
    }

    /// <summary>A symbol is in the window: a large one reaches over the frame.</summary>
    public void SetResultDepthType(Symbol symbol) => symbol.SetDepthType(LayerOf(symbol, true));

    public override void SetDepthResult(bool isOverflow)
    {
        foreach (var (row, symbol) in list_symbol.Index())
        {
            var level = Layout.listReelDepth[reel_index] + OffsetOf(symbol);
            symbol.SetDepthAndDepthType(LayerOf(symbol, isOverflow), level * resultDepthFactor + VisibleRows - row);
        }
    }

    protected override void InitReel()
    {
        SetDummySymbol();
        ResultSymbolRemove();
        if (Reels.LastSpin is { cwindow: [.., var window] phases } spin)
            Pile(window[reel_index], spin.cWildMulti?.Length == phases.Length ? spin.cWildMulti[^1][reel_index] : null, RowY(0));
        else CommonReelSetting();
        SetDepthSorting(isOverflow: true, isCreate: false);
    }

    // When new symbols come, the large ones that are in the window already stay as they are.
    private void SetDepthSorting(bool isOverflow, bool isCreate)
    {
        foreach (var (row, symbol) in list_symbol.Index())
        {
            if (isCreate && OffsetOf(symbol) > 0 && symbol.Y <= RowY(VisibleRows - 1)) continue;
            var depth = Layout.listReelDepth[reel_index] + VisibleRows - row + OffsetOf(symbol) * DepthOfOffset;
            symbol.SetDepthAndDepthType(LayerOf(symbol, isOverflow), depth);
        }
    }

    private void CommonReelSetting()
    {
        symbol_index = App.Random.Next(list_dummy_data.Length);
        Pile([.. Enumerable.Range(0, VisibleRows).Select(_ => GetSpiningSymbolIndex()).Reverse()], null, RowY(0));
    }

    private void Pile(int[] column, int[]? multipliers, float y)
    {
        for (var entry = column.Length - 1 - list_symbol.Count; entry >= 0; entry--, y += itemHeight)
        {
            if (Take(column[entry], y, itemHeight) is not { } symbol) continue;
            symbol.WildMulti = multipliers?[entry] ?? 0;
            list_symbol.Add(symbol);
        }
    }

    private Symbol.TypeDepth LayerOf(Symbol symbol, bool isOverflow) =>
        isOverflow && OffsetOf(symbol) > 0 ? Symbol.TypeDepth.OVER_FRAME : Symbol.TypeDepth.UNDER_FRAME;

    private int OffsetOf(Symbol symbol) => Machine.ClientData.GetReelDepthOffset(symbol.symbol_id);
}
