/*
 * Puts made-up hands of cards on the board by buttons. TestHand adds and removes single cards
 * through the HandData of seat 0, while the two scenes of stages hand over complete lists, so a
 * stage names the whole hand and not just its new card. TestHandState can skip the motion, and
 * TestHandState2 can stagger the seats. TestHandStateBigCard fills seat 0 and opens poker's first
 * choice over it anew at each press.
 */
using Client.Net;
using Client.Tables;
using Client.Tables.Classic;
using static Client.DevScenes.TableSamples;

namespace Client.DevScenes;

/// <summary>One hand whose cards can be chosen, and all that can happen to it.</summary>
public sealed class TestHand : BoardScene
{
    private const int MostDraws = 20;

    private readonly Label tf_output = new() { Name = "tf_output", FontSize = 22, Y = -40, Order = 50 };

    public TestHand()
    {
        View.Add(tf_output);
        Data.Init();
        Data.isSelectable = true;
    }

    private HandData Data => Hand(0).data;

    /// <summary>
    /// Entries such as Data.Die and Data.Pop bind to the HandData found while the rows are built;
    /// the lambdas look it up at each press. "Made hand" keeps each card with a chance of one half,
    /// so its list may be empty.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        ("Face down", () => Deal(false)),
        ("Face up", () => Deal(true)),
        ("Discard any", DiscardAny),
        ("Clear", Empty),
        ("Die", Data.Die),
        ("Open", Data.Open),
        ("Deal four", () => Run(ProcessTest7())),
        ("Placeholder", Hand(0).PushBackCard),
        ("Discard last", Data.Pop),
        ("Cover", () => Hand(0).isHiddenHand = true),
        ("Uncover", () => Hand(0).isHiddenHand = false),
        ("Made hand", () => Hand(0).Result(Data.list.FindAll(_ => App.Random.Next(2) == 0))),
    ]);

    protected override void OnFrame() => tf_output.Text = string.Join(',', Data.Selected);

    /// <summary>
    /// Looks for a card that the hand lacks, in 20 draws at most: one before the loop and up to 19
    /// in it. RandomCard knows 52 types, so without the limit a hand holding them all would never
    /// let the loop end. After the last draw a duplicate is returned as it is.
    /// </summary>
    private CardType GetRandomType()
    {
        var card = RandomCard();
        for (int draws = 1; draws < MostDraws && Data.list.Contains(card); draws++) card = RandomCard();
        return card;
    }

    /// <summary>
    /// GetRandomType checks Data.list, so the card is entered there as well as given to the hand.
    /// </summary>
    private void Deal(bool isOpen)
    {
        var card = GetRandomType();
        Data.list.Add(card);
        Hand(0).AddCard(card, isOpen);
    }

    private void DiscardAny()
    {
        // On an empty list Next(0) would return 0, an index that does not exist.
        if (Data.list.Count > 0) Data.Discard(Data.list[App.Random.Next(Data.list.Count)]);
    }

    private void Empty()
    {
        Data.Clear();
        Data.Init();
    }

    private IEnumerator<Wait> ProcessTest7()
    {
        // A hand tells its cards apart by their codes, so none may come twice.
        var cards = new List<CardInfo>();
        // GetRandomType compares only with the cards already in the hand, so the four new ones are
        // compared with each other here.
        while (cards.Count < 4)
            if (GetRandomType() is var type && !cards.Exists(card => card.Card == type))
                cards.Add(new() { Card = type, Open = true });
        // The hand gets lists of 1, 2, 3 and then 4 cards, 0.1 seconds apart, each holding all the
        // cards so far.
        for (int count = 1; count <= cards.Count; count++)
        {
            Hand(0).SetCardDataList(cards[..count]);
            yield return Wait.Seconds(0.1);
        }
    }
}

