/*
 * Tests the poseidon machine on a long run under a fixed seed and on one forced example. The run
 * hands each round's progress to the next and checks awards, multipliers and the places of the
 * wilds against the progress from before the round.
 */
using Server;

namespace Tests;

public class PoseidonMachineTests
{
    private const int Wild = 8, Bonus = 9, Power = 10;

    private readonly SlotMachine machine = new SlotMachines().Find("poseidon")!;

    [Fact]
    public void EveryRoundKeepsWhatTheReelsRelyOn()
    {
        var draw = new SlotDraw(new Random(3));
        var progress = new SlotProgress();
        var awards = 0;
        for (var rounds = 0; rounds < 20_000; rounds++)
        {
            var before = progress;
            var round = machine.Play(progress, new(1000), draw);
            progress = round.Progress;
            var spin = round.Data.spinResult!.spin!;
            // Each column has one more cell at either end than the player sees; rows 1 to 5 of the
            // window are rows 0 to 4 here.
            var seen = Array.ConvertAll(spin.window!, column => column[1..^1]);
            // Free spins need the bonus on the first reel together with a wild on the second or
            // fourth.
            var awarded = before.InBase && seen[0].Contains(Bonus) && (seen[1].Contains(Wild) || seen[3].Contains(Wild));
            awards += awarded ? 1 : 0;
            Assert.Equal(awarded ? 8 : 0, spin.addFreeSpinNum);
            Assert.Equal(awarded ? new[] { Bonus } : [], spin.scatterBonus!.Select(win => win.Symbol));
            Assert.DoesNotContain(before.InBase ? Power : Bonus, seen[0]);
            for (var reel = 0; reel < seen.Length; reel++)
                for (var row = 1; row <= 5; row++)
                {
                    var wild = spin.window![reel][row] == Wild;
                    // A multiplier other than 1 needs both a wild in this cell and the power
                    // symbol on the first reel.
                    Assert.True(spin.wildMulti![reel][row] == 1 || wild && seen[0].Contains(Power));
                    if (reel is not (1 or 3)) continue;
                    // During free spins, wilds of the base spin that won them must still stand on
                    // these two reels.
                    Assert.True(wild || before.InBase || before.Base!.spin!.window![reel][row] != Wild);
                    Assert.False(seen[reel] is [Wild, .., Wild] && seen[reel].Any(id => id != Wild), "Two blocks on one reel.");
                    // A tall picture can only cover wilds that reach an end of the window.
                    Assert.True(!wild || seen[reel][..row].All(id => id == Wild) || seen[reel][(row - 1)..].All(id => id == Wild));
                }
        }
        Assert.InRange(awards, 100, 200);
    }

    [Fact]
    public void TheMultipliersOfALineMultiplyEachOther()
    {
        var spin = ForcedRounds.Play(machine, "power")[1].Data.spinResult!.spin!;
        // Along this line lie a trident, the wild with 5 and the wild with 2.
        var win = spin.winPayLine!.First(win => machine.Theme.Lines[win.LineIndex] is [0, 1, 2, 1, 0]);
        // 5 * 2 gives 10, and the win reports that product as well as being paid by it.
        Assert.Equal((10, 1000L * machine.Theme.Pays[0][3] * 10), (win.Multi, win.Earning));
    }
}
