namespace Client.Lobby.Shop;

/// <summary>What an advertisement tells of itself, on any thread.</summary>
public enum AdEvent { Loaded, FailedToLoad, Opening, FailedToShow, EarnedReward, Closed }

/// <summary>A place for one advertisement after the other: a rewarded video, or an interstitial.</summary>
public interface IAd
{
    bool IsLoaded { get; }

    void Load();

    void Show();
}

/// <summary>Delivers advertisements. These are the house's own and play inside the game; others may be provided in its place.</summary>
public class AdService
{
    public virtual void Initialize(Action ready) => ready();

    /// <param name="tell">Hears all that happens to it.</param>
    public virtual IAd Create(bool rewarded, Action<AdEvent> tell) => new HouseAd(rewarded, tell);

    private sealed class HouseAd(bool rewarded, Action<AdEvent> tell) : IAd
    {
        public bool IsLoaded { get; private set; }

        public void Load()
        {
            IsLoaded = true;
            tell(AdEvent.Loaded);
        }

        public void Show()
        {
            IsLoaded = false;
            PopHouseAd.Create(rewarded).OnSeen = whole =>
            {
                if (whole && rewarded) tell(AdEvent.EarnedReward);
                tell(AdEvent.Closed);
            };
            tell(AdEvent.Opening);
        }
    }
}
