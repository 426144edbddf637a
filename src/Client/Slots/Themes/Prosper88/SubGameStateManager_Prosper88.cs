/*
 * Orders the steps of base and free rounds around the gathered multiplier. ClearState settles the
 * old multiplier, then a round lands its reels, lifts the badges of winning wilds, lets them fly
 * and draws the wins. The manager holds both the server's multiplier and the one counted on the
 * screen, and the cap is reached only when both are there. Begin, SwitchToFreeSpins and
 * ReturnToBase mark the borders of a free-spin run, where counters, kind and meters are set anew.
 */
namespace Client.Slots.Prosper88;

/// <summary>The rounds of this machine: between the landing and the wins, the badges of the wilds fly into the multiplier.</summary>
public sealed class SubGameStateManager_Prosper88(Prosper88Slot machine) : SubGameStateManager_Base(machine)
{
    private const float AfterSymbols = 0.5f, AfterScatters = 0.2f;

    private SlotManager_Prosper88 Manager => machine.Manager;

    protected override string StartFace => Manager.SelectFreeSpinType == ETYPE_FREESPIN.FREE_EXTRA ? "free-start-super" : base.StartFace;

    public override void ClearState()
    {
        base.ClearState();
        var free = Spin.FreeSpinFlag;
        // Within a run the old value catches up, so GetBetX yields only the next spin's growth:
        // after 12, a result of 15 gives 3. This must happen before the new result sets
        // CurrentBetX, or the growth would be 0.
        if (!free || Rules.StartFreeSpinMode) Manager.ForcedResetBetX();
        else Manager.ForcedMergeOldBetX();
        ShowMultiplier();
        if (!free) Manager.ResetAccrueMultiple();
        if (!free || Manager.IsMaxFortune() && machine.FreeReels.IsStopDirMaxFortune) machine.Reels.AllOffSymbolMultiple();
        // Waiting for a scatter has stopped it.
        if (!Machine.Sounds.IsPlayingBGM()) PlayMusic(free ? GAME_TYPE_FREE_BASIC : GAME_TYPE_BASE);
    }

    protected override State GetBaseGameState()
    {
        // The cast requires the base to build a SequencialState, as the extra row is inserted into
        // its list.
        var round = (SequencialState)base.GetBaseGameState();
        round.insert(AfterLanding, new Row(0, State_ActiveSymbolMultiple).State);
        return round;
    }

    protected override State GetFreeSpinGameState()
    {
        var reels = machine.FreeReels;
        // Read before this spin's badges are counted. With a cap of 100, 95 on the screen and 100
        // from the server, the smaller is 95, so the badges still fly; only the next spin greets
        // the cap.
        var capped = Manager.IsMaxFortune();
        reels.IsStopDirMaxFortune |= capped;
        // The order matters: step 2 clears the doubling flags, step 3 lifts the wilds' badges for
        // the flight in step 4, and step 7 may set the doubling for the next spin.
        return new SequencialState(
        [
            new(0, reels.Sequence_FakeFortuneSpinReel()),
            new(1, reels.GetSpinState()),
            new(1, SpinBottomUITextState),
            new(2, reels.State_ResetUpdateAllSymbolMultiple),
            new(3, State_ActiveSymbolMultiple),
            new(3, State_DelayNext(Tuning.reelStopAfterWaitTime)),
            new(4, capped ? State_SymbolMultipleMaxFortune : RevealState),
            new(5, DrawPayLineState, skip: true),
            new(5, WinFreeBottomUITextState),
            new(6, State_StopDrawPayLineStateFreeSpin, when: Result.WinCheck && Result.IsBigWin),
            new(7, ScatterWinEffectState, skip: true),
            new(8, CheckExtraPopState),
            .. FreeSpinEndRows(),
        ]);
    }

    /// <summary>The badges fly, one after another.</summary>
    protected override IEnumerator<Wait> RevealState()
    {
        // Each call returns the seconds to wait before the next badge starts. Without growth there
        // is nothing to fly, even if a wild wins.
        if (!machine.Result.WinsWithWild || Manager.GetBetX() <= 0) yield break;
        foreach (var cell in machine.Result.GetAllSymbolWild()) yield return Wait.Seconds(machine.Reels.SymbolMultipleDir(cell));
        yield return Wait.Seconds(machine.Config.Time_DelayLastSymbolMultiple);
    }

    // What scatters alone have won is shown too.
    protected override IEnumerator<Wait> DrawPayLineState()
    {
        ShowMultiplier();
        // A big win is drawn endlessly unless it starts free spins; in a free spin
        // State_StopDrawPayLineStateFreeSpin ends it.
        if (Result.WinCheck) yield return Wait.For(DrawAllWins(endless: Result.IsBigWin && !Rules.StartFreeSpinMode));
    }

