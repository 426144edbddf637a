using static Shared.Consts_Poseidon;

namespace Client.Slots.Poseidon;

/// <summary>Which part of the window a mega wild covers.</summary>
public enum MEGA_WILD_TYPE { UP, DOWN, ALL, NONE }

/// <summary>Where a mega wild stands: whole, or shifted up or down by some rows.</summary>
public readonly record struct SMegaWild(MEGA_WILD_TYPE type, int wildRow)
{
    /// <summary>The row of its topmost cell; it may lie above the window.</summary>
    public int TopRow => type == MEGA_WILD_TYPE.DOWN ? wildRow : -wildRow;

    /// <summary>The mega wilds of a visible column, given from the top: one for each run of wilds that touches an end.</summary>
    public static List<SMegaWild> GetListMegaWild(IReadOnlyList<int> column)
    {
        if (IsAllWild(column)) return [new(MEGA_WILD_TYPE.ALL, 0)];
        int above = column.TakeWhile(id => id == WILD).Count(), below = column.Reverse().TakeWhile(id => id == WILD).Count();
        List<SMegaWild> found = [];
        if (below > 0) found.Add(new(MEGA_WILD_TYPE.DOWN, column.Count - below));
        if (above > 0) found.Add(new(MEGA_WILD_TYPE.UP, column.Count - above));
        return found;
    }
}
