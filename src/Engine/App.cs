using System.Collections.Concurrent;

namespace Engine;

/// <summary>One running game: what every part of it can reach. Two of them can run side by side.</summary>
public sealed class App : IDisposable
{
    [ThreadStatic] private static App? running;

    private readonly ConcurrentQueue<Action> posted = new();
    private readonly Dictionary<Type, object> services = [];
    private readonly List<Type> sceneServices = [];
    private List<Action> endOfFrame = [];
    private List<Action> endOfFrameTurn = [];
    private double? pausedSince;
    private bool disposed;

    /// <param name="data">The folder for settings, caches and logs; without one nothing is kept.</param>
    /// <param name="clock">The clock; a test's own clock by default.</param>
    /// <param name="seed">Makes all chance repeatable.</param>
    /// <param name="cache">Another folder for finished pictures and sounds; several games may share it.</param>
    public App(string? data = null, Clock? clock = null, int? seed = null, string? cache = null)
    {
        var disk = (cache ?? data) is { } folder ? new DiskCache(folder) : null;
        Data = data;
        Clock = clock ?? new Clock();
        Random = seed is { } number ? new Random(number) : new Random();
        Log = new Log(data == null ? null : Path.Combine(data, "log.txt"));
        Prefs = new Prefs(data == null ? null : Path.Combine(data, "prefs.json"), Log);
        Audio = new Audio(new SoundLibrary(Path.Combine(Content.Root, "sounds"), disk))
        {
            OnError = (name, error) => Log.Error($"The sound {name} cannot be played", error),
            OnMissing = name => Log.Missing("sound", name),
        };
        running = this;
        Pictures = new Pictures(Content, Log, disk);
        Root = new Node("root") { Group = true };
        Stage = new Stage(Root);
        Loop = new Loop();
        Routines = new Routines(Clock);
        Tweens = new Tweens(this);
        Pointer = new Pointer(this);
        Keyboard = new Keyboard(Clock);
        Root.EnterAsRoot(this);
        Scenes = new Scenes(this, Root.Add(new Node("scenes") { Group = true }));
        Overlay = Root.Add(new Node("overlay") { Group = true });
        Tools = Root.Add(new Node("tools") { Group = true });
        Watcher.Value?.Invoke(this);
    }

    /// <summary>Told of every game that is begun in this flow of work: so a test can look into the real program.</summary>
    internal static AsyncLocal<Action<App>?> Watcher { get; } = new();

    /// <summary>The game that is being stepped on this thread.</summary>
    public static App Current =>
        running ?? throw new InvalidOperationException("No game runs on this thread. Other threads get what they need as arguments.");

    /// <summary>The same, or none.</summary>
    public static App? Running => running;

    /// <summary>The folder for settings, caches and logs, or none.</summary>
    public string? Data { get; }

    public Clock Clock { get; }
    public Random Random { get; }
    public Log Log { get; }
    public Prefs Prefs { get; }
    public Content Content { get; } = new();
    public Pictures Pictures { get; }
    public Audio Audio { get; }
    public Stage Stage { get; }
    public Scenes Scenes { get; }
    public Pointer Pointer { get; }
    public Keyboard Keyboard { get; }
    public Platform Platform { get; set; } = new();

    /// <summary>What shows the game, or none.</summary>
    public Window? Window { get; internal set; }

    /// <summary>Above all of it.</summary>
    public Node Root { get; }

    /// <summary>What stays over scene changes: fades, the loading screen.</summary>
    public Node Overlay { get; }

    /// <summary>Developers' panels, above everything.</summary>
    public Node Tools { get; }

    /// <summary>Finished web requests are handed out here, at the start of a frame.</summary>
    public Signal RequestsDue { get; } = new();

    /// <summary>Socket messages are handed out here, after the web requests; silent for one whole frame after a scene change.</summary>
    public Signal MessagesDue { get; } = new();

    /// <summary>The window was minimised, or the machine slept.</summary>
    public Signal Paused { get; } = new();

    /// <summary>The game goes on; with the seconds it was away.</summary>
    public Signal<double> Resumed { get; } = new();

    /// <summary>The game ends.</summary>
    public Signal Quitting { get; } = new();

    /// <summary>Set once the game shall end after this frame.</summary>
    public bool QuitAsked { get; private set; }

    internal Loop Loop { get; }
    internal Routines Routines { get; }
    internal Tweens Tweens { get; }

