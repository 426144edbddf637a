using Client;
using Client.DevScenes;
using Client.Slots;
using Server;
using SlotMachine = Client.Slots.SlotMachine;

namespace Tests;

/// <summary>Plays a machine in the real window by a script and saves what is seen, frame by frame if wanted: reels are judged by series of pictures.</summary>
/// <remarks>
/// The words of a script: <c>spin</c>, <c>stop</c>, <c>buy</c>, <c>auto:10</c>, <c>turbo:10</c>, <c>force:[[reel],[reel],...]</c> for the window of the next spin,
/// <c>run:SECONDS</c>, <c>idle</c> until the machine rests, <c>shot</c> for one picture, <c>film:PICTURES:FRAMES</c> for a sheet with one picture every so many frames.
/// </remarks>
public sealed class SlotFilm : IDisposable
{
    private readonly App app = new(Path.Combine(Path.GetTempPath(), "slot-film"), seed: 1);
    private readonly LocalServer server;
    private readonly Film film;
    private readonly SlotMachine machine;

    private SlotFilm(string id, string path)
    {
        app.Log.Echo = true;
        server = LocalServer.Start(new ServerOptions { Content = app.Content.Root, Seed = 1, Developer = true });
        Game.Prepare(app, new ClientOptions { LobbyAddress = server.Address });
        film = new Film(app, path, Step);
        machine = SlotThemes.Build(id);
        machine.Network = new SlotTestManager(machine, new Dictionary<CheatType, CheatKeyData>());
        bool opened = false;
        machine.Opened.Listen(() => opened = true);
        app.Scenes.Load(() => machine);
        while (!opened)
        {
            Step();
            film.Picture().Dispose();
        }
    }

    /// <param name="arguments">The machine's id, where the pictures go, then the script.</param>
    public static void Play(string[] arguments)
    {
        using var film = new SlotFilm(arguments[0], arguments[1]);
        foreach (var word in arguments[2..]) film.Do(word.Split(':', 2));
    }

    public void Dispose()
    {
        film.Dispose();
        app.Dispose();
        server.Dispose();
    }

    private void Do(string[] word)
    {
        var manager = machine.Manager;
        switch (word)
        {
            case ["spin"]: Press(() => manager.PressSpin()); break;
            case ["stop"]: Press(manager.PressStop); break;
            case ["buy"]: Press(() => manager.PressBuy()); break;
            case ["auto", var count]: Press(() => manager.PressAuto(int.Parse(count), false)); break;
            case ["turbo", var count]: Press(() => manager.PressAuto(int.Parse(count), true)); break;
            case ["force", var layer]:
                machine.Network.CheatText = () =>
                {
                    machine.Network.CheatText = null;
                    return SlotJson.Write(new CheatKeyData { window = [SlotJson.Read<int[][]>(layer)] });
                };
                ((SlotTestManager)machine.Network).curCheatType = CheatType.SlotCheatKey;
                break;
            case ["run", var seconds]: Run(double.Parse(seconds)); break;
            case ["idle"]:
                while (!(manager.EndState && manager.ManagerState == SlotManagerState.Waiting && !machine.SpinState.AutoSpinFlag)) Step();
                break;
            case ["shot"]: film.Shot(); break;
            case ["film", var series]:
                var numbers = series.Split(':').Select(int.Parse).ToArray();
                film.Sheet(numbers[0], numbers.ElementAtOrDefault(1) is > 0 and var given ? given : 1);
                break;
            default: throw new FormatException($"A film has no word \"{word[0]}\".");
        }
    }

    private void Press(Action action)
    {
        app.Post(action);
        Step();
    }

    private void Run(double seconds)
    {
        for (int frames = (int)Math.Round(seconds * 60); frames > 0; frames--) Step();
    }

    private void Step() => Played.Frame(app);
}
