namespace Client.Slots.PrairieWolf;

/// <summary>The motions of this machine's reels: the large symbol falls heavily, and reels turn on for scatters and for cash.</summary>
public sealed class ReelSpinBehaviors_PrairieWolf(PrairieWolfSlot machine) : ReelSpinBehaviors(machine)
{
    private ConfigData_PrairieWolf Config => machine.Config;
    private SlotResultManager_PrairieWolf Result => machine.Result;

    /// <summary>The reel turns longer because more cash would bring the respin.</summary>
    public State State_AddSpinExpectReelCash(Reel_Base reel)
    {
        return new State(Turn, skippable: true, atEnd: () => reel.CancelTweens());

        IEnumerator<Wait> Turn()
        {
            if (!Result.IsCashEffectReel(reel.reel_index)) yield break;
            float time = Config.ReelEffectDurationCash + Config.ReelEffectDelayTimeCash * (reel.reel_index - Result.ReelCashEffectStartIndex);
            yield return Wait.For(reel.Scroll(Config.ReelEffectVelocityCash * time, time));
        }
    }

    /// <summary>The last reel holds back longest, when only its scatter is missing.</summary>
    public State State_LastReelWinScatter(Reel_Base reel)
    {
        return new State(Turn, skippable: true, atEnd: () => reel.CancelTweens());

        IEnumerator<Wait> Turn()
        {
            if (reel.reel_index != 4 || !machine.ClientData.IsEffectReel(4) || !Result.IsExistScatter(2)) yield break;
            float time = Config.LastReelEffectDelayTime + Config.LastReelEffectDuration;
            yield return Wait.For(reel.Scroll(Config.LastReelEffectVelocity * time, time));
        }
    }

    protected override float SpinTime(Reel_Base reel)
    {
        var side = (Reel_PrairieWolf)reel;
        if (!machine.Reels.IsFreeSpin || side.IsCenterBigReel) return base.SpinTime(reel);
        return (Tuning.reelDuration[1] + Tuning.reelDuration[reel.reel_index]) * (reel.reel_index == 0 ? Config.DelayFirstReel : Config.DelayLastReel);
    }

    protected override float EffectTime(Reel_Base reel)
    {
        int index = reel.reel_index;
        if (index < 2) return Usual(index);
        float middle = Config.CenterReelEffectDuration + Config.CenterReelEffectDelayTime + Usual(0) + Usual(1);
        // With two scatters there the last reel keeps pace with the one before, and then has a time of its own.
        return index == 2 ? middle : middle - Usual(2) + Usual(Result.IsExistScatter(2) ? 3 : index);

        float Usual(int place) => Tuning.reelEffectDuration + Tuning.reelEffectDelayTime * (place - Result.ReelEffectStartIndex);
    }

    protected override (float Depth, float[] Times) Weight(Reel_Base reel) =>
        ((Reel_PrairieWolf)reel).IsCenterBigReel ? (Config.MegaReelLastUpOffset, Config.MegaReelLastUpDuration) : base.Weight(reel);
}
