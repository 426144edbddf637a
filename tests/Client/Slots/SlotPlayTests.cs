namespace Tests;

/// <summary>Plays every machine that players can enter.</summary>
public sealed class SlotPlayTests
{
    // SLOT_ROUNDS=5000 plays longer than every test run needs.
    internal static readonly int Rounds = int.TryParse(Environment.GetEnvironmentVariable("SLOT_ROUNDS"), out int rounds) ? rounds : 150;

    [Theory]
    [MemberData(nameof(SlotRecordTests.Open), MemberType = typeof(SlotRecordTests))]
    public void Whatever_is_pressed_the_machine_comes_to_rest_with_the_servers_credit_and_window(string id)
    {
        using var run = new SlotRun(id);
        run.Play(Rounds);
    }

    [Theory]
    [InlineData("prairie_wolf")]
    [InlineData("zoviv_ov_idirozid")]
    [InlineData("prosper_88")]
    public void Who_returns_to_free_spins_finds_their_total_and_is_paid_it_once(string id)
    {
        using var run = new SlotRun(id);
        run.Game.Do(() => Assert.True(run.Manager.PressBuy()));
        run.Until(() => run.Machine is { Network.Unanswered: true, SpinState: { FreeSpinFlag: true, FreeSpinLeftCount: 3 } });
        long total = run.Machine.SpinState.FreeSpinTotalWinMoney;
        int played = run.Machine.SpinState.TotalFreeSpinCount - 2;
        run.Until(() => !run.Machine.Network.Unanswered);
        total += run.Machine.Result.CreditChange;
        run.LeaveAndReturn();
        Assert.True(total > 0);
        Assert.Equal((total, played), (run.Machine.SpinState.FreeSpinTotalWinMoney, run.Machine.SpinState.BeforeReturn.Spins));
        run.ToIdle();
        Assert.Equal(default, run.Machine.SpinState.BeforeReturn);
    }
}
