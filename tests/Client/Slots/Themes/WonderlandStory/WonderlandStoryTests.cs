/*
 * Checks the two-ring wheel, the free spins it adds to, the card bonus, the purchase offers,
 * automatic spins and the handling of a broken server answer. Named examples are played through a
 * SlotRun that belongs to one test, and several tests leave the slot midway and return to compare
 * what was restored. The wheel test takes the machine over after the wheel appears and drives it
 * directly. Amounts are written as multiples of one fixed bet.
 */
using Client.Net;
using Client.Slots;
using Client.Slots.WonderlandStory;

namespace Tests;

public sealed class WonderlandStoryTests : IDisposable
{
    /// <summary>
    /// Prices on the bonus wheel, card wins and the cost of a purchase are all expected in
    /// multiples of this, so it must equal the total bet the run starts with.
    /// </summary>
    private const long Bet = 20_000;

    private readonly SlotRun run = new("wonderland_story");

    private WonderlandStorySlot Machine => (WonderlandStorySlot)run.Machine;

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData("free", ETYPE_SPIN.FREE, new long[] { 1, 2, 3, 4 }, new long[] { 8, 10, 12, 15 })]
    [InlineData("free-extra", ETYPE_SPIN.FREE, new long[] { 1, 2, 3, 4 }, new long[] { 10, 12, 15, 20 })]
    [InlineData("free-five", ETYPE_SPIN.FREE, new long[] { 1, 2, 3, 4 }, new long[] { 12, 15, 20, 25 })]
    [InlineData("cards-lost", ETYPE_SPIN.BONUS, new long[] { 1, 2, 3 }, new[] { Bet, 2 * Bet, 3 * Bet, 5 * Bet })]
    [InlineData("mega-bonus", ETYPE_SPIN.BONUS, new long[] { 2, 3, 5 }, new[] { 2 * Bet, 3 * Bet, 5 * Bet, 8 * Bet })]
    public void EveryValueOfARingComesUnderThePointerAndSoDoesOneThatItLacks(string example, ETYPE_SPIN type, long[] inner,
        long[] outer)
    {
        // Taken before the spin, so that its activation can be awaited.
        var wheel = Machine.Wheel.Of(type)!;
        run.Start(example);
        run.Until(() => wheel.Active);
        // Each ring carries its values twice over: four outer values fill eight fields, three
        // inner values six.
        Assert.Equal([.. inner, .. inner], wheel.In.Prices);
        Assert.Equal([.. outer, .. outer], wheel.Out.Prices);

        // The round ends here, and no other one follows: the wheel is the test's.
        run.Game.Do(() =>
        {
            Machine.Manager.SpinUnable = true;
            Machine.Manager.StopRoutines();
        });
        // Pairs each outer value with an inner one. Zip ends with the shorter list, so the extra
        // inner[0] matters for the rings with three values: 1, 2, 3, 1 meets the four prices. The
        // last pair, 7 and 9, is on neither ring and must still come under the pointer.
        foreach (var (multi, price) in inner.Append(inner[0]).Zip(outer).Append((7, 9)))
        {
            Ending settled = null!;
            run.Game.Do(() =>
            {
                // The wheel is put back to its resting state before each start, in the same game
                // step, so one turn does not begin from the last one's end.
                Machine.Wheel.SetWheelDefaultOn(type);
                settled = Machine.Wheel.StartWheel(multi, price, type);
            });
            run.Until(() => settled.Ended);
            run.Game.For(1);
            Assert.Equal((multi, price), (wheel.In.Pointed, wheel.Out.Pointed));
            // Eight outer fields are 45 degrees wide, and the wheel must rest on a multiple of
            // that. IEEERemainder measures to the nearest multiple: 359.995 gives -0.005, where %
            // would give 44.995 and fail.
            Assert.Equal(0, MathF.IEEERemainder(wheel.Out.Rotation, 45), 0.01f);
        }
    }

    [Fact]
    public void MoreSpinsRaiseCountAndMultiplierAndBothAreThereAfterAReturn()
    {
        run.Start("free-extra");
        run.Until(() => Machine.Wheel.IsAdd);
        // While the wheel for more spins is up, the label must still show the old multiplier. The
        // new one is due when the grade rises.
        Assert.Equal("1x", Machine.FreeReels.All<Label>().Single(label => label.Name == "tf_multiplier").Text);
        run.Until(() => Machine.FreeReels.IndexGrade == 1);
        Assert.Equal((18, 17, 3), (Machine.SpinState.TotalFreeSpinCount, Machine.SpinState.FreeSpinLeftCount, Machine.Manager.SavedMulti));

        // Waits for a paid spin with no request open, so that the amount noted here is the one to
        // be found after the return.
        run.Until(() => Machine.Result.Option_pay > 0 && !Machine.Network.Unanswered);
        var pay = Machine.Result.Option_pay;
        run.LeaveAndReturn();
        Assert.Equal((pay, 3), (Machine.SpinState.FreeSpinTotalWinMoney, Machine.Manager.SavedMulti));
        run.ToIdle();
    }

    /// <summary>
    /// After three picks 12 cards are face down and 13 on the table: one lies open and two of the
    /// 15 have left. The win has grown from 3 to 8 bets.
    /// </summary>
    [Theory]
    [InlineData(0, 15, 15, 3)]
    [InlineData(3, 12, 13, 8)]
    public void TheCardsLieAsTheyWereLeftAndALaterChangeOfBetKeepsTheirWin(int picks, int faceDown, int onTable, int bets)
    {
        run.Start("cards-lost");
        // The round that brings the cards counts as one and each pick as another, hence picks + 1.
        run.Until(() => run.Rounds == picks + 1 && run.Manager.CanPick);
        run.LeaveAndReturn();
        run.Game.Until(() => run.Manager.CanPick);
        var cards = Machine.BonusGame.All<Card_WonderlandStory>().ToList();
        Assert.Equal((faceDown, onTable), (cards.Count(card => card.IsBack), cards.Count(card => card.Active)));
        Assert.Equal((2, bets * Bet), (Machine.BonusGame.Multiplier, Machine.SpinState.FreeSpinTotalWinMoney));
        // A spin must be refused while the cards wait for a pick.
        run.Game.Do(() => Assert.False(run.Manager.PressSpin()));

        run.Game.Press("card14");
        run.Game.Until(() => !cards[14].IsBack);
        run.ToIdle();
        run.Game.Do(() => Machine.Rules.CurTotalBetIndex++);
        run.ToIdle();
    }

    [Theory]
    [InlineData("offer1", "free_basic")]
    [InlineData("offer2", "free_hood_bonus")]
    public void WhatIsLitIsWhatIsBoughtAtItsPrice(string choice, string game)
    {
        var before = run.Manager.Credit;
        // Selects the second offer, declines, opens the question again and then buys. With offer1
        // as the choice, this shows that the earlier selection does not decide the purchase.
        foreach (var button in new[] { "btn_feature", "offer2", "btnNo", "btn_feature", choice, "btnYes" })
        {
            run.Game.For(0.6);
            run.Game.Press(button);
        }
        run.Until(() => run.Rounds == 1);
        Assert.Equal((game, true, before - 60 * Bet), (Machine.Rules.NextSlotSubGameKey, Machine.Rules.IsMegaFreeSpin, run.Manager.Credit));
    }

    [Fact]
    public void ATotalOfThreeBetsGetsNoShowAndAutomaticSpinsGoOnAfterIt()
    {
        run.Force(Machine.Theme.Examples["cards-small"].Layers());
        run.Game.Do(() => Assert.True(run.Manager.PressAuto(2, true)));
        var bigWin = Machine.Popups.GetPopup<PopBigWin>("pop_bigWin")!;
        // Ends on whichever comes first, so a big-win show that does open is caught by the next
        // check instead of holding up the spins.
        run.Until(() => bigWin.Active || run.Rounds == 3);
        Assert.Equal((false, true), (bigWin.Active, Machine.SpinState.TurboSpinFlag));
        run.ToIdle();
    }

    [Fact]
    public void AnUnreadableHoodIsASystemError()
    {
        run.Start("cards-lost");
        run.Until(() => run.Manager.CanPick);
        var error = "";
        run.Game.Do(() => WebServerIO.GetInstance().OnErrorJson.Listen(message => error = message));
        // Spoils the field name in the answers that follow. The listener is already in place, so
        // the error raised by the pick cannot be missed.
        run.Game.Line.Change(answer => answer.Replace("list", "lost"));
        run.Game.Do(() => run.Manager.PressPick(0));
        run.Game.Until(() => error.Contains("hood"));
    }
}
