using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>What the shop takes from the wallet's news and from the server's popups.</summary>
public sealed class ShopFeature : IFeature
{
    private static AdvertisingManager Ads => AdvertisingManager.GetInstance();

    private static ServerPopupManager Popups => ServerPopupManager.GetInstance();

    public void Join(App app)
    {
        ShopRecipes.AddTo(app.Pictures);
        app.Service<WebServerData>().playerData.OnParts.Listen(parts =>
        {
            if (parts.TryGetValue("ADVERTISING", out var text)) Ads.ParseData(text);
            if (parts.TryGetValue("LOTTERYTICKET", out text)) Ads.ParseLotteryData(text);
        });

        var routes = app.Service<ServerRoutes>();
        routes.OnArrived.Listen(data =>
        {
            if (SavePopupManager.Check(data.type)) SavePopupManager.GetInstance().Create(data);
        });
        // Its page shows nothing without the day's prices.
        routes.Ways[GAME_UI.ROULETTE] = RouletteManager.Enter;
        routes.Kinds[Consts.POPUP_REFILL] = data => Ads.OnOpenRefillPopup(data);
        routes.Kinds[Consts.POPUP_LOTTERY_TICKET] = OpenRoyalTicket;
        routes.Kinds[Consts.POPUP_PRD] = OpenProduct;
        routes.Kinds[Consts.POPUP_SAVED_TYPE_PRDMADE] = data => PopOfferProduct.Create(data);
        routes.Kinds[Consts.POPUP_SAVED_TYPE_PRDHEAL] = data => PopOfferProduct.Create(data);
    }

    // What comes next waits until it is put away: it would lie over the question that a price asks.
    private static void OpenProduct(P_Popup data)
    {
        var popup = ProductPopupManager.OpenProductPopup(data);
        popup.isAutoClose = false;
        popup.OnPopupClose = Popups.SystemPopNext;
    }

    // Other tickets are opened by whoever asked for them.
    private static void OpenRoyalTicket(P_Popup data)
    {
        if (data.title == "LOTTERYTICKET_ROYAL") PopLotteryTicket.Create(data, AdvertisingManager.E_AD_TYPE.NULL);
    }
}
