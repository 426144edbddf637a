using Client;
using Client.Lobby;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;
using Server;

namespace Tests;

/// <summary>Lucky boxes, roulette, safe box, tickets and offers, played in the lobby of a real server.</summary>
public class HouseGamesTests
{
    private static long Held(Played game, Asset asset) => game.Server.Context.Accounts.Balance(game.Store.authData.userId, asset);

    private static bool Sees(Played game, string name) => game.App.Stage.Drawn.Any(node => node.Name == name && node.Touchable);

    [Fact]
    public void AFreeBoxOpensOnceADayAndItsChipsComeWithTheEnd()
    {
        using var game = new Played().OpenPage("SceneShop").SeeGifts();
        game.Do(() => GameSceneManager.GetInstance().Go("SceneShop", "LUCKYBOX"));
        game.For(0.5);
        var before = game.Store.playerData.chip;
        game.Press("btnFree");
        game.For(0.5);
        game.Press("btn_Txt");
        game.Until(() => Sees(game, "btnBuy10"));
        Assert.Equal(StringUtil.ParseMoney(before), game.Read<ViewChip>());
        game.For(0.5);
        game.Press("Ok");
        game.For(2);
        AssertAllIsShown(game);
        Assert.False(Sees(game, "btnFree"));
        Assert.NotNull(game.Ask(new ToS_PURCHASE_PRODUCT { productId = "NORMAL_FREE" }).Error);
    }

    [Fact]
    public void WhoBuysAnotherBoxHasThePrizeOfTheLastAndSeesItFlyOutOfNothing()
    {
        using var game = new Played().OpenPage("SceneShop").SeeGifts();
        game.Do(() => GameSceneManager.GetInstance().Go("SceneShop", "LUCKYBOX"));
        game.For(0.5);
        game.Press("btnFree");
        game.For(0.5);
        game.Press("btn_Txt");
        game.Until(() => Sees(game, "btnBuy1"));
        var first = Held(game, Asset.Chip);
        game.For(0.5);
        game.Press("btnBuy1");
        game.Until(() => Sees(game, "btnSkip"));
        Assert.Empty(game.App.Overlay.All<RewardFlight>());
        game.For(1);
        Assert.Equal(StringUtil.ParseMoney(first), game.Read<ViewChip>());
        Assert.NotEqual(first, Held(game, Asset.Chip));
    }

    [Fact]
    public void TenDrawsBringElevenPresentsAndTheirListCanBeSeenAtOnce()
    {
        using var game = new Played().OpenPage("SceneShop");
        var reply = game.Ask(new ToS_PURCHASE_PRODUCT { productId = "NORMAL_11" }).Reply!;
        Assert.Equal((11, 0), (reply.resultData!.Count, Held(game, Asset.RubyFree) - game.Store.playerData.ruby));
        var view = game.App.Scenes.Active!.All<UIShopLuckyBoxResult>().First();
        game.Do(() =>
        {
            view.Active = true;
            view.Init(reply.resultData, []);
        });
        game.Until(() => Sees(game, "btnSkip"));
        game.Press("btnSkip");
        game.For(1);
        Assert.Equal(11, view.All<ListItemSkipReward>().Count(card => card.OnStage));
    }

    // Only members may open their boxes, and a plan that is bought opens them.
    [Fact]
    public void AMembershipOpensItsBoxAndWidensTheSafe()
    {
        using var game = new Played().OpenPage("SceneShop");
        var limit = game.Store.playerData.chipMaxSafe;
        Assert.NotNull(game.Ask(new ToS_PURCHASE_PRODUCT { productId = "MEMBER_FREE" }).Error);
        Assert.Null(game.Ask(new ToS_PURCHASE_PRODUCT { productId = "g_ov_member_gold", options = new() { ["PAYMENT"] = "LOCAL" } }).Error);
        Assert.Equal((MEMBERSHIP_GRADE.GOLD, 2 * limit), (game.Store.membershipPlanData.membership, game.Store.playerData.chipMaxSafe));
        Assert.Null(game.Ask(new ToS_PURCHASE_PRODUCT { productId = "MEMBER_FREE" }).Error);
    }

