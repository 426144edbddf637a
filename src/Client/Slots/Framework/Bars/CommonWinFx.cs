using Client.Ui;

namespace Client.Slots;

/// <summary>The light around the amount of a small win; each level is richer than the one before.</summary>
public sealed class CommonWinFx : Node
{
    /// <summary>The number of levels.</summary>
    public const int Levels = 5;

    private const double LeaveTime = 0.25;

    private readonly Sprite glow;

    /// <param name="level">From 0.</param>
    /// <param name="width">The width of the box behind the amount.</param>
    public CommonWinFx(int level, float width)
    {
        Name = $"Fx_Win_{level}";
        Active = false;
        Deaf = true;
        glow = Add(new Sprite("common/glow")
        {
            Size = new(width * (0.7f + 0.1f * level), 90 + 22 * level), Tint = level < 2 ? Ramp.Jade.Mid : Ramp.Gold.Mid, Additive = true,
        });
        Add(new Emitter("common/sparkle")
        {
            Rate = 10 + 14 * level,
            BurstWhenShown = 8 + 6 * level,
            Area = new(width * 0.8f, 40),
            Life = (0.4f, 0.9f),
            Speed = (10, 60),
            StartScale = (0.2f, 0.45f + 0.08f * level),
            ScaleOverLife = Curve.Lines((0, 0), (0.3f, 1), (1, 0)),
            Colors = [Color.White, Ramp.Jade.Tint, Ramp.Gold.Tint],
            Additive = true,
        });
        if (level == 0) return;
        Add(new CoinCloud
        {
            Rate = 7 * level,
            BurstWhenShown = 4 * level,
            Area = new(width * 0.7f, 10),
            Y = 20,
            Life = (0.8f, 1.2f),
            Speed = (160 + 40 * level, 300 + 50 * level),
            Direction = (65, 115),
            Gravity = new(0, -760),
            StartScale = (0.24f, 0.4f),
        });
    }

    /// <summary>Lights up afresh, or fades away: coins that are still in the air must not vanish at a stroke.</summary>
    public void Show(bool isVisible)
    {
        CancelTweens();
        if (isVisible)
        {
            Active = false;
            Alpha = 1;
            Active = true;
        }
        else if (Active)
        {
            FadeTo(0, LeaveTime).Then(() => Active = false);
        }
    }

    protected override void OnShow()
    {
        glow.Alpha = 0.35f;
        glow.FadeTo(0.7f, 0.35).With(Ease.InOutSine).PingPong();
    }

    protected override void OnHide() => glow.CancelTweens();
}
