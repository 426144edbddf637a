/*
 * Plays the rada_vi_dida machine by chance under a fixed seed and works out the multiplier of each
 * winning way anew from the wilds it crosses.
 */
using Server;

namespace Tests;

public class VaredudMachineTests
{
    private const int Wild = 11;

    private readonly SlotMachine machine = new SlotMachines().Find("rada_vi_dida")!;

    [Fact]
    public void AWayNamesAMultiplierOnlyWhenItsWildsBroughtOne()
    {
        var draw = new SlotDraw(new Random(3));
        var progress = new SlotProgress();
        var multiplied = 0;
        for (var rounds = 0; rounds < 10_000; rounds++)
        {
            var round = machine.Play(progress, new(1000), draw);
            progress = round.Progress;
            var spin = round.Data.spinResult!.spin!;
            Assert.DoesNotContain(Wild, spin.window![0].Concat(spin.window[4]));
            foreach (var way in spin.winPayLine!)
            {
                // After its first character the key holds one row digit per reel. Windows have an
                // extra cell on top, so digit 2 means index 3. No multiplier, or a 0, counts as 1.
                var times = way.LineKey![1..].Select((row, reel) => Math.Max(1, spin.wildMulti?[reel][row - '0' + 1] ?? 1))
                    .Aggregate((product, one) => product * one);
                // Multi stays 0 when the product is 1; wilds of 2 and 3 would give 6.
                Assert.Equal((times > 1 ? times : 0, 1000L * machine.Theme.Pays[way.Symbol][way.Num] * times), (way.Multi, way.Earning));
                multiplied += times > 1 ? 1 : 0;
            }
        }
        Assert.True(multiplied > 100);
    }
}
