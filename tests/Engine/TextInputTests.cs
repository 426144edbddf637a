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

    [Fact]
    public void TheWholeTextIsMarkedCopiedCutAndReplaced()
    {
        var app = new App();
        var input = app.Root.Add(new TextInput("", new(200, 40)) { Focused = true, Limit = 3 });
        void Press(Key key)
        {
            app.Keyboard.Control = true;
            app.Keyboard.Press(key);
            app.Step(0.01);
        }

        input.Text = "달빛";
        Press(Key.C);
        Assert.Equal("", app.Platform.Clipboard);
        Press(Key.A);
        Press(Key.X);
        Assert.Equal(("달빛", ""), (app.Platform.Clipboard, input.Text));
        Press(Key.V);
        Press(Key.A);
        app.Keyboard.Type("가나다라");
        app.Step(0.01);
        Assert.Equal("가나다", input.Text);
        input.Hidden = true;
        Press(Key.A);
        Press(Key.C);
        Assert.Equal("달빛", app.Platform.Clipboard);
    }
}
