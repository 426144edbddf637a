/*
 * Shows wrapped text in a well and lets it scroll only when it is taller than the room. Setting
 * the size or the text runs Lay, which picks the font, places the label and sets the scroll
 * length. Scrolling afterwards only moves the thumb, through PlaceThumb.
 */
using System.Numerics;

namespace Client;

/// <summary>A well with a text of any length: short ones stand in its middle, long ones scroll.</summary>
public sealed class ScrollText : Node
{
    private const float Padding = 18;

    private readonly Sprite well = new("row") { Name = "spr_bgMsg" };
    private readonly ScrollArea area = new() { Name = "scrollView" };
    private readonly Label label = new() { Name = "tf_msg", FontSize = 16, Wrap = true, Pivot = new(0.5f, 1) };
    private readonly Sprite thumb = new(Pictures.White) { Name = "thumb", Width = 4, Tint = Ramp.Navy.Tint, Alpha = 0.6f };

    public ScrollText(Vector2 size)
    {
        Name = "scrollview";
        Add(well);
        Add(area);
        Add(thumb);
        area.Body.Add(label);
        Listen(area.Moved, PlaceThumb);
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

    /// <summary>The text is longer than the well.</summary>
    public bool Scrolls => area.MaxOffset > 0;

    private void Lay()
    {
        // Starts from 20 each time, because the line count depends on the font; more than two
        // lines at 20 drop to 17.
        label.FontSize = 20;
        if (label.Lines > 2) label.FontSize = 17;
        float free = area.Size.Y - label.PrintedSize.Y;
        // A few lines read best in the middle, a page from the left.
        label.Align = label.Lines > 6 ? Align.Left : Align.Center;
        // The label hangs from its top edge, so moving it down by half the free height centres it.
        label.Position = new(area.Size.X / 2, free > 0 ? -free / 2 : -6);
        area.Length = free > 0 ? 0 : label.PrintedSize.Y + 12;
        area.Reset();
        thumb.Active = Scrolls;
        PlaceThumb();
    }

    private void PlaceThumb()
    {
        if (!Scrolls) return;
        // A well 344 high gives a way of 316 and an area of 332; with a MaxOffset of 332 the thumb
        // is 158 long and travels from 79 down to -79.
        float way = Size.Y - 28, length = way * area.Size.Y / (area.Size.Y + area.MaxOffset);
        thumb.Height = length;
        thumb.Position = new(Size.X / 2 - 9, (way - length) / 2 - (way - length) * Math.Clamp(area.Offset / area.MaxOffset, 0, 1));
    }
}
