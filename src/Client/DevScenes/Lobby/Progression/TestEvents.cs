/*
 * Shows each event popup from a record written here in the server's text form. Rows pairs an event
 * id with a record; Row turns the pair into a button that loads player and event data and then
 * asks ServerPopupManager to act on that id. Goals and Piggy build the records that differ only in
 * a few numbers.
 */
using Client.Net;
using Client.Ui;

namespace Client.DevScenes.Lobby.Progression;

/// <summary>The events' popups with sample records of every state, without a server.</summary>
public sealed class TestEvents : DevScene
{
    private static EventData Events => WebServerData.GetInstance().eventDatas;

    /// <summary>
    /// The numbers put each popup between states. With three goals, a progress of 12 is still short
    /// of the first at 20; with five, 35 has passed 10, 20 and 30 while RCVD is 2. The missions
    /// stand at 4 of 10, at 5 of 5 not yet received, and at 9 of 3 already received.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        Row("btn_goal3", "Three goals", Consts.EVT_GOALRWD_BCRT_PLAY,
            Goals("12", "0", "20=COIN:300;50=COIN:500;100=COIN:1000", "event/goal-baccarat")),
        Row("btn_goal5", "Five goals", Consts.EVT_GOALRWD_PLAYGAME, Goals("35", "2",
            "10=CHIP:100000000;20=CHIP:999999990000;30=RUBY:50;40=COIN:99999999;50=CHIP:9999999999999999", "event/goal-play")),
        Row("btn_mission", "Special mission", Consts.EVT_SPECIALMISSION, new()
        {
            ["IMAGE"] = "event/special-mission",
            ["MISSION_1"] = "A", ["MISSIONDATA_1"] = "GOAL=10&PROG=4&RCVD=0&ACT=WIN&REWARD=CHIP:500000000",
            ["MISSION_2"] = "B", ["MISSIONDATA_2"] = "GOAL=5&PROG=5&RCVD=0&ACT=SPIN&REWARD=COIN:2000",
            ["MISSION_3"] = "C", ["MISSIONDATA_3"] = "GOAL=3&PROG=9&RCVD=1&ACT=ATTEND&REWARD=RUBY:30",
        }),
        Row("btn_entry", "Lucky entry", Consts.EVT_SELECTPRIZE, new()
        {
            ["IMAGE"] = "event/lucky-entry", ["TICKET_CNT"] = "5", ["TICKET_USED"] = "2",
            ["PRIZE_1"] = "CHIP:9999999999999999", ["PRIZE_2"] = "COIN:20000", ["PRIZE_3"] = "RUBY:300",
            ["PRIZE_SELCNT_1"] = "2", ["PRIZE_SELCNT_2"] = "0", ["PRIZE_SELCNT_3"] = "0",
        }),
        Row("btn_level", "Level package", Consts.EVT_REWARDLEVELUP, new()
        {
            ["IMAGE"] = "event/package-level", ["RCVD"] = "20", ["REWARDS"] = "10=CHIP:1&20=CHIP:2&30=CHIP:3&40=CHIP:4&50=CHIP:5&60=CHIP:6",
        }),
        Row("btn_days", "Ten days", Consts.EVT_REWARD10DAYS, new()
        {
            ["IMAGE"] = "event/package-days", ["DAYS"] = "4", ["RCVD"] = "2",
            ["REWARDS"] = string.Join('&', Enumerable.Range(1, 10).Select(day => $"{day}=RUBY:{day}")),
        }),
        Row("btn_piggy_empty", "Piggy: filling", Consts.EVT_PIGGYBANK, Piggy(1, 2_500_000, "RUBY:30")),
        Row("btn_piggy_pay", "Piggy: full", Consts.EVT_PIGGYBANK, Piggy(1, 10_000_000, "RUBY:30")),
        Row("btn_piggy_free", "Piggy: free", Consts.EVT_PIGGYBANK, Piggy(1, 10_000_000, "RUBY:0")),
        Row("btn_piggy_done", "Piggy: all opened", Consts.EVT_PIGGYBANK, Piggy(3, 0, "RUBY:30")),
    ];

    /// <summary>
    /// The order matters: the data must be in place before ActionEvent looks the event up by its
    /// id. All of it runs at the press, not when the rows are built, so each press starts again
    /// from the same state.
    /// </summary>
    private static DevRow Row(string name, string caption, string id, P_Event record) => new(name, caption, () =>
    {
        // Level 35 lies between the 30 and 40 steps of the level package, whose RCVD is 20, so the
        // step at 30 is reached but not yet received.
        WebServerData.GetInstance().playerData.Init(new() { ["EXP"] = "LV:35,EXP:0,MIN:0,MAX:1" });
        Events.Init(new() { [id] = record });
        ServerPopupManager.GetInstance().ActionEvent(id);
    });

    private static P_Event Goals(string progress, string received, string rewards, string image) => new()
    {
        ["PROG"] = progress, ["RCVD"] = received, ["GOAL_REWARD"] = rewards, ["IMAGE"] = image,
    };

    /// <summary>
    /// The count received points at the next step: with 1, the goal is the 10,000,000 of STEP_2, so
    /// 2,500,000 is still filling and 10,000,000 is full. With 3, all of STEP_COUNT is used up. One
    /// price serves all three steps.
    /// </summary>
    private static P_Event Piggy(int received, long saved, string price) => new()
    {
        ["LEFTSEC"] = "100000", ["RCVD"] = $"{received}", ["PROG"] = $"{saved}", ["STEP_COUNT"] = "3",
        ["STEP_1"] = $"GOAL=1000000&PRICE={price}", ["STEP_2"] = $"GOAL=10000000&PRICE={price}",
        ["STEP_3"] = $"GOAL=100000000&PRICE={price}",
    };
}
