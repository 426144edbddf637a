/*
 * Tries what surrounds the play at a table: the choice of voice, sending a player away, and moving
 * to another table. The tests enter a table, press buttons or call the managers inside player.Do,
 * then wait for server messages or for the state of KickManager, PlayerInfoManager and
 * GameServerData to change. Those services are shared with the running app, so they are read again
 * after each wait. A kick may take effect at once or only later, and the waits allow for both.
 */
using Client;
using Client.Net;
using Client.Tables;
using Client.Tables.Classic;
using Client.Ui;

namespace Tests;

/// <summary>What a player does at a table besides playing.</summary>
public class TableControlsTests
{
    [Fact]
    public void TheVoiceIsChosenAtTheTableAndAPressElsewhereClosesThePanel()
    {
        using var player = new Played().EnterLobby().ShowPopups();
        Enter(player, "CPP10K");
        player.Press("btn_roomInfo");
        player.For(0.5);
        player.Press("tab2");
        player.Press("select_voice");
        // It starts with a voice other than the one chosen below, so the wait can end only after a
        // message from the server has changed it.
        var told = VoiceType.VCE_M1;
        player.Do(() => player.App.Service<GameServerIO>().On<GS2C_NOTI_CHANGE_INFO>().Listen(message =>
        {
            foreach (var change in message.VoiceInfo) told = change.Voice;
        }));
        player.Press(LocalizingManager.GetStr("setting_vce_f1"));
        player.Until(() => told == VoiceType.VCE_F1, 3);
        Assert.Contains("pop_roomInfo", player.Popups);
        player.Press("btn_emoti");
        player.For(0.5);
        Assert.DoesNotContain("pop_roomInfo", player.Popups);
    }

    [Fact]
    public void APlayerIsSentAwayForATicketAndThenTheTableIsChanged()
    {
        using var player = new Played().EnterLobby().ShowPopups();
        var table = Enter(player, "CPP10K");
        var kicks = player.App.Service<KickManager>();
        var seats = player.App.Service<PlayerInfoManager>();
        var tickets = player.Store.playerData.kickOutTicket;
        // A kick needs permission and somebody to aim at; a count above 1 means that another
        // player is seated too.
        player.Until(() => kicks.kickable && seats.GetCount() > 1, 120);
        // Index 0 is the player's own seat, and empty seats have no info.
        var other = table.cardGame.Seats.First(seat => seat.Index > 0 && seats.GetInfo(seat.Index) != null);
        var id = seats.GetPlayerId(other.Index);

        player.Do(() => other.Clicked!());
        player.Press("btn_kick");
        // Either the target is marked and waits, or he is already gone and no mark remains to be
        // seen.
        player.Until(() => kicks.id_target.Length > 0 || seats.GetPlayerInfo(id) == null, 3);
        Assert.Equal(tickets - 1, player.Store.playerData.kickOutTicket);
        player.Until(() => seats.GetPlayerInfo(id) == null, 200);
        // Once the target has left, the mark must be cleared.
        Assert.Equal("", kicks.id_target);

        var room = player.App.Service<GameServerData>().room_idx;
        // The move waits until the player is out of the hand or the step is 0. If seat 0 has no
        // info, the comparison with false fails, so a missing entry alone doesn't end the wait.
        player.Until(() => seats.GetInfo(0)?.State.HasFlag(PlayerState.Play) == false
            || player.App.Service<GameServerData>().game_step == 0, 200);
        player.Press("btn_move");
        // The new table may be of the same scene type, so it is told apart by the instance and
        // then by a room number above 0 that differs from the old one.
        player.Until(() => player.App.Scenes.Active is SceneInGameBase next && next != table, 30);
        player.Until(() => player.App.Service<GameServerData>().room_idx is > 0 and var next && next != room, 30);
    }

