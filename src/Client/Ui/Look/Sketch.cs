using System.Globalization;
using System.Text;

namespace Client.Ui;

/// <summary>Writes an SVG text shape by shape; the box runs from 0, 0 to its width and height, y down.</summary>
public sealed class Sketch
{
    /// <summary>One of the four petals of the house flower, 100 from its middle to a tip.</summary>
    public const string Petal = "M0 -16C-62 -52 -42 -100 0 -78C42 -100 62 -52 0 -16Z";

    private readonly StringBuilder shapes = new();
    private readonly SortedDictionary<string, string> definitions = new(StringComparer.Ordinal);
    private readonly float width, height, margin;

    /// <param name="width">The width of the box.</param>
    /// <param name="height">Its height.</param>
    /// <param name="margin">Room around the box for edges and shadows.</param>
    public Sketch(float width, float height, float margin = 0)
    {
        this.width = width;
        this.height = height;
        this.margin = margin;
    }

    /// <summary>A colour such as "#FFC93A", or a gradient.</summary>
    public readonly record struct Paint(string Value, string? Definition = null)
    {
        public static implicit operator Paint(string color) => new(color);
    }

    /// <summary>A number as SVG writes it.</summary>
    public static string N(float value) => value.ToString("0.###", CultureInfo.InvariantCulture);

    /// <summary>A gradient from top to bottom of a shape.</summary>
    public static Paint Down(string id, params ReadOnlySpan<(float At, string Color)> stops)
    {
        var text = new StringBuilder($"<linearGradient id=\"{id}\" x1=\"0\" y1=\"0\" x2=\"0\" y2=\"1\">");
        foreach (var (at, color) in stops) text.Append(Stop(at, color, 1));
        return new($"url(#{id})", text.Append("</linearGradient>").ToString());
    }

    /// <summary>A gradient from top to bottom with alphas.</summary>
    public static Paint Down(string id, params ReadOnlySpan<(float At, string Color, float Alpha)> stops)
    {
        var text = new StringBuilder($"<linearGradient id=\"{id}\" x1=\"0\" y1=\"0\" x2=\"0\" y2=\"1\">");
        foreach (var (at, color, alpha) in stops) text.Append(Stop(at, color, alpha));
        return new($"url(#{id})", text.Append("</linearGradient>").ToString());
    }

    /// <summary>A gradient around a point of a shape, in shares of it.</summary>
    public static Paint Around(string id, float x, float y, float radius, params ReadOnlySpan<(float At, string Color, float Alpha)> stops)
    {
        var text = new StringBuilder($"<radialGradient id=\"{id}\" cx=\"{N(x)}\" cy=\"{N(y)}\" r=\"{N(radius)}\">");
        foreach (var (at, color, alpha) in stops) text.Append(Stop(at, color, alpha));
        return new($"url(#{id})", text.Append("</radialGradient>").ToString());
    }

    public Sketch Rect(float x, float y, float w, float h, float r, Paint fill, float alpha = 1) =>
        Shape($"<rect {Place(x, y, w, h, r)} fill=\"{Use(fill)}\"{Alpha("fill-opacity", alpha)}/>");

    /// <summary>The outline of a rectangle.</summary>
    public Sketch Line(float x, float y, float w, float h, float r, Paint stroke, float thickness, float alpha = 1) =>
        Shape($"<rect {Place(x, y, w, h, r)} fill=\"none\" stroke=\"{Use(stroke)}\" stroke-width=\"{N(thickness)}\"{Alpha("stroke-opacity", alpha)}/>");

    public Sketch Circle(float x, float y, float r, Paint fill, float alpha = 1) =>
        Shape($"<circle cx=\"{N(x)}\" cy=\"{N(y)}\" r=\"{N(r)}\" fill=\"{Use(fill)}\"{Alpha("fill-opacity", alpha)}/>");

    public Sketch Path(string path, Paint fill, float alpha = 1) =>
        Shape($"<path d=\"{path}\" fill=\"{Use(fill)}\"{Alpha("fill-opacity", alpha)}/>");

    /// <summary>A line with round ends.</summary>
    public Sketch Stroke(string path, Paint stroke, float thickness, float alpha = 1) =>
        Shape($"<path d=\"{path}\" fill=\"none\" stroke=\"{Use(stroke)}\" stroke-width=\"{N(thickness)}\" stroke-linecap=\"round\" stroke-linejoin=\"round\"{Alpha("stroke-opacity", alpha)}/>");

