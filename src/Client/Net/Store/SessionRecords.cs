using System.Globalization;

namespace Client.Net;

/// <summary>What the hello told. It outlives the session, so that a restart has an address until the next hello.</summary>
public sealed class S_HelloData
{
    /// <summary>The base address of every request after the hello.</summary>
    public string gameUrl { get; private set; } = "";

    public void Init(ToC_HELLO reply) => gameUrl = reply.gameUrl ?? "";
}

/// <summary>Who is signed in, and the keys of the session.</summary>
public sealed class AuthData : IClearable
{
    public string userId { get; private set; } = "";

    /// <summary>Where data tables and content come from; a new address means new files.</summary>
    public string assetUrl { get; private set; } = "";

    public string supportUrl { get; private set; } = "";
    public string sessionId { get; private set; } = "";
    public string accessToken { get; private set; } = "";

    public void Init(ToC_AUTH reply) => Set(reply.userId, reply.assetUrl, reply.supportUrl, reply.sessionId, reply.accessToken);

    public void Clear() => Set("", "", "", "", "");

    private void Set(string? user, string? asset, string? support, string? session, string? token)
    {
        userId = user ?? "";
        assetUrl = asset ?? "";
        supportUrl = support ?? "";
        sessionId = session ?? "";
        accessToken = token ?? "";
    }
}

/// <summary>What the init reply told.</summary>
public sealed class S_InitData
{
    public SetupData setupData { get; } = new();

    /// <summary>The communication server, "host:port".</summary>
    public string commSvrAddr { get; private set; } = "";

    public string commSvrKey { get; private set; } = "";

    public void Init(ToC_INIT reply)
    {
        setupData.Init(reply.setupData);
        (commSvrAddr, commSvrKey) = (reply.commSvrAddr ?? "", reply.commSvrKey ?? "");
    }

    public void Clear()
    {
        setupData.Clear();
        (commSvrAddr, commSvrKey) = ("", "");
    }
}

/// <summary>Switches that the server sets for a session.</summary>
public sealed class SetupData : IClearable
{
    public Signal OnChange { get; } = new();

    public Dictionary<string, string> dic { get; private set; } = [];

    /// <summary>Chooses the voice that greets in the lobby.</summary>
    public string LOBBY_THEME => dic.GetValueOrDefault(nameof(LOBBY_THEME), "");

    /// <summary>"Y" hides the coupon button.</summary>
    public string CPNOFF => dic.GetValueOrDefault(nameof(CPNOFF), "");

    public void Init(Dictionary<string, string>? map)
    {
        if (map == null) return;
        dic = map;
        OnChange.Raise();
    }

    public void Clear() => dic = [];
}

/// <summary>The player's choices as the server keeps them.</summary>
public sealed class SettingData : IClearable
{
    public Signal OnChangeNick { get; } = new();
    public Signal OnChange { get; } = new();

    public string nickname { get; private set; } = "";
    public string avatar { get; private set; } = "";
    public string cardpack { get; private set; } = "";
    public string girlchar { get; private set; } = "";

    public void Init(Dictionary<string, string>? C_SettingData)
    {
        if (C_SettingData == null) return;
        if (C_SettingData.TryGetValue("NICKNAME", out var name))
        {
            nickname = name;
            OnChangeNick.Raise();
        }
        avatar = C_SettingData.GetValueOrDefault("AVATAR", avatar);
        cardpack = C_SettingData.GetValueOrDefault("CARDPACK", cardpack);
        girlchar = C_SettingData.GetValueOrDefault("GIRLCHAR", girlchar);
        if (string.IsNullOrEmpty(avatar)) avatar = AvatarData.DEFAULT_AVATAR;
        OnChange.Raise();
    }

    public void Clear()
    {
        nickname = "";
        avatar = "";
        cardpack = "";
        girlchar = "";
    }
}

/// <summary>Which channels of the card games are open, and how full they are.</summary>
public sealed class S_ChannelData
{
    /// <param name="enter">Whether the channel may be entered.</param>
    /// <param name="count">The players in it.</param>
    public sealed record P_Channel(bool enter, int count);

    public Signal OnChange { get; } = new();

    public Dictionary<string, P_Channel> data { get; } = [];

    /// <summary>Replaces the whole list; the limits that the server names go into the channel table.</summary>
    public void Init(Dictionary<string, string>? C_ChannelData)
    {
        if (C_ChannelData == null) return;
        data.Clear();
        var channels = ChannelData.GetInstance();
        foreach (var (channel, text) in C_ChannelData)
        {
            if (string.IsNullOrEmpty(text)) continue;
            var pairs = StringUtil.ParseTypeValue(text);
            if (Amount(pairs, "MIN") is > 0 and var min) channels.UpdateMinData(channel, min);
            if (Amount(pairs, "MAX") is > 0 and var max) channels.UpdateMaxData(channel, max);
            int.TryParse(pairs.GetValueOrDefault("COUNT"), CultureInfo.InvariantCulture, out var count);
            data[channel] = new P_Channel(pairs.GetValueOrDefault("ENTER") == "Y", count);
        }
        OnChange.Raise();
    }

    /// <summary>False for every channel that the server did not list.</summary>
    public bool isEnter(string channel) => data.TryGetValue(channel, out var state) && state.enter;

    public void Clear() => data.Clear();

    private static long Amount(Dictionary<string, string> pairs, string key) =>
        long.TryParse(pairs.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var amount) ? amount : 0;
}
