using Client.Net;

namespace Client.Ui;

/// <summary>The pictures by which a player is known, in the lobby and at a table.</summary>
public static class Portraits
{
    /// <summary>
    /// The round portrait of a girl in a costume; without a costume, or with one that this game doesn't know, the first girl's.
    /// </summary>
    public static string OfCostume(string? id_costume) =>
        "costume/round/" + (CostumeItemManager.GetInstance().GetRowData(id_costume ?? "")?.ID ?? GirlCharInfoData.DEFAULT_COSTUME);

    /// <summary>The medal of a membership plan; empty for who has none.</summary>
    public static string OfPlan(string? grade) => grade switch
    {
        nameof(MEMBERSHIP_GRADE.GOLD) => "popup/member-gold",
        nameof(MEMBERSHIP_GRADE.PREMIUM) => "popup/member-violet",
        _ => "",
    };
}
