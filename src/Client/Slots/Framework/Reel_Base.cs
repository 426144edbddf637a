namespace Client.Slots;

/// <summary>
/// A strip of symbols that moves down behind its window, whose upper edge is y 0. While it moves, what leaves below comes back to the pool
/// and the next symbol of the strip enters above; on landing the round's column is stacked on top.
/// </summary>
public class Reel_Base : SlotPart
{
    /// <summary>Less than this below an edge counts as on it.</summary>
    private const float Hair = 0.01f;

    private int[] list_result_data = [];

    public Reel_Base(ReelMachine_Base reels, int index)
        : base(reels.Machine)
    {
        (Reels, reel_index, Name) = (reels, index, "reel");
        ListenAlways(reels.Machine.Rules.OnParseData, InitReel);
    }

    /// <summary>Counted from the left; it decides when the reel stops.</summary>
    public int reel_index { get; set; }

    /// <summary>The next place on the strip.</summary>
    public int symbol_index { get; set; }

    /// <summary>The reel holds its result.</summary>
    public bool isResult { get; set; }

    /// <summary>The reel turns.</summary>
    public bool isMoveReel { get; set; }

    /// <summary>The column on which the reel lands, hidden rows included, the lowest row first.</summary>
    public IReadOnlyList<int> ResultData => list_result_data;

    /// <summary>The symbols, as a turning reel has them: from the top.</summary>
    public IReadOnlyList<Symbol> Symbols => list_symbol;
    protected List<Symbol> list_symbol { get; } = [];

    /// <summary>What turns past while the result is awaited.</summary>
    public int[] Strip { get; protected set; } = [];

    /// <summary>One step of the strip.</summary>
    public float itemHeight => Layout.itemHeight;

    protected ReelMachine_Base Reels { get; }

    /// <summary>Rows, sizes and depths; a reel may have measures of its own.</summary>
    public virtual SlotClientData Layout => Reels.Layout;

    /// <summary>Rows above the window.</summary>
    protected int RowsAbove => Layout.bufferRow / 2;

    /// <summary>All rows of the strip that exist at a time.</summary>
    protected int Rows => Layout.visibleRow + Layout.bufferRow;

    public void SetResultSymbol(int[] resultWindow) => list_result_data = resultWindow;

    /// <summary>The symbol in a visible row, or none.</summary>
    public virtual Symbol? GetSymbolTrim(int row)
    {
        int at = row + RowsAbove;
        return at >= 0 && at < list_symbol.Count ? list_symbol[at] : null;
    }

    public void RefreshSpines()
    {
        foreach (var symbol in list_symbol) symbol.RefreshSpine();
    }

    public void SymbolLight()
    {
        foreach (var symbol in list_symbol) symbol.Light();
    }

    public void SymbolDimmed()
    {
        foreach (var symbol in list_symbol) symbol.Dimmed();
    }

    /// <summary>Begins to turn at a random place of the strip.</summary>
    public void StartMoving()
    {
        symbol_index = App.Random.Next(Math.Max(1, Strip.Length - 1));
        (isResult, isMoveReel) = (false, true);
    }

    /// <summary>Moves the strip down at an even speed.</summary>
    /// <param name="rows">How far, in symbols.</param>
    public Tween Scroll(float rows, double seconds) => MoveYTo(Y - rows * itemHeight, seconds).EachFrame(_ => Recycle());

    /// <summary>The rows to the next place at which symbols lie on the grid; a whole one when they do.</summary>
    public float RowsToGrid()
    {
        float over = -Y / itemHeight % 1;
        return over < 0 ? -over : 1 - over;
    }

    /// <summary>Puts the strip back to its place; what is seen stays the same.</summary>
    public virtual void ResetReelPosition()
    {
        Y = 0;
        for (int row = 0; row < list_symbol.Count; row++) list_symbol[row].Position = new(0, (RowsAbove - row) * itemHeight);
    }

    /// <summary>Stacks the result on top of the strip.</summary>
    public virtual void CreateResultSymbol()
    {
        symbol_index = 0;
        (isResult, isMoveReel) = (true, false);
        ResetReelPosition();
        foreach (int id in list_result_data)
        {
            if (Enter(id) is not { } symbol) continue;
            symbol.SetSpineActive();
            ResultSymbolDepth(symbol);
            symbol_index++;
        }
        SetDepthResult(false);
    }

    /// <summary>Puts another symbol into a visible row.</summary>
    public Symbol? ChangeSymbolTrim(int row, int symbolId)
    {
        if (GetSymbolTrim(row) is not { } old || Take(symbolId, old.Y) is not { } symbol) return null;
        list_symbol[row + RowsAbove] = symbol;
        Release(old);
        return symbol;
    }

