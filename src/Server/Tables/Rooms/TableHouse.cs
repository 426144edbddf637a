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

    /// <summary>Gives a ruined player something to go on with, and the words for it.</summary>
    public Func<string, Asset, string?> Refill { get; init; } = (_, _) => null;

    /// <summary>Helps a ruined player where he sits, and tells him; false when he is away, or not helped any more today.</summary>
    public bool Help(TablePlayer player, Asset asset)
    {
        if (player.Connection == null || Refill(player.Id, asset) is not { } words) return false;
        player.Purse.Refresh();
        player.Tell(words);
        return true;
    }
}
