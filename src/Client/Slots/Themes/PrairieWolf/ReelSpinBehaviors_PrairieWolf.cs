namespace Client.Slots.PrairieWolf;

/// <summary>The motions of this machine's reels: the large symbol falls heavily, and reels turn on for scatters and for cash.</summary>
public sealed class ReelSpinBehaviors_PrairieWolf(PrairieWolfSlot machine) : ReelSpinBehaviors(machine)
{
    private ConfigData_PrairieWolf Config => machine.Config;
    private SlotResultManager_PrairieWolf Result => machine.Result;

    /// <summary>The reel turns longer because more cash would bring the respin.</summary>
    public State State_AddSpinExpectReelCash(Reel_Base reel) => SlowDown(reel, Config.reelEffectVelocityCash, () =>
    {
        if (!Result.IsCashEffectReel(reel.reel_index)) return 0;
        machine.SpinState.SetCurrentState(SpinState.SKIPABLE);
        return Config.reelEffectDurationCash + Config.reelEffectDelayTimeCash * (reel.reel_index - Result.ReelCashEffectStartIndex);
    });

    /// <summary>The last reel holds back longest when only its scatter is missing; not for who has just stopped the reels before.</summary>
    public State State_LastReelWinScatter(Reel_Base reel) => SlowDown(reel, Config.lastReelEffectVelocity, () =>
        machine.ClientData.IsEffectReel(reel.reel_index) && Result.IsExistScatter(2) && !SlowDownWasCutShort
            ? Config.lastReelEffectDelayTime + Config.lastReelEffectDuration
            : 0);

    protected override float SpinTime(Reel_Base reel)
    {
        if (!machine.Reels.IsFreeSpin || ((Reel_PrairieWolf)reel).IsCenterBigReel) return base.SpinTime(reel);
        var share = reel.reel_index == 0 ? Config.DelayFirstReel : Config.DelayLastReel;
        return (Tuning.reelDuration[1] + Tuning.reelDuration[reel.reel_index]) * share;
    }

    protected override float EffectTime(Reel_Base reel)
    {
        var index = reel.reel_index;
        if (index < 2) return Usual(index);
        var middle = Config.centerReelEffectDuration + Config.centerReelEffectDelayTime + Usual(0) + Usual(1);
        // With two scatters there the last reel keeps pace with the one before, and then has a time of its own.
        return index == 2 ? middle : middle - Usual(2) + Usual(Result.IsExistScatter(2) ? 3 : index);

        float Usual(int place) => Tuning.reelEffectDuration + Tuning.reelEffectDelayTime * (place - Result.ReelEffectStartIndex);
    }

    protected override (float Depth, float[] Times) Weight(Reel_Base reel) =>
        ((Reel_PrairieWolf)reel).IsCenterBigReel ? (Config.megaReelLastUpOffset, Config.megaReelLastUpDuration) : base.Weight(reel);
}
