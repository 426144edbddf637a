using Client.Net;

namespace Client.Lobby.Girls;

/// <summary>The lobby's way to the girls; its badge tells of a new girl, a new season costume or a reward.</summary>
public sealed class BtnLobbyAlertDating : BtnLobbyAlertBase
{
    private static WebServerData Store => WebServerData.GetInstance();

    public BtnLobbyAlertDating()
        : base("", IsAlert, Store.girlCharData.OnChange, Store.datingData.OnChange) { }

    protected override void OnClickBtn() =>
        PlayerPrefsManager.SetString(PlayerPrefsType.LOBBY_DATING, string.Join('@', Store.girlCharData.dic.Keys));

    private static bool IsAlert()
    {
        var seen = PlayerPrefsManager.GetString(PlayerPrefsType.LOBBY_DATING, GirlCharInfoData.DEFAULT);
        return PlayerPrefsManager.GetString(PlayerPrefsType.LOBBY_SEASON_COSTUME).Length > 0
            || Store.girlCharData.dic.Keys.Any(girl => !seen.Contains(girl, StringComparison.Ordinal) || DatingManager.IsComplete(girl));
    }
}
