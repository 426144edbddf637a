using SkiaSharp;

namespace Work.Art;

/// <summary>A face for letters that are drawn as outlines, so that the game needs none of these fonts.</summary>
/// <param name="file">The font, from the project's folder.</param>
/// <param name="weight">Added all round, as a share of the height: hairlines would vanish on a reel.</param>
public sealed class Typeface(string file, double weight = 0)
{
    /// <summary>Heavy and square: the house's own.</summary>
    public static readonly Typeface Slab = new("tools/Art/Fonts/AlfaSlabOne.ttf");

    /// <summary>Carved capitals with flourishes: temples, courts, legends.</summary>
    public static readonly Typeface Carved = new("tools/Art/Fonts/CinzelDecorative.ttf", weight: 0.028);

    /// <summary>Plump and friendly: feasts, the sea, toys.</summary>
    public static readonly Typeface Plump = new("tools/Art/Fonts/LilitaOne.ttf");

    /// <summary>Thick and thin: story books, theatres.</summary>
    public static readonly Typeface Poster = new("tools/Art/Fonts/AbrilFatface.ttf", weight: 0.024);

    /// <summary>Hangul that shouts.</summary>
    public static readonly Typeface Shout = new("content/fonts/BlackHanSans.ttf");

    /// <summary>The game's text face at its heaviest: digits and Hangul.</summary>
    public static readonly Typeface Plain = new("content/fonts/Pretendard-Black.ttf");

    private readonly Lazy<SKTypeface> face = new(() => SKTypeface.FromFile(Path.Combine(Workshop.Root, file)));

    /// <summary>A line of text round the origin, its capitals this high, with some more room between the letters.</summary>
    public Shape Write(string text, double height, double spacing = 0)
    {
        using var font = new SKFont(face.Value, 400) { Hinting = SKFontHinting.None, LinearMetrics = true };
        if (!font.ContainsGlyphs(text)) throw new UsageError($"{Path.GetFileName(file)} can't write \"{text}\".");
        var capital = new Shape(font.GetTextPath(text.Any(letter => letter >= '가') ? "한" : "H"));
        double scale = height / capital.Height, pen = 0;
        var line = Shape.Empty;
        foreach (var letter in text.Select(char.ToString))
        {
            line += new Shape(font.GetTextPath(letter)).Move(pen, -capital.Middle.Y);
            pen += font.MeasureText(letter) + (spacing + weight * height * 1.5) / scale;
        }
        if (weight > 0) line = line.Grow(weight * capital.Height);
        return line.Move(-line.Middle.X, 0).Scale(scale);
    }
}
