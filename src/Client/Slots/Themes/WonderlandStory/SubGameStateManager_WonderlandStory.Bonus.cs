/*
 * Runs the game of cards from the bonus symbols to the payout. The start state plays the
 * transition, lays the table, turns the wheel for a multiplier and a first prize, and flies both
 * to their places. Each pick then shows its hood and updates the bar, and the end state multiplies
 * the collected pay, shows the total and restores the base bar. A game that the player left enters
 * through OpenPickGame, which lays the same table without the wheel.
 */
namespace Client.Slots.WonderlandStory;

/// <content>The game of cards: its wheel, a pick, its total.</content>
public sealed partial class SubGameStateManager_WonderlandStory
{
    private const float CompleteDelay = 0.5f;

    private BonusGame_WonderlandStory Cards => machine.BonusGame;

    public override State FakePickState(int pick)
    {
        Cards.Invite(false);
        return base.FakePickState(pick);
    }

    protected override IEnumerator<Wait> GetPickStartState()
    {
        const string intro = "EffectWheelgameBonusIntro";
        var wheel = machine.Wheel.Of(ETYPE_SPIN.BONUS)!;
        var multi = Result.Option_bonus_bet_x;
        var price = Result.Option_bonus_pay;
        yield return Wait.For(State_BonusWinEffect());
        yield return Wait.For(State_Transitions(ETYPE_SPIN.BONUS));
        LayTable();
        // The multiplier stays blank while the wheel turns, so the bar doesn't give its result
        // away.
        Bar.SetTextMBonusulti("");
        // Loops until the StopSFX after the wheel has come to rest.
        Sounds.PlaySFX(intro, isLoop: true, autoStopTime: UntilStopped);
        machine.Wheel.SetWheelDefaultOn(ETYPE_SPIN.BONUS);
        yield return Wait.For(TurnWheel(ETYPE_SPIN.BONUS, multi, price));

        transition?.Destroy();
        Sounds.StopSFX(intro);
        Sounds.PlaySFX("EffectWheelgameBonusWin");
        var amount = Numeral.Large(SlotStringUtil.GetLastSize(price, 40));
        var multiplier = Lift(wheel.In, multi, Numeral.Multiplier(multi));
        var prize = Lift(wheel.Out, price, amount);
        yield return Wait.Seconds(Config.delayTimeMiddleDirecting);

        Machine.Manager.PlayBgm();
        Sounds.PlaySFX("EffectWheelgamePrizeMove");
        amount.Rewrite(SlotStringUtil.GetLastSize(price, 28));
        // Not waited for: both flights run at once, and the state goes on when the multiplier has
        // arrived.
        machine.DM.PlayDirectingKey(Directing.BonusPrize, prize);
        yield return Wait.For(machine.DM.PlayDirectingKey(Directing.BonusMulti, multiplier));
        Sounds.PlaySFX("EffectWheelgamePrizeArrival");
        // Written only after the flights, so that the bar changes as the numbers arrive.
        Bar.ChangeBottomInfo(price, SlotTextData.win);
        Cards.UpdateBottoUIMultiAndBet();
        Cards.StartInitMoney();
    }

    protected override IEnumerator<Wait> OpenPickGame(SlotSpinResultData last, bool resumed)
    {
        Machine.Popups.BuyFeature.Active = false;
        // Bet and options come from prevWindow where there is one, but the hood below comes from
        // the last round itself.
        Result.ReadOptions(Rules.SlotRuleData.prevWindow ?? last);
        LayTable();
        if (Result.ReadHood(last) is { } hood) Cards.PrevDisplay(hood);
        Cards.StartInitMoney();
        Cards.UpdateBottoUIMultiAndBet();
        // The bet, which is chosen after this, writes into the bar too.
        yield return Wait.EndOfFrame;
        Bar.ChangeBottomInfo(Cards.WinPay, SlotTextData.total_win);
        yield return Wait.Seconds(Config.winMoneyEffectTimeBonus);
    }

    protected override IEnumerator<Wait> ShowPickState()
    {
        if (Result.Hood is { } hood) yield return Wait.For(Cards.Display(hood));
        Cards.UpdateBottoUIMultiAndBet();
        // A pick that changed the credit counts it up in the bar. Otherwise the total is written
        // at once, with a pause only if another pick follows.
        if (Result.CreditChange != 0)
        {
            yield return Wait.For(Bar.WinMoneyFreeSpinCounting(Config.winMoneyEffectTimeBonus));
            yield break;
        }
        Bar.ChangeBottomInfo(Spin.FreeSpinTotalWinMoney, SlotTextData.total_win);
        if (Rules.IsBonusGame) yield return Wait.Seconds(Config.winMoneyEffectTimeBonus);
    }

    protected override IEnumerator<Wait> GetPickEndState()
    {
        // The multiplier applies once, to the whole pay: x3 on a collected 200 pays 600.
        var total = Cards.Multiplier * Cards.WinPay;
        yield return Wait.Seconds(CompleteDelay);
        Spin.SetCurrentState(SpinState.NOSKIPABLE);
        // Runs beside the popup instead of before it. Both are waited for below, so the base bar
        // can't return while either still plays.
        var ending = Run(Cards.State_CompleteEndSfx());
        yield return Wait.For(Sequence_ResultPopup(total));
        yield return Wait.For(ending);
        Bar.SetOffBonusUIAndOnBaseUI();
        yield return Wait.For(Sequence_BigWinPopup(total));
        SpinReadyState();
        yield return Wait.Seconds(Tuning.freeSpinEndBasePlayDelayTime);
    }

    private IEnumerator<Wait> State_BonusWinEffect()
    {
        Sounds.PlaySFX("EffectSymbolBonusHit");
        // The longer time counts, so a short symbol animation still leaves the hit on show for
        // LeastShow.
        yield return Wait.Seconds(Math.Max(BonusSymbolAnimaion(), LeastShow));
    }

    /// <summary>
    /// Shared by a fresh start and a resumed game. Result.ReadOptions must have run before, since
    /// the bet in the bar is taken from it.
    /// </summary>
    private void LayTable()
    {
        SpinReadyState();
        Machine.Manager.Settle();
        machine.Manager.ChangeBonus();
        Cards.ResetCardStart();
        Bar.SetTextBonusBet(Result.Bet);
        Bar.SetActiveBonusGameUI();
    }

    private IEnumerator<Wait> Sequence_ResultPopup(long total)
    {
        var multi = Cards.Multiplier;
        var pay = Cards.WinPay;
        yield return Wait.Seconds(Cards.IsJackpot ? Config.delayTimeTotalWinPopup_BonusJackpot : Config.delayTimeTotalWinPopup_BonusFail);
        Cards.HideJackpot();
        // A multiplier of 1 changes nothing, so it has no flight. CountTotal is told by its third
        // argument whether the strike has been shown, and counts from the pay to the total.
        if (multi > 1)
            yield return Wait.For(DirectingMulti(pay, multi, Directing.BonusTotal, Bar.BonusMultiPlace, "EffectWheelgameBonusWin"));
        yield return Wait.For(CountTotal(pay, total, multi > 1, ""));
    }
}
