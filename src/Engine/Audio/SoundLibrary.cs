using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Every sound of the game by name: the recipes in effects/, the scores in music/ and the recordings in voice/ of one folder.
/// A folder below machines/ has the same three for one machine, whose name they carry: "Jade/BgmNormal".
/// Safe to use from several threads.
/// </summary>
public sealed class SoundLibrary
{
    private readonly DiskCache? kept;
    private readonly Lock tunes = new();
    private readonly Dictionary<string, (string File, string Recipe)> effects = [];
    private readonly Dictionary<string, string> music = [];
    private readonly Dictionary<string, string> recordings = [];
    private readonly string[] families;
    private readonly Lazy<(string Hash, Instruments Instruments)> instruments;
    private readonly ConcurrentDictionary<string, (float Length, int Takes)> lengths = [];
    private readonly ConcurrentDictionary<string, WeakReference<Pcm?>> loaded = [];

    // How many wait for a sound to play.
    private int waiting;

    /// <summary>Finished sounds are kept in the cache, so that they are rendered once.</summary>
    public SoundLibrary(string folder, DiskCache? keptIn = null)
    {
        kept = keptIn;
        Gather(folder, "");
        var machines = Path.Combine(folder, "machines");
        if (Directory.Exists(machines))
            foreach (var machine in Directory.GetDirectories(machines)) Gather(machine, Path.GetFileName(machine) + "/");
        families = [.. effects.Keys.Where(name => name.EndsWith('*'))];
        instruments = new(() =>
        {
            string path = Path.Combine(folder, "instruments.txt"), text = File.Exists(path) ? File.ReadAllText(path) : "";
            return (Hash(text), new Instruments(text, "instruments.txt"));
        });
    }

    /// <summary>Names of all effects, music and recordings.</summary>
    public IEnumerable<string> Names => recordings.Keys.Concat(effects.Keys).Concat(music.Keys);

    public bool Has(string name) => Resolve(name) != null;

    /// <summary>Seconds a sound lasts, read from its recipe or its file; 0 for a missing name.</summary>
    public float Length(string name) => Measure(name).Length;

    /// <summary>How many takes of a sound lie one after the other in its samples, each as long as the sound.</summary>
    internal int Takes(string name) => Measure(name).Takes;

    internal bool IsTune(string name) => Resolve(name) is { } known && music.ContainsKey(known);

    /// <summary>The finished sound: from disk when it is kept there, else rendered now.</summary>
    public Pcm? Load(string name)
    {
        if (Resolve(name) is not { } known) return null;
        // Samples that were let go stay in the memory until the collector comes: a sound that returns must not add a copy each time.
        var last = loaded.GetOrAdd(known, _ => new(null));
        if (!last.TryGetTarget(out var samples)) last.SetTarget(samples = Fetch(known));
        return samples;
    }

    /// <summary>What the synthesiser plays under a name; none for recordings and missing names.</summary>
    internal Song? Song(string name) => Resolve(name) is { } known && !recordings.ContainsKey(known) ? Compose(known) : null;

    private (float Length, int Takes) Measure(string name) => Resolve(name) is not { } known ? default : lengths.GetOrAdd(known, _ =>
    {
        if (recordings.TryGetValue(known, out var path)) return (SoundFile.Length(path), 1);
        var song = Compose(known);
        return ((float)Synthesiser.Samples(song) / Synthesiser.Rate / song.Takes, song.Takes);
    });

    private Pcm? Fetch(string known)
    {
        if (recordings.TryGetValue(known, out var recording)) return SoundFile.Decode(recording);
        if (KeptPath(known) is not { } path) return Synthesiser.Render(Compose(known));
        if (DiskCache.Use(path) && SoundFile.Read(path) is { } finished) return finished;
        Interlocked.Increment(ref waiting);
        try
        {
            lock (TurnOf(known))
            {
                if (SoundFile.Read(path) is { } meanwhile) return meanwhile;
                Keep(known, path);
                return SoundFile.Read(path) ?? Synthesiser.Render(Compose(known));
            }
        }
        finally
        {
            Interlocked.Decrement(ref waiting);
        }
    }

    /// <summary>Reads every length, so that no frame has to read a score when a tune first plays.</summary>
    public void ReadLengths()
    {
        foreach (var name in Names) Length(name);
    }

