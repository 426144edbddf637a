/*
 * Draws the god as a symbol of one cell, as a figure filling a tall niche and as he passes by, and
 * sets up the clips that move these drawings. GodsHead serves all three at different scales, and
 * God adds body and limbs for the niche. Names tie drawing and motion together: a layer called x2
 * or flash is moved by keys that give the same name, so both sides must change together. Charges
 * supplies the names and colours from which layers, clips and signs are made. Effects registers
 * separate moving pictures, with Storm, Discharge and Column as helpers.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The god, in one cell and as tall as a reel, and the lightning with which he is charged.</content>
public sealed partial class PoseidonArt
{
    /// <summary>
    /// A name here is at once the text on the sign, a layer name and part of the clip names, and
    /// the ramp gives its colour. The guide in Effects zips this list with three points, so a
    /// fourth entry would be left out there without an error.
    /// </summary>
    private static readonly (string Name, Ramp Ramp)[] Charges = [("x2", Sky), ("x3", Pink), ("x5", Fire)];

    private static readonly Ramp Tan = new("#FFDDB8", "#E4A878", "#B06C48", "#5E2A1A");

    // His eyes blaze, his mouth opens in the beard, and his moustache flies.
    private static void GodsHead(Canvas c)
    {
        var face = new Face(Tan, Teal, "#A85E4E", "#DDEBFF") { IsMan = true, BrowTilt = 14, EyeHeight = 0.78 };
        c.Both(() => c.Lock("30,-84 88,-52 92,0 124,40 112,96", "10,-60 50,-30 50,30 66,70 112,96", Foam, 0.3, 0.7));
        c.Portrait(face);
        c.Both(() =>
        {
            c.Soft(Taper("12,-8 32,-14 54,-12", 10, 12, 4), Tan.Ink.Alpha(0.35), 3);
            c.Line(Curves("16,14 32,18 48,12 | 5,-18 7,-36"), Tan.Deep.Alpha(0.8), 1.8);
            c.Solid(Taper("7,-11 24,-21 44,-29 64,-26", 6, 13, 11, 0), Matte(Foam).Edged(0.8));
        });
        c.Appears((0, 0), [Opens(0.2).Beating(3, 0.2)], () => c.Both(() =>
        {
            c.Halo(31, 0, 34, Frost.Tint);
            c.Fill(Smooth("12,6! 22,-6 36,-9 52,-3! 44,7 28,9"), Colour.White);
        }));
        if (c.Motions.HasActs) c.Both(() => c.Lid((31, 0), Ellipse(31, 0, 21, 11), Tan));
        c.Acts((0, 20), [Stretches(0.13).Beating(3, 0.3)], () =>
        {
            c.Solid(Mirrored("0,70 22,64 50,34 63,8! 72,56 66,108! 54,100 42,146! 28,132 0,176!"), Matte(Foam.Shifted(-0.1)));
            c.Both(() => c.Lock("62,20 60,84 30,128 0,170", "42,46 18,68 -2,72 0,170", Foam, 0.45));
        });
        c.Appears((0, 50), [Opens(0.1).Beating(3, 0.12)], () =>
        {
            c.Solid(Mirrored("0,48 22,52 25,76 13,98 0,101"), Matte(Crimson.Shifted(-0.35)).Sunk());
            c.Solid(Mirrored("0,82 12,84 8,96 0,98"), Gloss(Pink).Edged(0.4));
            c.Solid(Mirrored("0,54 18,55 16,64 0,66"), Gloss(Snow).Edged(0.4));
        });
        c.Both(() => c.Acts((4, 44), [Turns(-22).Beating(3, 0.3), Rises(3)], () =>
            c.Tress(Curve("0,41 20,45 34,62 56,66"), [9, 20, 13, 0], Foam)));
        c.Solid(Mirrored("0,-146! 13,-100! 32,-130! 38,-94! 66,-120! 62,-84 66,-54! 32,-62 0,-56!"), Metal(Gold).Cut(7));
        c.Both(() => c.Bead((43, -73), 7, Foam));
        c.Gem(Regular(0, -80, 15, 6), Teal, Metal(Gold));
    }

    private void Wild(Canvas c)
    {
        c.Layer("frame", default, () => c.Apart(() => c.Plate(Cartouche, Violet, Style)));
        // The clip is centred, so the figure shows only from y -90 to 50. His beard would reach
        // 176 * 0.42 - 12 = 62; it is cut there, behind the word band at 46.
        c.Layer("figure", (0, 40), () => c.Inside(Box(0, -20, 190, 140), () =>
        {
            Crackle(c, (0, -30), Sky, "62,-78 20,-92  62,-78 94,-40  -62,-78 -20,-92  -62,-78 -94,-40  -58,-60 -88,0  58,-60 88,0");
            c.Both(() => c.Appears((58, 44), [Unfolds(0.1).Beating(3, 0.05), Swings(-24)], () =>
                c.At(58, -38, () => Trident(c, 190), 0.44, 8)));
            c.Both(() => c.Acts((66, 40), [Stretches(0.5).Beating(2, 0.3)], () => c.At(62, 8, () => Wave(c, Sky), 0.62, flip: true)));
            c.Acts((0, 34), [Grows(0.14).Wound(0.6), Rises(3)], () => c.At(0, -12, () => GodsHead(c), 0.42));
        }));
        // A hidden field and sign for the multiplier go over the figure, and the clips from
        // MoreClips show one pair and hide the figure. Word and flash come later, so they stay on
        // top.
        foreach (var (name, ramp) in Charges)
        {
            c.Layer($"field-{name}", default, hidden: true, draw: () => c.Apart(() =>
            {
                c.Field(Cartouche.Grow(-4), ramp);
                c.Both(() => c.Neon(Jagged(c, (44, -14), (86, -34), 4, 9).With(Jagged(c, (44, 0), (88, 20), 4, 9)), ramp, 2));
            }));
            c.Layer(name, (0, -14), hidden: true, draw: () => c.At(0, -14, () => Multiplier(c, name, ramp)));
        }
        c.Layer("word", (0, 46), () => WildBand(c, 46));
        c.Layer("flash", default, hidden: true, draw: () => c.Soft(Cartouche, Colour.White, 3));
    }

    // While the reel turns he leans to one side, his trident at the other.
    private void PassingWild(Canvas c, int side)
    {
        c.Motions.Acts();
        c.Apart(() => c.Plate(Cartouche, Violet, Style));
        c.Inside(Box(0, -20, 190, 140), () =>
        {
            // The arithmetic takes side as a sign: 1 puts the wave at 60, the trident at -50
            // turned by -14 and the head at 20 turned by 10, and -1 swaps them over. The wave
            // curls to the right by itself, so it is flipped only on the right, to face inward.
            c.At(side * 60, 8, () => Wave(c, Sky), 0.62, flip: side > 0);
            c.At(side * -50, -26, () => Trident(c, 200), 0.44, side * -14);
            c.At(side * 20, -12, () => GodsHead(c), 0.42, side * 10);
        });
        WildBand(c, 46);
    }

    private static void Multiplier(Canvas c, string name, Ramp ramp) => c.Apart(() =>
    {
        var letters = Typeface.Slab.Write(name, 66);
        c.Shadow(letters.Grow(6));
        c.Lettering(letters, Gloss(Gold.Shifted(0.14)).Flat(4), Gloss(ramp.Shifted(-0.45)), 6);
    });

    private void WildBand(Canvas c, double y) =>
        c.At(0, y, () => c.WordBand(Typeface.Slab.Write("WILD", 24, 1.5), Violet, Style), 1.1);

    private void MegaWild(Canvas c)
    {
        MegaWildClips(c.Motions);
        // The layers from aura to surf are clipped to this shape. The dark plate behind is 10
        // larger both ways, leaving a rim of 5, and the gold ring drawn afterwards covers the cut
        // edge.
        var niche = Box(0, 0, 190, 666, 20);
        c.Layer("niche", default, () =>
        {
            c.Fill(Box(0, 0, 200, 676, 12), Violet.Ink);
            c.Fill(niche, Down(Violet.Mid, Violet.Deep, Navy.Deep, Sky.Deep));
            c.Inside(niche, () =>
            {
                c.Rays(8, -230, 420, Violet.Tint.Alpha(0.5), 26);
                c.Patterned(niche, Patterns.Bubbles, Colour.White.Alpha(0.12), 1.5);
            });
        });
        c.Inside(niche, () =>
        {
            c.Layer("aura", (8, -220), () => c.Halo(8, -220, 116, Teal.Tint));
            c.Layer("god", (0, 60), () => c.Apart(() => God(c)));
            // The fist belongs to this layer and not to the god, so it stays on the shaft when the
            // win clip moves the trident. The shaft ends at -276 + 880 * 0.62 = 270, where the
            // left-hand wave of the surf covers it.
            c.Layer("trident", (-62, 0), () => c.Apart(() =>
            {
                c.At(-62, -276, () => Trident(c, 860), 0.62);
                c.Solid(Box(-63, -6, 29, 32, 11), Features.Skin(Tan).Edged(1), Curves("-76,-14 -58,-14 | -77,-6 -58,-6 | -76,2 -58,2"));
            }));
            c.Layer("sparks", (-62, -290), hidden: true, draw: () =>
                c.Neon(All(Points("90,-320 96,-170 -20,-120 -94,-150").Select(to => Jagged(c, (-62, -300), to, 7, 13))), Sky, 3));
            c.Layer("surf", (0, 300), () => c.Apart(() =>
            {
                c.Both(() => c.At(52, 250, () => Wave(c, Teal), 1.35, flip: true));
                c.Fill(Box(0, 330, 200, 84), Down(Teal.Deep, Navy.Deep));
            }));
        });
        c.Ring(niche, Metal(Gold), 8);
        c.Layer("word", (0, 296), () => WildBand(c, 296));
        c.Layer("flash", default, hidden: true, draw: () => c.Fill(niche, Colour.White));
    }

    private static void God(Canvas c) => c.At(8, 0, () =>
    {
        var skin = Features.Skin(Tan).Edged(1) with { Casts = 0.3 };
        c.Solid(Smooth("-60,-150! 60,-150! 92,-40 100,90! 40,60 -40,70 -104,96! -90,-40"), Velvet(Crimson),
            Curves("70,-60 78,70 | -72,-40 -80,80"));
        c.Alive(Sway(7, 0.75), (50, 156), () => c.Solid(Smooth("50,162! 24,132 22,88! 44,104 54,122! 66,98 88,86! 82,134"), Fin,
            Curves("49,154 34,124 27,98 | 52,152 54,126 | 54,154 72,124 83,96")));
        c.Solid(Taper("0,6 -6,76 -30,146 -4,204 38,198 50,154", 90, 88, 66, 46, 28, 14), Scales(Teal, 15));
        // This forearm ends without a hand at -72,-18, which the shift of 8 brings to -64,-18; its
        // fist, at -63,-6, is drawn in the trident layer of MegaWild. Moving either means moving
        // the other.
        c.Solid(Taper("-56,-128 -78,-88 -82,-56 -72,-18", 36, 36, 27, 21), skin, Curve("-92,-62 -80,-58"));
        c.Solid(Taper("56,-128 76,-92 78,-58 50,-8", 36, 36, 28, 20), skin, Curve("64,-62 76,-58"));
        c.Solid(Taper("-79,-44 -74,-24", 29, 26), Metal(Gold));
        c.Solid(Taper("68,-38 57,-20", 29, 25), Metal(Gold));
        c.Solid(Mirrored("0,-166 42,-158 58,-120 50,-66 40,-18 44,10! 0,22"), Scales(Gold, 12));
        Breastplate(c);
        c.Gem(Regular(0, -78, 11, 6), Ruby, Metal(Gold));
        c.Both(() => c.Solid(Smooth("10,14! 46,6! 62,36 56,66! 40,46 26,54!"), Fin, Curves("26,16 28,48 | 38,14 54,56")));
        c.Solid(Taper("-46,2 0,14 46,2", 18), Metal(Gold));
        c.At(0, 14, () => Scallop(c, 24, Ivory), turn: 180);
        c.Solid(Box(44, -4, 26, 24, 10).Turn(-30, (44, -4)), skin, Curves("34,-4 46,4 | 38,-11 50,-3"));
        ShouldersAndHead(c);
    });

    private static void Breastplate(Canvas c) =>
        c.Solid(Mirrored("0,-166 44,-160 60,-122 52,-86! 26,-72 0,-48!"), Metal(Sky.Shifted(-0.12)), Curve("0,-130 0,-60"))
            .Mark(Taper("-56,-90 -26,-75 0,-52 26,-75 56,-90", 12), Gold)
            .Engrave(Spiral(28, -104, 13).Both());

    private static void ShouldersAndHead(Canvas c)
    {
        foreach (double down in new[] { 26, 13, 0 })
            c.Both(() => c.Solid(Smooth("38,-164! 70,-158 90,-128! 62,-130 42,-140").Move(down * 0.2, down), Metal(Gold)));
        c.At(0, -230, () => GodsHead(c), 0.68);
    }

    /// <summary>
    /// Adds the extra clips of the wild symbol; for other symbols it returns at once. For x2 these
    /// are stop_x2, waiting_x2, win_x2 and win_x2_, the last of which starts as a copy of win.
    /// </summary>
    protected override void MoreClips(string symbol, Motions motions)
    {
        if (symbol != "wild") return;
        motions.Copy("stop_wild", "stop").Copy("win_wild", "win");
        foreach (var (name, _) in Charges)
        {
            motions.Clip($"stop_{name}", 0).Clip($"waiting_{name}", 0.7, loop: true).Clip($"win_{name}", 0.8).Copy($"win_{name}_", "win");
            // The field and sign start hidden in Wild, so all four clips have to show them and
            // hide the figure from time 0; a clip missing from this list would show the plain god.
            foreach (var clip in new[] { $"stop_{name}", $"waiting_{name}", $"win_{name}", $"win_{name}_" })
                motions.Key(clip, name, "show", "0:1").Key(clip, $"field-{name}", "show", "0:1").Key(clip, "figure", "show", "0:0");
            // The waiting pulse begins and ends at 1 so that its loop has no jump. win_x2 slams
            // the sign down from 2.2 with a shake and a flash, while win_x2_ only swells it from
            // 1.
            motions.Key($"waiting_{name}", name, "scale", "0:1 0.35:1.08 0.7:1")
                .Key($"win_{name}_", name, "scale", "0:1 0.16:1.25 0.4:1.08 0.7:1.16 1.2:1")
                .Key($"win_{name}", name, "scale", "0:2.2 0.2:0.9 0.36:1.1 0.6:1")
                .Key($"win_{name}", "symbol", "x", "0:0 0.05:5 0.1:-5 0.16:4 0.22:-2 0.3:0")
                .Key($"win_{name}", "flash", "show", "0:1 0.4:0")
                .Key($"win_{name}", "flash", "alpha", "0:1 0.4:0");
        }
    }

    /// <summary>
    /// The keys lead up to a blow at about 0.36: the trident is lifted by 16 at 0.25 and driven 10
    /// below its rest at 0.38, while flash and sparks appear and the word swells. The last values
    /// are those of rest, or hidden for sparks and flash, so the still picture returns.
    /// </summary>
    private static void MegaWildClips(Motions motions) => motions.Acts("win").Clip("win", 1.5)
        .Key("win", "trident", "y", "0:0 0.25:16 0.38:-10 0.55:0")
        .Key("win", "god", "scale", "0:1 0.25:0.98 0.42:1.07 1.1:1.04 1.5:1")
        .Key("win", "aura", "scale", "0:1 0.4:1.5 0.8:1.2 1.1:1.4 1.5:1")
        .Key("win", "surf", "y", "0:0 0.3:-8 0.5:12 0.9:2 1.2:8 1.5:0")
        .Key("win", "word", "scale", "0:1 0.36:1 0.5:1.2 0.7:1.06 1.5:1")
        .Key("win", "sparks", "show", "0:0 0.36:1 0.5:0 0.56:1 0.74:0 0.82:1 1.1:0")
        .Key("win", "flash", "show", "0:0 0.36:1 0.7:0")
        .Key("win", "flash", "alpha", "0.36:0.75 0.7:0");

    private void Effects()
    {
        var reel = Box(0, 0, 132, 454, 10);
        Moving("wild-back", 180, 500, c =>
        {
            c.Motions.Clip("idle", 1.2, loop: true).Lively(("idle", 1));
            c.Alive(Flicker(0.4, 0.6), default, () => Column(c, reel, Teal));
            for (var index = 0; index < 10; index++)
            {
                // Multiplying and taking the remainder scatters the bubbles in a fixed way: x runs
                // -50, -13, 24, -39 and so on, within -50 to 49. With radii up to 13 they stay
                // inside the reel's half width of 66.
                Point at = (index * 37 % 100 - 50, 190 - index * 26);
                c.Layer($"bubble-{index}", at, () => c.Bubble(at.X, at.Y, c.Dice.Between(6, 13), Frost));
                // 7 and 10 share no factor, so the ten bubbles get ten different starts from 0 to
                // 0.54. The last ends at 1.14, before the loop of 1.2 closes, and alpha 0 at both
                // ends hides the return to the bottom.
                var start = index * 7 % 10 * 0.06;
                c.Motions.Key("idle", $"bubble-{index}", "y", (start, 0), (start + 0.6, 150))
                    .Key("idle", $"bubble-{index}", "alpha", (start, 0), (start + 0.2, 1), (start + 0.6, 0));
            }
        });
        Moving("pass", 180, 500, c =>
        {
            c.Layer("light", default, () => Column(c, reel, Gold));
            c.Motions.Clip("play", 0.45).Key("play", "light", "alpha", "0:0 0.06:1 0.25:0.8 0.45:0");
        });
        Moving("bolt", 400, 110, c => Discharge(c, 0.36, "0:1 0.2:1 0.36:0", () =>
            Jagged(c, (-198, 0), (198, 0), 13, 24).With(Jagged(c, (-120, 0), (198, 0), 9, 30))));
        Moving("storm", 780, 540, Storm);
        Moving("guide-multi", 260, 190, c =>
        {
            c.Motions.Clip("idle", 1);
            foreach (var ((name, ramp), at) in Charges.Zip(Points("-68,44 68,44 0,-36")))
                c.At(at, () =>
                {
                    c.Field(Cartouche, ramp);
                    c.Line(Cartouche, OldBronze.Mid, 6);
                    Multiplier(c, name, ramp);
                }, 0.64);
        });
        Moving("guide-sticky", 260, 190, c =>
        {
            c.Motions.Clip("idle", 1);
            for (var column = 0; column < 5; column++) c.Fill(Box(column * 50 - 100, 0, 46, 170, 5), Down(Navy.Ink, Navy.Deep, Navy.Ink));
            foreach (var block in new[] { Box(-50, 0, 46, 168, 7), Box(50, 34, 46, 100, 7) })
            {
                c.Field(block, Violet);
                c.Line(block, Gold.Mid, 3);
                c.At(block.Middle - (0, 12), () => Anchor(c), 0.75);
                c.Word(Typeface.Slab.Write("WILD", 9).Move(block.Middle + (0, 26)), Gold, Violet.Ink);
            }
        });
    }

    private static void Column(Canvas c, Shape reel, Ramp ramp)
    {
        c.Fill(reel, Across(ramp.Mid.Alpha(0.6), ramp.Tint.Alpha(0.08).At(0.3), ramp.Tint.Alpha(0.08).At(0.7), ramp.Mid.Alpha(0.6)));
        c.Neon(reel, ramp, 4);
    }

    // Each step calls its multiplier out over the reels, and then crackles along the frame.
    private void Storm(Canvas c)
    {
        var corners = Points("-356,-238 356,-238 356,238 -356,238");
        // Discharge runs first and makes the clips x2, x3 and x5, to which the keys below add the
        // sign. The remainder closes the frame: side 3 leads back to corner 0.
        Discharge(c, 12, "0:1", () => All(corners.Select((from, side) => Jagged(c, from, corners[(side + 1) % 4], 24, 11))));
        foreach (var (name, ramp) in Charges)
        {
            c.Layer(name, default, hidden: true, draw: () =>
            {
                c.Halo(0, 0, 220, ramp.Mid);
                c.At(0, 0, () => Multiplier(c, name, ramp), 2.2);
            });
            c.Motions.Key(name, name, "show", "0:1 1.1:0").Key(name, name, "scale", "0:0.2 0.18:1.12 0.3:1 0.85:1.06 1.1:1.6")
                .Key(name, name, "alpha", "0.85:1 1.1:0");
        }
    }

    /// <summary>Two courses of lightning that take turns, with a clip in the colour of each multiplier.</summary>
    private static void Discharge(Canvas c, double seconds, string fading, Func<Shape> course)
    {
        foreach (var (name, _) in Charges) c.Motions.Clip(name, seconds).Key(name, "all", "alpha", fading);
        c.Layer("all", default, () =>
        {
            foreach (var turn in new[] { 0, 1 })
            {
                // course is called once per turn and its result kept, since a second call would
                // roll other kinks and part the glow from its core.
                var line = course();
                c.Layer($"course-{turn}", default, () =>
                {
                    // The glow is drawn white so that the tint keyed per clip gives it the
                    // multiplier's colour; the core gets no tint and stays white.
                    c.Layer($"glow-{turn}", default, () => c.Soft(line.Stroke(15), Colour.White, 5));
                    c.Layer($"core-{turn}", default, () => c.Line(line, Colour.White, 3.4));
                });
                // Beats last 0.09 seconds and their count is cut to a whole number: 12 / 0.09
                // gives 133. Course 0 shows on odd beats and course 1 on even ones, so one of the
                // two is lit while the other is dark.
                var beats = Enumerable.Range(0, (int)(seconds / 0.09)).Select(beat => (beat * 0.09, (double)((beat + turn) % 2)));
                foreach (var (name, ramp) in Charges)
                    c.Motions.Key(name, $"course-{turn}", "show", beats).Key(name, $"glow-{turn}", "tint", $"0:{ramp.Mid.Hex}");
            }
        });
    }
}
