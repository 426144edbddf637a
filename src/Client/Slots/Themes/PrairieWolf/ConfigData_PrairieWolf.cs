using static Shared.Consts_PrairieWolf;

namespace Client.Slots.PrairieWolf;

/// <summary>What only this machine's record has. Times in seconds, lengths in units, speeds in symbols a second.</summary>
public sealed record ConfigData_PrairieWolf
{
    /// <summary>The cash symbol.</summary>
    public int goldId { get; init; } = SYMBOL_CASH;
    public int bigSymbolHeight { get; init; } = 384;

    // The large symbol lands last and with weight; the reels beside it turn for a share of the time that its own takes.
    public float DelayFirstReel { get; init; }
    public float DelayLastReel { get; init; }
    public float megaReelLastUpOffset { get; init; }
    public float[] megaReelLastUpDuration { get; init; } = [];

    // Reels that turn on because two scatters or some cash are there.
    public float centerReelEffectDelayTime { get; init; }
    public float centerReelEffectDuration { get; init; }
    public float lastReelEffectVelocity { get; init; }
    public float lastReelEffectDuration { get; init; }
    public float lastReelEffectDelayTime { get; init; }
    public float reelEffectVelocityCash { get; init; }
    public float reelEffectDurationCash { get; init; }
    public float reelEffectDelayTimeCash { get; init; }
    public float timeScatterBackSfxOffTime { get; init; }

    /// <summary>From the landing of a coin to its glow.</summary>
    public float delayCashSymbolSfxOnTime { get; init; }

    // Nine symbols become one large one.
    public float DelayFreeSpinExpand { get; init; }
    public float ratioChangeExpand { get; init; } = 1;

    // The pace of the respins.
    public float DelayRespinPopup { get; init; }
    public float DelayRespinResultUpdateUI { get; init; }
    public float DelayRespinReelRestart { get; init; }
    /// <summary>From the start of the way back to the moment in which the reels take the place of the grid.</summary>
    public float DelayTransitionRespinBack { get; init; }

    // The strips of the respin grid.
    public float reelVelocity { get; init; }
    public float reelDuration { get; init; }
    public int reelDummyFirstCount { get; init; }
    public int reelDummyIntervalCount { get; init; }
    public float reelLastUpOffset { get; init; }
    public float[] reelLastUpDuration { get; init; } = [];
    public string[] lastTweenType { get; init; } = [];

    // With so few strips left they land in turn, each slowly: a last run, a look at the next cell, a pause, and on or back.
    public int countLastDirectingRespin { get; init; }
    public int countLastRespinSymbol { get; init; }
    public float timeLastDirectingRespin { get; init; }
    public float ratioLastSymbolView { get; init; }
    public float timeLastSymbolView { get; init; }
    public float ratioTimeSlowSymbol { get; init; }
    public float ratioTimeSlowSymbolBack { get; init; }
    public string[] lastSymbolUpTweenType { get; init; } = [];
    public string[] lastSymbolDownTweenType { get; init; } = [];

    // All amounts fly to the bar.
    public float delayTimeFinishedRapidCash { get; init; }
    public float delayTimeEffectPopupCashrespinEnd { get; init; }
    public float timeMoveCash { get; init; }
    public float timeIntervalCash { get; init; }
    public float delayFinished { get; init; }
    public string cashFlyTweenType { get; init; } = "linear";

    public float durationMegaJackPotCount { get; init; }
    public float durationCloseMegajackpot { get; init; }

    /// <summary>The large cash symbol.</summary>
    public int SYMBOL_CASH_BIG => goldId + BIG_NUMBER;

    public bool IsCashSymbol(int symbolId) => SmallOf(symbolId) == goldId;
}
