/*
 * Drives the game through its web requests when something goes wrong on the way: the answer gets
 * lost, is unreadable, or the server is closed. Each test builds a Played game, spoils its line or
 * its options, runs the game until a named popup stands alone, and presses a button there. What
 * follows is checked on the request, the active scene, the session or the quit flag.
 */
using Client.Net;

namespace Tests;

/// <summary>What the player sees of the session, and where his answers lead.</summary>
public class WebScreensTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALostAnswerIsAskedForAgainWhenThePlayerSaysSo(bool silently)
    {
        using var game = new Played().EnterLobby().ShowPopups();
        RequestObject<ToC_COUPON>? coupon = null;
        if (silently) game.Line.Swallow();
        else game.Line.Lose();
        game.Do(() => coupon = WebServerManager.GetInstance().SendCouponCode("WELCOME"));
        Assert.Equal(["pop_dimmed"], game.Popups);
        game.Until(() => game.Popups is ["pop_common"]);
        // Back must leave the question standing, since the next press still needs its button.
        game.Back();
        game.Press("btn_submit");
        // The same request object ends with a reply, so the second sending serves whoever held the
        // first.
        game.Until(() => coupon!.Ended);
        Assert.NotNull(coupon!.Reply);
        Assert.Equal(["pop_toastMiddle"], game.Popups);
    }

    [Fact]
    public void AnUnreadableAnswerBeginsTheGameAnew()
    {
        using var game = new Played().EnterLobby().ShowPopups();
        game.Line.Change(_ => "nonsense");
        game.Do(() => WebServerManager.GetInstance().SendCouponCode("WELCOME"));
        game.Until(() => game.Popups is ["pop_common"]);
        // The message may go with its scene; nothing else would come any more.
        game.Do(() => game.App.Scenes.Load(() => new Node("another")));
        game.Until(() => game.App.Scenes.Active?.Name == "another" && game.Popups is ["pop_common"]);
        game.For(0.5);
        game.Press("btn_submit");
        game.Until(() => game.App.Scenes.Active?.Name == "SceneIntro");
        Assert.False(game.Session.IsConnected());
    }

    [Fact]
    public void AClosedServerLeavesOnlyTheWayOut()
    {
        using var game = new Played(options => options with { Closed = "점검 중입니다." }).ShowPopups();
        game.Do(() => game.Session.Hello());
        game.Until(() => game.Popups is ["pop_serverMsg"]);
        game.Press("btn_cancel");
        Assert.True(game.App.QuitAsked);
        Assert.Equal(["pop_serverMsg"], game.Popups);
    }
}
