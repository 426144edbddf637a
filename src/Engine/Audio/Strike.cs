/*
 * Turns a tone and its playing into samples on a bench that the caller lends. Render splits the
 * bench into rows of Count samples, has PitchCurve fill one, lets Source add its voices to the
 * cleared sides, and then runs drive, filters and envelope over them in place. Strings and
 * partials are made at a steady pitch and bent afterwards by Warp, while waves and frequency
 * modulation follow the curve as they run. A note without width has one row for both sides, so
 * code that adds or scales asks whether right differs from left, or it would do so twice.
 */
using System.Numerics;
using static Engine.ToneSetting;

namespace Engine;

/// <summary>Renders one note of a tone: source, drive, filters, envelope.</summary>
internal static class Strike
{
    public const int Rate = 44100;

    /// <summary>How many times its samples a note needs to be worked on: left, right, the pitch and a spare row.</summary>
    public const int Rows = 4;

    /// <summary>
    /// Samples between two exact points of the pitch curve; those between are interpolated, which
    /// saves a power and a sine for each sample.
    /// </summary>
    private const int Block = 16;

    // Ratio, strength and share of the decay of each partial: what makes metal, glass and wood.
    private static readonly Dictionary<string, (float Ratio, float Strength, float Decay)[]> Partials = new()
    {
        ["bell"] =
        [
            (0.5f, 0.25f, 1.1f), (1, 0.5f, 1), (1.19f, 0.18f, 0.7f), (1.5f, 0.12f, 0.6f), (2, 0.35f, 0.65f), (2.51f, 0.12f, 0.4f),
            (2.67f, 0.1f, 0.35f), (3.01f, 0.12f, 0.3f), (4.17f, 0.08f, 0.2f), (5.43f, 0.05f, 0.12f),
        ],
        ["glass"] = [(1, 0.6f, 1), (2.76f, 0.22f, 0.45f), (5.4f, 0.12f, 0.2f), (8.93f, 0.06f, 0.1f)],
        ["wood"] = [(1, 0.8f, 1), (3.93f, 0.22f, 0.3f), (9.6f, 0.09f, 0.1f)],
        ["vibes"] = [(1, 0.75f, 1), (4, 0.14f, 0.35f), (10.1f, 0.05f, 0.06f)],
        ["coin"] = [(1, 0.4f, 1), (1.53f, 0.32f, 0.8f), (2.27f, 0.28f, 0.55f), (2.94f, 0.2f, 0.45f), (4.11f, 0.16f, 0.3f)],
        ["gong"] =
        [
            (1, 0.4f, 1), (1.41f, 0.3f, 0.95f), (1.83f, 0.28f, 0.85f), (2.39f, 0.26f, 0.7f), (2.93f, 0.22f, 0.6f), (3.57f, 0.2f, 0.5f),
            (4.53f, 0.15f, 0.4f), (5.87f, 0.1f, 0.3f),
        ],
        ["piano"] =
        [
            (1, 0.55f, 1), (2.001f, 0.34f, 0.8f), (3.004f, 0.2f, 0.62f), (4.01f, 0.13f, 0.5f), (5.02f, 0.09f, 0.4f), (6.035f, 0.06f, 0.3f),
            (7.06f, 0.03f, 0.24f), (8.09f, 0.03f, 0.2f),
        ],
    };

    public static bool Knows(string source) => source is "noise" or "pluck" or "fm" || Partials.ContainsKey(source) || Waves.Has(source);

    /// <summary>Samples a side of a note.</summary>
    public static int Count(Tone tone, float held) => Math.Max(1, (int)(tone.Duration(held) * Rate));

