namespace Server;

/// <summary>One player's part in a hand: cards, bets and result.</summary>
public sealed class HandSeat(string player, int tableIdx, Purse purse)
{
    public string Player => player;
    public int TableIdx => tableIdx;
    public Purse Purse => purse;
    public long Money => purse.Money;

    /// <summary>The cards in dealing order, each with its own face-up flag.</summary>
    public List<HandCard> Cards { get; } = [];
    /// <summary>How many cards were exchanged at each draw.</summary>
    public List<int> ExchangeCounts { get; } = [];

    /// <summary>The latest bet and what it put in.</summary>
    public BettingType Betting { get; set; }
    public long BetMoney { get; set; }
    /// <summary>All money put in during the running betting, and during the hand.</summary>
    public long RoundMoney { get; set; }
    public long TotalMoney { get; set; }
    /// <summary>What of it nobody matched. It comes back as a part of <see cref="Won"/>.</summary>
    public long Uncalled { get; set; }
    /// <summary>How often the player has raised in this hand.</summary>
    public int Raises { get; set; }
    /// <summary>Whether the table's cap keeps the player from betting more.</summary>
    public bool AtLimit { get; set; }

    /// <summary>Whether the player gave up and has left the table since.</summary>
    public bool Gone { get; set; }

    public bool Folded => Betting == BettingType.Die;
    public bool AllIn => !Folded && Money == 0;

    /// <summary>What the hand gave back, the own stakes included, and the jackpot on top.</summary>
    public long Won { get; set; }
    public long Jackpot { get; set; }

    public CardType[] Codes => [.. Cards.Select(card => card.Card)];
}

/// <summary>A dealt card; an open one lies face up for everyone.</summary>
public readonly record struct HandCard(CardType Card, bool Open);
