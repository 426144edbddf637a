using Client.Net;

namespace Client.Ui;

/// <summary>
/// Covers the stage on every way from one place to another. The cover takes all presses and the back key, stays over changes of scenes, and
/// goes when the way has ended, however it did. Messages that come meanwhile lie above it.
/// </summary>
public sealed class ScenePopupManager : cSingletonObject<ScenePopupManager>
{
    private int ways;
    private string look = "";
    private SceneLoading? cover;

    // A scene's popups go with it.
    public ScenePopupManager() => ListenAlways(App.Scenes.Changed, _ =>
    {
        if (ways > 0 && !IsCovering) Show();
    });

    /// <summary>The back key was pressed on the way: the place that is still covered may let the player go.</summary>
    public Signal BackAsked { get; } = new();

    /// <summary>A cover lies over the stage, or just fades away.</summary>
    public bool IsCovering => cover is { OnStage: true };

    /// <summary>Leads to the lobby, from wherever the player is.</summary>
    /// <param name="asks">Its data is asked for first: at a table money and events have changed.</param>
    public static void GoLobby(bool asks)
    {
        WebServerManager.GetInstance().TurnBack();
        CommunicationServerManager.GetInstance().SendUpdateStatus("LB");
        LoungeGameManager.GetInstance().ingameLounge = false;
        GetInstance().Cover<PopInGameLoading>(ToLobby(asks ? WebServerManager.GetInstance().Lobby(false) : null));
    }

    /// <summary>Covers a way that leads through several scenes.</summary>
    public void Cover<TLook>(IEnumerator<Wait> way) where TLook : SceneLoading => Cover<TLook>(Run(way));

    /// <summary>Covers a way: mostly a routine of a scene or page, which ends at the latest with that.</summary>
    public void Cover<TLook>(Ending way) where TLook : SceneLoading
    {
        look = PopupAttribute.NameOf(typeof(TLook));
        Show();
        Run(Uncover(way));
    }

    /// <summary>Changes to the lobby.</summary>
    /// <param name="data">What has been asked for; when it is refused, the lobby is shown with the data that the player had.</param>
    public static IEnumerator<Wait> ToLobby(RequestObject<ToC_LOBBY>? data = null)
    {
        if (data != null)
        {
            yield return Wait.For(data);
            // A message would go with this scene.
            yield return Wait.Until(() => PopupManager.GetInstance().Opened is [] or [.., SceneLoading]);
        }
        if (!WebServerManager.GetInstance().IsConnected()) yield break;
        var scenes = SceneLoadManager.GetInstance();
        scenes.NextLoadScene(Consts.SCENE_LOBBY);
        yield return Wait.Until(() => !scenes.IsLoading);
    }

    private void Show()
    {
        var before = cover;
        cover = (SceneLoading)PopupManager.GetInstance().Open(look)!;
        if (before != cover) before?.Close();
    }

    private IEnumerator<Wait> Uncover(Ending way)
    {
        ways++;
        yield return Wait.For(way);
        ways--;
        yield return Wait.For(App.Stage.UntilWhole());
        // Another way may have begun meanwhile, or the scene have gone with its cover.
        if (ways == 0 && IsCovering) cover!.FadeIn(cover.Close);
    }
}
