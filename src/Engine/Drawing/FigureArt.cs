using System.Numerics;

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
public sealed class FigureArt
{
    private readonly string name;
    private readonly Artwork artwork;
    private readonly Box view;
    private readonly List<FigureLayer> layers = [];
    private readonly OrderedDictionary<string, Drawing> pictures = new(StringComparer.Ordinal);

    /// <param name="name">The figure's name.</param>
    /// <param name="read">Gives its text, now and whenever a layer must be drawn.</param>
    internal FigureArt(string name, Func<byte[]> read)
    {
        this.name = name;
        artwork = new(read);
        var root = SvgElement.Read(read());
        view = root.ViewBox;
        Detail = root.Number("data-detail"u8, 1);
        Clips = root["data-clips"u8] is [_, ..] clips ? SvgElement.Text(clips) : null;
        Walk(root, -1, view.Size / 2, Matrix3x2.Identity);
    }

    public Vector2 Size => view.Size;

    /// <summary>The share of the window's resolution in which it is drawn.</summary>
    internal float Detail { get; }

    /// <summary>The name of the file of clips that the figure shares with others, or none.</summary>
    public string? Clips { get; }

    public IReadOnlyList<FigureLayer> Layers => layers;

    /// <summary>The pictures of its layers by name.</summary>
    internal IReadOnlyDictionary<string, Drawing> Pictures => pictures;

    private void Walk(SvgElement group, int layer, Vector2 pivot, Matrix3x2 around)
    {
        Range? art = null;
        for (var element = group.First; element != null; element = element.Next)
        {
            if (!element.IsArt) continue;
            if (!element.Holds("data-layer="u8))
            {
                art = (art?.Start ?? element.Start)..element.End;
                continue;
            }
            Add(art, layer, pivot);
            art = null;
            var inside = SvgElement.Transform(element["transform"u8]) * around;
            if (element["data-layer"u8] is not [_, ..] layerName)
            {
                Walk(element, layer, pivot, inside);
                continue;
            }
            var turning = view.Size / 2;
            if (SvgElement.Numbers(element["data-pivot"u8]) is [var x, var y])
            {
                turning = Vector2.Transform(new(x, y), around) - view.Low;
                turning.Y = Size.Y - turning.Y;
            }
            layers.Add(new(SvgElement.Text(layerName), layer, turning, element["display"u8].SequenceEqual("none"u8), ""));
            Walk(element, layers.Count - 1, turning, inside);
        }
        Add(art, layer, pivot);
    }

    // Art before the first inner layer belongs to the layer itself; what follows lies above that inner layer.
    private void Add(Range? art, int layer, Vector2 pivot)
    {
        if (art == null) return;
        string plain = $"{name}#{(layer < 0 ? "" : layers[layer].Name)}", picture = plain;
        for (var same = 1; !pictures.TryAdd(picture, new(artwork, art)); same++) picture = $"{plain}+{same}";
        if (layer >= 0 && layer == layers.Count - 1 && layers[layer].Picture.Length == 0)
            layers[layer] = layers[layer] with { Picture = picture };
        else layers.Add(new("", layer, pivot, false, picture));
    }
}
