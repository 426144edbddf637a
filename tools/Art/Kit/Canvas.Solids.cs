using static Work.Art.Kit;

namespace Work.Art;

public sealed partial class Canvas
{
    private readonly List<Shape> solids = [];
    private bool edges = true;

    /// <summary>
    /// A thing: the shape gets a body and the finish of its material (outline, light and shade, rim light, highlights, grain)
    /// and throws a soft shadow on the things drawn before it. Folds are lines that pull the body in: cloth, ribs, toes.
    /// </summary>
    public Surface Solid(Shape shape, Material material, Shape? folds = null)
    {
        if (shape.IsEmpty || shape.Width * shape.Height == 0) throw new UsageError("A solid needs a shape with an area.");
        var surface = new Surface(this, shape, edges ? material : material.Edged(0), folds);
        Touch(Place(shape), Math.Min(surface.Thickness * 0.3, 3.4 * Unit), material.Casts);
        surface.Draw();
        return surface;
    }

    /// <summary>Draws things that throw no shadow on what was drawn before: something far in front, or moving over it.</summary>
    public void Apart(Action draw)
    {
        Shape[] before = [.. solids];
        solids.Clear();
        draw();
        solids.InsertRange(0, before);
    }

    /// <summary>Under a coat an outline would only give stray dark tufts.</summary>
    internal void WithoutEdges(Action draw)
    {
        edges = false;
        draw();
        edges = true;
    }

    internal void Touch(Shape placed, double height, double strength)
    {
        var reach = Box(placed.Middle.X, placed.Middle.Y + height, placed.Width + 6 * height, placed.Height + 6 * height);
        if (strength > 0 && height > 0.4)
        {
            var near = solids.Where(other =>
                other.Left < reach.Right && other.Right > reach.Left && other.Top < reach.Bottom && other.Bottom > reach.Top);
            var below = Union(near.Select(other => other & reach));
            Upright(() => Inside(below, () => Soft(placed.Move(height * 0.45, height), ShadowColour.Alpha(strength), height * 0.62)));
        }
        solids.Add(placed);
    }
}
