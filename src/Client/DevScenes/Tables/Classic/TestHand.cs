/*
 * Works on the hand at seat 0 alone, with one button for each thing that can be done to it. Single
 * cards are added to the data and to the view in two steps, while "Deal four" replaces the whole
 * hand with a growing list. Random cards come from GetRandomType, which looks at what the hand
 * already holds. The label is rewritten on every frame from the current selection.
 */
using Client.Tables;
using static Client.DevScenes.Tables.TableSamples;

namespace Client.DevScenes.Tables.Classic;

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

    private CardType GetRandomType()
    {
        var card = RandomCard();
        // The first draw counts too, so there are at most 20; after that a card is returned even
        // if the hand holds it, which keeps a full hand from looping forever.
        for (var draws = 1; draws < MostDraws && Data.list.Contains(card); draws++) card = RandomCard();
        return card;
    }

    private void Deal(bool isOpen)
    {
        var card = GetRandomType();
        Data.list.Add(card);
        Hand(0).AddCard(card, isOpen);
    }

    private void DiscardAny()
    {
        // An empty hand has no card at index 0, so the press does nothing then.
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
        // GetRandomType knows only the cards in the hand, so repeats among the new ones have to be
        // caught here.
        while (cards.Count < 4)
            if (GetRandomType() is var type && !cards.Exists(card => card.Card == type))
                cards.Add(new() { Card = type, Open = true });
        for (var count = 1; count <= cards.Count; count++)
        {
            // Passes the first card, then the first two, up to four, a tenth of a second apart.
            Hand(0).SetCardDataList(cards[..count]);
            yield return Wait.Seconds(0.1);
        }
    }
}
