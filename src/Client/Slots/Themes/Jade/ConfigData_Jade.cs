namespace Client.Slots.Jade;

/// <summary>The "settings" of Jade's record. Times in seconds.</summary>
public sealed record ConfigData_Jade
{
    // The popups of jackpots: the count, half of the stay after it, and the pauses after each and before the first.
    public float DurationWinMoneyJackpotPopup { get; init; } = 1;
    public float DelayCloseJackpotPopup { get; init; } = 1;
    public float DelayNextJackpotPopup { get; init; } = 1;
    public float DelayFirstJackpotPopup { get; init; } = 1;

    // The line of a jackpot: how dark all beside it turns, its time, and the shares of that for coming, staying and going.
    public required string SymbolDimmedColor { get; init; }
    public float DurationJacpotPayline { get; init; } = 2;
    public float lineShowTimeRatio { get; init; } = 0.4f;
    public float lineHideDelayTimeRatio { get; init; } = 0.4f;
    public float lineHideTimeRatio { get; init; } = 0.4f;

    // The sixth reel turning on alone: for the duration and four delays, at so many symbols a second.
    public required float reelEffectDurationJackpot { get; init; }
    public float reelEffectDelayTimeJackpot { get; init; }
    public required float reelEffectVelocityJackpot { get; init; }

    /// <summary>Meanwhile each row tells how many lines wait on it.</summary>
    public bool OnPayLineCount { get; init; }

    /// <summary>One beat of the symbols that wait for it.</summary>
    public float DelayLoopJcakpotSymbol { get; init; } = 0.5f;

    /// <summary>In free spins a voice cheers a growing line on: in one case of a hundred more than this.</summary>
    public int PercentVoiceSoundOn { get; init; }

    // The light that travels along a line: its way, and how long it may stay at the end.
    public float DurationPaylineEffect { get; init; } = 1;
    public float DurationFinishedPaylineEffect { get; init; } = 1;
}
