using Client;
using Client.Lobby.Progression;
using Client.Net;
using Server;

namespace Tests;

public class ProfileTests
{
    [Theory]
    [InlineData("1 1 1 0", "34 33 33 0")]
    [InlineData("1 7 0 0", "12 88 0 0")]
    [InlineData("0 1 1 1", "1 33 33 33")]
    [InlineData("0 0 0 0", "0 0 0 0")]
    [InlineData("1000 1 1 1", "97 1 1 1")]
    [InlineData("2000000000 2000000000 0 0", "50 50 0 0")]
    public void FavouriteGamesAddUpToAHundred(string counts, string percent) =>
        Assert.Equal(percent, string.Join(' ', UIProfilePreferGame.Percent([.. counts.Split(' ').Select(int.Parse)])));

    [Fact]
    public void TheProfileTellsWhatWasPlayedAndAsksOnceForEachGame()
    {
        using var game = new Played().EnterLobby();
        var player = game.Store.authData.userId;
        Play(game, new(player, "POKER7", "x", Asset.Chip, 100, 350, "WIN", "Flush", AllIn: true), 3);
        game.Stay(86400 * 1.5);
        Play(game, new(player, "POKER7", "x", Asset.Chip, 100, 0, "DIE"), 1);
        Play(game, new(player, "POKER7", "x", Asset.Coin, 2_000, 5_000, "WIN", "Flush"), 1);
        Play(game, new(player, "SLOTMACHINE", "zovo", Asset.Coin, 1_000, 1_999, "Base"), 2);
        game.OpenPage("ScenePlayerProfile");
        foreach (var tab in (string[])["tab2", "tab6", "tab2"])
        {
            game.For(0.5);
            game.Press(tab);
        }
        game.For(0.5);
        Assert.Equal(3, game.Line.Sent.Count(name => name.StartsWith(nameof(ToS_PLAYER_INFO), StringComparison.Ordinal)));
        var info = game.App.Service<PlayerGameInfo>();
        var poker = info.Get("POKER7");
        Assert.Equal((1, 1, 4, 1), (poker.gameResults!["TODAY"].win, poker.gameResults["TODAY"].lose,
            poker.gameResults["TOTAL"].win, poker.gameResults["TOTAL"].lose));
        Assert.Equal((250L, 3L, 3L, 1L), (poker.gameRecords!["MAX_WIN_CHIP"], poker.gameRecords["MAX_WIN_COIN"],
            poker.gameRecords["ALLIN_CNT"], poker.gameRecords["DIE_CNT"]));
        Assert.Equal((4, 0), (poker.handResults!["Flush"].win, poker.handResults["Flush"].lose));
        Assert.Equal(2, info.Get("SLOTMACHINE").slotMachine!["TODAY_SPIN_COUNT"]);
        Assert.Contains(game.App.Stage.Drawn.OfType<Label>(), label => label.Text == "총 5전 4승 1패");
    }

    [Fact]
    public void WhoHasLostHisLimitStaysAwayFromTheTablesForAWhile()
    {
        using var game = new Played().EnterLobby();
        var player = game.Store.authData.userId;
        Web.Pass(game.Ask(new ToS_LOSSLIMIT_SETTING { action = "RESULT" }).Error!.errorPopup!);
        Assert.Equal("6",
            game.Ask(new ToS_LOSSLIMIT_SETTING { action = "CHANGE", limitType = "10", blockHour = "6" }).Reply!.resultData!["BLOCK_HOUR"]);
        Play(game, new(player, "POKER7", "x", Asset.Chip, 1_000_000_000, 0, "LOSE"), 1);
        Assert.Contains("손실 한도", Enter().Error!.errorPopup!.text);
        Played.Frame(game.App, 3600 * 6.1);
        Assert.NotNull(Enter().Reply);

        RequestObject<ToC_ENTER_GAME> Enter() => game.Ask(new ToS_ENTER_GAME
        {
            type = "CHANNEL",
            data = game.Server.Context.Tables.Channels.First(channel =>
                channel.Game == GameType.Poker7 && !channel.IsForCoins && channel.MIN <= 1_000_000).ID,
        });
    }

    private static void Play(Played game, Play round, int times) => game.Server.Context.Accounts.Commit(ledger =>
    {
        for (var i = 0; i < times; i++) ledger.Log(round);
    });
}
