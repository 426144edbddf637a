namespace Client;

/// <summary>One player that the server told about: a friend, someone who asked, someone found.</summary>
public sealed class FriendInfoData
{
    private readonly Clock clock = App.Current.Clock;
    private readonly double time_received = App.Current.Clock.RealTime;

    public FriendInfoData(string pid, P_FriendData info)
    {
        (this.pid, this.info) = (pid, info);
        if (info.active > 0) dataTimeLastConnect = clock.Now.AddSeconds(-info.active);
    }

    public string pid { get; }
    public P_FriendData info { get; }
    public DateTime dataTimeLastConnect { get; }

    /// <summary>Seconds until a gift may be sent again; zero or less is now.</summary>
    public double GetTimeLeft() => time_received - clock.RealTime + info.msgLeftSec;

    public TimeSpan GetLastConnectTime() => info.active < 1 ? TimeSpan.Zero : clock.Now - dataTimeLastConnect;
}

/// <summary>The lists a player can be in; the server names them the same way.</summary>
public enum TYPE_STATUS
{
    FRIEND,
    LINKED,
    SENTREQ,
    RCVDREQ,
    RECOMMEND,
    SEARCH,
}

/// <summary>Everyone the player has to do with, by player id. A player is in one list at a time.</summary>
public sealed class FriendManager : cSingletonNative<FriendManager>
{
    public FriendManager() => WebServerManager.GetInstance().OnWebServerClose.Listen(OnClientClose);

    public Signal OnChange { get; } = new();

    public Dictionary<string, FriendInfoData> dic { get; } = [];

    /// <summary>The server's own flag for the lobby's badge.</summary>
    public bool isLobbyAlert { get; private set; }

    /// <summary>Merges what a reply says: a player without a record leaves, players it does not name stay.</summary>
    public void UpdateData(Dictionary<string, P_FriendData>? players)
    {
        foreach (var (pid, info) in players ?? [])
        {
            if (info == null) dic.Remove(pid);
            else dic[pid] = new FriendInfoData(pid, info);
        }
        OnChange.Raise();
    }

    public List<FriendInfoData> GetList(TYPE_STATUS type)
    {
        string name = type.ToString();
        return [.. dic.Values.Where(player => player.info.status == name)];
    }

    public FriendInfoData? GetInfoDataOrNull(string pid) => dic.GetValueOrDefault(pid);

    /// <summary>Whether a friend request makes sense.</summary>
    public bool IsInviteable(string pid) =>
        GetInfoDataOrNull(pid)?.info.status is not (nameof(TYPE_STATUS.FRIEND) or nameof(TYPE_STATUS.SENTREQ) or nameof(TYPE_STATUS.RCVDREQ));

    public void RemoveData(TYPE_STATUS type)
    {
        foreach (var player in GetList(type)) dic.Remove(player.pid);
    }

    public void SetAlert(Dictionary<string, string>? pairs) => isLobbyAlert = pairs?.GetValueOrDefault("NEW") == "Y";

    private void OnClientClose()
    {
        dic.Clear();
        isLobbyAlert = false;
    }
}
