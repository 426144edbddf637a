using static Shared.Consts_DodiraDeVozevez;

namespace Client.Slots.DodiraDeVozevez;

/// <summary>A reel of two to seven symbols. Under a wild that is already seen it lands a plain symbol, so that none comes twice.</summary>
public sealed class Reel_DodiraDeVozevez(ReelMachine_DodiraDeVozevez reels, int index) : ChangingReel(reels, index, 2, 7)
{
    /// <summary>The id of a symbol that is neither wild nor scatter.</summary>
    public int AnyPlainSymbol() => App.Random.Next(SYMBOL_WILD);

    public override void CreateResultSymbol()
    {
        SetResultSymbol([.. ResultData.Select((id, place) =>
            id == SYMBOL_WILD && reels.Overlay(reel_index).Covers(ResultData.Count - 1 - place) ? AnyPlainSymbol() : id)]);
        base.CreateResultSymbol();
    }

    /// <summary>A wild takes the place of the symbol in a row, and turns away with the reel.</summary>
    public void FreeSpinWildChange(int row, int wildMulti)
    {
        if (ChangeSymbolTrim(row, SYMBOL_WILD) is not { } wild) return;
        wild.WildMulti = wildMulti;
        wild.SetDepthType(Symbol.TypeDepth.UNDER_FRAME);
    }

    // Heat wilds never come with the reel; among passing ones, those that flare up would be lost.
    protected override void SetDummySymbol()
    {
        base.SetDummySymbol();
        if (reels.IsFreeSpin && reels.Fiesta.IsHeat) list_dummy_data = Array.FindAll(list_dummy_data, id => id != SYMBOL_WILD);
    }
}