    protected override float ShowWin(WinWindowInfoData win, float time, bool isAll)
    {
        foreach (var cell in win.listCell) machine.Reels.SetLightReelBG(cell);
        return base.ShowWin(win, time, isAll);
    }

    protected override string LineText(WinWindowInfoData win)
    {
        // Uses the multiplier counted on the screen. An Earning of 50 at 4 is written as 200;
        // below 2 the plain text is enough.
        var multiple = Manager.AccrueMultiple;
        if (multiple < 2) return base.LineText(win);
        var ways = win.Ways > 1 ? string.Format(null, SlotTextData.BOTTOM_TEXT_WAYS, win.Ways) : "";
        return string.Format(null, SlotTextData.BOTTOM_TEXT_INFO_MULTI,
            win.Num, GetNameSymbol(win.symbolId), ways, multiple, SlotStringUtil.GetLastSize(win.Earning * multiple, 20));
    }

    protected override IEnumerator<Wait> ScatterWinEffectState()
    {
        if (!Result.IsScatterWinCheck) yield break;
        if (Spin.FreeSpinFlag) Manager.IsDoubleFortunePoints = true;
        else Machine.Sounds.StopBGM();
        // Run starts the base effect without waiting, so the scatters are raised while it plays
        // and not after it.
        var celebration = Run(base.ScatterWinEffectState());
        machine.Reels.SymbolOverFrameScatter();
        yield return Wait.For(celebration);
        yield return Wait.Seconds(AfterScatters);
    }

    protected override IEnumerator<Wait> CheckExtraPopState()
    {
        yield return Wait.For(base.CheckExtraPopState());
        if (Result.IsScatterWinCheck) PlayMusic(GAME_TYPE_FREE_BASIC);
    }

    protected override void FreeSpinPopupClosed() => machine.FreeReels.Begin();

    protected override void SwitchToFreeSpins()
    {
        machine.FreeReels.Meter.SetActiveTextAccrueMultiples();
        base.SwitchToFreeSpins();
    }

    protected override void ReturnToBase()
    {
        Manager.ResetAccrueMultiple();
        // NONE makes IsMaxFortune false and lifts the cap in SetAddMulti, so base rounds count
        // without a limit.
        Manager.SelectFreeSpinType = ETYPE_FREESPIN.NONE;
        machine.BaseReels.Meter.ReSetTextAccrueMultiple();
        machine.BaseReels.AllOffSymbolMultiple();
        base.ReturnToBase();
    }

    protected override float FreeSpinEndScatterEffect()
    {
        if (FeatureTier(Spin.FreeSpinTotalWinMoney) != WinState.NORMAL) machine.BaseReels.DimForAllWins();
        var time = PlayScatters(machine.BaseReels, Way.ScatterClip);
        machine.BaseReels.SymbolOverFrameScatter();
        return time;
    }

    private void State_ActiveSymbolMultiple()
    {
        if (Manager.IsMaxFortune() || !machine.Result.WinsWithWild) return;
        machine.Reels.SetDepthResult(false);
        machine.Result.GetAllSymbolWild().ForEach(machine.Reels.SymbolMultipleActiveAlpha);
    }

    // Nothing is left to gather: the wilds only greet the cap.
    private IEnumerator<Wait> State_SymbolMultipleMaxFortune()
    {
        if (!machine.Result.WinsWithWild) yield break;
        machine.Reels.Meter.DirPunchScaleMaxMultiple();
        // Waits for the longest animation: 1.2 and 0.9 seconds give 1.7 with the pause. The check
        // above matters, as Max throws on an empty list.
        yield return Wait.Seconds(machine.Result.GetAllSymbolWild().Max(machine.Reels.SymbolMultipleAnimation) + AfterSymbols);
    }

    private IEnumerator<Wait> State_StopDrawPayLineStateFreeSpin()
    {
        // Stopping comes first, since an endless drawing would keep the symbols moving and the
        // wait below might not end.
        StopSymbolWinAniRoutine();
        yield return Wait.Until(machine.FreeReels.IsAllStopSymbolAnimation);
        yield return Wait.Seconds(AfterSymbols);
    }

    private void ShowMultiplier() => machine.Reels.Meter.SetTextAccrueMultiple(Manager.GetTextCurrentBex());

    private void PlayMusic(string game) => Machine.Sounds.PlayBGM(Machine.Theme.Music[game], isCrescendo: true);
}
