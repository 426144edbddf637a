/*
 * Drives the lobby page that lists the slot machines, mostly through a played client with its own
 * server. `Open` brings a player to the page and returns only when late installation news and
 * popups are out of the way, so the tests start from a quiet page. They then tap tiles, raise
 * download events or change the ledger, let game time pass and look at scenes, popups and
 * balances. The test of new big wins needs only a bare `App` and the lobby's state.
 */
using Client;
using Client.Net;
using Client.Slots;
using Client.Slots.Lobby;
using Client.Ui;

namespace Tests;

public class SlotLobbyTests
{
    /// <summary>
    /// `Open` waits for the installation news of this very machine, so tests that use its tile do
    /// not see it change later.
    /// </summary>
    private const string Zovo = "vevud_odor_izo";

    [Fact]
    public void AMachineIsEnteredAndLeftForTheStartOfTheList()
    {
        using var player = new Played();
        var page = Open(player);
        // The comparison is ordered: tiles must stand as the catalogue lists them.
        Assert.Equal(SlotCatalogue.Machines.Select(machine => machine.Id), page.All<BtnChannelSlot>().Select(tile => tile.data.gameId));
        // A credit is a thousandth of a coin.
        Assert.Equal(player.Store.playerData.coin * 1000, player.Store.playerData.credit);
        var panel = page.All<ScrollArea>().First(area => area.Name == "channel");
        // Scrolling away first gives the last check its meaning, since an untouched list would be
        // at offset 0 anyway.
        player.Do(() => panel.Reset(90));
        player.App.Pointer.Tap(Tile(page, Zovo));
        player.Until(() => player.App.Scenes.Active is SlotMachine);
        Assert.Equal($"slotmachine/{Zovo}", player.App.Scenes.Active!.Name);

        player.Do(((SlotMachine)player.App.Scenes.Active).Manager.GoLobby);
        player.Until(() => player.App.Scenes.Loaded.Count == 1 && Page(player) is { OnStage: true });
        // The page is looked up again because the one held from before need not be the one now on
        // stage.
        Assert.Equal(0, Page(player)!.All<ScrollArea>().First(area => area.Name == "channel").Offset);
    }

    /// <summary>
    /// The three cases differ in what makes the empty purse known: a room list request, 61 seconds
    /// of mere waiting, or a big win request whose answer arrives when the page has already gone.
    /// </summary>
    [Theory]
    [InlineData("comes from a machine")]
    [InlineData("stays")]
    [InlineData("has just left")]
    public void WhoHasNoCoinsLeftGetsSomeAmongTheMachines(string who)
    {
        using var player = new Played();
        var page = Open(player);
        var accounts = player.Server.Context.Accounts;
        var id = player.Store.authData.userId!;
        // Taking away exactly the present balance leaves 0, whatever the player started with.
        accounts.Commit(ledger => ledger.Change(id, Server.Asset.Coin, -ledger[id, Server.Asset.Coin], "test"));
        if (who == "stays") player.For(61);
        else if (who == "comes from a machine") player.Do(() => player.Session.SendRequestSlotmachineRoomList());
        else
        {
            player.Do(() => SceneTransition.GetInstance().Go(Consts.SCENE_LOBBY));
            player.Until(() => !page.OnStage);
            // What the page asked for last is answered only now.
            player.Do(() => player.Session.SendRequestSlotmachineBigWinList());
        }
        player.For(3);
        // Ledger and client must agree on the gift in every case, also for the player who is no
        // longer on the page.
        Assert.Equal((1_000_000, 1_000_000), (accounts.Balance(id, Server.Asset.Coin), player.Store.playerData.credit));
        // The gift must not pull a player who has left back to the machines.
        Assert.Equal(who != "has just left", page.OnStage);
    }

    [Fact]
    public void AMachineThatIsComingSoonIsNotEntered()
    {
        using var player = new Played();
        var page = Open(player);
        // The list is replaced by a single room, so the tile has to be fetched after this step.
        player.Do(() => SlotLobby.GetInstance().Init([new() { gameId = Zovo, type = SlotTheme.ComingSoon }]));
        player.For(1);
        var tile = Tile(page, Zovo);
        Assert.NotNull(tile.Find("ViewSlotmachineRoom/header/go_coming"));
        player.App.Pointer.Tap(tile);
        player.For(2);
        Assert.True(page.OnStage);
    }

