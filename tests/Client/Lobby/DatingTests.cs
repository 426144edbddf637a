/*
 * Follows partners, their dates, costumes and avatars through client and server together. Tests
 * change the server by committing to its ledger and then ask for the lobby, which brings the
 * client's Store up to date; some write to the Store directly to set a remaining time. Play logs
 * rounds that count towards a date, States reads the first three dates of a partner, and Tap
 * presses a node and waits for the effect. Time limits are reached by letting the game's clock run
 * on.
 */
using Client;
using Client.Lobby.Girls;
using Client.Net;
using Server;

namespace Tests;

public class DatingTests
{
    /// <summary>
    /// Follows one date from its refusal before the goal is met, through claiming and its story, to
    /// the costume it brings, and checks client and server at each stage.
    /// </summary>
    [Fact]
    public void ADateIsEarnedPaidOnceToldAndItsCostumeWorn()
    {
        using var game = new Played().OpenPage("SceneLobby");
        // The day's gifts are in the purse before the date's.
        game.CloseAll();
        game.OpenPage("SceneDatingList");
        var player = game.Store.authData.userId;
        Assert.Equal([DatingInfoData.STATE.RECEIVED, DatingInfoData.STATE.PROGRESS, DatingInfoData.STATE.DISABLED], States(game, "GCR00"));
        // The date is still in progress, so the server must refuse its reward.
        Assert.NotNull(game.Ask(new ToS_DATING_REWARD { datingId = "CMGCR00B" }).Error);
        game.CloseAll();
        // These rounds are lost ones; 20 of them complete this date, so it counts rounds and not
        // wins.
        Play(game, 20);
        Assert.Equal(DatingInfoData.STATE.COMPLETE, States(game, "GCR00")[1]);

        Tap(game, game.App.Stage.Drawn.OfType<SlotDating>().First(slot => slot.data.id_girl == "GCR00")
            .Find("window/interactionGirlChar")!);
        // Used twice below: the purse must have grown by 100,000,000, while a label on the result
        // page still shows this earlier sum.
        var before = game.Store.playerData.chip;
        game.Press("btn_get");
        game.Until(() => GameSceneName(game) == "SceneDatingResult");
        Assert.Equal(before + 100_000_000, game.Store.playerData.chip);
        Assert.Contains(game.App.Stage.Drawn.OfType<Label>(), label => label.Text == StringUtil.ParseMoney(before));
        // Reads the server's own count, which would be 2 if the claim had been booked twice.
        Assert.Equal(1, game.Server.Context.Accounts.Commit(ledger => ledger.Read<Deeds>(player, "deeds").Ever["DATING"]));
        game.For(1.5);
        game.Press("btn_GoStory");
        game.For(0.5);
        Assert.Contains(game.App.Stage.Drawn.OfType<Label>(), label => label.Text.EndsWith("물결 위로 저녁빛이 길게 번졌다."));
        game.Press("btnNext");
        game.For(0.5);
        Assert.True(game.App.Stage.Drawn.OfType<ViewDatingMissionInfo>().Single().Find("complete/fx")!.Active);
        // Taking the second reward moves the third date from DISABLED to PROGRESS.
        Assert.Equal([DatingInfoData.STATE.RECEIVED, DatingInfoData.STATE.RECEIVED, DatingInfoData.STATE.PROGRESS], States(game, "GCR00"));
        Assert.NotNull(game.Ask(new ToS_DATING_REWARD { datingId = "CMGCR00B" }).Error);
        game.CloseAll();

        // The page has come back to the costume that was won.
        game.Press("btn_select");
        game.Until(() => game.Store.girlCharData.dic["GCR00"].costume == "CTEGCR00B");
        Assert.Single(game.App.Stage.Drawn.OfType<ClothEffect>());
        // Requires exactly one such event, so a costume change reported twice fails too.
        Assert.Single(game.App.Events(), "GCR00 key:B");
    }

