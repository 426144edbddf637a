using Client.Net;
using Client.Ui;

namespace Client.Lobby;

/// <summary>The events' button: something new is behind it once a day, and whenever an event waits for the player.</summary>
public sealed class BtnLobbyEvent : BtnLobbyAlertBase
{
    private const string Seen = nameof(PlayerPrefsType.LOBBY_EVENT);

    public BtnLobbyEvent()
        : base("", CheckAlert, ServerPopupManager.GetInstance().OnChangeBanner, WebServerData.GetInstance().eventDatas.OnChange) { }

    protected override void OnClickBtn() => App.Prefs.SetToday(Seen, App.Clock.Now);

    private static bool CheckAlert()
    {
        var app = App.Current;
        var banners = ServerPopupManager.GetInstance().GetEventBannerData();
        var events = WebServerData.GetInstance().eventDatas;
        return banners.Count > 0 && (!app.Prefs.IsToday(Seen, app.Clock.Now) || banners.Any(banner => events.GetAlert(banner.link)));
    }
}
