namespace Client.Ui;

/// <summary>Easing formulas chosen by a number, as tables of the game hold them.</summary>
public static class EaseUtil
{
    public enum EaseType
    {
        easeInQuad, easeOutQuad, easeInOutQuad, easeInCubic, easeOutCubic, easeInOutCubic, easeInQuart, easeOutQuart, easeInOutQuart,
        easeInQuint, easeOutQuint, easeInOutQuint, easeInSine, easeOutSine, easeInOutSine, easeInExpo, easeOutExpo, easeInOutExpo,
        easeInCirc, easeOutCirc, easeInOutCirc, linear, spring, easeInBounce, easeOutBounce, easeInOutBounce, easeInBack, easeOutBack, easeInOutBack,
        easeInElastic, easeOutElastic, easeInOutElastic, punch,
    }

    private static readonly Func<float, float>[] Formulas =
    [
        Ease.InQuad, Ease.OutQuad, Ease.InOutQuad, Ease.InCubic, Ease.OutCubic, Ease.InOutCubic, Ease.InQuart, Ease.OutQuart, Ease.InOutQuart,
        Ease.InQuint, Ease.OutQuint, Ease.InOutQuint, Ease.InSine, Ease.OutSine, Ease.InOutSine, Ease.InExpo, Ease.OutExpo, Ease.InOutExpo,
        Ease.InCirc, Ease.OutCirc, Ease.InOutCirc, Ease.Linear, Ease.Spring, Ease.InBounce, Ease.OutBounce, Ease.InOutBounce, Ease.InBack, Ease.OutBack, Ease.InOutBack,
        Ease.InElastic, Ease.OutElastic, Ease.InOutElastic,
    ];

    // The ease kinds that tuning tables of machines and tables store: 1 linear, then in and out of each family, 38 a curve of the table's own.
    private static readonly Func<float, float>[] Kinds =
    [
        Ease.Linear, Ease.Linear, Ease.OutQuad, Ease.InQuad, Ease.InOutQuad, Ease.InCubic, Ease.OutCubic, Ease.InOutCubic, Ease.InQuart, Ease.OutQuart, Ease.InOutQuart,
        Ease.InQuint, Ease.OutQuint, Ease.InOutQuint, Ease.InSine, Ease.OutSine, Ease.InOutSine, Ease.InExpo, Ease.OutExpo, Ease.InOutExpo,
        Ease.InCirc, Ease.OutCirc, Ease.InOutCirc, Ease.InBounce, Ease.OutBounce, Ease.InOutBounce, Ease.InBack, Ease.OutBack, Ease.InOutBack,
        Ease.InElastic, Ease.OutElastic, Ease.InOutElastic, Ease.Spring, Shake, Punch, Ease.Linear, Ease.Linear, PingPong,
    ];

    /// <summary>The eased value between two others; a type without a formula gives the lowest number.</summary>
    public static float EaseValue(EaseType type, float start, float end, float value) =>
        (uint)type < Formulas.Length ? start + (end - start) * Formulas[(int)type](value) : float.MinValue;

    /// <summary>The formula of a stored ease kind; <paramref name="curve"/> serves the kind that names a curve.</summary>
    public static Func<float, float> OfKind(int kind, Curve? curve = null) =>
        kind == 38 && curve != null ? curve.At : (uint)kind < Kinds.Length ? Kinds[kind] : Ease.Linear;

    // Both swing around the start and end there.
    private static float Shake(float t) => MathF.Sin(t * MathF.PI * 10) * (1 - t) * 0.5f;

    private static float Punch(float t) => t is <= 0 or >= 1 ? 0 : MathF.Pow(2, -10 * t) * MathF.Sin(t * 2 * MathF.PI / 0.3f);

    private static float PingPong(float t) => t < 0.5f ? 2 * t : 2 - 2 * t;
}
