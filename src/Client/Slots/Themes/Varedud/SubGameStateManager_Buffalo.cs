/*
 * Sets the order of steps for a base round and for a free spin, and decides which of them apply.
 * The steps share the round's Result and the spin flags; the shows themselves are in the other
 * half of the class. A base round can end in the endless turn from win to win, which a free spin
 * never starts.
 */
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
        // The reels are dimmed before ScatterWin, which lights the scatters again and returns
        // their longest clip.
        Reels.AllSymbolDimmed();
        var time = ScatterWin();
        Machine.Sounds.PlaySFX(Tuning.scatterHitSound);
        yield return Wait.Seconds(time);
    }

    /// <summary>
    /// The conditions are worked out while the list is built, not when a step's turn comes, so the
    /// round's result must have been read by then.
    /// </summary>
    private SequencialState Sequence_BaseGame() => BaseRound(
    [
        new(WhileTurning, PrepareStampede, when: IsOnlyBuffaloDir()),
        new(1, State_PlayOnlySymbolBuffalo, skip: true, when: Result.WinCheck && IsOnlyBuffaloDir()),
        new(2, State_PlayAllSymbol, skip: true),
        .. PayRows(2, Result.IsBigWin),
        new(5, State_WinDelayState, skip: true),
        new(6, State_EachPlaySymbol, skip: true),
        new(7, ScatterWinEffectState, skip: true),
        new(8, CheckLimitCoinState),
        new(9, GetFreeSpinStartState, when: Rules.StartFreeSpinMode),
    ]);

    private SequencialState Sequence_FreeSpinGame() => FreeSpinRound(
        new(WhileTurning, PrepareStampede, when: IsOnlyBuffaloDir()),
        new(1, Reels.Sequence_AddFreeSpinWild),
        new(2, State_PlayOnlySymbolBuffalo, when: IsOnlyBuffaloDir()),
        new(3, State_PlayAllSymbol, skip: true),
        new(3, WinFreeBottomUITextState),
        new(4, ScatterWinEffectState, skip: true),
        new(5, CheckExtraPopState));

    private IEnumerator<Wait> State_PlayAllSymbol()
    {
        if (!Result.WinCheck) yield break;
        // In the base game a scatter win always sounds here. In a free spin the count must exceed
        // FREESPIN_BONUS_SCATTER_COUNT, since that exact number adds spins without paying.
        if (Result.IsScatterWinCheck && (!Spin.FreeSpinFlag || court.Result.GetCounttScatter() > FREESPIN_BONUS_SCATTER_COUNT))
            Machine.Sounds.PlaySFX(Tuning.scatterLineSound);
        if (!Spin.FreeSpinFlag) Machine.BottomUI.ChangeBottomInfo("", SlotTextData.win);
        var time = DirAniWinAllSymbol();
        yield return Wait.Seconds(Spin.TurboSpinFlag ? Tuning.turboSkipAniDuration : time);
    }

    private IEnumerator<Wait> State_WinDelayState()
    {
        // Reads as: no win, or autoplay with rounds still to come. The last round of autoplay does
        // get the pause.
        if (!Result.WinCheck || Spin.AutoSpinFlag && !Spin.AutoSpinLastRound) yield break;
        Reels.StopAllAniSymbol();
        yield return Wait.Seconds(Tuning.winAllEffectAfterWaitTime);
        Reels.DimForAllWins();
    }

    private void State_EachPlaySymbol()
    {
        if (!IsForcedSetDone()) Repeat(ProcessSymbolAnimation());
    }

    /// <summary>
    /// True keeps the endless ProcessSymbolAnimation from starting: without a win, within free
    /// spins, or when they are about to begin.
    /// </summary>
    private bool IsForcedSetDone() => !Result.WinCheck || !ShowsWinsAfterwards || Spin.FreeSpinFlag || Rules.StartFreeSpinMode;
}
