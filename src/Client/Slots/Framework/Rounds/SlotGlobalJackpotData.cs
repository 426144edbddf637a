namespace Client.Slots;

/// <summary>A jackpot: the name by which its picture is found, and what it pays in bets.</summary>
public sealed record SlotGlobalJackpotData(string img_name, int jackpot_ratio);
