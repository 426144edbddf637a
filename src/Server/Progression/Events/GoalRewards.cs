namespace Server;

/// <summary>Events that count something for a week and pay at each goal. They take turns from week to week.</summary>
internal sealed class GoalRewards(ServerContext context) : LobbyEvent(context)
{
    private const int Turns = 3;

    private sealed class Row
    {
        public string ID = "", ACT = "", REWARDS = "", IMAGE = "";
        /// <summary>In which of the turns it runs.</summary>
        public int TURN = 0;

        public (long Goal, string Reward)[] Steps =>
            [.. StringUtil.ParseTypeValue(REWARDS, ';', '=').Select(step => (Number(step.Key), step.Value))];
    }

    private readonly List<Row> rows = context.Tables.Read<Row>("event_goal");

    public override IReadOnlyCollection<string> Ids => [.. rows.Select(row => row.ID)];

    private IEnumerable<Row> Running => rows.Where(row => row.TURN == Calendar.Week(Context).Ticks / TimeSpan.TicksPerDay / 7 % Turns);

    public override IEnumerable<(string Id, P_Event State)> Show(WebCall call)
    {
        var counter = Counter.Since(call, Calendar.Week(Context));
        var paid = call.Read<Dictionary<string, int>>(Week("event goal"));
        return [.. Running.Select(row => (row.ID, new P_Event
        {
            ["PROG"] = Text(counter.Count(row.ACT)),
            ["RCVD"] = Text(paid.GetValueOrDefault(row.ID)),
            ["GOAL_REWARD"] = row.REWARDS,
            ["NOTICE"] = "GOALRWD",
            ["IMAGE"] = row.IMAGE,
        }))];
    }

    /// <summary>Those of other weeks.</summary>
    public override IEnumerable<string> Finished(WebCall call) => rows.Except(Running).Select(row => row.ID);

    /// <summary>Pays a goal and all before it: who takes a later one first loses nothing.</summary>
    public override void Take(WebCall call, string id, string value)
    {
        var row = Running.FirstOrDefault(row => row.ID == id) ?? throw Ended;
        var steps = row.Steps;
        var paid = call.Read<Dictionary<string, int>>(Week("event goal"));
        var done = paid.GetValueOrDefault(id);
        var place = Array.FindIndex(steps, step => Text(step.Goal) == value);
        if (place < 0 || Counter.Since(call, Calendar.Week(Context)).Count(row.ACT) < steps[place].Goal)
            throw NotYet;
        if (place < done)
            throw Taken;
        foreach (var step in steps[done..(place + 1)])
            Reward.Give(call, step.Reward, id);
        paid[id] = place + 1;
        call.Write(Week("event goal"), paid);
    }
}
