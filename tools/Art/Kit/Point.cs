using SkiaSharp;

namespace Work.Art;

/// <summary>A place or a step in a picture: x to the right, y down. A pair of numbers is one.</summary>
public readonly record struct Point(double X, double Y)
{
    public double Length => Math.Sqrt(X * X + Y * Y);

    /// <summary>Its direction in degrees, clockwise from the right.</summary>
    public double Angle => double.RadiansToDegrees(Math.Atan2(Y, X));

    /// <summary>The same direction, one unit long.</summary>
    public Point Unit => Length > 0 ? this * (1 / Length) : default;

    /// <summary>Turned a quarter clockwise.</summary>
    public Point Across => new(-Y, X);

    internal SKPoint Skia => new((float)X, (float)Y);

    public static implicit operator Point((double X, double Y) pair) => new(pair.X, pair.Y);

    public static implicit operator Point(SKPoint point) => new(point.X, point.Y);

    public static Point operator +(Point a, Point b) => new(a.X + b.X, a.Y + b.Y);

    public static Point operator -(Point a, Point b) => new(a.X - b.X, a.Y - b.Y);

    public static Point operator *(Point a, double factor) => new(a.X * factor, a.Y * factor);

    /// <summary>A step of some length in a direction: 0 is right, 90 down.</summary>
    public static Point Polar(double degrees, double length = 1) =>
        new(double.CosPi(degrees / 180) * length, double.SinPi(degrees / 180) * length);

    public Point Toward(Point other, double share) => this + (other - this) * share;
}
