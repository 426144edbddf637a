namespace Client.Slots.Jade;

/// <summary>Jade's reels run in one flow, and the sixth turns on alone while a jackpot hangs on it.</summary>
public sealed class ReelSpinBehaviors_Jade(JadeSlot machine) : ContinuousReelMotions(machine)
{
    public State State_AddSpinExpectReelJackpot(Reel_Base reel)
    {
        var config = machine.Config;
        return SlowDown(reel, config.reelEffectVelocityJackpot, () =>
        {
            if (reel.reel_index < Consts_Jade.JackpotReel || !machine.Result.IsExpectJackpot) return 0;
            // Whoever stopped the other reels may stop this one too.
            machine.SpinState.SetCurrentState(SpinState.SKIPABLE);
            return config.reelEffectDurationJackpot + config.reelEffectDelayTimeJackpot * (reel.reel_index - 1);
        });
    }
}
