namespace Shared;

/// <summary>The ids and keys of the storybook garden.</summary>
public static class Consts_WonderlandStory
{
    public const string GAME_TYPE_FREE_HOOD_BONUS = "free_hood_bonus";

    public const int SYMBOL_WILD = 10, SYMBOL_SCATTER = 11, SYMBOL_BONUS = 12;

    /// <summary>So many scatters win free spins, so many bonus symbols the game of cards.</summary>
    public const int FREESPIN_BONUS_SCATTER_COUNT = 3, BONUS_GAME_COUNT = 3;

    public const int CARD_NUMBER_LOSE = -1, CARD_NUMBER_WILD = 6;

    /// <summary>The options of a spin: multiplier and running pay of free spins, and those with which the game of cards starts.</summary>
    public const string
        CURRENT_BET_X = S_SlotSpinData.CURRENT_BET_X,
        CURRENT_PAY = "CURRENT_PAY",
        HOOD_BONUS_START_BETX = "HOOD_BONUS_START_BETX",
        HOOD_BONUS_START_PAY = "HOOD_BONUS_START_PAY";
}
