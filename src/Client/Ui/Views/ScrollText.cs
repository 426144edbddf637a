using System.Numerics;

namespace Client.Ui;

/// <summary>A well with a text of any length: short ones stand in its middle, long ones scroll.</summary>
public sealed class ScrollText : Node
{
    private const float Padding = 24, LeastHeight = 104, HeightStep = 40, LargeUpTo = 160;

    private readonly Sprite well = new("row") { Name = "spr_bgMsg" };
    private readonly ScrollArea area = new() { Name = "scrollView" };
    private readonly PointList words = new();
    private string text = "";

    public ScrollText(Vector2 size)
    {
        Name = "scrollview";
        Add(well);
        Add(area);
        Add(new ScrollThumb(area, 5));
        area.Body.Add(words);
        Size = size;
    }

    public override Vector2 Size
    {
        get => base.Size;
        set
        {
            base.Size = well.Size = value;
            area.Size = value - new Vector2(8, 12);
            Lay();
        }
    }

    public string Text
    {
        get => text;
        set
        {
            text = value;
            Lay();
        }
    }

    /// <summary>Becomes as high as its text, up to a limit; in a few steps, so that the frames around it are drawn once.</summary>
    public void Hug(float most)
    {
        var more = MathF.Ceiling(Math.Max(0, words.Height + 2 * Padding - LeastHeight) / HeightStep) * HeightStep;
        Size = Size with { Y = Math.Min(most, LeastHeight + more) };
    }

    private void Lay()
    {
        Write(19);
        if (words.Height > LargeUpTo) Write(17);
        var free = area.Size.Y - words.Height;
        words.Position = new(area.Size.X / 2, free > 0 ? -free / 2 : -6);
        area.Length = free > 0 ? 0 : words.Height + 12;
        area.Reset();
    }

    private void Write(float fontSize)
    {
        words.FontSize = fontSize;
        words.Write(text, Size.X - 2 * Padding);
    }
}
