using System.Globalization;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>One row of the mission page: what the server counts, joined with what its table tells.</summary>
public sealed record C_MissionData(string Id, long prog, long goal, bool isCompleted, bool isMissionData, string ACT, string TEXT,
    string GOAL_RWD_DATA, int SORT, GAME_UI GO)
{
    /// <summary>The tabs of the table's missions.</summary>
    public const int Daily = 0, Lounge = 1;

    private const int Unsorted = 99;

    private static readonly Dictionary<string, string> Icons = new()
    {
        ["WIN"] = "icon/trophy", ["LOSE"] = "icon/trophy", ["SWIN"] = "icon/trophy", ["SLOSE"] = "icon/trophy",
        ["BCRT_WIN"] = "icon/trophy", ["BACCARAT"] = "icon/cards", ["SEED"] = "icon/cards", ["ALLIN"] = "icon/lightning",
        ["SPIN"] = "icon/game-slot", ["AD"] = "icon/video", ["EVENT"] = "icon/wheel", ["MAX_CHIP"] = "icon/safe",
        ["ATTEND"] = "icon/attend",
    };

    /// <summary>It is reached in the lounge.</summary>
    public bool IsLounge => isMissionData && MissionData.GetTableRow(Id)?.TAB == Lounge;

    /// <summary>The reward waits.</summary>
    public bool IsReceivable => !isCompleted && prog >= goal;

    public string Icon => Icons.GetValueOrDefault(ACT, "icon/mission");

    /// <summary>The missions of a tab, in the order of the page.</summary>
    public static List<C_MissionData> Missions(int tab) => Sort(
        from mission in WebServerData.GetInstance().missionData.data
        let row = MissionData.GetTableRow(mission.Key)
        where row?.TAB == tab
        select new C_MissionData(mission.Key, mission.Value.prog, mission.Value.goal, mission.Value.completed, true,
            row.ACT ?? "", row.TEXT ?? "", row.GOAL_RWD_DATA ?? "", Unsorted, Way(row.GO)));

    public static List<C_MissionData> Achievements() => Sort(
        from achievement in WebServerData.GetInstance().achievementData.dic
        let row = AchievementData.GetTableRow(achievement.Key)
        where row != null
        select new C_MissionData(achievement.Key, achievement.Value.prog, achievement.Value.goal, achievement.Value.completed, false,
            row.ACT ?? "", row.TEXT ?? "", row.GOAL_RWD_DATA ?? "", row.SORT == 0 ? Unsorted : row.SORT, Way(row.GO)));

    /// <summary>The reward of the current goal, and the goal that it belongs to; the last one where the table lacks it.</summary>
    /// <param name="member">Members have rewards of their own where there are two.</param>
    public (long Goal, string Reward) GetReward(bool member)
    {
        var steps = StringUtil.ParseTypeValue(GOAL_RWD_DATA.Replace("\n", "").Trim(), '&', '=');
        var key = goal.ToString(CultureInfo.InvariantCulture);
        var (at, rewards) = steps.TryGetValue(key, out var exact) ? KeyValuePair.Create(key, exact) : steps.LastOrDefault();
        var kinds = (rewards ?? "").Split('$');
        var reward = member && kinds.Length > 1 ? kinds[1] : kinds[0];
        return (long.TryParse(at, CultureInfo.InvariantCulture, out var number) ? number : goal, reward);
    }

    private static List<C_MissionData> Sort(IEnumerable<C_MissionData> rows) =>
        [.. rows.OrderBy(row => row.isCompleted).ThenBy(row => row.SORT).ThenByDescending(row => row.prog / (float)row.goal)];

    private static GAME_UI Way(string? go) => Enum.TryParse(go, out GAME_UI way) ? way : GAME_UI.NONE;
}
