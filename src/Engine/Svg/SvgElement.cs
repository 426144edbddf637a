using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>One element of an SVG text. It only points into the text, so that a figure of a megabyte is read in a millisecond.</summary>
internal sealed class SvgElement
{
    private readonly byte[] text;
    private readonly int nameEnd, tagEnd;

    private SvgElement(byte[] text, int start, int tagEnd, SvgElement? parent)
    {
        this.text = text;
        Start = start;
        this.tagEnd = tagEnd;
        End = tagEnd;
        Parent = parent;
        nameEnd = start + text.AsSpan(start).IndexOfAny(" \t\r\n/>"u8);
    }

    /// <summary>Where it begins in the text.</summary>
    public int Start { get; }

    /// <summary>Where its last tag ends.</summary>
    public int End { get; private set; }

    public SvgElement? Parent { get; }

    /// <summary>Its first child.</summary>
    public SvgElement? First { get; private set; }

    /// <summary>The next child of its parent.</summary>
    public SvgElement? Next { get; private set; }

    public ReadOnlySpan<byte> Name => text.AsSpan((Start + 1)..nameEnd);

    /// <summary>It is drawn where it stands; gradients, clips and the like only where they are used.</summary>
    public bool IsArt => !(Is("defs"u8) || Name.EndsWith("Gradient"u8) || Is("clipPath"u8) || Is("filter"u8) || Is("mask"u8)
        || Is("pattern"u8) || Is("symbol"u8) || Is("title"u8) || Is("desc"u8));

    /// <summary>Its view box, y down.</summary>
    public Box ViewBox => Numbers(this["viewBox"u8]) is [var x, var y, var width, var height]
        ? new(new(x, y), new(x + width, y + height))
        : throw new FormatException("An SVG needs a view box of four numbers.");

    /// <summary>The value of an attribute; empty for one that it doesn't have.</summary>
    public ReadOnlySpan<byte> this[ReadOnlySpan<byte> attribute]
    {
        get
        {
            for (var rest = Attributes; Take(ref rest, out var name, out var value);)
                if (name.SequenceEqual(attribute)) return value;
            return [];
        }
    }

    /// <summary>The text of all its attributes, for <see cref="Take"/>.</summary>
    public ReadOnlySpan<byte> Attributes => text.AsSpan(nameEnd..tagEnd);

    /// <summary>Reads a text, or only its beginning, and gives the root.</summary>
    public static SvgElement Read(byte[] text)
    {
        SvgElement? root = null, open = null, before = null;
        for (var at = 0; text.AsSpan(at).IndexOf((byte)'<') is >= 0 and var skipped;)
        {
            var start = at + skipped;
            var closing = text.AsSpan(start).StartsWith("<!--"u8) ? "-->"u8 : ">"u8;
            if (text.AsSpan(start).IndexOf(closing) is not (> 0 and var length)) break;
            at = start + length + closing.Length;
            if (text[start + 1] is (byte)'!' or (byte)'?') continue;
            if (text[start + 1] == '/')
            {
                before = open ?? throw new FormatException($"The tag at {start} ends no element.");
                before.End = at;
                open = before.Parent;
                continue;
            }
            var element = new SvgElement(text, start, at, open);
            root ??= element;
            if (before != null) before.Next = element;
            else open?.First = element;
            (open, before) = text[at - 2] == '/' ? (open, element) : (element, null);
        }
        return root ?? throw new FormatException("The text has no element.");
    }

    /// <summary>Takes the first attribute off a text of attributes.</summary>
    public static bool Take(scoped ref ReadOnlySpan<byte> rest, out ReadOnlySpan<byte> name, out ReadOnlySpan<byte> value)
    {
        name = value = [];
        if (rest.IndexOfAny((byte)'"', (byte)'\'') is not (> 0 and var quote)) return false;
        name = rest[..quote].Trim(" \t\r\n="u8);
        value = rest.Slice(quote + 1, rest[(quote + 1)..].IndexOf(rest[quote]));
        rest = rest[(quote + value.Length + 2)..];
        return true;
    }

    /// <summary>A number; "50%" is 0.5.</summary>
    public static float Number(ReadOnlySpan<byte> value) => value is [.. var hundredths, (byte)'%']
        ? Number(hundredths) / 100
        : float.Parse(value, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>Numbers between blanks or commas.</summary>
    public static float[] Numbers(ReadOnlySpan<byte> value)
    {
        var numbers = new List<float>();
        foreach (var part in value.SplitAny(" ,\t\r\n"u8))
            if (!value[part].IsEmpty) numbers.Add(Number(value[part]));
        return [.. numbers];
    }

    /// <summary>A list of transforms, such as "translate(4 5) rotate(30)".</summary>
    public static Matrix3x2 Transform(ReadOnlySpan<byte> value)
    {
        var result = Matrix3x2.Identity;
        for (int close; (close = value.IndexOf((byte)')')) > 0; value = value[(close + 1)..])
        {
            var open = value.IndexOf((byte)'(');
            result = (Text(value[..open].Trim(" ,"u8)), Numbers(value[(open + 1)..close])) switch
            {
                ("translate", [var x]) => Matrix3x2.CreateTranslation(x, 0),
                ("translate", [var x, var y]) => Matrix3x2.CreateTranslation(x, y),
                ("scale", [var both]) => Matrix3x2.CreateScale(both),
                ("scale", [var x, var y]) => Matrix3x2.CreateScale(x, y),
                ("rotate", [var angle]) => Matrix3x2.CreateRotation(float.DegreesToRadians(angle)),
                ("rotate", [var angle, var x, var y]) => Matrix3x2.CreateRotation(float.DegreesToRadians(angle), new(x, y)),
                ("skewX", [var angle]) => Matrix3x2.CreateSkew(float.DegreesToRadians(angle), 0),
                ("skewY", [var angle]) => Matrix3x2.CreateSkew(0, float.DegreesToRadians(angle)),
                ("matrix", [var a, var b, var c, var d, var x, var y]) => new(a, b, c, d, x, y),
                _ => throw new FormatException($"Expected a transform, got {Text(value[..(close + 1)])}."),
            } * result;
        }
        return result;
    }

    public static string Text(ReadOnlySpan<byte> value) => Encoding.UTF8.GetString(value);

    public bool Is(ReadOnlySpan<byte> name) => Name.SequenceEqual(name);

    /// <summary>The number in an attribute.</summary>
    public float Number(ReadOnlySpan<byte> attribute, float otherwise) => this[attribute] is [_, ..] value ? Number(value) : otherwise;

    /// <summary>Its x, y, width and height.</summary>
    public Box Area(float low = 0, float size = 0)
    {
        var corner = new Vector2(Number("x"u8, low), Number("y"u8, low));
        return new(corner, corner + new Vector2(Number("width"u8, size), Number("height"u8, size)));
    }

    /// <summary>These bytes stand somewhere between its first and its last tag.</summary>
    public bool Holds(ReadOnlySpan<byte> bytes) => text.AsSpan(Start..End).IndexOf(bytes) >= 0;
}
