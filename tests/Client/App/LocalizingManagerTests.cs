/*
 * Feeds small CSV tables to the text manager and checks lookup, fallback and faulty entries; the
 * App is created first and disposed after each case.
 */
using Client;

namespace Tests;

public class LocalizingManagerTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// A language without a column, such as fr, gets the Korean text, and so does an empty cell.
    /// </summary>
    [Theory]
    [InlineData("ko", "그리고\n\"예\"")]
    [InlineData("en", "yes")]
    [InlineData("fr", "그리고\n\"예\"")]
    public void AText(string language, string text)
    {
        LocalizingManager.GetInstance().SetLanguage(language, "KEY,ko,en\ntest_yes,\"그리고\\n\"\"예\"\"\",yes\ntest_only_ko,{0}개,\n");
        Assert.Equal(text, LocalizingManager.GetStr("test_yes"));
        Assert.Equal("3개", LocalizingManager.GetStr("test_only_ko", 3));
        // Announces the missing text beforehand; its key is then shown behind ##.
        WatchfulAttribute.Allow("text test_no");
        Assert.Equal("##test_no", LocalizingManager.GetStr("test_no", 3));
    }

    [Theory]
    [InlineData("{9}개")]
    [InlineData("{개")]
    public void ATextWithAMistakeIsShownAsItStands(string text)
    {
        LocalizingManager.GetInstance().SetLanguage("ko", "KEY,ko\ntest_mistake," + text);
        Assert.Equal(text, LocalizingManager.GetStr("test_mistake", 3));
        // The mistake is logged once, with its key.
        Assert.Contains("test_mistake", Assert.Single(app.Log.Errors));
    }

    [Fact]
    public void AnEmptyTableChangesNothing() =>
        Assert.Throws<FormatException>(() => LocalizingManager.GetInstance().SetLanguage("ko", "\n\n"));
}
