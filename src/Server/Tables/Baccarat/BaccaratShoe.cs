namespace Server;

/// <summary>Eight decks, shuffled, with the cut card near the end: the hand in which it comes is the last one.</summary>
public sealed class BaccaratShoe
{
    private const int Decks = 8, LeastBehindCut = 14, MostBehindCut = 52;

    private readonly Stack<CardType> pile;

    public BaccaratShoe(Random chance)
    {
        var cards = Enumerable.Repeat(CardData.FullDeck(), Decks).SelectMany(deck => deck).ToArray();
        chance.Shuffle(cards);
        var behind = chance.Next(LeastBehindCut, MostBehindCut + 1);
        pile = new([.. cards[..behind], CardType.Cut, .. cards[behind..]]);
    }

    /// <summary>A shoe in a given order, the first card on top.</summary>
    public BaccaratShoe(IEnumerable<CardType> cards) => pile = new(cards.Reverse());

    /// <summary>The cards left; the cut card is none.</summary>
    public int Left => pile.Count(card => card != CardType.Cut);

    /// <summary>Whether the cut card lies on top.</summary>
    public bool CutNext => pile.TryPeek(out var card) && card == CardType.Cut;

    /// <summary>Whether the cut card has come.</summary>
    public bool Over { get; private set; }

    /// <summary>Puts cards on top, the first one to be drawn first.</summary>
    public void Stack(IEnumerable<CardType> cards)
    {
        foreach (var card in cards.Reverse()) pile.Push(card);
    }

    public CardType Draw()
    {
        var card = pile.Pop();
        Over |= card == CardType.Cut;
        return card;
    }
}
