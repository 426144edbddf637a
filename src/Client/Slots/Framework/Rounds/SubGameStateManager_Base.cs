namespace Client.Slots;

/// <summary>
/// The standard steps of a spin, and the round of the base game made of them. Themes put their own steps into tables of the same kind.
/// </summary>
public partial class SubGameStateManager_Base(SlotMachine machine) : SlotPart(machine)
{
    /// <summary>The orders of the rows that all rounds share, for a theme's row that goes with them.</summary>
    protected const int WhileTurning = -2, AtLanding = -1, AfterLanding = 0, WayOut = 100;

    private const float BigWinCoinsDelay = 2;

    /// <summary>What the machine does from the press until the answer is there.</summary>
    public virtual State FakeSpinState() => new SequencialState(
        new(0, SpinReadyState),
        new(1, AutoSpinCheck),
        new(2, Machine.Reels.GetFakeSpinState()),
        new(2, () => PlayReelSound(true)));

    /// <summary>The round of a game within the machine.</summary>
    public virtual State GetSlotGameState(string subGameKey) =>
        Machine.Manager.IsPickGame(subGameKey) ? GetPickGameState()
        : subGameKey == GAME_TYPE_FREE_BASIC ? GetFreeSpinGameState()
        : GetBaseGameState();

    /// <summary>What brings back a feature that the player left, up to its next request; none in the base game.</summary>
    public virtual State? GetResumeState(string nextSubGameKey) =>
        Machine.Manager.IsPickGame(nextSubGameKey) ? new State(ResumePickGame)
        : nextSubGameKey == GAME_TYPE_FREE_BASIC ? new State(ResumeFreeSpins)
        : null;

    /// <summary>Ends all show of wins: lines, lights, effects.</summary>
    public virtual void ClearState()
    {
        StopSymbolWinAniRoutine();
        Machine.PayLines.ClearLines();
        Machine.Reels.AllSymbolLight();
        Machine.Reels.ResetReelMachine();
    }

    /// <summary>The round of the base game, in which most themes change little.</summary>
    protected virtual State GetBaseGameState() => BaseRound(
    [
        new(1, RevealState),
        new(2, DrawPayLineState, skip: true),
        .. PayRows(2, Result.IsBigWin),
        new(5, SymbolAniCheckState, skip: true),
        new(6, WinDelayState, skip: true),
        new(7, DrawPayLineSequenceState, skip: true),
        new(8, ScatterWinEffectState, skip: true),
        new(9, CheckLimitCoinState),
        new(10, GetFreeSpinStartState, when: Rules.StartFreeSpinMode),
        new(10, GetPickStartState, when: Machine.Manager.WaitsForPicks),
    ]);

    /// <summary>A round of the base game: the reels land, a pause, the given rows from order 1 on, and the closing pause.</summary>
    protected SequencialState BaseRound(params ReadOnlySpan<Row> rows) => new(
    [
        new(WhileTurning, PrepareFreeSpins, when: Rules.StartFreeSpinMode),
        new(WhileTurning, Machine.Reels.GetSpinState()),
        new(WhileTurning, SpinBottomUITextState),
        new(AtLanding, () => Spin.Locked = true, when: Machine.Manager.InFeature),
        new(AfterLanding, DelayTimeState(Tuning.reelStopAfterWaitTime)),
        .. rows,
        new(WayOut, SpinEndDelayState()),
    ]);

    /// <summary>Counts the win and gives the spin button back; with a big win's popup that takes this order and the next two.</summary>
    protected Row[] PayRows(int order, bool big) =>
    [
        new(order, BaseBigWinCheckState, when: big),
        new(big ? order + 1 : order, WinBaseBottomUITextState, skip: true),
        new(big ? order + 2 : order, SpinButtonEnableState),
    ];

    /// <summary>What a theme shows between the landing and the wins, in the base game and in free spins: wilds that open or grow.</summary>
    protected virtual IEnumerator<Wait> RevealState()
    {
        yield break;
    }

    /// <summary>The round leads into a feature.</summary>
    protected virtual bool WinsFeature => Rules.StartFreeSpinMode;

    /// <summary>The credit gets the win of this round only at the end of the feature that it leads into.</summary>
    protected virtual bool PaysWithFeature => WinsFeature;

    protected static State DelayTimeState(float waitSecond) => new WaitSecondState(waitSecond);

    /// <summary>A pause that no press cuts short.</summary>
    protected static State State_DelayNext(float delayTime) => new WaitSecondState(delayTime, skippable: false);

    protected void SpinReadyState() => ClearState();

    protected void AutoSpinCheck()
    {
        if (Spin.AutoSpinFlag) Spin.AutoSpinCount++;
    }

