/*
 * Shows a winner's ribbon with a glow and sparks; it starts inactive, and OnShow unrolls the
 * ribbon each time the owner makes the node active.
 */
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>The ribbon that names the winner: it unrolls in a burst of sparks.</summary>
public sealed class FxWinner : Node
{
    private readonly Sprite ribbon;

    public FxWinner(string name, string ramp, string text)
    {
        Name = name;
        Active = false;
        Order = 4;
        var colour = Ramp.All[ramp];
        Add(new Sprite("common/glow") { Size = new(420, 190), Tint = colour.Mid, Additive = true, Alpha = 0.8f, Order = -5 });
        // The ramp names both a colour in Ramp.All and a ribbon picture, so a new one needs both.
        ribbon = Add(new Sprite("baccarat/ribbon-" + ramp));
        ribbon.Add(new Label(text) { FontSize = 26, Weight = Weight.Black, Outline = colour.Ink, Shadow = colour.Ink, Y = 4 });
        Add(Sparkles.Burst(30, 260));
        Add(Sparkles.Glitter(new(220, 44), 8));
    }

    protected override void OnShow()
    {
        ribbon.CancelTweens();
        ribbon.Scale = new(0.1f, 0.7f);
        ribbon.ScaleTo(1, 0.35).With(Ease.OutBack);
    }
}
