using System.Numerics;

namespace Client.Slots.Prosper88;

/// <summary>A curved flight that is a little different every time. What flies fades in, and looks along its way.</summary>
public sealed class DirPath_Prosper88 : DirPathBase
{
    private const double FadeTime = 0.3;

    /// <summary>How far the inner points of the way stray, in machine units.</summary>
    public float Delta { get; init; } = 0.1f;

    /// <summary>The way is mirrored about its start.</summary>
    public bool isRotate { get; set; }

    protected override Tween Move(Node target)
    {
        if (Vec.Length <= 3) return base.Move(target);
        var offset = new Vector2(App.Random.Next(2) * 2 - 1, App.Random.NextSingle() * 2 - 1) * Delta * Unit;
        var path = MotionPath.Spline(
            [.. Vec.Select((point, index) => Mirrored(point) + (index >= 2 && index < Vec.Length - 2 ? offset : default))]);
        target.WorldPosition = StartPos;
        target.Alpha = 0;
        target.FadeTo(1, FadeTime);
        return target.Animate(PlayTime, share =>
        {
            var step = path.At(share) - target.WorldPosition;
            if (step != default) target.Rotation = float.RadiansToDegrees(MathF.Atan2(step.Y, step.X));
            target.WorldPosition += step;
        });
    }

    private Vector2 Mirrored(Vector2 point) => isRotate ? point with { X = 2 * StartPos.X - point.X } : point;
}
