namespace Client.Tables;

/// <summary>A row of marks at a seat. Those that are shown stand side by side, and shrink together rather than leave their room.</summary>
/// <param name="room">The most that it may take.</param>
/// <param name="side">1 grows to the right of its point, -1 to the left, 0 to both sides.</param>
public sealed class SeatRow(float room, int side) : Node
{
    private const float Gap = 3;

    protected override void OnLateFrame()
    {
        var width = -Gap;
        foreach (var mark in Children)
            if (mark.Active) width += mark.Size.X + Gap;
        if (width <= 0) return;
        Scale = new(Math.Min(1, room / width));
        float pen = side == 0 ? -width / 2 : 0, way = side < 0 ? -1 : 1;
        foreach (var mark in Children)
        {
            if (!mark.Active) continue;
            mark.X = way * (pen + mark.Size.X / 2);
            pen += mark.Size.X + Gap;
        }
    }
}
