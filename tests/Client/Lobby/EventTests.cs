/*
 * Plays the lobby's events against the server: banner, goals, piggy bank, weekly draw and a bought
 * package. Open moves the clock to a week with the slots' big-win goal and opens the event page;
 * Play logs rounds in the server's ledger. Tests then open a popup through ActionEvent, press its
 * buttons, and compare purse and event record with the values from before. Requests sent directly
 * with Ask show what the server refuses.
 */
using Client;
using Client.Lobby;
using Client.Lobby.Progression;
using Client.Net;
using Client.Ui;
using Server;

namespace Tests;

public class EventTests
{
    // A week in which the slots' big wins are counted.
    private static Played Open()
    {
        var game = new Played().EnterLobby();
        // Moves on at most three weeks. The lobby is asked after each, because the client learns
        // of the new week's events from that answer.
        for (var week = 0; week < 3 && game.Store.eventDatas.GetGoalRwdEvent("EVT_GOALRWD_SLOT_BIGWIN") == null; week++)
        {
            game.Stay(7 * 86400);
            game.Ask(new ToS_LOBBY());
        }
        return game.OpenPage("SceneEvent");
    }

    /// <summary>
    /// Coin rounds are logged as slot games, others as POKER7. Unlike a real round this tells the
    /// client nothing, so a test that needs the new counts asks for the lobby afterwards.
    /// </summary>
    private static void Play(Played game, int times, Asset asset, long bet, long win) => game.Server.Context.Accounts.Commit(ledger =>
    {
        for (var i = 0; i < times; i++)
            ledger.Log(new(game.Store.authData.userId, asset == Asset.Coin ? "SLOTMACHINE" : "POKER7", "x", asset, bet, win, "WIN"));
    });

    [Theory]
    [InlineData("MISSION", "SceneMission")]
    [InlineData("EVT_SPECIALMISSION", "pop_specialmissionevent")]
    public void TheLobbysBannerLeadsToWhatItShows(string link, string seen)
    {
        using var game = new Played().OpenPage("SceneLobby");
        game.For(1);
        game.CloseAll();
        game.Do(() => WebServerManager.GetInstance().Lobby(true));
        var banner = game.App.Scenes.Active!.All<EventBanner>().Single();
        // The banner changes what it shows, so the press waits until the wanted link is up.
        game.Until(() => banner.Current?.link == link);
        game.For(1);
        game.Press("event-banner");
        game.Until(() => game.Sight.Shows(seen));
    }

    [Fact]
    public void ASpecialMissionShowsItsCountBeyondTheGoal()
    {
        using var game = Open();
        game.Do(() => ServerPopupManager.GetInstance().ActionEvent("EVT_SPECIALMISSION"));
        game.For(1);
        var record = game.Store.eventDatas.specialMission!;
        // Index counts from 0 while the record's keys begin at MISSIONDATA_1.
        foreach (var (place, data) in new[] { "GOAL=10&PROG=4&RCVD=0", "GOAL=5&PROG=5&RCVD=0", "GOAL=3&PROG=9&RCVD=1" }.Index())
            record[$"MISSIONDATA_{place + 1}"] = data + "&ACT=WIN";
        // The record was changed in place, which the popup does not notice until OnChange is
        // raised.
        game.Do(game.Store.eventDatas.OnChange.Raise);
        game.For(0.1);
        var rows = game.App.Stage.Drawn.OfType<EventRewardRow>().ToList();
        Assert.Equal(["4/10", "5/5", "9/3"], rows.Select(row => row.All<ProgressBar>().Single().Label.Text));
        // A reward can be taken when its goal is reached and it has not been received: 4 of 10 is
        // too few, 5 of 5 is ready, 9 of 3 is already taken.
        Assert.Equal([false, true, false], rows.Select(row => row.All<Button>().Single().Enabled));
    }

    [Fact]
    public void ALaterGoalPaysTheEarlierOnesTooAndNothingTwice()
    {
        using var game = Open();
        Play(game, 21, Asset.Coin, 1000, 3000);
        // A win of 2999 on a bet of 1000 falls just short of the threefold that counts as big. If
        // these 50 counted, the total would be 71 and the third button, for 50, would be enabled.
        Play(game, 50, Asset.Coin, 1000, 2999);
        game.Ask(new ToS_LOBBY());
        var coins = game.Store.playerData.coin;
        game.Do(() => ServerPopupManager.GetInstance().ActionEvent("EVT_GOALRWD_SLOT_BIGWIN"));
        game.For(1);
        var buttons = game.App.Stage.Drawn.OfType<BtnEventReward>().Select(button => button.Find("btnReward")!).Cast<Button>().ToList();
        Assert.Equal([true, true, false], buttons.Select(button => button.Enabled));
        // The first reward is skipped on purpose: RCVD goes straight to 2 and the 1500 coins cover
        // both.
        game.Do(() => game.App.Pointer.Tap(buttons[1]));
        game.Until(() => game.Store.eventDatas.GetGoalRwdEvent("EVT_GOALRWD_SLOT_BIGWIN")!["RCVD"] == "2");
        Assert.Equal(coins + 1500, game.Store.playerData.coin);
        // Goal 5 was paid along with the later one, and goal 50 is not reached with 21 wins, so
        // both requests are refused.
        Assert.NotNull(game.Ask(new ToS_EVENT { eventId = "EVT_GOALRWD_SLOT_BIGWIN", eventVal = "5" }).Error);
        Assert.NotNull(game.Ask(new ToS_EVENT { eventId = "EVT_GOALRWD_SLOT_BIGWIN", eventVal = "50" }).Error);
    }

