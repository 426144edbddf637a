namespace Shared;

/// <summary>The ids that the fiesta's code knows by name.</summary>
public static class Consts_DodiraDeVozevez
{
    public const int SYMBOL_MIDDLE_5 = 5, SYMBOL_MIDDLE_6 = 6, SYMBOL_HIGH_10 = 10, SYMBOL_WILD = 11, SYMBOL_SCATTER = 12;

    public const string GOOEY_GAMEID = "dodira_de_vozevez_gooey", HEAT_GAMEID = "dodira_de_vozevez_heat";

    /// <summary>The clip with which a gooey wild arrives in its new row.</summary>
    public const string MOTION_STOP2 = "stop2";
}
