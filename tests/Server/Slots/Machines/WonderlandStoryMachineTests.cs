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
    public void Cards_are_paid_once_at_their_end_as_multiplier_times_pay(string example, int multiplier, int bets)
    {
        var picks = ForcedRounds.Play(machine, example)[1..];
        var hood = HoodData.Read(picks[^1].Data.spinResult!.hood!);

        Assert.Equal((true, multiplier, bets * Bet), (hood.Complete, hood.Picks[^1].Multiplier, hood.Picks[^1].Pay));
        Assert.Equal([.. new long[picks.Count - 1], multiplier * bets * Bet], picks.Select(pick => pick.Won));
        Assert.All(picks, pick => Assert.Equal((Bet, null), (pick.Data.slotState!.totalBet, pick.Data.spinResult!.spin)));
    }

    [Fact]
    public void Free_spins_gather_their_pay_and_every_wheel_of_more_spins_raises_the_multiplier()
    {
        var (draw, order, wheels) = (new SlotDraw(new Random(3)), new SlotOrder(1000, machine.Theme.Offers[0]), 0);
        for (int run = 0; run < 600; run++)
        {
            var round = machine.Play(new(), order, draw);
            var (multiplier, pay) = (round.Data.spinResult!.spin!.Option(CURRENT_BET_X), 0L);
            while (!round.Progress.InBase)
            {
                int left = round.Progress.SpinsLeft;
                round = machine.Play(round.Progress, order, draw);
                var spin = round.Data.spinResult!.spin!;
                long rise = spin.Option(CURRENT_BET_X) - multiplier;
                (multiplier, pay) = (multiplier + rise, pay + spin.winPayLine!.Sum(win => win.Earning));
                Assert.True(spin.addFreeSpinNum == 0 ? rise == 0 : rise is >= 1 and <= 4 && left > 1);
                Assert.Equal((pay, 60 * Bet), (spin.Option(CURRENT_PAY), round.Data.spinResult.freeSpinPrice));
                Assert.Equal(round.Progress.InBase ? multiplier * pay : 0, round.Won);
                wheels += Math.Sign(rise);
            }
        }
        Assert.True(wheels > 20);
    }
}
