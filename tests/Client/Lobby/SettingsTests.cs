using Client;
using Client.Slots;
using Client.Ui;

namespace Tests;

public class SettingsTests
{
    [Fact]
    public void TwoBettingButtonsChangePlaces()
    {
        using var game = new Played().OpenPage("SceneSetting", "2");
        var settings = game.App.Service<PlayerSettingData>();
        game.Press("slot1");
        game.Press("slot1");
        game.Press("slot3");
        Assert.Equal("3,7,1,2,5,4,9", settings.KeyOrder);
        game.Press("slot2");
        game.Press("btnCancel");
        game.Press("slot4");
        game.Press("btnCancel");
        game.For(0.5);
        Assert.Equal("3,7,1,2,5,4,9", settings.KeyOrder);
        game.Press("btnDefault");
        Assert.Equal("1,7,3,2,5,4,9", settings.KeyOrder);
    }

    [Fact]
    public void ThePlayersOfADeviceShareNeitherBetsNorConsents()
    {
        using var game = new Played().EnterLobby();
        SlotMachine machine = null!;
        (long, bool) Mine()
        {
            game.Do(() => game.App.Scenes.Load(() => machine = SlotThemes.Build("jade")));
            game.Until(() => game.App.Scenes.Active == machine && machine.Rules.Ready);
            return (machine.Manager.SavedTotalBet, game.App.Service<PlayerSettingData>().isTermsOfUse);
        }
        Mine();
        game.Do(() => machine.Manager.SavedTotalBet = 180_000);
        game.Do(() => PlayerSettingData.GetInstance().isTermsOfUse = true);
        game.Restart();
        game.EnterLobby("another");
        Assert.Equal((0, false), Mine());
        game.Restart();
        game.EnterLobby();
        Assert.Equal((180_000, true), Mine());
    }

    [Fact]
    public void NewsAtNightBringsNewsByDayAndGoesWithIt()
    {
        using var game = new Played().OpenPage("SceneSetting", "4");
        var settings = game.App.Service<PlayerSettingData>();
        settings.IsAllowPush = false;
        settings.IsAllowNightPush = false;
        Choose("NightPush", 1);
        Assert.True(settings is { IsAllowPush: true, IsAllowNightPush: true });
        Choose("Push", 0);
        Assert.True(settings is { IsAllowPush: false, IsAllowNightPush: false });
        Choose("Push", 1);
        Assert.True(settings is { IsAllowPush: true, IsAllowNightPush: false });
        game.Until(() => game.Server.Context.Accounts.Commit(ledger =>
            ledger.Read<Server.Profile>(game.Store.authData.userId, "profile")) is { AllowPush: true, NightPush: false });

        void Choose(string card, int place)
        {
            var option = game.App.Stage.Drawn.First(node => node.Name == card).Find($"settingItem/{place}")!;
            game.Do(() => game.App.Pointer.Tap(option));
            game.For(0.3);
        }
    }

    [Fact]
    public void TheBackKeyFoldsAnOpenListUpBeforeItLeavesThePage()
    {
        using var game = new Played().OpenPage("SceneSetting");
        game.Press("select_voice");
        game.Back();
        game.For(0.5);
        Assert.Equal("SceneSetting", game.App.Service<GameSceneManager>().sceneName);
        game.Back();
        game.Until(() => game.App.Service<GameSceneManager>().sceneName == "SceneLobby", 2);
    }

    [Fact]
    public void ACouponPaysWhoTypesItsWord()
    {
        using var game = new Played().OpenPage("SceneSetting");
        var chips = game.Store.playerData.chip;
        game.Press("쿠폰 등록");
        game.For(0.5);
        game.App.Keyboard.Type("welcome");
        game.For(0.1);
        game.Press("확인");
        game.Until(() => game.Sight.Shows("쿠폰 선물로"));
        Assert.True(game.Store.playerData.chip > chips);
    }

    [Fact]
    public void LeavingTheAccountRemovesIt()
    {
        using var game = new Played().OpenPage("SceneSetting");
        var player = game.Store.authData.userId;
        game.Press("btnWithDraw");
        game.For(0.5);
        game.Press("btn_submit");
        game.Until(() => game.Store.authData.userId.Length == 0);
        Assert.Equal(0, game.Server.Context.Accounts.Balance(player, Server.Asset.Chip));
    }

    [Theory]
    [InlineData(false, null, true, 0)]
    [InlineData(false, 0, false, 1)]
    [InlineData(true, 1, false, 0)]
    [InlineData(true, 0, true, 1)]
    public void ASwitchAtTheTableShowsAndKeepsTheSameSetting(bool reversed, int? stored, bool shown, int after)
    {
        using var game = new Played();
        if (stored is { } value) game.App.Prefs.Set("EMTC", value);
        var changes = 0;
        SettingItemToggle? item = null;
        game.Do(() => game.App.Scenes.Load(() =>
            item = new SettingItemToggle("EMTC", 300, isRevers: reversed) { OnChange = () => changes++ }));
        game.For(0.1);
        Assert.Equal((shown, 0), (item!.GetValue(), changes));
        game.Press("btn");
        Assert.Equal((after, 1), (game.App.Prefs.GetInt("EMTC", 1), changes));
    }
}
