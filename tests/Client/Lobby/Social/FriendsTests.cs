/*
 * Covers friendship from the first request to the returned gift, invitations by link, and the
 * texts that describe a friend. Where two players are needed, Another() gives a second client on
 * the same server, and one side often acts by bare requests through Ask so that the other's list
 * grows stale. Act sends one such friend action and returns the changed entry. Visit leaves the
 * friend page and comes back, which loads the list afresh.
 */
using Client;
using Client.Account;
using Client.Lobby.Social;
using Server;

namespace Tests;

public class FriendsTests
{
    [Fact]
    public void WhoCancelsARequestThatWasAcceptedMeanwhileSeesHisNewFriend()
    {
        using var game = new Played().EnterLobby("민수").OpenPage("SceneFriend");
        using var other = game.Another().EnterLobby("지영");
        var (friends, id) = (game.App.Service<FriendManager>(), other.Store.authData.userId!);
        game.Do(() => friends.FriendAction(P_SOCIAL_ACT.REQUEST, id));
        game.Until(() => friends.GetList(TYPE_STATUS.SENTREQ).Count == 1);
        // The other player accepts by a bare request, so the first client still lists the request
        // as sent. Its CANCEL is therefore out of date, and the answer must turn the entry into a
        // friend instead of dropping it.
        other.Ask(new ToS_FRIEND_ACTION { action = P_SOCIAL_ACT.ACCEPT, targetId = game.Store.authData.userId });
        game.Do(() => friends.FriendAction(P_SOCIAL_ACT.CANCEL, id));
        game.Until(() => friends.GetList(TYPE_STATUS.FRIEND).Count == 1);
        Assert.Empty(friends.GetList(TYPE_STATUS.SENTREQ));
    }

    [Fact]
    public void AStrangerBecomesAFriendWhoReturnsAGift()
    {
        using var game = new Played().EnterLobby("민수").OpenPage("SceneFriend");
        var friends = game.App.Service<FriendManager>();
        // People take their time to answer. Hardly anybody refuses.
        for (var asked = 1; asked <= 3 && friends.GetList(TYPE_STATUS.FRIEND).Count == 0; asked++)
        {
            game.Press("tab4");
            game.Press("btn_recommended");
            // The recommendations come as eight rows; the invite button is pressed only when they
            // are there.
            game.Until(() => Rows(game).Length == 8);
            game.Press("btn_invite");
            game.For(0.5);
            game.Press("btn_submit");
            game.Until(() => friends.GetList(TYPE_STATUS.SENTREQ).Count == 1);
            // Twenty requests a day are allowed, and each round of the loop uses one: 19 are left
            // after the first, 18 after the second.
            Assert.Equal(20 - asked, friends.todayLeftRequestCount);
            Played.Frame(game.App, 300);
            Visit(game);
            // Accepted or refused, an answered request leaves the sent list. Only the friend list
            // tells which it was, and that decides whether the loop asks again.
            Assert.Empty(friends.GetList(TYPE_STATUS.SENTREQ));
        }
        var friend = Assert.Single(friends.GetList(TYPE_STATUS.FRIEND));
        game.Press("btn_gift");
        // A gift can be sent once a day, so just after sending, nearly 86,400 seconds must be
        // left. The margin of 400 covers the time the test itself takes.
        game.Until(() => friends.GetInfoDataOrNull(friend.pid)!.GetTimeLeft() > 86_000);
        Assert.DoesNotContain(friends.GetList(TYPE_STATUS.FRIEND), one => one.GetTimeLeft() <= 0);

        // Four hours give the friend time to send something back; the gift is then looked for in
        // the mail by its sender.
        Played.Frame(game.App, 4 * 3600);
        for (var visit = 0; visit < 2; visit++) Visit(game);
        var mail = game.Ask(new ToS_MESSAGE_DATA()).Reply!.messages!.Values;
        Assert.Single(mail, message => message is { reward: "CHIP:1000000" } && message.sender == friend.pid);
    }

