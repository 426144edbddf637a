/*
 * Puts together the symbols, scenes and popups of a slot world. Draw registers each picture under
 * a name with the method that paints it; the ranks come from one table and pass through Crystal,
 * and the beasts pass through Beast. MoreClips then adds motions, which find their targets by
 * layer name, so the names used in Wild and those in the clips have to stay the same. Style and
 * Window hold what the pictures have in common.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The winter court: beasts in pointed arches of silver, ranks of grown ice, and snow on everything.</summary>
public sealed partial class VaredudArt() : SlotWorld("Varedud")
{
    private static readonly Ramp Silver = new("#FFFFFF", "#CFDDF6", "#6C82B8", "#18224E");
    private static readonly Ramp Glacier = new("#C8F0FF", "#3A7ED8", "#1A3C94", "#08123A");
    private static readonly Ramp Spruce = new("#9CE8C0", "#1C9A6A", "#0A5444", "#03221E");

    /// <summary>The ranks as ice grows them: a crystal along each side of a line.</summary>
    private static readonly (string Name, Ramp Ice, string Lines, Point Place, Action<Canvas> Ornament)[] Ranks =
    [
        ("nine", Teal, "28,-8 -2,6 -30,-8 -30,-32 -2,-46 28,-32 28,28 -2,44 -28,32", (52, 30), Bell),
        ("ten", Orange, "-62,-28 -42,-44 -42,46 | 20,-45 -6,-28 -6,28 20,45 46,28 46,-28 20,-45", (58, 36), Bauble),
        ("jack", Moss, "-14,-43 36,-43 | 14,-43 14,26 -10,45 -36,28 -36,14", (48, 26), Mitten),
        ("queen", Pink, "-4,-46 -38,-26 -38,20 -4,41 30,20 30,-26 -4,-46 | 4,14 44,48", (52, -22), Skate),
        ("king", Sky, "-32,-46 -32,46 | 30,-44 -26,6 | -8,-6 36,45", (50, 0), c => Flake(c, 25, Snow)),
        ("ace", Crimson, "-44,46 -4,-44 36,46 | -28,18 20,18", (44, -18), Holly),
    ];

    /// <summary>
    /// Only the right half is given and then mirrored: 77 to each side makes 154 wide, from -71 to
    /// 63.
    /// </summary>
    private static readonly Shape Arch = Mirrored("0,-71! 30,-62 62,-48 77,-18 77,63! 0,63");

    protected override ReelWindow Window => new(662, 440, Rows: 4, Above: 30);

    protected override WorldStyle Style { get; } = new()
    {
        Trim = Metal(Silver),
        Plate = Arch,
        Pattern = Flurry,
        OnRing = (c, outline) => c.Both(() => c.Gem(Regular(outline.Right - 1, outline.Bottom - 2, 7.5, 4), Frost)),
        Typeface = Typeface.Slab,
        Band = Band.Ribbon,
        RimLight = "#C4ECFF",
        Manner = Manners.Crack,
    };

    protected override void Draw()
    {
        // The loop's variables are new in each round, so a drawing that runs later still sees the
        // values of its own rank.
        foreach (var (name, ice, lines, place, ornament) in Ranks) Symbol(name, c => Crystal(c, lines, ice, place, ornament));
        Beast("elk", Spruce, Elk);
        Beast("wolf", Pink.Shifted(-0.16), Wolf, whole: true);
        Beast("puma", Glacier, Puma);
        Beast("eagle", Fire.Shifted(-0.06), Eagle, whole: true);
        Beast("buffalo", Crimson, Buffalo, whole: true, top: true);
        Symbol("wild", Wild);
        Special("scatter", "SCATTER", Sky, SnowGlobe, Shape.Empty);
        // The stone is 136 wide before its ring, so at 0.9 it takes about 122 of the 150.
        Still("multi-2", 150, 110, c => c.At(0, 0, () => Multiplier(c, 2), 0.9));
        Still("multi-3", 150, 110, c => c.At(0, 0, () => Multiplier(c, 3), 0.9));
        Moving("guide-multi", 250, 190, c =>
        {
            c.Motions.Clip("idle", 1.4);
            c.Finest = 0.7;
            // The queen is cut off at y = 51. The two stones are drawn afterwards and reach up to
            // about 32, so they hide the cut.
            c.Inside(Box(0, -22, 200, 146), () => Queen(c));
            // At 0.84 a stone is about 57 to each side, so at -58 and 58 the two stand side by
            // side without overlapping, before their rings are counted.
            foreach (var (x, times) in new[] { (-58, 2), (58, 3) }) c.At(x, 56, () => Multiplier(c, times), 0.84);
        });

        Background("background", BlueHour, Court);
        Background("background-free", NorthernLights, Court);
        Reels("reels", Glacier, Flurry);
        Reels("reels-free", Violet, Flurry);
        Shade(BlueHour.Top);
        Frame(IceGate);
        // Shares the window's height but is 400 wider, 1062 in all, so the herd has room beyond
        // the reels.
        Moving("stampede", Window.Width + 400, Window.Height, Stampede);

        FreeSpinPopups(new(Glacier.Shifted(0.2), Violet, Crest, c => c.At(0, 6, () => Sleigh(c), 0.9)), c =>
        {
            c.Finest = 1.4;
            foreach (var (x, times) in new[] { (-180, 2), (180, 3) })
            {
                // Queen and stone shrink by different scales, yet the cut still falls behind the
                // stone: it lies near 21, and the stone begins near 10.
                c.At(x, -14, () => c.Inside(Box(0, -22, 200, 146), () => Queen(c)), 0.68);
                c.At(x, 32, () => Multiplier(c, times), 0.8);
            }
        });
        Tile("rada_vi_dida", "겨울 왕궁", BlueHour, Snowfall, Buffalo);
        Transition("transition", 2.4, Thaw, covered: 0);
    }

    protected override void MoreClips(string symbol, Motions motions)
    {
        // Its win is as long as the herd's run, so it charges twice.
        if (symbol == "buffalo") motions.Again("win", StampedeTime / 2);
        // From here on only the wild is served, with three clips for each multiplier: the reveal,
        // a looping pose and a second win.
        if (symbol != "wild") return;
        foreach (var times in new[] { 2, 3 })
        {
            string reveal = $"win1_x{times}", pose = $"win_x{times}_stop", win = $"win2_x{times}";
            // The number swells up from below and settles at 0.36, while the burst opens behind it
            // from 0.3. The burst's peak grows with the multiplier, 1.8 for two and 2.1 for three.
            // Scales end at 1, where the pose begins.
            motions.Clip(reveal, 0.9).Key(reveal, "symbol", "scale", "0:1 0.26:1.22 0.36:0.96 0.55:1.05 0.9:1")
                .Key(reveal, "multi", "scale", "0:0 0.2:2.3 0.36:0.9 0.52:1.12 0.7:1").Key(reveal, "multi", "y", "0:50 0.2:60 0.36:0")
                .Key(reveal, "burst", "show", "0:0 0.3:1").Key(reveal, "burst", "scale", $"0.3:0.6 0.55:{1.2 + 0.3 * times:0.0} 0.9:1")
                .Key(reveal, "burst", "turn", "0.3:0 0.9:60");
            // The burst is a flake with six equal arms, so a turn of 60 looks like no turn at all.
            // That lets the pose follow the reveal and loop without a jump, and the linear ease
            // keeps the speed even across the seam.
            motions.Clip(pose, 1, loop: true).Key(pose, "multi", "scale", "0:1 0.5:1.08 1:1").Key(pose, "glow", "scale", "0:1 0.5:1.2 1:1")
                .Key(pose, "burst", "show", "0:1").Key(pose, "burst", "ease", "linear").Key(pose, "burst", "turn", "0:0 1:60")
                .Key(pose, "burst", "scale", "0:1 0.5:1.1 1:1");
            // Starts from a copy of the plain win, so the figure moves as it does there, and only
            // the number's beat is added.
            motions.Copy(win, "win").Key(win, "multi", "scale", "0:1 0.16:1.3 0.4:1.1 0.7:1.25 1.2:1");
        }
    }

    // Symbols are shown at three quarters of their size, so coarser modelling isn't seen.
    private void Beast(string name, Ramp field, Action<Canvas> draw, bool whole = false, bool top = false) => High(name, field, c =>
    {
        c.Finest = 0.4;
        draw(c);
    }, whole, top: top);

    private static void Crest(Canvas c)
    {
        c.Finest = 1;
        c.At(0, -4, () => Queen(c));
    }

    /// <summary>
    /// Builds a rank symbol in three parts: the letter with its cap of snow, the splinters that fly
    /// when it breaks, and the ornament in a layer of its own on top.
    /// </summary>
    private void Crystal(Canvas c, string lines, Ramp ice, Point place, Action<Canvas> ornament)
    {
        // A bar parts the strokes, and each point is paired with the next, so nine points give
        // eight crystals. A stroke needs two points at least, since one alone gives none.
        var letter = Union(lines.Split('|').Select(Points).SelectMany(line => line.Zip(line.Skip(1), (from, to) => Shard(from, to, 23))));
        c.Layer("letter", (0, 46), () =>
        {
            c.Shadow(letter.Grow(4), 8);
            c.Lettering(letter, Gloss(ice).Cut() with { Shine = 0.3 }, Gloss(Snow), 3.2);
            // The cracks are cut to the letter and are gone by 0.34, soon after the splinters show
            // at 0.29.
            c.Flash("cracks", default, "0:0 0.04:1 0.28:1 0.34:0", "0:1", () => c.Inside(letter, () =>
                c.Line(All(c.Dice.Scatter(letter, 18).Select(at => Crack(c, at))), Colour.White, 1.7)));
            c.Perform("letter", Style.Manner);
            // Only what lies between -83 and -37 can carry snow. Taking away the same letter moved
            // 8 down leaves a strip along the upward edges, which is then thickened and raised a
            // little.
            var top = letter.Grow(2) & Box(0, -60, 200, 46);
            // The snow is thrown up and fades by 0.5. It drops back to its place between 0.9 and
            // 0.91, while alpha is still 0, and so is not seen to jump before it fades in again.
            c.Plays((0, -50), [("y", "0:0 0.24:0 0.5:-86 0.9:-86 0.91:0"), ("alpha", "0:1 0.34:1 0.5:0 0.92:0 1.15:1")], () =>
                c.Solid((top - letter.Grow(2).Move(0, 8)).Grow(2.4).Move(0, -2), Matte(Snow).Edged(0.6)));
        });
        c.Flash("splinters", default, "0:0 0.26:0 0.29:1 0.5:1 0.72:0", "0:0.4 0.26:0.4 0.72:1.2", () =>
        {
            foreach (var index in Enumerable.Range(0, 9))
            {
                // Nine steps of 40 go once round, and a small throw breaks the evenness. Splinters
                // run from 56 out to 76 or 66 by turns, plus their tips.
                var way = Point.Polar(index * 40 + c.Dice.Within(12));
                c.Solid(Shard(way * 56, way * (index % 2 == 0 ? 76 : 66), 11), Gloss(ice.Shifted(0.16)).Cut());
            }
        });
        c.Layer("ornament", place, () => c.Apart(() => c.At(place, () => c.Lifted(() => ornament(c), 3.5))));
    }

    /// <summary>
    /// Four knots 10 apart run from 15 above the point to 15 below it, each thrown sideways.
    /// </summary>
    private static Shape Crack(Canvas c, Point at) =>
        Curve(Enumerable.Range(0, 4).Select(knot => at + (c.Dice.Within(16), knot * 10 - 15)));

    /// <summary>A crystal between two points, with a tip beyond each.</summary>
    private static Shape Shard(Point from, Point to, double width)
    {
        // Each tip stands half the width beyond its point: from (0,0) to (0,40) with a width of
        // 23, they lie at -11.5 and 51.5. The points must differ, or there is no direction to
        // follow.
        Point along = (to - from).Unit * (width * 0.5), side = along.Across;
        return Polygon([from - along, from + side, to + side, to + along, to - side, from - side]);
    }

    // The game hangs the multiplier on the layer "multi", over the word.
    private void Wild(Canvas c)
    {
        c.Finest = 0.4;
        Aura(c, Violet, (0, -8));
        // Starts hidden; the reveal and the pose show it through their "show" track.
        c.Layer("burst", default, hidden: true, draw: () =>
        {
            c.Halo(0, 0, 92, Frost.Mid);
            c.Fill(FlakeShape(90), Colour.White);
        });
        c.Layer("frame", default, () => c.Apart(() => c.Plate(Circle(0, -6, 62), Violet, Style)));
        c.Layer("figure", (0, 50), () => c.Inside(Box(0, -22, 200, 146), () => Queen(c)));
        c.Layer("word", (0, 50), () => c.At(0, 52, () => c.WordBand(Style.Typeface.Write("WILD", 22, 0.4), Violet, Style)));
        // Draws nothing, but the layer has to be there for the clips that move "multi".
        c.Layer("multi", (0, 53), () => { });
    }

    private static void Multiplier(Canvas c, int times)
    {
        // Two gets the blue stone and any other number the red one.
        var jewel = times == 2 ? Sky.Shifted(-0.12) : Ruby.Shifted(-0.08);
        var stone = Polygon("-44,-28 44,-28 68,2 44,30 -44,30 -68,2");
        c.Glow(stone, jewel.Tint, 3);
        c.Solid(stone, Gloss(jewel).Cut(10));
        c.Ring(stone, Metal(Silver), 4);
        var word = Typeface.Slab.Write("X", 30).Move(-27, 4) + Typeface.Slab.Write($"{times}", 62).Move(21, -3);
        c.Word(word, Gold, jewel.Ink);
    }

    /// <summary>
    /// Size and turn are thrown once for a flake and shared by its three strokes, which cross at
    /// its centre 60 apart and so make six even arms. The colour's alpha is raised 1.8 times, 0.3
    /// to 0.54, since the strokes are thin.
    /// </summary>
    private static void Flurry(Canvas c, Shape area, Colour colour) => c.Line(
        All(c.Dice.Scatter(area, 34).Select(at => (At: at, Size: c.Dice.Between(3, 8), Turn: c.Dice.Within(30))).SelectMany(flake =>
            Enumerable.Range(0, 3).Select(arm => Point.Polar(flake.Turn + 60 * arm, flake.Size))
                .Select(reach => Segment(flake.At - reach, flake.At + reach)))),
        colour.Alpha(1.8 * colour.A), 1.2);
}
