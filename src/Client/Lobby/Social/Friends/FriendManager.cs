using System.Globalization;
using Client.Lobby.Shop;
using Client.Net;

namespace Client.Lobby.Social;

/// <summary>One player that the server told about: a friend, someone who asked, someone found.</summary>
public sealed class FriendInfoData
{
    private readonly Clock clock = App.Current.Clock;
    private readonly double time_received = App.Current.Clock.RealTime;

    public FriendInfoData(string pid, P_FriendData info)
    {
        this.pid = pid;
        this.info = info;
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

/// <summary>Everyone the player has to do with, by player id, and what he asks of them. A player is in one list at a time.</summary>
public sealed class FriendManager : cSingletonNative<FriendManager>
{
    // Until the server names its own pause.
    private const double RecommendPause = 10;

    private readonly Clock clock = App.Current.Clock;
    private double time_lock_recommend;

    public FriendManager() => WebServerManager.GetInstance().OnWebServerClose.Listen(OnClientClose);

    public Signal OnChange { get; } = new();

    /// <summary>Raised when a search by nickname starts.</summary>
    public Signal OnSearch { get; } = new();

    public Dictionary<string, FriendInfoData> dic { get; } = [];

    /// <summary>The text of the gift buttons, as the server's gift is.</summary>
    public string friendGift_text { get; private set; } = "";

    /// <summary>The picture of the gift's currency.</summary>
    public string friendGift_spriteName { get; private set; } = "";

    /// <summary>Friend requests that may still be sent today.</summary>
    public int todayLeftRequestCount { get; private set; }

    /// <summary>The list was loaded since the last reset.</summary>
    public bool isLoaded { get; private set; }

    /// <summary>The server's own flag for the lobby's badge.</summary>
    public bool isLobbyAlert { get; private set; }

    private static WebServerIO Line => WebServerIO.GetInstance();

    /// <summary>Loads all friends and requests, once until <see cref="SetLoadedFalse"/>.</summary>
    public RequestObject<ToC_FRIEND_INFO>? FriendInfo()
    {
        if (isLoaded || !WebServerManager.GetInstance().IsConnected()) return null;
        var request = Line.Request(new ToS_FRIEND_INFO(), true);
        request.OnComplete += reply =>
        {
            ReadGift(reply.friendGift ?? "");
            todayLeftRequestCount = reply.todayLeftRequestCount;
            isLoaded = true;
            UpdateData(reply.updatedFriendData);
        };
        return request;
    }

    public void SetLoadedFalse() => isLoaded = false;

    /// <param name="action">One of <see cref="P_SOCIAL_ACT"/>.</param>
    /// <param name="id">A player's id; "ALL_FRIENDS" for gifts to all.</param>
    public RequestObject<ToC_FRIEND_ACTION> FriendAction(string action, string id)
    {
        var request = Act(new ToS_FRIEND_ACTION { action = action, targetId = id });
        request.OnTocError += _ =>
        {
            // The other one may have been quicker: then the list is out of date.
            SetLoadedFalse();
            FriendInfo();
        };
        return request;
    }

    /// <summary>Asks someone met at a table.</summary>
    public RequestObject<ToC_FRIEND_ACTION> RequestFriendIngame(string targetId) =>
        Act(new ToS_REQUEST_FRIEND_IN_GAME { targetId = targetId });

    public void FriendSearch(string nickname)
    {
        OnSearch.Raise();
        Line.Request(new ToS_FRIEND_SEARCH { searchNick = StringUtil.EmojiFilter(nickname) }, true)
            .OnComplete += reply => Replace(TYPE_STATUS.SEARCH, reply.searchList);
    }

    public void RecommendedFriends()
    {
        Line.Request(new ToS_RECOMMENDED_FRIENDS(), true).OnComplete += reply =>
        {
            Replace(TYPE_STATUS.RECOMMEND, reply.recommendedList);
            time_lock_recommend = clock.RealTime + reply.refreshCoolTime / 1000;
        };
        time_lock_recommend = clock.RealTime + RecommendPause;
    }

    /// <summary>Recommendations may be asked for again.</summary>
    public bool IsRecommendReady() => clock.RealTime > time_lock_recommend;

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
        var name = type.ToString();
        return [.. dic.Values.Where(player => player.info.status == name)];
    }

    /// <summary>Someone of a status passes a test. Badges ask this again and again, so it makes no list.</summary>
    public bool Any(TYPE_STATUS type, Predicate<FriendInfoData> test)
    {
        foreach (var player in dic.Values)
            if (player.info.status == Enum.GetName(type) && test(player)) return true;
        return false;
    }

    public FriendInfoData? GetInfoDataOrNull(string pid) => dic.GetValueOrDefault(pid);

    /// <summary>Whether a friend request makes sense.</summary>
    public bool IsInviteable(string pid) => GetInfoDataOrNull(pid)?.info.status
        is not (nameof(TYPE_STATUS.FRIEND) or nameof(TYPE_STATUS.SENTREQ) or nameof(TYPE_STATUS.RCVDREQ));

    public void RemoveData(TYPE_STATUS type)
    {
        foreach (var player in GetList(type)) dic.Remove(player.pid);
    }

    public void SetAlert(Dictionary<string, string>? pairs) => isLobbyAlert = pairs?.GetValueOrDefault("NEW") == "Y";

    private RequestObject<ToC_FRIEND_ACTION> Act(IRequest<ToC_FRIEND_ACTION> action)
    {
        var request = Line.Request(action, true);
        request.OnComplete += reply =>
        {
            todayLeftRequestCount = reply.todayLeftRequestCount;
            UpdateData(reply.updatedFriendData);
        };
        return request;
    }

    private void Replace(TYPE_STATUS type, Dictionary<string, P_FriendData>? players)
    {
        RemoveData(type);
        UpdateData(players);
    }

    private void ReadGift(string gift)
    {
        if (gift.Split(',')[0].Split(':') is not [var type, var amount]) return;
        friendGift_text = LocalizingManager.GetStr("friend_btn_gift",
            StringUtil.ParseMoney(long.TryParse(amount, CultureInfo.InvariantCulture, out var number) ? number : 0));
        friendGift_spriteName = Ware.IconOf(type);
    }

    private void OnClientClose()
    {
        dic.Clear();
        isLoaded = false;
        isLobbyAlert = false;
    }
}