    /// <summary>Starts or ends the sound of turning reels.</summary>
    protected virtual void PlayReelSound(bool isPlay)
    {
        if (isPlay) Machine.Sounds.PlaySFX(Tuning.reelSpinSound);
        else Machine.Sounds.StopSFX(Tuning.reelSpinSound);
    }

    protected IEnumerator<Wait> SpinBottomUITextState()
    {
        yield return Wait.Seconds(Tuning.spinningMainInfoDelayTime);
        if (Spin.FreeSpinFlag) Machine.BottomUI.ChangeBottomInfo(Spin.FreeSpinTotalWinMoney, SlotTextData.total_win);
        else Machine.BottomUI.ChangeBottomInfo("", SlotTextData.good_luck);
    }

    protected IEnumerator<Wait> BaseBigWinCheckState()
    {
        if (!Result.IsBigWin || WinsFeature) yield break;
        yield return Wait.For(Machine.Popups.ShowBigWin(Result.CurrentWinState, Result.CreditChange));
        Machine.TopUI.WinCoinFxOn(Result.CurrentWinState);
    }

    protected virtual IEnumerator<Wait> WinBaseBottomUITextState()
    {
        if (!Result.WinCheck)
        {
            Machine.BottomUI.ChangeBottomInfo("0", SlotTextData.win);
            yield break;
        }
        var bottom = Machine.BottomUI.WinMoneyBaseCounting();
        if (PaysWithFeature)
        {
            yield return Wait.For(bottom);
            yield break;
        }
        if (Result.IsBigWin) yield return Wait.Seconds(BigWinCoinsDelay);
        yield return Wait.For(Machine.TopUI.WinMoneyBaseCounting());
    }

    protected virtual IEnumerator<Wait> WinFreeBottomUITextState()
    {
        if (!Result.WinCheck) Machine.BottomUI.ChangeBottomInfo(Spin.FreeSpinTotalWinMoney, SlotTextData.total_win);
        else if (!Result.IsBigWin) yield return Wait.For(Machine.BottomUI.WinMoneyFreeSpinCounting(Tuning.winMoneyEffectTime));
        else yield return Wait.For(Machine.Popups.ShowFreeSpinBigWin(Result.GetFreeSpinBigWinEffectTime()));
    }

    /// <summary>Gives the spin button back while the wins are still shown.</summary>
    protected IEnumerator<Wait> SpinButtonEnableState()
    {
        if (Spin.Locked || Spin.AutoSpinFlag || Spin.TurboSpinFlag || Result.LimitAlert != null) yield break;
        yield return Wait.Seconds(Tuning.reelStopSpinButtonEnableDelayTime);
        Machine.Manager.ManagerState = SlotManagerState.Waiting;
        Spin.SetCurrentState(SpinState.SPIN);
    }

    protected virtual IEnumerator<Wait> WinDelayState()
    {
        if (Result.WinCheck && (Spin.FreeSpinFlag || Machine.Manager.WaitsForPicks || !Spin.AutoSpinFlag || Spin.AutoSpinLastRound))
            yield return Wait.Seconds(Tuning.winAllEffectAfterWaitTime);
    }

    /// <summary>Tells the player that he holds too much, once the round and its feature are over.</summary>
    protected IEnumerator<Wait> CheckLimitCoinState()
    {
        if (Rules.NextSlotSubGameKey != GAME_TYPE_BASE || Result.LimitAlert == null) yield break;
        Result.LimitAlert = null;
        yield return Wait.For(Machine.Popups.Ask(new(SlotTextData.coin_limit, SlotTextData.coin_limit_alert,
            new(SlotTextData.leave, Machine.Manager.GoLobby))
        {
            Cancel = new(SlotTextData.confirm),
        }));
    }

    /// <summary>
    /// The pause before a spin that follows by itself. After the last free spin the base game is back, also when it is cut short.
    /// </summary>
    protected State SpinEndDelayState() => new(EndDelay, skippable: true, atEnd: LeaveFreeSpins);

    /// <summary>The end of a round: after the last free spin the machine is in its base game again.</summary>
    protected void LeaveFreeSpins()
    {
        if (Rules.StartBaseSpinMode) Spin.FreeSpinFlag = false;
    }

    private IEnumerator<Wait> EndDelay()
    {
        if (Rules.StartFreeSpinMode) yield return Wait.Seconds(Tuning.freeSpinFirstPlayDelayTime);
        else if (!Result.WinCheck && !WinsFeature && (Spin.AutoSpinFlag || Spin.FreeSpinFlag))
            yield return Wait.Seconds(Tuning.autoSpinDelayTime);
    }
}
