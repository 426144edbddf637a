namespace Engine;

/// <summary>
/// A value over time through keys with tangents; beyond the ends it keeps the end value. Its <see cref="At"/> can stand for any easing.
/// </summary>
public sealed class Curve(params Curve.Key[] keys)
{
    /// <summary>A point of the curve with the slopes before and after it.</summary>
    public readonly record struct Key(float Time, float Value, float In = 0, float Out = 0);

    /// <summary>From 0 to 1 in one second, soft at both ends.</summary>
    public static Curve Smooth { get; } = new(new Key(0, 0), new Key(1, 1));

    /// <summary>Straight lines through the points.</summary>
    public static Curve Lines(params (float Time, float Value)[] points)
    {
        var keys = new Key[points.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            var before = i == 0 ? 0 : Slope(points[i - 1], points[i]);
            var after = i + 1 == keys.Length ? 0 : Slope(points[i], points[i + 1]);
            keys[i] = new(points[i].Time, points[i].Value, before, after);
        }
        return new(keys);

        static float Slope((float Time, float Value) a, (float Time, float Value) b) => (b.Value - a.Value) / (b.Time - a.Time);
    }

    /// <summary>The time of the last key.</summary>
    public float Length => keys.Length == 0 ? 0 : keys[^1].Time;

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            if (time > keys[i].Time) continue;
            Key a = keys[i - 1], b = keys[i];
            float span = b.Time - a.Time, t = (time - a.Time) / span, t2 = t * t, t3 = t2 * t;
            return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.Out + (3 * t2 - 2 * t3) * b.Value
                + (t3 - t2) * span * b.In;
        }
        return keys[^1].Value;
    }
}
