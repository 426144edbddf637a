/*
 * Draws the whole art set of one slot world: symbols, backgrounds, reels, frame, popups,
 * transition and lobby tile. Draw hands each piece to the base class with a name and a callback
 * that paints it on a canvas. The Ranks table drives the low symbols: its names are the symbol
 * names, the keys into Ornaments and what MoreClips looks up to name their clips, so the three
 * must agree. Brushed turns a rank's strokes into a letter, and JackpotShow makes the popup and
 * the plate of one jackpot together. The static ramps and shapes are shared and only read.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The jade palace over its pond: cool stone, dark lacquer and mist. Gold is kept for the jackpots.</summary>
public sealed partial class JadeArt() : SlotWorld("Jade")
{
    private static readonly Ramp Nephrite = new("#DDFFEC", "#52CF9C", "#12805E", "#03302A");
    private static readonly Ramp Celadon = new("#F4FFF8", "#ADE8D0", "#4E9E8A", "#0C3A36");
    private static readonly Ramp Lacquer = new("#C0606A", "#6A1626", "#3A0A1A", "#16030C");
    private static readonly Ramp Pine = new("#5FB8A0", "#16604E", "#0A382F", "#021613");
    private static readonly Ramp Blossom = new("#FFFFFF", "#FFB8D6", "#E8609E", "#6A1240");

    /// <summary>The ranks as a brush writes them: each stroke with its widths.</summary>
    private static readonly (string Name, string Rank, Ramp Stone, (string Line, double[] Widths)[] Strokes)[] Ranks =
    [
        ("nine", "9", Teal, [("24,-40 2,-50 -24,-38 -29,-14 -10,1 22,-8", [12, 17, 22, 18, 9]),
            ("14,-46 28,-24 25,14 4,42 -32,48", [14, 24, 23, 17, 3])]),
        ("ten", "10", Orange, [("-60,-28 -48,-36 -38,-49", [4, 13, 15]), ("-37,-46 -38,0 -38,48", [21, 20, 18, 11]),
            ("20,-48 -2,-30 -6,10 14,45", [9, 18, 20, 12]), ("16,-48 40,-34 45,8 34,36 14,45", [10, 18, 21, 17, 10])]),
        ("jack", "J", Moss, [("-26,-42 4,-44 36,-49", [12, 19, 17, 4]), ("9,-42 11,0 5,34 -16,47 -40,26", [22, 24, 22, 16, 2])]),
        ("queen", "Q", Pink, [("0,-48 -30,-34 -40,0 -28,30 -2,39", [9, 20, 24, 20, 11]),
            ("-4,-48 24,-36 35,-4 24,26 -4,39", [10, 18, 22, 18, 11]), ("-8,12 10,32 30,47 56,46", [5, 16, 20, 2])]),
        ("king", "K", Sky, [("-32,-46 -30,0 -33,50", [24, 22, 20, 10]), ("34,-45 10,-20 -24,6", [21, 17, 9]),
            ("-14,-6 8,22 28,41 54,46", [11, 20, 23, 2])]),
        ("ace", "A", Crimson, [("-2,-45 -18,0 -34,32 -54,50", [20, 20, 17, 2]), ("0,-46 14,-4 30,34 52,48", [20, 23, 24, 3]),
            ("-46,18 -6,15 34,8", [9, 16, 8])]),
    ];

    /// <summary>
    /// Each key must be a Name from Ranks, because Draw looks it up while painting the symbol and a
    /// missing key throws. The drawings are made around the origin; Brushed moves them beside the
    /// letter.
    /// </summary>
    private static readonly Dictionary<string, Action<Canvas>> Ornaments = new()
    {
        ["nine"] = c => c.At(0, 6, () => Lotus(c, Blossom), 0.5),
        ["ten"] = Pendant,
        ["jack"] = Bamboo,
        ["queen"] = c => Plum(c, default, 21),
        ["king"] = Knot,
        ["ace"] = c => c.At(0, 2, () => Wisp(c, Snow), 0.42),
    };

    protected override ReelWindow Window => new(732, 372, Columns: 6, Above: -2);

    /// <summary>
    /// The taller box and the wider one join to a 148 by 142 plate whose corners step inwards.
    /// </summary>
    private static readonly Shape Board = Box(0, 0, 112, 142, 36) + Box(0, 0, 148, 106, 36);

    protected override WorldStyle Style { get; } = new()
    {
        Trim = Gloss(Nephrite),
        Plate = Board,
        Pattern = Patterns.Curls,
        OnRing = (c, outline) => c.Line(outline.Grow(-5.4), Celadon.Tint.Alpha(0.8), 1.2),
        Typeface = Typeface.Poster,
        Band = Band.Scroll,
        RimLight = "#C8FFE6",
        Manner = new("", ("scale", "0:1 0.1:0.93 0.58:0.96 0.68:1.16 0.8:1.06 0.94:1.08 1.15:1"),
            ("turn", "0:0 0.1:-3 0.58:2 0.68:-3 0.9:0")),
    };

    protected override void Draw()
    {
        // The strokes become shapes only when the callback runs. Each turn of the loop has its own
        // variables, so a callback keeps its own rank.
        foreach (var (name, rank, stone, strokes) in Ranks)
            Symbol(name, c => Brushed(c, [.. strokes.Select(one => Taper(one.Line, one.Widths))], stone, rank, Ornaments[name]));
        High("fan", Pink.Shifted(-0.12), Fan, whole: true);
        High("teapot", Orange.Shifted(-0.1), Teapot, whole: true);
        High("carp", Navy, Carp, whole: true);
        High("crane", Teal.Shifted(-0.12), Crane, whole: true);
        High("lion", Lacquer, Lion, whole: true, top: true);
        Special("wild", "WILD", Violet, Seal);
        Special("scatter", "SCATTER", Sky, Lantern);
        Symbol("jackpot", Jackpot);
        Symbol("mist", c => c.Layer("figure", default, () => Wisp(c, Lacquer.Shifted(0.1))));

        Background("background", Dusk, Palace);
        Background("background-free", LanternNight, Palace);
        Reels("reels", Pine, Patterns.Lattice);
        Reels("reels-free", Navy, Patterns.Lattice);
        Shade(Dusk.Top);
        Frame(Hall);
        // Takes its height from Window, so the strip keeps to the reels when the window changes.
        Still("jackpot-reel", 120, Window.Height, JackpotReel);
        Moving("expect", 150, 150, Expect);
        Moving("target", 220, 170, Target);
        // TilePond paints only water, lily pads and blossoms; the carp is handed over as a drawing
        // of its own, turned by -38.
        Tile("jade", "비취 연못", Dusk, TilePond, c => c.At(0, 0, () => Carp(c), 1.04, -38));

        FreeSpinPopups(new(Pine.Shifted(0.3), Navy, c => c.At(0, 8, () => Lantern(c)), c => c.At(0, 20, () => Lotus(c, Blossom), 1.25)));
        JackpotShow("GRAND", Ruby, c => c.Inside(Box(0, -20, 200, 160), () => c.InTheAct(() => Lion(c))));
        JackpotShow("MAJOR", Sky, CraneInFlight);
        JackpotShow("MINOR", Violet, Carp);
        JackpotShow("MINI", Jade, c => c.At(0, 10, () => Pearl(c)));
        Transition("transition", 2.6, c =>
        {
            c.Doors(() => CloudBank(c));
            c.Emblem(Teal, () =>
            {
                c.Fill(Circle(0, 0, 70), Radial((-16, -20), 100, "#FFFFFF", "#FFF6C8", "#F0D884"));
                CraneInFlight(c);
            }, 3.1);
            c.Swarm(16, -30, 200, _ => Plum(c, default, 17));
        });
    }

    // A line that is still running beats in its symbols; the low ones have all such clips under names of their own.
    protected override void MoreClips(string symbol, Motions motions)
    {
        if (symbol is "mist" or "scatter") return;
        // Gives "_9" for "nine" and an empty string for a symbol outside Ranks. So "nine" gets
        // stop_win_9 and win_9, while "lion" gets a plain stop_win and no copy of win.
        var rank = Ranks.Where(low => low.Name == symbol).Select(low => "_" + low.Rank).FirstOrDefault("");
        motions.Clip("stop_win" + rank, 0.5).Key("stop_win" + rank, "symbol", "scale", "0:1 0.12:1.1 0.28:0.98 0.5:1");
        if (rank != "") motions.Copy("win" + rank, "win");
        if (symbol == "jackpot") motions.Copy("win3", "win").Key("win3", "symbol", "scale", "0:1 0.16:1.2 0.5:1.1 0.8:1.18 1.2:1");
    }

    // A rank wins by being written anew, stroke by stroke, in ink of light.
    private void Brushed(Canvas c, Shape[] strokes, Ramp stone, string rank, Action<Canvas> ornament)
    {
        // The light strokes below repeat this scale and move, in this order. Change both together,
        // or the ink slides off the letter.
        var letter = Union(strokes).Scale(1.04).Move(-3, -2);
        c.Perform("letter", Style.Manner);
        c.Layer("letter", (0, 46), () =>
        {
            c.Shadow(letter.Grow(5), 8);
            c.Lettering(letter, Gloss(stone) with { Depth = 0.8 }, Gloss(Celadon), 4.2);
            foreach (var (index, stroke) in strokes.Index())
            {
                // The strokes share the time from 0.1 to 0.58 equally and follow one another
                // without a gap. Three strokes run 0.1 to 0.26, 0.26 to 0.42 and 0.42 to 0.58;
                // after that the scale in Style.Manner swells to 1.16, so the two timings belong
                // together.
                double from = 0.1 + 0.48 * index / strokes.Length, to = 0.1 + 0.48 * (index + 1) / strokes.Length;
                var ink = stroke.Scale(1.04).Move(-3, -2);
                // Strokes begin above or at the left.
                var start = ink.Along(60).Select(on => on.At).MinBy(at => at.Y + 0.4 * at.X);
                // The stroke grows out of the start point, which has the lowest Y + 0.4 * X. For
                // the bar of the "A", the left end (-46,18) scores -0.4 and the right end (34,8)
                // scores 21.6, so the left wins although the right is higher. A stroke stays
                // hidden until its turn, and alpha reaches 0 at 0.92, before it is switched off at
                // 1.05.
                c.Plays(start,
                [
                    ("show", $"0:0 {Number(from, 2)}:1 1.05:0"), ("scale", $"0:0.1 {Number(from, 2)}:0.1 {Number(to, 2)}:1"),
                    ("alpha", "0:1 0.66:1 0.92:0"),
                ], () => c.Fill(ink.Grow(-1), Down(Colour.White, stone.Tint)));
            }
        });
        // The ornament goes where the letter leaves room. Q, K and A end in a tail at the lower
        // right, so theirs sits higher; 9 and J sweep to the left and take the default corner.
        Point place = rank switch { "Q" => (44, -36), "K" => (46, -2), "A" => (42, -26), "10" => (52, 34), _ => (42, 32) };
        c.Layer("ornament", place, () => c.Apart(() => c.At(place, () => c.Lifted(() => ornament(c), 3.5))));
    }

    private void Jackpot(Canvas c)
    {
        Aura(c, Gold, (0, -6));
        c.Layer("figure", (0, 30), () => c.Lifted(() => c.At(0, -6, () => Pearl(c))));
        // The band borrows the world's style but swaps the trim for gold; the with expression
        // makes a copy, so Style itself stays as it is.
        c.Layer("word", (0, 50), () =>
            c.At(0, 52, () => c.WordBand(Style.Typeface.Write("JACKPOT", 22, 0.4), Crimson, Style with { Trim = Metal(Gold) })));
        Sparkles(c, "-50,-48 54,-30 20,-66");
    }

    private void JackpotShow(string word, Ramp colour, Action<Canvas> crest)
    {
        JackpotPopup(word, new(Pine.Shifted(0.3), colour, crest, c => c.At(0, 14, () => Lotus(c, Gold), 1.2)));
        Still("plate-" + word.ToLowerInvariant(), 190, 76, c =>
        {
            var board = Box(0, 0, 170, 38, 10) + Box(0, 0, 154, 54, 10);
            c.Shadow(board, 5, 0.7);
            // The darkening covers x from -14 to 86. The word is fitted to 58 wide around -43 and
            // so ends at -14, where the dark part begins; move the two together.
            c.Solid(board, Gloss(colour.Shifted(-0.3)).Flat(8) with { Shine = 0 })
                .Inside(() => c.Fill(Box(36, 0, 100, 60), Across(colour.Ink.Alpha(0), colour.Ink.Alpha(0.7), colour.Ink.Alpha(0.7))));
            c.Ring(board, Metal(Gold), 4);
            c.Word(Style.Typeface.Write(word, 17).Scale(0.8, 1).Fit(58, 20).Move(-43, 0), Snow, colour.Ink);
        });
    }
}
