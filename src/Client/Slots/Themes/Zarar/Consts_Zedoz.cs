namespace Client.Slots.Zarar;

/// <summary>The symbols of the jungle that do more than pay, and the jewels of its wild.</summary>
public static class Consts_Zedoz
{
    public const int SYMBOL_TIGER = 10, SYMBOL_WILD = 11, SYMBOL_SCATTER = 12;

    /// <summary>Only ways to look: on the reels every wild is <see cref="SYMBOL_WILD"/>.</summary>
    public const int SYMBOL_WILD_2 = 32, SYMBOL_WILD_3 = 23, SYMBOL_WILD_4 = 24, SYMBOL_WILD_5 = 25;

    /// <summary>The hum and the rush of jewels that turn before a multiplied win.</summary>
    public const string FocusSound = "EffectSymbolWildFreespinsFocus", WhooshSound = "EffectSymbolWildFreespinsFocusWhoosh";

    /// <summary>The wild with empty jaws.</summary>
    public const string Idol = "slots/Zarar/idol";

    /// <summary>For each look of the wild: its figure, and the still of its jewel that turns inside a cell.</summary>
    public static readonly IReadOnlyDictionary<int, (string Skin, string Still)> Looks = new Dictionary<int, (string, string)>
    {
        [SYMBOL_WILD] = Look("wild"),
        [SYMBOL_WILD_2] = Look("jewel/green"),
        [SYMBOL_WILD_3] = Look("jewel/yellow"),
        [SYMBOL_WILD_4] = Look("jewel/purple"),
        [SYMBOL_WILD_5] = Look("jewel/red"),
    };

    private static (string, string) Look(string name) => ($"slots/Zarar/{name}", $"slots/Zarar/{name}-still");
}