    /// <summary>Clears the disk of outdated sounds and renders the missing ones while there is room, so that each comes at once.</summary>
    public void Prepare(CancellationToken stop)
    {
        if (kept == null) return;
        var paths = effects.Keys.Concat(music.Keys).Select(Resolve).OfType<string>().Except(recordings.Keys)
            .ToDictionary(name => name, name => KeptPath(name)!);
        kept.KeepOnly(kept.Sounds, paths.Values);
        foreach (var (name, path) in paths)
        {
            if (stop.IsCancellationRequested || !kept.HasSpareRoom) return;
            lock (TurnOf(name))
            {
                if (!File.Exists(path)) Keep(name, path);
            }
            // Who waits goes first.
            do Thread.Sleep(1);
            while (Volatile.Read(ref waiting) > 0);
        }
    }

    // A tune takes a core and some megabytes for a while, so only one is rendered at a time. Effects wait for nothing.
    private Lock TurnOf(string name) => music.ContainsKey(name) ? tunes : new();

    private Song Compose(string name)
    {
        var instruments = this.instruments.Value.Instruments;
        return music.TryGetValue(name, out var path)
            ? RecipeFile.In("music", name, () => Score.Read(File.ReadAllText(path), instruments))
            : RecipeFile.In(effects[name].File, name, () => EffectRecipe.Read(effects[name].Recipe, instruments));
    }

    private void Gather(string folder, string prefix)
    {
        foreach (var path in Files(folder, "effects", "*.txt").Append(Path.Combine(folder, "effects.txt")).Where(File.Exists))
        {
            var file = prefix + Path.GetFileName(path);
            foreach (var (name, recipe) in RecipeFile.Lines(File.ReadAllText(path), file))
                if (!effects.TryAdd(prefix + name, (file, recipe)))
                    throw new FormatException($"{file}: {name} already stands in {effects[prefix + name].File}");
        }
        foreach (var path in Files(folder, "music", "*.txt")) music[Named(path)] = path;
        foreach (var path in Files(folder, "voice", "*.wav").Concat(Files(folder, "voice", "*.ogg"))) recordings[Named(path)] = path;

        string Named(string path) => prefix + Path.GetFileNameWithoutExtension(path);
    }

    /// <summary>The name that has a recipe, score or recording: "as OTHER" leads to another one, the machine's own first.</summary>
    private string? Resolve(string name)
    {
        for (var steps = 0; steps < 8 && Entry(name) is { } entry; steps++)
        {
            if (recordings.ContainsKey(entry) || music.ContainsKey(entry)) return entry;
            var recipe = effects[entry].Recipe;
            if (!recipe.StartsWith("as ", StringComparison.Ordinal)) return entry;
            string other = recipe[3..].Trim(), own = entry[..(entry.IndexOf('/') + 1)] + other;
            name = Entry(own) is { } found && found != entry ? own : other;
        }
        return null;
    }

    /// <summary>Under which name a sound is listed: "Name_*" stands for all that begin so and have no line of their own.</summary>
    private string? Entry(string name)
    {
        if (recordings.ContainsKey(name) || music.ContainsKey(name) || effects.ContainsKey(name)) return name;
        string? longest = null;
        foreach (var family in families)
            if (family.Length > (longest?.Length ?? 1) && name.AsSpan().StartsWith(family.AsSpan(..^1))) longest = family;
        return longest;
    }

    private string? KeptPath(string name)
    {
        if (kept == null) return null;
        var source = music.TryGetValue(name, out var path) ? File.ReadAllText(path) : effects[name].Recipe;
        return Path.Combine(kept.Sounds, $"{FileName(name)}-{Hash($"{Synthesiser.Version}\n{instruments.Value.Hash}\n{source}")}");
    }

    private void Keep(string name, string path)
    {
        var song = Compose(name);
        try
        {
            SoundFile.Write(path, song);
            kept!.Add(new FileInfo(path).Length);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A full or read-only disk costs time at the next start, not the sound.
        }
    }

    private static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)), 0, 8);

    private static string FileName(string name) => name.Replace('/', '.').Replace('*', '+');

    private static string[] Files(string folder, string kind, string pattern)
    {
        var path = Path.Combine(folder, kind);
        return Directory.Exists(path) ? Directory.GetFiles(path, pattern, SearchOption.AllDirectories) : [];
    }
}
