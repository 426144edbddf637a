namespace Server;

/// <summary>What a player asks a machine for.</summary>
/// <param name="LineBet">The line bet; within a feature it doesn't matter.</param>
/// <param name="Offer">What he buys; within a feature nothing is sold, and this doesn't matter either.</param>
/// <param name="Pick">What he picks, where the game waits for that.</param>
public sealed record SlotOrder(long LineBet, SlotOffer? Offer = null, int? Pick = null);
