using static Client.Slots.DodiraDeVozevez.Consts_DodiraDeVozevez;

namespace Client.Slots.DodiraDeVozevez;

/// <summary>The wilds that lie over one reel of the free spins, while it turns and after it has stopped.</summary>
public sealed class Reel_VedozuFreeSpinWild(DodiraDeVozevezSlot fiesta, Reel_DodiraDeVozevez reel) : SlotPart(fiesta)
{
    private const double SlideTime = 0.2;

    private readonly SortedList<int, Symbol_DodiraDeVozevez> dic_wild_symbol = [];

    /// <summary>The rows of gooey wilds that have come with this spin, until their reel stops.</summary>
    private readonly HashSet<int> unseen = [];

    /// <summary>From the top.</summary>
    public IList<Symbol_DodiraDeVozevez> Wilds => dic_wild_symbol.Values;

    /// <summary>It holds a wild of an earlier spin.</summary>
    public bool EnableMoveSymbol => dic_wild_symbol.Count > unseen.Count;

    public Symbol_DodiraDeVozevez? GetSymbolTrim(int row) => dic_wild_symbol.GetValueOrDefault(row);

    public bool NewGooeyWildSymbol(int row) => unseen.Contains(row);

    /// <summary>The wild of this row does not land with the reel.</summary>
    public bool Covers(int row) => dic_wild_symbol.ContainsKey(row) && !unseen.Contains(row);

    /// <summary>A spin begins: gooey wilds come to rest, heat wilds leave with the reel.</summary>
    public void SpinBeforeCheck()
    {
        if (fiesta.IsHeatChiliWild) ClearSymbol();
        foreach (var wild in Wilds)
        {
            wild.HideWildStopEffect();
            wild.RefreshSpine();
        }
    }

    /// <summary>Hands every wild down into the reel.</summary>
    public void ClearSymbol()
    {
        foreach (var (row, wild) in dic_wild_symbol)
        {
            reel.FreeSpinWildChange(row, wild.WildMulti);
            Release(wild);
        }
        dic_wild_symbol.Clear();
        unseen.Clear();
    }

    /// <summary>The kept wilds take the heights of the new column and slide to its top, as many as fit.</summary>
    public void RePositionSymbol()
    {
        var (kept, multipliers) = (Wilds.ToArray(), Multipliers(Result.spinInfo));
        dic_wild_symbol.Clear();
        foreach (var (row, wild) in kept.Index())
        {
            if (row >= multipliers.Count)
            {
                Release(wild);
                continue;
            }
            dic_wild_symbol[row] = wild;
            wild.SetSymbolInfo(multipliers.Count, multipliers[row]);
            if (wild.Y != -wild.Pitch * row) wild.SlideTo(-wild.Pitch * row, SlideTime);
        }
    }

    /// <summary>Adds the wilds of a spin that it does not hold yet; they are seen once the reel has brought them.</summary>
    public void AddGooeyWildSymbol(C_SlotSpinData spin)
    {
        foreach (var (row, id) in spin.GetReelTrim(reel.reel_index).Index())
        {
            if (id != SYMBOL_WILD || dic_wild_symbol.ContainsKey(row)) continue;
            Put(spin, row, 0);
            unseen.Add(row);
        }
    }

    /// <summary>Adds a wild that will flare up.</summary>
    public void AddHeatWildSymbol(int row) => Put(Result.spinInfo, row, fiesta.Config.free_wild_depth);

    public void ShowHeatWildSymbol(int row)
    {
        if (GetSymbolTrim(row) is not { } wild) return;
        wild.Active = true;
        wild.Flare();
    }

    /// <summary>The reel has stopped: the wilds stand in place of its own symbols.</summary>
    public void CoverReel()
    {
        foreach (var (row, wild) in dic_wild_symbol)
        {
            reel.GetSymbolTrim(row)?.Active = false;
            wild.SetDepth(row);
            if (!unseen.Remove(row)) continue;
            wild.Active = true;
            wild.ShowWildAppearEffect();
        }
    }

    private List<int> Multipliers(C_SlotSpinData spin) =>
        spin.wildMultiTrim?[reel.reel_index] ?? spin.GetReelTrim(reel.reel_index).ConvertAll(_ => 1);

    private void Put(C_SlotSpinData spin, int row, int depth)
    {
        var wild = dic_wild_symbol[row] = Add((Symbol_DodiraDeVozevez)Machine.Symbols.GetSymbolOff(SYMBOL_WILD)!);
        var multipliers = Multipliers(spin);
        wild.SetSymbolInfo(multipliers.Count, multipliers[row]);
        (wild.Position, wild.Rushing, wild.Held) = (new(0, -wild.Pitch * row), false, true);
        wild.SetDepthAndDepthType(Symbol.TypeDepth.OVER_FRAME, depth + row);
        wild.Light();
    }

    private void Release(Symbol wild)
    {
        wild.ResetAnimation();
        Machine.Symbols.ReleaseSymbol(wild);
    }
}
