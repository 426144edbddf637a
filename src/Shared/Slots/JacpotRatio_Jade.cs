namespace Shared;

/// <summary>The grade of one of Jade's line jackpots.</summary>
public enum ESTATE_JACKPOT { NONE, MINI, MINOR, MAJOR, GRAND }

/// <summary>What Jade's jackpots pay, as its rules tell it under "misc".</summary>
public sealed record JacpotRatio_Jade(JacpotRatio_Jade.Info? JADE_JACKPOT)
{
    /// <summary>In line bets, from Mini to Grand: in the base game and in free spins.</summary>
    public sealed record Info(int[]? PAID, int[]? FREE)
    {
        /// <summary>What a grade pays in line bets; nothing for one that is no jackpot.</summary>
        public int Ratio(ESTATE_JACKPOT grade, bool free) => (free ? FREE : PAID)?.ElementAtOrDefault((int)grade - 1) ?? 0;
    }
}
