using static Shared.Consts_DodiraDeVozevez;

namespace Client.Slots.DodiraDeVozevez;

/// <summary>The wilds that lie over one reel of the free spins, while it turns and after it has stopped.</summary>
public sealed class Reel_VedozuFreeSpinWild(ReelMachine_DodiraDeVozevez reels, int reel_index)
{
    private const double SlideTime = 0.2;

    /// <summary>The rows of gooey wilds that have come with this spin, until their reel stops.</summary>
    private readonly HashSet<int> unseen = [];

    /// <summary>It holds a wild of an earlier spin.</summary>
    public bool EnableMoveSymbol => Wilds.Length > unseen.Count;

    private SymbolLayer Layer => reels.Layer;
    private C_SlotSpinData Round => reels.Fiesta.Result.spinInfo;
    private Reel_DodiraDeVozevez Reel => (Reel_DodiraDeVozevez)reels[reel_index].Reel;
    private Symbol_DodiraDeVozevez[] Wilds => [.. Layer.OnReel(reel_index).Cast<Symbol_DodiraDeVozevez>()];

    /// <summary>The wild of a row, also one that is not seen yet.</summary>
    public Symbol_DodiraDeVozevez? GetSymbolTrim(int row) => Array.Find(Wilds, wild => RowOf(wild) == row);

    public bool NewGooeyWildSymbol(int row) => unseen.Contains(row);

    /// <summary>The wild of this row does not land with the reel.</summary>
    public bool Covers(int row) => GetSymbolTrim(row) != null && !unseen.Contains(row);

    /// <summary>A spin begins: heat wilds leave with the reel, gooey ones come to rest and let a plain symbol go instead.</summary>
    public void SpinBeforeCheck()
    {
        if (reels.Fiesta.IsHeatChiliWild) ClearSymbol();
        foreach (var wild in Wilds)
        {
            Reel.ChangeSymbolTrim(RowOf(wild), Reel.AnyPlainSymbol());
            wild.HideWildStopEffect();
            wild.RefreshSpine();
        }
    }

    /// <summary>Hands every wild down into the reel.</summary>
    public void ClearSymbol()
    {
        foreach (var wild in Wilds)
        {
            Reel.FreeSpinWildChange(RowOf(wild), wild.WildMulti);
            Layer.Remove(wild);
        }
        unseen.Clear();
    }

    /// <summary>The kept wilds take the heights of the new column and slide to its top, as many as fit.</summary>
    public void RePositionSymbol()
    {
        var multipliers = Multipliers(Round);
        foreach (var (row, wild) in Wilds.Index())
        {
            if (row >= multipliers.Count)
            {
                Layer.Remove(wild);
                continue;
            }
            wild.WildMulti = multipliers[row];
            var moves = Math.Abs(wild.Y + row * reels.Layout.WindowHeight / multipliers.Count) > 0.5f;
            var slide = Layer.Move(wild, row, SlideTime, ofRows: multipliers.Count);
            if (moves) wild.ShowWildTrailEffect(slide);
        }
    }

    /// <summary>Adds the wilds of a spin that it does not hold yet; they are seen once the reel has brought them.</summary>
    public void AddGooeyWildSymbol(C_SlotSpinData spin)
    {
        foreach (var (row, id) in spin.GetReelTrim(reel_index).Index())
        {
            if (id != SYMBOL_WILD || GetSymbolTrim(row) != null) continue;
            Put(spin, row, SymbolLayer.Depth);
            unseen.Add(row);
        }
    }

    /// <summary>Adds a wild that will flare up.</summary>
    public void AddHeatWildSymbol(int row) => Put(Round, row, reels.Fiesta.Config.free_wild_depth + row);

    public void ShowHeatWildSymbol(int row) => GetSymbolTrim(row)?.Flare();

    /// <summary>The reel has stopped: the wilds stand in place of its own symbols.</summary>
    public void CoverReel()
    {
        foreach (var wild in Wilds)
        {
            Reel.GetSymbolTrim(RowOf(wild))?.Active = false;
            wild.SetDepth(SymbolLayer.Depth);
            if (unseen.Remove(RowOf(wild))) wild.ShowWildAppearEffect();
        }
    }

    private int RowOf(Symbol wild) => Layer.CellOf(wild).row;

    private List<int> Multipliers(C_SlotSpinData spin) =>
        spin.wildMultiTrim?[reel_index] ?? spin.GetReelTrim(reel_index).ConvertAll(_ => 1);

    private void Put(C_SlotSpinData spin, int row, int depth)
    {
        var multipliers = Multipliers(spin);
        var wild = (Symbol_DodiraDeVozevez)Layer.Lay(SYMBOL_WILD, new(reel_index, row), ofRows: multipliers.Count);
        wild.Active = false;
        wild.Held = true;
        wild.WildMulti = multipliers[row];
        wild.SetDepthAndDepthType(Symbol.TypeDepth.OVER_FRAME, depth);
    }
}
