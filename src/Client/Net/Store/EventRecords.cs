using System.Globalization;

namespace Client.Net;

/// <summary>An event that pays for each stage reached.</summary>
public sealed class PlayGoalRwdEventData(P_Event values)
{
    public long Prog { get; } = values.Number("PROG");

    /// <summary>How many stages are paid.</summary>
    public long Rcvd { get; } = values.Number("RCVD");

    public string ImageUrl { get; } = values.Text("IMAGE");
    public string notice { get; } = values.Text("NOTICE");

    /// <summary>The goals by stage, from 0.</summary>
    public Dictionary<int, long> dic_Goal { get; } = values.Goals("GOAL_REWARD", ';');

    /// <summary>What each stage gives: "CHIP:1000".</summary>
    public Dictionary<int, string> dic_Reward { get; } = values.Rewards("GOAL_REWARD", ';');

    /// <summary>A stage is reached and not yet paid.</summary>
    public bool GetRedDot() => dic_Goal.Any(stage => stage.Key >= Rcvd && Prog >= stage.Value);
}

/// <summary>The draw for a prize of one's choice.</summary>
public sealed class PlayLuckEntryEventData
{
    public PlayLuckEntryEventData(P_Event values)
    {
        Max_Ticket = values.Number("TICKET_MAX");
        Cur_Ticket = values.Number("TICKET_CNT");
        Used_Ticket = values.Number("TICKET_USED");
        GuideUrl = values.Text("GUIDE");
        ImageUrl = values.Text("IMAGE");
        notice = values.Text("NOTICE");
        if (values.TryGetValue("MISSION_LIST", out var missions)) list_goal.AddRange(missions.Split(','));
        foreach (var mission in list_goal)
            if (values.Text("MISSIONDATA_" + mission).Split('&') is [var count, _] && count.Split('=') is [_, var goal])
                list_goalcount.Add(EventValues.Number(goal));
        for (var prize = 1; prize <= 3; prize++)
        {
            if (values.TryGetValue($"PRIZE_{prize}", out var name)) list_prize.Add(name);
            if (values.ContainsKey($"PRIZE_SELCNT_{prize}")) list_prizecount.Add(values.Number($"PRIZE_SELCNT_{prize}"));
        }
    }

    public long Max_Ticket { get; }
    public long Cur_Ticket { get; }
    public long Used_Ticket { get; }
    public string GuideUrl { get; }
    public string ImageUrl { get; }
    public string notice { get; }
    public List<string> list_prize { get; } = [];
    public List<long> list_prizecount { get; } = [];
    public List<string> list_goal { get; } = [];
    public List<long> list_goalcount { get; } = [];

    /// <summary>A ticket is left.</summary>
    public bool GetRedDot() => Used_Ticket < Cur_Ticket;
}

/// <summary>Up to three missions at once; entry i of each list belongs to mission i.</summary>
public sealed class PlayGirlMissionEventData
{
    public PlayGirlMissionEventData(P_Event values)
    {
        GuideUrl = values.Text("GUIDE");
        Imageurl = values.Text("IMAGE");
        notice = values.Text("NOTICE");
        for (var mission = 1; mission <= 3; mission++)
        {
            if (values.Text($"MISSION_{mission}") is { Length: > 0 } id) list_Mission.Add(id);
            foreach (var part in values.Text($"MISSIONDATA_{mission}").Split('&'))
                switch (part.Split('='))
                {
                    case ["GOAL", var goal]: list_Goal.Add(EventValues.Number(goal)); break;
                    case ["PROG", var progress]: list_Prog.Add(EventValues.Number(progress)); break;
                    case ["RCVD", var received]: list_Rcvd.Add(received); break;
                    case ["ACT", var action]: list_Act.Add(action); break;
                    case ["REWARD", var reward]: list_Reward.Add(reward); break;
                }
        }
    }

    public string Imageurl { get; }
    public string GuideUrl { get; }
    public string notice { get; }
    public List<long> list_Goal { get; } = [];
    public List<long> list_Prog { get; } = [];

    /// <summary>"0" while the reward waits.</summary>
    public List<string> list_Rcvd { get; } = [];

    public List<string> list_Mission { get; } = [];

    /// <summary>What is to be done, such as "WIN", and what that gives, where the server tells it.</summary>
    public List<string> list_Act { get; } = [];

    /// <inheritdoc cref="list_Act"/>
    public List<string> list_Reward { get; } = [];

