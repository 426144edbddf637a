using Work.Ears;

namespace Tests;

public sealed class EarTests
{
    [Fact]
    public void AToneHasItsKnownLoudnessAndAGapInItIsAHoleButTheQuietAroundItIsNone()
    {
        // By the standard a tone of 1 kHz on both sides has as many LUFS as its peak has decibels.
        var samples = new float[2 * 3 * Pcm.Rate];
        for (var i = Pcm.Rate; i < 4 * Pcm.Rate; i++) samples[i] = 0.1f * MathF.Sin(MathF.Tau * 1000 * (i / 2) / Pcm.Rate);
        samples.AsSpan(2 * Pcm.Rate, 2 * Pcm.Rate / 100).Clear();
        var hearing = new Hearing(new Recording(samples, []));

        Assert.Equal(-20, hearing.Loudest(0, 3), 0.1);
        Assert.Equal(-20, hearing.Peak, 0.1);
        var (second, length) = Assert.Single(hearing.Holes);
        Assert.Equal(1, second, 0.001);
        Assert.Equal(0.01, length, 0.001);
    }
}
