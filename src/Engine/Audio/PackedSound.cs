using System.Numerics;
using System.Text;
using static Engine.Spectrum;

namespace Engine;

/// <summary>
/// A rendered sound in a fifth of its size, unpacked block by block while it plays. Its bytes are the count of frames and a row of
/// spectra, each after its length: the lines of the sum and of the difference of both sides, rounded to whole steps.
/// </summary>
internal sealed class PackedSound : Pcm
{
    // In units of a 16-bit sample. The rounding is all that is lost: a hiss 83 decibels below full scale, and less where it is quiet.
    private const float Step = 8;

    private const int LargestSpectrum = 4 * 2 * Block;
    private static readonly float Diagonal = MathF.Sqrt(0.5f);

    private readonly Stream bytes;
    private readonly int[] starts;
    private readonly short[] samples = new short[2 * Block];

    // The later halves of the last spectrum, which the next one completes.
    private readonly float[] begun = new float[2 * Block];
    private int last = int.MinValue;

    private PackedSound(Stream bytes, int frames, int[] starts) : base(frames)
    {
        this.bytes = bytes;
        this.starts = starts;
    }

    /// <summary>Packs frames whose samples lie between -1 and 1.</summary>
    public static void Write(Stream target, int frames, IEnumerable<Vector2> sound)
    {
        using var writer = new BinaryWriter(target, Encoding.UTF8, leaveOpen: true);
        using var source = sound.GetEnumerator();
        Span<float> sum = stackalloc float[2 * Block], difference = stackalloc float[2 * Block], lines = stackalloc float[2 * Block];
        Span<int> steps = stackalloc int[2 * Block];
        Span<byte> packed = stackalloc byte[LargestSpectrum];
        writer.Write(frames);
        for (var spectrum = 0; spectrum < Spectra(frames); spectrum++)
        {
            for (var i = 0; i < Block; i++)
            {
                var frame = source.MoveNext() ? source.Current * (short.MaxValue * Diagonal / Step) : default;
                sum[i] = sum[Block + i];
                sum[Block + i] = frame.X + frame.Y;
                difference[i] = difference[Block + i];
                difference[Block + i] = frame.X - frame.Y;
            }
            Spectrum.Of(sum, lines[..Block]);
            Spectrum.Of(difference, lines[Block..]);
            for (var i = 0; i < lines.Length; i++) steps[i] = (int)MathF.Round(lines[i]);
            var length = RiceCode.Write(steps, packed);
            writer.Write((ushort)length);
            writer.Write(packed[..length]);
        }
    }

    /// <summary>The sound, which keeps the stream; none when that is not a whole one.</summary>
    public static PackedSound? Open(Stream bytes)
    {
        var size = bytes.Length;
        if (size < sizeof(int)) return null;
        bytes.Position = 0;
        using var reader = new BinaryReader(bytes, Encoding.UTF8, leaveOpen: true);
        var frames = reader.ReadInt32();
        if (frames < 0 || frames / Block > size) return null;
        var starts = new int[Spectra(frames) + 1];
        starts[0] = sizeof(int);
        // This goes through all of a file, so that the system has it at hand and the sound card never waits for the disk.
        for (var i = 1; i < starts.Length; i++)
        {
            if (starts[i - 1] + sizeof(ushort) > size) return null;
            bytes.Position = starts[i - 1];
            int length = reader.ReadUInt16();
            if (length > LargestSpectrum) return null;
            starts[i] = starts[i - 1] + sizeof(ushort) + length;
        }
        return starts[^1] == size ? new(bytes, frames, starts) : null;
    }

    internal override ReadOnlySpan<short> From(int frame)
    {
        var block = frame / Block;
        if (last != block + 1)
        {
            if (last != block) Unpack(block);
            Unpack(block + 1);
        }
        return samples.AsSpan(0, 2 * Math.Min(Block, Frames - block * Block))[(2 * (frame % Block))..];
    }

    // A block of samples is shared by the spectrum of its number and the next.
    private static int Spectra(int frames) => (frames - 1) / Block + 2;

    private void Unpack(int spectrum)
    {
        Span<float> sum = stackalloc float[2 * Block], difference = stackalloc float[2 * Block], lines = stackalloc float[2 * Block];
        Span<int> steps = stackalloc int[2 * Block];
        Read(last = spectrum, steps);
        for (var i = 0; i < lines.Length; i++) lines[i] = steps[i] * Step * Diagonal;
        Back(lines[..Block], sum);
        Back(lines[Block..], difference);
        for (var i = 0; i < Block; i++)
        {
            samples[2 * i] = Whole(begun[2 * i] + sum[i] + difference[i]);
            samples[2 * i + 1] = Whole(begun[2 * i + 1] + sum[i] - difference[i]);
            begun[2 * i] = sum[Block + i] + difference[Block + i];
            begun[2 * i + 1] = sum[Block + i] - difference[Block + i];
        }

        static short Whole(float sample) => (short)Math.Clamp((int)MathF.Round(sample), short.MinValue, short.MaxValue);
    }

    private void Read(int spectrum, Span<int> steps)
    {
        var start = starts[spectrum] + sizeof(ushort);
        Span<byte> packed = stackalloc byte[starts[spectrum + 1] - start];
        try
        {
            bytes.Position = start;
            bytes.ReadExactly(packed);
            RiceCode.Read(packed, steps);
        }
        catch (IOException)
        {
            // A disk that fails leaves silence. On the sound card's thread an error would end the game.
            steps.Clear();
        }
    }
}
