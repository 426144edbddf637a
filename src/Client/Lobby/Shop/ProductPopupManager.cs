using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>Shows products and sells them. A product popup always acts on the product that was shown last.</summary>
public static class ProductPopupManager
{
    public const string PRD_IMG = "PRD_IMG", PRD_ID = "PRD_ID", PRD_PRC = "PRD_PRC", PRD_NAME = "PRD_NAME";

    // The question before a purchase, by how often a product can be bought.
    private static readonly Dictionary<string, string> Questions = new()
    {
        ["DAILY"] = "purchase_msg_daily", ["WEEKLY"] = "purchase_msg_weekly", ["MONTHLY"] = "purchase_msg_monthly",
    };

    /// <summary>The product shown or bought last.</summary>
    public static string id_product => Last.Id;

    /// <inheritdoc cref="id_product"/>
    public static P_Product? infoProduct => Last.Product;

    /// <summary>Runs once when the next purchase with the game's own money is done.</summary>
    public static Action? OnComplete { get => Last.OnComplete; set => Last.OnComplete = value; }

    private static Remembered Last => App.Current.Service<Remembered>();

    /// <summary>Asks for a product's details and shows them; its purchase is confirmed once more.</summary>
    /// <param name="priceZero">Shows no price.</param>
    public static void ShowProductInfo(string id_product, P_Product? infoProduct, bool priceZero) =>
        Show(id_product, infoProduct, priceZero, Purchase);

    /// <summary>The same with a purchase at the first press.</summary>
    public static void ShowProductInfoDirect(string id_product, P_Product? infoProduct, bool priceZero) =>
        Show(id_product, infoProduct, priceZero, PurchaseDirect);

    /// <summary>Shows the product that a record of the server describes.</summary>
    public static PopInfoProduct OpenProductPopup(P_Popup data)
    {
        string Option(string key) => data.options?.GetValueOrDefault(key) ?? "";
        var product = Option(PRD_PRC) is { Length: > 0 } price ? new P_Product { name = Option(PRD_NAME), price = price } : null;
        Last.Id = Option(PRD_ID);
        Last.Product = product;
        var popup = PopInfoProduct.Create();
        popup.OnPurchase = Purchase;
        popup.OnPayment = Pay;
        var wares = Ware.Of(WebServerData.GetInstance().shopDatas.GetProduct(Last.Id));
        popup.Init(Option(PRD_IMG), product?.price ?? "", LocalizingManager.GetStr("popup_purchase_title_txt"), wares);
        return popup;
    }

    public static void Purchase() => Purchase(Last.Id, Last.Product, "", true);

    public static void PurchaseDirect() => Purchase(Last.Id, Last.Product, "", false);

    /// <summary>Buys with rubies, coins or chips.</summary>
    /// <param name="msg">The key of the question; without one the product's own.</param>
    /// <param name="isAskPop">Asks first.</param>
    public static void Purchase(string id_product, P_Product? product, string msg, bool isAskPop)
    {
        Last.Id = id_product;
        Last.Product = product;
        if (product?.price?.Split(':') is not [var type, var amount]) return;
        if (!isAskPop)
        {
            Buy(id_product, product);
            return;
        }
        var question = PopConfirmPurchase.Create(PictureOf(id_product));
        question.OnConfirm = () => Buy(id_product, product);
        question.Init(Question(id_product, product.name ?? "", msg), LocalizingManager.GetStr("info"), amount, Ware.IconOf(type));
    }

    /// <summary>Buys with won, through the payment step.</summary>
    public static void Payment(string id_product, P_Product? product)
    {
        Last.Id = id_product;
        Last.Product = product;
        if (MoneyData.Parse(product?.price) is not { } price) return;
        var question = PopConfirmPurchase.Create(PictureOf(id_product));
        question.OnConfirm = () => PaymentManager.GetInstance()
            .Pay(id_product, product!.name ?? "", price.value, product.opts?.GetValueOrDefault(ProductOption.PRICE_UNIT) ?? "");
        question.Init(Question(id_product, product!.name ?? "", ""), LocalizingManager.GetStr("info"),
            price.value.ToString(System.Globalization.CultureInfo.InvariantCulture), "");
    }

    /// <summary>The question before a product is bought, by how often the catalogue sells it.</summary>
    public static string Question(string id_product, string name, string msg)
    {
        var options = WebServerData.GetInstance().shopDatas.GetProduct(id_product)?.opts ?? [];
        var key = msg.Length > 0 ? msg
            : options.ContainsKey(ProductOption.CODE) ? "purchase_msg_first"
            : Questions.GetValueOrDefault(options.GetValueOrDefault(ProductOption.CONDITION) ?? "", "purchase_msg");
        return StringUtilKR.ReplaceJosa(LocalizingManager.GetStr(key, name));
    }

    /// <summary>Leads to where rubies are sold.</summary>
    public static void GoRubyShop() => GoShop(Consts.PRD_CATEGORY_RUBY);

    /// <summary>Leads to where the plans are sold.</summary>
    public static void GoMembership() => GoShop(Consts.PRD_CATEGORY_MEMBERSHIP);

    /// <summary>Leads to a tab of the shop.</summary>
    public static void GoShop(string tab) => SceneTransition.GetInstance().Go(Consts.SCENE_SHOP, tab);

    /// <summary>Celebrates what was bought, or names it, and lets the money in it fly to the player's.</summary>
    internal static void ShowGoods(List<string>? goods)
    {
        if (goods is not { Count: > 0 }) return;
        if (PopArrival.Dearest(goods) is { } dearest)
        {
            var arrival = PopArrival.Create(dearest);
            MoneyOnTheWay.GetInstance().Hold(arrival, goods);
            arrival.OnPopupClose = () => RewardFlight.Start(goods, default);
            return;
        }
        RewardFlight.Start(goods, default);
        var names = string.Join(", ", goods.SelectMany(Ware.Read).Select(ware => ware.Spoken));
        OverlayNotice.Show(StringUtilKR.ReplaceJosa(LocalizingManager.GetStr("shop_received", names)));
    }

    private static string? PictureOf(string id) =>
        WebServerData.GetInstance().shopDatas.GetProduct(id) is { } product ? ProductPicture.ReferenceOf(id, product) : null;

    private static void Pay() => Payment(Last.Id, Last.Product);

    private static void Show(string id, P_Product? product, bool priceZero, Action purchase)
    {
        if (!WebServerManager.GetInstance().IsConnected()) return;
        Last.Id = id;
        Last.Product = product;
        WebServerIO.GetInstance().Request(new ToS_PRODUCT_INFO { productId = id, productType = product?.type }, true).OnComplete += reply =>
        {
            if (!PopInfoProduct.CheckOpen(reply)) return;
            var popup = PopInfoProduct.Create();
            popup.OnPurchase = purchase;
            popup.OnPayment = Pay;
            popup.Init(reply.productInfo ?? "", priceZero ? "" : product?.price ?? "", product?.name ?? "", Ware.Of(product));
        };
    }

    private static void Buy(string id, P_Product product)
    {
        var session = WebServerManager.GetInstance();
        if (!session.CheckAssets(product.price, true, GoRubyShop)) return;
        if (session.PurchaseProduct(id, product, false, false, false) is not { } request) return;
        request.OnComplete += reply =>
        {
            ShowGoods(reply.resultData);
            var once = OnComplete;
            OnComplete = null;
            once?.Invoke();
        };
    }

    private sealed class Remembered
    {
        public string Id = "";
        public P_Product? Product;
        public Action? OnComplete;
    }
}
