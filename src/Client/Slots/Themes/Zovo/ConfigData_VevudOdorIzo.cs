namespace Client.Slots.Zovo;

/// <summary>What only this machine's record has.</summary>
/// <param name="allWinDelayTime">The seconds for which a big win is shown on the reels before its popup.</param>
public sealed record ConfigData_VevudOdorIzo(float allWinDelayTime = 0.9f);
