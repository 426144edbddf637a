namespace Shared;

/// <summary>Judges Baduki hands: the most cards of different suits and ranks count, then the lower ones. The higher value wins, equal values share.</summary>
public static class BadukiRank
{
    /// <summary>The grade within a value.</summary>
    public static BadukiHand Grade(int value) => (BadukiHand)(value >> 16);

    /// <summary>The value of up to four cards: the grade, then the ranks from the highest down, low ones worth more.</summary>
    public static int Value(ReadOnlySpan<CardType> cards) => Judge(cards).Value;

    /// <summary>The cards that count, lowest first.</summary>
    public static CardType[] HandCards(IReadOnlyList<CardType> cards)
    {
        CardType[] hand = [.. cards];
        var chosen = Judge(hand).Counting;
        return [.. hand.Where((_, i) => (chosen & 1 << i) != 0).OrderBy(CardData.GetNumBaduki)];
    }

    /// <summary>The value, and which cards count: one bit for each place.</summary>
    public static (int Value, int Counting) Judge(ReadOnlySpan<CardType> cards)
    {
        var best = (Value: -1, Counting: 0);
        for (var chosen = 1; chosen < 1 << cards.Length; chosen++)
        {
            int suits = 0, ranks = 0, count = 0;
            for (var i = 0; i < cards.Length && suits >= 0; i++)
            {
                if ((chosen & 1 << i) == 0) continue;
                int suit = 1 << (int)cards[i] / 100, rank = 1 << CardData.GetNumBaduki(cards[i]);
                if ((suits & suit) != 0 || (ranks & rank) != 0) suits = -1;
                else (suits, ranks, count) = (suits | suit, ranks | rank, count + 1);
            }
            if (suits > 0 && ValueOf(ranks, count) is var value && value > best.Value) best = (value, chosen);
        }
        return best;
    }

    static int ValueOf(int ranks, int count)
    {
        var order = 0;
        for (var rank = 13; rank >= 1; rank--)
            if ((ranks & 1 << rank) != 0) order = order << 4 | 14 - rank;
        return (int)GradeOf(ranks, count) << 16 | order;
    }

    static BadukiHand GradeOf(int ranks, int count) => (count, ranks) switch
    {
        ( < 4, _) => (BadukiHand)(count - 1),
        (_, 0b11110) => BadukiHand.Golf,
        (_, 0b101110) => BadukiHand.Second,
        (_, 0b110110) => BadukiHand.Third,
        _ => (BadukiHand)((int)BadukiHand.Made13 + 13 - System.Numerics.BitOperations.Log2((uint)ranks)),
    };
}
