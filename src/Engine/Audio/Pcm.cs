namespace Engine;

/// <summary>A finished sound: left and right samples in turn, 16 bits, 44,100 pairs a second unless it was recorded otherwise.</summary>
public sealed record Pcm(short[] Samples, int Rate = 44100)
{
    public int Frames => Samples.Length / 2;

    /// <summary>Seconds.</summary>
    public float Length => (float)Frames / Rate;

    internal static Pcm From(Span<float> left, Span<float> right)
    {
        var samples = new short[left.Length * 2];
        for (int i = 0; i < left.Length; i++)
        {
            samples[2 * i] = (short)MathF.Round(Math.Clamp(left[i], -1, 1) * 32767);
            samples[2 * i + 1] = (short)MathF.Round(Math.Clamp(right[i], -1, 1) * 32767);
        }
        return new Pcm(samples);
    }
}
