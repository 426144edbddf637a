namespace Server;

/// <summary>The chances of a hand in a game of seven cards, by playing out what is still hidden.</summary>
/// <param name="Rank">What seven cards are worth.</param>
/// <param name="Board">How many of them all players share.</param>
public sealed record PokerOdds(Func<CardSet, int> Rank, int Board)
{
    private const int Full = 7;

    public static readonly PokerOdds Poker7 = new(Poker7Rank.Value, 0), Holdem = new(HoldemRank.Value, 5);

    private static readonly CardType[] All = CardData.FullDeck();

    /// <summary>How likely these cards win the whole pot; others who bet hard are given better cards.</summary>
    /// <param name="own">The own cards.</param>
    /// <param name="community">The common cards so far.</param>
    /// <param name="others">For each opponent the open cards, and from 0 to 1 how strongly he has bet.</param>
    /// <param name="dead">Further cards that were seen.</param>
    /// <param name="trials">How often to play out.</param>
    /// <param name="chance">The source of chance.</param>
    public double Win(CardSet own, CardSet community, (CardSet Open, double Force)[] others, CardSet dead, int trials, Random chance)
    {
        var seen = new CardSet(others.Aggregate(own.Bits | community.Bits | dead.Bits, (bits, other) => bits | other.Open.Bits));
        var deck = Array.FindAll(All, card => !seen.Has(card));
        var wins = 0d;
        var drawn = 0;
        for (var trial = 0; trial < trials; trial++)
        {
            drawn = 0;
            var board = Fill(community, Board);
            var value = PlayOut(own, board);
            var rivals = 1;
            foreach (var (open, force) in others)
            {
                var rival = PlayOut(open, board);
                if (chance.NextDouble() < force) rival = Math.Max(rival, PlayOut(open, board));
                if (rival == value) rivals++;
                if (rival <= value) continue;
                rivals = 0;
                break;
            }
            if (rivals > 0) wins += 1d / rivals;
        }
        return wins / trials;

        int PlayOut(CardSet hand, CardSet board) => Rank(Fill(new(hand.Bits | board.Bits), Full));

        CardSet Fill(CardSet hand, int full)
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
}
