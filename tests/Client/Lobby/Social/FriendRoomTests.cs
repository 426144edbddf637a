/*
 * Follows the two ways into a friends' room: opening one and inviting people, and typing the
 * number of a room. The tests work through the popups as a player would, starting from PopFriend
 * or PopFriendEnter in the lobby. EnterByNumber brings a game to the point where entry was
 * refused, and two tests go on from there to see which popups come back.
 */
using Client.Lobby.Social;
using Client.Net;
using Client.Tables;
using Client.Tables.Friends;
using Client.Ui;
using Server;

namespace Tests;

public class FriendRoomTests
{
    [Fact]
    public void AFriendComesToTheRoomThatThePlayerOpened()
    {
        using var game = new Played().EnterLobby("민수").OpenPage("SceneLobby");
        var context = game.Server.Context;
        var me = game.Store.authData.userId;
        // Some come and go every twenty minutes; the clock runs on in this test.
        var friends = context.Neighbours.All.Where(person =>
            person.Status(context.Now) == "LB" && person.Status(context.Now + 1200) == "LB").Take(7).ToList();
        // Friendship is written straight into the server's ledger, before the popup opens, so no
        // requests have to be sent and answered first.
        context.Accounts.Commit(ledger =>
            ledger.Write(me, FriendBook.Name, new FriendBook { Status = friends.ToDictionary(person => person.Id, _ => "FRIEND") }));
        game.Do(() => PopupManager.GetInstance().Open<PopFriend>());
        game.For(0.5);
        game.Press("btn_create");
        game.For(0.5);
        game.Press("btn_create");
        // Opening a room takes a while, so up to 60 is allowed until an invite button is active
        // and its "go" part with it.
        game.Until(() => game.App.Stage.Drawn.Any(node => node is BtnInvite { Active: true } && node.Find("go")!.Active), 60);
        // A room's number has five digits, the same length that the entry pad takes.
        Assert.InRange(game.App.Service<GameServerData>().room_idx, 10_000, 99_999);
        game.For(1);

        game.Press("go");
        game.Until(() => game.App.Stage.Drawn.OfType<SlotInGameFriendList>().Count() == friends.Count);
        game.For(0.6);
        game.Press("btn_invite");
        game.For(15);
        // Now and then somebody has no time; the further ones stand below what the list shows.
        for (var tries = 0; game.App.Service<PlayerInfoManager>().GetCount() < 2 && tries < 3 * friends.Count; tries++)
        {
            // Asks the friends in turn and starts over after the last, three rounds at most: with
            // seven friends, 21 invitations. The loop ends as soon as a second player sits in the
            // room.
            game.Do(() => FriendCommunicationManager.GetInstance().Invite(friends[tries % friends.Count].Id));
            game.For(15);
        }
        // Id and avatar must belong to the same friend, so a guest shown with somebody else's
        // picture fails.
        Assert.Contains(game.App.Service<PlayerInfoManager>().GetList(), player =>
            friends.Exists(friend => friend.Id == player.PlayerId && friend.Avatar == player.Avatar));
    }

    /// <summary>
    /// Leading zeros count as digits but not in the value, so 00042 is room 42. Digits after the
    /// fifth are dropped, and with fewer than five OnEnter is not raised, which leaves the starting
    /// -1.
    /// </summary>
    [Theory]
    [InlineData("00042", 42)]
    [InlineData("1234567", 12_345)]
    [InlineData("123", -1)]
    public void ANumberOfFiveDigitsLeadsToARoom(string typed, int number)
    {
        using var game = new Played().EnterLobby("민수").OpenPage("SceneLobby");
        var entered = -1;
        game.Do(() =>
        {
            PopFriendEnter.OnEnter.Listen(room => entered = room);
            PopupManager.GetInstance().Open<PopFriendEnter>();
        });
        game.For(0.5);
        game.App.Keyboard.Type(typed);
        game.Do(() => { });
        game.Press("btn_enter");
        // With too few digits there is nothing to wait for. Otherwise the wait ends when the
        // request has gone out or a screen has come up, whichever is first.
        game.Until(() => number < 0 || game.Screens.Seen.Count > 0 || game.Line.Count<ToS_ENTER_GAME>() > 0);
        Assert.Equal(number, entered);
    }

    [Fact]
    public void AfterAWrongNumberThePadIsEmptyAndLeadsBackToTheTwoWays()
    {
        using var game = EnterByNumber();
        // The message stood alone, so going back has to bring both popups up again, with the
        // digits cleared. A second step back closes only the pad.
        game.Back();
        Assert.Equal(["pop_friend", "pop_friend_enter"], game.Popups);
        Assert.All(game.Sight.Find("pop_friend_enter/tf"), digit => Assert.Equal("", ((Label)digit).Text));
        game.For(0.5);
        game.Back();
        Assert.Equal(["pop_friend"], game.Popups);
    }

    [Fact]
    public void WhoIsRefusedForAnotherReasonThanHisNumberNeedNotTypeItAgain()
    {
        // Here the entry request itself is refused, whatever the number, so confirming the message
        // leads to no popup at all.
        using var game = EnterByNumber(refused: nameof(ToS_ENTER_GAME));
        game.Press("확인");
        game.For(0.5);
        Assert.Empty(game.Popups);
    }

    /// <summary>Types a number that no room has, and reads why he doesn't come in.</summary>
    private static Played EnterByNumber(string? refused = null)
    {
        var game = new Played().EnterLobby("민수").OpenPage("SceneLobby");
        game.CloseAll();
        game.Do(() => PopupManager.GetInstance().Open<PopFriend>());
        game.For(0.5);
        game.Press("btn_enter");
        game.For(0.5);
        game.App.Keyboard.Type("12345");
        game.Do(() => { });
        // Set only now, after the lobby and the popups are through, so that it strikes the entry
        // and nothing before it. With null the server judges the number itself.
        game.Line.Refuse = refused;
        // The path names the popup because pop_friend has a btn_enter as well.
        game.Press("pop_friend_enter/btn_enter");
        game.Until(() => game.Popups.Contains("pop_serverMsg"));
        game.For(0.5);
        Assert.Equal(["pop_serverMsg"], game.Popups);
        // The game is handed over still running; the caller disposes it.
        return game;
    }
}
