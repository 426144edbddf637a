/*
 * Tests the two features of the Wonderland Story machine: cards that are picked one by one, and
 * bought free spins. Both gather their pay over many rounds and give it out in the last one. The
 * first test plays forced examples; the second keeps its own sums beside the machine's and
 * compares them after each spin.
 */
using Server;
using static Shared.Consts_WonderlandStory;

namespace Tests;

public sealed class WonderlandStoryMachineTests
{
    private const long Bet = 20_000;

    private readonly WonderlandStoryMachine machine = new(SlotTheme.Load(SlotCatalogue.Find("wonderland_story")!));

    [Theory]
    [InlineData("cards-small", 1, 3)]
    [InlineData("cards-lost", 3, 8)]
    [InlineData("cards-whole", 4, 26)]
    [InlineData("mega-bonus", 5, 18)]
    public void CardsArePaidOnceAtTheirEndAsMultiplierTimesPay(string example, int multiplier, int bets)
    {
        // The first round wins the cards, so the picks start with the second.
        var picks = ForcedRounds.Play(machine, example)[1..];
        var hood = HoodData.Read(picks[^1].Data.spinResult!.hood!);

        Assert.Equal((true, multiplier, bets * Bet), (hood.Complete, hood.Picks[^1].Multiplier, hood.Picks[^1].Pay));
        // Zeros for all picks but the last: "cards-whole" ends with 4 * 26 * 20,000 = 2,080,000.
        Assert.Equal([.. new long[picks.Count - 1], multiplier * bets * Bet], picks.Select(pick => pick.Won));
        Assert.All(picks, pick => Assert.Equal((Bet, null), (pick.Data.slotState!.totalBet, pick.Data.spinResult!.spin)));
    }

    [Fact]
    public void FreeSpinsGatherTheirPayAndEveryWheelOfMoreSpinsRaisesTheMultiplier()
    {
        var draw = new SlotDraw(new Random(3));
        var order = new SlotOrder(1000, machine.Theme.Offers[0]);
        var wheels = 0;
        for (var run = 0; run < 600; run++)
        {
            var round = machine.Play(new(), order, draw);
            var multiplier = round.Data.spinResult!.spin!.Option(CURRENT_BET_X);
            var pay = 0L;
            while (!round.Progress.InBase)
            {
                // Taken before the spin, as its own result may already include new spins.
                var left = round.Progress.SpinsLeft;
                round = machine.Play(round.Progress, order, draw);
                var spin = round.Data.spinResult!.spin!;
                var rise = spin.Option(CURRENT_BET_X) - multiplier;
                multiplier += rise;
                pay += spin.winPayLine!.Sum(win => win.Earning);
                // More spins raise the multiplier by 1 to 4 and must not come on the last spin;
                // without them it stays as it was.
                Assert.True(spin.addFreeSpinNum == 0 ? rise == 0 : rise is >= 1 and <= 4 && left > 1);
                Assert.Equal((pay, 60 * Bet), (spin.Option(CURRENT_PAY), round.Data.spinResult.freeSpinPrice));
                // The final multiplier applies to the pay of all spins, also of those before it
                // rose.
                Assert.Equal(round.Progress.InBase ? multiplier * pay : 0, round.Won);
                wheels += Math.Sign(rise);
            }
        }
        Assert.True(wheels > 20);
    }
}
