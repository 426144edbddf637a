namespace Server;

/// <summary>What a nickname may be.</summary>
internal static class Nickname
{
    private const int Shortest = 2, Longest = 8;

    /// <summary>The nickname without what it cannot hold, or null when the rest is too short or too long.</summary>
    public static string? Clean(string text)
    {
        var name = string.Concat(StringUtil.EmojiFilter(text).Where(letter => !char.IsControl(letter))).Trim();
        return name.Length is >= Shortest and <= Longest ? name : null;
    }
}
