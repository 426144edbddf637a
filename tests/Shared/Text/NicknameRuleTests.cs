/*
 * Tries the characters up to U+FFFE and expects that, of those a nickname may hold, only the box
 * itself gets the box's glyph.
 */
namespace Tests;

public class NicknameRuleTests
{
    [Fact]
    public void TheGameCanShowEachLetterThatANicknameTakes()
    {
        const char box = '\u25A1';
        var font = Font.Of(Weight.Medium);
        var letters = Enumerable.Range(0, char.MaxValue).Select(number => (char)number).Where(letter => NicknameRule.IsLegible($"{letter}"));
        Assert.Equal([box], letters.Where(letter => font.Find(letter) == font.Find(box)));
    }
}
