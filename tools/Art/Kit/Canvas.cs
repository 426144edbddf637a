using System.Text;
using System.Xml.Linq;
using SkiaSharp;
using static Work.Art.Kit;

namespace Work.Art;

/// <summary>
/// One picture being drawn, from back to front. Placing, turning and mirroring are worked into the shapes at once,
/// so light and shadow fall the same way whatever is done to a drawing.
/// </summary>
public sealed partial class Canvas
{
    private const double Fine = 0.2;

    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    private readonly XElement root;
    private readonly XElement definitions = new(Svg + "defs");
    private readonly Dictionary<string, string> defined = [];
    private XElement into;
    private SKMatrix matrix = SKMatrix.Identity;
    private Func<Colour, Colour> tone = colour => colour;

    /// <param name="view">The picture's box, in the units that are drawn in.</param>
    public Canvas(Shape view)
    {
        View = view;
        into = root = Element("svg", ("width", view.Width), ("height", view.Height), ("viewBox", ViewBox(view)));
        root.Add(definitions);
    }

    public Shape View { get; }

    public Dice Dice { get; } = new(1);

    /// <summary>The light that a scene throws on the right edge of things.</summary>
    public Colour RimLight { get; set; } = "#A9C4FF";

    /// <summary>The colour of the shadows that solids throw on each other; on skin it must be warm.</summary>
    public Colour ShadowColour { get; set; } = Colour.Night;

    /// <summary>The smallest step, in the picture's units, in which solids are modelled. A large drawing shown small needs fewer.</summary>
    public double Finest { get; set; } = Fine;

