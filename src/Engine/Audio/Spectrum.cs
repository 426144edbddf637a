using System.Numerics;

namespace Engine;

/// <summary>
/// The modified discrete cosine transform. Two blocks of samples give one block of lines; the halves that come back from two
/// neighbouring spectra add up to the block that they share. An error in the lines comes back with the same power.
/// </summary>
internal static class Spectrum
{
    public const int Block = 512;
    private const int Half = Block / 2;

    // Where each sample of the two blocks is folded to, and with which share.
    private static readonly (int Place, float Share)[] Folds = [.. Enumerable.Range(0, 2 * Block).Select(Fold)];

    // Half a circle, clockwise.
    private static readonly Complex[] Turns =
        [.. Enumerable.Range(0, 4 * Block).Select(i => Complex.FromPolarCoordinates(1, -Math.PI * i / (4 * Block)))];

    public static void Of(ReadOnlySpan<float> samples, Span<float> lines)
    {
        lines.Clear();
        for (var i = 0; i < Folds.Length; i++) lines[Folds[i].Place] += Folds[i].Share * samples[i];
        Cosines(lines);
    }

    /// <summary>The lines are used up.</summary>
    public static void Back(Span<float> lines, Span<float> samples)
    {
        Cosines(lines);
        for (var i = 0; i < Folds.Length; i++) samples[i] = Folds[i].Share * lines[Folds[i].Place];
    }

    private static (int, float) Fold(int i)
    {
        var window = MathF.Sin(MathF.PI / 2 * MathF.Pow(MathF.Sin(MathF.PI * (i + 0.5f) / (2 * Block)), 2));
        return i < Half ? (Half + i, window) : i < 3 * Half ? (3 * Half - 1 - i, -window) : (i - 3 * Half, -window);
    }

    /// <summary>The cosine transform of the fourth kind, which is its own inverse, by a Fourier transform of half the size.</summary>
    private static void Cosines(Span<float> values)
    {
        Span<Complex> from = stackalloc Complex[Half], to = stackalloc Complex[Half];
        for (var i = 0; i < Half; i++) from[i] = new Complex(values[2 * i], values[Block - 1 - 2 * i]) * Turns[4 * i + 1];
        for (var run = 1; run < Half; run *= 2)
        {
            for (var i = 0; i < Half / 2; i++)
            {
                var start = i & -run;
                Complex one = from[i], other = from[i + Half / 2];
                to[start + i] = one + other;
                to[start + i + run] = (one - other) * Turns[16 * start];
            }
            to.CopyTo(from);
        }
        for (var i = 0; i < Half; i++)
        {
            var line = from[i] * Turns[4 * i] * Math.Sqrt(2.0 / Block);
            values[2 * i] = (float)line.Real;
            values[Block - 1 - 2 * i] = (float)-line.Imaginary;
        }
    }
}
