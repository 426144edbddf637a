using System.Globalization;

namespace Client.Net;

/// <summary>Looks girls up, and tells what each of them wears.</summary>
public sealed class GirlCharManager : cSingletonNative<GirlCharManager>
{
    /// <summary>A girl's row; an empty one for an unknown id.</summary>
    public TableRowGirl GetRowData(string id_girl) =>
        TableManager.GetInstance().TABLE_GIRL.Find(row => row.ID == id_girl) ?? new TableRowGirl();

    /// <summary>The number of a girl in the names of pictures: the second and the third have changed places there.</summary>
    public static int IdToIndex(string id_girl)
    {
        int.TryParse(id_girl.Length < 2 ? id_girl : id_girl[^2..], NumberStyles.None, CultureInfo.InvariantCulture, out var number);
        return number switch { 1 => 2, 2 => 1, _ => number };
    }

    /// <summary>The name of the moving picture of a costume, or nothing.</summary>
    public string GetSpineFildName(string id_costume) => CostumeItemManager.GetInstance().GetRowData(id_costume)?.SPINE ?? "";

    /// <summary>What a girl wears: the costume chosen for her, else her first one.</summary>
    public string GetCostume(string id_girl)
    {
        if (WebServerData.GetInstance().girlCharData.dic.TryGetValue(id_girl, out var girl) && !string.IsNullOrEmpty(girl.costume))
            return girl.costume;
        return CostumeItemManager.GetInstance().GetRowDatas(id_girl).FirstOrDefault()?.ID ?? "";
    }

    /// <summary>A costume, or without one what the girl wears at her first date.</summary>
    public string GetCostumeInGame(string id_girl, string id_costume) =>
        id_costume.Length > 0 ? id_costume : TableManager.GetInstance().TABLE_DATING.Find(row => row.GIRLCHAR == id_girl)?.COSTUME ?? "";

    public TableRowCostumeItem? GetTable_SpineName(string spineName) => CostumeItemManager.GetInstance().GetRowDatas_SpineName(spineName);
}
