using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The lobby's way to the videos of the day; it glows while some are left.</summary>
public sealed class BtnLobbyAdStation : BtnLobbyAlertBase
{
    private readonly AdBar body;

    public BtnLobbyAdStation()
        : base("", null, AdvertisingManager.GetInstance().OnChangeAdData)
    {
        Name = "btn_adStation";
        body = new(this, "icon/video");
    }

    public override void Display()
    {
        objAlert.Active = AdvertisingManager.GetInstance().IsEnableDailyAd;
        body.Show(LocalizingManager.GetStr("lobby_free"), glows: objAlert.Active);
    }

    protected override void OnClickBtn() => PopupManager.GetInstance().Open<PopAdFreeStation>();
}
