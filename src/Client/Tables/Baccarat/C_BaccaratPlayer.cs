namespace Client.Tables.Baccarat;

/// <summary>Who sits at a Baccarat seat, and what he has on the table.</summary>
public sealed class C_BaccaratPlayer
{
    /// <summary>1 to 7.</summary>
    public int SeatIndex { get; init; }
    public string? Nickname { get; init; }
    public string? Avatar { get; init; }
    public string? Costume { get; init; }
    public string? Membership { get; init; }

    /// <summary>He leaves after this round.</summary>
    public bool ExitReserved { get; set; }
    public long Coin { get; set; }

    /// <summary>What the latest result brought or cost.</summary>
    public long ChangedCoin { get; init; }

    /// <summary>His whole bet in the latest round whose betting has closed.</summary>
    public long PrevBetCoin { get; init; }
    public Dictionary<BaccaratBettingType, long> Betting { get; } = [];
    public Dictionary<string, long> GameRecords { get; } = [];

    public long TotalBetting => Betting.Values.Sum();

    /// <summary>The areas on which he has bet all that is allowed.</summary>
    public IEnumerable<BaccaratBettingType> MaxBets =>
        Betting.Keys.Where(area => BCR_GameData.GetInstance().GetMax(area) is > 0 and var max && Betting[area] >= max);

    public static C_BaccaratPlayer UnPack(BaccaratPlayer record)
    {
        var player = new C_BaccaratPlayer
        {
            SeatIndex = record.SeatIndex,
            Nickname = record.Nickname,
            Avatar = record.Avatar,
            Costume = record.Costume,
            Membership = record.Membership,
            ExitReserved = record.ExitReserved,
            Coin = record.Coin,
            ChangedCoin = record.ChangedCoin,
            PrevBetCoin = record.PrevBetCoin,
        };
        foreach (var bet in record.Betting) player.Betting[bet.Type] = bet.Coin;
        foreach (var entry in record.GameRecords) player.GameRecords[entry.Key ?? ""] = entry.Value;
        return player;
    }

    public bool isMaxBet() => MaxBets.Any();
}
