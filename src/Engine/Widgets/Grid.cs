using System.Numerics;

namespace Engine;

/// <summary>Lays its shown children out in rows, without gaps for hidden ones. It knows its size as soon as it is asked.</summary>
public class Grid : Node
{
    private int arranged;

    /// <summary>Children in a row; 0 for all in one row.</summary>
    public int Columns { get; set; }

    /// <summary>The room of one child; 0 on an axis for the child's own size.</summary>
    public Vector2 Cell { get; set; }

    /// <summary>Room between two cells.</summary>
    public Vector2 Gap { get; set; }

    public override Vector2 Size
    {
        get
        {
            Arrange();
            return base.Size;
        }
        set => base.Size = value;
    }

    /// <summary>Places the children now. It happens by itself before the frame is drawn.</summary>
    public void Arrange()
    {
        var state = HashCode.Combine(Columns, Cell, Gap, Pivot);
        foreach (var child in Children)
            if (child.Active) state = HashCode.Combine(state, child.Size, child.Scale, child.Pivot, child.GetHashCode());
        if (state == arranged) return;
        arranged = state;
        base.Size = Lay(null);
        Lay(-base.Size * Pivot + new Vector2(0, base.Size.Y));
    }

    protected override void OnLateFrame() => Arrange();

    // Walks the cells from the upper left; with a corner it also puts the children there.
    private Vector2 Lay(Vector2? corner)
    {
        float x = 0, y = 0, rowHeight = 0, width = 0;
        var inRow = 0;
        foreach (var child in Children)
        {
            if (!child.Active) continue;
            if (Columns > 0 && inRow == Columns)
            {
                y += rowHeight + Gap.Y;
                x = 0;
                rowHeight = 0;
                inRow = 0;
            }
            var box = child.Size * child.Scale;
            var cell = new Vector2(Cell.X > 0 ? Cell.X : box.X, Cell.Y > 0 ? Cell.Y : box.Y);
            if (inRow > 0) x += Gap.X;
            if (corner is { } from)
                child.Position = from + new Vector2(x + (cell.X - box.X) / 2, -y - (cell.Y + box.Y) / 2) + box * child.Pivot;
            x += cell.X;
            width = Math.Max(width, x);
            rowHeight = Math.Max(rowHeight, cell.Y);
            inRow++;
        }
        return new(width, y + rowHeight);
    }
}
