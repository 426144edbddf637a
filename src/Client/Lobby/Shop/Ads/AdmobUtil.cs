namespace Client;

/// <summary>Shows advertisements. They are the house's own and play inside the game; whoever sees one to its end has earned the reward.</summary>
public sealed class AdmobUtil : cSingletonObject<AdmobUtil>
{
    // What is counted when a video of a kind is shown.
    private static readonly Dictionary<string, string> Counters = new()
    {
        ["LOBBY"] = "rewardads_l", ["DAILY"] = "rewardads_r", ["GMCNT"] = "rewardads_m", ["REFILL"] = "rewardads_o", ["FREECOIN"] = "rewardads_c", ["ADCOIN"] = "rewardads_d",
    };

    public AdmobUtil() => ListenAlways(OnCompleteReward, AdvertisingManager.GetInstance().OnCompleteAd);

    /// <summary>The kind of the video on screen, or nothing.</summary>
    public string type { get; private set; } = "";

    /// <summary>A video has begun.</summary>
    public Signal OnInit { get; } = new();

    /// <summary>A video was closed, seen to its end or not.</summary>
    public Signal OnCloseReward { get; } = new();

    /// <summary>A video was seen to its end.</summary>
    public Signal OnCompleteReward { get; } = new();

    /// <summary>There is always one.</summary>
    public static bool IsRewardLoaded() => true;

    /// <summary>Plays a video in place of the lobby's music.</summary>
    public void ShowRewardAD(string type)
    {
        this.type = type;
        SoundManager.GetInstance().StopBGM();
        PopHouseAd.Create().OnSeen = Closed;
        if (Counters.TryGetValue(type, out var counter)) LogManager.GetInstance().LogCount(counter);
        OnInit.Raise();
    }

    private void Closed(bool rewarded)
    {
        SceneLobby.PlayBGM();
        OnCloseReward.Raise();
        if (rewarded) OnCompleteReward.Raise();
        type = "";
    }
}
