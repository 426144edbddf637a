/*
 * Plays the end of a respin, from the last landed coin back to the reels. Sequence_Respin picks
 * one of the two sequences here: the base game one collects coin by coin and returns, while the
 * free spin one first opens the large coin and then restores free spin mode. BeginCollection must
 * run first, because it resets the total and the flight count that the jackpot popup and every
 * later flight share. LeaveRespin must come after the last flight, since it clears the grid that
 * the coins are read from. The total feeds the popup and the bar; it does not decide what the
 * round pays.
 */
using static Shared.Consts_PrairieWolf;

namespace Client.Slots.PrairieWolf;

/// <content>The end of a respin: the jackpot of a full grid, every amount flies into the bar, and the reels come back.</content>
public sealed partial class SubGameStateManager_PrairieWolf
{
    /// <summary>
    /// Flights with a sound of their own; the seventh and later ones repeat the sixth.
    /// </summary>
    private const int CollectSounds = 6;
    private const float LongPause = 2, ShortPause = 1;

    /// <summary>
    /// Running total of this collection: zero or the jackpot at the start, then raised by the worth
    /// of each coin that flies.
    /// </summary>
    private long winDirMoney;
    private int indexSound;

    private RollingRespin_PrairieWolf Grid => machine.Respin;

    /// <summary>
    /// The coin lists are read inside lambdas, when their step runs. Sequence_Respin builds this
    /// sequence before the strips have stopped, so lists taken here would be too early. The music
    /// comes back last because BeginCollection silenced it.
    /// </summary>
    private SequencialState Sequence_NextStartBaseFromRespin() => new(
        new(0, BeginCollection),
        new(1, () => ProcessPlayFinished([.. Grid.WonCoins, .. Grid.FirstCoins])),
        new(2, () => LeaveRespin(machine.BaseReels)),
        new(3, ReturnToBase),
        new(4, BaseBigWinCheckState),
        new(5, WinBaseBottomUITextState),
        new(6, CheckLimitCoinState),
        new(7, machine.Manager.PlayBgm));

    private SequencialState Sequence_NextStartFreeFromRespin()
    {
        // Taken while the sequence is built, so a later change of the next game key cannot switch
        // the ending halfway.
        var last = Rules.NextSlotSubGameKey == GAME_TYPE_BASE;
        // The first coins must include a large one, or First throws. Its label is kept in a local
        // because the free reels need it in step 8, after LeaveRespin has cleared the grid. The
        // large coin itself is left out of step 3: its worth has already flown in step 2 through
        // the coins it opened into, and would otherwise count twice.
        var large = Grid.FirstCoins.First(coin => coin.IsBigCash);
        var multi = large.Multi;
        return new(
            new(0, BeginCollection),
            new(1, () => State_ExpandDummy(large)),
            new(1, State_DelayNext(LongPause)),
            new(2, State_ProcessWinAndExpandRespin),
            new(3, () => ProcessPlayFinished([.. Grid.FirstCoins.Where(coin => coin != large)])),
            new(4, State_DelayNext(Config.timeIntervalCash)),
            new(5, () => ProcessPlayFinished([.. Grid.WonCoins])),
            new(6, State_DelayNext(ShortPause)),
            new(7, () => LeaveRespin(machine.FreeReels)),
            new(8, () => State_ChangeFreeSpin(multi)),
            new(8, State_DelayNext(ReadyExpandTime)),
            new(9, WinFreeBottomUITextState),
            new(10, State_DelayNext(ShortPause)),
            new(11, () => State_PlayExpandDummy(false)),
            new(12, NextFreeSpin, when: !last),
            new(12, GetBaseStartState, when: last),
            new(13, SpinEndDelayState()),
            new(14, CheckLimitCoinState));
    }

    // No more coins come: silence, then the jackpot of a full grid.
    private IEnumerator<Wait> BeginCollection()
    {
        // Runs beside the waits below and is given their total length, so the last coin has had
        // its turn when they end. A full grid adds the two seconds that State_CheckPopupMega waits
        // before its popup.
        Run(CountCoins(LongPause + Config.delayTimeFinishedRapidCash + (Result.IsWinMegaRespin ? LongPause : 0)));
        yield return Wait.Seconds(LongPause);
        Sounds.StopBGM();
        Sounds.PlaySFX("EffectPopupCashrespinMidd");
        yield return Wait.Seconds(Config.delayTimeFinishedRapidCash);
        // Reset before the jackpot, which sets the total that the flights then add to.
        winDirMoney = 0;
        indexSound = 0;
        if (Result.IsWinMegaRespin) yield return Wait.For(State_CheckPopupMega());
    }

    // The eye goes over what has been won: each coin lights up and jumps.
    private IEnumerator<Wait> CountCoins(float time)
    {
        // A copy keeps the loop and its divisor steady across the waits. Eight coins in 4 seconds
        // light up every half second; with no coins the loop ends at once and nothing is divided.
        List<Symbol_PrairieWolf_Cash> coins = [.. Grid.Coins];
        foreach (var coin in coins)
        {
            coin.PlayAnimationWin();
            coin.OnOffEffectCashSymbol(true);
            yield return Wait.Seconds(time / coins.Count);
        }
    }

