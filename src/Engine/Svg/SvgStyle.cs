/*
 * Gathers the paint attributes of SVG elements and turns their colour text into inks that the
 * drawing code can use. Going down the tree, In takes the parent's style and returns a copy with
 * the element's own attributes laid over it, so siblings don't affect each other. Fill and stroke
 * values go through SvgInk.Read, which yields no ink, a plain colour, or black together with the
 * element that a url names. Both types are immutable values.
 */
using System.Buffers.Text;
using SkiaSharp;

namespace Engine;

/// <summary>The attributes that an element hands down to its children.</summary>
internal readonly record struct SvgStyle()
{
    /// <summary>
    /// These initial values come only with new SvgStyle(); default(SvgStyle) skips them and has no
    /// fill and a stroke width of 0.
    /// </summary>
    public SvgInk Fill { get; init; } = new(SKColors.Black);
    public SvgInk Stroke { get; init; }
    public float FillOpacity { get; init; } = 1;
    public float StrokeOpacity { get; init; } = 1;
    public float StrokeWidth { get; init; } = 1;
    public SKStrokeCap Cap { get; init; }
    public SKStrokeJoin Join { get; init; }
    public SKPathFillType Rule { get; init; }
    /// <summary>
    /// Null draws a solid line. The drawing code lays the lengths out twice, so an odd count still
    /// gives whole pairs of dash and gap.
    /// </summary>
    public float[]? Dashes { get; init; }
    public float DashOffset { get; init; }

    /// <summary>The style below an element.</summary>
    public SvgStyle In(SvgElement element, SvgDocument document)
    {
        // Attributes the element lacks keep the parent's value; if one is repeated, the last wins.
        var style = this;
        for (var rest = element.Attributes; SvgElement.Take(ref rest, out var name, out var value);)
        {
            if (name.SequenceEqual("fill"u8)) style = style with { Fill = SvgInk.Read(value, document) };
            else if (name.SequenceEqual("stroke"u8)) style = style with { Stroke = SvgInk.Read(value, document) };
            else if (name.SequenceEqual("fill-opacity"u8)) style = style with { FillOpacity = SvgElement.Number(value) };
            else if (name.SequenceEqual("stroke-opacity"u8)) style = style with { StrokeOpacity = SvgElement.Number(value) };
            else if (name.SequenceEqual("stroke-width"u8)) style = style with { StrokeWidth = SvgElement.Number(value) };
            else if (name.SequenceEqual("stroke-linecap"u8)) style = style with { Cap = CapOf(value) };
            else if (name.SequenceEqual("stroke-linejoin"u8)) style = style with { Join = JoinOf(value) };
            else if (name.SequenceEqual("stroke-dasharray"u8)) style = style with { Dashes = SvgElement.Numbers(value) };
            else if (name.SequenceEqual("stroke-dashoffset"u8)) style = style with { DashOffset = SvgElement.Number(value) };
            else if (name.SequenceEqual("fill-rule"u8)) style = style with { Rule = RuleOf(value) };
        }
        return style;
    }

    public static SKPathFillType RuleOf(ReadOnlySpan<byte> value) =>
        value.SequenceEqual("evenodd"u8) ? SKPathFillType.EvenOdd : SKPathFillType.Winding;

    private static SKStrokeCap CapOf(ReadOnlySpan<byte> value) =>
        value.SequenceEqual("round"u8) ? SKStrokeCap.Round : value.SequenceEqual("square"u8) ? SKStrokeCap.Square : SKStrokeCap.Butt;

    private static SKStrokeJoin JoinOf(ReadOnlySpan<byte> value) =>
        value.SequenceEqual("round"u8) ? SKStrokeJoin.Round : value.SequenceEqual("bevel"u8) ? SKStrokeJoin.Bevel : SKStrokeJoin.Miter;
}

/// <summary>What fills or strokes a shape: a colour, a gradient or pattern, or nothing.</summary>
internal readonly record struct SvgInk(SKColor Color, SvgElement? Server = null)
{
    /// <summary>
    /// The default ink has alpha 0 and so counts as none, while one from a url is opaque black and
    /// gets drawn.
    /// </summary>
    public bool IsNone => Color.Alpha == 0;

    public static SvgInk Read(ReadOnlySpan<byte> value, SvgDocument document) =>
        value.SequenceEqual("none"u8) ? default
        : value.StartsWith("url("u8) ? new(SKColors.Black, document.Find(value))
        : Read(value);

    /// <summary>"#RGB" or "#RRGGBB".</summary>
    public static SvgInk Read(ReadOnlySpan<byte> value)
    {
        if (value is not [(byte)'#', .. { Length: 3 or 6 } digits] || !Utf8Parser.TryParse(digits, out uint bits, out _, 'x'))
            throw new FormatException($"Expected a colour like #3C4FC4, got \"{SvgElement.Text(value)}\".");
        // Doubles each digit: #3CF is read as 0x3CF and becomes 0x330000 + 0xCC00 + 0xFF =
        // 0x33CCFF.
        if (digits.Length == 3) bits = (bits >> 8) * 0x110000 + (bits >> 4 & 15) * 0x1100 + (bits & 15) * 0x11;
        return new(0xFF000000 | bits);
    }

    /// <summary>
    /// Replaces the colour's alpha instead of multiplying it, so test IsNone first: a faded empty
    /// ink would become visible. An alpha of 0.5 gives 128.
    /// </summary>
    public SKColor Faded(float alpha) => Color.WithAlpha((byte)(Math.Clamp(alpha, 0, 1) * 255 + 0.5f));
}
