/*
 * Drives services that reach outside the game, with the outside replaced where a test must watch
 * or disturb it: Desktop keeps notices in a list, and SlowAds wraps the real ads so that early
 * loads fail. The ad, link and log tests play a whole game through Played, while the reminder
 * tests step a bare App by hand. Each test creates its App or Played first, then sets up managers
 * through GetInstance, and then lets game time pass.
 */
using System.Net;
using Client;
using Client.Account;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Tests;

/// <summary>Advertisements, reminders, links and the usage log.</summary>
public class PlatformServiceTests
{
    private sealed class Desktop : Platform
    {
        public List<string> Shown { get; } = [];

        public override void Notify(Notice notice) => Shown.Add(notice.Title);

        public override void WithdrawNotices() => Shown.Clear();
    }

    /// <summary>Has no video at first, and tells so from another thread.</summary>
    private sealed class SlowAds : AdService
    {
        /// <summary>
        /// Counts over all videos of this service: each Create makes a new Video but hands it the
        /// same SlowAds.
        /// </summary>
        public int Loads { get; private set; }

        public override IAd Create(bool rewarded, Action<AdEvent> tell) =>
            rewarded ? new Video(this, base.Create(true, tell), tell) : base.Create(false, tell);

        private sealed class Video(SlowAds service, IAd real, Action<AdEvent> tell) : IAd
        {
            public bool IsLoaded => real.IsLoaded;

            public void Load()
            {
                // The count rises before it is compared, so loads 1 and 2 fail and later ones are
                // real. Wait holds the caller until the other thread has told the failure.
                if (++service.Loads > 2) real.Load();
                else Task.Run(() => tell(AdEvent.FailedToLoad)).Wait();
            }

            public void Show() => real.Show();
        }
    }

    [Fact]
    public void AVideoThatFailsToLoadIsToldAndTriedAgainEveryFiveSeconds()
    {
        using var game = new Played().EnterLobby().ShowPopups();
        game.CloseAll();
        var service = new SlowAds();
        game.App.Provide<AdService>(service);
        game.Do(() => PopupManager.GetInstance().Open<PopAdFreeStation>());
        game.Tap("btn_show");
        game.For(4.9);
        Assert.True(game.Sight.Shows("광고를 불러오고 있습니다."));
        Assert.Equal(1, service.Loads);
        // 4.9 + 5.3 = 10.2 seconds, just past the retries at about 5 and 10, which makes three
        // loads.
        game.For(5.3);
        Assert.Equal(3, service.Loads);
        game.Tap("pop_common/btn_submit");

        // One that is left early is not reported.
        game.Tap("btn_show");
        game.Tap("pop_houseAd/btn_close");
        game.Tap("btn_show");
        game.Until(() => game.Popups.Contains("pop_completeAd"));
        Assert.Equal(1, game.App.Service<AdvertisingManager>().Daily_RwdCnt);
        Assert.Equal("rewardads_r count:2", game.App.Events()[^1]);
    }

    [Fact]
    public void TheAdCoinCountsDownAndOpensByItself()
    {
        using var game = new Played().EnterLobby().ShowPopups();
        game.CloseAll();
        var button = new BtnLobbyAdCoin();
        game.Do(() => game.App.Overlay.Add(button));
        void Wait(int seconds) => game.Do(() => AdvertisingManager.GetInstance().ParseLotteryData($"ADCOIN_LEFTSEC={seconds}"));
        // This value hides the button, while 90 shows it disabled, as 1 * 60 + 30 or 00:01:30.
        Wait(-9999);
        Assert.False(game.Sight.Shows("btn_adCoin/body"));
        Wait(90);
        Assert.True(game.Sight.Shows("00:01:30") && !button.Enabled);
        // One second more than the 90, with no new data: the button has to open from its own
        // countdown.
        game.For(91);
        Assert.True(game.Sight.Shows("btn_adCoin/effect"));
        game.Press("btn_adCoin");
        game.Until(() => game.Popups.Contains("pop_houseAd"));

        // The back key reaches the lobby neither through the video nor through its reward.
        game.Back();
        game.Until(() => game.Popups.Contains("pop_completeAd"));
        game.Back();
        Assert.Contains("pop_completeAd", game.Popups);
        Assert.DoesNotContain("pop_common", game.Popups);
    }

