namespace Client.Slots.ZizuZoDu;

/// <summary>A reel of free spins: the chosen symbol is marked wherever it passes, and can grow into other cells.</summary>
public sealed class Reel_ZizuZoDu(ReelMachine_ZizuZoDu_Free reels, int index) : Reel_Base(reels, index)
{
    /// <summary>The chosen symbols in the window, from the top.</summary>
    public IEnumerable<Symbol_ZizuZoDu> Chosen => Seen.Cast<Symbol_ZizuZoDu>().Where(symbol => symbol.symbol_id == reels.ExtandSymbol);

    /// <summary>Marks the chosen symbol on the strip as it lies.</summary>
    public void InitActiveExtandSymbol()
    {
        foreach (var symbol in Symbols) CheckSpiningSymbolAction(symbol);
    }

    /// <summary>Shows a column of the base game, from the top and with its hidden rows.</summary>
    public void ChangeSymbolByBase(IReadOnlyList<int> column)
    {
        for (var place = 0; place < column.Count; place++) ChangeSymbolTrim(place - RowsAbove, column[place]);
        SetDepthResult(false);
    }

    /// <summary>The chosen symbols shine out of the darkness.</summary>
    public void SetExtandSymbolLight()
    {
        foreach (var symbol in Chosen)
        {
            symbol.Light();
            symbol.SetExtandSymbolCanvasLayer(0);
        }
    }

    /// <summary>The chosen symbol grows from a visible row into another, over those that grew before.</summary>
    public void CreateExtandSymbolIndex(int row, int fromRow)
    {
        if (ChangeSymbolTrim(row, reels.ExtandSymbol) is not Symbol_ZizuZoDu grown) return;
        Machine.Sounds.PlaySFX("EffectSymbolExpending");
        SetExtandSymbolLight();
        CheckSpiningSymbolAction(grown);
        grown.SetExtandSymbolCanvasLayer(1);
        grown.StartCreateExtand(fromAbove: fromRow < row);
    }

    protected override void CheckSpiningSymbolAction(Symbol symbol) =>
        ((Symbol_ZizuZoDu)symbol).ActiveSpecialExpandingSymbol(reels.ExtandSymbol);
}
