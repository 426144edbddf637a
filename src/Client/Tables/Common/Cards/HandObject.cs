using System.Numerics;

namespace Client.Tables;

/// <summary>
/// A row of cards on the table that shows a <see cref="HandData"/>: cards fly in from the deck, move up, turn over and fly back.
/// </summary>
public sealed class HandObject : Node
{
    /// <summary>Seconds between two dealt cards.</summary>
    public const double SPREAD_DELAY = 0.105;

    /// <summary>Seconds of a card's flight.</summary>
    public const double TW_SPEED = 0.5;

    /// <summary>Seconds in which the cards move up.</summary>
    public const double TW_SPEED_ALIGN = 0.25;

    public const float CARD_WIDTH = 120;

    // Cards are this large where they come from.
    private const float DeckScale = 0.5f;

    private const double DieDelay = 0.05, DieMove = 0.25, SlapBefore = 0.05, TurnDelay = 0.1;

    private readonly Dictionary<CardType, CardObject> dic = [];
    private readonly Node deck;
    private readonly int places;
    private float? home;
    private bool _isHiddenHand;
    private bool quick;

    /// <param name="deck">Where cards come from.</param>
    /// <param name="card_count_max">The places of a full hand.</param>
    /// <param name="hand_width">From the left edge of the first card to the right edge of the last.</param>
    public HandObject(Node deck, int card_count_max, float hand_width)
    {
        this.deck = deck;
        places = card_count_max;
        DIV_X = (hand_width - CARD_WIDTH) / (card_count_max - 1);
        Listen(data.OnDiscard, OnDiscard);
        Listen(data.OnAlign, OnAlign);
        Listen(data.OnClear, OnClear);
        Listen(data.OnDie, () => Run(Die()));
        Listen(data.OnOpen, OnOpen);
        Listen(data.OnSelect, choice => Find(choice.Order)?.Select = choice.Selected);
        Listen(data.OnSetIndex, change => OnSetIndex(change.Type));
    }

    public HandData data { get; } = new();

    /// <summary>From one place to the next.</summary>
    public float DIV_X { get; }

    /// <summary>Fewer cards stand in the middle of the room for a full hand.</summary>
    public bool Centred { get; init; }

    /// <summary>A dealt card has landed; with its place.</summary>
    public Signal<int> OnTakeCard { get; } = new();

    /// <summary>The player's own hand: he sees his cards that lie face down.</summary>
    public bool isHiddenHand
    {
        get => _isHiddenHand;
        set
        {
            if (_isHiddenHand == value) return;
            _isHiddenHand = value;
            foreach (var card in dic.Values) card.Hidden = value;
        }
    }

    private static SoundManager Sounds => SoundManager.GetInstance();

    public CardObject? GetCard(CardType type) => dic.GetValueOrDefault(type);

    /// <summary>The first free place.</summary>
    public int GetNextOrder()
    {
        var order = 0;
        while (dic.Values.Any(card => card.Order == order)) order++;
        return order;
    }

    /// <summary>Deals a card to the first free place.</summary>
    public void AddCard(CardType type, bool isOpen)
    {
        var order = GetNextOrder();
        var place = new Vector2(DIV_X * order, 0);
        var card = dic[type] = Add(new CardObject(type, isOpen)
        {
            Order = order, Position = place, TakesSecondPress = false, YieldsToPanels = true,
        });
        card.Clicked = () => Choose(card);
        Settle();
        if (quick)
        {
            card.Hidden = _isHiddenHand;
            return;
        }
        // It comes with its back up and turns where it lies.
        card.DelayOpenStart();
        card.FlyIn(ToLocal(deck.WorldPosition) - place, DeckScale / Scale.X, TW_SPEED, () =>
        {
            if (isOpen) card.DelayOpenEnd();
            else card.Hidden = _isHiddenHand;
            OnTakeCard.Raise(order);
        });
        if (isOpen) After(TW_SPEED - SlapBefore, () => Sounds.PlaySFXAddressable("Card_Fly_3"));
        Sounds.PlaySFXAddressable("Card_Fly_2");
    }

    /// <summary>Deals a card that nobody here can see.</summary>
    public void PushBackCard()
    {
        if (data.list.Count > 3) return;
        var type = (CardType)(HandData.FirstUnknown + data.list.Count);
        data.list.Add(type);
        AddCard(type, false);
    }

