namespace Shared;

/// <summary>What this machine's code must know of its record and its rounds.</summary>
public static class Consts_Prosper88
{
    public const int SYMBOL_WILD = 11, SYMBOL_SCATTER = 12, BONUS_SCATTER_COUNT = 3;

    public const string CURRENT_BET_X = S_SlotSpinData.CURRENT_BET_X;

    /// <summary>The folder of its pictures and figures.</summary>
    public const string Art = "slots/Prosper88/";
}

/// <summary>The kinds of free spins: none, royal, super royal.</summary>
public enum ETYPE_FREESPIN { NONE, FREE, FREE_EXTRA }
