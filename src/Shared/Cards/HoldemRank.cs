namespace Shared;

/// <summary>Judges Hold'em hands: the best five of the own cards and the common ones. The higher value wins, equal values share.</summary>
public static class HoldemRank
{
    private const int Made = 5;

    /// <summary>The grade within a value.</summary>
    public static HoldemHand Grade(int value) => (HoldemHand)(value >> 20);

    /// <summary>The value of the best hand in one to seven cards.</summary>
    public static int Value(CardSet cards)
    {
        var value = Poker7Rank.Value(cards);
        // Seven-card poker ranks the straights with an ace by customs of its own.
        return Poker7Rank.Grade(value) switch
        {
            Poker7Hand.Straight or Poker7Hand.BackStraight or Poker7Hand.Mountain =>
                Straight(HoldemHand.Straight, cards.Suit(0) | cards.Suit(1) | cards.Suit(2) | cards.Suit(3)),
            Poker7Hand.StraightFlush => Enumerable.Range(0, 4).Max(suit => Straight(HoldemHand.StraightFlush, cards.Suit(suit))),
            _ => value,
        };
    }

    /// <summary>
    /// The five cards that count: first those that make the grade, then the
    /// others, highest first. Of equal cards the earlier ones are taken.
    /// </summary>
    public static CardType[] HandCards(IReadOnlyList<CardType> cards)
    {
        var best = (Value: -1, Cards: Array.Empty<CardType>());
        foreach (var hand in Choose(cards, Math.Min(Made, cards.Count)))
            if (Value(CardSet.Of(hand)) is var value && value > best.Value) best = (value, hand);
        return [.. best.Cards.OrderByDescending(card => best.Cards.Count(other => CardData.GetNum(other) == CardData.GetNum(card)))
            .ThenByDescending(CardData.GetNum)];
    }

    private static IEnumerable<CardType[]> Choose(IReadOnlyList<CardType> cards, int count)
    {
        for (var set = 0; set < 1 << cards.Count; set++)
            if (System.Numerics.BitOperations.PopCount((uint)set) == count) yield return [.. cards.Where((_, i) => (set & 1 << i) != 0)];
    }

    private static int Straight(HoldemHand grade, int ranks)
    {
        var low = ranks | (ranks & 1 << 14) >> 13;
        var starts = low & low >> 1 & low >> 2 & low >> 3 & low >> 4;
        return starts == 0 ? 0 : (int)grade << 20 | System.Numerics.BitOperations.Log2((uint)starts) + 4 << 16;
    }
}
