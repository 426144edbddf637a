namespace Shared;

/// <summary>The wheels and cards of the storybook garden. A ring is its values in their order, each with its weight.</summary>
public sealed record WonderlandOdds
{
    /// <summary>The rings of the wheel that opens the game of cards; its prizes are total bets.</summary>
    public sealed record BonusWheel(Dictionary<int, double> Multiplier, Dictionary<int, double> Prize);

    /// <summary>What a pair adds: total bets to the pay, or steps to the multiplier.</summary>
    public sealed record Gain(int Bets = 0, int Multiplier = 0);

    /// <summary>The inner ring of free spins.</summary>
    public required Dictionary<int, double> Multiplier { get; init; }

    /// <summary>Their outer ring, by the number of scatters.</summary>
    public required Dictionary<int, Dictionary<int, double>> Spins { get; init; }

    public required BonusWheel Bonus { get; init; }

    public required BonusWheel MegaBonus { get; init; }

    /// <summary>By the value of its two cards.</summary>
    public required Dictionary<int, Gain> Pairs { get; init; }

    /// <summary>The pairs, and the card that ends the game.</summary>
    public int Cards => 2 * Pairs.Count + 1;

    public Dictionary<int, double> SpinsFor(int scatters) =>
        Spins.GetValueOrDefault(scatters) ?? Spins[Consts_WonderlandStory.FREESPIN_BONUS_SCATTER_COUNT];

    public BonusWheel BonusFor(bool mega) => mega ? MegaBonus : Bonus;
}
