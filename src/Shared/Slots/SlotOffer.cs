namespace Shared;

/// <summary>Something that a machine sells.</summary>
public sealed record SlotOffer
{
    /// <summary>In total bets.</summary>
    public required int Price { get; init; }

    /// <summary>The key of its name.</summary>
    public string Text { get; init; } = "slot_buy";

    /// <summary>The key of the line that says what it brings, where that is more than free spins; {0} is their least number.</summary>
    public string? About { get; init; }

    /// <summary>The machine's figure that stands for it; by default the symbol that leads to it, else the highest wild.</summary>
    public string? Art { get; init; }

    /// <summary>What tells it from the machine's other offer in a request: its "buyFreeSpinsMethod" and its "intParams".</summary>
    public int Method { get; init; }
    public int[] Params { get; init; } = [];

    /// <summary>The game into which the bought spin always leads; "base" where the spin itself is what is sold.</summary>
    public string Game { get; init; } = SubGameKeys.GAME_TYPE_FREE_BASIC;

    /// <summary>
    /// The symbol that leads there, and on how many reels it is sure to land. By default the scatters that free spins need.
    /// </summary>
    public int? Symbol { get; init; }
    public int? Count { get; init; }

    /// <summary>For a game the reels that it turns in place of its own, in the bought spin and all that follows from it.</summary>
    public Dictionary<string, string> Reels { get; init; } = [];
}
