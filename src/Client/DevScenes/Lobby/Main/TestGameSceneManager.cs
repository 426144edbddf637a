/*
 * Signs a test player in and then switches between pages of the lobby. OnStart shows the lobby at
 * once if the session is connected; otherwise it starts a sign-in, and the listener set in the
 * constructor shows the lobby when the session reports that it is ready.
 */
using Client.Net;

namespace Client.DevScenes.Lobby;

/// <summary>Goes from page to page of the lobby. The pages ask a server, so a test player signs in first.</summary>
public sealed class TestGameSceneManager : DevScene
{
    /// <summary>
    /// Set by ShowLobby; until then Go ignores clicks, as there are no pages to go to.
    /// </summary>
    private bool isReady;

    public TestGameSceneManager() => Listen(Session.OnInitComplete, _ => ShowLobby());

    private static WebServerManager Session => WebServerManager.GetInstance();

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("grid/btn_test1", "SceneLobby", () => Go(Consts.SCENE_LOBBY)),
        new("grid/btn_test2", "SceneFriend", () => Go(Consts.SCENE_FRIEND)),
        new("grid/btn_test3", "SceneInfo", () => Go(Consts.SCENE_INFO)),
        new("grid/btn_test4", "SceneExample", () => Go("SceneExample")),
    ];

    protected override void OnStart()
    {
        if (Session.IsConnected()) ShowLobby();
        else DevSignIn.Run("5555");
    }

    /// <summary>
    /// The example page is added under the very name that its row passes to Go, and inactive so
    /// that it stays hidden until then.
    /// </summary>
    private void ShowLobby()
    {
        isReady = true;
        AddScreen(new LobbySceneControl { Children = { new SceneExample { Name = "SceneExample", Active = false } } });
    }

    private void Go(string page)
    {
        if (isReady) SceneTransition.GetInstance().Go(page);
    }
}
