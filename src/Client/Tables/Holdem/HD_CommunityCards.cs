using System.Numerics;

namespace Client.Tables;

/// <summary>The five cards that belong to everybody. The first three come together, the fourth and the fifth keep everyone waiting.</summary>
public sealed class HD_CommunityCards : Node
{
    public const int MAX = 5;

    private static readonly CardTurn[] Slow =
    [
        CardTurn.Fourth with { Seconds = CardTurn.Fourth.Seconds + HD_Data.Community_ShowdownOpenTime_Card3 },
        CardTurn.Fifth with { Seconds = CardTurn.Fifth.Seconds + HD_Data.Community_ShowdownOpenTime_Card4 },
    ];

    private readonly CardObject?[] lstCardObj = new CardObject?[MAX];
    private readonly Node[] lights = new Node[MAX];

    public HD_CommunityCards()
    {
        Name = "CommunityCards";
        for (int i = 0; i < MAX; i++)
        {
            var place = new Vector2(HD_Data.Community_CardPos[i], 0);
            Add(new Sprite("plate-dark") { Size = new Vector2(120, 168) * HD_Data.Community_CardScale, Position = place, Alpha = 0.28f });
            lights[i] = Add(Light(place));
        }
    }

    /// <summary>All that the server has told of the board.</summary>
    public List<CardType> lstCardType { get; } = [];

    /// <summary>Cards that lie there.</summary>
    public int Shown => lstCardObj.Count(card => card != null);

    public void HideCardsObj()
    {
        for (int i = 0; i < MAX; i++)
        {
            lstCardObj[i]?.Vanish();
            lstCardObj[i] = null;
            lights[i].Active = false;
        }
    }

    /// <summary>Lays the board out at once.</summary>
    public void CardFastDraw(IEnumerable<CardType> cards)
    {
        HideCardsObj();
        lstCardType.Clear();
        lstCardType.AddRange(cards);
        for (int i = 0; i < Math.Min(lstCardType.Count, MAX); i++)
        {
            var card = Bind(i);
            card.X = HD_Data.Community_CardPos[i];
            card.Show(true);
        }
    }

    /// <summary>Three cards fall, slide apart and turn over one by one.</summary>
    public IEnumerator<Wait> StartStep1_Flop()
    {
        HideCardsObj();
        for (int i = 0; i < 2; i++) Run(DownAndMove(i, HD_Data.Community_MoveIntvTime[i], falls: true));
        yield return Wait.For(DownAndMove(2, HD_Data.Community_MoveIntvTime[2], falls: true));
        yield return Wait.Seconds(HD_Data.Community_MoveTime - HD_Data.Community_MoveIntvTime[2]);
        for (int i = 0; i < 3; i++)
        {
            Play("HOLDEM_THROW_HAND_CARD");
            lstCardObj[i]?.Turn(true);
            yield return Wait.Seconds(HD_Data.Community_OpenIntvTime);
        }
    }

    public IEnumerator<Wait> StartStep2_Turn() => SlideAndOpen(3, 0);

    public IEnumerator<Wait> StartStep3_River() => SlideAndOpen(4, 0);

    /// <summary>Nobody can bet any more: what is missing comes at once, the last card last.</summary>
    public IEnumerator<Wait> StartShowDown()
    {
        if (Shown < 3) yield return Wait.For(StartStep1_Flop());
        for (int i = Shown; i < Math.Min(lstCardType.Count, MAX); i++) yield return Wait.For(SlideAndOpen(i, HD_Data.Community_MoveIntvTime[3]));
    }

    /// <summary>Lights the cards that make a hand and darkens the others.</summary>
    public void MadeCard_SelectAndDimmed(IEnumerable<CardType> made)
    {
        List<CardType> rest = [.. made];
        foreach (var light in lights) light.Active = false;
        foreach (var card in lstCardObj)
            if (card != null) card.Dark = !(card.Select = rest.Remove(card.type));
    }

    private static void Play(string sound) => SoundManager.GetInstance().PlaySFXAddressable(sound);

    // Shines behind a card that everybody waits for.
    private static Node Light(Vector2 place)
    {
        var light = new Node("Fx_Holdem_ShowDown_Open") { Position = place, Active = false };
        light.Add(new Sprite("common/rays") { Name = "rays", Size = new(230), Tint = Ramp.Gold.Mid, Additive = true });
        light.Add(new Sprite("card/glow") { Size = new Vector2(168, 216) * HD_Data.Community_CardScale, Tint = Ramp.Gold.Mid });
        light.Add(new Emitter("common/sparkle") { Rate = 22, Life = (0.5f, 1), Speed = (30, 90), Area = new(80, 110), StartScale = (0.14f, 0.36f), AlphaOverLife = Curve.Lines((0, 0), (0.25f, 1), (1, 0)), Colors = [Ramp.Gold.Tint, Ramp.Gold.Mid], Additive = true });
        return light;
    }

    private CardObject Bind(int index)
    {
        lstCardObj[index]?.Destroy();
        return lstCardObj[index] = Add(new CardObject(lstCardType[index], false) { Name = $"card{index + 1}", Order = 1 + index, Scale = new(HD_Data.Community_CardScale), Touchable = false });
    }

    private IEnumerator<Wait> DownAndMove(int index, double delay, bool falls)
    {
        yield return Wait.Seconds(delay);
        if (index >= lstCardType.Count) yield break;
        Play("HOLDEM_THROW_COMMUNITY_CARD");
        var card = Bind(index);
        card.Alpha = 0;
        card.FadeTo(1, HD_Data.Community_MoveDownTime + (index < 3 ? 0 : HD_Data.Community_MoveTime / 2)).With(Ease.OutSine);
        if (falls)
        {
            card.Y = HD_Data.Community_CardMoveY;
            yield return Wait.For(card.MoveYTo(0, HD_Data.Community_MoveDownTime).With(Ease.OutCubic));
        }
        if (index != 2) yield return Wait.For(card.MoveXTo(HD_Data.Community_CardPos[index], HD_Data.Community_MoveTime).With(Ease.OutCubic));
    }

    private IEnumerator<Wait> SlideAndOpen(int index, double delay)
    {
        yield return Wait.For(DownAndMove(index, delay, falls: false));
        if (lstCardObj[index] is not { } card) yield break;
        var turn = Slow[index - 3];
        Play($"HOLDEM_COMMUNITY_CARDOPEN{index}");
        var light = lights[index];
        light.Active = true;
        light.Alpha = 0;
        light.FadeTo(1, turn.Delay + turn.Seconds / 2);
        light.Find("rays")!.TurnTo(light.Find("rays")!.Rotation - 60, turn.Delay + turn.Seconds);
        card.ScaleTo(1.12f * HD_Data.Community_CardScale, turn.Delay + turn.Seconds / 2).With(Ease.InOutSine).Then(() => card.ScaleTo(HD_Data.Community_CardScale, turn.Seconds / 2).With(Ease.OutBack));
        card.Turn(true, turn);
        yield return Wait.Seconds(turn.Delay + turn.Seconds);
        Play("HOLDEM_THROW_HAND_CARD");
        light.FadeTo(0, 0.4).Then(() => light.Active = false);
    }
}