    /// <summary>The note lies on the bench, which is used again for the next: a tune's notes add up to hundreds of megabytes.</summary>
    public static Sides Render(Tone tone, float pitch, float slide, float held, float velocity, uint seed, Span<float> bench)
    {
        // Handed on by reference, so that each draw moves it forward. The same seed gives the same
        // note only while the number and order of draws stay the same.
        var chance = new Chance(seed);
        // The spare row begins at three times this count even for a note with one side, so the
        // bench must hold Rows times as many samples or slicing throws.
        var count = Count(tone, held);
        // Pitch counts semitones, with 69 at 440 Hz: 81 gives 2^(12/12) times that, 880 Hz.
        var hertz = 440 * MathF.Pow(2, (pitch - 69) / 12);
        Span<float> left = bench[..count], right = IsWide(tone) ? bench.Slice(count, count) : left;
        // The bench still holds the note before, and voices and partials add to what they find.
        left.Clear();
        right.Clear();
        var curve = PitchCurve(tone, slide, bench.Slice(2 * count, count));
        Source(tone, hertz, curve, left, right, bench.Slice(3 * count, count), velocity, ref chance);

        // The two sides lie next to each other, so one span covers both. With a drive of 3 a
        // sample grows fourfold, is bent to at most 1 and halved again, so that more drive does
        // not simply mean louder.
        if (tone[Drive] is > 0 and var drive)
            foreach (ref var sample in bench[..(right == left ? count : 2 * count)])
                sample = Saturate(sample * (1 + drive)) / MathF.Sqrt(1 + drive);

        // A softer stroke is a darker one.
        var touch = 0.55f + 0.45f * velocity;
        // This limit is a multiple of the note's own frequency and moves with it: 6 at 440 Hz and
        // full velocity means 2640 Hz. The filters below take theirs in hertz.
        if (tone[Harmonics] > 0)
            Filter(Kind.Low, tone, left, right, tone[Harmonics] * hertz * touch, tone.Target(Harmonics) * hertz * touch);
        if (tone[Low] > 0) Filter(Kind.Low, tone, left, right, tone[Low] * touch, tone.Target(Low) * touch);
        if (tone[High] > 0) Filter(Kind.High, tone, left, right, tone[High], tone.Target(High));
        if (tone[Band] > 0) Filter(Kind.Band, tone, left, right, tone[Band], tone.Target(Band));
        // Comes last, so that drive and filters work on the unshaped source and the closing fade
        // also covers what the filters still ring with.
        Envelope(tone, left, right, held);
        return new(left, right);
    }

    /// <summary>
    /// A string is rendered for one side only, and a single wave stands in the middle, so neither
    /// needs a second row.
    /// </summary>
    private static bool IsWide(Tone tone) =>
        tone[Width] > 0 && tone.Source != "pluck" && (tone.Source == "noise" || Partials.ContainsKey(tone.Source) || tone[Voices] >= 2);

    /// <summary>Factors of the frequency, one for each sample; none when the pitch stands still.</summary>
    private static Span<float> PitchCurve(Tone tone, float slide, Span<float> curve)
    {
        // An empty curve stands for a factor of 1 throughout; the readers test for it and skip the
        // work.
        if (slide == 0 && tone[Vibrato] == 0) return [];
        var count = curve.Length;
        var sweep = (tone[Sweep] > 0 ? tone[Sweep] : (float)count / Rate) * Rate;
        float last = 1;
        for (var start = 0; start < count; start += Block)
        {
            // Taken at the end of the block, where the interpolation arrives. With a slide of 12
            // over 1600 samples the first block ends at 0.12 semitones; once the sweep is over the
            // slide stays whole.
            var semitones = slide * MathF.Min(1, (start + Block) / sweep);
            if (tone[Vibrato] > 0)
                semitones += tone[Vibrato] / 100 * Onset01(tone, start) * MathF.Sin(MathF.Tau * tone[Speed] * start / Rate);
            var next = MathF.Pow(2, semitones / 12);
            for (var i = start; i < Math.Min(start + Block, count); i++) curve[i] = last + (next - last) * (i - start) / Block;
            last = next;
        }
        return curve;
    }

    /// <summary>
    /// The share of vibrato or tremolo reached so far: with an onset of half a second, sample 11025
    /// has 0.5. Zero is handled apart, as 0 / 0 would spoil the first sample.
    /// </summary>
    private static float Onset01(Tone tone, int sample) => tone[Onset] == 0 ? 1 : MathF.Min(1, sample / (tone[Onset] * Rate));

