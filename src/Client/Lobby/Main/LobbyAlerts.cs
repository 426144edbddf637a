/*
 * Builds the lobby's badge buttons, pairing each check with the signals after which its answer may
 * change. BtnLobbyAlertBase runs the check when the button is shown and after each of those
 * signals, so a check that reads a further store needs that store's signal too.
 */
namespace Client;

/// <summary>When something waits behind the lobby's buttons.</summary>
public static class LobbyAlerts
{
    private static WebServerData Data => WebServerData.GetInstance();

    public static BtnLobbyAlertBase Friends() => new("", () => FriendAlertManager.showTotalAlert, FriendManager.GetInstance().OnChange, LinkedInviteManager.GetInstance().OnChange, Data.playerData.OnChangeData);

    public static BtnLobbyAlertBase Mission() =>
        new("", () => Data.missionData.CheckMissionAlert() || Data.missionData.CheckLoungeAlert() || Data.achievementData.CheckAchievementAlert(), Data.missionData.OnChange, Data.achievementData.OnChange);

    public static BtnLobbyAlertBase Attendance() => new("", () => PopupAttendance.CheckOpen, Data.eventDatas.OnChange);

    public static BtnLobbyAlertBase SpecialAttendance() => new("", () => PopupAttendanceSpecial.CheckOpen, Data.eventDatas.OnChange);
}
