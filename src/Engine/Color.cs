/*
 * Keeps colours as plain floats that are not clamped on the way: products and mixes may leave 0 to
 * 1, and Packed cuts them back when it makes bytes. Text comes in through TryHex, which Hex wraps
 * to throw instead of returning false.
 */
using System.Globalization;

namespace Engine;

/// <summary>A colour with alpha, each part 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(1, 1, 1, 0);

    /// <summary>Reads "#RRGGBB", "RRGGBB" or either with two more digits of alpha.</summary>
    public static Color Hex(string text) =>
        TryHex(text, out var color) ? color : throw new FormatException($"Expected a colour like #3C4FC4, got \"{text}\".");

    public static bool TryHex(ReadOnlySpan<char> text, out Color color)
    {
        if (text.StartsWith("#")) text = text[1..];
        // Set before the checks, so text that cannot be read leaves opaque white.
        color = White;
        if (text.Length is not (6 or 8)
            || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)) return false;
        // Six digits move up to make room for full alpha: 3C4FC4 becomes 3C4FC4FF, and both
        // lengths split alike below.
        if (text.Length == 6) value = value << 8 | 255;
        color = new((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
        return true;
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Mix(Color from, Color to, float share) =>
        new(from.R + (to.R - from.R) * share, from.G + (to.G - from.G) * share, from.B + (to.B - from.B) * share,
            from.A + (to.A - from.A) * share);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Premultiplied bytes as the graphics card reads them: red lowest.</summary>
    public uint Packed()
    {
        // Alpha scales the other parts, and the added half rounds: red 1 at alpha 0.5 gives 127.5
        // + 0.5, so 128.
        var a = Math.Clamp(A, 0, 1) * 255;
        return (uint)(Math.Clamp(R, 0, 1) * a + 0.5f) | (uint)(Math.Clamp(G, 0, 1) * a + 0.5f) << 8 | (uint)(Math.Clamp(B, 0, 1) * a
            + 0.5f) << 16 | (uint)(a + 0.5f) << 24;
    }
}
