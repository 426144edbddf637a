using Client.Net;

namespace Client.Lobby.Girls;

/// <summary>The girl's season costumes: those the player has, then those on sale.</summary>
public sealed class UIDatingSpecialInventory : UICostumeInventory
{
    public UIDatingSpecialInventory()
    {
        Name = "UIDatingSpecialInventory";
        tf_msg.Text = LocalizingManager.GetStr("costume_get_info");
    }

    /// <summary>A girl's season costumes that are owned or on sale.</summary>
    public static List<DatingInfoData> GetList(string id_girl) =>
        [.. CostumeItemManager.GetInstance().GetRowDatas(id_girl)
            .Where(row => row.SPECIAL == "Y" && (IsOwned(row.ID) || IsPriced(row.ID)))
            .OrderBy(row => !IsOwned(row.ID)).Select(row => new DatingInfoData(id_girl, row.ID))];

    /// <summary>The last product of the girls' shop that brings a costume; empty without one.</summary>
    public static string FindProduct(string id_costume) =>
        Products.LastOrDefault(product => Costumes(product.Value).Contains(id_costume)).Key ?? "";

    protected override List<DatingInfoData> GetList() => GetList(Girl);

    protected override int FirstIndex(List<DatingInfoData> costumes) => IndexOfWorn(costumes);

    protected override void OnChange() => Open();

    protected override string ProductOf(DatingInfoData costume) => FindProduct(costume.id_costume);

    protected override void Display(DatingInfoData costume)
    {
        bool owned = IsOwned(costume.id_costume), girl = WebServerData.GetInstance().girlCharData.IsGirlChar(costume.id_girl);
        tf_info.Text = LocalizingManager.GetStr(owned && !girl ? "season_costume_expiration_info" : "sp_costume_guide_c");
        ShowButtons(owned ? [btn_fillView, btn_select] : [btn_shop]);
        btn_fillView.Enabled = girl;
        if (!girl) Enable(btn_select, false);
    }

    // The price of a product is that of the last costume which it names.
    private static bool IsPriced(string id_costume)
    {
        var sellers = Products.Values.Where(product => Costumes(product).LastOrDefault() == id_costume).ToList();
        return sellers.Count > 0 && sellers.TrueForAll(product => product.price?.Split(':').Length == 2);
    }

    private static IEnumerable<string> Costumes(P_Product product) => (product.opts?.GetValueOrDefault(ProductOption.PRODUCT) ?? "").Split(',')
        .Select(entry => entry.Split(':')).Where(entry => entry is ["COSTUME", _, ..]).Select(entry => entry[1]);

    private static bool IsOwned(string id_costume) => WebServerData.GetInstance().costumeData.IsCostumeData(id_costume);
}
