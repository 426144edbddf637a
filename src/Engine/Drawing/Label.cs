using System.Numerics;

namespace Engine;

/// <summary>A text. Without a size of its own it is as large as what is printed.</summary>
/// <remarks>
/// Signs in the text colour and size parts of it, see <see cref="Engine.Markup"/>; a player's text goes through
/// <see cref="Engine.Markup.Escape"/> first.
/// <c>new Label("보상을 받았습니다.") { FontSize = 17, Width = 300, Wrap = true }</c>
/// </remarks>
public class Label : Node
{
    private readonly TextLayout layout = new();
    private string? text = "";
    private char[] written = [];
    private int writtenLength;
    private Vector2 box;
    private float fontSize = 16;
    private Weight weight = Weight.SemiBold;
    private Align align = Align.Center;
    private float letterSpacing;
    private float lineSpacing = 1;
    private int maxLines;
    private bool wrap, fit, evenDigits, markup = true;
    private bool stale = true;
    private Shape[] shapes = [];
    private ShapeState shaped;
    private int edition;
    private Matrix3x2 drawnAt;
    private float steadyScale = 1, lastScale = 1;
    private int steadyFrames;

    public Label() { }

    public Label(string text) => Text = text;

    public string Text
    {
        get => text ??= new(Characters);
        set
        {
            stale |= !Characters.SequenceEqual(value);
            text = value ?? "";
        }
    }

    public float FontSize { get => fontSize; set => Set(ref fontSize, value); }

    public Weight Weight { get => weight; set => Set(ref weight, value); }

    /// <summary>
    /// The colour of the letters, where no sign gives another. Outline and shadow keep theirs; <see cref="Node.Tint"/> colours all.
    /// </summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Colours each line from top to bottom, in place of <see cref="Color"/>.</summary>
    public Gradient? Gradient { get; set; }

    /// <summary>Draws a line around the letters, under their fill.</summary>
    public Color? Outline { get; set; }

    /// <summary>The outline's line for size 1; half of it is seen.</summary>
    public float OutlineWidth { get; set; } = 0.15f;

    /// <summary>A hard copy below the text, lower by 6 % of the size.</summary>
    public Color? Shadow { get; set; }

    public Align Align { get => align; set => Set(ref align, value); }

    public AlignY AlignY { get; set; } = AlignY.Middle;

    /// <summary>Breaks lines at the label's width.</summary>
    public bool Wrap { get => wrap; set => Set(ref wrap, value); }

    /// <summary>What needs more lines ends in an ellipsis; 0 for no limit.</summary>
    public int MaxLines { get => maxLines; set => Set(ref maxLines, value); }

    /// <summary>Makes the letters smaller until the text fits into the label's width and height.</summary>
    public bool Fit { get => fit; set => Set(ref fit, value); }

    /// <summary>More room between letters, in units.</summary>
    public float LetterSpacing { get => letterSpacing; set => Set(ref letterSpacing, value); }

    /// <summary>Stretches the distance of lines.</summary>
    public float LineSpacing { get => lineSpacing; set => Set(ref lineSpacing, value); }

    /// <summary>Gives all digits one width, for amounts that change.</summary>
    public bool EvenDigits { get => evenDigits; set => Set(ref evenDigits, value); }

    /// <summary>Reads signs in the text; without it every character is shown.</summary>
    public bool Markup { get => markup; set => Set(ref markup, value); }

    /// <summary>The size of what is printed, whatever the label's own size.</summary>
    public Vector2 PrintedSize => Layout.Size;

    /// <summary>The number of printed lines.</summary>
    public int Lines => Layout.Lines;

    private float printedFontSize;

    /// <summary>The box in which the text is placed; a side of 0 follows the text.</summary>
    public override Vector2 Size
    {
        get => box is { X: > 0, Y: > 0 } ? box : new(box.X > 0 ? box.X : PrintedSize.X, box.Y > 0 ? box.Y : PrintedSize.Y);
        set => Set(ref box, value);
    }

    /// <summary>The width of the box; the height goes on following the text.</summary>
    public override float Width { get => Size.X; set => Set(ref box, new(value, box.Y)); }

    /// <summary>The height of the box; the width goes on following the text.</summary>
    public override float Height { get => Size.Y; set => Set(ref box, new(box.X, value)); }

    internal ReadOnlySpan<char> Characters => text != null ? text : written.AsSpan(0, writtenLength);

    internal Font Font => Font.Of(weight);

    internal float LineWidth => box.X;

    private TextLayout Layout
    {
        get
        {
            if (!stale) return layout;
            stale = false;
            float factor = 1;
            var room = wrap && box.X > 0 ? box.X : float.PositiveInfinity;
            layout.Build(this, factor, room);
            // Rather than breaking a word, the letters get a little smaller.
            while (fit && factor > 0.3f && (TooLarge(out var excess) || layout.BrokeWord && factor > 0.6f))
            {
                // Without line breaks the width follows the size exactly; with them it is tried step by step.
                factor *= wrap ? 0.95f : Math.Min(1 / excess, 0.999f);
                layout.Build(this, factor, room);
            }
            printedFontSize = fontSize * factor;
            edition++;
            return layout;
        }
    }

    /// <summary>Loads the fonts on another thread: the first one takes a while, in which the window can open.</summary>
    public static void PrepareFonts() => Task.Run(() =>
    {
        foreach (var weight in Enum.GetValues<Weight>()) Font.Of(weight);
    });

