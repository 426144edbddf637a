/*
 * Shows how many of the day's videos are already rewarded and starts the next one. The numbers
 * live in AdvertisingManager: Display reads them when the popup is shown and again whenever
 * OnChangeAdData is raised. A press goes through PlayAd, which asks the server before AdmobUtil
 * shows the video.
 */
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The videos of the day, each of which is worth a ticket.</summary>
[Popup("pop_adFreeStation")]
public sealed class PopAdFreeStation : PopupBase
{
    private static readonly Color colorDisable = new(0.5f, 0.5f, 0.5f);

    private readonly Label tf_count = new Label { Name = "tf_count", FontSize = 46, Position = new(-34, -12) }.Golden(Weight.Black);
    private readonly Label tf_most = new Label { FontSize = 24, Weight = Weight.Bold, Color = Ink.Second, Y = -17 }
        .Column(4, 90, Align.Left);
    private readonly Node fx_View_MovieClip_01 = Sparkles.Glitter(new(380, 70), 10);
    private readonly GameButton btn_show;

    public PopAdFreeStation()
    {
        var frame = Body.Add(new PopupFrame(new(800, 450), LocalizingManager.GetStr("ad_station"), Close));
        frame.Add(new Sprite("freeAdvertising/img_freevideo_bg") { Name = "texture_bg1", Position = new(-208, -27) });
        var counter = frame.Add(new Sprite("freeAdvertising/img_freevideo_bg_1") { Name = "texture_bg2", Position = new(181, 95) });
        counter.Add(new Label(LocalizingManager.GetStr("ad_seen")) { FontSize = 16, Color = Ink.Second, Y = 30 });
        counter.Children.Add([tf_count, tf_most]);
        frame.Add(new PointList { Position = new(181, 10) }).Write(LocalizingManager.GetStr("pop_adInfo_msg"), 376);
        btn_show = frame.Add(new GameButton("gold", LocalizingManager.GetStr("pop_adchance_view"), new(390, 72), OnClickShow)
        {
            Name = "btn_show", Position = new(181, -164),
        });
        btn_show.Add(new Sprite("freeAdvertising/img_freevideo_btn") { Name = "Texture", Position = new(-86, 2) });
        btn_show.Add(fx_View_MovieClip_01);
        // ParseData raises this signal, so the count and the button follow a new server answer
        // while the popup stays open.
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
        tf_most.Text = "/ " + StringUtil.GetZeroNum(Advertising.Daily_MaxCnt);
        // The button needs a limit of at least 1 and fewer rewards than that: 3 of 5 enables it, 5
        // of 5 and 0 of 0 do not.
        btn_show.Enabled = fx_View_MovieClip_01.Active = Advertising.IsEnableDailyAd;
        btn_show.Tint = btn_show.Enabled ? Color.White : colorDisable;
    }

    private static void OnClickShow()
    {
        // Checked before the server is asked, because ShowRewardAD returns silently when no video
        // is loaded and the player would see nothing happen. The check also calls Init, which
        // starts the ad service if nothing has yet.
        if (AdmobUtil.IsRewardLoaded()) Advertising.PlayAd(AdvertisingManager.E_AD_TYPE.DAILY);
        else PopCommon.Create(LocalizingManager.GetStr("alarm"), LocalizingManager.GetStr("load_ad"), useClose: true);
    }
}
