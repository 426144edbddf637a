using System.Numerics;

namespace Client.Ui;

/// <summary>Shows beside a scrolled content which part of it is seen; hidden while all of it is.</summary>
public sealed class ScrollThumb : Sprite
{
    private readonly ScrollArea area;

    /// <param name="inset">Units from the right edge of the area; it is a sibling of it.</param>
    public ScrollThumb(ScrollArea area, float inset = 0)
        : base(Pictures.White)
    {
        this.area = area;
        Inset = inset;
        Name = "thumb";
        Tint = Ramp.Navy.Tint;
        Alpha = 0.6f;
    }

    private float Inset { get; }

    protected override void OnLateFrame()
    {
        float rest = area.MaxOffset, way = area.Size.Y - 16, length = way * area.Size.Y / (area.Size.Y + rest);
        Size = rest > 0 ? new(4, length) : new(0.01f, 0.01f);
        Position = area.Position
            + new Vector2(area.Size.X / 2 - Inset, (way - length) * (0.5f - Math.Clamp(area.Offset / Math.Max(rest, 1), 0, 1)));
    }
}
