using Client;
using Client.Lobby;
using Client.Lobby.Girls;
using Client.Net;
using Client.Start;
using Client.Ui;

namespace Tests;

/// <summary>Every request that the title and the lobby can send is refused once: the player reads why, and can go on.</summary>
public class RefusalTests
{
    /// <summary>What leads from the lobby to a request: names or texts to press; "=" writes into a field.</summary>
    public static readonly TheoryData<string, string> Ways = new()
    {
        { nameof(ToS_FRIEND_INFO), "btn_friend" },
        { nameof(ToS_RECOMMENDED_FRIENDS), "btn_friend > tab4 > btn_recommended" },
        { nameof(ToS_FRIEND_SEARCH), "btn_friend > tab4 > tf_input > =민수 > btn_search" },
        { nameof(ToS_FRIEND_ACTION), "btn_friend > tab2 > btn_accept" },
        { nameof(ToS_MESSAGE_DATA), "btn_inbox" },
        { nameof(ToS_ACCEPT_MESSAGE), "btn_inbox > btnRcv" },
        { nameof(ToS_NOTICE_MESSAGE), "btn_inbox > tab3 > btnRcv" },
        { nameof(ToS_PURCHASE_PRODUCT), "btn_shop > btnPurchase > btn_Buy" },
        { nameof(ToS_PRODUCT_INFO), "btn_shop > btnInfo" },
        { nameof(ToS_JACKPOT_INFO), "btn_jackpot" },
        { nameof(ToS_PLAYER_INFO), "btn_profile" },
        { nameof(ToS_CHANGE_SETTING), "btn_profile > btn_name > =달빛 > btn_submit" },
        { nameof(ToS_SECOND_PASSWORD), "btn_profile > btn_secondpassword > btn_join" },
        { nameof(ToS_LOSSLIMIT_SETTING), "btn_profile > btn_change" },
        { nameof(ToS_COUPON), "btn_setting > btnCoupon > =FOURLEAF > btn_submit" },
        { nameof(ToS_DELETE_ACCOUNT), "btn_setting > btnWithDraw > btn_submit" },
        { nameof(ToS_MISSION_REWARD), "btn_mission > btnRcv" },
        { nameof(ToS_ROULETTE_INFO), "btn_event > 행운의 룰렛" },
        { nameof(ToS_PLAY_ROULETTE), "btn_event > 행운의 룰렛 > btn_goMiniGame > btn_start" },
        { nameof(ToS_SAFEBOX), "btn_safeboxChip > keypad/1 > enter_input" },
        { nameof(ToS_LOTTERYTICKET), "btn_lottery" },
        { nameof(ToS_ADVERTISING), "btn_adCoin" },
        { nameof(ToS_EVENT_NOTICE), "btn_piggy" },
        { nameof(ToS_ENTER_GAME), "CPP5K" },
        { nameof(ToS_ROOM_DATA), "btn_Lounge > HOLDEM" },
        { nameof(ToS_SLOTMACHINE_LIST), "btn_Lounge > SLOTMACHINE" },
    };

    // What a new player cannot reach by pressing, as the game sends it.
    private static readonly Dictionary<string, Action> Deeds = new()
    {
        [nameof(ToS_LOBBY)] = () => WebServerManager.GetInstance().Lobby(true),
        [nameof(ToS_ACHIEVEMENT_REWARD)] = () => WebServerManager.GetInstance().AchievementReward("A1"),
        [nameof(ToS_EVENT)] = () => Client.Lobby.Social.LinkedInviteManager.SendEvent("R1"),
        [nameof(ToS_COLLABOLINK)] = () => PopServerBase.DoAction(POPUP_BTN_ACTION.COLLABOLINK, new() { link = "A" }),
        [nameof(ToS_CHANGE_COSTUME)] = () => DatingManager.Choose("GCR00", "CTEGCR00B"),
        [nameof(ToS_COMPLETE_DATING)] = () => DatingManager.SendCompleteDating("D1", "RUBY:1"),
        [nameof(ToS_DATING_REWARD)] = () => DatingManager.SendDatingReward("D1", () => { }),
        [nameof(ToS_REFRESH_EXPIRED_ITEM)] = () => WebServerIO.GetInstance().Request(new ToS_REFRESH_EXPIRED_ITEM(), true),
    };

    // Sent at the title, by a machine or at a table.
    private static readonly string[] Elsewhere =
    [
        nameof(ToS_HELLO), nameof(ToS_AUTH), nameof(ToS_INIT), nameof(ToS_JOIN_ORVANTA_ACCOUNT), nameof(ToS_RESET_ORVANTA_ACCOUNT),
        nameof(ToS_SLOTMACHINE_INFO), nameof(ToS_SLOTMACHINE_SPIN), nameof(ToS_WITHDRAW_RAKEBACK_COIN), nameof(ToS_REQUEST_FRIEND_IN_GAME),
    ];

    [Fact]
    public void NoRequestIsLeftOut()
    {
        var all = typeof(ToS_LOBBY).Assembly.GetTypes().Where(type => type.Name.StartsWith("ToS_") && !type.IsAbstract)
            .Select(type => type.Name);
        Assert.Equal(all.Order(), Ways.Select(way => (string)way[0]).Concat(Deeds.Keys).Concat(Elsewhere).Order());
    }

    [Theory]
    [MemberData(nameof(Ways))]
    public void AfterARefusalThePlayerGoesBackToTheLobbyAndOn(string request, string way)
    {
        using var game = InLobby();
        game.Line.Refuse = request;
        foreach (var step in way.Split(" > "))
        {
            if (game.Line.Refuse == null) break;
            if (step[0] == '=') game.App.Keyboard.Type(step[1..]);
            else Press(game, step);
            game.For(0.6);
        }
        ReadAndGoOn(game);
    }

