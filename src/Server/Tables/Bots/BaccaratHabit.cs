namespace Server;

/// <summary>How a person bets at Baccarat: some ride a run, some wait for its end, and a loss makes the bold ones double.</summary>
/// <param name="temper">How the person plays cards.</param>
/// <param name="chance">The source of chance.</param>
public sealed class BaccaratHabit(Temper temper, Random chance)
{
    private static readonly BaccaratBettingType[] sideBets = [BaccaratBettingType.TIE, BaccaratBettingType.PP, BaccaratBettingType.BP];

    private readonly double faith = chance.NextDouble();
    private readonly double share = 0.005 + 0.05 * temper.Courage * chance.NextDouble();

    /// <summary>How many hands the person still wants to play.</summary>
    public int HandsLeft { get; set; } = chance.Next(8, 70);

    /// <summary>The requests of one betting time, each with the seconds after which it comes.</summary>
    /// <param name="channel">The table's coins, smallest first, and its limits.</param>
    /// <param name="money">What the person has.</param>
    /// <param name="run">Who won last; null at the start of a shoe.</param>
    /// <param name="bets">The person's own bets.</param>
    /// <param name="lost">The last hand was lost.</param>
    public IEnumerable<(double Seconds, int Request)> Decide(
        TableRowChannel channel, long money, BaccaratBettingType? run, BaccaratBets bets, bool lost)
    {
        long[] coins = [.. channel.SB!.Split(',').Select(long.Parse)];
        var time = (1 + 5 * chance.NextDouble()) * temper.Pace;
        // Everybody lets a hand pass now and then.
        if (chance.NextDouble() < 0.22 - 0.15 * temper.Courage)
        {
            yield return (time, BaccaratBets.Finish);
            yield break;
        }
        if (bets.LastTotal > 0 && bets.LastTotal * 2 <= money && chance.NextDouble() < 0.4)
            yield return (time, lost && chance.NextDouble() < temper.Attack ? BaccaratBets.Double : BaccaratBets.Again);
        else
        {
            var side = run is not { } last || chance.NextDouble() < 0.1 ? Either() : chance.NextDouble() < faith ? last : Other(last);
            var coin = Math.Max(0, Array.FindLastIndex(coins, value => value <= Math.Max(money * share, channel.BCR_BET_MIN)));
            for (var count = 1 + (int)(4 * Math.Pow(chance.NextDouble(), 2)); count > 0; count--, time += 0.2 + 0.4 * chance.NextDouble())
                yield return (time, BaccaratBets.Coin(coin, side));
            if (chance.NextDouble() < 0.35 * temper.Courage)
                yield return (time += 0.5 + chance.NextDouble(),
                    BaccaratBets.Coin(Math.Max(0, coin - 1), sideBets[chance.Next(sideBets.Length)]));
        }
        if (chance.Next(2) == 0) yield return (time + 1 + chance.NextDouble(), BaccaratBets.Finish);
    }

    private BaccaratBettingType Either() => chance.Next(2) == 0 ? BaccaratBettingType.PW : BaccaratBettingType.BW;

    private static BaccaratBettingType Other(BaccaratBettingType side) =>
        side == BaccaratBettingType.PW ? BaccaratBettingType.BW : BaccaratBettingType.PW;
}
