/*
 * Sets the same stages of a deal at all seats, seat 0 getting the first string and the others the
 * second. DrawFunc does this at once or seat by seat, and DrawFuncRandom at random moments, to
 * show hands changing while others are still moving. The scene opens with everything revealed
 * after one second.
 */
using Client.Tables;
using static Client.DevScenes.Tables.TableSamples;

namespace Client.DevScenes.Tables.Classic;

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
        ("In any order", () => DrawFuncRandom("DA↓ H5↓ DK C4", "? ? S3 HJ")),
    ]);

    protected override void OnShow() => After(1, Reveal);

    private void Deal()
    {
        StartFunc(Cards("DA H5 DK C3"), Cards("? ? ? ?"), HandObject.SPREAD_DELAY);
        Hand(0).isHiddenHand = false;
    }

    /// <summary>
    /// Leaves hidden at its default, so the own hand is marked as covered even though its cards are
    /// given face up.
    /// </summary>
    private void Reveal() => DrawFunc("DA H5 DK C4 H6 D8 C10", "C5 S4 S3 HJ D10 S2 SK", 0);

    // Seat after seat; without an interval all at once.
    private void DrawFunc(string own, string others, double interval, bool hidden = true)
    {
        foreach (var seat in Board.Seats)
        {
            void Draw() => seat.hand.SetCardDataList(Cards(seat.Index == 0 ? own : others));
            // With 0.1 seat 0 is scheduled at once and seat 3 after 0.3 seconds. The cover below
            // does not wait for these calls.
            if (interval > 0) After(interval * seat.Index, Draw);
            else Draw();
        }
        Hand(0).isHiddenHand = hidden;
    }

    private void DrawFuncRandom(string own, string others)
    {
        foreach (var seat in Board.Seats)
            After(App.Random.NextDouble() * seat.Index * 0.2, () => seat.hand.SetCardDataList(Cards(seat.Index == 0 ? own : others)));
    }
}
