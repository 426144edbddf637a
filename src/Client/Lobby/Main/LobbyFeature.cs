using Client.Net;

namespace Client.Lobby;

/// <summary>What the lobby's main view takes from the communication server.</summary>
public sealed class LobbyFeature : IFeature
{
    public void Join(App app) => app.Service<CommunicationServerIO>().On<CS2C_HEARTBEAT>().Listen(message =>
    {
        ViewJackpot.SetPotMoney(message.JackpotChip);
        foreach (var info in message.JackpotInfos) ViewJackpot.AddNotice(ViewJackpot.DataToString(info));
    });
}
