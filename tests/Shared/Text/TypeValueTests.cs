/*
 * Sets the two readers of "type:value" lists side by side: ParseTypeValue drops what it can't use,
 * GetMoneyData refuses the whole text.
 */
namespace Tests;

public class TypeValueTests
{
    /// <summary>
    /// B has no value and C has one too many, so both go; the second A replaces the first.
    /// </summary>
    [Theory]
    [InlineData("CHIP:1000,RUBY:5", "CHIP:1000,RUBY:5")]
    [InlineData("A:1,B,C:2:3,A:4", "A:4")]
    [InlineData("", "")]
    public void LenientReadingKeepsWhatIsAPair(string text, string kept) =>
        Assert.Equal(kept, StringUtil.JoinTypeValue(StringUtil.ParseTypeValue(text)));

    [Fact]
    public void OptionListsHaveTheirOwnSeparators() =>
        Assert.Equal("a:b", StringUtil.ParseTypeValue("X=1&LINK=a:b", '&', '=')["LINK"]);

    /// <summary>
    /// An empty text, a lone key, a repeated key, a fraction and a number one above long.MaxValue
    /// must each throw.
    /// </summary>
    [Theory]
    [InlineData("GAME:9223372036854775807,SAFE:-3", true)]
    [InlineData("", false)]
    [InlineData("GAME:1,SAFE", false)]
    [InlineData("GAME:1,GAME:2", false)]
    [InlineData("GAME:1.5", false)]
    [InlineData("GAME:9223372036854775808", false)]
    public void AmountsAreReadWholeOrNotAtAll(string text, bool readable)
    {
        if (readable)
            Assert.Equal(text, StringUtil.JoinTypeValue(StringUtil.GetMoneyData(text)));
        else
            Assert.Throws<FormatException>(() => StringUtil.GetMoneyData(text));
    }
}
