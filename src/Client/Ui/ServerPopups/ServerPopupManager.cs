using System.Globalization;
using Client.Net;

namespace Client.Ui;

/// <summary>Shows what the server wants to be seen: popups one after the other, and the notices of the lobby.</summary>
public sealed partial class ServerPopupManager : cSingletonObject<ServerPopupManager>
{
    private const string EVT_BANNER_OPEN = "EVT_BANNER_OPEN";

    private readonly ServerRoutes routes = App.Current.Service<ServerRoutes>();
    private readonly FuncManager funcManager = new();
    private readonly Queue<P_Popup> list_enterLobbyPop = new();
    private IReadOnlyList<P_EventBanner> list_eventBanners = [];
    private bool waitsForEventPage;
    private Routine? ending;

    public ServerPopupManager()
    {
        ListenAlways(WebServerData.GetInstance().popupListData.OnPopupListChange, OnPopupListChange);
        ListenAlways(WebServerIO.GetInstance().OnError, OnError);
        ListenAlways(WebServerIO.GetInstance().OnErrorJson, OnErrorJson);
        ListenAlways(WebServerManager.GetInstance().OnWebServerClose, OnClientClose);
        ListenAlways(GameSceneManager.GetInstance().OnSChangeceneName, OnChangePage);
    }

    /// <summary>Why a table sent the player away; it greets him in the lobby.</summary>
    internal P_Popup? pop_kick { get; set; }

    /// <summary>Raised with the id of a notice that the player deletes from his inbox.</summary>
    public Signal<string> OnDeleteNotice { get; } = new();

    /// <summary>Raised when the lobby has other banners.</summary>
    public Signal OnChangeBanner { get; } = new();

    /// <summary>Shows one record at once. Kinds without a popup of their own are messages.</summary>
    public void OpenServerPopup(P_Popup data)
    {
        if (routes.Kinds.TryGetValue(data.type ?? "", out var open)) open(data);
        else PopupManager.GetInstance().Open<PopServerMsg>().Init(data);
    }

    /// <summary>Queues records, before all that waits already.</summary>
    public void SystemPopAddList(List<P_Popup>? list)
    {
        foreach (var (place, data) in (list ?? []).Index()) funcManager.Insert(place, () => OpenServerPopup(data));
    }

    /// <summary>Runs an action once everything before it has been seen.</summary>
    public void SystemPopAddAction(Action action) => funcManager.Add(action);

    /// <summary>Says that what was shown is done: the next one comes.</summary>
    public void SystemPopNext() => funcManager.Next();

    /// <summary>Takes the notices and banners of a lobby reply; notices that the player has seen today are left out.</summary>
    public void InitLobbyPopData(ToC_LOBBY? lobby_data)
    {
        foreach (var notice in lobby_data?.noticeData ?? [])
            if (!NoPopupCheck(notice.id ?? "")) list_enterLobbyPop.Enqueue(PopNotice.NoticeDataToP_Popup(notice));
        if (lobby_data?.eventBanners is not { } banners) return;
        list_eventBanners =
        [
            .. banners.OrderBy(banner => int.TryParse(banner.order, CultureInfo.InvariantCulture, out var order) ? order : 0),
        ];
        OnChangeBanner.Raise();
    }

    /// <summary>The banners of the lobby, in their order.</summary>
    public IReadOnlyList<P_EventBanner> GetEventBannerData() => list_eventBanners;

    public int GetEnterLobbyPopCount() => list_enterLobbyPop.Count;

    /// <summary>The notice on show has been answered.</summary>
    public void RemoveNoticePopupData() => list_enterLobbyPop.TryDequeue(out _);

    /// <summary>
    /// Shows the next notice; when there is none, runs the action and goes on
    /// with the event page, once a day, or what the server wants to be seen.
    /// </summary>
    public void CheckEnterLobbyPopup(Action? next)
    {
        // The back key closes a notice and leaves it in front.
        while (list_enterLobbyPop.TryPeek(out var shown) && NoPopupCheck(shown.options!["id"])) RemoveNoticePopupData();
        if (list_enterLobbyPop.TryPeek(out var notice))
        {
            PopNotice.Create(notice);
            return;
        }
        if (next == null) return;
        next();
        if (!OpenEventBannelPop() && PopupManager.GetInstance().GetShowPopupCount() == 0) SystemPopNext();
    }

    private bool OpenEventBannelPop()
    {
        if (list_eventBanners.Count == 0 || App.Prefs.IsToday(EVT_BANNER_OPEN, App.Clock.Now)) return false;
        // It takes the place of no page that the player has chosen, such as the list of rooms he returns to.
        if (GameSceneManager.GetInstance().Get(Consts.SCENE_LOBBY) is not { Active: true }) return false;
        App.Prefs.SetToday(EVT_BANNER_OPEN, App.Clock.Now);
        SceneTransition.GetInstance().Go(Consts.SCENE_EVENT, then: _ => waitsForEventPage = true);
        return true;
    }

    // What the server wants to be seen waited for the event page. If the way leads to a table, it waits for the next greeting.
    private void OnChangePage()
    {
        if (!waitsForEventPage) return;
        waitsForEventPage = false;
        var pages = GameSceneManager.GetInstance();
        if (pages.Get(pages.sceneName) != null) SystemPopNext();
    }

    // A mark of another day is forgotten.
    private bool NoPopupCheck(string id)
    {
        if (App.Prefs.IsToday(Prefs.FromServer(id), App.Clock.Now)) return true;
        App.Prefs.Delete(Prefs.FromServer(id));
        return false;
    }

    // What comes before the lobby is there waits for the attendance and the notices.
    private void OnPopupListChange(bool tocLobby)
    {
        var list = WebServerData.GetInstance().popupListData.list;
        foreach (var data in list ?? []) routes.OnArrived.Raise(data);
        SystemPopAddList(list);
        var scenes = SceneLoadManager.GetInstance();
        if (tocLobby && scenes.GetCurrScene() != Consts.SCENE_LOBBY) return;
        // Between two scenes it would go with the old one.
        When(() => !scenes.IsLoading && !ScenePopupManager.GetInstance().IsCovering, SystemPopNext);
    }

    private void OnError(ToC_ERROR error)
    {
        // A slot machine shows its errors itself.
        if (WebServerIO.GetInstance().MachineRuns || error.errorPopup is not { } message) return;
        if (App.Scenes.Active is TransitScene { EndsWithRefusal: true } transit)
            When(() => transit.Destroyed, () => OpenServerPopup(message));
        else
            OpenServerPopup(message);
    }

    private void OnErrorJson(string reason) => ending = Run(BeginAnew());

    private static IEnumerator<Wait> BeginAnew()
    {
        var session = WebServerManager.GetInstance();
        string title = LocalizingManager.GetStr("pop_system_error_title"), text = LocalizingManager.GetStr("pop_system_msg");
        yield return Wait.For(session.UntilRead(read => PopCommon.Create(title, text).OnSubmit += read));
        session.Restart();
    }

    private void OnClientClose()
    {
        ending?.Stop();
        list_enterLobbyPop.Clear();
        list_eventBanners = [];
        funcManager.Remove();
        waitsForEventPage = false;
    }
}
