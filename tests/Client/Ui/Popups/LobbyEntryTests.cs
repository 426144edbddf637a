/*
 * Plays the entry to the lobby against a server: agreement, attendance calendars, the notice of
 * the day and the event page, with the gifts and marks that go with them. Enter fetches the lobby
 * data, loads a scene with three pages and starts the chain of popups; Close then puts them away
 * one at a time and checks that no other is open. Most tests repeat a step, on the same day or
 * past midnight, to see what is shown again and what is not. Time moves only through the game's
 * own clock, so midnight can be reached at will.
 */
using Client;
using Client.Lobby;
using Client.Lobby.Progression;
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Tests;

/// <summary>What greets a player at the entry to the lobby, played against the real server.</summary>
public class LobbyEntryTests
{
    [Fact]
    public void ANewPlayerAgreesSeesHisDaysReadsTheNoticeAndIsShownTheEvents()
    {
        using var game = new Played().ShowPopups();
        ToC_INIT? ready = null;
        using var listening = game.Session.OnInitComplete.Listen(reply => ready = reply);
        RequestObject<ToC_HELLO>? hello = null;
        game.Do(() => hello = game.Session.Hello());
        game.Until(() => hello!.Ended);
        game.Do(() =>
        {
            game.Session.IdpCode = "T";
            game.Session.IdpUserId = "dev:민수";
            game.Session.InitProcess();
        });
        game.Until(() => game.Popups.Contains("pop_agree"));
        // The back key must not put the agreement away: the button pressed next is still needed
        // for the session to become ready.
        game.Back();
        game.Press("btn_agreeAll");
        game.Until(() => ready != null);
        game.Do(() => Assert.True(PlayerSettingData.GetInstance().isTermsOfUse));

        Enter(game);
        Close(game, "pop_attend");
        Close(game, "pop_attendSpecial");
        Assert.Equal(["pop_notice"], game.Popups);
        // Leaving the notice by its button leads to the event page, and the notice must not be
        // waiting when the lobby returns.
        game.Press("btn_1");
        game.Until(() => game.App.Service<GameSceneManager>().sceneName == "SceneEvent");
        Assert.Empty(game.Popups);
        game.Do(() => game.App.Service<GameSceneManager>().Go("SceneLobby"));
        Assert.Empty(game.Popups);

        // The same day again: nothing is left to say.
        game.Ask(new ToS_EVENT_NOTICE());
        // The session is closed and the same account signs in again, so what was already seen must
        // be known from the account and not from the session.
        game.Do(game.Session.Close);
        game.EnterLobby("민수");
        Enter(game);
        game.For(1);
        Assert.Empty(game.Popups);
        Assert.Equal("SceneLobby", game.App.Service<GameSceneManager>().sceneName);
    }

    [Fact]
    public void TheEventPageReplacesNoOtherPageAndWhatWaitedForItStaysAwayFromATable()
    {
        using var game = new Played();
        game.SignIn("민수");
        game.ShowPopups();
        var pages = game.App.Service<GameSceneManager>();
        Enter(game);
        // The player leaves the lobby while the calendars are still open. Closing the last popup
        // must then not pull him to the event page, which replaces only the lobby.
        game.Do(() => pages.Go("SceneBaccaratRoomList"));
        Close(game, "pop_attend");
        Close(game, "pop_attendSpecial");
        Close(game, "pop_notice");
        game.Until(() => game.Popups.Length == 0);
        game.For(1);
        Assert.Equal("SceneBaccaratRoomList", pages.sceneName);

        game.Do(() => pages.Go("SceneLobby"));
        game.Do(PopupManager.GetInstance().InitStartLobbyPopup);
        game.Until(() => pages.sceneName == "SceneEvent");
        var shown = false;
        // The action waits behind the event page; going from there to a table must not set it off.
        game.Do(() => ServerPopupManager.GetInstance().SystemPopAddAction(() => shown = true));
        game.Do(() => pages.sceneName = "SceneInGamePoker");
        Assert.False(shown);
    }

