/*
 * Builds a tree of shapes from the elements of an SVG text once, in the constructor, and then
 * paints that tree on request. Build walks down from the root, hands each element to Group, Use,
 * Photo or Drawn, and then applies its transform, opacity, filter, mask and clip. Boxes travel
 * upwards: Add joins each child's Geometry (the bare outlines, which shares of a box refer to) and
 * Reach (what may be painted, with strokes and blurs) into its group. Skia objects that the tree
 * keeps are gathered by Own and released by Dispose, so nothing can be drawn after that.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// An SVG, or a part of one, ready to be drawn. It knows what the game's art is made of: paths and simple shapes, groups and uses,
/// gradients, patterns, clips, masks, blurs and embedded photos. Any other element is an error.
/// </summary>
/// <remarks>A renderer for all of SVG takes longer to read such a picture than to draw it.</remarks>
internal sealed class SvgPicture : IDisposable
{
    // A blur has faded to nothing at so many standard deviations.
    private const float BlurReach = 3;

    /// <summary>
    /// Both the brush and the reach of a stroke in Drawn use this; if they differed, sharp corners
    /// could stick out of Reach.
    /// </summary>
    private const float MiterLimit = 4;

    private readonly SvgDocument document;
    private readonly List<IDisposable> owned = [];
    private readonly SKPaint brush = new() { IsAntialias = true, StrokeMiter = MiterLimit };
    private readonly SvgShape root;

    /// <param name="document">The whole picture.</param>
    /// <param name="part">Only the elements in this stretch of its text are drawn, inside the groups around them, hidden or not.</param>
    public SvgPicture(SvgDocument document, Range? part = null)
    {
        this.document = document;
        // Build gives null when nothing leaves a mark; an empty shape then keeps Draw and Reach
        // working.
        root = Build(document.Root, new(), part) ?? new();
        if (SvgElement.Numbers(document.Root["data-blur"u8]) is [var x, var y]) Blur(root, new(x, y), Box.Everything);
    }

    /// <summary>The box beyond which nothing is drawn, in the units of the view box.</summary>
    public Box Reach => root.Reach;

    public void Draw(SKCanvas canvas) => root.Draw(canvas, brush);

    public void Dispose()
    {
        brush.Dispose();
        foreach (var thing in owned) thing.Dispose();
    }

    private static Box BoxOf(SKRect rect) => new(new(rect.Left, rect.Top), new(rect.Right, rect.Bottom));

    /// <summary>
    /// Maps shares of a box to units: in a box from (10, 20) to (30, 60), the share (0.5, 0.5)
    /// becomes (20, 40).
    /// </summary>
    private static Matrix3x2 FromShares(Box box) => Matrix3x2.CreateScale(box.Size) * Matrix3x2.CreateTranslation(box.Low);

    private static bool InUnits(SvgElement element, ReadOnlySpan<byte> attribute) => element[attribute].SequenceEqual("userSpaceOnUse"u8);

    private static void Blur(SvgShape shape, Vector2 blur, Box region)
    {
        shape.Blur = blur;
        // A deviation of 2 adds 6 units on each side before the region cuts the result. Geometry
        // stays as it was.
        shape.Reach = new Box(shape.Reach.Low - blur * BlurReach, shape.Reach.High + blur * BlurReach).Cut(region);
    }

    private static void Add(SvgShape group, SvgShape? child)
    {
        if (child == null) return;
        (group.Children ??= []).Add(child);
        // A child's boxes are in its own coordinates, so its Transform must be final before it is
        // added.
        group.Geometry = group.Geometry.Join(child.Geometry.Transform(child.Transform));
        group.Reach = group.Reach.Join(child.Reach.Transform(child.Transform));
    }

    private T Own<T>(T thing) where T : IDisposable
    {
        owned.Add(thing);
        return thing;
    }

    // Gives nothing for what leaves no mark.
    private SvgShape? Build(SvgElement element, SvgStyle style, Range? part)
    {
        // With a part of 100..200, a group that starts at 40 is only a way to the part, so it
        // keeps the range and may be hidden. Its child at 120 drops the range and is drawn whole,
        // with the usual check for hidden elements below it.
        if (part?.Start.Value <= element.Start) part = null;
        if (part == null && element["display"u8].SequenceEqual("none"u8)) return null;
        style = style.In(element, document);
        var shape = element.Is("g"u8) || element.Is("svg"u8) ? Group(element, style, part)
            : element.Is("use"u8) ? Use(element, style)
            : element.Is("image"u8) ? Photo(element)
            : Drawn(element, style);
        if (shape.Reach.Empty) return null;
        // The shape's own placing acts first, then the attribute: a use with x = 10 and "scale(2)"
        // lands at 20.
        shape.Transform *= SvgElement.Transform(element["transform"u8]);
        shape.Opacity = element.Number("opacity"u8, 1);
        // The blur comes before the clip, because it widens Reach and the clip must have the last
        // word on it.
        if (element["filter"u8] is [_, ..] filter) Filter(shape, document.Find(filter));
        // Group is called directly, as Build would refuse a mask element. The new style keeps the
        // mask from inheriting anything from what it covers.
        if (element["mask"u8] is [_, ..] mask) shape.Mask = Group(document.Find(mask), new());
        if (element["clip-path"u8] is [_, ..] clip)
        {
            shape.Clip = Clip(document.Find(clip));
            shape.Reach = shape.Reach.Cut(BoxOf(shape.Clip.Bounds));
        }
        return shape.Reach.Empty ? null : shape;
    }

    private SvgShape Group(SvgElement element, SvgStyle style, Range? part = null)
    {
        var group = new SvgShape();
        // End lies just behind the last tag, so a child that ends at 100 is outside a part of
        // 100..200. Without a part both comparisons are false and no child is skipped for its
        // place.
        for (var child = element.First; child != null; child = child.Next)
            if (!(child.End <= part?.Start.Value || child.Start >= part?.End.Value) && child.IsArt) Add(group, Build(child, style, part));
        return group;
    }

    private SvgShape Use(SvgElement element, SvgStyle style)
    {
        var used = document.Find(element["href"u8]);
        var area = element.Area();
        var shape = new SvgShape { Transform = Matrix3x2.CreateTranslation(area.Low) };
        if (!used.Is("symbol"u8))
        {
            Add(shape, Build(used, style, null));
            return shape;
        }
        // A symbol keeps its proportions, stands in the middle of its box and is cut at it.
        var symbol = Group(used, style.In(used, document));
        var view = used.ViewBox;
        // The smaller ratio lets both sides fit: a view of 100 by 50 in an area of 200 by 200 is
        // scaled by 2. The clip below is in view units, hence the division by the scale: 100 by
        // 100 around the middle.
        var scale = Math.Min(area.Size.X / view.Size.X, area.Size.Y / view.Size.Y);
        symbol.Transform = Matrix3x2.CreateTranslation(-view.Middle) * Matrix3x2.CreateScale(scale)
            * Matrix3x2.CreateTranslation(area.Size / 2);
        using var builder = new SKPathBuilder();
        builder.AddRect(SvgShape.Rect(new(view.Middle - area.Size / scale / 2, view.Middle + area.Size / scale / 2)));
        symbol.Clip = Own(builder.Detach());
        Add(shape, symbol);
        return shape;
    }

    private SvgShape Photo(SvgElement element)
    {
        var address = element["href"u8];
        // The photo is the base64 text behind the first comma of the address.
        var data = Convert.FromBase64String(SvgElement.Text(address[(address.IndexOf((byte)',') + 1)..]));
        var photo = SKImage.FromEncodedData(data) ?? throw new FormatException("A photo cannot be read.");
        return new() { Photo = Own(photo), Geometry = element.Area(), Reach = element.Area() };
    }

    private SvgShape Drawn(SvgElement element, SvgStyle style)
    {
        var outline = Outline(element);
        outline.FillType = style.Rule;
        // Tight bounds leave out the control points of curves, which would otherwise stretch
        // gradients measured in shares of this box.
        var box = BoxOf(outline.TightBounds);
        // A miter tip reaches up to the limit times half the width, a square cap's corner √2
        // times: for a width of 2, that is 4 or about 1.41 units.
        var edge = style.Stroke.IsNone ? 0 : style.StrokeWidth / 2 * (style.Join == SKStrokeJoin.Miter ? MiterLimit : MathF.Sqrt(2));
        return new()
        {
            Outline = outline,
            Style = style,
            Geometry = box,
            Reach = box.Grow(edge),
            FillShader = Shader(style.Fill.Server, box),
            StrokeShader = Shader(style.Stroke.Server, box),
        };
    }

    private SKPath Outline(SvgElement element)
    {
        if (element.Is("path"u8)) return Path(SvgElement.Text(element["d"u8]));
        // Further pairs after an M are lines in path data, so "0,0 4,0 4,3" becomes a closed
        // triangle.
        if (element.Is("polygon"u8)) return Path($"M{SvgElement.Text(element["points"u8])}Z");
        using var builder = new SKPathBuilder();
        // One fallback chain serves all the round shapes: ry falls back to rx, and rx to r.
        var round = element.Number("rx"u8, element.Number("r"u8, 0));
        var radius = new Vector2(round, element.Number("ry"u8, round));
        var middle = new Vector2(element.Number("cx"u8, 0), element.Number("cy"u8, 0));
        if (element.Is("circle"u8) || element.Is("ellipse"u8)) builder.AddOval(SvgShape.Rect(new(middle - radius, middle + radius)));
        else if (element.Is("rect"u8))
        {
            var area = element.Area();
            // Corners take at most half a side: a radius of 3 in a 10 by 4 rectangle becomes 3 by
            // 2.
            radius = Vector2.Min(radius, area.Size / 2);
            builder.AddRoundRect(SvgShape.Rect(area), radius.X, radius.Y);
        }
        else throw new FormatException($"The element {SvgElement.Text(element.Name)} cannot be drawn.");
        return Own(builder.Detach());
    }

    private SKPath Path(string data) =>
        Own(SKPath.ParseSvgPathData(data) ?? throw new FormatException($"Expected a path, got \"{data}\"."));

    private SKPath Clip(SvgElement clip)
    {
        if (clip.First is not { Next: null } only) throw new FormatException("A clip is one shape.");
        var outline = Outline(only);
        outline.FillType = SvgStyle.RuleOf(only["clip-rule"u8]);
        return outline;
    }

    private static void Filter(SvgShape shape, SvgElement filter)
    {
        if (filter.First is not { Next: null } blur || !blur.Is("feGaussianBlur"u8)) throw new FormatException("A filter is one blur.");
        var deviation = SvgElement.Numbers(blur["stdDeviation"u8]);
        // Without units of its own, the region is the shape's box plus a tenth on each side: 0 to
        // 100 becomes -10 to 110.
        var region = InUnits(filter, "filterUnits"u8) ? filter.Area() : filter.Area(-0.1f, 1.2f).Transform(FromShares(shape.Geometry));
        // A single deviation is both first and last, so it counts for both axes.
        Blur(shape, new(deviation[0], deviation[^1]), region);
    }

    private SKShader? Shader(SvgElement? server, Box box) =>
        server == null ? null : Own(server.Is("pattern"u8) ? Pattern(server) : Gradient(server, box));

    private SKShader Pattern(SvgElement pattern)
    {
        var tile = SvgShape.Rect(pattern.Area());
        using var recorder = new SKPictureRecorder();
        // The tile is recorded during construction with the shared brush, and its content inherits
        // no style from the shape it fills.
        Group(pattern, new()).Draw(recorder.BeginRecording(tile), brush);
        var placing = SvgShape.Matrix(SvgElement.Transform(pattern["patternTransform"u8]));
        return Own(recorder.EndRecording()).ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, SKFilterMode.Linear, placing, tile);
    }

    private static SKShader Gradient(SvgElement gradient, Box box)
    {
        var stops = new List<SvgElement>();
        for (var stop = gradient.First; stop != null; stop = stop.Next) stops.Add(stop);
        SKColor[] colors = [.. stops.Select(stop => SvgInk.Read(stop["stop-color"u8]).Faded(stop.Number("stop-opacity"u8, 1)))];
        float[] offsets = [.. stops.Select(stop => stop.Number("offset"u8, 0))];
        var units = InUnits(gradient, "gradientUnits"u8) ? Matrix3x2.Identity : FromShares(box);
        // The gradient's own transform acts first, still in shares where those are used, and only
        // then is the result laid over the box.
        var placing = SvgShape.Matrix(SvgElement.Transform(gradient["gradientTransform"u8]) * units);
        var shader = gradient.Is("linearGradient"u8)
            ? SKShader.CreateLinearGradient(
                new(gradient.Number("x1"u8, 0), gradient.Number("y1"u8, 0)), new(gradient.Number("x2"u8, 1), gradient.Number("y2"u8, 0)),
                colors, offsets, SKShaderTileMode.Clamp, placing)
            : SKShader.CreateRadialGradient(
                new(gradient.Number("cx"u8, 0.5f), gradient.Number("cy"u8, 0.5f)), gradient.Number("r"u8, 0.5f),
                colors, offsets, SKShaderTileMode.Clamp, placing);
        // Where Skia makes no shader, an empty one paints nothing; Own and Dispose need a real
        // object here.
        return shader ?? SKShader.CreateEmpty();
    }
}
