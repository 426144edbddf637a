/*
 * Plays the client through its screens against a local server and checks that neither a fault of
 * the line nor a back key at an awkward moment leaves the player stuck or led astray. InLobby
 * gives a fresh game in the lobby, Press walks along a chain of control names, and Place and
 * Stands tell where the game is and whether anything covers it. A fault or delay is set on the
 * game's TestLine just before the step that sends the request, so that the way to the start is not
 * hit by it. ReadAndGoOn or StaysInTheLobby then lets the game come to rest and judges where it
 * ended.
 */
using Client;
using Client.Lobby;
using Client.Net;
using Client.Slots;
using Client.Start;
using Client.Ui;
using Server;
using SlotMachine = Client.Slots.SlotMachine;

namespace Tests;

/// <summary>
/// On every way between two places each request is refused once, lost once, and left unanswered once. The player reads what happened and
/// goes on with at most two presses: after a refusal from the lobby, else to where he wanted to go. His money is what the books say.
/// </summary>
public sealed class WayTests
{
    /// <summary>
    /// Machine is no scene name but a mark of these tests: Place gives it while a SlotMachine is
    /// the active scene. The other values are compared with the sceneName that the client keeps.
    /// </summary>
    private const string Lobby = Consts.SCENE_LOBBY, Title = Consts.SCENE_INTRO,
        Poker = Consts.SCENE_INGAME_POKER, Holdem = Consts.SCENE_INGAME_HOLDEM, Tables = Consts.SCENE_HOLDEM_ROOMLIST,
        Room = Consts.SCENE_INGAME_BACCARAT, Rooms = Consts.SCENE_BACCARAT_ROOMLIST,
        Machine = "machine", Machines = Consts.SCENE_SLOTMACHINE_ROOMLIST;

    /// <summary>From where, what is pressed there, where that leads, and what is asked for on the way.</summary>
    public static readonly TheoryData<string, string, string, string> Ways = new()
    {
        { Lobby, "CPP10K", Poker, "ToS_ENTER_GAME" },
        { Lobby, "btn_Lounge > HOLDEM", Tables, "ToS_ROOM_DATA" },
        { Lobby, "btn_Lounge > BACCARAT", Rooms, "ToS_ENTER_GAME" },
        { Lobby, "btn_Lounge > SLOTMACHINE", Machines, "ToS_SLOTMACHINE_LIST" },
        { Poker, "btn_exit", Lobby, "ToS_LOBBY" },
        { Poker, "btn_move", Poker, "ToS_ENTER_GAME" },
        { Holdem, "btn_exit", Tables, "ToS_LOBBY ToS_ROOM_DATA" },
        { Room, "btn_menu > btn_exit", Rooms, "ToS_LOBBY ToS_ENTER_GAME" },
        { Machine, "btn_lobby", Machines, "ToS_SLOTMACHINE_LIST" },
        { Machines, "BtnChannelSlot", Machine, "ToS_SLOTMACHINE_INFO" },
        { Machines, "HOLDEM", Tables, "ToS_LOBBY ToS_ROOM_DATA" },
        { Tables, "BACCARAT", Rooms, "ToS_LOBBY ToS_ENTER_GAME" },
        { Rooms, "SLOTMACHINE", Machines, "ToS_LOBBY ToS_SLOTMACHINE_LIST" },
    };

    // How the player comes to where a way begins.
    private static readonly Dictionary<string, string> Starts = new()
    {
        [Lobby] = "",
        [Poker] = "CPP10K",
        [Holdem] = "btn_Lounge > HOLDEM > btn_connect",
        [Tables] = "btn_Lounge > HOLDEM",
        [Rooms] = "btn_Lounge > BACCARAT",
        [Room] = "btn_Lounge > BACCARAT > btn_connect",
        [Machines] = "btn_Lounge > SLOTMACHINE",
        [Machine] = "btn_Lounge > SLOTMACHINE > BtnChannelSlot",
    };

    /// <summary>
    /// Each entry arms the line for one request name. The names of the faults also choose the
    /// expected end in the first test and appear in its failure messages, so a new fault needs a
    /// look at the switch there.
    /// </summary>
    private static readonly Dictionary<string, Action<TestLine, string>> Faults = new()
    {
        ["refused"] = (line, request) => line.Refuse = request,
        ["lost"] = (line, request) => line.Drop = request,
        ["unanswered"] = (line, request) => line.Swallow(request),
    };

