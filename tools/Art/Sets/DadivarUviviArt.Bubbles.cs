/*
 * Draws the gold wild and the bonus symbol with their clips, and the bonus column with its bubble,
 * corals, paths and trail. MoreClips adds the clips by symbol name, and Column registers the
 * pictures of the column. Layers and clips find each other by names such as x5 built from
 * Multipliers, so both sides must build them alike. Ways and Trail both take the multiplier's path
 * from FlightAt, which keeps the air bubbles on its track. Shapes are drawn with y down, while the
 * keys that move them count y up.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The gold wild, and the bonus column with all that moves in it. Its origin is the middle of the column.</content>
public sealed partial class DadivarUviviArt
{
    /// <summary>
    /// BubbleRest counts up from the column's middle, so -140 is inside the lowest row. MoveTime
    /// has to outlast the trail: its last bubble is born at 0.52 at the latest and has faded 0.6
    /// later, at 1.12.
    /// </summary>
    private const double RowHeight = 128, BubbleRest = -140, FlightTime = 0.5, MoveTime = 1.25;

    /// <summary>The middle of the reward's board, y up.</summary>
    private static readonly Point Reward = (-442, 226);

    /// <summary>
    /// The layers, clips and watermarks are made by walking through this list, so a new multiplier
    /// gets them from here. Bonus and BonusClips also count on 5 being in it, as the number shown
    /// at rest.
    /// </summary>
    private static (int Times, Ramp Ramp)[] Multipliers => [(2, Jade), (3, Pink), (5, Signal)];

    protected override void MoreClips(string symbol, Motions motions)
    {
        // Symbols with other names get no clips from here.
        if (symbol == "gold-wild") GoldWildClips(motions);
        if (symbol == "bonus") BonusClips(motions);
    }

    /// <summary>
    /// Fit keeps the number within 96 by 72. The watermark uses the same outline, so it matches the
    /// coloured number.
    /// </summary>
    private static Shape Times(int times) => Typeface.Plump.Write($"x{times}", 66).Fit(96, 72);

    private static void Number(Canvas c, int times, Ramp ramp) => c.Lettering(Times(times), Gloss(ramp).Flat(5), Gloss(Snow), 5);

    private static void GoldBubble(Canvas c)
    {
        c.Solid(Circle(0, 0, 60), Glass(Gold));
        c.Acts((-3, 36), [Turns(-13).Wound(1).Beating(2, 1.8), Grows(0.12)], () => c.At(0, -2, () =>
            c.Solid(Flukes + Taper("0,0 1,16 -3,34", 12, 16, 24), Metal(Orange), Curve("0,-14 0,6")), 1.15));
        c.Bubble(0, 0, 60, Gold);
    }

    private void GoldWild(Canvas c)
    {
        Aura(c, Gold, (0, -10));
        c.Layer("figure", (0, -10), () => c.At(0, -12, () =>
        {
            c.Layer("shell", default, () => GoldBubble(c));
            // The opened coin and the numbers lie hidden in the same place as the shell.
            // GoldWildClips switches between them with show keys, so these layer names must match
            // the ones used there.
            c.Layer("open", default, hidden: true, draw: () =>
            {
                c.Solid(Star(0, 0, 72, 58, 16), Metal(Gold).Flat(5));
                c.Solid(Circle(0, 0, 52), Matte(Navy.Shifted(-0.25)).Flat(4).Sunk());
            });
            foreach (var (times, ramp) in Multipliers) c.Layer($"x{times}", default, hidden: true, draw: () => Number(c, times, ramp));
        }));
        c.Burst((0, -12), Gold, 66);
        c.Layer("word", (0, 50), () => c.At(0, 52, () => c.WordBand(Style.Typeface.Write("WILD", 22, 0.4), Violet, Style)));
        Sparkles(c, "-52,-52 56,-34 40,-68");
    }

    private static void GoldWildClips(Motions motions)
    {
        // Width and height swing against each other, so the bubble seems to keep its volume. The
        // first and last keys are equal, which lets the loop run on without a jump.
        motions.Clip("stay", 0.5, loop: true).Key("stay", "shell", "scaleX", "0:1 0.25:1.07 0.5:1")
            .Key("stay", "shell", "scaleY", "0:1.05 0.25:0.96 0.5:1.05").Key("stay", "glow", "scale", "0:1 0.25:1.12 0.5:1");
        foreach (var (times, _) in Multipliers)
        {
            string number = $"x{times}", opens = "win1_" + number;
            foreach (var clip in new[] { "win", "stop" })
            {
                var own = $"{clip}_{number}";
                // The copy keeps the movement of the plain clip and swaps what is seen: no shell,
                // but the opened coin and its number, as in win_x2 or stop_x2.
                motions.Copy(own, clip).Key(own, "shell", "show", "0:0").Key(own, "open", "show", "0:1").Key(own, number, "show", "0:1");
            }
            // The coin ends turned by 45 degrees, but its 16-part star looks the same at that
            // angle, so going back to 0 afterwards shows no jump.
            motions.Key("win_" + number, "open", "turn", "0:0 0.14:-12 1.1:45")
                .Key("win_" + number, "open", "scale", "0:1 0.14:0.94 0.3:1.16 1.1:1")
                .Key("win_" + number, number, "scale", "0:1 0.14:0.8 0.3:1.36 0.42:1.24 0.6:1.32 0.8:1.24 1.04:0.97 1.2:1")
                .Key("win_" + number, number, "turn", "0:0 0.14:8 0.3:-10 0.5:7 0.7:-5 0.9:0");
            // The opening clip, win1_x2 for instance, changes shell for coin in passing: the coin
            // appears at 0.2 while the shell is still fading until 0.36, and the burst at 0.26
            // covers the change.
            motions.Clip(opens, 0.9).Key(opens, "shell", "scale", "0:1 0.12:0.86 0.34:1.6").Key(opens, "shell", "alpha", "0.2:1 0.36:0")
                .Key(opens, "open", "show", "0:0 0.2:1").Key(opens, "open", "scale", "0.2:0.5 0.42:1.2 0.7:1")
                .Key(opens, "open", "turn", "0.2:70 0.9:0").Key(opens, "glow", "scale", "0.2:1 0.36:1.6 0.9:1")
                .Key(opens, "burst-1", "show", "0:1 0.8:0").Key(opens, "burst-1", "alpha", "0:0 0.2:0 0.26:1 0.5:1 0.8:0")
                .Key(opens, "burst-1", "scale", "0.2:0.2 0.6:1.2")
                .Key(opens, number, "show", "0:0 0.22:1").Key(opens, number, "scale", "0.22:0.3 0.42:1.55 0.75:1");
        }
    }

    private static void Bonus(Canvas c)
    {
        Aura(c, Teal, default);
        c.Layer("figure", default, () =>
        {
            c.Solid(Circle(0, 0, 62), Pearl(Frost));
            c.Bubble(0, 0, 68, Frost);
            // The x5 is the one visible at rest; the variants made in BonusClips replace it.
            foreach (var (times, ramp) in Multipliers)
                c.Layer($"x{times}", default, hidden: times != 5, draw: () => Number(c, times, ramp));
        });
    }

    private static void BonusClips(Motions motions)
    {
        // The keys are set before the loop copies this clip, so that the copies have them too.
        motions.Clip("start", 0.28).Key("start", "figure", "scale", "0:0.5 0.14:1.3 0.28:1")
            .Key("start", "glow", "scale", "0:0 0.14:1.5 0.28:1");
        foreach (var (times, _) in Multipliers)
            foreach (var clip in new[] { "start", "idle" })
            {
                var own = $"{clip}_x{times}";
                // For x5 both keys hit the same layer, first 0 and then 1, so the multiplier's own
                // key must come last.
                motions.Copy(own, clip).Key(own, "x5", "show", "0:0").Key(own, $"x{times}", "show", "0:1");
            }
    }

    private void Column()
    {
        // Three rows of 128 make 384. Grown by 4 on each side the glass measures 140 by 392,
        // exactly the size of its picture.
        var glass = Box(0, 0, 132, 3 * RowHeight);
        Still("column", 140, 392, c =>
        {
            c.Fill(glass.Grow(4), Down("#2FC0D8", "#1A8CC4F0 0.17", "#0E6CB490 0.32", "#0A247090"));
            c.Fill(glass, Across("#05031A70", "#FFFFFF20 0.2", "#FFFFFF00 0.4", "#05031A00 0.8", "#05031A70"));
            // The lines at -64 and 64 part the three rows. They are written out as half of
            // RowHeight and must be changed with it.
            c.Line("M-60-64H60M-60 64H60", "#BDF3FF50", 1.5);
        });
        Still("column-frame", 230, 480, c =>
        {
            Timbers(c, glass, 16);
            c.At(0, glass.Top - 20, () => c.WordBand(Style.Typeface.Write("BONUS", 22, 0.4), Teal, Style), 0.92);
        });
        Moving("column-light", 140, 392, c =>
        {
            c.Motions.Clip("idle", 0.6, loop: true).Lively(("idle", 1));
            c.Alive(Flicker(0.5, 0.6), default, () => c.Fill(glass, Across("#D8FFF8E0", "#5FE6E020 0.3", "#5FE6E020 0.7", "#D8FFF8E0")));
        });
        Still("air", 40, 40, c => c.Bubble(0, 0, 18, Frost));
        Still("reward", 380, 100, Board);
        foreach (var (times, _) in Multipliers)
            Still($"watermark-x{times}", 120, 120, c =>
            {
                c.Bubble(0, 0, 54, Frost);
                c.Fill(Times(times).Scale(0.8), "#DFFAFFA0");
            });
        Moving("bubble", 130, 130, Bubble);
        Moving("coral", 170, 130, Bed);
        // Holds no drawing, just the paths; see Ways.
        Moving("bonus-reel", 40, 40, Ways);
        Moving("trail", 60, 60, Trail);
        Guide("guide-bubble", c => c.At(0, -22, () => BigBubble(c)));
        Guide("guide-more", c =>
        {
            c.At(0, 14, () => Lighthouse(c), 0.74);
            c.Bubble(0, -26, 58, Frost);
        });
    }

    /// <summary>
    /// The figure bobs while the reef stands still, and the reef comes last so that it stays in
    /// front.
    /// </summary>
    private void Guide(string name, Action<Canvas> above) => Moving(name, 200, 200, c =>
    {
        c.Motions.Clip("idle", 2, loop: true).Lively(("idle", 1));
        c.Alive(Bob(5, 2), default, () => c.At(0, -10, () => above(c), 0.95));
        c.At(0, 52, () => Reef(c), 0.85);
    });

    private static void Board(Canvas c)
    {
        var board = Box(0, 0, 330, 62, 12);
        c.Shadow(board, 6);
        c.Solid(board, Wood(Driftwood).Flat(4));
        c.Fill(board.Grow(-7), Down("#04102E", "#0C2C6E"));
        // The rope follows the board's outline and is laid last, over the edge of the wood.
        c.Rope(board, 5.4, Hemp);
    }

    private static void BigBubble(Canvas c)
    {
        c.Fill(Circle(0, 0, 52), Slant("#FFFFFF90", "#9AF0FF50", "#FFB8F070"));
        c.Bubble(0, 0, 53, Frost);
        c.Word(Typeface.Plump.Write("?", 52), Snow, Navy.Deep);
    }

    // At rest there is no bubble.
    private static void Bubble(Canvas c)
    {
        // The layer is hidden at rest, so a clip without a show key would play unseen; the loop at
        // the end gives one to all three clips.
        c.Layer("skin", default, hidden: true, draw: () => BigBubble(c));
        // The start ends at scale 1, where idle begins, and pop ends at alpha 0, so the clips can
        // follow one another without a jump.
        c.Motions.Clip("start", 0.5).Key("start", "skin", "scale", "0:0.1 0.36:1.1 0.5:1")
            .Clip("idle", 1.2, loop: true).Key("idle", "skin", "scaleX", "0:1 0.3:1.05 0.9:0.96 1.2:1")
            .Key("idle", "skin", "scaleY", "0:1 0.3:0.95 0.9:1.05 1.2:1")
            .Clip("pop", 0.18).Key("pop", "skin", "scale", "0:1 0.18:1.5").Key("pop", "skin", "alpha", "0:1 0.18:0");
        foreach (var clip in new[] { "start", "idle", "pop" }) c.Motions.Key(clip, "skin", "show", "0:1");
    }

    private static void Reef(Canvas c)
    {
        c.At(-48, 20, () => Coral(c, Pink), 0.72, -12);
        c.At(48, 20, () => Coral(c, Orange), 0.66, 14, flip: true);
        // Zip gives each ball its size, and the middle one, last in the list, lies over its two
        // neighbours.
        foreach (var (at, size) in Points("-22,14 22,14 0,17").Zip([14, 13, 13]))
            c.Solid(Circle(at, size), Matte(Violet)).Engrave(Ellipse(at.X, at.Y - 5, 6, 3));
    }

    private static void Bed(Canvas c)
    {
        c.Layer("reef", (0, 26), () => Reef(c));
        c.Motions.Clip("start", 0.6).Key("start", "reef", "scaleY", "0:1 0.12:0.8 0.34:1.16 0.6:1")
            .Clip("idle", 2.4, loop: true).Key("idle", "reef", "scaleY", "0:1 1.2:1.05 2.4:1");
    }

    /// <summary>No picture, only the ways of what the game hangs on "bubble" and "container". Every rise lasts one second.</summary>
    private static void Ways(Canvas c)
    {
        var motions = c.Motions;
        // The layers are empty but give the keys something to move. The sign is turned because
        // drawing counts y down: a rest of -140 becomes 140 below the middle.
        c.Layer("bubble", (0, -BubbleRest), () => { });
        c.Layer("container", default, () => { });
        motions.Clip("bonus_reel_appear", 0.5).Key("bonus_reel_appear", "bubble", "y", "0:-36 0.5:0");
        // The bubble shakes first and pops at 0.2, when it is back at x 0.
        motions.Clip("bonus_reel_nopay", 0.6).Key("bonus_reel_nopay", "bubble", "x", "0:0 0.06:4 0.12:-4 0.18:0")
            .Event("bonus_reel_nopay", "bubble_pop", 0.2);
        Rise("bonus_reel_disappear", 150);
        for (var row = 0; row < 3; row++)
        {
            string rise = $"bonus_reel_trigger{row + 1}", move = $"bonus_reel_move{row + 1}";
            // Rows count from the top, so rows 0, 1 and 2 have their middles at 128, 0 and -128.
            var y = (1 - row) * RowHeight;
            Rise(rise, y);
            // Puts the container at the height where the bubble pops, so that what it holds
            // appears there.
            motions.Key(rise, "container", "y", (0, y));
            // The curve is sampled into eleven keys. Linear easing between them is needed because
            // any other would slow the flight at each sample.
            var way = Steps(11).Select(share => (Time: share * FlightTime, At: FlightAt(row, share))).ToArray();
            // The event fires at FlightTime, when the container has reached the board; it fades
            // after that, from 0.55 to 0.8.
            motions.Clip(move, MoveTime).Event(move, "fx3", FlightTime).Key(move, "container", "ease", "linear")
                .Key(move, "container", "x", way.Select(key => (key.Time, key.At.X)))
                .Key(move, "container", "y", way.Select(key => (key.Time, key.At.Y)))
                .Key(move, "container", "scale", "0:1 0.2:1.3 0.5:0.8 0.8:0.3").Key(move, "container", "alpha", "0.55:1 0.8:0");
        }

        void Rise(string clip, double to)
        {
            // A short way gets a small sway. To the lowest row the bubble climbs 12 and sways 0.6,
            // to the middle one 140 and 7, and to the top one 268, where the limit of 9 holds.
            var sway = Math.Min(9, (to - BubbleRest) / 20);
            motions.Clip(clip, 1).Event(clip, "bubble_pop", 1).Key(clip, "bubble", "y", (0, 0), (1, to - BubbleRest))
                .Key(clip, "bubble", "x", (0, 0), (0.25, sway), (0.5, -sway), (0.75, sway), (1, 0));
        }
    }

    // The multiplier sinks into the board at its right end, so that the amount can be read.
    private static Point FlightAt(int row, double share)
    {
        Point from = (0, (1 - row) * RowHeight), over = (-60, 260), to = Reward + (160, 0);
        // Going part of the way along both legs, and then by the same share between those two
        // points, gives a quadratic Bézier curve. From the middle row at share 0.5 the points are
        // (-30, 130) and (-171, 243), and the result is (-100.5, 186.5).
        return from.Toward(over, share).Toward(over.Toward(to, share), share);
    }

    private static void Trail(Canvas c)
    {
        foreach (var (index, share) in Steps(10).Index())
        {
            var name = $"air-{index}";
            // The size is rolled once per bubble and so is the same for the three rows; the
            // offsets below are rolled for each row.
            c.Layer(name, default, hidden: true, draw: () => c.Bubble(0, 0, c.Dice.Between(10, 22), Frost));
            for (var row = 0; row < 3; row++)
            {
                var clip = $"fx_BubbleTrail_move{row + 1}";
                var at = FlightAt(row, share) + (c.Dice.Within(14), c.Dice.Within(14));
                // The extra 0.02 keeps the first bubble's show key apart from the one at time 0
                // that hides it.
                var born = share * FlightTime + 0.02;
                // The clip belongs to the row and is made with the first bubble; the other bubbles
                // add their keys to it.
                if (index == 0) c.Motions.Clip(clip, MoveTime);
                // A bubble born at 0.27 stays clear until 0.47, has faded at 0.87 and drifts up by
                // 34 in that time.
                c.Motions.Key(clip, name, "show", (0, 0), (born, 1)).Key(clip, name, "alpha", (born + 0.2, 1), (born + 0.6, 0))
                    .Key(clip, name, "x", (0, at.X)).Key(clip, name, "y", (born, at.Y), (born + 0.6, at.Y + 34));
            }
        }
    }
}
