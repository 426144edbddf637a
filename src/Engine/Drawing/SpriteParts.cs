/*
 * Cuts a sprite's picture into pieces and gives each its place on the page and in the box.
 * DrawParts hands a partial clock fill to DrawClock; everything else goes through Piece.Cut, once
 * for each axis, and each column paired with each row becomes one quad. Picture units and box
 * coordinates both run upwards, while the page runs downwards, so the vertical source is turned
 * over on the way. OnDraw has already ruled out an empty natural size and a fill of zero, by which
 * this code would otherwise divide or draw nothing.
 */
using System.Numerics;

namespace Engine;

// What is shown in parts: stretched between its borders, filled up, scrolled, cut out or in a gradient.
public partial class Sprite
{
    private void DrawParts(Painter painter, in Patch patch, Box bounds, Vector2 natural)
    {
        // Relies on the order of the enum: both clock directions come last. A full clock fill
        // needs no fan and takes the way of the pieces.
        if (FillFrom >= FillFrom.Clockwise && FillAmount < 1)
        {
            DrawClock(painter, patch, bounds, natural);
            return;
        }
        Span<Piece> columns = stackalloc Piece[3];
        Span<Piece> rows = stackalloc Piece[3];
        var seen = Math.Clamp(FillAmount, 0, 1);
        if (border != default && seen < 1)
        {
            // The shorter box already expresses the fill, so the share goes back to 1; otherwise
            // Cut would take the same part away again.
            bounds = Shorten(bounds, seen);
            seen = 1;
        }
        // The seen stretch on each axis, in shares of the box: 0.3 from the right gives 0.7 to 1
        // across and 0 to 1 upwards.
        var low = new Vector2(FillFrom == FillFrom.Right ? 1 - seen : 0, FillFrom == FillFrom.Top ? 1 - seen : 0);
        var high = new Vector2(FillFrom == FillFrom.Left ? seen : 1, FillFrom == FillFrom.Bottom ? seen : 1);
        columns = columns[..Piece.Cut(columns, natural.X, border.Left, border.Right, bounds.Low.X, bounds.High.X,
            Part.Low.X, Part.High.X, Scroll.X, patch.Box.Low.X, patch.Box.High.X, low.X, high.X)];
        rows = rows[..Piece.Cut(rows, natural.Y, border.Bottom, border.Top, bounds.Low.Y, bounds.High.Y, Part.Low.Y,
            Part.High.Y, Scroll.Y, patch.Box.Low.Y, patch.Box.High.Y, low.Y, high.Y)];
        // Page coordinates for one picture unit. The patch holds only the reach of the pixels, so
        // positions are counted from its low corner and not from the picture's.
        var scale = patch.Source.Size / patch.Box.Size;
        foreach (var row in rows)
        {
            foreach (var column in columns)
            {
                var source = new Box(
                    new(patch.Source.Low.X + (column.From - patch.Box.Low.X) * scale.X,
                        patch.Source.High.Y - (row.To - patch.Box.Low.Y) * scale.Y),
                    new(patch.Source.Low.X + (column.To - patch.Box.Low.X) * scale.X,
                        patch.Source.High.Y - (row.From - patch.Box.Low.Y) * scale.Y));
                var box = new Box(new(column.Low, row.Low), new(column.High, row.High));
                // Mirrors about the middle of the whole box, so the pieces change places as well
                // as turning round. With borders the box is the shortened one, and the bar stays
                // on its side.
                box = Mirror(box, bounds);
                if (Gradient == null) painter.Quad(patch.Page, box, source);
                else painter.Quad(patch.Page, box, source, Gradient, bounds.High.Y, bounds.Low.Y);
            }
        }
    }

    // With borders a bar keeps its round end: it gets shorter and is not cut.
    private Box Shorten(Box bounds, float seen)
    {
        var missing = bounds.Size * (1 - seen);
        return FillFrom switch
        {
            FillFrom.Left => bounds with { High = bounds.High with { X = bounds.High.X - missing.X } },
            FillFrom.Right => bounds with { Low = bounds.Low with { X = bounds.Low.X + missing.X } },
            FillFrom.Bottom => bounds with { High = bounds.High with { Y = bounds.High.Y - missing.Y } },
            _ => bounds with { Low = bounds.Low with { Y = bounds.Low.Y + missing.Y } },
        };
    }

