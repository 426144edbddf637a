namespace Shared;

/// <summary>How long a nickname may be. The game tells it before the server has to refuse.</summary>
public static class NicknameRule
{
    public const int Shortest = 2, Longest = 8;

    public static bool Fits(string name) => name.Length is >= Shortest and <= Longest;
}
