using System.Text;
using System.Text.Json.Nodes;
using static Work.Art.Kit;

namespace Work.Art;

/// <summary>A way of moving for ever: one channel swings by an amount round its rest, or runs on by it.</summary>
public sealed record Habit(string Channel, double Amount, double Seconds, bool Runs = false);

public static partial class Kit
{
    public static Habit Sway(double degrees, double seconds = 4) => new("turn", degrees, seconds);

    public static Habit Bob(double units, double seconds = 4) => new("y", units, seconds);

    public static Habit Drift(double units, double seconds = 24) => new("x", units, seconds);

    /// <summary>Grows and shrinks by a share of its size.</summary>
    public static Habit Pulse(double share, double seconds = 4) => new("scale", share, seconds);

    /// <summary>Fades by a share and comes back.</summary>
    public static Habit Flicker(double share, double seconds = 3) => new("alpha", share, seconds);

    /// <summary>Turns on, anticlockwise, by so many degrees in that time: an angle after which it looks the same.</summary>
    public static Habit Spin(double degrees, double seconds = 12) => new("turn", degrees, seconds, Runs: true);
}

/// <summary>A figure's clips as the game reads them. In clips y goes up and turns are anticlockwise.</summary>
public sealed class Motions
{
    private JsonObject clips = [];
    private (string Clip, double Strength)[] lively = [];

    /// <summary>The file of clips that it shares with other figures, as long as it has added nothing of its own.</summary>
    public string? Shared { get; private set; }

    public bool IsEmpty => clips.Count == 0;

    /// <summary>Starts from the clips of a file such as "slots/symbol".</summary>
    public Motions From(string file)
    {
        clips = JsonNode.Parse(File.ReadAllText(Path.Combine(Workshop.Content, "figures", file + ".json")))!.AsObject();
        Shared = file;
        return this;
    }

    /// <summary>Names the clips in which habits play, and how strongly.</summary>
    public Motions Lively(params (string Clip, double Strength)[] names)
    {
        lively = names;
        return this;
    }

    /// <summary>Names the clips in which the parts of a thing act.</summary>
    public Motions Acts(params string[] names)
    {
        Acting = names;
        return this;
    }

    internal string[] Acting { get; private set; } = [];

    /// <summary>All keys that are written are so many seconds later.</summary>
    internal double Delay { get; set; }

    internal bool HasActs => Acting.Length > 0;

    /// <summary>Adds an empty clip.</summary>
    public Motions Clip(string name, double seconds, bool loop = false) =>
        Change(() => clips[name] = new JsonObject { ["length"] = Math.Round(seconds, 3), ["loop"] = loop });

    /// <summary>Adds a clip that starts as a copy of another.</summary>
    public Motions Copy(string name, string original) => Change(() => clips[name] = Find(original).DeepClone());

    /// <summary>Lets a clip last longer than its keys.</summary>
    public Motions Last(string clip, double seconds) => Change(() => Find(clip)["length"] = Math.Round(seconds, 3));

    /// <summary>Lets a clip play its keys a second time from there on, and last as long again.</summary>
    public Motions Again(string clip, double from) => Change(() =>
    {
        foreach (var (_, track) in Child(Find(clip), "tracks"))
        {
            foreach (var (channel, keys) in track!.AsObject().Where(channel => channel.Key != "ease").ToArray())
            {
                var once = Read((string)keys!).Where(key => key.Time < from).ToArray();
                track[channel] = string.Join(' ', once.Concat(once.Select(key => (Time: key.Time + from, key.Value)))
                    .Select(key => $"{Number(key.Time, 3)}:{key.Value}"));
            }
        }
        Last(clip, 2 * from);
    });

    /// <summary>
    /// Moves a layer in a clip by keys of "seconds:value". Channels: x, y, turn, scale, scaleX, scaleY, alpha, show, tint;
    /// "ease" takes the name of an easing for all of the layer's channels.
    /// </summary>
    public Motions Key(string clip, string layer, string channel, string keys) =>
        Change(() => Child(Child(Find(clip), "tracks"), layer)[channel] = Delay == 0 || channel == "ease" ? keys : Later(keys));

    /// <summary>Lets a layer rest in a clip, whatever it did there.</summary>
    public Motions Clear(string clip, string layer) => Change(() => Child(Find(clip), "tracks").Remove(layer));

