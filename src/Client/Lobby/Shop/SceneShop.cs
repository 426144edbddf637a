using System.Numerics;

namespace Client;

/// <summary>The shop: a tab for every kind of product that is on sale.</summary>
public sealed class SceneShop : LobbyPage, IQuickSelect
{
    private const float TabWidth = 146, Margin = 16, TabsHeight = 64, NoticeHeight = 46;
    private const string Seen = nameof(PlayerPrefsType.SHOP_CLICK_MEMBER);

    private sealed record Entry(string Shortcut, string Label, string Notice, Func<ShopData, bool> IsShown, UIShopBase Page, bool SeesOffers = true);

    private readonly Entry[] entries;
    private readonly PageTabs tabs = new(TabWidth);
    private readonly PageTab[] list_TabBtns;
    private readonly Node pages = new("pages");
    private readonly Label lbShopNoti = new() { Name = "notice", FontSize = 14, Color = Ink.Second };
    private readonly BtnInfoGacha btnInfoGacha = new(URL_KEY.URL_AVATAR_TAB) { Name = "btnInfoGacha" };
    private readonly UIShopLuckyBoxResult result = new();
    private string strShortcut = "";

    public SceneShop()
        : base(LocalizingManager.GetStr("scene_tile_shop"))
    {
        entries =
        [
            new(Consts.PRD_CATEGORY_RECOMMENDATION, "shop_tap_recommendation", "shop_notice", shop => shop.recommendation.Count > 0, new UIShopCards("violet", shop => shop.recommendation)),
            new(Consts.PRD_CATEGORY_LUCKYBOX, "shop_tap_luckybox", "", shop => shop.luckybox.Count > 0, new UIShopTabLuckyBox(result)),
            new(Consts.PRD_CATEGORY_AVATAR, "shop_tap_avatar", "shop_guide_txt", shop => shop.avatar.Count > 0, new UIShopCards("sky", shop => shop.avatar, ramp => new ListItemLuckyAvatar(ramp, result)), false),
            new(Consts.PRD_CATEGORY_GIRLCHAR, "shop_tap_girlchar", "shop_girl_tap_notice", shop => UIShopBase.Listed(shop.girlchar).Count > 0, new UIShopCards("pink", shop => shop.girlchar), false),
            new(Consts.PRD_CATEGORY_MEMBERSHIP, "shop_tap_membership", "shop_membership_tap_notice", shop => shop.membership.Count > 0, new UIShopTabMembership(), false),
            new(Consts.PRD_CATEGORY_CARDPACK, "shop_tap_cardpack", "shop_notice", shop => shop.cardpack.Count > 0, new UIShopCards("orange", shop => shop.cardpack)),
            new(Consts.PRD_CATEGORY_RUBY, "shop_tap_ruby", "shop_notice", shop => shop.ruby.Count > 0, new UIShopCards("navy", shop => shop.ruby)),
        ];
        Content.Add(pages);
        Content.Add(tabs);
        foreach (var entry in entries) pages.Add(entry.Page).Name = entry.Shortcut;
        list_TabBtns = [.. entries.Select(entry => tabs.Tab(LocalizingManager.GetStr(entry.Label), entry.Page))];
        tabs.Changed = OnChangeToggle;
        Content.Add(lbShopNoti);
        Content.Add(btnInfoGacha);
        Add(result);
        Listen(WebServerData.GetInstance().shopDatas.OnChange, OnChange);
    }

    private static ShopData Shop => WebServerData.GetInstance().shopDatas;

    private int Default => list_TabBtns[0].Active ? 0 : 2;

    /// <summary>The tab that the next visit opens on, once.</summary>
    public void QuickSelect(string choice) => strShortcut = choice;

    protected override void OnShow()
    {
        base.OnShow();
        OnChange();
        SetMoveTab();
    }

    protected override void OnHide()
    {
        result.Active = false;
        base.OnHide();
    }

    protected override void Fit(float width, float height)
    {
        tabs.Position = new(Margin - width / 2, height / 2 - TabsHeight + 4);
        var room = new Vector2(width - 2 * Margin, height - TabsHeight - NoticeHeight);
        pages.Y = (NoticeHeight - TabsHeight) / 2;
        foreach (var entry in entries) entry.Page.Fit(room);
        lbShopNoti.Y = btnInfoGacha.Y = NoticeHeight / 2 - height / 2 + 2;
        btnInfoGacha.X = width / 2 - Margin - btnInfoGacha.Size.X / 2;
    }

    private void OnChange()
    {
        SetTabs();
        CheckAlert();
    }

    private void SetTabs()
    {
        bool gone = Shop.recommendation.Count == 0 && tabs.Index == 0;
        foreach (var (tab, entry) in list_TabBtns.Zip(entries)) tab.Active = entry.IsShown(Shop);
        tabs.Lay();
        if (gone || tabs.Index < 0) tabs.Index = Default;
    }

    private void SetMoveTab()
    {
        int place = Array.FindIndex(entries, entry => entry.Shortcut == strShortcut);
        strShortcut = "";
        tabs.Index = place >= 0 && list_TabBtns[place].Active ? place : Default;
    }

    private void OnChangeToggle(int index)
    {
        btnInfoGacha.Active = index == 2;
        lbShopNoti.Active = entries[index].Notice.Length > 0;
        if (lbShopNoti.Active) lbShopNoti.Text = LocalizingManager.GetStr(entries[index].Notice);
        if (entries[index].SeesOffers) App.Prefs.SetToday(Seen, App.Clock.Now);
        CheckAlert();
    }

    private void CheckAlert()
    {
        list_TabBtns[1].Alert = LobbyAlerts.ShowPick;
        list_TabBtns[4].Alert = LobbyAlerts.ShowMembership;
    }
}
