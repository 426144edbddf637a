/*
 * Drives the client from its first screen into the lobby and on to the tables by pressing named
 * buttons and letting game time run until a condition holds. Tests that begin at the title call
 * Start, SignIn and ReachLobby in that order, because each helper waits for the screen to which
 * the one before it leads. Session.Restart begins the way again, and ReachLobby can then be
 * reused, since it copes with the agreement popup both present and absent. Page and Seen read the
 * current page and the drawn nodes, and these readings serve as the conditions for waiting.
 */
using Client;
using Client.Account;
using Client.Lobby;
using Client.Net;
using Client.Start;
using Client.Ui;

namespace Tests;

/// <summary>The way from the first picture into the lobby and through it, played against the real server.</summary>
public class FromStartToLobbyTests
{
    /// <summary>
    /// A platform whose network can be cut and restored during a test. Network is worked out at
    /// each read, so a change of Connected counts from the next query on.
    /// </summary>
    private sealed class Place : Platform
    {
        public bool Connected { get; set; } = true;

        public override Network Network => Connected ? Network.Local : Network.None;
    }

    private static string Page(Played game) => game.App.Service<GameSceneManager>().sceneName;

    /// <summary>
    /// Takes the last drawn node of that type and name, so of two with the same name the later in
    /// drawing order wins. Null means that nothing of the kind is drawn yet, which the waiting
    /// conditions rely on.
    /// </summary>
    private static T? Seen<T>(Played game, string name)
        where T : Node => game.App.Stage.Drawn.OfType<T>().LastOrDefault(node => node.Name == name);

    /// <summary>
    /// The platform is set before Game.Open, so that the opening already meets the network state
    /// the test has chosen. A test that wants to change it later passes its own Place and keeps the
    /// reference.
    /// </summary>
    private static Played Start(Place? place = null)
    {
        var game = new Played().ShowPopups();
        game.App.Platform = place ?? new Place();
        game.Do(() => Game.Open(game.App));
        return game;
    }

    /// <summary>
    /// Expects the title to be on its way and leaves once the name has been confirmed. The name is
    /// typed without pressing a field first, so the popup's input has to be taking keys by then.
    /// The last button is named with its popup, since btn_submit alone has just been used for the
    /// name.
    /// </summary>
    private static void SignIn(Played game, string name = "달빛에이스")
    {
        game.Until(() => Seen<Node>(game, "btn_google") != null);
        game.Press("btn_google");
        game.For(0.5);
        game.App.Keyboard.Type(name);
        game.For(0.1);
        game.Press("btn_submit");
        game.For(0.5);
        game.Press("pop_common/btn_submit");
    }

    /// <summary>
    /// Returns with the lobby as the current page and no popup open, whichever greetings came in
    /// between.
    /// </summary>
    private static void ReachLobby(Played game)
    {
        // Waits for whichever comes first: a player who has already agreed gets no pop_agree, so
        // waiting for that popup alone would never end well.
        game.Until(() => Seen<SceneLobby>(game, "SceneLobby") is { IsStart: true } || game.Popups.Contains("pop_agree"));
        if (game.Popups.Contains("pop_agree")) game.Press("btn_agreeAll");
        game.Until(() => Seen<SceneLobby>(game, "SceneLobby") is { IsStart: true });
        game.For(0.5);
        // What greets the player is read and closed.
        for (var i = 0; i < 12 && game.Popups.Length > 0; i++)
        {
            // A popup without a drawn btn_close is given its second to go by itself. Twelve rounds
            // bound the loop, and whatever is still open then is left to the wait below.
            if (Seen<Node>(game, "btn_close") != null) game.Press("btn_close");
            game.For(1);
        }
        game.Until(() => game.Popups.Length == 0);
        // The lobby scene can have started while another page is the current one; that page's own
        // btn_close leads back.
        if (Page(game) != "SceneLobby")
        {
            game.Press("btn_close");
            game.Until(() => Page(game) == "SceneLobby");
        }
        // Popups may open shortly after the page has come back, so the check for none is made a
        // second time.
        game.For(0.5);
        game.Until(() => game.Popups.Length == 0);
    }

    /// <summary>
    /// Call it before the hand begins, because it hears only the start notices that arrive while it
    /// listens. A start in which the player is listed without the Play flag does not count, and the
    /// wait goes on to the next hand. The listener is released on return.
    /// </summary>
    private static void UntilDealtIn(Played game)
    {
        var dealt = false;
        using var listening = game.App.Service<GameServerIO>().On<GS2C_NOTI_GAME_START>().Listen(start => dealt = start.PlayerInfos
            .Any(player => player.PlayerId == game.Store.authData.userId && player.State.HasFlag(PlayerState.Play)));
        game.Until(() => dealt, 120);
    }

    [Fact]
    public void WhatANewPlayerHasAgreedToCanBeReadBeforeTheLobbyComes()
    {
        using var game = Start();
        SignIn(game);
        game.Until(() => game.Popups.Contains("pop_agree"));
        game.Press("btn_agreeAll");
        game.For(1.5);
        Assert.NotNull(Seen<PopSlider>(game, "pop_slider"));
        // Nothing is pressed on the slider, so the lobby has to follow without an answer to it.
        game.Until(() => Seen<SceneLobby>(game, "SceneLobby") is { IsStart: true });
    }

