namespace Client.Ui;

/// <summary>Where the server's records and buttons lead. Features add what is theirs.</summary>
public sealed class ServerRoutes
{
    /// <summary>Which popup a record opens, by its type.</summary>
    public Dictionary<string, Action<P_Popup>> Kinds { get; } = new()
    {
        [Consts.POPUP_IMG] = data => PopupManager.GetInstance().Open<PopServerImg>().Init(data),
        [Consts.POPUP_IMGLINK] = data => PopupManager.GetInstance().Open<PopServerImgFullscreen>().Init(data),
        [Consts.POPUP_MAX_ALERT] = data => PopMaxAlert.Create(data).OnPopupClose = ServerPopupManager.GetInstance().SystemPopNext,
        [Consts.POPUP_TOAST_MID] = data => PopToastMiddle.AddList(data),
        [Consts.POPUP_TOAST_TOP] = data =>
        {
            if (PopToast.Create(ServerText.Plain(data.text)) == null) ServerPopupManager.GetInstance().SystemPopNext();
        },
    };

    /// <summary>The places to which more leads than a page or a popup.</summary>
    public Dictionary<GAME_UI, Action> Ways { get; } = [];

    /// <summary>Raised with each record of a reply, before it is queued.</summary>
    public Signal<P_Popup> OnArrived { get; } = new();

    /// <summary>A button signs the player out.</summary>
    public Signal OnLogout { get; } = new();
}
