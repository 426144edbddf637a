namespace Client.Slots;

/// <summary>
/// The motions of a reel: a lift, turning until the answer is there, turning
/// for its own time, longer when a feature is near, the landing and its bounce.
/// </summary>
public class ReelSpinBehaviors(SlotMachine machine)
{
    /// <summary>Seconds of one motion while the reel turns without an end in sight.</summary>
    private const float LongTurn = 15;

    protected SlotMachine Machine => machine;

    /// <summary>The tuning of the present kind of play.</summary>
    protected SlotClientData Tuning => machine.ClientData.Get();

    /// <summary>A press ended the last slow-down that ran.</summary>
    protected bool SlowDownWasCutShort { get; private set; }

    /// <summary>The easing with which a bounce comes back: the second of those named, else the curve through the keys.</summary>
    public static Func<float, float> WayBack(string[] eases, float[][] keys) => eases is [_, var second, ..]
        ? Easing(second)
        : new Curve([.. keys.Select(key => new Curve.Key(key[0], key[1], key.ElementAtOrDefault(2), key.ElementAtOrDefault(3)))]).At;

    /// <summary>The reel gathers itself before it runs.</summary>
    public virtual State GetPreUpDownReelState(Reel_Base reel)
    {
        return new State(Lift, atEnd: () => Rest(reel));

        IEnumerator<Wait> Lift()
        {
            yield return Wait.For(reel.MoveYTo(Tuning.reelPreUpDownOffset, Tuning.reelPreUpDownDuration)
                .With(Easing(Tuning.upDownTweenType)));
        }
    }

    /// <summary>The reel turns until the answer ends it. With a near server that is before it began: it must turn all the same.</summary>
    public virtual State GetNetworkDummySpinReelState(Reel_Base reel)
    {
        var started = false;
        return new State(Turn, skippable: true, atEnd: () =>
        {
            if (!started) reel.StartMoving();
            reel.CancelTweens();
            machine.SpinState.SetCurrentState(SpinState.SKIPABLE);
        });

        IEnumerator<Wait> Turn()
        {
            started = true;
            reel.StartMoving();
            while (!machine.Manager.SpinUnable)
            {
                yield return Wait.For(reel.Scroll(Velocity(reel) * LongTurn, LongTurn));
                reel.ResetReelPosition();
            }
            yield return Wait.Until(() => false);
        }
    }

    /// <summary>The reel turns for its own time, so that the reels stop in turn.</summary>
    public virtual State GetDummySpinReelState(Reel_Base reel)
    {
        return new State(Turn, skippable: true, atEnd: () => reel.CancelTweens());

        IEnumerator<Wait> Turn()
        {
            reel.isResult = false;
            reel.isMoveReel = true;
            float velocity = Velocity(reel), time = SpinTime(reel);
            yield return Wait.For(ToGrid(reel, velocity));
            yield return Wait.For(reel.Scroll(velocity * time, time));
        }
    }

    /// <summary>A reel on which a feature hangs turns longer.</summary>
    public virtual State GetScatterWinState(Reel_Base reel) =>
        SlowDown(reel, EffectVelocity(reel), () => machine.ClientData.IsEffectReel(reel.reel_index) ? EffectTime(reel) : 0);

    /// <summary>The result comes into the window.</summary>
    public virtual State GetResultSpinReelState(Reel_Base reel)
    {
        return new State(Land, atEnd: () => reel.CancelTweens());

        IEnumerator<Wait> Land()
        {
            var velocity = machine.ClientData.IsEffectReel(reel.reel_index) ? EffectLandingVelocity(reel) : Velocity(reel);
            yield return Wait.For(ToGrid(reel, velocity));
            reel.CreateResultSymbol();
            var rows = reel.RowsAboveRest;
            yield return Wait.For(reel.Scroll(rows, rows / velocity));
            reel.RemoveReelStopSymbol();
        }
    }

    /// <summary>The reel swings below its place and comes back.</summary>
    public virtual State GetLastDownUpReelState(Reel_Base reel)
    {
        return new State(Swing, atEnd: () => Rest(reel));

        IEnumerator<Wait> Swing()
        {
            reel.isResult = false;
            reel.isMoveReel = false;
            var rest = reel.Y;
            var (depth, times) = Weight(reel);
            yield return Wait.For(reel.MoveYTo(rest - depth, times[0]).With(Easing(Tuning.lastTweenType.FirstOrDefault("linear"))));
            yield return Wait.For(reel.MoveYTo(rest, times[1]).With(WayBack(Tuning.lastTweenType, Tuning.lastAniCurve)));
        }
    }

    /// <summary>The reel turns on for the time that is asked for at its turn, if any. Only once it runs does a press end it.</summary>
    protected State SlowDown(Reel_Base reel, float velocity, Func<float> time)
    {
        State? state = null;
        return state = new State(Turn, atEnd: () => reel.CancelTweens());

        IEnumerator<Wait> Turn()
        {
            if (time() is not (> 0 and var seconds)) yield break;
            state!.flagSkipActive = SlowDownWasCutShort = true;
            yield return Wait.For(reel.Scroll(velocity * seconds, seconds));
            SlowDownWasCutShort = false;
        }
    }

    /// <summary>How fast a reel turns, in symbols a second.</summary>
    protected virtual float Velocity(Reel_Base reel) => Tuning.reelVelocity[reel.reel_index];

    /// <summary>The same while a feature is near.</summary>
    protected virtual float EffectVelocity(Reel_Base reel) => Tuning.reelEffectVelocity;

    /// <summary>How fast the result of such a reel comes into the window.</summary>
    protected virtual float EffectLandingVelocity(Reel_Base reel) => EffectVelocity(reel);

    /// <summary>How long a reel turns once the result is known.</summary>
    protected virtual float SpinTime(Reel_Base reel) => machine.ClientData.GetReelDuration(reel.reel_index);

    /// <summary>How much longer it turns because a feature is near.</summary>
    protected virtual float EffectTime(Reel_Base reel) =>
        Tuning.reelEffectDuration + Tuning.reelEffectDelayTime * (reel.reel_index - machine.Result.ReelEffectStartIndex);

    /// <summary>How far it swings below its place, and the times of both ways.</summary>
    protected virtual (float Depth, float[] Times) Weight(Reel_Base reel) => (Tuning.reelLastUpOffset, Tuning.reelLastUpDuration);

    protected static Tween ToGrid(Reel_Base reel, float velocity)
    {
        var rows = reel.RowsToGrid();
        return reel.Scroll(rows, rows / velocity).Then(reel.ResetReelPosition);
    }

    protected static Func<float, float> Easing(string name) => Clips.Easing(name);

    private static void Rest(Reel_Base reel)
    {
        reel.CancelTweens();
        reel.ResetReelPosition();
    }
}
