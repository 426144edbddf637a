namespace Client;

/// <summary>
/// Switches to another scene by way of the empty one, so that the old scene's pictures are gone before the next one needs room.
/// </summary>
public sealed class SceneLoadManager : cSingletonObject<SceneLoadManager>
{
    public const string SCENE_EMPTY = "SceneEmpty";

    /// <summary>A switch is under way; another one asked for meanwhile is dropped.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>The name of the active scene.</summary>
    public string GetCurrScene() => App.Scenes.Active?.Name ?? "";

    /// <param name="nextSceneName">A name of <see cref="SceneList"/>.</param>
    /// <param name="completeAction">Runs once the scene is shown.</param>
    /// <param name="preProcess">Runs to its end before the scene is built.</param>
    public void LoadScene(string nextSceneName, Action? completeAction = null, IEnumerator<Wait>? preProcess = null)
    {
        if (nextSceneName.Length == 0 || IsLoading) return;
        Run(Load(SCENE_EMPTY, () => new SceneEmpty(nextSceneName, completeAction, preProcess), null, null));
    }

    /// <summary>Loads one scene directly.</summary>
    public void NextLoadScene(string sceneName, Action? completeAction = null, IEnumerator<Wait>? preProcess = null)
    {
        if (sceneName.Length == 0 || IsLoading) return;
        Run(Load(sceneName, SceneList.Find(sceneName), completeAction, preProcess));
    }

    private IEnumerator<Wait> Load(string name, Func<Node> build, Action? completeAction, IEnumerator<Wait>? preProcess)
    {
        IsLoading = true;
        if (preProcess != null) yield return Wait.For(preProcess);
        yield return Wait.For(App.Scenes.Load(() =>
        {
            var scene = build();
            scene.Name = name;
            return scene;
        }));
        IsLoading = false;
        completeAction?.Invoke();
    }
}

/// <summary>The empty scene between two others; the back key does nothing in it.</summary>
public sealed class SceneEmpty(string nextSceneName, Action? completeAction, IEnumerator<Wait>? preProcess) : Node
{
    protected override void OnCreate() => Add(new Night());

    protected override void OnShow()
    {
        BackManager.GetInstance().AddEvent(this, null);
        When(() => !SceneLoadManager.GetInstance().IsLoading, () =>
            SceneLoadManager.GetInstance().NextLoadScene(nextSceneName, completeAction, preProcess));
    }

    protected override void OnHide() => BackManager.GetInstance().RemoveEvent(this);
}
