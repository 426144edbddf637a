/*
 * Turns the share of time that has passed into the share of the way that is done, by pure
 * functions without state. The InOut curves are mostly built by joining an In and an Out curve at
 * the middle. Clips looks the public methods up by name through reflection, so a public method
 * here must take one float and return one, and renaming it changes what clip files can write.
 */
namespace Engine;

/// <summary>How a motion spends its time: each function maps 0..1 to 0..1, some overshoot.</summary>
public static class Ease
{
    /// <summary>
    /// Makes InBack dip to about -0.1 near t = 0.42 before it rises.
    /// </summary>
    private const float Overshoot = 1.70158f;
    /// <summary>
    /// Larger than Overshoot because InOutBack halves its result; the dip is again about 0.1.
    /// </summary>
    private const float InOutOvershoot = 2.5949094f;

    public static float Linear(float t) => Math.Clamp(t, 0, 1);
    public static float InQuad(float t) => t * t;
    public static float OutQuad(float t) => -t * (t - 2);
    public static float InOutQuad(float t) => InOut(t, InQuad, OutQuad);
    public static float InCubic(float t) => t * t * t;
    public static float OutCubic(float t) => Power(t - 1, 3) + 1;
    public static float InOutCubic(float t) => InOut(t, InCubic, OutCubic);
    public static float InQuart(float t) => Power(t, 4);
    public static float OutQuart(float t) => 1 - Power(t - 1, 4);
    public static float InOutQuart(float t) => InOut(t, InQuart, OutQuart);
    public static float InQuint(float t) => Power(t, 5);
    public static float OutQuint(float t) => Power(t - 1, 5) + 1;
    public static float InOutQuint(float t) => InOut(t, InQuint, OutQuint);
    public static float InSine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);
    public static float OutSine(float t) => MathF.Sin(t * MathF.PI / 2);
    public static float InOutSine(float t) => -(MathF.Cos(MathF.PI * t) - 1) / 2;
    public static float InExpo(float t) => MathF.Pow(2, 10 * (t - 1));
    public static float OutExpo(float t) => 1 - MathF.Pow(2, -10 * t);
    public static float InOutExpo(float t) => InOut(t, InExpo, OutExpo);
    public static float InCirc(float t) => 1 - MathF.Sqrt(1 - t * t);
    public static float OutCirc(float t) => MathF.Sqrt(1 - (t - 1) * (t - 1));
    public static float InOutCirc(float t) => InOut(t, InCirc, OutCirc);
    public static float InBounce(float t) => 1 - OutBounce(1 - t);
    public static float InOutBounce(float t) => InOut(t, InBounce, OutBounce);
    public static float InBack(float t) => t * t * ((Overshoot + 1) * t - Overshoot);
    public static float OutBack(float t) => 1 - InBack(1 - t);
    /// <summary>
    /// The ends are returned as they are, since the swing leaves a rest there: at 0 the formula
    /// gives about -0.0005.
    /// </summary>
    public static float InElastic(float t) => t is 0 or 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * Swing(t - 1);
    public static float OutElastic(float t) => t is 0 or 1 ? t : 1 + MathF.Pow(2, -10 * t) * Swing(t);

    public static float InOutBack(float t)
    {
        var u = 2 * t;
        return u < 1
            ? u * u * ((InOutOvershoot + 1) * u - InOutOvershoot) / 2
            : ((u - 2) * (u - 2) * ((InOutOvershoot + 1) * (u - 2) + InOutOvershoot) + 2) / 2;
    }

    public static float InOutElastic(float t)
    {
        // k runs from -1 to 1; at k = 0 the second branch gives 1 - 1/2 = 0.5, where the first one
        // arrives too.
        var k = 2 * t - 1;
        if (t is 0 or 1) return t;
        return k < 0 ? -MathF.Pow(2, 10 * k) * Swing(k) / 2 : 1 + MathF.Pow(2, -10 * k) * Swing(k) / 2;
    }

    public static float Spring(float t)
    {
        // Beyond 1 the power below would have a negative base and give NaN.
        t = Math.Clamp(t, 0, 1);
        return (1 + 1.2f * (1 - t)) * (t + MathF.Sin(MathF.PI * t * (0.2f + 2.5f * t * t * t)) * MathF.Pow(1 - t, 2.2f));
    }

    public static float OutBounce(float t)
    {
        // Four parabolas that meet at 1: 7.5625 is 2.75 squared, so the first reaches 1 at t =
        // 1/2.75. The later ones sink to 0.75, 0.9375 and 0.984375.
        if (t < 1 / 2.75f) return 7.5625f * t * t;
        if (t < 2 / 2.75f) return 7.5625f * (t - 1.5f / 2.75f) * (t - 1.5f / 2.75f) + 0.75f;
        if (t < 2.5 / 2.75) return 7.5625f * (t - 2.25f / 2.75f) * (t - 2.25f / 2.75f) + 0.9375f;
        return 7.5625f * (t - 2.625f / 2.75f) * (t - 2.625f / 2.75f) + 0.984375f;
    }

    /// <summary>
    /// Squeezes both curves into half the time and half the way: InOutQuad(0.25) is InQuad(0.5) / 2
    /// = 0.125, InOutQuad(0.75) is 0.5 + 0.75 / 2 = 0.875.
    /// </summary>
    private static float InOut(float t, Func<float, float> first, Func<float, float> second) =>
        t < 0.5f ? first(2 * t) / 2 : 0.5f + second(2 * t - 1) / 2;

    private static float Power(float t, int times)
    {
        // Needs times of at least 1. Odd powers keep the sign, which OutCubic and OutQuint rely on
        // as t - 1 is negative.
        var result = t;
        while (--times > 0) result *= t;
        return result;
    }

    /// <summary>
    /// A sine of period 0.3, shifted by a quarter of it so that Swing(0) is -1 and OutElastic
    /// starts at 0.
    /// </summary>
    private static float Swing(float t) => MathF.Sin((t - 0.075f) * 2 * MathF.PI / 0.3f);
}
