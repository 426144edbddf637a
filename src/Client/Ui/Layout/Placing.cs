using System.Numerics;

namespace Client.Ui;

/// <summary>Places nodes by the measures of a drawing: counted from an upper left corner, y down.</summary>
public static class Placing
{
    /// <summary>The middle of a text lies this share of its size above its baseline.</summary>
    private const float MiddleOverBaseline = 0.36f;

    /// <summary>Puts the upper left corner of the node's box at a point.</summary>
    public static T Corner<T>(this T node, float x, float y) where T : Node
    {
        node.Position = new Vector2(x, -y) + new Vector2(node.Pivot.X, node.Pivot.Y - 1) * node.Size;
        return node;
    }

    /// <summary>Puts the middle of the node's box at a point.</summary>
    public static T Middle<T>(this T node, float x, float y) where T : Node
    {
        node.Position = new Vector2(x, -y) + (node.Pivot - new Vector2(0.5f)) * node.Size;
        return node;
    }

    /// <summary>Puts a line of text on a baseline; it begins, ends or has its middle at x.</summary>
    public static Label Baseline(this Label label, float x, float y, Align align = Align.Center)
    {
        label.Align = align;
        label.Pivot = new((int)align / 2f, 0.5f);
        label.Position = new(x, MiddleOverBaseline * label.FontSize - y);
        return label;
    }
}
