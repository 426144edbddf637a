/*
 * Checks how popups share the screen and the keyboard: which one hears the back key or Enter,
 * which one darkens, what a message box does when another takes its place, and how toasts queue.
 * Popups are opened through PopupManager inside game.Do, time is moved with game.For, and
 * game.Popups gives the names of the open ones, the newest last. Several tests turn on pauses of
 * fractions of a second, because a key pressed again too soon is ignored on purpose. The rest
 * cover single popups: login, invitation, nickname, push consent and the message about time
 * played.
 */
using Client;
using Client.Account;
using Client.Lobby.Progression;
using Client.Lobby.Social;
using Client.Ui;

namespace Tests;

public class PopupTests
{
    [Fact]
    public void TheBackKeyClosesTheNewestOfFourAndOnlyTheTopmostDarkens()
    {
        using var game = new Played().ShowPopups();
        game.Do(() =>
        {
            var manager = PopupManager.GetInstance();
            foreach (var name in (string[])["pop_coupon", "pop_maxAlert", "pop_changeNick", "pop_coupon", "pop_toast", "pop_eventCaution"])
                manager.Open(name);
        });
        game.For(1);
        // The coupon was opened again, which lifted it; the toast neither darkens nor hears the key.
        string[] order = ["pop_maxAlert", "pop_changeNick", "pop_coupon", "pop_toast", "pop_eventCaution"];
        Assert.Equal(order, game.Popups);
        while (game.Popups.Length > 1)
        {
            var dark = game.App.Stage.Drawn.OfType<DimmedArea>().Where(area => area.Touchable).ToList();
            // The one area that takes touches must belong to the newest popup other than the
            // toast, and it moves down as each is closed.
            Assert.Equal(game.Popups.Last(name => name != "pop_toast"), Assert.Single(dark).Parent!.Name);
            game.Back();
            game.For(0.3);
        }
        Assert.Equal(["pop_toast"], game.Popups);
        // Right after the last popup has closed, the back key is ignored; only after a rest does
        // it ask whether to leave the game.
        game.For(0.5);
        game.Back();
        Assert.Equal("pop_common", game.Popups[^1]);
        game.For(0.5);
        game.Back();
        Assert.Equal(["pop_toast"], game.Popups);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMessageInThePlaceOfAnotherDarkensNoFurther(bool toast)
    {
        using var game = new Played().ShowPopups();
        game.Do(() =>
        {
            PopCommon.Create("", "1", useClose: true);
            if (toast) PopToast.AddList("2");
        });
        game.For(0.5);
        var dark = Darkness();
        game.Do(() =>
        {
            PopupManager.GetInstance().Close<PopCommon>();
            PopupManager.GetInstance().Open<PopCoupon>();
        });
        // Twenty frames cover a third of a second, in which one popup fades out and the other in.
        // Their shades together must not be darker than the first alone.
        for (var frame = 0; frame < 20; frame++)
        {
            Assert.InRange(Darkness(), 0, dark + 0.01f);
            game.Step(1 / 60.0);
        }

        // Shades multiply the light that is left: two of 0.5 leave 0.25, a darkness of 0.75.
        float Darkness() => 1 - game.App.Stage.Drawn.OfType<DimmedArea>().Aggregate(1f, (light, area) => light * (1 - area.Alpha));
    }

    [Fact]
    public void APopupThatIsClosingLeavesPressesToTheOneBelow()
    {
        using var game = new Played().ShowPopups();
        game.Do(() => PopupManager.GetInstance().Open("pop_coupon"));
        game.Do(() => PopupManager.GetInstance().Open("pop_maxAlert"));
        game.For(0.5);
        game.Do(() =>
        {
            var open = PopupManager.GetInstance().Opened;
            open[^1].Close();
            // The tap falls on the button of the popup that is already closing, so the list is
            // empty only if the popup below received it.
            game.App.Pointer.Tap(open[^1].All<PopupFrame>().Single().CloseButton);
        });
        Assert.Empty(game.Popups);
    }

    [Fact]
    public void WhatFollowsTheEndOfAPopupRunsOnce()
    {
        using var game = new Played().ShowPopups();
        var ran = 0;
        game.Do(() =>
        {
            // The coupon is opened again twice and closed each time. The action belongs to the
            // first closing and must be gone by the second.
            PopupManager.GetInstance().Open<PopCoupon>().OnPopupClose = () => ran++;
            for (var times = 0; times < 2; times++) PopupManager.GetInstance().Open<PopCoupon>().Close();
        });
        Assert.Equal(1, ran);
    }

    [Fact]
    public void TheMessageBoxRunsWhatWasAddedOnceAndAnswersAReplacedQuestionWithNo()
    {
        using var game = new Played().ShowPopups();
        var said = new List<string>();
        // Each call reuses the one message box and notes which answer every question got, so the
        // list shows both the answers and their order.
        void Ask(string name, string cancel = "", Action? then = null) => game.Do(() =>
        {
            var box = PopCommon.Create("", name, cancel: cancel);
            box.OnSubmit += () => { said.Add(name + " yes"); then?.Invoke(); };
            box.OnCancel += () => said.Add(name + " no");
        });
        void Submit()
        {
            game.For(0.5);
            game.Press("btn_submit");
        }

        // Plain messages share an answer; the back key is none.
        Ask("1");
        Ask("2");
        // A message without a cancel button stays open on the back key, and neither handler may
        // run.
        game.Back();
        Submit();
        Assert.Equal(["1 yes", "2 yes"], said);

        // A message over a question must not say yes to it.
        said.Clear();
        Ask("quit?", "아니요");
        Ask("network");
        Submit();
        Assert.Equal(["quit? no", "network yes"], said);

        // A question asked by an answer keeps its own actions.
        said.Clear();
        // The second question is created while the first one's answer is still running, so
        // clearing the box after an answer must not take the new actions with it.
        Ask("first?", "아니요", () => PopCommon.Create("", "second?", cancel: "아니요").OnSubmit += () => said.Add("second yes"));
        Submit();
        Submit();
        Assert.Equal(["first? yes", "second yes"], said);
        Assert.Empty(game.Popups);

        // Enter answers only a question by which nothing is lost.
        Ask("buy?", "아니요");
        game.For(1);
        game.Hit(Key.Enter);
        Assert.Single(game.Popups);
        // The exit question takes the place of the purchase and, unlike it, is put away by Enter.
        game.Do(PopCommon.AskExit);
        game.For(1);
        game.Hit(Key.Enter);
        Assert.Empty(game.Popups);
    }

    /// <summary>
    /// The gap between presses counts, not the time since the message came: five presses 0.3 s
    /// apart reach 1.2 s past the first and still leave the second message, while a gap of 0.5 s
    /// lets the next press close it.
    /// </summary>
    [Theory]
    [InlineData(Key.Enter, 2, 0.2, 1)]
    [InlineData(Key.Enter, 2, 0.35, 1)]
    [InlineData(Key.Enter, 5, 0.3, 1)]
    [InlineData(Key.Enter, 2, 0.5, 0)]
    [InlineData(Key.Escape, 3, 0.35, 1)]
    public void AKeyPressedAgainClosesNoMessageThatCameMeanwhile(Key key, int presses, double pause, int left)
    {
        using var game = new Played().ShowPopups();
        game.Do(() => PopCommon.Create("", "1", useClose: true).OnPopupClose += () => PopCommon.Create("", "2", useClose: true));
        game.For(0.5);
        game.Hit(key);
        for (var press = 2; press <= presses; press++)
        {
            game.For(pause - 0.05);
            game.Hit(key);
        }
        Assert.Equal(left, game.Popups.Length);
        // After a rest the same key works again, so the message is not blocked for good.
        game.For(0.5);
        game.Hit(key);
        Assert.Empty(game.Popups);
    }

    [Fact]
    public void WhoClosesTheLastPopupTwiceIsNotAskedWhetherHeLeavesTheGame()
    {
        using var game = new Played().ShowPopups();
        game.Do(() => PopCommon.Create("", "1", useClose: true));
        game.For(0.5);
        game.Hit(Key.Escape);
        game.For(0.2);
        // Only 0.2 s after the first press, this one is taken for a repeat and opens no exit
        // question; the press after 0.5 s does.
        game.Hit(Key.Escape);
        Assert.Empty(game.Popups);
        game.For(0.5);
        game.Hit(Key.Escape);
        Assert.Equal(["pop_common"], game.Popups);
    }

    [Fact]
    public void ToastsWaitForEachOtherAndLeaveWhenThePageChanges()
    {
        using var game = new Played().ShowPopups();
        // SingleOrDefault throws if two popups are open, so this also checks that toasts do not
        // overlap.
        string Shown() => game.App.SceneService<PopupManager>().Opened.SingleOrDefault()?.All<Label>().First().Text ?? "";
        game.Do(() =>
        {
            foreach (var text in (string[])["1", "2", "3"]) PopToast.AddList(text);
        });
        Assert.Equal("[000417]1[-]", Shown());
        // A toast lasts about 3.5 s: the first is still there at 3.4 s, and the second has
        // replaced it by 3.6 s.
        game.For(3.4);
        Assert.Equal("[000417]1[-]", Shown());
        game.For(0.2);
        Assert.Equal("[000417]2[-]", Shown());
        game.For(1);
        // The page changes about a second into the second toast and cuts it short; the third,
        // still waiting, is shown all the same and for its full time.
        game.Do(() => GameSceneManager.GetInstance().sceneName = "SceneShop");
        game.For(0.6);
        Assert.Equal("[000417]3[-]", Shown());
        game.For(3.6);
        Assert.Equal("", Shown());
    }

    [Fact]
    public void WhatAMessageAllowedIsForgottenByTheNext()
    {
        using var game = new Played().ShowPopups();
        // The exit question may be put away by Enter. It is cancelled here so that the next
        // question in the same box shows whether that permission lingers.
        game.Do(PopCommon.AskExit);
        game.For(0.5);
        game.Press("btn_cancel");
        var answers = 0;
        game.Do(() =>
        {
            var question = PopCommon.Create("", "1", "yes", "no");
            question.BackRefuses = true;
            question.OnSubmit += () => answers++;
        });
        game.For(0.5);
        game.Hit(Key.Enter);
        Assert.Equal((0, "pop_common"), (answers, game.Popups[^1]));
        game.Press("btn_submit");
        Assert.Equal(1, answers);
        // BackRefuses was set for the question before. This one does not set it, so the back key
        // must leave it open.
        game.Do(() => PopCommon.Create("", "2", "yes", "no"));
        game.For(0.5);
        game.Back();
        Assert.Equal(["pop_common"], game.Popups);
    }

    [Fact]
    public void TheNoteOnAFormLeavesTheKeyboardToWhatIsMissing()
    {
        using var game = new Played().ShowPopups();
        game.Do(() => PopupManager.GetInstance().Open<PopOrvantaLogin>().Init(PopOrvantaLogin.PopType.Login));
        game.For(0.5);
        game.App.Keyboard.Type("moon");
        game.For(0.1);
        // Enter with the second field empty brings up a note, but the focus goes to that field, so
        // the letters typed next land there.
        game.Hit(Key.Enter);
        game.App.Keyboard.Type("abc");
        game.For(0.1);
        Assert.Equal(["moon", "abc"], game.App.Stage.Drawn.OfType<TextInput>().Select(field => field.Text));
    }

    // The page that follows, the button pressed; whether the invitation stays, and whether the player goes to his friend.
    [Theory]
    [InlineData("SceneShop", "", true, false)]
    [InlineData("SceneMiniGame", "", false, false)]
    [InlineData("", "btn_reject", false, false)]
    [InlineData("", "btn_accept", false, true)]
    public void AnInvitationWaitsForAnAnswerWhereItMayInterrupt(string page, string button, bool stays, bool goes)
    {
        using var game = new Played().EnterLobby().ShowPopups();
        game.Do(() => PopInviteNotice.Create("p1", "CPP10K", 12, "", "달빛[ff0000]"));
        game.For(0.6);
        // An empty page or button means that this step does not happen in the row.
        if (page.Length > 0) game.Do(() => GameSceneManager.GetInstance().sceneName = page);
        if (button.Length > 0) game.Press(button);
        game.For(0.6);
        Assert.Equal(stays, game.Popups.Contains("pop_inviteNotice"));
        // Accepting is recognised by the request to enter a game among the messages sent to the
        // server.
        Assert.Equal(goes, game.Line.Sent.Exists(sent => sent.StartsWith("ToS_ENTER_GAME")));
    }

    // What is written, what the server gets; an empty text for a message instead, none for nothing at all.
    [Theory]
    [InlineData("민수", null)]
    [InlineData("새", "")]
    [InlineData("새이름", "새이름")]
    [InlineData("새이름😀", "새이름")]
    [InlineData("아홉자나되는긴이름", "")]
    [InlineData("여덟자나되는이름", "여덟자나되는이름")]
    public void ANicknameHasTwoToEightLetters(string written, string? sent)
    {
        using var game = new Played().EnterLobby("민수").ShowPopups();
        game.Do(() => PopupManager.GetInstance().Open<PopChangeNick>());
        game.Do(() => game.App.SceneService<PopupManager>().Opened[^1].All<TextInput>().Single().Text = written);
        game.Press("btn_submit");
        game.For(0.5);
        // A name that is unchanged leaves the form open without a word, a refused one adds a
        // message, and an accepted one closes all. The emoji is dropped before the name is sent.
        Assert.Equal(sent switch { null => ["pop_changeNick"], "" => ["pop_changeNick", "pop_common"], _ => [] }, game.Popups);
        Assert.Equal(string.IsNullOrEmpty(sent) ? "민수" : sent, game.Store.settingData.nickname);
    }

    // Before and after the tap, what it comes to, and the message.
    [Theory]
    [InlineData("00", "10", "10", "push_on")]
    [InlineData("10", "00", "00", "push_off")]
    [InlineData("00", "01", "11", "push_all_on")]
    [InlineData("11", "01", "00", "push_all_off")]
    [InlineData("10", "11", "11", "push_night_on")]
    [InlineData("11", "10", "10", "push_night_off")]
    [InlineData("10", "10", "10", null)]
    public void NewsAtNightNeedsNewsAtAll(string before, string after, string result, string? message)
    {
        using var game = new Played().ShowPopups();
        static bool On(char sign) => sign == '1';
        (bool, bool) came = default;
        // The two signs are news and news at night. Turning on night alone turns on both, 00 to
        // 11, and turning off news takes night with it, 11 to 00.
        game.Do(() => came = PopAgree.ChangePushOptions(On(before[0]), On(before[1]), On(after[0]), On(after[1])));
        Assert.Equal((On(result[0]), On(result[1])), came);
        var now = game.App.Clock.Now;
        var shown = game.App.SceneService<PopupManager>().Opened.SingleOrDefault()?.All<Label>().First().Text;
        // The text carries the date of the app's clock; a tap that changes nothing gives no
        // message.
        game.Do(() => Assert.Equal(message == null ? null : LocalizingManager.GetStr(message, now.Year, now.Month, now.Day), shown));
    }

    [Fact]
    public void TheTimePlayedIsToldEveryHour()
    {
        using var game = new Played().ShowPopups();
        GameTimeMsgManager? played = null;
        game.Do(() => played = GameTimeMsgManager.GetInstance());
        // Each frame is slightly longer than a minute, so rounding cannot lose one: 59 * 60.01 s
        // is 3,540.59 s, still 59 whole minutes, and one frame more makes 60.
        for (var minute = 0; minute < 59; minute++) Played.Frame(game.App, 60.01);
        Assert.Equal((59, 0), (played!.GetPlaytime(), game.Popups.Length));
        Played.Frame(game.App, 60.01);
        Assert.Equal(60, played.GetPlaytime());
        Assert.Equal(["pop_gameTimeMsg"], game.Popups);
        // The message leaves by itself, without an answer.
        game.For(6.1);
        Assert.Empty(game.Popups);
    }
}
