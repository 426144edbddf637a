using System.Numerics;
using static Engine.ToneSetting;

namespace Engine;

/// <summary>Renders songs, a few seconds at a time. The same song always gives the same samples.</summary>
internal static class Synthesiser
{
    /// <summary>Part of the names of kept renderings: raise it when the same recipe gives other bytes than before.</summary>
    public const int Version = 4;

    public const int Rate = Strike.Rate;

    // Frames that are mixed at once. Each second takes 0.7 megabytes, and spares more equal notes their own strike.
    private const int Stretch = 3 * Rate;

    /// <summary>Number of samples a side of a song, known before it is rendered.</summary>
    public static int Samples(Song song) => (int)(song.Length * Rate);

    /// <summary>Renders without a disk: a long tune takes some forty megabytes meanwhile.</summary>
    public static Pcm Render(Song song)
    {
        var packed = new MemoryStream();
        Render(song, new MemoryStream(Samples(song) * Tape.FrameSize), packed);
        return PackedSound.Open(packed)!;
    }

    /// <param name="song">What is played.</param>
    /// <param name="scratch">Holds the mix until it is known how loud all of it is.</param>
    /// <param name="packed">Takes the bytes of a <see cref="PackedSound"/>.</param>
    public static void Render(Song song, Stream scratch, Stream packed) =>
        PackedSound.Write(packed, Samples(song), Mastering.Finish(Record(song, scratch), song.Loudness, song.Loops));

    private static Tape Record(Song song, Stream scratch)
    {
        var tape = new Tape(scratch, Samples(song));
        var whole = song.Loops ? Math.Max(tape.Length, (int)(Song.End(song.Notes, song.Space) * Rate)) : tape.Length;
        var longest = song.Notes.Select(note => Strike.Count(note.Tone, Sounding(note, 0).Held)).DefaultIfEmpty().Max();
        // A track also holds what rings on after the stretch.
        var size = Math.Min(whole, Stretch + Hall.Ahead + longest);
        using NativeArray<float> tracks = new(4 * size), bench = new(Strike.Rows * longest);
        Span<float> left = Track(0), right = Track(1), roomLeft = Track(2), roomRight = Track(3);
        var hall = song.Notes.Any(note => note.Tone[Room] > 0) ? new Hall(song.Space) : null;
        var stretches = Enumerable.Range(0, song.Notes.Count).ToLookup(index => Start(song.Notes[index]) / Stretch);
        for (var from = 0; from < whole; from += Stretch)
        {
            foreach (var equal in stretches[from / Stretch].GroupBy(index => Sounding(song.Notes[index], index)))
            {
                LongWork.GiveWay();
                var (tone, pitch, slide, held, touch, variant) = equal.Key;
                var sides = Strike.Render(tone, pitch, slide, held, touch, song.Seed + variant * 77 + (uint)(pitch * 10), bench.Span);
                var sent = tone[Room];
                foreach (var index in equal)
                {
                    var note = song.Notes[index];
                    var level = 1.2f * MathF.Pow(10, (tone[Gain] + note.Gain) / 20) * note.Velocity;
                    float angle = (note.Pan + 1) * MathF.PI / 4, toLeft = level * MathF.Cos(angle), toRight = level * MathF.Sin(angle);
                    var start = Start(note) - from;
                    Mix(sides.Left, left, start, toLeft);
                    Mix(sides.Right, right, start, toRight);
                    if (sent == 0) continue;
                    Mix(sides.Left, roomLeft, start + Hall.Ahead, toLeft * sent);
                    Mix(sides.Right, roomRight, start + Hall.Ahead, toRight * sent);
                }
            }
            var count = Math.Min(Stretch, whole - from);
            hall?.Add(roomLeft, roomRight, left[..count], right[..count]);
            tape.Record(left[..count], right[..count]);
            for (var number = 0; number < 4; number++)
            {
                Track(number)[count..].CopyTo(Track(number));
                Track(number)[^count..].Clear();
            }
        }
        return tape;

        Span<float> Track(int number) => tracks.Span.Slice(number * size, size);
    }

    private static int Start(Note note) => (int)(note.At * Rate);

    /// <summary>What makes notes equal. There are two variants, so that repeats do not sound like a machine.</summary>
    private static (Tone Tone, float Pitch, float Slide, float Held, float Touch, uint Variant) Sounding(Note note, int index) =>
        (note.Tone, note.Pitch, note.Slide, MathF.Round(note.Held * 50) / 50, MathF.Round(note.Velocity * 5) / 5, (uint)index % 2);

    private static void Mix(ReadOnlySpan<float> from, Span<float> to, int start, float level)
    {
        int count = Math.Min(from.Length, to.Length - start), i = 0;
        for (; i <= count - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(to[(start + i)..]) + new Vector<float>(from[i..]) * level).CopyTo(to[(start + i)..]);
        for (; i < count; i++) to[start + i] += from[i] * level;
    }
}
