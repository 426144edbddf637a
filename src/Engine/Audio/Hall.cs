namespace Engine;

/// <summary>Reverberation: eight echoes that feed each other, behind a row of diffusers.</summary>
/// <param name="seconds">Until it has died away.</param>
internal sealed class Hall(float seconds)
{
    /// <summary>Samples that the signal takes to the walls: it is to be sent so much later.</summary>
    public const int Ahead = 620;

    private static readonly int[] Lengths = [1423, 1637, 1811, 1973, 2161, 2377, 2593, 2833];
    private static readonly int[] Diffusers = [142, 107, 379, 277];

    private readonly float[][] lines = [.. Lengths.Select(length => new float[length])];
    private readonly float[][] diffusers = [.. Diffusers.SelectMany(length => new[] { new float[length], new float[length + 23] })];
    private readonly float[] gain = [.. Lengths.Select(length => MathF.Pow(10, -3f * length / (seconds * Strike.Rate)))];
    private readonly float[] dull = new float[8];
    private readonly int[] at = new int[8], diffuserAt = new int[8];
    private float lowLeft, lowRight;

    /// <summary>Adds to the next stretch of the mix what the room answers to the sent signal.</summary>
    public void Add(Span<float> sentLeft, Span<float> sentRight, Span<float> left, Span<float> right)
    {
        Span<float> outs = stackalloc float[8];
        for (var i = 0; i < left.Length; i++)
        {
            float inLeft = sentLeft[i] + 1e-18f, inRight = sentRight[i] + 1e-18f;
            // Bass stays dry, so the room never booms.
            lowLeft += 0.03f * (inLeft - lowLeft);
            lowRight += 0.03f * (inRight - lowRight);
            inLeft -= lowLeft;
            inRight -= lowRight;
            for (var d = 0; d < 8; d += 2)
            {
                inLeft = Diffuse(diffusers[d], ref diffuserAt[d], inLeft);
                inRight = Diffuse(diffusers[d + 1], ref diffuserAt[d + 1], inRight);
            }
            float sum = 0;
            for (var n = 0; n < 8; n++)
            {
                var value = lines[n][at[n]];
                dull[n] += 0.62f * (value - dull[n]);
                sum += outs[n] = dull[n] * gain[n];
            }
            sum *= 0.25f;
            for (var n = 0; n < 8; n++)
            {
                lines[n][at[n]] = outs[n] - sum + (n % 2 == 0 ? inLeft : inRight);
                if (++at[n] == Lengths[n]) at[n] = 0;
            }
            left[i] += (outs[0] - outs[2] + outs[4] - outs[6] + 0.3f * (outs[1] - outs[5])) * 0.5f;
            right[i] += (outs[1] - outs[3] + outs[5] - outs[7] + 0.3f * (outs[2] - outs[6])) * 0.5f;
        }
    }

    private static float Diffuse(float[] line, ref int at, float input)
    {
        var delayed = line[at];
        var stored = input + 0.6f * delayed;
        line[at] = stored;
        if (++at == line.Length) at = 0;
        return delayed - 0.6f * stored;
    }
}
