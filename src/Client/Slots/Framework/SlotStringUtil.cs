using System.Globalization;

namespace Client.Slots;

/// <summary>Amounts as machines write them: comma groups, the last one smaller or in another colour.</summary>
public static class SlotStringUtil
{
    public static string GetComma(long number) =>
        number < 0 ? number.ToString(CultureInfo.InvariantCulture) : number.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>The last group in another size, on a line of its own if wanted.</summary>
    public static string GetLastSize(long num, float size, bool lastNextLine = false, string align = "")
    {
        if (num == 0) return "0";
        var (first, last) = Split(GetComma(num));
        var sized = $"{SizeTag(size)}{last}</size>";
        if (first.Length == 0) return sized;
        return lastNextLine ? $"{first}\n{(align.Length > 0 ? $"<align={align}>" : "")}{sized}" : first + sized;
    }

    /// <summary>The last group in another size and colour; a number of one group keeps its colour.</summary>
    public static string GetLastSizeColor(long num, int size, string color)
    {
        if (num == 0) return "0";
        var (first, last) = Split(GetComma(num));
        var sized = $"{SizeTag(size)}{last}</size>";
        return first.Length == 0 ? sized : $"{first}<{color}>{sized}</color>";
    }

    public static string GetLastColor(string text, string color)
    {
        var (first, last) = Split(text);
        return $"{first}<{color}>{last}</color>";
    }

    /// <summary>The line of a free-spin result that says how many line bets came in how many spins.</summary>
    public static string GetColorTextLineBet(long num, int count, string firstColor = "#FDD31F", string secondColor = "#71F410") =>
        $"Line Bet x <{firstColor}>{GetComma(num)}</color>\nin <{secondColor}>{count}</color> Free Spins";

    private static string SizeTag(float size) => string.Create(CultureInfo.InvariantCulture, $"<size={size}>");

    // The last group keeps its comma.
    private static (string First, string Last) Split(string text)
    {
        int comma = text.LastIndexOf(',');
        return comma < 0 ? ("", text) : (text[..comma], text[comma..]);
    }
}
