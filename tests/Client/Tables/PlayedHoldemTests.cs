/*
 * Drives Hold'em tables as a player would, from a single hand with a raise to series of hands
 * under different room rules and the way through the lounge lists. The private Enter opens a table
 * and returns it with a list to which a listener adds each finished hand the player took part in.
 * The loops step time by a quarter second, act on what is offered and stop when that list is long
 * enough, failing if the time limit passes first. Server messages are then compared with what the
 * table shows and with the player's coins.
 */
using Client;
using Client.Net;
using Client.Tables.Holdem;
using Client.Tables.Rooms;
using Client.Ui;

namespace Tests;

/// <summary>Hands of Hold'em played as a player plays them: by what is seen and can be pressed.</summary>
public class PlayedHoldemTests
{
    [Fact]
    public void APlayerPlaysAHandToItsResultAndLeavesWithWhatIsLeft()
    {
        using var player = new Played().EnterLobby().ShowPopups();
        var (table, ends) = Enter(player);
        var before = player.Store.playerData.coin;
        // The two start apart, 0 and -1, so the later comparison can't succeed when no raise was
        // sent or answered.
        long chosen = 0, raised = -1;
        player.Do(() => player.App.Service<GameServerIO>().On<GS2C_BETTING_RESULT>().Listen(bet =>
        {
            if (bet.PlayerId == player.Store.authData.userId && bet.Select == BettingType.HoldemFree) raised = bet.BetMoney;
        }));

        var pressed = new HashSet<string>();
        for (double time = 0; ends.Count == 0; time += 0.25)
        {
            // The choice below runs in order: with the slide open, btn_plus once and then
            // btn_confirm; with it closed and never used, btn_bettingslide if it is drawn;
            // otherwise an enabled Call or Check. If none applies, name is null and the loop just
            // waits.
            Assert.True(time < 400, $"No hand came to its end. Pressed: {string.Join(", ", pressed)}");
            // The first bet is a free raise; after it the player stays in as cheaply as he can.
            var name = table.BettingSlide.OnStage ? pressed.Contains("btn_plus") ? "btn_confirm" : "btn_plus"
                : !pressed.Contains("btn_bettingslide")
                && player.App.Stage.Drawn.Any(node => node.Name == "btn_bettingslide") ? "btn_bettingslide"
                : table.uiBettingList.OnStage ? table.uiBettingList.Buttons.FirstOrDefault(button =>
                    button.IsEnable && button.type is BettingType.Call or BettingType.Check)?.Name : null;
            if (name != null)
            {
                // The amount is taken from the slide before the press that confirms it, to be
                // compared with the BetMoney the server reports.
                if (name == "btn_confirm") chosen = table.BettingSlide.cur_coin;
                player.Press(name);
                pressed.Add(name);
            }
            player.For(0.25);
        }
        // Superset takes the required names first: these three must be among the pressed ones, and
        // others such as a call may be there too.
        Assert.Superset(new HashSet<string> { "btn_bettingslide", "btn_plus", "btn_confirm" }, pressed);
        Assert.Equal(chosen, raised);

        var end = ends[0];
        var mine = end.PlayerInfos.First(info => info.PlayerId == player.Store.authData.userId);
        var banner = table.All<HD_ResultMade>().Single();
        player.Until(() => banner.OnStage);
        Assert.Equal(StringUtil.ParseMoney(end.TotalWinMoney, Consts.ASSET_TYPE_COIN), banner.All<ViewImageFont>().Single().str);
        Assert.Contains(table.players.Seats[0].All<Label>(), label => label.OnStage
            && label.Text.EndsWith(StringUtil.ParseMoney(mine.ResultMoney)));

        // The celebration ends first.
        var seen = player.App.Clock.RealTime;
        // The exit is pressed while the result is still shown. Real time is measured because the
        // game clock has a scale that may change; leaving must take between 3 and 8 seconds.
        player.Press("btn_exit");
        player.Until(() => player.App.Scenes.Active != table, 120);
        Assert.InRange(player.App.Clock.RealTime - seen, 3, 8);
        player.Until(() => player.App.Scenes.Active?.Name == "SceneLobby", 120);
        Assert.Equal(before + mine.ResultMoney, player.Store.playerData.coin);
    }

    /// <summary>Hand after hand by the rules of a room: the table is clean before each, and the player has his two cards in each.</summary>
    [Theory]
    [InlineData("CHD1#6!N")]
    [InlineData("CHD1#6!C")]
    [InlineData("CHD1#9!B")]
    public void HandsFollowEachOther(string room)
    {
        using var player = new Played().EnterLobby().ShowPopups();
        var (table, ends) = Enter(player, "CREATE", room);
        var dealt = 0;
        // The step is told a moment before the table is cleared.
        HoldemGameStep before = default;
        for (double time = 0; ends.Count < 4; time += 0.25)
        {
            Assert.True(time < 900, $"{ends.Count} hands in {time} s");
            var step = (HoldemGameStep)player.App.Service<GameServerData>().game_step;
            var hand = table.players.Seats[0].hand.Codes;
            var board = table.cards.communityCards.Shown;
            // The three steps form one pattern, so the conditions on watching and on a non-empty
            // hand apply to all of them. A hand without cards is skipped and not counted in dealt.
            if (step is HoldemGameStep.Betting2 or HoldemGameStep.Betting3 or HoldemGameStep.Betting4 && !table.IsObserver
                && hand.Count > 0)
            {
                dealt++;
                Assert.Equal(2, hand.Count);
                Assert.DoesNotContain(CardType.Back, hand);
                // The step sets the least number of open cards, 3, 4 or 5, and 5 is the upper
                // limit throughout. The board may thus be ahead of the step that was read, but not
                // behind it.
                Assert.InRange(board, step == HoldemGameStep.Betting2 ? 3 : step == HoldemGameStep.Betting3 ? 4 : 5, 5);
            }
            else if (step == HoldemGameStep.BreakTime && step == before)
            {
                // Two readings in a row must show BreakTime, a quarter second apart, before hand
                // and board have to be empty.
                Assert.Equal((0, 0), (hand.Count, board));
            }
            before = step;
            TablePlay.Act(player);
            player.For(0.25);
        }
        // Without this the test could pass although the checks on the cards were never reached.
        Assert.True(dealt > 0);
    }

