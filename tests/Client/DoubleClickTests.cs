/*
 * Presses one spot on the screen several times and checks that just the first press has an effect.
 * CountsOnce takes a case by name, brings a fresh game into the case's starting state, taps the
 * button and then repeats the press at the same point, where another popup or page may lie by
 * then. The other tests do the same with the Enter key and with a press that closes a popup lying
 * over the cards. The private helpers put a game into its starting state, often by writing to the
 * server's ledger instead of playing.
 */
using Client;
using Client.Account;
using Client.Lobby.Girls;
using Client.Lobby.Shop;
using Client.Lobby.Social;
using Client.Net;
using Client.Tables;
using Client.Tables.Classic;
using Client.Ui;
using Server;

namespace Tests;

/// <summary>A button that is pressed two to five times does its own thing, and nothing happens to what lies there afterwards.</summary>
public class DoubleClickTests
{
    /// <summary>What a player sees before he presses a button twice, and what he must find afterwards.</summary>
    private sealed record Case(Action<Played> Before, string Button, Func<Played, bool> Holds);

    /// <summary>
    /// The keys double as test names. Entries are set through the indexer, so a second case under
    /// an existing name would replace the first without an error.
    /// </summary>
    private static readonly Dictionary<string, Case> Cases = new()
    {
        ["The recovery code is read"] = new(FillCheck, "pop_webview/btn_submit", game => game.Sight.Shows("적어 두었습니다")),
        ["Who stays in the game takes no seat"] = new(AtHome(PopCommon.AskExit), "btn_cancel", IsAtHome),
        ["Who has to fill the piggy bank chooses where"] = new(
            AtHome(() => ServerPopupManager.GetInstance().ActionEvent(Consts.EVT_PIGGYBANK)), "btnReceive", IsAtHome),
        ["Who takes what the piggy bank has saved sees it"] = new(FillPiggyBank, "btnReceive", game => game.Popups is ["pop_piggy"]),
        ["One entry spends one ticket"] = new(HaveTickets, "pop_luckyentryevent/btnReward", game => game.Line.Count<ToS_EVENT>() == 1),
        ["Who wants to buy is asked whether he pays"] = new(SeeOffer, "btn_submit", game => game.Line.Count<ToS_PURCHASE_PRODUCT>() == 0),
        ["What a ticket has won is seen"] = new(
            AtHome(() => PopLotteryTicket.Create(new() { options = new() { ["REWARD"] = "CHIP:5" } }, AdvertisingManager.E_AD_TYPE.NULL)),
            "pop_lottery/title", game => game.Popups is ["pop_lottery"]),
        ["Each calendar is seen"] = new(_ => { }, "btn_close", game => game.Popups is ["pop_attendSpecial"]),
        ["Each notice is read"] = new(HaveNotices, "pop_notice/btn_close", game => game.Sight.Shows("둘째")),
        ["Each friend gets his own answer"] = new(AreAsked, "btn_reject", game => game.Line.Count<ToS_FRIEND_ACTION>() == 1),
        ["The words about a partner stay"] = new(
            game =>
            {
                game.CloseAll();
                // The partner is chosen before the page opens, because OpenPage is told just the
                // scene and not whose page it is.
                game.Do(() => DatingManager.GetInstance().select = new("GCR00"));
                game.OpenPage(Consts.SCENE_DATING);
            },
            "btn_profile", game => game.Sight.Shows("작은 찻집")),
        ["Who leaves a date changes no costume"] = new(GoOnADate, "btnNext",
            game => !game.Line.Sent.Any(sent => sent.StartsWith("ToS_CHANGE"))),
        ["The panel of a table stays"] = new(SitDown, "btn_roomInfo", game => game.Popups.Contains("pop_roomInfo")),
        ["A chosen card stays chosen"] = new(
            game =>
            {
                SitDown(game);
                game.Until(() => game.Sight.Shows("pokerSelect"), 120);
            },
            "card1", game => game.App.Stage.Drawn.OfType<BigCard>().First().IsSelect),
    };

    /// <summary>
    /// Hands xunit the names alone: strings can be serialized and listed as separate cases, which
    /// the delegates in a Case cannot.
    /// </summary>
    public static TheoryData<string> Names => [.. Cases.Keys];

