/*
 * Checks labels from their markup to their measured size. Markup.Read cuts a text into runs that
 * point into it by start and length, each with its style, and Label lays texts out in lines. The
 * layout tests use line counts and widths in place of pixels, so they depend on the measures of
 * the font.
 */
namespace Tests;

public class TextTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("a[FF0000]red[-]b", "a|red #FF0000|b")]
    [InlineData("[u]under[/u] <size=20>big</size>", "under _| |big 20")]
    [InlineData("<color=#00FF00>a<#0000FF>b</color>c</color>d", "a #00FF00|b #0000FF|c #00FF00|d")]
    [InlineData("one\\ntwo\nthree", "one|/|two|/|three")]
    [InlineData("<align=right>x</align>", "x Right")]
    [InlineData("[Event] 3 < 4 [] [zz] <b> [", "[Event] 3 < 4 [] [zz] <b> [")]
    [InlineData("[-]</color>[/u]x", "x")]
    public void SignsBecomeRuns(string text, string expected)
    {
        var runs = new List<TextRun>();
        Markup.Read(text, runs);
        // Writes each run as its text and then just the styles that are set, with a slash for a
        // line break: "<size=20>big</size>" becomes "big 20".
        var words = runs.Select(run => run.Break ? "/" : text.Substring(run.Start, run.Length)
            + (run.Style.Color is { } color ? $" #{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}" : "")
            + (run.Style.Size is { } size ? $" {size}" : "") + (run.Style.Underline ? " _"
            : "") + (run.Style.Align is { } align ? $" {align}" : ""));
        Assert.Equal(expected, string.Join("|", words));
    }

    [Theory]
    [InlineData("[FF0000]red[-]")]
    [InlineData("<size=300>big \\n [u]")]
    public void APlayersTextIsShownAsItIs(string text)
    {
        var escaped = Markup.Escape(text);
        Assert.Equal(text, Markup.Plain(escaped));
        Assert.Equal(escaped, Markup.Escape(escaped));
        // The backslash and n in the escaped text must not break the line either.
        Assert.Equal(1, new Label(escaped).Lines);
    }

    [Theory]
    [InlineData("보상을 받았습니다", 100, 2)]
    [InlineData("보상을받았습니다보상을받았습니다", 100, 3)]
    [InlineData("가 나 다", 100, 1)]
    [InlineData("가\\n\\n나", 100, 3)]
    public void LinesBreakBetweenWords(string text, float width, int lines)
    {
        var label = new Label(text) { FontSize = 16, Width = width, Wrap = true };
        Assert.Equal(lines, label.Lines);
        Assert.True(label.PrintedSize.X <= width);
        // A line is 1.45 times the font size high: two lines of 16 make 46.4. The empty line
        // between two breaks counts as well.
        Assert.Equal(lines * 16 * 1.45f, label.Height, 2);
    }

    [Fact]
    public void ATextWithoutSignsKeepsItsLines() =>
        Assert.Equal(3, new Label("[u]가\n\n나\\n") { Markup = false, Wrap = true, Width = 200 }.Lines);

    [Fact]
    public void WrittenAndSetTextsReplaceEachOther()
    {
        var label = new Label("1");
        var narrow = label.Width;
        label.Write("1,000,000");
        Assert.True(label.Width > narrow);
        Assert.Equal("1,000,000", label.Text);
        label.Write("22");
        // This is the very text the label was built with. It must take effect all the same, since
        // another one was written in between.
        label.Text = "1";
        Assert.Equal(("1", narrow), (label.Text, label.Width));
        Assert.Equal(0, Garbage.Of(() =>
        {
            label.Write("333");
            label.Write("1");
            // Reading the width inside the measured part makes the measuring of the text count
            // too.
            narrow = label.Width;
        }));
    }

    [Fact]
    public void TextsFitTheirRoom()
    {
        var amount = new Label("9999억 9999만") { FontSize = 30, Size = new(100, 40), Fit = true };
        // The lower bound matters as much as the upper: the text should shrink just until it fits,
        // not further.
        Assert.InRange(amount.PrintedSize.X, 95, 100);
        var price = new Label("기능 구매 1,350,000,000") { FontSize = 18, Size = new(100, 60), Wrap = true, Fit = true };
        Assert.Equal(2, price.Lines);
        Assert.InRange(price.PrintedSize.X, 90, 100);
        var note = new Label("아주 긴 이름이 여기에 들어갑니다") { FontSize = 16, Width = 90, Wrap = true, MaxLines = 1 };
        Assert.Equal(1, note.Lines);
        Assert.InRange(note.PrintedSize.X, 30, 90);
        var even = new Label("1111") { EvenDigits = true };
        var width = even.Width;
        even.Text = "8008";
        // With even digits a 1 takes as much room as an 8, so a running number doesn't shift.
        Assert.Equal(width, even.Width, 2);
        Assert.True(new Label("漢字").Width > 10);
    }
}
