namespace Shared;

/// <summary>The keys of the games within a machine that several machines share.</summary>
public static class SubGame
{
    public const string
        Base = "base",
        CashRespin = "bonus_cash_respin",
        Free = "free_basic",
        FreeFortune = "free_fortune",
        FreeSelect = "free_spin_select";
}
