namespace Client.Slots.Zovo;

/// <summary>A reel on which blanks and symbols take turns, also where the turning strip meets what was seen before it and what comes after it.</summary>
public sealed class Reel_Wild(ReelMachine_Base reels, int index) : Reel_Base(reels, index)
{
    private bool check_symbol;

    protected override void CheckSpiningSymbolAction(Symbol symbol)
    {
        if (Symbols.Count == 0 || (isResult ? symbol_index != 0 : !isMoveReel || check_symbol)) return;
        check_symbol = !isResult;
        if (symbol.symbol_id == 0 || Symbols[0].symbol_id == 0) return;
        ((Symbol_Wild)(isResult ? Symbols[0] : symbol)).HideSymbol();
    }
}
