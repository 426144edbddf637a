/*
 * Shows the shop's product pages under a row of tabs and hides the tabs whose page has nothing to
 * sell. Tabs, entries and ShopTap run in parallel, so one index serves all three. A change in the
 * shop's data goes through OnChange, which settles the visible tabs and their alerts. Showing the
 * scene does the same and then picks the tab, either the one asked for by QuickSelect or the
 * default. The lucky box and avatar pages share one result view, which lies over the whole scene.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The shop's tabs, from the left.</summary>
public enum ShopTap { SP, PICK, AVATAR, GIRL, MEMBERSHIP, CARD, RUY }

/// <summary>The shop: a tab for every kind of product that is on sale.</summary>
[Page(Consts.SCENE_SHOP, Pictures = ["shop/"])]
public sealed class SceneShop : LobbyPage, IQuickSelect
{
    internal const float Margin = 16;
    private const float TabWidth = 146, TabsHeight = 64, NoticeHeight = 46;
    private const string UsualNotice = "shop_notice";

    /// <summary>
    /// Shortcut is the product category that QuickSelect is matched against; it also names the
    /// page's node.
    /// </summary>
    private sealed record Entry(string Shortcut, string Label, string Notice, UIShopBase Page);

    /// <summary>
    /// In the order of ShopTap, whose values are used as indexes here and in list_TabBtns. A new
    /// tab needs its place in both.
    /// </summary>
    private readonly Entry[] entries;
    private readonly PageTabs tabs = new(TabWidth);
    private readonly Sprite tabsShade = new("pill");
    private readonly PageTab[] list_TabBtns;
    private readonly Node pages = new("pages");
    private readonly Label lbShopNoti = new() { Name = "notice", FontSize = 15, Color = Ink.Second };
    private readonly BtnInfoGacha btnInfoGacha = new(URL_KEY.URL_AVATAR_TAB) { Name = "btnInfoGacha" };
    private readonly UIShopLuckyBoxResult result = new();
    /// <summary>
    /// Holds the choice until the next showing, where SetMoveTab uses it up.
    /// </summary>
    private string strShortcut = "";

    public SceneShop()
        : base(LocalizingManager.GetStr("scene_tile_shop"), new Figure("shop/stall") { PlaysWhenShown = "idle" })
    {
        entries =
        [
            new(Consts.PRD_CATEGORY_RECOMMENDATION, "shop_tap_recommendation", UsualNotice, new UIShopTabRecommand()),
            new(Consts.PRD_CATEGORY_LUCKYBOX, "shop_tap_luckybox", UsualNotice, new UIShopTabLuckyBox(result)),
            new(Consts.PRD_CATEGORY_AVATAR, "shop_tap_avatar", "shop_guide_txt", new UIShopTabAvatar(result)),
            new(Consts.PRD_CATEGORY_GIRLCHAR, "shop_tap_girlchar", "shop_girl_tap_notice", new UIShopTabGirlChar()),
            new(Consts.PRD_CATEGORY_MEMBERSHIP, "shop_tap_membership", "shop_membership_tap_notice", new UIShopTabMembership()),
            new(Consts.PRD_CATEGORY_CARDPACK, "shop_tap_cardpack", UsualNotice, new UIShopTabCard()),
            new(Consts.PRD_CATEGORY_RUBY, "shop_tap_ruby", UsualNotice, new UIShopTabRuby()),
        ];
        Content.Children.Add([pages, tabs, lbShopNoti, btnInfoGacha]);
        // The shade goes in ahead of the tab buttons, so that they lie over it.
        tabs.Insert(0, tabsShade);
        foreach (var entry in entries) pages.Add(entry.Page).Name = entry.Shortcut;
        list_TabBtns = [.. entries.Select(entry => tabs.Tab(LocalizingManager.GetStr(entry.Label), entry.Page))];
        tabs.Changed = index => OnChangeToggle((ShopTap)index);
        Add(result);
        Listen(WebServerData.GetInstance().shopDatas.OnChange, OnChange);
    }

    /// <summary>
    /// The avatar tab is the fallback when there are no recommendations.
    /// </summary>
    private int Default => (int)(Tab(ShopTap.SP).Active ? ShopTap.SP : ShopTap.AVATAR);

    /// <summary>The tab that the next visit opens on, once.</summary>
    public void QuickSelect(string choice) => strShortcut = choice;

    protected override void OnShow()
    {
        base.OnShow();
        // This must come before SetMoveTab, which accepts only tabs that are active by the current
        // data.
        OnChange();
        SetMoveTab();
    }

    protected override void OnHide()
    {
        // An open result would otherwise still be there on the next visit.
        result.Active = false;
        base.OnHide();
    }

    protected override void Fit(float width, float height)
    {
        tabs.Position = new(Margin - width / 2, height / 2 - TabsHeight + 4);
        var room = new Vector2(width - 2 * Margin, height - TabsHeight - NoticeHeight);
        // Centres the pages between the tabs above and the notice below: with 64 and 46 units
        // taken, the middle moves down by 9.
        pages.Y = (NoticeHeight - TabsHeight) / 2;
        foreach (var entry in entries) entry.Page.Fit(room);
        lbShopNoti.Y = btnInfoGacha.Y = NoticeHeight / 2 - height / 2 + 4;
        btnInfoGacha.X = width / 2 - Margin - btnInfoGacha.Size.X / 2;
    }

    private PageTab Tab(ShopTap tab) => list_TabBtns[(int)tab];

    private void OnChange()
    {
        SetTabs();
        CheckAlert();
    }

    private void SetTabs()
    {
        foreach (var (tab, entry) in list_TabBtns.Zip(entries)) tab.Active = entry.Page.GetData().Count > 0;
        tabs.Lay();
        // The shade covers only the visible tabs: five of them make 5 * 146 + 8 = 738. It is
        // centred at half its width because the tabs start at the left edge.
        tabsShade.Size = new(list_TabBtns.Count(tab => tab.Active) * TabWidth + 8, 50);
        tabsShade.Position = new(tabsShade.Size.X / 2, 2);
        // Leaves the player's tab alone unless none is chosen yet or its products are gone.
        if (tabs.Index < 0 || !list_TabBtns[tabs.Index].Active) tabs.Index = Default;
    }

    private void SetMoveTab()
    {
        // An empty or unknown shortcut gives -1, and a tab without products is refused too; both
        // lead to the default.
        var place = Array.FindIndex(entries, entry => entry.Shortcut == strShortcut);
        strShortcut = "";
        tabs.Index = place >= 0 && list_TabBtns[place].Active ? place : Default;
    }

    private void OnChangeToggle(ShopTap tab)
    {
        var notice = entries[(int)tab].Notice;
        btnInfoGacha.Active = tab == ShopTap.AVATAR;
        lbShopNoti.Active = tab != ShopTap.PICK;
        lbShopNoti.Text = LocalizingManager.GetStr(notice);
        if (notice == UsualNotice) App.Prefs.SetToday(nameof(PlayerPrefsType.SHOP_CLICK_MEMBER), App.Clock.Now);
        CheckAlert();
    }

    private void CheckAlert()
    {
        // The flags belong to the lobby's shop button, so both places show the same alerts.
        Tab(ShopTap.PICK).Alert = BtnLobbyAlertShop.showPick;
        Tab(ShopTap.MEMBERSHIP).Alert = BtnLobbyAlertShop.showMembership;
    }
}
