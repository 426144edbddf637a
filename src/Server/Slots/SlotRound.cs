namespace Server;

/// <summary>A round that was played: what the client gets, what goes into the player's credit, and where he stands now.</summary>
public sealed record SlotRound(SlotResultData Data, long Won, SlotProgress Progress);
