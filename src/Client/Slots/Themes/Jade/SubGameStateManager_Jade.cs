namespace Client.Slots.Jade;

/// <summary>Jade's rounds: the jackpots have the stage to themselves before any other win is shown.</summary>
public sealed partial class SubGameStateManager_Jade(JadeSlot jade) : SubGameStateManager_Base(jade)
{
    private bool OnlyScatters => Result.IsScatterWinCheck && Wins.Count == 1;

    protected override State GetBaseGameState()
    {
        bool big = Result.IsBigWin;
        int after = big ? 5 : 3;
        return new SequencialState(
            new(0, PrepareFreeSpins, when: Rules.StartFreeSpinMode),
            new(0, Machine.Reels.GetSpinState()),
            new(0, SpinBottomUITextState),
            new(1, Sequence_JackpotPopup()),
            new(2, DelayTimeState(Tuning.reelStopAfterWaitTime)),
            new(3, DrawPayLineState, skip: true),
            new(3, BaseBigWinCheckState, when: big),
            new(big ? 4 : 3, WinBaseBottomUITextState, skip: true),
            new(after, SpinButtonEnableState),
            new(after + 1, SymbolAniCheckState, skip: true),
            new(after + 2, WinDelayState, skip: true),
            new(after + 3, DrawPayLineSequenceState, skip: true),
            new(after + 4, ScatterWinEffectState, skip: true),
            new(after + 5, GetFreeSpinStartState, when: Rules.StartFreeSpinMode),
            new(after + 6, CheckLimitCoinState),
            new(after + 7, SpinEndDelayState()));
    }

    protected override State GetFreeSpinGameState() => new SequencialState(
        new(0, Machine.Reels.GetSpinState()),
        new(0, SpinBottomUITextState),
        new(1, Sequence_JackpotPopup()),
        new(2, State_DelayNext(Tuning.reelStopAfterWaitTime)),
        new(3, DrawPayLineRepeateState, skip: true, when: !OnlyScatters),
        new(4, WinFreeBottomUITextState),
        new(5, StopDrawPayLineStateFreeSpin),
        new(6, ScatterWinEffectState, skip: true),
        new(7, CheckExtraPopState),
        new(8, WinDelayState, skip: true),
        new(9, GetBaseStartState, when: Rules.StartBaseSpinMode),
        new(10, CheckLimitCoinState),
        new(11, SpinEndDelayState()));

    protected override string FreeSpinResult(long total) => ColoredFreeSpinResult(total);

    protected override float RepeatAllWins() => ShowAllWins(isOverflow: false);

    // The cells of a win end at the fifth reel; its jackpot symbol belongs to it all the same.
    protected override float ShowWin(WinWindowInfoData win, float time, bool isAll)
    {
        time = base.ShowWin(win, time, isAll);
        if (!jade.Result.IsJackpotByLineIndex(win.payLine) || GetListSymbol(win.payLine) is not [_, _, _, _, _, var jackpot]) return time;
        return Math.Max(time, Celebrate(jackpot, WinLayer(isAll)));
    }
}
