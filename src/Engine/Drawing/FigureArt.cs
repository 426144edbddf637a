using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Engine;

/// <summary>One part of a moving picture, drawn in the order of the list.</summary>
/// <param name="Name">Empty for art that lies between named layers.</param>
/// <param name="Parent">The index of the layer it moves with; -1 for none.</param>
/// <param name="Pivot">Its turning point in units, counted from the figure's lower left corner, y up.</param>
/// <param name="Hidden">It is not seen at rest.</param>
/// <param name="Picture">
/// The name for a <see cref="Sprite"/>, or empty. The picture has the size of the whole figure, with the layer in its place:
/// a sprite with <c>Pivot = layer.Pivot / figure.Size</c> turns about the right point.
/// </param>
public sealed record FigureLayer(string Name, int Parent, Vector2 Pivot, bool Hidden, string Picture);

/// <summary>The layers of a figure's SVG: each group with "data-layer" becomes one.</summary>
public sealed partial class FigureArt
{
    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    private readonly string name;
    private readonly Action<string, Func<string>> addPicture;
    private readonly Box view;
    private readonly List<FigureLayer> layers = [];
    private readonly Dictionary<string, XElement> ids = new(StringComparer.Ordinal);

    private FigureArt(string name, XElement root, Action<string, Func<string>> addPicture)
    {
        this.name = name;
        this.addPicture = addPicture;
        view = Pictures.ViewBox(new XElement(root.Name, root.Attributes()).ToString());
        Clips = root.Attribute("data-clips")?.Value;
        foreach (var element in root.Descendants())
            if (element.Attribute("id") is { } id) ids.TryAdd(id.Value, element);
        Walk(root, -1, view.Size / 2, Matrix3x2.Identity);
    }

    public Vector2 Size => view.Size;

    /// <summary>The name of the file of clips that the figure shares with others, or none.</summary>
    public string? Clips { get; }

    public IReadOnlyList<FigureLayer> Layers => layers;

    /// <param name="name">The figure's name.</param>
    /// <param name="svg">Its text.</param>
    /// <param name="addPicture">Takes the name of a layer's picture and what gives its SVG text.</param>
    internal static FigureArt Read(string name, string svg, Action<string, Func<string>> addPicture) => new(name, XElement.Parse(svg), addPicture);

    private void Walk(XElement group, int layer, Vector2 pivot, Matrix3x2 around)
    {
        var art = new List<XElement>();
        foreach (var element in group.Elements())
        {
            bool isLayer = element.Attribute("data-layer") != null;
            if (!isLayer && !element.Descendants().Any(inner => inner.Attribute("data-layer") != null))
            {
                if (element.Name.LocalName is not ("defs" or "title" or "desc" or "clipPath" or "mask" or "filter" or "symbol" or "style") && !element.Name.LocalName.EndsWith("Gradient", StringComparison.Ordinal)) art.Add(element);
                continue;
            }
            Add(art, layer, pivot);
            var inside = Transform(element.Attribute("transform")?.Value) * around;
            if (!isLayer)
            {
                Walk(element, layer, pivot, inside);
                continue;
            }
            var turning = element.Attribute("data-pivot") is { } given ? Vector2.Transform(Point(given.Value), around) - view.Low : view.Size / 2;
            if (element.Attribute("data-pivot") != null) turning.Y = Size.Y - turning.Y;
            layers.Add(new(element.Attribute("data-layer")!.Value, layer, turning, element.Attribute("display")?.Value == "none", ""));
            Walk(element, layers.Count - 1, turning, inside);
        }
        Add(art, layer, pivot);
    }

    // Art before the first inner layer belongs to the layer itself; what follows lies above that inner layer.
    private void Add(List<XElement> art, int layer, Vector2 pivot)
    {
        if (art.Count == 0) return;
        XElement[] elements = [.. art];
        art.Clear();
        string picture = $"{name}#{(layer < 0 ? "" : layers[layer].Name)}";
        if (layer >= 0 && layer == layers.Count - 1 && layers[layer].Picture.Length == 0) layers[layer] = layers[layer] with { Picture = picture = Free(picture) };
        else layers.Add(new("", layer, pivot, false, picture = Free(picture)));
        addPicture(picture, () => Document(elements));
    }

    private string Free(string picture)
    {
        int same = layers.Count(layer => layer.Picture == picture || layer.Picture.StartsWith(picture + "+", StringComparison.Ordinal));
        return same == 0 ? picture : $"{picture}+{same}";
    }

    // A document with these elements alone, inside the groups around them, and with everything they refer to.
    private string Document(XElement[] elements)
    {
        var inner = elements.Select(element => new XElement(element)).ToArray<object>();
        XElement? group = null;
        foreach (var above in elements[0].Ancestors())
        {
            group = new XElement(above.Name, above.Attributes().Where(attribute => attribute.Name != "display"), inner);
            inner = [group];
        }
        var used = new HashSet<string>(group!.DescendantsAndSelf().Select(element => element.Attribute("id")?.Value).OfType<string>());
        var needed = new List<XElement>();
        var open = new Stack<string>([group.ToString(SaveOptions.DisableFormatting)]);
        while (open.TryPop(out var text))
        {
            foreach (Match match in References().Matches(text))
            {
                if (!used.Add(match.Groups[1].Value) || !ids.TryGetValue(match.Groups[1].Value, out var element)) continue;
                needed.Add(new XElement(element));
                open.Push(element.ToString(SaveOptions.DisableFormatting));
            }
        }
        group.AddFirst(new XElement(Svg + "defs", needed));
        return group.ToString(SaveOptions.DisableFormatting);
    }

    private static Vector2 Point(string text)
    {
        var numbers = Numbers(text);
        return new(numbers[0], numbers[1]);
    }

    private static float[] Numbers(string text) => [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(part => float.Parse(part, CultureInfo.InvariantCulture))];

    private static Matrix3x2 Transform(string? text)
    {
        var result = Matrix3x2.Identity;
        if (text == null) return result;
        foreach (Match match in Transforms().Matches(text))
        {
            var n = Numbers(match.Groups[2].Value);
            float turn = n[0] * MathF.PI / 180;
            result = match.Groups[1].Value switch
            {
                "translate" => Matrix3x2.CreateTranslation(n[0], n.Length > 1 ? n[1] : 0),
                "scale" => Matrix3x2.CreateScale(n[0], n.Length > 1 ? n[1] : n[0]),
                "rotate" => Matrix3x2.CreateRotation(turn, n.Length > 2 ? new(n[1], n[2]) : Vector2.Zero),
                "skewX" => Matrix3x2.CreateSkew(turn, 0),
                "skewY" => Matrix3x2.CreateSkew(0, turn),
                _ => new(n[0], n[1], n[2], n[3], n[4], n[5]),
            } * result;
        }
        return result;
    }

    [GeneratedRegex("""(?:url\(['"]?|href=["'])#([^'")]+)""")]
    private static partial Regex References();

    [GeneratedRegex(@"(translate|scale|rotate|skewX|skewY|matrix)\s*\(([^)]*)\)")]
    private static partial Regex Transforms();
}
