using System.Numerics;

namespace Engine;

/// <summary>
/// A scrolling list of any length that keeps only the rows that are seen. A row is told its item whenever it gets another one.
/// </summary>
/// <example>
/// <c>new RowList&lt;FriendRow&gt;(46, () => new FriendRow(), (row, index) => row.Show(friends[index])) { Count = friends.Count }</c>
/// </example>
public sealed class RowList<T> : ScrollArea
    where T : Node
{
    private readonly float step;
    private readonly int lanes;
    private readonly Func<T> make;
    private readonly Action<T, int> show;
    private readonly List<(T Row, int Item)> rows = [];
    private int count;

    /// <param name="step">Units from one row to the next.</param>
    /// <param name="make">Makes a row.</param>
    /// <param name="show">Gives a row its item.</param>
    /// <param name="horizontal">Scrolls sideways.</param>
    /// <param name="lanes">Rows side by side.</param>
    public RowList(float step, Func<T> make, Action<T, int> show, bool horizontal = false, int lanes = 1)
        : base(horizontal)
    {
        this.step = step;
        this.lanes = lanes;
        this.make = make;
        this.show = show;
        Length = 0;
    }

    /// <summary>Room before the first row and after the last, through which the rows scroll.</summary>
    public float Margin { get; init; }

    /// <summary>How many items there are. Setting it shows all rows anew and keeps the place.</summary>
    public int Count
    {
        get => count;
        set
        {
            count = value;
            Length = (value + lanes - 1) / lanes * step + 2 * Margin;
            Refresh();
        }
    }

    /// <summary>The rows that are shown now.</summary>
    public IEnumerable<T> Rows => rows.Where(entry => entry.Item >= 0).Select(entry => entry.Row);

    /// <summary>Shows every row's item again.</summary>
    public void Refresh()
    {
        for (var i = 0; i < rows.Count; i++) rows[i] = (rows[i].Row, -1);
        if (Offset > MaxOffset) Reset(MaxOffset);
        Lay();
    }

    /// <summary>Jumps until an item is seen, in the middle where that is possible.</summary>
    public void ShowItem(int item) => Reset(Way(item) - Window / 2);

    protected override void OnShow()
    {
        base.OnShow();
        Lay();
    }

    protected override void OnMoved()
    {
        Lay();
        base.OnMoved();
    }

    private float Way(int item) => Margin + (item / lanes + 0.5f) * step;

    private void Lay()
    {
        if (Window <= 0) return;
        var first = Math.Max(0, (int)MathF.Floor((Offset - Margin) / step)) * lanes;
        var last = Math.Min(count, (int)MathF.Ceiling((Offset - Margin + Window) / step) * lanes);
        var seen = Math.Max(0, last - first);
        // One line more than fits, so that scrolling never has to make a row.
        while (rows.Count < Math.Min(count, seen + lanes)) rows.Add((Body.Add(make()), -1));
        for (var i = 0; i < rows.Count; i++)
        {
            var (row, item) = rows[i];
            if (item >= first && item < last) continue;
            rows[i] = (row, -1);
        }
        var free = 0;
        for (var item = first; item < last; item++)
        {
            if (Shows(item)) continue;
            while (rows[free].Item >= 0) free++;
            var row = rows[free].Row;
            rows[free] = (row, item);
            float way = Way(item), across = (item % lanes + 0.5f) * (Horizontal ? Size.Y : Size.X) / lanes;
            row.Position = (Horizontal
                ? new Vector2(way, -across)
                : new Vector2(across, -way)) + row.Size * (row.Pivot - new Vector2(0.5f));
            row.Active = true;
            App.Pointer.Forget(row);
            show(row, item);
        }
        foreach (var (row, item) in rows) row.Active = item >= 0;
    }

    // A loop, since a search by closure makes garbage at every move.
    private bool Shows(int item)
    {
        foreach (var entry in rows)
            if (entry.Item == item) return true;
        return false;
    }
}
