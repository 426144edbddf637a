namespace Client.Slots.PrairieWolf;

/// <summary>What only this machine's record has. Times in seconds, lengths in units, speeds in symbols a second.</summary>
public sealed record ConfigData_PrairieWolf
{
    /// <summary>A large symbol has the id of its small form and this more.</summary>
    public const int BIG_NUMBER = 100;

    /// <summary>The cash symbol.</summary>
    public int GoldId { get; init; } = 10;
    public int BigSymbolHeight { get; init; } = 384;

    // The large symbol lands last and with weight; the reels beside it turn for a share of the time that its own takes.
    public float DelayFirstReel { get; init; }
    public float DelayLastReel { get; init; }
    public float MegaReelLastUpOffset { get; init; }
    public float[] MegaReelLastUpDuration { get; init; } = [];

    // Reels that turn on because two scatters or some cash are there.
    public float CenterReelEffectDelayTime { get; init; }
    public float CenterReelEffectDuration { get; init; }
    public float LastReelEffectVelocity { get; init; }
    public float LastReelEffectDuration { get; init; }
    public float LastReelEffectDelayTime { get; init; }
    public float ReelEffectVelocityCash { get; init; }
    public float ReelEffectDurationCash { get; init; }
    public float ReelEffectDelayTimeCash { get; init; }
    public float TimeScatterBackSfxOffTime { get; init; }

    /// <summary>From the landing of a coin to its flash.</summary>
    public float DelayCashSymbolSfxOnTime { get; init; }

    // Nine symbols become one large one.
    public float DelayFreeSpinExpand { get; init; }
    public float RatioChangeExpand { get; init; } = 1;

    // The pace of the respins.
    public float DelayRespinPopup { get; init; }
    public float DelayRespinResultUpdateUI { get; init; }
    public float DelayRespinReelRestart { get; init; }

    // The strips of the respin grid.
    public float reelVelocity { get; init; }
    public float reelDuration { get; init; }
    public int ReelDummyFirstCount { get; init; }
    public int ReelDummyIntervalCount { get; init; }
    public float reelLastUpOffset { get; init; }
    public float[] reelLastUpDuration { get; init; } = [];
    public string[] lastTweenType { get; init; } = [];

    // With so few strips left they land in turn, each slowly: a last run, a look at the next cell, a pause, and on or back.
    public int CountLastDirectingRespin { get; init; }
    public int CountLastRespinSymbol { get; init; }
    public float TimeLastDirectingRespin { get; init; }
    public float RatioLastSymbolView { get; init; }
    public float TimeLastSymbolView { get; init; }
    public float RatioTimeSlowSymbol { get; init; }
    public float RatioTimeSlowSymbolBack { get; init; }
    public string[] LastSymbolUpTweenType { get; init; } = [];
    public string[] LastSymbolDownTweenType { get; init; } = [];

    // All amounts fly to the bar.
    public float DelayTimeFinishedRapidCash { get; init; }
    public float DelayTimeEffectPopupCashrespinEnd { get; init; }
    public float TimeMoveCash { get; init; }
    public float TimeIntervalCash { get; init; }
    public float DelayFinished { get; init; }
    public string CashFlyTweenType { get; init; } = "linear";

    public float DurationMegaJackPotCount { get; init; }
    public float DurationCloseMegajackpot { get; init; }

    /// <summary>The large cash symbol.</summary>
    public int BigCashId => GoldId + BIG_NUMBER;

    public bool IsCashSymbol(int symbolId) => symbolId == GoldId || symbolId == BigCashId;

    /// <summary>The height of a symbol's cell where it isn't the usual one, else 0.</summary>
    public int HeightOf(int symbolId) => symbolId >= BIG_NUMBER ? BigSymbolHeight : 0;
}