    [Fact]
    public void ANewPlayerArrivesAndEveryTileAndTabAnswers()
    {
        using var game = Start();
        // Directly after opening the sign-in button must not be there yet; SignIn does the waiting
        // for it.
        Assert.Null(Seen<Node>(game, "btn_google"));
        SignIn(game);
        ReachLobby(game);
        Assert.Equal("달빛에이스", Seen<Label>(game, "tf_name")!.Text);
        Assert.Equal(StringUtil.ParseMoney(game.Store.playerData.chip), game.Read<ViewChip>());

        foreach (var (tile, page) in new[]
        {
            ("btn_shop", "SceneShop"), ("btn_girl", "SceneDatingList"), ("btn_inbox", "SceneInbox"),
            ("btn_friend", "SceneFriend"), ("btn_mission", "SceneMission"),
            ("btn_event", "SceneEvent"), ("btn_profile", "ScenePlayerProfile"),
            ("btn_jackpot", "SceneJackpot"), ("btn_setting", "SceneSetting"),
        })
        {
            game.Press(tile);
            game.Until(() => Page(game) == page);
            game.For(0.3);
            game.Back();
            game.Until(() => Page(game) == "SceneLobby");
            // Page changes its name before the change is necessarily over, so the next tile is
            // pressed only after a pause.
            game.For(0.5);
        }

        // Today's calendar has been seen; other popups come as before, also after pages were changed.
        Assert.False(game.App.Scenes.Active!.All<Button>().Single(tile => tile.Name == "btn_attend").Enabled);
        game.Press("btn_levelup");
        game.Until(() => game.Popups.Contains("pop_packageevent"));
        game.For(0.5);
        game.Press("btn_close");
        game.For(0.5);

        foreach (var (tab, first) in new[] { ("btn_Lounge", "SLOTMACHINE"), ("btn_Baduki", "CBD5K"), ("btn_7poker", "CPP5K") })
        {
            game.Press(tab);
            game.For(0.5);
            // The three expected first cards differ, so a tab that fails to exchange the cards of
            // the one before is noticed.
            Assert.Equal(first, Seen<UIChannel>(game, "UIChannel")!.Cards[0].Name);
        }
    }

    [Fact]
    public void TheNextStartAsksNothingUntilThePlayerHasSignedOut()
    {
        using var game = Start();
        SignIn(game);
        ReachLobby(game);
        game.Do(game.Session.Restart);
        // Without this wait the old lobby, still standing, could satisfy ReachLobby before the
        // restart has taken it down.
        game.Until(() => Page(game) == "SceneIntro");
        ReachLobby(game);

        // Logout and Restart run in one go and in this order, so the new start already finds
        // nobody signed in.
        game.Do(() =>
        {
            PlatformLoginManager.GetInstance().Logout();
            game.Session.Restart();
        });
        game.Until(() => Seen<Node>(game, "btn_google") != null);
        game.Press("btn_google");
        game.Until(() => game.Popups.Contains("pop_localSignIn"));
        game.For(0.5);
        // The known account is offered as a button bearing the nickname; no name is typed this
        // time.
        game.Press("달빛에이스");
        ReachLobby(game);
    }

    [Fact]
    public void WithoutANetworkOneMessageComesAndItsAnswerStartsOnce()
    {
        var place = new Place { Connected = false };
        using var game = Start(place);
        game.Until(() => game.Popups.Contains("pop_common"));
        Assert.Empty(game.Line.Sent);
        game.For(0.5);
        game.Press("btn_submit");
        // The first answer is given while the network is still away, so the same question has to
        // come back.
        game.Until(() => game.Popups.Contains("pop_common"));
        place.Connected = true;
        game.For(0.5);
        game.Press("btn_submit");
        SignIn(game);
        // Two answers were given, yet only one greeting may have gone out. A second ToS_HELLO
        // would mean that the start ran twice.
        Assert.Single(game.Line.Sent, name => name == "ToS_HELLO");
        ReachLobby(game);
    }

    [Fact]
    public void ALostAnswerIsAskedForAgainAndARestartLeavesNothingBehind()
    {
        using var game = Start();
        game.Until(() => Seen<Node>(game, "btn_google") != null);
        game.Line.Lose();
        SignIn(game);
        game.Until(() => game.Popups.Contains("pop_common"));
        game.For(0.5);
        game.Press("btn_submit");
        ReachLobby(game);

        // Both calls share one Do, so the restart overtakes a lobby request that has only just
        // been made. No question about that request may turn up in the new session.
        game.Do(() =>
        {
            game.Session.Lobby(true);
            game.Session.Restart();
        });
        ReachLobby(game);
        Assert.Empty(game.Popups);

        game.Line.Lose();
        game.Do(() => game.Session.Lobby(true));
        game.Until(() => game.Popups.Contains("pop_common"));
        // This time the question is already open when the restart comes. ReachLobby ends only with
        // no popup left, so it also proves that the question is gone.
        game.Do(game.Session.Restart);
        ReachLobby(game);
    }