    private static void Source(Tone tone, float hertz, Span<float> curve, Span<float> left, Span<float> right, Span<float> spare,
        float velocity, ref Chance chance)
    {
        if (tone.Source == "noise")
        {
            for (var i = 0; i < left.Length; i++) left[i] = chance.Next() * 1.8f;
            var width = tone[Width];
            // Blends towards a second noise: 0 repeats the left side, 1 makes the right one
            // independent.
            if (right != left) for (var i = 0; i < left.Length; i++) right[i] = left[i] + (chance.Next() * 1.8f - left[i]) * width;
            return;
        }
        if (Rings(tone))
        {
            if (Partials.TryGetValue(tone.Source, out var partials)) Ring(tone, partials, hertz, left, right, velocity, ref chance);
            else String(tone, hertz, left, velocity, ref chance);
            Warp(left, curve, spare);
            if (right != left) Warp(right, curve, spare);
            return;
        }

        var voices = (int)tone[Voices];
        // Voices out of step add up in power, not in height: four of them get half the strength
        // each.
        var loudness = 1 / MathF.Sqrt(voices);
        for (var voice = 0; voice < voices; voice++)
        {
            var place = voices == 1 ? 0 : 2f * voice / (voices - 1) - 1;
            // Spread is the distance in cents between the outermost voices, hence 2400 and not
            // 1200: with 20 they lie 10 below and 10 above.
            var own = hertz * MathF.Pow(2, place * tone[Spread] / 2400);
            var phase = voices == 1 ? 0 : (uint)((chance.Next() + 1) * 2147483647f);
            // Both shares together keep the same power wherever the voice stands. The 1.414 makes
            // a voice in the middle 1 on each side; at full width the outermost ones are silent on
            // the far side.
            var toLeft = loudness * (right == left ? 1 : MathF.Sqrt((1 - place * tone[Width]) / 2) * 1.414f);
            var toRight = loudness * MathF.Sqrt((1 + place * tone[Width]) / 2) * 1.414f;
            if (tone.Source == "fm") Modulated(tone, own, curve, left, right, toLeft, toRight, phase, velocity);
            else Wave(Waves.For(tone.Source, own * Highest(curve)), own, curve, left, right, toLeft, toRight, phase);
        }
    }

    private static bool Rings(Tone tone) => tone.Source == "pluck" || Partials.ContainsKey(tone.Source);

    /// <summary>
    /// The curve starts at 1 and a slide goes one way, so its highest point is at one of the ends;
    /// a falling slide gives 1.
    /// </summary>
    private static float Highest(Span<float> curve) => curve.IsEmpty ? 1 : MathF.Max(curve[0], curve[^1]);

    private static void Wave(
        float[] table, float hertz, Span<float> curve, Span<float> left, Span<float> right, float toLeft, float toRight, uint phase)
    {
        // A full turn is 2^32, so the phase wraps by overflow. 440 Hz advances about 42.9 million
        // a sample.
        var step = hertz / Rate * 4294967296f;
        var still = (uint)step;
        for (var i = 0; i < left.Length; i++)
        {
            var value = Waves.Read(table, phase);
            left[i] += value * toLeft;
            if (right != left) right[i] += value * toRight;
            phase += curve.IsEmpty ? still : (uint)(step * curve[i]);
        }
    }

    private static void Modulated(Tone tone, float hertz, Span<float> curve, Span<float> left, Span<float> right,
        float toLeft, float toRight, uint phase, float velocity)
    {
        var step = hertz / Rate * 4294967296f;
        // Divided by a turn in radians, so a depth of 1 swings the phase by one radian at full
        // velocity.
        var depth = tone[Depth] * velocity * 4294967296f / MathF.Tau;
        var fade = MathF.Exp(-5 / (tone[Fade] * Rate));
        uint modulator = 0;
        for (var i = 0; i < left.Length; i++)
        {
            // The swing goes both ways: the step through long lets a negative one wrap to a turn
            // backwards, which a direct cast to uint does not promise.
            var value = Waves.Read(Waves.Sine, phase + (uint)(long)(Waves.Read(Waves.Sine, modulator) * depth));
            left[i] += value * toLeft;
            if (right != left) right[i] += value * toRight;
            var factor = curve.IsEmpty ? step : step * curve[i];
            phase += (uint)factor;
            // Built on the bent step, so that the ratio of the two frequencies holds while the
            // pitch moves.
            modulator += (uint)(long)(factor * tone[Ratio]);
            depth *= fade;
        }
    }

