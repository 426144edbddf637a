/*
 * Draws the artwork of one slot game as vector shapes. Draw is the hub: it passes names and
 * drawing callbacks to helpers such as Low, High and Symbol, and those callbacks lead to small
 * static methods that paint round the origin. Jewel and Idol are building blocks used alone, in
 * rows, or together in Wild. The ramps, the Jewels table and Style are shared inputs, so changing
 * one alters many pictures. Order matters inside each method, because later shapes cover earlier
 * ones.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The sunken jungle: beasts on stepped plates of mossy stone, carved ranks, and an idol that holds a jewel in its jaws.</summary>
public sealed partial class ZararArt() : SlotWorld("Zarar")
{
    private static readonly Ramp Ruin = new("#EEF0CC", "#A2AC84", "#566450", "#16241C");
    private static readonly Ramp Green = new("#C8F890", "#3CB448", "#12663A", "#04281A");
    private static readonly Ramp Lagoon = new("#9CE8C8", "#1A7A5C", "#0A4034", "#031A16");
    private static readonly Ramp Citrine = new("#FFFCD0", "#FFE23A", "#E8A408", "#5A3400");

    /// <summary>
    /// Order counts here: the guide and the free-spin popups call Skip(1) to leave out the wild, so
    /// it must stay first. Its Times of 1 makes Jewel print no number.
    /// </summary>
    private static readonly (string Name, Ramp Stone, int Times)[] Jewels =
    [
        ("wild", Sky, 1), ("jewel/green", Jade, 2), ("jewel/yellow", Citrine, 3), ("jewel/purple", Violet, 4), ("jewel/red", Crimson, 5),
    ];

    protected override WorldStyle Style { get; } = new()
    {
        Trim = Stone(Ruin),
        Plate = Plates.Stepped,
        Pattern = Patterns.Zigzag,
        OnRing = (c, outline) => c.Both(() => Leaves(c, (outline.Right - 12, outline.Bottom - 8), -60, 26)),
        Typeface = Typeface.Slab,
        LetterBorder = Stone(Ruin),
        Manner = Manners.Stamp,
        Band = Band.Tablet,
        RimLight = "#E0FFB0",
    };

    protected override void Draw()
    {
        Low("nine", "9", Sky, Berries);
        Low("ten", "10", Violet, c => c.Feather((-12, 20), (14, -24), 17, Teal, Crimson, 4));
        Low("jack", "J", Citrine, c => c.Gem(Regular(0, 0, 18, 6), Jade, Metal(Gold)));
        Low("queen", "Q", Pink, c => c.Flower(0, 0, 23, Snow, Pink, pointed: true));
        Low("king", "K", Orange, Fang);
        Low("ace", "A", Crimson, c => Leaves(c, (-8, 14), -50, 40));
        High("frog", Violet, Frog, whole: true);
        High("serpent", Fire, Serpent, whole: true);
        High("parrot", Sky, Parrot);
        High("mask", Crimson, Mask, whole: true);
        High("jaguar", Teal.Shifted(-0.2), Jaguar, top: true);
        Special("scatter", "SCATTER", Sky, Shrine);
        Moving("scatter-light", 220, 220, c =>
        {
            // The turn runs from 0 to 40 over the clip's full length of 2, so the loop joins
            // smoothly only while the rays look the same after a turn of 40.
            c.Motions.Clip("idle", 2, loop: true).Key("idle", "rays", "ease", "linear").Key("idle", "rays", "turn", "0:0 2:40");
            c.Halo(0, -6, 104, Sky.Mid);
            c.Layer("rays", (0, -6), () => c.Rays(0, -6, 102, Sky.Tint));
        });
        // Each entry yields two pictures, for example "jewel/green" with the idol round it and
        // "jewel/green-still" with the bare stone.
        foreach (var (name, stone, times) in Jewels)
        {
            Symbol(name, c => Wild(c, stone, times));
            Still(name + "-still", 110, 110, c => Jewel(c, stone, times));
        }
        Still("idol", 200, 190, c =>
        {
            c.Finest = 0.9;
            Idol(c);
            WildBand(c);
        });
        Moving("guide-jewels", 250, 190, c =>
        {
            c.Motions.Clip("idle", 1.4);
            // Index() counts after Skip(1), so it starts at 0 and fills a grid of two columns.
            // Index 3 gives x = 1 * 104 - 52 = 52 and, by integer division, y = 1 * 88 - 44 = 44.
            foreach (var (index, (_, stone, times)) in Jewels.Skip(1).Index())
                c.At(index % 2 * 104 - 52, index / 2 * 88 - 44, () => Jewel(c, stone, times));
        });

        Background("background", Morning, Jungle);
        Background("background-free", Torchlight, Jungle);
        Reels("reels", Lagoon, Patterns.Bricks);
        Reels("reels-free", Navy.Shifted(-0.15), Patterns.Bricks);
        Shade(Morning.Top);
        Frame(Wall);
        FreeSpinPopups(new(Lagoon.Shifted(0.08), Jade.Shifted(-0.2), Coarse(Mask, 1), Coarse(Frog, 0.85)), c =>
        {
            // Zip stops at the shorter list, so a fifth numbered jewel would need a fifth point
            // here or it would silently be left out.
            foreach (var (at, (_, stone, times)) in Points("-210,-38 -146,22 146,22 210,-38").Zip(Jewels.Skip(1)))
                c.At(at, () => Jewel(c, stone, times), 0.9);
        });
        Tile("zedoz", "재규어 사원", Morning, Undergrowth, c =>
            c.At(5, 11, () => c.InTheAct(() => Jaguar(c)), 0.92));
        Transition("transition", 1.5, Door, covered: 0);
    }

    /// <summary>
    /// Wraps a drawing in a new callback that sets Finest before it draws, then scales the result
    /// about the origin. Nothing is painted until the returned callback runs.
    /// </summary>
    private static Action<Canvas> Coarse(Action<Canvas> draw, double scale) => c =>
    {
        c.Finest = 1.2;
        c.At(0, 0, () => draw(c), scale);
    };

    private void Wild(Canvas c, Ramp stone, int times)
    {
        c.Finest = 0.9;
        Aura(c, stone, (0, -8));
        c.Layer("frame", default, () => c.Apart(() => Idol(c)));
        // The jewel has two faces: the front carries its number, while the back is a darker stone
        // drawn with times 1, so no mirrored or repeated number appears.
        c.Layer("figure", (0, 4), () => c.Apart(() => c.TurnsRound((0, 4), () => c.At(0, 4, () => Jewel(c, stone, times)),
            () => c.At(0, 4, () => Jewel(c, stone.Shifted(-0.1), 1)))));
        c.Burst((0, 4), stone);
        c.Layer("word", (0, 50), () => WildBand(c));
    }

    private void WildBand(Canvas c) => c.At(0, 56, () => c.WordBand(Style.Typeface.Write("WILD", 22, 0.4), Violet, Style));

    /// <summary>A golden idol whose open jaws take up most of its face.</summary>
    private static void Idol(Canvas c)
    {
        // Leaves and ears come before the head so that the gold covers their roots. For x = 62 the
        // leaf runs from (31, -40) to (71.3, -65.4), for x = 24 from (12, -40) to (27.6, -76.8),
        // so the inner ones stand higher.
        c.Both(() =>
        {
            c.Acts((20, -40), [Turns(16).Beating(3, 0.4), Grows(0.14)], () =>
            {
                foreach (var x in new[] { 62, 44, 24 }) c.Solid(Leaf((x * 0.5, -40), (x * 1.15, -84 + x * 0.3), 18), Gloss(Green));
            });
            c.Solid(Circle(64, 2, 13), Metal(Gold));
            c.Bead((64, 2), 6.5, Teal);
        });
        c.Solid(Mirrored("0,-76! 16,-76! 18,-66! 52,-66! 60,-30 58,30 44,52 0,54"), Metal(Gold).Flat(10));
        c.Both(() =>
        {
            c.Fill(Polygon("10,-52 46,-58 44,-42 14,-39"), Gold.Ink);
            c.Bead((29, -48), 5.5, Teal);
            c.Appears((29, -48), [Unfolds(0.2).Beating(3, 0.15)], () => c.Spark(29, -48, 17, Citrine.Tint));
        });
        // The mouth measures 96 by 78 to leave a dark margin round the jewel, which is 82 by 68
        // and which Wild places at almost the same centre.
        c.Solid(Box(0, 5, 96, 78, 22), Matte(Coal).Sunk());
        c.Both(() => c.Acts((36, -34), [Stretches(0.5).Beating(3, 0.9)], () =>
            c.Solid(Polygon("28,-35 44,-33 38,-14"), Gloss(Ivory).Edged(0.6))));
    }

    private static void Jewel(Canvas c, Ramp stone, int times)
    {
        var cut = Polygon("-24,-34 24,-34 41,-13 41,13 24,34 -24,34 -41,13 -41,-13");
        c.Glow(cut, stone.Mid, 4);
        c.Gem(cut, stone);
        // Only numbers above 1 are written: a small X to the left and a larger figure to the
        // right, both in one shape so that they share fill and outline.
        if (times > 1) c.Word(Typeface.Slab.Write("X", 20).Move(-18, 5) + Typeface.Slab.Write($"{times}", 44).Move(13, 0), Snow, stone.Ink);
    }

    private static void Leaves(Canvas c, Point root, double direction, double length)
    {
        // The straight leaf comes last and lies on top. With length 40 the side leaves reach 32
        // and the middle one 40, while the third argument stays 17.6 for all three.
        foreach (var turn in new[] { -42, 42, 0 })
            c.Foliage(root, root + Point.Polar(direction + turn, turn == 0 ? length : length * 0.8), length * 0.44, Green);
    }

    private static void Berries(Canvas c)
    {
        c.Foliage((0, -2), (18, -22), 15, Green);
        foreach (var at in Points("-8,0 7,3 -2,13")) c.Bead(at, 8.5, Crimson);
    }

    private static void Fang(Canvas c)
    {
        // The root of the fang ends under the gold cap, which is therefore painted after it.
        c.Solid(Taper("4,-14 5,4 -8,24", 16, 13, 0), Gloss(Ivory));
        c.Solid(Box(4, -15, 21, 10, 3), Metal(Gold));
        c.Bead((4, -15), 3.6, Teal);
    }
}
