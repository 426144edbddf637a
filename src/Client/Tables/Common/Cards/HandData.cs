namespace Client.Tables;

/// <summary>The cards of one hand in the order of their places, and which of them are chosen. Every change is told.</summary>
public sealed class HandData
{
    /// <summary>The first of the codes that stand for cards nobody here can see; each card of a hand needs one of its own.</summary>
    public const int FirstUnknown = (int)CardType.Unknown1;

    private readonly List<CardType> list_select = [];

    public List<CardType> list { get; } = [];

    /// <summary>The chosen cards, in the order in which they were chosen.</summary>
    public IReadOnlyList<CardType> Selected => list_select;

    /// <summary>The hand still plays: it was neither given up nor shown.</summary>
    public bool isEnable { get; private set; } = true;

    /// <summary>A press on a card chooses it.</summary>
    public bool isSelectable { get; set; }

    public Signal<CardType> OnDiscard { get; } = new();
    public Signal OnAlign { get; } = new();
    public Signal OnClear { get; } = new();
    public Signal OnDie { get; } = new();
    public Signal OnOpen { get; } = new();
    public Signal<(int Order, bool Selected)> OnSelect { get; } = new();
    public Signal<(int Order, CardType Type)> OnSetIndex { get; } = new();

    /// <summary>Puts cards that came from the server into the order in which a game shows them.</summary>
    public static List<CardInfo> PositionFilter(IEnumerable<CardInfo> cards, GameType game)
    {
        List<CardInfo> sorted = [.. cards];
        if (game == GameType.Baduki) return [.. sorted.OrderBy(card => CardData.GetNumBaduki(card.Card))];
        if (game != GameType.Poker7) return sorted;
        // The two cards dealt face down lie first; the last one stays last.
        var hidden = sorted.Where(card => !card.Open).Take(2).ToList();
        return [.. hidden, .. sorted.Where(card => !hidden.Exists(first => ReferenceEquals(first, card)))];
    }

    /// <summary>Takes part in the next hand.</summary>
    public void Init() => isEnable = true;

    public void Discard(CardType type)
    {
        if (!list.Remove(type)) return;
        list_select.Remove(type);
        OnDiscard.Raise(type);
    }

    /// <summary>Gives away the last card.</summary>
    public void Pop()
    {
        if (list.Count > 0) Discard(list[^1]);
    }

    /// <summary>Puts the card that the player shows behind the others.</summary>
    public void SetOpenCard(CardType type)
    {
        if (list.Remove(type)) list.Add(type);
    }

    public void Clear()
    {
        OnClear.Raise();
        list.Clear();
        list_select.Clear();
    }

    /// <summary>Closes the gaps between the cards; none is chosen afterwards.</summary>
    public void Align()
    {
        list_select.Clear();
        OnAlign.Raise();
    }

    /// <summary>The same, lowest card first.</summary>
    public void AlignLow()
    {
        var sorted = list.OrderBy(CardData.GetNumBaduki).ToArray();
        list.Clear();
        list.AddRange(sorted);
        Align();
    }

    public void Select(int order, bool isSelect)
    {
        if ((uint)order >= list.Count || IsSelect(order) == isSelect) return;
        if (isSelect) list_select.Add(list[order]);
        else list_select.Remove(list[order]);
        OnSelect.Raise((order, isSelect));
    }

    public bool IsSelect(int order) => (uint)order < list.Count && list_select.Contains(list[order]);

    public void UnselectAll()
    {
        for (var i = 0; i < list.Count; i++) Select(i, false);
    }

    /// <summary>The chosen cards in the order of the hand.</summary>
    public List<CardType> GetSelect() => list.FindAll(list_select.Contains);

    /// <summary>Gives the hand up.</summary>
    public void Die()
    {
        if (!isEnable) return;
        isEnable = isSelectable = false;
        OnDie.Raise();
    }

    /// <summary>Shows the whole hand.</summary>
    public void Open()
    {
        if (!isEnable) return;
        isEnable = false;
        OnOpen.Raise();
    }

    /// <summary>Puts another card in the place of one.</summary>
    public void SetIndex(int order, CardType type)
    {
        list[order] = type;
        OnSetIndex.Raise((order, type));
    }
}
