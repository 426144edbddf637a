namespace Engine;

/// <summary>
/// The sounds of one running game. Time is what <see cref="Update"/> is
/// told, so without a sound card everything but the air behaves the same.
/// </summary>
public sealed class Audio(SoundLibrary library) : IDisposable
{
    private readonly Dictionary<string, Sound?> sounds = [];
    private readonly List<Sound> playing = [];
    private readonly HashSet<Sound> loaded = [];
    private readonly Dictionary<string, int> takes = [];
    private ISoundDevice? device;
    private Task? opening;
    private readonly CancellationTokenSource end = new();

    public SoundLibrary Library { get; } = library;

    /// <summary>Told of recipes and recordings that cannot be played.</summary>
    public Action<string, Exception>? OnError { get; set; }

    /// <summary>Told of names that were asked for and have no sound.</summary>
    public Action<string>? OnMissing { get; set; }

    internal Mixer Mixer { get; } = new();

    internal double Now { get; private set; }

    internal IReadOnlyList<Sound> Playing => playing;

    /// <summary>Sounds were asked for whose samples are not there yet.</summary>
    internal bool IsLoading => loaded.Any(sound => sound.IsLoading);

    internal bool IsOpen => opening is { IsCompletedSuccessfully: true };

    /// <summary>Makes it heard. Until then, and without a sound card, no sound is rendered. The game does not wait for the card.</summary>
    public void Open(ISoundDevice device)
    {
        this.device = device;
        opening = device.Open(Mixer);
        // The game's first minutes belong to the game.
        Task.WhenAll(WorkAhead(Library.ReadLengths), opening)
            .ContinueWith(_ => WorkAhead(() => Library.Prepare(end.Token)), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    /// <summary>The one source of a name; none when there is no such sound.</summary>
    public Sound? Find(string name)
    {
        if (!sounds.TryGetValue(name, out var sound)) sounds[name] = sound = Create(name);
        return sound;
    }

    /// <summary>A further source of a name, which may sound beside the others; none when there is no such sound.</summary>
    public Sound? Create(string name)
    {
        if (!Library.Has(name))
        {
            if (name.Length > 0) OnMissing?.Invoke(name);
            return null;
        }
        try { return new Sound(this, name); }
        catch (Exception error) when (error is FormatException or IOException)
        {
            OnError?.Invoke(name, error);
            return null;
        }
    }

    /// <summary>Plays the source of a name from its start.</summary>
    public Sound? Play(string name, float volume = 1, bool loops = false)
    {
        var sound = Find(name);
        sound?.Play(volume, loops);
        return sound;
    }

    public void Stop(string name)
    {
        if (sounds.TryGetValue(name, out var sound)) sound?.Stop();
    }

    /// <summary>Moves all sounds to a time in seconds; called once a frame.</summary>
    public void Update(double now)
    {
        Now = now;
        for (var i = playing.Count - 1; i >= 0; i--)
            if (!playing[i].Update()) playing.RemoveAt(i);
    }

    public void Dispose()
    {
        end.Cancel();
        device?.Dispose();
    }

    /// <summary>Lets go of the samples of all that is silent: the next scene has other sounds.</summary>
    internal void EndScene()
    {
        foreach (var sound in loaded.Where(sound => !sound.IsPlaying)) sound.Unload();
        loaded.RemoveWhere(sound => !sound.IsPlaying);
    }

    internal void Add(Sound sound)
    {
        if (!playing.Contains(sound)) playing.Add(sound);
    }

    /// <summary>Takes of one name take turns, whichever of its sources plays them.</summary>
    internal int NextTake(Sound sound) => takes[sound.Name] = (takes.GetValueOrDefault(sound.Name) + 1) % sound.Takes;

    internal Task<Pcm?> Load(Sound sound)
    {
        loaded.Add(sound);
        return Load(sound.Name);
    }

    // A tune may wait seconds for its turn to be rendered. A machine's tunes would take all of the pool's threads from the local server.
    private Task<Pcm?> Load(string name) => Library.IsTune(name) ? LongWork.Run(() => Fetch(name)) : Task.Run(() => Fetch(name));

    private Pcm? Fetch(string name)
    {
        try { return Library.Load(name); }
        catch (Exception error) when (error is FormatException or IOException)
        {
            OnError?.Invoke(name, error);
            return null;
        }
    }

    private Task WorkAhead(Action work) => LongWork.Run(() =>
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            // Nobody waits for this task, so nobody else would hear of it.
            OnError?.Invoke("", error);
        }
    });
}
