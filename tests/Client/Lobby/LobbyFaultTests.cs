/*
 * Provokes lost, late and refused replies, ended sessions and overlapping popups, and checks that
 * the player still sees a message or gets a way on. Most tests begin with InLobby, which hands
 * over a quiet lobby, then disturb game.Line or put client state in place, and move between scenes
 * with Load or between pages with the scene manager. Scenes and pages are distinct:
 * App.Scenes.Active is the loaded scene, while Page names the page current within it. The order of
 * game.Popups matters throughout, its last entry being the topmost.
 */
using Client;
using Client.Lobby;
using Client.Lobby.Progression;
using Client.Lobby.Social;
using Client.Net;
using Client.Slots;
using Client.Slots.Lobby;
using Client.Ui;

namespace Tests;

/// <summary>Ways on which a player could be left alone: before a dead page, a silent queue or an unseen message.</summary>
public class LobbyFaultTests
{
    /// <summary>
    /// Marks today's event banner as seen and loads the lobby once more, so that it is built with
    /// the mark in place. What still opens is closed before the test gets the game.
    /// </summary>
    private static Played InLobby(DateTime start = default)
    {
        var game = new Played(start: start).EnterLobby().ShowPopups();
        // The day's events have been seen.
        game.App.Prefs.SetToday("EVT_BANNER_OPEN", game.App.Clock.Now);
        Load(game, Consts.SCENE_LOBBY);
        game.CloseAll(asPlayer: true);
        return game;
    }

    /// <summary>
    /// Waits by name only. Loading the scene that is already active can therefore be satisfied by
    /// the old one, and callers have to wait for the effect they need.
    /// </summary>
    private static void Load(Played game, string scene)
    {
        game.Do(() => SceneLoadManager.GetInstance().NextLoadScene(scene));
        game.Until(() => game.App.Scenes.Active?.Name == scene);
    }

    private static string Page(Played game) => game.App.Service<GameSceneManager>().sceneName;

    /// <summary>
    /// pop_common carries other messages as well, so its being on top is not enough; the network
    /// error's title has to be visible too.
    /// </summary>
    private static bool AsksToRetry(Played game) =>
        game.Popups is [.., "pop_common"] && game.Sight.Shows(Text(game, "pop_networkerror_title"));

    private static string Text(Played game, string key)
    {
        var text = "";
        game.Do(() => text = LocalizingManager.GetStr(key));
        return text;
    }

