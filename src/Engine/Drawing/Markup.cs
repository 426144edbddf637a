using System.Globalization;

namespace Engine;

/// <summary>How a run of text differs from its label.</summary>
public readonly record struct TextStyle(Color? Color = null, float? Size = null, bool Underline = false, Align? Align = null);

/// <summary>A part of a text in one style, or a line break.</summary>
public readonly record struct TextRun(int Start, int Length, TextStyle Style, bool Break = false);

/// <summary>Reads the signs that colour, size and place parts of a text.</summary>
/// <remarks>
/// <c>[RRGGBB]..[-]</c>, <c>[u]..[/u]</c>, <c>&lt;color=#RRGGBB&gt;</c> or <c>&lt;#RRGGBB&gt;</c>, <c>&lt;size=N&gt;</c>,
/// <c>&lt;align=left&gt;</c> with their end tags;
/// a backslash with an n breaks the line. What is none of these is text.
/// </remarks>
public static class Markup
{
    // Escaped signs stand in a range of characters that no font has; drawing turns them back.
    private const char Escaped = '\uE000';

    /// <summary>Makes a text from a player harmless: it is shown letter by letter.</summary>
    public static string Escape(string text)
    {
        if (text.AsSpan().IndexOfAny("[<\\\r\n") < 0) return text;
        return string.Create(text.Length, text, static (to, from) =>
        {
            for (var i = 0; i < to.Length; i++)
                to[i] = from[i] switch { '[' or '<' or '\\' => (char)(Escaped + from[i]), '\r' or '\n' => ' ', var other => other };
        });
    }

    /// <summary>The text without its signs.</summary>
    public static string Plain(string text)
    {
        var runs = new List<TextRun>();
        Read(text, runs);
        var plain = new System.Text.StringBuilder();
        foreach (var run in runs)
        {
            if (run.Break) plain.Append('\n');
            for (var i = 0; i < run.Length; i++) plain.Append(Unescape(text[run.Start + i]));
        }
        return plain.ToString();
    }

    /// <summary>Cuts a text into runs; nothing is allocated once the list is large enough.</summary>
    public static void Read(ReadOnlySpan<char> text, List<TextRun> runs)
    {
        runs.Clear();
        var styles = new Styles();
        int start = 0, at = 0;
        while (at < text.Length)
        {
            var next = text[at..].IndexOfAny("[<\\\n\r");
            if (next < 0) break;
            at += next;
            var length = ReadSign(text[at..], out var change, out var lineBreak);
            if (length == 0)
            {
                at++;
                continue;
            }
            if (at > start) runs.Add(new(start, at - start, styles.Current));
            if (lineBreak) runs.Add(new(at, 0, styles.Current, true));
            else styles.Apply(change);
            start = at += length;
        }
        if (text.Length > start) runs.Add(new(start, text.Length - start, styles.Current));
    }

    internal static char Unescape(char letter) => letter is >= Escaped and < (char)(Escaped + 128) ? (char)(letter - Escaped) : letter;

    private enum Sign { None, Color, Size, Underline, Align, EndColor, EndSize, EndUnderline, EndAlign }

    private record struct Change(Sign Sign, Color Color = default, float Size = 0, Align Align = default);

    // Colours, sizes and places nest; four levels are more than any text has.
    private struct Styles
    {
        private Nest<Color> colors;
        private Nest<float> sizes;
        private Nest<Align> places;
        private int underlines;

        public readonly TextStyle Current => new(colors.Top, sizes.Top, underlines > 0, places.Top);

        public void Apply(Change change)
        {
            switch (change.Sign)
            {
                case Sign.Color: colors.Push(change.Color); break;
                case Sign.Size: sizes.Push(change.Size); break;
                case Sign.Align: places.Push(change.Align); break;
                case Sign.Underline: underlines++; break;
                case Sign.EndColor: colors.Pop(); break;
                case Sign.EndSize: sizes.Pop(); break;
                case Sign.EndAlign: places.Pop(); break;
                case Sign.EndUnderline: underlines = Math.Max(underlines - 1, 0); break;
            }
        }
    }

    private struct Nest<T> where T : struct
    {
        private T a, b, c, d;
        private int depth;

        public readonly T? Top => depth switch { 0 => null, 1 => a, 2 => b, 3 => c, _ => d };

        public void Push(T value)
        {
            depth++;
            if (depth == 1) a = value;
            else if (depth == 2) b = value;
            else if (depth == 3) c = value;
            else d = value;
        }

        public void Pop() => depth = Math.Max(depth - 1, 0);
    }

    // Returns how many characters the sign takes, or 0 when it is plain text.
    private static int ReadSign(ReadOnlySpan<char> text, out Change change, out bool lineBreak)
    {
        change = default;
        lineBreak = false;
        switch (text[0])
        {
            case '\n':
                lineBreak = true;
                return 1;
            case '\r':
                return 1;
            case '\\':
                lineBreak = text.Length > 1 && text[1] == 'n';
                return lineBreak ? 2 : 0;
        }
        var end = text.IndexOf(text[0] == '[' ? ']' : '>');
        if (end < 2) return 0;
        var inside = text[1..end];
        change = text[0] == '[' ? Square(inside) : Pointed(inside);
        return change.Sign == Sign.None ? 0 : end + 1;
    }

    private static Change Square(ReadOnlySpan<char> inside)
    {
        if (inside is "-") return new(Sign.EndColor);
        if (inside is "u") return new(Sign.Underline);
        if (inside is "/u") return new(Sign.EndUnderline);
        return inside[0] != '#' && Color.TryHex(inside, out var color) ? new(Sign.Color, color) : default;
    }

    private static Change Pointed(ReadOnlySpan<char> inside)
    {
        if (inside[0] == '#') return Color.TryHex(inside, out var direct) ? new(Sign.Color, direct) : default;
        if (inside is "u") return new(Sign.Underline);
        if (inside is "/u") return new(Sign.EndUnderline);
        if (inside is "/color") return new(Sign.EndColor);
        if (inside is "/size") return new(Sign.EndSize);
        if (inside is "/align") return new(Sign.EndAlign);
        var equals = inside.IndexOf('=');
        if (equals < 0) return default;
        var value = inside[(equals + 1)..].Trim('"');
        return inside[..equals] switch
        {
            "color" when Color.TryHex(value, out var color) => new(Sign.Color, color),
            "size" when float.TryParse(value, CultureInfo.InvariantCulture, out var size) && size is > 0 and < 1000 =>
                new(Sign.Size, Size: size),
            "align" when Enum.TryParse<Align>(value, true, out var align) => new(Sign.Align, Align: align),
            _ => default,
        };
    }
}
