/*
 * Works out how axis-aligned rectangles overlap, combine and move, each operation returning a new
 * value, with nothing ordering the corners on construction.
 */
using System.Numerics;

namespace Engine;

/// <summary>An upright rectangle: lower left and upper right corner.</summary>
public readonly record struct Box(Vector2 Low, Vector2 High)
{
    public static readonly Box Everything = new(new(float.MinValue), new(float.MaxValue));

    public Vector2 Size => High - Low;

    public Vector2 Middle => (Low + High) / 2;

    /// <summary>
    /// Zero width or height counts as empty, and so do crossed corners, which Cut yields for boxes
    /// that lie apart.
    /// </summary>
    public bool Empty => High.X <= Low.X || High.Y <= Low.Y;

    public bool Contains(Vector2 point) => point.X >= Low.X && point.X <= High.X && point.Y >= Low.Y && point.Y <= High.Y;

    public bool Contains(Box other) => other.Low.X >= Low.X && other.High.X <= High.X && other.Low.Y >= Low.Y && other.High.Y <= High.Y;

    /// <summary>
    /// Strict, unlike Contains: boxes from 0 to 1 and from 1 to 2 share an edge but don't touch.
    /// </summary>
    public bool Touches(Box other) => other.Low.X < High.X && other.High.X > Low.X && other.Low.Y < High.Y && other.High.Y > Low.Y;

    /// <summary>What both boxes share; it may be empty.</summary>
    public Box Cut(Box other) => new(Vector2.Max(Low, other.Low), Vector2.Min(High, other.High));

    public Box Join(Box other) => new(Vector2.Min(Low, other.Low), Vector2.Max(High, other.High));

    /// <summary>
    /// A negative amount shrinks; width 4 grown by -3 crosses the corners and is Empty.
    /// </summary>
    public Box Grow(float by) => new(Low - new Vector2(by), High + new Vector2(by));

    /// <summary>The upright box around this one after a turn, scale and move.</summary>
    public Box Transform(Matrix3x2 matrix)
    {
        var a = Vector2.Transform(Low, matrix);
        var b = Vector2.Transform(High, matrix);
        // Without turn or skew two corners suffice; Min and Max reorder them after a mirroring
        // scale.
        if (matrix.M12 == 0 && matrix.M21 == 0) return new(Vector2.Min(a, b), Vector2.Max(a, b));
        // After a 45 degree turn of a square, Low and High share one X, so the other corners give
        // the width.
        var c = Vector2.Transform(new(Low.X, High.Y), matrix);
        var d = Vector2.Transform(new(High.X, Low.Y), matrix);
        return new(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}
