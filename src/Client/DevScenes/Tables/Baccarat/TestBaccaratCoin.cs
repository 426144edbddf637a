/*
 * Puts a player with empty bets on each seat and lets the buttons bet for whichever seat is the
 * player's own. A coin button only stores an index and a seat button only moves mySeatIndex; an
 * area button then adds that coin to that seat through Change.
 */
using Client.Tables.Baccarat;

namespace Client.DevScenes.Tables.Baccarat;

/// <summary>Coins from any seat onto any area, whatever the limits say.</summary>
public sealed class TestBaccaratCoin : BaccaratDevScene
{
    private int index_bet;

    protected override IEnumerable<DevRow> Rows() =>
    [
        .. AreaShape.All.Select(shape => new DevRow("grid_bet/btn_bet_" + shape.Key, shape.Title, () =>
            Change(me => me.Betting[shape.Type] += Data.list_bet[index_bet].Value))),
        new("grid_bet/btn_bet_cancel", "Cancel", () => Change(Empty)),
        .. Data.list_bet.Select((coin, index) =>
            new DevRow($"grid_type/toggle{index + 1}", $"Coin: {StringUtil.ParseMoney(coin.Value)}", () => index_bet = index)),
        .. BaccaratLayout.SeatNumbers.Select(seat => new DevRow($"grid_seat/toggle{seat}", $"Seat {seat}", () => Data.mySeatIndex = seat)),
    ];

    protected override void OnStart()
    {
        Data.mySeatIndex = 1;
        ForEachSeat(seat =>
        {
            var player = new C_BaccaratPlayer { SeatIndex = seat, Nickname = $"Player {seat}", Coin = 1_000_000 };
            Empty(player);
            Players.SetData(seat, player);
        });
        Data.min_bet *= 5;
        Data.min_tie *= 2;
    }

    /// <summary>
    /// Does nothing when the own seat is empty; otherwise it changes the record in place and hands
    /// it back under its own seat number.
    /// </summary>
    private static void Change(Action<C_BaccaratPlayer> change)
    {
        if (Players.Mine is not { } me) return;
        change(me);
        Players.SetData(me.SeatIndex, me);
    }
}
