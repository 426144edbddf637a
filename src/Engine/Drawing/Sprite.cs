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
/// with a <see cref="Border"/> it is drawn once for the first size and then stretched, for what changes its size while shown.
/// </remarks>
public class Sprite : Node
{
    private string name = "";
    private Picture? picture;
    private Vector2 size;
    private Border border;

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
        }
    }

    /// <summary>The natural size until another is set.</summary>
    public override Vector2 Size
    {
        get => size == default ? NaturalSize : size;
        set
        {
            if (size == value) return;
            if (border == default) picture = null;
            size = value;
        }
    }

    /// <summary>The picture's own size; known at once, before its pixels are there.</summary>
    public Vector2 NaturalSize => Source.Size;

    /// <summary>The picture can be seen: its pixels have arrived.</summary>
    public bool Ready => Source.Ready;

    /// <summary>Sides that keep their size when the picture is stretched.</summary>
    public Border Border { get => border; set => border = value; }

    /// <summary>How much of the picture is seen, 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    public FillFrom FillFrom { get; set; }

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>Colours the picture from top to bottom.</summary>
    public Gradient? Gradient { get; set; }

    /// <summary>The part of the picture that is shown, in shares of it: (0, 0) lower left, (1, 1) upper right.</summary>
    public Box Part { get; set; } = new(Vector2.Zero, Vector2.One);

    /// <summary>Moves the picture inside its box, in shares of it; what leaves on one side comes back on the other.</summary>
    public Vector2 Scroll { get; set; }

    /// <summary>Adds its light to what lies below.</summary>
    public bool Additive { get; set; }

    private Picture Source => picture ??= name.Length == 0 ? Engine.Picture.None : App.Pictures.Find(name, size);

    /// <summary>Goes back to the picture's own size, also for the next picture.</summary>
    public void SetNaturalSize() => Size = default;

    /// <summary>Moves the share that is seen.</summary>
    public Tween FillTo(float to, double seconds) => Animate(FillAmount, to, seconds, value => FillAmount = value);
}
