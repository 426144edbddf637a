using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>
/// Draws the winning lines over the reels and a box around every winning cell, each in its line's colour, and fades them in and out.
/// </summary>
public class SlotPayLineManager : SlotPart
{
    private static readonly Color[] listPayLineColor = Array.ConvertAll(
        """
        ed1b24 f36523 f7941d ffc20f fef200 cadb2a 8cc63e 3ab54a 00a652 009871
        008c8d 0080a7 0072bb 0054a5 2e3192 662e91 92278f a92477 bf245e d52043
        f15941 f58345 fecc4f fff44d d4e25b a2d063 6cc068 1bb26b 1aa689 1c9c9d
        1e90b4 2385c6 406ab4 524ea2 7c51a1 a155a0 b6558a ca5774 dd585d f15941
        f38466 f58466 fff685 b9da89 67c18d 67aeb2 669ad3 7570b3 b47ab5 d37f8e
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries), Color.Hex);

    // Light around the line, the line, and its bright core.
    private static readonly (float Share, float Alpha, bool White)[] Strokes = [(3, 0.28f, false), (1, 1, false), (0.3f, 0.75f, true)];

    private const string Core = "core", Field = "field";

    private readonly Dictionary<int, Mark> dicPayLine = [];
    private readonly Dictionary<Cell, Mark> dicBoxLine = [];
    private readonly Func<int, int, Vector2[]?> wholeWay;
    private readonly Node line = new("line");
    private readonly Node box = new("box") { Order = SlotMachine.BoxOrder - SlotMachine.LineOrder };

    public SlotPayLineManager(SlotMachine machine)
        : base(machine)
    {
        Order = SlotMachine.LineOrder;
        wholeWay = (index, _) => PayLinePoints(index);
        Add(line);
        Add(box);
    }

    /// <summary>The colour of a pay line; gold for wins without one.</summary>
    public static Color ColorOf(int lineIndex) => lineIndex < 0 ? Ramp.Gold.Mid : listPayLineColor[lineIndex % listPayLineColor.Length];

    /// <summary>
    /// Shows a pay line through its winning symbols, given from the left. Where boxes are drawn the line stops at their edges.
    /// </summary>
    public virtual void DrawPayLine(int lineIndex, IReadOnlyList<Symbol> listSymbol, float totalTime, bool isAll) =>
        DrawPayLineExpect(lineIndex, listSymbol, totalTime, isAll, Ratios, wholeWay, IsUseBoxLineCheck(isAll));

    /// <summary>The same on a way and at a pace of the caller's own.</summary>
    /// <param name="lineIndex">The pay line, for its colour.</param>
    /// <param name="listSymbol">Its symbols from the left.</param>
    /// <param name="totalTime">The time of which the ratios are shares.</param>
    /// <param name="isAll">All wins are shown at once.</param>
    /// <param name="ratios">The shares for fading in, staying and fading out.</param>
    /// <param name="OnPayLinePoints">From the line and the number of its symbols to its way on the plane, or none.</param>
    /// <param name="hasBoxes">Its symbols get boxes, at whose edges it stops; else it is drawn whole.</param>
    public void DrawPayLineExpect(int lineIndex, IReadOnlyList<Symbol> listSymbol, float totalTime, bool isAll,
        (float Show, float Stay, float Hide) ratios, Func<int, int, Vector2[]?> OnPayLinePoints, bool hasBoxes = false)
    {
        if (listSymbol.Count == 0 || !IsUseLineCheck(listSymbol[0].symbol_id, isAll)) return;
        if (!dicPayLine.TryGetValue(lineIndex, out var shown))
        {
            if (OnPayLinePoints(lineIndex, listSymbol.Count) is not { } points) return;
            var boxes = Middles([.. listSymbol]);
            dicPayLine[lineIndex] = shown = line.Add(new Mark($"PayLine_{lineIndex}"));
            foreach (var piece in hasBoxes ? GetLinePoint(points, boxes, listSymbol[0].CellSize) : [points])
                AddLine(shown, false, piece);
        }
        shown.TweenAlpha(lineIndex, totalTime, ratios);
    }

    /// <summary>Shows the box around a winning cell.</summary>
    public virtual void DrawBoxLine(Symbol symbol, int lineIndex, Cell cell, float totalTime, bool isAll)
    {
        if (!IsUseBoxLineCheck(isAll)) return;
        if (!dicBoxLine.TryGetValue(cell, out var shown))
        {
            var half = symbol.CellSize / 2;
            dicBoxLine[cell] = shown = box.Add(new Mark($"BoxLine_{cell.col}_{cell.row}") { Position = box.ToLocal(symbol.Middle) });
            // A warm field behind the symbol, on the ground of the reels.
            shown.Add(new Sprite("slots/common/win-cell")
            {
                Name = Field, Size = half * 2, Alpha = 0.85f, Order = -1 - SlotMachine.BoxOrder,
            });
            AddLine(shown, true, [-half, new(-half.X, half.Y), half, new(half.X, -half.Y)]);
            if (HasMiddleLine(symbol)) AddLine(shown, false, [new(-half.X, 0), new(half.X, 0)]);
        }
        shown.TweenAlpha(lineIndex, totalTime, Ratios);
    }

    /// <summary>Takes every line and box away at once.</summary>
    public void ClearLines()
    {
        line.Clear();
        box.Clear();
        dicPayLine.Clear();
        dicBoxLine.Clear();
    }

    /// <summary>
    /// The pieces of a line that lie outside the boxes of some of its cells. Points begin and end at the edges of the reels; between
    /// them each cell has one.
    /// </summary>
    public static List<Vector2[]> GetLinePoint(Vector2[] points, Vector2[] boxes, Vector2 size)
    {
        var pieces = new List<Vector2[]>();
        for (var i = 0; i + 1 < points.Length; i++)
        {
            var (from, to) = (points[i], points[i + 1]);
            foreach (var middle in boxes)
                if (OnOneReel(middle, points[i])) from = getCrossPoint(from, to, middle, size) ?? from;
            foreach (var middle in boxes)
                if (OnOneReel(middle, points[i + 1])) to = getCrossPoint(from, to, middle, size) ?? to;
            if (from != to) pieces.Add([from, to]);
        }
        return pieces;

        bool OnOneReel(Vector2 middle, Vector2 point) => MathF.Abs(middle.X - point.X) < size.X / 4;
    }

    /// <summary>Whether a win of this symbol has a line; scatters have none.</summary>
    protected virtual bool IsUseLineCheck(int symbolId, bool isAll) =>
        symbolId != Tuning.scatterId && (isAll ? Tuning.isUseAllWinLine : Tuning.isUseWinLine);

    protected virtual bool IsUseBoxLineCheck(bool isAll) => isAll ? Tuning.isUseAllWinBoxLine : Tuning.isUseWinBoxLine;

    /// <summary>Whether the box of this symbol is parted into an upper and a lower half.</summary>
    protected virtual bool HasMiddleLine(Symbol symbol) => false;

    /// <summary>
    /// The way of a pay line: from the left edge of its first cell through the middle of every cell to the right edge of the last.
    /// </summary>
    public virtual Vector2[]? PayLinePoints(int lineIndex)
    {
        if (Rules.GetPayLineByIndex(lineIndex) is not { } rows) return null;
        var symbols = rows.Select((row, reel) => Machine.Reels.GetSymbolTrim(new(reel, row))).OfType<Symbol>().ToArray();
        if (symbols.Length != rows.Length) return null;
        var cells = Middles(symbols);
        var half = new Vector2(symbols[0].CellSize.X / 2, 0);
        return [cells[0] - half, .. cells, cells[^1] + half];
    }

    private (float, float, float) Ratios => (Tuning.lineShowTimeRatio, Tuning.lineHideDelayTimeRatio, Tuning.lineHideTimeRatio);

    private Vector2[] Middles(Symbol[] symbols) => Array.ConvertAll(symbols, symbol => line.ToLocal(symbol.Middle));

    private void AddLine(Node parent, bool closed, Vector2[] points)
    {
        foreach (var (share, alpha, white) in Strokes)
        {
            var drawn = parent.Add(new Line(points)
            {
                Thickness = Tuning.lineThickness * share, Closed = closed, Alpha = alpha, Additive = share > 1,
            });
            if (white) drawn.Name = Core;
        }
    }

    /// <summary>Where a line crosses a box, or none. Its edges are tried in turn: top, left, right, bottom.</summary>
    public static Vector2? getCrossPoint(Vector2 from, Vector2 to, Vector2 middle, Vector2 size)
    {
        Vector2 half = size / 2, left = new(-half.X, half.Y), right = new(half.X, -half.Y);
        return getIntersectPoint(from, to, middle + left, middle + half)
            ?? getIntersectPoint(from, to, middle + left, middle - half)
            ?? getIntersectPoint(from, to, middle + right, middle + half)
            ?? getIntersectPoint(from, to, middle + right, middle - half);
    }

    /// <summary>Where two lines cross, or none.</summary>
    public static Vector2? getIntersectPoint(Vector2 from, Vector2 to, Vector2 otherFrom, Vector2 otherTo)
    {
        Vector2 way = to - from, other = otherTo - otherFrom, between = otherFrom - from;
        var under = way.X * other.Y - way.Y * other.X;
        if (under == 0) return null;
        float along = (between.X * other.Y - between.Y * other.X) / under, alongOther = (between.X * way.Y - between.Y * way.X) / under;
        return along is >= 0 and <= 1 && alongOther is >= 0 and <= 1 ? from + way * along : null;
    }

    /// <summary>A line or a box: at each of its turns it fades in, stays and fades out.</summary>
    private sealed class Mark(string name) : Node(name)
    {
        private float show, stay, hide;
        private Tween? turn;

        public void TweenAlpha(int curLine, float totalTime, (float Show, float Stay, float Hide) ratios)
        {
            foreach (var part in Children) part.Tint = part.Name is Core or Field ? Color.White : ColorOf(curLine);
            Active = true;
            Alpha = 0;
            show = totalTime * ratios.Show;
            stay = totalTime * ratios.Stay;
            hide = totalTime * ratios.Hide;
            turn = turn?.Again(show + stay + hide) ?? Animate(show + stay + hide, Fade).Then(() =>
            {
                Active = false;
                Alpha = 0;
            });
        }

        private void Fade(float share)
        {
            float time = share * (show + stay + hide), left = show + stay + hide - time;
            Alpha = time < show ? time / show : left < hide ? left / hide : 1;
        }
    }
}
