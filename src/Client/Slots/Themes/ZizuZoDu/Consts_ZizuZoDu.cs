using static Client.Slots.Consts_Common;

namespace Client.Slots.ZizuZoDu;

/// <summary>What all classes of this machine share with its pictures, and no record changes.</summary>
public static class Consts_ZizuZoDu
{
    /// <summary>Ids run from the low symbols to the high ones; then comes the book, which is scatter and wild at once.</summary>
    public const int SYMBOL_LOW_END = 4, SYMBOL_HIGH_START = 7, SYMBOL_HIGH_END = 8, SCATERANDWILD = 9;

    public const string WildSymbolWinName = "win_wild", ScatterSymbolWinName = "win_scatter";

    /// <summary>The folder of its pictures and figures.</summary>
    public const string Art = "slots/ZizuZoDu/";

    /// <summary>By id: the clip in which a page of the book shows a symbol that can expand.</summary>
    public static IReadOnlyList<string> symbolAniIds { get; } = ["10", "J", "Q", "K", "A", "M2", "M1", "H2", "H1"];

    public static bool IsHighSymbol(int id) => id is >= SYMBOL_HIGH_START and <= SYMBOL_HIGH_END;

    /// <summary>The clip with which a symbol, or each half of a split one, plays a motion.</summary>
    public static string ClipOf(int id, string motion, bool half = false)
    {
        var clip = (id, motion) switch
        {
            ( <= SYMBOL_LOW_END, MOTION_WIN or MOTION_STOP) => KnownName.Of($"0{id + 1}_{motion}"),
            (SCATERANDWILD, MOTION_WIN) => WildSymbolWinName,
            _ => motion,
        };
        return half ? KnownName.Of($"{clip}_s") : clip;
    }
}
