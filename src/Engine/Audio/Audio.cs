namespace Engine;

/// <summary>
/// The sounds of one running game. Time is what <see cref="Update"/> is told, so without a sound card everything but the air behaves the same.
/// </summary>
public sealed class Audio(SoundLibrary library) : IDisposable
{
    private readonly Dictionary<string, Sound?> _sounds = [];
    private readonly List<Sound> _playing = [];
    private readonly Dictionary<string, float> _volumes = [];
    private ISoundDevice? _device;
    private Task<bool> _opening = Task.FromResult(false);
    private readonly CancellationTokenSource _end = new();

    public SoundLibrary Library { get; } = library;

    /// <summary>Told of recipes and recordings that cannot be played.</summary>
    public Action<string, Exception>? OnError { get; set; }

    internal Mixer Mixer { get; } = new();

    internal double Now { get; private set; }

    internal bool IsOpen => _opening is { IsCompletedSuccessfully: true, Result: true };

    /// <summary>Makes it heard. Until then, and without a sound card, no sound is rendered. The game does not wait for the card.</summary>
    public void Open(ISoundDevice device)
    {
        _device = device;
        _opening = Task.Run(() => device.Open(Mixer));
        _opening.ContinueWith(Prepare, TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    /// <summary>The one source of a name; none when there is no such sound.</summary>
    public Sound? Find(string name)
    {
        if (!_sounds.TryGetValue(name, out var sound)) _sounds[name] = sound = Create(name);
        return sound;
    }

    /// <summary>A further source of a name, which may sound beside the others; none when there is no such sound.</summary>
    public Sound? Create(string name, string bank = "")
    {
        if (!Library.Has(name)) return null;
        try { return new Sound(this, name) { Bank = bank }; }
        catch (Exception error) when (error is FormatException or IOException)
        {
            OnError?.Invoke(name, error);
            return null;
        }
    }

    /// <summary>Plays the source of a name from its start; a missing name is silent.</summary>
    public Sound? Play(string name, float volume = 1, bool loops = false)
    {
        var sound = Find(name);
        sound?.Play(volume, loops);
        return sound;
    }

    public void Stop(string name)
    {
        if (_sounds.TryGetValue(name, out var sound)) sound?.Stop();
    }

    /// <summary>The volume of a bank of sounds, on top of their own.</summary>
    public void SetVolume(string bank, float volume) => _volumes[bank] = volume;

    /// <summary>Moves all sounds to a time in seconds; called once a frame.</summary>
    public void Update(double now)
    {
        Now = now;
        for (int i = _playing.Count - 1; i >= 0; i--)
            if (!_playing[i].Update()) _playing.RemoveAt(i);
    }

    public void Dispose()
    {
        _end.Cancel();
        _device?.Dispose();
    }

    internal float VolumeOf(string bank) => _volumes.GetValueOrDefault(bank, 1);

    internal void Add(Sound sound)
    {
        if (!_playing.Contains(sound)) _playing.Add(sound);
    }

    internal Task<Pcm?> Load(string name) => Task.Run(() =>
    {
        try { return Library.Load(name, _device!.Decode); }
        catch (Exception error) when (error is FormatException or IOException)
        {
            OnError?.Invoke(name, error);
            return null;
        }
    });

    private void Prepare(Task<bool> opened)
    {
        if (!opened.Result) return;
        // At the lowest priority: the game's first minutes belong to the game.
        new Thread(() =>
        {
            try { Library.Prepare(_end.Token); }
            catch (Exception error) when (error is FormatException or IOException) { OnError?.Invoke("", error); }
        }) { IsBackground = true, Priority = ThreadPriority.Lowest, Name = "Sounds" }.Start();
    }
}