    [Fact]
    public void ANoticeOfTheDayThatTheBackKeyClosedDoesNotComeAgain()
    {
        using var game = new Played();
        game.SignIn();
        game.ShowPopups();
        Enter(game);
        Close(game, "pop_attend");
        Close(game, "pop_attendSpecial");
        Assert.Equal(["pop_notice"], game.Popups);
        game.Back();
        Assert.Empty(game.Popups);
        // The chain is started a second time on the same day: with the notice already seen, it
        // goes straight to the event page.
        game.Do(PopupManager.GetInstance().InitStartLobbyPopup);
        game.Until(() => game.App.Service<GameSceneManager>().sceneName == "SceneEvent");
        Assert.Empty(game.Popups);
    }

    [Fact]
    public void AGiftOfTheDayIsCountedWhenItArrivesAndAlsoWhenItsCalendarIsPutAway()
    {
        using var game = new Played().EnterLobby().ShowPopups();
        game.Do(() => SceneLoadManager.GetInstance().NextLoadScene(Consts.SCENE_LOBBY));
        game.Until(() => game.Popups is ["pop_attend"]);
        // The store already holds both gifts, but the display holds them back: 50,000,000 for the
        // first calendar and 100,000,000 for the second, 150,000,000 together.
        Assert.Equal(StringUtil.ParseMoney(game.Store.playerData.chip - 150_000_000), game.Read<ViewChip>());
        game.For(2.5);
        Assert.Equal(StringUtil.ParseMoney(game.Store.playerData.chip - 100_000_000), game.Read<ViewChip>());
        game.Back();
        game.Until(() => game.Popups is ["pop_attendSpecial"]);
        game.For(0.5);
        // The second calendar is closed after half a second, before its gift has arrived, so the
        // closing itself must bring the display up to the full amount.
        game.Back();
        game.For(1);
        Assert.Equal(StringUtil.ParseMoney(game.Store.playerData.chip), game.Read<ViewChip>());
    }

    [Fact]
    public void TheDaysGiftsAreShownAfterALostAnswerAndWhenAnotherCameBeforeTheirCalendarsWereOpened()
    {
        using var game = new Played();
        game.SignIn();
        // The answer that carried the gifts is lost, so they must reach the player with a later
        // one.
        game.Line.Lose();
        game.Do(() => game.Session.Lobby(false));
        game.Until(() => game.Screens.Seen.Contains("network error"));
        game.Do(game.Session.Close);
        // Another lobby answer comes before a calendar has been opened, and it must not wipe out
        // the gifts still to be shown.
        game.EnterLobby().Ask(new ToS_LOBBY());
        game.ShowPopups().Do(() => SceneLoadManager.GetInstance().NextLoadScene(Consts.SCENE_LOBBY));
        foreach (var calendar in new[] { "pop_attend", "pop_attendSpecial" })
        {
            game.Until(() => game.Popups is [var shown] && shown == calendar);
            game.For(0.5);
            game.Back();
        }
        Assert.Empty(game.Store.eventDatas.UnseenGifts);
        // Who has seen the lobby is not greeted again on the same day.
        game.Until(game.App.Service<CommunicationServerManager>().IsEnable);
        game.Do(game.Session.Close);
        game.EnterLobby();
        // A second sign-in on the same day leaves the count at day 1 and asks for no calendar.
        Assert.Equal(("1", "N"), (game.Store.eventDatas.attenance!["DAYS"], game.Store.eventDatas.attenance["POPUP"]));
    }

    [Fact]
    public void MidnightPassesWhileTheAttendanceIsOpen()
    {
        using var game = new Played().EnterLobby().ShowPopups();
        game.Do(() => PopupAttendance.Create());
        Assert.Equal([true, false, false], Stamps(game));
        Assert.Equal("N", game.Store.eventDatas.attenance!["POPUP"]);
        var chips = game.Store.playerData.chip;
        var tomorrow = game.App.Clock.Now.Date.AddDays(1);
        // Lands one second past midnight, whatever time the clock showed.
        game.App.Clock.Step((tomorrow - game.App.Clock.Now).TotalSeconds + 1);
        game.Ask(new ToS_LOBBY());
        Assert.Equal([true, true, false], Stamps(game));
        Assert.True(game.Store.playerData.chip > chips);
        // The open calendar has taken in the new day's stamp, so none is left to be opened for it.
        game.Do(() => Assert.False(PopupAttendance.CheckOpen));
    }

