/*
 * Drives one CardObject through its looks by buttons, beside two covers that switch themselves off
 * once opened. Reset swaps the card for a new one, so the buttons reach it through the field at
 * the time of the press. The covers stay in the scene while inactive, which lets "Last card" and
 * the "exchanged" buttons bring the same nodes back.
 */
using Client.Tables;
using Client.Tables.Classic;
using static Client.DevScenes.Tables.TableSamples;

namespace Client.DevScenes.Tables;

/// <summary>One card in each of its looks, and the covers over cards that are still to be turned up.</summary>
public sealed class TestCard : DevScene
{
    private readonly HiddenCard hidden_card = new(new(0, 0));
    private readonly HiddenCardBaduki hidden_card_baduki = new((290 - HandObject.CARD_WIDTH) / 3);
    private CardObject card = null!;

    public TestCard()
    {
        CreateCard(CardType.S1, false);
        View.Add(new Node("poker") { Position = new(-260, -130) }).Add(hidden_card).OnOpen = () => hidden_card.Active = false;
        View.Add(new Node("baduki") { Position = new(120, -130) }).Add(hidden_card_baduki).OnOpen = () => hidden_card_baduki.Active = false;
    }

    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        ("Front", () => card.Show(true)),
        ("Back", () => card.Show(false)),
        ("Another card", () => card.type = RandomCard()),
        ("Open", () => card.Turn(true)),
        ("Close", () => card.Turn(false)),
        ("Die", () => card.Die()),
        ("Reset", () => CreateCard(card.type, card.isFront)),
        ("Cover", () => card.Hidden = true),
        ("Uncover", () => card.Hidden = false),
        ("Nothing", () => { }),
        ("Last card", () => hidden_card.Active = true),
        .. Enumerable.Range(1, 4).Select(covers => ($"{covers} exchanged", (Action)(() => Cover(covers)))),
    ]);

    private void CreateCard(CardType type, bool isFront)
    {
        // Null only on the first call, from the constructor; later the old card goes before its
        // successor takes the same place. Reset has by then read the old card's type and side as
        // arguments.
        card?.Destroy();
        card = View.Add(new CardObject(type, isFront) { Y = 130 });
    }

    private void Cover(int covers)
    {
        hidden_card_baduki.Active = true;
        hidden_card_baduki.Init(covers);
    }
}
