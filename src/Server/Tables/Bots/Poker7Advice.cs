namespace Server;

/// <summary>What an experienced player does with his opening cards in seven-card poker.</summary>
public static class Poker7Advice
{
    /// <summary>The card to show and the card to throw away: keep what belongs together, show what gives least away.</summary>
    public static (CardType Open, CardType Drop) Choice(IReadOnlyList<CardType> cards) =>
        (from drop in cards
         let kept = cards.Where(card => card != drop).ToArray()
         from open in kept
         orderby Promise(kept) descending, Betrayal(open, kept), CardData.GetNum(open) descending
         select (open, drop)).First();

    /// <summary>What three cards may become.</summary>
    public static int Promise(IReadOnlyList<CardType> cards)
    {
        var ranks = cards.Select(CardData.GetNum).Order().ToArray();
        var pairs = cards.Count - ranks.Distinct().Count();
        var suited = cards.GroupBy(CardData.GetSuit).Max(suit => suit.Count());
        var span = ranks[^1] == 14 && ranks[^2] <= 5 ? ranks[^2] - 1 : ranks[^1] - ranks[0];
        return pairs switch
        {
            2 => 1000 + ranks[0],
            1 => 400 + 20 * ranks[1] + ranks.Sum(),
            _ => (suited == 3 ? 380 : suited == 2 ? 60 : 0) + (span <= 4 ? 300 - 20 * span : 0) + 4 * ranks[^1] + ranks.Sum(),
        };
    }

    private static int Betrayal(CardType open, IReadOnlyList<CardType> kept) =>
        kept.Count(card => CardData.GetNum(card) == CardData.GetNum(open));
}
