using System.Xml.Linq;
using Engine;
using SkiaSharp;

namespace Work.Art;

/// <summary>Turns SVG text into pixels with the renderer that the game uses.</summary>
internal static class Renderer
{
    public static SKBitmap Draw(string svg, double density)
    {
        var document = new SvgDocument(System.Text.Encoding.UTF8.GetBytes(svg));
        using var picture = new SvgPicture(document);
        var view = document.Root.ViewBox;
        var bitmap = new SKBitmap((int)Math.Ceiling(view.Size.X * density), (int)Math.Ceiling(view.Size.Y * density));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale((float)density);
        canvas.Translate(-view.Low.X, -view.Low.Y);
        picture.Draw(canvas);
        return bitmap;
    }

    /// <summary>How many layers a figure has, and the bytes of their textures in a window of 1280 x 720.</summary>
    public static (int Layers, long Bytes) Weigh(string svg, double width)
    {
        var figure = new FigureArt("", () => System.Text.Encoding.UTF8.GetBytes(svg));
        long bytes = 0;
        foreach (var layer in figure.Pictures.Values)
        {
            using var raster = Raster.Draw(layer, width <= 300 ? 1.5f : 1.125f);
            bytes += 4L * raster.Width * raster.Height;
        }
        return (figure.Pictures.Count, bytes);
    }

    /// <summary>A figure's SVG as it stands at one moment of a clip, in a box that may be larger than its own.</summary>
    public static string Pose(string svg, Clip clip, double seconds, Shape view)
    {
        var document = XElement.Parse(svg);
        document.SetAttributeValue("viewBox", $"{view.Left} {view.Top} {view.Width} {view.Height}");
        document.Attribute("xmlns")?.Remove();
        foreach (var group in document.Descendants().Where(group => group.Attribute("clip-path") != null && HasLayers(group)).ToArray())
        {
            CutParts(group, group.Attribute("clip-path")!);
            group.SetAttributeValue("clip-path", null);
        }
        foreach (var layer in document.Descendants().Where(element => element.Attribute("data-layer") != null))
        {
            var tracks = clip.Tracks.Where(track => track.Layer == layer.Attribute("data-layer")!.Value)
                .ToDictionary(track => track.Channel);
            float Value(Channel channel, float rest) => tracks.TryGetValue(channel, out var track) ? track.At((float)seconds) : rest;
            var pivot = Kit.Points(layer.Attribute("data-pivot")!.Value.Replace(' ', ','))[0];
            var scale = Value(Channel.Scale, 1);
            layer.SetAttributeValue("transform", $"translate({pivot.X + Value(Channel.X, 0):0.##} {pivot.Y - Value(Channel.Y, 0):0.##}) "
                + $"rotate({-Value(Channel.Turn, 0):0.##}) "
                + $"scale({Value(Channel.ScaleX, scale):0.###} {Value(Channel.ScaleY, scale):0.###}) "
                + $"translate({-pivot.X} {-pivot.Y})");
            if (tracks.ContainsKey(Channel.Alpha)) layer.SetAttributeValue("opacity", Kit.Number(Value(Channel.Alpha, 1)));
            if (tracks.TryGetValue(Channel.Show, out var show))
                layer.SetAttributeValue("display", show.Values[show.KeyAt((float)seconds)] > 0 ? null : "none");
        }
        return Canvas.Write(document);
    }

    // In the game each layer is a picture of its own, so the cut moves with it.
    private static void CutParts(XElement group, XAttribute cut)
    {
        foreach (var part in group.Elements().ToArray())
        {
            if (HasLayers(part)) CutParts(part, cut);
            else part.ReplaceWith(new XElement("g", cut, part));
        }
    }

    private static bool HasLayers(XElement element) => element.DescendantsAndSelf().Any(part => part.Attribute("data-layer") != null);
}
