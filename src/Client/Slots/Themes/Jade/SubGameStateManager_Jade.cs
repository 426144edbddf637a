namespace Client.Slots.Jade;

/// <summary>Jade's rounds: the jackpots have the stage to themselves before any other win is shown.</summary>
public sealed partial class SubGameStateManager_Jade(JadeSlot jade) : SubGameStateManager_Base(jade)
{
    private bool OnlyScatters => Result.IsScatterWinCheck && Wins.Count == 1;

    protected override State GetBaseGameState() => BaseRound(
    [
        new(AtLanding, Sequence_JackpotPopup()),
        new(1, DrawPayLineState, skip: true),
        .. PayRows(1, Result.IsBigWin),
        new(4, SymbolAniCheckState, skip: true),
        new(5, WinDelayState, skip: true),
        new(6, DrawPayLineSequenceState, skip: true),
        new(7, ScatterWinEffectState, skip: true),
        new(8, GetFreeSpinStartState, when: Rules.StartFreeSpinMode),
        new(9, CheckLimitCoinState),
    ]);

    protected override State GetFreeSpinGameState() => FreeSpinRound(
        new(AtLanding, Sequence_JackpotPopup()),
        new(1, DrawPayLineRepeateState, skip: true, when: !OnlyScatters),
        new(2, WinFreeBottomUITextState),
        new(3, StopDrawPayLineStateFreeSpin),
        new(4, ScatterWinEffectState, skip: true),
        new(5, CheckExtraPopState));

    protected override float RepeatAllWins() => ShowAllWins(isOverflow: false);

    // The cells of a win end at the fifth reel; its jackpot symbol belongs to it all the same.
    protected override float ShowWin(WinWindowInfoData win, float time, bool isAll)
    {
        time = base.ShowWin(win, time, isAll);
        if (!jade.Result.IsJackpotByLineIndex(win.payLine) || GetListSymbol(win.payLine) is not [_, _, _, _, _, var jackpot]) return time;
        return Math.Max(time, jackpot.Celebrate(WinLayer(isAll)));
    }
}
