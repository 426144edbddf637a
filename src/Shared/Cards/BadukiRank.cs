using System.Numerics;

namespace Shared;

/// <summary>
/// Judges Baduki hands: the most cards of different suits and ranks count, then the lower ones. The higher value wins, equal values share.
/// </summary>
public static class BadukiRank
{
    private const int Cards = 4, AllRanks = 0x3fff;

    /// <summary>The grade within a value.</summary>
    public static BadukiHand Grade(int value) => (BadukiHand)(value >> 16);

    /// <summary>The value of up to four cards.</summary>
    public static int Value(ReadOnlySpan<CardType> cards) => Judge(cards).Value;

    /// <summary>The cards that count, lowest first.</summary>
    public static CardType[] HandCards(IReadOnlyList<CardType> cards)
    {
        CardType[] hand = [.. cards];
        var counting = Judge(hand).Counting;
        return [.. hand.Where((_, i) => (counting & 1 << i) != 0).OrderBy(CardData.GetNumBaduki)];
    }

    /// <summary>The value, and which cards count: one bit for each place.</summary>
    public static (int Value, int Counting) Judge(ReadOnlySpan<CardType> cards)
    {
        // By set of places: the ranks in it, or 0 when two of its cards share a suit or rank.
        Span<int> ranks = stackalloc int[1 << Cards];
        Span<int> suits = stackalloc int[1 << Cards];
        var most = 0;
        var lowest = int.MaxValue;
        var best = 0;
        for (var set = 1; set < 1 << cards.Length; set++)
        {
            var first = BitOperations.TrailingZeroCount(set);
            var rest = set & set - 1;
            int rank = 1 << CardData.GetNumBaduki(cards[first]), suit = 1 << (int)cards[first] / 100;
            if (rest != 0 && (ranks[rest] == 0 || (ranks[rest] & rank) != 0 || (suits[rest] & suit) != 0)) continue;
            ranks[set] = ranks[rest] | rank;
            suits[set] = suits[rest] | suit;
            // Of as many cards the lower hand is the smaller number: its highest rank counts first.
            var count = BitOperations.PopCount((uint)set);
            if (count < most || (count == most && ranks[set] >= lowest)) continue;
            most = count;
            lowest = ranks[set];
            best = set;
        }
        return ((int)GradeOf(lowest, most) << 16 | AllRanks - lowest, best);
    }

    private static BadukiHand GradeOf(int ranks, int count) => (count, ranks) switch
    {
        ( < Cards, _) => (BadukiHand)(count - 1),
        (_, 0b11110) => BadukiHand.Golf,
        (_, 0b101110) => BadukiHand.Second,
        (_, 0b110110) => BadukiHand.Third,
        _ => (BadukiHand)((int)BadukiHand.Made13 + 13 - BitOperations.Log2((uint)ranks)),
    };
}
