using Client;
using Engine;
using Play;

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
using var app = new App(options.Data, new Clock(() => DateTime.Now)) { Platform = new DesktopPlatform() };
app.Log.Echo = options.Developer;
Game.Prepare(app, new ClientOptions { LobbyAddress = options.Server ?? "" });
using var window = new Window(app, options.Size.Width, options.Size.Height, "Casino");
Game.OpenDeveloper(app, options.Scene);
if (options.Shot == null)
{
    app.Audio.Open(new RaylibSoundDevice());
    while (window.Frame()) { }
    return 0;
}
window.Settle();
for (double end = app.Clock.RealTime + options.After; app.Clock.RealTime < end;) window.Frame();
window.Save(options.Shot);
return app.Log.Errors.Count == 0 ? 0 : 1;
