using System.Diagnostics;
using Engine;
using Server;
using Work.Playing;

namespace Work.Films;

/// <summary>A played game in a real window: what the words of a script work on.</summary>
public sealed class Film : IDisposable
{
    public const double Frame = 1 / 60.0;

    private const string Warning = "warning: ";

    private static readonly TimeSpan PatienceForPictures = TimeSpan.FromMinutes(3), PatienceForThreads = TimeSpan.FromSeconds(3);

    private readonly Dictionary<Type, object> notes = [];
    private readonly HashSet<string> told = [], warnings = [];

    /// <param name="options">What the command line asks for.</param>
    /// <param name="cache">The folder of finished pictures, in place of the one that all films share.</param>
    public Film(FilmOptions options, string? cache = null)
    {
        Options = options;
        // Finished pictures are named after what they show and written whole, so all films can share them.
        cache ??= options.Cold ? null : Path.Combine(Path.GetTempPath(), $"film-cache-{Environment.UserName}");
        Game = new Played(
            // Whatever a player's server does to its answers shows in films, and in what the bench measures.
            server => ServerOptions.ForPlay(server.Content, server.Data!) with
            {
                Seed = server.Seed,
                Time = server.Time,
                Developer = true,
                TestSignIn = true,
                Company = options.Company,
                Log = line => Fault("server: " + line),
            },
            options.Seed, options.Date, cache, keepsAccounts: true);
        // An error is told and the film goes on: what follows from it is worth seeing.
        Game.Expected.Add("");
        Game.Draw = Draw;
        Camera = new Camera(this);
        Open();
    }

    public FilmOptions Options { get; }

    public Played Game { get; }

    public Window Window { get; private set; } = null!;

    public Camera Camera { get; }

    public App App => Game.App;

    public Sight Sight => Game.Sight;

    /// <summary>How many different things went wrong.</summary>
    public int Faults { get; private set; }

    /// <summary>What some words remember from one to the next.</summary>
    public T Note<T>() where T : new() => (T)(notes.GetValueOrDefault(typeof(T)) ?? (notes[typeof(T)] = new T()));

    /// <summary>Tells once that something went wrong; any thread may.</summary>
    public void Fault(string text)
    {
        lock (told)
        {
            if (!told.Add(text)) return;
            Faults++;
            Console.Error.WriteLine("FAULT " + text);
        }
    }

    /// <summary>Tells what the game has logged since the last time.</summary>
    public void ReadLog()
    {
        foreach (var error in App.Log.Errors.ToArray()) Fault(error);
        foreach (var hole in App.Log.Holes)
        {
            // The log has each of them as a warning too.
            if (warnings.Add(Warning + hole)) Fault(hole.ToString());
        }
        foreach (var line in App.Log.Recent)
            if (line.IndexOf(Warning) is >= 0 and var start && warnings.Add(line[start..])) Console.Error.WriteLine(line[start..]);
    }

    /// <summary>Runs frames until something is so.</summary>
    /// <param name="test">Asked before every frame.</param>
    /// <param name="atMost">Seconds of the game's clock.</param>
    /// <param name="failure">Says what did not come.</param>
    public void Await(Func<bool> test, double atMost, Func<string> failure)
    {
        var end = App.Clock.RealTime + atMost;
        Stopwatch? overtime = null;
        while (!test())
        {
            var over = App.Clock.RealTime >= end;
            if (over && (overtime ??= Stopwatch.StartNew()).Elapsed > PatienceForThreads)
                throw new PlayFailure($"{failure()} Waited {atMost} s.\n{Sight}");
            // The game's clock is faster than the work of other threads: it stands still while they get their chance.
            if (over) Thread.Sleep(20);
            Game.Step(over ? 0 : Frame);
        }
    }

    /// <summary>What the window shows now.</summary>
    public SkiaSharp.SKBitmap Picture()
    {
        Window.Gather(PatienceForPictures);
        return Window.Picture();
    }

    /// <inheritdoc cref="Played.Restart"/>
    public void Restart(bool server)
    {
        ReadLog();
        Window.Dispose();
        Game.Restart(server);
        Open();
    }

    public void Dispose()
    {
        Window.Dispose();
        Game.Dispose();
    }

    private void Open()
    {
        App.Platform.LocalServer = true;
        Window = new Window(App, Options.Size.Width, Options.Size.Height, "film");
        Game.ShowPopups();
    }

    // Every frame asks for its pictures and has them before the next, so a film shows what a warm, fast machine shows.
    private void Draw()
    {
        Window.Gather(PatienceForPictures);
        // Else the game's clock would run away from an installation, and no two films would be alike.
        if (!Options.Cold) Task.WaitAny([App.Pictures.Installing], PatienceForPictures);
        else if (!App.Pictures.Installing.IsCompleted) Thread.Sleep(TimeSpan.FromSeconds(Frame));
        Camera.Pass();
        if (App.Clock.Frame % 60 == 0) ReadLog();
    }
}
