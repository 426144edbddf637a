namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>The machine's special symbols. The server knows no golden wild: it is how the client shows some of its wilds.</summary>
public static class Consts_ZazoruzuRovovizAvEV
{
    public const int SYMBOL_WILD = 9, SYMBOL_SCATTER = 10, SYMBOL_WILD_GOLDEN = 11;
    public const int FREESPIN_BONUS_SCATTER_COUNT = 3;

    public static bool IsWild(int symbolId) => symbolId is SYMBOL_WILD or SYMBOL_WILD_GOLDEN;

    /// <summary>Wilds can be golden on all reels but the first and the last.</summary>
    public static bool IsGoldenReel(int reelIndex) => reelIndex is >= 1 and <= 3;
}
