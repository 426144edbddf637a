/*
 * Checks what the client's channel list tells a player: the order of channels for a given purse,
 * the answers for an unknown id and the rule named for a room. Ids sets the purse directly in the
 * client's data, so no chips have to be won on the server.
 */
using Client.Net;

namespace Tests;

public class ChannelDataTests
{
    /// <summary>
    /// Replaces the client's player data and reads the list within one Do; the captured variable
    /// carries the result out.
    /// </summary>
    private static string Ids(Played game, long chips, int gameType)
    {
        var ids = "";
        game.Do(() =>
        {
            WebServerData.GetInstance().playerData.Init(new() { ["CHIP"] = $"GAME:{chips},SAFE:0", ["COIN"] = "GAME:0,SAFE:0" });
            ids = string.Join(' ', ChannelData.GetInstance().GetList(gameType, false));
        });
        return ids;
    }

    // The doors to coin, friend and one-to-one rooms follow the first run of what the player can afford.
    [Theory]
    [InlineData(0, 0, "CPP5K COP1 CPPFR CPPVS CPP10K CPP100K CPP1M CPP10M CPP100M")]
    [InlineData(500_000_000, 0, "CPP5K CPP10K CPP100K CPP1M COP1 CPPFR CPPVS CPP10M CPP100M")]
    [InlineData(30_000_000_000, 0, "CPP5K CPP10K CPP100K CPP1M CPP10M CPP100M COP1 CPPFR CPPVS")]
    [InlineData(500_000_000, 1, "CBD5K CBD10K CBD100K CBD1M COB1 CBDFR CBDVS CBD10M")]
    public void ChannelsStandInTheOrderOfWhatThePlayerCanDo(long chips, int gameType, string expected)
    {
        using var game = new Played().EnterLobby();
        // With 500,000,000 chips of type 0 the run CPP5K to CPP1M comes first, then the three
        // doors, then CPP10M and CPP100M. With 30,000,000,000 the doors come last, with 0 right
        // after CPP5K.
        Assert.Equal(expected, Ids(game, chips, gameType));
    }

    /// <summary>
    /// An unknown id yields empty texts, game type 3, inactive and no bets instead of an exception,
    /// so callers need not check the id first.
    /// </summary>
    [Fact]
    public void AnUnknownChannelHasNothingToSay()
    {
        using var game = new Played();
        game.Do(() =>
        {
            var channels = ChannelData.GetInstance();
            Assert.Equal(("", "", 3, false),
                (channels.GetRes("?"), channels.GetRoomInfoString("?"), channels.GetGameType("?"), channels.IsActive("?")));
            Assert.Empty(channels.GetBettingList("?"));
        });
    }

    /// <summary>Friends invite to a channel of any game, wherever the player sits.</summary>
    [Fact]
    public void TheRuleOfTheOwnTableIsNotToldOfAnotherGame()
    {
        using var game = new Played().EnterLobby();
        game.Do(() =>
        {
            var table = GameServerData.GetInstance();
            var channels = ChannelData.GetInstance();
            table.game_type = GameType.Holdem;
            table.hdRule = "B";
            Assert.StartsWith("일반 룰", channels.GetRoomInfoString("CBDFR"));
            Assert.StartsWith("블라인드 룰", channels.GetRoomInfoString("CHD1"));
            // The Holdem rule stays "B" while the table changes to Baduki, which shows that the
            // table's rule reaches a channel just when their games match.
            table.game_type = GameType.Baduki;
            table.blindBet = true;
            Assert.StartsWith("블라인드 룰", channels.GetRoomInfoString("CBDFR"));
            Assert.StartsWith("일반 룰", channels.GetRoomInfoString("CHD1"));
        });
    }
}
