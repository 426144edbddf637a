using System.Globalization;

namespace Client.Slots;

/// <summary>Amounts as machines write them: comma groups, the last one smaller or in another colour, together with its comma.</summary>
public static class SlotStringUtil
{
    /// <summary>Characters enough for any amount with its signs.</summary>
    public const int Room = 96;

    public static string GetComma(long number) =>
        number < 0 ? number.ToString(CultureInfo.InvariantCulture) : number.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>The last group in another size, on a line of its own if wanted.</summary>
    public static string GetLastSize(long num, float size, bool lastNextLine = false, string align = "") =>
        new(LastSize(stackalloc char[Room], num, size, lastNextLine, align));

    /// <summary>The last group in another size and colour; a number of one group keeps its colour.</summary>
    public static string GetLastSizeColor(long num, int size, string color) =>
        new(LastSize(stackalloc char[Room], num, size, color: color));

    /// <summary>Shows an amount in either way without a string: for one that counts.</summary>
    public static void WriteLastSize(this Label label, long num, float size, string color = "") =>
        label.Write(LastSize(stackalloc char[Room], num, size, color: color));

    /// <summary>Writes an amount in any of these ways into <see cref="Room"/> characters, and gives those that it took.</summary>
    public static ReadOnlySpan<char> LastSize(
        Span<char> room, long num, float size, bool lastNextLine = false, string align = "", string color = "")
    {
        if (num == 0) return "0";
        Span<char> digits = stackalloc char[32], points = stackalloc char[16];
        num.TryFormat(digits, out var length, num < 0 ? "" : "N0", CultureInfo.InvariantCulture);
        var comma = Math.Max(digits[..length].LastIndexOf(','), 0);
        ReadOnlySpan<char> first = digits[..comma], last = digits[comma..length];
        // Formatted by itself: inside the text it would be boxed until the runtime has optimised this.
        size.TryFormat(points, out length, provider: CultureInfo.InvariantCulture);
        points = points[..length];
        if (first.IsEmpty) room.TryWrite($"<size={points}>{last}</size>", out length);
        else if (color.Length > 0) room.TryWrite($"{first}<{color}><size={points}>{last}</size></color>", out length);
        else if (!lastNextLine) room.TryWrite($"{first}<size={points}>{last}</size>", out length);
        else if (align.Length == 0) room.TryWrite($"{first}\n<size={points}>{last}</size>", out length);
        else room.TryWrite($"{first}\n<align={align}><size={points}>{last}</size>", out length);
        return room[..length];
    }

    public static string GetLastColor(string text, string color)
    {
        var comma = Math.Max(text.LastIndexOf(','), 0);
        return $"{text[..comma]}<{color}>{text[comma..]}</color>";
    }

    /// <summary>The line of a free-spin result that says how many line bets came in how many spins.</summary>
    public static string GetColorTextLineBet(long num, int count, string firstColor = "#FDD31F", string secondColor = "#71F410") =>
        $"Line Bet x <{firstColor}>{GetComma(num)}</color>\nin <{secondColor}>{count}</color> Free Spins";
}
