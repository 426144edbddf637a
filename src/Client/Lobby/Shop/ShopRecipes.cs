using System.Globalization;

namespace Client;

/// <summary>Pictures of code for the shop and its games: "ribbon" is the red band with a bonus on it, "wheel:RAMP:COUNT" a wheel of fortune, "ball:RAMP" a lottery ball.</summary>
public static class ShopRecipes
{
    public static void AddTo(Pictures pictures)
    {
        string[] ramps = [.. Ramp.All.Keys];
        pictures.AddRecipe("ribbon", Ribbon);
        pictures.AddRecipe("wheel", Wheel, default, [.. ramps, "2", "3", "4", "5", "6"]);
        pictures.AddRecipe("wheel-hub", Hub);
        pictures.AddRecipe("wheel-pointer", Pointer);
        pictures.AddRecipe("ball", Ball, default, ramps);
    }

    private static string Ribbon(string[] arguments, float w, float h)
    {
        string outline = $"M0 0H{Svg.N(w)}L{Svg.N(w - 9)} {Svg.N(h / 2)}L{Svg.N(w)} {Svg.N(h)}H0Z";
        return new Svg(w, h, 6)
            .Path($"M0 3H{Svg.N(w)}L{Svg.N(w - 9)} {Svg.N(h / 2 + 3)}L{Svg.N(w)} {Svg.N(h + 3)}H0Z", "#4D0420", 0.8f)
            .Path(outline, Svg.Down("band", (0, "#FF7090"), (0.45f, "#FF4470"), (1, "#C20F48")))
            .Stroke($"M2 1.4H{Svg.N(w - 4)}", "#fff", 1.4f, 0.7f)
            .ToString();
    }

    // The first field has its middle on top.
    private static string Wheel(string[] arguments, float w, float h)
    {
        const float rim = 13;
        var ramp = Ramp.All[arguments[0]];
        int count = int.Parse(arguments[1], CultureInfo.InvariantCulture);
        float r = w / 2, inner = r - rim;
        string At(float turn, float radius) => $"{Svg.N(r + radius * MathF.Sin(turn * MathF.Tau))} {Svg.N(r - radius * MathF.Cos(turn * MathF.Tau))}";
        var svg = new Svg(w, h, 6).Circle(r, r, r + 1.5f, "#2A1200").Circle(r, r, r, Svg.Down("gold", (0, "#FFF3B8"), (0.35f, "#FFC93A"), (0.75f, "#C9790F"), (1, "#FFD35A")));
        for (int i = 0; i < count; i++)
        {
            float from = (i - 0.5f) / count, to = (i + 0.5f) / count;
            // An odd count needs a third shade where its ends meet.
            var colour = count % 2 == 1 && i == count - 1 ? Color.Mix(ramp.Mid, ramp.Deep, 0.5f) : i % 2 == 0 ? ramp.Mid : ramp.Deep;
            svg.Path($"M{Svg.N(r)} {Svg.N(r)}L{At(from, inner)}A{Svg.N(inner)} {Svg.N(inner)} 0 {(count == 1 ? 1 : 0)} 1 {At(to, inner)}Z", Hex(colour));
        }
        for (int i = 0; i < count; i++) svg.Stroke($"M{Svg.N(r)} {Svg.N(r)}L{At((i + 0.5f) / count, inner)}", "#FFE9A0", 2, 0.8f);
        svg.Circle(r, r, inner, Svg.Around("shade", 0.5f, 0.5f, 0.5f, (0, "#fff", 0.25f), (0.6f, "#fff", 0), (0.9f, "#05051C", 0.05f), (1, "#05051C", 0.5f)));
        for (int i = 0; i < 24; i++)
        {
            float x = r + (r - rim / 2) * MathF.Sin(i * MathF.Tau / 24), y = r - (r - rim / 2) * MathF.Cos(i * MathF.Tau / 24);
            svg.Circle(x, y, 3, i % 2 == 0 ? "#FFFFFF" : "#FFF3B8", 0.95f);
        }
        return svg.ToString();
    }

    private static string Hub(string[] arguments, float w, float h)
    {
        float r = w / 2;
        return new Svg(w, h, 6)
            .Circle(r, r + 2, r, "#05051C", 0.5f)
            .Circle(r, r, r, Svg.Down("gold", (0, "#FFF3B8"), (0.4f, "#FFC93A"), (1, "#C9790F")))
            .Circle(r, r, r - 5, Svg.Down("face", (0, "#2A3591"), (1, "#0E1142")))
            .ToString();
    }

    private static string Pointer(string[] arguments, float w, float h) => new Svg(w, h, 4)
        .Path($"M1 3H{Svg.N(w - 1)}L{Svg.N(w / 2)} {Svg.N(h + 2)}Z", "#4D0420")
        .Path($"M3 2H{Svg.N(w - 3)}L{Svg.N(w / 2)} {Svg.N(h - 3)}Z", Svg.Down("body", (0, "#FF8CA6"), (0.4f, "#FF4470"), (1, "#C20F48")))
        .Stroke($"M6 4H{Svg.N(w - 6)}", "#fff", 2, 0.8f)
        .ToString();

    private static string Ball(string[] arguments, float w, float h)
    {
        var ramp = Ramp.All[arguments[0]];
        float r = w / 2;
        return new Svg(w, h, 6)
            .Circle(r, r + 3, r, "#03031A", 0.5f)
            .Circle(r, r, r, Hex(ramp.Ink))
            .Circle(r, r, r - 1.5f, Svg.Around("body", 0.38f, 0.3f, 0.75f, (0, Hex(ramp.Tint), 1), (0.45f, Hex(ramp.Mid), 1), (1, Hex(ramp.Deep), 1)))
            .Circle(r, r, r * 0.58f, Svg.Down("face", (0, "#FFFFFF"), (1, "#DCE3FF")))
            .ToString();
    }

    private static string Hex(Color color) => $"#{(int)MathF.Round(color.R * 255):X2}{(int)MathF.Round(color.G * 255):X2}{(int)MathF.Round(color.B * 255):X2}";
}
