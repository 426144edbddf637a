/*
 * Keeps the player logged in at the communication server, so that friends see the presence and
 * invitations can go out. Connect opens the line, its connect signal sends the login, and the
 * server's login reply sets isLogin. Until that reply the other requests are dropped, not queued.
 * A closed line clears isLogin, so a new connection has to log in again.
 */
using System.Globalization;

namespace Client.Net;

/// <summary>The player's presence for his friends.</summary>
public sealed class CommunicationServerManager : cSingletonObject<CommunicationServerManager>
{
    private const double HeartbeatTime = 10;
    private const int DefaultPort = 80;
    private const string InLobby = "LB";

    private readonly CommunicationServerIO socketio = CommunicationServerIO.GetInstance();
    private double time_heartBeat;

    public CommunicationServerManager()
    {
        Name = "[CommunicationServerManager]";
        ListenAlways(socketio.OnConnect, SendLogin);
        ListenAlways(socketio.OnClose, () => isLogin = false);
        ListenAlways(socketio.On<CS2C_LOGIN>(), _ =>
        {
            // The flag comes first, since SendHeartBeat is dropped while isLogin is false.
            isLogin = true;
            SendHeartBeat();
        });
        ListenAlways(WebServerManager.GetInstance().OnWebServerClose, Close);
    }

    public bool isLogin { get; private set; }

    /// <summary>The presence last told: "LB" in the lobby, "GR" at a game.</summary>
    public string status { get; private set; } = "";

    /// <summary>Connects to the address of the sign-in; does nothing while a connection is up.</summary>
    public void Connect()
    {
        if (socketio.IsConnected) return;
        isLogin = false;
        var data = WebServerData.GetInstance();
        // An empty address splits into one empty part and ends here without a connection.
        var address = data.initData.commSvrAddr.Split(':');
        if (address[0].Length == 0) return;
        // "host" gives port 80 and "host:9000" gives 9000; "host:" or "host:+9" gives -1, as only
        // bare digits parse.
        var port = address.Length < 2
            ? DefaultPort
            : int.TryParse(address[1], NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : -1;
        socketio.Connect(address[0], port,
            new PlayerSeal(SocketDialect.Communication, data.authData.sessionId, data.authData.accessToken, data.initData.commSvrKey));
    }

    public void Close() => socketio.Close();

    public bool IsEnable() => socketio.IsConnected && isLogin;

    /// <summary>Tells a new presence; before the login it is dropped.</summary>
    public void SendUpdateStatus(string status)
    {
        // A repeated presence is not sent again; login already told "LB", so "LB" straight after
        // it goes nowhere.
        if (!IsEnable() || status == this.status) return;
        this.status = status;
        socketio.SendPacket(new C2CS_UPDATE_STATUS { Status = status });
    }

    public void SendGetFriendStatus() => Send(new C2CS_GET_FRIEND_STATUS());

    public void SendInviteGame(string invite_id, string channel_id, int roomIdx) =>
        Send(new C2CS_INVITE_GAME { PlayerId = invite_id, ChannelId = channel_id, RoomIdx = roomIdx });

    public void SendActionInvite(string invite_id, bool isAccept) =>
        Send(new C2CS_ACTION_INVITE { PlayerId = invite_id, Accept = isAccept });

    public void SendHeartBeat() => Send(new C2CS_HEARTBEAT());

    protected override void OnFrame()
    {
        if (App.Clock.Time <= time_heartBeat) return;
        // The time moves on even without a login, so beats are tried at most once in ten seconds.
        time_heartBeat = App.Clock.Time + HeartbeatTime;
        if (IsEnable()) SendHeartBeat();
    }

    private void Send(SocketMessage message)
    {
        if (IsEnable()) socketio.SendPacket(message);
    }

    public void SendLogin()
    {
        var data = WebServerData.GetInstance();
        if (data.authData.accessToken.Length == 0)
        {
            Close();
            return;
        }
        // Goes straight to the socket, because Send would drop it before isLogin is set.
        status = InLobby;
        socketio.SendPacket(new C2CS_LOGIN { Status = InLobby, Credential = data.initData.commSvrKey });
    }
}
