using System.Numerics;

namespace Engine;

/// <summary>A curve on the plane, travelled at even speed.</summary>
public sealed class MotionPath
{
    private const int Samples = 64;

    private readonly Func<float, Vector2> curve;
    private readonly float[] lengths = new float[Samples + 1];

    private MotionPath(Func<float, Vector2> curve)
    {
        this.curve = curve;
        var last = curve(0);
        for (var i = 1; i <= Samples; i++)
        {
            var point = curve((float)i / Samples);
            lengths[i] = lengths[i - 1] + Vector2.Distance(last, point);
            last = point;
        }
    }

    public float Length => lengths[Samples];

    /// <summary>One cubic curve with a control point near the start and one near the end.</summary>
    public static MotionPath Bezier(Vector2 start, Vector2 nearStart, Vector2 nearEnd, Vector2 end) => new(t =>
    {
        var u = 1 - t;
        return u * u * u * start + 3 * u * u * t * nearStart + 3 * u * t * t * nearEnd + t * t * t * end;
    });

    /// <summary>A smooth curve through all points but the first and last, which only shape the ends.</summary>
    public static MotionPath Spline(params Vector2[] points)
    {
        if (points.Length < 4) throw new ArgumentException($"A spline needs four points or more, got {points.Length}.");
        var spans = points.Length - 3;
        return new(t =>
        {
            var span = Math.Min((int)(t * spans), spans - 1);
            var u = t * spans - span;
            Vector2 a = points[span], b = points[span + 1], c = points[span + 2], d = points[span + 3];
            return 0.5f * ((-a + 3 * b - 3 * c + d) * u * u * u + (2 * a - 5 * b + 4 * c - d) * u * u + (c - a) * u + 2 * b);
        });
    }

    /// <summary>The point after a share of the way; below 0 and above 1 it leaves in a straight line.</summary>
    public Vector2 At(float share)
    {
        if (share <= 0) return curve(0) + (curve(0.01f) - curve(0)) * share * 100;
        if (share >= 1) return curve(1) + (curve(1) - curve(0.99f)) * (share - 1) * 100;
        var way = share * Length;
        int low = 0, high = Samples;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (lengths[middle] <= way) low = middle;
            else high = middle;
        }
        var step = lengths[high] - lengths[low];
        return curve((low + (step > 0 ? (way - lengths[low]) / step : 0)) / Samples);
    }
}
