using System.Numerics;

namespace Engine;

public partial class Node
{
    private List<Tween>? tweens;

    /// <summary>Calls an action with the eased share of the way, 0 to 1, every frame for some seconds.</summary>
    public Tween Animate(double seconds, Action<float> apply) => Start(seconds, null, apply);

    /// <summary>Moves a value from one number to another.</summary>
    public Tween Animate(float from, float to, double seconds, Action<float> apply) =>
        Start(seconds, null, share => apply(from + (to - from) * share));

    public Tween MoveTo(Vector2 to, double seconds)
    {
        Vector2 from = default;
        return Start(seconds, () => from = Position, share => Position = from + (to - from) * share);
    }

    public Tween MoveXTo(float to, double seconds)
    {
        float from = 0;
        return Start(seconds, () => from = X, share => X = from + (to - from) * share);
    }

    public Tween MoveYTo(float to, double seconds)
    {
        float from = 0;
        return Start(seconds, () => from = Y, share => Y = from + (to - from) * share);
    }

    /// <summary>Moves to a point of the plane, whatever the parents do meanwhile.</summary>
    public Tween MoveWorldTo(Vector2 to, double seconds)
    {
        Vector2 from = default;
        return Start(seconds, () => from = WorldPosition, share => WorldPosition = from + (to - from) * share);
    }

    /// <summary>Moves along a path of the plane at even speed.</summary>
    public Tween MoveAlong(MotionPath path, double seconds) => Start(seconds, null, share => WorldPosition = path.At(share));

    public Tween ScaleTo(Vector2 to, double seconds)
    {
        Vector2 from = default;
        return Start(seconds, () => from = Scale, share => Scale = from + (to - from) * share);
    }

    public Tween ScaleTo(float to, double seconds) => ScaleTo(new Vector2(to), seconds);

    /// <summary>Turns to an angle in degrees, the way the numbers go.</summary>
    public Tween TurnTo(float to, double seconds)
    {
        float from = 0;
        return Start(seconds, () => from = Rotation, share => Rotation = from + (to - from) * share);
    }

    public Tween FadeTo(float to, double seconds)
    {
        float from = 0;
        return Start(seconds, () => from = Alpha, share => Alpha = from + (to - from) * share);
    }

    public Tween TintTo(Color to, double seconds)
    {
        var from = Color.White;
        return Start(seconds, () => from = Tint, share => Tint = Color.Mix(from, to, share));
    }

    /// <summary>Ends all tweens of this node; with <paramref name="finish"/> they jump to their end and run their end actions.</summary>
    public void CancelTweens(bool finish = false)
    {
        if (tweens == null) return;
        using var running = new Snapshot<Tween>(tweens);
        foreach (var tween in running) tween.Cancel(finish);
    }

    internal void Forget(Tween tween) => tweens?.Remove(tween);

    private Tween Start(double seconds, Action? prepare, Action<float> apply)
    {
        App.Tweens.Begun++;
        return Attend(new Tween(this, seconds, prepare, apply));
    }

    internal Tween Attend(Tween tween)
    {
        if (Destroyed)
        {
            tween.Cancel();
            return tween;
        }
        (tweens ??= []).Add(tween);
        App.Tweens.Add(tween);
        return tween;
    }
}
