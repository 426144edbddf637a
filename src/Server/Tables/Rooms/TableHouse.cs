namespace Server;

/// <summary>What all rooms of one server share.</summary>
/// <param name="Accounts">The players' money.</param>
/// <param name="Scheduler">The clock and thread of the tables.</param>
/// <param name="Chance">The source of chance.</param>
/// <param name="Jackpot">The pot for those who lose with a rare hand.</param>
public sealed record TableHouse(Accounts Accounts, TableScheduler Scheduler, Random Chance, JackpotTicker Jackpot)
{
    /// <summary>How often each hand of a game wins, in percent, weakest first.</summary>
    public IReadOnlyDictionary<GameType, double[]> WinRates { get; init; } = new Dictionary<GameType, double[]>();
}
