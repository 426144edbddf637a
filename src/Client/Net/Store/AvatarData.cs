namespace Client.Net;

/// <summary>The avatars that the player owns.</summary>
public sealed class AvatarData : StateMap<P_Avatar>
{
    public const string DEFAULT_AVATAR = "AVT00";

    private readonly Dictionary<string, TimeSpan> dic_time_prev = [];

    /// <summary>Raised when the time of a watched avatar runs out.</summary>
    public Signal OnTimeout { get; } = new();

    public Dictionary<string, P_Avatar> data => Map;

    public override void Init(Dictionary<string, P_Avatar>? C_AvatarDatas)
    {
        base.Init(C_AvatarDatas);
        CheckDefaultAvatar();
    }

    /// <summary>Adds the avatar that everybody has; the server does not list it.</summary>
    public void CheckDefaultAvatar() => data.TryAdd(DEFAULT_AVATAR, new P_Avatar { leftSec = long.MaxValue });

    /// <summary>The avatar that an id stands for: none means the one everybody has.</summary>
    public static string OrDefault(string? id) => id is null or "" or "0" ? DEFAULT_AVATAR : id;

    public static TableRowAvatar? GetTableRow(string id) => TableManager.GetInstance().TABLE_AVATAR.Find(row => row.ID == id);

    /// <summary>The time left; an avatar without end has the longest there is.</summary>
    public TimeSpan GetTimeSpan(string key)
    {
        if (!data.TryGetValue(key, out var avatar)) return TimeSpan.Zero;
        var left = Received - App.Current.Clock.RealTime + avatar.leftSec;
        return left < TimeSpan.MaxValue.TotalSeconds ? TimeSpan.FromSeconds(left) : TimeSpan.MaxValue;
    }

    /// <summary>Asked once a second by whoever shows the avatar; the first look at one never counts as the end of its time.</summary>
    public void CheckTimeout(string key)
    {
        var left = GetTimeSpan(key);
        var ranBefore = dic_time_prev.GetValueOrDefault(key) > TimeSpan.Zero;
        dic_time_prev[key] = left;
        if (left <= TimeSpan.Zero && ranBefore) OnTimeout.Raise();
    }

    /// <summary>Asks the server to take back what has run out.</summary>
    public static void SendRefresh()
    {
        if (WebServerManager.GetInstance().IsConnected())
            WebServerIO.GetInstance().Request(new ToS_REFRESH_EXPIRED_ITEM { itemType = Consts.REFRESH_EXPIRED_AVATAR }, true);
    }

    protected override long LeftOf(P_Avatar value) => value.leftSec;

    public override void Clear()
    {
        base.Clear();
        dic_time_prev.Clear();
    }
}