    [Theory]
    [InlineData("COB1")]
    [InlineData("CHD1")]
    public void APlayerOfTheLoungeComesToAnotherTable(string channel)
    {
        using var player = new Played().EnterLobby().ShowPopups();
        player.Do(() => player.Session.EnterGame("CHANNEL", channel));
        player.Until(() => player.App.Scenes.Active is TableScene && player.Popups.Length == 0);
        var table = (TableScene)player.App.Scenes.Active!;
        var room = player.App.Service<GameServerData>().room_idx;
        var rests = false;
        player.Do(() => player.App.Service<GameServerIO>().On<GS2C_NOTI_BREAK_TIME>().Listen(_ => rests = true));
        player.Until(() => rests, 300);
        // No move button is on the stage here, so the move is started through LoungeGameManager
        // instead of a press.
        Assert.False(table.All<BtnMove>().Single().OnStage);
        player.Do(() => LoungeGameManager.GetInstance().LoungeGameMoveRoom());
        player.Until(() => player.App.Scenes.Active is TableScene next && next != table, 30);
        // The number is compared only once it is above 0; otherwise a 0 during the change would
        // pass as another room.
        player.Until(() => player.App.Service<GameServerData>().room_idx > 0, 30);
        Assert.NotEqual(room, player.App.Service<GameServerData>().room_idx);
        player.Until(() => player.Popups.Length == 0);
    }

    [Fact]
    public void TheHostSendsAwayWhomHeChoseDuringTheHand()
    {
        using var player = new Played().EnterLobby().ShowPopups();
        player.Do(() => player.Session.EnterGame("CREATE", str_room_idx: "COB1#5!FN"));
        player.Until(() => player.App.Scenes.Active is TableScene && player.Popups.Length == 0);
        var kicks = player.App.Service<KickManager>();
        var seats = player.App.Service<PlayerInfoManager>();
        var lounge = player.App.Service<LoungeGameManager>();
        var table = (SceneInGameBase)player.App.Scenes.Active!;
        // The start button may appear at some later moment, so it is looked for again each quarter
        // second until the lounge reports that the game runs.
        for (double time = 0; !lounge.ingameLoungePlaying; time += 0.25)
        {
            Assert.True(time < 300);
            if (table.All<BtnDelay>().Any(button => button is { Name: "btn_start", OnStage: true })) player.Press("btn_start");
            player.For(0.25);
        }
        player.For(6);
        // The target must be in the hand and not have folded, so that the kick is reserved and not
        // carried out at once.
        var other = table.cardGame.Seats.First(seat =>
            seat.Index > 0 && seats.GetInfo(seat.Index)?.State.HasFlag(PlayerState.Play) == true && !table.cardGame.IsDie(seat.Index));
        var id = seats.GetPlayerId(other.Index);
        var tickets = player.Store.playerData.kickOutTicket;
        player.Do(() => other.Clicked!());
        player.Press("btn_kick");
        // The reservation is checked right after the press, with no time let pass in which the
        // hand could end.
        Assert.True(kicks.AlreadyReserve(other.Index));
        player.Until(() => seats.GetPlayerInfo(id) == null, 300);
        Assert.Equal(tickets - 1, player.Store.playerData.kickOutTicket);
        // The reservation is used up with the kick, for which one ticket was taken.
        Assert.Equal(0, kicks.GetReserveCount());
    }

    [Fact]
    public void WhoTakesAKickBackMaySendSomebodyElseAway()
    {
        using var player = new Played().EnterLobby().ShowPopups();
        Enter(player, "CPP10K");
        var chosen = new List<string>();
        foreach (var action in new[] { ActionType.KickOut, ActionType.CancelKickOut })
        {
            // The messages are dispatched locally, without a real kick. After KickOut the target
            // reads "other", after CancelKickOut it is empty again, and an empty target leaves
            // room for a new choice.
            player.Do(() => GameServerIO.GetInstance().DispatchEvent(new GS2C_NOTI_ACTION { Action = action, Result = true, TargetId = "other" }));
            chosen.Add(player.App.Service<KickManager>().id_target);
        }
        Assert.Equal(["other", ""], chosen);
    }

    /// <summary>
    /// The popups are awaited after the scene, so that the first press of a test meets the table
    /// and not a window above it.
    /// </summary>
    private static SceneInGameBase Enter(Played player, string channel)
    {
        player.Do(() => player.Session.EnterGame("CHANNEL", channel));
        player.Until(() => player.App.Scenes.Active is SceneInGameBase);
        player.Until(() => player.Popups.Length == 0);
        return (SceneInGameBase)player.App.Scenes.Active!;
    }
}
