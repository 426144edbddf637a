using System.Numerics;

namespace Client.Ui.ZOLT;

public enum TweenType { Once, Loop, PingPong }

/// <summary>Changes one property of its parent, or of another target, along a curve. It hangs in the tree and ends with it.</summary>
public abstract class TweenBase : Node
{
    private Routine? playing;

    /// <summary>Maps 0..1 of the time to the factor given to <see cref="OnUpdate"/>.</summary>
    public Curve mAnimCurve { get; set; } = Curve.Smooth;

    public float mDelayTime { get; set; }

    public float mDuration { get; set; } = 1;

    /// <summary>Above 0, the duration is the distance times this.</summary>
    public float mSpeed { get; set; }

    /// <summary>Plays whenever it is shown.</summary>
    public bool mEnableStart { get; set; }

    /// <summary>Shows the start already during the delay.</summary>
    public bool mInitData { get; set; }

    public TweenType tweenType { get; set; }

    /// <summary>Runs at the end of a playback; one that goes there and back has none.</summary>
    public Action? m_OnCompleat { get; set; }

    /// <summary>What moves; the parent when nothing else is set.</summary>
    public Node? mTarget { get; set; }

    protected Node Target => mTarget ?? Parent ?? this;

    /// <summary>The way from start to end, for <see cref="mSpeed"/>.</summary>
    protected abstract float Distance { get; }

    /// <summary>Applies a factor: 0 is the start, 1 the end.</summary>
    public abstract void OnUpdate(float value);

    /// <summary>Applies a moment of the time, 0 to 1.</summary>
    protected virtual void Apply(float time, bool reverse) => OnUpdate(mAnimCurve.At(time));

    /// <summary>Goes there and back until it is stopped.</summary>
    protected virtual bool Returns(bool reverse) => tweenType == TweenType.PingPong;

    /// <summary>Begins anew; what it gives can be waited for.</summary>
    public Routine Play() => Start(false);

    public Routine ReversePlay() => Start(true);

    /// <summary>Ends the playback; the target stays as it is.</summary>
    public void Stop() => playing?.Stop();

    public void BeginAndStop()
    {
        OnUpdate(0);
        Stop();
    }

    /// <summary>Takes over the settings of another one, not its target or end action.</summary>
    public virtual void Copy(TweenBase other)
    {
        mAnimCurve = other.mAnimCurve;
        mDelayTime = other.mDelayTime;
        mDuration = other.mDuration;
        mSpeed = other.mSpeed;
        mEnableStart = other.mEnableStart;
        tweenType = other.tweenType;
    }

    protected override void OnShow()
    {
        if (mEnableStart) Play();
    }

    private Routine Start(bool reverse)
    {
        playing?.Stop();
        if (mSpeed > 0) mDuration = Distance * mSpeed;
        return playing = Run(Steps(reverse));
    }

    private IEnumerator<Wait> Steps(bool reverse)
    {
        float begin = reverse ? 1 : 0, end = 1 - begin;
        if (mDelayTime > 0)
        {
            if (mInitData) Apply(begin, reverse);
            yield return Wait.Seconds(mDelayTime);
        }
        var pingPong = Returns(reverse);
        for (float time = 0; mDuration > 0;)
        {
            time += App.Clock.Delta;
            var pass = time / mDuration;
            if (pingPong) Apply(1 - MathF.Abs(pass % 2 - 1), false);
            else if (tweenType == TweenType.Loop) Apply(reverse ? 1 - pass % 1 : pass % 1, reverse);
            else if (pass < 1) Apply(reverse ? 1 - pass : pass, reverse);
            else break;
            yield return Wait.Frame;
        }
        Apply(end, reverse);
        if (!pingPong) m_OnCompleat?.Invoke();
    }
}

/// <summary>Moves between two places, counted from the parent or on the plane.</summary>
public class TweenMove : TweenBase
{
    public Vector2 mStartPos { get; set; }

    public Vector2 mEndPos { get; set; } = Vector2.UnitX;

    /// <summary>The places are on the plane.</summary>
    public bool World { get; set; }

    protected override float Distance => Vector2.Distance(mStartPos, mEndPos);

    public void FormPos() => mStartPos = World ? Target.WorldPosition : Target.Position;

    public void ToPos() => mEndPos = World ? Target.WorldPosition : Target.Position;

    public override void OnUpdate(float value)
    {
        var place = mStartPos + (mEndPos - mStartPos) * value;
        if (World) Target.WorldPosition = place;
        else Target.Position = place;
    }

    public override void Copy(TweenBase other)
    {
        base.Copy(other);
        if (other is TweenMove move)
        {
            mStartPos = move.mStartPos;
            mEndPos = move.mEndPos;
            World = move.World;
        }
    }
}

/// <summary>Turns between two angles in degrees.</summary>
public sealed class TweenRot : TweenBase
{
    public float mStartRot { get; set; }

    public float mEndRot { get; set; } = 1;

    protected override float Distance => MathF.Abs(mEndRot - mStartRot);

    public override void OnUpdate(float value) => Target.Rotation = mStartRot + (mEndRot - mStartRot) * value;
}

/// <summary>Scales between two sizes.</summary>
public class TweenScale : TweenBase
{
    public Vector2 mStartScale { get; set; }

    public Vector2 mEndScale { get; set; } = Vector2.One;

    protected override float Distance => Vector2.Distance(mStartScale, mEndScale);

    public void ResetToBeginning() => Target.Scale = mStartScale;

    public override void OnUpdate(float value) => OnUpdate_Bounce(value, value);

    protected virtual void OnUpdate_Bounce(float x, float y) =>
        Target.Scale = mStartScale + (mEndScale - mStartScale) * new Vector2(x, y);

    public override void Copy(TweenBase other)
    {
        base.Copy(other);
        if (other is TweenScale scale)
        {
            mStartScale = scale.mStartScale;
            mEndScale = scale.mEndScale;
        }
    }
}

/// <summary>Scales width and height along two curves of their own: the squash of a landing.</summary>
public class TweenScale_Bounce : TweenScale
{
    public Curve mAnimCurveY { get; set; } = Curve.Smooth;

    // A landing has no way back.
    protected override bool Returns(bool reverse) => reverse && base.Returns(reverse);

    protected override void Apply(float time, bool reverse)
    {
        if (reverse) base.Apply(time, true);
        else OnUpdate_Bounce(mAnimCurve.At(time), mAnimCurveY.At(time));
    }
}

/// <summary>Changes nothing: a timed end action.</summary>
public sealed class TweenValue : TweenBase
{
    public float mFrom { get; set; }

    public float mTo { get; set; }

    protected override float Distance => mTo - mFrom;

    public override void OnUpdate(float value) { }
}

/// <summary>Mixes between two colours.</summary>
public sealed class TweenColor : TweenBase
{
    public Color mStartColor { get; set; } = Color.White;

    public Color mEndColor { get; set; } = Color.White;

    protected override float Distance => 1;

    public override void OnUpdate(float value) => Target.Tint = Color.Mix(mStartColor, mEndColor, value);
}
