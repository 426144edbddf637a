namespace Tests;

public class TextInputTests
{
    [Fact]
    public void EmojiAreWrittenAndTakenAwayWhole()
    {
        var app = new App();
        var input = app.Root.Add(new TextInput("", new(200, 40)) { Focused = true, Limit = 4 });
        void Press(params ReadOnlySpan<Key> keys)
        {
            foreach (var key in keys) app.Keyboard.Press(key);
            app.Step(0.01);
        }

        app.Keyboard.Type("가😀나😀");
        app.Step(0.01);
        Assert.Equal("가😀나", input.Text);
        Press(Key.Left, Key.Left, Key.Delete);
        Assert.Equal("가나", input.Text);
        app.Keyboard.Type("😀");
        Press(Key.Backspace, Key.Backspace);
        Assert.Equal("나", input.Text);
        app.Keyboard.Type("다라마바");
        Press();
        Assert.Equal("다라마나", input.Text);
    }
}
