using Client.Net;

namespace Client.Lobby.Shop;

/// <summary>The tab with the lucky boxes: one card a box, with its draws.</summary>
public sealed class UIShopTabLuckyBox : UIShopRows<ListItemLucky>
{
    // Which draws are counted, by the kind of box: one draw, ten, and a free one.
    private static readonly Dictionary<bool, (string One, string Ten, string Free)> Counters = new()
    {
        [true] = ("luckbox_n1", "luckbox_n11", "luckbox_nn"),
        [false] = ("luckbox_p1", "luckbox_p11", "luckbox_pn"),
    };

    private readonly UIShopLuckyBoxResult uiLuckyboxResult;
    private List<(string Name, Dictionary<string, P_Product> Products)> groups = [];

    public UIShopTabLuckyBox(UIShopLuckyBoxResult result)
        : base(552)
    {
        uiLuckyboxResult = result;
        Listen(WebServerData.GetInstance().membershipPlanData.OnChange, Init);
    }

    public override Dictionary<string, P_Product> GetData() => Shop.luckybox;

    /// <summary>Products by their box, named before a key's only "_". Hidden ones are left out, unless a box has no others.</summary>
    public static List<(string Name, Dictionary<string, P_Product> Products)> Boxes(Dictionary<string, P_Product> catalogue)
    {
        var hidden = catalogue.Where(product => product.Value.order < 0).Select(product => product.Key).ToList();
        var groups = new List<(string Name, Dictionary<string, P_Product> Products)>();
        foreach (var (key, product) in catalogue)
        {
            if (key.Split('_') is not [var name, _]) continue;
            var place = groups.FindIndex(group => group.Name == name);
            if (place < 0)
            {
                place = groups.Count;
                groups = [.. groups, (name, [])];
            }
            groups[place].Products[key] = product;
        }
        foreach (var (name, products) in groups)
        {
            var gone = hidden.FindAll(key => key.Contains(name));
            if (gone.Count == products.Count) continue;
            foreach (var key in gone) products.Remove(key);
        }
        return groups;
    }

    /// <summary>Buys a draw and opens it.</summary>
    public void PurchaseLuckyItem(string key, P_Product product) => uiLuckyboxResult.Draw(key, product, PurchaseLuckyItem, reply =>
    {
        uiLuckyboxResult.Init(reply.resultData, GetShopData(key));
        Count(reply.productId ?? "", reply.resultData!.Count);
    });

    protected override int Gather() => (groups = Boxes(GetData())).Count;

    protected override ListItemLucky MakeRow() => new(this);

    protected override void OnInitializeItem(ListItemLucky row, int place) => row.Init(groups[place].Name, groups[place].Products);

    // The draws of the same box that cost something.
    private static Dictionary<string, P_Product> GetShopData(string key)
    {
        var group = key.Split('_')[0];
        return Shop.luckybox.Where(product => product.Key.Contains(group) && !product.Key.Contains("FREE")).ToDictionary();
    }

    private static void Count(string product, int results)
    {
        var (one, ten, free) = Counters[product.Contains("NORMAL")];
        LogManager.GetInstance().LogCount(product.Contains("FREE") ? free : results < 10 ? one : ten);
    }
}
