using System.Numerics;

namespace Client.Slots;

/// <summary>
/// Symbols that lie over a set of reels and do not turn with them: those that stay, slide, grow or are several cells tall.
/// They are cut by their reel's window, and are lit, dimmed and sorted with the reels.
/// </summary>
/// <remarks>
/// One that fills a single cell stands for that cell in every show of wins. A taller one only covers its cells, which still carry
/// the lines and boxes. What must hide the turning strip brings a ground of its own.
/// </remarks>
public sealed class SymbolLayer(ReelMachine_Base reels)
{
    /// <summary>Above every symbol of a strip, below the shade and the frame.</summary>
    public const int Depth = 60;

    private readonly List<Symbol> symbols = [];
    private readonly Dictionary<Symbol, (Cell Top, int Rows)> places = [];

    /// <summary>All of them, hidden ones too, in the order in which they were laid.</summary>
    public IReadOnlyList<Symbol> Symbols => symbols;

    /// <summary>Lays a symbol of the pool over some cells.</summary>
    /// <param name="symbolId">Its id in the record.</param>
    /// <param name="top">Its topmost cell; the row may lie outside the window.</param>
    /// <param name="rows">The cells that it fills from there down.</param>
    /// <param name="ofRows">The rows that the reel has or will have; by default those that it shows now.</param>
    public Symbol Lay(int symbolId, Cell top, int rows = 1, int? ofRows = null)
    {
        var symbol = reels.Machine.Symbols.GetSymbolOff(symbolId)
            ?? throw new ArgumentException($"The machine has no symbol {symbolId}.", nameof(symbolId));
        symbols.Add(symbol);
        reels[top.col].Reel.Parent!.Add(symbol);
        places[symbol] = (top, rows);
        Fit(symbol, Span(top, rows, ofRows));
        symbol.Light();
        symbol.SetDepthAndDepthType(Symbol.TypeDepth.UNDER_FRAME, Depth);
        symbol.Active = true;
        symbol.Rushing = false;
        return symbol;
    }

    /// <summary>Slides, grows or shrinks one to other rows of its reel. It belongs to them from now on.</summary>
    public Tween Move(Symbol symbol, int row, double seconds, int rows = 1, int? ofRows = null)
    {
        var top = places[symbol].Top with { row = row };
        places[symbol] = (top, rows);
        Vector2 from = new(symbol.Y, symbol.Pitch), to = Span(top, rows, ofRows);
        symbol.CancelTweens();
        return symbol.Animate(0, 1, seconds, share => Fit(symbol, Vector2.Lerp(from, to, share)));
    }

    /// <summary>Its topmost cell.</summary>
    public Cell CellOf(Symbol symbol) => places[symbol].Top;

    /// <summary>Those over one reel, from the top.</summary>
    public IEnumerable<Symbol> OnReel(int reel) =>
        symbols.Where(symbol => CellOf(symbol).col == reel).OrderBy(symbol => CellOf(symbol).row);

    /// <summary>The shown symbol that fills just this cell, or none.</summary>
    public Symbol? At(Cell cell)
    {
        for (var index = symbols.Count - 1; index >= 0; index--)
            if (symbols[index].Active && places[symbols[index]] == (cell, 1)) return symbols[index];
        return null;
    }

    /// <summary>Gives one back to the pool.</summary>
    public void Remove(Symbol symbol)
    {
        if (!places.Remove(symbol)) return;
        symbols.Remove(symbol);
        symbol.CancelTweens();
        symbol.Alpha = 1;
        symbol.Scale = Vector2.One;
        symbol.ResetAnimation();
        reels.Machine.Symbols.ReleaseSymbol(symbol);
    }

    /// <summary>Gives all back to the pool.</summary>
    public void Clear()
    {
        while (symbols.Count > 0) Remove(symbols[^1]);
    }

    // The upper edge and the height of some cells.
    private Vector2 Span(Cell top, int rows, int? ofRows)
    {
        var reel = reels[top.col].Reel;
        return new Vector2(-top.row, rows) * reel.Layout.WindowHeight / (ofRows ?? reel.VisibleRows);
    }

    private void Fit(Symbol symbol, Vector2 span)
    {
        var layout = reels[CellOf(symbol).col].Reel.Layout;
        symbol.Position = new(0, span.X);
        symbol.Fit(new(layout.symbolWidth, layout.symbolHeight + span.Y - layout.itemHeight), span.Y);
    }
}
