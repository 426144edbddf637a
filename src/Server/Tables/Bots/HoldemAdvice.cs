namespace Server;

/// <summary>What an experienced player does with three cards of which two stay.</summary>
public static class HoldemAdvice
{
    /// <summary>The card to throw away; none is shown.</summary>
    public static (CardType Open, CardType Drop) Choice(IReadOnlyList<CardType> cards) =>
        (CardType.None, cards.MaxBy(drop => cards.Where(card => card != drop).ToArray() is var kept
            ? (HD_PocketGrade.GetPocketKeyAndStar(kept).Stars, kept.Sum(CardData.GetNum)) : default));
}