    /// <summary>How many units of the picture one unit of the drawing is just now.</summary>
    public double Unit => Math.Sqrt(Math.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));

    public void Fill(Shape shape, Paint paint)
    {
        var placed = Place(shape);
        if (Shows(placed)) into.Add(Painted(PathOf(placed), "fill", paint, placed));
    }

    /// <summary>
    /// A pen of even width with round ends. Lines that swell and thin out are shapes: <see cref="Taper(string, double[])"/>.
    /// </summary>
    public void Line(Shape line, Paint paint, double width = 1.5)
    {
        var placed = Place(line);
        if (!Shows(placed)) return;
        var element = Element("path", ("d", Data(placed)), ("fill", "none"), ("stroke-width", width * Unit));
        element.Add(new XAttribute("stroke-linecap", "round"), new XAttribute("stroke-linejoin", "round"));
        into.Add(Painted(element, "stroke", paint, placed));
    }

    /// <summary>A shape with a blurred edge: shade, blush, mist.</summary>
    public void Soft(Shape shape, Paint paint, double blur) => Blurred(shape, blur, () => Fill(shape, paint));

    /// <summary>Draws only what falls inside a shape.</summary>
    public void Inside(Shape shape, Action draw)
    {
        var placed = Place(shape);
        if (Shows(placed)) Within(Element("g", ("clip-path", Define(new XElement(Svg + "clipPath", PathOf(placed, "clip-rule"))))), draw);
    }

    /// <summary>Draws something with its origin at a place, larger or smaller, turned clockwise, mirrored.</summary>
    public void At(double x, double y, Action draw, double scale = 1, double turn = 0, bool flip = false) => Under(
        matrix.PreConcat(SKMatrix.CreateTranslation((float)x, (float)y))
            .PreConcat(SKMatrix.CreateRotationDegrees((float)turn))
            .PreConcat(SKMatrix.CreateScale((float)(flip ? -scale : scale), (float)scale)),
        draw);

    public void At(Point place, Action draw, double scale = 1, double turn = 0, bool flip = false) =>
        At(place.X, place.Y, draw, scale, turn, flip);

    /// <summary>Draws something and its mirror image, each lit from the upper left.</summary>
    public void Both(Action draw)
    {
        At(0, 0, draw, flip: true);
        draw();
    }

    /// <summary>Draws something so many times round the origin.</summary>
    public void Around(int count, Action draw)
    {
        for (var index = 0; index < count; index++) At(0, 0, draw, turn: 360.0 * index / count);
    }

    /// <summary>Draws with every colour mixed towards one: distance, dusk, deep water.</summary>
    public void Hazed(Colour haze, double share, Action draw)
    {
        var outer = tone;
        tone = colour => outer(colour.Mix(haze.Alpha(colour.A), share));
        draw();
        tone = outer;
    }

    /// <summary>Draws something as a whole, partly seen through.</summary>
    public void Faded(double alpha, Action draw) => Within(Element("g", ("opacity", alpha)), draw);

    /// <summary>Tells the game to draw this soft picture with a share of the pixels.</summary>
    public void Coarse(double share) => root.SetAttributeValue("data-detail", Number(share));

    /// <summary>The SVG text, one element a line.</summary>
    public override string ToString() => Write(root);

    internal static string Write(XElement document)
    {
        var text = new StringBuilder();
        void Add(XElement element)
        {
            text.Append('<').Append(element.Name.LocalName);
            if (element == document) text.Append($" xmlns=\"{Svg}\"");
            foreach (var attribute in element.Attributes()) text.Append($" {attribute.Name.LocalName}=\"{attribute.Value}\"");
            text.Append(element.HasElements ? ">\n" : "/>\n");
            if (!element.HasElements) return;
            foreach (var child in element.Elements()) Add(child);
            text.Append($"</{element.Name.LocalName}>\n");
        }
        Add(document);
        return text.ToString();
    }

    /// <summary>A shape of the drawing in the picture's own units.</summary>
    internal Shape Place(Shape shape) => shape.Transform(matrix);

    internal Point Place(Point point) => matrix.MapPoint(point.Skia);

    /// <summary>Draws in the picture's own units, whatever placing holds.</summary>
    internal void Upright(Action draw) => Under(SKMatrix.Identity, draw);

    /// <summary>Every blur has a filter and a region of its own: the renderer mixes up elements that share one.</summary>
    internal void Blurred(Shape area, double blur, Action draw)
    {
        var placed = Place(area);
        var room = 3 * blur * Unit + 1;
        if (!Shows(placed, room)) return;
        var filter = Element(
            "filter",
            ("filterUnits", "userSpaceOnUse"),
            ("x", Math.Floor(placed.Left - room)),
            ("y", Math.Floor(placed.Top - room)),
            ("width", Math.Ceiling(placed.Width + 2 * room)),
            ("height", Math.Ceiling(placed.Height + 2 * room)),
            ("color-interpolation-filters", "sRGB"));
        filter.Add(Element("feGaussianBlur", ("stdDeviation", blur * Unit)));
        Within(Element("g", ("filter", Define(filter, shared: false))), draw);
    }

    /// <summary>
    /// Fills all of a field that lies above each level with that level's colour, in whole thirds of a cell to keep files small.
    /// </summary>
    internal void Terraces(Field field, IEnumerable<(double Level, Colour Colour)> steps, Shape? within)
    {
        const int parts = 3;
        var placing = $"translate({Number(field.Origin.X)} {Number(field.Origin.Y)}) scale({Number(field.Cell / parts, 5)})";
        Within(Element("g", ("transform", placing)), () =>
        {
            foreach (var (level, colour) in steps)
            {
                var data = new StringBuilder();
                foreach (var outline in field.Trace(level, 0.3, within))
                {
                    var whole = outline.Select(point => (X: (int)Math.Round(point.X * parts), Y: (int)Math.Round(point.Y * parts)))
                        .ToArray();
                    data.Append($"M{whole[0].X} {whole[0].Y}l");
                    data.AppendJoin(' ', whole.Zip(whole.Skip(1), (from, to) => $"{to.X - from.X} {to.Y - from.Y}")).Append('z');
                }
                if (data.Length > 0) into.Add(Painted(Element("path", ("d", data.Replace(" -", "-"))), "fill", colour, View));
            }
        });
    }

    private static string ViewBox(Shape view) => $"{Number(view.Left)} {Number(view.Top)} {Number(view.Width)} {Number(view.Height)}";

    private static XElement Element(string name, params (string Name, object? Value)[] attributes) => new(
        Svg + name,
        from attribute in attributes
        where attribute.Value != null
        select new XAttribute(attribute.Name, attribute.Value is double number ? Number(number) : attribute.Value!.ToString()!));

    private XElement PathOf(Shape placed, string rule = "fill-rule") =>
        Element("path", ("d", Data(placed)), (rule, placed.Path.FillType == SKPathFillType.EvenOdd ? "evenodd" : null));

    // In a coarse picture many small curves are shorter as a few straight steps that nobody can tell from them.
    private string Data(Shape placed)
    {
        var exact = placed.ToString();
        if (Finest <= Fine || exact.Length < 120) return exact;
        var straight = placed.Straightened(Finest / 10).ToString();
        return straight.Length < exact.Length ? straight : exact;
    }

    // What lies outside the picture isn't written, so that a portrait can be cut from a whole figure's drawing.
    private bool Shows(Shape placed, double room = 0)
    {
        var reach = room + View.Width / 8;
        return !placed.IsEmpty && placed.Right > View.Left - reach && placed.Left < View.Right + reach
            && placed.Bottom > View.Top - reach && placed.Top < View.Bottom + reach;
    }

    private void Under(SKMatrix placing, Action draw)
    {
        var outer = matrix;
        matrix = placing;
        draw();
        matrix = outer;
    }

    private XElement Within(XElement group, Action draw)
    {
        var outer = into;
        outer.Add(into = group);
        draw();
        into = outer;
        return group;
    }

    private string Define(XElement definition, bool shared = true)
    {
        var key = shared ? definition.ToString() : $"{defined.Count}";
        if (defined.TryGetValue(key, out var known)) return known;
        var id = $"{definition.Name.LocalName[0]}{defined.Count}";
        definition.ReplaceAttributes([new XAttribute("id", id), .. definition.Attributes()]);
        definitions.Add(definition);
        return defined[key] = $"url(#{id})";
    }

    private XElement Painted(XElement element, string part, Paint paint, Shape placed)
    {
        if (paint.Stops is not [var only])
        {
            element.SetAttributeValue(part, Gradient(paint, placed));
            return element;
        }
        element.SetAttributeValue(part, tone(only.Colour).Hex);
        if (only.Colour.A < 1) element.SetAttributeValue(part + "-opacity", Number(only.Colour.A));
        return element;
    }

    // Always in the picture's units: a gradient that follows the box doesn't paint a straight line, whose box has no height.
    private string Gradient(Paint paint, Shape placed)
    {
        Point Find(Point point) =>
            paint.InBox ? (placed.Left + point.X * placed.Width, placed.Top + point.Y * placed.Height) : Place(point);
        Point from = Find(paint.From), to = Find(paint.To);
        if (paint is { IsRound: false, InBox: true } && placed.Width * placed.Height > 0)
        {
            // A slant leans with the box, so that a long bar is lit from above and not from its end.
            Point way = paint.To - paint.From, steepest = (way.X / placed.Width, way.Y / placed.Height);
            to = from + steepest.Unit * (way.Length * way.Length / steepest.Length);
        }
        var gradient = paint.IsRound
            ? Element("radialGradient", ("cx", from.X), ("cy", from.Y), ("r", (to - from).Length))
            : Element("linearGradient", ("x1", from.X), ("y1", from.Y), ("x2", to.X), ("y2", to.Y));
        gradient.SetAttributeValue("gradientUnits", "userSpaceOnUse");
        var squash = placed.Height / placed.Width;
        if (paint is { IsRound: true, InBox: true } && Math.Abs(squash - 1) > 0.01)
            gradient.SetAttributeValue("gradientTransform", $"matrix(1 0 0 {Number(squash, 4)} 0 {Number(from.Y * (1 - squash))})");
        foreach (var (index, (colour, place)) in paint.Stops.Index())
        {
            var offset = place ?? index / (paint.Stops.Length - 1.0);
            gradient.Add(Element("stop", ("offset", offset), ("stop-color", tone(colour).Hex),
                ("stop-opacity", colour.A < 1 ? colour.A : null)));
        }
        return Define(gradient);
    }
}
