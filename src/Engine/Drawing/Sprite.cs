using System.Numerics;

namespace Engine;

/// <summary>From which side a picture fills up.</summary>
public enum FillFrom : byte { Left, Right, Bottom, Top, Clockwise, Anticlockwise }

/// <summary>The parts of a picture's sides that keep their size when it is stretched, in its own units.</summary>
public readonly record struct Border(float Left, float Right, float Top, float Bottom)
{
    public Border(float all)
        : this(all, all, all, all) { }

    public static implicit operator Border(float all) => new(all);
}

/// <summary>A picture by name: "icon/shop", a recipe such as "button:gold", or "white". An empty or unknown name draws nothing.</summary>
/// <remarks>
/// A file's picture has its natural size until it gets another. A recipe is drawn anew for each size;
/// with a <see cref="Border"/> it and its successors are drawn for the first size and then stretched, for what changes its size while shown.
/// </remarks>
public partial class Sprite : Node
{
    private static readonly Box Whole = new(Vector2.Zero, Vector2.One);

    private string name = "";
    private Picture? picture, seen;
    private long seenIn;
    private Vector2 size, drawnFor;
    private Border border;
    private Matrix3x2 drawnAt;
    private float steadyScale = 1;
    private int steadyFrames;

    public Sprite() { }

    public Sprite(string? picture) => Picture = picture ?? "";

    /// <summary>The picture's name.</summary>
    public string Picture
    {
        get => name;
        set
        {
            if (name == value) return;
            name = value ?? "";
            picture = null;
            App.Pictures.Expect(name);
        }
    }

    /// <summary>The natural size until another is set.</summary>
    public override Vector2 Size
    {
        get => size == default ? NaturalSize : size;
        set
        {
            if (size == value) return;
            // What was asked for ahead, without a size yet, is drawn for the first that it gets.
            if (border == default || size == default)
            {
                picture = null;
                drawnFor = value;
            }
            size = value;
        }
    }

    /// <summary>The picture's own size; known at once, before its pixels are there.</summary>
    public Vector2 NaturalSize => Source.Size;

    /// <summary>The picture can be seen: its pixels have arrived. Who waits for it brings it too.</summary>
    public bool Ready => Source.Ready;

    /// <summary>Sides that keep their size when the picture is stretched.</summary>
    public Border Border { get => border; set => border = value; }

    /// <summary>How much of the picture is seen, 0 to 1. With a <see cref="Border"/> it gets shorter and keeps its ends.</summary>
    public float FillAmount { get; set; } = 1;

    public FillFrom FillFrom { get; set; }

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>Colours the picture from top to bottom.</summary>
    public Gradient? Gradient { get; set; }

    /// <summary>The part of the picture that is shown, in shares of it: (0, 0) lower left, (1, 1) upper right.</summary>
    public Box Part { get; set; } = Whole;

    /// <summary>Moves the picture inside its box, in shares of it; what leaves on one side comes back on the other.</summary>
    public Vector2 Scroll { get; set; }

    /// <summary>Adds its light to what lies below.</summary>
    public bool Additive { get; set; }

    internal Picture Source => picture ??= name.Length == 0 ? Engine.Picture.None : App.Pictures.Find(name, drawnFor);

    /// <summary>Goes back to the picture's own size, also for the next picture.</summary>
    public void SetNaturalSize() => Size = default;

    /// <summary>Moves the share that is seen.</summary>
    public Tween FillTo(float to, double seconds) => Animate(FillAmount, to, seconds, value => FillAmount = value);

    protected override void OnDraw(Painter painter)
    {
        var source = Source;
        var natural = source.Size;
        if (natural.X <= 0 || natural.Y <= 0 || FillAmount <= 0) return;
        var bounds = Bounds;
        var stretch = bounds.Size / natural;
        var blank = source == App.Pictures.Blank;
        var factor = border == default && !blank ? Math.Max(Math.Abs(stretch.X), Math.Abs(stretch.Y)) : 1;
        var density = painter.PixelsPerUnit * painter.ScaleY * factor;
        if (source.TryPatch(density, blank ? 1 : factor * LastingScale(painter.ScaleY), out var patch)) seen = source;
        else if (!StaysSeen(natural) || !seen!.TryPatch(density, 1, out patch))
        {
            if (!source.Ready) painter.Lack(source, bounds);
            return;
        }
        seenIn = App.Clock.Frame;
        painter.Additive = Additive;
        if (blank && FillAmount >= 1 && Gradient is null or { Opaque: true }) painter.Cover(bounds, Touchable);
        var still = painter.IsStill(ref drawnAt);
        if (border != default || FillAmount < 1 || Scroll != default || Part != Whole || Gradient != null)
        {
            DrawParts(painter, patch, bounds, natural);
            return;
        }
        var box = new Box(bounds.Low + patch.Box.Low * stretch, bounds.Low + patch.Box.High * stretch);
        // A picture that has exactly the window's pixels is sharp only on whole ones.
        if (still && !blank && Math.Abs(patch.Density - density) < 0.001f)
        {
            var pixel = painter.ToPixel(box.Low);
            var shift = painter.FromPixel(new(MathF.Round(pixel.X), MathF.Round(pixel.Y))) - box.Low;
            box = new(box.Low + shift, box.High + shift);
        }
        var area = patch.Source;
        if (!painter.Upright && !blank)
        {
            // A turned edge is smoothed by the empty ring around the picture.
            box = new(box.Low - stretch * (0.5f / patch.Density), box.High + stretch * (0.5f / patch.Density));
            area = area.Grow(1.5f / patch.Page.Size);
        }
        box = Mirror(box, bounds);
        painter.Quad(patch.Page, box, area);
    }

    // A button that is pressed keeps its face until the pressed one has arrived.
    private bool StaysSeen(Vector2 natural) => seen is { Patches.Length: > 0 } && seen.Size == natural && seenIn >= App.Clock.Frame - 1;

    // A picture is made larger for a scale that stays, not for one that is on its way.
    private float LastingScale(float scale)
    {
        if (Math.Abs(scale - steadyScale) > 0.1f * steadyScale)
        {
            steadyScale = scale;
            steadyFrames = 0;
        }
        return ++steadyFrames > 10 ? steadyScale : 1;
    }

    private Box Mirror(Box box, Box bounds)
    {
        var sum = bounds.Low + bounds.High;
        if (FlipX) box = new(box.Low with { X = sum.X - box.Low.X }, box.High with { X = sum.X - box.High.X });
        if (FlipY) box = new(box.Low with { Y = sum.Y - box.Low.Y }, box.High with { Y = sum.Y - box.High.Y });
        return box;
    }
}
