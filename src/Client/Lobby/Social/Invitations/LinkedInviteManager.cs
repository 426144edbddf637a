using System.Globalization;
using Client.Account;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>A reward for inviting people by link.</summary>
/// <param name="goal">How many must have come.</param>
/// <param name="type">What is given: a currency.</param>
/// <param name="received">It is paid.</param>
public sealed record LinkedReward(string key, int goal, string type, long amount, bool received);

/// <summary>The invitation by link: how many came by the player's link, and what he gets for it.</summary>
public sealed class LinkedInviteManager : cSingletonNative<LinkedInviteManager>
{
    public LinkedInviteManager()
    {
        DynamicLinkUtil.GetInstance().OnShortLink.Listen(Share);
        var events = WebServerData.GetInstance().eventDatas;
        events.OnChange.Listen(() => InitData(events.linkedInvite));
        WebServerManager.GetInstance().OnWebServerClose.Listen(() =>
        {
            ID = "";
            COUNT = 0;
            COUNT_MAX = 0;
            rewards = [];
        });
        InitData(events.linkedInvite);
    }

    /// <summary>Raised after the event was read.</summary>
    public Signal OnChange { get; } = new();

    /// <summary>The player's code.</summary>
    public string ID { get; private set; } = "";

    /// <summary>How many people came.</summary>
    public int COUNT { get; private set; }

    /// <summary>The largest goal.</summary>
    public int COUNT_MAX { get; private set; }

    /// <summary>The rewards in the order in which they are shown.</summary>
    public IReadOnlyList<LinkedReward> rewards { get; private set; } = [];

    /// <summary>A reward is reached and not yet taken.</summary>
    public bool HasReward => rewards.Any(CanTake);

    public bool CanTake(LinkedReward reward) => !reward.received && COUNT >= reward.goal;

    /// <summary>Reads the event; without one everything stays.</summary>
    public void InitData(P_Event? record)
    {
        if (record == null) return;
        ID = record.GetValueOrDefault("ID") ?? ID;
        var paid = (record.GetValueOrDefault("RCVD") ?? "").Split(',');
        rewards = record.TryGetValue("RWD_LIST", out var keys)
            ? [.. keys.Split(',').Select(key => Read(key, record.GetValueOrDefault(key) ?? "", paid.Contains(key)))]
            : [];
        COUNT_MAX = rewards.Select(reward => reward.goal).DefaultIfEmpty().Max();
        if (record.TryGetValue("COUNT", out var count)) COUNT = Number(count);
        OnChange.Raise();
    }

    /// <summary>Begins to hear of links by which the game is opened.</summary>
    public void Init() => DynamicLinkUtil.GetInstance().Init();

    /// <summary>Asks for the player's link; it is shared when it comes.</summary>
    public void CreateShortLink()
    {
        DynamicLinkUtil.GetInstance().GetPromotionLink(ID);
        LogManager.GetInstance().Log("linkshare");
    }

    /// <summary>Hands a link to others.</summary>
    public void Share(string url)
    {
        App.Current.Platform.Share($"{url}\n{LocalizingManager.GetStr("share_tags")}");
        PopToast.Create(LocalizingManager.GetStr("linked_copied"));
    }

    /// <summary>Takes a reward; nothing without a session.</summary>
    public static RequestObject<ToC_EVENT>? SendEvent(string key) => WebServerManager.GetInstance().IsConnected()
        ? WebServerIO.GetInstance().Request(new ToS_EVENT { eventId = Consts.EVT_LINKEDINVITE, eventVal = key }, true)
        : null;

    // A reward "3=COIN:300"; what has another shape is worth nothing.
    private static LinkedReward Read(string key, string text, bool paid) =>
        text.Split('=') is [var goal, var gift] && gift.Split(':') is [var type, var amount]
            ? new(key, Number(goal), type, long.TryParse(amount, CultureInfo.InvariantCulture, out var number) ? number : 0, paid)
            : new(key, 0, "", 0, paid);

    private static int Number(string text) => ushort.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
