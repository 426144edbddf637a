namespace Shared;

/// <summary>A machine of the slot lobby.</summary>
/// <param name="Id">The name that servers, textures and saved bets know it by.</param>
/// <param name="Theme">The theme that plays it.</param>
/// <param name="Badge">"NEW", "HOT" or "NONE"; "CMS", coming soon, until server and client can both play it.</param>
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
        new("zazoruzu_rovoviz_av_ev", "ZazoruzuRovovizAvEV", "CMS"),
        new("dodira_de_vozevez_gooey", "DodiraDeVozevez", "CMS"),
        new("dodira_de_vozevez_heat", "DodiraDeVozevez", "CMS"),
        new("dovu_zade_zuzodev", "RizAvovir", "CMS"),
        new("dadivar_uvivi", "DadivarUvivi", "CMS"),
        new("zedoz", "Zarar", "CMS"),
        new("zoviv_ov_idirozid", "RedarivoRezudev", "CMS"),
        new("rada_vi_dida", "Varedud", "CMS"),
        new("wonderland_story", "WonderlandStory", "CMS"),
        new("poseidon", "Poseidon", "CMS"),
        new("zizu_zo_du", "ZizuZoDu", "CMS"),
        new("jade", "Jade", "CMS"),
        new("prosper_88", "Prosper88", "CMS"),
    ];

    /// <summary>The machine of this id, or null.</summary>
    public static SlotEntry? Find(string? id) => Array.Find(Machines, machine => machine.Id == id);
}
