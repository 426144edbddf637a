/*
 * Draws a partner's moods on a round disc from one table, Moods, in two ways. Still takes a row by
 * its index and draws that row's fixed eyes, brows, mouth and sign. Figure runs the act of every
 * row to write a clip of keys, then draws a single bust with hidden layers for those clips to
 * bring out. The two halves meet only through strings: a layer named in an act, such as "tears",
 * must be spelt as in Figure. Both ways end in OnDisc, which lays the ground, clips and scales.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>A partner's eight moods on a disc: as stills to choose from, and as one figure that plays them, "mood-0" to "mood-7".</summary>
public static class Emoticons
{
    public const double Side = 132;

    /// <summary>
    /// Seconds is the length of each clip, so the key times in the acts stay within 0 to 2. The
    /// sign of a worry matters: below zero means anger, and Still narrows the eyes for it.
    /// </summary>
    private const double Seconds = 2, Worried = 18, Angry = -20;

    /// <summary>
    /// Centred at 0, 8 with radius 54, so it reaches from -46 to 62 in height.
    /// </summary>
    private static readonly Shape Disc = Circle(0, 8, 54);

    // Greeting, joy, love, surprise, anger, tears, doubt, triumph.
    private static readonly (Gaze Gaze, Lips Lips, double Worry, double Tilt, Action<Canvas>? Sign, Action<Motions, string> Act)[] Moods =
    [
        (Gaze.Open, Lips.Smile, 0, 6, null, Greet),
        (Gaze.Laughing, Lips.Smile, 0, -10, Signs.Blush, Laugh),
        (Gaze.Closed, Lips.Talk, 8, -4, Signs.Love, Adore),
        (Gaze.Open, Lips.Round, 14, 0, Startle, Start),
        (Gaze.Open, Lips.Pout, Angry, 0, Signs.Temper, Scold),
        (Gaze.Closed, Lips.Pout, 22, 8, Signs.Tears, Weep),
        (Gaze.Open, Lips.Pout, 14, -12, Signs.Sweat, Doubt),
        (Gaze.Wink, Lips.Smile, 0, 10, Signs.Blush, Triumph),
    ];

    /// <summary>
    /// Still accepts 0 to Count - 1; any other index throws.
    /// </summary>
    public static int Count => Moods.Length;

    public static void Still(Canvas c, Partner who, int mood)
    {
        var (gaze, lips, worry, tilt, sign, _) = Moods[mood];
        // Round lips are tested first, then a negative worry. Mood 3 gets an eye height of 1.36,
        // mood 4 with its worry of -20 gets 0.74, and the rest keep her own.
        var face = lips == Lips.Round ? who.Face with { EyeHeight = 1.36 } : worry < 0 ? who.Face with { EyeHeight = 0.74 } : who.Face;
        OnDisc(c, who with { Tilt = tilt }, sitting => sitting.Still(false, () =>
        {
            c.Eyes(face, gaze);
            c.Brows(face, worry);
            c.Mouth(face, lips);
        }, sign));
    }

    public static void Figure(Canvas c, Partner who)
    {
        // Clips are named by the row's position, so reordering Moods renames them and also changes
        // what an index means to Still.
        foreach (var (index, mood) in Moods.Index()) mood.Act(c.Motions.Clip($"mood-{index}", Seconds), $"mood-{index}");
        OnDisc(c, who with { Tilt = 0 }, sitting => sitting.Bust(() =>
        {
            // These layers start hidden, and Knit swaps one of them in for "brows". A single
            // worried amount, 18, serves here where the stills vary from 8 to 22.
            c.Layer("brows-worried", (0, -26), hidden: true, draw: () => c.Brows(who.Face, Worried));
            c.Layer("brows-angry", (0, -26), hidden: true, draw: () => c.Brows(who.Face, Angry));
            c.Layer(Acting.LayerOf(Lips.Pout), (0, 54), hidden: true, draw: () => c.Mouth(who.Face, Lips.Pout));
        }, () =>
        {
            // The point matches the one where Startle draws; move both together.
            c.Layer("startle", (66, -50), hidden: true, draw: () => Startle(c));
            c.Layer("love", default, hidden: true, draw: () => Signs.Love(c));
            c.Layer("temper", (52, -62), hidden: true, draw: () => Signs.Temper(c));
            c.Layer("tears", (0, 8), hidden: true, draw: () => Signs.Tears(c));
            c.Layer("sweat", (62, -40), hidden: true, draw: () => Signs.Sweat(c));
        }));
        // The cut of her hair moves with her head; the rim covers it.
        c.Fill((Disc.Grow(3) - Disc) & Box(0, 50, Side, 72), Colour.White);
    }

    // Her head stands out over the disc's upper edge.
    private static void OnDisc(Canvas c, Partner who, Action<Sitting> draw)
    {
        c.Finest = 0.8;
        // The white disc is 3 units wider than the ground laid over it, which leaves a white rim.
        c.Fill(Disc.Grow(3), Colour.White);
        // Needs at least one costume in the wardrobe; the first gives both the ground's accent and
        // the clothes.
        PartnersArt.Ground(c, Disc, who.Wardrobe[0].Accent);
        // The added box lets the head pass the disc's top while the shoulders stay cut to its
        // round. It ends at y 14, where the box of Figure's rim begins. A height y of the sitter
        // lands at -86 + 0.39y, so 380 falls near the disc's lower edge.
        c.Inside(Disc + Box(0, -26, Side, 80), () => c.At(0, -86, () => draw(new Sitting(c, who, who.Wardrobe[0])), 0.39));
    }

    private static void Startle(Canvas c) => c.At(66, -50, () => Signs.Startle(c), 1.2);

    /// <summary>
    /// The eyes are shut from 0.3 to 0.7 around the head's move, and speech starts as they open.
    /// The smile at 1.3 ends the syllables.
    /// </summary>
    private static void Greet(Motions motions, string clip)
    {
        motions.Eyes(clip, (0, Gaze.Open), (0.3, Gaze.Closed), (0.7, Gaze.Open), (1.5, Gaze.Laughing));
        motions.Mouth(clip, [(0, Lips.Closed), .. Acting.Syllables(0.7, 1.3, Lips.Talk, Lips.Closed), (1.3, Lips.Smile)]);
        motions.Head(clip, "y", "0:0 0.2:0 0.5:-5 0.8:0").Head(clip, "turn", "0:0 1.1:0 1.5:-6");
    }

    private static void Laugh(Motions motions, string clip)
    {
        motions.Eyes(clip, (0, Gaze.Open), (0.3, Gaze.Laughing));
        motions.Mouth(clip, [(0, Lips.Closed), .. Acting.Syllables(0.3, 1.5, Lips.Smile, Lips.Talk), (1.5, Lips.Smile)]);
        motions.Head(clip, "turn", "0:0 0.5:6 0.9:-5 1.3:6 1.8:3").Reveal(clip, "blush", "alpha", "0.2:0 0.6:1");
    }

    /// <summary>
    /// From 0.55 the sign swells and shrinks by turns, a step every 0.2 seconds.
    /// </summary>
    private static void Adore(Motions motions, string clip)
    {
        motions.Eyes(clip, (0, Gaze.Open), (0.4, Gaze.Closed)).Mouth(clip, (0, Lips.Closed), (0.4, Lips.Round), (0.8, Lips.Smile));
        motions.Head(clip, "turn", "0:0 0.7:5 1.4:-4 2:2").Reveal(clip, "blush", "alpha", "0:0 0.4:1");
        motions.Reveal(clip, "love", "scale", "0.4:0 0.55:1.15 0.75:0.95 0.95:1.15 1.15:0.95 1.35:1.15 1.55:0.95 1.75:1.1");
    }

    /// <summary>
    /// Nothing stirs before 0.3; then head, eyes and brows overshoot together at 0.42 and settle by
    /// 0.7. Two blinks of about 0.1 seconds follow.
    /// </summary>
    private static void Start(Motions motions, string clip)
    {
        motions.Eyes(clip, (0, Gaze.Open), (1.2, Gaze.Closed), (1.3, Gaze.Open), (1.42, Gaze.Closed), (1.52, Gaze.Open));
        motions.Mouth(clip, (0, Lips.Closed), (0.35, Lips.Round)).Head(clip, "y", "0.3:0 0.42:4 0.7:2");
        motions.Key(clip, "eyes-open", "scaleY", "0.3:1 0.42:1.4 0.7:1.3").Key(clip, "brows", "y", "0.3:0 0.42:4 0.7:3");
        motions.Reveal(clip, "startle", "scale", "0.35:0 0.5:1.25 0.65:1");
    }

    /// <summary>
    /// The eyes are squeezed to 0.72, close to the still's 0.74. The head holds until the words end
    /// at 1.3, then turns away.
    /// </summary>
    private static void Scold(Motions motions, string clip)
    {
        motions.Mouth(clip, [(0, Lips.Pout), .. Acting.Syllables(0.5, 1.3, Lips.Talk, Lips.Pout), (1.3, Lips.Pout)]);
        motions.Knit(clip, "brows-angry", 0.25).Key(clip, "eyes-open", "scaleY", "0.2:1 0.4:0.72");
        motions.Head(clip, "y", "0.2:0 0.4:-3 1.3:-3 1.5:1").Head(clip, "turn", "1.3:0 1.5:7");
        motions.Reveal(clip, "temper", "scale", "0.3:0 0.45:1.25 0.7:0.9 0.9:1.25 1.1:0.9 1.3:1.25 1.6:1");
    }

    /// <summary>
    /// The mouth changes every 0.25 seconds from 0.6, and the tears grow in height only, starting
    /// as the eyes close.
    /// </summary>
    private static void Weep(Motions motions, string clip)
    {
        motions.Eyes(clip, (0, Gaze.Open), (0.5, Gaze.Closed)).Knit(clip, "brows-worried", 0.15);
        motions.Mouth(clip, (0, Lips.Pout), (0.6, Lips.Round), (0.85, Lips.Pout), (1.1, Lips.Round), (1.35, Lips.Pout));
        motions.Head(clip, "y", "0:0 0.5:-3 0.65:0 0.9:-3 1.15:0 1.4:-4").Head(clip, "turn", "0:0 1:-6");
        motions.Reveal(clip, "tears", "scaleY", "0.5:0 0.9:1 1.1:0.8 1.4:1.1");
    }

    private static void Doubt(Motions motions, string clip)
    {
        motions.Eyes(clip, (0, Gaze.Open), (0.9, Gaze.Closed), (1.02, Gaze.Open), (1.2, Gaze.Closed), (1.32, Gaze.Open));
        motions.Mouth(clip, (0, Lips.Closed), (0.3, Lips.Pout)).Knit(clip, "brows-worried", 0.3);
        motions.Head(clip, "turn", "0.1:0 0.5:-7 1:-7 1.4:8").Reveal(clip, "sweat", "scale", "0.4:0 0.6:1");
        // Sliding starts at 0.6, when the drop has reached full size.
        motions.Key(clip, "sweat", "y", "0.6:3 1.9:-9");
    }

    private static void Triumph(Motions motions, string clip)
    {
        motions.Eyes(clip, (0, Gaze.Open), (0.3, Gaze.Closed), (0.8, Gaze.Open), (1, Gaze.Wink));
        motions.Mouth(clip, (0, Lips.Closed), (0.8, Lips.Smile)).Reveal(clip, "blush", "alpha", "0.8:0 1.1:1");
        motions.Head(clip, "y", "0.2:0 0.6:4 1:1").Head(clip, "turn", "0.2:0 0.6:4 1:-7");
    }

    /// <summary>
    /// Starts on the ordinary brows and changes to the given layer at that time.
    /// </summary>
    private static Motions Knit(this Motions motions, string clip, string brows, double at) =>
        motions.Switch(clip, [(0, "brows"), (at, brows)]);

    /// <summary>
    /// The layer is shown from time 0, so the keys must begin at value 0 to keep it unseen. With
    /// "0.35:0 0.5:1.25" it appears only after 0.35.
    /// </summary>
    private static Motions Reveal(this Motions motions, string clip, string layer, string channel, string keys) =>
        motions.Key(clip, layer, "show", "0:1").Key(clip, layer, channel, keys);
}
