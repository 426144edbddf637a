namespace Client.Net;

/// <summary>One girl as the pages see her: her row, and whether and how long the player has her.</summary>
public sealed class GirlCharInfoData(string id_girl)
{
    public enum STATE { DEFAULT, NULL, HOLD, HOLD_TIMELIMIT, TIMEOUT }

    /// <summary>The girl everyone has.</summary>
    public const string DEFAULT = "GCR00";

    public const string DEFAULT_COSTUME = "CTEGCR00A";

    private const float Day = 86_400;

    private readonly App app = App.Current;
    private float time_prev;

    public string id_girl { get; } = id_girl;

    /// <summary>What the server has said last about her; none while the player does not have her.</summary>
    public P_GirlChar? info => WebServerData.GetInstance().girlCharData.dic.GetValueOrDefault(id_girl);

    public TableRowGirl config { get; } = GirlCharManager.GetInstance().GetRowData(id_girl);

    /// <summary>Her time has run out.</summary>
    public Signal OnTimeout { get; } = new();

    /// <summary>Some girl's time has run out.</summary>
    public static Signal OnTimeoutGlobal => App.Current.SignalOf<GirlCharInfoData>();

    /// <summary>Seconds left; below 0 once they have run out.</summary>
    public float GetLeftTime() =>
        info == null ? 0 : (float)(WebServerData.GetInstance().girlCharData.GetReceivedTime() - app.Clock.RealTime + info.leftSec);

    public STATE GetState() => id_girl == DEFAULT ? STATE.DEFAULT : info == null ? STATE.NULL : GetLeftTime() switch
    {
        > Day => STATE.HOLD,
        > 0 => STATE.HOLD_TIMELIMIT,
        _ => STATE.TIMEOUT,
    };

    public bool IsActive() => GetState() is STATE.DEFAULT or STATE.HOLD or STATE.HOLD_TIMELIMIT;

    /// <summary>Asked once a second by whoever shows the time; tells its end once.</summary>
    public void CheckTimeout()
    {
        float left = GetLeftTime(), before = time_prev;
        time_prev = left;
        if (left >= 0 || before <= 0) return;
        OnTimeout.Raise();
        OnTimeoutGlobal.Raise();
    }

    /// <summary>Asks the server to take back who is no longer there.</summary>
    public static void SendRefresh()
    {
        if (WebServerManager.GetInstance().IsConnected())
            WebServerIO.GetInstance().Request(new ToS_REFRESH_EXPIRED_ITEM { itemType = Consts.REFRESH_EXPIRED_GIRLCHAR }, true);
    }
}
