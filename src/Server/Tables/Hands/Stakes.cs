namespace Server;

/// <summary>The money rules of a table: the base stake, the most that one player may put into a hand, and the bets that exist.</summary>
public sealed record Stakes(long Seed, long Cap, IReadOnlySet<BettingType> Bets);
