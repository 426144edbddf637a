/*
 * Builds the states of one reel's spin and passes the wait for the mega wilds along the reels.
 * GetSpinState keeps two of its states in fields, so that the reel before can end them through
 * Next when its own turn is over. State_WildBackStart opens the wait on the first reel,
 * ReelEffectState moves it on as a focused reel finishes, and ReelStopSoundState closes it on the
 * last. Sounds, dimming and ReelEffectStartIndex are shared by all the reels, so these steps check
 * which strips still move.
 */
using static Shared.Consts_Poseidon;

namespace Client.Slots.Poseidon;

/// <summary>
/// Drives one reel. After BONUS or POWER on the first reel the light goes to the second, from there to the fourth, and out with the last.
/// </summary>
public sealed class ReelController_Poseidon(
    PoseidonSlot machine, ReelMachine_Poseidon reels, Reel_Poseidon reel, ReelSpinBehaviors_Poseidon motions)
    : ReelController_Base(reels, reel, motions)
{
    private const string ReelFocus = "CoReelFocus";

    private State? DummySpinReelState, GetStateExprectedBonus;

    private SlotResultManager_Poseidon Result => machine.Result;
    private SlotSoundManager Sounds => Machine.Sounds;
    private ReelController_Poseidon Next => (ReelController_Poseidon)reels[Index + 1];
    /// <summary>
    /// Asks for free spins as well, because Sticky can still report a covered reel in the base
    /// game.
    /// </summary>
    private bool IsCovered => reels.IsFreeSpin && machine.Sticky.IsAllHaveWild(Index);

    public override State GetSpinState()
    {
        var dummy = DummySpinReelState = motions.GetDummySpinReelState(reel);
        // A covered reel whose long spin runs out under POWER ends that of the next reel too; a
        // skipped one passes nothing on.
        dummy.addOnEndCallback(() =>
        {
            if (IsCovered && Result.IsStartPower && !dummy.isSkip) End(Next.DummySpinReelState);
        });
        // Each `when` is evaluated while the sequence is built, so Result must already hold this
        // spin's window.
        return new SequencialState(
            new(0, dummy),
            new(1, GetStateExprectedBonus = motions.GetScatterWinState(reel)),
            new(2, motions.GetResultSpinReelState(reel)),
            new(2, () => ReelEffectState(false)),
            new(3, ReelStopSoundState),
            new(4, motions.GetLastDownUpReelState(reel)),
            new(4, ReelWatingSymbolState),
            new(4, reel.ForcedOverFrame),
            new(4, State_WildBackStart, when: Index == 0 && Result.StartsFeature),
            new(5, () => machine.SlowMotion.End(SlowMotion.Reason.FeatureSymbol), when: Index == 0));
    }

    protected override void ReelStartSymbolState()
    {
        // ReleaseResult shows the last mega wilds again and empties their list, so they leave with
        // the strip instead of counting as this spin's result.
        base.ReelStartSymbolState();
        reel.ReleaseResult();
        if (reels.IsFreeSpin) machine.Sticky.OnOffFixedMegaWild(true);
    }

    protected override void ReelEffectState(bool isOn)
    {
        if (!HasFocus) return;
        if (Index == 3)
        {
            reels.WildBack.Fade(false, machine.Config.DurationFadeOutTime3);
            // If no reel turns any more after the delay, SetDimmedExtra does nothing.
            reels.After(machine.Config.DelayChangeDimmed, () => reels.SetDimmedExtra(3, true));
        }
        End(Next.GetStateExprectedBonus);
        if (Index != 1 || !reels.Strip(3).isMoveReel) return;
        // EffectTime counts from this index, and State_WildBackStart reads 3 as a wait that has
        // already moved on.
        Result.ReelEffectStartIndex = 3;
        Restart(ReelFocus);
        reels.SetDimmedExtra(1, true);
        reels.WildBack.MoveWildExpand(machine.Config.DurationFadeOutTime2, Moved, () => reels.SetDimmedExtra(3, false));

        void Moved()
        {
            if (reels.Strip(4).isMoveReel) Restart(Result.FocusSound);
        }
    }

    protected override void ReelStopSoundState()
    {
        base.ReelStopSoundState();
        if (!Result.IsStartBonus && !Result.IsStartPower) return;
        // Hasty stops may have brought the last reel down first, and with it the music back.
        if (Index == 0 && reels.Strip(4) is { isMoveReel: true } or { isResult: true }) Sounds.StopBGM(true);
        if (reel.ResultMegaWilds.Count > 0) Sounds.PlaySFX("EffectSymbolWildBonusFocusWaiting");
        if (Index < reels.Count - 1) return;
        Sounds.StopSFX(Result.FocusSound);
        Sounds.StopSFX(ReelFocus);
        Sounds.PlaySFX("EffectSymbolBonusPowerFocusEnd");
        // The music stays off when multiplying wilds or newly won free spins are still to come.
        var follows = reels.IsFreeSpin ? Result.IsHaveMulti : Machine.Rules.NextSlotSubGameKey == GAME_TYPE_FREE_BASIC;
        if (!follows) Sounds.PlayBGM(Machine.Theme.Music[Machine.Rules.CurSlotSubGameKey], isCrescendo: true);
    }

    protected override void ReelWatingSymbolState()
    {
        reel.Land();
        foreach (var wild in reel.ResultMegaWilds) wild.Light();
        foreach (var sticky in reels.IsFreeSpin ? machine.Sticky.OnReel(Index) : [])
        {
            // A larger one that has landed takes its place, so that no picture lies askew over another.
            if (reel.ResultMegaWilds.Count > 0) sticky.OnOff(false);
            // Also reaches a wild that was hidden just above.
            sticky.Dir_MegaWildUpDown();
        }
        foreach (var symbol in reel.Seen.Where(symbol => symbol is Symbol_Poseidon { IsFeature: true }))
        {
            Sounds.PlaySFX(symbol.symbol_id == BONUS ? "EffectSymbolBonusWaiting" : "EffectSymbolPowerWaiting");
            symbol.SetDepthType(Symbol.TypeDepth.OVER_LINE);
            symbol.SetAnimation(Consts_Common.MOTION_WAITING, true);
        }
    }

    // Only a motion that runs can be ended: the long spin is not skippable before its turn.
    private static void End(State? motion) => motion?.setSkipFlagDuringPlay(false);

    private void State_WildBackStart()
    {
        reel.DimPlainSymbols();
        if (!reels.Strip(4).isMoveReel) return;
        Sounds.PlaySFX(Result.FocusSound, isLoop: true);
        Sounds.PlaySFX(ReelFocus, isLoop: true);
        // With hasty stops the second reel may finish before the first; the index is then 3, and
        // the light must not go back.
        if (Result.ReelEffectStartIndex != 1) return;
        reels.WildBack.Fade(true, machine.Config.DurationFadeOutTime1);
        reels.SetDimmedExtra(3, true);
    }

    private void Restart(string sound)
    {
        // Stopping first keeps a second loop from sounding over the one that runs.
        Sounds.StopSFX(sound);
        Sounds.PlaySFX(sound, isLoop: true);
    }
}
