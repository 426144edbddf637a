using System.Globalization;
using Client.Net;

namespace Client.Lobby.Progression;

/// <summary>What the player has lost today and paid this month, with the limits that he set himself.</summary>
public sealed class LossLimitManager : cSingletonNative<LossLimitManager>
{
    public LossLimitManager() => WebServerManager.GetInstance().OnWebServerClose.Listen(OnClientClose);

    public Signal OnChange { get; } = new();

    /// <summary>Today's loss in chips.</summary>
    public long today_total { get; private set; }

    /// <summary>Today's limit, and how long the player stays away then, as he reads them.</summary>
    public string today_limitType { get; private set; } = "";

    /// <inheritdoc cref="today_limitType"/>
    public string today_blockHour { get; private set; } = "";

    /// <summary>This month's payments in won.</summary>
    public long monthly_total { get; private set; }

    public string monthly_limit { get; private set; } = "";

    /// <summary>The codes of what is chosen.</summary>
    public string limitType { get; private set; } = "";

    /// <inheritdoc cref="limitType"/>
    public string blockHour { get; private set; } = "";

    public string leftCount { get; private set; } = "";

    /// <summary>All choices: what a player reads by its code, in the order of the list.</summary>
    public Dictionary<string, string> dic_limitType { get; private set; } = [];

    /// <inheritdoc cref="dic_limitType"/>
    public Dictionary<string, string> dic_blockHour { get; private set; } = [];

    public void InitPlayerInfo(P_PlayerInfo info)
    {
        var loss = info.todayLossLimitData ?? [];
        var pay = info.monthlyPayLimitData ?? [];
        today_total = Number(loss);
        today_limitType = loss.GetValueOrDefault("TYPE", today_limitType);
        today_blockHour = loss.GetValueOrDefault("HOUR", today_blockHour);
        monthly_total = Number(pay);
        monthly_limit = pay.GetValueOrDefault("LIMIT", monthly_limit);
    }

    /// <summary>Takes what a reply says about the setting; what it does not name stays.</summary>
    public void Init(Dictionary<string, string>? dic)
    {
        if (dic == null) return;
        limitType = dic.GetValueOrDefault("LIMIT_TYPE", limitType);
        blockHour = dic.GetValueOrDefault("BLOCK_HOUR", blockHour);
        leftCount = dic.GetValueOrDefault("LEFT_COUNT", leftCount);
        if (dic.TryGetValue("LIMIT_TYPE_LIST", out var limits)) dic_limitType = StringUtil.ParseTypeValue(limits, '&', '=');
        if (dic.TryGetValue("BLOCK_HOUR_LIST", out var hours)) dic_blockHour = StringUtil.ParseTypeValue(hours, '&', '=');
        OnChange.Raise();
    }

    /// <summary>Asks for the setting; none without a session.</summary>
    public RequestObject<ToC_LOSSLIMIT_SETTING>? GetInfo() => Request(new() { action = "RESULT" });

    public RequestObject<ToC_LOSSLIMIT_SETTING>? SaveSetting(string limitType, string blockHour) =>
        Request(new() { action = "CHANGE", limitType = limitType, blockHour = blockHour });

    /// <summary>The code on the list that is meant by a code: itself, or the nearest number.</summary>
    public string LimitTypeAutoSelect(string code)
    {
        if (dic_limitType.ContainsKey(code)) return code;
        var target = Number(code);
        return dic_limitType.Keys.MinBy(listed => Math.Abs(Number(listed) - target)) ?? $"{target}";
    }

    private RequestObject<ToC_LOSSLIMIT_SETTING>? Request(ToS_LOSSLIMIT_SETTING data)
    {
        if (!WebServerManager.GetInstance().IsConnected()) return null;
        var request = WebServerIO.GetInstance().Request(data, true);
        request.OnComplete += reply => Init(reply.resultData);
        return request;
    }

    // The next player on this device has limits of his own.
    private void OnClientClose()
    {
        today_total = monthly_total = 0;
        today_limitType = today_blockHour = monthly_limit = limitType = blockHour = leftCount = "";
        dic_limitType = [];
        dic_blockHour = [];
    }

    private static long Number(Dictionary<string, string> data) => Number(data.GetValueOrDefault("TOTAL", ""));

    private static long Number(string text) => long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