    [Fact]
    public void TheRouletteStopsWhereTheServerSaysAndPaysItsGrade()
    {
        using var game = AtTheRoulette();
        long chips = Held(game, Asset.Chip), coins = Held(game, Asset.Coin);
        ToC_PLAY_ROULETTE? result = null;
        using var listening = game.App.Service<RouletteManager>().OnPlayRoulette.Listen(reply => result = reply);
        game.Press("btn_start");
        game.Until(() => result != null);
        game.Back();
        game.Until(() => game.Popups.Contains("pop_minigameResult"));
        Assert.Equal(result!.resultNumber, string.Join(',', game.App.Scenes.Active!.All<RouletteBase>().Select(wheel => wheel.value)));
        Assert.Equal(game.App.Service<RouletteManager>().dic_datas["COIN:10"][result.grade!], Held(game, Asset.Chip) - chips);
        Assert.Equal(10_000, coins - Held(game, Asset.Coin));
        game.For(2);
        AssertAllIsShown(game);
    }

    [Fact]
    public void WhoPlaysTheRouletteOnAndOnReadsHowToEndIt()
    {
        using var game = AtTheRoulette();
        game.Press("tab2");
        game.Press("btn_start");
        game.Until(() => game.Sight.Shows("한 번을 누르면 이번 회전으로 끝납니다."));
        Assert.False(game.App.Scenes.Active!.All<SceneMiniGame>().Single().btn_close.Enabled);
        game.Press("tab1");
        game.Until(() => game.Popups.Contains("pop_minigameResult"));
        var coins = Held(game, Asset.Coin);
        game.For(5);
        Assert.Equal(coins, Held(game, Asset.Coin));
    }

    [Fact]
    public void WhoHurriesTheRouletteOnSeesNoPrizeBeforeTheWheelsStand()
    {
        using var game = AtTheRoulette();
        game.Press("btn_start");
        game.Until(() => game.Popups.Contains("pop_minigameResult"));
        game.For(2);
        var first = game.Read<ViewChip>();
        AssertAllIsShown(game);
        game.Do(PopMinigameResult.CloseOpen);
        game.Do(() => RouletteManager.GetInstance().Play());
        game.For(2);
        Assert.NotEqual(StringUtil.ParseMoney(Held(game, Asset.Chip)), first);
        Assert.Equal(first, game.Read<ViewChip>());
    }

    [Fact]
    public void WhoLeavesTheRouletteBeforeItsAnswerSeesHisPrize()
    {
        using var game = AtTheRoulette();
        var chips = Held(game, Asset.Chip);
        game.Do(() =>
        {
            RouletteManager.GetInstance().Play();
            GameSceneManager.GetInstance().Go(Consts.SCENE_LOBBY);
        });
        game.Until(() => Held(game, Asset.Chip) > chips);
        game.For(1);
        AssertAllIsShown(game);
    }

    [Theory]
    [InlineData("SceneShop", "MEMBERSHIP")]
    [InlineData("SceneInbox", "MEMBERSHIP")]
    [InlineData("SceneJackpot", null)]
    public void APlanThatIsStillReportedAfterItsEndIsAskedForOnce(string page, string? tab)
    {
        using var game = new Played().OpenPage("SceneSetting");
        var plan = game.Store.membershipPlanData;
        void Outlast()
        {
            if (plan.IsNormal()) plan.Init(new() { type = "GOLD" });
        }
        game.Do(() =>
        {
            Outlast();
            plan.OnChange.Listen(Outlast);
            if (tab == null) PopSafebox.Open(PopSafebox.E_TYPE.Chip);
            else GameSceneManager.GetInstance().Go(page, tab);
        });
        game.For(4);
        Assert.Single(game.Line.Sent, sent => sent.StartsWith(nameof(ToS_REFRESH_EXPIRED_ITEM)));
    }

