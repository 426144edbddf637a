namespace Client;

/// <summary>The lobby's way to a video for coins: glows while one can be seen, and counts down until then.</summary>
public sealed class BtnLobbyAdCoin : BtnLobbyAlertBase
{
    /// <summary>The wait of what the server does not offer.</summary>
    private const int NotOffered = -9999;

    private readonly Node body = new("body");
    private readonly TileGlow effect = new();
    private readonly Sprite cover = new("pill") { Name = "cover", Size = new(58, 58), Alpha = 1 };
    private readonly Label lbTime = new() { Name = "time", FontSize = 12.5f, Weight = Weight.Bold, EvenDigits = true, Shadow = Ramp.Navy.Ink };
    private Routine? counting;

    public BtnLobbyAdCoin()
        : base("", null, Data.OnChangeLottertyData)
    {
        this.AtSide("btn_adCoin", "lobby/tile", LocalizingManager.GetStr("lobby_ad_coin"));
        Add(new Sprite("icon/coin") { Size = new(40, 40), Position = new(-3, 3) });
        Add(new Sprite("icon/video") { Size = new(24, 24), Position = new(13, -11) });
        body.Children.Add([effect, .. Children.Where(part => part != objAlert), cover, lbTime]);
        Add(body);
    }

    private static AdvertisingManager Data => AdvertisingManager.GetInstance();

    public override void Display()
    {
        counting?.Stop();
        body.Active = Touchable = Data.LeftSec_LobbyAdCoin != NotOffered;
        if (body.Active) SetState();
        else objAlert.Active = false;
    }

    protected override void OnClickBtn()
    {
        if (Data.IsEnableAdCoinOpen) Data.PlayAd(AdvertisingManager.E_AD_TYPE.ADCOIN);
    }

    private void SetState()
    {
        Enabled = objAlert.Active = effect.Active = Data.IsEnableAdCoinOpen;
        cover.Active = !Enabled;
        lbTime.Text = "";
        if (!Enabled) counting = Run(CountDown());
    }

    private IEnumerator<Wait> CountDown()
    {
        while (!Data.IsEnableAdCoinOpen)
        {
            lbTime.Text = StringUtil.GetTimeComma(Data.DateTime_OpenLobbyAdCoinLottery - App.Clock.Now);
            yield return Wait.Seconds(1);
        }
        SetState();
    }
}
