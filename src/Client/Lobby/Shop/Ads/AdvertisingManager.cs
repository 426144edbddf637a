using System.Globalization;

namespace Client.Lobby.Shop;

/// <summary>How many rewarded ads are left today, and when the lobby's lotteries open.</summary>
public sealed partial class AdvertisingManager : cSingletonNative<AdvertisingManager>
{
    /// <summary>The wait of what the server does not offer.</summary>
    public const int NotOffered = -9999;

    /// <summary>The wait of something that is open at any time.</summary>
    private const int Always = -1;

    private readonly Clock clock = App.Current.Clock;

    public Signal OnChangeAdData { get; } = new();
    public Signal OnChangeLottertyData { get; } = new();

    /// <summary>The daily videos: allowed and already rewarded.</summary>
    public int Daily_MaxCnt { get; private set; }
    public int Daily_RwdCnt { get; private set; }

    /// <summary>The tickets earned by playing: earned and already rewarded.</summary>
    public int PlayGm_MaxCnt { get; private set; }
    public int PlayGm_RwdCnt { get; private set; }

    public int Refill_RwdCnt { get; private set; }

    /// <summary>Seconds as the server sent them: -1 is open at any time, -9999 is not offered.</summary>
    public int LeftSec_Lobby { get; private set; }
    public int LeftSec_LobbyFreeCoin { get; private set; }
    public int LeftSec_LobbyAdCoin { get; private set; }

    public DateTime DateTime_OpenLobbyLottery { get; private set; }
    public DateTime DateTime_OpenLobbyFreeCoinLottery { get; private set; }
    public DateTime DateTime_OpenLobbyAdCoinLottery { get; private set; }

    public bool IsEnableDailyAd => Daily_MaxCnt >= 1 && Daily_RwdCnt < Daily_MaxCnt;
    public bool IsEnableLotteryOpen => IsOpen(LeftSec_Lobby, DateTime_OpenLobbyLottery);
    public bool IsEnableCoinLotteryOpen => IsOpen(LeftSec_LobbyFreeCoin, DateTime_OpenLobbyFreeCoinLottery);
    public bool IsEnableAdCoinOpen => IsOpen(LeftSec_LobbyAdCoin, DateTime_OpenLobbyAdCoinLottery);
    public int GetPlayLotteryTicket => PlayGm_MaxCnt - PlayGm_RwdCnt;

    /// <summary>Takes the counters; one that is missing is 0.</summary>
    public void ParseData(string datas)
    {
        if (datas == "") return;
        var pairs = StringUtil.ParseTypeValue(datas, '&', '=');
        Daily_MaxCnt = Number(pairs, "DAILY_MAXCNT");
        Daily_RwdCnt = Number(pairs, "DAILY_RWDCNT");
        PlayGm_MaxCnt = Number(pairs, "GMCNT_MAXCNT");
        PlayGm_RwdCnt = Number(pairs, "GMCNT_RWDCNT");
        Refill_RwdCnt = Number(pairs, "REFILL_RWDCNT");
        OnChangeAdData.Raise();
    }

    public void ResetData()
    {
        Daily_MaxCnt = 0;
        Daily_RwdCnt = 0;
        PlayGm_MaxCnt = 0;
        PlayGm_RwdCnt = 0;
        Refill_RwdCnt = 0;
    }

    /// <summary>Takes the waits; one that is missing stays as it was.</summary>
    public void ParseLotteryData(string datas)
    {
        if (!datas.Contains('=')) return;
        var pairs = StringUtil.ParseTypeValue(datas, '&', '=');
        if (pairs.ContainsKey("LOBBY_LEFTSEC")) (LeftSec_Lobby, DateTime_OpenLobbyLottery) = Opening(pairs, "LOBBY_LEFTSEC");
        if (pairs.ContainsKey("FREECOIN_LEFTSEC"))
            (LeftSec_LobbyFreeCoin, DateTime_OpenLobbyFreeCoinLottery) = Opening(pairs, "FREECOIN_LEFTSEC");
        if (pairs.ContainsKey("ADCOIN_LEFTSEC")) (LeftSec_LobbyAdCoin, DateTime_OpenLobbyAdCoinLottery) = Opening(pairs, "ADCOIN_LEFTSEC");
        OnChangeLottertyData.Raise();
    }

    private bool IsOpen(int wait, DateTime opens) => wait == Always || clock.Now >= opens;

    private (int, DateTime) Opening(Dictionary<string, string> pairs, string key) =>
        (Number(pairs, key), clock.Now.AddSeconds(Number(pairs, key)));

    private static int Number(Dictionary<string, string> pairs, string key) =>
        int.TryParse(pairs.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var number) ? number : 0;
}
