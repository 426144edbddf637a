namespace Client;

/// <summary>The lobby's way to the videos of the day; it glows while some are left.</summary>
public sealed class BtnLobbyAdStation : BtnLobbyAlertBase
{
    private readonly TileGlow effect = new() { Active = false };

    public BtnLobbyAdStation()
        : base("", null, AdvertisingManager.GetInstance().OnChangeAdData)
    {
        Add(effect);
        this.AtSide("btn_adStation", "lobby/tile", LocalizingManager.GetStr("lobby_free"));
        Add(new Sprite("icon/video") { Size = new(42, 42) });
    }

    public override void Display() => objAlert.Active = effect.Active = AdvertisingManager.GetInstance().IsEnableDailyAd;

    protected override void OnClickBtn() => PopupManager.GetInstance().Open<PopAdFreeStation>();
}
