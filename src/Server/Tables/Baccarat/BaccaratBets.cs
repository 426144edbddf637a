namespace Server;

/// <summary>One player's bets: what lies on the areas in this hand, and what lay there in the last one.</summary>
public sealed class BaccaratBets(TableRowChannel channel)
{
    /// <summary>What a player asks for instead of putting down a coin.</summary>
    public const int Cancel = -1, Finish = 0, Again = 1, Double = 2;

    private const int Areas = (int)BaccaratBettingType.Count;

    private readonly long[] coins = [.. channel.SB!.Split(',').Select(coin => long.TryParse(coin, out var value) ? value : 0)];
    private long[] bets = new long[Areas], last = new long[Areas];

    public long this[BaccaratBettingType area] => bets[(int)area];
    /// <summary>All that lies on the areas.</summary>
    public long Total => bets.Sum();
    /// <summary>All that lay there when the latest betting closed.</summary>
    public long LastTotal => last.Sum();
    /// <summary>The player has ended his betting for this hand.</summary>
    public bool Done { get; set; }

    /// <summary>Every area with its bet.</summary>
    public BaccaratBetting[] Message =>
        [.. bets.Select((bet, area) => new BaccaratBetting { Type = (BaccaratBettingType)area, Coin = bet })];

    /// <summary>The request that puts a coin on an area.</summary>
    /// <param name="coin">Its place in the channel's list.</param>
    /// <param name="area">The area.</param>
    public static int Coin(int coin, BaccaratBettingType area) => (coin + 1) * 10 + (int)area;

    /// <summary>The bets as a request wants them; null when it asks for nothing that exists.</summary>
    public long[]? Wanted(int request)
    {
        switch (request)
        {
            case Cancel: return new long[Areas];
            case Again: return Total == 0 && LastTotal > 0 ? last : null;
            case Double: return Total + LastTotal > 0 ? [.. (Total > 0 ? bets : last).Select(bet => bet * 2)] : null;
        }
        var coin = request / 10 - 1;
        var area = request % 10;
        if (coin < 0 || coin >= coins.Length || coins[coin] <= 0 || area >= Areas) return null;
        var wanted = bets.ToArray();
        wanted[area] += coins[coin];
        return wanted;
    }

    /// <summary>Why the table does not take these bets; null when it does.</summary>
    public string? Objection(long[] wanted)
    {
        if (wanted[(int)BaccaratBettingType.PW] > 0 && wanted[(int)BaccaratBettingType.BW] > 0)
            return "플레이어와 뱅커에 동시에 베팅하실 수 없습니다.";
        foreach (var (area, bet) in wanted.Index())
            if (Limits((BaccaratBettingType)area).Max is var max && bet > max)
                return $"베팅 한도를 초과하였습니다. (최대 {StringUtil.ParseMoney(max)})";
        return null;
    }

    public void Set(long[] wanted) => bets = [.. wanted];

    /// <summary>What counts when the betting closes: a bet below its area's minimum does not.</summary>
    public long[] Valid => [.. bets.Select((bet, area) => bet >= Limits((BaccaratBettingType)area).Min ? bet : 0)];

    /// <summary>The betting has closed: these are now the latest bets.</summary>
    public void Close()
    {
        last = [.. bets];
        Done = false;
    }

    /// <summary>What the bets bring back.</summary>
    public long Pay(BaccaratResult result) =>
        bets.Select((bet, area) => result.Pay((BaccaratBettingType)area, bet, channel.BaccaratRule)).Sum();

    /// <summary>How each bet ended, as the play log keeps it: "PW:WIN,TIE:LOSE". A stake that was given back is left out.</summary>
    public string Outcomes(BaccaratResult result) => string.Join(',',
        from bet in Message
        where result.Pay(bet.Type, bet.Coin, channel.BaccaratRule) != bet.Coin
        select $"{bet.Type}:{(result.Wins(bet.Type) ? "WIN" : "LOSE")}");

    /// <summary>The hand is over.</summary>
    public void Clear()
    {
        bets = new long[Areas];
        Done = false;
    }

    private (long Min, long Max) Limits(BaccaratBettingType area) => area is BaccaratBettingType.PW or BaccaratBettingType.BW
        ? (channel.BCR_BET_MIN, channel.BCR_BET_MAX) : (channel.BCR_TIE_MIN, channel.BCR_TIE_MAX);
}
