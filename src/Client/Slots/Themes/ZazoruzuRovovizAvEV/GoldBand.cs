using static Client.Slots.ZazoruzuRovovizAvEV.BG_TYPE;
using static Client.Slots.ZazoruzuRovovizAvEV.Consts_ZazoruzuRovovizAvEV;

namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>The pieces of a gold band: its upper end, its middle, its lower end, and both ends in one cell.</summary>
public enum BG_TYPE { NONE, UP, MIDDLE, DOWN, SINGLE }

/// <summary>The gold behind the symbols of one reel: it runs two cells up and down from every golden wild.</summary>
public sealed class GoldBand(Reel_Base reel) : Node("GoldWildBg")
{
    public const int Reach = 2;

    private const string Folder = "slots/ZazoruzuRovovizAvEV/";

    public static readonly IReadOnlyDictionary<BG_TYPE, string> Pictures = new Dictionary<BG_TYPE, string>
    {
        [UP] = Folder + "band-up",
        [MIDDLE] = Folder + "band-middle",
        [DOWN] = Folder + "band-down",
        [SINGLE] = Folder + "band-single",
    };

    private readonly List<Sprite> pieces = [];

    /// <summary>The piece of a symbol that enters a turning reel, by where wilds are: it, the two below, the two that come next.</summary>
    public static BG_TYPE Entering(bool own, bool below, bool twoBelow, bool next, bool nextButOne) =>
        own ? MIDDLE
        : below ? !next && nextButOne ? DOWN : MIDDLE
        : twoBelow ? UP
        : next ? MIDDLE
        : nextButOne ? DOWN
        : NONE;

    /// <summary>The pieces of a column of which nothing beyond its ends is known; ids from the top.</summary>
    public static BG_TYPE[] Resting(IReadOnlyList<int> column)
    {
        var types = new BG_TYPE[column.Count];
        for (var row = 0; row < types.Length; row++)
            if (column.Where((id, other) => IsWild(id) && Math.Abs(other - row) <= Reach).Any()) types[row] = MIDDLE;
        for (var row = 1; row < types.Length - 1; row++)
            if (types[row] != NONE && !IsWild(column[row]))
                types[row] = types[row + 1] == NONE ? DOWN : types[row - 1] == NONE ? UP : MIDDLE;
        return types;
    }

    /// <summary>The pieces of a column that lands, with the two ids above it and the two below; all from the top.</summary>
    public static BG_TYPE[] Landing(int[] above, IReadOnlyList<int> column, int[] below)
    {
        BG_TYPE[] types = [.. column.Select(id => IsWild(id) ? MIDDLE : NONE)];
        int[] wilds = [.. above.Concat(column).Index().Where(cell => IsWild(cell.Item)).Select(cell => cell.Index - Reach)];
        foreach (var row in wilds)
        {
            Mark(row + 1, MIDDLE);
            Mark(row + 2, DOWN);
        }
        foreach (var row in Enumerable.Reverse(wilds))
        {
            Mark(row - 2, UP);
            Mark(row - 1, MIDDLE);
        }
        // A band from below only fills what is still open.
        foreach (var (depth, _) in below.Index().Where(cell => IsWild(cell.Item)))
            for (int row = types.Length + depth - Reach, first = row; row < types.Length; row++)
                if (types[row] == NONE) types[row] = row == first ? UP : MIDDLE;
        return types;

        void Mark(int row, BG_TYPE type)
        {
            if (row >= 0 && row < types.Length && !IsWild(column[row])) types[row] = type;
        }
    }

    protected override void OnLateFrame()
    {
        var shown = 0;
        for (var row = 0; row < reel.Symbols.Count; row++)
        {
            if (reel.Symbols[row] is not Symbol_ZazoruzuRovovizAvEV { GoldBG: not NONE } symbol) continue;
            if (shown == pieces.Count) pieces.Add(Add(new Sprite(Pictures[symbol.GoldBG])));
            var piece = pieces[shown++];
            piece.Picture = Pictures[symbol.GoldBG];
            piece.Y = symbol.Y - symbol.Pitch / 2;
            piece.Active = true;
        }
        while (shown < pieces.Count) pieces[shown++].Active = false;
    }
}
