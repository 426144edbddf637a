/*
 * Fills a Motions with key frames for the partner's loop and her four expressions. Direct is the
 * way in: it writes the idle loop, then opens each expression with Begin, which makes the clip and
 * its blinks, before adding mouth, head and limb keys. The extension methods turn gazes, lips and
 * head moves into plain keys on named layers, and Show brings in an extra such as a blush for part
 * of a clip. Layer names are plain strings, so they must agree with those of the drawn figure.
 */
namespace Work.Art.Sets.Partners;

/// <summary>The partners' clips: "idle", and the four expressions "greet", "smile", "surprise" and "joy".</summary>
public static class Acting
{
    public static readonly Lips[] Mouths = [Lips.Closed, Lips.Smile, Lips.Talk, Lips.Round];

    public static readonly string[] Earrings = ["earring-1", "earring-2"];

    /// <summary>
    /// Times are in the unit of the key strings, whose last keys are written out by hand: 10.8 is
    /// three Breaths and 2.4 is one Expression. Changing either constant means rewriting those
    /// strings too.
    /// </summary>
    private const double Breath = 3.6, Expression = 2.4, Beat = 0.12;

    /// <summary>
    /// The enum member's name becomes part of the layer's name: Gaze.Laughing gives
    /// "eyes-laughing". Some keys spell out "eyes-open" themselves, so renaming a member would part
    /// them from it.
    /// </summary>
    public static string LayerOf(Gaze gaze) => "eyes-" + gaze.ToString().ToLowerInvariant();

    public static string LayerOf(Lips lips) => "mouth-" + lips.ToString().ToLowerInvariant();

    public static void Direct(Motions motions)
    {
        Idle(motions);

        // She speaks and bows a little, waves her thing and winks.
        Begin(motions, "greet", [(0, Gaze.Open), (0.26, Gaze.Closed), (0.54, Gaze.Open), (1.3, Gaze.Wink), (1.9, Gaze.Open)]);
        Speak(motions, "greet", 0.95, Lips.Smile);
        motions.Head("greet", "y", "0:0 0.38:-12 0.8:1 1.1:0").Head("greet", "turn", "0:0 0.8:0 1.3:-4 1.9:-3 2.4:0");
        motions.Key("greet", "whole", "turn", "0:0 0.9:0 1.4:-0.7 2.4:0");
        motions.Key("greet", "hand", "turn", "0:0 0.6:0 0.85:-7 1.15:5 1.45:-7 1.75:4 2.3:0");
        motions.Key("greet", "free-hand", "turn", "0:0 0.6:0 0.9:5 1.2:-5 1.5:4 2:0");

        // She lays her head aside, lowers her lids and blushes.
        Begin(motions, "smile", [(0, Gaze.Open), (1.1, Gaze.Closed), (1.9, Gaze.Open)]);
        Speak(motions, "smile", 0.95, Lips.Closed);
        motions.Head("smile", "turn", "0:0 0.5:6 1.9:7 2.4:0").Head("smile", "y", "0:0 0.5:-3 1.9:-4 2.4:0");
        motions.Key("smile", "whole", "turn", "0:0 0.7:-0.7 1.8:-0.7 2.4:0");
        motions.Key("smile", "eyes-open", "scaleY", "0:1 0.3:0.86 2.1:0.86 2.4:1");
        Show(motions, "smile", "blush", 0.1, 2.3, "alpha");

        // She starts back with wide eyes, and finds her words.
        Begin(motions, "surprise", [(0, Gaze.Open), (1.05, Gaze.Closed), (1.13, Gaze.Open), (1.7, Gaze.Closed), (1.8, Gaze.Open)]);
        // Speak is not used here, since the mouth must stay round for 1.2 before any word; the
        // scale keys below make that round mouth burst open and settle.
        motions.Mouth("surprise", [(0, Lips.Round), (1.2, Lips.Talk), (1.34, Lips.Round), (1.46, Lips.Closed), (1.75, Lips.Smile),
            (Expression - 0.1, Lips.Closed)]);
        motions.Key("surprise", LayerOf(Lips.Round), "scale", "0:0.6 0.12:1.2 0.5:1 1.1:0.9");
        motions.Head("surprise", "y", "0:0 0.12:9 0.4:5 1.5:5 2.1:0").Head("surprise", "turn", "0:0 0.14:-3 1.5:-2 2.2:0");
        motions.Key("surprise", "whole", "turn", "0:0 0.14:0.7 1.5:0.5 2.2:0")
            .Key("surprise", "body", "scaleY", "0:1 0.12:1.01 0.5:1.004 1.9:1");
        motions.Key("surprise", "eyes-open", "scaleY", "0:1 0.1:1.2 1.5:1.12 1.8:1")
            .Key("surprise", "brows", "y", "0:0 0.1:9 1.5:7 2.1:0");
        motions.Key("surprise", "hand", "turn", "0:0 0.12:5 1.5:3 2.2:0").Key("surprise", "free-hand", "turn", "0:0 0.12:-5 1.5:-3 2.2:0");
        Show(motions, "surprise", "startle", 0, 1.5, "scale");

        // She laughs and bounces.
        Begin(motions, "joy", [(0, Gaze.Open), (0.1, Gaze.Laughing), (2.15, Gaze.Open)]);
        Speak(motions, "joy", 0.95, Lips.Smile);
        motions.Head("joy", "y", "0:0 0.2:8 0.4:0 0.6:8 0.8:0 1:6 1.2:0");
        motions.Head("joy", "turn", "0:0 0.4:-4 1:4 1.7:-3 2.4:0");
        motions.Key("joy", "whole", "turn", "0:0 0.4:0.6 1:-0.6 1.7:0.4 2.4:0");
        motions.Key("joy", "body", "scaleY", "0:1 0.2:1.012 0.4:1 0.6:1.012 0.8:1 1:1.009 1.2:1")
            .Key("joy", "brows", "y", "0:0 0.2:4 2:4 2.4:0");
        motions.Key("joy", "free-hand", "turn", "0:0 0.2:6 0.5:-5 0.8:6 1.1:-5 1.6:0");
        motions.Key("joy", "hand", "y", "0:0 0.2:10 0.4:0 0.6:10 0.8:0 1:7 1.2:0");
        Show(motions, "joy", "blush", 0, 2.3, "alpha");
        // The sparkles start and end one after another: 0.2 to 1.75, 0.4 to 2, and 0.6 to 2.25, so
        // the last is gone before the clip ends at 2.4.
        for (var sparkle = 1; sparkle <= 3; sparkle++)
            Show(motions, "joy", $"sparkle-{sparkle}", 0.2 * sparkle, 1.5 + 0.25 * sparkle, "scale");
    }

