namespace Client.Slots.Prosper88;

/// <summary>What this machine's code must know of its record and its rounds.</summary>
public static class Consts_Prosper88
{
    public const int SYMBOL_WILD = 11, SYMBOL_SCATTER = 12, BONUS_SCATTER_COUNT = 3;

    /// <summary>Where the gathered multiplier of royal and of super royal free spins stops.</summary>
    public const int MAX88 = 88, MAX888 = 888;

    /// <summary>The option of a spin that tells the gathered multiplier after it.</summary>
    public const string CURRENT_BET_X = "CURRENT_BET_X";

    /// <summary>The folder of its pictures and figures.</summary>
    public const string Art = "slots/Prosper88/";
}

/// <summary>The kinds of free spins: none, royal, super royal.</summary>
public enum ETYPE_FREESPIN { NONE, FREE, FREE_EXTRA }
