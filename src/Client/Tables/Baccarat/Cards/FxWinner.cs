using System.Numerics;

namespace Client.Tables;

/// <summary>The ribbon that names the winner: it unrolls in a burst of sparks.</summary>
public sealed class FxWinner : Node
{
    private readonly Sprite ribbon;

    public FxWinner(string name, string ramp, string text)
    {
        (Name, Active, Order) = (name, false, 4);
        var colour = Ramp.All[ramp];
        Add(new Sprite("common/glow") { Size = new(420, 190), Tint = colour.Mid, Additive = true, Alpha = 0.8f, Order = -5 });
        ribbon = Add(new Sprite("baccarat/ribbon-" + ramp));
        ribbon.Add(new Label(text) { FontSize = 26, Weight = Weight.Black, Outline = colour.Ink, Shadow = colour.Ink, Y = 4 });
        Add(Sparks(new(200, 30), 26));
    }

    /// <summary>Gold dust that bursts out of a box when it is shown.</summary>
    public static Emitter Sparks(Vector2 area, int count) => new("common/sparkle")
    {
        BurstWhenShown = count,
        Area = area,
        Life = (0.6f, 1.3f),
        Speed = (40, 170),
        Drag = 0.85f,
        StartScale = (0.16f, 0.42f),
        AlphaOverLife = Curve.Lines((0, 1), (0.6f, 1), (1, 0)),
        Colors = [Ramp.Gold.Tint, Ramp.Gold.Mid, Color.White],
        Additive = true,
    };

    protected override void OnShow()
    {
        ribbon.CancelTweens();
        ribbon.Scale = new(0.1f, 0.7f);
        ribbon.ScaleTo(1, 0.35).With(Ease.OutBack);
    }
}
