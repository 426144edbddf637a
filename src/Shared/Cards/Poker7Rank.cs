/*
 * Turns up to seven cards into one int that can be compared directly: the grade from bit 20 up,
 * then five fields of four bits for the deciding ranks, highest field first. Value works on one
 * bit mask of ranks per suit and tests the grades from the top down. HandCards calls Value, then
 * reads grade and ranks back out of the number to pick the cards. HoldemRank relies on the same
 * layout.
 */
using System.Numerics;

namespace Shared;

/// <summary>Judges hands of seven-card poker: the higher value wins, equal values share.</summary>
public static class Poker7Rank
{
    private const int Ace = 1 << 14;

    /// <summary>The grade within a value.</summary>
    public static Poker7Hand Grade(int value) => (Poker7Hand)(value >> 20);

    /// <summary>The value of the best hand in one to seven cards: the grade, then up to five deciding ranks.</summary>
    public static int Value(CardSet cards)
    {
        int a = cards.Suit(0), b = cards.Suit(1), c = cards.Suit(2), d = cards.Suit(3);
        var ranks = a | b | c | d;
        // Ranks held at least twice, so those of three and four are in it too.
        var two = (a & b) | (a & c) | (a & d) | (b & c) | (b & d) | (c & d);
        var three = (a & b & (c | d)) | (c & d & (a | b));
        var four = a & b & c & d;
        var flush = Five(a) ? a : Five(b) ? b : Five(c) ? c : Five(d) ? d : 0;

        // The run is sought within the flush suit alone; a flush and a run of mixed suits make no
        // straight flush.
        if (flush != 0 && Straight(flush) is var (run, order) && run != Poker7Hand.NoPair)
            return run == Poker7Hand.Mountain ? Of(Poker7Hand.RoyalFlush) : Of(Poker7Hand.StraightFlush, order);
        if (four != 0)
            return Of(Poker7Hand.FourOfAKind, Top(four), Top(ranks & ~Bit(Top(four))));
        // A second three of a kind serves as the pair: 9 9 9 5 5 5 K gives nines over fives.
        if (three != 0 && (two & ~Bit(Top(three))) is var rest && rest != 0)
            return Of(Poker7Hand.FullHouse, Top(three), Top(rest));
        if (flush != 0)
            return Kickers(Poker7Hand.Flush, 0, 0, flush, 5);
        if (Straight(ranks) is var (grade, high) && grade != Poker7Hand.NoPair)
            return Of(grade, high);
        if (three != 0)
            return Kickers(Poker7Hand.ThreeOfAKind, Top(three), 1, ranks & ~three, 2);
        if (two == 0)
            return Kickers(Poker7Hand.NoPair, 0, 0, ranks, 5);
        var pair = Top(two);
        var second = two & ~Bit(pair);
        // Of three pairs the lowest stays among the ranks and may be the kicker: K K 9 9 5 5 3
        // keeps 5.
        return second == 0
            ? Kickers(Poker7Hand.OnePair, pair, 1, ranks & ~two, 3)
            : Kickers(Poker7Hand.TwoPair, pair << 4 | Top(second), 2, ranks & ~Bit(pair) & ~Bit(Top(second)), 1);
    }

    /// <summary>The cards that make the grade, best first: the pair alone for a pair, the highest card for nothing.</summary>
    public static CardType[] HandCards(IEnumerable<CardType> cards)
    {
        var hand = cards.OrderByDescending(CardData.GetNum).ThenBy(CardData.GetSuit).ToArray();
        // Without cards the grade is NoPair, whose slice of one card would throw.
        if (hand.Length == 0) return hand;
        var value = Value(CardSet.Of(hand));
        int first = value >> 16 & 15, second = value >> 12 & 15;
        CardType[] Ranked(params int[] ranks) => [.. ranks.SelectMany(rank => hand.Where(card => CardData.GetNum(card) == rank))];
        // Grouping keeps the order by rank, so the first five are the highest. Only grades with a
        // flush may call it, else First throws.
        CardType[] OfSuit() => [.. hand.GroupBy(CardData.GetSuit).First(suit => suit.Count() >= 5)];
        // The back straight has the order 15: above the other runs of its suit too.
        int[] Run(int high) => high == 15 ? [14, 2, 3, 4, 5] : [.. Enumerable.Range(0, 5).Select(i => high - i)];
        CardType[] Straight(CardType[] from, int high) => [.. Run(high).Select(rank => from.First(card => CardData.GetNum(card) == rank))];
        return Grade(value) switch
        {
            Poker7Hand.NoPair => hand[..1],
            Poker7Hand.OnePair or Poker7Hand.ThreeOfAKind or Poker7Hand.FourOfAKind => Ranked(first),
            Poker7Hand.TwoPair => Ranked(first, second),
            Poker7Hand.FullHouse => [.. Ranked(first)[..3], .. Ranked(second)[..2]],
            Poker7Hand.Flush => OfSuit()[..5],
            Poker7Hand.StraightFlush => Straight(OfSuit(), first),
            Poker7Hand.RoyalFlush => Straight(OfSuit(), 14),
            Poker7Hand.Mountain => Straight(hand, 14),
            Poker7Hand.BackStraight => Straight(hand, 15),
            _ => Straight(hand, first),
        };
    }

    private static (Poker7Hand Grade, int Order) Straight(int ranks)
    {
        var low = ranks | (ranks & Ace) >> 13;
        // A bit stays where five ranks in a row begin: 5 to 9 leaves bit 5, and 5 + 4 gives the
        // high card 9.
        var starts = low & low >> 1 & low >> 2 & low >> 3 & low >> 4;
        if (starts == 0) return (Poker7Hand.NoPair, 0);
        if ((starts & 1 << 10) != 0) return (Poker7Hand.Mountain, 0);
        return (starts & 1 << 1) != 0 ? (Poker7Hand.BackStraight, 15) : (Poker7Hand.Straight, Top(starts) + 4);
    }

    private static bool Five(int ranks) => BitOperations.PopCount((uint)ranks) >= 5;

    private static int Top(int ranks) => ranks == 0 ? 0 : BitOperations.Log2((uint)ranks);

    private static int Bit(int rank) => 1 << rank;

    private static int Of(Poker7Hand grade, int first = 0, int second = 0) => (int)grade << 20 | first << 16 | second << 12;

    /// <summary>
    /// Appends the highest ranks to those made, then shifts so that the first lands at bit 16.
    /// Nines with A, K, 4 give 9, 14, 13, 4, moved up one field. Missing kickers count as 0.
    /// </summary>
    private static int Kickers(Poker7Hand grade, int made, int madeRanks, int ranks, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var top = Top(ranks);
            made = made << 4 | top;
            ranks &= ~Bit(top);
        }
        return (int)grade << 20 | made << 4 * (5 - madeRanks - count);
    }
}
