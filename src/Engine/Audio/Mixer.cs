namespace Engine;

/// <summary>Adds up all sounds that play. One thread starts and changes voices, another one takes the samples; neither waits.</summary>
public sealed class Mixer
{
    /// <summary>One playing sound.</summary>
    internal sealed class Voice(Pcm pcm, int start, int end, int frame, float volume, bool loops)
    {
        public readonly Pcm Pcm = pcm;
        public readonly int Start = start, End = end;
        public readonly bool Loops = loops;
        public int Frame = frame;
        public volatile float Volume = volume;
        public volatile bool Ending, Ended;

        // A sound that begins in its middle, or louder than before, is led there.
        public float Heard = frame == start ? volume : 0;
    }

    // Seconds in which a stopped sound falls silent from full volume. The ear takes a sudden end for a fault.
    private const float Release = 0.15f;

    private volatile Voice[] voices = [];

    /// <summary>How many voices there have been.</summary>
    internal long Begun { get; private set; }

    /// <summary>Starts one of the equally long takes of a sound, some seconds after its start.</summary>
    internal Voice Start(Pcm pcm, double seconds, float volume, bool loops, int take = 0, int takes = 1)
    {
        Begun++;
        int length = pcm.Frames / takes, start = take * length, frame = (int)(seconds * Pcm.Rate);
        frame = length == 0 ? 0 : loops ? frame % length : Math.Min(frame, length);
        var voice = new Voice(pcm, start, start + length, start + frame, volume, loops);
        voices = [.. voices.Where(other => !other.Ended), voice];
        return voice;
    }

    /// <summary>Fills the buffer with left and right samples in turn.</summary>
    public void Fill(Span<float> output)
    {
        output.Clear();
        foreach (var voice in voices) if (!voice.Ended) Add(voice, output);
        // Many loud sounds at once lean against the ceiling instead of breaking it.
        for (var i = 0; i < output.Length; i++)
        {
            var loud = MathF.Abs(output[i]) - 0.75f;
            if (loud > 0) output[i] = MathF.CopySign(0.75f + 0.25f * loud / (loud + 0.25f), output[i]);
        }
    }

    private static void Add(Voice voice, Span<float> output)
    {
        var frames = output.Length / 2;
        float target = voice.Ending ? Math.Max(0, voice.Heard - frames / (Release * Pcm.Rate)) : voice.Volume,
            volume = voice.Heard / 32768, step = (target - voice.Heard) / 32768 / frames;
        while (!output.IsEmpty)
        {
            if (voice.Loops && voice.Frame == voice.End) voice.Frame = voice.Start;
            if (voice.Frame == voice.End) break;
            var samples = voice.Pcm.From(voice.Frame);
            var count = Math.Min(Math.Min(samples.Length, output.Length), 2 * (voice.End - voice.Frame));
            for (var i = 0; i < count; i += 2, volume += step)
            {
                output[i] += samples[i] * volume;
                output[i + 1] += samples[i + 1] * volume;
            }
            voice.Frame += count / 2;
            output = output[count..];
        }
        voice.Heard = target;
        if ((voice.Ending && target == 0) || !output.IsEmpty) voice.Ended = true;
    }
}