    /// <summary>
    /// The client names a price of 1 ruby, yet 100 are taken, so the server goes by its own price.
    /// The second request names the right price and is refused because the goal is already
    /// complete; the purse shows one payment.
    /// </summary>
    [Fact]
    public void AGoalIsBoughtOnceAtTheServersPrice()
    {
        using var game = new Played().OpenPage("SceneDatingList");
        var before = game.Store.playerData.ruby;
        game.Do(() => DatingManager.SendCompleteDating("CMGCR00B", "RUBY:1"));
        game.Until(() => game.Store.datingData.dic["CMGCR00B"].prog == 20);
        Assert.Equal(DatingInfoData.STATE.COMPLETE, States(game, "GCR00")[1]);
        Assert.NotNull(game.Ask(new ToS_COMPLETE_DATING { datingId = "CMGCR00B", price = "RUBY:100" }).Error);
        Assert.Equal(before - 100, game.Store.playerData.ruby);
    }

    [Fact]
    public void TheFullViewStandsUprightShowsWhatIsLackingInBlackAndEveryWayOutTurnsThePlaneBack()
    {
        using var game = new Played().OpenPage("SceneDatingList");
        // Leaving by the back button and by loading another scene are separate paths, and both
        // have to restore the wide stage.
        Action[] waysOut = [() => game.Back(), () => game.Do(() => game.App.Scenes.Load(() => new Node()))];
        foreach (var leave in waysOut)
        {
            game.Do(() => DatingManager.GetInstance().select = new("GCR00"));
            game.Do(() => ((SceneDatingFillView)GameSceneManager.GetInstance().Go("SceneDatingFillView")!).SetGirlID("GCR00", ""));
            Assert.Equal(new(640, 1136), game.App.Stage.Size);
            var girl = game.App.Stage.Drawn.OfType<SpineCharacter>().Single();
            Assert.Equal(Fill.None, girl.Fill);
            // Pressed on the first pass alone; the second relies on the costume being within reach
            // without it.
            if (leave == waysOut[0]) game.Press("btn_toggleCostume");
            game.For(0.3);
            game.Press("CTEGCR00C");
            // The partner was drawn without a fill before; the costume the player lacks turns her
            // black.
            Assert.Equal(("GCR00C", Fill.Black), (girl.spineName, girl.Fill));
            leave();
            // The stage is measured after a wait, since leaving need not turn it at once.
            game.For(2);
            Assert.Equal(new(1138, 640), game.App.Stage.Size);
        }
    }

    /// <summary>
    /// The object is made while 100 s are left, then the store is told 40. An answer near 40 shows
    /// that GetLeftTime reads the current reply and not the one from its construction; the range
    /// allows for a moment passing.
    /// </summary>
    [Fact]
    public void AGirlsTimeGoesOnFromTheNewestReply()
    {
        using var game = new Played().OpenPage("SceneDatingList");
        GirlCharInfoData girl = null!;
        float left = 0;
        game.Do(() => game.Store.girlCharData.Init(new() { ["GCR01"] = new P_GirlChar { leftSec = 100 } }));
        game.Do(() => girl = new("GCR01"));
        game.Do(() => game.Store.girlCharData.Init(new() { ["GCR01"] = new P_GirlChar { leftSec = 40 } }));
        game.Do(() => left = girl.GetLeftTime());
        Assert.InRange(left, 39, 40);
    }

    [Fact]
    public void TheCostumeButtonsListClosesAfterAChoiceAndAfterATapElsewhere()
    {
        using var game = new Played().OpenPage("SceneDatingList");
        var button = game.App.Stage.Drawn.OfType<SlotDating>().First().Find("btn_costume")!;
        var list = button.All<UICostumeMiniList>().Single();
        // Switched on by hand so that the test does not depend on the slot showing its costume
        // button.
        game.Do(() => button.Active = true);
        Tap(game, button.Find("btn")!);
        Assert.True(list.isOpend);
        game.Press("CTEGCR00A");
        Assert.False(list.isOpend);
        game.For(1);

        Tap(game, button.Find("btn")!);
        Assert.True(list.isOpend);
        // Feeds a raw press and release at a point outside the list, because no node is meant to
        // be hit.
        foreach (var down in new[] { true, false })
        {
            game.Do(() => game.App.Pointer.Feed(new(0, 310), down));
            game.For(0.1);
        }
        Assert.False(list.isOpend);
    }

