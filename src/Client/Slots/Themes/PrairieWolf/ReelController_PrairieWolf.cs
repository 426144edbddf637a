using Client.Ui;

namespace Client.Slots.PrairieWolf;

/// <summary>A reel whose scatters call for the others, and that turns on when it could bring one of them or more cash.</summary>
public sealed class ReelController_PrairieWolf(
    PrairieWolfSlot machine, ReelMachine_PrairieWolf reels, Reel_PrairieWolf reel, ReelSpinBehaviors_PrairieWolf motions)
    : ReelController_Base(reels, reel, motions)
{
    private bool NextTurns => !IsLast && reels[Index + 1].Reel.isMoveReel;
    private SlotResultManager_PrairieWolf Result => machine.Result;
    private SlotSoundManager Sounds => machine.Sounds;

    public override State GetSpinState() => new SequencialState(
        new(1, motions.GetDummySpinReelState(reel)),
        new(2, motions.GetScatterWinState(reel)),
        new(2, () => ReelEffectState(true)),
        new(3, motions.State_AddSpinExpectReelCash(reel)),
        new(3, () => State_ExpectReelCashEffect(true)),
        new(4, motions.State_LastReelWinScatter(reel), IsLast),
        new(5, motions.GetResultSpinReelState(reel)),
        new(6, ReelStopSoundState),
        new(7, motions.GetLastDownUpReelState(reel)),
        new(7, () => ReelEffectState(false)),
        new(7, () => State_ExpectReelCashEffect(false)),
        new(7, ReelWatingSymbolState),
        new(7, State_ExpectWinScatterSymbol, when: !reels.IsFreeSpin));

    protected override string StopReelSound() => reel.IsCenterBigReel ? "EffectSymbolMegaWaiting" : "EffectReelStop";

    /// <summary>Wilds and coins greet the player, unless scatters have his eye.</summary>
    protected override void ReelWatingSymbolState()
    {
        foreach (var cash in reel.Cash) cash.SetOnOffEffectCashSymbol(true, machine.Config.delayCashSymbolSfxOnTime);
        if (reel.IsCenterBigReel) machine.Shake(0.3, 5);
        if (Result.IsRespectWinScatter(Index))
        {
            reel.Land();
            return;
        }
        base.ReelWatingSymbolState();
        // Only wilds reach over the frame.
        foreach (var cash in reel.Cash) cash.SetDepthType(Symbol.TypeDepth.UNDER_FRAME);
        if (reel.Cash.Any()) Sounds.PlaySFX("EffrctSymbolCashWaiting");
    }

    /// <summary>The light stands on the reel that comes next, as long as scatters can still win.</summary>
    protected override void ReelEffectState(bool isOn)
    {
        if (!HasFocus) return;
        reels.ReelFxOnOff(Index, isOn);
        if (isOn) return;
        if (IsLast && !Result.IsScatterWinCheck) Sounds.BgmCrescendo();
        if (!NextTurns || !Result.IsRespectWinScatter(Index)) return;
        reels.ReelFxOnOff(++Result.ReelEffectStartIndex, true);
        if (Result.ReelEffectStartIndex == reels.Count - 1) Sounds.PlaySFX("EffectReelScatterFocus", isBgmDecrescendo: true);
    }

    // The same for cash.
    private void State_ExpectReelCashEffect(bool isOn)
    {
        if (Result.ReelCashEffectStartIndex != Index || !Result.IsCashEffectReel(Index)) return;
        FocusCash(Index, isOn);
        if (!isOn && NextTurns) FocusCash(++Result.ReelCashEffectStartIndex, true);
    }

    private void FocusCash(int index, bool isOn)
    {
        machine.BaseReels.OnOffEffectReelCash(index, isOn);
        if (isOn) Sounds.PlaySFX("EffectReelCashFocus", isLoop: true);
        else Sounds.StopSFX("EffectReelCashFocus");
    }

    // Each landed scatter calls louder; with the first reel that ends all hope they fall silent.
    private void State_ExpectWinScatterSymbol()
    {
        if (Result.IsRespectWinScatter(Index))
        {
            machine.BaseReels.PlayWaitingScatterSymbol(Index);
            if (Index % 2 == 0) Sounds.PlaySFX($"EffectSymbolScatterWaiting{Index / 2 + 1}");
        }
        else if (Result.IsRespectWinScatter(Index - 1)) machine.BaseReels.ChangeScatterSymbol(Index);
        if (IsLast) Sounds.StopSFX("EffectReelScatterFocus");
    }
}
