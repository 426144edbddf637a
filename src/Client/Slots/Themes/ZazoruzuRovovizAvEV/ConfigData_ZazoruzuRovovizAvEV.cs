namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>The pace at which golden wilds are revealed, in seconds.</summary>
public sealed record ConfigData_ZazoruzuRovovizAvEV
{
    /// <summary>Before the first reel.</summary>
    public float wildWinReelStopDelayTime { get; init; } = 1.75f;

    /// <summary>Between two reels.</summary>
    public float wildWinReelStopInterval { get; init; } = 1.75f;

    /// <summary>Before wilds that win nothing open all at once.</summary>
    public float wildNoWinDelayTime { get; init; }

    /// <summary>After the last one, whether it wins or not.</summary>
    public float wildWinAfterStopDelayTime { get; init; } = 0.5f;
}
