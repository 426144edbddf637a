namespace Engine;

/// <summary>The last step of every sound: no rumble, even loudness, no clipping.</summary>
internal static class Mastering
{
    private const int Step = 64;
    private const int Near = 6;
    private const float Ceiling = 0.86f;

    // Share of a sound's greatest power below which it is as good as over: 30 decibels.
    private const double Faint = 0.001;

    public static void Finish(Span<float> left, Span<float> right, float decibels, bool loops)
    {
        float gain = MathF.Pow(10, (decibels - 15) / 20) / MathF.Max(Loudness(left, right), 1e-6f);
        for (int number = 0; number < 2; number++)
        {
            var side = number == 0 ? left : right;
            WithoutRumble(side, loops);
            for (int i = 0; i < side.Length; i++) side[i] *= gain;
        }
        Limit(left, right, loops);
        if (loops) return;
        int fade = Math.Min(left.Length, 200);
        for (int i = 0; i < fade; i++)
        {
            left[^(i + 1)] *= i / (float)fade;
            right[^(i + 1)] *= i / (float)fade;
        }
    }

    /// <summary>How loud the loudest quarter of a sound is to the ear, which hears heights better.</summary>
    public static float Loudness(Span<float> left, Span<float> right)
    {
        const int window = Strike.Rate / 10;
        var powers = new List<double>();
        for (int number = 0; number < 2; number++)
        {
            var side = number == 0 ? left : right;
            float low = 0, bass = 0;
            double sum = 0;
            int index = 0;
            for (int i = 0; i < side.Length; i++)
            {
                low += 0.2f * (side[i] - low);
                bass += 0.012f * (side[i] - bass);
                float heard = side[i] - bass + 0.6f * (side[i] - low);
                sum += heard * heard;
                if ((i + 1) % window != 0 && i != side.Length - 1) continue;
                if (index == powers.Count) powers.Add(0);
                powers[index++] += sum / window / 2;
                sum = 0;
            }
        }
        // Were the quiet after it counted, a sound would come out the louder the longer its last note may ring.
        double faintest = powers.Max() * Faint;
        int sounding = powers.Count(power => power >= faintest);
        return (float)Math.Sqrt(powers.OrderDescending().Take(Math.Max(1, sounding / 4)).Average());
    }

    private static void WithoutRumble(Span<float> side, bool loops)
    {
        float low = 0;
        // A loop enters its start the way it leaves its end.
        if (loops) for (int i = Math.Max(0, side.Length - Strike.Rate); i < side.Length; i++) low += 0.0035f * (side[i] - low);
        for (int i = 0; i < side.Length; i++)
        {
            low += 0.0035f * (side[i] - low);
            side[i] -= low;
        }
    }

    /// <summary>Turns down ahead of each peak and slowly up again after it.</summary>
    private static void Limit(Span<float> left, Span<float> right, bool loops)
    {
        int steps = (left.Length + Step - 1) / Step;
        var need = new float[steps];
        for (int s = 0; s < steps; s++)
        {
            float peak = Ceiling;
            for (int i = s * Step; i < Math.Min(left.Length, (s + 1) * Step); i++)
                peak = MathF.Max(peak, MathF.Max(MathF.Abs(left[i]), MathF.Abs(right[i])));
            need[s] = Ceiling / peak;
        }
        var gain = new float[steps];
        float current = 1;
        for (int pass = loops ? 0 : 1; pass < 2; pass++)
            for (int s = 0; s < steps; s++)
            {
                float near = 1;
                for (int k = -Near; k <= Near; k++) near = MathF.Min(near, need[At(s + k)]);
                gain[s] = current = MathF.Min(near, current + (1 - current) * 0.02f);
            }
        // The mean of neighbours that all respect a peak respects it too, and has no corners.
        var smooth = new float[steps];
        for (int s = 0; s < steps; s++)
        {
            for (int k = 1 - Near; k < Near; k++) smooth[s] += gain[At(s + k)];
            smooth[s] /= 2 * Near - 1;
        }
        for (int s = 0; s < steps; s++)
            for (int i = 0; i < Step && s * Step + i < left.Length; i++)
            {
                float now = smooth[s] + (smooth[At(s + 1)] - smooth[s]) * i / Step;
                left[s * Step + i] *= now;
                right[s * Step + i] *= now;
            }

        int At(int step) => loops ? (step + steps) % steps : Math.Clamp(step, 0, steps - 1);
    }
}
