/*
 * Follows whole sessions between the client and a server, from signing in to restart, and checks
 * what is sent, in which order and under which number. Played brings client and server together:
 * Do runs code in the game, Until and For let it go on, Ask sends one request and waits for its
 * end, Line records the requests and spoils answers, and Screens notes what the player would see.
 * Requests wait in one line, so one that is unanswered or unreadable holds up those behind it. A
 * repeated request keeps its number, and a coupon sent twice in this way is credited once.
 */
using System.Net;
using Client;
using Client.Net;

namespace Tests;

public class WebSessionTests
{
    /// <summary>
    /// These are the files a first sign-in downloads, in this order. The second sign-in below does
    /// without them.
    /// </summary>
    private static readonly string[] Tables = [.. TableManager.GeTableFileList(), LocalizingManager.csvFilename];

    [Fact]
    public void APlayerComesGetsANewNameUsesACouponAndLeaves()
    {
        using var player = new Played().EnterLobby("민수");
        // The number after a name is the request's place in the session. ToS_HELLO, ToS_AUTH and
        // the files come before the counting, so ToS_INIT is 1.
        Assert.Equal(["ToS_HELLO", "ToS_AUTH", .. Tables, "ToS_INIT 1", "ToS_LOBBY 2"], player.Line.Sent);
        Assert.Equal(["sign-in popups", "terms", "content", "notices"], player.Screens.Seen);
        Assert.Equal("민수", player.Store.settingData.nickname);
        Assert.True(player.Store.channelData.data.Count > 0);

        player.Ask(new ToS_CHANGE_SETTING { changeSettingData = new() { ["NICKNAME"] = "새이름" } });
        Assert.Equal("새이름", player.Store.settingData.nickname);

        var before = player.Store.playerData.chip;
        Assert.NotNull(player.Ask(new ToS_COUPON { couponCode = "WELCOME" }).Reply);
        Assert.True(player.Store.playerData.chip > before);
        // A used coupon is refused with a popup, which has nothing to do with the network and
        // needs no retry.
        Assert.Equal("TXT", player.Ask(new ToS_COUPON { couponCode = "WELCOME" }).Error!.errorPopup!.type);

        player.Do(player.Session.Restart);
        Assert.Equal("restart", player.Screens.Seen[^1]);
        // Restart empties the store as well as ending the session, so nothing of this player is
        // left for the next one.
        Assert.Equal((false, 0, ""), (player.Session.IsConnected(), player.Store.playerData.chip, player.Store.settingData.nickname));

        // The same player comes again: nothing is downloaded twice, and all is as it was.
        player.Line.Sent.Clear();
        player.EnterLobby("민수");
        Assert.Equal(["ToS_HELLO", "ToS_AUTH", "ToS_INIT 1", "ToS_LOBBY 2"], player.Line.Sent);
        Assert.Equal("새이름", player.Store.settingData.nickname);
    }

    [Theory]
    [InlineData("lost")]
    [InlineData("status 500")]
    public void AnAnswerThatDoesNotComeIsAskedForAgainAndChargesOnce(string fault)
    {
        using var player = new Played().EnterLobby();
        var before = player.Store.playerData.chip;
        // Either the answer is lost or it is an error of the server. The client has to treat both
        // alike, so all that follows holds for both.
        if (fault == "lost") player.Line.Lose();
        else player.Line.Answer(HttpStatusCode.InternalServerError);
        player.Line.Sent.Clear();
        RequestObject<ToC_COUPON>? coupon = null;
        RequestObject<ToC_LOBBY>? lobby = null;
        // Both requests are made in one go, so the lobby is already waiting behind the coupon when
        // the answer fails.
        player.Do(() =>
        {
            coupon = WebServerIO.GetInstance().Request(new ToS_COUPON { couponCode = "WELCOME" }, true);
            lobby = player.Session.Lobby(false);
        });
        player.Until(() => player.Screens.Seen.Contains("network error"));
        player.For(1);
        // Even after another second there is one request: the client does not repeat it by itself,
        // and the lobby is not sent past it.
        Assert.Equal(["ToS_COUPON 3"], player.Line.Sent);
        Assert.Equal(0, player.Screens.Dimmed);

        player.Do(player.Screens.Retry);
        player.Until(() => lobby!.Ended);
        // The retry sends the coupon again under its old number 3, and only after its answer does
        // the lobby follow with 4.
        Assert.Equal(["ToS_COUPON 3", "ToS_COUPON 3", "ToS_LOBBY 4"], player.Line.Sent);
        var after = player.Store.playerData.chip;
        Assert.True(after > before);
        // The coupon is used up, and a fresh look at the lobby shows the same chips, so the
        // repeated request did not pay twice.
        Assert.NotNull(player.Ask(new ToS_COUPON { couponCode = "WELCOME" }).Error);
        player.Ask(new ToS_LOBBY());
        Assert.Equal(after, player.Store.playerData.chip);
    }

