/*
 * Runs free spins from the wheel that grants them to the multiplied total. The start state turns
 * the wheel, switches to the free reels while the numbers leave it, and sets the spin counters. A
 * round may then turn the wheel again for more spins and a higher multiplier, and the end state
 * multiplies the running pay once. SavedMulti holds the multiplier last shown, and ShowMultiplier
 * keeps it in step with the result's options.
 */
namespace Client.Slots.WonderlandStory;

/// <content>Free spins: their wheel, the wheel of more spins, their total.</content>
public sealed partial class SubGameStateManager_WonderlandStory
{
    private int AddedSpins => Result.spinInfo.Data.addFreeSpinNum;

    /// <summary>
    /// Added spins turn the wheel only while the free spins go on, not when the next spin is a base
    /// one. Such a round leaves OnChangeOption to ShowMultiplier, which raises it after the wheel.
    /// </summary>
    private bool TurnsForMore => AddedSpins > 0 && !Rules.StartBaseSpinMode;

    protected override State GetFreeSpinGameState() => FreeSpinRound(
        new(1, () => Repeat(WinSymbolPaylineRepeate(isAll: true)), skip: true, when: Result.WinCheckWithOutSctterAndBonus),
        // The wheel of more spins has to show the new multiplier first.
        new(1, Result.OnChangeOption.Raise, when: !TurnsForMore),
        new(1, WinFreeBottomUITextState),
        new(2, StopDrawPayLineState),
        new(2, ScatterWinEffectState, skip: true),
        new(3, CheckExtraPopState, when: TurnsForMore));

    protected override IEnumerator<Wait> WinFreeBottomUITextState()
    {
        // Without a gain there is nothing to count up, so the running total is written directly.
        if (Result.CreditChange > 0) yield return Wait.For(base.WinFreeBottomUITextState());
        else Bar.ChangeBottomInfo(Spin.FreeSpinTotalWinMoney, SlotTextData.total_win);
    }

    protected override void PrepareFreeSpins() => Prepare(ETYPE_SPIN.FREE);

    protected override IEnumerator<Wait> GetFreeSpinStartState()
    {
        const string intro = "EffectWheelgameScatterIntro";
        yield return Wait.For(State_Transitions(ETYPE_SPIN.FREE));
        machine.FreeReels.SetMultiple("");
        // A new run starts from zero, so wins of the base spin don't enter its total.
        Result.CreditChange = Spin.FreeSpinTotalWinMoney = 0;
        Bar.ChangeBottomInfo(0, SlotTextData.win);
        Sounds.PlaySFX(intro, isLoop: true, autoStopTime: UntilStopped);
        machine.Wheel.SetWheelDefaultOn(ETYPE_SPIN.FREE);
        yield return Wait.For(TurnWheel(ETYPE_SPIN.FREE, Result.Option_bet_x, AddedSpins));

        Sounds.StopSFX(intro);
        Bar.SetEmptyTextCount();
        // Done while the wheel still has the stage, so the reels have their symbols before the
        // switch below shows them.
        machine.FreeReels.ChangeGeneratedSymbols();
        // The callback runs after the numbers have been lifted off the wheel and before they fly,
        // so they land on the free reels.
        yield return Wait.For(State_PlayDirecting(Directing.FreeMulti, Result.Option_bet_x, leaving: () =>
        {
            Machine.Manager.PlayBgm();
            SwitchToFreeSpins();
            Spin.FreeSpinFlag = true;
            Machine.Reels.SetDepthResult(true);
        }));
        Spin.TotalFreeSpinCount = Spin.FreeSpinLeftCount = AddedSpins;
        transition?.Destroy();
        SpinReadyState();
    }

    protected override IEnumerator<Wait> CheckExtraPopState()
    {
        // The wheel shows only the growth. With x3 on the sign and x5 in the result it turns to 2,
        // and the sign reads x5 afterwards. It must be taken here, because ShowMultiplier
        // overwrites SavedMulti.
        var increase = Result.Option_bet_x - machine.Manager.SavedMulti;
        Sounds.PlaySFX("EffectPopupFreespinsExtra");
        Sounds.StopBGM(isDecrescendo: true);
        machine.Wheel.SetWheelAddOn(ETYPE_SPIN.FREE);
        yield return Wait.For(TurnWheel(ETYPE_SPIN.FREE, increase, AddedSpins));
        yield return Wait.For(State_PlayDirecting(Directing.AddedMulti, increase));
        Machine.Manager.PlayBgm();
        machine.FreeReels.IndexGrade++;
        // Added to both counters, so the spins already played stay counted: 10 in all with 4 left
        // and 5 added become 15 and 9.
        Spin.TotalFreeSpinCount += AddedSpins;
        Spin.FreeSpinLeftCount += AddedSpins;
    }