    [Fact]
    public void APlanThatEndsWhileTheMachineSleepsIsAskedForWhenItWakes()
    {
        using var game = new Played().OpenPage("SceneShop");
        game.Do(() =>
        {
            game.Store.membershipPlanData.Init(new() { type = "GOLD", leftSec = 3600 });
            GameSceneManager.GetInstance().Go("SceneShop", "MEMBERSHIP");
        });
        game.Step(3700);
        game.For(2);
        Assert.Single(game.Line.Sent, sent => sent.StartsWith(nameof(ToS_REFRESH_EXPIRED_ITEM)));
    }

    [Fact]
    public void APremiumMemberCannotPressThePricesOfGold()
    {
        using var game = new Played().OpenPage("SceneJackpot");
        game.Ask(new ToS_PURCHASE_PRODUCT { productId = "g_ov_member_premium", options = new() { ["PAYMENT"] = "LOCAL" } });
        game.Do(() => GameSceneManager.GetInstance().Go("SceneShop", "MEMBERSHIP"));
        game.For(0.5);
        var open = game.App.Stage.Drawn.OfType<PriceButton>().Where(price => price.Enabled);
        Assert.Equal(["UIMembership_Premium"], open.Select(price => price.Parent!.Name).Distinct());
    }

    [Theory]
    [InlineData("btn_lottery", Asset.Chip)]
    [InlineData("btn_lotteryCoin", Asset.Coin)]
    public void ADueTicketShowsInTheLobbyAndThenCountsDown(string name, Asset prize)
    {
        using var game = new Played().OpenPage("SceneLobby");
        game.For(3);
        game.CloseAll();
        var badge = game.App.Scenes.Active!.All<BtnLobbyGift>().Single(button => button.Name == name);
        var before = Held(game, prize);
        Assert.True(badge.objAlert.Active);
        game.Press(name);
        game.Until(() => game.Popups.Contains("pop_lottery"));
        game.For(0.5);
        // Presses that began while it was still being scratched do not close it, but the game can.
        for (var press = 0; press < 5; press++)
        {
            game.Back();
            game.For(0.3);
        }
        Assert.Contains("pop_lottery", game.Popups);
        game.CloseAll();
        Assert.True(Held(game, prize) > before);
        AssertAllIsShown(game);
        Assert.False(badge.objAlert.Active || badge.Enabled);
        Assert.Matches(@"^\d\d:\d\d:\d\d$", badge.All<AdBar>().Single().Label.Text);
    }

    [Theory]
    [InlineData("7 0 0", 100)]
    [InlineData("5 back", 0)]
    [InlineData("max", 100)]
    [InlineData("pop_safebox/tab2 max", 500)]
    [InlineData("1 0 0 0 0 0 0 0 0 0 0 0 moneyunit", 500_000_000_000, PopSafebox.E_TYPE.Chip)]
    public void TheSafeTakesNoMoreThanItHolds(string keys, long expected, PopSafebox.E_TYPE type = PopSafebox.E_TYPE.Coin)
    {
        using var game = new Played().OpenPage("SceneJackpot");
        game.Do(() => game.Store.playerData.Init(new()
        {
            ["COIN"] = "GAME:500,SAFE:900,MAX:1000,MAX_SAFE:1000",
            ["CHIP"] = "GAME:900000000000,SAFE:0,MAX:900000000000,MAX_SAFE:500000000000",
        }));
        game.Do(() => PopSafebox.Open(type));
        game.For(0.5);
        foreach (var key in keys.Split(' ')) game.Press(key);
        var value = game.App.Scenes.Active!.All<Label>().First(label => label.Name == "value" && label.Above<PopSafebox>() != null);
        Assert.Equal(StringUtil.ParseMoney(expected), value.Text);
    }

