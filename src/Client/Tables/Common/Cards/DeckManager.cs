namespace Client.Tables;

/// <summary>A deck for scenes that deal without a server. Its aces are the low ones.</summary>
public sealed class DeckManager : cSingletonNative<DeckManager>
{
    private const int Suits = 4, Ranks = 13;

    private readonly List<CardType> list = [], list_discard = [];

    /// <summary>All 52 cards, shuffled.</summary>
    public void InitDeck() =>
        Fill(from suit in Enumerable.Range(1, Suits) from rank in Enumerable.Range(1, Ranks) select (CardType)(100 * suit + rank));

    /// <summary>The top card. When none is left the discarded ones are shuffled in, or a new deck.</summary>
    public CardType Pop()
    {
        if (list.Count == 0)
        {
            if (list_discard.Count == 0) InitDeck();
            else Fill(list_discard);
            list_discard.Clear();
        }
        var card = list[0];
        list.RemoveAt(0);
        return card;
    }

    public void Discard(CardType type) => list_discard.Add(type);

    private void Fill(IEnumerable<CardType> cards)
    {
        var pile = cards.ToArray();
        ArrayFunc.Shuffle(pile);
        list.Clear();
        list.AddRange(pile);
    }
}
