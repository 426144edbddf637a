namespace Work.Art;

/// <summary>A colour with alpha, each part 0 to 1. A text such as "#FC3", "#FFC93A" or "#FFC93A80" is one.</summary>
public readonly record struct Colour(double R, double G, double B, double A = 1)
{
    public static readonly Colour White = new(1, 1, 1);

    /// <summary>The colour of every shadow: never pure black or grey.</summary>
    public static readonly Colour Night = "#05031A";

    /// <summary>"#RRGGBB", without the alpha.</summary>
    public string Hex => $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}";

    public static implicit operator Colour(string text) =>
        Engine.Color.Hex(text is ['#', var r, var g, var b] ? $"{r}{r}{g}{g}{b}{b}" : text);

    public static implicit operator Colour(Engine.Color colour) => new(colour.R, colour.G, colour.B, colour.A);

    public Colour Mix(Colour other, double share) =>
        new(double.Lerp(R, other.R, share), double.Lerp(G, other.G, share), double.Lerp(B, other.B, share), double.Lerp(A, other.A, share));

    public Colour Alpha(double alpha) => this with { A = alpha };

    /// <summary>Brighter above 1, darker below.</summary>
    public Colour Times(double factor) => new(Math.Min(1, R * factor), Math.Min(1, G * factor), Math.Min(1, B * factor), A);

    /// <summary>This colour at a place in a gradient, 0 to 1.</summary>
    public Stop At(double place) => new(this, place);

    public override string ToString() => $"{Hex}{Byte(A):X2}";

    private static int Byte(double part) => (int)Math.Round(Math.Clamp(part, 0, 1) * 255);
}
