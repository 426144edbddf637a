/*
 * Tests the dadivar_uvivi machine by chance and on two forced examples. The long run hands the
 * progress of one round to the next, so that it passes through base and free rounds alike under
 * one fixed seed.
 */
using Server;

namespace Tests;

public class DadivarUviviMachineTests
{
    private const int GoldWild = 12, Bonus = 13, Empty = 16;

    private readonly SlotMachine machine = new SlotMachines().Find("dadivar_uvivi")!;

    [Fact]
    public void EveryRoundKeepsWhatTheBonusColumnReliesOn()
    {
        var draw = new SlotDraw(new Random(5));
        var progress = new SlotProgress();
        var multiplied = 0;
        for (var rounds = 0; rounds < 30_000; rounds++)
        {
            // Read before the round is played, because the progress that comes back already tells
            // the game of the next round.
            var inBase = progress.InBase;
            var round = machine.Play(progress, new(1000), draw);
            progress = round.Progress;
            var spin = round.Data.spinResult!.spin!;
            Assert.Equal(inBase ? 5 : 6, spin.window!.Length);
            Assert.InRange(spin.window.Sum(column => column.Count(id => id == GoldWild)), 0, inBase ? 0 : 1);
            Assert.Equal(spin.totalWin, spin.winPayLine!.Concat(spin.scatterBonus!).Sum(win => win.Earning));
            if (inBase) continue;
            // The sixth column may hold one symbol besides Empty, and none when the round wins
            // nothing.
            Assert.InRange(spin.window[5].Count(id => id != Empty), 0, spin.totalWin > 0 ? 1 : 0);
            if (Array.IndexOf(spin.window[5], Bonus) is not (>= 0 and var row)) continue;
            multiplied++;
            // totalWin already includes the multiplier, so it must divide by it without a rest.
            Assert.True(spin.wildMulti![5][row] is 2 or 3 or 5 && spin.totalWin % spin.wildMulti[5][row] == 0);
        }
        Assert.InRange(multiplied, 200, 1000);
    }

    [Fact]
    public void TheBubbleMultipliesWhatTheGoldWildHasMultiplied()
    {
        var spin = ForcedRounds.Play(machine, "gold-and-bubble")[1].Data.spinResult!.spin!;
        // The factors 2 and 3 multiply to 6 instead of adding up to 5.
        Assert.Equal(1000L * machine.Theme.Pays[10][4] * 2 * 3, spin.winPayLine!.Single(win => win.LineIndex == 0).Earning);
    }

    [Fact]
    public void AScatterFromTheBubbleCountsWithTheOthers() =>
        Assert.Equal(5, ForcedRounds.Play(machine, "extra-by-bubble")[1].Data.spinResult!.spin!.addFreeSpinNum);
}
