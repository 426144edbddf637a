namespace Shared;

/// <summary>What a nickname may be. The game tells it before the server has to refuse.</summary>
public static class NicknameRule
{
    public const int Shortest = 2, Longest = 8;

    private const string Signs = "ㆍ★☆♡♥♪■□▲△▶▷▼▽◀◁◆◇○●☀✓∞™㈜";

    /// <summary>The first and the last letter of each row that the game's font has whole. The server has no font.</summary>
    private static readonly string[] rows =
    [
        " ~", "¡ň", "Ŋſ", "Ḁỿ", "ΑΡ", "Σώ", "Ѐџ", "‐‧", "‰※", "₠₿", "←↙", "Ⅰⅻ", "①⑳", "〈】", "ぁん", "ゝゞ", "ァヾ", "ㄱㅣ", "가힣", "！～",
    ];

    public static bool Fits(string name) => name.Length is >= Shortest and <= Longest;

    /// <summary>Whether the game can show it: all other letters would be boxes to everybody.</summary>
    public static bool IsLegible(string name) =>
        name.All(letter => Signs.Contains(letter) || rows.Any(row => letter >= row[0] && letter <= row[1]));
}
