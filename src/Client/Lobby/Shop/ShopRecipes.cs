/*
 * Draws the shop's ribbons and lottery balls as vector sketches instead of image files. AddTo
 * registers both recipes under their names, and each recipe turns its arguments and a size into
 * the text of a sketch.
 */
using Client.Ui;
using static Client.Ui.Recipes;

namespace Client.Lobby.Shop;

/// <summary>
/// Pictures of code for the shop: "ribbon" is the red band with a bonus on it, "ribbon:jade" the green one of what the player has,
/// "ball:RAMP" a lottery ball.
/// </summary>
public static class ShopRecipes
{
    public static void AddTo(Pictures pictures)
    {
        // The last argument lists the variants: "jade" for the ribbon, the name of each ramp for
        // the ball.
        pictures.AddRecipe("ribbon", Ribbon, default, "jade");
        pictures.AddRecipe("ball", Ball, default, [.. Ramp.All.Keys]);
    }

    private static string Ribbon(string[] arguments, float w, float h)
    {
        // The right end is notched 9 units deep at half height. The shade below repeats this shape
        // 3 units lower.
        var outline = $"M0 0H{Sketch.N(w)}L{Sketch.N(w - 9)} {Sketch.N(h / 2)}L{Sketch.N(w)} {Sketch.N(h)}H0Z";
        var (shade, tint, mid, deep) = arguments.Contains("jade")
            ? (Hex(Ramp.Jade.Ink), Hex(Ramp.Jade.Tint), Hex(Ramp.Jade.Mid), Hex(Ramp.Jade.Deep))
            : (Hex(Ramp.Ruby.Ink), "#FF7090", Hex(Ramp.Ruby.Mid), Hex(Ramp.Ruby.Deep));
        return new Sketch(w, h, 6)
            .Path($"M0 3H{Sketch.N(w)}L{Sketch.N(w - 9)} {Sketch.N(h / 2 + 3)}L{Sketch.N(w)} {Sketch.N(h + 3)}H0Z", shade, 0.8f)
            .Path(outline, Sketch.Down("band", (0, tint), (0.45f, mid), (1, deep)))
            .Stroke($"M2 1.4H{Sketch.N(w - 4)}", "#fff", 1.4f, 0.7f)
            .ToString();
    }

    private static string Ball(string[] arguments, float w, float h)
    {
        // The first argument must be a key of Ramp.All, or the lookup throws.
        var ramp = Ramp.All[arguments[0]];
        // The radius comes from the width alone, so the ball stays round whatever the height.
        var r = w / 2;
        return new Sketch(w, h, 6)
            .Circle(r, r + 3, r, "#03031A", 0.5f)
            .Circle(r, r, r, Hex(ramp.Ink))
            .Circle(r, r, r - 1.5f,
                Sketch.Around("body", 0.38f, 0.3f, 0.75f, (0, Hex(ramp.Tint), 1), (0.45f, Hex(ramp.Mid), 1), (1, Hex(ramp.Deep), 1)))
            .Circle(r, r, r * 0.58f, Sketch.Down("face", (0, "#FFFFFF"), (1, "#DCE3FF")))
            .ToString();
    }
}