    /// <summary>
    /// The text names the largest whole unit and drops the rest: 90,000 s are one day and an hour,
    /// told as one day; 3599 s are 59 minutes and 59 seconds, told as 59 minutes. Zero and negative
    /// times give an empty text.
    /// </summary>
    [Theory]
    [InlineData(90_000, "1일")]
    [InlineData(3599, "59분")]
    [InlineData(0, "")]
    [InlineData(-5, "")]
    public void AnOwnedGirlsTimeIsToldInItsLargestUnit(long seconds, string text) => Assert.Equal(text, mygirlItem.GetLeftTime(seconds));

    [Fact]
    public void ANewGirlBeginsWithHerFirstDateAndLeavesWhenHerTimeIsOver()
    {
        using var game = new Played().OpenPage("SceneDatingList");
        // Won before she is bought. Ten wins complete her date later, so these 15 would show it as
        // COMPLETE at once if they counted.
        Play(game, 15, "WIN");
        game.Server.Context.Accounts.Commit(ledger => ledger.Change(game.Store.authData.userId, Asset.RubyFree, 1000, "test"));
        Assert.Null(game.Ask(new ToS_PURCHASE_PRODUCT { productId = "g_girl_gcr01", productType = "ITEM" }).Error);
        // What was won before she came does not count for her.
        Assert.Equal([DatingInfoData.STATE.RECEIVED, DatingInfoData.STATE.PROGRESS, DatingInfoData.STATE.DISABLED], States(game, "GCR01"));
        Play(game, 10, "WIN");
        Assert.Equal(DatingInfoData.STATE.COMPLETE, States(game, "GCR01")[1]);
        var cell = default(mygirlItem)!;
        // The cell is put on the overlay by itself, which offers its btnApply without opening the
        // page that lists partners.
        game.Do(() => (cell = game.App.Overlay.Add(new mygirlItem())).SetData("GCR01", game.Store.girlCharData.dic["GCR01"]));
        game.Press("btnApply");
        game.Until(() => game.Store.settingData.girlchar == "GCR01");
        game.Do(cell.Destroy);

        // Stops 5 s short of 30 days, so that she is still there after another 1.5 s and is then
        // seen to leave.
        game.Stay(30 * 86400 - 5);
        game.For(1.5);
        Assert.True(game.Store.girlCharData.IsGirlChar("GCR01"));
        game.Until(() => !game.Store.girlCharData.IsGirlChar("GCR01"));
        // The setting falls back to GCR00, so it does not go on naming a partner who has left.
        Assert.Equal("GCR00", game.Store.settingData.girlchar);
        Assert.Equal(DatingInfoData.STATE.NULL, States(game, "GCR01")[0]);
    }

    [Fact]
    public void WhoGetsAPartnerOnHerPageSeesTheSeasonCostumesThatAreOnSaleForHer()
    {
        using var game = new Played().OpenPage("SceneDatingList");
        game.Do(() => DatingManager.GetInstance().select = new("GCR03"));
        game.OpenPage(Consts.SCENE_DATING);
        Assert.False(game.Sight.Shows("시즌 의상"));
        game.Server.Context.Accounts.Commit(ledger => ledger.Change(game.Store.authData.userId, Asset.RubyFree, 1000, "test"));
        Assert.Null(game.Ask(new ToS_PURCHASE_PRODUCT { productId = "g_girl_gcr03", productType = "ITEM" }).Error);
        // The page was opened before the purchase and is not opened again; the heading has to
        // appear by itself.
        game.For(0.1);
        Assert.True(game.Sight.Shows("시즌 의상"));
    }

