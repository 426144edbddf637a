using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Every sound of the game by name: effects.txt, the scores in music/ and the recordings in voice/ of one folder.
/// Safe to use from several threads.
/// </summary>
public sealed class SoundLibrary
{
    private readonly string _folder;
    private readonly string? _kept;
    private readonly Dictionary<string, string> _effects = [];
    private readonly Dictionary<string, string> _music = [];
    private readonly Dictionary<string, string> _recordings = [];
    private readonly Lazy<(string Text, Instruments Instruments)> _instruments;
    private readonly ConcurrentDictionary<string, float> _lengths = [];

    /// <summary>Finished sounds are kept in the second folder, so that they are rendered once.</summary>
    public SoundLibrary(string folder, string? keptIn = null)
    {
        (_folder, _kept) = (folder, keptIn);
        string effects = Path.Combine(folder, "effects.txt");
        if (File.Exists(effects)) foreach (var (name, recipe) in RecipeFile.Lines(File.ReadAllText(effects), "effects.txt")) _effects[name] = recipe;
        foreach (string path in Files("music", "*.txt")) _music[Path.GetFileNameWithoutExtension(path)] = path;
        foreach (string path in Files("voice", "*.wav").Concat(Files("voice", "*.ogg"))) _recordings[Path.GetFileNameWithoutExtension(path)] = path;
        _instruments = new(() =>
        {
            string path = Path.Combine(folder, "instruments.txt"), text = File.Exists(path) ? File.ReadAllText(path) : "";
            return (text, new Instruments(text, "instruments.txt"));
        });
    }

    /// <summary>Names of all effects, music and recordings.</summary>
    public IEnumerable<string> Names => _recordings.Keys.Concat(_effects.Keys).Concat(_music.Keys);

    public bool Has(string name) => _recordings.ContainsKey(name) || _effects.ContainsKey(name) || _music.ContainsKey(name);

    /// <summary>Seconds a sound lasts, read from its recipe or its file; 0 for a missing name.</summary>
    public float Length(string name) => !Has(name) ? 0 : _lengths.GetOrAdd(name, _ =>
        _recordings.TryGetValue(name, out var path) ? SoundFile.Length(path) : (float)Synthesiser.Samples(Compose(name)) / Synthesiser.Rate);

    /// <summary>The finished sound: from disk when it is kept there, else rendered now. Recordings need a decoder.</summary>
    public Pcm? Load(string name, Func<string, Pcm?>? decode = null)
    {
        if (_recordings.TryGetValue(name, out var recording)) return decode?.Invoke(recording);
        if (!Has(name)) return null;
        string? path = KeptPath(name);
        if (path != null && SoundFile.Read(path) is { } kept) return kept;
        var pcm = Synthesiser.Render(Compose(name));
        if (path != null) Keep(name, path, pcm);
        return pcm;
    }

    /// <summary>Renders what is not on disk yet, so that later each sound comes at once.</summary>
    public void Prepare(CancellationToken stop)
    {
        foreach (string name in _effects.Keys.Concat(_music.Keys))
        {
            if (stop.IsCancellationRequested) return;
            if (KeptPath(name) is { } path && !File.Exists(path)) Load(name);
        }
    }

    private Song Compose(string name)
    {
        var instruments = _instruments.Value.Instruments;
        return _music.TryGetValue(name, out var path)
            ? RecipeFile.In("music", name, () => Score.Read(File.ReadAllText(path), instruments))
            : RecipeFile.In("effects.txt", name, () => EffectRecipe.Read(Recipe(name), instruments));
    }

    /// <summary>The recipe of an effect; "as OTHER" stands for the other's.</summary>
    private string Recipe(string name)
    {
        string recipe = _effects[name];
        for (int steps = 0; recipe.StartsWith("as ", StringComparison.Ordinal); steps++)
            if (steps == 8 || !_effects.TryGetValue(recipe[3..].Trim(), out recipe!)) throw new FormatException($"expected the name of another effect after \"as\", found \"{_effects[name][3..]}\"");
        return recipe;
    }

    private string? KeptPath(string name)
    {
        if (_kept == null) return null;
        string source = _music.TryGetValue(name, out var path) ? File.ReadAllText(path) : Recipe(name);
        byte[] hash = SHA256.HashData(Encoding.UTF8.GetBytes($"{Synthesiser.Version}\n{_instruments.Value.Text}\n{source}"));
        return Path.Combine(_kept, $"{name.Replace('/', '.')}-{Convert.ToHexStringLower(hash, 0, 8)}.wav");
    }

    private static void Keep(string name, string path, Pcm pcm)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            foreach (string old in Directory.GetFiles(Path.GetDirectoryName(path)!, name.Replace('/', '.') + "-????????????????.wav")) File.Delete(old);
            SoundFile.Write(path, pcm);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A full or read-only disk costs time at the next start, not the sound.
        }
    }

    private string[] Files(string folder, string pattern)
    {
        string path = Path.Combine(_folder, folder);
        return Directory.Exists(path) ? Directory.GetFiles(path, pattern) : [];
    }
}
