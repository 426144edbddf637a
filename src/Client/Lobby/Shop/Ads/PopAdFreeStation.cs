namespace Client;

/// <summary>Everything that the house gives away: the videos of the day, and the tickets that come back with time.</summary>
[Popup("pop_adFreeStation")]
public sealed class PopAdFreeStation : PopupBase
{
    private static readonly Color colorDisable = new(0.5f, 0.5f, 0.5f);

    private readonly Label tf_count = new() { Name = "tf_count", FontSize = 44, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Y = 2 };
    private readonly GameButton btn_show;

    public PopAdFreeStation()
    {
        var frame = Body.Add(new PopupFrame(new(760, 430), LocalizingManager.GetStr("ad_station"), Close));
        var video = frame.Add(new Node("video") { Position = new(-236, -27) });
        video.Add(new Sprite("plate:violet") { Size = new(236, 326) });
        video.Add(new Sprite("icon/video") { Size = new(92, 92), Y = 86 });
        video.Add(tf_count);
        video.Add(new Label(LocalizingManager.GetStr("ad_seen")) { FontSize = 15, Color = Ink.Second, Y = -44 });
        btn_show = video.Add(new GameButton("gold", LocalizingManager.GetStr("pop_adchance_view"), new(204, 58), OnClickShow) { Name = "btn_show", Y = -118 });
        var tickets = frame.Add(new Grid { Name = "tickets", Gap = new(18, 0), Position = new(128, 46) });
        tickets.Add(new BtnLobbyWait("btn_lottery", "icon/ticket", "ad_ticket_chip", ads => ads.LeftSec_Lobby, ads => ads.DateTime_OpenLobbyLottery, ads => ads.IsEnableLotteryOpen, ads => ads.RequestLotteryOpen("LOBBY")));
        tickets.Add(new BtnLobbyWait("btn_lotteryCoin", "icon/coin", "ad_ticket_coin", ads => ads.LeftSec_LobbyFreeCoin, ads => ads.DateTime_OpenLobbyFreeCoinLottery, ads => ads.IsEnableCoinLotteryOpen, ads => ads.RequestLotteryOpen("FREECOIN")));
        frame.Add(new ScrollText(new(486, 118)) { Text = LocalizingManager.GetStr("pop_adInfo_msg"), Position = new(128, -122) });
        Listen(Advertising.OnChangeAdData, Display);
    }

    private static AdvertisingManager Advertising => AdvertisingManager.GetInstance();

    protected override void OnShow()
    {
        base.OnShow();
        Display();
    }

    private void Display()
    {
        tf_count.Text = StringUtil.GetZeroNum(Advertising.Daily_RwdCnt);
        btn_show.Enabled = Advertising.IsEnableDailyAd;
        btn_show.Tint = btn_show.Enabled ? Color.White : colorDisable;
    }

    private static void OnClickShow()
    {
        if (AdmobUtil.IsRewardLoaded()) Advertising.PlayAd(AdvertisingManager.E_AD_TYPE.DAILY);
        else PopCommon.Create(LocalizingManager.GetStr("alarm"), LocalizingManager.GetStr("load_ad"), useClose: true);
    }
}
