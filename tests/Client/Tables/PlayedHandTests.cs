/*
 * Plays hands in the classic table scenes through a simulated player who presses named buttons and
 * reads what is on the stage. Each test starts a fresh Played, enters the lobby and goes through
 * Enter, which returns only when the table scene is active and no popup is left. Listeners set
 * inside player.Do record server messages in local variables, and the loops advance time with
 * player.For or player.Until until those variables or the scene change. Money is compared with the
 * store before and after.
 */
using Client.Net;
using Client.Tables;
using Client.Tables.Classic;

namespace Tests;

/// <summary>Hands played as a player plays them: by what is seen and can be pressed.</summary>
public class PlayedHandTests
{
    [Theory]
    [InlineData("CPP10K", "SceneInGamePoker")]
    [InlineData("CBD10K", "SceneInGameBaduki")]
    [InlineData("COB1", "SceneInGameBaduki")]
    public void APlayerPlaysAHandToItsResultAndLeavesWithWhatIsLeft(string channel, string scene)
    {
        using var player = new Played().EnterLobby().ShowPopups();
        // The channel decides which kind of money is at stake, so the balance is read by that
        // type, and before entering the table.
        var money = player.App.Service<ChannelData>().GetData(channel)!.MT;
        var before = player.Store.playerData.GetPlayerMoney(money);
        GS2C_NOTI_GAME_END? end = null;
        var id = player.Store.authData.userId;
        // Listening starts before the table is entered, so the end of the first hand can't be
        // missed. A hand that the player only watched doesn't count, because his state must hold
        // the Play flag.
        player.Do(() => player.App.Service<GameServerIO>().On<GS2C_NOTI_GAME_END>().Listen(message =>
        {
            if (message.PlayerInfos.Any(info => info.PlayerId == id && info.State.HasFlag(PlayerState.Play))) end = message;
        }));
        var table = Enter(player, channel);
        Assert.Equal(scene, table.Name);

        var pressed = new HashSet<string>();
        for (double time = 0; end == null; time += 0.25)
        {
            Assert.True(time < 400, $"No hand came to its end. Pressed: {string.Join(", ", pressed)}");
            // Next gives no name when there is nothing to press, and then only time passes.
            if (TablePlay.Next(player.App) is { } name)
            {
                player.Press(name);
                pressed.Add(name);
            }
            player.For(0.25);
        }
        // Whether cards are worth exchanging is a matter of luck.
        string[] expected = scene == "SceneInGamePoker" ? ["card1"] : ["btn_submit", "btn_pass"];
        // One of the expected names is enough: a Baduki hand passes with either btn_submit or
        // btn_pass.
        Assert.True(pressed.Overlaps(expected), string.Join(", ", pressed));

        var result = table.All<GameResult>().Single();
        player.Until(() => result.OnStage);
        var mine = end.PlayerInfos.First(info => info.PlayerId == id);
        Assert.Contains(GameResult.GetSigndString(mine.ResultMoney), result.All<Label>().Select(label => label.Text));
        player.Until(() => table.cardGame.Seats[0].All<Label>().Any(label => label.Text == StringUtil.ParseMoney(mine.Money)), 3);

        player.Press("btn_exit");
        player.Until(() => player.App.Scenes.Active?.Name == "SceneLobby", 120);
        Assert.Equal(before + mine.ResultMoney, player.Store.playerData.GetPlayerMoney(money));
    }

    [Fact]
    public void APlayerOfTheLoungeWatchesAndSitsDownAgain()
    {
        using var player = new Played().EnterLobby().ShowPopups();
        var table = Enter(player, "COB1");
        Assert.False(table.IsObserver);
        player.Until(() => PlayerInfoManager.GetInstance().GetCount() > 1, 60);
        player.Press("btn_watching");
        player.Until(() => table.IsObserver, 120);
        Assert.False(table.uiBettingList.OnStage);
        player.For(1);
        player.Press("btn_attend");
        player.Until(() => !table.IsObserver, 120);
        Assert.True(table.uiBettingList.OnStage);
    }

    [Fact]
    public void WhoOnlyWatchesBecauseHisCoinsLieInTheSafeBoxReadsSo()
    {
        using var player = new Played().EnterLobby().ShowPopups();
        // Moving the whole coin balance to the safe leaves none to play with.
        Assert.Null(player.Ask(new ToS_SAFEBOX { move = "COIN_TO_SAFE", amount = player.Store.playerData.coin }).Error);
        var room = player.Server.Context.Parts.OfType<Server.CardRooms>().Single().Rooms.First(room => room.Setup.Channel.ID == "COB1");
        player.Do(() => player.Session.EnterGame("LOUNGE", str_room_idx: room.Setup.Id));
        player.Until(() => player.Sight.Shows("코인이 금고에 있습니다."));
    }

    [Theory]
    [InlineData("CPP10K")]
    [InlineData("CBD10K")]
    public void TheOwnRecordOpensAboveTheBets(string channel)
    {
        using var player = new Played().EnterLobby().ShowPopups();
        var table = Enter(player, channel);
        player.Press("playarea1");
        player.Until(() => player.Sight.Shows("내 정보"));
        var record = player.Sight.Find("pop_playerInfo/bg").Single();
        // World Y grows upwards. The lower edge of the record must lie at or above the highest bet
        // button, yet not above the middle of the screen at 0.
        var bets = table.uiBettingList.Buttons.Max(bet => bet.ToWorld(bet.Bounds.High).Y);
        Assert.InRange(record.ToWorld(record.Bounds.Low).Y, bets, 0);
    }

    private static SceneInGameBase Enter(Played player, string channel)
    {
        player.Do(() => player.Session.EnterGame("CHANNEL", channel));
        player.Until(() => player.App.Scenes.Active is SceneInGameBase);
        player.Until(() => player.Popups.Length == 0);
        return (SceneInGameBase)player.App.Scenes.Active!;
    }
}
