/*
 * Runs either the game with its window or the server alone, and ends with a code: 2 for wrong
 * arguments, 1 for a failure or for errors logged in a picture run, otherwise 0. The options are
 * read first, then Serve or OpenGame takes a data folder and builds on it. What they hold is
 * released in reverse order, so the server ends before its folder is free for another game.
 */
using Client;
using Client.Account;
using Client.Start;
using Engine;
using Play;
using Server;

const string Title = "달빛 라운지";

// Comes before the arguments are read, because mistakes and the help text are written to the
// terminal too.
Terminal.Join();
Options options;
try
{
    options = Options.Read(args);
}
catch (FormatException mistake)
{
    Console.Error.WriteLine(mistake.Message + " --help lists the options.");
    return 2;
}
if (options.HelpAsked)
{
    Console.WriteLine(Options.Help);
    return 0;
}
try
{
    return options.Serve is { } port ? Serve(port) : OpenGame();
}
catch (Exception obstacle)
{
    // Expected obstacles are told by their message; anything else is written whole, with its stack
    // trace.
    var reason = obstacle switch
    {
        StartException or NoWindowException => obstacle.Message,
        // Such as files that are left of a game which another user once started here.
        IOException or UnauthorizedAccessException =>
            $"{obstacle.Message} See that the game may use its files, or name another folder with --data.",
        _ => $"{obstacle}",
    };
    Console.Error.WriteLine(reason);
    // Whoever opened it by its icon sees no terminal.
    if (options.IsForPlayer && Console.IsErrorRedirected) DesktopPlatform.Tell(Title, reason.Split('\n')[0]);
    return 1;
}

LocalServer StartServer(string data, int port = 0)
{
    var usual = ServerOptions.ForPlay(new Content().Root, data) with
    {
        IsShared = options.Serve != null,
        Developer = options.Developer,
        CheckAdults = options.CheckAdults,
    };
    // KeptPort may call this twice: with the port it remembers, and with 0 when that one fails.
    LocalServer On(int port) => LocalServer.Start(usual with { Port = port });
    return port != 0 ? On(port) : KeptPort.Start(data, On);
}

int Serve(int port)
{
    // Waits up to 100 times 50 ms, about five seconds, for a game that is just closing, then gives
    // up.
    using var data = DataFolder.Take(options.Data, orBeside: false);
    using var ended = new ManualResetEventSlim();
    // Listens before the server starts: a Ctrl+C during the start sets the event, and the wait
    // below returns at once.
    using var interruption = new Interruption(ended.Set);
    using var server = StartServer(data.Path, port);
    Console.WriteLine(server.Address);
    ended.Wait();
    return 0;
}

int OpenGame()
{
    if (!Window.FindScreen()) throw new StartException("There is no screen to open the window on. --serve PORT runs the server without one.");
    Label.PrepareFonts();
    using var data = DataFolder.Take(options.Data, orBeside: !options.IsForPlayer);
    if (data.Path != options.Data) Console.Error.WriteLine($"The game runs already. This one keeps its things in {data.Path}");
    WarmStart.Begin(data.Path);
    using var app = new App(data.Path, new Clock(() => DateTime.Now)) { Platform = new DesktopPlatform() };
    app.Log.Echo = options.Developer;
    // The server starts while the window opens.
    var serving = options.Server == null ? Task.Run(() => StartServer(data.Path)) : null;
    using var window = new Window(app, options.Size.Width, options.Size.Height, Title);
    // GetResult throws the server's own exception, not an AggregateException around it, so the
    // catch above still recognises a StartException.
    using var server = serving?.GetAwaiter().GetResult();
    app.Platform.LocalServer = server != null;
    Game.Prepare(app, new ClientOptions
    {
        LobbyAddress = options.Server ?? server!.Address,
        OwnServer = server != null,
        Developer = options.Developer,
    });
    app.Scenes.Changed.Listen(scene => scene.Run(TellWhenSeen(scene)));
    LinkService.GetInstance().Opened = options.Link;
    if (options.Developer) app.Tools.Add(new FrameMeter(window));
    if (options.Developer) Game.OpenDeveloper(app, options.Scene);
    else Game.Open(app);
    // The signal arrives on another thread, so quitting is posted to the app instead of done
    // there.
    using var interruption = new Interruption(() => app.Post(app.Quit));
    if (options.Shot == null)
    {
        window.SetIcon("icon/chip");
        app.Audio.Open(new SoundCard(app.Log));
        while (window.Frame()) { }
        return 0;
    }
    window.Settle();
    // The scene moves on only while frames are run; with 0 seconds none are added.
    for (var end = app.Clock.RealTime + options.After; app.Clock.RealTime < end;) window.Frame();
    window.Save(options.Shot);
    // The picture is saved even when errors were logged; the code tells a calling script of them.
    return app.Log.Errors.Count == 0 ? 0 : 1;
}

// The log tells where the player has been, and how long each scene took to come.
static IEnumerator<Wait> TellWhenSeen(Node scene)
{
    // Its first frame asks for its pictures.
    yield return Wait.Frame;
    yield return Wait.Frame;
    // Nothing may be waiting before the scene has asked for its pictures, so the two frames must
    // come first.
    yield return Wait.Until(() => scene.App.Pictures.Waiting == 0);
    scene.App.Log.Info($"{scene.Name} is seen");
}
