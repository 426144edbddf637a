namespace Shared;

/// <summary>Jade's symbols, and which jackpot five of them bring.</summary>
public static class Consts_Jade
{
    public const int ReelCount = 6, JackpotReel = ReelCount - 1;
    public const int SYMBOL_LOW_START = 0, SYMBOL_LOW_END = 5, SYMBOL_MIDDLE_HIGH_START = 6, SYMBOL_MIDDLE_HIGH_END = 10;
    public const int SYMBOL_WILD = 11, SYMBOL_JACKPOT = 12, SYMBOL_SCATTER = 13;

    /// <summary>The jackpots, from the smallest.</summary>
    public static readonly ESTATE_JACKPOT[] Grades = Enum.GetValues<ESTATE_JACKPOT>()[1..];

    public static bool IsLowSymbol(int symbolId) => symbolId is >= SYMBOL_LOW_START and <= SYMBOL_LOW_END;

    public static bool IsMiddleAndHighSymbol(int symbolId) => symbolId is >= SYMBOL_MIDDLE_HIGH_START and <= SYMBOL_MIDDLE_HIGH_END;

    /// <summary>The jackpot of five of a symbol that run into the jackpot symbol. Wilds alone bring none.</summary>
    public static ESTATE_JACKPOT GetStateJackpot(int symbolId, bool withWild) =>
        IsLowSymbol(symbolId) ? withWild ? ESTATE_JACKPOT.MINI : ESTATE_JACKPOT.MAJOR
        : IsMiddleAndHighSymbol(symbolId) ? withWild ? ESTATE_JACKPOT.MINOR : ESTATE_JACKPOT.GRAND
        : ESTATE_JACKPOT.NONE;

    /// <summary>What marks a win as a jackpot of this grade.</summary>
    public static string Describe(ESTATE_JACKPOT grade) => $"JACKPOT_{grade}";

    /// <summary>The grade behind such a mark; none for any other text.</summary>
    public static ESTATE_JACKPOT GetConvertJackpot(string? jackpotText) => Array.Find(Grades, grade => Describe(grade) == jackpotText);
}
