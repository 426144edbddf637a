namespace Client.Slots.Zarar;

/// <summary>The "settings" of the machine's record: the reel of jewels inside a wild's cell. Times in seconds.</summary>
public sealed record ConfigData_Zedoz
{
    /// <summary>The longest that it turns.</summary>
    public float wildSymbolSpinTime { get; init; } = 10;

    /// <summary>Jewels a second.</summary>
    public float wildSymbolSpinVelocity { get; init; } = 20;

    // The bounce of its stop: down, and up again.
    public float wildSymbolLastUpOffset { get; init; } = 30;
    public float wildSymbolLastDownDuration { get; init; } = 0.1f;
    public float wildSymbolLastUpDuration { get; init; } = 0.2f;
    public string[] wildSymbolLastTweenType { get; init; } = ["outSine", "outSine"];

    /// <summary>Before all jewels stop together when they multiply nothing; else before their hum begins.</summary>
    public float wildNoWinReelDelayTime { get; init; } = 0.4f;

    /// <summary>Before the first reel's jewels stop when a multiplied line wins.</summary>
    public float wildWinReelStopDelayTime { get; init; } = 0.7f;

    /// <summary>From one reel's jewels to the next one's.</summary>
    public float wildWinReelStopInterval { get; init; } = 0.5f;
}