    [Theory]
    [InlineData(nameof(ToS_FRIEND_INFO), "btn_friend", "아직 친구가 없습니다")]
    [InlineData(nameof(ToS_JACKPOT_INFO), "btn_jackpot", "아직 당첨자가 없습니다")]
    public void AListThatWasRefusedIsNotCalledEmpty(string request, string way, string nobody)
    {
        using var game = InLobby();
        game.Line.Refuse = request;
        Press(game, way);
        game.Until(() => game.Line.Refuse == null);
        game.For(0.6);
        Assert.False(game.Sight.Shows(nobody));
        ReadAndGoOn(game);
        Press(game, way);
        game.Until(() => game.Sight.Shows(nobody));
    }

    [Fact]
    public void WhatIsSentWithoutAPressLeavesNothingBehindEither()
    {
        using var game = InLobby();
        foreach (var (request, deed) in Deeds)
        {
            game.Line.Refuse = request;
            game.Do(deed);
            ReadAndGoOn(game);
        }
    }

    [Theory]
    [InlineData(LOUNGE_ENTER_TYPE.HOLDEM, nameof(ToS_ROOM_DATA))]
    [InlineData(LOUNGE_ENTER_TYPE.SLOTMACHINE, nameof(ToS_SLOTMACHINE_LIST))]
    [InlineData(LOUNGE_ENTER_TYPE.BACCARAT, nameof(ToS_ENTER_GAME))]
    public void WhoIsNotLetBackIntoTheLoungeStaysInTheLobby(LOUNGE_ENTER_TYPE left, string request)
    {
        using var game = InLobby();
        game.Do(() => LoungeGameManager.GetInstance().exitGame = left);
        game.Line.Refuse = request;
        game.Do(() => SceneLoadManager.GetInstance().NextLoadScene(Consts.SCENE_LOBBY));
        ReadAndGoOn(game);
        // The next visit to the main view leads nowhere by itself.
        var sent = game.Line.Sent.Count(name => name.StartsWith(request));
        game.For(3);
        Assert.Equal(Consts.SCENE_LOBBY, game.App.Service<GameSceneManager>().sceneName);
        Assert.Equal(sent, game.Line.Sent.Count(name => name.StartsWith(request)));
    }

    [Fact]
    public void AtTheTitleEachStepCanBeTriedAgain()
    {
        using var game = new Played().ShowPopups();
        game.Line.Refuse = nameof(ToS_HELLO);
        game.Do(() => Game.Open(game.App));
        Read(game);
        game.Until(() => game.Sight.Shows("btn_google"));
        Assert.Equal(2, game.Line.Count<ToS_HELLO>());
        foreach (var request in (string[])[nameof(ToS_AUTH), nameof(ToS_INIT)])
        {
            game.Line.Refuse = request;
            SignIn();
            Read(game);
            game.Until(() => game.Sight.Shows("btn_google"));
        }
        SignIn();
        game.Until(() => game.App.Scenes.Active?.Name == Consts.SCENE_LOBBY);

        void SignIn()
        {
            Press(game, "btn_google");
            game.For(0.5);
            if (game.Line.Count<ToS_AUTH>() == 0)
            {
                game.App.Keyboard.Type("민수");
                game.For(0.1);
                Press(game, "btn_submit");
                game.For(0.5);
                Press(game, "pop_common/btn_submit");
            }
            game.Until(() => game.Line.Refuse == null || game.Popups.Contains("pop_agree"));
            if (game.Popups.Contains("pop_agree")) Press(game, "btn_agreeAll");
        }
    }

    private static Played InLobby()
    {
        var game = new Played().SignIn().ShowPopups();
        // With its banners, which lead to the roulette.
        game.Ask(new ToS_LOBBY());
        game.App.Prefs.SetToday("EVT_BANNER_OPEN", game.App.Clock.Now);
        game.Do(() => SceneLoadManager.GetInstance().NextLoadScene(Consts.SCENE_LOBBY));
        game.Until(() => game.App.Scenes.Active?.Name == Consts.SCENE_LOBBY);
        game.CloseAll(asPlayer: true);
        return game;
    }

    private static void Press(Played game, string what)
    {
        Node? control = null;
        game.Until(() => (control = game.Sight.Find(what).Select(Sight.Control).OfType<Node>().LastOrDefault(IsFree)) != null, 5);
        game.Do(() => game.App.Pointer.Tap(control!));

        bool IsFree(Node node) => game.App.Stage.At(node.ToWorld(node.TouchArea.Middle)) == node;
    }

    private static void Read(Played game)
    {
        game.Until(() => game.Popups is [.., "pop_serverMsg"], 10);
        Assert.Null(game.Line.Refuse);
        game.For(0.5);
        game.Press("pop_serverMsg/btn_cancel");
        game.For(0.5);
    }

    // By the back key alone, as it closes whatever is open.
    private static void ReadAndGoOn(Played game)
    {
        Read(game);
        var pages = game.App.Service<GameSceneManager>();
        for (var presses = 0; game.Popups.Length > 0 || pages.sceneName != Consts.SCENE_LOBBY; presses++)
        {
            Assert.True(presses < 6, game.Sight.ToString());
            game.Back();
            game.For(0.6);
        }
        game.Press("btn_inbox");
        game.Until(() => pages.sceneName == Consts.SCENE_INBOX && game.Sight.Find("btnRcv").Count > 0, 5);
        game.For(0.5);
        game.Back();
        game.Until(() => pages.sceneName == Consts.SCENE_LOBBY, 5);
        game.For(0.5);
    }
}
