/*
 * Opens the developer scenes in a running game and works their controls as a person would. Open
 * starts a scene by name and lists what can be pressed in it, and Reaches brings a control into
 * view before each press. Further tests check that a scene gives back the session it borrowed,
 * that sample machines keep apart from real ones, and that the developer tools are there only when
 * the option is set. Calls that touch the game's state mostly go through game.Do, and time passes
 * through game.For or game.Until.
 */
using Client.Account;
using Client.DevScenes;
using Client.DevScenes.Account;
using Client.DevScenes.Engine;
using Client.DevScenes.Lobby;
using Client.DevScenes.Lobby.Girls;
using Client.DevScenes.Lobby.Shop;
using Client.DevScenes.Lobby.Social;
using Client.DevScenes.Slots;
using Client.DevScenes.Slots.Lobby;
using Client.DevScenes.Tables.Classic;
using Client.DevScenes.Tables.Holdem;
using Client.Lobby.Social;
using Client.Net;
using Client.Slots;
using Client.Slots.Lobby;
using Client.Start;

namespace Tests;

public sealed class DevSceneTests
{
    /// <summary>Seconds that a scene gets to open, and a control to show what it does.</summary>
    private const double Pause = 0.6;

    /// <summary>
    /// Each name in the list becomes a test case of its own, so a new scene is covered as soon as
    /// it is listed.
    /// </summary>
    public static TheoryData<string> Scenes => [.. DevSceneList.Names];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void ADeveloperSceneOpensAndEachOfItsControlsCanBePressed(string name)
    {
        using var game = new Played(options => options with { Developer = true }).ShowPopups();
        var (scene, controls) = Open(game, name);
        // The count is read anew in each pass, because opening the scene again replaces the list.
        for (var i = 0; i < controls.Count; i++)
        {
            // One after the other in the same scene, as a developer would; anew only when the last one has taken the next away.
            if (!Reaches(game, controls[i])) (scene, controls) = Open(game, name);
            // The list of the reopened scene may be shorter than the one before.
            if (i >= controls.Count) break;
            if (!Reaches(game, controls[i]))
            {
                // What a scene shows may cover itself, but never the scene's own buttons.
                Assert.False(scene.RowButtons.Contains(controls[i]), $"{controls[i].Path} cannot be pressed. {game.Sight}");
                continue;
            }
            // Has a value here, since Reaches has just found a point for the same control.
            var point = game.Sight.Reach(controls[i])!.Value;
            // A swipe that ends where it began presses the control without dragging it.
            game.Do(() => game.App.Pointer.Swipe(point, point, 1));
            game.For(Pause);
        }
        // What the last ones began runs on for a while.
        game.For(5);
    }

    [Theory]
    [InlineData(nameof(TestReplayBase64_poker))]
    [InlineData(nameof(TestInGameHoldem))]
    [InlineData(nameof(TestPlayareaBottom))]
    [InlineData(nameof(TestOffer))]
    [InlineData(nameof(TestFillView))]
    public void ASceneThatTakesAnotherSeatGivesTheSessionBack(string name)
    {
        using var game = new Played(options => options with { Developer = true });
        // Gives the session a known owner, so that the test can tell when a scene has taken
        // another seat and when the first one is back.
        game.Do(() => WebServerData.GetInstance().authData.Init(new() { userId = "owner", accessToken = "key" }));
        Open(game, name);
        game.Do(() => Assert.NotEqual("owner", WebServerData.GetInstance().authData.userId));
        // Opening any other scene ends the borrowing one. Both the user and the key must return,
        // as one without the other would not be the same session.
        Open(game, nameof(TestText));
        game.Do(() => Assert.True(WebServerData.GetInstance().authData is { userId: "owner", accessToken: "key" }));
    }

    [Fact]
    public void EveryButtonOfTheLinksGivesOne()
    {
        using var game = new Played(options => options with { Developer = true });
        var (scene, _) = Open(game, nameof(TestFirebaseDynamicLink));
        var links = new List<string>();
        game.App.Service<DynamicLinkUtil>().OnShortLink.Listen(links.Add);
        foreach (var button in scene.RowButtons.OfType<Button>())
        {
            game.Do(button.Clicked!);
            game.Until(() => links.Count > 0);
            // Without this the link of one button would satisfy the wait for the next.
            links.Clear();
        }
    }

