namespace Client.Slots.Poseidon;

/// <summary>The motions of a reel; one that is wholly covered by a mega wild that stays has a long spin of its own.</summary>
public sealed class ReelSpinBehaviors_Poseidon(PoseidonSlot machine) : ReelSpinBehaviors(machine)
{
    protected override float EffectVelocity(Reel_Base reel) =>
        IsCovered(reel.reel_index) ? machine.Config.reelMegaWildVelocity : base.EffectVelocity(reel);

    // A reel that was covered keeps this landing in the base game, until the next free spins are won.
    protected override float EffectLandingVelocity(Reel_Base reel) =>
        machine.Sticky.IsAllHaveWild(reel.reel_index) ? machine.Config.reelMegaWildVelocity : base.EffectLandingVelocity(reel);

    // The last two reels keep their distance from the second, whether that or they themselves are covered.
    protected override float EffectTime(Reel_Base reel)
    {
        int index = reel.reel_index, start = Machine.Result.ReelEffectStartIndex;
        var covered = IsCovered(index);
        var time = covered
            ? machine.Config.reelMegaWildDuration + machine.Config.reelMegaWildDelayTime * (index - start)
            : base.EffectTime(reel);
        if (index < 3 || covered == IsCovered(1)) return time;
        var second = Tuning.reelEffectDuration + Tuning.reelEffectDelayTime * (1 - start);
        return covered ? time + second : time - second;
    }

    private bool IsCovered(int index) => Machine.SpinState.FreeSpinFlag && machine.Sticky.IsAllHaveWild(index);
}