    [Fact]
    public void RecommendationsCanBeAskedForAgainAfterTheServersPause()
    {
        using var game = new Played().EnterLobby();
        game.Do(FriendManager.GetInstance().RecommendedFriends);
        // One second after asking, the button must still be waiting; five seconds later it must be
        // ready. The pause thus has to end between these two moments.
        game.For(1);
        game.Do(() => Assert.False(FriendManager.GetInstance().IsRecommendReady()));
        game.For(5);
        game.Do(() => Assert.True(FriendManager.GetInstance().IsRecommendReady()));
    }

    [Fact]
    public void TwoPlayersFindAskAndForgetEachOther()
    {
        using var minsu = new Played().EnterLobby("민수");
        using var jiyeong = minsu.Another().EnterLobby("지영");
        string id = minsu.Store.authData.userId, other = jiyeong.Store.authData.userId;
        Assert.Equal(["지영"],
            minsu.Ask(new ToS_FRIEND_SEARCH { searchNick = "지영" }).Reply!.searchList!.Values.Select(found => found.nickname));
        // Both sides see the same friendship from their own end: SENTREQ for the one who asks,
        // FRIEND for the one who accepts.
        Assert.Equal("SENTREQ", Act(minsu, "REQUEST", other)?.status);
        Assert.Equal("FRIEND", Act(jiyeong, "ACCEPT", id)?.status);
        Assert.True(Act(jiyeong, "SENDGIFT", id)?.msgLeftSec > 86_000);
        Assert.Contains(minsu.Ask(new ToS_MESSAGE_DATA()).Reply!.messages!.Values, message => message.sender == other);
        // A deleted friend is reported as a key with a null value, not by leaving the key out. The
        // other side's update says it the same way, which is why ContainsKey is checked before the
        // null.
        Assert.Null(Act(minsu, "DELETE", other));
        var left = jiyeong.Ask(new ToS_FRIEND_INFO()).Reply!.updatedFriendData!;
        Assert.True(left.ContainsKey(id) && left[id] == null);
        // What the list of the other one no longer fits is refused.
        Assert.NotNull(jiyeong.Ask(new ToS_FRIEND_ACTION { action = "ACCEPT", targetId = id }).Error);
    }

    [Fact]
    public void WhoComesByALinkCountsOnceHoweverBadTheLineIs()
    {
        using var minsu = new Played().EnterLobby("민수");
        // The first attempt to make the link gets no answer; only after Retry does the text reach
        // the clipboard.
        minsu.Line.Lose();
        minsu.Do(() => LinkedInviteManager.GetInstance().CreateShortLink());
        minsu.Until(() => minsu.Screens.Seen.Contains("network error"));
        minsu.Do(minsu.Screens.Retry);
        minsu.Until(() => minsu.App.Platform.Clipboard != "");
        using var jiyeong = minsu.Another();
        // The link is the first line of the copied text, and the newcomer's app is told that it
        // was opened through it.
        jiyeong.App.Service<LinkService>().Opened = minsu.App.Platform.Clipboard.Split('\n')[0];
        // The hello and the sign-in's service answer, the link's does not.
        jiyeong.Line.Change(answer => answer);
        // Passing an answer on unchanged uses up one place in the line, so that Lose strikes the
        // third answer. The order of these calls decides which request fails.
        jiyeong.Line.Change(answer => answer);
        jiyeong.Line.Lose();
        jiyeong.Open().Tap("pop_common/btn_submit");
        jiyeong.SignInWith("btn_google", "지영");
        jiyeong.Arrive();
        // Reports the same inviter once more, as a repeated request after a lost answer would. The
        // count below must stay at 1.
        jiyeong.Ask(new ToS_INIT { initParams = new() { ["LINKED_KEY"] = minsu.Store.authData.userId } });
        // Ten rounds are put into the server's log instead of being played.
        for (var round = 0; round < 10; round++)
            jiyeong.Server.Context.Accounts.Commit(ledger => ledger.Log(new(jiyeong.Store.authData.userId, "POKER7", "", Asset.Chip, 1, 1)));
        // The newcomer's lobby request goes first, then the inviter's, whose answer brings the
        // count and the reward to the client.
        jiyeong.Ask(new ToS_LOBBY());
        minsu.Ask(new ToS_LOBBY());
        var invite = minsu.App.Service<LinkedInviteManager>();
        Assert.Equal((1, true), (invite.COUNT, invite.HasReward));
        minsu.Do(() => LinkedInviteManager.SendEvent("R1"));
        minsu.Until(() => !invite.HasReward);
    }

