using System.Numerics;

namespace Engine;

/// <summary>The last step of every sound: no rumble, even loudness, no clipping.</summary>
internal static class Mastering
{
    private const int Step = 64;
    private const int Near = 6;
    private const float Ceiling = 0.86f;

    // Share of a sound's greatest power below which it is as good as over: 30 decibels.
    private const double Faint = 0.001;

    public static IEnumerable<Vector2> Finish(Tape tape, float decibels, bool loops)
    {
        var gain = MathF.Pow(10, (decibels - 15) / 20) / MathF.Max(Loudness(tape), 1e-6f);
        var limits = Limits(tape, gain, loops);
        int i = 0, fade = loops ? 0 : Math.Min(tape.Length, 200);
        foreach (var frame in WithoutRumble(tape, loops))
        {
            int step = i / Step, remaining = tape.Length - 1 - i;
            var limit = limits[step] + (limits[step + 1] - limits[step]) * (i++ % Step) / Step;
            yield return frame * gain * limit * (remaining < fade ? remaining / (float)fade : 1);
        }
    }

    /// <summary>How loud the loudest quarter of a sound is to the ear, which hears heights better.</summary>
    private static float Loudness(Tape tape)
    {
        const int window = Strike.Rate / 10;
        var powers = new double[(tape.Length + window - 1) / window];
        Vector2 low = default, bass = default;
        var i = 0;
        foreach (var frame in tape.Play())
        {
            low += 0.2f * (frame - low);
            bass += 0.012f * (frame - bass);
            powers[i++ / window] += (frame - bass + 0.6f * (frame - low)).LengthSquared();
        }
        // Were the quiet after it counted, a sound would come out the louder the longer its last note may ring.
        var faintest = powers.Max() * Faint;
        var sounding = powers.Count(power => power >= faintest);
        return (float)Math.Sqrt(powers.OrderDescending().Take(Math.Max(1, sounding / 4)).Average() / window / 2);
    }

    private static IEnumerable<Vector2> WithoutRumble(Tape tape, bool loops)
    {
        Vector2 low = default;
        // A loop enters its start the way it leaves its end.
        if (loops) foreach (var frame in tape.Play(Math.Max(0, tape.Length - Strike.Rate))) low += 0.0035f * (frame - low);
        foreach (var frame in tape.Play())
        {
            low += 0.0035f * (frame - low);
            yield return frame - low;
        }
    }

    /// <summary>Factors for the start of each step and for the end: down ahead of each peak and slowly up again after it.</summary>
    private static float[] Limits(Tape tape, float gain, bool loops)
    {
        int steps = (tape.Length + Step - 1) / Step, i = 0;
        var peaks = new float[steps];
        foreach (var frame in WithoutRumble(tape, loops))
        {
            ref var peak = ref peaks[i++ / Step];
            peak = float.MaxNative(peak, gain * float.MaxNative(MathF.Abs(frame.X), MathF.Abs(frame.Y)));
        }
        var limits = new float[steps];
        float current = 1;
        for (var pass = loops ? 0 : 1; pass < 2; pass++)
            for (var s = 0; s < steps; s++)
            {
                var near = Ceiling;
                for (var k = -Near; k <= Near; k++) near = MathF.Max(near, peaks[At(s + k)]);
                limits[s] = current = MathF.Min(Ceiling / near, current + (1 - current) * 0.02f);
            }
        // The mean of neighbours that all respect a peak respects it too, and has no corners.
        var smooth = new float[steps + 1];
        for (var s = 0; s <= steps; s++)
        {
            for (var k = 1 - Near; k < Near; k++) smooth[s] += limits[At(At(s) + k)];
            smooth[s] /= 2 * Near - 1;
        }
        return smooth;

        int At(int step) => loops ? (step + steps) % steps : Math.Clamp(step, 0, steps - 1);
    }
}
