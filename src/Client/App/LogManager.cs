using System.Globalization;

namespace Client;

/// <summary>Events about the player's progress. Some are told once a day, some are counted.</summary>
public sealed class LogManager : cSingletonNative<LogManager>
{
    private const int Most = 50;

    /// <summary>The flags are stored with the day of the month; this one among them holds the year and the month, as 202612.</summary>
    private const string Month = "month";

    private readonly App app = App.Current;
    private readonly Dictionary<string, int> dicFlag = [];
    private DateTime nowDay;

    public LogManager() => Init();

    /// <summary>Raised with every event, for the services that collect them.</summary>
    public Signal<(string Name, Dictionary<string, string> Values)> OnLog { get; } = new();

    private int ThisMonth => nowDay.Year * 100 + nowDay.Month;

    /// <summary>Reads the flags of today; the start screen calls it at every start.</summary>
    public void Init()
    {
        nowDay = app.Clock.Now.Date;
        dicFlag.Clear();
        var parts = PlayerPrefsManager.GetString(PlayerPrefsType.LOG_APPSFLY).Split('/');
        if (parts[0] != nowDay.Day.ToString(CultureInfo.InvariantCulture)) return;
        for (var i = 1; i + 1 < parts.Length; i += 2)
            dicFlag[parts[i]] = int.TryParse(parts[i + 1], CultureInfo.InvariantCulture, out var flag) ? flag : 0;
        if (dicFlag.Remove(Month, out var month) && month != ThisMonth) dicFlag.Clear();
    }

    public void Log(string eventName, Dictionary<string, string>? param = null) => OnLog.Raise((eventName, param ?? []));

    /// <summary>Tells an event once a day.</summary>
    public void Once(string eventName, Dictionary<string, string>? param = null)
    {
        if (GetFlag(eventName) >= 1) return;
        SetFlag(eventName, 1);
        Log(eventName, param);
    }

    /// <summary>Tells an event with how often it has happened today.</summary>
    public void LogCount(string eventName)
    {
        SetFlag(eventName, GetFlag(eventName) + 1);
        Log(eventName, Count(GetFlag(eventName)));
    }

    /// <summary>Tells that a game begins, the first fifty times.</summary>
    public void LogPlay() => LogFirst(PlayerPrefsType.LOG_PLAY, "Play");

    /// <summary>Tells that a level is reached, the first fifty times.</summary>
    public void LogLevel() => LogFirst(PlayerPrefsType.LOG_LV, "Lv");

    public int GetFlag(string key)
    {
        if (nowDay != app.Clock.Now.Date) StartDay();
        return dicFlag.GetValueOrDefault(key);
    }

    private void SetFlag(string key, int value)
    {
        dicFlag[key] = value;
        PlayerPrefsManager.SetString(PlayerPrefsType.LOG_APPSFLY,
            $"{nowDay.Day}/{StringUtil.JoinTypeValue(dicFlag, '/', '/')}/{Month}/{ThisMonth}");
    }

    private void LogFirst(PlayerPrefsType counter, string eventName)
    {
        var count = PlayerPrefsManager.GetInt(counter) + 1;
        if (count > Most) return;
        Log(eventName, Count(count));
        PlayerPrefsManager.SetInt(counter, count);
    }

    // "lobby" is told once a run, also when the run goes on past midnight.
    private void StartDay()
    {
        nowDay = app.Clock.Now.Date;
        var lobby = dicFlag.GetValueOrDefault("lobby");
        dicFlag.Clear();
        if (lobby > 0) dicFlag["lobby"] = 1;
    }

    private static Dictionary<string, string> Count(int count) => new() { ["count"] = count.ToString(CultureInfo.InvariantCulture) };
}
