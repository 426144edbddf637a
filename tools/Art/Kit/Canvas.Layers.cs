using System.Xml.Linq;
using SkiaSharp;
using static Work.Art.Kit;

namespace Work.Art;

public sealed partial class Canvas
{
    private readonly HashSet<string> layers = [];

    /// <summary>The clips of a figure.</summary>
    public Motions Motions { get; } = new();

    /// <summary>A part of a figure that moves by itself, about a pivot. Each becomes a texture of its own in the game.</summary>
    public void Layer(string name, Point pivot, Action draw, bool hidden = false)
    {
        layers.Add(name);
        var placed = Place(pivot);
        var place = $"{Number(placed.X, 1)} {Number(placed.Y, 1)}";
        Within(Element("g", ("data-layer", name), ("data-pivot", place), ("display", hidden ? "none" : null)), draw);
    }

    /// <summary>A layer that lives by a habit: it sways, floats, pulses or spins in the figure's lively clips.</summary>
    public void Alive(Habit habit, Point pivot, Action draw)
    {
        var name = FreeName("life");
        Motions.Live(name, habit, Dice.Next(), Unit, IsMirrored);
        Layer(name, pivot, draw);
    }

    /// <summary>Adds what a layer does in a clip.</summary>
    internal void Perform(string clip, string layer, Act act) => Motions.Key(clip, layer, act.Channel,
        act.Keys(Motions.Length(clip), Factor(act.Channel)));

    /// <summary>What a channel's values are multiplied by where the canvas now draws.</summary>
    internal double Factor(string channel) =>
        (channel is "x" or "y" ? Unit : 1) * (IsMirrored && channel is "x" or "turn" ? -1 : 1);

    /// <summary>A layer's name with the first number that isn't taken: "cloud-3".</summary>
    public string FreeName(string stem) =>
        Enumerable.Range(1, layers.Count + 1).Select(number => $"{stem}-{number}").First(name => !layers.Contains(name));

    /// <summary>Draws something, and then, below it, whatever follows from its outline: its shadow, a glow, a thick edge.</summary>
    public void Backed(Action draw, Action<Shape> below)
    {
        var outer = into;
        var ground = Element("g");
        outer.Add(ground);
        var silhouette = Silhouette(Within(Element("g"), draw));
        into = ground;
        if (!silhouette.IsEmpty) below(silhouette.Transform(matrix.Invert()));
        into = outer;
    }

    internal bool IsInTheAct { get; private set; }

    /// <summary>Draws a thing that acts as it stands while it wins: roaring, with open wings. For tiles, popups and stills.</summary>
    public void InTheAct(Action draw)
    {
        IsInTheAct = true;
        draw();
        IsInTheAct = false;
    }

    internal void Posed(Point pivot, Act[] acts, Action draw)
    {
        double Held(string channel, double rest) => acts.Where(act => act.Channel == channel).Select(act => act.Acted).FirstOrDefault(rest);
        var size = Held("scale", 1);
        Under(matrix
            .PreConcat(SKMatrix.CreateTranslation((float)(pivot.X + Held("x", 0)), (float)(pivot.Y - Held("y", 0))))
            .PreConcat(SKMatrix.CreateRotationDegrees((float)-Held("turn", 0)))
            .PreConcat(SKMatrix.CreateScale((float)Held("scaleX", size), (float)Held("scaleY", size)))
            .PreConcat(SKMatrix.CreateTranslation((float)-pivot.X, (float)-pivot.Y)), draw);
    }

    private bool IsMirrored => matrix.ScaleX * matrix.ScaleY < matrix.SkewX * matrix.SkewY;

    internal void UseClips(string file) => root.SetAttributeValue("data-clips", file);

    internal IEnumerable<string> Layers => layers;

    /// <summary>Draws something and tells the colour that it has at any place of the drawing.</summary>
    internal Func<Point, Colour> Sampled(Action draw)
    {
        var density = Density;
        using var bitmap = Snapshot(Within(Element("g"), draw), density);
        var pixels = bitmap.Pixels;
        var width = bitmap.Width;
        var height = bitmap.Height;
        return point =>
        {
            var at = (Place(point) - (View.Left, View.Top)) * density;
            if (at.X < 0 || at.Y < 0 || at.X >= width || at.Y >= height) return default;
            var pixel = pixels[(int)at.Y * width + (int)at.X];
            return new(pixel.Red / 255.0, pixel.Green / 255.0, pixel.Blue / 255.0, pixel.Alpha / 255.0);
        };
    }

    private double Density => Math.Min(2, 900 / Math.Max(View.Width, View.Height));

    private Shape Silhouette(XElement group)
    {
        using var bitmap = Snapshot(group, Density);
        var pixels = bitmap.Pixels;
        var field = new Field(new Point(View.Left, View.Top) + new Point(0.5, 0.5) * (1 / Density), 1 / Density, bitmap.Width,
            bitmap.Height);
        return field.Map(index => pixels[index].Alpha / 255.0).Above(0.7, tolerance: 0.4);
    }

    private SKBitmap Snapshot(XElement group, double density) =>
        Renderer.Draw(Write(new XElement(root.Name, root.Attributes(), definitions, group)), density);
}
