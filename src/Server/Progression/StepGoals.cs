using System.Globalization;

namespace Server;

/// <summary>Goals with steps, each of which is paid once: the missions of a table, or its achievements.</summary>
/// <param name="name">What is paid is remembered under this name.</param>
internal sealed class StepGoals(string name, IEnumerable<StepGoals.Row> rows)
{
    /// <summary>What the server reads of a row; the client reads the same table.</summary>
    public sealed class Row
    {
        public string ID = "", ACT = "", GOAL_RWD_DATA = "";
        /// <summary>What is counted, where that is not the action itself; and the only game whose rounds count.</summary>
        public string? COUNT, GAME;

        /// <summary>What is counted.</summary>
        public string Action => COUNT ?? ACT;
    }

    /// <summary>How many steps of each goal are paid.</summary>
    private sealed class Paid
    {
        public string Period = "";
        public Dictionary<string, int> Steps = [];
    }

    /// <summary>Each goal's steps: how much is asked for, and the rewards without and with a membership.</summary>
    private readonly Dictionary<string, (Row Row, (long Goal, string[] Rewards)[] Steps)> goals = rows.ToDictionary(row => row.ID, row =>
        (row, StringUtil.ParseTypeValue(row.GOAL_RWD_DATA, '&', '=')
            .Select(step => (long.Parse(step.Key, CultureInfo.InvariantCulture), step.Value.Split('$'))).ToArray()));

    /// <summary>How far the player is with each goal.</summary>
    /// <param name="day">What is paid counts for this day only; without one for ever.</param>
    public Dictionary<string, T> State<T>(WebCall call, DateTimeOffset? day, Func<Row, long> count, Func<long, long, bool, T> write)
    {
        var paid = Read(call, day);
        return goals.ToDictionary(goal => goal.Key, goal =>
        {
            var done = paid.Steps.GetValueOrDefault(goal.Key);
            return write(count(goal.Value.Row), goal.Value.Steps[Math.Min(done, goal.Value.Steps.Length - 1)].Goal,
                done >= goal.Value.Steps.Length);
        });
    }

    /// <summary>Pays the next step of a goal, if the player has reached it.</summary>
    public void Pay(WebCall call, string? id, DateTimeOffset? day, Func<Row, long> count)
    {
        if (!goals.TryGetValue(id ?? "", out var goal))
            throw new WebError("진행 중인 미션이 아닙니다.");
        var paid = Read(call, day);
        var done = paid.Steps.GetValueOrDefault(goal.Row.ID);
        if (done >= goal.Steps.Length)
            throw new WebError("이미 받은 보상입니다.");
        if (count(goal.Row) < goal.Steps[done].Goal)
            throw new WebError("아직 목표를 달성하지 못했습니다.");
        Reward.Give(call, goal.Steps[done].Rewards[call.Read<Profile>("profile").Membership == "NONE" ? 0 : ^1], $"{name} {goal.Row.ID}");
        paid.Steps[goal.Row.ID] = done + 1;
        call.Write(name, paid);
    }

    private Paid Read(WebCall call, DateTimeOffset? day) =>
        call.Read<Paid>(name) is var paid && day is { } today && Calendar.IsNewDay(paid.Period, today)
            ? new() { Period = Calendar.Name(today) }
            : paid;
}
