namespace Client.Slots;

/// <summary>Drives one reel: puts its motions and what goes with them into the order of a spin.</summary>
public class ReelController_Base(ReelMachine_Base reels, Reel_Base reel, ReelSpinBehaviors motions)
{
    private const int WildStopSounds = 3;

    public Reel_Base Reel => reel;

    protected ReelMachine_Base Reels => reels;
    protected SlotMachine Machine => reels.Machine;
    protected SlotClientData Tuning => Machine.ClientData.Get();

    /// <summary>Its place in the order in which the reels stop.</summary>
    protected int Index => reel.reel_index;
    protected bool IsLast => Index == reels.Count - 1;

    /// <summary>The light of a feature that is near stands on this reel, or comes to it first.</summary>
    protected bool HasFocus => Machine.Result.ReelEffectStartIndex == Index && Machine.ClientData.IsEffectReel(Index);

    /// <summary>What is heard while that light is on.</summary>
    protected virtual string[] FocusSounds => [Tuning.reelFocusSound];

    /// <summary>So many reels from the left get the light of a feature that is near.</summary>
    protected virtual int FocusReels => reels.Count;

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

    protected virtual void ReelStopSoundState() => reels.ReelStopSound(StopReelSound());

    /// <summary>The sound of this stop: louder with each scatter that can still win, else with each wild.</summary>
    protected virtual string StopReelSound()
    {
        var result = Machine.Result;
        var index = reel.reel_index;
        var scatters = result.GetSccatterCountUntilIndex(index);
        if (Tuning.scatterStopSound.Length > 0 && result.CheckResultScatterByIndex(index) && hasSccaterChance(scatters))
            return string.Format(null, Tuning.scatterStopSound, scatters);
        if (Tuning.wildStopSound.Length == 0 || !result.CheckResultWildSymbolByIndex(index)) return "EffectReelStop";
        var wilds = Enumerable.Range(0, index + 1).Count(result.CheckResultWildSymbolByIndex);
        return string.Format(null, Tuning.wildStopSound, Math.Min(wilds, WildStopSounds));
    }

    /// <summary>With so many reels of scatters up to this one, enough reels are left to win free spins.</summary>
    protected bool hasSccaterChance(int scatterCountUntil) => reels.Count - reel.reel_index > Tuning.scatterNeeded - scatterCountUntil;

    /// <summary>The reel has landed: its symbols may show that they wait for others.</summary>
    protected virtual void ReelWatingSymbolState()
    {
        reel.Land();
        if (Tuning.waitingSymbolIds is []) return;
        var chance = hasSccaterChance(Machine.Result.GetSccatterCountUntilIndex(reel.reel_index));
        foreach (var symbol in reel.Seen)
        {
            if (!Tuning.waitingSymbolIds.Contains(symbol.symbol_id) || symbol.symbol_id == Tuning.scatterId && !chance) continue;
            symbol.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
            symbol.SetAnimation(Consts_Common.MOTION_WAITING, false);
        }
    }

    /// <summary>The reel is at rest: its special symbols stand out over the frame.</summary>
    protected virtual void ReelStopSymbolState() => reel.SetDepthResult(true);

    // The light stands on one reel at a time, and moves on when that reel lands.
    protected virtual void ReelEffectState(bool isOn)
    {
        if (Index >= FocusReels || !HasFocus) return;
        Focus(Index, isOn);
        if (isOn || Index + 1 >= FocusReels || !reels[Index + 1].Reel.isMoveReel) return;
        Machine.Result.ReelEffectStartIndex++;
        Focus(Index + 1, true);
    }

    /// <summary>Shows or hides that light on a reel, with its sounds.</summary>
    protected void Focus(int index, bool isOn)
    {
        reels.ReelFxOnOff(index, isOn);
        foreach (var sound in FocusSounds)
            if (isOn) Machine.Sounds.PlaySFX(sound, isLoop: true);
            else Machine.Sounds.StopSFX(sound);
    }
}
