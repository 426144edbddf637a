namespace Client;

/// <summary>Shows the pages of the lobby, and knows which page or scene is shown and which was before.</summary>
public sealed class GameSceneManager : cSingletonObject<GameSceneManager>
{
    private string _sceneName = "";
    private string _sceneName_prev = "";

    /// <summary>Raised after every change of <see cref="sceneName"/>.</summary>
    public Signal OnSChangeceneName { get; } = new();

    public string sceneName
    {
        get => _sceneName;
        set
        {
            if (_sceneName == value) return;
            _sceneName_prev = _sceneName;
            _sceneName = value;
            OnSChangeceneName.Raise();
        }
    }

    public string GetPrevScene() => _sceneName_prev;

    /// <summary>The pages of the lobby, or none outside of it.</summary>
    public LobbySceneControl? GameSceneControl => App.Scenes.Loaded.SelectMany(scene => scene.All<LobbySceneControl>()).FirstOrDefault();

    public Node? Get(string scene_name) => GameSceneControl?.Get(scene_name);

    /// <summary>
    /// Shows a page in place of the others, without a fade; an unknown name
    /// changes nothing. <see cref="SceneTransition.Go"/> is the usual way.
    /// </summary>
    /// <param name="choice">What an <see cref="IQuickSelect"/> opens on.</param>
    public Node? Go(string scene_name, string? choice = null)
    {
        if (Get(scene_name) is not { } page) return null;
        if (choice != null) (page as IQuickSelect)?.QuickSelect(choice);
        AllOff();
        page.Active = true;
        App.Stage.Hold();
        sceneName = scene_name;
        return page;
    }

    public void AllOff() => GameSceneControl?.AllOff();
}
