using System.Runtime.InteropServices;
using Client;
using Engine;
using Play;
using Server;

Options options;
try
{
    options = Options.Read(args);
}
catch (FormatException mistake)
{
    Console.Error.WriteLine(mistake.Message);
    Console.Error.WriteLine(Options.Help);
    return 2;
}
if (options.HelpAsked)
{
    Console.WriteLine(Options.Help);
    return 0;
}

Label.PrepareFonts();
using var data = DataFolder.Take(options.Data);
if (data.Path != options.Data) Console.Error.WriteLine($"The game runs already. This one keeps its things in {data.Path}");
using var app = new App(data.Path, new Clock(() => DateTime.Now)) { Platform = new DesktopPlatform() };
app.Log.Echo = options.Developer;
// The server starts while the window opens.
var serving = options.Server == null ? Task.Run(() => LocalServer.Start(ServerOptions.ForPlay(app.Content.Root, data.Path) with { Developer = options.Developer })) : null;
using var window = new Window(app, options.Size.Width, options.Size.Height, "Casino");
using var server = serving?.GetAwaiter().GetResult();
app.Platform.LocalServer = server != null;
Game.Prepare(app, new ClientOptions { LobbyAddress = options.Server ?? server!.Address, Developer = options.Developer });
if (options.Developer) app.Tools.Add(new FrameMeter(window));
if (options.Developer) Game.OpenDeveloper(app, options.Scene);
else Game.Open(app);
// The server's host would swallow them, and the game could not be ended from its terminal.
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
if (options.Shot == null)
{
    window.SetIcon("icon/chip");
    app.Audio.Open(new RaylibSoundDevice());
    while (window.Frame()) { }
    return 0;
}
window.Settle();
for (double end = app.Clock.RealTime + options.After; app.Clock.RealTime < end;) window.Frame();
window.Save(options.Shot);
return app.Log.Errors.Count == 0 ? 0 : 1;

void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    app.Post(app.Quit);
}
