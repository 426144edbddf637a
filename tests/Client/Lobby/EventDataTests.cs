/*
 * Checks how the client reads event records: when an event's dot shows, how its remaining time
 * runs down and which state a full piggy bank has. Tests fill the stores reached through
 * GetInstance while a bare App stands, with no server behind it.
 */
using Client.Net;
using E_STATE = Client.Net.PiggyEventData.E_STATE;

namespace Tests;

public class EventDataTests : IDisposable
{
    /// <summary>
    /// Xunit makes a new instance for each case, so each gets a fresh App, which Dispose ends.
    /// </summary>
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Spaces part the fields and '~' parts key from value. With PROG~20 and goals 10, 20 and 30,
    /// one taken reward leaves the second waiting, while two leave nothing. For the piggy bank
    /// RCVD~1 makes STEP_2 the next: 100 of 100 shows the dot, 99 does not, and a missing STEP_2
    /// shows none.
    /// </summary>
    [Theory]
    [InlineData("EVT_GOALRWD_WINGAME", "PROG~20 RCVD~1 GOAL_REWARD~10=CHIP:1;20=CHIP:2;30=CHIP:3", true)]
    [InlineData("EVT_GOALRWD_WINGAME", "PROG~20 RCVD~2 GOAL_REWARD~10=CHIP:1;20=CHIP:2;30=CHIP:3", false)]
    [InlineData("EVT_GOALRWD_WINGAME", "PROG~40 RCVD~2 GOAL_REWARD~10=CHIP:1;broken;30=CHIP:3", true)]
    [InlineData("EVT_GOALRWD_WINGAME", "PROG~40", false)]
    [InlineData("EVT_SELECTPRIZE", "TICKET_CNT~3 TICKET_USED~3", false)]
    [InlineData("EVT_SELECTPRIZE", "TICKET_CNT~3 TICKET_USED~2", true)]
    [InlineData("EVT_SPECIALMISSION", "MISSION_1~a MISSIONDATA_1~GOAL=5&PROG=7&RCVD=0", true)]
    [InlineData("EVT_SPECIALMISSION", "MISSION_1~a MISSIONDATA_1~GOAL=5&PROG=7&RCVD=1", false)]
    [InlineData("EVT_REWARDLEVELUP", "RCVD~10 REWARDS~10=CHIP:1&20=CHIP:2&30=CHIP:3", true)]
    [InlineData("EVT_REWARDLEVELUP", "RCVD~20 REWARDS~10=CHIP:1&20=CHIP:2&30=CHIP:3", false)]
    [InlineData("EVT_REWARD10DAYS", "DAYS~3 RCVD~2 REWARDS~1=CHIP:1&3=CHIP:2", true)]
    [InlineData("EVT_PIGGYBANK", "STEP_COUNT~3 RCVD~3", false)]
    [InlineData("EVT_PIGGYBANK", "STEP_COUNT~3 RCVD~1 PROG~100 STEP_1~GOAL=50&PRICE=RUBY:9 STEP_2~GOAL=100&PRICE=RUBY:30", true)]
    [InlineData("EVT_PIGGYBANK", "STEP_COUNT~3 RCVD~1 PROG~99 STEP_1~GOAL=50&PRICE=RUBY:9 STEP_2~GOAL=100&PRICE=RUBY:30", false)]
    [InlineData("EVT_PIGGYBANK", "STEP_COUNT~2 RCVD~1 PROG~99", false)]
    [InlineData("EVT_ATTENDANCE", "DAYS~1", false)]
    public void TheDotShowsWhenSomethingWaits(string id, string values, bool waits)
    {
        var store = WebServerData.GetInstance();
        // Level 25 matters to the level-up rows: the reward for 20 is within reach, the one for 30
        // is not.
        store.playerData.Init(new() { ["EXP"] = "LV:25" });
        var record = new P_Event();
        foreach (var (key, value) in StringUtil.ParseTypeValue(values, ' ', '~')) record[key] = value;
        store.eventDatas.Init(new() { [id] = record });
        Assert.Equal(waits, store.eventDatas.GetAlert(id));
        // A package that is still on sale has nothing to give yet.
        store.shopDatas.Init(new() { ["LOBBYEVENT"] = new() { ["g_ov_evt_lvup_1"] = new(), ["g_ov_evt_10day_1"] = new() } });
        // With both packages listed in the shop the EVT_REWARD rows lose their dot; the others
        // keep their answer.
        Assert.Equal(waits && !id.StartsWith("EVT_REWARD"), store.eventDatas.GetAlert(id));
    }

    [Fact]
    public void AnEventRunsOnAfterItWasTold()
    {
        var events = WebServerData.GetInstance().eventDatas;
        events.Init(new() { [Consts.EVT_PIGGYBANK] = new() { ["LEFTSEC"] = "7200" } });
        app.Step(6600);
        Assert.Equal(600, events.TimeLeft(Consts.EVT_PIGGYBANK).TotalSeconds, 0.1);
        app.Step(6600);
        // 7200 s less twice 6600 would be -6000; the time left stops at zero.
        Assert.Equal(TimeSpan.Zero, events.TimeLeft(Consts.EVT_PIGGYBANK));
    }

    /// <summary>
    /// Progress 5 meets goal 5, so the bank is full in both rows, and the amount in PRICE alone
    /// decides between free and paid.
    /// </summary>
    [Theory]
    [InlineData("RUBY:0", E_STATE.FULL_FREE)]
    [InlineData("RUBY:30", E_STATE.FULL_PAY)]
    public void AFullPiggyBankHasItsPrice(string price, E_STATE state) =>
        Assert.Equal(state,
            new PiggyEventData(new() { ["STEP_COUNT"] = "1", ["PROG"] = "5", ["STEP_1"] = $"GOAL=5&PRICE={price}" }).GetState());
}
