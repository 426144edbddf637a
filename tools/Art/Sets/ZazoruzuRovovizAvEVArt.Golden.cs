/*
 * Draws the golden wild, the road cells that run behind it and the guide pictures for both. Golden
 * registers these pictures, and Draw calls it once among the other symbols. GoldenWild stacks
 * named layers and then writes clips that refer to them by name, so a layer and its keys have to
 * be renamed together. Prizes ties the two halves together, since each entry gives one hidden
 * caption and three clips. CrystalBall and Road draw about the origin, which lets the callers
 * place and scale them.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The golden wild, whose crystal ball hides a multiplier, and the road of gold that runs behind it.</content>
public sealed partial class ZazoruzuRovovizAvEVArt
{
    private const double CellWidth = 141, CellHeight = 136;

    private static readonly Point Ball = (0, 34);
    /// <summary>
    /// Name goes into layer and clip names, as in "text-3x" and "win1_3x". The wild has to stay
    /// first, because Prospects skips it with Prizes[1..] and pairs the rest with two sides; a
    /// fourth prize would be dropped there by Zip.
    /// </summary>
    private static readonly (string Name, string Text, Ramp Ramp)[] Prizes =
        [("wild", "WILD", Violet), ("3x", "x3", Sky), ("5x", "x5", Scarlet)];

    private void Golden()
    {
        Symbol("golden-wild", GoldenWild);
        foreach (var piece in new[] { "up", "middle", "down", "single" })
            Still("band-" + piece, CellWidth, CellHeight + 2, c => Road(c, piece is "up" or "single", piece is "down" or "single"));
        Symbol("guide-multi", 250, 200, c =>
        {
            c.At(0, -28, () => CrystalBall(c), 1.3);
            foreach (var side in new[] { -1, 1 })
                c.At(56 * side, 36, () => Caption(c, side < 0 ? "x3" : "x5", side < 0 ? Sky : Scarlet), 0.9, 8 * side);
        });
        Symbol("guide-band", 200, 490, c =>
        {
            // The rows lie at -136, 0 and 136, so the first cell gets the upper end, the last the
            // lower one, and the middle runs through.
            foreach (var row in new[] { -1, 0, 1 }) c.At(0, row * CellHeight, () => Road(c, row < 0, row > 0));
            c.At(0, 0, () => CrystalBall(c), 1.7);
        });
    }

    // Beside the number of bought spins: what their crystal balls may hide.
    private static void Prospects(Canvas c)
    {
        foreach (var (side, (_, text, ramp)) in new[] { -1, 1 }.Zip(Prizes[1..]))
        {
            c.At(186 * side, -26, () => CrystalBall(c), 1.25);
            c.At(186 * side, 28, () => Caption(c, text, ramp), 0.9, 6 * side);
        }
    }

    private void GoldenWild(Canvas c)
    {
        string[] openings = [.. Prizes.Select(prize => "win1_" + prize.Name)];
        foreach (var opening in openings) c.Motions.Clip(opening, 0.8);
        c.Motions.Acts(["win", "win1", .. openings]);
        Aura(c, Gold, (0, -8));
        c.Layer("frame", default, () => c.Apart(() =>
            c.Plate(Star(0, -6, 78, 62, 16), Violet.Shifted(-0.2), Style with { Trim = Metal(Gold) })));
        // The circle cuts the figure to the frame below, while the box, from -95 to -5, lets it
        // rise past the frame at the top.
        c.Layer("figure", (0, 50), () => c.Inside(Circle(0, -6, 60) + Box(0, -50, 200, 90), () =>
            c.At(0, -14, () => Sorcerer(c, Gold, Scarlet), 0.92)));
        c.Layer("ball", Ball, () => c.Apart(() => c.At(Ball + (0, 4), () => CrystalBall(c))));
        c.Layer("flash", Ball, hidden: true, draw: () =>
        {
            c.Rays(Ball.X, Ball.Y, 60, Gold.Tint, 12);
            c.Halo(Ball.X, Ball.Y, 60, Colour.White);
        });
        // The captions share the ball's place and start hidden, so each clip has to show its own
        // one.
        foreach (var (name, text, ramp) in Prizes)
            c.Layer("text-" + name, Ball, hidden: true, draw: () => c.Apart(() => c.At(Ball, () => Caption(c, text, ramp))));

        var clips = c.Motions.Copy("stay", "waiting").Key("stay", "ball", "scale", "0:1 0.35:1.1 0.7:1");
        foreach (var (name, _, _) in Prizes)
        {
            var text = "text-" + name;
            var opening = "win1_" + name;
            var winning = "win_" + name;
            var open = "stop_" + name;
            // The ball shrinks, swells and is gone at 0.22, while the flash is at its brightest at
            // 0.14. The caption is shown from the start but has scale 0 until that moment, so the
            // swap happens under the light.
            clips.Key(opening, "ball", "scale", "0:1 0.08:0.85 0.2:1.6").Key(opening, "ball", "alpha", "0:1 0.12:1 0.22:0")
                .Key(opening, "flash", "show", "0:1").Key(opening, "flash", "scale", "0:0.2 0.2:1.9 0.6:2.4")
                .Key(opening, "flash", "alpha", "0:0 0.14:1 0.6:0")
                .Key(opening, "figure", "scale", "0:1 0.24:1.12 0.8:1").Key(opening, "glow", "scale", "0:1 0.24:1.3 0.8:1")
                .Key(opening, text, "show", "0:1").Key(opening, text, "scale", "0:0 0.14:0 0.34:1.6 0.56:0.94 0.8:1");
            clips.Copy(winning, "win").Key(winning, text, "scale", "0:1 0.2:1.24 0.5:1.06 0.8:1.18 1.2:1").Clip(open, 0.2);
            // At rest the ball shows and the captions don't, so the clips that follow an opening
            // must set both again from time 0, or the ball would come back.
            foreach (var clip in new[] { winning, open }) clips.Key(clip, "ball", "show", "0:0").Key(clip, text, "show", "0:1");
        }
    }

    private static void CrystalBall(Canvas c)
    {
        c.Halo(0, 0, 50, Gold.Tint);
        c.Solid(Mirrored("0,16 22,16 20,27 32,35! 0,36"), Metal(Gold));
        c.Solid(Circle(0, 0, 27), Glass(Emerald));
        c.Word(Typeface.Slab.Write("?", 32), Gold, Emerald.Ink);
    }

    /// <summary>One cell of the road. It is two units higher than the cell, so that no seam shows.</summary>
    private static void Road(Canvas c, bool endsAbove, bool endsBelow)
    {
        const double course = CellHeight / 6, brick = 44;
        // A closed end stops 4 short of the cell's edge, at -64 or 64. An open end runs on to -136
        // or 136, so its rounded corner and its outline fall outside the clip at 69 and
        // neighbouring cells join as one road.
        double top = endsAbove ? 4 - CellHeight / 2 : -CellHeight, foot = endsBelow ? CellHeight / 2 - 4 : CellHeight;
        var road = Box(0, (top + foot) / 2, CellWidth - 7, foot - top, 40);
        c.Inside(Box(0, 0, CellWidth, CellHeight + 2), () =>
        {
            c.Fill(road, Gold.At(0.16));
            c.Inside(road, () =>
            {
                // Eight courses of 22.67 reach from -90.7 to 90.7 and fill the clip. Six make a
                // cell, and both the half-brick shift (period 2) and the shade (period 3) repeat
                // after six, so bricks match across the seam.
                for (var row = -4; row < 4; row++)
                {
                    for (var column = -2; column < 3; column++)
                    {
                        var stone = Box((column - (row & 1) / 2.0) * brick, (row + 0.5) * course, brick - 2, course - 2, 3);
                        c.Fill(stone, Down(Gold.At(0.7), Gold.At(0.38 + 0.05 * ((row + 6) % 3 + column % 2)).At(0.2), Gold.At(0.26)));
                    }
                }
                c.Fill(road, Across(Gold.Mid.Alpha(0.5), Gold.Ink.Alpha(0.55).At(0.2), Gold.Ink.Alpha(0.55).At(0.8), Gold.Mid.Alpha(0.5)));
            });
            c.Line(road, Gold.Ink, 7);
            c.Line(road, Gold.Mid, 4.6);
            c.Line(road.Move(-0.6, -0.6), Gold.Tint, 1.6);
        });
    }
}
