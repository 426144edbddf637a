namespace Server;

/// <summary>What a machine knows when it plays a round.</summary>
/// <param name="Progress">Where the player stands.</param>
/// <param name="LineBet">The line bet, in a feature that of the round which won it.</param>
/// <param name="TotalBet">The total bet.</param>
/// <param name="Bought">The player paid for the feature: this round must bring it.</param>
/// <param name="Choices">What the player picked.</param>
/// <param name="Draw">Where symbols come from.</param>
public sealed record SlotTurn(SlotProgress Progress, long LineBet, long TotalBet, bool Bought, IReadOnlyList<int> Choices, SlotDraw Draw);