/// <summary>The player's hand and an opponent's through the stages of a deal of poker; without motion until the first is pressed.</summary>
public sealed class TestHandState : BoardScene
{
    /// <summary>
    /// False until "Four cards" is pressed, and again after "Empty". Meanwhile UpdateCardDataList
    /// takes the quick way, so a later stage can be shown directly.
    /// </summary>
    private bool isStart;

    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        ("Four cards", Start),
        ("Three", () => UpdateCardDataList(Cards("DA H5 DK"), "? ? ?", hidden: false)),
        ("One shown", () => UpdateCardDataList(Filtered("DA H5↓ DK↓"), "? ? S3", hidden: true)),
        ("Fourth", () => UpdateCardDataList(Filtered("DA H5↓ DK↓ C4"), "? ? S3 HJ", hidden: true)),
        ("Fifth", () => UpdateCardDataList(Filtered("DA H5↓ DK↓ C4 H6"), "? ? S3 HJ D10", hidden: true)),
        ("Sixth", () => UpdateCardDataList(Filtered("DA H5↓ DK↓ C4 H6 D8"), "? ? S3 HJ D10 S2", hidden: true)),
        ("Seventh", () => UpdateCardDataList(Filtered("DA H5↓ DK↓ C4 H6 D8 C10↓"), "? ? S3 HJ D10 S2 ?")),
        ("All open", () => UpdateCardDataList(Cards("DA H5 DK C4 H6 D8 C10"), "C5 S4 S3 HJ D10 S2 SK")),
        ("Empty", Empty),
        ("Other: closed", () => Hand(1).SetCardDataList(Cards("? ? S3 HJ D10 S2 ?"))),
        ("Other: open", () => Hand(1).SetCardDataList(Cards("S3 S4 S5 HJ D10 S2 S6"))),
        ("Other: sorted", () => Hand(1).SetCardDataList(Filtered("S3 ? ? HJ D10 S2 ?"))),
        ("Own: A", () => Hand(0).SetCardDataList(Filtered("S1 D1 DQ D8"))),
        ("Own: B", () => Hand(0).SetCardDataList(Filtered("D8 C8 S6 D2"))),
        ("Own: C", () => Hand(0).SetCardDataList(Filtered("D1 S2 H2 H4"))),
    ]);

    /// <summary>
    /// The filter depends on the game noted in the shared GameServerData at the moment of the
    /// press.
    /// </summary>
    private static List<CardInfo> Filtered(string cards) => HandData.PositionFilter(Cards(cards), GameServerData.GetInstance().game_type);

    private void Start()
    {
        isStart = true;
        UpdateCardDataList(Cards("DA H5 DK C3"), "? ? ? ?", hidden: false);
    }

    private void Empty()
    {
        Hand(0).SetCardDataList([]);
        Hand(1).SetCardDataList([]);
        isStart = false;
    }

    private void UpdateCardDataList(List<CardInfo> own, string other, bool? hidden = null)
    {
        foreach (var (hand, cards) in new[] { (Hand(0), own), (Hand(1), Cards(other)) })
        {
            if (isStart) hand.SetCardDataList(cards);
            else hand.SetcardDataListQuick(cards);
        }
        // Null leaves the cover of the own hand as it stands, as at "Seventh" and "All open".
        if (hidden is { } covered) Hand(0).isHiddenHand = covered;
    }
}

/// <summary>A deal of poker at all five seats.</summary>
public sealed class TestHandState2 : BoardScene
{
    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        ("Deal", Deal),
        ("Three", () => DrawFunc("DA H5 DK", "? ? ?", 0, hidden: false)),
        ("One shown", () => DrawFunc("DA↓ H5↓ DK", "? ? S3", 0)),
        ("Fourth", () => DrawFunc("DA↓ H5↓ DK C4", "? ? S3 HJ", 0.1)),
        ("Fifth", () => DrawFunc("DA↓ H5↓ DK C4 H6", "? ? S3 HJ D10", 0.1)),
        ("Sixth", () => DrawFunc("DA↓ H5↓ DK C4 H6 D8", "? ? S3 HJ D10 S2", 0.1)),
        ("Seventh", () => DrawFunc("DA↓ H5↓ DK C4 H6 D8 C10↓", "? ? S3 HJ D10 S2 ?", 0.1)),
        ("All open", Reveal),
        ("Empty", () => DrawFunc("", "", 0)),
    ]);

    protected override void OnShow() => After(1, Reveal);

    /// <summary>
    /// DrawFunc covers the own hand unless told otherwise, so a new deal has to uncover it.
    /// </summary>
    private void Deal()
    {
        StartFunc(Cards("DA H5 DK C3"), Cards("? ? ? ?"), HandObject.SPREAD_DELAY);
        Hand(0).isHiddenHand = false;
    }

    private void Reveal() => DrawFunc("DA H5 DK C4 H6 D8 C10", "C5 S4 S3 HJ D10 S2 SK", 0);

    // Seat after seat; without an interval all at once.
    private void DrawFunc(string own, string others, double interval, bool hidden = true)
    {
        foreach (var seat in Board.Seats)
        {
            // The names are read again for each seat, so no two hands share a list.
            void Draw() => seat.hand.SetCardDataList(Cards(seat.index == 0 ? own : others));
            // At 0.1 seconds seat 0 draws after 0, seat 1 after 0.1 and seat 4 after 0.4.
            if (interval > 0) After(interval * seat.index, Draw);
            else Draw();
        }
        // Runs at once, ahead of any draws that are still waiting for their time.
        Hand(0).isHiddenHand = hidden;
    }
}

/// <summary>Poker's first choice over a hand of four.</summary>
public sealed class TestHandStateBigCard : BoardScene
{
    private static readonly string[] Hands = ["DA H5 DK C3", "SA C2 D3 S4", "C1 H1 D1 S1", "CA HA DA SA"];

    private readonly UIPokerSelectBigCard pokerSelectBigCard;

    public TestHandStateBigCard() => pokerSelectBigCard = View.Add(new UIPokerSelectBigCard(Hand(0).data) { Y = 80, Order = 80 });

    /// <summary>
    /// Each string serves both as the caption and as the cards to deal.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered([.. Hands.Select(cards => (cards, (Action)(() => Choose(cards))))]);

    private void Choose(string cards)
    {
        Hand(0).data.Clear();
        Hand(0).SetCardDataList(Cards(cards));
        Hand(0).data.isSelectable = true;
        // Switched off first, so that the choice goes from off to on even if the last press left
        // it open.
        pokerSelectBigCard.Active = false;
        pokerSelectBigCard.Active = true;
        pokerSelectBigCard.SetTimelimit(TimeSpan.FromSeconds(10));
    }
}
