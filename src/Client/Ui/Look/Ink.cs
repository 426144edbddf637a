namespace Client.Ui;

/// <summary>The colours of text.</summary>
public static class Ink
{
    public static readonly Color Second = Color.Hex("#B9C6FF");
    public static readonly Color Hint = Color.Hex("#93A0DC");

    /// <summary>Shining money, from top to bottom.</summary>
    public static readonly Gradient Money =
        new((0, Color.Hex("#FFF9D6")), (0.45f, Color.Hex("#FFDC5C")), (0.5f, Color.Hex("#FFC42E")), (1, Color.Hex("#F59A12")));
}
