using Work;
using Work.Voices;

namespace Tests;

public sealed class VoiceTests
{
    private static readonly IEnumerable<char> EndingInB = Enumerable.Range('가', '힣' - '가')
        .Where(letter => (letter - '가') % 28 == 17).Select(letter => (char)letter);

    [Theory]
    [InlineData("어서 오세요!", "'@s@ 'osej,o", "[[@s'@ os'ej'o]]!")] // a friendly ending rises once more
    [InlineData("환영함니다.", "hw'anj@Nh,amnid,a", "[[hw'anj@Nhamn'ida]].")] // a strong consonant lifts the first syllable
    [InlineData("콜!", "kh'oL", "[[kh'oL]]!")]
    public void WordsGetTheMelodyOfKorean(string words, string phonemes, string expected) =>
        Assert.Equal(expected, Melody.Of(words, _ => phonemes));

    [Fact]
    public void EveryRecordingHasItsWordsWrittenAsTheySound()
    {
        var takes = Directory.GetFiles(VoiceList.Folder).SelectMany(VoiceList.Read).ToList();
        var recordings = Directory.GetFiles(Path.Combine(Workshop.Content, "sounds"), "*.ogg", SearchOption.AllDirectories);
        Assert.Equal(takes.Select(take => take.Name).Order(), recordings.Select(Path.GetFileNameWithoutExtension).Order());
        // The speech program says the b of a polite ending, which Korean turns into an m.
        Assert.All(takes, take => Assert.DoesNotMatch("[" + string.Concat(EndingInB) + "]니", take.Words));
    }
}
