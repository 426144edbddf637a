namespace Shared;

/// <summary>What a card's code says.</summary>
public static class CardData
{
    public const int GetCount = 52;

    /// <summary>The rank, 1 or 14 for an ace as coded.</summary>
    public static int GetNum(CardType type) => (int)type % 100;

    /// <summary>The rank with the ace always low.</summary>
    public static int GetNumBaduki(CardType type) => GetNum(type) is 14 ? 1 : GetNum(type);

    /// <summary>The rank with the ace low and pictures as tens.</summary>
    public static int GetNumBaccarat(CardType type) => GetNum(type) switch
    {
        11 or 12 or 13 => 10,
        14 => 1,
        var rank => rank,
    };

    /// <summary>Spades 0, diamonds 1, hearts 2, clubs 3; special codes lie outside.</summary>
    public static int GetSuit(CardType type) => 4 - (int)type / 100;

    /// <summary>The name of the face's picture; both codes of an ace share one.</summary>
    public static string ToSpriteName(CardType type) => type switch
    {
        CardType.C1 => "CA",
        CardType.H1 => "HA",
        CardType.D1 => "DA",
        CardType.S1 => "SA",
        CardType.Back or CardType.Unknown1 or CardType.Unknown2 or CardType.Unknown3 or CardType.Unknown4 => "back",
        CardType.Cut => "gold",
        _ => type.ToString(),
    };

    /// <summary>The 52 cards as they are dealt, aces high.</summary>
    public static CardType[] FullDeck() =>
        [.. from suit in Enumerable.Range(1, 4) from rank in Enumerable.Range(2, 13) select (CardType)(suit * 100 + rank)];
}
