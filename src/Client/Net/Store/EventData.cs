namespace Client.Net;

/// <summary>The running events. A reply replaces those it names; the others stay.</summary>
public sealed class EventData : IClearable
{
    private static readonly string[] GoalRewards =
    [
        Consts.EVT_GOALRWD_PLAYGAME, Consts.EVT_GOALRWD_WINGAME, Consts.EVT_GOALRWD_ALLINWIN, Consts.EVT_GOALRWD_BCRT_PLAY,
        Consts.EVT_GOALRWD_BCRT_WIN, Consts.EVT_GOALRWD_SLOT_SPIN, Consts.EVT_GOALRWD_SLOT_BIGWIN,
    ];

    private readonly Clock clock = App.Current.Clock;
    private readonly Dictionary<string, P_Event?> events = [];

    /// <summary>When each event was told.</summary>
    private readonly Dictionary<string, DateTime> told = [];

    public Signal OnChange { get; } = new();

    public P_Event? attenance => events.GetValueOrDefault(Consts.EVT_ATTENDANCE);
    public P_Event? evt_SpecialAttend => events.GetValueOrDefault(Consts.EVT_SPECIALREWARD);
    public P_Event? linkedInvite => events.GetValueOrDefault(Consts.EVT_LINKEDINVITE);
    public P_Event? piggyEvent => events.GetValueOrDefault(Consts.EVT_PIGGYBANK);
    public P_Event? levelUp => events.GetValueOrDefault(Consts.EVT_REWARDLEVELUP);
    public P_Event? tenDaysAttence => events.GetValueOrDefault(Consts.EVT_REWARD10DAYS);
    public P_Event? specialMission => events.GetValueOrDefault(Consts.EVT_SPECIALMISSION);
    public P_Event? luckEntry => events.GetValueOrDefault(Consts.EVT_SELECTPRIZE);

    public void Init(Dictionary<string, P_Event>? C_EventDatas)
    {
        if (C_EventDatas == null) return;
        foreach (var (id, values) in C_EventDatas)
        {
            KeepNews(events.GetValueOrDefault(id), values);
            events[id] = values;
            told[id] = clock.Now;
        }
        OnChange.Raise();
    }

    /// <summary>One of the seven events that pay for reaching a goal.</summary>
    public P_Event? GetGoalRwdEvent(string key) => GoalRewards.Contains(key) ? events.GetValueOrDefault(key) : null;

    /// <summary>How long an event still runs. Its record only says what was left when it came.</summary>
    public TimeSpan TimeLeft(string id)
    {
        var left = events.GetValueOrDefault(id)?.Number("LEFTSEC") - (clock.Now - told.GetValueOrDefault(id)).TotalSeconds;
        return TimeSpan.FromSeconds(Math.Max(0, left ?? 0));
    }

    /// <summary>What the calendars have brought today and the player has not seen arrive.</summary>
    public IEnumerable<string> UnseenGifts => Calendars.Select(day => day?.GetValueOrDefault("GIFT")).OfType<string>();

    /// <summary>Lets them arrive at once, where no calendar opens that would bring them.</summary>
    public void TakeGifts()
    {
        foreach (var day in Calendars) day?.Remove("GIFT");
        OnChange.Raise();
    }

    public bool UseLinkedInvite() => linkedInvite != null;

    /// <summary>Whether something of an event waits for the player.</summary>
    public bool GetAlert(string? eventType) => eventType switch
    {
        Consts.EVT_SPECIALMISSION => specialMission != null && new PlayGirlMissionEventData(specialMission).GetRedDot(),
        Consts.EVT_SELECTPRIZE => luckEntry != null && new PlayLuckEntryEventData(luckEntry).GetRedDot(),
        Consts.EVT_PIGGYBANK => piggyEvent != null && new PiggyEventData(piggyEvent).IsFull,
        Consts.EVT_REWARDLEVELUP => levelUp != null && GetLevelup() == "" && new PackageEventData(levelUp).GetRedDot(Level),
        Consts.EVT_REWARD10DAYS => tenDaysAttence != null && GetTenDays() == "" && new PackageEventData(tenDaysAttence) is var days
            && days.GetRedDot(days.Days),
        _ => eventType != null && GetGoalRwdEvent(eventType) is { } goals && new PlayGoalRwdEventData(goals).GetRedDot(),
    };

    /// <summary>The product id of the level package while it is on sale and not bought; else nothing.</summary>
    public static string GetLevelup() => OnSale(Consts.PATTERN_EVT_LEVELUP);

    /// <summary>The same for the ten-day package.</summary>
    public static string GetTenDays() => OnSale(Consts.PATTERN_EVT_10DAYS_ATTEND);

    public bool CheckOpenLevelup => levelUp != null || GetLevelup() != "";

    public bool CheckOpenTenDays => tenDaysAttence != null || GetTenDays() != "";

    /// <summary>The server closes the piggy bank with an event without values.</summary>
    public bool CheckOpenPiggy => piggyEvent is { Count: > 0 };

    private P_Event?[] Calendars => [attenance, evt_SpecialAttend];

    private static long Level => PlayerData.GetValue(WebServerData.GetInstance().playerData.dic_exp, "LV");

    private static string OnSale(string pattern) =>
        WebServerData.GetInstance().shopDatas.lobbyevent.Keys.FirstOrDefault(id => id.Contains(pattern)) ?? "";

    public void Clear() => events.Clear();

    // One reply alone tells that a calendar has something new; that stays until the player has opened it.
    private static void KeepNews(P_Event? before, P_Event? now)
    {
        if (before == null || now?.ContainsKey("POPUP") != true) return;
        if (before.GetValueOrDefault("POPUP") == "Y") now["POPUP"] = "Y";
        if (before.TryGetValue("GIFT", out var gift)) now.TryAdd("GIFT", gift);
    }
}