    [Fact]
    public void EveryTargetLeadsToWhatItNames()
    {
        // The page, and something that is seen there only when it has its data.
        Dictionary<GAME_UI, (string Page, string Seen)> targets = new()
        {
            [GAME_UI.NONE] = ("SceneLobby", "btn_shop"),
            [GAME_UI.LOBBY] = ("SceneLobby", "btn_shop"),
            [GAME_UI.SHOP_RECOMMENDATION] = ("SceneShop", "UIShopTabRecommand"),
            [GAME_UI.SHOP_LUCKYBOX] = ("SceneShop", "UIShopTabLuckyBox"),
            [GAME_UI.SHOP_GIRLCHAR] = ("SceneShop", "UIShopTabGirlChar"),
            [GAME_UI.SHOP_MEMBERSHIP] = ("SceneShop", "UIMembershipCDN"),
            [GAME_UI.SHOP_RUBY] = ("SceneShop", "UIShopTabRuby"),
            [GAME_UI.SHOP_AVATAR] = ("SceneShop", "UIShopTabAvatar"),
            [GAME_UI.DATING] = ("SceneDatingList", "btn_close"),
            [GAME_UI.INVEN_MSGBOX] = ("SceneInbox", "MailItem"),
            [GAME_UI.INVEN_AVATAR] = ("SceneInbox", "myAvatarItem"),
            [GAME_UI.FRIEND] = ("SceneFriend", "btn_sendAll"),
            [GAME_UI.FRIEND_RECOMMEND] = ("SceneFriend", "btn_invite"),
            [GAME_UI.MISSION] = ("SceneMission", "ListItemMission"),
            [GAME_UI.ACHIEVEMENT] = ("SceneMission", "닉네임"),
            [GAME_UI.ROULETTE] = ("SceneMiniGame", "btn_close"),
            [GAME_UI.JACKPOT] = ("SceneJackpot", "btn_close"),
            [GAME_UI.SETTING] = ("SceneSetting", "btnCoupon"),
            [GAME_UI.PROFILE] = ("ScenePlayerProfile", "btn_name"),
            [GAME_UI.PROFILE_NICKNAME] = ("ScenePlayerProfile", "pop_changeNick/btn_submit"),
            [GAME_UI.SAFEBOX_CHIP] = ("SceneLobby", "pop_safebox/btn_close"),
            [GAME_UI.SAFEBOX_COIN] = ("SceneLobby", "pop_safebox/btn_close"),
            [GAME_UI.ADVERTISING] = ("SceneLobby", "pop_adFreeStation/btn_close"),
            [GAME_UI.FRIEND_INVITE] = ("SceneFriend", "btn_sendAll"),
        };
        // The loop looks up each GAME_UI value in the table, so a value added to the enum without
        // a row here makes the test fail with a missing key.
        using var game = InLobby();
        // The search for friends comes before their list was ever loaded.
        foreach (var target in Enum.GetValues<GAME_UI>().OrderBy(target => target != GAME_UI.FRIEND_RECOMMEND))
        {
            // The link is the enum value's own name. With a single entry in button, that entry is
            // served by btn_cancel, which is why following the link means pressing it.
            game.Do(() => ServerPopupManager.GetInstance().OpenServerPopup(new() { button = "가기=GAMEUI", link = $"{target}" }));
            game.For(0.3);
            game.Press("btn_cancel");
            game.For(0.3);
            game.Until(() => Page(game) == targets[target].Page && game.Sight.Find(targets[target].Seen).Count > 0, 5);
            // Every target starts from the lobby with nothing open, so that one cannot pass on
            // what the previous one left on screen.
            game.Do(() => GameSceneManager.GetInstance().Go(Consts.SCENE_LOBBY));
            game.CloseAll();
        }
        // The roulette's data may be asked for once over the whole round of targets, and its visit
        // must have left the alarm key behind.
        Assert.Equal(1, game.Line.Count<ToS_ROULETTE_INFO>());
        game.Do(() => Assert.True(PlayerPrefsManager.HasKey(PlayerPrefsType.MINIGAME_ALARM)));
    }

    [Fact]
    public void TheQuestionAfterALostReplyOutlivesItsScene()
    {
        using var game = InLobby();
        game.Do(() => ChannelData.GetInstance().SetChannelName("CPP10K"));
        game.Line.Lose();
        Load(game, Consts.SCENE_ENTER_GAME);
        game.Until(() => AsksToRetry(game));
        // An entry without an answer gives up and returns to the lobby within 12 seconds, as the
        // test of the late answer shows. While the question is open, that return must not happen.
        game.For(12);
        Assert.Equal(Consts.SCENE_ENTER_GAME, game.App.Scenes.Active?.Name);
        Load(game, Consts.SCENE_LOBBY);
        game.Until(() => AsksToRetry(game));
        game.For(0.5);
        // The question has followed the player into the lobby, and answering it there still
        // completes the entry to the table.
        game.Press("btn_submit");
        game.Until(() => game.App.Scenes.Active?.Name == Consts.SCENE_INGAME_POKER);
    }

    [Fact]
    public void ARefusalBetweenTwoTablesIsReadAndThenLeadsToTheLobby()
    {
        using var game = InLobby();
        game.Do(() => ChannelData.GetInstance().SetChannelName("CPP10M"));
        Load(game, Consts.SCENE_ENTER_GAME);
        game.Until(() => game.Popups is ["pop_serverMsg"]);
        // The refusal has to outlast the time after which the entering scene would leave by
        // itself; only closing it leads on.
        game.For(12);
        Assert.Equal(["pop_serverMsg"], game.Popups);
        game.Back();
        game.Until(() => game.App.Scenes.Active?.Name == Consts.SCENE_LOBBY, 1);
    }

    [Fact]
    public void WhoWasSentAwayReadsOnceWhy()
    {
        using var game = InLobby();
        // The message is stored first and shown by the next lobby. The second load proves that
        // showing it also used it up.
        game.Do(() => PopupManager.SetPopKick(new() { text = "강제 퇴장" }));
        Load(game, Consts.SCENE_LOBBY);
        game.Until(() => game.Sight.Shows("강제 퇴장"));
        game.CloseAll();
        Load(game, Consts.SCENE_LOBBY);
        game.For(5);
        Assert.False(game.Sight.Shows("강제 퇴장"));
    }

