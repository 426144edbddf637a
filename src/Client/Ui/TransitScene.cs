using Client.Net;

namespace Client.Ui;

/// <summary>Stands between two scenes while the next one gets ready behind it; the back key does nothing meanwhile.</summary>
public abstract class TransitScene : Node
{
    protected TransitScene()
    {
        Order = 1;
        Add(new Night { Touchable = true });
        Listen(WebServerIO.GetInstance().OnError, _ =>
        {
            if (EndsWithRefusal) GoOn();
        });
    }

    /// <summary>A refusal of the server ends it, so that the server's message belongs to the scene that follows.</summary>
    public virtual bool EndsWithRefusal => true;

    protected override void OnShow() => BackManager.GetInstance().AddEvent(this, null);

    protected override void OnHide() => BackManager.GetInstance().RemoveEvent(this);

    /// <summary>Goes, and leaves the scene behind it alone on the stage.</summary>
    protected void Leave() => App.Scenes.Unload(this);

    private void GoOn()
    {
        if (App.Scenes.Loaded.Count > 1) Leave();
        else ScenePopupManager.GoLobby(asks: false);
    }
}