    /// <summary>Runs one frame.</summary>
    /// <param name="seconds">Real time since the last one.</param>
    /// <param name="draw">Draws the stage; without a window there is nothing to do.</param>
    public void Step(double seconds, Action? draw = null)
    {
        running = this;
        if (seconds > Clock.LongestFrame && pausedSince == null) Pause(Clock.RealTime);
        Clock.Step(seconds);
        if (pausedSince is { } since && !minimised) Resume(Clock.RealTime - since);
        Pointer.Step();
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var action); count--)
            Guard(action, "An action from another thread");
        RequestsDue.Raise();
        if (Scenes.Settled) MessagesDue.Raise();
        Audio.Update(Clock.RealTime);
        Loop.RunStarts();
        Loop.RunFrames();
        Routines.Run();
        Tweens.Step();
        Loop.RunMoves(this);
        Loop.RunStarts();
        Loop.RunLateFrames();
        draw?.Invoke();
        (endOfFrameTurn, endOfFrame) = (endOfFrame, endOfFrameTurn);
        foreach (var action in endOfFrameTurn) Guard(action, "An end-of-frame action");
        endOfFrameTurn.Clear();
        Routines.RunEndOfFrame();
        Scenes.Change();
        Keyboard.Clear();
    }

    /// <summary>Runs frames of a sixtieth of a second until a test holds; fails when it takes too long.</summary>
    public void StepUntil(Func<bool> test, double atMost = 30)
    {
        for (double time = 0; !test(); time += 1 / 60.0)
        {
            if (time > atMost) throw new TimeoutException($"Waited {atMost} s of game time for something that did not come.");
            Step(1 / 60.0);
        }
    }

    /// <summary>Runs frames of a sixtieth of a second for a while.</summary>
    public void StepFor(double seconds)
    {
        for (var frames = (int)Math.Round(seconds * 60); frames > 0; frames--) Step(1 / 60.0);
    }

    /// <summary>Runs an action at the start of the next frame; any thread may ask for it.</summary>
    public void Post(Action action) => posted.Enqueue(action);

    /// <summary>Runs an action once this frame has been drawn, first in, first out.</summary>
    public void AtEndOfFrame(Action action) => endOfFrame.Add(action);

    /// <summary>The one object of a class that lives as long as the game.</summary>
    public T Service<T>() where T : class, new() => Service<T>(false);

    /// <summary>The one object of a class that lives as long as the active scene.</summary>
    public T SceneService<T>() where T : class, new() => Service<T>(true);

    /// <summary>The one signal of a whole class, which lives as long as the game: who hears it need not know any object.</summary>
    public Signal SignalOf<TOwner>() => Service<ClassWide<TOwner, Signal>>().Value;

    /// <inheritdoc cref="SignalOf{TOwner}"/>
    public Signal<T> SignalOf<TOwner, T>() => Service<ClassWide<TOwner, Signal<T>>>().Value;

    /// <summary>Puts an object in the place of a service, so that tests and other machines can have their own.</summary>
    public void Provide<T>(T service) where T : class => services[typeof(T)] = service;

    /// <summary>Ends a service; the next request makes a new one.</summary>
    public void Release<T>() => Release(typeof(T));

    /// <summary>Ends the game after this frame.</summary>
    public void Quit() => QuitAsked = true;

    /// <summary>Tells that the window is hidden or seen again.</summary>
    public void Minimise(bool hidden)
    {
        if (hidden == minimised) return;
        minimised = hidden;
        if (hidden) Pause(Clock.RealTime);
    }
    private bool minimised;

    public void Dispose()
    {
        if (disposed) return;
        disposed = true;
        var before = running;
        running = this;
        Quitting.Raise();
        Root.Destroy();
        foreach (var service in services.Values) (service as IDisposable)?.Dispose();
        Audio.Dispose();
        Pictures.Dispose();
        Prefs.Flush();
        Log.Dispose();
        running = before == this ? null : before;
    }

    internal void ReleaseSceneServices()
    {
        foreach (var type in sceneServices.ToArray()) Release(type);
        sceneServices.Clear();
        Audio.EndScene();
        Pictures.EndScene();
    }

    private T Service<T>(bool ofScene) where T : class, new()
    {
        if (services.TryGetValue(typeof(T), out var known) && known is not Node { Destroyed: true }) return (T)known;
        var service = new T();
        services[typeof(T)] = service;
        if (ofScene) sceneServices.Add(typeof(T));
        if (service is not Node node) return service;
        if (node.Name.Length == 0) node.Name = typeof(T).Name;
        (ofScene && Scenes.Active is { } scene ? scene : Overlay).Add(node);
        return service;
    }

    private void Release(Type type)
    {
        if (!services.Remove(type, out var service)) return;
        if (service is Node node) node.Destroy();
        else (service as IDisposable)?.Dispose();
    }

    private void Pause(double since)
    {
        pausedSince = since;
        Paused.Raise();
    }

    private void Resume(double away)
    {
        pausedSince = null;
        Resumed.Raise(away);
    }

    private void Guard(Action action, string what)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Error($"{what} failed", error);
        }
    }

    /// <summary>One value for a whole class.</summary>
    private sealed class ClassWide<TOwner, TValue> where TValue : new()
    {
        public TValue Value { get; } = new();
    }
}
