/*
 * Adds this machine's sounds, wild badges and scatter focus to the stages of a reel's spin. A
 * stopping reel picks its sound, shows the badges of its wilds in the base game, or sets the
 * scatters beating in free spins. The focus moves from reel to reel through ReelEffectStartIndex,
 * which lives in the machine's result and so is shared by its reels.
 */
using static Client.Slots.Consts_Common;
using static Shared.Consts_Prosper88;

namespace Client.Slots.Prosper88;

/// <summary>A reel whose wilds land with a badge, and that waits for scatters only until there are enough of them.</summary>
public sealed class ReelController_Prosper88(ReelMachine_Prosper88 reels, Reel_Base reel, ReelSpinBehaviors_Prosper88 motions)
    : ReelController_Base(reels, reel, motions)
{
    private readonly ReelSpinBehaviors_Prosper88 spin_behavior = motions;

    private SlotResultManager_Prosper88 Result => (SlotResultManager_Prosper88)Machine.Result;

    /// <summary>
    /// Turbo is tested first, so it decides the sound even when the free spin flag is set as well.
    /// </summary>
    protected override string[] FocusSounds => Machine.SpinState switch
    {
        { TurboSpinFlag: true } => [Tuning.reelFocusSound, "EffectSymbolScatterFocus"],
        { FreeSpinFlag: true } => [Tuning.reelFocusSound, "EffectSymbolFreespinsFocus"],
        _ => base.FocusSounds,
    };

    /// <summary>Turns on for so long while a free spin opens.</summary>
    public State Sequence_FakeFortuneSpinReel(float seconds) => spin_behavior.GetFakeFortuneSpinReelState(Reel, seconds);

    protected override string StopReelSound()
    {
        var sound = base.StopReelSound();
        // Only the plain stop sound gives way to a wild's; any other choice of the base is kept.
        // Next(1, 3) yields 1 or 2.
        var wild = sound == "EffectReelStop" && Result.CheckResultWildSymbolByIndex(Index);
        return wild ? $"EffectSymbolWildWaiting{Reel.App.Random.Next(1, 3)}" : sound;
    }

    protected override void ReelWatingSymbolState()
    {
        base.ReelWatingSymbolState();
        if (Machine.SpinState.FreeSpinFlag && !IsLast) ScatterAnimation();
    }

    protected override void ReelStopSymbolState()
    {
        base.ReelStopSymbolState();
        if (!Machine.SpinState.FreeSpinFlag) State_DirJacpotWild();
    }

    protected override void ReelEffectState(bool isOn)
    {
        if (!HasFocus) return;
        var turbo = Machine.SpinState.TurboSpinFlag;
        Focus(Index, isOn);
        if (isOn)
        {
            if (!turbo) Machine.Sounds.StopBGM();
            return;
        }
        // The focus moves on only to a reel that still turns. Outside turbo it also needs fewer
        // than 3 scatters so far: with 2 it moves on, with 3 it ends here.
        if (!IsLast && reels[Index + 1].Reel.isMoveReel && (turbo || Result.GetSccatterCountUntilIndex(Index) < BONUS_SCATTER_COUNT))
        {
            Focus(++Result.ReelEffectStartIndex, true);
            return;
        }
        // Turbo never stopped the music above, so there is none to bring back; after a scatter win
        // it is not restarted here.
        if (turbo || Result.IsScatterWinCheck) return;
        // A player who stops the reels has not waited for the last one.
        if (IsLast) Machine.Sounds.PlaySFX("EffectSymbolFreespinsFocusFail");
        Machine.Sounds.PlayBGM(Machine.Theme.Music[Machine.Rules.CurSlotSubGameKey], isCrescendo: true);
    }

    // Scatters that lack one more keep beating until all reels have landed.
    private void ScatterAnimation()
    {
        var scatters = Result.GetTrimScatterSymbolByReelInex(Index);
        // With a needReelEffectCount of 3, two scatters are enough to beat.
        if (scatters.Count < Tuning.needReelEffectCount - 1) return;
        // Those already beating are passed over, so a later reel's stop does not restart their
        // motion.
        foreach (var scatter in scatters.Where(scatter => scatter.Playing != MOTION_WAITING1))
        {
            scatter.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
            scatter.SetAnimation(MOTION_WAITING1, true);
        }
    }

    private void State_DirJacpotWild()
    {
        // The outer reels carry no badges.
        if (Index == 0 || IsLast || !Result.CheckResultWildSymbol()) return;
        Machine.SpinState.SetCurrentState(SpinState.NOSKIPABLE);
        // The wilds are filtered by column, so a stopping reel does not reveal badges on reels
        // that still turn.
        foreach (var cell in Result.GetAllSymbolWild().Where(cell => cell.col == Index)) reels.SymbolMultipleAlpha(cell);
    }
}