    /// <summary>A mission is done and not yet paid.</summary>
    public bool GetRedDot() =>
        list_Goal.Zip(list_Prog, list_Rcvd).Any(mission => mission.Second >= mission.First && mission.Third == "0");
}

/// <summary>A package that pays at some levels, or on some days.</summary>
public sealed class PackageEventData(P_Event values)
{
    public long LeftSec { get; } = values.Number("LEFTSEC");
    public long Days { get; } = values.Number("DAYS");

    /// <summary>The highest goal that is paid.</summary>
    public long Rcvd { get; } = values.Number("RCVD");

    public string Imageurl { get; } = values.Text("IMAGE");
    public Dictionary<int, long> dic_Goal { get; } = values.Goals("REWARDS", '&');

    /// <summary>What each goal gives: "CHIP:1000".</summary>
    public Dictionary<int, string> dic_Reward { get; } = values.Rewards("REWARDS", '&');

    /// <summary>A goal is reached and not yet paid.</summary>
    /// <param name="reached">The player's level, or the days attended.</param>
    public bool GetRedDot(long reached) => dic_Goal.Values.Any(goal => Rcvd < goal && reached >= goal);
}

/// <summary>The piggy bank: it fills while the player plays and is broken step by step.</summary>
public sealed class PiggyEventData
{
    public enum E_STATE { EMPTY, FULL_PAY, FULL_FREE, COMPLETE }

    public PiggyEventData(P_Event values)
    {
        Rcvd = values.Number("RCVD");
        Prog = values.Number("PROG");
        notice = values.Text("NOTICE");
        StepCount = values.Number("STEP_COUNT");
        for (long step = 1; step <= Math.Min(StepCount, values.Count); step++)
        {
            if (values.Text($"STEP_{step}").Split('&') is not { Length: 2 } parts) continue;
            foreach (var part in parts)
                switch (part.Split('='))
                {
                    case ["GOAL", var goal]: dic_Goal[step] = EventValues.Number(goal); break;
                    case ["PRICE", var price]: dic_Price[step] = price; break;
                }
        }
    }

    /// <summary>How often it was broken.</summary>
    public long Rcvd { get; }

    /// <summary>The chips saved.</summary>
    public long Prog { get; }

    public long StepCount { get; }
    public string notice { get; }

    /// <summary>What fills it, by step from 1.</summary>
    public Dictionary<long, long> dic_Goal { get; } = [];

    /// <summary>What breaking it costs, by step from 1.</summary>
    public Dictionary<long, string> dic_Price { get; } = [];

    /// <summary>The step that is being filled or offered.</summary>
    public long GetStage() => Math.Min(Rcvd + 1, StepCount);

    /// <summary>It can be opened, for a price or for nothing.</summary>
    public bool IsFull => GetState() is E_STATE.FULL_PAY or E_STATE.FULL_FREE;

    public E_STATE GetState()
    {
        if (Rcvd == StepCount) return E_STATE.COMPLETE;
        // A step that the server did not describe cannot be full.
        if (!dic_Goal.TryGetValue(GetStage(), out var goal) || Prog < goal) return E_STATE.EMPTY;
        if (!dic_Price.TryGetValue(GetStage(), out var price)) return E_STATE.EMPTY;
        return price.Split(':') is [_, "0"] ? E_STATE.FULL_FREE : E_STATE.FULL_PAY;
    }
}

/// <summary>Reads an event's values: what is missing is empty, what is no number is 0.</summary>
internal static class EventValues
{
    public static long Number(string text) => long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static long Number(this P_Event values, string key) => Number(values.Text(key));

    public static string Text(this P_Event values, string key) => values.GetValueOrDefault(key) ?? "";

    /// <summary>The goals of a list "10=CHIP:5;20=CHIP:9" by their place in it.</summary>
    public static Dictionary<int, long> Goals(this P_Event values, string key, char between) =>
        values.Pairs(key, between).ToDictionary(part => part.Index, part => Number(part.Item[0]));

    /// <summary>The rewards of the same list.</summary>
    public static Dictionary<int, string> Rewards(this P_Event values, string key, char between) =>
        values.Pairs(key, between).ToDictionary(part => part.Index, part => part.Item[1]);

    private static IEnumerable<(int Index, string[] Item)> Pairs(this P_Event values, string key, char between) =>
        values.Text(key).Split(between).Select(part => part.Split('=')).Index().Where(part => part.Item.Length == 2);
}
