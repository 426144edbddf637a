using static Shared.Consts_DadivarUvivi;

namespace Client.Slots.DadivarUvivi;

/// <summary>What a free spin means for the bonus column.</summary>
/// <param name="isWinSymbol">A line or the scatters pay.</param>
/// <param name="totalWin">The win with its multiplier.</param>
/// <param name="wildCount">The columns that hold a wild.</param>
/// <param name="index_bonus">The row of the column's first symbol; −1 when it is empty.</param>
/// <param name="symbol_bonus">That symbol, or −1.</param>
/// <param name="wild">The multiplier of a bonus symbol, else 1.</param>
public readonly record struct BonusReelData(
    bool isWinSymbol, long totalWin, int wildCount, int index_bonus = -1, int symbol_bonus = -1, int wild = 1)
{
    private static readonly string[] Rises = [MOTION_DISAPPEAR, MOTION_TRIGGER1, MOTION_TRIGGER2, MOTION_TRIGGER3];

    /// <summary>A multiplier flies to the reward.</summary>
    public bool isTriggerAndMove => totalWin >= 1 && symbol_bonus == SYMBOL_BONUS;

    public string bubble_motion => isWinSymbol ? Rises[index_bonus + 1] : MOTION_NOPAY;

    /// <summary>The win before its multiplier.</summary>
    public long Reward => totalWin / wild;

    public static BonusReelData Of(C_SlotSpinData spin, int[] wildIds)
    {
        var column = spin.windowTrim[^1];
        int row = column.FindIndex(id => id != SYMBOL_EMPTY), symbol = row < 0 ? -1 : column[row];
        var wild = symbol == SYMBOL_BONUS ? Math.Max(1, spin.wildMultiTrim?[^1][row] ?? 1) : 1;
        var wildCount = spin.windowTrim.Count(ids => ids.Exists(id => wildIds.Contains(id)));
        return new(spin.listWinPayLineAll.Count > 0, spin.Data.totalWin, wildCount, row, symbol, wild);
    }
}
