using System.Numerics;

namespace Shared;

/// <summary>A set of ordinary cards as bits: sixteen for each suit, aces at rank 14. Hands are judged on it without allocating.</summary>
public readonly record struct CardSet(ulong Bits)
{
    public int Count => BitOperations.PopCount(Bits);

    public bool Has(CardType card) => (Bits & Bit(card)) != 0;

    /// <summary>The ranks of one suit, 0 (clubs) to 3 (spades).</summary>
    public int Suit(int suit) => (int)(Bits >> (suit * 16)) & 0xffff;

    public static CardSet operator +(CardSet set, CardType card) => new(set.Bits | Bit(card));

    public static CardSet operator -(CardSet set, CardType card) => new(set.Bits & ~Bit(card));

    /// <summary>The set of the known cards among these; backs and placeholders count for nothing.</summary>
    public static CardSet Of(ReadOnlySpan<CardType> cards)
    {
        var bits = 0ul;
        foreach (var card in cards) bits |= Bit(card);
        return new(bits);
    }

    private static ulong Bit(CardType card)
    {
        var suit = (int)card / 100;
        var rank = (int)card % 100;
        return suit is < 1 or > 4 || rank == 0 ? 0 : 1ul << ((suit - 1) * 16 + (rank == 1 ? 14 : rank));
    }
}
