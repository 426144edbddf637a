using System.Numerics;

namespace Server;

/// <summary>The chances of a Baduki hand: others are judged by how many cards they last exchanged.</summary>
public static class BadukiOdds
{
    private const int Samples = 1000, Unknown = 5, Exchanges = 3;

    private static readonly CardType[] All = CardData.FullDeck();

    /// <summary>By exchanges left and the last exchange: the values that such players end with, in order.</summary>
    private static readonly int[,][] Ends = Play(new Random(1));

    /// <summary>How likely a hand wins against players of whom only the last exchange is known; null when there was none.</summary>
    public static double Win(CardType[] own, int left, IEnumerable<int?> lastExchanges, int trials, Random chance)
    {
        var rivals = lastExchanges.Select(last => Ends[left, last ?? Unknown]).ToArray();
        if (left == 0) trials = 1;
        var wins = 0d;
        for (var trial = 0; trial < trials; trial++)
        {
            var value = End(own, left, chance);
            wins += rivals.Aggregate(1d, (share, ends) => share * Beaten(ends, value));
        }
        return wins / trials;
    }

    /// <summary>The cards that a sensible player gives away.</summary>
    public static CardType[] Away(CardType[] cards, int left)
    {
        var away = AwayBits(cards, left);
        return [.. cards.Where((_, i) => (away & 1 << i) != 0)];
    }

    /// <summary>One bit for each card to give away: those that do not count, and a high one of three while there is time.</summary>
    private static int AwayBits(ReadOnlySpan<CardType> cards, int left)
    {
        var kept = BadukiRank.Judge(cards).Counting;
        if (left >= 2 && BitOperations.PopCount((uint)kept) is 2 or 3)
        {
            var high = 0;
            for (var i = 0; i < cards.Length; i++)
                if ((kept & 1 << i) != 0 && CardData.GetNumBaduki(cards[i]) > CardData.GetNumBaduki(cards[high]) | (kept & 1 << high) == 0)
                    high = i;
            if (CardData.GetNumBaduki(cards[high]) >= 11) kept &= ~(1 << high);
        }
        return ~kept & 15;
    }

    private static int[,][] Play(Random chance)
    {
        var ends = new int[Exchanges + 1, Unknown + 1][];
        for (var last = 0; last <= Unknown; last++)
        {
            var starts = Enumerable.Range(0, Samples).Select(_ => Start(last, chance)).ToArray();
            for (var left = 0; left <= Exchanges; left++)
            {
                ends[left, last] = [.. starts.Select(hand => End(hand, left, chance))];
                Array.Sort(ends[left, last]);
            }
        }
        return ends;
    }

    private static double Beaten(int[] ends, int value)
    {
        var index = Array.BinarySearch(ends, value);
        return (double)(index < 0 ? ~index : index) / ends.Length;
    }

    private static int End(CardType[] hand, int left, Random chance)
    {
        Span<CardType> cards = stackalloc CardType[4];
        hand.CopyTo(cards);
        for (; left > 0 && AwayBits(cards, left) is var away && away != 0; left--) Replace(cards, away, chance);
        return BadukiRank.Value(cards);
    }

    /// <summary>A hand as it looks after an exchange of so many cards.</summary>
    private static CardType[] Start(int last, Random chance)
    {
        while (true)
        {
            var hand = chance.GetItems(All, 4);
            if (hand.Distinct().Count() < 4) continue;
            if (last == Unknown) return hand;
            if (last == 4) return hand;
            var away = AwayBits(hand, 1);
            if (BitOperations.PopCount((uint)away) != last) continue;
            Replace(hand, away, chance);
            return hand;
        }
    }

    private static void Replace(Span<CardType> hand, int away, Random chance)
    {
        Span<CardType> before = stackalloc CardType[4];
        hand.CopyTo(before);
        for (var i = 0; i < hand.Length; i++)
        {
            if ((away & 1 << i) == 0) continue;
            CardType drawn;
            do drawn = All[chance.Next(All.Length)]; while (hand.Contains(drawn) || before.Contains(drawn));
            hand[i] = drawn;
        }
    }
}