    [Fact]
    public void NobodyPressesWhatIsStillBeingBuiltOnHisWayToTheLobby()
    {
        using var game = new Played().OpenPage(Consts.SCENE_LOBBY);
        // The scene left and the scene reached have the same name, so only comparing the objects
        // shows that the change has happened.
        var before = game.App.Scenes.Active;
        game.Do(() => ScenePopupManager.GoLobby(asks: false));
        game.Until(() => game.App.Scenes.Active != before);
        Assert.Equal(Consts.SCENE_LOBBY, game.App.Scenes.Active!.Name);
        // The cover has to be up at the very moment the new scene becomes active, and has to go
        // afterwards.
        Assert.True(game.App.Service<ScenePopupManager>().IsCovering);
        game.Until(() => !game.App.Service<ScenePopupManager>().IsCovering);
    }

    [Fact]
    public void AStartInTheMiddleOfAHandLeadsBackToItsTable()
    {
        using var game = Start();
        SignIn(game);
        ReachLobby(game);
        game.Do(() => game.Session.EnterGame("CHANNEL", "CPP10K"));
        UntilDealtIn(game);

        string? room = null;
        // Listening begins before the restart, so that the entry it leads to cannot be missed;
        // room stays null until then.
        game.Do(() => game.App.Service<GameServerIO>().On<GS2C_ENTER_GAME>().Listen(table => room = table.GameRoomInfo!.ChannelId));
        game.Do(game.Session.Restart);
        game.Until(() => Page(game) == "SceneIntro");
        game.Until(() => room != null);
        Assert.Equal(("SceneInGamePoker", "CPP10K"), (game.App.Scenes.Active!.Name, room));

        // The seat is his own again: he can give it up, and the next start leads into the lobby.
        game.Until(() => game.Popups.Length == 0);
        game.Press("btn_exit");
        game.Until(() => game.App.Scenes.Active?.Name == "SceneLobby", 120);
        string? mode = null;
        game.Session.OnInitComplete.Listen(reply => mode = reply.initMode);
        game.Do(game.Session.Restart);
        game.Until(() => mode != null);
        Assert.Equal("LOBBY", mode);
    }

    [Fact]
    public void WhoAsksForAnotherGameInTheMiddleOfAHandGetsTheTableOfThatHand()
    {
        using var game = new Played().EnterLobby().ShowPopups();
        game.Do(() => game.Session.EnterGame("CHANNEL", "CPP10K"));
        UntilDealtIn(game);
        game.Restart();
        // CBD5K is asked for, but the hand at CPP10K is still running, so the reply names CPP10K.
        var way = game.SignIn().Ask(new ToS_ENTER_GAME { type = "CHANNEL", data = "CBD5K" }).Reply!.connectGame!;
        Assert.Equal("CPP10K", way.chnl);
    }

    /// <summary>The line to the tables is dead, the one to the web server is not.</summary>
    [Fact]
    public void WhoFailedToComeBackToHisHandIsLeftInTheLobbyUntilHeAsksForATable()
    {
        using var game = new Played().EnterLobby().ShowPopups();
        game.Do(() => game.Session.EnterGame("CHANNEL", "CPP10K"));
        UntilDealtIn(game);
        var modes = new List<string?>();
        for (var start = 0; start < 3; start++)
        {
            game.Restart();
            // The listener is added again after each Restart. The final list has exactly three
            // entries, so a listener from an earlier start does not hear the later ones.
            game.Do(() => game.Session.OnInitComplete.Listen(reply => modes.Add(reply.initMode)));
            game.SignIn();
        }
        // The first start tries to lead back to the hand. As the table is never reached, the
        // following two go to the lobby, although the seat is still held, as the next check shows.
        Assert.Equal(["GAME", "LOBBY", "LOBBY"], modes);
        Assert.Equal("CPP10K", game.Ask(new ToS_ENTER_GAME { type = "CHANNEL", data = "CBD5K" }).Reply!.connectGame!.chnl);
    }

    [Fact]
    public void TheLobbyAtRestLeavesTheMemoryAlone()
    {
        using var game = Start();
        SignIn(game);
        ReachLobby(game);
        var still = 0;
        // News of the jackpot and the next banner come now and then; half seconds without them leave nothing over.
        for (var round = 0; round < 40; round++)
        {
            // One round is 30 steps of 1/60 second, half a second of play. Step and Place are
            // called directly, and the counter covers this thread alone.
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 30; i++)
            {
                game.App.Step(1 / 60.0);
                game.App.Stage.Place();
            }
            // The counter never falls, so equality means that not one byte was allocated in the
            // round.
            if (GC.GetAllocatedBytesForCurrentThread() == before) still++;
        }
        // At least half of the 40 rounds must be free of allocation; 40 is simply the highest
        // count possible.
        Assert.InRange(still, 20, 40);
    }
}
