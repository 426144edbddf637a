using System.Numerics;

namespace Client.Ui;

/// <summary>A well with a text of any length: short ones stand in its middle, long ones scroll.</summary>
public sealed class ScrollText : Node
{
    private const float Padding = 18;

    private readonly Sprite well = new("row") { Name = "spr_bgMsg" };
    private readonly ScrollArea area = new() { Name = "scrollView" };
    private readonly Label label = new() { Name = "tf_msg", FontSize = 16, Wrap = true, Pivot = new(0.5f, 1) };

    public ScrollText(Vector2 size)
    {
        Name = "scrollview";
        Add(well);
        Add(area);
        Add(new ScrollThumb(area, 5));
        area.Body.Add(label);
        Size = size;
    }

    public override Vector2 Size
    {
        get => base.Size;
        set
        {
            base.Size = well.Size = value;
            area.Size = value - new Vector2(8, 12);
            label.Width = value.X - 2 * Padding;
            Lay();
        }
    }

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Lay();
        }
    }

    private void Lay()
    {
        label.FontSize = 20;
        if (label.Lines > 2) label.FontSize = 17;
        float free = area.Size.Y - label.PrintedSize.Y;
        // A few lines read best in the middle, a page and a list of points from the left.
        label.Align = label.Lines > 6 || label.Text.Contains("\n· ") || label.Text.StartsWith('·') ? Align.Left : Align.Center;
        label.Position = new(area.Size.X / 2, free > 0 ? -free / 2 : -6);
        area.Length = free > 0 ? 0 : label.PrintedSize.Y + 12;
        area.Reset();
    }
}
