using System.Numerics;

namespace Engine;

/// <summary>A line through points, in the node's colour.</summary>
public class Line : Node
{
    public Line() { }

    public Line(params Vector2[] points) => Points.AddRange(points);

    /// <summary>Counted from the node's point.</summary>
    public List<Vector2> Points { get; } = [];

    public float Thickness { get; set; } = 2;

    /// <summary>Joins the last point to the first.</summary>
    public bool Closed { get; set; }

    /// <summary>Adds its light to what lies below.</summary>
    public bool Additive { get; set; }
}
