namespace Shared;

/// <summary>The keys of the games within a machine that several machines share. Every project sees them without the class's name.</summary>
public static class SubGameKeys
{
    public const string
        GAME_TYPE_BASE = "base",
        GAME_TYPE_BONUS_CASH_RESPIN = "bonus_cash_respin",
        GAME_TYPE_FREE_BASIC = "free_basic",
        GAME_TYPE_FREE_FORTUNE = "free_fortune",
        GAME_TYPE_FREE_SPIN_SELECT = "free_spin_select";
}
