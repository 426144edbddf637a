using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A sound that is mixed but not yet mastered. It takes twenty megabytes a minute, so it lies in a stream.</summary>
internal sealed class Tape(Stream stream, int length)
{
    /// <summary>Bytes.</summary>
    public const int FrameSize = 2 * sizeof(float);

    private const int Stretch = 2048;

    private readonly Vector2[] frames = new Vector2[Stretch];
    private int recorded;

    /// <summary>Frames.</summary>
    public int Length => length;

    /// <summary>Goes on with the sound. What rings on after the end of a loop sounds at its start: the seam is nowhere.</summary>
    public void Record(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        for (int done = 0, count; done < left.Length; done += count, recorded += count)
        {
            var at = recorded % length;
            count = Math.Min(Stretch, Math.Min(left.Length - done, length - at));
            if (recorded < length) Array.Clear(frames);
            else stream.ReadExactly(Wind(at, count));
            for (var i = 0; i < count; i++) frames[i] += new Vector2(left[done + i], right[done + i]);
            stream.Write(Wind(at, count));
        }
    }

    /// <summary>The frames from one on; for one listener at a time.</summary>
    public IEnumerable<Vector2> Play(int from = 0)
    {
        for (var at = from; at < length; at += Stretch)
        {
            var count = Math.Min(Stretch, length - at);
            stream.ReadExactly(Wind(at, count));
            for (var i = 0; i < count; i++) yield return frames[i];
        }
    }

    private Span<byte> Wind(int at, int count)
    {
        LongWork.GiveWay();
        stream.Position = (long)at * FrameSize;
        return MemoryMarshal.AsBytes(frames.AsSpan(0, count));
    }
}
