using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The lobby's way into the shop; its badge tells of a free draw or a membership that was not looked at today.</summary>
public sealed class BtnLobbyAlertShop() : BtnLobbyAlertBase("button:gold", () => showPick || showMembership, Data.shopDatas.OnChange)
{
    public static bool showPick => Data.shopDatas.luckybox.Any(product => product.Key.Contains("FREE") && product.Value.order >= 0);

    public static bool showMembership => Data.shopDatas.membership.Count > 0 && Data.membershipPlanData.IsNormal()
        && !App.Current.Prefs.IsToday(nameof(PlayerPrefsType.SHOP_CLICK_MEMBER), App.Current.Clock.Now);

    private static WebServerData Data => WebServerData.GetInstance();
}

/// <summary>The plus beside the player's money: it leads to where that is sold.</summary>
public sealed class BtnShop : SoundButton
{
    /// <param name="tab">The shop's tab; that of the rubies without it.</param>
    public BtnShop(string tab = Consts.PRD_CATEGORY_RUBY)
        : base("common/plus")
    {
        Name = "btn_plus";
        Size = new(28, 28);
        TouchMargin = 8;
        Clicked = () => ProductPopupManager.GoShop(tab);
    }
}
