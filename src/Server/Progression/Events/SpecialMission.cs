/*
 * Lists the rows of the event_mission table with the player's progress since the week began, and
 * pays a row's reward once that progress reaches its GOAL. Progress is counted afresh on each
 * call. What is stored here is the set of paid row IDs, which Show and Take share under the key
 * that Week makes of "event mission".
 */
namespace Server;

/// <summary>Three larger missions a week.</summary>
internal sealed class SpecialMission(ServerContext context) : LobbyEvent(context)
{
    private sealed class Row
    {
        public string ID = "", ACT = "", REWARD = "";
        public long GOAL = 1;
    }

    private readonly List<Row> rows = context.Tables.Read<Row>("event_mission");

    public override IReadOnlyCollection<string> Ids => [Consts.EVT_SPECIALMISSION];

    public override IEnumerable<(string Id, P_Event State)> Show(WebCall call)
    {
        var counter = Counter.Since(call, Calendar.Week(Context));
        var taken = call.Read<HashSet<string>>(Week("event mission"));
        var state = new P_Event { ["NOTICE"] = "SPECIALMISSION", ["IMAGE"] = "event/special-mission" };
        foreach (var (place, row) in rows.Index())
        {
            // Keys count from 1 in table order, so the first row fills MISSION_1 and
            // MISSIONDATA_1.
            state[$"MISSION_{place + 1}"] = row.ID;
            state[$"MISSIONDATA_{place + 1}"] =
                $"GOAL={row.GOAL}&PROG={counter.Count(row.ACT)}&RCVD={(taken.Contains(row.ID) ? 1 : 0)}&ACT={row.ACT}&REWARD={row.REWARD}";
        }
        yield return (Consts.EVT_SPECIALMISSION, state);
    }

    public override void Take(WebCall call, string id, string value)
    {
        var row = rows.Find(row => row.ID == value) ?? throw Ended;
        if (Counter.Since(call, Calendar.Week(Context)).Count(row.ACT) < row.GOAL)
            throw NotYet;
        var taken = call.Read<HashSet<string>>(Week("event mission"));
        // Add returns false for an ID already in the set, so a repeated claim ends here, before
        // the reward.
        if (!taken.Add(value))
            throw Taken;
        Reward.Give(call, row.REWARD, value);
        call.Write(Week("event mission"), taken);
    }
}
