namespace Client.Slots.Zarar;

/// <summary>The symbols of the jungle that do more than pay, and the jewels of its wild.</summary>
public static class Consts_Zedoz
{
    public const int SYMBOL_TIGER = 10, SYMBOL_WILD = 11, SYMBOL_SCATTER = 12;

    /// <summary>Only ways to look: on the reels every wild is <see cref="SYMBOL_WILD"/>.</summary>
    public const int SYMBOL_WILD_2 = 32, SYMBOL_WILD_3 = 23, SYMBOL_WILD_4 = 24, SYMBOL_WILD_5 = 25;

    /// <summary>The hum and the rush of jewels that turn before a multiplied win.</summary>
    public const string FocusSound = "EffectSymbolWildFreespinsFocus", WhooshSound = "EffectSymbolWildFreespinsFocusWhoosh";

    /// <summary>The figure of the wild with a jewel; the still of the same name turns inside its cell.</summary>
    public static string Skin(int id) => id switch
    {
        SYMBOL_WILD_2 => "slots/Zarar/jewel/green",
        SYMBOL_WILD_3 => "slots/Zarar/jewel/yellow",
        SYMBOL_WILD_4 => "slots/Zarar/jewel/purple",
        SYMBOL_WILD_5 => "slots/Zarar/jewel/red",
        _ => "slots/Zarar/wild",
    };

    /// <summary>The still of a jewel for the reel inside a cell.</summary>
    public static string Still(int id) => Skin(id) + "-still";
}
