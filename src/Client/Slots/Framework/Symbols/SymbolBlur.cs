namespace Client.Slots;

/// <summary>The pictures of symbols that rush past: one still picture each, drawn out along the way.</summary>
public static class SymbolBlur
{
    private const string Name = "rushing";

    /// <summary>The name of the picture for a symbol's figure.</summary>
    public static string Of(string figure) => $"{Name}:{figure}";

    /// <summary>Makes the pictures of a machine's symbols known.</summary>
    public static void AddTo(Pictures pictures, SlotTheme theme, string folder)
    {
        var content = App.Current.Content;
        string[] figures = [.. theme.Symbols.Values.Where(symbol => symbol != Symbol.Blank).Select(symbol => $"slots/{folder}/{symbol}")];
        pictures.AddRecipe(Name, (arguments, _, _) => Blur(content.ReadText($"figures/{arguments[0]}.svg")), arguments: figures);
    }

    private static string Blur(string svg) => svg.Replace("<svg ", "<svg data-blur=\"0 9\" ", StringComparison.Ordinal);
}
