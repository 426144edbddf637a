namespace Client.Slots.Prosper88;

/// <summary>What the jackpots of the game of coins pay, as rules would carry it.</summary>
public sealed record JackpotData_Prosper88(Fortune_Jackpot misc)
{
    public List<int> GetJackpotInfo(bool isFree) => isFree ? misc.FORTUNE_JACKPOT.FREE : misc.FORTUNE_JACKPOT.PAID;
}

public sealed record Fortune_Jackpot(Jackpot_Info FORTUNE_JACKPOT);

public sealed record Jackpot_Info(List<int> FREE, List<int> PAID);
