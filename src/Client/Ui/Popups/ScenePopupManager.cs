namespace Client.Ui;

/// <summary>Covers the screen while one scene takes another's place, and uncovers the new one.</summary>
public interface ISceneLoading
{
    /// <summary>Shows what lies behind, then runs the action.</summary>
    void FadeIn(Action onEnd);
}

/// <summary>Holds the loading screen that stays over a change of scenes.</summary>
public sealed class ScenePopupManager : cSingletonObject<ScenePopupManager>
{
    private Node? _popInGameLoading;

    public ScenePopupManager() => Order = 500;

    /// <summary>
    /// Leads to the lobby from a table, whose own loading screen goes with it; the lobby is covered until it can be seen whole.
    /// </summary>
    public static void GoLobby()
    {
        SceneLoadManager.GetInstance().NextLoadScene(Consts.SCENE_LOBBY, preProcess: Cover());

        static IEnumerator<Wait> Cover()
        {
            GetInstance().OpenScenePopup<PopLobbyLoading>();
            yield break;
        }
    }

    /// <summary>Shows a loading screen; one that is there already goes.</summary>
    public T OpenScenePopup<T>() where T : Node, ISceneLoading, new()
    {
        _popInGameLoading?.Destroy();
        var loading = Add(new T { Name = typeof(T).Name });
        _popInGameLoading = loading;
        return loading;
    }

    /// <summary>Takes the loading screen away, then runs the action; at once when there is none.</summary>
    public void DeActieveGameLoading(Action? onEnd = null)
    {
        if (_popInGameLoading is not { } loading)
        {
            onEnd?.Invoke();
            return;
        }
        ((ISceneLoading)loading).FadeIn(() =>
        {
            onEnd?.Invoke();
            loading.Destroy();
            if (_popInGameLoading == loading) _popInGameLoading = null;
        });
    }
}
