using static Client.Slots.Zovo.Consts_VevudOdorIzo;

namespace Client.Slots.Zovo;

/// <summary>A reel on which blanks and symbols take turns, also where the turning strip meets the last and the next result.</summary>
public sealed class Reel_Wild(ReelMachine_Base reels, int index) : Reel_Base(reels, index)
{
    private bool check_symbol;

    protected override void CheckSpiningSymbolAction(Symbol symbol)
    {
        if (Symbols.Count == 0 || (isResult ? symbol_index != 0 : !isMoveReel || check_symbol)) return;
        check_symbol = !isResult;
        if (symbol.symbol_id == SYMBOL_BLANK || Symbols[0].symbol_id == SYMBOL_BLANK) return;
        ((Symbol_Wild)(isResult ? Symbols[0] : symbol)).HideSymbol();
    }
}
