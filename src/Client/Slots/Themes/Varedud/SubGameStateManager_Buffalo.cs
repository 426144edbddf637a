using static Client.Slots.Varedud.Consts_Buffalo;

namespace Client.Slots.Varedud;

/// <summary>The rounds of the winter court.</summary>
public sealed partial class SubGameStateManager_Buffalo(VaredudSlot court) : SubGameStateManager_Base(court)
{
    private ReelMachine_Buffalo Reels => court.Reels;

    protected override State GetBaseGameState() => Sequence_BaseGame();

    protected override State GetFreeSpinGameState() => Sequence_FreeSpinGame();

    protected override IEnumerator<Wait> ScatterWinEffectState()
    {
        if (!Result.IsScatterWinCheck) yield break;
        Reels.AllSymbolDimmed();
        float time = ScatterWin();
        Machine.Sounds.PlaySFX(Tuning.scatterHitSound);
        yield return Wait.Seconds(time);
    }

    private SequencialState Sequence_BaseGame()
    {
        bool big = Result.IsBigWin;
        int after = big ? 5 : 3;
        return new(
            new(0, PrepareFreeSpins, when: Rules.StartFreeSpinMode),
            new(0, PrepareStampede, when: IsOnlyBuffaloDir()),
            new(0, Reels.GetSpinState()),
            new(0, SpinBottomUITextState),
            new(1, DelayTimeState(Tuning.reelStopAfterWaitTime)),
            new(2, State_PlayOnlySymbolBuffalo, skip: true, when: Result.WinCheck && IsOnlyBuffaloDir()),
            new(3, State_PlayAllSymbol, skip: true),
            new(3, BaseBigWinCheckState, when: big),
            new(big ? 4 : 3, WinBaseBottomUITextState, skip: true),
            new(after, SpinButtonEnableState),
            new(after + 1, State_WinDelayState, skip: true),
            new(after + 2, State_EachPlaySymbol, skip: true),
            new(after + 3, ScatterWinEffectState, skip: true),
            new(after + 4, CheckLimitCoinState),
            new(after + 5, GetFreeSpinStartState, when: Rules.StartFreeSpinMode),
            new(after + 6, SpinEndDelayState()));
    }

    private SequencialState Sequence_FreeSpinGame() => new(
        new(0, PrepareStampede, when: IsOnlyBuffaloDir()),
        new(0, Reels.GetSpinState()),
        new(0, SpinBottomUITextState),
        new(1, State_DelayNext(Tuning.reelStopAfterWaitTime)),
        new(2, Reels.Sequence_AddFreeSpinWild),
        new(3, State_PlayOnlySymbolBuffalo, when: IsOnlyBuffaloDir()),
        new(4, State_PlayAllSymbol, skip: true),
        new(4, WinFreeBottomUITextState),
        new(5, ScatterWinEffectState, skip: true),
        new(6, CheckExtraPopState),
        new(7, WinDelayState, skip: true),
        new(8, GetBaseStartState, when: Rules.StartBaseSpinMode),
        new(9, CheckLimitCoinState),
        new(10, SpinEndDelayState()));

    private IEnumerator<Wait> State_PlayAllSymbol()
    {
        if (!Result.WinCheck) yield break;
        if (Result.IsScatterWinCheck && (!Spin.FreeSpinFlag || court.Result.GetCounttScatter() > FREESPIN_BONUS_SCATTER_COUNT))
            Machine.Sounds.PlaySFX(Tuning.scatterLineSound);
        if (!Spin.FreeSpinFlag) Machine.BottomUI.ChangeBottomInfo("", SlotTextData.win);
        float time = DirAniWinAllSymbol();
        yield return Wait.Seconds(Spin.TurboSpinFlag ? Tuning.turboSkipAniDuration : time);
    }

    private IEnumerator<Wait> State_WinDelayState()
    {
        if (!Result.WinCheck || Spin.AutoSpinFlag && !Spin.AutoSpinLastRound) yield break;
        Reels.StopAllAniSymbol();
        yield return Wait.Seconds(Tuning.winAllEffectAfterWaitTime);
        DimAll();
    }

    private void State_EachPlaySymbol()
    {
        if (!IsForcedSetDone()) Repeat(ProcessSymbolAnimation());
    }

    private bool IsForcedSetDone() => !Result.WinCheck || !ShowsWinsAfterwards || Spin.FreeSpinFlag || Rules.StartFreeSpinMode;
}
