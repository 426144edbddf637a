using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>Turning rays and glitter behind something that was won. It opens anew each time it is shown.</summary>
public sealed class Radiance : Node
{
    private const float DegreesPerSecond = 14;

    private readonly Sprite rays;

    /// <param name="size">How far the rays reach from side to side.</param>
    /// <param name="more">What else belongs to it.</param>
    public Radiance(string name, Color light, float size, params Node[] more)
    {
        Name = name;
        Active = false;
        Deaf = true;
        Add(new Sprite("common/glow") { Size = new(size * 0.8f), Additive = true, Tint = light, Alpha = 0.5f });
        rays = Add(new Sprite("common/rays") { Size = new(size), Additive = true, Tint = light, Alpha = 0.42f });
        Children.Add([Sparkles.Glitter(new(size * 0.8f, size * 0.6f), size / 40), .. more]);
    }

    /// <summary>Pieces that spring up once and fall.</summary>
    public static Emitter Fountain(string picture, int count) => new(picture)
    {
        BurstWhenShown = count, Life = (1.2f, 2), Speed = (380, 860), Direction = (15, 165), Gravity = new(0, -900), Drag = 0.3f,
        Area = new(200, 40), StartScale = (0.45f, 0.9f), StartTurn = (-40, 40), Spin = (-260, 260),
        AlphaOverLife = Curve.Lines((0, 1), (0.8f, 1), (1, 0)),
    };

    /// <summary>Pieces that keep falling over the whole screen.</summary>
    public static Emitter Rain(string picture, float rate) => new(picture)
    {
        Rate = rate, Y = 380, Area = new(Stage.MaxWidth, 20), Life = (2.2f, 2.2f), Speed = (160, 320), Direction = (260, 280),
        Gravity = new(0, -220), StartScale = (0.4f, 0.9f), StartTurn = (0, 360), Spin = (-160, 160),
    };

    protected override void OnShow()
    {
        rays.CancelTweens();
        rays.Scale = new(0.3f);
        rays.ScaleTo(1, 0.5).With(Ease.OutCubic);
    }

    protected override void OnFrame() => rays.Rotation -= DegreesPerSecond * App.Clock.Delta;
}
