namespace Server;

/// <summary>
/// How often a hand wins when four players show theirs, a row of the table "win_rates". Within a game the weakest stands first.
/// </summary>
public sealed class WinRate
{
    /// <summary>The number of the game.</summary>
    public int GT;
    public string HAND = "";
    /// <summary>In percent.</summary>
    public double RATE;

    /// <summary>The rates of each game.</summary>
    public static Dictionary<GameType, double[]> Read(GameTables tables) =>
        tables.Read<WinRate>("win_rates").GroupBy(row => (GameType)row.GT)
            .ToDictionary(game => game.Key, game => game.Select(row => row.RATE).ToArray());
}