    [Fact]
    public void ThePiggyBankFillsOpensAndAsksForItsPrice()
    {
        using var game = Open();
        Play(game, 10, Asset.Chip, 2_500_000_000, 0);
        game.Ask(new ToS_LOBBY());
        long chips = game.Store.playerData.chip, rubies = game.Store.playerData.ruby;
        game.Do(() => ServerPopupManager.GetInstance().ActionEvent(Consts.EVT_PIGGYBANK));
        game.For(1);
        game.Press("btnReceive");
        game.Until(() => new PiggyEventData(game.Store.eventDatas.piggyEvent!).Rcvd == 1);
        // The first step is free: 100,000,000 chips come in and the rubies stay.
        Assert.Equal((chips + 100_000_000, rubies), (game.Store.playerData.chip, game.Store.playerData.ruby));
        game.For(0.5);
        game.Press("btnReceive");
        game.For(0.5);
        game.Press("btn_Buy");
        game.Until(() => new PiggyEventData(game.Store.eventDatas.piggyEvent!).Rcvd == 2);
        // The sum counts from the start: 100,000,000 from the first step and 1,000,000,000 from
        // the second, which costs 10 rubies.
        Assert.Equal((chips + 1_100_000_000, rubies - 10), (game.Store.playerData.chip, game.Store.playerData.ruby));
        Assert.Equal(150_000_000, new PiggyEventData(game.Store.eventDatas.piggyEvent!).Prog);
    }

    [Fact]
    public void ADrawTakesTicketsAndIsDecidedInTheNextWeek()
    {
        using var game = Open();
        Assert.Null(game.Ask(new ToS_EVENT { eventId = Consts.EVT_SELECTPRIZE, eventVal = "RUBY:300" }).Error);
        Assert.NotNull(game.Ask(new ToS_EVENT { eventId = Consts.EVT_SELECTPRIZE, eventVal = "RUBY:300" }).Error);
        var told = new List<string?>();
        var popups = game.Store.popupListData;
        // Listening begins before the week passes, so the result popup is recorded even if the
        // list changes again. An empty array takes the place of a null list.
        using var listening = popups.OnPopupListChange.Listen(_ => told.AddRange(popups.list?.Select(popup => popup.title) ?? []));
        game.Stay(7 * 86400);
        game.Ask(new ToS_LOBBY());
        Assert.Single(told, "행운의 응모");
        Assert.Equal(0, new PlayLuckEntryEventData(game.Store.eventDatas.luckEntry!).Used_Ticket);
        // Last week's goals are gone too.
        Assert.Null(game.Store.eventDatas.GetGoalRwdEvent("EVT_GOALRWD_SLOT_BIGWIN"));
    }

    [Fact]
    public void APackagePaysAfterItIsBought()
    {
        using var game = Open();
        // Before the purchase the server refuses even the first day's reward.
        Assert.NotNull(game.Ask(new ToS_EVENT { eventId = Consts.EVT_REWARD10DAYS, eventVal = "1" }).Error);
        game.Do(() => ServerPopupManager.GetInstance().ActionEvent(Consts.EVT_REWARD10DAYS));
        game.For(1);
        game.Press("btnPurchase");
        game.For(0.5);
        game.Press("btn_Txt");
        game.For(0.5);
        game.Press("btn_submit");
        game.Until(() => game.Store.eventDatas.tenDaysAttence != null);
        game.For(2);
        // Read after the purchase has settled, so that the difference below is the first day's
        // reward alone.
        var chips = game.Store.playerData.chip;
        game.Do(() => game.App.Pointer.Tap(game.App.Stage.Drawn.OfType<BtnEventReward>().First().Find("btnReward")!));
        game.Until(() => game.Store.eventDatas.tenDaysAttence!["RCVD"] == "1");
        Assert.Equal(chips + 1_000_000_000, game.Store.playerData.chip);
    }
}
