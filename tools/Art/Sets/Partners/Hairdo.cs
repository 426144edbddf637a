/*
 * Builds hair as pairs of drawing steps, one for behind the head and one for before it, each
 * taking a canvas and a colour ramp. Before and Behind make pairs with one empty side, and the +
 * operator chains two pairs into a full hairdo. Nothing is drawn until the caller runs Back, then
 * the head, then Front. Inside a step later strokes cover earlier ones, so darker hair, made by a
 * negative shift of the ramp, usually comes first. Curtain, Cascade and Knot hold the shapes that
 * several hairdos share.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>Hair behind and before the head, in the head's units. A way of wearing it is a front plus a length or a knot.</summary>
public sealed record Hairdo(Action<Canvas, Ramp> Back, Action<Canvas, Ramp> Front)
{
    /// <summary>Parted in the middle and combed behind the ears.</summary>
    public static readonly Hairdo Parted = Before((c, hair) => c.Both(() =>
        c.Lock("-1,-72 22,-64 46,-40 59,-12 63,10", "-1,-112 42,-105 73,-68 78,-26 66,-2", hair, 0.36)));

    /// <summary>Parted at the side and swept over the brow.</summary>
    public static readonly Hairdo Swept = Before((c, hair) =>
    {
        // The first two locks fall to either side from a parting near x 23. The third is drawn
        // last, over the long side, and its two edges meet at -70, -20 to form a tip.
        c.Lock("22,-74 42,-58 55,-34 61,-10 63,8", "27,-110 56,-96 74,-62 76,-26 66,-2", hair, 0.4);
        c.Lock("24,-75 4,-62 -26,-46 -52,-22 -63,10", "29,-110 -14,-116 -58,-96 -78,-50 -67,-2", hair, 0.42);
        c.Lock("24,-76 6,-56 -22,-38 -48,-26 -70,-20", "26,-98 -6,-92 -40,-72 -60,-46 -70,-20", hair, 0.5);
    });

    /// <summary>Lifted from the brow in a wave, parted on the other side.</summary>
    public static readonly Hairdo Lifted = Before((c, hair) =>
    {
        c.Lock("-26,-70 -44,-56 -56,-32 -61,-10 -63,8", "-32,-106 -58,-92 -73,-60 -74,-26 -66,-2", hair, 0.4);
        c.Lock("-28,-70 -6,-74 24,-62 50,-36 63,8", "-35,-104 0,-122 52,-106 78,-56 67,-2", hair, 0.22, 0.62);
        c.Lock("-28,-71 -10,-80 20,-66 44,-42 68,-24", "-31,-84 -8,-104 34,-92 58,-58 68,-24", hair, 0.36);
    });

    /// <summary>A light fringe down to the brows.</summary>
    public static readonly Hairdo Fringed = Before((c, hair) =>
    {
        c.Both(() => c.Lock("-1,-80 26,-68 48,-42 59,-12 63,10", "-1,-113 44,-103 72,-66 77,-26 66,-2", hair, 0.34));
        // The strands run from the outside inwards, so the middle one lies on top. For x = -50 the
        // root is at -6 and the tip at -59, -16; for x = 2 the tip is near -5, -22. The outer tips
        // thus hang lower, and all lean 7 units to the left.
        foreach (double x in new[] { -50, 52, -33, 36, -16, 19, 2 })
            c.Tress(Curve([(x * 0.12, -103), (x * 0.74, -74), (x * 1.02, -46), (x * 1.04 - 7, -22 + Math.Abs(x) * 0.12)]),
                [5, 22, 23, 15, 2], hair, 0.4);
    });

    /// <summary>Two fine locks that fall before the ears.</summary>
    public static readonly Hairdo Wisps = Before((c, hair) =>
        c.Both(() => c.Tress(Curve("58,-60 61,-10 58,26 61,56 54,80"), [3, 8, 6, 0], hair)));

    /// <summary>
    /// The dark curtain reaches 236, just below the front locks, whose edges meet at 70, 232.
    /// </summary>
    public static readonly Hairdo Straight = new(
        (c, hair) => Curtain(c, hair, 96, 236),
        (c, hair) => c.Both(() =>
            c.Lock("44,-52 58,-10 57,50 58,120 62,190 70,232", "60,-84 81,-30 86,40 94,120 92,186 70,232", hair, 0.2, 0.62)));

    public static readonly Hairdo Waves = new(
        (c, hair) =>
        {
            Curtain(c, hair, 92, 170);
            c.Both(() => c.Tress(Curve("66,-30 92,24 90,66 110,110 104,150 116,186"), [20, 38, 42, 34, 0], hair.Shifted(-0.1), 0.3, 0.7));
        },
        (c, hair) =>
        {
            // Drawn without Both because the sides differ: this lock falls on the picture's right,
            // Cascade on its left.
            c.Lock("54,-40 67,-4 68,40 62,76 74,112 70,150 84,184", "64,-76 84,-30 96,14 90,58 104,102 102,146 84,184", hair, 0.3, 0.68);
            Cascade(c, hair);
        });

    /// <summary>All her waves over one shoulder.</summary>
    public static readonly Hairdo OverShoulder = new((c, hair) => Curtain(c, hair, 62, 96), Cascade);

    public static readonly Hairdo Bobbed = new(
        (c, hair) => Curtain(c, hair, 80, 92),
        (c, hair) => c.Both(() =>
        {
            // The darker outer lock goes first, so the lighter one covers its inner edge.
            c.Lock("56,-50 72,-4 72,44 64,80 50,98", "58,-88 86,-34 96,30 88,78 50,98", hair.Shifted(-0.05), 0.3, 0.72);
            c.Lock("44,-56 57,-14 58,30 52,60 38,78", "52,-88 76,-36 81,22 70,62 38,78", hair, 0.36);
        }));

    /// <summary>A bob whose ends flick outwards, behind the ears.</summary>
    public static readonly Hairdo Flicks = Behind((c, hair) =>
    {
        Curtain(c, hair, 70, 92);
        c.Both(() =>
        {
            c.Tress(Curve("52,10 58,60 70,92 94,100"), [30, 34, 22, 0], hair.Shifted(-0.08), 0.6);
            c.Tress(Curve("62,-50 74,10 80,56 104,74"), [24, 28, 24, 0], hair, 0.6);
        });
    });

    /// <summary>
    /// Only a back, so it needs a front added to it, as do the other hairdos made by Behind.
    /// </summary>
    public static readonly Hairdo LowKnot = Behind((c, hair) => Knot(c, (44, 62), 40, hair.Shifted(-0.06)));

    public static readonly Hairdo HighKnot = Behind((c, hair) => Knot(c, (0, -120), 38, hair));

    public static readonly Hairdo Ponytail = Behind((c, hair) =>
    {
        // The darker strand goes under the lighter one. Both hang on the picture's right; Mirrored
        // moves them to the left.
        c.Tress(Curve("30,-90 76,-96 96,-20 88,70 106,150"), [20, 40, 44, 28, 0], hair.Shifted(-0.1), 0.5);
        c.Tress(Curve("22,-100 66,-120 104,-70 104,20 116,84 104,128"), [20, 38, 36, 24, 0], hair, 0.2, 0.6);
    });

    /// <summary>A plait over the shoulder on the picture's left; its tie is at -72, 196.</summary>
    public static readonly Hairdo Plait = new(
        (c, hair) => c.Tress(Curve("-44,-20 -54,36 -56,92"), [50, 44, 28], hair.Shifted(-0.06), 0.6),
        (c, hair) =>
        {
            // The loose end comes first, so that the lowest strands cover its top at the tie.
            c.Tress(Curve("-72,192 -76,220 -70,254"), [12, 24, 0], hair, 0.4);
            // Numbered from the top before the order is reversed, so drawing starts at the tie and
            // each strand overlaps the one below it.
            foreach (var (index, (at, angle)) in Curve("-57,80 -66,136 -72,196").Along(8).Index().Reverse())
            {
                // Side alternates between -1 and 1, and size falls from 1.1 at index 0 to 0.82 at
                // index 7.
                double side = index % 2 * 2 - 1, size = 1.1 - index * 0.04;
                // A strand is drawn pointing down, which is 90 degrees here, so that much is taken
                // off the curve's angle.
                c.At(at, () => c.Tress(Curve([(13 * side, -22), (9 * side, -2), (-7 * side, 17)]), [4, 23, 3], hair, 0.45), size,
                    angle - 90);
            }
        });

    /// <summary>
    /// Gives a new pair and leaves this one as it is; a knot at x 44 moves to -44.
    /// </summary>
    public Hairdo Mirrored =>
        new((c, hair) => c.At(0, 0, () => Back(c, hair), flip: true), (c, hair) => c.At(0, 0, () => Front(c, hair), flip: true));

    /// <summary>The second lies behind the first at the back, and under it in front.</summary>
    public static Hairdo operator +(Hairdo front, Hairdo more) => new(more.Back + front.Back, more.Front + front.Front);

    /// <summary>
    /// The unused side is an empty step, not null, because Mirrored calls both sides directly.
    /// </summary>
    private static Hairdo Before(Action<Canvas, Ramp> draw) => new((_, _) => { }, draw);

    private static Hairdo Behind(Action<Canvas, Ramp> draw) => new(draw, (_, _) => { });

    // The dark inner side of loose hair, seen beside the neck.
    private static void Curtain(Canvas c, Ramp hair, double half, double length) => c.Both(() => c.Lock(
        $"-2,-90 -2,0 -2,{length - 6}",
        $"40,-98 74,-40 {half - 4},{length * 0.3} {half},{length * 0.72} {half - 18},{length}",
        hair.Shifted(-0.26)));

    /// <summary>
    /// Fits the shape of a Front step, so OverShoulder passes it as it stands. All its points have
    /// a negative x, which keeps it on the picture's left.
    /// </summary>
    private static void Cascade(Canvas c, Ramp hair)
    {
        c.Tress(Curve("-84,70 -98,120 -88,164 -100,204"), [24, 32, 24, 0], hair.Shifted(-0.06), 0.4);
        c.Lock(
            "-50,-40 -60,0 -59,42 -48,78 -56,116 -46,156 -56,194 -70,226",
            "-62,-84 -86,-36 -100,10 -92,54 -100,100 -88,144 -90,188 -70,226",
            hair, 0.26, 0.56, 0.82);
        c.Tress(Curve("-60,100 -50,140 -54,176 -40,208"), [2, 16, 14, 0], hair, 0.4);
    }

    /// <summary>
    /// Drawn for a radius of 38 and scaled from there, so 40 gives a factor of about 1.05.
    /// </summary>
    private static void Knot(Canvas c, Point at, double radius, Ramp hair) => c.At(at, () =>
    {
        c.Solid(Ellipse(0, 2, 39, 35), Matte(hair.Shifted(-0.12)).Edged(0.5));
        // Both arcs run 340 degrees about slightly different centres, which makes the coil uneven
        // in width; the next lock crosses over it.
        c.Lock(Arc(0, 8, 6, 100, 440), Arc(0, 2, 38, 100, 440), hair.Shifted(-0.04), 0.36, 0.7);
        c.Lock("-26,30 0,24 22,4 26,-22", "-38,12 -20,-6 2,-18 26,-22", hair, 0.5);
    }, radius / 38);
}
