using System.Text.Json.Nodes;

namespace Shared;

/// <summary>
/// How a machine looks and moves in one kind of play. The values here are the house's: reels that start at once, run fast and land
/// with weight. A machine's record names only what it does differently. Lengths in units of the plane, times in seconds.
/// </summary>
public sealed record SlotClientData
{
    /// <summary>What turbo changes on every machine: the same weight, hardly any waiting.</summary>
    public static JsonObject Turbo => new()
    {
        ["reelDuration"] = new JsonArray(0.08, 0.03, 0.03, 0.03, 0.03, 0.03),
        ["reelPreUpDownDuration"] = 0.05,
        ["reelLastUpDuration"] = new JsonArray(0.05, 0.1),
        ["reelEffectDuration"] = 0.7,
        ["reelEffectDelayTime"] = 0.5,
        ["reelStopAfterWaitTime"] = 0.03,
        ["winAllEffectAfterWaitTime"] = 0.05,
        ["autoSpinDelayTime"] = 0.05,
        ["reelStopSpinButtonEnableDelayTime"] = 0,
        ["winMoneyEffectTime"] = 0.4,
    };

    // The window of the reels; it is as high as their visible rows. The bars leave the room from -208 to 278.
    public float windowWidth { get; init; } = 692;
    public float windowMiddle { get; init; } = 12;
    public float WindowHeight => visibleRow * itemHeight;

    // Lines and boxes of wins.
    public float lineThickness { get; init; } = 5;
    public bool isUseAllWinLine { get; init; } = true;
    public bool isUseAllWinBoxLine { get; init; } = true;
    public bool isWinAllSymbolOverLine { get; init; } = true;
    public bool isUseWinLine { get; init; } = true;
    public bool isUseWinBoxLine { get; init; } = true;
    public bool isWinSymbolOverLine { get; init; } = true;
    public float lineShowTimeRatio { get; init; } = 0.15f;
    public float lineHideDelayTimeRatio { get; init; } = 0.65f;
    public float lineHideTimeRatio { get; init; } = 0.2f;
    /// <summary>The least time for which a win is shown.</summary>
    public float winLeastTime { get; init; } = 0.5f;

    // Symbols.
    public int symbolWidth { get; init; } = 136;
    public int symbolHeight { get; init; } = 128;
    /// <summary>How large the drawn symbols stand in their cells.</summary>
    public float symbolScale { get; init; } = 0.83f;
    public int scatterId { get; init; } = -1;
    public int stackedId { get; init; } = -1;
    public int[] listWildIds { get; init; } = [];
    public int[] listIdleSymbolId { get; init; } = [];
    /// <summary>Ids that play "waiting" over the frame when they land; a scatter only while enough others can follow.</summary>
    public int[] waitingSymbolIds { get; init; } = [];
    /// <summary>Symbols land with their multiplier on a badge; off where the machine reveals it later.</summary>
    public bool showsWildMulti { get; init; }
    /// <summary>What the bottom bar calls a symbol, where that isn't the name of its figure in capitals.</summary>
    public Dictionary<int, string> symbolNames { get; init; } = [];
    public string scatterWinClip { get; init; } = "win1";
    /// <summary>Scatters that celebrate are drawn over the frame.</summary>
    public bool liftsScatters { get; init; }
    /// <summary>The reels with a scatter that win free spins; by default what the rules of the record say.</summary>
    public int scatterNeeded { get; init; }
    /// <summary>For each reel the strip that turns past while the result is awaited.</summary>
    public int[][] arrDummySymbol { get; init; } = [];
    public bool allWinSymbolDimmedUse { get; init; } = true;
    public bool winSymbolDimmedUse { get; init; } = true;
    public string symbolDimmedColor { get; init; } = "#737373";

    // Drawing order.
    public int[] listReelDepth { get; init; } = [0, 0, 0, 0, 0, 0];
    /// <summary>Groups of ids drawn above the others, the topmost group first.</summary>
    public int[][] reelSymbolDepthOffset { get; init; } = [];
    public int reelOverFrameWatingDepth { get; init; } = 195;
    public int reelOverLineWatingDepth { get; init; } = 300;

