/*
 * Checks the inbox as the player uses it: taking gifts, uncovering a mailed ticket, losing a gift
 * that runs out, and reading notices. Mail for a test is put into the server's ledger with
 * Mailbox.Send while another page is open, and going to SceneInbox then shows it. Rows returns the
 * mail items now drawn, so the tests follow the list by its length.
 */
using Client;
using Client.Lobby;
using Client.Lobby.Social;
using Server;

namespace Tests;

public class InboxTests
{
    [Fact]
    public void AGiftGoesIntoTheWalletAndOutOfTheInbox()
    {
        using var game = new Played().EnterLobby("민수").OpenPage("SceneInbox");
        var money = game.Store.playerData;
        var before = money.chip;
        Assert.Equal("Y", money.dic_msg["NEW"]);
        // The first row offers a video.
        Assert.Equal(3, Rows(game).Length);
        // Each press takes the first gift in the list, and the next waits until the row has gone.
        // Together they bring 100,000,000 chips and 20 rubies on top of the starting 100.
        game.Press("btnRcv");
        game.Until(() => Rows(game).Length == 2);
        game.Press("btnRcv");
        game.Until(() => Rows(game).Length == 1);
        game.Until(() => money.chip == before + 100_000_000);
        Assert.Equal(120, money.ruby);
    }

    [Fact]
    public void AMailedTicketKeepsItsPrizeUnseenUntilItIsUncovered()
    {
        using var game = new Played().EnterLobby("민수").OpenPage("SceneJackpot").SeeGifts();
        var player = game.Store.authData.userId;
        game.Server.Context.Accounts.Commit(ledger => Mailbox.Send(ledger, player, new() { Reward = "LOTTERYTICKET_ROYAL" }));
        game.Do(() => GameSceneManager.GetInstance().Go("SceneInbox"));
        game.For(0.5);
        // Money reads the amounts shown on the page, not the store: the player must not be able to
        // tell the prize from them while the ticket is still covered.
        var before = Money();
        game.Do(() => Rows(game).Single(row => row.Find("lotteryticket_royal")!.Active).Find("btnRcv")!.Clicked!());
        game.Until(() => game.Popups is ["pop_lottery"]);
        game.For(2);
        Assert.Equal(before, Money());
        // Going back from the ticket is what lets the shown amounts change.
        game.Back();
        game.Until(() => Money() != before);

        (string, string) Money() => (game.Read<ViewChip>(), game.Read<ViewCoin>());
    }

    [Fact]
    public void AGiftWhoseTimeEndsBeforeThePlayersEyesLeavesTheList()
    {
        using var game = new Played().EnterLobby("민수").OpenPage("SceneJackpot");
        var player = game.Store.authData.userId;
        game.Server.Context.Accounts.Commit(ledger =>
            Mailbox.Send(ledger, player, new() { Text = "쪽지", Reward = "CHIP:1", Until = game.Server.Context.Now + 60 }));
        game.Do(() => GameSceneManager.GetInstance().Go("SceneInbox"));
        game.For(0.5);
        // The mail lasts 60 seconds from when it was sent, so it runs out while its row is still
        // drawn. Pressing the button of this stale row must remove it.
        game.Step(60);
        game.Do(() => Rows(game).Single(row => row.All<Label>().Any(label => label.Text == "쪽지")).Find("btnRcv")!.Clicked!());
        game.Until(() => !game.Sight.Shows("쪽지"));
    }

    [Fact]
    public void ANoticeIsReadAndDeleted()
    {
        using var game = new Played().EnterLobby("민수").OpenPage("SceneInbox");
        game.Press("tab3");
        game.For(0.2);
        // Deletes notices until one is left: with three rows, left runs 2, 1 and matches the rows
        // that remain after each deletion.
        for (var left = Rows(game).Length - 1; left > 0; left--)
        {
            game.Press("btnRcv");
            game.Until(() => game.Popups is ["pop_notice"]);
            game.For(0.5);
            game.Press("btn_1");
            game.Until(() => Rows(game).Length == left && game.Popups is []);
        }
        // The last notice is only opened. Reading it must clear the alert for messages, while NEW
        // stays "Y".
        game.Press("btnRcv");
        game.Until(() => game.Store.playerData.dic_msg["NEW"] == "Y" && !MessageIsNew(game));
    }

    /// <summary>
    /// Only the largest unit is told: 90,061 seconds are a day, an hour, a minute and a second, and
    /// read as one day. Zero and less give an empty text.
    /// </summary>
    [Theory]
    [InlineData(90_061, "1일")]
    [InlineData(3_600, "1시간")]
    [InlineData(59, "59초")]
    [InlineData(0, "")]
    [InlineData(-1, "")]
    public void TheTimeLeftIsToldInItsLargestUnit(long seconds, string text) => Assert.Equal(text, MailItem.GetLeftTime(seconds));

    private static bool MessageIsNew(Played game) => game.App.Service<MessageManager>().IsNewAlert();

    private static MailItem[] Rows(Played game) => [.. game.App.Stage.Drawn.OfType<MailItem>()];
}
