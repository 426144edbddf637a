using Server;

namespace Tests;

public sealed class CascadeMachineTests
{
    // The example's free spins: a win with 2x, 15x and 100x; a win without any; 5x without a win; a win into which 4x falls.
    [Theory]
    [InlineData("dovu_zade_zuzodev", "free", "1 117 1 0 121", "0 117 117 117 121")]
    [InlineData("zoviv_ov_idirozid", "free", "1 117 1 0 4", "0 0 0 0 0")]
    [InlineData("dovu_zade_zuzodev", "multipliers", "65", "0")]
    [InlineData("dovu_zade_zuzodev", "idle-multiplier", "0", "0")]
    public void MultipliersCountInRoundsThatWinAndHoldOne(string id, string example, string factors, string totals)
    {
        var rounds = ForcedRounds.Play(new SlotMachines().Find(id)!, example).Take(factors.Split(' ').Length).ToList();
        var spins = rounds.ConvertAll(round => round.Data.spinResult!.spin!);
        var plain = spins.Select(spin => spin.winPayLine!.Concat(spin.scatterBonus!).Sum(win => win.Earning));
        Assert.Equal(factors, string.Join(' ', rounds.Zip(plain, (round, wins) => round.Won / (double)Math.Max(1, wins))));
        Assert.Equal(totals, string.Join(' ', spins.Select(spin => spin.Option("CURRENT_BET_X"))));
    }
}
