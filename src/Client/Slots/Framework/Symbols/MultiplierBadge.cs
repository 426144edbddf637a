using Client.Ui;

namespace Client.Slots;

/// <summary>The multiplier of a symbol, on a small plate at the foot of its cell.</summary>
public class MultiplierBadge : Node
{
    private readonly Sprite plate = new("slots/common/tag") { Border = 16, Height = 38 };
    private readonly Label text = new()
    {
        FontSize = 30, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Y = 1,
    };

    public MultiplierBadge()
    {
        Name = "multiplier";
        Order = 1;
        Children.Add([plate, text]);
    }

    public virtual void Show(int multiplier)
    {
        text.Text = $"x{multiplier}";
        plate.Width = text.Width + 24;
    }
}
