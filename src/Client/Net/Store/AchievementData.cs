namespace Client.Net;

/// <summary>The player's achievements by id.</summary>
public sealed class AchievementData : StateMap<P_Achievement>
{
    public Dictionary<string, P_Achievement> dic => Map;

    public static TableRowAchievement? GetTableRow(string id) => TableManager.GetInstance().TABLE_ACHIEVEMENT.Find(row => row.ID == id);

    /// <summary>Whether a reward waits, or the way to a new nickname was never taken.</summary>
    public bool CheckAchievementAlert() => dic.Any(achievement =>
        !achievement.Value.completed && GetTableRow(achievement.Key) is { } row
        && (achievement.Value.prog >= achievement.Value.goal
            || (row.GO == "PROFILE_NICKNAME" && !WebServerData.GetInstance().missionData.IsChangeNiceNameGO)));
}
