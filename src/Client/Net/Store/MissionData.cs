namespace Client.Net;

/// <summary>The player's missions by id.</summary>
public sealed class MissionData : StateMap<P_Mission>
{
    public Dictionary<string, P_Mission> data => Map;

    /// <summary>The player has once followed an achievement to the change of the nickname; that holds for the whole run.</summary>
    public bool IsChangeNiceNameGO { get; set; }

    public static TableRowMission? GetTableRow(string id) => TableManager.GetInstance().TABLE_MISSION.Find(row => row.ID == id);

    /// <summary>Whether the reward of a daily mission waits.</summary>
    public bool CheckMissionAlert() => Waits(0);

    /// <summary>Whether the reward of a lounge mission waits.</summary>
    public bool CheckLoungeAlert() => Waits(1);

    private bool Waits(int tab) =>
        data.Any(mission => !mission.Value.completed && mission.Value.prog >= mission.Value.goal && GetTableRow(mission.Key)?.TAB == tab);
}
