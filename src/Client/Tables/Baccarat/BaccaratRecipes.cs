/*
 * Draws the betting areas and the scoreboard grid as vector pictures in whatever size is asked
 * for. AddTo registers both recipes; Area picks its shape and its look from the arguments, while
 * Grid needs only the size. Area calls Outline twice with different insets, so that the thin inner
 * line runs parallel to the edge.
 */
using Client.Ui;
using static Client.Ui.Recipes;

namespace Client.Tables.Baccarat;

/// <summary>The pictures that follow the table's measures: "baccarat-area:pw[:on|:line|:won]" and "baccarat-grid".</summary>
public static class BaccaratRecipes
{
    private const float Gap = 3, Corner = 16;

    public static void AddTo(Pictures pictures)
    {
        pictures.AddRecipe("baccarat-area", Area, default, [.. AreaShape.All.Select(shape => shape.Key), "on", "line", "won"]);
        pictures.AddRecipe("baccarat-grid", (_, width, height) => Grid(width, height));
    }

    private static string Area(string[] arguments, float w, float h)
    {
        // First throws when no argument is the key of a shape, so each request must carry one. The
        // looks are then tested in the order line, won, on; with none of them the dim resting
        // picture is drawn.
        var shape = AreaShape.All.First(shape => arguments.Contains(shape.Key));
        string edge = Outline(shape, w, h, Gap), inside = Outline(shape, w, h, Gap + 5);
        string tint = Hex(shape.Ramp.Tint), mid = Hex(shape.Ramp.Mid), deep = Hex(shape.Ramp.Deep), ink = Hex(shape.Ramp.Ink);
        var gold = Sketch.Down("gold", (0, Hex(Ramp.Gold.Tint)), (0.42f, Hex(Ramp.Gold.Mid)), (1, Hex(Ramp.Gold.Deep)));
        var svg = new Sketch(w, h, 20);
        if (arguments.Contains("line")) return svg.Stroke(edge, mid, 7, 0.3f).Stroke(edge, tint, 2.4f).ToString();
        if (arguments.Contains("won"))
        {
            svg.Path(edge, Sketch.Around("light", 0.5f, 0.3f, 0.75f, (0, tint, 0.5f), (1, mid, 0.1f)));
            // Six strokes, 20, 17, 14, 11, 8 and 5 wide, lie over each other at a tenth of full
            // strength, so the glow is densest on the edge and thins away from it.
            for (float width = 20; width > 4; width -= 3) svg.Stroke(edge, Hex(Ramp.Gold.Mid), width, 0.1f);
            return svg.Stroke(edge, gold, 4.5f).Stroke(edge, "#fff", 1.2f, 0.8f).ToString();
        }
        var on = arguments.Contains("on");
        return svg
            .Path(edge, ink, 0.85f)
            .Path(edge, Sketch.Down("body", (0, deep, on ? 1 : 0.44f), (1, deep, on ? 0.35f : 0.1f)))
            .Path(edge, Sketch.Around("light", 0.5f, 0, 0.8f, (0, mid, on ? 0.55f : 0.12f), (1, mid, 0)))
            .Flower(w / 2, h * 0.7f, 0.42f, tint, 0.07f)
            .Stroke(inside, tint, 1, on ? 0.4f : 0.2f)
            .Stroke(edge, "#1A0A00", 4, 0.5f)
            .Stroke(edge, gold, 1.8f, on ? 1 : 0.75f)
            .ToString();
    }

    // The area upright around the middle of its box, with round corners.
    private static string Outline(AreaShape shape, float w, float h, float inset)
    {
        // The corner shrinks as the inset grows, 13 for the edge and 8 for the inner line, which
        // keeps the two contours evenly apart around the bends.
        float half = float.DegreesToRadians(shape.To - shape.From) / 2, round = Corner - inset;
        float top = AreaShape.Inner + inset, foot = AreaShape.Outer - inset;
        return $"M{At(top, -1, round)}A{Sketch.N(top)} {Sketch.N(top)} 0 0 0 {At(top, 1, round)}Q{At(top, 1)} {At(top + round, 1)}"
            + $"L{At(foot - round, 1)}Q{At(foot, 1)} {At(foot, 1, round)}A{Sketch.N(foot)} {Sketch.N(foot)} 0 0 1 {At(foot, -1, round)}"
            + $"Q{At(foot, -1)} {At(foot - round, -1)}L{At(top + round, -1)}Q{At(top, -1)} {At(top, -1, round)}Z";

        string At(float radius, int side, float before = 0)
        {
            // Dividing a length by the radius turns it into an angle, so a margin is equally wide
            // on the short upper arc and the long lower one.
            var (sine, cosine) = MathF.SinCos(side * (half - (inset + before) / radius));
            return $"{Sketch.N(w / 2 + radius * sine)} {Sketch.N(h / 2 + radius * cosine - (AreaShape.Inner + AreaShape.Outer) / 2)}";
        }
    }

    // Square cells, as many as fit.
    private static string Grid(float w, float h)
    {
        var step = h / BCR_ScoreboardData.height;
        var svg = new Sketch(w, h).Rect(0, 0, w, h, 0, "#05051C", 0.7f);
        // The extra 1 keeps the closing line when the added steps end a fraction past the width.
        for (float x = 0; x < w + 1; x += step) svg.Rect(x, 0, 1, h, 0, "#8FA4FF", 0.14f);
        for (float y = 0; y < h + 1; y += step) svg.Rect(0, y, w, 1, 0, "#8FA4FF", 0.14f);
        return svg.ToString();
    }
}