    [Fact]
    public void AnAnswerThatComesTooLateLeadsToNoTable()
    {
        using var game = InLobby();
        game.Do(() => ChannelData.GetInstance().SetChannelName("CPP10K"));
        // Holds back the reply to the entry and returns the function that lets it arrive.
        var come = game.Line.Delay(nameof(ToS_ENTER_GAME));
        Load(game, Consts.SCENE_ENTER_GAME);
        game.Until(() => game.App.Scenes.Active?.Name == Consts.SCENE_LOBBY, 12);
        game.For(1);
        // The player is back in the lobby when the reply for CPP10K arrives, and it must not pull
        // him out again.
        come();
        game.For(1);
        Assert.Equal(Consts.SCENE_LOBBY, game.App.Scenes.Active?.Name);
        // Entering another table afterwards proves that the discarded reply has not blocked later
        // entries.
        game.Press("btn_Baduki");
        game.For(0.5);
        game.Press("CBD10K");
        game.Until(() => game.App.Scenes.Active?.Name == Consts.SCENE_INGAME_BADUKI);
    }

    [Fact]
    public void TheQuestionAfterALostReplyOutlivesAnotherMessage()
    {
        using var game = InLobby();
        game.Line.Lose();
        game.Press("btn_inbox");
        game.Until(() => AsksToRetry(game));
        // This message uses pop_common too, the very popup in which the question stands. Once it
        // is closed, the question has to be there again.
        game.Do(() => PopCommon.Create("", "다른 안내", useClose: true));
        game.For(0.5);
        game.Press("pop_common/btn_close");
        game.Until(() => AsksToRetry(game));
        game.For(0.5);
        game.Press("btn_submit");
        // The repeated request is the inbox's own, so its success shows in the messages that have
        // now arrived.
        game.Until(() => game.App.Service<MessageManager>().dicMessages.Count > 0);
        Assert.Empty(game.Popups);
    }

    [Fact]
    public void ARefusalOnTheWayBackFromAMachineIsSeen()
    {
        using var game = InLobby();
        game.Do(() => game.App.Overlay.Run(SceneLauncher.LoadSceneAsync("prairie_wolf")));
        game.Until(() => game.App.Scenes.Active is SlotMachine);
        game.For(2);
        // The second client's entry is what makes the first one's next request be refused, here
        // the one sent on the way out of the machine.
        using var other = game.Another().EnterLobby();
        game.Do(((SlotMachine)game.App.Scenes.Active!).Manager.GoLobby);
        game.Until(() => game.App.Scenes.Active?.Name == Consts.SCENE_LOBBY);
        game.For(3);
        Assert.Equal("pop_serverMsg", game.Popups[^1]);
        game.Press("btn_cancel");
        game.Until(() => game.App.Scenes.Active?.Name == Consts.SCENE_INTRO);
    }

    /// <summary>
    /// One second is a quick reader; twelve outlast the time in which the entering scene otherwise
    /// gives up. In both cases the scene has to stay until the message is answered.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(12)]
    public void ASessionThatEndsBetweenTwoTablesLeadsToTheTitle(double reading)
    {
        using var game = InLobby();
        using var other = game.Another().EnterLobby();
        game.Do(() => ChannelData.GetInstance().SetChannelName("CPP10K"));
        Load(game, Consts.SCENE_ENTER_GAME);
        game.Until(() => game.Popups is ["pop_serverMsg"]);
        game.For(reading);
        Assert.Equal(Consts.SCENE_ENTER_GAME, game.App.Scenes.Active?.Name);
        game.Press("btn_cancel");
        game.Until(() => game.App.Scenes.Active?.Name == Consts.SCENE_INTRO, 1);
    }

