namespace Client.Slots.Varedud;

/// <summary>The symbols of the winter court that do more than pay.</summary>
public static class Consts_Buffalo
{
    public const int SYMBOL_BUFFALO = 10, SYMBOL_WILD = 11, SYMBOL_SCATTER = 12;

    /// <summary>So many scatters start free spins, and so many add to them.</summary>
    public const int BASE_BONUS_SCATTER_COUNT = 3, FREESPIN_BONUS_SCATTER_COUNT = 2;
}
