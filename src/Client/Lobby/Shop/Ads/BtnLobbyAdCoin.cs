namespace Client.Lobby.Shop;

/// <summary>The lobby's way to a video for coins: glows while one can be seen, and counts down until then.</summary>
public sealed class BtnLobbyAdCoin : BtnLobbyAlertBase
{
    private readonly AdBar body;
    private Routine? counting;

    public BtnLobbyAdCoin()
        : base("", null, Data.OnChangeLottertyData) => (Name, body) = ("btn_adCoin", new(this, "icon/coin"));

    private static AdvertisingManager Data => AdvertisingManager.GetInstance();

    public override void Display()
    {
        counting?.Stop();
        body.Active = Touchable = Data.LeftSec_LobbyAdCoin != AdvertisingManager.NotOffered;
        if (body.Active) SetState();
        else objAlert.Active = false;
    }

    protected override void OnClickBtn()
    {
        if (Data.IsEnableAdCoinOpen) Data.PlayAd(AdvertisingManager.E_AD_TYPE.ADCOIN);
    }

    private void SetState()
    {
        Enabled = objAlert.Active = Data.IsEnableAdCoinOpen;
        if (Enabled) body.Show(LocalizingManager.GetStr("lobby_ad_coin"), glows: true);
        else counting = this.CountDown(() => Data.DateTime_OpenLobbyAdCoinLottery - App.Clock.Now, ShowLeft, SetState);
    }

    private void ShowLeft(TimeSpan left) => body.Show(StringUtil.GetTimeComma(left), glows: false, covered: true);
}
