using System.Numerics;
using static Engine.ToneSetting;

namespace Engine;

/// <summary>Renders songs. The same song always gives the same samples.</summary>
internal static class Synthesiser
{
    /// <summary>Part of the names of kept renderings: raise it when the same recipe sounds different than before.</summary>
    public const int Version = 2;

    public const int Rate = Strike.Rate;

    /// <summary>Number of samples a side of a song, known before it is rendered.</summary>
    public static int Samples(Song song) => (int)(song.Length * Rate);

    public static Pcm Render(Song song)
    {
        var samples = new short[2 * Samples(song)];
        Render(song, samples);
        return new(samples);
    }

    /// <param name="song">What is played.</param>
    /// <param name="samples">Takes left and right samples in turn.</param>
    public static void Render(Song song, Span<short> samples)
    {
        int length = Samples(song);
        int whole = song.Loops ? Math.Max(length, (int)(Song.End(song.Notes, song.Space) * Rate)) : length;
        using NativeArray<float> dry = new(2 * whole), wet = new(2 * whole);
        Span<float> left = dry.Span[..whole], right = dry.Span[whole..], roomLeft = wet.Span[..whole], roomRight = wet.Span[whole..];
        bool room = false;
        // Equal notes are struck once, in two variants so that repeats do not sound like a machine.
        foreach (var equal in song.Notes.Select((note, index) => (note, index)).GroupBy(x =>
            (x.note.Tone, x.note.Pitch, x.note.Slide, Held: MathF.Round(x.note.Held * 50) / 50,
                Touch: MathF.Round(x.note.Velocity * 5) / 5, Variant: (uint)x.index % 2)))
        {
            var (tone, pitch, slide, held, touch, variant) = equal.Key;
            var sides = Strike.Render(tone, pitch, pitch + slide, held, touch, song.Seed + variant * 77 + (uint)(pitch * 10));
            float sent = tone[Room];
            room |= sent > 0;
            foreach (var (note, _) in equal)
            {
                float level = 1.2f * MathF.Pow(10, (tone[Gain] + note.Gain) / 20) * note.Velocity, angle = (note.Pan + 1) * MathF.PI / 4;
                float toLeft = level * MathF.Cos(angle), toRight = level * MathF.Sin(angle);
                int start = (int)(note.At * Rate);
                Mix(sides.Left, left, start, toLeft);
                Mix(sides.Right, right, start, toRight);
                if (sent == 0) continue;
                Mix(sides.Left, roomLeft, start, toLeft * sent);
                Mix(sides.Right, roomRight, start, toRight * sent);
            }
        }
        if (room) Hall.Add(roomLeft, roomRight, left, right, song.Space);
        wet.Dispose();
        left = Fold(left, length);
        right = Fold(right, length);
        Mastering.Finish(left, right, song.Loudness, song.Loops);
        for (int i = 0; i < length; i++)
        {
            samples[2 * i] = (short)MathF.Round(Math.Clamp(left[i], -1, 1) * 32767);
            samples[2 * i + 1] = (short)MathF.Round(Math.Clamp(right[i], -1, 1) * 32767);
        }
    }

    private static void Mix(float[] from, Span<float> to, int start, float level)
    {
        int count = Math.Min(from.Length, to.Length - start), i = 0;
        for (; i <= count - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(to[(start + i)..]) + new Vector<float>(from, i) * level).CopyTo(to[(start + i)..]);
        for (; i < count; i++) to[start + i] += from[i] * level;
    }

    /// <summary>What rings on after the end of a loop sounds at its start: the seam is nowhere.</summary>
    private static Span<float> Fold(Span<float> side, int length)
    {
        for (int i = length; i < side.Length; i++) side[i % length] += side[i];
        return side[..length];
    }
}
