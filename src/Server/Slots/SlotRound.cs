namespace Server;

/// <summary>A round that was played: what the client gets, and where the player stands now.</summary>
public sealed record SlotRound(SlotResultData Data, SlotProgress Progress);
