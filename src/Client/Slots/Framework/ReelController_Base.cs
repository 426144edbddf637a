namespace Client.Slots;

/// <summary>Drives one reel: puts its motions and what goes with them into the order of a spin.</summary>
public class ReelController_Base(ReelMachine_Base reels, Reel_Base reel, ReelSpinBehaviors motions)
{
    public Reel_Base Reel => reel;

    protected ReelMachine_Base Reels => reels;
    protected SlotMachine Machine => reels.Machine;

    /// <summary>Until the answer is there.</summary>
    public virtual State GetPreSpinState() => new SequencialState(
        new(0, ReelStartSymbolState),
        new(1, motions.GetPreUpDownReelState(reel)),
        new(2, motions.GetNetworkDummySpinReelState(reel)));

    /// <summary>From the answer to the landing.</summary>
    public virtual State GetSpinState() => new SequencialState(
        new(1, motions.GetDummySpinReelState(reel)),
        new(2, motions.GetScatterWinState(reel)),
        new(2, () => ReelEffectState(true)),
        new(3, motions.GetResultSpinReelState(reel)),
        new(4, ReelStopSoundState),
        new(5, motions.GetLastDownUpReelState(reel)),
        new(5, () => ReelEffectState(false)),
        new(5, ReelWatingSymbolState),
        new(6, ReelStopSymbolState));

    protected virtual void ReelStartSymbolState()
    {
        reel.RefreshSpines();
        reel.SetDepthResult(false);
    }

    protected virtual void ReelStopSoundState() => reels.ReelStopSound("EffectReelStop");

    /// <summary>The reel has landed: its symbols may show that they wait for others.</summary>
    protected virtual void ReelWatingSymbolState() => reel.Land();

    /// <summary>The reel is at rest: its special symbols stand out over the frame.</summary>
    protected virtual void ReelStopSymbolState() => reel.SetDepthResult(true);

    // The light stands on one reel at a time, and moves on when that reel lands.
    protected virtual void ReelEffectState(bool isOn)
    {
        int index = reel.reel_index;
        if (Machine.Result.ReelEffectStartIndex != index || !Machine.ClientData.IsEffectReel(index)) return;
        Focus(index, isOn);
        if (isOn || index + 1 >= reels.Count || !reels[index + 1].Reel.isMoveReel) return;
        Machine.Result.ReelEffectStartIndex++;
        Focus(index + 1, true);
    }

    private void Focus(int index, bool isOn)
    {
        reels.ReelFxOnOff(index, isOn);
        if (isOn) Machine.Sounds.PlaySFX("CoReelFocus", isLoop: true);
        else Machine.Sounds.StopSFX("CoReelFocus");
    }
}
