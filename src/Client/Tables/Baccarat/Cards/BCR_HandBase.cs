using System.Numerics;

namespace Client.Tables.Baccarat;

/// <summary>The cards of one side: thrown from the shoe, turned, slowly revealed; the third one lies crosswise beside them.</summary>
public sealed class BCR_HandBase : BaccaratView
{
    public const double TW_SPEED = 0.4;

    /// <summary>How large a card lies on this table.</summary>
    public const float CardScale = 0.68f;

    private const float ROT_INIT = 55, ROT_DRAW = 90;
    private const int Third = 2;

    private static readonly Vector2 POS_DRAW_PLAYER = new(-142, 18), POS_DRAW_BANKER = new(140, 18), CutCardExit = new(-400, 400);

    private readonly Slot[] dic;
    private readonly Vector2 drawPosition;
    private readonly Sprite goldcard = new("baccarat/cut-card") { Name = "goldcard", Scale = new(CardScale), Active = false, Order = 3 };
    private readonly BCR_AnimHidden hidden = new() { Scale = new(CardScale), Order = 1 };
    private bool isDark;

    public BCR_HandBase(bool isPlayer)
    {
        var side = isPlayer ? -1 : 1;
        Name = isPlayer ? "handPlayer" : "handBanker";
        Position = new(side * BaccaratLayout.HandX, BaccaratLayout.HandY);
        drawPosition = isPlayer ? POS_DRAW_PLAYER : POS_DRAW_BANKER;
        dic = [new(new(-41, 0)), new(new(41, 0)), new(new(side * 132, 0))];
        // Above the cards: below them the winner would push it over the name of his area.
        viewCardSum = new(AreaShape.All[(int)(isPlayer ? BaccaratBettingType.PW : BaccaratBettingType.BW)]) { Y = 71, Order = 2 };
        Add(go).Children.Add([.. dic, hidden, goldcard, viewCardSum, Marks]);
    }

    /// <summary>The cut card has come to lie.</summary>
    public static Signal OnLastRound => App.Current.Service<Signals>().LastRound;

    /// <summary>A card leaves the shoe.</summary>
    public static Signal<CardType> OnCardFull => App.Current.Service<Signals>().CardFull;

    /// <summary>Holds the cards and their marks; it comes forward when the side wins.</summary>
    public Node go { get; } = new("go");

    public ViewCardSum viewCardSum { get; }

    /// <summary>The row on the cards' foot that says "pair" and "natural".</summary>
    public Grid Marks { get; } = new() { Name = "marks", Gap = new(2, 0), Pivot = new(0.5f), Y = -59, Order = 2 };

    /// <summary>The card that is seen in a place, or none.</summary>
    public CardObject? GetCard(int index) => dic.ElementAtOrDefault(index) is { Active: true } slot ? slot.Card : null;

    public CardType GetCardType(int index) => GetCard(index)?.type ?? CardType.None;

    /// <summary>Takes the cards away, with whatever they were about to do.</summary>
    public void Reset()
    {
        foreach (var slot in dic) slot.Clear();
        hidden.Active = false;
        Display();
    }

    /// <summary>Throws a card from the shoe to its place, face down.</summary>
    public void AddCard(int index, CardType type, Action? callback = null)
    {
        if (type == CardType.Cut) AddGoldCard(index, callback);
        else
        {
            dic[index].Show(type).Show(false);
            Throw(dic[index], dic[index].Home).Then(() => callback?.Invoke());
        }
        LeaveShoe(type);
    }

    /// <summary>Puts a card in its place; it turns over if it lay the other way.</summary>
    public void SetCard(int index, CardType type, bool isFront)
    {
        if (type is not (CardType.None or CardType.Cut)) dic[index].Show(type).Turn(isFront);
        Display();
    }

    /// <summary>Reveals the second or third card slowly; it counts only once all of it is seen.</summary>
    public void Hidden(int index, CardType type, Action? then = null)
    {
        if (index == 0) return;
        dic[index].Show(type).Show(true);
        hidden.Position = dic[index].Home;
        hidden.Play(Display + then);
        Sound("BACCART_CARD_3RD_TURN");
    }

    /// <summary>Throws the third card, reveals it and lays it crosswise.</summary>
    public void DrawCard(CardType type)
    {
        if (type == CardType.Cut) AddGoldCard(Third, null);
        else AddCard(Third, CardType.Unknown3, () => Hidden(Third, type, LayCrosswise));
        LeaveShoe(type);
    }

    /// <summary>The third card as it lies in the end.</summary>
    public void SetDrawCard(CardType type)
    {
        SetCard(Third, type, true);
        dic[Third].Position = drawPosition;
        dic[Third].Rotation = ROT_DRAW;
    }

    /// <summary>Darkens the side that has lost.</summary>
    public void SetDark(bool dark)
    {
        isDark = dark;
        foreach (var slot in dic) slot.Card.Dark = dark;
        viewCardSum.Tint = dark ? new(0.6f, 0.6f, 0.66f) : Color.White;
    }

    /// <summary>What the open cards count together.</summary>
    public int GetSum() => dic.Where(slot => slot.Active && slot.Card.isFront).Sum(slot => CardData.GetNumBaccarat(slot.Card.type));

    private void Display()
    {
        viewCardSum.num = GetSum() is > 0 and var sum ? sum % 10 : null;
        SetDark(isDark);
    }

    private void LayCrosswise()
    {
        dic[Third].TurnTo(ROT_DRAW, TW_SPEED).With(Ease.OutQuart);
        dic[Third].MoveTo(drawPosition, TW_SPEED / 2).With(Ease.OutQuart);
    }

    // The cut card takes no place: it shows itself there and flies on.
    private void AddGoldCard(int index, Action? callback)
    {
        goldcard.Active = true;
        Throw(goldcard, dic[index].Home).Then(() =>
        {
            OnLastRound.Raise();
            goldcard.MoveTo(dic[index].Home + CutCardExit, TW_SPEED).With(Ease.OutQuart).Then(() =>
            {
                goldcard.Active = false;
                callback?.Invoke();
            });
        });
    }

    private Tween Throw(Node card, Vector2 to)
    {
        card.CancelTweens();
        card.Position = BaccaratLayout.Shoe - Position - go.Position;
        card.Rotation = ROT_INIT;
        card.TurnTo(0, TW_SPEED).With(Ease.OutQuart);
        return card.MoveTo(to, TW_SPEED).With(Ease.OutQuart);
    }

    private static void LeaveShoe(CardType type)
    {
        Sound("BACCART_CARD_THROW");
        OnCardFull.Raise(type);
    }

    /// <summary>Carries a card, so that its way over the table and its own turning do not end each other.</summary>
    private sealed class Slot : Node
    {
        public Slot(Vector2 home)
        {
            Name = "slot";
            Home = home;
            Add(Card);
            Clear();
        }

        public Vector2 Home { get; }

        public CardObject Card { get; } = new(CardType.Unknown1, false) { Scale = new(CardScale), Touchable = false };

        public new void Clear()
        {
            CancelTweens();
            Active = false;
            Position = Home;
            Rotation = 0;
        }

        public CardObject Show(CardType type)
        {
            Active = true;
            Card.type = type;
            return Card;
        }
    }

    private sealed class Signals
    {
        public Signal LastRound { get; } = new();
        public Signal<CardType> CardFull { get; } = new();
    }
}