    [Fact]
    public void OnABadLineEverythingHappensOnceAndInOrder()
    {
        using var player = new Played(options => options with { DroppedAnswers = 0.4 });
        // This is set before the sign-in, because its answers are dropped too. The test itself
        // never calls Retry.
        player.Screens.Patient = true;
        player.EnterLobby();
        var before = player.Store.playerData.chip;
        var answered = new List<string>();
        RequestObject<ToC_LOBBY>? last = null;
        player.Do(() =>
        {
            foreach (var code in new[] { "WELCOME", "WELCOME", "MOONLIGHT", "NOTHING", "MOONLIGHT" })
            {
                var coupon = WebServerIO.GetInstance().Request(new ToS_COUPON { couponCode = code }, true);
                // Success and refusal write into the same list, which makes the order of the
                // answers visible across requests.
                coupon.OnComplete += _ => answered.Add(code);
                coupon.OnTocError += _ => answered.Add("no " + code);
            }
            last = player.Session.Lobby(true);
        });
        player.Until(() => last!.Ended);
        Assert.Equal(["WELCOME", "no WELCOME", "MOONLIGHT", "no NOTHING", "no MOONLIGHT"], answered);
        // Two of the five requests succeed, WELCOME and MOONLIGHT once each, and together they are
        // worth 800,000,000. A repeat paid twice would show here.
        Assert.Equal(before + 800_000_000, player.Store.playerData.chip);
        // Without this the test could pass on a line that happened to drop nothing.
        Assert.Contains("network error", player.Screens.Seen);
        Assert.Equal(0, player.Screens.Dimmed);
    }

    [Theory]
    [InlineData("half a reply")]
    [InlineData("no bar")]
    [InlineData("another class")]
    [InlineData("a broken wallet")]
    public void AnUnreadableReplyStopsTheLineUntilARestart(string fault)
    {
        using var player = new Played().EnterLobby();
        // A reply is a class name, a bar and JSON. The cases break it at different depths: JSON
        // cut short, no bar to part it at, a readable reply of a class that was not asked for, and
        // a right one whose wallet throws when "1,2" is read.
        player.Line.Change(answer => fault switch
        {
            "half a reply" => answer[..(answer.Length / 2)],
            "no bar" => answer.Replace('|', ' '),
            "another class" => "ToC_EVENT|{}",
            _ => "ToC_LOBBY|{\"C_PlayerData\":{\"CHIP\":\"GAME:1,2\"}}",
        });
        var errors = new List<string>();
        RequestObject? lobby = null, coupon = null;
        player.Do(() =>
        {
            WebServerIO.GetInstance().OnErrorJson.Listen(errors.Add);
            lobby = player.Session.Lobby(true);
            coupon = WebServerIO.GetInstance().Request(new ToS_COUPON(), true);
        });
        player.Until(() => errors.Count > 0);
        player.For(1);
        // The coupon behind the unreadable reply is not sent, since the last request is still the
        // lobby.
        Assert.Equal("ToS_LOBBY 3", player.Line.Sent[^1]);
        Assert.Equal(0, player.Screens.Dimmed);

        player.Do(player.Session.Restart);
        // Restart ends the request that failed and the one that was still waiting, so nobody is
        // left waiting for either.
        Assert.True(lobby!.Ended && coupon!.Ended);
        player.EnterLobby();
        // The sign-in after the restart is readable again and adds no second error.
        Assert.Single(errors);
        Assert.True(player.Store.playerData.chip > 0);
    }

