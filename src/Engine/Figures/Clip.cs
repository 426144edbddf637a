/*
 * Reads clips and skins from JSON and works out what a track's value is at a given time.
 * Clips.Read hands the entries other than "skins" to ReadClip, which builds tracks through
 * ReadTrack and gathers them in a Clip. A Figure finds a clip by name and asks its tracks through
 * KeyAt and At. The position in time stays with the Figure, so several figures can play the same
 * Clip at once.
 */
using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Engine;

/// <summary>What a track of a clip changes.</summary>
internal enum Channel : byte { X, Y, Turn, Scale, ScaleX, ScaleY, Alpha, Show, Tint, Picture }

/// <summary>One property of one layer over time. Texts (colours, pictures) and "show" change in steps.</summary>
internal sealed record Track(string Layer, Channel Channel, float[] Times, float[] Values, string[] Texts, Func<float, float> Ease)
{
    /// <summary>The index of the last key that is reached; the first one before all.</summary>
    public int KeyAt(float time)
    {
        // Relies on Times rising. Of keys with equal times the last wins, so "0.5:1 0.5:2" jumps
        // to 2 at 0.5.
        var key = 0;
        while (key + 1 < Times.Length && Times[key + 1] <= time) key++;
        return key;
    }

    /// <summary>
    /// For channels with numbers only; Values is empty for Tint and Picture, which are read through
    /// KeyAt and Texts.
    /// </summary>
    public float At(float time)
    {
        var key = KeyAt(time);
        // Holds the first value before the first key and the last value after the last key, so the
        // easing gets no share outside 0..1.
        if (key + 1 == Times.Length || time <= Times[0]) return Values[key];
        // The divisor is above zero, as KeyAt stops only before a key later than time. With "0:1
        // 0.5:2" at 0.25 the share is 0.5, and InOutSine makes it 1.5.
        var share = (time - Times[key]) / (Times[key + 1] - Times[key]);
        return Values[key] + (Values[key + 1] - Values[key]) * Ease(share);
    }
}

/// <summary>A motion of a figure: its length steers what waits for it.</summary>
public sealed class Clip
{
    internal Clip(string name, float length, bool loops, Track[] tracks, (float Time, string Name)[] events)
    {
        Name = name;
        Length = length;
        Loops = loops;
        Tracks = tracks;
        Events = events;
    }

    public string Name { get; }

    /// <summary>Seconds of one pass.</summary>
    public float Length { get; }

    public bool Loops { get; }

    internal Track[] Tracks { get; }

    /// <summary>
    /// Sorted by time in ReadClip; Figure raises them in this order.
    /// </summary>
    internal (float Time, string Name)[] Events { get; }
}

