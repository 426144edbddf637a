namespace Shared;

/// <summary>The ids, clips and measures that this machine's code must know.</summary>
public static class Consts_DadivarUvivi
{
    public const int SYMBOL_WILD = 11, SYMBOL_GOLDWILD = 12, SYMBOL_BONUS = 13, SYMBOL_SCATTER = 14, SYMBOL_EMPTY = 16;
    public const int DEPTH_BONUSREEL = 400;

    /// <summary>The reels that turn; the column after them is the bubble's.</summary>
    public const int TurningReels = 5;

    /// <summary>In free spins the reels make room for the bonus column, which stands so far right of their middle.</summary>
    public const float FreeReelsX = -78, BonusReelX = 442;

    public const string
        Art = "slots/DadivarUvivi/",
        MOTION_NOPAY = "bonus_reel_nopay",
        MOTION_APPEAR = "bonus_reel_appear",
        MOTION_DISAPPEAR = "bonus_reel_disappear",
        MOTION_TRIGGER1 = "bonus_reel_trigger1",
        MOTION_TRIGGER2 = "bonus_reel_trigger2",
        MOTION_TRIGGER3 = "bonus_reel_trigger3",
        MOTION_STAY = "stay",
        MOTION_BUBBLE_IDLE = "idle",
        MOTION_BUBBLE_POP = "pop",
        MOTION_BUBBLE_START = "start";

    /// <summary>There are pictures of this multiplier.</summary>
    public static bool IsDrawn(int wild) => wild is 2 or 3 or 5;
}
