/*
 * Turns names sent by the server into moves within the game. ActionGameUI and ActionEvent look up
 * a GamePlace in one of two tables and pass it to Go, which opens a popup directly or changes the
 * page first. OpenPopup then tells the popup what to select and opens it. ActionWebview and
 * ActionLink use no table and take the address itself.
 */
using Client.Net;

namespace Client.Ui;

/// <summary>A place in the game: a page of the lobby or a popup, and what of it is to be seen first.</summary>
/// <param name="Popup">Opened by itself, or on the page.</param>
/// <param name="Quick">Told to an <see cref="IQuickSelect"/>.</param>
public sealed record GamePlace(string? Page = null, string? Popup = null, string? Quick = null);

/// <summary>Where buttons, notices, banners and missions lead.</summary>
public sealed partial class ServerPopupManager
{
    /// <summary>
    /// GetShopShortCut reads this table too: the Quick of a row with the shop's page is the tab it
    /// returns, so changing such a row changes both.
    /// </summary>
    private static readonly Dictionary<GAME_UI, GamePlace> Places = new()
    {
        [GAME_UI.LOBBY] = new(Consts.SCENE_LOBBY),
        [GAME_UI.SHOP_RECOMMENDATION] = new(Consts.SCENE_SHOP, Quick: Consts.PRD_CATEGORY_RECOMMENDATION),
        [GAME_UI.SHOP_LUCKYBOX] = new(Consts.SCENE_SHOP, Quick: Consts.PRD_CATEGORY_LUCKYBOX),
        [GAME_UI.SHOP_GIRLCHAR] = new(Consts.SCENE_SHOP, Quick: Consts.PRD_CATEGORY_GIRLCHAR),
        [GAME_UI.SHOP_MEMBERSHIP] = new(Consts.SCENE_SHOP, Quick: Consts.PRD_CATEGORY_MEMBERSHIP),
        [GAME_UI.SHOP_RUBY] = new(Consts.SCENE_SHOP, Quick: Consts.PRD_CATEGORY_RUBY),
        [GAME_UI.SHOP_AVATAR] = new(Consts.SCENE_SHOP, Quick: Consts.PRD_CATEGORY_AVATAR),
        [GAME_UI.DATING] = new(Consts.SCENE_DATINGLIST),
        [GAME_UI.INVEN_MSGBOX] = new(Consts.SCENE_INBOX, Quick: "0"),
        [GAME_UI.INVEN_AVATAR] = new(Consts.SCENE_INBOX, Quick: "1"),
        [GAME_UI.FRIEND] = new(Consts.SCENE_FRIEND),
        [GAME_UI.FRIEND_RECOMMEND] = new(Consts.SCENE_FRIEND, Quick: "3"),
        [GAME_UI.MISSION] = new(Consts.SCENE_MISSION, Quick: "0"),
        [GAME_UI.ACHIEVEMENT] = new(Consts.SCENE_MISSION, Quick: "1"),
        [GAME_UI.JACKPOT] = new(Consts.SCENE_JACKPOT),
        [GAME_UI.SETTING] = new(Consts.SCENE_SETTING),
        [GAME_UI.PROFILE] = new(Consts.SCENE_PROFILE),
        [GAME_UI.PROFILE_NICKNAME] = new(Consts.SCENE_PROFILE, "pop_changeNick"),
        [GAME_UI.SAFEBOX_CHIP] = new(Popup: "pop_safebox", Quick: "0"),
        [GAME_UI.SAFEBOX_COIN] = new(Popup: "pop_safebox", Quick: "1"),
        [GAME_UI.ADVERTISING] = new(Popup: "pop_adFreeStation"),
        [GAME_UI.FRIEND_INVITE] = new(Consts.SCENE_FRIEND),
    };

