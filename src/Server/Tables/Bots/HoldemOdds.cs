namespace Server;

/// <summary>The chances of a hand of Hold'em, by playing out what is still hidden.</summary>
public static class HoldemOdds
{
    private const int Board = 5, Own = 2;

    /// <summary>How likely the own two cards win the whole pot; others who bet hard are given better cards.</summary>
    /// <param name="own">The own cards.</param>
    /// <param name="community">The common cards so far.</param>
    /// <param name="others">For each opponent, from 0 to 1, how strongly he has bet.</param>
    /// <param name="trials">How often to play out.</param>
    /// <param name="chance">The source of chance.</param>
    public static double Win(CardSet own, CardSet community, IReadOnlyList<double> others, int trials, Random chance)
    {
        Span<CardType> deck = stackalloc CardType[CardData.GetCount];
        deck = Poker7Odds.Unseen(deck, new(own.Bits | community.Bits));
        var wins = 0d;
        for (var trial = 0; trial < trials; trial++)
        {
            var drawn = 0;
            var board = Poker7Odds.Fill(community, deck, ref drawn, chance, Board);
            var value = HoldemRank.Value(new(board.Bits | own.Bits));
            var rivals = 1;
            foreach (var force in others)
            {
                var rival = HoldemRank.Value(Poker7Odds.Fill(board, deck, ref drawn, chance, Board + Own));
                if (chance.NextDouble() < force) rival = Math.Max(rival, HoldemRank.Value(Poker7Odds.Fill(board, deck, ref drawn, chance, Board + Own)));
                if (rival == value) rivals++;
                if (rival <= value) continue;
                rivals = 0;
                break;
            }
            if (rivals > 0) wins += 1d / rivals;
        }
        return wins / trials;
    }
}