    /// <summary>
    /// The cases bracket the night: 21:00 and 07:59 fall in it, 20:59 and 08:00 do not. At night
    /// both settings are needed, by day push alone.
    /// </summary>
    [Theory]
    [InlineData("22:30", true, false, false)]
    [InlineData("22:30", true, true, true)]
    [InlineData("20:59", true, false, true)]
    [InlineData("21:00", true, false, false)]
    [InlineData("07:59", true, false, false)]
    [InlineData("08:00", true, false, true)]
    [InlineData("15:00", false, false, false)]
    public void TheLotteryRemindsWhoIsAwayAtHoursThatHeAllows(string opens, bool push, bool night, bool reminded)
    {
        var desktop = new Desktop();
        using var app = new App(clock: new Clock(start: new DateTime(2026, 3, 1, 6, 0, 0))) { Platform = desktop };
        // The clock starts at 06:00, before each time in the table, so the wait is positive: 20:59
        // gives 14 h 59 min, or 53,940 seconds.
        var wait = (TimeSpan.Parse(opens) - app.Clock.Now.TimeOfDay).TotalSeconds;
        PlayerSettingData.GetInstance().IsAllowPush = push;
        PlayerSettingData.GetInstance().IsAllowNightPush = night;
        AdvertisingManager.GetInstance().ParseLotteryData($"LOBBY_LEFTSEC={wait}");
        LocalNotificationManager.GetInstance().Init();
        app.Minimise(true);
        app.Step(wait - 1);
        Assert.Empty(desktop.Shown);
        // Crosses from one second before the opening to one second after it.
        app.Step(2);
        Assert.Equal(reminded ? ["복권이 도착했습니다!"] : [], desktop.Shown);
        app.Minimise(false);
        app.Step(1);
        Assert.Empty(desktop.Shown);
    }

    [Fact]
    public void WhoIsBackInTimeIsNotReminded()
    {
        using var app = new App();
        PlayerSettingData.GetInstance().IsAllowPush = true;
        AdvertisingManager.GetInstance().ParseLotteryData("LOBBY_LEFTSEC=5");
        LocalNotificationManager.GetInstance().Init();
        app.Minimise(true);
        app.Minimise(false);
        app.StepFor(6);
        Assert.DoesNotContain(app.Log.Recent, line => line.Contains("Notice"));
    }

    [Fact]
    public void ALinkCarriesItsValuesToTheNextSessionOnly()
    {
        using var game = new Played(options => options with { Developer = true });
        var links = game.App.Service<DynamicLinkUtil>();
        var link = "";
        links.OnShortLink.Listen(made => link = made);
        using var other = game.Another().SignIn("지영");
        var host = other.Store.authData.userId;
        // Space, plus, ampersand and equals sign have meanings of their own in a query, so the
        // value returns intact only if it is escaped on the way.
        game.Do(() => links.GetSampleLink(host, "달 빛+&="));
        game.Until(() => link != "");
        Assert.Equal(HttpStatusCode.OK, Web.Get(Web.Get(link).Location!).Status);
        var foreign = links.CreateLink("https://evil.example/pages/invite");
        Assert.Equal(HttpStatusCode.BadRequest, Web.Post(game.Server.Address + "link/shorten", ("longDynamicLink", foreign)).Status);

        game.App.Service<LinkService>().Opened = link;
        game.Do(links.Init);
        game.Until(() => links.LINKED_KEY != "");
        // Closing the session here must keep the values, as InitParameter has not handed them over
        // yet. The second Close, after it has, must clear them.
        game.Do(game.Session.Close);
        Assert.Equal((host, "달 빛+&="), (links.LINKED_KEY, links.QRV_INST_REFER));
        // Of two codes the last one counts, and its value ends at the next equals sign, so B=C
        // gives B. The flag without a value is passed over, and the referrer stays from the
        // earlier link.
        game.Do(() => links.ReceiveDynamicLink("x?code=A&flag&code=B=C"));
        Assert.Equal(new() { ["LINKED_KEY"] = "B", ["QRV_INST_REFER"] = "달 빛+&=" }, links.InitParameter([]));
        game.Do(game.Session.Close);
        Assert.Empty(links.InitParameter([]));
    }

    [Fact]
    public void AMalfunctionIsReportedInItsOwnOrder()
    {
        using var game = new Played(keepsAccounts: true).SignIn();
        game.Do(() =>
        {
            // A record with somebody else's userid is dropped, which is why the log holds a single
            // line below.
            VelmorPublicLog.GetInstance().SendPublicLog("QueueError", new() { ["userid"] = "another" });
            VelmorPublicLog.GetInstance().SendPublicLog("QueueError", new() { ["History"] = "한\n줄", ["Count"] = "3" });
        });
        game.For(0.1);
        // The line break inside History is written as a backslash and an n, so that a record stays
        // on one line. The type and userid follow the caller's own fields.
        Assert.EndsWith(
            $$$"""name":"REAL_QueueError","record":{"History":"한\n줄","Count":"3","type":"QueueError","userid":"{{{game.Store.authData.userId}}}"}}""",
            Assert.Single(File.ReadAllLines(Path.Combine(game.App.Data!, "usage.log"))));
    }
}