    [Theory]
    [InlineData(PopSafebox.E_TYPE.Chip, Asset.ChipSafe, 5)]
    [InlineData(PopSafebox.E_TYPE.Coin, Asset.CoinSafe, 5_000)]
    public void TheSafeKeepsTheMoneyThatItShows(PopSafebox.E_TYPE type, Asset safe, long kept)
    {
        using var game = new Played().OpenPage("SceneJackpot");
        game.Do(() => PopSafebox.Open(type));
        game.For(0.5);
        game.App.Keyboard.Type("57");
        game.Hit(Key.Backspace);
        game.Hit(Key.Enter);
        game.Until(() => Held(game, safe) == kept);
        game.For(0.5);
        game.Hit(Key.Enter);
        game.For(0.5);
        Assert.Equal(kept, Held(game, safe));
        game.Press("pop_safebox/tab2");
        foreach (var (part, press) in new (string, Action)[] { ("2", () => game.Press("enter_output")), ("3", () => game.Hit(Key.Enter)) })
        {
            var before = Held(game, safe);
            game.For(1);
            game.Press(part);
            press();
            game.Until(() => Held(game, safe) < before);
            // The second press of a double one.
            game.For(0.1);
            press();
            Assert.Equal(["pop_safebox"], game.Popups);
        }
        Assert.Equal(0, Held(game, safe));
    }

    [Fact]
    public void AVideoIsRewardedOnlyWhenItWasSeenToItsEnd()
    {
        using var game = new Played().OpenPage("SceneJackpot").SeeGifts();
        var before = Held(game, Asset.Chip);
        game.Do(() => AdvertisingManager.GetInstance().PlayAd(AdvertisingManager.E_AD_TYPE.DAILY));
        game.Until(() => game.Popups.Contains("pop_houseAd"));
        game.For(1);
        game.Press("btn_close");
        game.For(1);
        Assert.Equal((before, 0), (Held(game, Asset.Chip), AdvertisingManager.GetInstance().Daily_RwdCnt));
        game.Do(() => AdvertisingManager.GetInstance().PlayAd(AdvertisingManager.E_AD_TYPE.DAILY));
        game.Until(() => game.Popups.Contains("pop_completeAd"));
        game.For(0.5);
        game.Press("btn_submit");
        game.For(0.5);
        Assert.Equal(["pop_lottery"], game.Popups);
        Assert.Equal(StringUtil.ParseMoney(before), game.Read<ViewChip>());
        game.Back();
        game.For(3);
        AssertAllIsShown(game);
        game.Back();
        game.For(0.5);
        Assert.Empty(game.Popups);
        Assert.True(Held(game, Asset.Chip) > before);
    }

    // Nobody gets a reward without a video, or twice for one.
    [Theory]
    [InlineData("DAILY")]
    [InlineData("REFILL")]
    [InlineData("NULL")]
    [InlineData("")]
    public void ARewardNeedsItsVideo(string type)
    {
        using var game = new Played().EnterLobby();
        var before = Held(game, Asset.Chip);
        Assert.Equal("no", game.Ask(new ToS_ADVERTISING { action = "REWARD", type = type }).Reply!.result);
        game.Ask(new ToS_ADVERTISING { action = "PLAYAD", type = type });
        Assert.Equal("no", game.Ask(new ToS_ADVERTISING { action = "REWARD", type = type }).Reply!.result);
        Assert.Equal(before, Held(game, Asset.Chip));
    }

    [Fact]
    public void AnOfferIsKeptForItsPlayerUntilItsTimeHasCome()
    {
        using var game = new Played().EnterLobby();
        var offers = game.App.Service<SavePopupManager>();
        P_Popup Offer(string id, string seconds) =>
            new() { type = "PRDHEAL", options = new() { ["POPUP_ID"] = id, ["SAVE_SEC"] = seconds } };
        game.Do(() =>
        {
            offers.Create(Offer("PRDHEAL", "60"));
            offers.Create(Offer("PRDMADE", "0"));
            offers.Create(new() { type = "PRDHEAL", options = new() { ["POPUP_ID"] = "PRDHEAL#GIRLCHAR" } });
            Assert.Equal(["PRDHEAL"], offers.GetSavedPopup().Select(offer => offer.options!["POPUP_ID"]));
        });
        foreach (var (name, saved) in (ReadOnlySpan<(string, int)>)[("another", 0), ("player", 1)])
        {
            game.Restart();
            game.EnterLobby(name);
            game.Do(() => Assert.Equal(saved, SavePopupManager.GetInstance().GetSavedPopup().Count));
        }
        game.For(61);
        game.Do(() => Assert.Empty(SavePopupManager.GetInstance().GetSavedPopup()));
        Assert.False(game.App.Prefs.Has("PRDHEAL"));
    }

