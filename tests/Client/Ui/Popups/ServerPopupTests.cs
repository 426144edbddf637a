/*
 * Checks how ServerPopupManager turns the server's records into popups and works through its
 * queue. SystemPopAddList and SystemPopAddAction fill the queue, SystemPopNext shows the next
 * entry, and the player's answer or the end of a toast moves it on, unless the record is one that
 * must hold the player. Closing the session empties the queue.
 */
using Client.Ui;

namespace Tests;

/// <summary>What a server's record opens, what the player can answer, and whether the next record follows.</summary>
public class ServerPopupTests
{
    private const string Msg = "pop_serverMsg", Common = "pop_common";

    // Type, buttons asked for; popup, buttons shown; whether the first button moves the queue on.
    public static readonly TheoryData<string, string, string, string, bool> Records = new()
    {
        { "TXT", "", Msg, "확인", true },
        { "", "닫기", Msg, "닫기", true },
        { "SOMETHING", "하나=NONE&둘=CLOSE&셋=CLOSE", Msg, "하나 둘", true },
        { "CHANNEL", "이동=GAMEUI&닫기=CLOSE", Msg, "닫기 이동", true },
        { "BLOCKED", "문의하기=LINK", Msg, "문의하기", true },
        { "MAINTENANCE", "확인=CLOSE", Msg, "확인", true },
        { "MAINTENANCE", "확인", Msg, "확인", false },
        { "LOWVERSION", "업데이트=LINK&닫기=CLOSE", Msg, "업데이트 닫기", false },
        { "IMG", "보기=GAMEUI&닫기=CLOSE", "pop_serverImg", "닫기 보기", true },
        { "IMAGELINK", "", "pop_serverImgFullscreen", "자세히 보기", false },
        { "MAX_ALERT", "", "pop_maxAlert", "확인 가입하기", true },
        { "RESTORE", "", Common, "닫기 복구하기", false },
        { "PASSWORD", "", Common, "확인", false },
        { "VERIFYADULT", "", "pop_verification", "취소", false },
        { "PRD", "", "pop_infoProduct", "닫기", true },
        { "TOAST_TOP", "", "pop_toast", "", true },
        { "TOAST_MID", "", "pop_toastMiddle", "", true },
    };

    [Theory]
    [MemberData(nameof(Records))]
    public void ARecordOpensItsPopupAndTheAnswerMovesOn(string type, string button, string popup, string buttons, bool movesOn)
    {
        using var game = new Played().ShowPopups();
        var next = false;
        game.Do(() =>
        {
            var server = ServerPopupManager.GetInstance();
            // The action is queued first but runs after the record, because new records are put
            // ahead of what waits; it thus shows whether the record let the queue go on.
            server.SystemPopAddAction(() => next = true);
            server.SystemPopAddList([new()
            {
                // Each row gets the same options, though only some types need a picture or an
                // action.
                type = type, title = "제목", text = "내용[ff0000]", button = button,
                options = new() { ["IMAGE"] = "title/key", ["ACTION"] = "GAMEUI" },
            }]);
            server.SystemPopNext();
        });
        game.For(0.1);
        Assert.Equal(popup, game.Popups[^1]);
        // Buttons that are not on stage are left out: a record may ask for three, but two are
        // shown.
        var shown = game.App.SceneService<PopupManager>().Opened[^1].All<GameButton>().Where(one => one.OnStage).ToList();
        Assert.Equal(buttons, string.Join(' ', shown.Select(one => one.Label.Text)));
        Assert.False(next);
        if (shown.Count > 0) game.Press(shown[0].Name);
        // Toasts have no button and are over within these 4 s, which moves the queue on without an
        // answer.
        game.For(4);
        Assert.Equal(movesOn, next);
        // The condition reads as one of the three types, or MAINTENANCE that does not move on:
        // these stay open after the press. RESTORE and VERIFYADULT close, yet do not move the
        // queue on either.
        Assert.Equal(type is "LOWVERSION" or "IMAGELINK" or "PASSWORD" || !movesOn && type == "MAINTENANCE" ? 1 : 0, game.Popups.Length);
    }

    // What a session that has ended says has one button, back to the title. Nobody quits or leaves the game by Enter.
    [Theory]
    [InlineData("확인=RESTART", 0)]
    [InlineData("종료=QUIT", 1)]
    [InlineData("문의하기=LINK", 1)]
    public void EnterAcknowledgesAMessageWithOneButton(string button, int left)
    {
        using var game = new Played().ShowPopups();
        game.Do(() =>
        {
            ServerPopupManager.GetInstance().SystemPopAddList([new() { type = "TXT", text = "내용", button = button }]);
            ServerPopupManager.GetInstance().SystemPopNext();
        });
        game.For(0.5);
        Assert.Equal([Msg], game.Popups);
        // Enter presses the only button when it is RESTART; for QUIT and LINK the message stays
        // open.
        game.Hit(Key.Enter);
        game.For(0.5);
        Assert.Equal(left, game.Popups.Length);
    }

    [Fact]
    public void NewRecordsComeBeforeThoseThatWaitAndAClosedSessionDropsAll()
    {
        using var game = new Played().ShowPopups();
        var server = game.App.Service<ServerPopupManager>();
        static P_Popup Text(string text) => new() { type = "TXT", text = text };
        string Shown() => game.App.SceneService<PopupManager>().Get<PopServerMsg>().All<MessageText>().Single().Text;
        game.Do(() =>
        {
            server.SystemPopAddList([Text("1"), Text("2")]);
            server.SystemPopNext();
            // Record 1 is already on screen, so 3 and 4 go ahead of 2, in their own order.
            server.SystemPopAddList([Text("3"), Text("4")]);
        });
        foreach (var text in (string[])["1", "3", "4", "2"])
        {
            Assert.Equal(text, Shown());
            game.Press("btn_cancel");
            game.For(0.5);
        }
        Assert.Empty(game.Popups);
        game.Do(() =>
        {
            server.SystemPopAddList([Text("5")]);
            server.InitLobbyPopData(new() { noticeData = [new() { id = "6" }] });
            // Closing drops the queued record as well as the lobby notice, so the call after it
            // finds nothing to open.
            game.Session.Close();
            server.SystemPopNext();
        });
        Assert.Equal((0, 0), (game.Popups.Length, server.GetEnterLobbyPopCount()));
    }

    /// <summary>
    /// A single reward gets its own picture. Several at once, or a key other than RWD, fall back to
    /// the lucky box, and without options there is no picture.
    /// </summary>
    [Theory]
    [InlineData("RWD", "RUBY:30", "shop/rubies-dish")]
    [InlineData("RWD", "LUCKYBOX:1", "popup/luckybox")]
    [InlineData("RWD", "RUBY:30,COIN:5", "popup/luckybox")]
    [InlineData("OTHER", "", "popup/luckybox")]
    [InlineData(null, "", "")]
    public void AToastShowsWhatWasWon(string? key, string value, string icon) =>
        Assert.Equal(icon, PopToastMiddle.IconOf(new() { options = key == null ? null : new() { [key] = value } }));
}