    [Fact]
    public void AnInvitationEventIsReadAsItIsWritten()
    {
        using var app = new App();
        var invite = LinkedInviteManager.GetInstance();
        invite.InitData(new()
        {
            ["RWD_LIST"] = "R1,R2,R3", ["R1"] = "1=COIN:100", ["R2"] = "3=COIN:300", ["R3"] = "nonsense", ["RCVD"] = "R1", ["COUNT"] = "2",
        });
        Assert.Equal((2, 3), (invite.COUNT, invite.COUNT_MAX));
        // R1 has been received already and R2 asks for 3 where the count is 2. R3, whose text
        // names no number, remains as one that can be taken.
        Assert.Equal(["R3"], invite.rewards.Where(invite.CanTake).Select(reward => reward.key));
        // An update without COUNT leaves the old count at 2 instead of setting it to zero.
        invite.InitData(new() { ["RWD_LIST"] = "R1" });
        Assert.Equal(2, invite.COUNT);
    }

    /// <summary>
    /// The largest fitting unit wins and is cut down: 25 hours are one day, 1.5 hours are one hour,
    /// and 0.001 hours, under four seconds, are "just now".
    /// </summary>
    [Theory]
    [InlineData(31 * 24, "30일 넘게 미접속")]
    [InlineData(8 * 24, "7일 넘게 미접속")]
    [InlineData(25, "1일 전 접속")]
    [InlineData(1.5, "1시간 전 접속")]
    [InlineData(0.001, "방금 전 접속")]
    public void TheLastVisitIsToldInWords(double hours, string text)
    {
        using var game = new Played().EnterLobby();
        var told = "";
        game.Do(() => told = ViewFriendInfo.GetTimeShortString(TimeSpan.FromHours(hours)));
        Assert.Equal(text, told);
    }

    /// <summary>
    /// The share is wins over games: 3 of 4 is 75%, 1 of 3 is 33.33% with two decimals. No games at
    /// all must give 0% and not a division by zero.
    /// </summary>
    [Theory]
    [InlineData(3, 1, "3승 1패 (승률 75%)")]
    [InlineData(1, 2, "1승 2패 (승률 33.33%)")]
    [InlineData(0, 0, "0승 0패 (승률 0%)")]
    public void ARecordHasItsShareOfWins(int win, int lose, string text)
    {
        using var app = new App();
        Assert.Equal(text, ViewFriendInfoDetail.Record(new() { win = win, lose = lose }));
    }

    /// <summary>
    /// Fits only actions that the server accepts and answers with an entry for the target; null
    /// means that the entry is gone. Expected refusals are checked through Ask and its Error.
    /// </summary>
    private static P_FriendData? Act(Played game, string action, string target) =>
        game.Ask(new ToS_FRIEND_ACTION { action = action, targetId = target }).Reply!.updatedFriendData![target];

    private static SlotFriend[] Rows(Played game) => [.. game.App.Stage.Drawn.OfType<SlotFriend>()];

    /// <summary>
    /// Waits until the list is loaded again, so a caller may read the new state at once.
    /// </summary>
    private static void Visit(Played game)
    {
        game.Do(() => GameSceneManager.GetInstance().Go("SceneLobby"));
        game.Do(() => GameSceneManager.GetInstance().Go("SceneFriend"));
        game.Until(() => game.App.Service<FriendManager>().isLoaded);
        game.For(0.3);
    }
}