    /// <summary>A string: noise runs round a loop as long as the period and loses its heights on the way.</summary>
    private static void String(Tone tone, float hertz, Span<float> output, float velocity, ref Chance chance)
    {
        var dull = 0.5f - 0.48f * tone[Bright];
        // Averaging two neighbours delays the loop by about dull samples, which must come off the
        // period or the string sounds flat.
        var period = Rate / hertz - dull;
        var size = Math.Max(2, (int)(period - 0.3f));
        var rest = period - size;
        // The loop holds whole samples; this filter delays by the rest. At 440 Hz and Bright 0.5
        // the period is 99.97: 99 in the loop, 0.97 here, a factor of about 0.017.
        var allpass = (1 - rest) / (1 + rest);
        // The loss of one round, so that a thousandth is left after Decay seconds: at 110 Hz and 2
        // seconds, after 220 rounds.
        var loss = MathF.Pow(10, -3 / (hertz * tone[Decay]));

        using var memory = new NativeArray<float>(2 * size);
        Span<float> loop = memory.Span[..size], pluck = memory.Span[size..];
        float smooth = 0, smoother = 0, mean = 0, softness = 0.12f + 0.6f * tone[Bright] * (0.4f + 0.6f * velocity);
        for (var i = 0; i < size; i++)
        {
            smooth += softness * (chance.Next() - smooth);
            mean += loop[i] = smoother += softness * (smooth - smoother);
        }
        mean /= size;
        // Plucking at a fifth of the string takes out every fifth harmonic.
        var fifth = Math.Max(1, size / 5);
        var power = 1e-9f;
        for (var i = 0; i < size; i++)
        {
            pluck[i] = loop[i] - mean - (loop[(i + size - fifth) % size] - mean) * 0.8f;
            power += pluck[i] * pluck[i];
        }
        // Brings the noise to the same average power whatever was drawn; the tiny start value of
        // power prevents a division by zero.
        var level = 0.28f / MathF.Sqrt(power / size);
        for (var i = 0; i < size; i++) loop[i] = pluck[i] * level;

        float lastIn = 0, lastPass = 0, lastOut = 0;
        for (int i = 0, at = 0; i < output.Length; i++)
        {
            var value = loop[at];
            output[i] = value;
            var damped = loss * ((1 - dull) * value + dull * lastIn);
            lastIn = value;
            // Needs the input and output of the sample before, so lastPass may only be replaced
            // afterwards.
            lastOut = allpass * (damped - lastOut) + lastPass;
            lastPass = damped;
            loop[at] = lastOut;
            if (++at == size) at = 0;
        }
    }

    private static void Ring(Tone tone, (float Ratio, float Strength, float Decay)[] partials, float hertz, Span<float> left,
        Span<float> right, float velocity, ref Chance chance)
    {
        // An exponent on the ratio: 0 leaves the table as it is, at Bright 0.5 and full velocity.
        // Bright 1 makes a partial at ratio 4 four times as strong, Bright 0 a quarter.
        var tilt = (tone[Bright] - 0.5f) * 2 + (velocity - 1) * 0.6f;
        for (var n = 0; n < partials.Length; n++)
        {
            var (ratio, strength, decay) = partials[n];
            var own = hertz * ratio;
            // Drawn before the partial may be skipped, so that the later ones keep their places at
            // any pitch.
            float place = chance.Next() * tone[Width] * (n == 0 ? 0.15f : 0.8f), start = chance.Next() * 0.3f;
            if (own > 17000) continue;
            strength *= MathF.Pow(ratio, tilt);
            // Each turn of a pointer that shrinks: a decaying sine for three multiplications.
            float turn = MathF.Tau * own / Rate, shrink = MathF.Exp(-6.9f / (tone[Decay] * decay * Rate));
            float cos = MathF.Cos(turn) * shrink, sin = MathF.Sin(turn) * shrink;
            float x = MathF.Cos(start) * strength, y = MathF.Sin(start) * strength;
            float toLeft = MathF.Sqrt(1 - place), toRight = MathF.Sqrt(1 + place);
            // By then the partial has shrunk to about e^-9, so the rest of the row is spared.
            var end = Math.Min(left.Length, (int)((tone[Attack] + tone[Decay] * decay * 1.3f) * Rate));
            for (var i = 0; i < end; i++)
            {
                left[i] += y * toLeft;
                if (right != left) right[i] += y * toRight;
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
            }
        }
    }

    /// <summary>Plays a finished string or bell with a moving pitch.</summary>
    private static void Warp(Span<float> side, Span<float> curve, Span<float> source)
    {
        if (curve.IsEmpty) return;
        // Reading and writing move at different speeds, so the original must stay untouched.
        side.CopyTo(source);
        side.Clear();
        double at = 0;
        // A factor of 2 reads twice as fast, an octave higher, and runs out halfway; what follows
        // stays silent. The limit leaves a neighbour to interpolate with.
        for (var i = 0; i < side.Length && at < source.Length - 1; at += curve[i++])
        {
            var index = (int)at;
            side[i] = source[index] + (source[index + 1] - source[index]) * (float)(at - index);
        }
    }

