namespace Client.Slots.PrairieWolf;

/// <summary>A reel that makes one hold one's breath: its scatters call for the others, and reels that could bring them or more cash turn on.</summary>
public sealed class ReelController_PrairieWolf(PrairieWolfSlot machine, ReelMachine_PrairieWolf reels, Reel_PrairieWolf reel, ReelSpinBehaviors_PrairieWolf motions)
    : ReelController_Base(reels, reel, motions)
{
    private const int LastReel = 4;

    private SlotResultManager_PrairieWolf Result => machine.Result;
    private SlotSoundManager Sounds => machine.Sounds;

    public override State GetSpinState() => new SequencialState(
        new(1, motions.GetDummySpinReelState(reel)),
        new(2, motions.GetScatterWinState(reel)),
        new(2, () => ReelEffectState(true)),
        new(3, motions.State_AddSpinExpectReelCash(reel)),
        new(3, () => State_ExpectReelCashEffect(true)),
        new(4, motions.State_LastReelWinScatter(reel)),
        new(5, motions.GetResultSpinReelState(reel)),
        new(6, ReelStopSoundState),
        new(7, motions.GetLastDownUpReelState(reel)),
        new(7, () => ReelEffectState(false)),
        new(7, () => State_ExpectReelCashEffect(false)),
        new(7, ReelWatingSymbolState),
        new(7, State_ExpectWinScatterSymbol),
        new(8, ReelStopSymbolState));

    protected override void ReelStopSoundState() => reels.ReelStopSound(reel.IsCenterBigReel ? "EffectSymbolMegaWaiting" : "EffectReelStop");

    protected override void ReelWatingSymbolState()
    {
        base.ReelWatingSymbolState();
        if (reel.IsCenterBigReel) machine.Shake(0.3, 5);
        if (!Spin.FreeSpinFlag && reel.Cash.Any()) Sounds.PlaySFX("EffrctSymbolCashWaiting");
    }

    /// <summary>The light stands on the reel that comes next, as long as scatters can still win.</summary>
    protected override void ReelEffectState(bool isOn)
    {
        int index = reel.reel_index;
        if (Result.ReelEffectStartIndex != index || !machine.ClientData.IsEffectReel(index)) return;
        reels.ReelFxOnOff(index, isOn);
        if (isOn) return;
        if (index < LastReel && reels[index + 1].Reel.isMoveReel && Result.IsRespectWinScatter(index))
        {
            if (index + 1 == LastReel) Sounds.PlaySFX("EffectReelScatterFocus", isBgmDecrescendo: true);
            reels.ReelFxOnOff(index + 1, true);
            Result.ReelEffectStartIndex = index + 1;
        }
        if (index == LastReel && !Result.IsScatterWinCheck) Sounds.BgmCrescendo();
    }

    // The same for cash.
    private void State_ExpectReelCashEffect(bool isOn)
    {
        int index = reel.reel_index;
        if (Result.ReelCashEffectStartIndex != index || !Result.IsCashEffectReel(index)) return;
        reels.OnOffEffectReelCash(index, isOn);
        if (isOn)
        {
            Sounds.PlaySFX("EffectReelCashFocus", isLoop: true);
            return;
        }
        Sounds.StopSFX("EffectReelCashFocus");
        if (index == LastReel || !reels[index + 1].Reel.isMoveReel) return;
        Sounds.PlaySFX("EffectReelCashFocus", isLoop: true);
        reels.OnOffEffectReelCash(index + 1, true);
        Result.ReelCashEffectStartIndex = index + 1;
    }

    // Each landed scatter calls louder; with the first reel that ends all hope they fall silent.
    private void State_ExpectWinScatterSymbol()
    {
        int index = reel.reel_index;
        if (Spin.FreeSpinFlag) return;
        if (Result.IsRespectWinScatter(index))
        {
            reels.CallForScatters(index);
            if (index % 2 == 0) Sounds.PlaySFX($"EffectSymbolScatterWaiting{index / 2 + 1}");
        }
        else if (index > 0 && Result.IsRespectWinScatter(index - 1)) reels.ScattersFailed(index);
        if (index == LastReel) Sounds.StopSFX("EffectReelScatterFocus");
    }

    private SlotSpinStateManager Spin => machine.SpinState;
}
