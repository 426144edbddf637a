/*
 * Offers the choice over seat 0's cards, one button for each sample hand, the label being the hand
 * itself.
 */
using Client.Tables.Classic;
using static Client.DevScenes.Tables.TableSamples;

namespace Client.DevScenes.Tables.Classic;

/// <summary>Poker's first choice over a hand of four.</summary>
public sealed class TestHandStateBigCard : BoardScene
{
    private static readonly string[] Hands = ["DA H5 DK C3", "SA C2 D3 S4", "C1 H1 D1 S1", "CA HA DA SA"];

    private readonly UIPokerSelectBigCard pokerSelectBigCard;

    public TestHandStateBigCard() => pokerSelectBigCard = View.Add(new UIPokerSelectBigCard(Hand(0).data) { Y = 80, Order = 80 });

    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered([.. Hands.Select(cards => (cards, (Action)(() => Choose(cards))))]);

    private void Choose(string cards)
    {
        // The old cards go first, so each press starts from an empty hand.
        Hand(0).data.Clear();
        Hand(0).SetCardDataList(Cards(cards));
        Hand(0).data.isSelectable = true;
        // Switched off and on, so that a press while the choice is still open goes through opening
        // again; the ten seconds are set after that.
        pokerSelectBigCard.Active = false;
        pokerSelectBigCard.Active = true;
        pokerSelectBigCard.SetTimelimit(TimeSpan.FromSeconds(10));
    }
}
