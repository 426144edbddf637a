/*
 * Steps the hands at seats 0 and 1 through fixed stages of a deal, each button setting a complete
 * hand and not just the card that is new. The stages go through UpdateCardDataList, which picks
 * the quick or the animated way by isStart. The "Own" and "Other" buttons call SetCardDataList
 * directly and so ignore that flag. Stages can be pressed in any order, since none builds on the
 * cards of the one before.
 */
using Client.Net;
using Client.Tables;
using static Client.DevScenes.Tables.TableSamples;

namespace Client.DevScenes.Tables.Classic;

/// <summary>The player's hand and an opponent's through the stages of a deal of poker; without motion until the first is pressed.</summary>
public sealed class TestHandState : BoardScene
{
    /// <summary>
    /// Set by "Four cards" and cleared by "Empty"; while it is false the stages are placed by the
    /// quick call.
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
    /// The game type is read at each press, so the filter follows whatever game is set at that
    /// moment.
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

    /// <summary>
    /// A null for hidden leaves the cover as the last stage set it: "Seventh" after "Sixth" stays
    /// covered, but after "Three" it stays uncovered.
    /// </summary>
    private void UpdateCardDataList(List<CardInfo> own, string other, bool? hidden = null)
    {
        foreach (var (hand, cards) in new[] { (Hand(0), own), (Hand(1), Cards(other)) })
        {
            if (isStart) hand.SetCardDataList(cards);
            else hand.SetcardDataListQuick(cards);
        }
        if (hidden is { } covered) Hand(0).isHiddenHand = covered;
    }
}
