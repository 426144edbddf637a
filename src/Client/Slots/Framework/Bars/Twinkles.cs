using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>Stars that spring out when something arrives or changes: <see cref="Emitter.Burst"/>.</summary>
public sealed class Twinkles : Emitter
{
    /// <param name="area">Where they begin.</param>
    public Twinkles(Vector2 area)
        : base("slots/common/twinkle")
    {
        Area = area;
        Life = (0.3f, 0.8f);
        Speed = (50, 240);
        StartScale = (0.3f, 0.9f);
        ScaleOverLife = Curve.Lines((0, 0), (0.25f, 1), (1, 0));
        Colors = [Color.White, Ramp.Gold.Tint, Ramp.Gold.Mid];
        Additive = true;
    }
}
