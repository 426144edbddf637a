namespace Shared;

/// <summary>A machine of the slot lobby.</summary>
/// <param name="Id">The name that servers, textures and saved bets know it by.</param>
/// <param name="Theme">The theme that plays it.</param>
public sealed record SlotEntry(string Id, string Theme)
{
    /// <summary>The scene in which it is played.</summary>
    public string Scene => $"slotmachine/{Id}";
}

/// <summary>All tiles of the lobby, in their order. One without a record is coming soon.</summary>
public static class SlotCatalogue
{
    public static readonly SlotEntry[] Machines =
    [
        new("prairie_wolf", "PrairieWolf"),
        new("vevud_odor_izo", "Zovo"),
        new("zazoruzu_rovoviz_av_ev", "ZazoruzuRovovizAvEV"),
        new("dodira_de_vozevez_gooey", "DodiraDeVozevez"),
        new("dodira_de_vozevez_heat", "DodiraDeVozevez"),
        new("dovu_zade_zuzodev", "RizAvovir"),
        new("dadivar_uvivi", "DadivarUvivi"),
        new("zedoz", "Zarar"),
        new("zoviv_ov_idirozid", "RedarivoRezudev"),
        new("rada_vi_dida", "Varedud"),
        new("wonderland_story", "WonderlandStory"),
        new("poseidon", "Poseidon"),
        new("zizu_zo_du", "ZizuZoDu"),
        new("jade", "Jade"),
        new("prosper_88", "Prosper88"),
    ];

    /// <summary>The machine of this id, or null.</summary>
    public static SlotEntry? Find(string? id) => Array.Find(Machines, machine => machine.Id == id);
}
