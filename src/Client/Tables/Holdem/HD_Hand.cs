using System.Numerics;
using static Client.Tables.Holdem.HD_DataScriptable;

namespace Client.Tables.Holdem;

/// <summary>The hole cards at a seat. The others' lie small beside the face, and grow when they are shown.</summary>
public sealed class HD_Hand : Node
{
    private const float Fan = 8, OwnFirstFan = 7;
    private const double FanTime = 0.1, OpenTime = 0.26;

    private readonly bool own;
    private readonly Vector2 closed, open;
    private readonly Node deck;
    private readonly List<CardObject> cards = [];
    private Vector2 place;
    private float size, step;
    private int flying;

    /// <param name="own">The hand of the player below.</param>
    /// <param name="closed">Where cards lie that nobody sees.</param>
    /// <param name="open">Where they are shown.</param>
    /// <param name="deck">Where cards come from.</param>
    public HD_Hand(bool own, Vector2 closed, Vector2 open, Node deck)
    {
        this.own = own;
        this.closed = closed;
        this.open = open;
        this.deck = deck;
        Name = "hand";
        Lay(own);
    }

    /// <summary>The codes of the cards; unknown ones are backs.</summary>
    public List<CardType> Codes => cards.ConvertAll(card => card.type);

    /// <summary>The others see the cards.</summary>
    public bool IsOpen { get; private set; }

    public bool IsFlying => flying > 0;

    public void HideHandCard()
    {
        while (cards.Count > 0) Take(0).Vanish();
        IsOpen = false;
        flying = 0;
        Lay(own);
    }

    /// <summary>Deals the next card.</summary>
    /// <param name="all">How many there will be.</param>
    /// <param name="me">It is the player's: his cards come larger than they will lie.</param>
    public void CardDealing(CardType type, int all, bool me)
    {
        var card = Put(type, false);
        var goal = Place(cards.Count - 1, all);
        card.Position = ToLocal(deck.WorldPosition);
        card.Scale = new(BackCardScale * MyCardScaleUp);
        card.Rotation = -90;
        flying++;
        SoundManager.GetInstance().PlaySFXAddressable("HOLDEM_THROW_HAND_CARD");
        card.TurnTo(0, CardToHandTime).With(Ease.OutQuad);
        card.ScaleTo(me ? size * MyCardScaleUp : size, CardToHandTime).With(Ease.InQuad);
        card.MoveTo(goal, CardToHandTime).With(Ease.InOutCirc).Then(() => flying--);
    }

    /// <summary>The player's cards have all come and settle.</summary>
    public void ScaleDown()
    {
        foreach (var card in cards) card.ScaleTo(size, FanTime);
    }

    /// <summary>Lays the hand out at once: who comes late sees it as it is.</summary>
    public void EndCardDealing(IReadOnlyList<CardType> codes, bool front)
    {
        HideHandCard();
        foreach (var code in codes) Put(code, front && code != CardType.Back);
        for (var i = 0; i < cards.Count; i++)
        {
            cards[i].Position = Place(i, cards.Count);
            cards[i].Scale = new(size);
        }
        ShowRotate();
    }

    /// <summary>Turns the own cards face up for the player.</summary>
    public void MyCardOpen()
    {
        foreach (var card in cards)
            if (card.type != CardType.Back) card.Turn(true);
        ShowRotate();
    }

    /// <summary>Puts other codes on the cards: they are known now.</summary>
    public void SetCodes(IReadOnlyList<CardType> codes)
    {
        for (var i = 0; i < Math.Min(codes.Count, cards.Count); i++) cards[i].type = codes[i];
    }

    /// <summary>Shows the hand to everybody.</summary>
    public void ShowDown(IReadOnlyList<CardType> codes)
    {
        while (cards.Count < codes.Count) Put(CardType.Back, false).Position = closed;
        IsOpen = true;
        Lay(true);
        SetCodes(codes);
        for (var i = 0; i < cards.Count; i++)
        {
            cards[i].Turn(true, CardTurn.Quick with { Seconds = OpenTime });
            cards[i].MoveTo(Place(i, cards.Count), OpenTime).With(Ease.OutCubic);
            cards[i].ScaleTo(size, OpenTime).With(Ease.OutCubic);
        }
        ShowRotate();
    }

    /// <summary>Two cards lean apart.</summary>
    /// <param name="oneByOne">Their owner takes his time with each.</param>
    public void ShowRotate(bool oneByOne = false)
    {
        if (cards.Count != 2) return;
        cards[0].TurnTo(own ? OwnFirstFan : Fan, FanTime).Delay(oneByOne ? handEndToScaleTime : 0);
        cards[1].TurnTo(-Fan, FanTime).Delay(oneByOne ? 2 * handEndToScaleTime + FanTime + CardToHandTime : 0);
    }

    /// <summary>Throws a card away: the chosen one, or the last one when nobody may know which.</summary>
    /// <returns>The cards that stay.</returns>
    public List<CardType> ChoiceCardEffect(CardType dropped)
    {
        if (cards.Count < 3) return Codes;
        var index = Math.Max(cards.FindIndex(card => card.type == dropped), 0);
        var gone = Take(dropped is CardType.None or CardType.Back ? cards.Count - 1 : index);
        gone.Turn(false);
        gone.FadeTo(0, CardToHandTime).With(Ease.InQuint);
        gone.MoveWorldTo(deck.WorldPosition, CardToHandTime).With(Ease.InOutCirc).Then(gone.Destroy);
        for (var i = 0; i < cards.Count; i++) cards[i].MoveTo(Place(i, cards.Count), CardToHandTime).With(Ease.OutQuad);
        ShowRotate();
        return Codes;
    }

    /// <summary>The hand was given up.</summary>
    public void Fold()
    {
        foreach (var card in cards)
        {
            // Faces darken at once, backs slowly; below, the own cards may lie either way.
            card.Dark = own;
            card.Die();
        }
    }

    /// <summary>Lights the cards that make the hand and darkens the others.</summary>
    /// <returns>What of the hand lies on the table.</returns>
    public List<CardType> MadeCard_SelectAndDimmed(IEnumerable<CardType> made)
    {
        var rest = SelectCard(made);
        foreach (var card in cards) card.Dark = !card.Select;
        return rest;
    }

    /// <summary>Marks the cards that make the hand, and leaves the others as they are.</summary>
    /// <returns>What of the hand lies on the table.</returns>
    public List<CardType> SelectCard(IEnumerable<CardType> made, string line = CardObject.Gold)
    {
        List<CardType> rest = [.. made];
        foreach (var card in cards)
        {
            card.Line = line;
            card.Select = rest.Remove(card.type);
            if (card.Select) card.Dark = false;
        }
        return rest;
    }

    private void Lay(bool shown) => (place, size, step) = own ? (open, OpenCardMyScale, 76)
        : shown ? (open, OpenCardScale, 42)
        : (closed, BackCardScale, 15);

    private Vector2 Place(int index, int all) => place + new Vector2((index - (all - 1) / 2f) * (all > 2 && own ? 0.6f * step : step), 0);

    private CardObject Put(CardType type, bool front)
    {
        var card = Add(new CardObject(type is CardType.None ? CardType.Back : type, front)
        {
            Name = $"card{cards.Count + 1}", Order = cards.Count, Touchable = false,
        });
        cards.Add(card);
        return card;
    }

    private CardObject Take(int index)
    {
        var card = cards[index];
        cards.RemoveAt(index);
        return card;
    }
}
