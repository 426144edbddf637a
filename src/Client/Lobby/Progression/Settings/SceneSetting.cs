/*
 * Builds the settings page: five tabs of content above one row of menu buttons. The constructor
 * makes everything once, and OnShow then decides by login platform and server setup which buttons
 * appear, spreads them over the width and opens a tab. Web entries open a web view, while logout
 * and withdrawal first ask in a popup and act on its OnSubmit. Two events from the event bus
 * finish or report a withdrawal through Apple.
 */
using Client.Account;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The settings: their tabs, and below them help, news, coupons and the ways out of the account.</summary>
[Page(Consts.SCENE_SETTING, Consts.SCENE_INFO)]
public sealed class SceneSetting : LobbyPage, IQuickSelect
{
    /// <summary>
    /// Side is half of MenuWidth to the left of the middle; the user id uses -Side, 539, for the
    /// right edge.
    /// </summary>
    private const float Side = -539, MenuWidth = 1078, MenuGap = 10, MenuHeight = 62;

    private readonly PageTabs toggleHandler = new(146) { Position = new(Side, 250) };
    private readonly Grid downMenu = new() { Name = "grid_downMenu", Gap = new(MenuGap, 0), Y = -238 };
    private readonly PageNote tf_id = new("tf_id", "", Align.Right) { Position = new(-Side, 252) };
    private readonly Button btnCoupon, btnLogoutGoogle, btnLogoutNaver;
    /// <summary>
    /// Lasts for one opening: QuickSelect sets it before the page is shown, and OnShow uses it and
    /// returns it to 0. A text that is no number also gives 0.
    /// </summary>
    private int quick_index;

    public SceneSetting()
        : base(LocalizingManager.GetStr("scene_setting"))
    {
        Content.Add(toggleHandler);
        Content.Add(tf_id);
        Content.Add(downMenu);
        // The order of these calls is the order of the tabs, and QuickSelect's number counts along
        // it, so moving one changes what callers open.
        Tab("setting_tab_sound", new UISettingSound());
        Tab("setting_tab_game", new UISettingGame());
        Tab("setting_tab_button", new UISettingButton());
        Tab("setting_tab_background", UISettingBackground.All());
        Tab("setting_tab_notice", new UISettingNotice());
        // The address is passed as a function because it is read at the click, not while the page
        // is being built.
        WebMenu("btnCs", "title_cs", "icon/help", () => WebServerData.GetInstance().authData.supportUrl);
        WebMenu("btnPolicy", "title_policy", "icon/shield", () => LocalizingManager.GetStr("policy_url"));
        WebMenu("btnNotice", "title_notifi", "icon/notice", () => LocalizingManager.GetStr("noticeboard_url"));
        WebMenu("btnGameRule", "title_gamerule", "icon/cards", () => LocalizingManager.GetStr("gameguide_url"));
        btnCoupon = Menu("btnCoupon", "pop_coupon_title", "icon/coupon", () => PopupManager.GetInstance().Open<PopCoupon>());
        btnLogoutGoogle = Menu("btnLogoutGoogle", "btn_logout", "icon/exit", AskLogout);
        btnLogoutNaver = Menu("btnLogoutNaver", "btn_logout", "icon/exit", AskLogout);
        Menu("btnWithDraw", "btn_withdrawal", "icon/trash", AskWithdrawal);
        // The event must carry a string as its first value, which is handed on to DeleteAccount.
        Listen(EventBus.GetInstance().On(EventBus.APPLE_WITHDRAW_SUCCESS),
            values => WebServerManager.GetInstance().DeleteAccount((string)values[0]));
        Listen(EventBus.GetInstance().On(EventBus.APPLE_WITHDRAW_FAIL),
            _ => PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("withdrawal_failed"), useClose: true));
    }

    /// <summary>Chooses the tab of the next opening by its number.</summary>
    public void QuickSelect(string choice) => _ = int.TryParse(choice, out quick_index);

    protected override void OnShow()
    {
        base.OnShow();
        tf_id.Text = LocalizingManager.GetStr("setting_user_id") + WebServerData.GetInstance().authData.userId;
        // Exactly one of the two logout buttons is shown: Naver's for a Naver login, the other for
        // every other platform.
        btnLogoutNaver.Active = PlatformLoginManager.GetInstance().loginPlatform == PlatformLoginManager.TYPE_NAVER;
        btnLogoutGoogle.Active = !btnLogoutNaver.Active;
        btnCoupon.Active = WebServerData.GetInstance().initData.setupData.CPNOFF != "Y";
        // Must follow the Active changes above, as only active entries are counted and sized.
        FitMenu();
        toggleHandler.Index = quick_index;
        quick_index = 0;
    }

    private void Tab(string text, Node content)
    {
        content.Y = 12;
        toggleHandler.Tab(LocalizingManager.GetStr(text), Content.Add(content));
    }

    private Button Menu(string name, string text, string icon, Action clicked)
    {
        var button = downMenu.Add(new GameButton("navy", LocalizingManager.GetStr(text), new(140, MenuHeight), clicked) { Name = name });
        button.Label.FontSize = 17;
        button.Add(new Sprite(icon) { Name = "icon", Size = new(32, 32) });
        return button;
    }

    // The entries share the whole width, however many there are.
    private void FitMenu()
    {
        var shown = downMenu.Children.Where(entry => entry.Active).Cast<Button>().ToList();
        // Each entry brings a gap but the last needs none, so one gap is added to the width first.
        // Seven entries get 1088 / 7 - 10 = 145.4, rounded down to 145, and take 7 * 145 + 6 * 10
        // = 1075 of 1078. Without the coupon, six get 171.
        var width = MathF.Floor((MenuWidth + MenuGap) / shown.Count - MenuGap);
        foreach (var entry in shown)
        {
            entry.Size = new(width, MenuHeight);
            entry.Label.Size = new(width - 62, 30);
            entry.Label.X = 18;
            // Keeps the icon 28 from the left edge whatever the width: at 145 it sits at 28 - 72.5
            // = -44.5.
            entry.Find("icon")!.Position = new(28 - width / 2, 2);
        }
    }

    private void WebMenu(string name, string title, string icon, Func<string> url) =>
        Menu(name, title, icon, () => PopWebView.Create(LocalizingManager.GetStr(title), url()));

    private static void AskLogout() =>
        PopCommon.Create(LocalizingManager.GetStr("btn_logout"), LocalizingManager.GetStr("logout_msg"),
            LocalizingManager.GetStr("btn_logout"), LocalizingManager.GetStr("btn_cancel"), true).OnSubmit += () =>
        {
            // Runs on OnSubmit only; the platform login is ended before the restart.
            PlatformLoginManager.GetInstance().Logout();
            WebServerManager.GetInstance().Restart();
        };

    private static void AskWithdrawal() =>
        PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("withdrawal_msg"), LocalizingManager.GetStr("ok"),
            LocalizingManager.GetStr("close"), true)
            .OnSubmit += () => WebServerManager.GetInstance().DeleteAccount();
}