/// <summary>The clips and skins that figures share, read from a file of the content.</summary>
public sealed class Clips
{
    /// <summary>
    /// Built once from the public methods of Ease. Case is ignored, so two names there that differ
    /// only in case would make this throw.
    /// </summary>
    private static readonly Dictionary<string, Func<float, float>> Easings = typeof(Ease)
        .GetMethods(BindingFlags.Static | BindingFlags.Public)
        .ToDictionary(method => method.Name, method => method.CreateDelegate<Func<float, float>>(), StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Shared by figures that have no clips yet, so it must stay empty; Read fills only an instance
    /// of its own.
    /// </summary>
    internal static readonly Clips Nothing = new();

    private readonly Dictionary<string, Clip> clips = new(StringComparer.Ordinal);
    /// <summary>
    /// From the skin's name to the layer's name to the picture.
    /// </summary>
    private readonly Dictionary<string, Dictionary<string, string>> skins = new(StringComparer.Ordinal);

    public IEnumerable<string> Names => clips.Keys;

    /// <summary>How many tracks the richest clip has.</summary>
    internal int MostTracks { get; private set; }

    public Clip? Find(string name) => clips.GetValueOrDefault(name);

    /// <summary>Which picture each layer shows in a skin.</summary>
    internal IReadOnlyDictionary<string, string>? Skin(string name) => skins.GetValueOrDefault(name);

    /// <summary>Reads the text of a clip file; an error says where it is.</summary>
    public static Clips Read(string json, string file)
    {
        var result = new Clips();
        using var document = JsonDocument.Parse(json);
        foreach (var entry in document.RootElement.EnumerateObject())
        {
            // The name is reserved: a clip called "skins" can't exist.
            if (entry.Name == "skins")
            {
                foreach (var skin in entry.Value.EnumerateObject()) result.skins[skin.Name] = skin.Value.EnumerateObject()
                    .ToDictionary(layer => layer.Name, layer => layer.Value.GetString() ?? "");
                continue;
            }
            try
            {
                result.clips[entry.Name] = ReadClip(entry.Name, entry.Value);
                // Figure reserves room for this many tracks when it loads its art, so its list
                // need not grow when a clip begins.
                result.MostTracks = Math.Max(result.MostTracks, result.clips[entry.Name].Tracks.Length);
            }
            catch (Exception error) when (error is FormatException or KeyNotFoundException or InvalidOperationException)
            {
                // Adds the file and the clip to errors from bad keys, unknown names or JSON values
                // of the wrong kind, and keeps the first error inside.
                throw new FormatException($"{file}, clip \"{entry.Name}\": {error.Message}", error);
            }
        }
        return result;
    }

    private static Clip ReadClip(string name, JsonElement clip)
    {
        var tracks = new List<Track>();
        if (clip.TryGetProperty("tracks", out var layers))
        {
            foreach (var layer in layers.EnumerateObject())
            {
                // Looked up before the tracks, so it holds for the whole layer wherever "ease"
                // stands among them.
                var ease = layer.Value.TryGetProperty("ease", out var given) ? Easing(given.GetString()!) : Ease.InOutSine;
                foreach (var track in layer.Value.EnumerateObject())
                    if (track.Name != "ease") tracks.Add(ReadTrack(layer.Name, track.Name, track.Value.GetString() ?? "", ease));
            }
        }
        var events = clip.TryGetProperty("events", out var named)
            ? named.EnumerateObject().Select(entry => (entry.Value.GetSingle(), entry.Name)).OrderBy(entry => entry.Item1).ToArray()
            : [];
        // Without a given length the latest last key decides: tracks that end at 0.5 and 1.2 make
        // 1.2. Events don't count, and one later than the length is not raised. ReadTrack refuses
        // empty tracks, so Times[^1] exists.
        var length = clip.TryGetProperty("length", out var seconds)
            ? seconds.GetSingle()
            : tracks.Count == 0 ? 0 : tracks.Max(track => track.Times[^1]);
        return new Clip(name, length, clip.TryGetProperty("loop", out var loop) && loop.GetBoolean(), [.. tracks], events);
    }

    /// <summary>The easing of a name, as files write it.</summary>
    public static Func<float, float> Easing(string name) =>
        Easings.TryGetValue(name, out var ease) ? ease : throw new FormatException($"there is no easing \"{name}\"");

    private static Track ReadTrack(string layer, string name, string keys, Func<float, float> ease)
    {
        if (!Enum.TryParse<Channel>(name, true, out var channel)) throw new FormatException($"layer \"{layer}\" has no channel \"{name}\"");
        // Counts first, so that the arrays get their exact size. Both passes skip the empty parts
        // that double spaces leave; they must agree, or the index would miss the end.
        var count = 0;
        foreach (var part in keys.AsSpan().Split(' '))
            if (!keys.AsSpan(part).IsEmpty) count++;
        if (count == 0) throw NoKeys();
        var text = channel is Channel.Tint or Channel.Picture;
        var track = new Track(layer, channel, new float[count], text ? [] : new float[count], text ? new string[count] : [], ease);
        var index = 0;
        foreach (var part in keys.AsSpan().Split(' '))
        {
            var key = keys.AsSpan(part);
            if (key.IsEmpty) continue;
            // The first colon parts time from value; later ones stay in a text. A text can't hold
            // a space, since spaces part the keys.
            if (key.IndexOf(':') is not (>= 0 and var colon)) throw NoKeys();
            track.Times[index] = Number(key[..colon]);
            if (text) track.Texts[index++] = new(key[(colon + 1)..]);
            else track.Values[index++] = Number(key[(colon + 1)..]);
        }
        return track;

        // Only makes the exception; the callers throw it, and Read puts file and clip in front.
        FormatException NoKeys() => new($"{layer}.{name} needs keys like \"0:1 0.5:2\", got \"{keys}\"");
    }

    /// <summary>
    /// Files write a point for decimals, whatever the system's language is.
    /// </summary>
    private static float Number(ReadOnlySpan<char> text) => float.Parse(text, CultureInfo.InvariantCulture);
}
