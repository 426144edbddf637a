/*
 * Pays the steps of two sets of goals and attaches their current state to replies. Both sets are
 * StepGoals and differ in what they are handed: missions get today's date and a counter that
 * starts today, achievements get no date and a counter over all time. The handlers return an empty
 * reply after paying, and OnReply fills in the progress afterwards.
 */
namespace Server;

/// <summary>Missions, which begin anew every day, and achievements, which last.</summary>
internal sealed class Missions(ServerContext context) : IServerPart
{
    /// <summary>The most chips that the player ever had. Remembered under the name "richest".</summary>
    private sealed class Richest
    {
        public long Chips;
    }

    private readonly StepGoals missions = new("missions", context.Tables.Read<StepGoals.Row>(nameof(TableFileName.data_client_mission)));
    private readonly StepGoals achievements =
        new("achievements", context.Tables.Read<StepGoals.Row>(nameof(TableFileName.data_client_achievement)));

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.Add<ToS_MISSION_REWARD, ToC_MISSION_REWARD>((call, request) =>
        {
            missions.Pay(call, request.missionId, Today, CountToday(call));
            return new();
        });
        handlers.Add<ToS_ACHIEVEMENT_REWARD, ToC_ACHIEVEMENT_REWARD>((call, request) =>
        {
            achievements.Pay(call, request.achievementId, null, CountEver(call));
            return new();
        });
    }

    /// <summary>Rounds are told with the next lobby, everything else with the reply to the deed itself.</summary>
    public void OnReply(WebCall call, ToC_PACKETBASE reply)
    {
        var ledger = call.Ledger;
        var player = call.Player;
        // These are sources the counts draw on: a new friend moves a FRIEND goal, changed chips
        // may raise MAX_CHIP.
        var counts = ledger.Wrote(player, "deeds") || ledger.Wrote(player, FriendBook.Name) || ledger.Changed(player).Contains(Asset.Chip);
        // The two reward replies are named because a payment moves the goal to its next step even
        // when the reward held no chips.
        if (counts || reply is ToC_LOBBY or ToC_MISSION_REWARD or ToC_ACHIEVEMENT_REWARD)
        {
            reply.C_MissionData = ShowMissions(call);
            reply.C_AchievementData = ShowAchievements(call);
        }
    }

    private Dictionary<string, P_Mission> ShowMissions(WebCall call) =>
        missions.State(call, Today, CountToday(call), (prog, goal, completed) => new P_Mission
        {
            prog = prog, goal = goal, completed = completed,
        });

    private Dictionary<string, P_Achievement> ShowAchievements(WebCall call) =>
        achievements.State(call, null, CountEver(call), (prog, goal, completed) => new P_Achievement
        {
            prog = prog, goal = goal, completed = completed,
        });

    private DateTimeOffset Today => Calendar.Today(context);

    private Func<StepGoals.Row, long> CountToday(WebCall call)
    {
        var counter = Counter.Since(call, Today);
        return row => counter.Count(row.Action, row.GAME);
    }

    /// <summary>
    /// FRIEND and MAX_CHIP come from stored state instead of the counter, so a row's GAME has no
    /// effect on them. The returned function runs once per goal whenever StepGoals builds the
    /// state.
    /// </summary>
    private static Func<StepGoals.Row, long> CountEver(WebCall call)
    {
        var counter = Counter.Ever(call);
        return row => row.Action switch
        {
            "FRIEND" => call.Read<FriendBook>(FriendBook.Name).Friends.Count(),
            "MAX_CHIP" => MostChips(call),
            _ => counter.Count(row.Action, row.GAME),
        };
    }

    /// <summary>
    /// Looking also records: with 500 remembered and 300 + 100 held it returns 500 and writes
    /// nothing, with 700 held it writes and returns 700. Chips in the safe count, so moving them
    /// there lowers nothing.
    /// </summary>
    private static long MostChips(WebCall call)
    {
        var most = call.Read<Richest>("richest").Chips;
        var chips = call[Asset.Chip] + call[Asset.ChipSafe];
        if (chips > most)
            call.Write("richest", new Richest { Chips = chips });
        return Math.Max(chips, most);
    }
}
