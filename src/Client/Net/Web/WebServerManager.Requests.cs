/*
 * Turns a player's choice on a page or popup into one request to the lobby server and hands that
 * request back, so that the caller can wait for the reply. Setting changes all end in
 * ChangeSettings, which sends nothing before sign-in; rewards and coupons go out without that
 * check.
 */
namespace Client.Net;

/// <summary>The small requests of pages and popups.</summary>
public sealed partial class WebServerManager
{
    public RequestObject<ToC_CHANGE_SETTING>? SendChangeSetting(string key, string value) => ChangeSettings(new() { [key] = value });

    /// <summary>
    /// Null means either that the stored avatar is already this one or that nobody is signed in.
    /// </summary>
    public RequestObject<ToC_CHANGE_SETTING>? SendChangeSettingAvatar(string value) =>
        value == Store.settingData.avatar ? null : SendChangeSetting("AVATAR", value);

    /// <summary>
    /// True says only that a request went out, not that the server took the change.
    /// </summary>
    public bool SendChangeSettingGirlchar(string value) =>
        value != Store.settingData.girlchar && SendChangeSetting("GIRLCHAR", value) != null;

    public RequestObject<ToC_MISSION_REWARD> MissionReward(string id) => Line.Request(new ToS_MISSION_REWARD { missionId = id }, true);

    public RequestObject<ToC_ACHIEVEMENT_REWARD> AchievementReward(string id) =>
        Line.Request(new ToS_ACHIEVEMENT_REWARD { achievementId = id }, true);

    public RequestObject<ToC_COUPON> SendCouponCode(string code) => Line.Request(new ToS_COUPON { couponCode = code }, true);

    public RequestObject<ToC_CHANGE_SETTING>? ChangeSettings(Dictionary<string, string> changes) =>
        IsConnected() ? Line.Request(new ToS_CHANGE_SETTING { changeSettingData = changes }, true) : null;
}
