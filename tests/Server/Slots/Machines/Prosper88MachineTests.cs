/*
 * Tests how multipliers grow on the prosper_88 machine, and how more free spins change the reels,
 * by playing examples of its record. A 0 in the expected multipliers marks a round that isn't
 * checked.
 */
using Server;

namespace Tests;

public sealed class Prosper88MachineTests
{
    private readonly SlotMachine machine = new SlotMachines().Find("prosper_88")!;

    [Theory]
    [InlineData("two-wilds", new[] { 3 })]
    [InlineData("two-wilds-no-win", new[] { 1 })]
    [InlineData("cap", new[] { 1, 51, 88, 88 })]
    [InlineData("cap-888", new[] { 0, 91, 181, 271, 361, 451, 541, 631, 721, 811, 888 })]
    public void TheWildsOfWinningSpinsMultiplyAllWinsUpToTheCap(string example, int[] multipliers)
    {
        var rounds = ForcedRounds.Play(machine, example);
        // A bought spin is left to chance.
        foreach (var (round, multiplier) in rounds.Zip(multipliers).Where(pair => pair.Second > 0))
        {
            var spin = round.Data.spinResult!.spin!;
            // In "cap-888" the multiplier climbs by 90 from 91 to 811; one more such step would
            // make 901, but it stops at 888.
            Assert.Equal(multiplier, spin.Option("CURRENT_BET_X"));
            Assert.Equal(spin.winPayLine!.Concat(spin.scatterBonus!).Sum(win => win.Earning) * multiplier, round.Won);
        }
    }

    [Fact]
    public void TheSpinAfterMoreFreeSpinsHasDoubledFortunesOnTheThreeReelsInTheMiddle()
    {
        var spin = ForcedRounds.Play(machine, "more-spins")[2].Data.spinResult!.spin!;
        Assert.Equal("", spin.OptionText("FORTUNEX2"));
        // Even values from 2 to 10 are the doubles of 1 to 5; the outer reels carry none.
        Assert.All(spin.wildMulti![1..^1].SelectMany(column => column), fortune => Assert.True(fortune is 2 or 4 or 6 or 8 or 10));
        Assert.All(spin.wildMulti[0].Concat(spin.wildMulti[^1]), fortune => Assert.Equal(0, fortune));
    }
}
