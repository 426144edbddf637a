/*
 * Plays one hand by messages alone, without pressing anything in a table scene. Listeners are set
 * first: they answer the start with two cards and the player's own turn with a fold, and keep the
 * messages for entry, end and exit. Only then is a place requested and the connection opened,
 * after which the test waits for each message in turn and compares the chips.
 */
using Client.Net;

namespace Tests;

public class PlayedTableTests
{
    [Fact]
    public void APlayerEntersATableFoldsAndLeavesWithWhatIsLeft()
    {
        using var player = new Played().EnterLobby();
        var before = player.Store.playerData.chip;
        var session = player.App.Service<GameServerManager>();
        var line = player.App.Service<GameServerIO>();
        var id = player.Store.authData.userId;
        GS2C_ENTER_GAME? table = null;
        GS2C_NOTI_GAME_END? end = null;
        GS2C_NOTI_PLAYER_EXIT? exit = null;
        player.Do(() =>
        {
            line.On<GS2C_ENTER_GAME>().Listen(message => table = message);
            line.On<GS2C_NOTI_GAME_START>().Listen(start =>
            {
                // The first two cards dealt to this player are sent back as his choice.
                var cards = start.PlayerInfos.First(info => info.PlayerId == id).Cards;
                session.SendCard(cards[0].Card, cards[1].Card);
            });
            line.On<GS2C_READY_BETTING>().Listen(turn =>
            {
                // Step and round are stored for each turn, including those of others, before a
                // fold is sent.
                GameServerData.GetInstance().game_step = turn.GameStep;
                GameServerData.GetInstance().bettingRound = (int)turn.BettingRound;
                if (turn.PlayerId == id) session.SendBetting(BettingType.Die);
            });
            line.On<GS2C_NOTI_GAME_END>().Listen(message => end = message);
            // Someone else's exit leaves the stored value as it was.
            line.On<GS2C_NOTI_PLAYER_EXIT>().Listen(message => exit = message.PlayerId == id ? message : exit);
        });

        var entry = player.Ask(new ToS_ENTER_GAME { type = "CPPVS", data = "" }).Reply!;
        player.Do(() =>
        {
            session.connectGame_save = entry.connectGame;
            session.ConnectNew();
        });
        player.Until(() => table != null);
        Assert.Equal(("CPPVS", 2), (table!.GameRoomInfo!.ChannelId, table.GameRoomInfo.MaxPlayerCnt));
        player.Until(() => end != null, 120);
        var result = end!.PlayerInfos.First(info => info.PlayerId == id).ResultMoney;
        // A result of zero would make the last comparison pass even if no chips had moved.
        Assert.NotEqual(0, result);
        player.Do(() => session.SendAction(ActionType.ExitGame));
        player.Until(() => exit != null);
        player.Do(session.Close);
        // The lobby is asked again after the connection is closed, and only then are the chips
        // read.
        player.Ask(new ToS_LOBBY());
        Assert.Equal(before + result, player.Store.playerData.chip);
    }
}
