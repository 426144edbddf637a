using static Client.Slots.Varedud.Consts_Buffalo;
using static Client.Slots.Varedud.Symbol_Buffalo;

namespace Client.Slots.Varedud;

/// <summary>One reel of the winter court: buffalos and scatters stir when it lands, and its wilds reveal their multipliers.</summary>
public sealed class ReelController_Buffalo(ReelMachine_Buffalo reels, Reel_Base reel, ReelSpinBehaviors motions)
    : ReelController_Base(reels, reel, motions)
{
    /// <summary>The wilds of this reel turn together; each of them lengthens the wait by its own motion.</summary>
    public IEnumerator<Wait> State_FreeSpinWild(List<WinWildInfo> wilds)
    {
        var revealed = new List<Symbol_Buffalo>();
        float time = 0;
        foreach (var (multiple, cell) in wilds)
        {
            if (multiple <= 1 || reels.GetResultSymbol(cell) is not { } wild) continue;
            revealed.Add(wild);
            wild.WildMulti = multiple;
            wild.Light();
            Machine.Sounds.PlaySFX($"EffectSymbolWildMultiplierChange{(cell.col is 1 or 2 ? cell.col : 3)}");
            time += wild.PlayAnimation(multiple == 2 ? ANI_STATE.WILD_WIN1_2X : ANI_STATE.WILD_WIN1_3X, false);
        }
        yield return Wait.Seconds(time);
        foreach (var wild in revealed) wild.PlayAnimation(wild.WildMulti == 2 ? ANI_STATE.WILD_WIN2_STOP : ANI_STATE.WILD_WIN3_STOP, true);
    }

    // Unlike elsewhere a scatter stirs even when no feature can come of it any more.
    protected override void ReelWatingSymbolState()
    {
        Reel.Land();
        foreach (var symbol in Reel.Seen.Cast<Symbol_Buffalo>())
        {
            symbol.SetDepthType(symbol.symbol_id == SYMBOL_SCATTER ? Symbol.TypeDepth.OVER_FRAME : Symbol.TypeDepth.UNDER_FRAME);
            if (symbol.symbol_id is SYMBOL_BUFFALO or SYMBOL_SCATTER) symbol.PlayAnimation(ANI_STATE.WAITING, false);
        }
    }
}
