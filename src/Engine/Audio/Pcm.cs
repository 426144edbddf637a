namespace Engine;

/// <summary>A finished sound: left and right samples in turn, 16 bits, 44,100 pairs a second.</summary>
public abstract class Pcm(int frames)
{
    public const int Rate = Strike.Rate;

    public int Frames { get; } = frames;

    /// <summary>Seconds.</summary>
    public float Length => (float)Frames / Rate;

    public static Pcm Of(short[] samples) => new Plain(samples);

    /// <summary>The samples from a frame on, as many as are at hand. For one thread only; they hold until the next call.</summary>
    internal abstract ReadOnlySpan<short> From(int frame);

    private sealed class Plain(short[] samples) : Pcm(samples.Length / 2)
    {
        internal override ReadOnlySpan<short> From(int frame) => samples.AsSpan(2 * frame);
    }
}
