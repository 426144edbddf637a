/*
 * An emitter preset for tumbling paper: the constructor sets colours, fading and motion, and
 * Shower adds the place, rate and speed of a fall from above the stage.
 */
using Client.Ui;

namespace Client.Slots.DodiraDeVozevez;

/// <summary>Scraps of coloured paper that tumble down.</summary>
public sealed class Confetti : Emitter
{
    /// <summary>
    /// Opaque for the first 70% of its life: a scrap that lives 3 s starts to fade at 2.1 s.
    /// </summary>
    private static readonly Curve Fading = Curve.Lines((0, 1), (0.7f, 1), (1, 0));
    /// <summary>
    /// Shared by all instances: recolour one by giving its Colors another array.
    /// </summary>
    private static readonly Color[] Paper = [Ramp.Pink.Mid, Ramp.Gold.Mid, Ramp.Jade.Mid, Ramp.Sky.Mid, Ramp.Orange.Mid, Color.White];

    public Confetti()
        : base("slots/DodiraDeVozevez/confetti")
    {
        Colors = Paper;
        AlphaOverLife = Fading;
        Gravity = new(0, -260);
        Drag = 0.9f;
        StartTurn = (0, 360);
        Spin = (-500, 500);
    }

    /// <summary>A shower over the whole stage.</summary>
    public static Confetti Shower() => new()
    {
        Y = Stage.Height / 2 + 20, Area = new(Stage.MaxWidth, 20), Rate = 50, Direction = (240, 300), Speed = (80, 260),
        Life = (2.5f, 3.5f),
        StartScale = (0.8f, 1.5f),
    };
}
