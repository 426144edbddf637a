/*
 * Shortens both ends of a pay line that is shown alone: DrawPayLine notes whether it is, and
 * PayLinePoints reads that note.
 */
using System.Numerics;

namespace Client.Slots.Poseidon;

/// <summary>A line that is shown alone ends just short of the frame.</summary>
public sealed class SlotPayLineManager_Poseidon(SlotMachine machine) : SlotPayLineManager(machine)
{
    private const float CellToEnd = 2.07f;

    private bool alone;

    public override void DrawPayLine(int lineIndex, IReadOnlyList<Symbol> listSymbol, float totalTime, bool isAll)
    {
        alone = !isAll;
        base.DrawPayLine(lineIndex, listSymbol, totalTime, isAll);
    }

    public override Vector2[]? PayLinePoints(int lineIndex)
    {
        var points = base.PayLinePoints(lineIndex);
        if (points == null || !alone) return points;
        // Slightly less than half a symbol: at a width of 207 each end lies 100 from its
        // neighbouring point.
        var half = new Vector2(Tuning.symbolWidth / CellToEnd, 0);
        points[0] = points[1] - half;
        points[^1] = points[^2] + half;
        return points;
    }
}
