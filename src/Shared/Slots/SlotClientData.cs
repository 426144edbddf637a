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

    // Lines and boxes of wins.
    public float LineThickness { get; init; } = 5;
    public bool IsUseAllWinLine { get; init; } = true;
    public bool IsUseAllWinBoxLine { get; init; } = true;
    public bool IsWinAllSymbolOverLine { get; init; } = true;
    public bool IsUseWinLine { get; init; } = true;
    public bool IsUseWinBoxLine { get; init; } = true;
    public bool IsWinSymbolOverLine { get; init; } = true;
    public float LineShowTimeRatio { get; init; } = 0.15f;
    public float LineHideDelayTimeRatio { get; init; } = 0.65f;
    public float LineHideTimeRatio { get; init; } = 0.2f;

    // Symbols.
    public int SymbolWidth { get; init; } = 136;
    public int SymbolHeight { get; init; } = 128;
    /// <summary>How large the drawn symbols stand in their cells.</summary>
    public float SymbolScale { get; init; } = 0.83f;
    public int ScatterId { get; init; } = -1;
    public int StackedId { get; init; } = -1;
    public int[] WildIds { get; init; } = [];
    public int[] IdleSymbolIds { get; init; } = [];
    /// <summary>For each reel the strip that turns past while the result is awaited.</summary>
    public int[][] DummySymbols { get; init; } = [];
    public bool AllWinSymbolDimmedUse { get; init; } = true;
    public bool WinSymbolDimmedUse { get; init; } = true;
    public string SymbolDimmedColor { get; init; } = "#737373";

    // Drawing order.
    public int[] ReelDepths { get; init; } = [0, 0, 0, 0, 0, 0];
    /// <summary>Groups of ids drawn above the others, the topmost group first.</summary>
    public int[][] SymbolDepthGroups { get; init; } = [];
    public int ReelOverFrameWaitingDepth { get; init; } = 195;
    public int ReelOverLineWaitingDepth { get; init; } = 300;

    // The reel and its motion. Velocities in symbols a second: above 28 the eye sees the strip run backwards.
    public int ItemHeight { get; init; } = 128;
    public int VisibleRow { get; init; } = 3;
    public int BufferRow { get; init; } = 2;
    public float[] ReelVelocity { get; init; } = [23, 23, 23, 23, 23, 23];
    /// <summary>What each reel adds to the time after which it stops.</summary>
    public float[] ReelDuration { get; init; } = [0.42f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f];
    public string UpDownTweenType { get; init; } = "outQuad";
    public float ReelPreUpDownDuration { get; init; } = 0.11f;
    public float ReelPreUpDownOffset { get; init; } = 16;
    public float ReelLastUpOffset { get; init; } = 30;
    public string[] LastTweenType { get; init; } = ["outCubic", "inOutSine"];
    public float[] ReelLastUpDuration { get; init; } = [0.09f, 0.2f];

    // The long spin of the last reels while a feature is one symbol away.
    public float ReelEffectVelocity { get; init; } = 27;
    public float ReelEffectDuration { get; init; } = 1.3f;
    public float ReelEffectDelayTime { get; init; } = 1.1f;
    public int NeedReelEffectCount { get; init; }
    public bool ButtonStopScatterEffect { get; init; }

    // The pace of a round.
    public float ReelStopAfterWaitTime { get; init; } = 0.12f;
    public float WinAllEffectAfterWaitTime { get; init; } = 0.25f;
    public float AutoSpinDelayTime { get; init; } = 0.25f;
    public float WinIndividualDelayTime { get; init; } = 0.2f;
    public float FreeSpinOpenPopupDelayTime { get; init; } = 0.6f;
    public float FreeSpinFirstPlayDelayTime { get; init; } = 0.6f;
    public float FreeSpinEndBasePlayDelayTime { get; init; } = 0.5f;
    public float FreeSpinTotalWinPopupDelayTime { get; init; } = 0.8f;
    public float SpinningMainInfoDelayTime { get; init; } = 0.2f;
    public float ReelStopSpinButtonEnableDelayTime { get; init; } = 0.15f;
    public float WinMoneyEffectTime { get; init; } = 0.9f;
    public float TurboSkipAniDuration { get; init; } = 0.45f;
    public float TurboBigWinPopDuration { get; init; } = 1.4f;
}
