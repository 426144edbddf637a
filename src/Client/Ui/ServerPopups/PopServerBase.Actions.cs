using Client.Net;

namespace Client.Ui;

/// <summary>What the server's buttons do.</summary>
public abstract partial class PopServerBase
{
    private static readonly Dictionary<POPUP_BTN_ACTION, Action<P_Popup>> Actions = new()
    {
        [POPUP_BTN_ACTION.GAMEUI] = data => Router.ActionGameUI(data.link),
        [POPUP_BTN_ACTION.LINK] = DoLink,
        [POPUP_BTN_ACTION.RESTART] = _ => WebServerManager.GetInstance().Restart(),
        [POPUP_BTN_ACTION.QUIT] = _ => AppManager.GetInstance().Quit(),
        [POPUP_BTN_ACTION.WEBVIEW] = data => Router.ActionWebview(data.title, data.link),
        [POPUP_BTN_ACTION.COLLABOLINK] = data => AskLink(data.link),
        [POPUP_BTN_ACTION.LOGOUT] = _ => Logout(),
    };

    /// <summary>Raised with every action of a server's button, before it is carried out.</summary>
    public static Signal<POPUP_BTN_ACTION> OnAction => App.Current.Service<Presses>().Signal;

    /// <summary>Raised when a message is put away without an answer, by its cross or the back key.</summary>
    public static Signal OnDismissed => App.Current.Service<Presses>().Dismissed;

    private static ServerPopupManager Router => ServerPopupManager.GetInstance();

    /// <summary>Carries out what a server's button says.</summary>
    public static void DoAction(POPUP_BTN_ACTION action, P_Popup data)
    {
        OnAction.Raise(action);
        Actions.GetValueOrDefault(action)?.Invoke(data);
    }

    /// <summary>Opens a record's link: the store outside of the game, all else inside.</summary>
    public static void DoLink(P_Popup data)
    {
        if (string.IsNullOrEmpty(data.link)) return;
        if (data.type == Consts.POPUP_LOWVERSION) Router.ActionLink(data.link);
        else if (data.link == Consts.SUPPORT_URL) Router.ActionWebview(LocalizingManager.GetStr("title_cs"), SupportUrl(data));
        else Router.ActionWebview("", data.link);
        if (data.type != Consts.POPUP_BLOCKED) return;
        // The page would go with the scene, unread.
        if (PopupManager.GetInstance().Get<PopWebView>() is { Active: true } page) page.OnPopupClose += Logout;
        else Logout();
    }

    private static string SupportUrl(P_Popup data) =>
        data.options?.GetValueOrDefault(Consts.SUPPORT_URL) ?? WebServerData.GetInstance().authData.supportUrl;

    // The server knows where its code leads.
    private static void AskLink(string? code) =>
        WebServerIO.GetInstance().Request(new ToS_COLLABOLINK { code = code }, true).OnComplete += reply =>
        {
            if (reply.method == "WEBPAGE") Router.ActionWebview("", reply.linkUrl);
            else if (reply.method == "LINK") Router.ActionLink(reply.linkUrl);
        };

    private static void Logout()
    {
        App.Current.Service<ServerRoutes>().OnLogout.Raise();
        WebServerManager.GetInstance().Restart();
    }

    private sealed class Presses
    {
        public Signal<POPUP_BTN_ACTION> Signal { get; } = new();
        public Signal Dismissed { get; } = new();
    }
}