    /// <summary>
    /// Brings the hand in step with the server's cards: unknown ones get their faces, missing ones fly in, others fly out.
    /// What was hidden is uncovered one card after the other; tells how many seconds that takes.
    /// </summary>
    public double SetCardDataList(IReadOnlyList<CardInfo> cards)
    {
        if (!data.isEnable) return 0;
        var unknown = HandData.FirstUnknown;
        var now = cards.Select(card => IsKnown(card.Card) ? card : card with { Card = (CardType)unknown++ }).ToList();
        for (var i = 0; i < Math.Min(data.list.Count, now.Count); i++)
        {
            var known = IsKnown(data.list[i]);
            if (known == IsKnown(now[i].Card)) continue;
            if (known) data.SetIndex(i, now[i].Card);
            else if (now.Find(card => !data.list.Contains(card.Card)) is { } fresh) data.SetIndex(i, fresh.Card);
        }
        foreach (var gone in data.list.Where(type => !now.Exists(card => card.Card == type)).ToArray()) data.Discard(gone);
        double turning = 0;
        foreach (var card in now)
        {
            if (GetCard(card.Card) is { } known)
            {
                var turns = known.isFront != card.Open;
                known.Turn(card.Open, CardTurn.Quick with { Delay = turning });
                if (turns) turning += TurnDelay;
                continue;
            }
            data.list.Add(card.Card);
            AddCard(card.Card, card.Open);
        }
        return turning;
    }

    /// <summary>The same at once, without any motion.</summary>
    public void SetcardDataListQuick(IReadOnlyList<CardInfo> cards)
    {
        quick = true;
        SetCardDataList(cards);
        quick = false;
    }

    /// <summary>Darkens the cards that do not make the hand.</summary>
    public void Result(IReadOnlyCollection<CardType> list_hand)
    {
        foreach (var (type, card) in dic) card.Dark = !list_hand.Contains(type);
    }

    private static bool IsKnown(CardType type) => type is not CardType.None && (int)type < HandData.FirstUnknown;

    private CardObject? Find(int order) => order < data.list.Count ? GetCard(data.list[order]) : null;

    private void Choose(CardObject card)
    {
        var order = data.list.IndexOf(card.type);
        if (!data.isSelectable || order < 0) return;
        data.Select(order, !data.IsSelect(order));
        Sounds.PlaySFXAddressable("INGAME_BIGCARD_SELECT");
    }

    private void OnDiscard(CardType type)
    {
        if (!dic.Remove(type, out var card)) return;
        Leave(card);
        Sounds.PlaySFXAddressable("Card_Fly_1");
    }

    private void OnAlign()
    {
        Settle();
        for (var i = 0; i < data.list.Count; i++)
        {
            if (Find(i) is not { } card) continue;
            card.Select = false;
            card.Order = i;
            card.MoveTo(new(DIV_X * i, 0), TW_SPEED_ALIGN).With(Ease.OutExpo);
        }
    }

    private void Settle()
    {
        if (!Centred) return;
        home ??= X;
        CancelTweens();
        var middle = home.Value + DIV_X * (places - data.list.Count) / 2;
        if (quick) X = middle;
        else MoveXTo(middle, TW_SPEED_ALIGN).With(Ease.OutQuad);
    }

    // The cards of the last hand go back to the deck while the next one begins.
    private void OnClear()
    {
        foreach (var card in dic.Values) Leave(card);
        dic.Clear();
    }

    private void Leave(CardObject card)
    {
        card.Hidden = card.Dark = false;
        card.Turn(false);
        card.FlyOut(ToLocal(deck.WorldPosition) - card.Position, DeckScale / Scale.X, TW_SPEED);
    }

    // The hand closes to half its width, the last card first.
    private IEnumerator<Wait> Die()
    {
        Sounds.PlaySFXAddressable("Card_Die_1");
        foreach (var card in dic.Values.OrderByDescending(card => card.Order).ToArray())
        {
            card.Hidden = card.Dark = card.Select = false;
            card.Show(false);
            card.Die();
            card.MoveTo(new(DIV_X * card.Order / 2, 0), DieMove).With(Ease.OutExpo);
            yield return Wait.Seconds(DieDelay);
        }
    }

    private void OnOpen()
    {
        foreach (var card in dic.Values) card.Turn(true);
        Sounds.PlaySFXAddressable($"Card_Spread_Short_{App.Random.Next(3) + 1}");
    }

    // The card whose code the hand no longer has is the one that got another.
    private void OnSetIndex(CardType type)
    {
        var (old, card) = dic.First(pair => !data.list.Contains(pair.Key));
        dic.Remove(old);
        dic[type] = card;
        card.type = type;
    }
}
