namespace Client;

/// <summary>The running events. A reply replaces those it names; the others stay.</summary>
public sealed class EventData : IClearable
{
    private static readonly string[] GoalRewards =
    [
        Consts.EVT_GOALRWD_PLAYGAME, Consts.EVT_GOALRWD_WINGAME, Consts.EVT_GOALRWD_ALLINWIN, Consts.EVT_GOALRWD_BCRT_PLAY,
        Consts.EVT_GOALRWD_BCRT_WIN, Consts.EVT_GOALRWD_SLOT_SPIN, Consts.EVT_GOALRWD_SLOT_BIGWIN,
    ];

    private readonly Dictionary<string, P_Event?> events = [];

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
        foreach (var (id, values) in C_EventDatas) events[id] = values;
        OnChange.Raise();
    }

    /// <summary>One of the seven events that pay for reaching a goal.</summary>
    public P_Event? GetGoalRwdEvent(string key) => GoalRewards.Contains(key) ? events.GetValueOrDefault(key) : null;

    public bool UseLinkedInvite() => linkedInvite != null;

    public void Clear() => events.Clear();
}
