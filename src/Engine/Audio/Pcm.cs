using System.IO.MemoryMappedFiles;

namespace Engine;

/// <summary>A finished sound: left and right samples in turn, 16 bits, 44,100 pairs a second unless it was recorded otherwise.</summary>
public sealed unsafe class Pcm
{
    private readonly short[]? held;
    private readonly MemoryMappedViewAccessor? mapped;
    private readonly int length;

    public Pcm(short[] samples, int rate = 44100) => (held, length, Rate) = (samples, samples.Length, rate);

    /// <summary>Samples that stay in their file.</summary>
    internal Pcm(MemoryMappedViewAccessor samples, int length, int rate) => (mapped, this.length, Rate) = (samples, length, rate);

    public int Rate { get; }

    /// <summary>They are there only as long as this object is.</summary>
    public ReadOnlySpan<short> Samples =>
        held ?? new ReadOnlySpan<short>((byte*)mapped!.SafeMemoryMappedViewHandle.DangerousGetHandle() + mapped.PointerOffset, length);

    public int Frames => length / 2;

    /// <summary>Seconds.</summary>
    public float Length => (float)Frames / Rate;
}
