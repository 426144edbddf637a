using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>The light and the coins around a big win, from a warm glow to a storm: each level adds to the one before.</summary>
public sealed class WinStorm : Node
{
    private static readonly Curve Twinkle = Curve.Lines((0, 0), (0.3f, 1), (1, 0));

    private readonly Sprite glow, flash;
    private readonly Emitter sparks;
    private readonly List<Emitter> coins = [];
    private readonly int level;
    private readonly Ramp? jewels;

    /// <param name="level">From 1 to 5.</param>
    /// <param name="ramp">The colour of its light.</param>
    /// <param name="jewels">Jewels of that colour fly in place of coins.</param>
    public WinStorm(int level, Ramp ramp, bool jewels = false)
    {
        this.level = level;
        this.jewels = jewels ? ramp : null;
        Deaf = true;
        glow = Add(Light("common/glow", new(1000 + 140 * level, 560 + 110 * level), ramp.Mid, 0.34f + 0.05f * level));
        // A fountain behind the amount; the higher levels also shoot from both lower corners, and let it rain.
        Coins(7 * level * level, new(0, -130), new(220, 20), (56, 124), (500, 760 + 50 * level));
        if (level >= 3)
        {
            Coins(12 * level, new(-600, -340), default, (50, 74), (780, 1080));
            Coins(12 * level, new(600, -340), default, (106, 130), (780, 1080));
        }
        if (level >= 4) Coins(20 * (level - 2), new(0, 370), new(1300, 20), (262, 278), (60, 220));
        if (level >= 2)
        {
            Add(new Emitter("slots/common/confetti-1")
            {
                Film = ["slots/common/confetti-1", "slots/common/confetti-2"],
                FilmSpeed = (2, 5),
                Rate = 16 * level,
                Area = new(1300, 10),
                Y = 350,
                Life = (2.6f, 3.6f),
                Speed = (90, 190),
                Direction = (240, 300),
                Gravity = new(0, -60),
                StartTurn = (0, 360),
                Spin = (-260, 260),
                StartScale = (0.5f, 1),
                AlphaOverLife = CoinCloud.LateFade,
                Colors = [ramp.Mid, ramp.Tint, Ramp.Gold.Mid, Ramp.Pink.Mid, Ramp.Sky.Mid],
            });
        }
        sparks = Add(new Emitter("slots/common/twinkle")
        {
            Rate = 14 + 10 * level,
            Area = new(800, 340),
            Life = (0.5f, 1.1f),
            Speed = (10, 60),
            StartScale = (0.3f, 0.8f + 0.08f * level),
            ScaleOverLife = Twinkle,
            Colors = [Color.White, ramp.Tint, Ramp.Gold.Tint],
            Additive = true,
        });
        // It spreads from the middle: an even light over the darkened stage is only a grey veil.
        flash = Add(Light("common/glow", new(1900, 1300), Ramp.Gold.Mid, 0));
    }

    /// <summary>The amount has landed: a flash and a last throw of coins.</summary>
    public void Land()
    {
        flash.CancelTweens();
        flash.Alpha = 0.5f + 0.08f * level;
        flash.FadeTo(0, 0.4).With(Ease.OutQuad);
        sparks.Burst(24 * level);
        foreach (var cloud in coins) cloud.Burst(4 + 5 * level);
    }

    /// <summary>No more coins come; those in the air fall.</summary>
    public void Calm()
    {
        foreach (var cloud in All<Emitter>()) cloud.Emitting = false;
    }

    protected override void OnShow() => glow.ScaleTo(1.12f, 0.9).With(Ease.InOutSine).PingPong();

    private static Sprite Light(string picture, Vector2 size, Color tint, float alpha) =>
        new(picture) { Size = size, Tint = tint, Alpha = alpha, Additive = true };

    private void Coins(int rate, Vector2 from, Vector2 area, (float, float) direction, (float, float) speed)
    {
        var cloud = Add(new CoinCloud { Rate = rate, Position = from, Area = area, Direction = direction, Speed = speed });
        cloud.StartScale = (0.4f, 1);
        if (jewels is { } ramp)
        {
            cloud.Film = ["slots/common/gem"];
            cloud.Colors = [ramp.Mid, ramp.Mid, ramp.Tint, Color.White];
        }
        coins.Add(cloud);
    }
}
