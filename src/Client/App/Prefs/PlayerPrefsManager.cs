namespace Client;

/// <summary>Marks and counters of the device; the key is the constant's name.</summary>
public enum PlayerPrefsType
{
    LOBBY, SHOP_CLICK_MEMBER, LOBBY_EVENT, LOBBY_DATING, LOBBY_SEASON_COSTUME, MINIGAME_ALARM, LOG_APPSFLY, MAX,
    LEVEL, LOG_PLAY, LOG_LV, LOUNG_GAME_TAB,
}

/// <summary>Reads and writes the marks of <see cref="PlayerPrefsType"/>.</summary>
public static class PlayerPrefsManager
{
    private static Prefs Prefs => App.Current.Prefs;

    public static bool HasKey(PlayerPrefsType type) => Prefs.Has(type.ToString());

    public static string GetString(PlayerPrefsType type, string otherwise = "") => Prefs.GetText(type.ToString(), otherwise);

    public static void SetString(PlayerPrefsType type, string value) => Prefs.Set(type.ToString(), value);

    public static int GetInt(PlayerPrefsType type) => Prefs.GetInt(type.ToString());

    public static void SetInt(PlayerPrefsType type, int value) => Prefs.Set(type.ToString(), value);

    /// <summary>Forgets the marks; the counters stay.</summary>
    public static void AllDelete()
    {
        for (var type = PlayerPrefsType.LOBBY; type < PlayerPrefsType.MAX; type++) Prefs.Delete(type.ToString());
    }

    /// <summary>One of these costumes, the ids of one girl's, is new to the player.</summary>
    public static bool IsAlertSeasonCostume(IEnumerable<string> costumesOfGirl) => costumesOfGirl.Any(UnseenCostumes().Contains);

    /// <summary>The player has seen this costume.</summary>
    public static void UpdateAlertSeasonCostume(string id_costume)
    {
        var unseen = UnseenCostumes();
        unseen.Remove(id_costume);
        SetString(PlayerPrefsType.LOBBY_SEASON_COSTUME, string.Join('@', unseen));
    }

    private static List<string> UnseenCostumes() =>
    [
        .. GetString(PlayerPrefsType.LOBBY_SEASON_COSTUME).Split('@', StringSplitOptions.RemoveEmptyEntries),
    ];
}
