namespace Server;

/// <summary>One finished round of one player. Profile, missions, events and jackpots count these.</summary>
/// <param name="Player">The player's id.</param>
/// <param name="Game">"POKER7", "BADUKI", "HOLDEM", "BACCARAT" or "SLOTMACHINE".</param>
/// <param name="Place">The channel or the machine.</param>
/// <param name="Asset">What was played for.</param>
/// <param name="Bet">All that the player put in.</param>
/// <param name="Win">All that came back, the own stake included.</param>
/// <param name="Outcome">"WIN", "LOSE" or "DIE", empty when the stake came back; for machines the kind of round.</param>
/// <param name="Hand">The name of the final hand, when there is one; at Baccarat each bet with its outcome.</param>
/// <param name="AllIn">Whether the player had everything in.</param>
public sealed record Play(
    string Player, string Game, string Place, Asset Asset, long Bet, long Win, string Outcome = "", string Hand = "", bool AllIn = false)
{
    /// <summary>What of a bet in coins earns rake-back. What players have won from each other, the house cannot give back.</summary>
    public long Raked { get; init; } = Bet;

    /// <summary>When the round ended; the ledger writes it.</summary>
    public DateTimeOffset Time { get; init; }
}

/// <summary>Which rounds to read from the play log; what is left out does not matter.</summary>
public sealed record PlayFilter
{
    /// <summary>Rounds of this player only.</summary>
    public string? Player { get; init; }
    /// <summary>Rounds of this game only.</summary>
    public string? Game { get; init; }
    /// <summary>Rounds that ended at this time or later.</summary>
    public DateTimeOffset Since { get; init; }
    /// <summary>Rounds that paid at least this many times their bet.</summary>
    public long Multiple { get; init; }
    /// <summary>At most so many rounds.</summary>
    public int Count { get; init; } = 100;
}