    /// <summary>A mouth that goes through some shapes again and again.</summary>
    public static IEnumerable<(double, Lips)> Syllables(double from, double to, params Lips[] shapes) =>
        Enumerable.Range(0, (int)((to - from) / Beat)).Select(beat => (from + beat * Beat, shapes[beat % shapes.Length]));

    /// <summary>
    /// Open eyes are passed as an extra layer, so they get their hiding keys even when no turn
    /// names them; otherwise they could stay visible together with another gaze.
    /// </summary>
    public static Motions Eyes(this Motions motions, string clip, params (double Time, Gaze Gaze)[] keys) =>
        motions.Switch(clip, [.. keys.Select(key => (key.Time, LayerOf(key.Gaze)))], LayerOf(Gaze.Open));

    public static Motions Mouth(this Motions motions, string clip, params (double Time, Lips Lips)[] keys) =>
        motions.Switch(clip, [.. keys.Select(key => (key.Time, LayerOf(key.Lips)))], LayerOf(Lips.Closed));

    /// <summary>Of some layers only one is seen at a time.</summary>
    public static Motions Switch(this Motions motions, string clip, (double Time, string Layer)[] turns, params string[] others)
    {
        // Each layer gets a key at every turn, 1 on its own turns and 0 on the rest. In "greet"
        // the wink gets 0, 0, 0, 1, 0 at 0, 0.26, 0.54, 1.3 and 1.9. Union drops repeated names,
        // so a layer is keyed once.
        foreach (var layer in turns.Select(turn => turn.Layer).Union(others))
            motions.Key(clip, layer, "show", turns.Select(turn => (turn.Time, turn.Layer == layer ? 1.0 : 0)));
        return motions;
    }

    /// <summary>Moves her head; when it turns, her hair and earrings follow a little late.</summary>
    public static Motions Head(this Motions motions, string clip, string channel, string keys)
    {
        // Both halves of the head take the same keys, or they would come apart.
        motions.Key(clip, "head", channel, keys).Key(clip, "head-back", channel, keys);
        if (channel != "turn") return motions;
        foreach (var earring in Earrings) motions.Follow(clip, earring, "turn", keys, 0.16, -1.8);
        return motions.Follow(clip, "hair", "turn", keys, 0.12, -0.12);
    }

