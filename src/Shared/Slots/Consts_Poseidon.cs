namespace Shared;

/// <summary>The ids and places that this machine's code must know.</summary>
public static class Consts_Poseidon
{
    public const int H1 = 0, H2 = 1, WILD = 8, BONUS = 9, POWER = 10, MEGA_WILD = 20;

    /// <summary>The visible rows of a reel, and so the cells of a mega wild.</summary>
    public const int ReelSymbolTrimCount = 5;

    public static int[] MegaWildReels { get; } = [1, 3];

    public static bool IsMegaWildReel(int reelIndex) => reelIndex is 1 or 3;

    public static bool IsAllWild(IEnumerable<int> listTrim) => listTrim.All(id => id == WILD);
}
