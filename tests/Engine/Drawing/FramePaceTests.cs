/*
 * Feeds uneven frame times to the pace and checks that its steps stay near 1/60 s while their sum
 * keeps up with the clock.
 */
namespace Tests;

public class FramePaceTests
{
    [Fact]
    public void FramesAreEvenAndNoTimeIsLost()
    {
        var pace = new FramePace(60);
        var random = new Random(1);
        double now = 0, last = 0, given = 0;
        for (var i = 1; i <= 600; i++)
        {
            // Each frame begins up to 2 ms late; one of them hangs.
            now = i / 60.0 + random.NextDouble() * 0.002 + (i >= 300 ? 0.2 : 0);
            var step = pace.Even(now - last);
            // The first frame and the hanging one may differ, but their steps still count in the
            // sum.
            if (i != 300 && i != 1) Assert.InRange(step, 0.0163, 0.0171);
            given += step;
            last = now;
        }
        Assert.Equal(now, given, 0.003);
    }
}