    /// <summary>The queue plays faster while steps wait. The server tells each step when the one before it has been seen.</summary>
    [Theory]
    [InlineData("CHD1#9!N", false)]
    [InlineData("CHD1#2!N", true)]
    public void NothingHurriesAHand(string room, bool allIn)
    {
        using var player = new Played().EnterLobby().ShowPopups();
        var (table, ends) = Enter(player, "CREATE", room);
        var data = player.App.Service<GameServerData>();
        var hurried = new Dictionary<HoldemGameStep, float>();
        // The scale is looked at while drawing, not only once per quarter second in the loop.
        // Steps strictly between None and BreakTime count, and for each the last scale other than
        // 1 is kept, so a failure names the step and the speed.
        player.Draw = () =>
        {
            var step = (HoldemGameStep)data.game_step;
            if (step is > HoldemGameStep.None and < HoldemGameStep.BreakTime && player.App.Clock.Scale != 1) hurried[step] = (float)player.App.Clock.Scale;
        };
        for (double time = 0; ends.Count < 3; time += 0.25)
        {
            Assert.True(time < 900, $"{ends.Count} hands in {time} s");
            // In the all-in case btn_max is pressed only while a call is offered and the button
            // can be found; at other moments the usual action is taken.
            if (allIn && TablePlay.Call(player.App) != null && player.Sight.Find("btn_max").Count > 0) player.Press("btn_max");
            else TablePlay.Act(player);
            player.For(0.25);
        }
        Assert.Empty(hurried);
    }

    /// <summary>From the lobby to the list of tables, to one of them, and back to the list.</summary>
    [Theory]
    [InlineData("HOLDEM", "SceneHoldemRoomList", "SceneInGameHoldem", "pop_HoldemCreate")]
    [InlineData("BADUKI", "SceneBadukiRoomList", "SceneInGameBaduki", "pop_BadukiCreate")]
    public void TheLoungeLeadsToTheTablesAndBack(string game, string list, string scene, string creation)
    {
        using var player = new Played().EnterLobby().ShowPopups();
        player.Do(() => SceneLoadManager.GetInstance().NextLoadScene("SceneLobby"));
        player.Until(() => player.App.Scenes.Active?.Name == "SceneLobby");
        player.CloseAll();
        player.Press("btn_Lounge");
        player.For(0.5);
        player.Press(game);
        var pages = player.App.Service<GameSceneManager>();
        // The name of the page is not enough: at least one row must have arrived in the list
        // before the test goes on.
        player.Until(() => pages.sceneName == list && pages.Get(list)!.All<Node>().Any(row => row is UIListBadukiRoom or UIListHoldrmRoom));
        player.For(1);
        player.Press("btn_createRoom");
        player.Until(() => player.Popups.Contains(creation));
        player.For(0.5);
        player.Press("btn_create");
        player.Until(() => player.App.Scenes.Active?.Name == scene);
        player.Until(() => player.Popups.Length == 0);
        player.Press("btn_exit");
        player.Until(() => player.App.Scenes.Active?.Name == "SceneLobby", 120);
        // Leaving the table has to restore the list it was entered from, not just the lobby scene.
        player.Until(() => pages.sceneName == list, 60);
    }

    /// <summary>
    /// The room goes in as str_room_idx for both ways, a plain channel such as CHD1 or a room with
    /// rules such as CHD1#6!N. The listener outlives this call, so the returned list keeps growing
    /// while the caller plays.
    /// </summary>
    private static (SceneInGameHoldem Table, List<GS2C_NOTI_GAME_END> Ends) Enter(
        Played player, string type = "CHANNEL", string room = "CHD1")
    {
        var ends = new List<GS2C_NOTI_GAME_END>();
        var id = player.Store.authData.userId;
        player.Do(() => player.App.Service<GameServerIO>().On<GS2C_NOTI_GAME_END>().Listen(message =>
        {
            if (message.PlayerInfos.Any(info => info.PlayerId == id && info.State.HasFlag(PlayerState.Play))) ends.Add(message);
        }));
        player.Do(() => player.Session.EnterGame(type, str_room_idx: room));
        player.Until(() => player.App.Scenes.Active is SceneInGameHoldem);
        player.Until(() => player.Popups.Length == 0);
        Assert.Equal("SceneInGameHoldem", player.App.Service<GameSceneManager>().sceneName);
        return ((SceneInGameHoldem)player.App.Scenes.Active!, ends);
    }
}
