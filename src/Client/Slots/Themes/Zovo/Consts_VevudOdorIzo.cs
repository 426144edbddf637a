namespace Client.Slots.Zovo;

/// <summary>The ids that this machine's code must know; which ones are wild says its record.</summary>
public static class Consts_VevudOdorIzo
{
    public const int SYMBOL_BLANK = 0, SYMBOL_LEMON = 5, SYMBOL_WILD_2X = 6, SYMBOL_WILD_5X = 9;
}
