namespace Server;

/// <summary>Shares the money of a hand: who went all-in wins from each other player at most what he put in himself.</summary>
public static class Pots
{
    /// <summary>One player's claim: what went in, and the value of the hand; folded hands have none.</summary>
    public readonly record struct Claim(long Money, int? Value);

    /// <summary>What each claim gets back, and whether any of it was won from others. Odd coins go to the first in the list.</summary>
    public static (long Money, bool Won)[] Share(IReadOnlyList<Claim> claims)
    {
        var shares = new (long Money, bool Won)[claims.Count];
        long floor = 0;
        foreach (var level in claims.Select(claim => claim.Money).Where(money => money > 0).Distinct().Order().ToArray())
        {
            var pot = claims.Sum(claim => Math.Clamp(claim.Money - floor, 0, level - floor));
            var contributors = claims.Count(claim => claim.Money > floor);
            floor = level;
            // Money above every hand still held belongs to the best of them.
            var reach = Math.Min(level, claims.Where(claim => claim.Value != null).Max(claim => claim.Money));
            var best = claims.Where(claim => claim.Money >= reach).Max(claim => claim.Value);
            var winners = Enumerable.Range(0, claims.Count).Where(i => claims[i].Money >= reach && claims[i].Value == best).ToArray();
            for (var i = 0; i < winners.Length; i++)
            {
                ref var share = ref shares[winners[i]];
                share.Money += pot / winners.Length + (i < pot % winners.Length ? 1 : 0);
                share.Won |= contributors > 1;
            }
        }
        return shares;
    }
}
