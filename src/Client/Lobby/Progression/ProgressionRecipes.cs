/*
 * Registers two drawn pictures, "felt" and "focus-row", with the game's Pictures. AddTo hands over
 * the functions, which get the wanted width and height and return the finished sketch as a string.
 * Felt also gets arguments that say which colour of table, or which outline, to draw.
 */
using Client.Ui;
using static Client.Ui.Recipes;

namespace Client.Lobby.Progression;

/// <summary>
/// Pictures of code for the pages about the player: "felt:blue" and the other colours are small card tables, "felt:on" is the line
/// around a chosen one, "focus-row" the light on a row whose reward waits.
/// </summary>
public static class ProgressionRecipes
{
    /// <summary>
    /// The keys are also the variants that AddTo registers, so a colour added here needs no other
    /// entry.
    /// </summary>
    private static readonly Dictionary<string, (string Light, string Cloth, string Edge)> Felts = new()
    {
        ["blue"] = ("#3F6BE8", "#2440B4", "#101C66"),
        ["green"] = ("#1FB378", "#0A7A55", "#04382B"),
        ["teal"] = ("#24A6BE", "#176878", "#06303C"),
        ["red"] = ("#D63A68", "#9A1645", "#4A0622"),
    };

    public static void AddTo(Pictures pictures)
    {
        pictures.AddRecipe("felt", Felt, default, [.. Felts.Keys, "on"]);
        // The corner radius follows each line's offset from the 13 of the filled box: 13 + 1.5 =
        // 14.5 outside and 13 - 0.75 = 12.25 inside, which keeps the curves parallel.
        pictures.AddRecipe("focus-row", (_, w, h) => new Sketch(w, h, 6)
            .Rect(0, 0, w, h, 13, Hex(Ramp.Jade.Mid), 0.08f)
            .Line(-1.5f, -1.5f, w + 3, h + 3, 14.5f, Hex(Ramp.Jade.Mid), 3, 0.25f)
            .Line(0.75f, 0.75f, w - 1.5f, h - 1.5f, 12.25f, Hex(Ramp.Jade.Mid), 1.5f, 0.8f)
            .ToString());
    }

    private static string Felt(string[] arguments, float w, float h)
    {
        const float r = 16, rail = 9;
        // Has to come before the lookup below: "on" is no key of Felts and would throw there.
        if (arguments.Contains("on"))
            return new Sketch(w, h, 6).Line(-2, -2, w + 4, h + 4, r + 2, "#19DBFF", 4, 0.35f)
                .Line(1.2f, 1.2f, w - 2.4f, h - 2.4f, r - 1.2f, "#19DBFF", 2.4f).ToString();
        var (light, cloth, edge) = Felts[arguments[0]];
        // Later shapes cover earlier ones, so the order runs from shadow to rail, dark seam, cloth
        // and thin line. The rail takes 9 on each side: a width of 100 leaves 82 for the cloth.
        return new Sketch(w, h, 20)
            .Blurred(3, 6, w - 6, h, r, "#03031A", 0.55f, 4)
            .Rect(0, 0, w, h, r, Sketch.Down("rail", (0, "#6470C0"), (0.12f, "#343C86"), (1, "#151A48")))
            .Rect(rail - 1.5f, rail - 1.5f, w - 2 * rail + 3, h - 2 * rail + 3, r - 4, "#05061A")
            .Inside(rail, rail, w - 2 * rail, h - 2 * rail, r - 5.5f, inside => inside
                .Rect(0, 0, w, h, 0, Sketch.Around("cloth", 0.5f, 0.35f, 0.6f, (0, light, 1), (0.55f, cloth, 1), (1, edge, 1)))
                .Flower(w / 2, h / 2, 0.0042f * h, "#fff", 0.14f))
            .Line(rail + 5, rail + 5, w - 2 * rail - 10, h - 2 * rail - 10, r - 9, "#fff", 1.2f, 0.22f)
            .ToString();
    }
}
