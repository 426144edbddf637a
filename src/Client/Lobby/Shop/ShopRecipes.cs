namespace Client;

/// <summary>Pictures of code for the shop: "ribbon" is the red band with a bonus on it.</summary>
public static class ShopRecipes
{
    public static void AddTo(Pictures pictures) => pictures.AddRecipe("ribbon", Ribbon);

    private static string Ribbon(string[] arguments, float w, float h)
    {
        string outline = $"M0 0H{Svg.N(w)}L{Svg.N(w - 9)} {Svg.N(h / 2)}L{Svg.N(w)} {Svg.N(h)}H0Z";
        return new Svg(w, h, 6)
            .Path($"M0 3H{Svg.N(w)}L{Svg.N(w - 9)} {Svg.N(h / 2 + 3)}L{Svg.N(w)} {Svg.N(h + 3)}H0Z", "#4D0420", 0.8f)
            .Path(outline, Svg.Down("band", (0, "#FF7090"), (0.45f, "#FF4470"), (1, "#C20F48")))
            .Stroke($"M2 1.4H{Svg.N(w - 4)}", "#fff", 1.4f, 0.7f)
            .ToString();
    }
}
