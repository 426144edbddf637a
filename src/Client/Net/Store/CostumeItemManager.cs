namespace Client.Net;

/// <summary>Looks costumes up.</summary>
public sealed class CostumeItemManager : cSingletonNative<CostumeItemManager>
{
    private static List<TableRowCostumeItem> Rows => TableManager.GetInstance().TABLE_COSTUME_ITEM;

    public TableRowCostumeItem? GetRowData(string id_costume) => Rows.Find(row => row.ID == id_costume);

    public List<TableRowCostumeItem> GetRowDatas(string id_girl) => Rows.FindAll(row => row.GIRLCHAR == id_girl);

    /// <summary>Who wears a costume; the girl everyone has for an unknown one.</summary>
    public string GetGirl(string id_costume) => GetRowData(id_costume)?.GIRLCHAR ?? GirlCharInfoData.DEFAULT;

    public TableRowCostumeItem? GetRowDatas_SpineName(string spine) => Rows.Find(row => row.SPINE == spine);
}