    [Fact]
    public void ATileTellsOfAFailedInstallationAndALongPressIsNoTap()
    {
        using var player = new Played();
        var page = Open(player);
        var content = player.App.Service<AddressableManager>();
        player.Do(() =>
        {
            content.OnStartDownload.Raise(Zovo);
            content.OnProgress.Raise((Zovo, 0.456f));
        });
        var tile = Tile(page, Zovo);
        // The share 0.456 is 45.6 percent, shown rounded as 46.
        Assert.Equal("46", ((Label)tile.Find("ViewSlotmachineDownloadState/bar/tf")!).Text);
        // News that the machine is not installed, coming after a started download, counts as a
        // failure and opens a notice.
        player.Do(() => content.OnChangeInstalled.Raise((Zovo, false)));
        Assert.IsType<PopCommon>(Assert.Single(Popups(player).Opened));
        CloseAll(player);

        // Holding for 1.1 seconds is enough for a long press, which asks about deleting the
        // machine.
        player.App.Pointer.Hold(tile);
        player.For(1.1);
        Assert.IsType<PopSlotmachineAskDelete>(Assert.Single(Popups(player).Opened));
        // The popup goes while the finger still lies on the tile.
        CloseAll(player);
        // With the popup gone, the release lands on the bare tile and could pass for a tap. Two
        // seconds give a wrongly started entry time to show.
        player.App.Pointer.Release();
        player.For(2);
        Assert.True(page.OnStage, "The long press entered the machine.");
    }

    /// <summary>
    /// Each letter is one win, newest first. In `xyabc` the known `a` stands at index 2, so two
    /// wins slide in. The result is -1 if nothing was known before, if nothing is new, or if no
    /// known win is left in the list.
    /// </summary>
    [Theory]
    [InlineData("", "abc", -1)]
    [InlineData("abc", "abc", -1)]
    [InlineData("abc", "xyabc", 2)]
    [InlineData("abc", "xyz", -1)]
    public void OnlyWinsInFrontOfTheKnownOnesSlideIn(string shown, string now, int come)
    {
        using var app = new App();
        app.Post(() =>
        {
            var lobby = SlotLobby.GetInstance();
            lobby.InitBigWin(Wins(shown));
            // `Shown` makes the first list the known one, against which the second is measured.
            lobby.Shown();
            lobby.InitBigWin(Wins(now));
            Assert.Equal(come, lobby.new_win_index);
        });
        app.Step(0);
        // The assertion above runs inside the posted action during the step, so the log is checked
        // for errors from there.
        Assert.Empty(app.Log.Errors);
    }

    [Fact]
    public void FourOfTheNewestWinsAreSeenWholeAlsoOnTheNarrowestScreen()
    {
        using var player = new Played();
        var row = Open(player).All<SlotmachineBigWinList>().Single().All<ScrollArea>().Single();
        player.Do(() => SlotLobby.GetInstance().InitBigWin(Wins("abcdef")));
        var fourth = row.All<SlotmachineBigWinItem>().ElementAt(3);
        // The test's stage is wider than the narrowest one, so the fourth item must leave that
        // difference free. On a stage 100 wider than the minimum, it has to end at least 100
        // before the row does.
        var narrower = player.App.Stage.Width - Stage.MinWidth;
        Assert.True(fourth.ToWorld(fourth.Bounds.High).X <= row.ToWorld(row.Bounds.High).X - narrower);
    }

    private static IEnumerable<P_SlotMachineMegaWinData> Wins(string names) =>
        names.Select(name => new P_SlotMachineMegaWinData { gameId = Zovo, playerNickname = $"{name}", winCoin = 1 });

    /// <summary>
    /// Returns the page on stage with no popup open, which the tests that expect a single popup
    /// rely on.
    /// </summary>
    private static SceneSlotmachineRoomList Open(Played player)
    {
        player.EnterLobby();
        player.App.Prefs.SetToday(nameof(SceneSlotmachineRoomList), player.App.Clock.Now);
        player.Do(() => player.App.Scenes.Load(SceneList.Find("SceneLobby")));
        player.For(1);
        var looked = false;
        // The listener has to be in place before the page is entered, or the news could pass
        // unheard and the wait below would not end.
        player.App.Service<AddressableManager>().OnChangeInstalled.Listen(change => looked |= change.Key == Zovo);
        player.Do(() => LoungeGameManager.GetInstance().Enter(LOUNGE_ENTER_TYPE.SLOTMACHINE));
        // The look whether a machine is installed ends on another thread, and would change its tile later.
        player.Until(() => Page(player) is { OnStage: true } && looked);
        player.For(1);
        CloseAll(player);
        return Page(player)!;
    }

    /// <summary>
    /// Searches all loaded scenes and gives null as long as none holds the page, so it can be
    /// polled while scenes change.
    /// </summary>
    private static SceneSlotmachineRoomList? Page(Played player) =>
        player.App.Scenes.Loaded.SelectMany(scene => scene.All<SceneSlotmachineRoomList>()).FirstOrDefault();

    private static BtnChannelSlot Tile(Node page, string machine) => page.All<BtnChannelSlot>().Single(tile => tile.data.gameId == machine);

    private static PopupManager Popups(Played player) => player.App.SceneService<PopupManager>();

    /// <summary>
    /// Closes the topmost popup until none is left, all in one action. This relies on `Close`
    /// removing the popup from `Opened` at once.
    /// </summary>
    private static void CloseAll(Played player) => player.Do(() =>
    {
        while (Popups(player).Opened.Count > 0) Popups(player).Opened[^1].Close();
    });
}
