using System.Numerics;

namespace Client;

/// <summary>The tab with the lucky boxes: one card a box, with its draws.</summary>
public sealed class UIShopTabLuckyBox : UIShopBase
{
    private const float Step = 552;

    // Which draws are counted, by the kind of box: one draw, ten, and a free one.
    private static readonly Dictionary<bool, (string One, string Ten, string Free)> Counters = new() { [true] = ("luckbox_n1", "luckbox_n11", "luckbox_nn"), [false] = ("luckbox_p1", "luckbox_p11", "luckbox_pn") };

    private readonly UIShopLuckyBoxResult uiLuckyboxResult;
    private List<(string Name, Dictionary<string, P_Product> Products)> groups = [];
    private RowList<ListItemLucky>? list;

    public UIShopTabLuckyBox(UIShopLuckyBoxResult result)
    {
        uiLuckyboxResult = result;
        Listen(WebServerData.GetInstance().membershipPlanData.OnChange, Init);
    }

    public override void Init()
    {
        if (list == null) return;
        groups = Boxes(Shop.luckybox);
        list.Active = groups.Count > 0;
        list.Count = groups.Count;
        list.X = Math.Max(0, (Size.X - groups.Count * Step) / 2);
    }

    public override void Fit(Vector2 room)
    {
        base.Fit(room);
        list?.Destroy();
        list = Add(new RowList<ListItemLucky>(Step, () => new ListItemLucky(PurchaseLuckyItem), (row, place) => row.Init(groups[place].Name, groups[place].Products), horizontal: true) { Name = "data", Size = room });
        if (OnStage) Init();
    }

    /// <summary>Products by their box: the part of the key before its only "_". Hidden ones are left out, unless a box has no others.</summary>
    public static List<(string Name, Dictionary<string, P_Product> Products)> Boxes(Dictionary<string, P_Product> catalogue)
    {
        var hidden = catalogue.Where(product => product.Value.order < 0).Select(product => product.Key).ToList();
        var groups = new List<(string Name, Dictionary<string, P_Product> Products)>();
        foreach (var (key, product) in catalogue)
        {
            if (key.Split('_') is not [var name, _]) continue;
            int place = groups.FindIndex(group => group.Name == name);
            if (place < 0) (place, groups) = (groups.Count, [.. groups, (name, [])]);
            groups[place].Products[key] = product;
        }
        foreach (var (name, products) in groups)
        {
            var gone = hidden.FindAll(key => key.Contains(name));
            if (gone.Count == products.Count) continue;
            foreach (string key in gone) products.Remove(key);
        }
        return groups;
    }

    /// <summary>Buys a draw and opens it.</summary>
    public void PurchaseLuckyItem(string key, P_Product product) => Draw(key, product, uiLuckyboxResult, PurchaseLuckyItem, reply =>
    {
        uiLuckyboxResult.Init(reply.resultData, GetShopData(key));
        Count(reply.productId ?? "", reply.resultData!.Count);
    });

    /// <summary>Buys what the result view opens; the view stays as it is until the reply brings something.</summary>
    internal static void Draw(string key, P_Product product, UIShopLuckyBoxResult view, Action<string, P_Product> again, Action<ToC_PURCHASE_PRODUCT> show)
    {
        var session = WebServerManager.GetInstance();
        if (!session.CheckAssets(product.price, true, ProductPopupManager.GoRubyShop)) return;
        var wallet = WebServerData.GetInstance().playerData;
        wallet.ShowAfterChipCoin();
        wallet.BackUpChipCoin();
        if (session.PurchaseProduct(key, product, true, true, false) is not { } request) return;
        request.OnComplete += reply =>
        {
            if (reply.resultData is not { Count: > 0 }) return;
            wallet.ShowBeforeChipCoin();
            view.onBuy = again;
            view.Active = true;
            show(reply);
        };
    }

    // The draws of the same box that cost something.
    private static Dictionary<string, P_Product> GetShopData(string key)
    {
        string group = key.Split('_')[0];
        return Shop.luckybox.Where(product => product.Key.Contains(group) && !product.Key.Contains("FREE")).ToDictionary();
    }

    private static void Count(string product, int results)
    {
        var (one, ten, free) = Counters[product.Contains("NORMAL")];
        LogManager.GetInstance().LogCount(product.Contains("FREE") ? free : results < 10 ? one : ten);
    }
}
