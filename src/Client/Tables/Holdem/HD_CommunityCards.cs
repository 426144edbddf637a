/*
 * Draws the shared cards of the board, at once through CardFastDraw or as timed routines for each
 * step. lstCardType holds the codes and lstCardObj the cards made from them, both by board
 * position, so the codes must be listed before a step runs. DownAndMove brings a card in face
 * down, and SlideAndOpen adds the slow turn with its light and sounds. StartShowDown counts the
 * filled slots to find what is still to come.
 */
using System.Numerics;
using Client.Ui;
using static Client.Tables.Holdem.HD_DataScriptable;

namespace Client.Tables.Holdem;

/// <summary>
/// The five cards that belong to everybody. The first three come together, the fourth and the fifth keep everyone waiting.
/// </summary>
public sealed class HD_CommunityCards : Node
{
    public const int MAX = 5;

    private const int Flop = 3;
    private const double SlapBefore = 0.4;

    /// <summary>
    /// Read as Slow[index - Flop]: the fourth card (index 3) takes the first entry, 1.4 s, and the
    /// fifth (index 4) the second, 2.2 s.
    /// </summary>
    private static readonly (TweenManager.TweenType Type, double Seconds)[] Slow =
    [
        (TweenManager.TweenType.HOLDEM_COMMUNITY_CARDOPEN3, Community_ShowdownOpenTime_Card3),
        (TweenManager.TweenType.HOLDEM_COMMUNITY_CARDOPEN4, Community_ShowdownOpenTime_Card4),
    ];

    private readonly CardObject?[] lstCardObj = new CardObject?[MAX];
    private readonly Node[] lights = new Node[MAX];

    public HD_CommunityCards()
    {
        Name = "CommunityCards";
        for (var i = 0; i < MAX; i++)
        {
            var place = new Vector2(Community_CardPos[i], 0);
            Add(new Sprite("plate-dark") { Size = new Vector2(120, 168) * Community_CardScale, Position = place, Alpha = 0.22f });
            lights[i] = Add(Light(place));
        }
    }

    /// <summary>All that the server has told of the board.</summary>
    public List<CardType> lstCardType { get; } = [];

    /// <summary>Cards that lie there.</summary>
    public int Shown => lstCardObj.Count(card => card != null);

    /// <summary>
    /// Empties the slots at once, so Shown drops to 0, but keeps lstCardType: the flop clears the
    /// table here and then deals from the same codes.
    /// </summary>
    public void HideCardsObj()
    {
        for (var i = 0; i < MAX; i++)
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
        for (var i = 0; i < Math.Min(lstCardType.Count, MAX); i++)
        {
            var card = Bind(i);
            card.X = Community_CardPos[i];
            card.Show(true);
        }
    }

    /// <summary>Three cards fall, slide apart and turn over one by one.</summary>
    public IEnumerator<Wait> StartStep1_Flop()
    {
        HideCardsObj();
        // The first two run beside the third, which only falls and is down after 0.24 + 0.13 s.
        // The turning therefore starts while the outer two still slide.
        for (var i = 0; i < 2; i++) Run(DownAndMove(i, Community_MoveIntvTime[i], falls: true));
        yield return Wait.For(DownAndMove(2, Community_MoveIntvTime[2], falls: true));
        for (var i = 0; i < 3; i++)
        {
            Play("HOLDEM_THROW_HAND_CARD");
            lstCardObj[i]?.Turn(true);
            yield return Wait.Seconds(Community_OpenIntvTime);
        }
    }

    public IEnumerator<Wait> StartStep2_Turn() => SlideAndOpen(3, 0, waiting: true);

    public IEnumerator<Wait> StartStep3_River() => SlideAndOpen(4, 0, waiting: true);

    /// <summary>Nobody can bet any more: what is missing comes at once, the last card while the fourth still turns.</summary>
    public IEnumerator<Wait> StartShowDown()
    {
        if (Shown < Flop) yield return Wait.For(StartStep1_Flop());
        var intervals = Community_MoveIntvTime;
        // Delays count from the last card that lies there. After the flop, from is 0.24: the
        // fourth card waits 0.26 s, and the fifth 0.56 s from the moment the fourth starts to
        // turn. With four cards down, from is 0.5 and the fifth waits 0.3 s.
        var from = Shown == Flop ? intervals[2] : intervals[3];
        if (Shown == Flop) yield return Wait.For(SlideAndOpen(3, intervals[3] - from, waiting: false));
        if (Shown < MAX) yield return Wait.For(SlideAndOpen(4, intervals[4] - from, waiting: true));
    }