    private enum Kind { Low, High, Band }

    private static void Filter(Kind kind, Tone tone, Span<float> left, Span<float> right, float from, float to)
    {
        var sweep = (tone[Sweep] > 0 ? tone[Sweep] : (float)left.Length / Rate) * Rate;
        var damping = 1 / tone[Sharp];
        float g = 0, a = 0;
        // Both sides take no longer than one.
        Vector2 one = default, two = default;
        for (var i = 0; i < left.Length; i++)
        {
            // Tangent and power are dear: a moving limit is worked out every 32 samples, a fixed
            // one once.
            if (i % 32 == 0 && (i == 0 || from != to))
            {
                // Glides by equal ratios, as pitch is heard: from 400 to 1600 Hz it passes 800
                // halfway.
                var cutoff = from == to ? from : from * MathF.Pow(to / from, MathF.Min(1, i / sweep));
                // The tangent runs away towards half the sample rate, 22050 Hz, so the limit stays
                // below.
                g = MathF.Tan(MathF.PI * Math.Clamp(cutoff, 20, 19000) / Rate);
                a = 1 / (1 + g * (g + damping));
            }
            var high = (new Vector2(left[i], right[i]) - (g + damping) * one - two) * a;
            Vector2 band = g * high + one, low = g * band + two;
            // The tiny constant keeps the fading state out of the smallest floats, which many
            // processors handle slowly.
            one = g * high + band + new Vector2(1e-20f);
            two = g * band + low;
            // Times damping, the band has a gain of 1 at its centre however sharp it is.
            var passed = kind switch { Kind.Low => low, Kind.High => high, _ => band * damping };
            (left[i], right[i]) = (passed.X, passed.Y);
        }
    }

    private static void Envelope(Tone tone, Span<float> left, Span<float> right, float held)
    {
        var count = left.Length;
        float attack = MathF.Max(tone[Attack], 0.0005f) * Rate, sustain = tone[Sustain];
        // Where the release begins. A sustained note first finishes its attack; one with neither
        // sustain nor a release of its own just decays, and the gate is never reached.
        var gate = sustain > 0 || tone.Has(Release) ? (int)(MathF.Max(held, sustain > 0 ? tone[Attack] : 0) * Rate) : int.MaxValue;
        // Strings and bells fade by themselves.
        var fall = Rings(tone) && sustain == 0 ? 1 : MathF.Exp((sustain > 0 ? -4.6f : -6.2f) / (tone[Decay] * Rate));
        var release = MathF.Exp(-5 / (MathF.Max(tone[Release], 0.005f) * Rate));
        float above = 1, gone = 1, tremolo = tone[Tremolo];
        // The last 12 percent, at least 100 samples but no more than the note has, lead down to
        // nearly zero so that the end does not click: 120 of 1000, 100 of 500.
        var tail = Math.Min(count, (int)MathF.Max(count * 0.12f, 100));
        for (var i = 0; i < count; i++)
        {
            // Only the part above the sustain decays: with a sustain of 0.4 and half of it left,
            // 0.4 + 0.6 * 0.5 = 0.7.
            var level = sustain + (1 - sustain) * above;
            if (i < attack) level *= 0.5f - 0.5f * MathF.Cos(MathF.PI * i / attack);
            else above *= fall;
            // Shrinks the release factor by one more step and applies it at once.
            if (i > gate) level *= gone *= release;
            if (i > count - tail) level *= (count - i) / (float)tail;
            if (tremolo > 0)
                level *= 1 - tremolo * Onset01(tone, i) * (0.5f
                    + 0.5f * Waves.Read(Waves.Sine, (uint)(long)(tone[Speed] / Rate * i * 4294967296d)));
            left[i] *= level;
            if (right != left) right[i] *= level;
        }
    }

    // Close to the hyperbolic tangent, at a fraction of its price.
    private static float Saturate(float x)
    {
        // At 3 the formula gives exactly 1 (3 * 36 / 108); beyond that it would go on growing.
        x = Math.Clamp(x, -3, 3);
        return x * (27 + x * x) / (27 + 9 * x * x);
    }

    /// <summary>They are one row when they are equal.</summary>
    public readonly ref struct Sides(Span<float> left, Span<float> right)
    {
        public readonly ReadOnlySpan<float> Left = left, Right = right;
    }
}