    /// <summary>
    /// PopNotice hides itself only for EVT_LINKEDINVITE, the one row with a page. Another event
    /// that leads to a page needs the same treatment there, or the notice is not put away before
    /// the change.
    /// </summary>
    private static readonly Dictionary<string, GamePlace> Events = new()
    {
        [Consts.EVT_ATTENDANCE] = new(Popup: "pop_attend"),
        [Consts.EVT_SPECIALREWARD] = new(Popup: "pop_attendSpecial"),
        [Consts.EVT_SPECIALMISSION] = new(Popup: "pop_specialmissionevent"),
        [Consts.EVT_SELECTPRIZE] = new(Popup: "pop_luckyentryevent"),
        [Consts.EVT_PIGGYBANK] = new(Popup: "pop_piggy"),
        [Consts.EVT_REWARD10DAYS] = new(Popup: "pop_packageevent", Quick: Consts.EVT_REWARD10DAYS),
        [Consts.EVT_REWARDLEVELUP] = new(Popup: "pop_packageevent", Quick: Consts.EVT_REWARDLEVELUP),
        [Consts.EVT_GOALRWD_PLAYGAME] = GoalReward(Consts.EVT_GOALRWD_PLAYGAME),
        [Consts.EVT_GOALRWD_WINGAME] = GoalReward(Consts.EVT_GOALRWD_WINGAME),
        [Consts.EVT_GOALRWD_ALLINWIN] = GoalReward(Consts.EVT_GOALRWD_ALLINWIN),
        [Consts.EVT_GOALRWD_SLOT_SPIN] = GoalReward(Consts.EVT_GOALRWD_SLOT_SPIN),
        [Consts.EVT_GOALRWD_SLOT_BIGWIN] = GoalReward(Consts.EVT_GOALRWD_SLOT_BIGWIN),
        [Consts.EVT_GOALRWD_BCRT_PLAY] = GoalReward(Consts.EVT_GOALRWD_BCRT_PLAY),
        [Consts.EVT_GOALRWD_BCRT_WIN] = GoalReward(Consts.EVT_GOALRWD_BCRT_WIN),
        [Consts.EVT_LINKEDINVITE] = new(Consts.SCENE_FRIEND, Quick: "4"),
    };

    /// <summary>Goes to a place by its name; an unknown one leads nowhere.</summary>
    public void ActionGameUI(string? link) => ActionGameUI(ServerButtons<GAME_UI>.ReadAction(link));

    public void ActionGameUI(GAME_UI gameUI)
    {
        // A way registered in routes.Ways wins over the table, so a row here has no effect for a
        // place that has one. A place found in neither gives null, which Go ignores.
        if (routes.Ways.TryGetValue(gameUI, out var go)) go();
        else Go(Places.GetValueOrDefault(gameUI));
    }

    /// <summary>Opens the popup or page of an event.</summary>
    public void ActionEvent(string? eventId) => Go(Events.GetValueOrDefault(eventId ?? ""));

    /// <summary>Opens a page of the web inside the game.</summary>
    public void ActionWebview(string? title, string? link) => PopWebView.Create(title, link);

    /// <summary>Opens a page of the web in the system's browser.</summary>
    public void ActionLink(string? link) => App.Platform.Open(ServerAddress.Resolve(link ?? ""));

    /// <summary>The tab of the shop that a place means, or nothing.</summary>
    public static string GetShopShortCut(GAME_UI gameUI) =>
        Places.GetValueOrDefault(gameUI) is { Page: Consts.SCENE_SHOP, Quick: { } tab } ? tab : "";

    /// <summary>
    /// The goal events share one popup; the event's id travels as Quick and is what tells them
    /// apart.
    /// </summary>
    private static GamePlace GoalReward(string eventId) => new(Popup: "pop_goalRwdEvent", Quick: eventId);

    private void Go(GamePlace? place)
    {
        if (place == null) return;
        // With a page, the popup is opened from the transition's callback instead of at once, as
        // PROFILE_NICKNAME needs for its page and popup. Quick goes to the page here and would
        // reach the popup as well if a row had all three; no row does.
        if (place.Page == null) OpenPopup(place);
        else SceneTransition.GetInstance().Go(place.Page, place.Quick, _ => OpenPopup(place));
    }

    private static void OpenPopup(GamePlace place)
    {
        // Ends here for a place that is only a page, and for a name under which the manager finds
        // no popup.
        if (place.Popup == null || PopupManager.GetInstance().Get(place.Popup) is not { } popup) return;
        // Selected before opening, so the popup already knows its tab or event when Open runs. A
        // popup that is no IQuickSelect opens without it.
        if (place.Quick != null) (popup as IQuickSelect)?.QuickSelect(place.Quick);
        PopupManager.GetInstance().Open(place.Popup);
    }
}