    private IEnumerator<Wait> State_CheckPopupMega()
    {
        machine.Scenery.Howl();
        App.Pictures.PrepareFigures(machine.FigureOf("jackpot-mega"));
        yield return Wait.Seconds(LongPause);
        // The label is no number, so WorthOf multiplies the total bet by the theme's value for
        // this jackpot.
        winDirMoney = Symbol_PrairieWolf_Cash.WorthOf(machine, MEGA);
        Sounds.PlaySFX("EffectPopupJackpotMega");
        yield return Wait.For(machine.Popups.Jackpot.Open(MEGA, winDirMoney, Config.durationMegaJackPotCount,
            Config.durationCloseMegajackpot));
        // Written once the popup is done, so the first coin's flight visibly raises an amount
        // already in the bar.
        machine.BottomUI.ChangeBottomInfo(winDirMoney, SlotTextData.win);
    }

    // The large coin opens into nine.
    private IEnumerator<Wait> State_ExpandDummy(Symbol_PrairieWolf_Cash large)
    {
        // The large coin is hidden only after the expansion has played, and its label goes to the
        // coins that replace it. With label 5 and a total bet of 100 it was worth 5 × 100 × 9 =
        // 4500, and a small coin with that label is worth 500.
        yield return Wait.For(machine.Expand.PlayExpand());
        large.Active = false;
        machine.Expand.SetDummySymbolGold(large.Multi);
        foreach (var coin in machine.Expand.Coins) coin.OnOffEffectCashSymbol(true);
    }

    /// <summary>
    /// One list means one flight: a single sound and a single step of the bar for all these coins.
    /// </summary>
    private IEnumerator<Wait> State_ProcessWinAndExpandRespin() => Collect([.. machine.Expand.Coins]);

    // One amount after another flies into the bar.
    private IEnumerator<Wait> ProcessPlayFinished(List<Symbol_PrairieWolf_Cash> coins)
    {
        // Each coin goes as a list of its own and lands before the next one leaves. An empty list
        // costs just the closing delay.
        foreach (var coin in coins) yield return Wait.For(Collect([coin]));
        yield return Wait.Seconds(Config.delayFinished);
    }

    // The amounts of these coins fly together, to one sound that rises from flight to flight.
    private IEnumerator<Wait> Collect(List<Symbol_PrairieWolf_Cash> coins)
    {
        // Counted up before use, so the first flight plays sound 1. The count goes by flights, not
        // coins.
        Sounds.PlaySFX($"EffectCashrespinReelEnd{Math.Min(++indexSound, CollectSounds)}");
        foreach (var coin in coins)
        {
            winDirMoney += coin.Worth;
            coin.PlayFinished();
            machine.Add(new DIrTextCash_PrairieWolf(machine, coin.Worth)).DirectingMoveCash(coin.Middle);
        }
        // The total has already grown, but the bar shows it only after the flight. It gets the
        // whole sum, not the last amount: 1000 and then a coin of 500 gives 1500.
        yield return Wait.Seconds(Config.timeMoveCash + Config.timeIntervalCash);
        machine.BottomUI.Collect(winDirMoney);
    }

    // Ends while the transition hides the grid: whoever waits for it shows the reels.
    private IEnumerator<Wait> LeaveRespin(ReelMachine_PrairieWolf reels)
    {
        // The reels take over the final grid while they are still hidden. This needs the result of
        // a respin.
        reels.SymbolSync(Result.Respin!);
        yield return Wait.Seconds(Config.delayTimeEffectPopupCashrespinEnd);
        Sounds.PlaySFX("EffectPopupCashrespinEnd");
        PlayTransition(TransitionBack);
        // Waits for a set delay rather than the length that PlayTransition returns; the transition
        // removes itself.
        yield return Wait.Seconds(Config.DelayTransitionRespinBack);
        machine.BottomUI.ChangeBottomInfo("", "");
        RespinButton.DeActiveRespinButton();
        Grid.ClearListRespinSymbol();
    }

    private void State_ChangeFreeSpin(string multi)
    {
        // EnterRespin cleared this flag when the respin began, so free spins have to set it again
        // here.
        Spin.FreeSpinFlag = true;
        Spin.SetCurrentState(SpinState.NOSKIPABLE);
        machine.Manager.WaitWithinRound();
        // After the last free spin the respin stands for it.
        Rules.CurSlotSubGameKey = GAME_TYPE_FREE_BASIC;
        machine.Manager.ChangeFreeSpin();
        // Stays hidden until State_PlayExpandDummy shows it again; until then the expansion
        // carries the label.
        machine.FreeReels.Center.Active = false;
        machine.Expand.SetDummySymbolGold(multi);
    }

    private IEnumerator<Wait> NextFreeSpin()
    {
        // BeginCollection stopped the music, so it starts again here when more free spins follow.
        yield return Wait.Seconds(Tuning.freeSpinFirstPlayDelayTime);
        machine.Manager.PlayBgm();
    }
}