    [Fact]
    public void ABlockedPlayerReadsTheCustomerCentreBeforeTheGameBeginsAnew()
    {
        using var game = InLobby();
        // The button text holds two entries parted by an ampersand, each a caption and an action.
        // btn_cancel serves the first, so pressing it opens the link and does not quit.
        var record = new P_Popup { type = Consts.POPUP_BLOCKED, button = "문의=LINK&종료=QUIT", link = Consts.SUPPORT_URL };
        game.Do(() => ServerPopupManager.GetInstance().OpenServerPopup(record));
        game.For(0.5);
        game.Press("btn_cancel");
        game.For(2);
        Assert.Equal(["pop_webview"], game.Popups);
        Assert.True(game.Sight.Shows("고객센터"));
        // The return to the intro waits for the web view to be closed, so the page can be read for
        // as long as the player likes.
        game.Back();
        game.Until(() => game.App.Scenes.Active?.Name == Consts.SCENE_INTRO, 1);
    }

    [Fact]
    public void WhoseSessionHasEndedStillSeesHisMoney()
    {
        using var game = InLobby();
        var chips = game.Read<ViewChip>();
        // Closing the session must not make the chip display fall back to an empty account.
        game.Do(game.Session.Close);
        game.For(2);
        Assert.Equal(chips, game.Read<ViewChip>());
    }

    /// <summary>A reply may leave out what has not changed.</summary>
    [Fact]
    public void AnAvatarThatHasRunOutIsAskedAboutOnceAMinute()
    {
        using var game = InLobby();
        // The avatar runs out after two seconds, which is what sets off the question to the
        // server.
        game.Do(() => game.Store.avatarData.Init(new() { ["AVT03"] = new P_Avatar { leftSec = 2 } }));
        // The lobby requests made while entering are forgotten, so that the count below covers
        // this test alone.
        game.Line.Sent.Clear();
        // Renames the avatar entry in the coming replies, so the client never learns of a new
        // state and still holds the expired avatar. A hundred changes are queued to cover the
        // replies that may come.
        for (var i = 0; i < 100; i++) game.Line.Change(answer => answer.Replace(nameof(ToC_PACKETBASE.C_AvatarData), "unchanged"));
        game.For(100);
        // The first request follows the expiry at about 2 seconds and the second a minute later,
        // at about 62. A third would be due at about 122, after the 100 seconds have passed.
        Assert.Equal(2, game.Line.Count<ToS_LOBBY>());
    }

    [Fact]
    public void NineHoursAwayFromTheLobbyBeginAnewAlsoBeforeAnyTable()
    {
        using var game = InLobby(new(2026, 3, 1, 20, 0, 0));
        // One single step of 32,400 seconds, as when a device has slept: the clock goes from 20:00
        // to 05:00 on the next day.
        game.Step(9 * 3600);
        game.Until(() => game.App.Scenes.Active?.Name == Consts.SCENE_INTRO, 1);
        game.For(3);
        Assert.Empty(game.Popups);
    }

    [Fact]
    public void TheNextPlayerFindsNeitherTheMailNorTheLimitsOfTheLast()
    {
        using var game = InLobby();
        var mail = game.App.Service<MessageManager>();
        var limits = game.App.Service<LossLimitManager>();
        game.Press("btn_inbox");
        game.Until(() => mail.dicMessages.Count > 0);
        game.Do(() => limits.InitPlayerInfo(new() { todayLossLimitData = new() { ["TOTAL"] = "5", ["HOUR"] = "6" } }));
        // The total is turned into a number, whereas the hour is kept as text; both must have
        // changed from their resting values for the check after Close to mean anything.
        Assert.Equal((5, "6"), (limits.today_total, limits.today_blockHour));
        // Closing the web connection has to reach both services by itself, with no restart in
        // between.
        game.Do(() => WebServerManager.GetInstance().Close());
        Assert.Empty(mail.dicMessages);
        Assert.Equal((0, ""), (limits.today_total, limits.today_blockHour));
    }

    [Fact]
    public void AnInvitationThatNeverLeftStartsNoWaiting()
    {
        // The lobby is not entered here, so the invitation cannot go out, and the time to wait has
        // to stay at 0.
        using var game = new Played();
        game.Do(() =>
        {
            var friends = FriendCommunicationManager.GetInstance();
            Assert.Equal(0, friends.GetTimeRemaining("friend"));
            friends.Invite("friend");
            Assert.Equal(0, friends.GetTimeRemaining("friend"));
        });
    }

