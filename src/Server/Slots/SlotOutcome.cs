namespace Server;

/// <summary>How a round ended: what it showed, what it won and which game comes next.</summary>
public sealed record SlotOutcome(SlotSpinResultData Result, long Won, string Next);
