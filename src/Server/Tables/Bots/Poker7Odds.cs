namespace Server;

/// <summary>The chances of a hand of seven-card poker, by playing out what is still hidden.</summary>
public static class Poker7Odds
{
    private const int Full = 7;

    /// <summary>How likely these cards win the whole pot against the others' open cards; others who bet hard are given better cards.</summary>
    /// <param name="own">The own cards.</param>
    /// <param name="others">For each opponent the open cards, and from 0 to 1 how strongly he has bet.</param>
    /// <param name="dead">Further cards that were seen.</param>
    /// <param name="trials">How often to play out.</param>
    /// <param name="chance">The source of chance.</param>
    public static double Win(CardSet own, IReadOnlyList<(CardSet Open, double Force)> others, CardSet dead, int trials, Random chance)
    {
        Span<CardType> deck = stackalloc CardType[CardData.GetCount];
        deck = Unseen(deck, new(own.Bits | dead.Bits | others.Aggregate(0ul, (bits, other) => bits | other.Open.Bits)));

        var wins = 0d;
        for (var trial = 0; trial < trials; trial++)
        {
            var drawn = 0;
            var value = Poker7Rank.Value(Fill(own, deck, ref drawn, chance));
            var rivals = 1;
            foreach (var (open, force) in others)
            {
                var rival = Poker7Rank.Value(Fill(open, deck, ref drawn, chance));
                if (chance.NextDouble() < force) rival = Math.Max(rival, Poker7Rank.Value(Fill(open, deck, ref drawn, chance)));
                if (rival == value) rivals++;
                if (rival <= value) continue;
                rivals = 0;
                break;
            }
            if (rivals > 0) wins += 1d / rivals;
        }
        return wins / trials;
    }

    private static readonly CardType[] All = CardData.FullDeck();

    /// <summary>Writes down the cards that nobody has seen.</summary>
    internal static Span<CardType> Unseen(Span<CardType> deck, CardSet seen)
    {
        var left = 0;
        foreach (var card in All)
            if (!seen.Has(card)) deck[left++] = card;
        return deck[..left];
    }

    /// <summary>Draws what a hand lacks.</summary>
    internal static CardSet Fill(CardSet hand, Span<CardType> deck, ref int drawn, Random chance, int full = Full)
    {
        for (var missing = full - hand.Count; missing > 0; missing--)
        {
            // When many players took two looks each, the cards run out: start over, the error is small.
            if (drawn == deck.Length) drawn = 0;
            var pick = chance.Next(drawn, deck.Length);
            (deck[drawn], deck[pick]) = (deck[pick], deck[drawn]);
            hand += deck[drawn++];
        }
        return hand;
    }
}
