using static Shared.Consts_Poseidon;

namespace Client.Slots.Poseidon;

/// <content>The mega wilds that turn with the strip: those that only pass, and those of its result.</content>
public sealed partial class Reel_Poseidon
{
    private readonly List<Symbol_Poseidon_MegaWild> megaWilds = [], listMegaWildResultSymbols = [];

    /// <summary>All that are on the strip now.</summary>
    public IReadOnlyList<Symbol_Poseidon_MegaWild> MegaWilds => megaWilds;

    /// <summary>Those of the window that the reel shows or is about to show.</summary>
    public IReadOnlyList<Symbol_Poseidon_MegaWild> ResultMegaWilds => listMegaWildResultSymbols;

    public void LightMegaWilds()
    {
        foreach (var wild in megaWilds) wild.Light();
    }

    private bool CoversTopRow => listMegaWildResultSymbols is [.., { WildType: MEGA_WILD_TYPE.ALL or MEGA_WILD_TYPE.UP }];

    private float MegaWildHeight => ReelSymbolTrimCount * itemHeight;

    /// <summary>The last result's mega wilds are seen again, and leave with the strip.</summary>
    public void ReleaseResult()
    {
        foreach (var wild in listMegaWildResultSymbols)
        {
            wild.RefreshSpine();
            wild.OnOff(true);
        }
        listMegaWildResultSymbols.Clear();
    }

    /// <summary>Where a mega wild passes the window of the turning reel; none while it is out of sight.</summary>
    public float? GetViewMegaWildPos(int place)
    {
        var top = Y + megaWilds[place].Y;
        return isMoveReel && top > -Layout.WindowHeight && top < MegaWildHeight - itemHeight / 2 ? top : null;
    }

    public override void ResetReelPosition()
    {
        var before = list_symbol is [var first, ..] ? first.Y : 0;
        base.ResetReelPosition();
        foreach (var wild in megaWilds) wild.Y += list_symbol[0].Y - before;
    }

    /// <summary>Stands a mega wild on the cell with this upper edge.</summary>
    private Symbol_Poseidon_MegaWild CreateMegaWildDummy(float lowestCell)
    {
        var wild = (Symbol_Poseidon_MegaWild)Take(MEGA_WILD, lowestCell + MegaWildHeight - itemHeight, MegaWildHeight)!;
        wild.Rushing = false;
        wild.SetDepthAndDepthType(Symbol.TypeDepth.UNDER_FRAME, SymbolLayer.Depth - 1);
        if (IsExptecdDirection) wild.DimmedExtra();
        megaWilds.Add(wild);
        return wild;
    }

    private void CreateResultSymbolMegaWild()
    {
        var column = Result.spinInfo.GetReelTrim(reel_index);
        if (!IsMegaWildReel(reel_index) || reels.IsFreeSpin && machine.Sticky.IsTrimAllSaveWild(reel_index, column)) return;
        SMegaWild.GetListMegaWild(column).ForEach(AddMegaWildResultSymbol);
    }

    private void PreReelSettingBaseMega()
    {
        var column = Seen.Select(symbol => symbol.symbol_id).ToList();
        if (LastColumn != null) SMegaWild.GetListMegaWild(column).ForEach(AddMegaWildResultSymbol);
        else if (column.IndexOf(WILD) is >= 0 and var row) AddMegaWildResultSymbol(new(MEGA_WILD_TYPE.UP, column.Count - 1 - row));
    }

    private void AddMegaWildResultSymbol(SMegaWild place)
    {
        var wild = CreateMegaWildDummy(GetSymbolTrim(0)!.Y - (place.TopRow + ReelSymbolTrimCount - 1) * itemHeight);
        wild.WildType = place.type;
        listMegaWildResultSymbols.Add(wild);
    }

    private void RecycleMegaWilds()
    {
        while (megaWilds is [var lowest, ..] && Y + lowest.Y < -Layout.WindowHeight - itemHeight) ReleaseMegaWild(lowest);
    }

    private void ReleaseMegaWilds(Predicate<Symbol_Poseidon_MegaWild> goes) => megaWilds.FindAll(goes).ForEach(ReleaseMegaWild);

    private void ReleaseMegaWild(Symbol_Poseidon_MegaWild wild)
    {
        megaWilds.Remove(wild);
        listMegaWildResultSymbols.Remove(wild);
        Release(wild);
    }
}
