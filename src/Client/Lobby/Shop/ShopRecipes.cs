using System.Globalization;

namespace Client;

/// <summary>Pictures of code for the shop and its games: "ribbon" is the red band with a bonus on it, "wheel:RAMP:COUNT" a wheel of fortune, "ball:RAMP" a lottery ball, "ticket:RAMP" a lottery ticket with its "scratch" field.</summary>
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
        pictures.AddRecipe("ticket", Ticket, default, ramps);
        pictures.AddRecipe("scratch", Scratch);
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

    // Its short sides are torn off a roll.
    private static string Ticket(string[] arguments, float w, float h)
    {
        const int teeth = 10;
        var ramp = Ramp.All[arguments[0]];
        float step = h / teeth, depth = step * 0.36f;
        var outline = new System.Text.StringBuilder("M0 0");
        outline.Append(CultureInfo.InvariantCulture, $"H{Svg.N(w)}");
        for (int i = 1; i <= teeth; i++) outline.Append(CultureInfo.InvariantCulture, $"Q{Svg.N(w - depth * 2)} {Svg.N((i - 0.5f) * step)} {Svg.N(w)} {Svg.N(i * step)}");
        outline.Append("H0");
        for (int i = teeth - 1; i >= 0; i--) outline.Append(CultureInfo.InvariantCulture, $"Q{Svg.N(depth * 2)} {Svg.N((i + 0.5f) * step)} 0 {Svg.N(i * step)}");
        string shape = outline.Append('Z').ToString();
        return new Svg(w, h, 40)
            .Blurred(8, 16, w - 16, h, 10, "#020212", 0.7f, 10)
            .Path(shape, Svg.Down("body", (0, Hex(Color.Mix(ramp.Mid, ramp.Tint, 0.35f))), (0.45f, Hex(ramp.Mid)), (1, Hex(ramp.Deep))))
            .Flower(w / 2, h * 0.46f, 0.0052f * h, "#fff", 0.1f)
            .Line(24, 16, w - 48, h - 32, 14, Svg.Down("gold", (0, "#FFF3B8"), (0.4f, "#FFC93A"), (1, "#E8830C")), 3)
            .Glint(34, 8, w / 2, 3)
            .ToString();
    }

    private static string Scratch(string[] arguments, float w, float h)
    {
        var svg = new Svg(w, h, 2).Rect(0, 0, w, h, 16, Svg.Down("silver", (0, "#F4F7FF"), (0.5f, "#B4C0E8"), (1, "#8A97C4")));
        return svg.Inside(0, 0, w, h, 16, inside =>
        {
            for (float x = 24; x < w; x += 48)
                for (float y = 20; y < h; y += 38) inside.Flower(x + (y % 76 > 38 ? 24 : 0), y, 0.13f, "#66739F", 0.2f);
        }).Line(1, 1, w - 2, h - 2, 15, "#fff", 2, 0.8f).ToString();
    }

    private static string Hex(Color color) => $"#{(int)MathF.Round(color.R * 255):X2}{(int)MathF.Round(color.G * 255):X2}{(int)MathF.Round(color.B * 255):X2}";
}
