using System.Numerics;

namespace Client.Slots;

/// <summary>The light and the coins of a big win, from a warm glow to a storm: each level adds to the one before.</summary>
public sealed class WinStorm : Node
{
    private static readonly Curve Twinkle = Curve.Lines((0, 0), (0.3f, 1), (1, 0)), LateFade = Curve.Lines((0, 1), (0.85f, 1), (1, 0));

    private readonly Sprite glow, flash;
    private readonly Sprite[] rays;
    private readonly Emitter sparks;
    private readonly List<Emitter> coins = [];
    private readonly int level;

    /// <param name="level">From 1 to 5.</param>
    /// <param name="ramp">The colour of its light.</param>
    public WinStorm(int level, Ramp ramp)
    {
        (this.level, Deaf) = (level, true);
        glow = Add(Light("common/glow", new(1000 + 140 * level, 560 + 110 * level), ramp.Mid, 0.5f));
        rays = [.. Enumerable.Range(0, Math.Min(level, 3)).Select(i => Add(Light("common/rays", new(900 + 260 * i), i == 1 ? Ramp.Gold.Mid : ramp.Mid, 0.1f + 0.06f * level)))];
        // A fountain from below the amount; the higher levels also let it rain, and shoot from both lower corners.
        Coins(7 * level * level, new(0, -150), new(200, 20), (58, 122), (520, 780 + 50 * level));
        if (level >= 3)
        {
            Coins(12 * level, new(-560, -330), default, (52, 74), (760, 1060));
            Coins(12 * level, new(560, -330), default, (106, 128), (760, 1060));
        }
        if (level >= 4) Coins(22 * (level - 2), new(0, 370), new(1300, 20), (262, 278), (60, 220));
        if (level >= 2)
        {
            Add(new Emitter("common/petal")
            {
                Rate = 16 * level, Area = new(1300, 10), Y = 350, Life = (2.6f, 3.6f), Speed = (90, 190), Direction = (240, 300), Gravity = new(0, -60), StartTurn = (0, 360), Spin = (-260, 260),
                StartScale = (0.6f, 1.5f), AlphaOverLife = LateFade, Colors = [ramp.Mid, ramp.Tint, Ramp.Gold.Mid, Ramp.Gold.Tint],
            });
        }
        sparks = Add(new Emitter("common/sparkle")
        {
            Rate = 16 + 12 * level, Area = new(760, 280), Life = (0.5f, 1.1f), Speed = (10, 60), StartScale = (0.3f, 0.9f + 0.1f * level), ScaleOverLife = Twinkle, Colors = [Color.White, ramp.Tint, Ramp.Gold.Tint], Additive = true,
        });
        flash = Add(Light(Pictures.White, new Vector2(Stage.MaxWidth, Stage.Height) + new Vector2(100), Ramp.Gold.Tint, 0));
    }

    /// <summary>The amount has landed: a flash and a last throw of coins.</summary>
    public void Land()
    {
        flash.CancelTweens();
        flash.Alpha = 0.25f + 0.07f * level;
        flash.FadeTo(0, 0.4).With(Ease.OutQuad);
        sparks.Burst(24 * level);
        foreach (var emitter in coins) emitter.Burst(4 + 5 * level);
    }

    /// <summary>No more coins come; those in the air fall.</summary>
    public void Calm()
    {
        foreach (var emitter in All<Emitter>()) emitter.Emitting = false;
    }

    protected override void OnShow()
    {
        for (int i = 0; i < rays.Length; i++) rays[i].TurnTo(i % 2 == 0 ? 360 : -360, 26 + 8 * i).Repeat();
        glow.ScaleTo(1.12f, 0.9).With(Ease.InOutSine).PingPong();
    }

    private static Sprite Light(string picture, Vector2 size, Color tint, float alpha) => new(picture) { Size = size, Tint = tint, Alpha = alpha, Additive = true };

    private void Coins(int rate, Vector2 from, Vector2 area, (float, float) direction, (float, float) speed) => coins.Add(Add(new Emitter("icon/coin")
    {
        Rate = rate, Position = from, Area = area, Direction = direction, Speed = speed, Life = (1.5f, 2.1f), Gravity = new(0, -900), StartScale = (0.4f, 1), StartTurn = (0, 360), Spin = (-300, 300), AlphaOverLife = LateFade,
    }));
}