    [Fact]
    public void ASampleMachineKeepsItsBetApartFromTheRealOne()
    {
        using var game = new Played(options => options with { Developer = true });
        var (scene, _) = Open(game, nameof(TestSlotScreen));
        game.For(3);
        game.Do(() => scene.RowButtons.OfType<Button>().First().Clicked!());
        game.For(5);
        // The sample stores its bet under the same key with "test_" in front. The real key must
        // stay absent, or playing the sample would change the bet of the real machine.
        Assert.True(game.App.Prefs.Has("test__prairie_wolf_TotalBet"));
        Assert.False(game.App.Prefs.Has("_prairie_wolf_TotalBet"));
    }

    [Fact]
    public void TheWayOutOfTheSampleMachineLeadsToTheList()
    {
        using var game = new Played(options => options with { Developer = true });
        Open(game, nameof(TestSlotScreen));
        game.Press("btn_lobby");
        game.Until(() => game.App.Scenes.Active is DevMenu);
    }

    [Fact]
    public void AMachineOfTheTestLobbyCanBePlayed()
    {
        using var game = new Played(options => options with { Developer = true }).ShowPopups();
        Open(game, nameof(TestSlotmachineRoomList));
        game.For(3);
        game.Press("btn_agreeAll");
        game.For(1);
        game.CloseAll();
        // Taps whichever machine comes first, so the test does not depend on a certain one being
        // in the lobby.
        game.App.Pointer.Tap(game.App.Scenes.Active!.All<BtnChannelSlot>().First());
        game.Until(() => game.App.Scenes.Active is SlotMachine { Uncovered.Ended: true });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task OnlyADeveloperFindsTheToolsTheTestSignInTheTestPagesAndTheDevelopmentSlots(bool developer)
    {
        using var game = new Played(options => options with { Developer = developer });
        // Prepares the client with the same flag that the server got above, so both sides agree on
        // whether this is a developer.
        Game.Prepare(game.App, new() { LobbyAddress = game.Server.Address, Transport = game.Line, Developer = developer });
        game.Do(() =>
        {
            if (developer) Game.OpenDeveloper(game.App, null);
            Game.Open(game.App);
        });
        game.Until(() => game.App.Scenes.Active is SceneIntro);
        // The node is in the scene either way, and only its Active flag differs. Single would fail
        // if it were missing.
        Assert.Equal(developer, game.App.Scenes.Active!.All<Node>().Single(node => node.Name == "login_test").Active);
        Assert.Equal(developer, game.App.Tools.All<Node>().Any(node => node.GetType().Namespace == typeof(DevScene).Namespace));
        using var web = new HttpClient();
        // Asks the server directly, without the client, so that the slot is shown to be closed
        // there and not merely hidden on the screen.
        using var answer = await web.PostAsync(game.Server.Address + "game/jade/info/1", new FormUrlEncodedContent([new("data", "null")]));
        Assert.Equal(developer, answer.IsSuccessStatusCode);
        foreach (var name in new[] { "test-bridge", "test-messages" })
        {
            using var page = await web.GetAsync(game.Server.Address + "pages/" + name);
            Assert.Equal(developer, page.IsSuccessStatusCode);
        }
    }

    /// <summary>
    /// Searches the plain text of the sources, so even a using line or a comment that mentions
    /// DevScenes outside that folder fails the test. Only Game.cs may do so.
    /// </summary>
    [Fact]
    public void TheGameKnowsTheDeveloperScenesOnlyWhereItOpensThem()
    {
        var client = Path.Combine(new Content().Root, "..", "src", "Client");
        var users = Directory.EnumerateFiles(client, "*.cs", SearchOption.AllDirectories)
            .Where(file => !Path.GetRelativePath(client, file).StartsWith("DevScenes", StringComparison.Ordinal))
            .Where(file => File.ReadAllText(file).Contains("DevScenes", StringComparison.Ordinal));
        Assert.Equal(["Game.cs"], users.Select(Path.GetFileName));
    }

    [Fact]
    public void ATouchOfTheReelsSpinsOnlyWhileTheCheatPanelIsHidden()
    {
        using var game = new Played(options => options with { Developer = true }).ShowPopups();
        game.Do(() => Game.OpenDeveloper(game.App, nameof(TestJade)));
        game.For(4);
        var harness = game.App.Scenes.Active!.All<SlotTestManager>().Single();
        // OpenCheat turns the panel over: the first pass shows it and the second hides it.
        // IsEnable stays true when the touch started nothing, and is false once the reels spin, so
        // it must equal shown in both passes.
        foreach (var shown in new[] { true, false })
        {
            game.Do(game.App.Tools.All<SlotCheatKey>().Single().OpenCheat);
            game.Do(() => game.App.Pointer.Swipe(new(-260, 0), new(-260, 0), 1));
            game.For(0.3);
            Assert.Equal(shown, harness.IsEnable());
        }
    }

    [Theory]
    [InlineData("Button_Auto")]
    [InlineData("Button_Turbo")]
    public void AutomaticSpinsOfTheCheatPanelFollowASpinThatRuns(string button)
    {
        using var game = new Played(options => options with { Developer = true }).ShowPopups();
        game.Do(() => Game.OpenDeveloper(game.App, nameof(TestJade)));
        game.For(4);
        var machine = game.App.Scenes.Active!.All<SlotMachine>().Single();
        // The spin has to be running before the button is pressed, as the case is about automatic
        // spins that are asked for meanwhile.
        game.Do(() => Assert.True(machine.Manager.PressSpin()));
        game.Do(game.App.Tools.All<SlotCheatKey>().Single().OpenCheat);
        game.Press(button);
        game.Until(() => machine.SpinState.AutoSpinCount == 2);
        // The second press ends the automatic spins; otherwise the machine would not come to rest
        // and take bets again.
        game.Press(button);
        game.Until(() => machine.Manager.TakesBets);
    }

    [Fact]
    public void RandomFriendsNeverReplaceEachOther()
    {
        using var game = new Played().ShowPopups();
        var (scene, _) = Open(game, nameof(TestFriend));
        game.Do(() =>
        {
            for (var i = 0; i < 300; i++) ((Button)scene.RowButtons[0]).Clicked!();
            // Friends are kept by key, so a random one that repeated a key would leave fewer than
            // 300.
            Assert.Equal(300, FriendManager.GetInstance().dic.Count);
        });
    }

    [Fact]
    public void TheSampleRepliesOfTheLobbyCanBeRead()
    {
        var samples = new TestCode_ToC_LOBBY { testJson = E_TESTJSON.OFFER_PRODUCT };
        Assert.Single(((ToC_LOBBY)WebCodec.ReadReply(samples.GetLobbyJson())).C_PopupList!);
        samples.testJson = E_TESTJSON.ATTENDANCE;
        Assert.Contains(Consts.EVT_ATTENDANCE, ((ToC_LOBBY)WebCodec.ReadReply(samples.GetLobbyJson())).C_EventData!.Keys);
    }

    /// <summary>
    /// Waits for the scene to open before it lists the controls. Union keeps the row buttons first
    /// and names a control only once even if it is in both lists.
    /// </summary>
    private static (DevScene, List<Node>) Open(Played game, string name)
    {
        game.Do(() => DevMenu.Open(name));
        game.For(Pause);
        var scene = Assert.IsAssignableFrom<DevScene>(game.App.Scenes.Active);
        return (scene, [.. scene.RowButtons.Union(game.Sight.Pressable)]);
    }

    /// <summary>
    /// Changes the game as well as asking: it scrolls to the control and, if something covers it,
    /// closes what is open and looks again. A control that has left the stage is given up at once,
    /// before any scrolling.
    /// </summary>
    private static bool Reaches(Played game, Node control)
    {
        if (!control.OnStage) return false;
        Sight.ScrollTo(control);
        if (game.Sight.Reach(control) == null) game.CloseAll();
        return game.Sight.Reach(control) != null;
    }
}
