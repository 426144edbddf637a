namespace Engine;

/// <summary>A finished sound: left and right samples in turn, 16 bits, 44,100 pairs a second unless it was recorded otherwise.</summary>
public sealed record Pcm(short[] Samples, int Rate = 44100)
{
    public int Frames => Samples.Length / 2;

    /// <summary>Seconds.</summary>
    public float Length => (float)Frames / Rate;
}
