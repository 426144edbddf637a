namespace Client;

/// <summary>When something waits behind the lobby's buttons.</summary>
public static class LobbyAlerts
{
    private static WebServerData Data => WebServerData.GetInstance();

    public static BtnLobbyAlertBase Shop() => new("button:gold", () => ShowPick || ShowMembership, Data.shopDatas.OnChange);

    public static BtnLobbyAlertBase Friends() => new("", () => FriendAlertManager.showTotalAlert, FriendManager.GetInstance().OnChange, LinkedInviteManager.GetInstance().OnChange, Data.playerData.OnChangeData);

    public static BtnLobbyAlertBase Mission() =>
        new("", () => Data.missionData.CheckMissionAlert() || Data.missionData.CheckLoungeAlert() || Data.achievementData.CheckAchievementAlert(), Data.missionData.OnChange, Data.achievementData.OnChange);

    public static BtnLobbyAlertBase Attendance() => new("", () => PopupAttendance.CheckOpen, Data.eventDatas.OnChange);

    public static BtnLobbyAlertBase SpecialAttendance() => new("", () => PopupAttendanceSpecial.CheckOpen, Data.eventDatas.OnChange);

    /// <summary>A free draw waits in the shop.</summary>
    public static bool ShowPick => Data.shopDatas.luckybox.Any(product => product.Key.Contains("FREE") && product.Value.order >= 0);

    /// <summary>A membership is on offer, and the player has not looked at the shop today.</summary>
    public static bool ShowMembership =>
        Data.shopDatas.membership.Count > 0 && Data.membershipPlanData.IsNormal() && !App.Current.Prefs.IsToday(nameof(PlayerPrefsType.SHOP_CLICK_MEMBER), App.Current.Clock.Now);
}
