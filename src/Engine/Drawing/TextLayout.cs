using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One placed letter: the left end of its baseline, counted from the text's upper left corner, y up.</summary>
internal struct PlacedLetter
{
    public Letter Letter;
    public Vector2 Place;
    public float Advance;
    public float Size;
    public Color? Color;
    public bool Underline;
}

/// <summary>Breaks a text into lines and places its letters. It keeps its lists, so that amounts can count up without new memory.</summary>
internal sealed class TextLayout
{
    /// <summary>The distance of two baselines for size 1.</summary>
    public const float LineHeight = 1.45f;

    /// <summary>How far the baseline lies below the middle of a line, for size 1.</summary>
    public const float Baseline = 0.36f;

    private readonly List<TextRun> runs = new(1);
    private readonly List<PlacedLetter> letters = [];
    private readonly List<(int First, int Count, float Width, float Size, Align? Align)> lines = new(1);

    public ReadOnlySpan<PlacedLetter> Letters => CollectionsMarshal.AsSpan(letters);

    /// <summary>The size of what is printed.</summary>
    public Vector2 Size { get; private set; }

    public int Lines => lines.Count;

    /// <summary>A word was longer than a line.</summary>
    public bool BrokeWord { get; private set; }

    /// <param name="label">Gives text, font and rules.</param>
    /// <param name="factor">Makes all letters smaller, to fit.</param>
    /// <param name="wrap">The width at which lines are broken, or infinity.</param>
    public void Build(Label label, float factor, float wrap)
    {
        letters.Clear();
        lines.Clear();
        BrokeWord = false;
        if (label.Markup) Markup.Read(label.Characters, runs);
        else ReadPlain(label.Characters, label.Wrap);
        Gather(label, factor, wrap);
        Limit(label, factor, wrap);
        PlaceLines(label, factor);
    }

    // A line break is no sign: it holds wherever there may be several lines.
    private void ReadPlain(ReadOnlySpan<char> text, bool breaks)
    {
        runs.Clear();
        var start = 0;
        for (int length; breaks && (length = text[start..].IndexOf('\n')) >= 0; start += length + 1)
        {
            runs.Add(new(start, length, default));
            runs.Add(new(start + length, 0, default, true));
        }
        runs.Add(new(start, text.Length - start, default));
    }

    private void Gather(Label label, float factor, float wrap)
    {
        var text = label.Characters;
        var count = 0;
        foreach (var run in runs) count += run.Length;
        letters.EnsureCapacity(count);
        int lineStart = 0, wordStart = 0;
        float x = 0;
        Align? align = null;
        foreach (var run in runs)
        {
            if (run.Break)
            {
                EndLine(lineStart, letters.Count, align, label, factor);
                lineStart = wordStart = letters.Count;
                x = 0;
                continue;
            }
            align = run.Style.Align ?? align;
            var size = (run.Style.Size ?? label.FontSize) * factor;
            for (var i = run.Start; i < run.Start + run.Length; i++)
            {
                var character = Markup.Unescape(text[i]);
                var letter = label.Font.Find(character);
                var even = label.EvenDigits && char.IsAsciiDigit(character);
                var wide = (even ? letter.Font.DigitWidth : letter.Advance) * size;
                var advance = wide > 0 ? wide + label.LetterSpacing * factor : 0;
                var shift = even ? (letter.Font.DigitWidth - letter.Advance) / 2 * size : 0;
                if (character == ' ') wordStart = letters.Count + 1;
                else if (x + advance > wrap + 0.01f && letters.Count > lineStart)
                {
                    // A word moves down whole; only one that is longer than a line is broken.
                    var cut = wordStart > lineStart ? wordStart : letters.Count;
                    BrokeWord |= cut == letters.Count && wordStart != cut;
                    EndLine(lineStart, cut, align, label, factor);
                    var moved = cut < letters.Count ? letters[cut].Place.X : x;
                    for (var j = cut; j < letters.Count; j++)
                    {
                        var later = letters[j];
                        later.Place.X -= moved;
                        letters[j] = later;
                    }
                    x -= moved;
                    lineStart = wordStart = cut;
                }
                letters.Add(new()
                {
                    Letter = letter, Place = new(x + shift, 0), Advance = wide - shift, Size = size, Color = run.Style.Color,
                    Underline = run.Style.Underline,
                });
                x += advance;
            }
        }
        EndLine(lineStart, letters.Count, align, label, factor);
    }

    private void EndLine(int first, int end, Align? align, Label label, float factor)
    {
        float size = 0, width = 0;
        for (var i = first; i < end; i++) size = Math.Max(size, letters[i].Size);
        for (var last = end - 1; last >= first; last--)
        {
            var letter = letters[last];
            if (letter.Letter.Advance == 0 || letter.Letter == letter.Letter.Font.Find(' ')) continue;
            width = letter.Place.X + letter.Advance;
            break;
        }
        lines.Add((first, end - first, width, size > 0 ? size : label.FontSize * factor, align));
    }

    // What does not fit into the allowed lines ends in an ellipsis.
    private void Limit(Label label, float factor, float wrap)
    {
        if (label.MaxLines == 0 || lines.Count <= label.MaxLines) return;
        lines.RemoveRange(label.MaxLines, lines.Count - label.MaxLines);
        var line = lines[^1];
        var dots = label.Font.Find('…');
        float size = label.FontSize * factor, width = dots.Advance * size;
        var end = line.First + line.Count;
        letters.RemoveRange(end, letters.Count - end);
        var x = line.Width;
        while (letters.Count > line.First && x + width > wrap)
        {
            x = letters[^1].Place.X;
            letters.RemoveAt(letters.Count - 1);
        }
        while (letters.Count > line.First && letters[^1].Place.X >= x) letters.RemoveAt(letters.Count - 1);
        letters.Add(new()
        {
            Letter = dots, Place = new(x, 0), Advance = width, Size = size, Color = letters.Count > line.First ? letters[^1].Color : null,
        });
        lines[^1] = line with { Count = letters.Count - line.First, Width = x + width };
    }

    private void PlaceLines(Label label, float factor)
    {
        float width = 0, y = 0;
        foreach (var line in lines) width = Math.Max(width, line.Width);
        var room = label.LineWidth > 0 ? label.LineWidth : width;
        foreach (var line in lines)
        {
            var height = line.Size * LineHeight * label.LineSpacing;
            var shift = (room - line.Width) * ((int)(line.Align ?? label.Align) / 2f);
            var baseline = y - height / 2 - Baseline * line.Size;
            for (var i = line.First; i < line.First + line.Count; i++)
            {
                var letter = letters[i];
                letter.Place = new(letter.Place.X + shift, baseline);
                letters[i] = letter;
            }
            y -= height;
        }
        Size = new(width, -y);
    }
}
