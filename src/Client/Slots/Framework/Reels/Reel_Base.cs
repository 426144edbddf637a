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
        Reels = reels;
        reel_index = index;
        Name = "reel";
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
    public int[] list_dummy_data { get; protected set; } = [];

    /// <summary>One step of the strip.</summary>
    public float itemHeight => Layout.itemHeight;

    protected ReelMachine_Base Reels { get; }

    /// <summary>Rows, sizes and depths; a reel may have measures of its own.</summary>
    public virtual SlotClientData Layout => Reels.Layout;

    /// <summary>The symbols that the window shows at rest.</summary>
    public virtual int VisibleRows => Layout.visibleRow;

    /// <summary>The symbols in the window, from the top.</summary>
    public IEnumerable<Symbol> Seen => Enumerable.Range(0, VisibleRows).Select(GetSymbolTrim).OfType<Symbol>();

    /// <summary>How far the strip must move, in steps, until its first symbol lies in its place of rest.</summary>
    public float RowsAboveRest => list_symbol.Count == 0 ? 0 : (Y + list_symbol[0].Y - Top) / itemHeight;

    /// <summary>Rows above the window.</summary>
    protected int RowsAbove => Layout.bufferRow / 2;

    /// <summary>All rows of the strip that exist at a time.</summary>
    protected int Rows => VisibleRows + Layout.bufferRow;

    /// <summary>Where the first symbol hangs at rest.</summary>
    private float Top => RowsAbove * itemHeight;

    public void SetResultSymbol(int[] resultWindow) => list_result_data = OwnRows(resultWindow);

    /// <summary>How far the middle of a visible row lies below the window's upper edge.</summary>
    public float DepthOfRow(int row) => (row + 0.5f) * Layout.WindowHeight / VisibleRows;

    /// <summary>The symbol in a visible row, or none.</summary>
    public virtual Symbol? GetSymbolTrim(int row)
    {
        var at = row + RowsAbove;
        return at >= 0 && at < list_symbol.Count ? list_symbol[at] : null;
    }

    /// <summary>Its ids from the top, with the rows above and below the window.</summary>
    public int[] GetListSymbolIDs() => [.. list_symbol.Select(symbol => symbol.symbol_id)];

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
        symbol_index = App.Random.Next(Math.Max(1, list_dummy_data.Length - 1));
        isResult = false;
        isMoveReel = true;
    }

    /// <summary>Moves the strip down at an even speed.</summary>
    /// <param name="rows">How far, in symbols.</param>
    public Tween Scroll(float rows, double seconds) => MoveYTo(Y - rows * itemHeight, seconds).EachFrame(_ => Recycle());

    /// <summary>The steps to the next place at which symbols lie on the grid; when they do, one more symbol enters for it.</summary>
    public float RowsToGrid()
    {
        if (RowsAboveRest * itemHeight < Hair) Enter(GetSpiningSymbolIndex());
        return RowsAboveRest;
    }

    /// <summary>Puts the strip back to its place; what is seen stays the same.</summary>
    public virtual void ResetReelPosition()
    {
        Y = 0;
        var y = Top;
        foreach (var symbol in list_symbol)
        {
            symbol.Position = new(0, y);
            y -= symbol.Pitch;
        }
    }

    /// <summary>Stacks the result on top of the strip.</summary>
    public virtual void CreateResultSymbol()
    {
        symbol_index = 0;
        isResult = true;
        isMoveReel = false;
        ResetReelPosition();
        foreach (var id in list_result_data)
        {
            if (Enter(id) is not { } symbol) continue;
            symbol.SetSpineActive();
            ResultSymbolDepth(symbol);
            symbol_index++;
        }
        ShowMultipliers(Result.spinInfo.Data);
        SetDepthResult(false);
    }

    /// <summary>Puts another symbol into a visible row.</summary>
    public Symbol? ChangeSymbolTrim(int row, int symbolId)
    {
        if (GetSymbolTrim(row) is not { } old || Take(symbolId, old.Y, old.Pitch) is not { } symbol) return null;
        list_symbol[row + RowsAbove] = symbol;
        Release(old);
        return symbol;
    }

    /// <summary>The visible symbols land.</summary>
    public void Land()
    {
        for (var row = 0; row < VisibleRows; row++) GetSymbolTrim(row)?.Land();
    }

    /// <summary>Gives back what lies below the result.</summary>
    public virtual void RemoveReelStopSymbol()
    {
        while (list_symbol.Count > Rows) Leave();
    }

    /// <summary>Sorts the symbols at rest; with overflow, large ones reach over the frame.</summary>
    public virtual void SetDepthResult(bool isOverflow)
    {
        for (var row = 0; row < list_symbol.Count; row++)
        {
            var offset = Machine.ClientData.GetReelDepthOffset(list_symbol[row].symbol_id);
            var seen = row >= RowsAbove && row < RowsAbove + VisibleRows;
            var layer = seen && isOverflow && offset > 0 ? Symbol.TypeDepth.OVER_FRAME : Symbol.TypeDepth.UNDER_FRAME;
            list_symbol[row].SetDepthAndDepthType(layer, seen ? Depth(row, offset) : 1);
        }
    }

    /// <summary>Shows the reel as the player left it, or any place of its strip.</summary>
    protected virtual void InitReel()
    {
        SetDummySymbol();
        symbol_index = App.Random.Next(list_dummy_data.Length);
        var left = LastColumn is { } column && column.Length == Rows ? column : null;
        Refill(left == null ? null : Array.ConvertAll(left, CheckSymbolId));
        if (left != null) ShowMultipliers(Reels.LastSpin!);
        SetDepthResult(false);
    }

    /// <summary>Shows a whole column at rest, given from the top; without one, what comes next on the strip.</summary>
    protected void Refill(int[]? column)
    {
        while (list_symbol.Count > 0) Leave();
        for (var row = Rows - 1; row >= 0; row--) Enter(column?[row] ?? GetSpiningSymbolIndex());
        ResetReelPosition();
    }

    /// <summary>The column that the player left on this reel, from the top.</summary>
    protected int[]? LastColumn => Reels.LastSpin?.window?.ElementAtOrDefault(reel_index) is { } column ? OwnRows(column) : null;

    /// <summary>Chooses the strip of this reel.</summary>
    protected virtual void SetDummySymbol() => list_dummy_data = Layout.arrDummySymbol.ElementAtOrDefault(reel_index) ?? [];

    /// <summary>The room that the symbol which enters next takes on the strip.</summary>
    protected virtual float NextPitch() => itemHeight;

    /// <summary>What an id of the strip or the result shows: the stacked placeholder stands for the round's own symbol.</summary>
    protected virtual int CheckSymbolId(int symbolId) => symbolId == Layout.stackedId ? Machine.Result.SelSymbolIndex : symbolId;

    /// <summary>A symbol enters the strip.</summary>
    protected virtual void CheckSpiningSymbolAction(Symbol symbol) { }

    /// <summary>A symbol of the result enters the strip.</summary>
    protected virtual void ResultSymbolDepth(Symbol symbol) { }

    /// <summary>A symbol goes back to the pool.</summary>
    protected virtual void ReleaseSymbolReset(Symbol symbol) { }

    /// <summary>The next id of the strip.</summary>
    protected virtual int GetSpiningSymbolIndex()
    {
        if (symbol_index >= list_dummy_data.Length) symbol_index = 0;
        return CheckSymbolId(list_dummy_data[symbol_index++]);
    }

    /// <summary>Brings back what has left the window below, and the next symbols of the strip above.</summary>
    protected virtual void Recycle()
    {
        if (!isMoveReel || list_symbol.Count == 0) return;
        var moved = false;
        while (Y + list_symbol[0].Y < Top - Hair)
        {
            if (Enter(GetSpiningSymbolIndex()) == null) return;
            moved = true;
        }
        var lowest = -Layout.WindowHeight - Math.Max(0, RowsAbove - 1) * itemHeight;
        while (Y + list_symbol[^1].Y < lowest - Hair) Leave();
        if (moved) SetDepthSorting();
    }

    /// <summary>Sorts the symbols of a turning reel.</summary>
    protected void SetDepthSorting()
    {
        for (var row = 0; row < list_symbol.Count; row++)
        {
            var offset = Machine.ClientData.GetReelDepthOffset(list_symbol[row].symbol_id);
            list_symbol[row].SetDepthAndDepthType(Symbol.TypeDepth.UNDER_FRAME, Depth(row, offset));
        }
    }

    /// <summary>Brings a symbol out of the pool to a height on the strip.</summary>
    /// <param name="symbolId">Its id.</param>
    /// <param name="y">The upper edge of its cell.</param>
    /// <param name="pitch">The room that it takes.</param>
    protected Symbol? Take(int symbolId, float y, float pitch)
    {
        if (Machine.Symbols.GetSymbolOff(symbolId) is not { } symbol) return null;
        Add(symbol);
        symbol.Position = new(0, y);
        symbol.Fit(new(Layout.symbolWidth, Layout.symbolHeight + pitch - itemHeight), pitch);
        symbol.Light();
        symbol.Active = true;
        symbol.Rushing = isMoveReel;
        return symbol;
    }

    /// <summary>Gives a symbol back to the pool.</summary>
    protected void Release(Symbol symbol)
    {
        symbol.ResetAnimation();
        ReleaseSymbolReset(symbol);
        Machine.Symbols.ReleaseSymbol(symbol);
    }

    /// <summary>Puts a symbol on top of the strip.</summary>
    protected Symbol? Enter(int symbolId)
    {
        var pitch = NextPitch();
        if (Take(symbolId, list_symbol.Count == 0 ? Top : list_symbol[0].Y + pitch, pitch) is not { } symbol) return null;
        CheckSpiningSymbolAction(symbol);
        list_symbol.Insert(0, symbol);
        return symbol;
    }

    /// <summary>Takes the lowest symbol off the strip.</summary>
    protected void Leave()
    {
        Release(list_symbol[^1]);
        list_symbol.RemoveAt(list_symbol.Count - 1);
    }

    // The server may hide more rows than the reel carries.
    private T[] OwnRows<T>(T[] column)
    {
        var surplus = Math.Max(0, Machine.Theme.HiddenRows - RowsAbove);
        return column.Length > 2 * surplus ? column[surplus..^surplus] : column;
    }

    private void ShowMultipliers(S_SlotSpinData spin)
    {
        if (!Layout.showsWildMulti || spin.wildMulti?.ElementAtOrDefault(reel_index) is not { } column) return;
        foreach (var (symbol, multiplier) in list_symbol.Zip(OwnRows(column))) symbol.WildMulti = multiplier;
    }

    private int Depth(int row, int offset) => Layout.listReelDepth.ElementAtOrDefault(reel_index) + row + offset;
}