    /// <summary>
    /// One case covers a whole way: each request on it is tried with each fault. The way from
    /// Holdem to Tables asks twice, so it plays 2 x 3 = 6 games.
    /// </summary>
    [Theory]
    [MemberData(nameof(Ways))]
    public void NoFaultOfTheLineKeepsAPlayerOnHisWay(string from, string presses, string to, string requests)
    {
        foreach (var request in requests.Split(' '))
        {
            foreach (var (fault, spoil) in Faults)
            {
                // The order of the arms matters. From Poker to Poker an unanswered request ends in
                // the lobby, while a lost one falls through to the last arm and must still reach
                // the table.
                var end = fault switch
                {
                    "refused" => AfterRefusal(request, from, to),
                    // Nobody is kept waiting between two tables: the answer that comes after all seats him nowhere.
                    "unanswered" when from == to => Lobby,
                    _ => to,
                };
                // Each pair of request and fault has a game of its own, so no fault or popup is
                // carried over into the next.
                using var game = InLobby();
                Press(game, Starts[from]);
                game.Until(() => Stands(game, from));
                // The fault must be set after the start is reached. The way to Poker itself sends
                // ToS_ENTER_GAME, and a fault set earlier would strike there instead of on the way
                // under test.
                spoil(game.Line, request);
                Press(game, presses);
                ReadAndGoOn(game, end, $"{request} {fault}", "btn_submit", "btn_cancel", "btnOk");
                // The wallet is not compared at a poker table or at the title.
                if (Place(game) is Poker or Title) continue;
                var wallet = game.Store.playerData;
                // The books hold a thousand times the coins that the wallet shows, and the
                // division drops the rest: 2,500,999 in the books must be 2,500 in the wallet.
                Assert.Equal((Books(game, Asset.Chip), Books(game, Asset.Coin) / 1000), (wallet.chip, wallet.coin));
            }
        }
    }

    /// <summary>
    /// The faults strike the start of the game after Session.Restart. Unlike the ways above, one
    /// game meets all three in turn, and each round leaves it in the lobby for the next.
    /// </summary>
    [Theory]
    [InlineData("ToS_HELLO")]
    [InlineData("ToS_AUTH")]
    [InlineData("ToS_INIT")]
    [InlineData("ToS_LOBBY")]
    public void NoFaultOfTheLineKeepsAPlayerAtTheTitle(string request)
    {
        using var game = new Played().ShowPopups();
        game.App.Prefs.SetToday("EVT_BANNER_OPEN", game.App.Clock.Now);
        game.Do(() => Game.Open(game.App));
        Press(game, "btn_google");
        game.App.Keyboard.Type("민수");
        game.For(0.1);
        // The part before the slash names the popup in which the button is sought, since
        // btn_submit occurs in both pop_localSignIn and pop_common.
        Press(game, "pop_localSignIn/btn_submit > pop_common/btn_submit > btn_agreeAll");
        game.Until(() => Place(game) == Lobby);
        game.CloseAll(asPlayer: true);
        // Until then the server does not know that the day's gifts were seen.
        game.Ask(new ToS_LOBBY());
        foreach (var (fault, spoil) in Faults)
        {
            spoil(game.Line, request);
            game.Do(game.Session.Restart);
            // If the title asks for btn_google again, that press counts as one of the two allowed.
            ReadAndGoOn(game, Lobby, fault, "btn_submit", "btn_cancel", "btn_google");
        }
    }

    [Fact]
    public void ANoticeThatComesWithTheWayToATableIsReadThere()
    {
        using var game = InLobby();
        // Cuts the closing brace off the JSON answer and adds one more member and a new brace:
        // {"a":1} becomes {"a":1,"C_PopupList":[...]}. The leading comma needs an answer that
        // already has a member.
        game.Line.Change(answer => answer[..^1] + ",\"C_PopupList\":[{\"type\":\"TXT\",\"text\":\"축하합니다\"}]}");
        Press(game, "CPP10K");
        // The list pattern holds for exactly one popup, so a second notice or a loading cover left
        // on top would keep the test waiting.
        game.Until(() => Place(game) == Poker && game.Popups is ["pop_serverMsg"]);
    }