    /// <summary>
    /// Runs one case in five rhythms. With (3, 0.3) the button is tapped once, two more presses
    /// follow 0.3 s after one another, and the condition is checked 2 s after the last.
    /// </summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void CountsOnce(string name)
    {
        var (before, button, holds) = Cases[name];
        foreach (var (presses, pause) in ((int, double)[])[(2, 0.1), (2, 0.35), (3, 0.3), (5, 0.2), (5, 0.3)])
        {
            // Each rhythm gets its own game, since the first press already changes popups, scene
            // or account.
            using var game = new Played().OpenPage(Consts.SCENE_LOBBY);
            before(game);
            game.For(2);
            // First throws when no touchable button is found, so a case whose preparation went
            // wrong fails here and cannot pass by pressing nothing.
            var first = game.Sight.Find(button).First(node => node.Touchable);
            game.Do(() => game.App.Pointer.Tap(first));
            // The point is remembered, not the button, which may be gone or covered when the next
            // press comes.
            var there = game.App.Pointer.Position;
            for (var press = 2; press <= presses; press++)
            {
                game.For(pause);
                // Start and end are the same point, so this is a press at a fixed place, whatever
                // lies there now.
                game.Do(() => game.App.Pointer.Swipe(there, there, 1));
            }
            game.For(2);
            Assert.True(holds(game), $"Of {presses} presses, {pause} s apart, a later one counted. {game.Sight}");
        }
    }

    /// <summary>
    /// Three notices wait and Enter comes five times, 0.25 s apart. If each press counted, all
    /// three would be closed; the second still showing means that one was.
    /// </summary>
    [Fact]
    public void EnterPressedAgainAndAgainClosesOneNotice()
    {
        using var game = new Played().OpenPage(Consts.SCENE_LOBBY);
        HaveNotices(game);
        game.For(1);
        for (var press = 0; press < 5; press++)
        {
            game.Hit(Key.Enter);
            game.For(0.25);
        }
        Assert.True(game.Sight.Shows("둘째"));
    }

    [Theory]
    [InlineData("CPP10K", "card1")]
    [InlineData("CBD10K", "card")]
    [InlineData("CBD10K", "btn_select1")]
    public void ThePressThatClosesAPlayersRecordChoosesNoCard(string channel, string what)
    {
        using var game = new Played().OpenPage(Consts.SCENE_LOBBY);
        SitDown(game, channel);
        // The condition also plays: until the next step is one that concerns choosing cards, it
        // carries out that step and lets the game go on.
        game.Until(() =>
        {
            if (TablePlay.Next(game.App) is "card1" or "btn_submit" or "btn_pass") return true;
            TablePlay.Act(game);
            return false;
        }, 300);
        game.For(0.5);
        var hand = ((SceneInGameBase)game.App.Scenes.Active!).cardGame.Seats[0].All<HandObject>().Single();
        Press(game.App.Stage.Drawn.OfType<TableSeat>().Last(seat => game.Sight.Reach(seat) != null));
        Assert.Equal(["pop_playerInfo"], game.Popups);
        // Several hands can hold a node named "card", so that name is narrowed to nodes under the
        // hand of seat 0.
        var card = game.Sight.Find(what).First(node => game.Sight.Reach(node) != null && (what != "card" || hand.IsAbove(node)));
        var before = Chosen();
        Press(card);
        // The first press closes the record and leaves the choice as it was; the second, at the
        // same card, must change it.
        Assert.Equal((before, 0), (Chosen(), game.Popups.Length));
        Press(card);
        Assert.NotEqual(before, Chosen());

        // Joins two signs of a choice, the flag of a BigCard and the hand's list, because the
        // pressed node may be a button or small card without such a flag.
        string Chosen() => $"{card is BigCard { IsSelect: true }} {string.Join(' ', hand.data.Selected)}";

        // Waits half a second, longer than the longest pause in CountsOnce (0.35 s), so that two
        // calls in a row are two deliberate presses.
        void Press(Node node)
        {
            var at = game.Sight.Reach(node)!.Value;
            game.Do(() => game.App.Pointer.Swipe(at, at, 1));
            game.For(0.5);
        }
    }

    /// <summary>
    /// Returns a preparation and runs nothing yet, so the action is first called with a game open.
    /// Closing the popups first lets a case compare the popup list exactly.
    /// </summary>
    private static Action<Played> AtHome(Action action) => game =>
    {
        game.CloseAll();
        game.Do(action);
    };

