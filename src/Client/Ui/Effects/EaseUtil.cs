/*
 * Turns an easing number into a value between two others: EaseValue uses the number as an index
 * into a table of formulas and stretches the result from start to end. Numbers outside the table,
 * negative ones included because of the unsigned cast, give float.MinValue.
 */
namespace Client.Ui;

/// <summary>Easing formulas chosen by a number, as tables of the game hold them.</summary>
public static class EaseUtil
{
    /// <summary>
    /// The order is the contract: each position, counted from 0, picks the formula at the same
    /// index, so inserting or moving a name shifts those after it.
    /// </summary>
    public enum EaseType
    {
        easeInQuad, easeOutQuad, easeInOutQuad, easeInCubic, easeOutCubic, easeInOutCubic, easeInQuart, easeOutQuart, easeInOutQuart,
        easeInQuint, easeOutQuint, easeInOutQuint, easeInSine, easeOutSine, easeInOutSine, easeInExpo, easeOutExpo, easeInOutExpo,
        easeInCirc, easeOutCirc, easeInOutCirc, linear, spring, easeInBounce, easeOutBounce, easeInOutBounce,
        easeInBack, easeOutBack, easeInOutBack,
        /// <summary>
        /// punch is 32, one past the last index of Formulas (31), so it gives float.MinValue.
        /// </summary>
        easeInElastic, easeOutElastic, easeInOutElastic, punch,
    }

    /// <summary>
    /// Must keep the order of EaseType; for example linear is 21 and Ease.Linear stands at index
    /// 21.
    /// </summary>
    private static readonly Func<float, float>[] Formulas =
    [
        Ease.InQuad, Ease.OutQuad, Ease.InOutQuad, Ease.InCubic, Ease.OutCubic, Ease.InOutCubic, Ease.InQuart,
        Ease.OutQuart, Ease.InOutQuart,
        Ease.InQuint, Ease.OutQuint, Ease.InOutQuint, Ease.InSine, Ease.OutSine, Ease.InOutSine, Ease.InExpo, Ease.OutExpo, Ease.InOutExpo,
        Ease.InCirc, Ease.OutCirc, Ease.InOutCirc, Ease.Linear, Ease.Spring, Ease.InBounce, Ease.OutBounce,
        Ease.InOutBounce, Ease.InBack, Ease.OutBack, Ease.InOutBack,
        Ease.InElastic, Ease.OutElastic, Ease.InOutElastic,
    ];

    /// <summary>The eased value between two others; a type without a formula gives the lowest number.</summary>
    public static float EaseValue(EaseType type, float start, float end, float value) =>
        (uint)type < Formulas.Length ? start + (end - start) * Formulas[(int)type](value) : float.MinValue;
}
