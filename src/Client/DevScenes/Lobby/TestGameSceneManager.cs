/*
 * Puts the lobby control into the view with one extra page, hidden at first, and gives a button
 * for each of four pages. Every button goes through Go, which hands the page change to the scene
 * transition to run.
 */
namespace Client.DevScenes;

/// <summary>Goes from page to page of the lobby.</summary>
[Feature("Lobby")]
public sealed class TestGameSceneManager : DevScene
{
    public TestGameSceneManager() => View.Add(new LobbySceneControl
    {
        Children = { new SceneExample { Name = "SceneExample", Active = false } },
    });

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("grid/btn_test1", "SceneLobby", () => Go(Consts.SCENE_LOBBY)),
        new("grid/btn_test2", "SceneFriend", () => Go(Consts.SCENE_FRIEND)),
        new("grid/btn_test3", "SceneInfo", () => Go(Consts.SCENE_INFO)),
        new("grid/btn_test4", "SceneExample", () => Go("SceneExample")),
    ];

    private static void Go(string page) => SceneTransition.GetInstance().Run(() => GameSceneManager.GetInstance().Go(page));
}