    /// <summary>
    /// The back key comes 1, 4, 7 and so on up to 37 frames after the press, thirteen moments in
    /// all. One game plays them one after another, so each round must end in the lobby where the
    /// next begins.
    /// </summary>
    [Theory]
    [InlineData(Lobby)]
    [InlineData(Tables)]
    [InlineData(Machines)]
    public void WhoTurnsBackOnHisWayToBaccaratEndsInTheLobby(string from)
    {
        using var game = InLobby();
        for (var frames = 1; frames < 40; frames += 3)
        {
            // Starts holds no steps for the lobby, but the BACCARAT button is reached through
            // btn_Lounge, so that case opens the lounge itself.
            Press(game, from == Lobby ? "btn_Lounge" : Starts[from]);
            game.Until(() => Stands(game, from));
            game.Press("BACCARAT");
            game.For(frames / 60.0);
            game.Back();
            game.For(3);
            // If the back key came too late to stop the way, the player is now at the baccarat
            // list, and a second one takes him to the lobby.
            if (Place(game) == Rooms) game.Back();
            StaysInTheLobby(game, $"{frames} frames later");
            // Nor is he led there when he next comes to the lobby.
            Assert.Equal(LOUNGE_ENTER_TYPE.NONE, game.App.Service<LoungeGameManager>().exitGame);
        }
    }

    /// <summary>
    /// The request named is the one whose answer is held back. On the way from Machines to HOLDEM
    /// it is the second one, so the player turns back after ToS_LOBBY has been answered.
    /// </summary>
    [Theory]
    [InlineData(Lobby, "CPP10K", "ToS_ENTER_GAME")]
    [InlineData(Lobby, "COP1 > pop_coinChannel/COP1", "ToS_ENTER_GAME")]
    [InlineData(Lobby, "btn_Lounge > HOLDEM", "ToS_ROOM_DATA")]
    [InlineData(Lobby, "btn_Lounge > SLOTMACHINE", "ToS_SLOTMACHINE_LIST")]
    [InlineData(Tables, "btn_resetList", "ToS_ROOM_DATA")]
    [InlineData(Tables, "btn_connect", "ToS_ENTER_GAME")]
    [InlineData(Tables, "BACCARAT", "ToS_LOBBY")]
    [InlineData(Machines, "HOLDEM", "ToS_ROOM_DATA")]
    public void WhoHasTurnedBackIsNotLedOnByALateAnswer(string from, string presses, string request)
    {
        using var game = InLobby();
        Press(game, Starts[from]);
        game.Until(() => Stands(game, from));
        // Delay is set before the press and gives back an action that lets the answer through.
        // Calling it after the back key makes the answer late.
        var come = game.Line.Delay(request);
        Press(game, presses);
        game.Back();
        game.For(1);
        // He need not wait for it either.
        Assert.DoesNotContain("pop_dimmed", game.Popups);
        come();
        // Three seconds give the late answer time to open a scene or popup, if it were still to
        // have an effect.
        game.For(3);
        StaysInTheLobby(game, request);
    }

    /// <summary>
    /// Turns back at a different moment in each round and checks both the place and the money, so
    /// that a seat taken by mistake shows even when the screen looks right.
    /// </summary>
    [Theory]
    [InlineData(Lobby, "CPP10K")]
    [InlineData(Tables, "btn_connect")]
    public void WhoTurnsBackWhileTheTableLoadsStaysForNoHand(string from, string press)
    {
        using var game = InLobby();
        // Taken once before the rounds, so a loss in any of them is seen and cannot become the
        // measure for the next.
        var money = (game.Store.playerData.chip, game.Store.playerData.coin);
        // The first frames are tried singly and later ones in steps of four: 0, 1, 2, 3, 7, 11 and
        // on to 39.
        for (var frames = 0; frames < 40; frames += frames < 3 ? 1 : 4)
        {
            Press(game, Starts[from]);
            game.Until(() => Stands(game, from));
            game.Press(press);
            game.For(frames / 60.0);
            game.Back();
            game.For(4);
            // From a table of the lounge he comes back to its list.
            if (Place(game) == from) game.Back();
            // When the way began in the lobby, the extra back key may have opened the question
            // about leaving; the helper answers it with btn_cancel before it judges.
            StaysInTheLobby(game, $"{frames} frames later");
            Assert.Equal(money, (game.Store.playerData.chip, game.Store.playerData.coin));
        }
    }

    [Fact]
    public void WhoAsksForAnotherTableAndLeavesAtOnceIsNotLedThere()
    {
        using var game = InLobby();
        Press(game, Starts[Poker]);
        game.Until(() => Stands(game, Poker));
        // The answer comes with the next frame.
        game.App.Keyboard.Press(Key.Escape);
        // Escape is already down when the other table is asked for and is released afterwards, so
        // leaving and asking fall together.
        game.Press("btn_move");
        game.App.Keyboard.Release(Key.Escape);
        game.For(4);
        Assert.True(Stands(game, Lobby), $"{game.Sight}");
    }