    // A fan of triangles from the middle, from twelve o'clock on.
    private void DrawClock(Painter painter, in Patch patch, Box bounds, Vector2 natural)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        Span<Vector2> sources = stackalloc Vector2[4];
        Span<Color> colors = [Color.White, Color.White, Color.White, Color.White];
        var stretch = bounds.Size / natural;
        var box = new Box(bounds.Low + patch.Box.Low * stretch, bounds.Low + patch.Box.High * stretch);
        var middle = bounds.Middle;
        // Where the edge of the seen part can meet a corner, in shares of the full turn.
        var corner = MathF.Atan2(box.Size.X, box.Size.Y) / MathF.Tau;
        // For a square centred on the middle, corner is 0.125 and the stops are 0, 0.125, 0.375,
        // 0.625, 0.875 and 1. A fill of 0.3 then draws two triangles, 0 to 0.125 and 0.125 to 0.3.
        // Stopping at the corners keeps each outer edge straight along the box.
        ReadOnlySpan<float> stops = [0, corner, 0.5f - corner, 0.5f + corner, 1 - corner, 1];
        for (var stop = 1; stop < stops.Length && stops[stop - 1] < FillAmount; stop++)
        {
            // A quad with two corners in one point is a triangle; its second half has no area.
            corners[0] = corners[3] = middle;
            corners[1] = Rim(box, middle, stops[stop - 1]);
            corners[2] = Rim(box, middle, Math.Min(stops[stop], FillAmount));
            for (var i = 0; i < 4; i++)
            {
                var share = (corners[i] - box.Low) / box.Size;
                sources[i] = new(patch.Source.Low.X + share.X * patch.Source.Size.X, patch.Source.High.Y - share.Y * patch.Source.Size.Y);
            }
            painter.Corners(patch.Page, corners, sources, colors);
        }
    }

    // The point of the box's edge after a share of a turn.
    private Vector2 Rim(Box box, Vector2 middle, float share)
    {
        var (sin, cos) = MathF.SinCos(share * MathF.Tau);
        if (FillFrom == FillFrom.Anticlockwise) sin = -sin;
        // How far the ray from the middle runs until it meets the upright and the level side; the
        // nearer one counts. A ray almost parallel to a side gets the largest number instead of a
        // division by nearly zero.
        var x = sin > 0.0001f ? (box.High.X - middle.X) / sin : sin < -0.0001f ? (box.Low.X - middle.X) / sin : float.MaxValue;
        var y = cos > 0.0001f ? (box.High.Y - middle.Y) / cos : cos < -0.0001f ? (box.Low.Y - middle.Y) / cos : float.MaxValue;
        return middle + new Vector2(sin, cos) * Math.Min(x, y);
    }

    /// <summary>A stretch of the picture along one axis and where it is shown.</summary>
    private struct Piece
    {
        /// <summary>
        /// From and To are in picture units, Low and High where they are shown.
        /// </summary>
        public float From, To, Low, High;

        public static int Cut(Span<Piece> pieces, float natural, float lowBorder, float highBorder, float low,
            float high, float partLow, float partHigh, float scroll, float reachLow, float reachHigh, float seenLow, float seenHigh)
        {
            var count = 1;
            var width = high - low;
            // Keeps the fraction only, so that -0.25 scrolls like 0.75 and whole turns count as
            // none.
            scroll -= MathF.Floor(scroll);
            // Each axis decides for itself: borders come before scrolling, and the chosen part
            // counts only without both.
            if (lowBorder + highBorder > 0)
            {
                // Borders shrink when the box is too small for them: 20 and 20 in a width of 30
                // become 15 each, and the empty middle is dropped below.
                var squeeze = Math.Min(1, width / (lowBorder + highBorder));
                pieces[0] = new() { From = 0, To = lowBorder, Low = low, High = low + lowBorder * squeeze };
                pieces[1] = new() { From = lowBorder, To = natural - highBorder, Low = pieces[0].High, High = high - highBorder * squeeze };
                pieces[2] = new() { From = natural - highBorder, To = natural, Low = pieces[1].High, High = high };
                count = 3;
            }
            else if (scroll > 0)
            {
                // With scroll 0.25, a picture of 100 in a box of 200 shows 75 to 100 at 0 to 50,
                // then 0 to 75 at 50 to 200.
                pieces[0] = new() { From = (1 - scroll) * natural, To = natural, Low = low, High = low + scroll * width };
                pieces[1] = new() { From = 0, To = (1 - scroll) * natural, Low = pieces[0].High, High = high };
                count = 2;
            }
            else
            {
                pieces[0] = new() { From = partLow * natural, To = partHigh * natural, Low = low, High = high };
            }
            // Shadows reach beyond the box, at its ends only.
            if (scroll == 0 && partLow == 0) pieces[0].Stretch(reachLow, pieces[0].To);
            if (scroll == 0 && partHigh == 1) pieces[count - 1].Stretch(pieces[count - 1].From, reachHigh);
            var kept = 0;
            for (var i = 0; i < count; i++)
            {
                var piece = pieces[i];
                if (piece.To <= piece.From || piece.High <= piece.Low) continue;
                // Only what the patch holds may be read; beyond it lies the rest of the page.
                piece.Stretch(Math.Max(piece.From, reachLow), Math.Min(piece.To, reachHigh));
                var slope = (piece.To - piece.From) / (piece.High - piece.Low);
                if (seenLow > 0 && low + seenLow * width is var from && from > piece.Low)
                    piece = piece with { From = piece.From + (from - piece.Low) * slope, Low = from };
                // The cut is measured on the box without its shadow, and a share of 1 cuts
                // nothing, so a full picture keeps the shadow beyond its end. A picture of 100
                // shown at 0 to 200 with a share of 0.3 ends at 60 and at picture unit 30.
                if (seenHigh < 1 && low + seenHigh * width is var to && to < piece.High)
                    piece = piece with { To = piece.To - (piece.High - to) * slope, High = to };
                // Drops what lies wholly outside the reach or the fill and closes the gap. The
                // caller must slice to the returned count, as the slots behind it hold leftovers.
                if (piece.High > piece.Low && piece.To > piece.From) pieces[kept++] = piece;
            }
            return kept;
        }

        // Shows another stretch of the picture at the same scale.
        private void Stretch(float from, float to)
        {
            // An empty piece, as from a border of 0 on one side, has no scale of its own and takes
            // 1. The places must be worked out before From and To are replaced.
            var slope = To > From ? (High - Low) / (To - From) : 1;
            (Low, High) = (Low + (from - From) * slope, High + (to - To) * slope);
            (From, To) = (from, to);
        }
    }
}