    public Motions Key(string clip, string layer, string channel, params IEnumerable<(double Time, double Value)> keys) =>
        Key(clip, layer, channel, string.Join(' ', keys.Select(key => $"{Number(key.Time, 3)}:{Number(key.Value, 3)}")));

    /// <summary>Lets a layer follow some keys a little late, by a share of them.</summary>
    public Motions Follow(string clip, string layer, string channel, string keys, double late, double share) =>
        Key(clip, layer, channel, Read(keys).Select(key => (key.Time + late, double.Parse(key.Value) * share)));

    public Motions Event(string clip, string name, double seconds) =>
        Change(() => Child(Find(clip), "events")[name] = Math.Round(seconds, 3));

    public bool Has(string clip) => clips.ContainsKey(clip);

    /// <summary>Lets a layer show another picture, as large as the whole figure, while the figure wears a skin.</summary>
    public Motions Skin(string skin, string layer, string picture) => Change(() => Child(Child(clips, "skins"), skin)[layer] = picture);

    public double Length(string clip) => (double)Find(clip)["length"]!;

    /// <summary>The JSON text, one layer a line.</summary>
    public override string ToString() => Write(null);

    /// <summary>The JSON text without the tracks of layers that the figure doesn't have.</summary>
    internal string Write(IEnumerable<string>? layers)
    {
        var text = new StringBuilder("{\n");
        text.AppendJoin(",\n", clips.Select(clip =>
        {
            if (clip.Key == "skins") return $"  \"skins\": {clip.Value!.ToJsonString()}";
            var parts = clip.Value!.AsObject().Where(part => part.Key != "tracks")
                .Select(part => $"\"{part.Key}\": {part.Value!.ToJsonString()}");
            var tracks = (clip.Value["tracks"]?.AsObject() ?? []).Where(track => layers?.Contains(track.Key) ?? true)
                .Select(track => $"\n    \"{track.Key}\": {track.Value!.ToJsonString()}");
            return $"  \"{clip.Key}\": {{ {string.Join(", ", parts)}, \"tracks\": {{{string.Join(',', tracks)}\n  }} }}";
        }));
        return text.Append("\n}\n").ToString();
    }

    internal void Live(string layer, Habit habit, double phase, double unit, bool mirrored)
    {
        var amount = habit.Amount * (habit.Channel is "x" or "y" ? unit : 1) * (mirrored && habit.Channel is "x" or "turn" ? -1 : 1);
        foreach (var (clip, strength) in lively)
        {
            var length = Length(clip);
            var rounds = Math.Max(1, (int)Math.Round(length / habit.Seconds));
            if (habit.Runs) Key(clip, layer, "ease", "linear").Key(clip, layer, habit.Channel, (0, 0), (length, amount * rounds));
            else Key(clip, layer, habit.Channel, Swings(habit.Channel, amount * strength, length, rounds, phase));
        }
    }

    // A short clip starts and ends at rest. A long one only has to meet its own start, so its layers can swing out of step.
    private static IEnumerable<(double, double)> Swings(string channel, double amount, double length, int rounds, double phase)
    {
        const double longClip = 3;
        double half = length / rounds / 2, rest = channel is "scale" or "scaleX" or "scaleY" or "alpha" ? 1 : 0;
        double Value(int swing) => channel == "alpha" ? 1 - amount * (1 - swing % 2) : rest + amount * (1 - swing % 2 * 2);
        return length < longClip
            ? [(0, rest), .. Enumerable.Range(0, 2 * rounds).Select(swing => ((swing + 0.5) * half, Value(swing))), (length, rest)]
            : Enumerable.Range(0, 2 * rounds + 3).Select(swing => ((swing - 2 * phase) * half, Value(swing)));
    }

    private static IEnumerable<(double Time, string Value)> Read(string keys) =>
        keys.Split(' ').Select(key => key.Split(':')).Select(key => (double.Parse(key[0]), key[1]));

    private string Later(string keys) => string.Join(' ', keys.Split(' ').Select(key => key.Split(':'))
        .Select(key => $"{Number(double.Parse(key[0]) + Delay, 3)}:{key[1]}"));

    private static JsonObject Child(JsonObject parent, string name) => (parent[name] ??= new JsonObject()).AsObject();

    private JsonObject Find(string clip) => clips[clip]?.AsObject() ?? throw new UsageError($"There is no clip \"{clip}\" yet.");

    private Motions Change(Action change)
    {
        change();
        Shared = null;
        return this;
    }
}
