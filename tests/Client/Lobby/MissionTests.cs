using Client;
using Client.Lobby.Progression;
using Client.Ui;
using Server;

namespace Tests;

public class MissionTests
{
    [Fact]
    public void AReachedMissionIsPaidOnceAndBeginsAnewTheNextDay()
    {
        using var game = new Played().EnterLobby();
        var player = game.Store.authData.userId;
        game.Server.Context.Accounts.Commit(ledger =>
        {
            for (var i = 0; i < 12; i++) ledger.Log(new(player, "POKER7", "x", Asset.Chip, 100, 0, "LOSE"));
        });
        game.Ask(new ToS_LOBBY());
        Assert.Equal((12, 10), (Mission().prog, Mission().goal));
        game.OpenPage("SceneMission");
        var before = game.Store.playerData.chip;
        var row = game.App.Stage.Drawn.OfType<ListItemMission>()
            .First(row => row.All<Label>().Any(label => label.Text == "카드 게임 10판 플레이하기"));
        game.Do(() => game.App.Pointer.Tap(row.Find("btnRcv")!));
        game.Until(() => Mission().goal == 30);
        Assert.Equal(before + 30_000_000, game.Store.playerData.chip);
        Assert.NotNull(game.Ask(new ToS_MISSION_REWARD { missionId = "MSD02" }).Error);
        // The page stays open over midnight.
        game.Stay(86400);
        Assert.Equal((0, 10, false), (Mission().prog, Mission().goal, Mission().completed));
        Assert.Equal(12, game.Store.achievementData.dic["ACH02"].prog);

        P_Mission Mission() => game.Store.missionData.data["MSD02"];
    }

    [Fact]
    public void ADoubleClickOnARewardDoesNotFollowTheNextMissionOutOfThePage()
    {
        using var game = new Played().EnterLobby().OpenPage("SceneMission");
        var button = game.App.Stage.Drawn.First(node => node is Button { Name: "btnRcv", Enabled: true });
        var next = button.Parent!.Find("btnGo")!;
        game.Do(() => game.App.Pointer.Tap(button));
        var there = game.App.Pointer.Position;
        game.Until(() => next.Active);
        game.Do(() => game.App.Pointer.Swipe(there, there, 1));
        game.For(0.5);
        Assert.Equal("SceneMission", game.App.Service<GameSceneManager>().sceneName);
        game.Do(() => game.App.Pointer.Tap(next));
        game.For(0.5);
        Assert.NotEqual("SceneMission", game.App.Service<GameSceneManager>().sceneName);
    }

    [Theory]
    [InlineData(500, false, 500, "CHIP:5000")]
    [InlineData(700, false, 500, "CHIP:5000")]
    [InlineData(100, false, 100, "CHIP:1000")]
    [InlineData(100, true, 100, "CHIP:2000")]
    public void ARewardBelongsToItsGoal(long goal, bool member, long at, string reward) =>
        Assert.Equal((at, reward), new C_MissionData("", 0, goal, false, true, "", "", "\n 100=CHIP:1000$CHIP:2000&500=CHIP:5000 ",
            0, GAME_UI.NONE).GetReward(member));
}
