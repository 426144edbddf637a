namespace Server;

/// <summary>What a player asks a machine for.</summary>
/// <param name="LineBet">The line bet; within a feature it doesn't matter.</param>
/// <param name="Bought">Whether he pays for the feature.</param>
/// <param name="Choices">What he picked in a bonus game, for machines that let him.</param>
public sealed record SlotOrder(long LineBet, bool Bought = false, params IReadOnlyList<int> Choices);
