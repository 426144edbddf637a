namespace Client.Lobby.Shop;

/// <summary>
/// Keeps advertisements loaded and shows them in place of the lobby's music. What the service tells is acted on in the next frame.
/// </summary>
public sealed class AdmobUtil : cSingletonObject<AdmobUtil>
{
    private const double RetryDelay = 5;

    // What is counted when a video of a kind is shown.
    private static readonly Dictionary<string, string> Counters = new()
    {
        ["LOBBY"] = "rewardads_l",
        ["DAILY"] = "rewardads_r",
        ["GMCNT"] = "rewardads_m",
        ["REFILL"] = "rewardads_o",
        ["FREECOIN"] = "rewardads_c",
        ["ADCOIN"] = "rewardads_d",
    };

    private readonly Place interstitial = new(), rewardedAd = new();
    private volatile bool isReady;
    private bool isInit;

    public AdmobUtil() => ListenAlways(OnCompleteReward, AdvertisingManager.GetInstance().OnCompleteAd);

    /// <summary>The kind of the video on screen, or nothing.</summary>
    public string type { get; private set; } = "";

    /// <summary>A video has begun.</summary>
    public Signal OnInit { get; } = new();

    /// <summary>A video was closed, seen to its end or not.</summary>
    public Signal OnCloseReward { get; } = new();

    /// <summary>A video was seen to its end.</summary>
    public Signal OnCompleteReward { get; } = new();

    /// <summary>An interstitial was closed, or there was none to show.</summary>
    public Signal OnCompleteInterstitial { get; } = new();

    public void Init()
    {
        if (isInit) return;
        isInit = true;
        App.Service<AdService>().Initialize(() => isReady = true);
        LoadWhenReady();
    }

    public static bool IsRewardLoaded() => GetInstance().IsLoaded(GetInstance().rewardedAd);

    public static bool IsInterstitialLoaded() => GetInstance().IsLoaded(GetInstance().interstitial);

    /// <summary>Shows a video, if one is loaded.</summary>
    public void ShowRewardAD(string type)
    {
        if (!IsLoaded(rewardedAd)) return;
        this.type = type;
        rewardedAd.Show();
        if (Counters.TryGetValue(type, out var counter)) LogManager.GetInstance().LogCount(counter);
    }

    public void ShowInterstitial()
    {
        if (IsLoaded(interstitial)) interstitial.Show();
        else OnCompleteInterstitial.Raise();
    }

    public static void PauseBGM() => SoundManager.GetInstance().StopBGM();

    public static void ResumeBGM() => SceneLobby.PlayBGM();

    protected override void OnFrame()
    {
        LoadWhenReady();
        if (interstitial.Take(AdEvent.Opening)) PauseBGM();
        if (interstitial.Take(AdEvent.Closed))
        {
            interstitial.Load();
            ResumeBGM();
            OnCompleteInterstitial.Raise();
        }
        if (rewardedAd.Take(AdEvent.Opening))
        {
            PauseBGM();
            OnInit.Raise();
        }
        if (rewardedAd.Take(AdEvent.Closed))
        {
            rewardedAd.Load();
            ResumeBGM();
            OnCloseReward.Raise();
            if (rewardedAd.Take(AdEvent.EarnedReward)) OnCompleteReward.Raise();
            type = "";
        }
        Retry(interstitial);
        Retry(rewardedAd);
    }

    private bool IsLoaded(Place place)
    {
        Init();
        return place.Ad is { IsLoaded: true };
    }

    private void LoadWhenReady()
    {
        if (!isReady || rewardedAd.Ad != null) return;
        interstitial.Ad = App.Service<AdService>().Create(false, interstitial.Tell);
        rewardedAd.Ad = App.Service<AdService>().Create(true, rewardedAd.Tell);
        interstitial.Load();
        rewardedAd.Load();
    }

    private void Retry(Place place)
    {
        // Both are taken, so that one failure is not answered twice.
        var notLoaded = place.Take(AdEvent.FailedToLoad);
        var notShown = place.Take(AdEvent.FailedToShow);
        if (notLoaded || notShown) After(RetryDelay, place.Load);
    }

    /// <summary>An advertisement with a flag for each thing that it has told and nobody has acted on yet.</summary>
    private sealed class Place
    {
        private int flags;

        public IAd? Ad { get; set; }

        public void Load() => Ad!.Load();

        public void Show()
        {
            Volatile.Write(ref flags, 0);
            Ad!.Show();
        }

        public void Tell(AdEvent what) => Interlocked.Or(ref flags, 1 << (int)what);

        public bool Take(AdEvent what) => (Interlocked.And(ref flags, ~(1 << (int)what)) & (1 << (int)what)) != 0;
    }
}
