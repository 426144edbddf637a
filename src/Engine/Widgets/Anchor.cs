using System.Numerics;

namespace Engine;

/// <summary>
/// Keeps its place at an edge or corner of what is seen, and its size: (-1, 1) is the upper left corner, (0, 0) the middle.
/// </summary>
public sealed class Anchor : Node
{
    private readonly Vector2 side;

    public Anchor(float x, float y)
    {
        side = new(x, y);
        Listen(App.Stage.Resized, Place);
        Place();
    }

    protected override void OnShow() => Place();

    private void Place()
    {
        Position = side * App.Stage.View / 2;
        Scale = new(App.Stage.UsualScale);
    }
}