    [Fact]
    public void TheBackKeyOpensNothingOverALoadingPicture()
    {
        using var game = InLobby();
        Press(game, Starts[Rooms]);
        game.Press("btn_connect");
        var covers = game.App.Service<ScenePopupManager>();
        game.Until(() => covers.IsCovering);
        // Presses the back key about every 0.1 seconds for as long as the cover lies there, so
        // early, middle and late moments are all tried.
        for (; covers.IsCovering; game.For(0.1)) game.Back();
        // Stands also demands that there is no popup, so a question opened by one of those back
        // keys fails here even though the table was reached.
        Assert.True(Stands(game, Room), $"{game.Sight}");
    }

    /// <summary>
    /// The caller owns the game and must dispose it. The preferences are written before the lobby
    /// is loaded a second time, so that this second lobby starts with them; what still pops up is
    /// closed as a player would.
    /// </summary>
    private static Played InLobby()
    {
        var game = new Played().EnterLobby().ShowPopups();
        game.App.Prefs.SetToday("EVT_BANNER_OPEN", game.App.Clock.Now);
        game.App.Prefs.SetToday(Machines, game.App.Clock.Now);
        game.Do(() => SceneLoadManager.GetInstance().NextLoadScene(Lobby));
        game.CloseAll(asPlayer: true);
        return game;
    }

    // Who leaves a table finds the lobby with the data that it had. A machine that is refused begins the game anew.
    private static string AfterRefusal(string request, string from, string to) =>
        request == "ToS_LOBBY" && from is Poker or Holdem or Room ? to : to == Machine ? Title : Lobby;

    /// <summary>
    /// Waits until the game rests at the expected end, pressing whichever of the given answers it
    /// offers. At least one press is demanded, because a fault that tells the player nothing is a
    /// failure too.
    /// </summary>
    private static void ReadAndGoOn(Played game, string end, string fault, params string[] answers)
    {
        var read = 0;
        // The hand in which he sits may have to end first.
        for (var patience = 300.0; read == 0 || !Stands(game, end); patience -= 0.6)
        {
            Assert.True(patience > 0, $"{fault}: he is caught. {game.Sight}");
            game.For(0.6);
            // While no answer is offered, continue goes to the loop's own step, so waiting uses up
            // patience: 300 seconds of game time before the first press, about 20 after each later
            // one.
            if (game.Sight.Pressable.LastOrDefault(node => answers.Contains(node.Name)) is not { } answer) continue;
            // The third press fails the test, even if it would have led to the right place.
            Assert.True(++read <= 2, $"{fault}: he is asked again and again. {game.Sight}");
            game.Do(() => game.App.Pointer.Tap(answer));
            patience = 20;
        }
        // The end was reached, but something still under way could move the player on; two more
        // seconds bring that to light.
        game.For(2);
        Assert.True(Place(game) == end, $"{fault}: he is led on. {game.Sight}");
    }

    /// <summary>
    /// Taps the controls named in a chain parted by " &gt; ", waiting for each to appear. An empty
    /// chain does nothing, which is how Starts describes the lobby.
    /// </summary>
    private static void Press(Played game, string names)
    {
        foreach (var name in names.Split(" > ", StringSplitOptions.RemoveEmptyEntries))
        {
            Node? control = null;
            // The condition also stores the node it found, so the one tapped is the one that
            // passed the test. Nodes of that name that cannot be reached are passed over.
            game.Until(() => (control = game.Sight.Find(name).Find(node => game.Sight.Reach(node) != null)) != null, 10);
            game.Do(() => game.App.Pointer.Tap(control!));
            game.For(0.6);
        }
    }

    // There the back key asks whether to leave the game.
    private static void StaysInTheLobby(Played game, string when)
    {
        game.For(1);
        // Only a lone POP_COMMON is answered. Any other popup stays and makes the check below
        // fail.
        if (game.Popups is [Consts.POP_COMMON]) game.Press("btn_cancel");
        game.For(0.6);
        Assert.True(Stands(game, Lobby), $"{when}: {game.Sight}");
    }

    private static string Place(Played game) =>
        game.App.Scenes.Active is SlotMachine ? Machine : game.App.Service<GameSceneManager>().sceneName;

    // Nothing lies over the place any more.
    private static bool Stands(Played game, string place) =>
        Place(game) == place && game.Popups.Length == 0 && game.App.Scenes.Loaded.Count == 1
        && !game.App.Service<SceneTransition>().IsRunning;

    /// <summary>
    /// Reads the server's own balance for the user signed in on the client, so the wallet is
    /// measured against something the client did not compute.
    /// </summary>
    private static long Books(Played game, Asset asset) => game.Server.Context.Accounts.Balance(game.Store.authData.userId, asset);
}
