/*
 * Takes the game from the winning spin into the respin and through each respin after it.
 * PrepareRespin, State_WinCashSymbol and EnterRespin run in that order within the winning round,
 * while ResumeRespin rebuilds the grid from the previous result. Each respin then shows
 * Sequence_FakeRespin while it waits and Sequence_Respin once the result is known. The next game
 * key decides whether another respin follows or a closing sequence runs, and the grid's IsFree
 * decides which one.
 */
namespace Client.Slots.PrairieWolf;

/// <content>The cash respin, won in the base game or in free spins: coins stay, and each new one starts the count again.</content>
public sealed partial class SubGameStateManager_PrairieWolf
{
    /// <summary>
    /// Both the fallback for the starting count and the count by which a result tells that a new
    /// coin has landed.
    /// </summary>
    private const int COUNT_RESET_RESPIN = 3;
    private const float AfterHit = 0.5f, AfterCenterHit = 1, PopupAtShare = 0.8f;
    private const string TransitionBack = "transition-back";

    private SpinButtonController_PrairieWolf RespinButton => machine.BottomUI.SpinButton;

    /// <summary>The wolf howls in the light of the game that won the respin.</summary>
    private string TransitionRespin => Spin.FreeSpinFlag ? Way.Transition : "transition";

    // The pictures come while the reels that win the respin still turn.
    private void PrepareRespin()
    {
        machine.Scenery.PrepareRespin();
        // TransitionRespin depends on the free spin flag, which still has the value here that
        // EnterRespin will see.
        foreach (var name in new[] { "respin-start", TransitionRespin, TransitionBack })
            App.Pictures.PrepareFigures(machine.FigureOf(name));
    }

    // Six coins on the reels, or the large one of free spins.
    private IEnumerator<Wait> State_WinCashSymbol()
    {
        StopDrawPayLineState();
        Sounds.StopBGM();
        Sounds.PlaySFX("EffrctSymbolCashHit");
        var reels = (ReelMachine_PrairieWolf)machine.Reels;
        // A celebration of 1.5 seconds holds the round for 2.5 in free spins and for 2 in the base
        // game.
        yield return Wait.Seconds(reels.PlayWinCashSymbol() + (reels.IsFreeSpin ? AfterCenterHit : AfterHit));
    }

    private IEnumerator<Wait> EnterRespin()
    {
        yield return Wait.Seconds(Config.DelayRespinPopup);
        Sounds.PlaySFX("EffectPopupCashrespinIntro");
        // Must start before the flag is cleared below, because the flag chooses the transition.
        var length = PlayTransition(TransitionRespin);
        BeginFeature();
        if (!Spin.FreeSpinFlag) machine.Manager.WaitWithinRound();
        // From here on the grid's IsFree tells where the respin came from; State_ChangeFreeSpin
        // sets the flag again on the way back.
        Spin.FreeSpinFlag = false;
        ShowRespin(Result.spinInfo.Data, null);
        machine.BottomUI.ChangeBottomInfo("", SlotTextData.good_luck);
        // A transition of 2.5 seconds brings the popup after 2, while it still covers the machine.
        yield return Wait.Seconds(PopupAtShare * length);
        yield return Wait.For(machine.Popups.FreeSpin.OpenRespin());
        Sounds.StopSFX("EffectPopupCashrespinIntro");
        machine.Manager.PlayBgm();
        Sounds.PlaySFX("EffectCashrespinReelReset");
    }

    private IEnumerator<Wait> ResumeRespin()
    {
        // Needs a previous result. Its respin may be null when the respin was won but none has
        // been played; ShowRespin then uses the spin.
        var last = Rules.SlotRuleData.prevResult!;
        ShowRespin(last.spin, last.respin);
        if (machine.Respin.IsFree) SetFreeSpinCount();
        yield return Wait.For(machine.Uncovered);
        machine.BottomUI.ChangeBottomInfo("", SlotTextData.good_luck);
    }

    /// <summary>Lays the grid of the last respin, or of the spin that won the first one.</summary>
    private void ShowRespin(S_SlotSpinData? spin, CashRespinData? respin)
    {
        // A respin brings its own grid and labels. Without one, both come from the spin, which
        // must then not be null.
        if (respin != null) machine.Respin.InitCreateSymbolWithResult(respin.ReelDisplay!, (column, row) => respin.Label![column][row]);
        else
        {
            var window = Result.View(spin).windowTrim;
            machine.Respin.InitCreateSymbolWithResult(window,
                (column, row) => Reel_PrairieWolf.LabelOf(spin!, column, row, window[column].Count));
        }
        // The grid is filled before it takes the place of the reels.
        machine.Manager.ChangeRespin();
        Spin.SetCurrentState(SpinState.EXCEPTION_NOSKIPABLE);
        machine.BottomUI.ActiveRespinButton();
        // Comes after ActiveRespinButton, which brings up the counter but leaves it bright.
        RespinButton.DisableRespinButton();
        RespinButton.CountRespin = respin?.Left ?? (int)spin!.Option("RESPIN_STARTCOUNT", COUNT_RESET_RESPIN);
    }

    /// <summary>The strips turn until the answer is there.</summary>
    private State Sequence_FakeRespin()
    {
        return new SequencialState(new Row(0, Turn, skip: true));

        IEnumerator<Wait> Turn()
        {
            // Removes the ring that the last new coin may have left.
            RespinButton.OnOffFx_TF_SpinButton(false);
            machine.Respin.FakeRespin();
            Sounds.PlaySFX("EffectCashrespinReelStart");
            // Never comes true: the strips turn until this state is ended from outside.
            yield return Wait.Until(() => false);
        }
    }

    /// <summary>
    /// The last row is chosen while the sequence is built, so the free spin ending, which needs a
    /// large coin, is built only for a grid that came from free spins.
    /// </summary>
    private State Sequence_Respin() => new SequencialState(
        new(0, RespinButton.ActiveRespinButton),
        new(0, machine.Respin.Sequence_StartResultSymbolReel(Result.Respin!)),
        new(1, State_RespinResultUpdateUI),
        new(2, Rules.NextSlotSubGameKey == GAME_TYPE_BONUS_CASH_RESPIN ? State_DelayNext(Config.DelayRespinReelRestart)
            : machine.Respin.IsFree ? Sequence_NextStartFreeFromRespin()
            : Sequence_NextStartBaseFromRespin()));

    private IEnumerator<Wait> State_RespinResultUpdateUI()
    {
        // SlotManager_PrairieWolf has already taken one off the counter. From 3 it shows 2 during
        // the turn; a new coin brings it back to 3 with ring and sound, otherwise the result
        // confirms 2. At zero, a closing effect that still runs fades out first.
        var left = Result.Respin!.Left;
        var reset = left == COUNT_RESET_RESPIN;
        if (reset) yield return Wait.Seconds(Config.DelayRespinResultUpdateUI);
        else if (left <= 0 && machine.Respin.IsLastDirectingRespin) yield return Wait.For(machine.Respin.FadeOutLastEffect());
        RespinButton.CountRespin = left;
        RespinButton.DisableRespinButton();
        RespinButton.OnOffFx_TF_SpinButton(reset);
        if (reset) Sounds.PlaySFX("EffectCashrespinReelReset");
    }

    /// <summary>Covers the machine, and says for how long.</summary>
    private float PlayTransition(string name)
    {
        var transition = machine.Add(new SlotTransition(machine, name));
        // Removes itself after its length, so callers need not wait for it.
        After(transition.Length, transition.Destroy);
        return transition.Length;
    }
}
