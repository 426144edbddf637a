namespace Client.Slots.Cascade;

/// <summary>A multiplier's value, the same on its symbol, in flight and where it arrives.</summary>
public sealed class MultiplierText : Label
{
    private static readonly Gradient Shine = new((0, Color.White), (0.45f, Color.Hex("#FFF6C4")), (1, Color.Hex("#FFC42E")));

    public MultiplierText(float fontSize = 32)
    {
        Name = "MultiNum";
        FontSize = fontSize;
        Weight = Weight.Black;
        Gradient = Shine;
        Outline = Color.Hex("#2A0A14");
        OutlineWidth = 0.2f;
        Shadow = Color.Hex("#2A0A14");
    }

    /// <summary>Swells and settles: something has arrived.</summary>
    public static Tween Punch(Node node, float size, double swell)
    {
        node.CancelTweens();
        return node.ScaleTo(size, swell).Then(() => node.ScaleTo(1, 0.1));
    }
}
