/*
 * Plays named example spins of the slot and checks the multiplier meter, the flying badges, the
 * cap and the bought free spins. xUnit builds a new instance for each test, so every test starts
 * with its own SlotRun, which Dispose closes. A test starts an example, runs the game until a
 * condition holds, and then reads the machine at that moment. The order of the waits matters,
 * since a later state overwrites what an earlier one showed.
 */
using Client.DevScenes.Slots;
using Client.Slots;
using Client.Slots.Prosper88;

namespace Tests;

public sealed class Prosper88Tests : IDisposable
{
    private readonly SlotRun run = new("prosper_88");

    /// <summary>
    /// Looked up through run at each use and not stored, so that code after LeaveAndReturn reads
    /// whatever machine run holds then.
    /// </summary>
    private Prosper88Slot Machine => (Prosper88Slot)run.Machine;
    private MultiplierMeter Meter => Machine.Reels.Meter;

    public void Dispose() => run.Dispose();

    [Fact]
    public void BadgesFlyOnlyInASpinThatWinsAndTheWaysAreToldWithTheirMultiplier()
    {
        run.Start("two-wilds-no-win");
        run.ToIdle();
        Assert.Equal("1x", Meter.Text);
        Assert.Equal(2, Machine.All<SymbolMultiple>().Count(badge => badge.OnStage));

        run.Start("two-wilds");
        // Catches the moment between the two arrivals: at 2x one badge has gone into the meter and
        // the other is still on stage. At idle both have counted and the meter reads 3x.
        run.Until(() => Meter.Text == "2x");
        Assert.Single(Machine.All<SymbolMultiple>(), badge => badge.OnStage);
        run.ToIdle();
        Assert.Equal("3x", Meter.Text);
        Assert.Contains(Machine.All<Label>(), label => label.Text == "3 TURTLE  X 3 = 60<size=20>,000</size>");
    }

    [Fact]
    public void AtTheCapAFrameTakesTheNumbersPlaceAndTheBadgesGo()
    {
        // Rounds are counted from here, so the checks below mean the third and the fifth round
        // after the start, whatever was played before.
        var before = run.Rounds;
        run.Start("cap");
        run.Until(() => Meter.MaxMultiple != null);
        Assert.Equal(("Max88", "", 88, 3), (Meter.MaxMultiple!.Name, Meter.Text, Machine.Manager.AccrueMultiple, run.Rounds - before));
        run.Until(() => run.Rounds - before == 5);
        Assert.DoesNotContain(Machine.All<SymbolMultiple>(), badge => badge.OnStage);
        run.ToIdle();
        Assert.Equal("1x", Meter.Text);
    }

    [Fact]
    public void ASuperRoyalRunGoesOnWithItsMultiplierAndLeavesNoPurchaseBehind()
    {
        long credit = Machine.Manager.Credit, bet = Machine.Rules.TotalBet;
        var before = run.Rounds;
        run.Start("cap-888");
        // The price of 288 total bets is gone as soon as Start returns, so credit and bet have to
        // be read before it.
        Assert.Equal(credit - 288 * bet, Machine.Manager.Credit);
        run.Until(() => run.Rounds - before == 3);
        run.LeaveAndReturn();
        Assert.Equal((ETYPE_FREESPIN.FREE_EXTRA, "181x"), (Machine.Manager.SelectFreeSpinType, Meter.Text));
        run.Until(() => Machine.Rules.StartBaseSpinMode);
        run.LeaveAndReturn();
        run.ToIdle();
        // After the second return an ordinary spin must cost one total bet. If the purchase were
        // still remembered, betCoin would differ.
        run.Start("near-miss");
        run.ToIdle();
        Assert.Equal(Machine.Rules.TotalBet, Machine.Result.ResultData.betCoin);
    }

    [Fact]
    public void TheDevelopmentServerSellsSuperRoyalSpinsToo()
    {
        using var game = new Played(options => options with { Developer = true });
        // Lazy creates the scene when the loader asks for it, inside the game's own step, and then
        // hands the same instance to the search below.
        var scene = new Lazy<Node>(() => new TestProsper88());
        game.Do(() => game.App.Scenes.Load(() => scene.Value));
        game.For(1);
        var machine = scene.Value.All<Prosper88Slot>().Single();
        game.Do(() => machine.Rules.CurTotalBetIndex = 0);
        game.Do(() => Assert.True(machine.Manager.PressBuy(1)));
        game.Until(() => machine.Rules.CurSlotSubGameKey == GAME_TYPE_FREE_BASIC, atMost: 90);
        Assert.Equal(ETYPE_FREESPIN.FREE_EXTRA, machine.Manager.SelectFreeSpinType);
    }

    [Fact]
    public void ASpinWhileTheQuestionIsOpenIsAPlainOne()
    {
        run.Game.Press("btn_feature2");
        Assert.True(Machine.Popups.BuyFeature.IsPurchase);
        // Starting a spin while the question is open must clear IsPurchase, and the round must be
        // charged at the plain total bet.
        run.Start("near-miss");
        Assert.False(Machine.Popups.BuyFeature.IsPurchase);
        run.ToIdle();
        Assert.Equal(Machine.Rules.TotalBet, Machine.Result.ResultData.betCoin);
    }

    [Fact]
    public void ADoubleFortuneCannotBeStoppedAndEveryFreeSpinEndsOnTheServersMultiplier()
    {
        run.Start("more-spins");
        var banner = Machine.FreeReels.Find("DoubleFortunePoints")!;
        run.Until(() => banner.OnStage);
        Assert.Equal(SpinState.NOSKIPABLE, Machine.SpinState.CurrentState);
        var shown = new List<(long Server, long Screen)>();
        // Notes both multipliers at every completed state, because they have to agree at each of
        // those moments and not just at the end.
        Machine.Manager.OnCompleteState.Listen(() => shown.Add((Machine.Manager.CurrentBetX, Machine.Manager.AccrueMultiple)));
        run.Until(() =>
        {
            // The stop is pressed again at each check of the condition, so the free spins are
            // played under constant attempts to cut them short.
            run.Game.Do(Machine.Manager.PressStop);
            return Machine.Rules.StartBaseSpinMode;
        });
        // Assert.All passes on an empty list, so the list is first shown to hold something.
        Assert.NotEmpty(shown);
        Assert.All(shown, spin => Assert.Equal(spin.Server, spin.Screen));
    }
}
