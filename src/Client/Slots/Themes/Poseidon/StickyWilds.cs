using static Shared.Consts_Poseidon;

namespace Client.Slots.Poseidon;

/// <summary>The wilds with which free spins were won: they stand over the free reels until the last of those spins.</summary>
public sealed class StickyWilds(PoseidonSlot machine)
{
    /// <summary>For each reel that had a wild, its visible column from the top. It is kept until the next free spins are won.</summary>
    private readonly Dictionary<int, List<int>> dicHavedSymbolWilds = [];
    private readonly List<Symbol_Poseidon_MegaWild> listFixedAbovelMegaWildFree = [];

    public IReadOnlyList<Symbol_Poseidon_MegaWild> Symbols => listFixedAbovelMegaWildFree;

    /// <summary>Keeps the wilds of a round and lays their mega wilds.</summary>
    public void CreateReadyMegaWild(C_SlotSpinData won)
    {
        RemoveSymbolMegaWildFree();
        dicHavedSymbolWilds.Clear();
        foreach (var reel in MegaWildReels.Where(reel => won.GetReelTrim(reel).Contains(WILD)))
        {
            dicHavedSymbolWilds[reel] = won.GetReelTrim(reel);
            foreach (var place in SMegaWild.GetListMegaWild(won.GetReelTrim(reel)))
                listFixedAbovelMegaWildFree.Add(machine.FreeReels.CreateSymbolMegaWildByFree(reel, place));
        }
    }

    /// <summary>The whole reel stays wild.</summary>
    public bool IsAllHaveWild(int reel) => dicHavedSymbolWilds.TryGetValue(reel, out var column) && IsAllWild(column);

    /// <summary>A visible column, given from the top, brings no wild but those that stay.</summary>
    public bool IsTrimAllSaveWild(int reel, IReadOnlyList<int> column) =>
        dicHavedSymbolWilds.TryGetValue(reel, out var saved) && saved.Zip(column).All(ids => ids.First == WILD || ids.Second != WILD);

    public IEnumerable<Symbol_Poseidon_MegaWild> OnReel(int reel) =>
        listFixedAbovelMegaWildFree.Where(wild => machine.FreeReels.Layer.CellOf(wild).col == reel);

    public void OnOffFixedMegaWild(bool isActive) => listFixedAbovelMegaWildFree.ForEach(wild => wild.OnOff(isActive));

    public void RemoveSymbolMegaWildFree()
    {
        listFixedAbovelMegaWildFree.ForEach(machine.FreeReels.Layer.Remove);
        listFixedAbovelMegaWildFree.Clear();
    }
}