    /// <summary>The visible symbols land.</summary>
    public void Land()
    {
        for (int row = 0; row < Layout.visibleRow; row++) GetSymbolTrim(row)?.Land();
    }

    /// <summary>Gives back what lies below the result.</summary>
    public virtual void RemoveReelStopSymbol()
    {
        while (list_symbol.Count > Rows) Leave();
    }

    /// <summary>Sorts the symbols at rest; with overflow, large ones reach over the frame.</summary>
    public virtual void SetDepthResult(bool isOverflow)
    {
        for (int row = 0; row < list_symbol.Count; row++)
        {
            int offset = Machine.ClientData.GetReelDepthOffset(list_symbol[row].symbol_id);
            bool seen = row >= RowsAbove && row < RowsAbove + Layout.visibleRow;
            list_symbol[row].SetDepthAndDepthType(seen && isOverflow && offset > 0 ? Symbol.TypeDepth.OVER_FRAME : Symbol.TypeDepth.UNDER_FRAME, seen ? Depth(row, offset) : 1);
        }
    }

    /// <summary>Shows the reel as the player left it, or any place of its strip.</summary>
    protected virtual void InitReel()
    {
        Strip = DummySymbols();
        while (list_symbol.Count > 0) Leave();
        symbol_index = Strip.Length == 0 ? 0 : App.Random.Next(Strip.Length);
        var left = Reels.LastSpin?.window![reel_index] is { } column && column.Length == Rows ? column : null;
        for (int row = Rows - 1; row >= 0; row--) Enter(left == null ? GetSpiningSymbolIndex() : CheckSymbolId(left[row]));
        ResetReelPosition();
        SetDepthResult(false);
    }

    /// <summary>The strip of this reel.</summary>
    protected virtual int[] DummySymbols() => reel_index < Layout.arrDummySymbol.Length ? Layout.arrDummySymbol[reel_index] : [];

    /// <summary>What an id of the strip or the result shows: the stacked placeholder stands for the round's own symbol.</summary>
    protected virtual int CheckSymbolId(int symbolId) => symbolId == Layout.stackedId ? Machine.Result.SelSymbolIndex : symbolId;

    /// <summary>A symbol enters the strip.</summary>
    protected virtual void CheckSpiningSymbolAction(Symbol symbol) { }

    /// <summary>A symbol of the result enters the strip.</summary>
    protected virtual void ResultSymbolDepth(Symbol symbol) { }

    /// <summary>A symbol goes back to the pool.</summary>
    protected virtual void ReleaseSymbolReset(Symbol symbol) { }

    private int GetSpiningSymbolIndex()
    {
        if (symbol_index >= Strip.Length) symbol_index = 0;
        return CheckSymbolId(Strip[symbol_index++]);
    }

    /// <summary>Brings back what has left the window below, and the next symbols of the strip above.</summary>
    protected virtual void Recycle()
    {
        if (!isMoveReel || list_symbol.Count == 0) return;
        float lowest = (RowsAbove + 1 - Rows) * itemHeight;
        bool moved = false;
        while (Y + list_symbol[^1].Y < lowest - Hair)
        {
            if (Enter(GetSpiningSymbolIndex()) == null) return;
            Leave();
            moved = true;
        }
        if (!moved) return;
        for (int row = 0; row < list_symbol.Count; row++)
            list_symbol[row].SetDepthAndDepthType(Symbol.TypeDepth.UNDER_FRAME, Depth(row, Machine.ClientData.GetReelDepthOffset(list_symbol[row].symbol_id)));
    }

    /// <summary>Brings a symbol out of the pool to a height on the strip.</summary>
    protected Symbol? Take(int symbolId, float y)
    {
        if (Machine.Symbols.GetSymbolOff(symbolId) is not { } symbol) return null;
        Add(symbol);
        symbol.Position = new(0, y);
        symbol.Light();
        (symbol.Active, symbol.Rushing) = (true, isMoveReel);
        return symbol;
    }

    /// <summary>Gives a symbol back to the pool.</summary>
    protected void Release(Symbol symbol)
    {
        symbol.ResetAnimation();
        ReleaseSymbolReset(symbol);
        Machine.Symbols.ReleaseSymbol(symbol);
    }

    private Symbol? Enter(int symbolId)
    {
        if (Take(symbolId, list_symbol.Count == 0 ? RowsAbove * itemHeight : list_symbol[0].Y + itemHeight) is not { } symbol) return null;
        CheckSpiningSymbolAction(symbol);
        list_symbol.Insert(0, symbol);
        return symbol;
    }

    private void Leave()
    {
        Release(list_symbol[^1]);
        list_symbol.RemoveAt(list_symbol.Count - 1);
    }

    private int Depth(int row, int offset) => (reel_index < Layout.listReelDepth.Length ? Layout.listReelDepth[reel_index] : 0) + row + offset;
}
