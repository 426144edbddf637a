using Client.DevScenes;
using Client.Net;

namespace Tests;

public sealed class DevSceneTests
{
    /// <summary>Seconds that a scene gets to open, and a control to show what it does.</summary>
    private const double Pause = 0.6;

    public static TheoryData<string> Scenes => [.. DevSceneList.Names];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void A_developer_scene_opens_and_each_of_its_controls_can_be_pressed(string name)
    {
        using var game = new Played(options => options with { Developer = true }).ShowPopups();
        var (scene, controls) = Open(game, name);
        for (int i = 0; i < controls.Count; i++)
        {
            // One after the other in the same scene, as a developer would; anew only when the last one has taken the next away.
            if (!Reaches(game, controls[i])) (scene, controls) = Open(game, name);
            if (i >= controls.Count) break;
            if (!Reaches(game, controls[i]))
            {
                // What a scene shows may cover itself, but never the scene's own buttons.
                Assert.False(scene.RowButtons.Contains(controls[i]), $"{controls[i].Path} cannot be pressed. {game.Sight}");
                continue;
            }
            var point = game.Sight.Reach(controls[i])!.Value;
            game.Do(() => game.App.Pointer.Swipe(point, point, 1));
            game.For(Pause);
        }
        // What the last ones began runs on for a while.
        game.For(5);
    }

    [Theory]
    [InlineData(nameof(TestReplayBase64_poker))]
    [InlineData(nameof(TestInGameHoldem))]
    public void A_scene_that_takes_another_seat_gives_the_session_back(string name)
    {
        using var game = new Played(options => options with { Developer = true });
        game.Do(() => WebServerData.GetInstance().authData.Init(new() { userId = "owner", accessToken = "key" }));
        Open(game, name);
        game.Do(() => Assert.NotEqual("owner", WebServerData.GetInstance().authData.userId));
        Open(game, nameof(TestText));
        game.Do(() => Assert.True(WebServerData.GetInstance().authData is { userId: "owner", accessToken: "key" }));
    }

    [Fact]
    public void A_sample_machine_keeps_its_bet_apart_from_the_real_one()
    {
        using var game = new Played(options => options with { Developer = true });
        var (scene, _) = Open(game, nameof(TestSlotScreen));
        game.For(3);
        game.Do(() => scene.RowButtons.OfType<Button>().First().Clicked!());
        game.For(5);
        Assert.True(game.App.Prefs.Has("test_prairie_wolf_TotalBet"));
        Assert.False(game.App.Prefs.Has("prairie_wolf_TotalBet"));
    }

    private static (DevScene, List<Node>) Open(Played game, string name)
    {
        game.Do(() => DevMenu.Open(name));
        game.For(Pause);
        var scene = Assert.IsAssignableFrom<DevScene>(game.App.Scenes.Active);
        return (scene, [.. scene.RowButtons.Union(game.Sight.Pressable)]);
    }

    private static bool Reaches(Played game, Node control)
    {
        if (!control.OnStage) return false;
        Sight.ScrollTo(control);
        if (game.Sight.Reach(control) == null) game.CloseAll();
        return game.Sight.Reach(control) != null;
    }
}
