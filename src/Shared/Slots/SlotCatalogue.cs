namespace Shared;

/// <summary>A machine of the slot lobby.</summary>
/// <param name="Id">The name that servers, textures and saved bets know it by.</param>
/// <param name="Theme">The theme that plays it.</param>
/// <param name="Badge">"NEW", "HOT" or "NONE".</param>
public sealed record SlotEntry(string Id, string Theme, string Badge)
{
    /// <summary>The scene in which it is played.</summary>
    public string Scene => $"slotmachine/{Id}";
}

/// <summary>All machines, in the order of the lobby.</summary>
public static class SlotCatalogue
{
    public static readonly SlotEntry[] Machines =
    [
        new("prairie_wolf", "PrairieWolf", "HOT"),
        new("vevud_odor_izo", "Zovo", "NEW"),
        new("zazoruzu_rovoviz_av_ev", "ZazoruzuRovovizAvEV", "NEW"),
        new("dodira_de_vozevez_gooey", "DodiraDeVozevez", "NEW"),
        new("dodira_de_vozevez_heat", "DodiraDeVozevez", "NEW"),
        new("dovu_zade_zuzodev", "RizAvovir", "NEW"),
        new("dadivar_uvivi", "DadivarUvivi", "NEW"),
        new("zedoz", "Zarar", "HOT"),
        new("zoviv_ov_idirozid", "RedarivoRezudev", "NEW"),
        new("rada_vi_dida", "Varedud", "NEW"),
        new("wonderland_story", "WonderlandStory", "NONE"),
        new("poseidon", "Poseidon", "NONE"),
        new("zizu_zo_du", "ZizuZoDu", "NONE"),
        new("jade", "Jade", "NONE"),
        new("prosper_88", "Prosper88", "NONE"),
    ];

    /// <summary>The machine of this id, or null.</summary>
    public static SlotEntry? Find(string? id) => Array.Find(Machines, machine => machine.Id == id);
}
