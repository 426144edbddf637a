namespace Client;

/// <summary>The events' button: something new is behind it once a day, and whenever an event waits for the player.</summary>
public class BtnLobbyEvent : BtnLobbyAlertBase
{
    private static ServerPopupManager Server => ServerPopupManager.GetInstance();

    public override void Display() => objAlert.Active = CheckAlert();

    protected override void InitEvent()
    {
        Listen(Server.OnChangeBanner, Display);
        Listen(WebServerData.GetInstance().eventDatas.OnChange, Display);
    }

    protected override void OnClickBtn() => App.Prefs.SetToday(nameof(PlayerPrefsType.LOBBY_EVENT), App.Clock.Now);

    private bool CheckAlert() => Server.list_eventBanners.Count > 0
        && (!App.Prefs.IsToday(nameof(PlayerPrefsType.LOBBY_EVENT), App.Clock.Now) || Server.list_eventBanners.Any(banner => WebServerData.GetInstance().eventDatas.GetAlert(banner.link ?? "")));
}
