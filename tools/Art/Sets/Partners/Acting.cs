namespace Work.Art.Sets.Partners;

/// <summary>The partners' clips: "idle", and the four expressions "greet", "smile", "surprise" and "joy".</summary>
public static class Acting
{
    public static readonly Lips[] Mouths = [Lips.Closed, Lips.Smile, Lips.Talk, Lips.Round];

    private const double Breath = 3.6, Expression = 2.4;

    public static string LayerOf(Gaze gaze) => "eyes-" + gaze.ToString().ToLowerInvariant();

    public static string LayerOf(Lips lips) => "mouth-" + lips.ToString().ToLowerInvariant();

    public static void Direct(Motions motions)
    {
        Idle(motions);

        // She bows, speaks, waves her thing and winks.
        Begin(motions, "greet", [(0, Gaze.Open), (0.25, Gaze.Closed), (0.7, Gaze.Open), (1.4, Gaze.Wink), (2.1, Gaze.Open)],
            Speech(0.6, 1.3, Lips.Smile));
        motions.Head("greet", "y", "0:0 0.4:-12 0.85:0");
        motions.Key("greet", "hand", "turn", "0:0 0.7:0 0.95:-7 1.25:5 1.55:-7 1.85:4 2.3:0");

        // She lays her head aside, lowers her lids and blushes.
        Begin(motions, "smile", [(0, Gaze.Open), (1.1, Gaze.Closed), (2.05, Gaze.Open)], Speech(0.1, 0.9, Lips.Closed));
        motions.Head("smile", "turn", "0:0 0.5:6 1.9:7 2.4:0");
        motions.Key("smile", "eyes-open", "scaleY", "0:1 0.3:0.86 2.1:0.86 2.4:1");
        Show(motions, "smile", "blush", 0.1, 2.3, "alpha");

        // She starts back with wide eyes.
        Begin(motions, "surprise", [(0, Gaze.Open), (1.7, Gaze.Closed), (1.8, Gaze.Open)],
            [(0, Lips.Round), (1.8, Lips.Talk), (2, Lips.Closed)]);
        motions.Head("surprise", "y", "0:0 0.12:9 0.4:5 1.7:5 2.3:0");
        motions.Key("surprise", "eyes-open", "scaleY", "0:1 0.1:1.24 1.7:1.18 1.8:1")
            .Key("surprise", "brows", "y", "0:0 0.1:9 1.7:8 2.2:0");
        motions.Key("surprise", "hand", "turn", "0:0 0.12:5 1.7:3 2.3:0");
        Show(motions, "surprise", "startle", 0, 1.5, "scale");

        // She laughs and bounces.
        Begin(motions, "joy", [(0, Gaze.Open), (0.1, Gaze.Laughing), (2.15, Gaze.Open)], [(0, Lips.Smile), (2.25, Lips.Closed)]);
        motions.Head("joy", "y", "0:0 0.2:8 0.4:0 0.6:8 0.8:0 1:6 1.2:0");
        motions.Head("joy", "turn", "0:0 0.4:-4 1:4 1.7:-3 2.4:0");
        motions.Key("joy", "body", "scaleY", "0:1 0.2:1.012 0.4:1 0.6:1.012 0.8:1 1:1.009 1.2:1")
            .Key("joy", "brows", "y", "0:0 0.2:4 2:4 2.4:0");
        motions.Key("joy", "free-hand", "turn", "0:0 0.2:6 0.5:-5 0.8:6 1.1:-5 1.6:0");
        motions.Key("joy", "hand", "y", "0:0 0.2:10 0.4:0 0.6:10 0.8:0 1:7 1.2:0");
        Show(motions, "joy", "blush", 0, 2.3, "alpha");
        for (int sparkle = 1; sparkle <= 3; sparkle++)
            Show(motions, "joy", $"sparkle-{sparkle}", 0.2 * sparkle, 1.5 + 0.25 * sparkle, "scale");
    }

    /// <summary>A mouth that goes back and forth between two shapes.</summary>
    public static IEnumerable<(double, Lips)> Syllables(double from, double to, Lips first, Lips second) =>
        Enumerable.Range(0, (int)((to - from) / 0.12)).Select(beat => (from + beat * 0.12, beat % 2 == 0 ? first : second));

    public static Motions Eyes(this Motions motions, string clip, params (double Time, Gaze Gaze)[] keys) =>
        motions.Switch(clip, [.. keys.Select(key => (key.Time, LayerOf(key.Gaze)))], LayerOf(Gaze.Open));

    public static Motions Mouth(this Motions motions, string clip, params (double Time, Lips Lips)[] keys) =>
        motions.Switch(clip, [.. keys.Select(key => (key.Time, LayerOf(key.Lips)))], LayerOf(Lips.Closed));

    /// <summary>Of some layers only one is seen at a time.</summary>
    public static Motions Switch(this Motions motions, string clip, (double Time, string Layer)[] turns, params string[] others)
    {
        foreach (string layer in turns.Select(turn => turn.Layer).Union(others))
            motions.Key(clip, layer, "show", turns.Select(turn => (turn.Time, turn.Layer == layer ? 1.0 : 0)));
        return motions;
    }

    public static Motions Head(this Motions motions, string clip, string channel, string keys) =>
        motions.Key(clip, "head", channel, keys).Key(clip, "head-back", channel, keys);

    // Three breaths, with blinks at uneven times; the second is double.
    private static void Idle(Motions motions)
    {
        IEnumerable<(double, double)> Breathing(double rest, double by, double late = 0) =>
            Enumerable.Range(-1, 8).Select(half => (half * Breath / 2 + late, rest + Math.Abs(half % 2) * by));
        double[] blinks = [2.6, 6.2, 6.55, 9.6];
        motions.Clip("idle", 3 * Breath, loop: true);
        motions.Key("idle", "body", "scaleY", Breathing(1, 0.006)).Key("idle", "hand", "turn", Breathing(0, 0.9, 0.2));
        foreach (string layer in new[] { "head", "head-back" })
            motions.Key("idle", layer, "y", Breathing(0, 2.8)).Key("idle", layer, "turn", "0:0 3:0.9 7.4:-0.9 10.8:0");
        motions.Switch("idle",
            [(0, "eyes-open"), .. blinks.SelectMany(at => new[] { (at + 0.06, "eyes-closed"), (at + 0.13, "eyes-open") })]);
        motions.Key("idle", "eyes-open", "scaleY",
            blinks.SelectMany(at => new[] { (at, 1), (at + 0.06, 0.3), (at + 0.13, 0.3), (at + 0.22, 1) }));
    }

    private static (double, Lips)[] Speech(double from, double to, Lips afterwards) =>
    [
        (0, Lips.Closed),
        .. Syllables(from, to, Lips.Talk, Lips.Closed),
        (to, afterwards),
        (Expression - 0.15, Lips.Closed),
    ];

    private static void Begin(Motions motions, string clip, (double Time, Gaze Gaze)[] eyes, (double Time, Lips Lips)[] mouth) =>
        motions.Clip(clip, Expression).Eyes(clip, eyes).Mouth(clip, mouth);

    private static void Show(Motions motions, string clip, string layer, double from, double to, string channel) =>
        motions.Key(clip, layer, "show", (0, 1), (to, 0)).Key(clip, layer, channel, (from, 0), (from + 0.2, 1), (to - 0.3, 1), (to, 0));
}
