/*
 * Builds its glow, lights and particle bursts once and stays inactive until activated. Each
 * showing then restarts Whirl, which sets glow and lights purely from the share of time elapsed.
 */
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>A whirl of light and petals that climbs a girl as she changes. It plays each time it is shown.</summary>
public sealed class ClothEffect : Node
{
    private const double Seconds = 0.9;
    private const float Turns = 2.5f, Reach = 170, Low = -280, High = 240;
    private const int Lights = 26;

    private readonly Sprite glow = new("common/glow") { Size = new(620, 820), Additive = true, Tint = Ramp.Pink.Tint };
    private readonly List<Sprite> whirl = [];

    public ClothEffect(string name)
    {
        Name = name;
        Active = false;
        Add(glow);
        for (var i = 0; i < Lights; i++)
            whirl.Add(Add(new Sprite(i % 2 == 0 ? "common/sparkle" : "common/blossom") { Size = new(44), Additive = i % 2 == 0 }));
        Add(Sparkles.Burst(40, 320));
        Add(new Emitter("common/petal")
        {
            BurstWhenShown = 46, Area = new(180, 420), Life = (0.9f, 1.7f), Speed = (120, 340), Drag = 0.85f, Gravity = new(0, -110),
            StartScale = (0.6f, 1.2f), StartTurn = (0, 360), Spin = (-240, 240), AlphaOverLife = Curve.Lines((0, 1), (0.7f, 1), (1, 0)),
        });
    }

    protected override void OnShow()
    {
        // Ends a run still in progress; Whirl(0) then puts the lights back at the bottom,
        // invisible, before the new one starts.
        CancelTweens();
        Whirl(0);
        Animate(Seconds, Whirl);
    }

    // Each light runs the same spiral, a little behind the one before.
    private void Whirl(float share)
    {
        glow.Alpha = 0.8f * (1 - share);
        for (var i = 0; i < Lights; i++)
        {
            // The first light reaches the top at share 0.625; the last, held back by 0.6 * 25 / 26
            // = 0.577, sets off at about 0.36 and arrives at 0.99, just before the end.
            var way = Math.Clamp(1.6f * share - 0.6f * i / Lights, 0, 1);
            var (sin, cos) = MathF.SinCos(way * Turns * MathF.Tau);
            whirl[i].Position = new(Reach * sin, Low + (High - Low) * way - 24 * cos);
            // Zero at both ends of the climb; the cosine dims a light to 0.3 on the far side of
            // each turn.
            whirl[i].Alpha = Math.Min(1, 8 * way * (1 - way)) * (0.65f + 0.35f * cos);
        }
    }
}
