using Client.Net;

namespace Client.Lobby.Progression;

/// <summary>The missions' button: a reward waits on one of the three tabs.</summary>
public sealed class BtnLobbyAlertMission() : BtnLobbyAlertBase("", CheckAlert, Data.missionData.OnChange, Data.achievementData.OnChange)
{
    private static WebServerData Data => WebServerData.GetInstance();

    private static bool CheckAlert() =>
        Data.missionData.CheckMissionAlert() || Data.missionData.CheckLoungeAlert() || Data.achievementData.CheckAchievementAlert();
}