    /// <summary>Sets the text without a string, for one that changes frame after frame.</summary>
    public void Write(ReadOnlySpan<char> characters)
    {
        if (Characters.SequenceEqual(characters)) return;
        if (written.Length < characters.Length) written = new char[characters.Length * 2];
        characters.CopyTo(written);
        text = null;
        writtenLength = characters.Length;
        stale = true;
    }

    /// <summary>Moves the size of the letters.</summary>
    public Tween FontSizeTo(float to, double seconds) => Animate(FontSize, to, seconds, value => FontSize = value);

    private bool TooLarge(out float excess)
    {
        excess = Math.Max(box.X > 0 ? layout.Size.X / box.X : 0, box.Y > 0 ? layout.Size.Y / box.Y : 0);
        return excess > 1.0001f;
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        stale = true;
    }

    protected override void OnDraw(Painter painter)
    {
        var letters = Layout.Letters;
        if (letters.Length == 0) return;
        var still = painter.IsStill(ref drawnAt);
        FollowScale(painter.ScaleY);
        var pictures = App.Pictures;
        var pixels = pictures.PixelsPerUnit * steadyScale;
        still &= pictures.PixelsPerUnit == painter.PixelsPerUnit && Math.Abs(painter.ScaleY - steadyScale) < 0.0001f;
        var bounds = Bounds;
        var top = AlignY switch
        {
            AlignY.Top => bounds.High.Y,
            AlignY.Bottom => bounds.Low.Y + layout.Size.Y,
            _ => bounds.Middle.Y + layout.Size.Y / 2,
        };
        var state = new ShapeState(edition, pictures.Glyphs.Edition, pixels, Outline == null ? 0 : OutlineWidth,
            new(bounds.Low.X, top), still ? drawnAt : default);
        if (state != shaped) MakeShapes(painter, state, still);
        if (Shadow is { } shadow)
        {
            var drop = Math.Max(printedFontSize * 0.06f, 1.2f);
            if (still) drop = MathF.Round(drop * pixels) / pixels;
            DrawShapes(painter, Outline != null, new(0, -drop), pixels, shadow);
        }
        if (Outline is { } outline) DrawShapes(painter, true, default, pixels, outline);
        DrawLetters(painter, pixels);
    }

    // Letters are made for the label's lasting scale, never for one that is on its way.
    private void FollowScale(float scale)
    {
        steadyFrames = scale == lastScale ? steadyFrames + 1 : 0;
        lastScale = scale;
        if (scale != steadyScale && steadyFrames > 10 && scale > 0.05f) steadyScale = scale;
    }

    private void MakeShapes(Painter painter, in ShapeState state, bool still)
    {
        var letters = layout.Letters;
        if (shapes.Length < letters.Length) shapes = new Shape[Math.Max(letters.Length, shapes.Length * 2)];
        for (var i = 0; i < letters.Length; i++)
        {
            var letter = letters[i];
            var place = state.Corner + letter.Place;
            var size = letter.Size * state.Pixels;
            var shift = 0;
            if (still)
            {
                var pixel = painter.ToPixel(place);
                place = painter.FromPixel(new(GlyphCache.Snap(pixel.X, size, out shift), MathF.Round(pixel.Y)));
            }
            var glyphs = App.Pictures.Glyphs;
            var outline = state.Outline > 0 ? glyphs.Get(letter.Letter, size, shift, state.Outline * size) : default;
            shapes[i] = new(place, glyphs.Get(letter.Letter, size, shift, 0), outline);
        }
        shaped = state;
    }

    private void DrawShapes(Painter painter, bool outlined, Vector2 shift, float pixels, Color color)
    {
        for (var i = 0; i < layout.Letters.Length; i++)
        {
            ref var shape = ref shapes[i];
            var glyph = outlined ? shape.Outline : shape.Letter;
            if (glyph.Empty) continue;
            var place = shape.Place + shift;
            painter.Quad(glyph.Page, new(place + glyph.Box.Low / pixels, place + glyph.Box.High / pixels), glyph.Source, color);
        }
    }

    private void DrawLetters(Painter painter, float pixels)
    {
        var letters = layout.Letters;
        for (var i = 0; i < letters.Length; i++)
        {
            ref var shape = ref shapes[i];
            var letter = letters[i];
            var glyph = shape.Letter;
            var box = new Box(shape.Place + glyph.Box.Low / pixels, shape.Place + glyph.Box.High / pixels);
            if (letter.Underline) DrawUnderline(painter, shape.Place, letter);
            if (glyph.Empty) continue;
            if (Gradient != null && letter.Color == null)
                painter.Quad(glyph.Page, box, glyph.Source, Gradient, shape.Place.Y + letter.Size * GradientTop,
                    shape.Place.Y - letter.Size * GradientBottom);
            else painter.Quad(glyph.Page, box, glyph.Source, letter.Color ?? Color);
        }
    }

    private void DrawUnderline(Painter painter, Vector2 place, in PlacedLetter letter)
    {
        var white = App.Pictures.Blank.Patches[0];
        var middle = white.Source.Middle;
        var high = place.Y - letter.Size * 0.12f;
        painter.Quad(white.Page, new(new(place.X, high - Math.Max(letter.Size * 0.07f, 1)), new(place.X + letter.Advance, high)),
            new(middle, middle), letter.Color ?? Color);
    }

    // How far a gradient reaches above and below the baseline, for size 1.
    private const float GradientTop = 0.85f;
    private const float GradientBottom = 0.15f;

    /// <summary>A letter ready to be drawn, and what it was made for.</summary>
    private readonly record struct Shape(Vector2 Place, Glyph Letter, Glyph Outline);

    private readonly record struct ShapeState(int Layout, int Glyphs, float Pixels, float Outline, Vector2 Corner, Matrix3x2 Place);
}
