namespace Shared;

/// <summary>What all classes of this machine share, and no record changes.</summary>
public static class Consts_PrairieWolf
{
    /// <summary>The coin that carries an amount.</summary>
    public const int SYMBOL_CASH = 10;

    /// <summary>A large symbol has the id of its small form and this more.</summary>
    public const int BIG_NUMBER = 100;

    public const string MINI = "MINI", MAJOR = "MAJOR", MEGA = "MEGA";

    public static bool IsBigSymbol(int symbolId) => symbolId >= BIG_NUMBER;

    /// <summary>The id of a symbol's small form.</summary>
    public static int SmallOf(int symbolId) => symbolId % BIG_NUMBER;
}