    [Fact]
    public void WhatMidnightBringsIntoTheLobbyIsCountedAtOnceAndItsCalendarComesLater()
    {
        // The game starts a minute before midnight, so the 60 s below carry it into the next day
        // with the safebox open.
        using var game = new Played(start: new(2026, 3, 1, 23, 59, 0)).OpenPage("SceneLobby");
        game.CloseAll();
        var chips = game.Store.playerData.chip;
        game.Do(() => PopSafebox.Open(PopSafebox.E_TYPE.Chip));
        game.For(60);
        game.Until(() => game.Store.playerData.chip > chips);
        game.For(1);
        var now = StringUtil.ParseMoney(game.Store.playerData.chip);
        // No calendar is open to hold the gift back, so the lobby and the safebox must both show
        // the new amount, while CheckOpen still says that a calendar is due.
        Assert.Equal(now, game.Read<ViewChip>());
        Assert.Equal(now, Assert.IsType<Label>(game.Sight.Find("pop_safebox/coin").Single()).Text);
        game.Do(() => Assert.True(PopupAttendance.CheckOpen));
    }

    [Fact]
    public void AMarkOfANoticeLastsForItsDayAndOverwritesNoSetting()
    {
        using var game = new Played().ShowPopups();
        var server = game.App.Service<ServerPopupManager>();
        // Hands the server's notice in afresh and returns how many are left to show, so a mark set
        // earlier is seen as 0.
        int Left(string id, string display)
        {
            game.Do(() => server.InitLobbyPopData(new()
            {
                noticeData = [new() { id = id, type = "TXT", title = "제목", content = "내용", display = display }],
            }));
            return server.GetEnterLobbyPopCount();
        }
        game.Do(() => game.App.Prefs.Set("BGM", 1));
        // The notice bears the same id as a stored setting, which shows that its mark is kept
        // under a key of its own: the setting is still 1 afterwards.
        Assert.Equal(1, Left("BGM", "OFFOPT"));
        game.Do(() => server.CheckEnterLobbyPopup(null));
        game.Press("Toggle");
        game.Press("btn_close");
        Assert.Equal(0, Left("BGM", "OFFOPT"));
        Assert.Equal(1, game.App.Prefs.GetInt("BGM"));
        // One day is 86,400 s; after it the mark no longer holds.
        game.App.Clock.Step(86_400);
        Assert.Equal(1, Left("BGM", "OFFOPT"));
    }

    /// <summary>
    /// Brings a signed-in player into the lobby. The reply must have ended before the popups start,
    /// as they are made from its data, and the scene must be loaded before its page is named.
    /// </summary>
    private static void Enter(Played game)
    {
        RequestObject<ToC_LOBBY>? lobby = null;
        game.Do(() => lobby = game.Session.Lobby(false));
        game.Until(() => lobby!.Ended);
        Ending? shown = null;
        game.Do(() => shown = game.App.Scenes.Load(() => new Node("SceneLobby") { Children = { Pages() } }));
        game.Until(() => shown!.Ended);
        game.Do(() => game.App.Service<GameSceneManager>().sceneName = "SceneLobby");
        game.Do(PopupManager.GetInstance().InitStartLobbyPopup);
    }

    private static LobbySceneControl Pages() => new()
    {
        Children =
        {
            new Node("SceneLobby"),
            new Node("SceneEvent") { Active = false },
            new Node("SceneBaccaratRoomList") { Active = false },
        },
    };

    /// <summary>
    /// Fails if any other popup is open as well, so a run of calls also checks the order in which
    /// popups come.
    /// </summary>
    private static void Close(Played game, string popup)
    {
        game.For(0.5);
        Assert.Equal([popup], game.Popups);
        game.Press("btn_close");
    }

    // The first three days, after today's stamp has come down.
    private static bool[] Stamps(Played game)
    {
        game.For(0.5);
        // A day counts as stamped when its Stamp node is active.
        return [.. game.App.SceneService<PopupManager>().Get<PopupAttendance>().All<ListItemAttend>().Take(3)
            .Select(day => day.Find("Stamp")!.Active)];
    }
}
