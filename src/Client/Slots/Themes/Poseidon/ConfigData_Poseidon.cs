namespace Client.Slots.Poseidon;

/// <summary>What only this machine's record has. Times in seconds, time scales as shares of the usual speed.</summary>
public sealed record ConfigData_Poseidon
{
    // The light behind the reel that is awaited: it comes, moves on to reel 3, and goes.
    public float DurationFadeOutTime1 { get; init; } = 1;
    public float DurationFadeOutTime2 { get; init; } = 1;
    public float DurationFadeOutTime3 { get; init; } = 1;
    public float DelayChangeDimmed { get; init; } = 0.3f;
    public string DimmedBonusColor { get; init; } = "#000000";

    // Slow motion while two mega wilds pass side by side, and while BONUS or POWER passes.
    public float BaseSlotTimeScale { get; init; } = 0.1f;
    public float FreeSlotTimeScale { get; init; } = 0.1f;
    public bool IsBaseTimeScale { get; init; } = true;
    public bool IsFreeTimeScale { get; init; } = true;
    public float BonusSymbolTimeScale { get; init; } = 0.1f;
    public float PowerSymbolTimeScale { get; init; } = 0.1f;
    public bool IsBonusSymbolTimeScale { get; init; } = true;
    public bool IsPowerSymbolTimeScale { get; init; } = true;

    // The power-up.
    public float DelayStartPowerUp { get; init; } = 1;
    public float DurationDirectionPowerUp { get; init; } = 1;
    public float DurationDirectionMulti { get; init; } = 1;
    public float DelayNextPowerUp { get; init; } = 1;
    public float DelayNextMulti { get; init; } = 1;
    /// <summary>A wild that will rise higher shows a lower step when a draw from 0 to 99 does not exceed this.</summary>
    public int PercentPowerDir { get; init; } = 50;
    /// <summary>The share of a wild's clip after which the next one is charged.</summary>
    public float RatioPowerAnimation { get; init; } = 1;
    public float DelayNoMulti { get; init; } = 1;

    // The long spin of a reel under a whole mega wild that stays, and that wild's bounce.
    public float reelMegaWildVelocity { get; init; }
    public float reelMegaWildDuration { get; init; }
    public float reelMegaWildDelayTime { get; init; }
    public float reelLastUpOffset { get; init; } = 10;
    public string[] lastTweenType { get; init; } = [];
    /// <summary>Its way back where fewer than two easings are named: keys of time, value and, if wanted, both slopes.</summary>
    public float[][] lastAniCurve { get; init; } = [[0, 0], [1, 1]];
    public float[] reelLastUpDuration { get; init; } = [0.2f];
}