    /// <summary>Lights the cards that make a hand and darkens the others.</summary>
    public void MadeCard_SelectAndDimmed(IEnumerable<CardType> made)
    {
        foreach (var light in lights) light.Active = false;
        SelectCard(made);
        foreach (var card in lstCardObj) card?.Dark = !card.Select;
    }

    /// <summary>Marks the cards that make a hand, and leaves the others as they are.</summary>
    public void SelectCard(IEnumerable<CardType> made, string line = CardObject.Gold)
    {
        List<CardType> rest = [.. made];
        foreach (var card in lstCardObj.OfType<CardObject>())
        {
            card.Line = line;
            // Remove takes out one code at a time, so a code marks no more cards than made holds
            // of it. The list is a copy, and the caller's stays whole.
            card.Select = rest.Remove(card.type);
        }
    }

    private static float Glide(float share) => EaseUtil.EaseValue(Community_MoveTweenType, 0, 1, share);

    private static void Play(string sound) => SoundManager.GetInstance().PlaySFXAddressable(sound);

    // Shines behind a card that everybody waits for.
    private static Node Light(Vector2 place)
    {
        var light = new Node("Fx_Holdem_ShowDown_Open") { Position = place, Active = false };
        light.Add(new Sprite("common/rays") { Name = "rays", Size = new(230), Tint = Ramp.Gold.Mid, Additive = true });
        light.Add(new Sprite("card/glow") { Size = new Vector2(168, 216) * Community_CardScale, Tint = Ramp.Gold.Mid });
        light.Add(Sparkles.Glitter(new(110, 140), 26));
        return light;
    }

    /// <summary>
    /// The code at index must exist; both callers check the count first. A card still in the slot
    /// is destroyed, as nothing here would hold it any longer.
    /// </summary>
    private CardObject Bind(int index)
    {
        lstCardObj[index]?.Destroy();
        return lstCardObj[index] = Add(new CardObject(lstCardType[index], false)
        {
            Name = $"card{index + 1}", Order = 1 + index, Scale = new(Community_CardScale), Touchable = false,
        });
    }

    private IEnumerator<Wait> DownAndMove(int index, double delay, bool falls)
    {
        yield return Wait.Seconds(delay);
        if (index >= lstCardType.Count) yield break;
        Play("HOLDEM_THROW_COMMUNITY_CARD");
        var card = Bind(index);
        card.Alpha = 0;
        // The third card's place is the middle. The last two come from there too, and are hardly seen while they cross the others.
        var slides = index != 2;
        // The fade lasts as long as the way: 0.63 s for the outer flop cards, 0.13 s for the
        // third, 0.5 s for the last two.
        card.FadeTo(1, (falls ? Community_MoveDownTime : 0) + (slides ? Community_MoveTime : 0))
            .With(index < Flop ? Ease.OutSine : Ease.InQuint);
        if (falls)
        {
            card.Y = Community_CardMoveY;
            yield return Wait.For(card.MoveYTo(0, Community_MoveDownTime).With(Glide));
        }
        if (slides) yield return Wait.For(card.MoveXTo(Community_CardPos[index], Community_MoveTime).With(Glide));
    }

    private IEnumerator<Wait> SlideAndOpen(int index, double delay, bool waiting)
    {
        yield return Wait.For(DownAndMove(index, delay, falls: false));
        // Empty if the code was missing or the board was hidden during the slide.
        if (lstCardObj[index] is not { } card) yield break;
        var (type, seconds) = Slow[index - Flop];
        Play($"HOLDEM_COMMUNITY_CARDOPEN{index}");
        After(seconds - SlapBefore, () => Play("HOLDEM_THROW_HAND_CARD"));
        Shine(lights[index], seconds);
        card.ScaleTo(1.1f * Community_CardScale, seconds / 2).With(Ease.InOutSine)
            .Then(() => card.ScaleTo(Community_CardScale, seconds / 2).With(Ease.InBack));
        TweenManager.PlayTweenRot(type, card, 0, seconds);
        if (waiting) yield return Wait.Seconds(seconds);
    }

    private static void Shine(Node light, double seconds)
    {
        // Light must add the rays as its first child.
        var rays = light.Children[0];
        light.CancelTweens();
        light.Active = true;
        light.Alpha = 0;
        rays.TurnTo(rays.Rotation - 60, seconds + 0.4);
        // Rises for half the turn, stands for the other half, then fades in 0.4 s. The rays turn
        // for the same total, 1.8 s at the fourth card.
        light.FadeTo(1, seconds / 2).Then(() => light.FadeTo(0, 0.4).Delay(seconds / 2).Then(() => light.Active = false));
    }
}