    protected override IEnumerator<Wait> ResumeFreeSpins()
    {
        Machine.Popups.BuyFeature.Active = false;
        if (Rules.SlotRuleData.prevResult is { } last) Result.ReadOptions(last);
        // OldWinningCoin is the base from which the next round's win is measured. Resumed at 500,
        // a round with a running pay of 620 wins 120; without this the earlier pay would count
        // again.
        Spin.FreeSpinTotalWinMoney = Result.OldWinningCoin = Result.Option_pay;
        ShowMultiplier();
        // This method has no yield of its own, so the lines above run at the call, before the
        // first step of the base state.
        return base.ResumeFreeSpins();
    }

    // Only the last round tells how many are left; without it the bar shows no number.
    protected override void SetFreeSpinCount()
    {
        if (Rules.SlotRuleData.prevResult != null) base.SetFreeSpinCount();
        else Bar.SetEmptyTextCount();
    }

    protected override IEnumerator<Wait> GetBaseStartState()
    {
        var reels = machine.FreeReels;
        var multi = Result.Option_bet_x;
        var pay = Result.Option_pay;
        // Kept under the present kind of free spins, so it has to happen before another round can
        // change IsMegaFreeSpin.
        reels.CacheResultData();
        SpinReadyState();
        yield return Wait.Seconds(Tuning.freeSpinTotalWinPopupDelayTime);
        Sounds.StopBGM();
        if (multi > 1)
            yield return Wait.For(DirectingMulti(pay, multi, Directing.FreeTotal, reels.MultiplePlace, "EffectWheelgameScatterWin"));
        reels.IndexGrade = 0;
        // With a multiplier the count goes on from the pay that was struck: 200 at x3 runs from
        // 200 to 600. At x1 there was no strike, so it runs from 0 to 200.
        yield return Wait.For(CountTotal(multi > 1 ? pay : 0, multi * pay, multi > 1, FreeSpinResult(multi * pay)));
        yield return Wait.For(Sequence_BigWinPopup(multi * pay));
        yield return Wait.Seconds(Tuning.freeSpinEndBasePlayDelayTime);
    }

    /// <summary>Multiplier and spins stand out from the wheel and fly to their places; ends when the multiplier is there.</summary>
    private IEnumerator<Wait> State_PlayDirecting(Directing key, long multi, Action? leaving = null)
    {
        var wheel = machine.Wheel.Of(ETYPE_SPIN.FREE)!;
        // Makes the numerals carry a plus sign when the wheel adds to a running feature.
        var adds = machine.Wheel.IsAdd;
        Sounds.PlaySFX("EffectWheelgameScatterWin");
        var multiplier = Lift(wheel.In, multi, Numeral.Multiplier(multi, adds));
        var spins = Lift(wheel.Out, AddedSpins, Numeral.Spins(AddedSpins, adds));
        yield return Wait.Seconds(Config.delayTimeMiddleDirecting);
        leaving?.Invoke();
        Sounds.PlaySFX("EffectWheelgamePrizeMove");
        // The spins fly along without being waited for; only the multiplier's arrival ends this
        // state.
        machine.DM.PlayDirectingKey(Directing.FreeSpins, spins);
        yield return Wait.For(machine.DM.PlayDirectingKey(key, multiplier));
        Sounds.PlaySFX("EffectWheelgamePrizeArrival");
        ShowMultiplier();
    }

    private void ShowMultiplier()
    {
        // Also stores the value in SavedMulti, from which CheckExtraPopState works out the next
        // increase.
        machine.FreeReels.SetMultiple($"x{machine.Manager.SavedMulti = Result.Option_bet_x}");
        Result.OnChangeOption.Raise();
    }
}
