using System.Numerics;

namespace Engine;

/// <summary>Everything that is seen, in the order in which it is drawn. Built without a window too: pressing uses the same list.</summary>
public sealed class Stage
{
    public const float Height = 640;

    /// <summary>Wider windows show bars at the sides.</summary>
    public const float MaxWidth = 1386;

    /// <summary>Narrower windows show bars above and below, so that no screen is cut off. A little less than 16:9 gives.</summary>
    public const float MinWidth = 1136;

    // A window that stands still for longer looks as if the game had crashed.
    private const double MostHeld = 0.5;

    private readonly List<Node> tree = [];
    private readonly List<Node> drawn = [];
    private readonly List<(long Key, Node Node)> sorting = [];
    private readonly Node root;
    private bool changed = true, upright, whole, deaf, delayed;
    private long drawing;
    private double heldUntil;
    private Vector2 window = new(1138, Height);

    internal Stage(Node root) => this.root = root;

    /// <summary>The width of the plane; the middle is the origin.</summary>
    public float Width { get; private set; } = 1138;

    /// <summary>Width and height of the plane as it stands now.</summary>
    public Vector2 Size => new(Width, upright ? MinWidth : Height);

    /// <summary>What the window shows, around the middle: the lying plane, or the upright one with all that lies beside it.</summary>
    public Vector2 View => upright ? window / PixelsPerUnit : Size;

    /// <summary>The scale at which something looks as large as on the lying plane.</summary>
    public float UsualScale => Math.Min(View.X / MinWidth, View.Y / Height);

    /// <summary>Turns the plane upright: <see cref="Height"/> wide, <see cref="MinWidth"/> high. What lies beside it is seen too.</summary>
    public bool Upright
    {
        get => upright;
        set
        {
            upright = value;
            Fit();
        }
    }

    /// <summary>Pixels a unit of the lying plane. Pictures are made for it, so that turning the plane makes none anew.</summary>
    internal float Density => Math.Min(window.Y / Height, window.X / MinWidth);

    /// <summary>Pixels of the window for one unit of the plane.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    public Signal Resized { get; } = new();

    /// <summary>What is on the stage is not shown yet, see <see cref="Hold"/>.</summary>
    internal bool Held { get; private set; }

    /// <summary>Something that takes all presses hides the whole plane. Without a window nothing does.</summary>
    public bool Covered { get; private set; }

    /// <summary>What is held takes long. Whoever has a cover puts it over the stage now; in the next frame it is shown as it is.</summary>
    public Signal Delayed { get; } = new();

    /// <summary>All nodes on the stage, lowest first.</summary>
    public IReadOnlyList<Node> Drawn
    {
        get
        {
            Sort();
            return drawn;
        }
    }

    internal void Changed() => changed = true;

    /// <summary>Tells the size of the window's picture in pixels.</summary>
    internal void Resize(int width, int height)
    {
        window = new(width, height);
        Fit();
    }

    private void Fit()
    {
        var unit = upright ? Math.Min(window.Y / MinWidth, window.X / Height) : Density;
        var plane = upright ? Height : Math.Min(window.X / unit, MaxWidth);
        if (plane == Width && unit == PixelsPerUnit) return;
        Width = plane;
        PixelsPerUnit = unit;
        Resized.Raise();
    }

    /// <summary>Brings every node's place up to date.</summary>
    public void Place()
    {
        Sort();
        foreach (var node in tree) node.Place(node.Parent);
    }

    /// <summary>Collects the quads of all that is seen.</summary>
    public void Draw(Painter painter)
    {
        painter.Clear(PixelsPerUnit, View / 2 * PixelsPerUnit);
        Place();
        foreach (var node in drawn) node.Draw(painter);
        drawing++;
        whole = painter.Whole;
        root.App.Pictures.Hurry = Covered = painter.Covered;
        if (painter.Lacking.IsEmpty || delayed) Held = delayed = false;
        else if (Held && root.App.Clock.RealTime > heldUntil)
        {
            delayed = true;
            Delayed.Raise();
        }
        deaf = Held;
    }

    /// <summary>
    /// For a change without a cover: the window keeps its last picture, and nothing can be pressed, until the stage can be seen whole.
    /// </summary>
    public void Hold()
    {
        Held = root.App.Pictures.HasWindow;
        heldUntil = root.App.Clock.RealTime + MostHeld;
    }

    /// <summary>For whoever covers the stage: waits until a frame has been drawn in which nothing lacks its picture.</summary>
    /// <remarks>Pictures are brought by being drawn, also below a cover. Without a window there is nothing to wait for.</remarks>
    public IEnumerator<Wait> UntilWhole()
    {
        if (!root.App.Pictures.HasWindow) yield break;
        var before = drawing;
        yield return Wait.For(root.App.Arrival(() => drawing > before && whole));
        // Later the player would see that frame stand.
        Heaps.Settle();
    }

    /// <summary>The topmost touchable node at a point of the plane, or none.</summary>
    public Node? At(Vector2 point)
    {
        if (deaf) return null;
        Place();
        for (var i = drawn.Count - 1; i >= 0; i--)
        {
            var node = drawn[i];
            if (node.Touchable && !node.WorldDeaf && node.WorldClip.Contains(point) && Matrix3x2.Invert(node.World, out var back)
                && node.TouchArea.Contains(Vector2.Transform(point, back))) return node;
        }
        return null;
    }

    /// <summary>The nodes that are neither faded out, cut off nor out of the window, lowest first. Others may lie on them.</summary>
    public List<Node> InView()
    {
        Place();
        var corner = View / 2;
        return drawn.FindAll(node => node.WorldTint.A > 0.01f
            && node.World.GetDeterminant() != 0
            && node.WorldClip.Cut(new(-corner, corner)) is { Empty: false } room
            && room.Touches(node.Bounds.Transform(node.World)));
    }

    private void Sort()
    {
        if (!changed) return;
        changed = false;
        tree.Clear();
        drawn.Clear();
        sorting.Clear();
        Collect(root);
        SortGroup(root);
    }

    private void Collect(Node node)
    {
        tree.Add(node);
        foreach (var child in node.Children)
            if (child.OnStage) Collect(child);
    }

    // A group is sorted on the same stack as the groups around it: its own nodes lie above `first`.
    private void SortGroup(Node group)
    {
        var first = sorting.Count;
        Gather(group, 0, first, true);
        var count = sorting.Count - first;
        var span = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(sorting).Slice(first, count);
        var sorted = true;
        for (var i = 1; i < count && sorted; i++) sorted = span[i - 1].Key <= span[i].Key;
        if (!sorted) span.Sort(static (a, b) => a.Key.CompareTo(b.Key));
        for (var i = 0; i < count; i++)
        {
            var node = sorting[first + i].Node;
            if (node.Group && node != group) SortGroup(node);
            else drawn.Add(node);
        }
        sorting.RemoveRange(first, count);
    }

    private void Gather(Node node, int order, int first, bool top)
    {
        sorting.Add(((long)order << 32 | (uint)(sorting.Count - first), node));
        if (node.Group && !top) return;
        foreach (var child in node.Children)
            if (child.OnStage) Gather(child, order + child.Order, first, false);
    }
}
