using Client;
using Client.Net;
using Client.Start;
using Client.Ui;
using Engine;
using Server;

namespace Work.Playing;

/// <summary>
/// A real game against a real local server, in one process and without a window. The test steps the game's
/// clock, and the server's goes with it. An error in the game's log fails the step in which it came.
/// </summary>
public sealed class Played : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("played").FullName;
    private readonly ServerOptions? ownServer;
    private readonly string? cache;
    private readonly int seed;

    /// <param name="options">Changes how the server runs.</param>
    /// <param name="seed">Chooses all chance, in the game and on the server.</param>
    /// <param name="start">The day and hour at which it begins.</param>
    /// <param name="cache">A folder of finished pictures and sounds that several games share.</param>
    /// <param name="keepsAccounts">The accounts lie in a file, so that the server can be started again.</param>
    public Played(
        Func<ServerOptions, ServerOptions>? options = null, int seed = 1, DateTime start = default, string? cache = null,
        bool keepsAccounts = false)
    {
        this.seed = seed;
        this.cache = cache;
        App = new App(folder, new Clock(start: start), seed, cache);
        var plain = new ServerOptions { Content = App.Content.Root, Seed = seed, Time = new GameTime(this) };
        if (keepsAccounts) plain = plain with { Data = folder };
        Server = LocalServer.Start(ownServer = options?.Invoke(plain) ?? plain);
        Prepare();
    }

    /// <summary>A device on a server that belongs to somebody else.</summary>
    public Played(LocalServer server)
    {
        seed = 2;
        App = new App(folder, seed: seed);
        Server = server;
        Prepare();
    }

    public App App { get; private set; }

    public LocalServer Server { get; private set; }

    /// <summary>The line between game and server: what went over it, and ways to spoil it.</summary>
    public TestLine Line { get; private set; } = new();

    /// <summary>What the session wanted to be seen.</summary>
    public RecordedScreens Screens { get; } = new();

    public WebServerManager Session => App.Service<WebServerManager>();

    /// <summary>What the player's game knows.</summary>
    public WebServerData Store => App.Service<WebServerData>();

    /// <summary>The texts of errors that a test expects; others end it.</summary>
    public List<string> Expected { get; } = [];

    /// <summary>Runs in every frame where a window would draw.</summary>
    public Action? Draw { get; set; }

    /// <summary>Runs the game's part of each frame in place of <see cref="Engine.App.Step"/>, for whoever measures it.</summary>
    public Action<double>? Stepper { get; set; }

    /// <summary>What is on the screen.</summary>
    public Sight Sight => new(App);

    /// <summary>A second device on the same server.</summary>
    public Played Another() => new(Server);

    /// <summary>Ends the game wherever it is and starts an empty one on the same data, at the same time of day.</summary>
    /// <param name="server">Its server too; one that keeps no accounts then knows nobody.</param>
    public void Restart(bool server = false)
    {
        App.Dispose();
        if (server && ownServer != null)
        {
            Server.Dispose();
            Server = LocalServer.Start(ownServer);
        }
        App = new App(folder, new Clock(start: App.Clock.Now), seed, cache);
        Line = new();
        Prepare();
    }

    /// <summary>Runs an action inside this player's game, as a press would. What it throws ends the test, unless it is expected.</summary>
    public void Do(Action action)
    {
        Exception? mistake = null;
        App.Post(() =>
        {
            try
            {
                action();
            }
            catch (Exception error) when (Expected.Count == 0)
            {
                mistake = error;
            }
        });
        Step(0);
        if (mistake != null) throw new PlayFailure(mistake.Message, mistake);
    }

    /// <summary>Sends a request and waits for its end.</summary>
    public RequestObject<TReply> Ask<TReply>(IRequest<TReply> request) where TReply : WebReply
    {
        RequestObject<TReply>? sent = null;
        Do(() => sent = WebServerIO.GetInstance().Request(request, true));
        Until(() => sent!.Ended);
        return sent!;
    }

    /// <summary>Says hello and signs in, up to the reply that opens the lobby.</summary>
    public Played SignIn(string name = "player")
    {
        RequestObject<ToC_HELLO>? hello = null;
        Do(() => hello = Session.Hello());
        Until(() => hello!.Ended);
        ToC_INIT? ready = null;
        using var listening = Session.OnInitComplete.Listen(reply => ready = reply);
        // Nobody is there to answer the terms.
        var shown = Session.Screens;
        Session.Screens = Screens;
        Do(() =>
        {
            Session.IdpCode = "T";
            Session.IdpUserId = "dev:" + name;
            Session.InitProcess();
        });
        Until(() => ready != null);
        Session.Screens = shown;
        return this;
    }

    /// <summary>The same, and on into the lobby.</summary>
    public Played EnterLobby(string name = "player")
    {
        SignIn(name);
        RequestObject<ToC_LOBBY>? lobby = null;
        Do(() => lobby = Session.Lobby(false));
        Until(() => lobby!.Ended);
        return this;
    }

    /// <summary>Shows a page of the lobby, with real popups. Who is not in the lobby yet enters it.</summary>
    public Played OpenPage(string name, string? tab = null)
    {
        if (!Session.IsConnected()) EnterLobby();
        if (Session.Screens == Screens) ShowPopups();
        if (App.Service<GameSceneManager>().GameSceneControl == null) Do(() => App.Scenes.Load(SceneList.Find(Consts.SCENE_LOBBY)));
        Do(() => GameSceneManager.GetInstance().Go(name, tab));
        For(0.5);
        return this;
    }

    /// <summary>Shows what the session wants to be seen in real popups, as the program does.</summary>
    public Played ShowPopups()
    {
        Game.AddScreens(App);
        return this;
    }

    /// <summary>The open popups by name, lowest first.</summary>
    public string[] Popups => [.. App.SceneService<PopupManager>().Opened.Select(popup => popup.Name)];

    /// <summary>Presses what is seen under a name or text, as a player would; fails when something else lies on it.</summary>
    public void Press(string name)
    {
        var node = Sight.Controls(name).LastOrDefault() ?? throw new PlayFailure($"No {name} is seen. {Sight}");
        Do(() => App.Pointer.Tap(node));
    }

    /// <summary>Closes what greets the player in the lobby, one after the other.</summary>
    /// <param name="asPlayer">By their own buttons, where they have one.</param>
    public void CloseAll(bool asPlayer = false)
    {
        // Each one may bring the next.
        for (double quiet = 0, end = App.Clock.RealTime + 120; quiet < 3; quiet += 0.25)
        {
            if (App.Clock.RealTime > end) throw new PlayFailure($"The popups never end. {Sight}");
            if (App.SceneService<PopupManager>().Opened is [.., var top])
            {
                quiet = 0;
                Do(asPlayer && Sight.Find($"{top.Name}/btn_close") is [.., { Clicked: { } close }] ? close : top.Close);
            }
            For(0.25);
        }
    }

    /// <summary>Presses the back key.</summary>
    public void Back()
    {
        App.Keyboard.Press(Key.Escape);
        Step(0);
        App.Keyboard.Release(Key.Escape);
    }

    /// <summary>Runs frames until something is so. Work on other threads gets real time too, however busy the machine is.</summary>
    public void Until(Func<bool> test, double atMost = 30)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        for (double time = 0; !test(); time += 1 / 60.0)
        {
            if (time >= atMost && watch.Elapsed.TotalSeconds >= atMost)
                throw new PlayFailure($"Nothing came in {atMost} s. {Sight}\nSent: {string.Join(", ", Line.Sent)}. "
                    + $"Asked to be shown: {string.Join(", ", Screens.Seen)}. Log:\n{string.Join('\n', App.Log.Recent)}");
            Step(1 / 60.0);
        }
    }

    /// <summary>Runs frames for a while.</summary>
    public void For(double seconds)
    {
        for (var frames = (int)Math.Round(seconds * 60); frames > 0; frames--) Step(1 / 60.0);
    }

    public void Dispose()
    {
        App.Dispose();
        if (ownServer != null) Server.Dispose();
        Directory.Delete(folder, true);
    }

    /// <summary>Runs one frame of a game without a server. A web answer takes one frame, however busy the machine is.</summary>
    public static void Frame(App app, double seconds = 1 / 60.0, Action? draw = null)
    {
        AwaitAnswer(app);
        app.Step(seconds, draw);
    }

    /// <summary>Runs one frame, however long; a long one is a sleep of the machine.</summary>
    public void Step(double seconds)
    {
        HearTables();
        AwaitAnswer(App);
        if (Stepper != null) Stepper(seconds);
        else App.Step(seconds, Draw);
        var unexpected = App.Log.Errors.Where(error => !Expected.Exists(error.Contains)).ToList();
        if (unexpected.Count > 0) throw new PlayFailure(string.Join('\n', unexpected));
    }

    /// <summary>Lets hours or days pass in pauses too short to end the session.</summary>
    public void Stay(double seconds)
    {
        for (; seconds > 0; seconds -= 6 * 3600)
        {
            Step(Math.Min(seconds, 6 * 3600));
            // What the lobby asks for at midnight comes then.
            Step(0);
        }
    }

    private static void AwaitAnswer(App app)
    {
        var answer = app.Service<WebTransport>().Latest;
        Task.WaitAny(app.Service<ClientOptions>().Transport is TestLine line ? [answer, line.Silence] : [answer], TimeSpan.FromSeconds(20));
    }

    // The tables think and speak between two frames: the game's clock must not run away from sockets and other threads.
    private void HearTables()
    {
        SocketLink? line = App.Service<GameServerIO>().Link, friends = App.Service<CommunicationServerIO>().Link;
        if (friends != null) Wait(friends, () => friends.Connected);
        if (line != null) Wait(line, () => line.Connected);
        if (line is { Sent: > 0 }) Wait(line, () => OtherEnd()?.Handled >= line.Sent);
        Server.Context.Scheduler.RunDue();
        if (line is { Sent: > 0 }) Wait(line, () => line.Handled >= OtherEnd()?.Sent);

        // Looked up each time: until a new line has logged in, the server knows only the one before.
        SocketLink? OtherEnd() => Server.Context.GameServer.Find(Store.authData.userId)?.Link;

        static void Wait(SocketLink link, Func<bool> test)
        {
            if (!SpinWait.SpinUntil(() => test() || link.Ended.IsCompleted, 20_000)) throw new PlayFailure("The server is silent.");
        }
    }

    private ClientOptions Options => new() { LobbyAddress = Server.Address, OwnServer = ownServer != null, Transport = Line };

    private void Prepare()
    {
        App.Platform = new PlayedPlatform(Line);
        App.Provide(Options);
        Game.AddFeatures(App);
        Session.Screens = Screens;
    }

    /// <summary>The server's clock follows the game's.</summary>
    private sealed class GameTime(Played game) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(game.App.Clock.Now).ToUniversalTime();
    }
}
