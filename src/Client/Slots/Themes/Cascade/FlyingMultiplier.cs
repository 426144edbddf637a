using System.Numerics;
using Client.Ui;

namespace Client.Slots.Cascade;

/// <summary>A multiplier's value on its way from its cell to what collects it, or from the total into the round's box.</summary>
public sealed class FlyingMultiplier : Node
{
    private const int DEPTH = 700, TrailLength = 14;
    private const float Bend = 0.08f, TrailStep = 0.022f;

    private readonly MultiplierText text = new(38);
    private readonly Node head = new("text");
    private readonly Node effect_start = new("trail");

    public FlyingMultiplier(CascadeSlot slot)
    {
        Name = slot.Entry.Theme + "_Multiplier";
        Order = DEPTH;
        Active = false;
        head.Children.Add([Light(150, 0.9f), text]);
        for (var index = 0; slot.Profile.fly_trail && index < TrailLength; index++)
            effect_start.Add(Light(96 - 5 * index, 0.8f - 0.05f * index));
        Children.Add([effect_start, head]);
    }

    /// <summary>Flies on a curve that bends to one side or the other; ends on arrival.</summary>
    /// <param name="value">What it shows.</param>
    /// <param name="from">Its start on the plane.</param>
    /// <param name="to">Its end.</param>
    /// <param name="speed">In the units of machines a second.</param>
    /// <param name="endScale">How small it arrives.</param>
    /// <param name="rises">The curve also bends upwards.</param>
    public Tween PlayWildMultiEffect(string value, Vector2 from, Vector2 to, float speed, float endScale, bool rises = true)
    {
        float distance = Vector2.Distance(from, to), time = distance / DirBase.Unit / speed;
        var control = (from + to) / 2 + new Vector2(App.Random.Next(2) == 0 ? 1 : -1, rises ? 1 : 0) * distance * Bend;
        var path = MotionPath.Bezier(from, control, control, to);
        text.Text = value;
        head.Scale = Vector2.One;
        Active = true;
        Place(0);
        head.ScaleTo(1.5f, time / 2).Then(() => head.ScaleTo(endScale, time / 3));
        return Animate(time, Place).With(Ease.InOutQuad).Then(() =>
        {
            head.CancelTweens();
            Active = false;
        });

        void Place(float share)
        {
            head.WorldPosition = path.At(share);
            for (var index = 0; index < effect_start.Children.Count; index++)
                effect_start.Children[index].WorldPosition = path.At(Math.Max(0, share - (index + 1) * TrailStep));
        }
    }

    private static Sprite Light(float size, float alpha) =>
        new("common/glow") { Size = new(size), Alpha = alpha, Tint = Ramp.Orange.Mid, Additive = true };
}