    // Three breaths, with blinks at uneven times, the second double; in the third she smiles to herself.
    private static void Idle(Motions motions)
    {
        // Gives a key each half breath, from -1.8 to 10.8, swinging between rest and rest + by;
        // Abs is needed because -1 % 2 is -1. The key before zero matters when late is set: with
        // 0.2 the keys lie at -1.6, 0.2 and so on to 11, so the clip's start and end fall at the
        // same point of a swing and the loop closes without a jump.
        IEnumerable<(double, double)> Breathing(double rest, double by, double late = 0) =>
            Enumerable.Range(-1, 8).Select(half => (half * Breath / 2 + late, rest + Math.Abs(half % 2) * by));
        // Two blinks must lie more than 0.22 apart, the length of one, or their lid keys would run
        // into each other; 6.2 and 6.55 just allow it.
        double[] blinks = [2.6, 6.2, 6.55, 9.6];
        motions.Clip("idle", 3 * Breath, loop: true);
        motions.Key("idle", "whole", "turn", "0:0 2.4:0.35 5.6:-0.1 8.2:-0.35 10.8:0");
        motions.Key("idle", "body", "scaleY", Breathing(1, 0.006)).Key("idle", "body", "scaleX", Breathing(1, 0.004));
        motions.Key("idle", "hand", "turn", Breathing(0, 0.9, 0.2)).Key("idle", "hand", "y", Breathing(0, 1.6));
        motions.Key("idle", "free-hand", "turn", Breathing(0, -1.2, 0.3)).Key("idle", "free-hand", "y", Breathing(0, 1.6));
        motions.Head("idle", "turn", "0:0 3:1.2 4.4:0.8 7.4:-1.5 9.2:-1.2 10.8:0");
        // Head takes its keys as a string, so the computed breathing goes to both head layers
        // directly.
        foreach (var layer in new[] { "head", "head-back" }) motions.Key("idle", layer, "y", Breathing(0, 2.8));
        motions.Switch("idle",
            [(0, "eyes-open"), .. blinks.SelectMany(at => new[] { (at + 0.06, "eyes-closed"), (at + 0.13, "eyes-open") })]);
        // The open eyes are squeezed to 0.3 before the closed ones replace them, and widen again
        // from 0.3 afterwards. The blink at 2.6 closes at 2.66, opens at 2.73 and is over at 2.82.
        motions.Key("idle", "eyes-open", "scaleY",
            blinks.SelectMany(at => new[] { (at, 1), (at + 0.06, 0.3), (at + 0.13, 0.3), (at + 0.22, 1) }));
        motions.Mouth("idle", (0, Lips.Closed), (7.5, Lips.Smile), (9.6, Lips.Closed));
        motions.Key("idle", "brows", "y", "0:0 7.3:0 7.7:2.4 9.3:2.4 9.8:0");
    }

    private static void Begin(Motions motions, string clip, (double Time, Gaze Gaze)[] eyes) =>
        motions.Clip(clip, Expression).Eyes(clip, eyes);

    // Her voice begins with the clip.
    private static void Speak(Motions motions, string clip, double to, Lips afterwards)
    {
        (double Time, Lips Lips)[] speech = [.. Syllables(0, to, Lips.Talk, Lips.Closed, Lips.Round, Lips.Talk, Lips.Smile, Lips.Talk)];
        // With to at 0.95 there are seven beats, since 0.95 / 0.12 is cut to 7; the last starts at
        // 0.72 and holds until the mouth takes its afterwards shape. The lips close at 2.25, so to
        // must come before that.
        motions.Mouth(clip, [.. speech, (to, afterwards), (Expression - 0.15, Lips.Closed)]);
        // An open mouth is never still.
        motions.Key(clip, LayerOf(Lips.Talk), "scaleY", speech.Where(beat => beat.Lips == Lips.Talk)
            .SelectMany(beat => new[] { (beat.Time, 0.7), (beat.Time + Beat / 2, 1.15), (beat.Time + Beat, 0.8) }));
    }

    /// <summary>
    /// The layer is switched on from 0 but held at nothing until from, grows over 0.2 and fades
    /// over the last 0.3. The span must therefore be longer than 0.5 to keep its keys in order.
    /// </summary>
    private static void Show(Motions motions, string clip, string layer, double from, double to, string channel) =>
        motions.Key(clip, layer, "show", (0, 1), (to, 0)).Key(clip, layer, channel, (from, 0), (from + 0.2, 1), (to - 0.3, 1), (to, 0));
}