    [Fact]
    public void AnInvitationAsksBeforeItThrowsAwayWhatIsShownOnlyOnce()
    {
        using var game = InLobby();
        var check = Server.Verifications.Of(game.Server.Context).Demand(VerificationAction.SECONDPASSWORD, game.Store.authData.userId).Popup;
        // Opens the phone verification page, whose result is shown only once; losing the web view
        // would lose it.
        game.Do(() => PopWebView.Create("", check.options![VerificationAction.PHONE]));
        game.Fill("input_name", "김민수", "19900315", "01012345678");
        game.Until(() => game.Sight.Shows("btn_copy"));
        game.Do(() => PopInviteNotice.Create("friend", "CPP10K", 7, "", "지영"));
        game.For(1);
        game.Press("btn_accept");
        game.For(0.5);
        // Declining the warning keeps both the web view and the invitation, and nothing is sent.
        // The invitation can then be accepted again, this time with consent.
        game.Press("pop_common/btn_cancel");
        game.For(0.5);
        Assert.Equal(["pop_webview", "pop_inviteNotice"], game.Popups);
        Assert.Equal(0, game.Line.Count<ToS_ENTER_GAME>());
        game.Press("btn_accept");
        game.For(0.5);
        game.Press("pop_common/btn_submit");
        game.Until(() => game.Line.Count<ToS_ENTER_GAME>() == 1);
    }

    [Fact]
    public void APaymentIsAnsweredBeforeAnInvitation()
    {
        using var game = InLobby();
        game.Do(() => Client.Lobby.Shop.PaymentManager.GetInstance().Pay("g_ov_ruby_50", "루비 50", 1_100, "KRW"));
        game.Do(() => PopInviteNotice.Create("friend", "CPP10K", 7, "", "지영"));
        game.For(1);
        // The accept button exists exactly once, but Reach finds no point at which it can be
        // pressed: the payment question covers it although the invitation was created later.
        Assert.Null(game.Sight.Find("btn_accept").Select(game.Sight.Reach).Single());
        game.Press("pop_common/btn_submit");
        // The purchase has to be sent before the invitation is accepted, so the answer to the
        // payment is not lost by leaving.
        game.Until(() => game.Line.Count<ToS_PURCHASE_PRODUCT>() == 1);
        game.For(1);
        game.Press("btn_accept");
        game.Until(() => game.Line.Count<ToS_ENTER_GAME>() == 1);
    }

    [Fact]
    public void TheBackKeyRefusesAPayment()
    {
        using var game = InLobby();
        var refused = "";
        game.Do(() =>
        {
            var payment = Client.Lobby.Shop.PaymentManager.GetInstance();
            // Listening begins before Pay, so that the refusal with its product id is caught.
            payment.OnFail.Listen(id => refused = id);
            payment.Pay("g_ov_ruby_50", "루비 50", 1_100, "KRW");
        });
        game.For(1);
        game.Back();
        // Back has to count as a refusal and report the product, not merely close the question.
        Assert.Equal(("g_ov_ruby_50", 0), (refused, game.Popups.Length));
    }

    [Fact]
    public void TheBackKeyServesAQuestionUnderWhichThePageHasChanged()
    {
        using var game = InLobby();
        var pages = game.App.Service<GameSceneManager>();
        // In the lobby the back key opens a question instead of leaving a page.
        game.Back();
        game.Do(() => pages.Go("SceneShop"));
        Assert.Equal(["pop_common"], game.Popups);
        game.For(0.5);
        // The first press goes to the question and leaves the shop as it is; only the next one
        // leaves the page.
        game.Back();
        Assert.Equal((0, "SceneShop"), (game.Popups.Length, pages.sceneName));
        game.Back();
        game.Until(() => pages.sceneName == "SceneLobby");
    }

    [Fact]
    public void ANoticeThatNamesNoPlaceStays()
    {
        using var game = InLobby();
        game.Do(() => PopNotice.Create(new() { title = "제목", text = "내용", button = "가기=GAMEUI", link = "NOWHERE" }));
        game.For(0.5);
        // NOWHERE matches no target, so pressing the button leads nowhere and the notice has to
        // remain readable.
        game.Press("btn_1");
        Assert.Equal(["pop_notice"], game.Popups);
    }

