using Client.Net;

namespace Client.Lobby.Shop;

/// <summary>The tab with the two membership plans.</summary>
public sealed class UIShopTabMembership : UIShopRows<ListItemMembership>
{
    private List<KeyValuePair<string, P_Product>> products = [];

    public UIShopTabMembership()
        : base(552) => Listen(WebServerData.GetInstance().membershipPlanData.OnChange, Init);

    public override Dictionary<string, P_Product> GetData() => Shop.membership;

    // A catalogue that lacks a price leaves the cards as they are.
    protected override int Gather()
    {
        if (Listed(GetData()) is { Count: >= 4 } listed) products = listed;
        return products.Count > 0 ? 2 : 0;
    }

    protected override ListItemMembership MakeRow() => new();

    // Of each plan the price in won comes first, then the one in rubies.
    protected override void OnInitializeItem(ListItemMembership row, int place) =>
        row.Init(MEMBERSHIP_GRADE.GOLD + place, products[2 * place + 1], products[2 * place]);
}
