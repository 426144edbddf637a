using static Client.Slots.Cascade.CascadeSlot;

namespace Client.Slots.Cascade;

/// <summary>Drives one falling reel through the start of a spin and through each of its phases.</summary>
public sealed class ReelController_Cascade(CascadeSlot slot, ReelMachine_Cascade reels, FallingReel reel)
    : ReelController_Base(reels, reel, new(slot))
{
    /// <summary>In the last phase the round goes on while the reels from this one on still fall.</summary>
    private const int FirstLateReel = 4;

    private readonly FallingReelMotions motions = new(reel, () => slot.Profile);
    private bool announced;

    public new FallingReel Reel => (FallingReel)base.Reel;

    private C_SlotSpinData_Cascade Round => slot.Result.Round;

    public override State GetPreSpinState() => new SequencialState(
        new(1, Stagger(slot.Profile.drop_reel_delay)),
        new(2, motions.GetFakeSpin()));

    /// <summary>The symbols of one phase fall in.</summary>
    /// <param name="phase">Counted from 0.</param>
    /// <param name="focus">A multiplier is announced first, on this reel or another.</param>
    /// <param name="delayTime">From one reel to the next.</param>
    public State GetSpinState(int phase, bool focus, float delayTime) => new SequencialState(
        new(0, () => CreateDropSymbolState(phase), when: !slot.Profile.creates_at_drop),
        new(0, MultiReelEffectState, when: focus && Round.CheckMultiReelEffect(phase, Reel.reel_index)),
        new(0, motions.GetMoveSpin_Multi, when: focus && phase > 0),
        new(0, new WaitSecondState(slot.Profile.drop_reel_multi_delay, skippable: false), focus),
        new(1, Stagger(delayTime)),
        new(2, () => CreateDropSymbolState(phase), when: slot.Profile.creates_at_drop),
        new(2, () => motions.GetMoveSpin(phase + 1 < Round.drop_phase || Reel.reel_index < FirstLateReel, PlayStopSound)));

    private WaitSecondState Stagger(float delayTime) => new(Reel.reel_index * delayTime, skippable: false);

    private void CreateDropSymbolState(int phase)
    {
        var index = Reel.reel_index;
        announced = false;
        Reel.CreateDropSymbol(Round.GetWindowByReel(phase, index), Round.GetWilddMultiByReel(phase, index), slot.Profile.new_symbol_gap);
    }

    private void MultiReelEffectState()
    {
        Reels.ReelFxOnOff(Reel.reel_index, true);
        slot.Sounds.PlaySFX(Reels.IsFreeSpin ? "EffectReelWildFocusFire" : "EffectReelWildFocusIce");
    }

    private void PlayStopSound()
    {
        var scatter = announced ? null : Reel.Stack.FirstOrDefault(symbol => symbol is { NewSymbol: true, symbol_id: SYMBOL_SCATTER });
        if (scatter == null)
        {
            Reels.ReelStopSound("EffectReelStop");
            return;
        }
        announced = true;
        scatter.SetAnimation(Consts_Common.MOTION_WAITING, false);
        Reels.ReelStopSound(string.Format(null, Tuning.scatterStopSound, ++slot.Manager.ScatterCount));
    }
}