    /// <summary>The short light at the upper left, fading to the right.</summary>
    public Sketch Glint(float from, float y, float to, float thickness) =>
        Stroke($"M{N(from)} {N(y)}H{N(to)}", new("url(#glint)", """<linearGradient id="glint" x1="0" y1="0" x2="160" y2="0" gradientUnits="userSpaceOnUse"><stop offset="0" stop-color="#fff" stop-opacity=".95"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>"""), thickness);

    /// <summary>A soft shadow or glow.</summary>
    public Sketch Blurred(float x, float y, float w, float h, float r, string fill, float alpha, float blur)
    {
        var room = 3 * blur;
        definitions["blur"] = $"<filter id=\"blur\" filterUnits=\"userSpaceOnUse\" {Place(x - room, y - room, w + 2 * room, h + 2 * room, 0)}><feGaussianBlur stdDeviation=\"{N(blur)}\"/></filter>";
        return Shape($"<rect {Place(x, y, w, h, r)} fill=\"{fill}\"{Alpha("opacity", alpha)} filter=\"url(#blur)\"/>");
    }

    /// <summary>The house flower; its radius is 100 at scale 1.</summary>
    public Sketch Flower(float x, float y, float scale, string fill, float alpha)
    {
        definitions["flower"] = FlowerGroup;
        return Shape(
            $"<use href=\"#flower\" transform=\"translate({N(x)} {N(y)}) scale({N(scale)})\" fill=\"{fill}\"{Alpha("opacity", alpha)}/>");
    }

    /// <summary>The lattice of small flowers, fading out downwards.</summary>
    public Sketch Lattice(float w, float h, float r, float fade)
    {
        definitions["flower"] = FlowerGroup;
        definitions["lattice"] = """
            <pattern id="lattice" width="40" height="40" patternUnits="userSpaceOnUse" patternTransform="rotate(45)"><path d="M0 0H40M0 0V40" stroke="#8FA4FF" stroke-width="1.2" stroke-opacity=".2"/><use href="#flower" transform="translate(20 20) scale(.1)" fill="#8FA4FF" opacity=".12"/></pattern>
            """;
        var fading = Use(Down("fade", (0, "#fff", 1), (1, "#fff", 0)));
        definitions["veil"] = $"<mask id=\"veil\"><rect width=\"{N(w)}\" height=\"{N(fade)}\" fill=\"{fading}\"/></mask>";
        return Shape($"<g mask=\"url(#veil)\"><rect {Place(0, 0, w, h, r)} fill=\"url(#lattice)\"/></g>");
    }

    /// <summary>Shapes that are cut off at a rectangle.</summary>
    public Sketch Inside(float x, float y, float w, float h, float r, Action<Sketch> draw)
    {
        definitions["inside"] = $"<clipPath id=\"inside\"><rect {Place(x, y, w, h, r)}/></clipPath>";
        shapes.Append("<g clip-path=\"url(#inside)\">");
        draw(this);
        shapes.Append("</g>");
        return this;
    }

    public override string ToString() =>
        $"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"{N(-margin)} {N(-margin)} {N(width + 2 * margin)} {N(height + 2 * margin)}\"><defs>{string.Concat(definitions.Values)}</defs>{shapes}</svg>";

    private static readonly string FlowerGroup = "<g id=\"flower\">"
        + string.Concat(new[] { 0, 90, 180, 270 }.Select(turn => $"<path d=\"{Petal}\" transform=\"rotate({turn})\"/>"))
        + "<circle r=\"13\"/></g>";

    private static string Place(float x, float y, float w, float h, float r) =>
        $"x=\"{N(x)}\" y=\"{N(y)}\" width=\"{N(Math.Max(w, 0))}\" height=\"{N(Math.Max(h, 0))}\"{(r > 0 ? $" rx=\"{N(r)}\"" : "")}";

    private static string Stop(float at, string color, float alpha) =>
        $"<stop offset=\"{N(at)}\" stop-color=\"{color}\"{Alpha("stop-opacity", alpha)}/>";

    private static string Alpha(string name, float value) => value == 1 ? "" : $" {name}=\"{N(value)}\"";

    private string Use(Paint paint)
    {
        if (paint.Definition != null) definitions[paint.Value] = paint.Definition;
        return paint.Value;
    }

    private Sketch Shape(string text)
    {
        shapes.Append(text);
        return this;
    }
}
