/*
 * Puts three lists of goals behind tabs: daily ones, achievements and the lounge's. Each list
 * reads its own rows, while the page keeps the alerts on the tabs, which Display recomputes on
 * every opening and whenever mission or achievement data changes. QuickSelect must come before the
 * page is shown, because OnShow uses up the number it leaves.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>What can be reached today, in the lounge and for ever, and the rewards for it.</summary>
[Page(Consts.SCENE_MISSION)]
public sealed class SceneMission : LobbyPage, IQuickSelect
{
    // The target stands at the left.
    private const float ListLeft = -266;

    private readonly PageTabs tgHandler = new(170) { Position = new(ListLeft, 250) };
    private readonly PageTab mission, achievements, lounge;
    /// <summary>
    /// Holds 0 unless QuickSelect set it; text that is no number also gives 0, since TryParse
    /// writes 0 when it fails.
    /// </summary>
    private int quick_index;

    public SceneMission()
        : base(LocalizingManager.GetStr("scene_tile_mission"), Scenery("range"))
    {
        Content.Add(tgHandler);
        mission = Tab("mission_tab_daily", new UIMissionTabDaily());
        achievements = Tab("mission_tab_achievement", new UIMissionTabFixed());
        lounge = Tab("mission_tab_lounge", new UIMissionTabLounge());
        Listen(WebServerData.GetInstance().missionData.OnChange, Display);
        Listen(WebServerData.GetInstance().achievementData.OnChange, Display);
    }

    /// <summary>Chooses the tab of the next opening by its number.</summary>
    public void QuickSelect(string choice) => _ = int.TryParse(choice, out quick_index);

    protected override void OnShow()
    {
        base.OnShow();
        tgHandler.Index = quick_index;
        // Cleared after use, so a later opening without QuickSelect starts at index 0 again.
        quick_index = 0;
        Display();
    }

    private PageTab Tab(string text, UIMissionBase content)
    {
        content.Position = new(ListLeft + ListItemMission.RowWidth / 2, -28);
        return tgHandler.Tab(LocalizingManager.GetStr(text), Content.Add(content));
    }

    private void Display()
    {
        var data = WebServerData.GetInstance();
        mission.Alert = data.missionData.CheckMissionAlert();
        achievements.Alert = data.achievementData.CheckAchievementAlert();
        lounge.Alert = data.missionData.CheckLoungeAlert();
    }
}
