using Client.Net;

namespace Client.Slots.Lobby;

/// <summary>What the slot lobby takes from the session.</summary>
public sealed class SlotLobbyFeature : IFeature
{
    public void Join(App app)
    {
        var session = app.Service<WebServerManager>();
        session.OnSlotmachineList.Listen(reply => SlotLobby.GetInstance().Init(reply));
        session.OnSlotmachineBigWins.Listen(reply =>
        {
            SlotLobby.GetInstance().Refresh(reply);
            // The credit is shown as the last list had it.
            if (reply.C_PopupList?.Exists(popup => popup.type == Consts.POPUP_REFILL) == true)
                session.SendRequestSlotmachineRoomList(shows: false);
        });
    }
}