    // The reel and its motion. Velocities in symbols a second: above 28 the eye sees the strip run backwards.
    public int itemHeight { get; init; } = 128;
    public int visibleRow { get; init; } = 3;
    public int bufferRow { get; init; } = 2;
    public float[] reelVelocity { get; init; } = [23, 23, 23, 23, 23, 23];
    /// <summary>What each reel adds to the time after which it stops.</summary>
    public float[] reelDuration { get; init; } = [0.42f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f];
    public string upDownTweenType { get; init; } = "outQuad";
    public float reelPreUpDownDuration { get; init; } = 0.11f;
    public float reelPreUpDownOffset { get; init; } = 16;
    public float reelLastUpOffset { get; init; } = 30;
    public string[] lastTweenType { get; init; } = ["outCubic", "inOutSine"];
    /// <summary>The way back of the bounce where only one easing is named: keys of time, value and, if wanted, both slopes.</summary>
    public float[][] lastAniCurve { get; init; } = [[0, 0], [1, 1]];
    public float[] reelLastUpDuration { get; init; } = [0.09f, 0.2f];

    // The long spin of the last reels while a feature is one symbol away.
    public float reelEffectVelocity { get; init; } = 27;
    public float reelEffectDuration { get; init; } = 1.3f;
    public float reelEffectDelayTime { get; init; } = 1.1f;
    public int needReelEffectCount { get; init; }
    public bool buttonStopScatterEffect { get; init; }

    // Sounds; an empty name means none.
    /// <summary>With the music, when the machine opens in its base game.</summary>
    public string introSound { get; init; } = "";
    public string reelSpinSound { get; init; } = "";
    public string reelFocusSound { get; init; } = "CoReelFocus";
    /// <summary>A reel stops with a scatter that can still win: {0} counts the reels with one so far.</summary>
    public string scatterStopSound { get; init; } = "EffectSymbolScatterWaiting{0}";
    /// <summary>The same for wilds, counted up to 3.</summary>
    public string wildStopSound { get; init; } = "";
    /// <summary>With the other wins of a spin that also won free spins.</summary>
    public string scatterLineSound { get; init; } = "EffectSymbolScatterHit";
    /// <summary>When the scatters celebrate.</summary>
    public string scatterHitSound { get; init; } = "EffectSymbolScatterHit";

    // Features.
    public FreeSpinWay freeSpinWay { get; init; } = new();
    /// <summary>The keys of the games in which the machine waits for the player's picks instead of turning reels.</summary>
    public string[] pickGames { get; init; } = [];
    /// <summary>The middle of the first buy button: x from the left edge of the screen or, below 0, from the right one; y.</summary>
    public float[] buyPlace { get; init; } = [-96, -128];
    /// <summary>One button for all offers, and the choice in its question; else each offer has its button.</summary>
    public bool buyChoiceInQuestion { get; init; }
    /// <summary>A button that sells nothing now turns pale instead of dark.</summary>
    public bool is_use_alpha { get; init; }
    public string buyDimmedColor { get; init; } = "#A1A1A1";

    // The pace of a round.
    /// <summary>A player's presses come at most this fast; spins that follow by themselves are not held up.</summary>
    public double pressGuard { get; init; } = 0.5;
    public float reelStopAfterWaitTime { get; init; } = 0.12f;
    public float winAllEffectAfterWaitTime { get; init; } = 0.25f;
    public float autoSpinDelayTime { get; init; } = 0.25f;
    public float winIndividualDelayTime { get; init; } = 0.2f;
    public float freeSpinOpenPopupDelayTime { get; init; } = 0.6f;
    public float freeSpinFirstPlayDelayTime { get; init; } = 0.6f;
    public float freeSpinEndBasePlayDelayTime { get; init; } = 0.5f;
    public float freeSpinTotalWinPopupDelayTime { get; init; } = 0.8f;
    public float spinningMainInfoDelayTime { get; init; } = 0.2f;
    public float reelStopSpinButtonEnableDelayTime { get; init; } = 0.15f;
    public float winMoneyEffectTime { get; init; } = 0.6f;
    public float turboSkipAniDuration { get; init; } = 0.45f;
    public float turboBigWinPopDuration { get; init; } = 1.4f;
}
