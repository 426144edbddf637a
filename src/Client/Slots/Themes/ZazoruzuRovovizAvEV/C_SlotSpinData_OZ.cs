using static Client.Slots.ZazoruzuRovovizAvEV.Consts_ZazoruzuRovovizAvEV;

namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>A spin of nine rows. The reels hold the middle five; the two at each end only tell where a gold band reaches in.</summary>
public sealed class C_SlotSpinData_OZ(S_SlotSpinData data, int hidden) : C_SlotSpinData(data, hidden, SYMBOL_SCATTER)
{
    /// <summary>The two ids above a reel's column, the farther one first; none for a reel that does not exist.</summary>
    public int[]? GetWindowUpSymbolIdByReel(int reelIndex) => Data.window?.ElementAtOrDefault(reelIndex)?[..GoldBand.Reach];

    /// <summary>The two below it, the nearer one first.</summary>
    public int[]? GetWindowDownSymbolIdByReel(int reelIndex) => Data.window?.ElementAtOrDefault(reelIndex)?[^GoldBand.Reach..];
}
