namespace Client.Slots.ZizuZoDu;

/// <summary>Some pages of the intro that turn alike: how fast, how many, and the seconds after each.</summary>
public sealed record TransFxPageData(float timeScale, int repeat, float nextpagedelay);

/// <summary>What only this machine's record has. Times in seconds.</summary>
public sealed record ConfigData_ZizuZoDu
{
    // The chosen symbol grows: a pause, darkness round it, then cell after cell.
    public float ExtandingWaitDelay { get; init; } = 1;
    public string ExtandingBackGroundColor { get; init; } = "#000000";
    public float ExtandingBackGroundActiveWaitDelay { get; init; } = 1;
    public float ExtandSymbolCreateDelay { get; init; } = 0.2f;

    // Reels split: a pause of some length before each, one after each of its cells, and one after the last reel.
    public float ExtandingSplitReelDelayMin { get; init; } = 0.5f;
    public float ExtandingSplitReelDelayMax { get; init; } = 2;
    public float ExtandingSymbolWildCreateDelay { get; init; } = 0.5f;
    public float ExtandingSplitFromWinPayLineDelay { get; init; } = 1;
    /// <summary>From the beam that cuts a symbol to its halves.</summary>
    public float ExtandSymbolBeamFxDelay { get; init; } = 0.15f;

    // The multiplier stands over the reels, then flies to its place.
    public float ExtandingResultLineCenterSizeTime { get; init; } = 0.5f;
    public string ExtandingResultLineCenterSizeTweenType { get; init; } = "linear";
    public float ExtandingResultLineDirTime { get; init; } = 0.5f;
    public string ExtandingResultLineTweenType { get; init; } = "linear";

    // The lines pay again, so many times faster than others, in a wind of sand.
    public float ExtandingPayLineSpeed { get; init; } = 2.5f;
    public float FxSpecialExpandingSandWildFadeInTime { get; init; } = 2;
    public float FxSpecialExpandingSandWildWaitTime { get; init; } = 2;
    public float FxSpecialExpandingSandWildFadeOutTime { get; init; } = 2;

    // The way into free spins. The first two count from the book's last page, the others follow the start button.
    public TransFxPageData[] TransFxPageDatas { get; init; } = [];
    public float DurationSymbolEndAniDelay { get; init; } = 0.5f;
    public float DurationSymbolPopFreeSpinDelay { get; init; } = 1;
    public float PopFreeSpinStartDelay { get; init; } = 0.5f;
    public float PopFreeSpinActiveDelay { get; init; } = 0.5f;
}
