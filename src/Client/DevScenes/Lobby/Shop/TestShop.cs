/*
 * Runs the shop page on a catalogue read from a local table and changes it while the page is open.
 * Pair makes a row that adds and a row that removes for each kind of product; both edit the shop's
 * own dictionaries and then raise OnChange, which is how listeners learn of the edit. The other
 * rows show draw results and arrivals without buying.
 */
using System.Globalization;
using Client.Lobby.Shop;
using Client.Net;

namespace Client.DevScenes.Lobby.Shop;

/// <summary>The shop with a catalogue of its own: products come and go in every tab.</summary>
public sealed class TestShop : DevScene
{
    private readonly ShopData shop = WebServerData.GetInstance().shopDatas;

    public TestShop()
    {
        // The rows are grouped by category and then keyed by ID, so an ID may repeat between
        // categories but throws within one. The catalogue is loaded before the page is added.
        shop.Init(TableText.Read<TableRowProduct>(App.Current.Content.ReadText("tables/shop.json")).GroupBy(row => row.CATEGORY)
            .ToDictionary(category => category.Key, category => category.ToDictionary(row => row.ID, row => row.ToProduct())));
        AddScreen(new SceneShop { Name = Consts.SCENE_SHOP });
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        .. Pair(1, "recommendation", shop.recommendation, "prd{0}", "추천상품[{0}]"),
        .. Pair(3, "avatar", shop.avatar, "PAVT{0}", "아바타[{0}]"),
        .. Pair(5, "partner", shop.girlchar, "PGC{0}", "미녀[{0}]"),
        .. Pair(7, "card", shop.cardpack, "PCP{0}", "카드팩[{0}]"),
        .. Pair(9, "membership", shop.membership, "MEMBER[{0}]", "멤버십{0}"),
        new("btn_test11", "Sign in", () => DevSignIn.Run("5555")),
        new("grid/btn_testcase1", "One draw", () => Draw(1)),
        new("grid/btn_testcase2", "Ten draws", () => Draw(10)),
        new("btn_partner", "Bought: partner", () => PopArrival.Create("GIRLCHAR:GCR02*30")),
        new("btn_costume", "Bought: costume", () => PopArrival.Create("COSTUME:CTEGCR03S")),
        new("btn_plan", "Bought: plan", () => PopArrival.Create("MEMBERSHIP:PREMIUM*30")),
    ];

    /// <summary>
    /// One draw gives CHIP:1000000 alone; ten give CHIP:1000000 to CHIP:1000009, so each prize can
    /// be told from the next. The result view sits in the shop page and is switched on before it is
    /// filled.
    /// </summary>
    private void Draw(int picks)
    {
        var lucky = View.All<UIShopLuckyBoxResult>().First();
        lucky.Active = true;
        lucky.Init([.. Enumerable.Range(0, picks).Select(i => $"CHIP:100000{i}")], new()
        {
            ["NORMAL_01"] = new() { price = "RUBY:1", type = "LUCKYBOX" },
            ["NORMAL_011"] = new() { price = "RUBY:10", type = "LUCKYBOX" },
        });
    }

    private IEnumerable<DevRow> Pair(int number, string what, Dictionary<string, P_Product> products, string id, string name) =>
    [
        new($"btn_test{number}", $"More: {what}", () => AddTo(products, id, name)),
        new($"btn_test{number + 1}", $"Less: {what}", () =>
        {
            // Last throws on an empty dictionary, so there is nothing to do once the kind has run
            // out.
            if (products.Count == 0) return;
            products.Remove(products.Keys.Last());
            shop.OnChange.Raise();
        }),
    ];

    /// <summary>
    /// Finds a free number, builds key and name from it and adds the product. The id and name are
    /// format strings with one place, {0}.
    /// </summary>
    private void AddTo(Dictionary<string, P_Product> products, string id, string name)
    {
        // This compares references, so the dictionary passed in must be the very one that the shop
        // holds. Plans and recommendations are priced in cash, the others at RUBY:0.
        bool plan = products == shop.membership, cash = plan || products == shop.recommendation;
        // Counting starts past the present size and goes on until the key is free, as removals can
        // leave higher numbers in use. Five recommendations start at 25 and give prd25; two plans
        // start at 3 and give MEMBER[3].
        var number = products.Count + (plan ? 1 : 20);
        string key;
        while (products.ContainsKey(key = string.Format(CultureInfo.InvariantCulture, id, number))) number++;
        products[key] = new()
        {
            type = "ITEM",
            name = string.Format(CultureInfo.InvariantCulture, name, plan ? number : key),
            price = cash ? $"CASH:{App.Random.Next(1000, 100_000)}" : "RUBY:0",
            order = number,
        };
        shop.OnChange.Raise();
    }
}
