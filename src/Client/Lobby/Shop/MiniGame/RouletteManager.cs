using System.Globalization;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The roulette of numbers: what the day offers, the chosen price, and every play. The server draws.</summary>
public sealed class RouletteManager : cSingletonNative<RouletteManager>
{
    private const string R_INFO = "R_INFO";

    private static readonly Dictionary<string, string> Counters = new()
    {
        [MoneyData.COIN] = "lotteryticket_c", [MoneyData.RUBY] = "lotteryticket_r",
    };

    private readonly App app = App.Current;

    /// <summary>Today's numbers, one a wheel.</summary>
    public List<int> list_num { get; private set; } = [];

    /// <summary>The numbers on the wheels after the first, by their colours.</summary>
    public Dictionary<string, List<int>> dic_roulette { get; private set; } = [];

    public List<string> list_price { get; private set; } = [];

    /// <summary>Chips by price and grade.</summary>
    public Dictionary<string, Dictionary<string, long>> dic_datas { get; private set; } = [];

    public string str_price { get; private set; } = "";

    public MoneyData? data_price { get; private set; }

    /// <summary>The day's information is there.</summary>
    public bool isSuccess { get; private set; }

    /// <summary>A result is being shown.</summary>
    public bool isPlaying { get; set; }

    public bool isContinuePlay { get; set; }

    public int count_continue { get; set; }

    public Signal OnRouletteInfo { get; } = new();

    public Signal<ToC_PLAY_ROULETTE> OnPlayRoulette { get; } = new();

    /// <summary>A new day has begun.</summary>
    public Signal OnInfoExpired { get; } = new();

    private static PlayerData Wallet => WebServerData.GetInstance().playerData;

    private string Today => app.Clock.Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>The way into the game: asks for the day's information, then shows the page.</summary>
    public static void Enter()
    {
        var manager = GetInstance();
        if (manager.GetRouletteInfo() is not { } request) return;
        SoundManager.GetInstance().PlaySFXAddressable("ETC_CLICK_MINIGAME");
        WebServerManager.GetInstance().Lead(request, _ =>
        {
            if (manager.isSuccess) SceneTransition.GetInstance().Go(Consts.SCENE_MINIGAME, then: _ => manager.SavePrefsType());
        });
    }

    public void SetPrice(string str_price)
    {
        this.str_price = str_price;
        data_price = MoneyData.Parse(str_price);
    }

    /// <summary>Plays once; false when the day is over, no price is chosen or the player has too little.</summary>
    public bool Play()
    {
        if (CheckInfoExpired())
        {
            GetRouletteInfo();
            return false;
        }
        if (!CheckAmouontAndShowPopup()) return false;
        GetPlayRoulette(str_price);
        return true;
    }

    /// <summary>Tells once a day that what is known is of yesterday.</summary>
    public bool CheckInfoExpired()
    {
        if (app.Prefs.GetText(R_INFO) == Today) return false;
        UpdateInfoTime();
        OnInfoExpired.Raise();
        return true;
    }

    public void UpdateInfoTime() => app.Prefs.Set(R_INFO, Today);

    /// <summary>Asks for the day's information; nothing without a session.</summary>
    public RequestObject<ToC_ROULETTE_INFO>? GetRouletteInfo()
    {
        if (!WebServerManager.GetInstance().IsConnected()) return null;
        isSuccess = false;
        var request = WebServerIO.GetInstance().Request(new ToS_ROULETTE_INFO(), true);
        request.OnComplete += CallbackRouletteInfo;
        return request;
    }

    /// <summary>Takes the day's information; one that lacks a part is none.</summary>
    public void CallbackRouletteInfo(ToC_ROULETTE_INFO data)
    {
        if (data is not { numbers: { } numbers, wheels: { } wheels, prices: { } prices, rewards: { } rewards }) return;
        list_num = numbers;
        dic_roulette = wheels;
        list_price = prices;
        dic_datas = rewards;
        isSuccess = true;
        OnRouletteInfo.Raise();
    }

    public bool CheckAmouont() => data_price != null && GetPlayerValue() >= data_price.value;

    /// <summary>The same, and tells the player when it is too little.</summary>
    public bool CheckAmouontAndShowPopup()
    {
        if (data_price == null || CheckAmouont()) return data_price != null;
        var message = data_price.type switch { MoneyData.COIN => "no_coin", MoneyData.RUBY => "no_ruby", _ => "" };
        PopCommon.Create(LocalizingManager.GetStr("info"), message.Length > 0 ? LocalizingManager.GetStr(message) : "", useClose: true);
        return false;
    }

    public long GetPlayerValue() => data_price?.type switch { MoneyData.COIN => Wallet.coin, MoneyData.RUBY => Wallet.ruby, _ => 0 };

    public void GetPlayRoulette(string str_price) =>
        WebServerIO.GetInstance().Request(new ToS_PLAY_ROULETTE { price = str_price }, true).OnComplete += CallbackPlayRoulette;

    /// <summary>Takes a result; one that lacks a part is none.</summary>
    public void CallbackPlayRoulette(ToC_PLAY_ROULETTE? data)
    {
        if (data is not { grade.Length: > 0, price.Length: > 0, resultNumber.Length: > 0, result: "success" }) return;
        isPlaying = true;
        OnPlayRoulette.Raise(data);
        if (Counters.TryGetValue(data.price.Split(':')[0], out var counter)) LogManager.GetInstance().LogCount(counter);
    }

    /// <summary>How many chips a play has won; none when the day's table does not have its price or grade.</summary>
    public long? PrizeOf(ToC_PLAY_ROULETTE result) =>
        dic_datas.GetValueOrDefault(result.price ?? "")?.TryGetValue(result.grade ?? "", out var prize) == true ? prize : null;

    /// <summary>Notes that the player was here today.</summary>
    public void SavePrefsType() => PlayerPrefsManager.SetString(PlayerPrefsType.MINIGAME_ALARM, DayMark(app.Clock.Now));

    /// <summary>A day as the mark of the last visit writes it.</summary>
    public static string DayMark(DateTime day) => string.Create(CultureInfo.InvariantCulture, $"{day.Year} {day.Month} {day.Day}");
}
