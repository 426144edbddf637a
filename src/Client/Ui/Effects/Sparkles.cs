using System.Numerics;

namespace Client.Ui;

/// <summary>The golden lights of the card tables.</summary>
public static class Sparkles
{
    /// <summary>Twinkles over an area for as long as it is shown.</summary>
    public static Emitter Glitter(Vector2 area, float rate) => new("common/sparkle")
    {
        Rate = rate, Area = area, Life = (0.6f, 1.2f), Speed = (10, 40), StartScale = (0.12f, 0.32f),
        AlphaOverLife = Curve.Lines((0, 0), (0.25f, 1), (1, 0)), Colors = [Ramp.Gold.Tint, Ramp.Gold.Mid], Additive = true,
    };

    /// <summary>Flies apart each time it is shown.</summary>
    /// <param name="reach">About how far the fastest get.</param>
    public static Emitter Burst(int count, float reach) => new("common/sparkle")
    {
        BurstWhenShown = count, Life = (0.5f, 1.1f), Speed = (0.5f * reach, 2 * reach), Drag = 1.6f, StartScale = (0.15f, 0.42f),
        AlphaOverLife = Curve.Lines((0, 1), (0.6f, 1), (1, 0)), Colors = [Ramp.Gold.Tint, Ramp.Gold.Mid], Additive = true,
    };
}
