/*
 * Shows emitters to be judged by eye. The constructor puts petals, discs and coins in the view,
 * the first two with a rate of their own. The coin emitter is also kept in a field, so that the
 * rows can ask it for a burst or for a flow that stops after two seconds.
 */
namespace Client.DevScenes.Engine;

/// <summary>Clouds of small pictures.</summary>
public sealed class TestParticles : DevScene
{
    /// <summary>
    /// Opacity over a particle's share of life: up to full at 15%, held until 70%, then down to
    /// nothing. A petal that lives 6 s fades in for 0.9 s and out over its last 1.8 s.
    /// </summary>
    private static readonly Curve InAndOut = Curve.Lines((0, 0), (0.15f, 1), (0.7f, 1), (1, 0));

    private readonly Emitter coins = new("icon/coin")
    {
        Life = (1.2f, 2), Speed = (380, 620), Direction = (60, 120), Gravity = new(0, -900), StartScale = (0.4f, 0.7f),
        StartTurn = (0, 360), Spin = (-300, 300), Y = -200,
    };

    public TestParticles()
    {
        View.Add(new Emitter("common/petal")
        {
            Rate = 5, Life = (6, 9), Speed = (20, 45), Direction = (250, 300), Area = new(900, 20), Y = 330, Spin = (-60, 60),
            StartTurn = (0, 360), AlphaOverLife = InAndOut,
        });
        View.Add(new Emitter("common/disc")
        {
            Rate = 12, Life = (3, 5), Speed = (4, 16), Area = new(900, 500), StartScale = (0.02f, 0.05f), Additive = true,
            AlphaOverLife = InAndOut, Colors = [Color.Hex("#FFC93A"), Color.Hex("#B6FFDD")],
        });
        View.Add(coins);
    }

    /// <summary>
    /// The coin rows drive the one emitter in the view, while each click on the sparks adds an
    /// emitter of its own.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_burst", "Burst of coins", () => coins.Burst(40)),
        new("btn_flow", "Fountain for 2 s", () => { coins.Rate = 60; coins.StopAfter(2); }),
        new("btn_sparks", "Sparks", () => View.Add(new Emitter("common/sparkle")
        {
            BurstWhenShown = 60, Life = (0.5f, 1.1f), Speed = (100, 420), Drag = 0.9f, StartScale = (0.3f, 1), Additive = true,
            ScaleOverLife = Curve.Lines((0, 1), (1, 0)),
        })),
    ];
}