    /// <summary>
    /// The partner is given for one day and set as the current one. The clock stops 10 s before the
    /// end, and the change back must then come while the settings page stays open.
    /// </summary>
    [Fact]
    public void APartnerWhoseTimeIsOverLeavesWhateverPageIsOpen()
    {
        using var game = new Played().OpenPage("SceneSetting");
        var player = game.Store.authData.userId;
        game.Server.Context.Accounts.Commit(ledger => Reward.GiveDrawn(new(player, ledger), "GIRLCHAR:GCR01*1", "test"));
        Assert.Null(game.Ask(new ToS_CHANGE_SETTING { changeSettingData = new() { ["GIRLCHAR"] = "GCR01" } }).Error);
        game.Ask(new ToS_LOBBY());
        game.Stay(86400 - 10);
        Assert.Equal("GCR01", game.Store.settingData.girlchar);
        game.Until(() => game.Store.settingData.girlchar == "GCR00");
    }

    [Fact]
    public void AnAvatarIsPutOnInTheInbox()
    {
        using var game = new Played().OpenPage("SceneInbox");
        game.Do(() => game.Store.avatarData.Init(new() { ["AVT03"] = new P_Avatar { leftSec = 90_000 } }));
        // The server's profile gets the avatar too, because putting it on and the later refresh
        // are answered from there, not from the client's Store.
        game.Server.Context.Accounts.Commit(ledger =>
        {
            var profile = ledger.Read<Profile>(game.Store.authData.userId, "profile");
            profile.Avatars["AVT03"] = game.Server.Context.Now + 90_000;
            ledger.Write(game.Store.authData.userId, "profile", profile);
        });
        game.Press("tab2");
        game.For(0.2);
        Assert.Equal(["기본", "밤의 신사"], Names());
        game.Press("btnApply");
        game.Until(() => game.Store.settingData.avatar == "AVT03");
        game.For(0.2);
        // The avatar in use moves to the top of the list.
        Assert.Equal(["밤의 신사", "기본"], Names());
        Assert.Single(game.App.Stage.Drawn, node => node.Name == "fx_Avatar_activation_01");
        Assert.Single(game.App.Stage.Drawn, node => node.Name == "lbRemainTime");

        // It runs out while it is watched: the row says so, and a second later the server is asked.
        game.Do(() => game.Store.avatarData.Init(new() { ["AVT03"] = new P_Avatar { leftSec = 2 } }));
        game.Until(() => game.App.Stage.Drawn.OfType<Label>().Any(label => label.Text == "종료"));
        game.Until(() => game.Store.avatarData.data["AVT03"].leftSec > 2);
        Assert.Equal(["밤의 신사", "기본"], Names());

        // With the last one gone the tab leads to the shop.
        game.Do(() => game.Store.avatarData.Init([]));
        game.Press("btnGoShop");
        game.Until(() => GameSceneName(game) == "SceneShop");

        // Orders the name labels by world height, largest Y first, as drawing order need not match
        // the order of the rows.
        string[] Names() => [.. game.App.Stage.Drawn.OfType<Label>().Where(label => label.Name == "lbName")
            .OrderByDescending(label => label.ToWorld(default).Y).Select(label => label.Text)];
    }

    /// <summary>
    /// Logs rounds without playing them and then asks for the lobby so that the client's dates are
    /// recounted.
    /// </summary>
    private static void Play(Played game, int rounds, string outcome = "LOSE")
    {
        game.Server.Context.Accounts.Commit(ledger =>
        {
            for (var i = 0; i < rounds; i++) ledger.Log(new(game.Store.authData.userId, "POKER7", "x", Asset.Chip, 100, 0, outcome));
        });
        game.Ask(new ToS_LOBBY());
    }

    private static DatingInfoData.STATE[] States(Played game, string girl)
    {
        DatingInfoData.STATE[] states = [];
        // The spread runs the query inside Do; a lazy Select handed out would call GetDatingState
        // later, outside it.
        game.Do(() => states = [.. Enumerable.Range(0, 3).Select(step => DatingManager.GetDatingState(girl, step))]);
        return states;
    }

    private static string GameSceneName(Played game) => game.App.SceneService<GameSceneManager>().sceneName;

    private static void Tap(Played game, Node node)
    {
        game.Do(() => game.App.Pointer.Tap(node));
        game.For(0.5);
    }
}
