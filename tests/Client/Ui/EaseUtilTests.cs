/*
 * Checks EaseValue, which maps a progress value to a point between start and end, at chosen points
 * and at both ends of the curves.
 */
using static Client.Ui.EaseUtil;

namespace Tests;

public class EaseUtilTests
{
    /// <summary>
    /// The cubic row: 1 - (2 * 0.25)^3 / 2 = 0.9375 of the way from 2 to 4 is 3.875. Progress
    /// beyond 1 is held at the end, so 1.5 gives 10. For punch the result is float.MinValue.
    /// </summary>
    [Theory]
    [InlineData(EaseType.easeOutQuad, 0, 1, 0.5f, 0.75f)]
    [InlineData(EaseType.easeInOutQuad, 0, 1, 0.25f, 0.125f)]
    [InlineData(EaseType.easeInOutCubic, 2, 4, 0.75f, 3.875f)]
    [InlineData(EaseType.easeOutBounce, 0, 1, 1, 1)]
    [InlineData(EaseType.easeInOutBack, 0, 1, 0.25f, -0.09968184f)]
    [InlineData(EaseType.easeOutElastic, 0, 1, 0.15f, 1.3535534f)]
    [InlineData(EaseType.easeInOutElastic, 0, 1, 0.5f, 0.5f)]
    [InlineData(EaseType.spring, 0, 1, 1, 1)]
    [InlineData(EaseType.linear, 0, 10, 1.5f, 10)]
    [InlineData(EaseType.punch, 0, 1, 0.5f, float.MinValue)]
    public void FormulasGiveTheirValues(EaseType type, float start, float end, float value, float expected) =>
        Assert.Equal(expected, EaseValue(type, start, end, value), 0.0001f);

    [Fact]
    public void EveryFormulaBeginsAndEndsWhereItShould()
    {
        // punch yields no point between start and end, so it is left out. The span is 2, so a
        // thousandth of it is 0.002, within the tolerance.
        foreach (var type in Enum.GetValues<EaseType>().Where(type => type != EaseType.punch))
        {
            // The exponential ones come only within a thousandth of their ends.
            Assert.Equal(5, EaseValue(type, 5, 7, 0), 0.003f);
            Assert.Equal(7, EaseValue(type, 5, 7, 1), 0.003f);
        }
    }
}