    private static bool IsAtHome(Played game) => game.Line.Count<ToS_ENTER_GAME>() == 0
        && (game.App.Service<GameSceneManager>().sceneName, game.Popups.Length) == (Consts.SCENE_LOBBY, 0);

    private static void FillCheck(Played game)
    {
        game.CloseAll();
        game.Do(() => PopupManager.GetInstance().Open<PopSecondPassword>().Init(PopSecondPassword.PopType.Join));
        game.Tap("btn_join");
        game.Tap("btn_phone");
        game.For(1);
        // Zip pairs the fields with the texts in the order they are drawn, so a field that moves
        // in that order gets a different text.
        foreach (var (input, text) in game.App.Stage.Drawn.OfType<TextInput>().Zip(["김민수", "19900315", "01012345678"])) input.Text = text;
    }

    private static void HaveNotices(Played game)
    {
        game.CloseAll();
        game.Do(() =>
        {
            var server = ServerPopupManager.GetInstance();
            server.InitLobbyPopData(new()
            {
                noticeData =
                [
                    .. new[] { "첫째", "둘째", "셋째" }
                        .Select(name => new P_NoticeData { id = name, title = name, content = name, button = "닫기=CLOSE" }),
                ],
            });
            // Shows what InitLobbyPopData has stored, so it has to come second.
            server.CheckEnterLobbyPopup(null);
        });
    }

    private static void FillPiggyBank(Played game)
    {
        Play(game, "POKER7", 4, 2_500_000_000);
        AtHome(() => ServerPopupManager.GetInstance().ActionEvent(Consts.EVT_PIGGYBANK))(game);
    }

    private static void HaveTickets(Played game)
    {
        Play(game, "SLOTMACHINE", 300, 1);
        AtHome(() => ServerPopupManager.GetInstance().ActionEvent(Consts.EVT_SELECTPRIZE))(game);
    }

    /// <summary>
    /// Logs finished rounds straight into the server's ledger. The client learns of them from the
    /// answer to ToS_LOBBY, which therefore comes last.
    /// </summary>
    private static void Play(Played game, string at, int times, long bet)
    {
        game.Server.Context.Accounts.Commit(ledger =>
        {
            for (var i = 0; i < times; i++) ledger.Log(new(game.Store.authData.userId, at, "x", Asset.Chip, bet, 0, "WIN"));
        });
        game.Ask(new ToS_LOBBY());
    }

    private static void SeeOffer(Played game)
    {
        game.CloseAll();
        game.Do(() => PopOfferProduct.Create(new() { options = new() { ["PRD_ID_1"] = "g_ov_ruby_50", ["PRD_PRC_1"] = "KRW:5500" } }));
        game.Tap("btnPurchase1");
    }

    /// <summary>
    /// Completes the goal before opening the page, since btn_get and btn_GoStory belong to a
    /// finished date. Progress 20 is the sign that the server has answered.
    /// </summary>
    private static void GoOnADate(Played game)
    {
        game.CloseAll();
        game.Do(() => DatingManager.SendCompleteDating("CMGCR00B", "RUBY:1"));
        game.Until(() => game.Store.datingData.dic["CMGCR00B"].prog == 20);
        game.Do(() =>
        {
            DatingManager.GetInstance().select = new("GCR00");
            GameSceneManager.GetInstance().Go(Consts.SCENE_DATING);
        });
        game.Tap("btn_get");
        game.Tap("btn_GoStory");
    }

    private static void SitDown(Played game) => SitDown(game, "CPP10K");

    private static void SitDown(Played game, string channel)
    {
        game.CloseAll();
        game.Do(() => game.Session.EnterGame("CHANNEL", channel));
        // Waits for the popups to go as well, so that what a case finds open later was opened by
        // its own presses.
        game.Until(() => game.App.Scenes.Active is TableScene && game.Popups.Length == 0);
    }

    private static void AreAsked(Played game)
    {
        foreach (var name in (string[])["민수", "지영"])
        {
            // Each friend plays in a game of his own, so his request is not counted on this
            // player's line, where one ToS_FRIEND_ACTION is expected.
            using var friend = game.Another().EnterLobby(name);
            friend.Ask(new ToS_FRIEND_ACTION { action = P_SOCIAL_ACT.REQUEST, targetId = game.Store.authData.userId });
        }
        game.CloseAll();
        game.OpenPage("SceneFriend").Press("tab2");
    }
}
