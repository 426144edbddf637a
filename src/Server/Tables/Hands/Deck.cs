namespace Server;

/// <summary>The cards of one hand. When none are left, the discarded ones are shuffled in again.</summary>
public sealed class Deck
{
    private readonly Random chance;
    private readonly Stack<CardType> pile;
    private readonly List<CardType> discarded = [];

    /// <summary>A shuffled deck; given cards lie on it, the first one on top.</summary>
    public Deck(Random chance, params IReadOnlyList<CardType> top)
    {
        this.chance = chance;
        var rest = CardData.FullDeck().Except(top).ToArray();
        chance.Shuffle(rest);
        pile = new(rest.Concat(top.Reverse()));
    }

    public CardType Draw()
    {
        if (pile.Count == 0)
        {
            var again = discarded.ToArray();
            discarded.Clear();
            chance.Shuffle(again);
            foreach (var card in again) pile.Push(card);
        }
        return pile.Pop();
    }

    public void Discard(CardType card) => discarded.Add(card);
}
