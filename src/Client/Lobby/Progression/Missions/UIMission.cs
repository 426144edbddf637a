/*
 * Shows the rows that a given function returns, or a note when there are none. Refresh fetches
 * them again on each opening and on each change of mission or achievement data; only an opening
 * also resets the list.
 */
namespace Client;

/// <summary>One tab of the mission page: its goals, the open ones first.</summary>
public sealed class UIMission : Node
{
    private const float Width0 = 1090, Height0 = 488;

    private readonly Func<List<C_MissionData>> read;
    private readonly RowList<ListItemMission> scroll;
    private readonly Label empty = new(LocalizingManager.GetStr("mission_none")) { FontSize = 20, Color = Ink.Second };
    private List<C_MissionData> missions = [];

    /// <param name="read">Gives the rows in their order.</param>
    public UIMission(Func<List<C_MissionData>> read)
    {
        this.read = read;
        scroll = Add(new RowList<ListItemMission>(ListItemMission.RowHeight + 10, () => new(), (row, index) => row.Init(missions[index])) { Name = "Scroll View", Size = new(Width0, Height0) });
        Add(new ScrollThumb(scroll, -6));
        Add(empty);
        Listen(WebServerData.GetInstance().missionData.OnChange, Refresh);
        Listen(WebServerData.GetInstance().achievementData.OnChange, Refresh);
    }

    protected override void OnShow()
    {
        Refresh();
        scroll.Reset();
    }

    private void Refresh()
    {
        // Must precede the new Count, because the row callback indexes missions and could
        // otherwise reach past the end of the old list.
        missions = read();
        scroll.Count = missions.Count;
        empty.Active = missions.Count == 0;
    }
}
