using SkiaSharp;

namespace Engine;

/// <summary>How heavy letters are; Display is the face for words that shout.</summary>
public enum Weight : byte { Medium, SemiBold, Bold, ExtraBold, Black, Display }

/// <summary>One letter of a font file with its width at size 1.</summary>
internal sealed record Letter(Font Font, ushort Glyph, float Advance);

/// <summary>One font file. Letters it lacks come from another or become a box.</summary>
internal sealed class Font
{
    private const char Missing = '\u25A1';

    private static readonly string[] Files =
    [
        "Pretendard-Medium", "Pretendard-SemiBold", "Pretendard-Bold", "Pretendard-ExtraBold", "Pretendard-Black", "BlackHanSans",
    ];
    private static readonly Lazy<Font>[] All = [.. Files.Select((name, index) => new Lazy<Font>(() => new Font(name, (Weight)index)))];

    private readonly Letter?[] letters = new Letter?[char.MaxValue + 1];
    private readonly SKFont measure;
    private readonly Weight weight;

    private Font(string name, Weight weight)
    {
        this.weight = weight;
        var path = new Content().Find($"fonts/{name}.ttf") ?? throw new FileNotFoundException($"The content has no fonts/{name}.ttf.");
        Typeface = SKTypeface.FromFile(path) ?? throw new InvalidDataException($"{path} is no font.");
        measure = new SKFont(Typeface, 1000) { LinearMetrics = true, Hinting = SKFontHinting.None };
        for (var digit = '0'; digit <= '9'; digit++) DigitWidth = Math.Max(DigitWidth, Find(digit).Advance);
    }

    public SKTypeface Typeface { get; }

    /// <summary>The width of the widest digit at size 1.</summary>
    public float DigitWidth { get; }

    public static Font Of(Weight weight) => All[(int)weight].Value;

    public Letter Find(char character) => letters[character] ??= Load(character);

    private Letter Load(char character)
    {
        // Digits are always of the text face; the display face only has words.
        var lent = weight == Weight.Display && character is >= '0' and <= '9';
        var glyph = lent ? (ushort)0 : measure.GetGlyph(character);
        if (glyph == 0 && weight == Weight.Display) return Of(Weight.Black).Find(character);
        if (glyph == 0 && character != Missing) return char.IsLowSurrogate(character) || char.IsControl(character)
            || character is '\u200B' or '\uFE0F' or '\u200D' ? new(this, 0, 0) : Find(Missing);
        // Two threads may load the same letter; both get the same numbers.
        lock (measure) return new(this, glyph, measure.GetGlyphWidths([glyph])[0] / 1000);
    }
}
