namespace Client.Slots;

/// <summary>
/// The motions of a reel that runs in one flow: from the top of its lift to the end of its bounce it is never put back to its place.
/// Each reel has one of its own.
/// </summary>
public class ContinuousReelMotions(SlotMachine machine) : ReelSpinBehaviors(machine)
{
    /// <summary>No scatter lands on a sixth reel, so it has only this share of the time for which the others wait for one.</summary>
    private const float SixthReelShare = 0.2f;
    private const int SixthReel = 5;

    /// <summary>The symbols a second with which this spin began; it keeps them whatever kind of play follows.</summary>
    protected float ReelInitVelocity { get; private set; }

    public override State GetPreUpDownReelState(Reel_Base reel)
    {
        var height = Tuning.reelPreUpDownOffset;
        var time = Tuning.reelPreUpDownDuration;
        var ease = Easing(Tuning.upDownTweenType);
        return new State(Lift, atEnd: () => reel.CancelTweens());

        IEnumerator<Wait> Lift()
        {
            yield return Wait.For(reel.MoveYTo(height, time).With(ease));
        }
    }

    public override State GetNetworkDummySpinReelState(Reel_Base reel)
    {
        ReelInitVelocity = Velocity(reel);
        return base.GetNetworkDummySpinReelState(reel);
    }

    public override State GetDummySpinReelState(Reel_Base reel)
    {
        return new State(Turn, skippable: true, atEnd: () => reel.CancelTweens());

        IEnumerator<Wait> Turn()
        {
            reel.isResult = false;
            reel.isMoveReel = true;
            yield return Wait.For(ToBoundary(reel, ReelInitVelocity));
            var time = SpinTime(reel);
            yield return Wait.For(reel.Scroll(ReelInitVelocity * time, time));
        }
    }

    public override State GetResultSpinReelState(Reel_Base reel)
    {
        return new State(Land, atEnd: () => reel.CancelTweens());

        IEnumerator<Wait> Land()
        {
            var waited = Machine.SpinState.EffectSpinFlag && reel.reel_index >= Machine.Result.ReelEffectStartIndex;
            var velocity = waited ? Tuning.reelEffectVelocity : ReelInitVelocity;
            yield return Wait.For(ToBoundary(reel, velocity));
            // Stacking the result lays the strip on its grid; one that was stopped from its lift stands beside that.
            var beside = reel.RowsAboveRest * reel.itemHeight;
            reel.CreateResultSymbol();
            reel.Y = beside;
            var rows = reel.RowsAboveRest;
            yield return Wait.For(reel.Scroll(rows, rows / velocity));
            reel.RemoveReelStopSymbol();
        }
    }

    protected override float EffectTime(Reel_Base reel) =>
        base.EffectTime(reel) - (reel.reel_index == SixthReel ? (1 - SixthReelShare) * Tuning.reelEffectDuration : 0);

    // From a boundary between two cells that is a whole cell.
    private static Tween ToBoundary(Reel_Base reel, float velocity)
    {
        var rows = 1 - MathF.Abs(reel.Y % reel.itemHeight) / reel.itemHeight;
        return reel.Scroll(rows, rows / velocity);
    }
}
