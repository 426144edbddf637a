namespace Client;

/// <summary>Knows which page or scene is shown and which was shown before.</summary>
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
}
