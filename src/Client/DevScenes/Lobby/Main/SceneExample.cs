using Client.Lobby;

namespace Client.DevScenes.Lobby;

/// <summary>An example of a lobby page: its close button and the back key lead to the main view.</summary>
public sealed class SceneExample : LobbyPage
{
    public SceneExample()
        : base("Example") => Content.Add(new Label("What the page shows stands here.") { FontSize = 20 });
}
