using Client.Net;

namespace Client.Lobby.Social;

/// <summary>Where the player's friends are, whom he has invited, and who invites him.</summary>
public sealed class FriendCommunicationManager : cSingletonNative<FriendCommunicationManager>
{
    /// <summary>Seconds until a friend can be invited to the same table again.</summary>
    public const double TIME_WAIT_SECOND = 300;

    // There an invitation does not interrupt a game.
    private static readonly HashSet<string> InviteScenes =
    [
        Consts.SCENE_LOBBY, Consts.SCENE_PROFILE, Consts.SCENE_SHOP, Consts.SCENE_DATINGLIST, Consts.SCENE_DATING, Consts.SCENE_INBOX,
        Consts.SCENE_FRIEND, Consts.SCENE_EVENT, Consts.SCENE_MISSION, Consts.SCENE_SETTING, Consts.SCENE_JACKPOT,
    ];

    private readonly Clock clock = App.Current.Clock;
    private readonly Dictionary<string, double> dic_time = [];
    private readonly HashSet<string> rejected = [];
    private int room_idx;

    public FriendCommunicationManager()
    {
        var socketio = CommunicationServerIO.GetInstance();
        socketio.On<CS2C_GET_FRIEND_STATUS>().Listen(message =>
        {
            foreach (var info in message.Status) Add(info);
        });
        socketio.On<CS2C_INVITE_GAME>().Listen(OnInvited);
    }

    /// <summary>Raised after every change of <see cref="list"/>.</summary>
    public Signal OnChange { get; } = new();

    /// <summary>The friends as the server last told them.</summary>
    public List<PlayerStatusInfo> list { get; } = [];

    public static bool IsInviteScene() => InviteScenes.Contains(GameSceneManager.GetInstance().sceneName);

    /// <summary>Asks anew where the friends are.</summary>
    public void LoadFriendList()
    {
        if (!WebServerManager.GetInstance().IsConnected()) return;
        RemoveAll();
        CommunicationServerManager.GetInstance().SendGetFriendStatus();
    }

    public void Add(PlayerStatusInfo info)
    {
        list.Add(info);
        // A friend who has left the lobby since may be asked again.
        if (info.Status != "LB") rejected.Remove(info.PlayerId ?? "");
        OnChange.Raise();
    }

    public void RemoveAll()
    {
        list.Clear();
        OnChange.Raise();
    }

    /// <summary>Invites a friend to the player's table.</summary>
    public void Invite(string player_id)
    {
        var server = CommunicationServerManager.GetInstance();
        // Nobody waits for an invitation that never left.
        if (!server.IsEnable()) return;
        server.SendInviteGame(player_id, ChannelData.GetInstance().str_channel, GameServerData.GetInstance().room_idx);
        dic_time[player_id] = clock.RealTime;
    }

    /// <summary>Seconds until a friend can be invited again; another table begins anew.</summary>
    public double GetTimeRemaining(string player_id)
    {
        if (room_idx != GameServerData.GetInstance().room_idx)
        {
            room_idx = GameServerData.GetInstance().room_idx;
            dic_time.Clear();
        }
        return dic_time.TryGetValue(player_id, out var invited) ? Math.Max(0, invited + TIME_WAIT_SECOND - clock.RealTime) : 0;
    }

    public void ResetTime(string player_id) => dic_time.Remove(player_id);

    public bool IsReject(string player_id) => rejected.Contains(player_id);

    public void SetReject(string player_id) => rejected.Add(player_id);

    public void ClearReject() => rejected.Clear();

    private static void OnInvited(CS2C_INVITE_GAME message)
    {
        if (!IsInviteScene()) return;
        PopInviteNotice.Create(message.PlayerId ?? "", message.ChannelId ?? "", message.RoomIdx,
            message.Avatar ?? "", message.Nickname ?? "");
    }
}