    [Fact]
    public void AnOfferThatWaitsWhenTheLobbyIsShownCountsDownAndGoes()
    {
        using var game = new Played().OpenPage("SceneJackpot");
        game.Do(() => SavePopupManager.GetInstance().Create(new()
        {
            type = "PRDMADE", options = new() { ["POPUP_ID"] = "PRDMADE", ["SAVE_SEC"] = "6" },
        }));
        game.Do(() => GameSceneManager.GetInstance().Go("SceneLobby"));
        game.For(1.5);
        Assert.True(game.Sight.Shows("00:00:04"));
        game.For(6);
        Assert.False(game.Sight.Shows("btn_Made"));
    }

    // A ticket that somebody else opens must not hold up what comes after it.
    [Fact]
    public void WhoLostAllIsHelpedAndSeesAnOffer()
    {
        using var game = new Played().OpenPage("SceneJackpot");
        var player = game.Store.authData.userId;
        game.Server.Context.Accounts.Commit(ledger => ledger.Change(player, Asset.Chip, -ledger[player, Asset.Chip], "test"));
        game.Do(() => ServerPopupManager.GetInstance().SystemPopAddList([new() { type = "LOTTERYTICKET", title = "LOTTERYTICKET_LUCKY" }]));
        game.Ask(new ToS_LOBBY());
        game.Do(() => ServerPopupManager.GetInstance().SystemPopNext());
        game.Until(() => game.Popups.Contains("pop_serverMsg"));
        Assert.Equal(50_000_000, Held(game, Asset.Chip));
        game.For(0.5);
        game.Back();
        game.Press("btn_cancel");
        game.Until(() => game.Popups.Contains("pop_offerProduct"));
        game.For(0.5);
        Assert.Equal(["pop_offerProduct"], game.Popups);
        Assert.Equal(1, game.App.SceneService<PopupManager>().Get<PopOfferProduct>().Find("body")!.Alpha);
        game.Press("btnPurchase1");
        game.For(0.5);
        game.Press("btn_submit");
        game.For(0.5);
        game.Press("btn_submit");
        game.Until(() => Held(game, Asset.Chip) == 5_050_000_000);
        game.For(1);
        Assert.DoesNotContain("pop_offerProduct", game.Popups);
        Assert.False(game.App.Prefs.Has("PRDHEAL"));
    }

    private static void AssertAllIsShown(Played game) => Assert.Equal(
        (StringUtil.ParseMoney(Held(game, Asset.Chip)), StringUtil.ParseMoney(Held(game, Asset.Coin) / 1000)),
        (game.Read<ViewChip>(), game.Read<ViewCoin>()));

    [Fact]
    public void WhoHasTurnedBackIsNotLedToTheRoulette()
    {
        using var game = new Played().OpenPage("SceneJackpot").SeeGifts();
        var come = game.Line.Delay("ToS_ROULETTE_INFO");
        game.Do(RouletteManager.Enter);
        game.Back();
        come();
        game.For(3);
        Assert.DoesNotContain("pop_minigameTodayInfo", game.Popups);
    }

    private static Played AtTheRoulette()
    {
        var game = new Played().OpenPage("SceneJackpot").SeeGifts();
        game.Do(RouletteManager.Enter);
        game.Until(() => game.Popups.Contains("pop_minigameTodayInfo"));
        game.For(0.5);
        game.Press("btn_goMiniGame");
        game.For(0.5);
        return game;
    }
}
