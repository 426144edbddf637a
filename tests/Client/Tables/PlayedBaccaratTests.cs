using Client;

namespace Tests;

public sealed class PlayedBaccaratTests
{
    /// <summary>Over a real line: the list of a lounge, a table of it, a seat, a bet, and its end.</summary>
    [Theory]
    [InlineData("Normal", "BCR")]
    [InlineData("Super6", "BSS")]
    public void APlayerFindsATableAndBets(string lounge, string channels)
    {
        using var player = new Played().EnterLobby();
        var way = player.Ask(new ToS_ENTER_GAME { type = "Baccarat", data = lounge }).Reply!.connectGame!;
        Assert.StartsWith(channels, way.chnl);
        GS2C_BACCARAT_ROOM_LIST? list = null;
        GS2C_BACCARAT_ROOMDATA? table = null;
        GS2C_BACCARAT_BETTING? bet = null;
        BaccaratGameStep step = default;
        int seat = 0;
        var line = player.App.Service<GameServerIO>();
        player.Do(() =>
        {
            line.On<GS2C_BACCARAT_ROOM_LIST>().Listen(message => list = message);
            line.On<GS2C_BACCARAT_ROOMDATA>().Listen(message => (table, step) = (message, message.Game!.Step));
            line.On<GS2C_BACCARAT_GAMEDATA>().Listen(message => step = message.Game!.Step);
            line.On<GS2C_BACCARAT_PLAYER_ENTER>().Listen(message => seat = message.IsMyData ? message.PlayerData!.SeatIndex : seat);
            line.On<GS2C_BACCARAT_BETTING>().Listen(message => bet = message.SeatIndex == seat ? message : bet);
            player.App.Service<GameServerManager>().connectGame_save = way;
            player.App.Service<GameServerManager>().ConnectNew();
        });
        player.Until(() => list != null);
        Assert.All(list!.RoomList, room => Assert.StartsWith(channels, room.RoomId));
        player.Do(() => line.SendPacket(new C2GS_BACCARAT_ROOM_ACTION { Action = RoomActionType.EnterRoom, EnterRoomId = list.RoomList[0].RoomId }));
        player.Until(() => table != null);
        var free = Enumerable.Range(1, 7).Except(table!.PlayerList.Select(other => other.SeatIndex)).First();
        player.Do(() => line.SendPacket(new C2GS_BACCARAT_ACTION { ActionType = BaccaratActionType.PlayerSitIn, ActionData = free }));
        player.Until(() => seat == free);
        // A betting time that already runs may end too soon.
        player.Until(() => step != BaccaratGameStep.BETTING, 60);
        player.Until(() => step == BaccaratGameStep.BETTING, 60);
        player.Do(() => line.SendPacket(new C2GS_BACCARAT_ACTION { ActionType = BaccaratActionType.Betting, ActionData = 11 }));
        player.Until(() => bet != null);
        Assert.Equal(10, bet!.Betting.Sum(area => area.Coin));
        player.Until(() => step == BaccaratGameStep.GAMERESULT, 60);
        var own = table.PlayerList.Single(other => other.SeatIndex == seat);
        Assert.Equal(10, own.PrevBetCoin);
        Assert.Equal(own.Coin, bet.Coin + 10 + own.ChangedCoin);
    }
}
