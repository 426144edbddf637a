/*
 * Checks how the name of a locale becomes a language code and which addresses Platform refuses to
 * open.
 */
namespace Tests;

public class PlatformTests
{
    /// <summary>
    /// Chinese is told apart by region (TW) or by script (Hans); "C" and a missing locale give an
    /// empty string.
    /// </summary>
    [Theory]
    [InlineData("ko_KR.UTF-8", "ko")]
    [InlineData("en-US", "en")]
    [InlineData("zh_TW.UTF-8", "zh-cht")]
    [InlineData("zh-Hans-CN", "zh-chs")]
    [InlineData("C.UTF-8", "")]
    [InlineData(null, "")]
    public void TheLanguageStandsInTheNameOfTheLocale(string? locale, string language) =>
        Assert.Equal(language, Platform.LanguageOf(locale));

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("javascript:alert(1)")]
    [InlineData("/usr/bin/true")]
    [InlineData("mailto:a@b.c")]
    [InlineData("")]
    public void OnlyWebPagesAreOpened(string address) => Assert.False(new Platform().Open(address));
}
