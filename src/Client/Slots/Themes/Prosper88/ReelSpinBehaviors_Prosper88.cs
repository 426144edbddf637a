namespace Client.Slots.Prosper88;

/// <summary>Reels that turn on through a double fortune, and stop at their usual pace once the last scatter needed has landed.</summary>
public sealed class ReelSpinBehaviors_Prosper88(Prosper88Slot machine) : ReelSpinBehaviors(machine)
{
    public State GetFakeFortuneSpinReelState(Reel_Base reel, float seconds)
    {
        return new State(Turn, skippable: true, atEnd: () => reel.CancelTweens());

        IEnumerator<Wait> Turn()
        {
            reel.StartMoving();
            yield return Wait.For(ToGrid(reel, Velocity(reel)));
            if (seconds > 0) yield return Wait.For(reel.Scroll(Velocity(reel) * seconds, seconds));
        }
    }

    protected override float EffectTime(Reel_Base reel)
    {
        int index = reel.reel_index, third = machine.Result.GetReelIndexLastSymbolScatter(Consts_Prosper88.BONUS_SCATTER_COUNT);
        if (machine.SpinState.TurboSpinFlag || third <= 1 || third >= index) return base.EffectTime(reel);
        return base.EffectTime(reel) + (Tuning.reelDuration.ElementAtOrDefault(index) - Tuning.reelEffectDelayTime) * (index - third);
    }
}
