using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The ways of writing that the shop's cards and rows share.</summary>
public static class ShopLabels
{
    /// <summary>In gold with a dark edge, as prizes and headlines are.</summary>
    public static Label Golden(this Label label, Weight weight = Weight.Display)
    {
        label.Weight = weight;
        label.Gradient = Ink.Money;
        label.Outline = Ramp.Gold.Ink;
        label.Shadow = Ramp.Gold.Ink;
        return label;
    }

    /// <summary>Set against the left or right edge of a column, and made smaller when it is wider than that.</summary>
    public static Label Column(this Label label, float edge, float width, Align side)
    {
        label.Align = side;
        label.Pivot = new(side == Align.Left ? 0 : 1, 0.5f);
        label.X = edge;
        label.Fit = true;
        label.Size = new(width, label.FontSize * 1.6f);
        return label;
    }
}
