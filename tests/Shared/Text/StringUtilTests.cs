/*
 * Pins down how numbers, times and Korean sentences are written for the player. Each theory pairs
 * an input with its exact text, so a change of wording or rounding shows up here.
 */
namespace Tests;

public class StringUtilTests
{
    /// <summary>
    /// Digits are grouped by four and only the two highest groups count, without rounding:
    /// 123456789 gives 1억 2345만 and drops 6789. A zero in the second group is left out and nothing
    /// moves up, so 100006789 is just 1억. long.MinValue has no positive counterpart, yet must read
    /// like the others.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(9999, "9999")]
    [InlineData(10000, "1만")]
    [InlineData(10001, "1만 1")]
    [InlineData(12345, "1만 2345")]
    [InlineData(20000000, "2000만")]
    [InlineData(123456789, "1억 2345만")]
    [InlineData(100056789, "1억 5만")]
    [InlineData(100006789, "1억")]
    [InlineData(200010000, "2억 1만")]
    [InlineData(1234567890123, "1조 2345억")]
    [InlineData(-50000, "-5만")]
    [InlineData(-9999, "-9999")]
    [InlineData(long.MaxValue, "922경 3372조")]
    [InlineData(long.MinValue, "-922경 3372조")]
    public void MoneyIsCutAfterTwoGroups(long amount, string text) =>
        Assert.Equal((text, text), (StringUtil.ParseMoney(amount), StringUtil.ParseMoney(StringUtil.AsWritten(amount))));

    [Theory]
    [InlineData(0, "0")]
    [InlineData(999, "999")]
    [InlineData(1000, "1,000")]
    [InlineData(1234567, "1,234,567")]
    [InlineData(-1234567, "-1234567")]
    public void ThousandsHaveCommas(long number, string text) =>
        Assert.Equal(text, StringUtil.GetComma(number));

    /// <summary>
    /// The words keep the two largest units, even a zero one, while the digits leave out whole
    /// days.
    /// </summary>
    [Theory]
    [InlineData("1.05:30:00", "1일 5시간", "05:30:00")]
    [InlineData("01:00:59", "1시간 0분", "01:00:59")]
    [InlineData("00:01:30", "1분 30초", "00:01:30")]
    [InlineData("00:00:07", "7초", "00:00:07")]
    public void TimesAreShort(string span, string words, string digits)
    {
        Assert.Equal(words, StringUtil.GetTimeShortString(TimeSpan.Parse(span)));
        Assert.Equal(digits, StringUtil.GetTimeComma(TimeSpan.Parse(span)));
    }

    /// <summary>
    /// The last syllable's final consonant picks the particle. (으)로 treats a final ㄹ like a vowel,
    /// so 서울로 but 부산으로. Colour tags are skipped, and a word ending in no Korean letter takes the
    /// vowel's form.
    /// </summary>
    [Theory]
    [InlineData("민수(이)가", "민수가")]
    [InlineData("철(이)가", "철이")]
    [InlineData("서울(으)로", "서울로")]
    [InlineData("부산(으)로", "부산으로")]
    [InlineData("물(을)를 민지(와)과", "물을 민지와")]
    [InlineData("[FFCC00]민준[-](은)는", "[FFCC00]민준[-]은")]
    [InlineData("AB7(아)야", "AB7야")]
    [InlineData("(을)를", "을")]
    [InlineData("학생(이)여, 친구(이)라", "학생이여, 친구라")]
    public void ParticlesFitTheWordBefore(string text, string read) =>
        Assert.Equal(read, StringUtilKR.ReplaceJosa(text));

    [Fact]
    public void SmallTexts()
    {
        Assert.Equal(("07", "12"), (StringUtil.GetZeroNum(7), StringUtil.GetZeroNum(12)));
        Assert.Equal(("12345678", "12345678..."), (StringUtil.GetShortID("12345678"), StringUtil.GetShortID("123456789")));
        // An unreadable entry becomes 0 instead of vanishing, so later numbers keep their places.
        Assert.Equal([3, 0, 5], StringUtil.ParseNumberList("3,x,5"));
        Assert.Equal("민수!", StringUtil.EmojiFilter("민수😀\uE001!"));
        Assert.Equal("[AA]a[BB]b[-]", StringUtil.TextColor("a[+]b", "[AA]", "[BB]"));
        Assert.Equal(new DateTime(2024, 2, 29, 23, 5, 9), StringUtil.StringToDate("20240229230509"));
    }
}
