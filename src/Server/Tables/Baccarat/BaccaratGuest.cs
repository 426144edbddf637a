namespace Server;

/// <summary>Someone at a Baccarat table: seats count from 1, 0 is for who watches.</summary>
public sealed class BaccaratGuest(TablePlayer player, TableRowChannel channel)
{
    public TablePlayer Player => player;
    public BaccaratBets Bets { get; } = new(channel);
    public int Seat { get; set; }
    /// <summary>What the latest hand brought or cost.</summary>
    public long Changed { get; set; }
    /// <summary>The rake-back that his table shows.</summary>
    public long ShownRakeback { get; set; }
    /// <summary>How one of the server's people bets.</summary>
    public BaccaratHabit? Habit { get; init; }
    /// <summary>When his line was cut the last time, by the tables' clock.</summary>
    public long Lost { get; set; }

    /// <summary>His bets as everyone sees them.</summary>
    public GS2C_BACCARAT_BETTING DescribeBets() =>
        new() { SeatIndex = Seat, Done = Bets.Done, Coin = player.Purse.Money, Betting = Bets.Message };

    /// <summary>The seat as everyone sees it.</summary>
    public BaccaratPlayer Describe() => new()
    {
        SeatIndex = Seat,
        Nickname = player.Nickname,
        Avatar = player.Avatar,
        Costume = player.Costume,
        Membership = player.Membership,
        ExitReserved = player.Leaving,
        Coin = player.Purse.Money,
        ChangedCoin = Changed,
        PrevBetCoin = Bets.LastTotal,
        Betting = [.. Bets.Message.Where(bet => bet.Coin > 0)],
        GameRecords =
        [
            new() { Key = "ROOM_WIN", Value = player.Here.Win },
            new() { Key = "ROOM_LOSE", Value = player.Here.Lose },
            new() { Key = "ROOM_CHANGE", Value = player.Here.Change },
        ],
    };
}