    [Fact]
    public void ALongToastStaysInAPagesTitleBarBesideTheTitle()
    {
        using var game = InLobby();
        game.Do(() => GameSceneManager.GetInstance().Go(Consts.SCENE_MISSION));
        game.For(1);
        game.Do(() => PopToast.Create(string.Concat(Enumerable.Repeat("아주 긴 알림입니다. ", 6))));
        game.For(1);
        var plate = game.App.Scenes.Active!.All<Sprite>().Single(sprite => sprite.Above<PopToast>() != null);
        // Heights grow upwards from the middle of the stage. The plate's lower edge may therefore
        // not lie below the bar's lower edge, which is half the stage height less the bar's
        // height.
        Assert.True(plate.WorldPosition.Y - plate.Height / 2 >= Stage.Height / 2 - LobbyPage.BarHeight);
        var title = game.App.Scenes.Active!.All<LobbyPage>().Single(page => page.OnStage).tf_title;
        // The title is measured from its left end, so position plus printed width is where its
        // text stops; the plate has to begin to the right of that.
        Assert.True(plate.WorldPosition.X - plate.Width / 2 > title.WorldPosition.X + title.PrintedSize.X);
    }

    [Fact]
    public void TheJackpotsHelpNamesEveryChannelThatPaysOne()
    {
        using var game = InLobby();
        game.Do(() =>
        {
            // Channels with a jackpot share are grouped by game, and each group becomes one text
            // of the form game(city·city). The cities are joined in table order, so the help has
            // to list them in that order too.
            var games = ChannelData.GetInstance().dic.Values.Where(row => row.JPM > 0).GroupBy(row => row.GT, row => row.TXT);
            var named = games.Select(cities => $"{StringUtil.ParseGameType(cities.Key)}({string.Join('·', cities)})");
            Assert.All(named, text => Assert.Contains(text, ViewJackpot.MSG_HELP));
        });
    }

    [Fact]
    public void OnePressTooManyOnTheBackArrowStaysInTheLobby()
    {
        using var game = InLobby();
        game.Press("btn_setting");
        game.Until(() => Page(game) == Consts.SCENE_SETTING);
        game.For(0.5);
        // The position is kept because the arrow itself is gone once the lobby is back.
        var arrow = game.App.Stage.Drawn.Single(node => node.Name == "btn_close").WorldPosition;
        game.Press("btn_close");
        // Waiting for the transition to end rules it out as the reason why the next press has no
        // effect.
        game.Until(() => Page(game) == Consts.SCENE_LOBBY && !SceneTransition.GetInstance().IsRunning);
        // A swipe from a point to itself is a press at that spot. The first one after the return
        // is swallowed, while the second, half a second later, opens the profile that lies there.
        game.Do(() => game.App.Pointer.Swipe(arrow, arrow, 1));
        game.For(0.5);
        Assert.Equal(Consts.SCENE_LOBBY, Page(game));
        game.Do(() => game.App.Pointer.Swipe(arrow, arrow, 1));
        game.Until(() => Page(game) == Consts.SCENE_PROFILE);
    }

    [Fact]
    public void AToastInTheMiddleWaitsForTheOneOnShow()
    {
        using var game = InLobby();
        foreach (var text in (string[])["첫째 선물", "둘째 선물"])
        {
            game.Do(() => ServerPopupManager.GetInstance().OpenServerPopup(new() { type = Consts.POPUP_TOAST_MID, text = text }));
            game.For(1);
            // Checked after each of the two toasts: about two seconds in, the first is still shown
            // although the second was asked for after one. The second then has to follow within
            // two more.
            Assert.True(game.Sight.Shows("첫째 선물"));
        }
        game.Until(() => game.Sight.Shows("둘째 선물"), 2);
    }

    [Fact]
    public void AFullScreenPictureThatDoesNotComeEndsItsWaiting()
    {
        using var game = InLobby();
        var record = new P_Popup { type = Consts.POPUP_IMGLINK, options = new() { ["IMAGE"] = "/gone.png", ["ACTION"] = "GAMEUI" } };
        game.Do(() => ServerPopupManager.GetInstance().OpenServerPopup(record));
        // The picture cannot be loaded, so the substitute has to appear, and the loading sign must
        // be gone by then.
        game.Until(() => game.Sight.Shows("image_notFound"));
        Assert.False(game.Sight.Shows("pop_serverImgFullscreen/loading"));
    }
}
