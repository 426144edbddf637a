using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>One tab of the mission page: its goals, the open ones first.</summary>
public abstract class UIMissionBase : Node
{
    private const float Width0 = ListItemMission.RowWidth + 20, Height0 = 488;

    private readonly Func<List<C_MissionData>> read;
    private readonly RowList<ListItemMission> scroll;
    private readonly EmptyView empty = new("empty", "icon/mission", LocalizingManager.GetStr("mission_none"));
    private List<C_MissionData> missions = [];

    /// <param name="read">Gives the rows in their order.</param>
    protected UIMissionBase(Func<List<C_MissionData>> read)
    {
        this.read = read;
        scroll = Add(new RowList<ListItemMission>(ListItemMission.RowHeight + 10, () => new(), (row, index) => row.Init(missions[index]))
        {
            Name = "Scroll View", Size = new(Width0, Height0),
        });
        Add(new ScrollThumb(scroll, -6));
        Add(empty);
        Listen(WebServerData.GetInstance().missionData.OnChange, Refresh);
        Listen(WebServerData.GetInstance().achievementData.OnChange, Refresh);
    }

    protected override void OnShow() => Refresh();

    private void Refresh()
    {
        missions = read();
        scroll.Count = missions.Count;
        scroll.Reset();
        empty.Active = missions.Count == 0;
    }
}

/// <summary>What can be reached today.</summary>
public sealed class UIMissionTabDaily() : UIMissionBase(() => C_MissionData.Missions(C_MissionData.Daily));

/// <summary>What is reached once, or step by step.</summary>
public sealed class UIMissionTabFixed() : UIMissionBase(C_MissionData.Achievements);

/// <summary>What can be reached in the lounge.</summary>
public sealed class UIMissionTabLounge() : UIMissionBase(() => C_MissionData.Missions(C_MissionData.Lounge));
