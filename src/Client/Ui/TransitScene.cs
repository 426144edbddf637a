using Client.Net;

namespace Client.Ui;

/// <summary>Stands between two scenes while the next one gets ready behind it; the back key does nothing meanwhile.</summary>
public abstract class TransitScene : Node
{
    protected TransitScene()
    {
        Order = 1;
        Add(new Night { Touchable = true });
        Listen(WebServerIO.GetInstance().OnError, OnRefused);
    }

    /// <summary>A refusal of the server ends it, so that the server's message belongs to the scene that follows.</summary>
    public virtual bool EndsWithRefusal => true;

    protected override void OnShow()
    {
        BackManager.GetInstance().AddEvent(this, null);
        App.Pictures.Hurry = true;
    }

    protected override void OnHide()
    {
        BackManager.GetInstance().RemoveEvent(this);
        App.Pictures.Hurry = false;
    }

    protected virtual void OnRefused(ToC_ERROR error)
    {
        if (App.Scenes.Loaded.Count > 1) Leave();
        else ScenePopupManager.GoLobby();
    }

    /// <summary>Goes, and leaves the scene behind it alone on the stage.</summary>
    protected void Leave() => App.Scenes.Unload(this);

    /// <summary>The signals by which scenes say that they are ready.</summary>
    internal sealed class Ready
    {
        public Signal Slot { get; } = new();
        public Signal Lobby { get; } = new();
    }
}

/// <summary>Leads from a slot machine back to the slot lobby.</summary>
[Scene(Consts.SCENE_TO_LOBBY)]
public sealed class SceneToLobby : TransitScene
{
    public SceneToLobby()
    {
        Add(new WaitingFlower());
        Listen(OnLobbyInit, Leave);
    }

    /// <summary>Raised by the page of the slot machines when it is ready again.</summary>
    public static Signal OnLobbyInit => App.Current.Service<Ready>().Lobby;

    /// <summary>Leaves everything for this scene.</summary>
    public static IEnumerator<Wait> ToLobbyAsync()
    {
        yield return Wait.For(App.Current.Scenes.Load(() => new SceneToLobby { Name = Consts.SCENE_TO_LOBBY }));
    }

    protected override void OnShow()
    {
        base.OnShow();
        App.AtEndOfFrame(() => App.Scenes.Add(() =>
        {
            var lobby = SceneList.Find(Consts.SCENE_LOBBY)();
            lobby.Name = Consts.SCENE_LOBBY;
            return lobby;
        }));
    }
}