    [Fact]
    public void ARefusalKeepsTheNumberAndReachesEveryoneWhoAsked()
    {
        using var player = new Played().EnterLobby();
        var heard = new List<string>();
        player.Do(() =>
        {
            WebServerIO.GetInstance().OnError.Listen(error => heard.Add(error.errorPopup!.type!));
            var coupon = WebServerIO.GetInstance().Request(new ToS_COUPON { couponCode = "NOTHING" }, true);
            coupon.OnComplete += _ => heard.Add("complete");
            coupon.OnTocError += _ => heard.Add("refused");
        });
        player.Until(() => heard.Count == 2);
        // The one who made the request hears of the refusal first, then those who listen for
        // errors in general. OnComplete stays silent.
        Assert.Equal(["refused", "TXT"], heard);
        player.Ask(new ToS_COUPON { couponCode = "WELCOME" });
        // The refused coupon had number 3 and so has the next one: a refusal does not use the
        // number up.
        Assert.Equal(["ToS_COUPON 3", "ToS_COUPON 3"], player.Line.Sent[^2..]);
    }

    [Fact]
    public void TheNewerDeviceStays()
    {
        using var old = new Played().EnterLobby("민수");
        // Another client of the same server signs in under the same name, and so gets the same
        // user.
        using var newer = old.Another().EnterLobby("민수");
        Assert.Equal(old.Store.authData.userId, newer.Store.authData.userId);
        // The older device learns of it only with its next request, whose popup offers a restart.
        Assert.Contains("RESTART", old.Ask(new ToS_LOBBY()).Error!.errorPopup!.button);
        Assert.NotNull(newer.Ask(new ToS_LOBBY()).Reply);

        using var stranger = old.Another().EnterLobby("민지");
        Assert.NotEqual(old.Store.authData.userId, stranger.Store.authData.userId);
    }

    [Fact]
    public void AReplyOfAnEndedSessionTouchesNothing()
    {
        using var player = new Played().EnterLobby("민수");
        RequestObject<ToC_LOBBY>? late = null;
        var heard = false;
        // Request and Close happen in one go, so no reply can be handled between them.
        player.Do(() =>
        {
            late = player.Session.Lobby(true);
            late.OnComplete += _ => heard = true;
            player.Session.Close();
        });
        Assert.True(late!.Ended);
        Assert.Equal(0, player.Screens.Dimmed);
        // This gives the reply time to come in after the session has ended. Then somebody else
        // signs in, whose name it must not overwrite.
        player.For(0.1);
        player.EnterLobby("민지");
        Assert.False(heard);
        Assert.Equal("민지", player.Store.settingData.nickname);
    }

    [Fact]
    public void TheLobbyIsAskedForAgainAfterAGame()
    {
        using var player = new Played().EnterLobby();
        // The names are compared by their beginning, as a number follows each of them.
        int Asked() => player.Line.Sent.Count(name => name.StartsWith("ToS_LOBBY"));
        player.Do(player.Session.AutoLobbyCall);
        player.For(0.1);
        // The 1 is the lobby request of the sign-in itself: the first call after it sends nothing,
        // and the second one does.
        Assert.Equal(1, Asked());
        player.Do(player.Session.AutoLobbyCall);
        player.For(0.1);
        Assert.Equal(2, Asked());

        // The answer is replaced, so the client takes a game as entered without one being set up.
        // The next call then asks for the lobby at once.
        player.Line.Change(_ => "ToC_ENTER_GAME|{}");
        player.Ask(new ToS_ENTER_GAME());
        player.Do(player.Session.AutoLobbyCall);
        player.For(0.1);
        Assert.Equal(3, Asked());
    }

    [Fact]
    public void ANewSignInDropsAnUnfinishedOne()
    {
        using var player = new Played();
        player.Do(() => player.Session.Hello());
        // The sign-in below starts only when the answer to the greeting is in the store.
        player.Until(() => player.Store.helloData.gameUrl != "");
        player.Do(() =>
        {
            player.Session.IdpUserId = "nobody";
            player.Session.InitProcess();
        });
        // The sign-in as "nobody" has not led to a connection by now. EnterLobby then starts over,
        // and the unfinished one must not get in its way.
        player.For(0.2);
        Assert.False(player.Session.IsConnected());
        player.EnterLobby();
        Assert.True(player.Session.IsConnected());
    }
}
