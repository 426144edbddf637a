using System.Numerics;
using Client.Ui;

namespace Client.Slots.PrairieWolf;

/// <summary>A shooting star that flies along a bow: from a new coin to the counter that it refills.</summary>
public sealed class LineEffect : Node
{
    public const float UsualSpeed = 1500;

    private const float Bend = 0.2f, FinishTime = 0.4f;

    private readonly Sprite tail = new("slots/common/spark")
    {
        Size = new(190, 40), Pivot = new(1, 0.5f), Tint = Ramp.Sky.Mid, Additive = true,
    };

    public LineEffect()
    {
        Order = SlotMachine.BarOrder + 10;
        Children.Add([tail, new Sprite("common/glow") { Size = new(70, 70), Tint = Ramp.Sky.Tint, Additive = true }]);
    }

    /// <summary>Flies between two places of the plane; it is gone soon after it has arrived.</summary>
    public void PlayEffect(Vector2 startPos, Vector2 endPos, float speed)
    {
        var distance = Vector2.Distance(startPos, endPos);
        var bow = (startPos + endPos) / 2 + new Vector2(Side(), Side()) * Bend * distance;
        var path = MotionPath.Bezier(startPos, bow, bow, endPos);
        WorldPosition = startPos;
        tail.Alpha = 0;
        Animate(distance / speed, Fly).With(Ease.OutQuad).Then(() => FadeTo(0, FinishTime).Then(Destroy));

        int Side() => App.Random.Next(2) * 2 - 1;

        void Fly(float t)
        {
            var place = path.At(t);
            var step = place - WorldPosition;
            WorldPosition = place;
            tail.Alpha = MathF.Sin(t * MathF.PI);
            tail.Rotation = float.RadiansToDegrees(MathF.Atan2(step.Y, step.X));
        }
    }
}
