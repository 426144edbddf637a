using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>Leads from a card table to another one, or back to the same one after a broken connection.</summary>
[Scene(Consts.SCENE_ENTER_GAME)]
public sealed class SceneEnterGame : TransitScene
{
    private const double Patience = 10;

    private Routine? fallback;

    public SceneEnterGame()
    {
        Add(new WaitingFlower());
        Listen(PopServerBase.OnAction, action =>
        {
            if (action is not (POPUP_BTN_ACTION.LINK or POPUP_BTN_ACTION.RESTART or POPUP_BTN_ACTION.QUIT or POPUP_BTN_ACTION.LOGOUT))
                GoLobby();
        });
        Listen(PopServerBase.OnDismissed, GoLobby);
        // Without a session there is no lobby to fall back on; the message that ended it shows the way.
        Listen(WebServerManager.GetInstance().OnWebServerClose, () => fallback?.Stop());
    }

    public override bool EndsWithRefusal => false;

    protected override void OnShow()
    {
        base.OnShow();
        App.AtEndOfFrame(RoomMove);
        fallback = Run(FallBack());
    }

    // Who reads why there is no way to the table, or is asked whether to try again, does so in peace.
    private IEnumerator<Wait> FallBack()
    {
        for (double waited = 0; waited < Patience;)
        {
            yield return Wait.Frame;
            if (PopupManager.GetInstance().Opened.All(static popup => popup is PopDimmed)) waited += App.Clock.Delta;
        }
        GoLobby();
    }

    private static void GoLobby() => ScenePopupManager.GoLobby(asks: false);

    private static void RoomMove()
    {
        var table = GameServerManager.GetInstance();
        var session = WebServerManager.GetInstance();
        if (table.isReconnect)
        {
            table.isReconnect = false;
            session.EnterGame("RECONNECT");
        }
        else if (LoungeGameManager.GetInstance().ingameLounge) LoungeGameManager.GetInstance().LoungGameMoveRoomByRoomList();
        else session.EnterGame("CHANNEL", ChannelData.GetInstance().str_channel);
    }
}
