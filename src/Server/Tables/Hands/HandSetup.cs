namespace Server;

/// <summary>With what a hand begins.</summary>
public sealed record HandSetup
{
    /// <summary>The hand's own id, under which stakes are kept.</summary>
    public required string Id { get; init; }
    /// <summary>Who plays, in seat order.</summary>
    public required IReadOnlyList<HandSeat> Seats { get; init; }
    /// <summary>Who acts first.</summary>
    public required HandSeat Boss { get; init; }
    public required Stakes Stakes { get; init; }
    public required Deck Deck { get; init; }
    /// <summary>The channel's rule number, which means something else in each game.</summary>
    public int Rule { get; init; }
    /// <summary>With which card the betting of seven-card poker starts.</summary>
    public Poker7RuleType Poker7Rule => (Poker7RuleType)Rule;
    /// <summary>Whether a hand of Baduki starts with an exchange or with betting.</summary>
    public BadukiRuleType BadukiRule => (BadukiRuleType)Rule;
    /// <summary>Whether Baduki players bet once before they see their cards.</summary>
    public bool Blind { get; init; }
    /// <summary>The room's option letters.</summary>
    public string Options { get; init; } = "";
}
